/*
 * Checks what the configuration of a field type makes of stored values: display texts, sort and
 * group keys, default values and filter results. The rows of two large tables go through `ask`,
 * which looks up the configuration by the field's type and passes the arguments in the order that
 * the member expects. Fields come from `makeField` and its wrappers for lookups and formulas;
 * members, tags, linked records and currencies come from the shared stores, which are filled
 * before each test. Separate tests cover defaults, labels and search, and the last group gives
 * malformed values to every type.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { TagService } from '@/api/TagService';
import { i18n } from '@/i18n/i18n';
import { tables } from '@/i18n/tables';
import type { FieldModel, FieldParamsModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';
import type { MemberModel } from '@/model/people/MemberModel';
import type { RecordModel } from '@/model/records/RecordModel';
import { Comparisons } from '@/model/reports/Comparisons';
import { stores } from '@/stores/stores';
import { Config, configs } from './Config';
import { TextFieldConfig } from './configs/TextFieldConfig';
import type { FieldConfig } from './FieldConfig';
import { getFoundText } from './getFoundText';

/**
 * Related records are stored under this id, and `ask` passes the same id to the configurations.
 */
const applicationId = 'projects';
/**
 * `b` is the second choice, hence the 2 that rows expect as its sort key. `complete` counts as
 * completed by its value, although its label is Done.
 */
const choices = [
  { label: 'Low', value: 'a', value_order: 1 },
  { label: 'High', value: 'b', value_order: 2 },
  { label: 'Done', value: 'complete', value_order: 3 },
];

/**
 * The fields share one slug, which is harmless because each question concerns a single field.
 * Without `params`, a type has to cope with missing settings, as the date range without a display
 * format does.
 */
function makeField(fieldType: FieldType, params: FieldParamsModel = {}): FieldModel {
  return { slug: 'field', label: 'Field', field_type: fieldType, params };
}

/**
 * The current member, so `current_member` in a filter and `current` as a default value both
 * resolve to this id.
 */
const ann: MemberModel = {
  id: 'ann',
  fullName: { first_name: 'Ann', last_name: 'Lee' },
  email: ['ann@x.io'],
};
/**
 * Has no name to show. `recordTitle` falls back to the address, while `getStringValue` leaves the
 * member out beside `ann`.
 */
const nameless: MemberModel = { id: 'bo', fullName: {}, email: ['bo@x.io'] };
/**
 * Counts as having left. A default value of `bo`, `cy` and `x` becomes `bo` and `x`: this member
 * is dropped, but an unknown id is kept. Group keys do the opposite and keep `cy` but not `x`.
 */
const gone: MemberModel = { id: 'cy', fullName: { first_name: 'Cy' }, status: { value: '2' } };

// Runs before each table row as well, so a test that changes the stores, such as the one that
// renames a tag, does not affect the next.
beforeEach(() => {
  stores.memberStore.setMembers([ann, nameless, gone]);
  stores.memberStore.setCurrentMemberId('ann');
  // The order here matters. `recordTitle` of `t2, t1` follows the store and gives "Red, Blue",
  // while `getStringValue` follows the value and gives "Blue, Red". `collapsedTitle` shows just
  // the first in store order.
  stores.tagsStore.setTags([
    { id: 't1', label: 'Red', solution: '', records: [] },
    { id: 't2', label: 'Blue', solution: '', records: [] },
  ]);
  // The linked records belong to another table than the field that links to them.
  const record = (id: string, values: object): RecordModel => ({ id, application_id: 'x', ...values });
  // `r4` has both a full name and a title, and its row expects the full name. Ids without a
  // record, such as `gone`, are left out of the text.
  stores.recordStore.setRelatedRecords(applicationId, [
    record('r1', { title: 'Alpha' }),
    record('r2', { title: 'Beta' }),
    record('r3', { title: '' }),
    record('r4', { full_name: { sys_root: 'Ann Lee' }, title: 'x' }),
  ]);
  // `r5` is not among the related records of the application. Its row shows that names are also
  // looked up among those of the open form.
  stores.recordStore.setRecordRelatedRecords([record('r5', { title: 'Linked in the open form' })]);
  // EUR is the one currency with a sign, so `collapsedTitle` can write €1,250.5, whereas
  // `getValue` writes the code: 1250.5 EUR.
  stores.fieldsRegistryStore.setFieldsRegistry({
    currencyfield: { currencies: [{ code: 'EUR', sign: '€' }] },
  });
});

