import { memberOf } from '@/fields/readValue';
import { FieldType } from '@/model/fields/FieldType';
import { isEmpty } from '@/utils/isEmpty';

type EmptinessTest = (value: unknown) => boolean;

const lacks =
  (...keys: string[]): EmptinessTest =>
  (value) =>
    keys.every((key) => isEmpty(memberOf(value, key)));

const hasNoDate = (value: unknown) =>
  ['to_date', 'from_date'].every((end) => isEmpty(memberOf(memberOf(value, end), 'date')));

const hasNoPart = (value: unknown) =>
  isEmpty(value) || Object.values(value as object).every((part) => isEmpty(part));

const isZeroOrEmpty = (value: unknown) => !value;

/** Amounts are strings or, from old clients, numbers. */
const hasNoAmount = (value: unknown) => typeof value !== 'number' && isEmpty(value);

const tests: Partial<Record<FieldType, EmptinessTest>> = {
  [FieldType.recordtitlefield]: isEmpty,
  [FieldType.userfield]: isEmpty,
  [FieldType.textfield]: isEmpty,
  [FieldType.singleselectfield]: isEmpty,
  [FieldType.multipleselectfield]: isEmpty,
  [FieldType.colorpickerfield]: isEmpty,
  [FieldType.currencyfield]: hasNoAmount,
  [FieldType.emailfield]: isEmpty,
  [FieldType.filefield]: isEmpty,
  [FieldType.ipaddressfield]: isEmpty,
  [FieldType.linkedrecordfield]: isEmpty,
  [FieldType.linkfield]: isEmpty,
  [FieldType.numberfield]: hasNoAmount,
  [FieldType.phonefield]: isEmpty,
  [FieldType.tagsfield]: isEmpty,
  [FieldType.textareafield]: isEmpty,
  [FieldType.timefield]: isEmpty,
  [FieldType.timetrackingfield]: lacks('time_track_logs'),
  [FieldType.duedatefield]: hasNoDate,
  [FieldType.daterangefield]: hasNoDate,
  [FieldType.statusfield]: lacks('value'),
  [FieldType.kavrodocfield]: lacks('html'),
  [FieldType.addressfield]: hasNoPart,
  [FieldType.fullnamefield]: hasNoPart,
  [FieldType.signaturefield]: hasNoPart,
  [FieldType.socialnetworkfield]: hasNoPart,
  [FieldType.checklistfield]: (value) => !memberOf(value, 'total_items'),
  [FieldType.datefield]: lacks('date'),
  [FieldType.durationfield]: isZeroOrEmpty,
  [FieldType.numbersliderfield]: isZeroOrEmpty,
  [FieldType.percentcompletefield]: isZeroOrEmpty,
  [FieldType.percentfield]: isZeroOrEmpty,
  [FieldType.ratingfield]: isZeroOrEmpty,
};

/** Whether a required field counts as empty. Types that are not listed always do. */
export function checkIfValueEmpty(fieldType: FieldType, value: unknown): boolean {
  return tests[fieldType]?.(value) ?? true;
}
