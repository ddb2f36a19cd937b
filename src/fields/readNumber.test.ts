/*
 * Holds the app's `readNumber` and the platform's reader against one table of typed texts, and
 * expects the same stored number from both. Each row names a field, a region and its texts; the
 * rows are flattened into one test per text, so a failure shows the text, field type and region.
 * The app's reader gets its settings from the field and its decimal sign from the region, while
 * the platform's takes both as they are. Two more tests call the app's reader alone, without any
 * settings.
 */
import { beforeAll, expect, test } from 'vitest';
import { getDecimalSign } from '@/i18n/decimalSign';
import type { FieldModel } from '@/model/fields/FieldModel';
import { stores } from '@/stores/stores';
import { readNumber as readOnPlatform } from '../../local-platform/fields/readNumber.ts';
import { currencies } from '../../local-platform/fields/registry.ts';
import { getNumberSettings } from './getNumberSettings';
import { readNumber } from './readNumber';

// Gives the app's store the platform's own list of currencies, so that no second list has to be
// kept equal here. The table below is built before this hook runs, so nothing that needs the store
// may be called while building it; the settings are read inside each test.
beforeAll(() => {
  stores.fieldsRegistryStore.setFieldsRegistry({ currencyfield: { currencies } } as never);
});

/**
 * Without `allow_negative`, "-5" is refused for these fields, while `dollars` reads "-$1,250.50"
 * as -1250.5.
 */
const amount = (currency: string, precision = 2) => ({ field_type: 'currencyfield', currency, precision });
const dollars = { ...amount('USD'), allow_negative: true };
/**
 * Zeros at the end of the decimals are cut before they are counted, so "7,0" passes as 7 in de-DE,
 * while "7,5" has one decimal too many.
 */
const whole = { field_type: 'numberfield', precision: 0, allow_negative: true };
/**
 * With three decimals, "1.250" means 1.25 even in de-DE, where a field with two reads it as 1250.
 * In en-US, "1,250" still means 1250.
 */
const exact = { field_type: 'numberfield', precision: 3 };
/**
 * Prefix and suffix count as units, and each may be left out: "12.5 km" and "approx. 12.5 km" both
 * give 12.5. A word that the field does not have, as in "12.5 miles", refuses the whole text.
 */
const distance = { field_type: 'numberfield', precision: 1, prefix: 'approx. ', suffix: ' km' };
const percent = { field_type: 'percentfield', precision: 1, allow_negative: true };
const slider = { field_type: 'numbersliderfield' };
/**
 * Here a comma stands before decimals even in en-US: "12,345" gives 12.345, where a number field
 * would take a comma before three digits for thousands.
 */
const progress = { field_type: 'percentcompletefield' };

interface Typed {
  field: { field_type: string; [name: string]: unknown };
  /**
   * Decides what an unclear text means: for an amount in EUR, "1.250" is 1250 in de-DE, while
   * "2.000" is refused in en-US.
   */
  region: string;
  /** How a number is stored, by the text that was typed. */
  reads?: { [text: string]: string | null };
  /**
   * Texts for which both readers have to return undefined. That differs from null, which stands
   * for an empty text such as " ".
   */
  refuses?: string[];
}