/** Calls a member of the field type's configuration with its own order of arguments. */
function ask(member: keyof FieldConfig, field: FieldModel, value: unknown, extra?: unknown): unknown {
  const config = Config(field.field_type);
  // The members take field, value and stores in different orders. Keeping the calls here lets a
  // table row hold just the input and the result.
  switch (member) {
    case 'getValue':
      // The dash is the placeholder for a missing value: a text field without a value answers with
      // it.
      return config.getValue(field, '—', value, stores);
    case 'getStringValue':
      // Not every configuration has this member; the answer is then undefined, as for the other
      // optional calls below.
      return config.getStringValue?.(field, '—', value, stores, applicationId);
    case 'findValue':
      return config.findValue(field, '', value, stores, undefined, applicationId);
    case 'sortValue':
      return config.sortValue(field, value, stores, false, applicationId);
    case 'groupValue':
      // Unlike the other members, this one takes the value before the field.
      return config.groupValue(value, field, undefined, field, 'groupBy', stores);
    case 'recordTitle':
      return config.recordTitle(field, value, stores, applicationId);
    case 'recordTemplate':
      // Takes no value: the input is `default_value` in the field's settings, and rows put null in
      // the place of the value.
      return config.recordTemplate(field, stores);
    case 'collapsedTitle':
      return config.collapsedTitle?.(field, value, stores);
    case 'spotlightValue':
      return config.spotlightValue?.(field, value, stores, applicationId);
    case 'filterPredicate': {
      // Filter rows pass the comparison and the wanted value as a pair in `extra`. Other rows
      // leave `extra` out, so this case must not be asked without it.
      const [comparison, wanted] = extra as [Comparisons, unknown];
      const condition = { field: field.slug, comparison, value: wanted };
      return config.filterPredicate(condition, field, value, stores, [], applicationId);
    }
    default:
      // Returning undefined instead would let a row pass that expects undefined, such as the
      // collapsed title of an unknown choice.
      throw new Error(`No question for ${member}`);
  }
}

/**
 * Precision and separator shape the collapsed title, which cuts instead of rounding: 1234567.899
 * becomes 1,234,567.89. Group keys and search text ignore both settings, and search text avoids
 * exponents, so 1e-7 becomes 0.0000001.
 */
const number = makeField('numberfield', { precision: 2, separator: true });
/**
 * A status may be stored as an object or as the bare id; both give the same label. A status that
 * no longer exists sorts as -1, before the others.
 */
const status = makeField('statusfield', { choices });
/** A colleague has marked another status as complete. */
const checked = makeField('statusfield', { choices: [{ label: 'High', value: 'b', is_complete: true }] });
/**
 * Lookups pass nested lists. The title names all of them, `[['a'], ['b']]` giving "Low, High",
 * while the sort key comes from the first.
 */
const singleSelect = makeField('singleselectfield', { choices });
/**
 * Labels keep the order of the value, and deleted choices are skipped: `b, x, a` gives "High,
 * Low". The order also counts for `is_exactly`, where `b, a` does not match `a, b`.
 */
const multipleSelect = makeField('multipleselectfield', { choices });
/**
 * Filters have to compare amounts digit by digit. -9007199254740992 is greater than
 * -9007199254740993, but as JavaScript numbers the two are equal.
 */
const currency = makeField('currencyfield', { currency: 'EUR', precision: 2, separator: true });
/**
 * Title `1` stands for "Mr." through this choice. A filter finds "mr. john" even when `sys_root`
 * is just "John Doe", so the title must come from the settings. The sort key leaves it out.
 */
const fullName = makeField('fullnamefield', {
  choices: [{ label: 'Mr.', value: '1' }],
  display_fields: ['title'],
});
/**
 * Two leading zeros mean at least three digits: 7 becomes APP-007, but 1234 stays APP-1234. The
 * group key is made from the bare number, so 12 gives -12.
 */
const autoNumber = makeField('autonumberfield', { include_labels: true, prefix: 'APP-', leading_zeros: 2 });
/**
 * The value of a lookup is a list with one entry for each linked record. The target type is asked
 * about the first entry, except for titles, which join them: `[[[4]], [[5]]]` through two lookups
 * gives "4/5, 5/5".
 */
const lookupOf = (target: FieldModel) => makeField('lookupfield', { target_field_structure: target });
/**
 * A formula holds one value of the target type, not a list. A missing result depends on that type:
 * for yes/no it groups as false, for text it has no group text.
 */
const formulaOf = (target: FieldModel) => makeField('formulafield', { target_field_structure: target });
/**
 * Text comparisons ignore case, and a number left by another client is treated as its digits, so
 * 2027 groups as "2027".
 */
const text = makeField('textfield');
/**
 * Ratings above the scale are capped: 8 shows as 5/5, groups as -5 and equals 5 in a filter. A
 * rollup of ratings is not capped and groups 8 as -8, since a total may exceed the scale.
 */
const rating = makeField('ratingfield', { scale: 5 });

/**
 * The middle name is in none of the expected texts. `sys_root` includes the title, yet `findValue`
 * answers without it.
 */
const john = { title: '1', first_name: 'John', middle_name: 'P', last_name: 'Doe', sys_root: 'Mr. John Doe' };
/**
 * `sys_root` joins the parts with a space, but cells put a comma between them, so a filter has to
 * find both "St, Floor" and "St Floor".
 */
const street = { location_address: '1 Main St', location_address2: 'Floor 2', sys_root: '1 Main St Floor 2' };
/**
 * `sys_root` sits beside the user names as one more key. The collapsed title lists it with them,
 * while the group key is built from the two networks alone.
 */
const network = { twitter_username: 'ann', linkedin_username: 'annlee', sys_root: 'ann annlee' };
/**
 * 2 of 3 is 66.7 percent, which groups as 67% and is greater than 66. The counts come from the
 * totals, not from the two items listed here, and the item without content adds no text.
 */
const checklist = {
  completed_items: 2,
  total_items: 3,
  items: [{ content: { data: { content: [{ content: [{ text: 'buy' }] }] } } }, {}],
};
/**
 * Names within one record are joined by a space and records by a comma. A record without files
 * leaves no gap, so the title of both files, none, and the first is "a.pdf b.png, a.pdf".
 */
