import type { Application, Field } from '../data/types.ts';
import { choiceOf } from '../fields/choicesOf.ts';
import { shownTime, type StoredDate } from './dateConditions.ts';
import { namedRecord } from './namedRecord.ts';
import {
  isMissingNumber,
  list,
  minutesOf,
  numberOf,
  part,
  phoneNumberOf,
  plain,
  ratingOf,
  shownTitleOf,
  single,
  textPart,
} from './readValue.ts';
import type { ViewerContext } from './viewerContext.ts';
import { memberName, writeTags } from './writeCompound.ts';

/** Records without a key come last in both directions. */
export type SortKey = string | number | undefined;

export interface SortContext extends ViewerContext {
  application: Application;
  /** The field that the records have; a key's own field is the one from which the value comes. */
  held: Field;
}

type KeyOf = (value: unknown, field: Field, context: SortContext) => SortKey;

/** `missing` is also the key of 0. */
const numberOr =
  (missing: number, key?: string): KeyOf =>
  (value) =>
    numberOf(key ? part(value, key) : value) || missing;

const timeOf = (date: unknown, context: SortContext) => {
  const time = shownTime((single(date) ?? {}) as StoredDate, context);
  return Number.isNaN(time) ? undefined : time;
};

const stampTime: KeyOf = (value, _field, context) =>
  timeOf({ date: part(value, 'on'), include_time: true }, context);

const choiceOrder: KeyOf = (value, { params }) => {
  const chosen = list(value).map((item) => choiceOf(params, item));
  return chosen.find(Boolean)?.value_order ?? -1;
};

const texts =
  (separator: string, key?: string): KeyOf =>
  (value) =>
    list(value)
      .map((item) => (key ? textPart(item, key) : plain(item)))
      .join(separator);

/** For types that store lists: a single text is no value of theirs. */
const joined: KeyOf = (value, ...context) => (Array.isArray(value) ? texts(', ')(value, ...context) : '');

const lowerCase =
  (keyOf: KeyOf): KeyOf =>
  (...context) =>
    String(keyOf(...context) ?? '').toLowerCase();

const rootText: KeyOf = (value) => textPart(value, 'sys_root');

/** The titles of linked records, as far as the member sees them. */
const linkTitles: KeyOf = (value, _field, { data, application, held, sees }) =>
  list(value)
    .map((id) => namedRecord(data, application, held, String(id)))
    .map((record) => (record && sees(record) ? ` ${shownTitleOf(record).toLowerCase()}` : ''))
    .join('');

const personName: KeyOf = (value, _field, { data, application, held }) =>
  memberName(namedRecord(data, application, held, String(list(value)[0])));

/** Compared by the rules of a language, "item 2" before "item 10"; the texts of all other types by character codes. */
const collated: { [type: string]: KeyOf | undefined } = {
  recordtitlefield: texts(','),
  textfield: texts(','),
  textnestedfield: texts(','),
  textareafield: texts(','),
  recordidfield: texts(','),
  emailfield: joined,
  phonefield: (value) =>
    list(value)
      .map((phone) => textPart(phone, 'sys_root') || phoneNumberOf(phone).replaceAll(/\D/g, ''))
      .join(','),
  colorpickerfield: lowerCase(texts(',', 'value')),
  tagsfield: (value, { params }, { data }) => writeTags(data, value, params),
  userfield: personName,
  linkedrecordfield: linkTitles,
  fullnamefield: rootText,
  filefield: (value) =>
    list(value)
      .map((file) => textPart(part(file, 'metadata'), 'filename'))
      .join(' '),
  signaturefield: (value) => {
    const [picture, typed] = [textPart(value, 'image_base64'), textPart(value, 'text')];
    return picture ? `_${picture}` : typed && `-${typed}`;
  },
};

const others: { [type: string]: KeyOf | undefined } = {
  numberfield: numberOr(0),
  currencyfield: numberOr(0),
  percentfield: numberOr(0),
  countfield: numberOr(0),
  durationfield: numberOr(0),
  numbersliderfield: (value) => (isMissingNumber(value) ? Infinity : numberOf(value)),
  autonumberfield: numberOr(-1),
  percentcompletefield: numberOr(-1),
  commentscountfield: numberOr(-1),
  ratingfield: (value, { params }) => ratingOf(value, params.scale) || -1,
  votefield: numberOr(0, 'total_votes'),
  timetrackingfield: numberOr(-1, 'total_duration'),
  subitemsfield: numberOr(0, 'count'),
  checklistfield: (value) => {
    const total = numberOf(part(value, 'total_items'));
    return total ? (numberOf(part(value, 'completed_items')) || 0) / total : -1;
  },
  timefield: (value) => (Number.isNaN(minutesOf(value)) ? undefined : minutesOf(value)),
  datefield: (value, _field, context) => timeOf(value, context),
  daterangefield: (value, _field, context) => timeOf(part(value, 'from_date'), context),
  duedatefield: (value, _field, context) => timeOf(part(value, 'to_date'), context),
  firstcreatedfield: stampTime,
  lastupdatedfield: stampTime,
  statusfield: choiceOrder,
  singleselectfield: choiceOrder,
  multipleselectfield: choiceOrder,
  // "Yes" comes first.
  yesnofield: (value) => Number(!single(value)),
  linkfield: lowerCase(joined),
  ipaddressfield: texts(', ', 'address'),
  addressfield: (value) => textPart(value, 'sys_root').toLowerCase() || undefined,
  socialnetworkfield: rootText,
  richtextareafield: (value) => textPart(value, 'preview'),
};

/** What the records are sorted by in a field of this type, and whether it is a text in some language. */
export function sortKeyOf(type: string): { keyOf: KeyOf; isCollated: boolean } {
  const keyOf = others[type];
  return keyOf ? { keyOf, isCollated: false } : { keyOf: collated[type] ?? texts(','), isCollated: true };
}
