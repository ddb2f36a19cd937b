import { readVotes } from '@/fields/configs/VoteFieldConfig';
import { readDateRange } from '@/fields/dates/dateRanges';
import { readDateValue } from '@/fields/dates/dateValues';
import { getMinutesOfDay } from '@/fields/dates/timeOfDay';
import { getTime } from '@/fields/dates/timeZone';
import { numberGroupKey, toNumber } from '@/fields/numberComparisons';
import { readPhones } from '@/fields/readPhones';
import { asList, plainText, statusOf } from '@/fields/readValue';
import { isYes } from '@/fields/yesNoChoices';
import type { FieldModel } from '@/model/fields/FieldModel';
import type { FieldType } from '@/model/fields/FieldType';
import { isEmpty } from '@/utils/isEmpty';
import { isArrayOfStrings, isEqual } from '@/utils/lists';
import { checkIfValueEmpty } from './checkIfValueEmpty';

type Reader = (value: unknown) => unknown;

const readMoment: Reader = (value) => {
  const { date, include_time } = readDateValue(value) ?? {};
  return date && [getTime(date), include_time];
};
const readAmount: Reader = (value) => numberGroupKey(value) || undefined;
const readTime: Reader = (value) => {
  const minutes = getMinutesOfDay(value);
  return Number.isNaN(minutes) ? undefined : minutes;
};
const readRange: Reader = (value) => Object.values(readDateRange(value)).map(readMoment);

/**
 * Leaves out the line that the platform makes of the parts, and empty parts, which only some clients store. Some store a
 * postal code as a number.
 */
const readParts: Reader = (value) =>
  Object.fromEntries(
    Object.entries({ ...(value as object) })
      .map(([key, part]) => [key, plainText(part) || part])
      .filter(([key, part]) => key !== 'sys_root' && part),
  );

const readNumbers: Reader = (value) =>
  readPhones(value).map(({ phone_country, phone_number, phone_extension, phone_type }) => [
    phone_country,
    phone_number.replace(/[\s().-]/g, ''),
    phone_extension,
    phone_type,
  ]);

/** In any order: what is removed and chosen again comes last. */
const readChosen: Reader = (value) => {
  const ids = asList(value);
  return isArrayOfStrings(ids) ? [...ids].sort() : undefined;
};

/** What a value says, for types that editors write in another way than the platform. Undefined when it cannot be read. */
const readers: { readonly [Type in FieldType]?: Reader } = {
  // Forms set the whole choice; what is stored has the time of its last change.
  statusfield: (value) => plainText(statusOf(value)),
  ratingfield: (value) => toNumber(value) || 0,
  yesnofield: isYes,
  votefield: readVotes,

  linkedrecordfield: readChosen,
  multipleselectfield: readChosen,
  tagsfield: readChosen,
  userfield: readChosen,

  addressfield: readParts,
  fullnamefield: readParts,
  socialnetworkfield: readParts,
  phonefield: readNumbers,

  // With or without milliseconds.
  datefield: readMoment,
  daterangefield: readRange,
  duedatefield: readRange,
  timefield: readTime,

  // As text or number, with or without trailing zeros.
  numberfield: readAmount,
  currencyfield: readAmount,
  percentfield: readAmount,
  numbersliderfield: readAmount,
  percentcompletefield: readAmount,
  durationfield: readAmount,
};

/**
 * Whether two values of a field say the same: one that is set back is no change, and must not replace what a colleague has
 * stored meanwhile. An empty value can be undefined, null, an empty string, an empty array or object, or an object such as a
 * date without a day.
 */
export function isSameValue(field: FieldModel | undefined, a: unknown, b: unknown): boolean {
  const isBlank = (value: unknown) =>
    value === undefined ||
    value === '' ||
    (typeof value === 'object' &&
      (isEmpty(value) || (field !== undefined && checkIfValueEmpty(field.field_type, value))));
  if ((isBlank(a) && isBlank(b)) || isEqual(a, b)) return true;
  const read = field && readers[field.field_type];
  const said = read?.(a);
  return said !== undefined && isEqual(said, read?.(b));
}
