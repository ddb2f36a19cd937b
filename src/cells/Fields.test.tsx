/*
 * Renders the cells to HTML on the server renderer and compares their visible text. The tests
 * share one set of sample stores and the samples of the field types: first that no value makes a
 * cell throw, then exact texts for chosen values, then the empty titles of groups. The last part
 * feeds the drawn text back into the report's search, so that what a user reads in a cell can also
 * be found.
 */
import { renderToString } from 'react-dom/server';
import { beforeAll, describe, expect, test } from 'vitest';
import type { FieldModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';
import { createRecordFind } from '@/report-engine/pipeline/findRecords';
import { defaultContext, SolutionIdContext } from '@/stores/SolutionIdContext';
import type { Stores } from '@/stores/stores';
import { StoresProvider } from '@/stores/storesContext';
import type { FieldCellProps } from './FieldCellProps';
import { fields } from './fieldCells';
import { Fields } from './Fields';
import { applicationId, makeSampleStores } from './gallery/sampleStores';
import { EmptyTitle } from './parts/EmptyTitle';
import { samples, strangeValues } from './parts/samples';

let sampleStores: Stores;
// Made once for the whole file, so the tests share this state and must not change it.
beforeAll(() => {
  sampleStores = makeSampleStores();
});

/**
 * The context carries the application of the sample stores, because cells look up users, records
 * and solutions through it. The type doubles as the slug unless the props bring their own.
 */
function drawHtml(type: FieldType, props: FieldCellProps): string {
  return renderToString(
    <StoresProvider value={sampleStores}>
      <SolutionIdContext.Provider value={{ ...defaultContext, applicationId }}>
        <Fields type={type} slug={type} {...props} />
      </SolutionIdContext.Provider>
    </StoresProvider>,
  );
}

/** Renders a cell and returns its visible text. */
function draw(type: FieldType, props: FieldCellProps): string {
  // Tags become spaces rather than nothing, so the texts of neighbouring elements do not run
  // together: initials and a name read "AL Ada Lovelace". Entities are not decoded, which is why
  // the expected texts contain "&amp;".
  return drawHtml(type, props)
    .replaceAll(/<[^>]*>/g, ' ')
    .replaceAll(/\s+/g, ' ')
    .trim();
}

// A field can be converted to another type and keep its old values, so a cell has to cope with
// values that were written for a different one.
describe('every type renders any value', () => {
  test.each(Object.values(FieldType))('%s', (type) => {
    const own = samples.filter((sample) => sample.type === type);
    // Missing and empty params are tried as well as the sample ones, since settings may be absent.
    const params = [undefined, {}, ...own.map((sample) => sample.params)];
    // The values come from the samples of all types, not just from those of the type under test. A
    // sample without a long variant adds undefined.
    const values = [...strangeValues, ...samples.flatMap(({ value, long }) => [value, long])];
    for (const fieldValue of values) {
      for (const param of params) {
        expect(() => draw(type, { fieldValue, params: param })).not.toThrow();
      }
    }
  });
});

// The tests below take their params and values from the samples, so a cell without one would slip
// through them unnoticed.
test.each(Object.keys(fields) as FieldType[])('%s has a sample', (type) => {
  expect(samples.some((sample) => sample.type === type)).toBe(true);
});

/**
 * Has the single choice "a". The value "deleted" in the tests therefore stands for a choice that
 * no longer exists.
 */
const status = { choices: [{ value: 'a', label: 'Active', value_color: '#3A86FF' }] };
/**
 * numbersOf(3) gives [[1], [2], [3]]: one inner list for each linked record, as a lookup receives
 * them.
 */
const numbersOf = (count: number) => Array.from({ length: count }, (_, index) => [index + 1]);
/**
 * Params of a lookup, rollup or formula that points to a field of the given type. Calls can be
 * nested to describe, for example, a rollup of a formula of a rating.
 */
const looking = (field_type: FieldType, params = {}) => ({
  target_field_structure: { slug: 'target', label: '', field_type, params },
});

// A row holds the type, the raw value, the params and the exact text. Rounding shows in several:
// -0.004 with two decimals becomes "$0.00" without a minus sign, and 14 / 3 becomes "4.67". The
// rollups of ratings, sliders and percentages expect numbers, because a calculated result can lie
// between or beyond the steps of a scale, such as 12 on a scale of 5.
test.each<[FieldType, unknown, FieldCellProps['params'], string]>([
  ['numberfield', 1234.5, { precision: 2, prefix: '$', separator: true }, '$1,234.50'],
  ['numberfield', '-0.004', { precision: 2, prefix: '$' }, '$0.00'],
  ['numberfield', -1.5, { prefix: '$' }, '-$1.5'],
  ['currencyfield', '1234.5', { currency: 'EUR', precision: 2 }, '€1,234.50'],
  ['currencyfield', '1234.5', { currency: 'EUR' }, '€1,235'],
  ['currencyfield', '7', { currency: 'XXX' }, '7'],
  // Nobody can type it any more, but it can be older, or calculated.
  ['percentfield', -12, { allow_negative: false }, '-12 %'],
  ['checklistfield', { completed_items: 1, total_items: 3 }, {}, '1 OF 3 33 %'],
  // In an item of a sub-items field.
  ['richtextareafield', { html: '<p>Some words</p>' }, {}, 'Some words'],
  ['durationfield', 5400, { display_format: 'long', duration_format: 'hh:mm' }, '1 hour 30 minutes'],
  ['commentscountfield', 150, {}, '99'],
  ['statusfield', { value: 'a' }, status, 'Active'],
  ['statusfield', 'a', status, 'Active'],
  ['statusfield', { value: 'deleted' }, status, ''],
  ['numbersliderfield', 12.7, { min_value: 0, max_value: 50 }, '12'],
  ['recordidfield', 'A1', { include_labels: true, prefix: 'INV' }, 'INV A1'],
  ['timefield', '14:05:00', {}, '2:05 PM'],
  // The field was a number before.
  ['textareafield', 2027, {}, '2027'],
  ['emailfield', 'a@x.com, b@x.com', {}, 'a@x.com b@x.com'],
  ['emailfield', ['a@x.com', { name: 'Bo', value: 'b@x.com' }], {}, 'a@x.com b@x.com'],
  ['linkfield', ['a.com', 'b.com'], {}, 'a.com; b.com;'],
  ['linkfield', ['a.com', { name: 'B', value: 'b.com' }], {}, 'a.com; b.com;'],
  ['linkfield', ['', 'b.com'], {}, ''],
  [
    'ipaddressfield',
    [{ address: '10.0.0.1' }, { address: '192.168.100.100' }],
    {},
    '10.0.0.1 ; 192.168.100.100',
  ],
  ['ipaddressfield', [{ address: '' }, { address: '10.0.0.1' }], {}, '10.0.0.1 ;'],
  [
    'ipaddressfield',
    [
      { address: '192.0.2.100', country_code: 'de' },
      { address: '198.51.100.200', country_code: '' },
    ],
    { display_format: 'ip_with_flag' },
    '🇩🇪 192.0.2.100 ; 198.51.100.200',
  ],
  ['linkedrecordfield', ['client1', 'gone', 'client0'], {}, 'Pinegrove Clinics Olive &amp; Thyme'],
  ['userfield', ['left', 'ada'], {}, 'AL Ada Lovelace'],
  ['firstcreatedfield', { by: 'ada', on: new Date().toISOString() }, {}, 'AL less than a minute ago'],
  // From before the field allowed several, or only one.
  ['userfield', 'ada', {}, 'AL Ada Lovelace'],
  ['multipleselectfield', 'a', { choices: [{ value: 'a', label: 'A' }] }, 'A'],
  ['singleselectfield', ['a'], { choices: [{ value: 'a', label: 'A' }] }, 'A'],
  ['votefield', { total_votes: 3, votes: [] }, {}, '3'],
  [
    'richtextareafield',
    { preview: '<p>One</p><script>two()</script><p>three &amp; four</p>' },
    {},
    'One three &amp; four',
  ],
  // Four of six, and only the first linked record of a lookup of a lookup.
  ['lookupfield', numbersOf(6), looking('numberfield'), '1 2 3 4'],
  ['lookupfield', [[0], [5]], looking('numberfield'), '0 5'],
  [
    'lookupfield',
    [[['a', 'b']], [['c']]],
    looking(
      'lookupfield',
      looking('multipleselectfield', { choices: ['a', 'b', 'c'].map((value) => ({ value, label: value })) }),
    ),
    'a b',
  ],
  ['lookupfield', [[{ value: 'a' }], []], looking('statusfield', status), 'Active'],
  ['rollupfield', 0, looking('numberfield'), '0'],
  ['rollupfield', 4, looking('ratingfield', { scale: 5 }), '4'],
  ['rollupfield', 14 / 3, looking('formulafield', looking('ratingfield', { scale: 5 })), '4.67'],
  ['rollupfield', 12, looking('ratingfield', { scale: 5 }), '12'],
  ['rollupfield', 100 / 3, looking('percentcompletefield'), '33.33 %'],
  ['rollupfield', 0, looking('percentcompletefield'), '0 %'],
  ['formulafield', 200 / 3, looking('percentcompletefield'), '66.67 %'],
  ['rollupfield', 7.5, looking('numbersliderfield'), '7.5'],
  ['rollupfield', null, looking('numbersliderfield', { min_value: 10 }), ''],
  ['textnestedfield', 'Lisbon', {}, 'Lisbon'],
  ['unknownfield', 1, {}, 'Not supported'],
])('%s %j', (type, fieldValue, params, text) => {
  expect(draw(type, { fieldValue, params })).toBe(text);
});

// The title is passed as the empty view and no value is given, so a cell passes when it hands its
// empty view to the frame.
test('a missing value is shown as "(Empty)" in a group title', () => {
  // Types in this list and the next are skipped, so a new type is tested until it is added to one
  // of them.
  const others: FieldType[] = [
    'filefield',
    'firstcreatedfield',
    'lastupdatedfield',
    'countfield',
    'commentscountfield',
  ];
  const drawn = [
    'votefield',
    'yesnofield',
    'subitemsfield',
    'timetrackingfield',
    'buttonfield',
    'signaturefield',
    'richtextareafield',
    'socialnetworkfield',
  ];
  // The params come from the first sample of the type. The type is part of both compared arrays,
  // so that a failure names it.
  for (const type of Object.keys(fields) as FieldType[]) {
    if (others.includes(type) || drawn.includes(type)) continue;
    const { params } = samples.find((sample) => sample.type === type) ?? {};
    expect([type, draw(type, { params, EmptyViewComponent: <EmptyTitle /> })]).toEqual([type, '(Empty)']);
  }
});

// The first column serves the test name and is ignored by the function. The values are present
// but, apart from the "0", have nothing to show, so emptiness must be judged by the drawn text and
// not by the raw value.
test.each<[string, FieldType, unknown, string]>([
  ['0', 'numberfield', '0', '0'],
  // Otherwise their groups would have no title.
  ['no time', 'durationfield', 0, '(Empty)'],
  ['a deleted choice', 'singleselectfield', 'deleted', '(Empty)'],
  ['a deleted choice', 'statusfield', { value: 'deleted' }, '(Empty)'],
  ['a deleted record', 'linkedrecordfield', ['gone'], '(Empty)'],
])('the group title of %s in a %s', (_, type, fieldValue, title) => {
  const EmptyViewComponent = <EmptyTitle />;
  expect(draw(type, { fieldValue, params: status, EmptyViewComponent })).toBe(title);
  // The same value is drawn again as the result of a formula and of a rollup, which must come to
  // the same title as the field itself.
  const params = looking(type, status);
  expect(draw('formulafield', { fieldValue, params, EmptyViewComponent })).toBe(title);
  expect(draw('rollupfield', { fieldValue, params, EmptyViewComponent })).toBe(title);
});

// Draws a value, takes its main text and searches for it in a record that holds this value. A
// difference between how a cell formats a value and how the search does shows up here.
describe("the report's search finds what cells show", () => {
  // Left out of the comparison, since their cells have no text of the value that could be searched
  // for.
  const withoutOwnText: FieldType[] = [
    'ratingfield',
    'yesnofield',
    'buttonfield',
    'countfield',
    'subitemsfield',
    'unknownfield',
  ];
  /** The longest text in a cell; others are initials, flags and units. */
  const getMainText = (type: FieldType, props: FieldCellProps) =>
    drawHtml(type, props)
      .replaceAll('&amp;', '&')
      .split(/<[^>]*>/)
      .reduce((longest, text) => (text.length > longest.length ? text : longest), '');

  // Each sample is used twice, once with its normal and once with its long value.
  const ofAllLengths = samples.flatMap((sample) => [sample, { ...sample, value: sample.long }]);
  // Here the raw number differs from the shown one: 200 / 3 is drawn with 66.67, so a search
  // through the unrounded digits would not be enough.
  const rounded = [
    { type: FieldType.percentcompletefield, value: 200 / 3 },
    { type: FieldType.rollupfield, params: looking('ratingfield', { scale: 5 }), value: 14 / 3 },
  ];
  test.each([...ofAllLengths, ...rounded].filter(({ type }) => !withoutOwnText.includes(type)))(
    '$type $params',
    ({ type, params = {}, value }) => {
      // Texts under three characters are skipped, which also covers cells that draw nothing.
      const text = getMainText(type, { fieldValue: value, params });
      if (text.length < 3) return;
      const target = { target_field_structure: { slug: 'target', label: '', field_type: type, params } };
      // The value is tried in the field itself, as the second linked record of a lookup, and as
      // the result of a formula. The other record in front makes sure that the search looks beyond
      // the first one.
      const fieldsWithIt: [FieldType, FieldModel['params'], unknown][] = [
        [type, params, value],
        ['lookupfield', target, [['other'], [value]]],
        ['formulafield', target, value],
      ];
      // The separator at the end belongs to the list and not to the value, so "b.com;" is searched
      // as "b.com". The added space means that a query with a trailing space has to match as well.
      const found = fieldsWithIt.filter(([field_type, ownParams, ownValue]) => {
        const field = { slug: 'own', label: '', field_type, params: ownParams };
        const context = { applicationId, structure: [field], stores: sampleStores };
        const records = [{ id: 'record', application_id: applicationId, own: ownValue }];
        return createRecordFind([field], context).find(records, `${text.replace(/;$/, '')} `).length > 0;
      });
      // The filter keeps the entries it finds, so the arrays are equal when none was missed. A
      // failure shows the text and the kinds of field that were not found.
      expect([text, found]).toEqual([text, fieldsWithIt]);
    },
  );
});