const files = [
  { metadata: { filename: 'a.pdf' }, file_type: 'document' },
  { metadata: { filename: 'b.png' }, file_type: 'image' },
];

// Each row holds a field, the member to ask, the stored value and the expected answer. Group keys
// of numbers start with a minus sign and drop trailing zeros, so "12.50" and 12.5 share the group
// -12.5. Keys of times count minutes: 15:30 is 15 × 60 + 30 = 930, whether stored as a time or a
// timestamp. Numbers with many digits keep them in the key. A duration of 1e400 is beyond what a
// JavaScript number can hold and gives no search text, and 5400 seconds read as 1h 30m.
test.each<[FieldModel, keyof FieldConfig, unknown, unknown]>([
  [text, 'getValue', undefined, '—'],
  [text, 'getValue', '', ''],
  [text, 'recordTitle', ['a', '', 'b'], 'a, b'],
  [makeField('lastvisitedfield'), 'sortValue', 'abc', 'abc'],
  [makeField('recordtitlefield'), 'recordTitle', ['a', 'b'], 'a, b'],
  [makeField('recordtitlefield'), 'recordTitle', 'a', ''],

  [number, 'groupValue', '12.50', '-12.5'],
  [number, 'groupValue', 12.5, '-12.5'],
  [number, 'groupValue', '12345678901234567890.10', '-12345678901234567890.1'],
  [makeField('timefield'), 'groupValue', '2027-01-05T15:30:00.000Z', '-930'],
  [makeField('timefield'), 'groupValue', '15:30:00', '-930'],
  [number, 'groupValue', null, ''],
  [makeField('colorpickerfield'), 'groupValue', [{ value: '#3a86ff' }], '#3A86FF'],
  [
    makeField('daterangefield'), // without a display format, which other clients leave out
    'groupValue',
    { from_date: { date: '2027-01-04T00:00:00Z' }, to_date: { date: '2027-01-05T00:00:00Z' } },
    'Monday, January 4 → Tuesday, January 5',
  ],
  [number, 'groupValue', '0', '-0'],
  [makeField('durationfield'), 'findValue', '1e400', ''],
  [formulaOf(makeField('yesnofield')), 'groupValue', null, 'false'],
  [formulaOf(text), 'groupValue', null, ''],
  [text, 'groupValue', 2027, '2027'], // stored by another client
  [number, 'collapsedTitle', '1234567.899', '1,234,567.89'],
  [number, 'collapsedTitle', 5.55e-17, '0.00'],
  [number, 'findValue', 1e-7, '0.0000001'],
  [number, 'sortValue', '10', 10],
  [number, 'sortValue', 'abc', ''],
  [number, 'recordTitle', ['1.5', null, '2'], '1.5, 2'],

  [status, 'getStringValue', { value: 'b' }, 'High'],
  [status, 'getStringValue', 'b', 'High'],
  [status, 'getStringValue', null, ''],
  [status, 'sortValue', { value: 'gone' }, -1],
  [status, 'collapsedTitle', { value: 'b' }, 2],
  [status, 'groupValue', [[{ value: 'b' }], [{ value: 'a' }]], 'b'],
  [status, 'spotlightValue', ['a', 'b'], 'Low, High'],
  [makeField('timefield'), 'spotlightValue', '14:05:00', '2:05 PM'],
  [makeField('durationfield'), 'spotlightValue', 5400, '1h 30m'],
  [makeField('socialnetworkfield'), 'spotlightValue', ['1', '4'], 'Facebook, Linkedin'],
  [makeField('socialnetworkfield'), 'spotlightValue', '1', '1'], // part of a user name
  [makeField('lastupdatedfield'), 'spotlightValue', 'Priya', 'Priya'],
  [makeField('lastupdatedfield'), 'spotlightValue', { date_mode: 'today' }, 'Today'],
  [
    makeField('rollupfield', { target_field_structure: makeField('durationfield') }),
    'spotlightValue',
    5400,
    '1h 30m',
  ],
  [singleSelect, 'getStringValue', '', '—'],
  [singleSelect, 'recordTitle', [['a'], ['b']], 'Low, High'],
  [singleSelect, 'sortValue', [['b'], ['a']], 2],
  [multipleSelect, 'getStringValue', ['b', 'x', 'a'], 'High, Low'],
  [multipleSelect, 'findValue', ['b', 'a'], 'High Low'],
  [multipleSelect, 'collapsedTitle', ['b'], '_2'],
  [multipleSelect, 'collapsedTitle', ['x'], undefined],
  [multipleSelect, 'sortValue', ['deleted', 'b'], 2],

  [makeField('emailfield'), 'recordTitle', [['a@x', 'b@x'], ['c@x']], 'a@x, b@x, c@x'],
  [makeField('emailfield'), 'groupValue', [], ''],
  [makeField('textareafield'), 'recordTitle', 'one\ntwo', 'one two'],
  [
    makeField('linkfield'),
    'recordTitle',
    [['http://A', 'http://B'], ['http://C']],
    'http://a ; http://b, http://c',
  ],
  [makeField('phonefield'), 'sortValue', [{ sys_root: '+1' }, { sys_root: '+2' }], '+1,+2'],
  // Items of sub-items lack what the platform derives from a value.
  [makeField('phonefield'), 'sortValue', [{ phone_number: '+49 30', sys_root: '' }], '4930'],
  [fullName, 'sortValue', { title: '1', first_name: 'Ann', last_name: 'Lee' }, 'Ann Lee'],
  [makeField('addressfield'), 'sortValue', { location_city: 'Zug' }, 'zug'],
  [makeField('tagsfield', { choices: [{ label: 'Red', value: 't9' }] }), 'sortValue', ['t9'], 'Red'],
  [
    makeField('phonefield'),
    'recordTitle',
    [[{ sys_title: '1' }, { sys_title: '2' }], [{ sys_title: '3' }]],
    '1 2, 3',
  ],
  [makeField('phonefield'), 'recordTitle', [{ phone_number: '30 901820' }], '30 901820'],
  [
    makeField('ipaddressfield'),
    'findValue',
    [{ address: '10.0.0.1' }, { address: '10.0.0.2' }],
    '10.0.0.1 10.0.0.2',
  ],

  [makeField('percentfield', { precision: 2, separator: true }), 'collapsedTitle', '1250.5', '1,250.5 %'],
  [makeField('percentfield'), 'findValue', '1250.5', '1250.5%'],
  [makeField('percentfield'), 'groupValue', '1250.50', '-1250.5'],
  [currency, 'collapsedTitle', '1250.5', '€1,250.5'],
  [currency, 'findValue', '1250.5', '$1250.5'],
  [currency, 'getValue', '1250.5', '1250.5 EUR'],
  [makeField('currencyfield'), 'recordTitle', ['5', ''], '5'], // "USD" has no currency sign in the test data

  [rating, 'recordTitle', 4, '4/5'],
  [rating, 'recordTitle', null, '0/5'],
  // From before the scale was made smaller.
  [rating, 'recordTitle', 8, '5/5'],
  [rating, 'getValue', 8, '5'],
  [rating, 'groupValue', 8, '-5'],
  [lookupOf(rating), 'groupValue', [[8]], '-5'],
  [makeField('rollupfield', { target_field_structure: rating }), 'groupValue', 8, '-8'],
  [rating, 'sortValue', null, -1],
  [rating, 'groupValue', 4, '-4'],
  [makeField('votefield'), 'recordTitle', { total_votes: 0, votes: [] }, '0'],
  [makeField('numbersliderfield', { default_value: '40' }), 'recordTemplate', null, 40],
  [makeField('percentcompletefield', { default_value: '' }), 'recordTemplate', null, ''],
  [makeField('linkfield', { default_value: [''] }), 'recordTemplate', null, []],
  [makeField('singleselectfield', { default_value: 'gone', choices: [] }), 'recordTemplate', null, null],
  // Left by another type that the field had before.
  [makeField('singleselectfield', { default_value: { value: 'low' } }), 'recordTemplate', null, 'low'],
  [makeField('multipleselectfield', { default_value: 'low' }), 'recordTemplate', null, ['low']],
  [makeField('statusfield', { default_value: ['low'] }), 'recordTemplate', null, { value: 'low' }],
  [makeField('statusfield', { default_value: {} }), 'recordTemplate', null, null],
  [
    makeField('statusfield', { default_value: { label: 'None', value: '' }, choices: [] }),
    'recordTemplate',
    null,
    { label: 'None', value: '' },
  ],
  [makeField('votefield', { default_value: 3 }), 'recordTemplate', null, { total_votes: 0, votes: [] }],
  [makeField('numbersliderfield'), 'groupValue', [7, 8], '-7'],
  [makeField('numbersliderfield'), 'sortValue', 0, 0],
  [makeField('percentcompletefield'), 'findValue', null, '0'],
  [makeField('percentcompletefield'), 'sortValue', 0, -1],
  [makeField('countfield'), 'getValue', null, '0'],
  [makeField('countfield'), 'recordTitle', [3, 5], '3, 5'],
  [makeField('commentscountfield'), 'sortValue', 0, -1],
  [autoNumber, 'findValue', 7, 'APP-007'],
  [autoNumber, 'recordTitle', [1, 1234], 'APP-001, APP-1234'],
  [autoNumber, 'groupValue', 12, '-12'],

  [fullName, 'recordTitle', john, 'Mr. John Doe'],
  [fullName, 'findValue', john, 'John Doe'],
  [makeField('yesnofield'), 'collapsedTitle', [[false]], 'No'],
  [makeField('yesnofield'), 'groupValue', true, 'true'],
  [makeField('yesnofield'), 'groupValue', 1, 'true'],
  [makeField('yesnofield'), 'groupValue', 'false', 'false'],
  [makeField('yesnofield'), 'groupValue', null, 'false'], // same text as the group's header
  [makeField('yesnofield'), 'recordTitle', false, ''],
  [makeField('checklistfield'), 'groupValue', checklist, '67%'],
  [makeField('checklistfield'), 'collapsedTitle', { completed_items: 0, total_items: 0 }, '0%'],
  [makeField('checklistfield'), 'findValue', checklist, '2 of 3 buy '],

  [makeField('userfield'), 'getStringValue', ['ann', 'bo', 'x'], 'Ann Lee'],
  [makeField('userfield'), 'recordTitle', [['bo'], ['ann']], 'bo@x.io, Ann Lee'],
  [makeField('userfield'), 'groupValue', ['ann', 'x', 'cy'], 'ann, cy'],
  [makeField('userfield'), 'findValue', ['current_member'], 'Current User'],
  [makeField('userfield', { default_value: 'current' }), 'recordTemplate', null, ['ann']],
  [makeField('userfield', { default_value: ['bo', 'cy', 'x'] }), 'recordTemplate', null, ['bo', 'x']],
  [makeField('tagsfield'), 'getStringValue', ['t2', 'gone', 't1'], 'Blue, Red'],
  [makeField('tagsfield'), 'recordTitle', ['t2', 't1'], 'Red, Blue'],
  [makeField('tagsfield'), 'collapsedTitle', ['t2', 't1'], 'Red'],

  [makeField('addressfield'), 'sortValue', { sys_root: 'Main St' }, 'main st'],
  [makeField('socialnetworkfield'), 'groupValue', network, 'twitterlinkedin'],
  [makeField('socialnetworkfield'), 'collapsedTitle', network, 'twitter_username,linkedin_username,sys_root'],
  [makeField('socialnetworkfield'), 'recordTitle', [{ twitter_username: 'ann' }], 'https://twitter.com/ann'],
  [
    makeField('socialnetworkfield'),
    'recordTitle',
    [{ twitter_username: 'https://twitter.com/ann' }],
    'https://twitter.com/ann',
  ],

  [makeField('linkedrecordfield'), 'getStringValue', ['r2', 'gone', 'r1'], 'Beta, Alpha'],
  [makeField('linkedrecordfield'), 'getStringValue', ['r1', 'r5'], 'Alpha, Linked in the open form'],
  [makeField('linkedrecordfield'), 'sortValue', ['r1', 'r2'], ' alpha beta'],
  [makeField('linkedrecordfield'), 'findValue', ['r3', 'r4'], 'Untitled Record Ann Lee'],
  [makeField('linkedrecordfield'), 'getStringValue', [], '—'],

  [makeField('filefield'), 'getStringValue', files, 'a.pdf, b.png'],
  [makeField('filefield'), 'recordTitle', [files, [], [files[0]]], 'a.pdf b.png, a.pdf'],
  [makeField('subitemsfield'), 'groupValue', { count: 3, items: [] }, '-3'],
  [makeField('signaturefield'), 'getStringValue', { text: '', image_base64: 'abc' }, 'Signed'],
  [makeField('signaturefield'), 'sortValue', { text: 'Ann' }, '-Ann'],
  [makeField('signaturefield'), 'collapsedTitle', { text: 'Ann' }, 'Signed'],
  [makeField('signaturefield'), 'collapsedTitle', { image_base64: 'data:image/png' }, 'Signed'],
  [makeField('richtextareafield'), 'getStringValue', { html: '<p>a &amp; b</p><p>c</p>' }, 'a & b  c'],
  [
    makeField('colorpickerfield', { display_format: 'rgb' }),
    'getValue',
    [{ value: '#FF0000' }],
    'rgb(255, 0, 0)',
  ],
  [makeField('colorpickerfield'), 'recordTitle', [[{ value: '#FF0000', name: 'Brand' }]], 'Brand (#FF0000)'],
  [makeField('colorpickerfield'), 'getValue', [{}, null], ''],
  [makeField('timefield'), 'findValue', { hour: 5 }, ''],

  // The target type gets the first linked record's value, not the list of all values.
  [lookupOf(singleSelect), 'getStringValue', [['b'], ['a']], 'High'],
  [lookupOf(singleSelect), 'getStringValue', [[]], '—'],
  [lookupOf(number), 'getStringValue', [0], '0'],
  [lookupOf(multipleSelect), 'getStringValue', [[['b', 'a']], []], 'High, Low'],
  [lookupOf(text), 'findValue', [[], ['b']], 'b'],
  [lookupOf(text), 'groupValue', [['a'], ['b']], 'a'],
  [lookupOf(lookupOf(rating)), 'recordTitle', [[[4]], [[5]]], '4/5, 5/5'],
  [formulaOf(rating), 'getStringValue', 4, '4'],
  [formulaOf(makeField('yesnofield')), 'findValue', false, 'No'],
  [makeField('formulafield'), 'recordTemplate', null, null],
  [makeField('rollupfield', { rollup_field: rating }), 'recordTitle', 4, '4/5'],
  [makeField('rollupfield', { rollup_field: number }), 'groupValue', 4, '-4'],
  [makeField('rollupfield'), 'getValue', 0, '0'],
])('%#: $field_type', (field, member, value, expected) => {
  // Types repeat in the table, so the row number in the test's name is what tells a failing row
  // from its neighbours.
  expect(ask(member, field, value)).toEqual(expected);
});

