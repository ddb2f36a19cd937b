import type { Field, Member } from '../data/types.ts';
import { choiceOf } from '../fields/choicesOf.ts';
import { dialledDigits } from '../fields/phoneTexts.ts';
import { isOverdue, matchesDate, momentOf, type StoredDate } from './dateConditions.ts';
import {
  firstLinked,
  isMissingNumber,
  list,
  minutesOf,
  numberOf,
  part,
  phoneNumberOf,
  plain,
  ratingOf,
  single,
  textPart,
  titleOf,
} from './readValue.ts';
import type { ViewerContext } from './viewerContext.ts';
import { writeAddress, writeMember, writeName } from './writeCompound.ts';

/** Whether a value matches a condition; true for comparisons that the type does not support. */
type Matcher = (comparison: string, value: unknown, wanted: unknown, context: ViewerContext) => boolean;

const INACTIVE = '2';

/** Without regard to capitals, nor to the signs, shapes and blanks that only some keyboards and copied texts have. */
function comparable(text: string) {
  const plain = text
    .toLowerCase()
    .replace(/[‘’]/g, "'")
    .replace(/[“”]/g, '"')
    .replace(/[\u2010-\u2015\u2212]/g, '-');
  return plain
    .replace(/\s+/g, ' ')
    .replace(/[\uFF01-\uFFEE\uFB00-\uFB06]+/g, (letters) => letters.normalize('NFKC'))
    .replaceAll('i\u0307', 'i')
    .normalize();
}

function includes(text: string, wanted: unknown) {
  return typeof wanted === 'string' && comparable(text).includes(comparable(wanted));
}

// Texts

interface TextTests {
  isEmpty: boolean;
  is: () => boolean;
  contains: () => boolean;
}

function matchesText(comparison: string, { isEmpty, is, contains }: TextTests) {
  const tests: { [comparison: string]: () => boolean } = {
    is_empty: () => isEmpty,
    is_not_empty: () => !isEmpty,
    is,
    is_not: () => !is(),
    contains,
    not_contains: () => !contains(),
  };
  return tests[comparison]?.() ?? true;
}

/** Types with one text, which is compared without regard to case. */
function text(read: (value: unknown) => string): Matcher {
  return (comparison, value, wanted) => {
    const held = read(value);
    return matchesText(comparison, {
      isEmpty: held === '',
      is: () => typeof wanted === 'string' && comparable(held) === comparable(wanted),
      contains: () => includes(held, wanted),
    });
  };
}

/** Types with a list of texts, or of entries that contain one. Some clients leave empty ones in the list. */
function texts(
  is: (held: unknown, wanted: string) => boolean,
  contains: (held: unknown, wanted: string) => boolean,
  read: (item: unknown) => unknown = (item) => item,
): Matcher {
  return (comparison, value, wanted) => {
    const held = list(value).filter((item) => read(item) !== '');
    const some = (test: typeof is) => () =>
      typeof wanted === 'string' && held.some((item) => test(item, wanted));
    return matchesText(comparison, { isEmpty: held.length === 0, is: some(is), contains: some(contains) });
  };
}