/** The app reads what members type, the platform the texts of a field that becomes a number: both must read alike. */
const typed: Typed[] = [
  {
    field: amount('EUR'),
    region: 'de-DE',
    reads: {
      '1.250,50': '1250.5',
      '1.250': '1250',
      '1.250.000': '1250000',
      '1250,5': '1250.5',
      '12,50': '12.5',
      '12.50': '12.5',
      'EUR 90': '90',
      '90 eur': '90',
      '90,- €': '90',
      '€1,250.50': '1250.5',
    },
    refuses: ['1,799', '١٫٢٥٠', '1.250,505', 'ca. 30', '30 bis 40', '30-40'],
  },
  {
    field: amount('EUR'),
    region: 'fr-FR',
    reads: { '1\u202F250,50\u00A0€': '1250.5', '1 250,50': '1250.5', '12,5': '12.5', ',5': '0.5' },
    refuses: ['1 25', '-5'],
  },
  {
    field: amount('EUR'),
    region: 'en-US',
    reads: {
      '1,250': '1250',
      '1,250.50': '1250.5',
      '1.250,50': '1250.5',
      '.5': '0.5',
      '12.': '12',
      ' ': null,
    },
    refuses: ['2.000', '3.459', '1,234,5', '1,234,56', '12,3456', '$90', '€', '.'],
  },
  {
    field: dollars,
    region: 'en-US',
    reads: {
      '-$1,250.50': '-1250.5',
      'USD -1,250.50': '-1250.5',
      '1250.50 USD': '1250.5',
      '−5': '-5',
      '–5': '-5',
      '-0.00': '0',
      '\u202A1,250.50\u202C': '1250.5',
      '1250.50\n': '1250.5',
    },
    refuses: [
      '(5.00)',
      '5-',
      '-',
      '1e3',
      '1.25E+03',
      '3/4',
      '10-12',
      '2 x 45',
      '1.2M',
      '5²',
      '1½',
      '€5',
      '12345678901234567',
    ],
  },
  { field: amount('CAD'), region: 'en-CA', reads: { CA$5: '5', $5: '5', 'CAD 5': '5' }, refuses: ['CA5'] },
  {
    field: amount('INR'),
    region: 'en-IN',
    reads: { '12,50,000': '1250000', '₹12,50,000.50': '1250000.5', '₹१,२५०.५०': '1250.5' },
    refuses: ['12,50,00'],
  },
  {
    field: amount('CHF'),
    region: 'de-CH',
    reads: { '1’250.50': '1250.5', 'CHF 1’250.–': '1250', "1'250.-": '1250', 'CHF1,250.50': '1250.5' },
  },
  { field: amount('EGP'), region: 'ar-EG', reads: { '٣٫٥': '3.5', '١٬٢٥٠٫٥٠': '1250.5', '١٬٢٥٠': '1250' } },
  { field: amount('PLN'), region: 'pl-PL', reads: { '1\u00A0250,50 zł': '1250.5' } },
  { field: amount('SEK'), region: 'sv-SE', reads: { '1 250,50 kr': '1250.5', 'kr1,250.50': '1250.5' } },
  {
    field: amount('JPY', 0),
    region: 'ja-JP',
    reads: { '１２，５００': '12500', '￥１２５００': '12500', '¥12,500': '12500' },
    refuses: ['1万'],
  },
  {
    field: whole,
    region: 'de-DE',
    reads: { '12.500': '12500', '12,500': '12500', '12 500': '12500', '7,0': '7' },
    refuses: ['7,5'],
  },
  {
    field: whole,
    region: 'en-US',
    reads: {
      '12,500': '12500',
      '12.00': '12',
      '1,234,567': '1234567',
      '007': '7',
      '+12': '12',
      '−１２': '-12',
    },
    refuses: ['12.500', '12.5', '12 kg', '2026-12-31', '2:30', 'ー１２'],
  },
  { field: exact, region: 'de-DE', reads: { '1,250': '1.25', '1.250': '1.25', '1.250,5': '1250.5' } },
  { field: exact, region: 'en-US', reads: { '1,250': '1250', '1.250': '1.25', '0,125': '0.125' } },
  {
    field: distance,
    region: 'en-US',
    reads: { '12.5 km': '12.5', 'approx. 12.5 km': '12.5', '12.5': '12.5' },
    refuses: ['12.5 miles'],
  },
  // The digits of a suffix are no unit: "5000" is not 5.
  { field: { ...whole, suffix: '000' }, region: 'en-US', reads: { 5000: '5000' } },
  { field: { ...distance, include_labels: false }, region: 'en-US', refuses: ['12.5 km'] },
  { field: percent, region: 'fr-FR', reads: { '−12,5\u00A0%': '-12.5', '５０％': '50' } },
  // Without a precision, cells show "1.125" with all its decimals, and members still write "12.500" for thousands.
  {
    field: { field_type: 'numberfield' },
    region: 'de-DE',
    reads: { '1,125': '1.125', '12,5': '12.5', '12.5': '12.5', '1.250.000': '1250000' },
    refuses: ['1.125', '12.500'],
  },
  { field: { field_type: 'numberfield' }, region: 'en-US', reads: { '1.125': '1.125', '12,500': '12500' } },
  {
    field: { field_type: 'percentfield' },
    region: 'en-US',
    reads: { '1,250': '1250', '12.3456 %': '12.3456' },
  },
  { field: { field_type: 'currencyfield' }, region: 'en-US', reads: { $90: '90' }, refuses: ['12.5'] },
  { field: { field_type: 'autonumberfield' }, region: 'de-DE', reads: { '1.250': '1250' } },
  { field: slider, region: 'en-US', reads: { '1,250': '1250', '−5': '-5' }, refuses: ['12 of 20', '7.5'] },
  { field: progress, region: 'en-US', reads: { '12,345': '12.345' } },
  { field: progress, region: 'de-DE', reads: { '12,5': '12.5', '12,345 %': '12.345' }, refuses: ['3 of 4'] },
];

/**
 * Refused texts are paired with undefined and so go through the same test as the others. The row
 * for INR, with three texts to read and one to refuse, becomes four cases. A key written as a
 * number, such as 5000, arrives here as the text "5000".
 */
const cases = typed.flatMap(({ field, region, reads = {}, refuses = [] }) =>
  [...Object.entries(reads), ...refuses.map((text) => [text, undefined] as const)].map(([text, number]) => ({
    field,
    region,
    text,
    number,
    name: [field.field_type, field.currency].filter(Boolean).join(' '),
  })),
);

test.each(cases)('"$text" in a $name of $region is $number', ({ field, region, text, number }) => {
  // The rows keep a field's settings beside its type; both readers want them apart, in `params`.
  const { field_type, ...params } = field;
  const stored = { field_type, params } as unknown as FieldModel;
  // `toBe` tells null from undefined, so a text that has to be refused cannot pass by being read
  // as empty.
  expect(readNumber(text, getNumberSettings(stored), getDecimalSign(region))).toBe(number);
  expect(readOnPlatform(text, { field_type, params }, region)).toBe(number);
});

// Empty settings leave `decimals` undefined, so the sign alone decides on a mark before three
// digits. Where a comma stands before decimals, "1,500" could be 1.5 or 1500 and is refused.
// "0,125" is clear in spite of its three digits, as no group of thousands starts with a zero.
test.each([
  ['1,500', '.', '1500'],
  ['1.500', '.', '1.5'],
  ['1.500', ',', '1500'],
  ['1,500', ',', undefined],
  ['0,125', ',', '0.125'],
] as const)('"%s" of anything, where "%s" stands before decimals, is %s', (text, sign, number) => {
  expect(readNumber(text, {}, sign)).toBe(number);
});

test('a long text that is no number is refused at once', () => {
  // The "x" comes after 100,000 characters that all fit a number, so a pattern fails only at the
  // very end. One that could split such a run in many ways would then try them all and block the
  // app.
  expect(readNumber(`${'1 '.repeat(50_000)}x`, {}, '.')).toBeUndefined();
});