/**
 * Taken out of the enum to keep the rows short; comparisons used in few rows are written in full
 * there.
 */
const { is, is_not, is_empty, is_not_empty, is_contains, is_not_contains } = Comparisons;
const { is_equal_to, is_not_equal_to, is_less_than, is_greater_than, is_equal_or_greater_than } = Comparisons;

test.each<[FieldModel, Comparisons, unknown, unknown, boolean]>([
  [text, is, 'ABC', 'abc', true],
  [text, is_contains, ['ab', 'cd'], 'BC', true],
  [text, is_not_contains, 'abc', undefined, true],
  [makeField('textareafield'), is, undefined, '', false],
  [makeField('textareafield'), is, 2027, '2027', true],

  [number, is_greater_than, '10', '5', true],
  [number, is_less_than, null, 5, false],
  [number, is_equal_to, null, 0, true],
  [number, is_not_equal_to, null, 0, true],
  [number, is_not_equal_to, '', 0, true], // cleared
  [number, is_less_than, '0', 5, true],
  // Different integers that are the same number in JavaScript.
  [number, is_equal_to, '9007199254740993', '9007199254740992', false],
  [number, is_equal_to, '9007199254740993', '9007199254740993.0', true],
  [number, is_not_equal_to, '9007199254740993', '9007199254740992', true],
  [currency, is_greater_than, '-9007199254740992', '-9007199254740993', true],
  [makeField('percentfield'), is_equal_to, '', 0, true],
  [currency, is_equal_to, '', 0, false],
  [currency, is_greater_than, '0', 'abc', true], // compares with -1
  [rating, is_equal_to, null, 0, true],
  [rating, is_equal_to, 8, 5, true],
  [lookupOf(rating), is_equal_to, [[8]], 5, true],
  [makeField('votefield'), is_equal_to, {}, 0, false],
  [makeField('percentcompletefield'), is_equal_to, '50', 50, true],
  [makeField('numbersliderfield'), is_empty, '50', null, false],
  [makeField('numbersliderfield'), is_equal_to, null, 0, false],
  [makeField('percentcompletefield'), is_equal_or_greater_than, '50', 50, true],
  [makeField('percentcompletefield'), is_empty, 0, null, false],
  [makeField('numbersliderfield'), is_not_empty, 0, null, true],
  [makeField('countfield'), is_equal_to, undefined, 0, true],
  [makeField('commentscountfield'), is_equal_to, undefined, 0, false],
  [autoNumber, is_empty, undefined, null, true],
  [makeField('subitemsfield'), is_equal_to, { count: 3 }, '3.9', true],
  [makeField('rollupfield'), is_empty, 7, null, false],
  [makeField('rollupfield'), is_less_than, 7, 10, true],
  [makeField('rollupfield'), is_less_than, undefined, 10, false],

  [status, Comparisons.is_completed, { value: 'complete' }, null, true],
  [status, Comparisons.is_not_completed, null, null, true],
  [checked, Comparisons.is_completed, { value: 'b' }, null, true],
  [lookupOf(checked), Comparisons.is_completed, [[{ value: 'b' }]], null, true],
  [formulaOf(checked), Comparisons.is_not_completed, { value: 'b' }, null, false],
  [status, Comparisons.is_none_of, null, ['a'], true],
  [singleSelect, Comparisons.is_any_of, 'a', ['a', 'b'], true],
  [multipleSelect, Comparisons.is_exactly, ['b', 'a'], ['a', 'b'], false],
  [multipleSelect, Comparisons.has_all_of, ['b', 'a'], ['a'], true],

  [makeField('emailfield'), is_contains, ['ann@x.io'], 'ANN', false],
  // Other clients leave an empty entry, which cells do not show.
  [text, is_empty, 2027, null, false],
  [makeField('emailfield'), is_empty, [''], null, true],
  [makeField('linkfield'), is_empty, [''], null, true],
  [makeField('phonefield'), is_empty, [{ phone_number: '' }], null, true],
  [makeField('ipaddressfield'), is_empty, [{ address: '' }], null, true],
  [makeField('linkfield'), is, ['https://www.x.io'], 'HTTP://x.io', true],
  [makeField('linkfield'), is, [{ name: 'X', value: 'https://x.io' }], 'http://x.io', true],
  [makeField('linkfield'), is, ['https://www2.x.io'], 'http://x.io', false],
  [makeField('linkfield'), is, ['x.io'], 'https://x.io/', true],
  [makeField('linkfield'), is_not, null, 'http://x.io', true],
  [makeField('phonefield'), is, [{ phone_number: '(555) 010-1' }], '555 0101', true],
  [makeField('phonefield'), is, '(555) 010-1', '555 0101', true],
  [makeField('phonefield'), is_contains, [{ phone_number: '555' }], 'x', false],
  [makeField('ipaddressfield'), is_contains, [{ address: 'FE80::1' }], 'fe80', true],
  [makeField('recordidfield'), is_empty, 'a', null, true],
  [makeField('recordidfield'), is_not_empty, '', null, true],
  [fullName, is, john, 'MR. JOHN DOE', true],
  // Cells show the title, and a comma after each part of an address.
  [fullName, is_contains, { ...john, sys_root: 'John Doe' }, 'mr. john', true],
  [lookupOf(fullName), is_not_contains, [[{ ...john, sys_root: 'John Doe' }]], 'mr.', false],
  [makeField('addressfield'), is_contains, street, 'St, Floor', true],
  [makeField('addressfield'), is_contains, street, 'St Floor', true],
  // Cells show nothing for a date before the year 0.
  [makeField('daterangefield'), is_empty, { to_date: { date: '-000001-11-30T00:00:00Z' } }, null, true],
  [makeField('yesnofield'), is, undefined, false, true],
  [makeField('yesnofield'), is_empty, true, null, true],
  [makeField('checklistfield'), Comparisons.percent_complete_greater_than, checklist, 66, true],
  [
    makeField('checklistfield'),
    Comparisons.all_items_resolved,
    { completed_items: 0, total_items: 0 },
    null,
    true,
  ],

  [makeField('userfield'), is_empty, ['cy'], null, true], // the member has left the workspace
  [makeField('userfield'), Comparisons.is_exactly, ['bo', 'ann'], ['current_member', 'x'], true],
  [makeField('userfield'), Comparisons.has_any_of, ['ann'], ['current_member'], true],
  [makeField('userfield'), is_contains, ['ann'], 'LEE', true],
  [makeField('userfield'), is_contains, ['ann'], 'Ann Lee', true],
  [makeField('firstcreatedfield'), is_contains, { by: 'ann' }, 'ann lee', true],
  [makeField('tagsfield'), Comparisons.has_none_of, null, ['t1'], true],
  [makeField('linkedrecordfield'), is_contains, ['r1'], 'alp', true],
  [makeField('linkedrecordfield'), is_contains, ['r2'], 'alp', false],

  [makeField('addressfield'), is, { sys_root: 'Main St' }, 'main st', true],
  [makeField('socialnetworkfield'), is, network, ['2'], true],
  [makeField('socialnetworkfield'), is, network, ['1'], false],
  [makeField('socialnetworkfield'), is_not_contains, {}, 'x', false],
  [makeField('filefield'), Comparisons.file_name_contains, files, 'PNG', true],
  [makeField('signaturefield'), is_empty, { text: '', image_base64: '' }, null, true],
  [makeField('richtextareafield'), is_empty, { html: '<p>a</p>' }, null, true],
  [makeField('colorpickerfield'), is, [{ value: '#3A86FF' }], '3a86ff', true],
  [makeField('colorpickerfield'), is_contains, [{ value: '#3A86FF', name: 'Brand' }], 'bra', true],

  [lookupOf(text), is_empty, [[], ['b']], null, true],
  [lookupOf(multipleSelect), Comparisons.has_all_of, [[['a', 'b']]], ['a', 'b'], true],
  [lookupOf(lookupOf(rating)), is_equal_to, [[[4]]], 4, true],
  [lookupOf(makeField('lookupfield')), is, [['a']], 'b', true], // matches all without a final target
  [makeField('formulafield'), is, 'a', 'b', true],
  [formulaOf(number), is_greater_than, 7, 5, true],
])('%#: $field_type', (field, comparison, value, wanted, expected) => {
  // `toBe` demands a real boolean, so a predicate that returns a merely truthy value fails.
  expect(ask('filterPredicate', field, value, [comparison, wanted])).toBe(expected);
});

