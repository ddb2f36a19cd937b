import type { Field } from '../data/types.ts';
import { storedValue } from '../records/storedValue.ts';
import { isEmptyValue } from '../records/validation.ts';
import { choiceOf, choicesOf } from './choicesOf.ts';
import { isPhoneNumber, phoneText, readPhone } from './phoneTexts.ts';
import { readTextAsNumber } from './readTextAsNumber.ts';

/** The entries of a value, with the text that the member has seen for each. */
interface Source {
  from: Field;
  to: Field;
  locale: string;
  entries: { item: unknown; text: string }[];
}

/**
 * Converts a value when its field changes its type. Only what the new type cannot hold is dropped: a text that is no
 * number, or a choice that it does not have. Dates become texts in the time zone of the member who changes the field.
 *
 * @param locale of the same member: texts are read as in its region
 */
export function convertValue(
  from: Field,
  to: Field,
  value: unknown,
  timeZone: string,
  locale = 'en-US',
): unknown {
  // A yes/no field without a value is shown as "No".
  const items = from.field_type === 'yesnofield' ? [value === true] : [value].flat();
  const entries = items
    .filter((item) => !isEmptyValue(item))
    .map((item) => ({ item, text: textOf(from, item, timeZone) }));
  if (entries.length === 0) return null;
  const convert = conversions[to.field_type];
  if (!convert) return from.field_type === to.field_type ? value : null;
  return convert({ from, to, locale, entries });
}

const isText = ({ field_type: type }: Field) => type === 'textfield' || type === 'textareafield';
const isYes = /^(yes|true|1)$/i;

const conversions: { [type: string]: (source: Source) => unknown } = {
  textfield: joinedText,
  textareafield: joinedText,
  emailfield: (source) => listOf(source, (text) => /^[^\s@]+@[^\s@]+$/.test(text)),
  linkfield: (source) => listOf(source, (text) => /^\S[^\s.]*\.\S+$/.test(text)),
  phonefield: (source) => {
    const country = String(source.to.params.default_country || source.locale.split('-')[1]);
    const numbers = listOf(source, (text) => isPhoneNumber(text, country));
    return storedValue(
      source.to,
      numbers.map((text) => readPhone(text, country)),
    );
  },
  numberfield: numberOf,
  percentcompletefield: numberOf,
  numbersliderfield: numberOf,
  ratingfield: numberOf,
  durationfield: numberOf,
  currencyfield: decimalOf,
  percentfield: decimalOf,
  singleselectfield: (source) => matchingChoices(source)[0] ?? null,
  multipleselectfield: (source) => {
    const choices = matchingChoices(source);
    return choices.length > 0 ? choices : null;
  },
  statusfield: (source) => {
    const [value] = matchingChoices(source);
    return value === undefined ? null : storedValue(source.to, { value });
  },
  yesnofield: ({ from, entries }) =>
    entries.some(({ item, text }) => {
      const isComplete = choiceOf(from.params, item)?.is_complete === true;
      // The label may be in another language, so the stored value counts too.
      return isComplete || [text, plainOf(item)].some((answer) => isYes.test(answer));
    }),
};

function joinedText({ entries }: Source) {
  const texts = entries.map(({ text }) => text).filter(Boolean);
  return texts.join(', ') || null;
}

/** The entries of a list. A text can hold several of them, for example since it was a list before. */
function listOf({ to, entries }: Source, isEntry: (text: string) => boolean) {
  if (to.params.entries_allowed === 'single') return entries.slice(0, 1).map(({ text }) => text);
  return entries.flatMap(({ text }) => {
    const parts = text.split(/[,;]\s+|\n/).filter(Boolean);
    return parts.every(isEntry) ? parts : [text];
  });
}

function numberOf(source: Source) {
  const number = Number(decimalOf(source) ?? Number.NaN);
  return Number.isNaN(number) ? null : number;
}

/** Decimals are stored as text. */
function decimalOf({ from, to, locale, entries }: Source) {
  const text = plainOf(entries[0]?.item);
  if (isText(from)) return readTextAsNumber(text, to, locale) ?? null;
  return Number.isFinite(Number(text)) ? text : null;
}

/** The choices with the same names, or else with the same ids: their names can change together with the type. */
function matchingChoices({ to, entries }: Source): string[] {
  const choices = choicesOf(to.params);
  return entries.flatMap(({ item, text }) => {
    const name = text.toLowerCase();
    const choice =
      choices.find(({ label }) => label.toLowerCase() === name) ??
      choices.find(({ value }) => value.toLowerCase() === name) ??
      choices.find(({ value }) => value === plainOf(item));
    return choice ? [choice.value] : [];
  });
}

function plainOf(item: unknown) {
  const value = typeof item === 'object' && item !== null ? (item as { value?: unknown }).value : item;
  return String(value ?? '');
}

function textOf(field: Field, item: unknown, timeZone: string): string {
  switch (field.field_type) {
    case 'yesnofield':
      return item === true ? 'Yes' : 'No';
    case 'phonefield':
      return phoneText(item as object);
    case 'datefield':
      return dateText(item as StoredDate, timeZone);
    case 'durationfield':
      return durationText(Number(item));
    default:
      return choiceOf(field.params, item)?.label ?? plainOf(item);
  }
}

interface StoredDate {
  date?: string | null;
  include_time?: boolean;
}

/** Like "2027-03-01", or "2027-03-01 14:30". */
function dateText({ date, include_time: hasTime }: StoredDate, timeZone: string) {
  if (!date) return '';
  if (!hasTime) return date.slice(0, 10);
  // Swedish dates are written like ISO dates.
  const options = { dateStyle: 'short', timeStyle: 'short', timeZone } as const;
  return new Intl.DateTimeFormat('sv-SE', options).format(new Date(date));
}

/** Like "1h 30m". */
function durationText(seconds: number) {
  const parts = [
    [Math.floor(seconds / 3600), 'h'],
    [Math.floor((seconds % 3600) / 60), 'm'],
    [seconds % 60, 's'],
  ] as const;
  return parts
    .filter(([amount]) => amount > 0)
    .map(([amount, unit]) => `${amount}${unit}`)
    .join(' ');
}
