/*
 * Turns a stored field value into the text that a generated title shows for it. writeInTitle picks
 * a writer by the type of the field, first from own and then from lookedUp, and a type in neither
 * gives an empty text. Most writers handle one item and are wrapped by each, which joins the items
 * of a list. Lookups, rollups and formulas pass through writeTarget, which calls writeInTitle
 * again with the field they point to, so the types in lookedUp are reached that way. The context
 * travels unchanged through all of this.
 */
import type { PlatformData } from '../data/PlatformData.ts';
import type { Application, Field, Member } from '../data/types.ts';
import { labelsOf } from '../fields/labelsOf.ts';
import { currencies } from '../fields/registry.ts';
import type { StoredDate } from './dateConditions.ts';
import { writeDate, writeDuration, writeTime, type DateStyle } from './dateTexts.ts';
import { namedRecord } from './namedRecord.ts';
import {
  isMissingNumber,
  list,
  numberOf,
  part,
  plain,
  ratingOf,
  shownTitleOf,
  single,
  textPart,
} from './readValue.ts';
import { writeChoice, writeMember, writeName, writeTags } from './writeCompound.ts';

export interface TitleContext {
  data: PlatformData;
  application: Application;
  /** The field that the record has: a lookup has values of another one. */
  held: Field;
  /**
   * Passed on to the writers of dates and times, so that one title has them in one style.
   */
  style: DateStyle;
}

type Write = (value: unknown, params: Field['params'], context: TitleContext) => string;

/**
 * Items whose text is empty are dropped before joining, so that no stray separators remain: the
 * texts "a", "" and "b" become "a, b". The text "0" is not empty and stays.
 */
const each =
  (write: Write, separator = ', '): Write =>
  (value, params, context) =>
    list(value)
      .map((item) => write(item, params, context))
      .filter(Boolean)
      .join(separator);

/** Cuts decimals instead of rounding them: what a title says is stored. Long amounts keep all their digits. */
const cutNumber: Write = (value, { precision, separator }) => {
  // Must come first: a missing number gives no text instead of a made-up zero.
  if (isMissingNumber(value)) return '';
  const [whole = '', fraction] = plain(single(value)).trim().split('.');
  // A comma follows each digit that has a multiple of three digits behind it: 1234567 becomes
  // 1,234,567. This works only on the whole part, as the pattern counts from the end of the text.
  const grouped = separator ? whole.replaceAll(/\d(?=(\d{3})+$)/g, '$&,') : whole;
  const decimals = Number(precision ?? 2);
  // With a precision of 2, 3.149 becomes 3.14, while 5 stays 5, as no zeros are added. A precision
  // of 0 also drops the point.
  return decimals && fraction !== undefined ? `${grouped}.${fraction.slice(0, decimals)}` : grouped;
};

/**
 * A field without a currency counts as USD; a code that the registry lacks has no sign.
 */
const signOf = (code: unknown) =>
  currencies.find((currency) => currency.code === (code || 'USD'))?.sign ?? '';

/**
 * An empty amount stays empty, so that a title never has a currency sign alone.
 */
const writeAmount: Write = (value, params, context) => {
  const amount = cutNumber(value, params, context);
  return amount && signOf(params.currency) + amount;
};

/**
 * Unlike cutNumber this leaves a zero out: its text is empty, and each drops it.
 */
const writeNumber: Write = (value) => (numberOf(value) ? plain(value) : '');

const writeStored: Write = (value, { display_format: format }, { style }) =>
  writeDate(value as StoredDate, format, style);

/**
 * Both ends are always there with a line break between them, even if one is empty. The callers
 * rely on it: a range without dates is a lone break and becomes nothing, a range with one date
 * keeps its arrow, and a due date with one date is trimmed and has none.
 */
const writeEnds: Write = (value, params, context) =>
  ['from_date', 'to_date'].map((end) => writeStored(part(value, end) ?? {}, params, context)).join('\n');

const writePerson: Write = (id, _params, { data, application, held }) =>
  writeMember(namedRecord(data, application, held, plain(id)) as Member | undefined);

const writeLink: Write = (id, _params, { data, application, held }) => {
  const record = namedRecord(data, application, held, plain(id));
  return record ? shownTitleOf(record) : '';
};