test('a date range sorts by its start', () => {
  const [start, end] = [{ date: '2024-05-01T00:00:00Z' }, { date: '2024-05-09T00:00:00Z' }];
  const key = ask('sortValue', makeField('daterangefield'), { from_date: start, to_date: end });
  // The key may be a number or a numeric string, hence `Number`. It must be the milliseconds of
  // the first of May; the end on the ninth plays no part.
  expect(Number(key)).toBe(Date.parse(start.date));
});

test('new records start with the default value of their fields', () => {
  // Dates also have defaults that count from today, and two types take a single choice.
  const others: readonly FieldType[] = ['datefield', 'duedatefield', 'statusfield', 'singleselectfield'];
  // Taken from the configurations, so a new type with a default tab is tested without being listed
  // here. The four types above would change `['x']` instead of passing it through.
  const types = Object.values(configs).filter(
    ({ name, hasDefaultTab }) => hasDefaultTab && !others.includes(name),
  );
  for (const { name } of types) {
    // The type's name is the message, because one test loops over many types and a failure would
    // not say which one it was.
    expect(ask('recordTemplate', makeField(name, { default_value: ['x'] }), null), name).toEqual(['x']);
  }
  // The setting is a bare timestamp, but records store a due date as a range, so the default has
  // to arrive as its `to_date`, without a time.
  const day = '2024-05-14T00:00:00.000Z';
  expect(ask('recordTemplate', makeField('duedatefield', { default_value: day }), null)).toMatchObject({
    to_date: { date: day, include_time: false },
  });
  // An address is an object instead of a list and must also be passed on unchanged.
  const address = { location_city: 'Graz' };
  expect(ask('recordTemplate', makeField('addressfield', { default_value: address }), null)).toEqual(address);
});

