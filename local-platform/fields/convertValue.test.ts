/*
 * Checks convertValue, which turns a value of one field into a value for a field of another type.
 * The first test takes its pairs from the registry's migrations and the expected results from
 * cases, so the two have to cover the same types. The later tests add what that table does not
 * show: locales for numbers and phone numbers, the time zone of a moment, and choices that differ
 * between source and target.
 */
import { expect, test } from 'vitest';
import { makeField } from '../applications/newApplication.ts';
import type { JsonObject } from '../data/types.ts';
import { convertValue } from './convertValue.ts';
import { fieldsRegistry } from './registry.ts';

/**
 * 'b' is the complete choice; the cases below expect it to become a true yes/no, and 'a' a false
 * one.
 */
const urgency = [
  { label: 'Low', value: 'a' },
  { label: 'High', value: 'b', is_complete: true },
];
const choices = { choices: urgency };
/**
 * Given to the target when the source is a yes/no field, which has no choices of its own here to
 * pass on.
 */
const yesNo = {
  choices: [
    { label: 'Yes', value: 'yes' },
    { label: 'No', value: 'no' },
  ],
};
/**
 * Written out as text this is '+49 30 901820 x12': the country gives the calling code, and the
 * extension follows an x.
 */
const phone = { phone_country: 'DE', phone_number: '30 901820', phone_extension: '12', phone_type: 4 };
/**
 * Compares number and country only and ignores the other properties. US is the country expected
 * where the text names none and no locale is given.
 */
const numbered = (phone_number: string, phone_country = 'US') =>
  expect.objectContaining({ phone_number, phone_country });
const status = (value: string) => expect.objectContaining({ value });

/** A value of each type, and what it becomes in all types that the registry offers for it. */
const cases: { [from: string]: { value: unknown; params?: JsonObject; becomes: { [to: string]: unknown } } } =
  {
    textfield: {
      value: '+49 30 901820, 503 555 0212',
      becomes: {
        textareafield: '+49 30 901820, 503 555 0212',
        emailfield: ['+49 30 901820, 503 555 0212'],
        linkfield: ['+49 30 901820, 503 555 0212'],
        phonefield: [numbered('30 901820', 'DE'), numbered('503 555 0212')],
        numberfield: null,
        currencyfield: null,
      },
    },
    textareafield: {
      value: 'a@x.test\nb@x.test',
      becomes: {
        textfield: 'a@x.test\nb@x.test',
        emailfield: ['a@x.test', 'b@x.test'],
        linkfield: ['a@x.test', 'b@x.test'],
        phonefield: [numbered('a@x.test\nb@x.test')],
        numberfield: null,
        currencyfield: null,
      },
    },
    emailfield: {
      value: ['a@x.test', 'b@x.test'],
      becomes: {
        textfield: 'a@x.test, b@x.test',
        textareafield: 'a@x.test, b@x.test',
        linkfield: ['a@x.test', 'b@x.test'],
        phonefield: [numbered('a@x.test'), numbered('b@x.test')],
      },
    },
    linkfield: {
      value: ['https://x.test/a.b,c.d'],
      becomes: {
        textfield: 'https://x.test/a.b,c.d',
        textareafield: 'https://x.test/a.b,c.d',
        emailfield: ['https://x.test/a.b,c.d'],
        phonefield: [numbered('https://x.test/a.b,c.d')],
      },
    },
    phonefield: {
      value: [phone],
      becomes: {
        textfield: '+49 30 901820 x12',
        textareafield: '+49 30 901820 x12',
        emailfield: ['+49 30 901820 x12'],
        linkfield: ['+49 30 901820 x12'],
      },
    },
    ...numberCases(),
    statusfield: {
      value: { value: 'b', updated_on: '' },
      params: choices,
      becomes: { textfield: 'High', singleselectfield: 'b', multipleselectfield: ['b'], yesnofield: true },
    },
    singleselectfield: {
      value: 'a',
      params: choices,
      becomes: { textfield: 'Low', statusfield: status('a'), multipleselectfield: ['a'], yesnofield: false },
    },
    multipleselectfield: {
      value: ['b', 'a'],
      params: choices,
      becomes: { textfield: 'High, Low', statusfield: status('b'), singleselectfield: 'b', yesnofield: true },
    },
    yesnofield: {
      value: true,
      becomes: {
        textfield: 'Yes',
        statusfield: status('yes'),
        singleselectfield: 'yes',
        multipleselectfield: ['yes'],
      },
    },
    datefield: {
      value: { date: '2027-03-01T00:00:00Z', include_time: false },
      becomes: { textfield: '2027-03-01' },
    },
  };

/** Numbers keep their value; currencies and percentages are stored as text. */
function numberCases() {
  const numbers = [
    'numberfield',
    'percentcompletefield',
    'numbersliderfield',
    'ratingfield',
    'durationfield',
  ];
  const decimals = ['currencyfield', 'percentfield'];
  const valueIn = (type: string) => (decimals.includes(type) ? '4200' : 4200);
  const types = [...numbers, ...decimals];
  return Object.fromEntries(
    types.map((type) => {
      // Each of the seven types is expected to convert to the six others with the same amount, as
      // text or number depending on the target.
      const others = types.filter((other) => other !== type).map((other) => [other, valueIn(other)]);
      // A duration counts seconds: 4200 is 3600 + 600, so one hour and ten minutes.
      const textfield = type === 'durationfield' ? '1h 10m' : '4200';
      return [type, { value: valueIn(type), becomes: { ...Object.fromEntries(others), textfield } }];
    }),
  );
}

