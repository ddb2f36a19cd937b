/*
 * Renders history components on the server and compares what a reader would see. The components
 * come from `FIELD`, and `draw` wraps them in the stores, the solution and the route that they
 * read, then reduces the HTML to one line of text. A first suite checks that no type throws on
 * values that do not suit it, on either side of the change. The table after it states the exact
 * text for chosen pairs of values. Both depend on `beforeAll`, since `draw` reads the stores that
 * are created there.
 */
import { NavigationRouteContext } from '@react-navigation/native';
import { renderToString } from 'react-dom/server';
import { beforeAll, describe, expect, test } from 'vitest';
import { applicationId, makeSampleStores } from '@/cells/gallery/sampleStores';
import { samples, strangeValues } from '@/cells/parts/samples';
import type { FieldParamsModel } from '@/model/fields/FieldModel';
import { initialRecordModalData } from '@/model/records/RecordModalData';
import { defaultContext, SolutionIdContext } from '@/stores/SolutionIdContext';
import type { Stores } from '@/stores/stores';
import { StoresProvider } from '@/stores/storesContext';
import { FIELD } from './FIELD';

/**
 * Follows the keys of `FIELD`, so a table row for a type without a history component does not
 * compile.
 */
type HistoryType = keyof typeof FIELD;

/**
 * The `modalKey` here is also the key under which `beforeAll` stores the modal data and the tags.
 * The route context and the store have to agree on it.
 */
const route = { key: 'history', name: 'history', params: { modalKey: 'record' } };
let sampleStores: Stores;
beforeAll(() => {
  sampleStores = makeSampleStores();
  const { recordStore } = sampleStores;
  recordStore.setRecordModals(route.params.modalKey, initialRecordModalData);
  // The tags of another solution than the open one.
  const tag = { id: 'elsewhere', label: 'Elsewhere', solution: '', records: [] };
  // The table row from `elsewhere` to `tag0` needs this tag: it expects `[#Elsewhere] #Website`.
  recordStore.setRecordModalTags(route.params.modalKey, [tag]);
});

/** The visible texts; what is struck through is in brackets. */
function draw(
  type: HistoryType,
  prevValue: unknown,
  currentValue: unknown,
  params?: FieldParamsModel | null,
) {
  const Value = FIELD[type];
  // Server rendering runs no effects, so the HTML shows the first render, with what the stores
  // hold at that moment.
  const html = renderToString(
    <StoresProvider value={sampleStores}>
      <SolutionIdContext.Provider value={{ ...defaultContext, applicationId }}>
        <NavigationRouteContext.Provider value={route}>
          <Value prevValue={prevValue} currentValue={currentValue} fieldLabel="" fieldParams={{ params }} />
        </NavigationRouteContext.Provider>
      </SolutionIdContext.Provider>
    </StoresProvider>,
  );
  // The order of the steps matters. React puts separator comments between neighbouring texts, and
  // they go first, because the bracket step stops at the next `<`: with a separator left in, a
  // struck `Office: (503) 555-0111` would have only `Office: ` in brackets. The brackets must be
  // set before the other tags go, as the style in the tag is what marks struck text. Entities stay
  // escaped, hence `&amp;` in an expected text.
  return html
    .replaceAll('<!-- -->', '')
    .replaceAll(/<[^>]*textDecorationLine[^>]*>([^<]*)/g, ' [$1] ')
    .replaceAll(/<[^>]*>/g, ' ')
    .replaceAll(/\s+/g, ' ')
    .trim();
}

// The types are read from `FIELD` itself, so a type that is added there is tested here without a
// new row.
describe('every type renders any value', () => {
  test.each(Object.keys(FIELD) as HistoryType[])('%s', (type) => {
    // Without a sample of this type, `own` is undefined, and the own value and settings are then
    // passed as undefined.
    const own = samples.find((sample) => sample.type === type);
    // Settings that the type forbids, hence the cast: a null choice, an empty choice, a text as
    // precision and a number as display format.
    const oldParams = {
      choices: [null, {}],
      precision: '',
      display_format: 7,
    } as unknown as FieldParamsModel;
    // As the previous value, each one is tried with no settings, the malformed ones and the type's
    // own. As the current value it is tried with the type's own settings alone.
    for (const value of [...strangeValues, ...samples.map((sample) => sample.value)]) {
      for (const params of [null, oldParams, own?.params]) {
        expect(() => draw(type, value, own?.long, params)).not.toThrow();
      }
      expect(() => draw(type, own?.long, value, own?.params)).not.toThrow();
    }
  });
});

/**
 * The value is the label in lower case, so `low` stands for `Low`.
 */
const choices = ['Low', 'Normal', 'High'].map((label) => ({ label, value: label.toLowerCase() }));
/**
 * Two of these with different types differ in nothing but `phone_type`, which lets a row change
 * the type and keep the number.
 */
const phone = (phone_type: number) => ({ phone_country: 'US', phone_type, sys_title: '(503) 555-0111' });
const day = (date: string) => ({ date: `${date}T00:00:00Z`, include_time: false });
const item = (html: string) => ({ content: { html } });
const written = {
  type: 'doc',
  content: [{ type: 'paragraph', content: [{ type: 'text', text: 'A plan' }] }],
};