test('a new tags field keeps the tags of others', async () => {
  const { fieldStore, solutionStore, tagsStore } = stores;
  // Has the id of a stored tag but a new label, so the test can tell replacing from adding a
  // second entry.
  const shared = { id: 't2', label: 'Blue, renamed', solution: '', records: [] };
  // The platform answers with `t2` alone. `t1` is missing from the answer and must still remain in
  // the store.
  vi.spyOn(TagService, 'getTagsBySolutionId').mockResolvedValue([shared]);
  await Config('tagsfield').onFieldAdded?.(fieldStore, solutionStore, 's', applicationId);
  // The fetched tag comes first with its new label, followed by the stored tag that was not
  // fetched. `t2` appears once.
  expect(tagsStore.tags.map(({ label }) => label)).toEqual(['Blue, renamed', 'Red']);
});

test('no language has one name for two types', async () => {
  // The set merges types that share a label key. Types without a configuration of their own answer
  // with the label of the text field and would otherwise count as duplicates.
  const labels = new Set(Object.values(FieldType).map((type) => Config(type).label));
  for (const language of Object.keys(tables)) {
    // Has to be awaited, or `t` could still translate into the previous language.
    await i18n.changeLanguage(language);
    // Names that differ just in capital letters count as the same.
    const names = [...labels].map((label) => i18n.t(label).toLowerCase());
    // Comparing the list with its own distinct entries makes a failure show which name occurs
    // twice, and the message names the language.
    expect(names, language).toEqual([...new Set(names)]);
  }
  // The language is shared state, and other tests expect English words such as "Signed" and
  // "Untitled Record".
  await i18n.changeLanguage('en');
});