const registry: { [type: string]: { migrations: string[] } } = fieldsRegistry();
/**
 * A migration without an expected result is compared with undefined, so a new one in the registry
 * needs an entry in cases too.
 */
const pairs = Object.entries(registry).flatMap(([from, { migrations }]) =>
  migrations.map((to) => ({ from, to })),
);

test.each(pairs)('a $from keeps its value as a $to', ({ from, to }) => {
  // A type that has migrations but no case at all fails here, when undefined is destructured.
  const { value, params, becomes } = cases[from]!;
  const target = makeField('target', 'Target', to, from === 'yesnofield' ? yesNo : params);
  expect(convertValue(makeField('source', 'Source', from, params), target, value, 'UTC')).toEqual(
    becomes[to],
  );
});

// Separators follow the locale: '1.250' is 1250 in German. A currency sign is accepted for an
// amount but not for a plain number, and 'about 20' gives null for both.
test.each([
  { text: '35', locale: 'en-US', number: 35, amount: '35' },
  { text: '24,90', locale: 'de-DE', number: 24.9, amount: '24.9' },
  { text: '1.250', locale: 'de-DE', number: 1250, amount: '1250' },
  { text: '-$1,250.50', locale: 'en-US', number: null, amount: '-1250.5' },
  { text: '3.14159', locale: 'en-US', number: 3.14159, amount: '3.14159' },
  { text: 'about 20', locale: 'en-US', number: null, amount: null },
])('the text "$text" becomes a number as in $locale', ({ text, locale, number, amount }) => {
  const become = (type: string) =>
    convertValue(
      makeField('source', 'Source', 'textfield'),
      makeField('target', 'Target', type),
      text,
      'UTC',
      locale,
    );
  expect(become('numberfield')).toBe(number);
  expect(become('currencyfield')).toBe(amount);
});

test('a phone number without a country is one of the region of who changes the type', () => {
  const numbers = makeField('target', 'Target', 'phonefield');
  const source = makeField('source', 'Source', 'textfield');
  // The country comes from the region in the locale, and the leading 0 is dropped from the number.
  expect(convertValue(source, numbers, '030 901820', 'UTC', 'de-DE')).toEqual([numbered('30 901820', 'DE')]);
});

// A choice is found again by its id, as with 'a' renamed to 'Minor', or by its label without
// regard to case: 'High' finds 'HIGH' and becomes 'c'. A label must not be taken for an id: 'Low'
// becomes 'c', not the choice whose id is 'low'.
test.each([
  { what: 'an untouched yes/no', from: 'yesnofield', value: null, to: 'textfield', result: 'No' },
  {
    what: 'a moment, in the time zone of the member',
    from: 'datefield',
    value: { date: '2027-03-01T22:30:00Z', include_time: true },
    to: 'textfield',
    result: '2027-03-02 07:30',
  },
  {
    what: 'a choice that is renamed with the change',
    from: 'singleselectfield',
    value: 'a',
    to: 'multipleselectfield',
    params: { choices: [{ label: 'Minor', value: 'a' }] },
    result: ['a'],
  },
  {
    what: 'a choice whose name is the id of another',
    from: 'singleselectfield',
    value: 'a',
    to: 'statusfield',
    params: {
      choices: [
        { label: 'High', value: 'low' },
        { label: 'Low', value: 'c' },
      ],
    },
    result: status('c'),
  },
  {
    what: 'the one choice of several that is left',
    from: 'multipleselectfield',
    value: ['a', 'b'],
    to: 'singleselectfield',
    params: { choices: [{ label: 'HIGH', value: 'c' }] },
    result: 'c',
  },
  {
    what: 'the first of several addresses in a field for one',
    from: 'linkfield',
    value: ['x.test', 'y.test'],
    to: 'emailfield',
    params: { entries_allowed: 'single' },
    result: ['x.test'],
  },
  {
    what: 'a text with several addresses, in a field for one',
    from: 'textfield',
    value: 'a@x.test, b@x.test',
    to: 'emailfield',
    params: { entries_allowed: 'single' },
    result: ['a@x.test, b@x.test'],
  },
  {
    what: 'a "yes" in another language',
    from: 'singleselectfield',
    value: 'yes',
    to: 'yesnofield',
    result: true,
  },
  {
    what: 'the decimals of an amount',
    from: 'currencyfield',
    value: '12.50',
    to: 'numberfield',
    result: 12.5,
  },
])('$what is kept', ({ from, value, to, params, result }) => {
  const source = makeField('source', 'Source', from, choices);
  // Tokyo is nine hours ahead of UTC, so 22:30 on 1 March becomes 07:30 on 2 March.
  expect(convertValue(source, makeField('target', 'Target', to, params), value, 'Asia/Tokyo')).toEqual(
    result,
  );
});