// The columns are the type, the previous value, the current value, the recorded settings and the
// expected text. In the duration row 5400 seconds read as `1 hour 30 minutes` and 60 as `1
// minute`. The multiple select leaves out `low`, which both sides have, and `gone`, which has no
// choice. The rest follows the order of the choices, so `Normal` comes before `High` although the
// value lists `high` first. An empty pair of brackets, as in the user row, is a struck text
// without content.
test.each<[HistoryType, unknown, unknown, FieldParamsModel, string]>([
  ['textfield', 'old', 'new', {}, '[old] new'],
  ['textfield', null, 'new', {}, 'new'],
  ['textareafield', 'abc', 'abd', {}, 'ab [c] d'],
  // The number 0 counts as no value.
  ['numberfield', 0, 5, {}, '5'],
  ['currencyfield', '5', '0.00', {}, '[5]'],
  ['numberfield', 1000.5, null, { separator: true, precision: 2 }, '[1,000.50]'],
  ['currencyfield', '1000.5', '7', { currency: 'EUR' }, '[€1000.5] €7'],
  ['percentfield', 12.34, null, { precision: 1 }, '[12.3 %]'],
  [
    'durationfield',
    '5400',
    60,
    { display_format: 'long', duration_format: 'hh:mm' },
    '[1 hour 30 minutes] 1 minute',
  ],
  [
    'timetrackingfield',
    { total_duration: 60, time_track_logs: [] },
    { total_duration: 5400, time_track_logs: [{}] },
    {},
    '1h 30m',
  ],
  // As in the cell: a time of day has no time zone.
  ['timefield', null, '0001-01-01T14:05:00Z', {}, '2:05 PM'],
  [
    'datefield',
    day('2019-05-01'),
    day('2020-05-01'),
    { display_format: 'standard' },
    '[May 1, 2019] May 1, 2020',
  ],
  ['duedatefield', null, { to_date: day('2020-05-01') }, { display_format: 'standard' }, 'May 1, 2020'],
  ['daterangefield', { to_date: day('2020-05-01') }, null, { display_format: 'standard' }, ''],
  ['emailfield', ['a@x.test', 'b@x.test'], ['b@x.test', 'c@x.test'], {}, '[a@x.test] c@x.test'],
  ['filefield', [{ metadata: {} }], [{ metadata: { filename: 'a.pdf' } }], {}, 'a.pdf'],
  ['multipleselectfield', ['low'], ['high', 'low', 'normal', 'gone'], { choices }, 'Normal High'],
  ['singleselectfield', 'low', 'high', { choices }, '[Low] High'],
  ['statusfield', { value: 'low' }, { value: 'gone' }, { choices }, '[Low]'],
  ['tagsfield', ['tag1'], ['tag1', 'tag0', 'gone'], {}, '#Website'],
  ['tagsfield', ['elsewhere'], ['tag0'], {}, '[#Elsewhere] #Website'],
  ['votefield', { total_votes: 3 }, { total_votes: 4 }, {}, 'Added Vote (4 total vote)'],
  ['votefield', { total_votes: 4 }, { total_votes: 4 }, {}, '[Removed Vote] (4 total vote)'],
  ['userfield', ['gone'], ['invited', 'ada'], {}, '[] Ada Lovelace, margaret.hamilton@example.com'],
  ['linkedrecordfield', ['client1', 'gone'], [], {}, '[Olive &amp; Thyme]'],
  [
    'fullnamefield',
    { last_name: 'Lovelace' },
    { first_name: 'Ada', last_name: 'Lovelace' },
    {},
    '[Lovelace] Ada Lovelace',
  ],
  [
    'phonefield',
    [phone(1), phone(4)],
    [phone(2), phone(4)],
    { display_format: 'number_flag_type' },
    '🇺🇸 [Office: (503) 555-0111] 🇺🇸 Mobile: (503) 555-0111',
  ],
  [
    'addressfield',
    { location_city: 'Salem', location_zip: '1' },
    { location_city: 'Bend', location_zip: '1' },
    { display_format: 'multiple' },
    'City [Salem] City Bend',
  ],
  [
    'checklistfield',
    null,
    { items: [item('<p>Call <b>Ann</b> today</p>'), item('<p><b>Ann</b> calls</p>'), item('')] },
    {},
    'Call Ann',
  ],
  [
    'richtextareafield',
    null,
    { html: '<p>One<img src="https://x.test/1.png">two words</p>' },
    {},
    'One two words',
  ],
  // Other clients store some documents as a tree only.
  ['richtextareafield', null, { data: written }, {}, 'A plan'],
  ['checklistfield', null, { items: [{ content: { data: written } }] }, {}, 'A plan'],
  [
    'socialnetworkfield',
    { twitter_username: 'a' },
    { twitter_username: 'b', facebook_username: 'c' },
    { choices: [{ label: 'Twitter', value: '2' }] },
    '[https://twitter.com/a] https://twitter.com/b',
  ],
])('%s from %j to %j', (type, previous, current, params, text) => {
  // The whole text has to match, so an extra value, a changed order or an empty pair of brackets
  // fails the row.
  expect(draw(type, previous, current, params)).toBe(text);
});