const bareUrl = (url: string) => url.replace(/^https?:\/\/(www\.)?|\/$/gi, '');
const digits = (number: string) => number.replaceAll(/\D/g, '');
const bareColor = (color: string) => color.replaceAll(/[#\s]/g, '').toLowerCase();

const dialled = (phone: unknown) =>
  dialledDigits({
    phone_country: textPart(phone, 'phone_country'),
    phone_number: phoneNumberOf(phone),
  });
const wantedNumber = (wanted: string) => digits(wanted.replace(/ ?x\d+$/i, ''));

const matchesPhone = texts(
  (phone, wanted) => dialled(phone).includes(wantedNumber(wanted)),
  (phone, wanted) =>
    wantedNumber(wanted) !== '' && dialled(phone).some((number) => number.includes(wantedNumber(wanted))),
  phoneNumberOf,
);

const matchesColor: Matcher = (comparison, value, wanted) => {
  const colors = list(value);
  const codes = colors.map((color) => bareColor(textPart(color, 'value')));
  return matchesText(comparison, {
    isEmpty: colors.length === 0,
    is: () => bareColor(plain(wanted)) === codes.join(','),
    contains: () =>
      codes.some((code) => code.includes(bareColor(plain(wanted)))) ||
      colors.some((color) => includes(textPart(color, 'name'), wanted)),
  });
};

/** Conditions refer to a network by its number, starting at 1. */
const networks = ['facebook', 'twitter', 'instagram', 'linkedin'];

const matchesNetwork: Matcher = (comparison, value, wanted) => {
  const line = textPart(value, 'sys_root');
  if (!line && comparison !== 'is_empty' && comparison !== 'is_not_empty') return false;
  return matchesText(comparison, {
    isEmpty: !line,
    is: () =>
      list(wanted).some((number) => textPart(value, `${networks[Number(number) - 1]}_username`) !== ''),
    contains: () => includes(line, wanted),
  });
};

const matchesRecordId: Matcher = (comparison, value, wanted) => {
  if (comparison === 'is_empty' || comparison === 'is_not_empty') return true;
  const id = plain(single(value));
  return matchesText(comparison, {
    isEmpty: false,
    is: () => id === plain(wanted),
    contains: () => includes(id, plain(wanted)),
  });
};

// Numbers

function matchesOrder(comparison: string, order: number, isEmpty: boolean) {
  const tests: { [comparison: string]: boolean } = {
    is_empty: isEmpty,
    is_not_empty: !isEmpty,
    is_equal_to: order === 0,
    is_not_equal_to: order !== 0,
    is_greater_than: order > 0,
    is_less_than: order < 0,
    is_equal_or_greater_than: order >= 0,
    is_equal_or_less_than: order <= 0,
  };
  return tests[comparison] ?? true;
}

function number(read: (value: unknown) => number, isEmpty: (value: unknown) => boolean): Matcher {
  return (comparison, value, wanted) =>
    matchesOrder(comparison, read(value) - (numberOf(wanted) || 0), isEmpty(value));
}

/** Types that show 0 as empty. */
const counted = (read: (value: unknown) => unknown) => {
  const count = (value: unknown) => numberOf(read(value)) || 0;
  return number(count, (value) => count(value) === 0);
};

const matchesRating = (scale: unknown) => counted((value) => ratingOf(value, scale));

const matchesItemCount = counted((value) => part(value, 'count'));

/** Decimals are stored as text: those with more digits than a number holds are compared as whole numbers. */
function compareDecimals(a: string, b: string) {
  const difference = Number(a) - Number(b);
  if (difference !== 0 || Math.max(a.length, b.length) <= 15) return difference;
  const pattern = /^(-?\d*)(?:\.(\d*))?$/;
  const [first, second] = [pattern.exec(a.trim()), pattern.exec(b.trim())];
  if (!first || !second) return difference;
  const places = Math.max(first[2]?.length ?? 0, second[2]?.length ?? 0);
  const scaled = ([, whole = '', fraction = '']: RegExpExecArray) =>
    BigInt(whole + fraction.padEnd(places, '0'));
  return Number(scaled(first) - scaled(second));
}

/** How an empty decimal answers "is equal to" and "is not equal to"; without it, it equals 0. */
function decimal(whenEmpty: { [comparison: string]: boolean } = {}): Matcher {
  return (comparison, value, wanted) => {
    const isEmpty = isMissingNumber(value);
    const answer = isEmpty ? { is_less_than: false, is_equal_or_less_than: false, ...whenEmpty } : {};
    const known = answer[comparison as keyof typeof answer];
    const order = () => compareDecimals(plain(single(value)).trim() || '0', plain(single(wanted)));
    return known ?? matchesOrder(comparison, order(), isEmpty);
  };
}

/** Types that store a number, or the text of their default value: what is missing equals none. */
const matchesStoredNumber: Matcher = (comparison, value, wanted) => {
  const isEmpty = isMissingNumber(value);
  const isEquality = comparison === 'is_equal_to' || comparison === 'is_not_equal_to';
  const order = isEquality && isEmpty ? Number.NaN : numberOf(value) - numberOf(wanted);
  return matchesOrder(comparison, order, isEmpty);
};

const matchesTime: Matcher = (comparison, value, wanted) =>
  matchesOrder(comparison, minutesOf(value) - minutesOf(wanted), !single(value));

// Choices, lists and people

function matchesList(comparison: string, held: unknown[], wanted: unknown) {
  const items = Array.isArray(wanted) ? wanted : [];
  const hasAny = () => items.some((item) => held.includes(item));
  const tests: { [comparison: string]: () => boolean } = {
    is_empty: () => held.length === 0,
    is_not_empty: () => held.length > 0,
    has_all_of: () => items.every((item) => held.includes(item)),
    has_any_of: hasAny,
    has_none_of: () => !hasAny(),
    is_exactly: () => held.length === items.length && items.every((item, index) => held[index] === item),
  };
  return tests[comparison]?.() ?? true;
}

const matchesItems: Matcher = (comparison, value, wanted) => matchesList(comparison, list(value), wanted);

function matchesChoice(comparison: string, held: unknown, wanted: unknown) {
  const isAnyOf = Array.isArray(wanted) && wanted.includes(held);
  const tests: { [comparison: string]: boolean } = {
    is: held === wanted,
    is_not: held !== wanted,
    is_empty: !held,
    is_not_empty: Boolean(held),
    is_any_of: isAnyOf,
    is_none_of: !isAnyOf,
  };
  return tests[comparison] ?? true;
}

/** Members can mark any status as complete. */
function matchesStatus(params: Field['params']): Matcher {
  return (comparison, value, wanted) => {
    const status = single(value);
    const held = typeof status === 'string' ? status : part(status, 'value');
    const isComplete = choiceOf(params, held)?.is_complete ?? held === 'complete';
    if (comparison === 'is_completed') return isComplete;
    if (comparison === 'is_not_completed') return !isComplete;
    return matchesChoice(comparison, held, wanted);
  };
}

function isNamed(member: Member | undefined, wanted: unknown) {
  return includes(writeMember(member), wanted);
}

const matchesMembers: Matcher = (comparison, value, wanted, { data, memberId }) => {
  const members = list(value)
    .map((id) => data.records.get(String(id)) as Member | undefined)
    .filter((member) => member && member.status?.value !== INACTIVE);
  if (comparison === 'contains' || comparison === 'not_contains')
    return members.some((member) => isNamed(member, wanted)) === (comparison === 'contains');
  const ids = members.map((member) => member?.id);
  const items = list(wanted);
  if (comparison === 'is_exactly' && items[0] === 'current_member') return ids.includes(memberId);
  return matchesList(
    comparison,
    ids,
    items.map((id) => (id === 'current_member' ? memberId : id)),
  );
};

const matchesLinks: Matcher = (comparison, value, wanted, { data, sees }) => {
  if (comparison !== 'contains' && comparison !== 'not_contains')
    return matchesList(comparison, list(value), wanted);
  const records = list(value).map((id) => data.records.get(String(id)));
  const contains = records.some(
    (record) => record && !record.deleted_date.date && includes(titleOf(record), wanted) && sees(record),
  );
  return contains === (comparison === 'contains');
};

// Dates

const matchesDateField: Matcher = (comparison, value, wanted, context) =>
  matchesDate(comparison, (single(value) ?? {}) as StoredDate, wanted, context);

/** A range is compared by its end. */
const matchesDateRange: Matcher = (comparison, value, wanted, context) =>
  matchesDate(comparison, (part(value, 'to_date') ?? {}) as StoredDate, wanted, context);

const matchesDueDate: Matcher = (comparison, value, wanted, context) => {
  const dates = ['to_date', 'from_date'].map((key) => part(value, key) as StoredDate | null | undefined);
  const due = dates.find((date) => !Number.isNaN(momentOf(date?.date))) ?? {};
  if (comparison !== 'is_overdue' && comparison !== 'is_not_overdue')
    return matchesDate(comparison, due, wanted, context);
  const completedOn =
    part(value, 'status_is_completed') === true ? part(value, 'status_updated_on') : undefined;
  return (
    isOverdue(due, completedOn ? momentOf(completedOn) : undefined, context) === (comparison === 'is_overdue')
  );
};

/** "Contains" looks for the member's name, all others for the day. Either can also be addressed as a part. */
const matchesStamp: Matcher = (comparison, value, wanted, context) => {
  const stamp = single(value);
  const [by, on] = typeof stamp === 'string' ? [stamp, stamp] : [part(stamp, 'by'), part(stamp, 'on')];
  if (comparison === 'contains')
    return isNamed(context.data.records.get(String(by)) as Member | undefined, wanted);
  return matchesDate(comparison, { date: on, include_time: true }, wanted, context);
};

// The other types

const matchesChecklist: Matcher = (comparison, value, wanted) => {
  const [completed, total] = [part(value, 'completed_items'), part(value, 'total_items')].map(Number) as [
    number,
    number,
  ];
  const isResolved = Object.is(completed, total);
  const percent = Math.round((100 * (completed || 0)) / (total || 1));
  const isEmpty = (single(value) ?? null) === null;
  const tests: { [comparison: string]: boolean } = {
    is_empty: isEmpty,
    is_not_empty: !isEmpty,
    all_items_resolved: isResolved,
    not_all_items_resolved: !isResolved,
    percent_complete_greater_than: percent > numberOf(wanted),
    percent_complete_less_than: percent < numberOf(wanted),
  };
  return tests[comparison] ?? true;
};

const matchesFiles: Matcher = (comparison, value, wanted) => {
  const files = list(value);
  if (comparison === 'file_name_contains')
    return files.some((file) => includes(textPart(part(file, 'metadata'), 'filename'), wanted));
  if (comparison === 'file_type_is') return files.some((file) => part(file, 'file_type') === wanted);
  return matchesList(comparison, files, []);
};

function presence(...parts: string[]): Matcher {
  return (comparison, value) =>
    matchesText(comparison, {
      isEmpty: parts.every((key) => !textPart(value, key)),
      is: () => true,
      contains: () => true,
    });
}

const plainText = text((value) => list(value).map(plain).join(''));

/** Whole names and addresses: cells show them in another way than they are stored, and members know either. */
const storedOrShown =
  (write: (value: unknown, params: Field['params']) => string) =>
  (params: Field['params']): Matcher =>
  (comparison, value, wanted) => {
    const written = [textPart(value, 'sys_root'), write(single(value), params)].filter(Boolean);
    const wantedText = comparable(plain(wanted));
    return matchesText(comparison, {
      isEmpty: written.length === 0,
      is: () => written.some((line) => comparable(line) === wantedText),
      contains: () => written.some((line) => includes(line, wanted)),
    });
  };
const matchesName = storedOrShown(writeName);
const matchesAddress = storedOrShown(writeAddress);

/** All other types are compared as text. */
const matchers: { [type: string]: Matcher } = {
  socialnetworkfield: matchesNetwork,
  recordidfield: matchesRecordId,
  // Case-sensitive.
  emailfield: texts(
    (address, wanted) => address === wanted,
    (address, wanted) => plain(address).includes(wanted),
  ),
  linkfield: texts((url, wanted) => bareUrl(plain(url)) === bareUrl(wanted), includesText),
  ipaddressfield: texts(
    (entry, wanted) => textPart(entry, 'address') === wanted,
    (entry, wanted) => includes(textPart(entry, 'address'), wanted),
    (entry) => textPart(entry, 'address'),
  ),
  phonefield: matchesPhone,
  colorpickerfield: matchesColor,
  numberfield: decimal({ is_not_equal_to: true }),
  percentfield: decimal(),
  rollupfield: decimal(),
  currencyfield: decimal({ is_equal_to: false, is_not_equal_to: true }),
  autonumberfield: number(numberOf, isMissingNumber),
  numbersliderfield: matchesStoredNumber,
  percentcompletefield: matchesStoredNumber,
  countfield: counted((value) => value),
  commentscountfield: number(numberOf, (value) => !numberOf(value)),
  durationfield: counted((value) => value),
  // Only whole numbers of items are compared.
  subitemsfield: (comparison, value, wanted, context) =>
    matchesItemCount(comparison, value, Math.trunc(numberOf(wanted)), context),
  votefield: number(
    (value) => numberOf(part(value, 'total_votes')),
    (value) => list(part(value, 'votes')).length === 0,
  ),
  timetrackingfield: number(
    (value) => numberOf(part(value, 'total_duration')) || 0,
    (value) => list(part(value, 'time_track_logs')).length === 0,
  ),
  timefield: matchesTime,
  singleselectfield: (comparison, value, wanted) => matchesChoice(comparison, single(value), wanted),
  // Records created before the field have no value, which counts as "no".
  yesnofield: (comparison, value, wanted) =>
    comparison !== 'is' || Boolean(single(value)) === Boolean(wanted),
  multipleselectfield: matchesItems,
  tagsfield: matchesItems,
  userfield: matchesMembers,
  linkedrecordfield: matchesLinks,
  datefield: matchesDateField,
  daterangefield: matchesDateRange,
  duedatefield: matchesDueDate,
  firstcreatedfield: matchesStamp,
  lastupdatedfield: matchesStamp,
  checklistfield: matchesChecklist,
  filefield: matchesFiles,
  signaturefield: presence('text', 'image_base64'),
  richtextareafield: presence('preview'),
};

function includesText(held: unknown, wanted: string) {
  return includes(plain(held), wanted);
}

/** The matcher of a field type. Lookups and formulas are compared as their target; without one everything matches. */
export function matcherOf(type: string, field?: Pick<Field, 'params'>): Matcher {
  if (type === 'statusfield') return matchesStatus(field?.params ?? {});
  if (type === 'ratingfield') return matchesRating(field?.params.scale);
  if (type === 'fullnamefield') return matchesName(field?.params ?? {});
  if (type === 'addressfield') return matchesAddress(field?.params ?? {});
  if (type !== 'lookupfield' && type !== 'formulafield') return matchers[type] ?? plainText;
  const target = field?.params.target_field_structure as Field | undefined;
  if (!target) return () => true;
  const matches = matcherOf(target.field_type, target);
  if (type === 'formulafield') return matches;
  return (comparison, value, wanted, context) =>
    matches(comparison, firstLinked(value) ?? null, wanted, context);
}
