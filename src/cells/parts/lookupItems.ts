/*
 * Turns the raw value of a lookup into the items its cell draws, and tells whether such an item
 * has content. `getLookupItems` normalises the value, limits it, and shapes each item for the type
 * that is shown. `isEmptyLookupItem` then expects a value in that shape. Both depend on the shown
 * type, which can differ from the type of the lookup's direct target.
 */
import { readDateRange } from '@/fields/dates/dateRanges';
import { readDateValue } from '@/fields/dates/dateValues';
import { generateLookupOldStructure } from '@/fields/lookupValue';
import { asList, singleValue, statusOf, textMember } from '@/fields/readValue';
import type { FieldModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';
import { traitsOf } from '@/model/fields/fieldTypes';
import { isEmptyValue } from '@/utils/isEmptyValue';
import { getVoteCount } from './useVote';

const MAX_RECORDS = 4;
const MAX_VALUES = 4;

function generateLookupFieldValue(value: unknown): unknown[] {
  return isEmptyValue(value) ? [] : generateLookupOldStructure(value);
}

export interface LookupItem {
  value: unknown;
  /** No further item follows, not even one that was cut off. */
  isLast: boolean;
}

/** The items of a lookup cell: at most four linked records, with at most four values each. */
export function getLookupItems(value: unknown, target: FieldModel, shownType: FieldType): LookupItem[] {
  const entries = generateLookupFieldValue(value);
  const [first] = entries;
  // `count` is the length before cutting. Of 6 entries 4 are kept, and index 3 is not 5, so no
  // item is marked as last.
  const toItems = (values: readonly unknown[], count = values.length) =>
    values.map((item, index) => ({ value: toCellValue(item, shownType), isLast: index === count - 1 }));

  // The first entry decides the form for the whole list. An empty list also ends here and gives no
  // items.
  if (!Array.isArray(first)) return toItems(entries.slice(0, MAX_RECORDS), entries.length);
  // In this case the other records are ignored, so the last value of the first record is the last
  // item.
  if (target.field_type === FieldType.lookupfield && traitsOf(shownType).showsFirstRecordOnly) {
    return toItems(first);
  }
  const cut = entries
    .slice(0, MAX_RECORDS)
    .map((entry) => (Array.isArray(entry) ? entry.slice(0, MAX_VALUES) : entry));
  // A list cell takes a whole record, so each entry stays one item.
  if (traitsOf(shownType).isList) return toItems(cut, entries.length);
  // Records of 5 and 1 values become 4 + 1 = 5 items out of 6, so none is marked as last.
  return toItems(cut.flat(), entries.flat().length);
}

/** Cells of list types expect an array, the others a single value. */
function toCellValue(item: unknown, shownType: FieldType): unknown {
  return traitsOf(shownType).isList ? asList(item) : singleValue(item);
}

/** For types whose value can be an object without content; `isEmptyValue` suffices for the others. */
const emptyTests: Readonly<Record<FieldType, ((value: unknown) => boolean) | null>> = {
  // The record type demands an entry for every field type, so a new type does not compile until it
  // has a test or null.
  datefield: (value) => !readDateValue(value),
  daterangefield: (value) => !readDateRange(value).from_date,
  // Unlike a date range, which needs its start, a due date has content with either end.
  duedatefield: (value) => !readDateRange(value).from_date && !readDateRange(value).to_date,
  // An object without members also counts as empty, because `every` is true for an empty list.
  fullnamefield: (value) =>
    typeof value !== 'object' || value === null || Object.values(value).every((part) => !part),
  ipaddressfield: (value) => !textMember(asList(value)[0], 'address'),
  statusfield: (value) => !statusOf(value),
  votefield: (value) => getVoteCount(value) === 0,

  recordtitlefield: null,
  textfield: null,
  textnestedfield: null,
  emailfield: null,
  addressfield: null,
  textareafield: null,
  richtextareafield: null,
  linkfield: null,
  phonefield: null,
  recordidfield: null,
  colorpickerfield: null,
  checklistfield: null,
  firstcreatedfield: null,
  lastupdatedfield: null,
  durationfield: null,
  timetrackingfield: null,
  dependencyfield: null,
  multipleselectfield: null,
  singleselectfield: null,
  tagsfield: null,
  yesnofield: null,
  linkedrecordfield: null,
  userfield: null,
  subitemsfield: null,
  buttonfield: null,
  filefield: null,
  signaturefield: null,
  unknownfield: null,
  numberfield: null,
  currencyfield: null,
  percentfield: null,
  percentcompletefield: null,
  autonumberfield: null,
  countfield: null,
  numbersliderfield: null,
  formulafield: null,
  commentscountfield: null,
  ratingfield: null,
  lastvisitedfield: null,
  socialnetworkfield: null,
  timefield: null,
  rollupfield: null,
  lookupfield: null,
  sectiondivider: null,
  view_divider: null,
};

/** Whether a linked record has nothing to show. */
export function isEmptyLookupItem(value: unknown, shownType: FieldType): boolean {
  // A null entry in the table yields undefined, which becomes false: the general check has then
  // already decided.
  return isEmptyValue(value) || (emptyTests[shownType]?.(value) ?? false);
}