/** The text of another field, whose type and settings the value has. */
const writeTarget: Write = (value, params, context) => {
  // The value belongs to the target, so the target's params format it, not those of the field that
  // points there.
  const target = (params.target_field_structure ?? params.rollup_field) as Field | undefined;
  return target && value !== null ? writeInTitle(value, target, context) : '';
};

/** The types of fields that a title can name. */
const own: { [type: string]: Write | undefined } = {
  textfield: each(plain),
  textareafield: each((text) => plain(text).replaceAll(/\r\n|\r|\n/g, ' ')),
  recordidfield: each(plain),
  autonumberfield: each((value, params) => {
    // Without this check a record that has no number yet would show the bare prefix and suffix.
    if (plain(value) === '') return '';
    const { prefix, suffix } = labelsOf({ field_type: 'autonumberfield', params });
    // The setting counts the zeros before a single digit: with 3 the width is 4, so 7 becomes 0007
    // and 12345 stays whole.
    return prefix + plain(value).padStart(Number(params.leading_zeros ?? 0) + 1, '0') + suffix;
  }),
  numberfield: each(cutNumber),
  currencyfield: each(writeAmount),
  numbersliderfield: each(writeNumber),
  // Not wrapped by each: a single value is put in a list as it is and no text is filtered out, so
  // an empty rating is still written with its scale.
  ratingfield: (value, { scale }) =>
    (Array.isArray(value) ? list(value) : [value])
      .map((rating) => `${ratingOf(rating, scale)}/${plain(scale)}`)
      .join(', '),
  datefield: each(writeStored),
  daterangefield: each((...range) =>
    writeEnds(...range)
      .replace(/^\n$/, '')
      .replace('\n', '  →  '),
  ),
  duedatefield: each((...range) =>
    writeEnds(...range)
      .trim()
      .replace('\n', ' → '),
  ),
  statusfield: each(writeChoice),
  singleselectfield: each(writeChoice),
  multipleselectfield: each(writeChoice),
  userfield: each(writePerson),
  linkedrecordfield: each(writeLink),
  fullnamefield: each(writeName),
  formulafield: writeTarget,
  rollupfield: writeTarget,
  lookupfield: writeTarget,
};

/** These can only be in a title as the values of a lookup, rollup or formula. All others have no text there. */
const lookedUp: { [type: string]: Write | undefined } = {
  recordtitlefield: each(plain),
  textnestedfield: each(plain),
  emailfield: each(plain),
  linkfield: each((url) => plain(url).toLowerCase()),
  phonefield: each((phone) => textPart(phone, 'sys_title')),
  ipaddressfield: each((entry) => textPart(entry, 'address')),
  addressfield: each((address) => textPart(address, 'sys_root')),
  filefield: each((file) => textPart(part(file, 'metadata'), 'filename'), ' '),
  colorpickerfield: each((color) => textPart(color, 'name') || textPart(color, 'value')),
  socialnetworkfield: each((names) => textPart(names, 'sys_root')),
  // Gets the whole list at once, because writeTags orders the tags itself, which it could not do
  // item by item.
  tagsfield: (value, params, { data }) => writeTags(data, value, params),
  percentfield: each(cutNumber),
  percentcompletefield: each(writeNumber),
  countfield: each(plain),
  votefield: each((vote) => String(numberOf(part(vote, 'total_votes')) || 0)),
  yesnofield: each((answer) => (answer ? 'Yes' : 'No')),
  timefield: each((time, _params, { style }) => writeTime(time, style)),
  durationfield: each((value, { duration_format, display_format }) =>
    writeDuration(numberOf(value), duration_format, display_format),
  ),
  timetrackingfield: each((value) =>
    writeDuration(numberOf(part(value, 'total_duration')), 'hh:mm:ss', 'compact'),
  ),
};

/**
 * Looks in own alone: a type in lookedUp has a writer, but a title cannot name such a field
 * directly.
 */
export const fitsTitle = (type: string) => type in own;

/** The text of a value in a generated title, as the form of the app writes it. */
export function writeInTitle(value: unknown, { field_type: type, params }: Field, context: TitleContext) {
  return (own[type] ?? lookedUp[type])?.(value, params, context) ?? '';
}