test('a search finds a link by the address that browsers copy, however it was typed', () => {
  const link = makeField('linkfield');
  for (const stored of ['x.io', 'http://x.io', 'https://www.x.io/'])
    expect(getFoundText(Config(link.field_type), link, [stored], stores, applicationId)).toContain(
      'https://www.x.io/',
    );
});

// `getStringValue` of `ann, bo` is just "Ann Lee", so a search over the displayed text would miss
// the member without a name.
test('a search finds invited members by their addresses, also beside others', () => {
  const user = makeField('userfield');
  expect(getFoundText(Config(user.field_type), user, ['ann', 'bo'], stores, applicationId)).toContain(
    'bo@x.io',
  );
});

describe('every type', () => {
  const day = { date: '2024-05-01T00:00:00Z' };
  // Shapes that some type stores but others do not expect: bare values, empty and nested lists,
  // lists with null or an empty object, and a date object with a wrong and a right date.
  const malformed = [
    undefined,
    null,
    '',
    'x',
    0,
    7,
    true,
    {},
    [],
    [null],
    [[]],
    [['x']],
    [{}],
    { date: 5 },
    day,
  ];
  // Field settings are not validated either: other clients may store formats of their own.
  const params = { display_format: 'days_ago', choices: [null] } as unknown as FieldParamsModel;
  // The values of the enum, not the registered configurations, so types that fall back to the text
  // configuration are included.
  const types = Object.values(FieldType);

  test.each(types)('%s answers for any value', (type) => {
    const config = Config(type);
    for (const value of malformed) {
      // Each value is tried in three ways: in a plain field with broken settings, as the value of
      // a lookup whose target has valid choices, and as the result of a formula whose target has
      // no settings.
      for (const field of [
        makeField(type, params),
        lookupOf(makeField(type, { choices })),
        formulaOf(makeField(type)),
      ]) {
        // These four must give a string whatever is stored; undefined or a number fails.
        for (const member of ['getValue', 'findValue', 'groupValue', 'recordTitle'] as const) {
          // The message names the member and the value, since one test covers many combinations.
          expect(ask(member, field, value), `${member} of ${JSON.stringify(value)}`).toBeTypeOf('string');
        }
        const key = ask('sortValue', field, value);
        // Strings can be ordered whatever they contain, so they pass as 0, as does a missing key.
        // Anything else must not convert to NaN: comparisons with NaN are false both ways, which
        // leaves a sort without a consistent order.
        expect(
          Number.isNaN(typeof key === 'string' ? 0 : Number(key ?? 0)),
          'a key that cannot be ordered',
        ).toBe(false);
        // Asked just to see that it does not throw. Its result may be a string, a number or
        // undefined, so there is no type to check.
        ask('collapsedTitle', field, value);
        // Includes comparisons that do not fit the type. With 15 values, three fields and six
        // wanted values, each comparison is asked 270 times for each type.
        for (const comparison of Object.values(Comparisons)) {
          // The wanted value may be missing or of the wrong type as well, such as a word for a
          // number or an object for a list.
          for (const wanted of [undefined, '', 'x', 5, ['x'], {}]) {
            expect(ask('filterPredicate', field, value, [comparison, wanted])).toBeTypeOf('boolean');
          }
        }
      }
      // The member is optional. The fallback covers a type without it as well as an undefined
      // result, so what fails is a result of another type. It lies outside the inner loop, as it
      // is asked for the plain field alone.
      expect(config.getStringValue?.(makeField(type), '', value, stores, applicationId) ?? '').toBeTypeOf(
        'string',
      );
      // Optional in the same way, and also asked without settings, so a type cannot rely on having
      // choices.
      expect(config.spotlightValue?.(makeField(type), value, stores, applicationId) ?? '').toBeTypeOf(
        'string',
      );
    }
  });

  test('without a configuration behaves as text', () => {
    const registered = new Set(Object.keys(configs));
    // `toBe` requires the same object, not a copy. The tests for text then cover these types too.
    for (const type of types) if (!registered.has(type)) expect(Config(type)).toBe(TextFieldConfig);
    expect(Config(undefined)).toBe(TextFieldConfig);
    // The cast is needed because the name is not in the enum. Such a type must get a usable
    // configuration instead of undefined.
    expect(Config('fieldofthefuture' as FieldType)).toBe(TextFieldConfig);
  });
});
