/*
 * Puts a RecordForm through the situations of a record that several people edit, and checks what
 * it would show and save. Most tests open a form on stored values, lay the member's changes on top
 * with `setValue` or `applyEdit`, let values from elsewhere arrive through `setStoredValues`, and
 * then read `changedValues`, `hasChanges` or `record`. The order of these calls decides which
 * merge runs, so it is part of what a test says. The tests of unique values also depend on the
 * records store, which is filled again before each test. Tables run one script over many field
 * types, and the last part checks the rules for empty and valid values directly.
 */
import { autorun } from 'mobx';
import { beforeEach, expect, test } from 'vitest';
import type { FieldModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';
import { Comparisons } from '@/model/reports/Comparisons';
import { Operator } from '@/model/reports/Operator';
import { defaultApplication } from '@/model/solutions/ApplicationModel';
import { stores } from '@/stores/stores';
import { checkIfValueEmpty } from './checkIfValueEmpty';
import { checkIfIPAddressValid, createFieldCheck } from './createFieldCheck';
import { RecordForm } from './RecordForm';

/**
 * Slug and label are the same text, so an expected message such as 'mail value should be unique'
 * can be written down from the slug alone.
 */
const field = (slug: string, params = {}, type: FieldType = FieldType.textfield): FieldModel => ({
  slug,
  label: slug,
  field_type: type,
  params,
});
/**
 * `title` is required, so a form opened without one is invalid from the start. `profiles`, which
 * some tests set, is deliberately absent here: it shows how the form treats a value that belongs
 * to no field.
 */
const structure = [
  field('title', { required: true }),
  field('code', { unique: true }),
  field('mail', { unique: true }, FieldType.emailfield),
  field('members', {}, FieldType.userfield),
];

/**
 * Opens a form with the real field check, which a form made directly with the constructor lacks:
 * there the default check accepts every value. An empty `recordId` stands for a record that is not
 * created yet. When `onLost` is left out, the constructor's default takes over and entries for
 * deleted fields are dropped silently.
 */
function openForm(values: object, recordId = 'r1', onLost?: (field: FieldModel, value: unknown) => void) {
  const check = createFieldCheck({ applicationId: 'a1', recordId, linkedApplicationId: '' });
  return new RecordForm({ values: { ...values }, applicationId: 'a1', structure, check, onLost });
}

// r1 is the record that the forms edit, so its own values must not count as taken. r2 holds the
// values that collide, and r3 is deleted, which frees its code and address again.
beforeEach(() => {
  stores.solutionRecordsStore.setRecords('a1', [
    { id: 'r1', application_id: 'a1', code: 'A-1', mail: ['a@b.test'] },
    { id: 'r2', application_id: 'a1', code: 'B-2', mail: ['c@d.test', 'e@f.test'] },
    { id: 'r3', application_id: 'a1', code: 'C-3', mail: ['g@h.test'], deleted_date: { date: '2024-01-01' } },
  ]);
});

test('only values that differ from the stored ones count as changes', () => {
  const form = openForm({ title: 'Plan', members: null, profiles: null });
  form.setValue('title', 'Plans');
  form.setValue('members', []); // Still nobody.
  // Without a field of that slug, `setValue` skips the test whether the entry can be kept and
  // compares without a type. An empty object against null must still count as no change.
  form.setValue('profiles', {});
  expect(form.changedValues).toEqual({ title: 'Plans' });
  // Going back to the stored value deletes the entry from the changes, instead of keeping a change
  // that is equal to what is stored.
  form.setValue('title', 'Plan');
  expect(form.hasChanges).toBe(false);
});

test('values saved by others update the fields that the member has not changed', () => {
  const form = openForm({ title: 'Plan', code: 'A-1' });
  form.setValue('title', 'Mine');
  // Both new values go into the stored map. `code` has no change on top, so 'A-9' shows at once;
  // `title` has one, which is merged with the new value and stays 'Mine'.
  form.setStoredValues({ title: 'Theirs', code: 'A-9' });
  expect([form.getValue('title'), form.getValue('code')]).toEqual(['Mine', 'A-9']);
  expect(form.changedValues).toEqual({ title: 'Mine' });
  // Discarding the change uncovers the newest stored value, 'Theirs', and not the 'Plan' that the
  // form was opened with.
  form.reset();
  expect(form.getValue('title')).toBe('Theirs');
});

// Pairs that differ in form but not in meaning: null against an object of empty parts, a time with
// or without milliseconds, '16000.50' against '16000.5', a phone number in other punctuation, or
// tags in another order. If one of them counted as a change, merely opening and closing an editor
// would leave the form with something to save.
test.each([
  { type: FieldType.datefield, stored: null, set: { date: '', include_time: false } },
  { type: FieldType.datefield, stored: { date: null, include_time: true }, set: null },
  {
    type: FieldType.daterangefield,
    stored: { from_date: { date: null }, to_date: { date: null } },
    set: { from_date: { date: '', include_time: false }, to_date: { date: '', include_time: false } },
  },
  { type: FieldType.fullnamefield, stored: null, set: { first_name: '', last_name: '', sys_root: '' } },
  { type: FieldType.statusfield, stored: { value: null, updated_on: '2026-01-01' }, set: null },
  // Set back to what it was.
  {
    type: FieldType.statusfield,
    stored: { value: 'open', updated_on: '2026-01-01' },
    set: { value: 'open', label: 'Open', value_color: '#FF5757' },
  },
  { type: FieldType.ratingfield, stored: null, set: 0 },
  { type: FieldType.yesnofield, stored: undefined, set: false },
  { type: FieldType.votefield, stored: null, set: { total_votes: 0, votes: [] } },
  {
    type: FieldType.datefield,
    stored: { date: '2026-05-04T00:00:00Z', include_time: false },
    set: { date: '2026-05-04T00:00:00.000Z', include_time: false },
  },
  {
    type: FieldType.duedatefield,
    stored: { to_date: { date: '2026-05-04T00:00:00Z', include_time: false }, status_is_completed: false },
    set: { to_date: { date: '2026-05-04T00:00:00.000Z', include_time: false } },
  },
  { type: FieldType.currencyfield, stored: '16000.50', set: '16000.5' },
  {
    type: FieldType.fullnamefield,
    stored: { first_name: 'Ann', last_name: 'Lind', sys_root: 'Ann Lind' },
    set: { first_name: 'Ann', last_name: 'Lind' },
  },
  {
    type: FieldType.addressfield,
    stored: { location_address: '1 Quay', location_zip: 97201, sys_root: '1 Quay 97201' },
    set: {
      location_address: '1 Quay',
      location_address2: '',
      location_zip: '97201',
      sys_root: '1 Quay, 97201',
    },
  },
  {
    type: FieldType.phonefield,
    stored: [{ id: 'p1', phone_country: 'US', phone_number: '(503) 555-0214', sys_root: '5035550214' }],
    set: [{ id: 'p1', phone_country: 'US', phone_number: '503 555 0214', phone_type: 1 }],
  },
  { type: FieldType.numberfield, stored: 0, set: '0' },
  { type: FieldType.tagsfield, stored: ['a', 'b'], set: ['b', 'a'] }, // removed and chosen again
])('a value that says the same is no change: $type from $stored', ({ type, stored, set }) => {
  const structure = [field('x', {}, type)];
  // Neither a check nor a layout is passed, so no field is hidden or invalid, and the result
  // depends only on how the two values compare.
  const form = new RecordForm({ values: { x: stored }, applicationId: 'a1', structure });
  form.setValue('x', set);
  expect(form.hasChanges).toBe(false);
});

// The counterpart: pairs that must not be taken for equal. Zero is a number, so '0' over null is a
// change, while 0 over null in a rating is none. A duration of 0 is a change as well, although the
// required check treats it as empty: comparing values and testing for emptiness follow different
// rules.
test.each([
  { type: FieldType.numberfield, stored: null, set: '0' },
  { type: FieldType.numberfield, stored: 'many', set: '' },
  { type: FieldType.durationfield, stored: null, set: 0 },
  { type: FieldType.timefield, stored: null, set: '1970-01-01T00:00:00.000Z' },
  {
    type: FieldType.datefield,
    stored: { date: '2026-05-04T00:00:00Z', include_time: false },
    set: { date: '2026-05-04T00:00:00Z', include_time: true },
  },
  {
    type: FieldType.addressfield,
    stored: { location_city: 'Porto', location_zip: 4000 },
    set: { location_city: 'Porto', location_zip: '' },
  },
])('a value that looks the same is a change: $type from $stored', ({ type, stored, set }) => {
  const form = new RecordForm({
    values: { x: stored },
    applicationId: 'a1',
    structure: [field('x', {}, type)],
  });
  form.setValue('x', set);
  // The change is kept as it was entered, so it can be compared with `set` itself.
  expect(form.changedValues).toEqual({ x: set });
});

test('a form that is set back after a lost answer still has something to save, until it is left', () => {
  const form = openForm({ title: 'Plan' });
  form.setValue('title', 'Plans');
  form.noteUncertain(form.changedValues);
  // 'Plan' equals the stored value, so the changes are empty now. Only the note of what was sent
  // keeps `hasChanges` true; without it the form would look saved while the platform may hold
  // 'Plans'.
  form.setValue('title', 'Plan');
  expect(form.hasChanges).toBe(true);
  // The arriving 'Plans' is recognised as the form's own save. The note for `title` is removed,
  // and the 'Plan' shown in the form becomes a change against the new stored value.
  form.setStoredValues({ title: 'Plans' });
  expect(form.changedValues).toEqual({ title: 'Plan' });
  // Leaving the form must clear the note as well as the changes, as either of them alone makes
  // `hasChanges` true.
  form.reset();
  expect(form.hasChanges).toBe(false);
});

const file = (handle: string) => ({ handle });
const item = (id: string, completed = false) => ({ id, completed });
const checklist = (...items: object[]) => ({ items });
const vote = (id: string) => ({ user_id: id, date: '2026-01-01' });
/**
 * The total is derived from the ids, so an expected result such as votes('a', 'me', 'b') also
 * demands that the merge counts again and arrives at 3.
 */
const votes = (...ids: string[]) => ({ votes: ids.map(vote), total_votes: ids.length });
/**
 * A log has no id, so two logs with the same note and duration are equal in every part. A merge
 * can tell them apart only by how many there are.
 */
const log = (note: string, duration = 60) => ({ user_id: 'm1', date_time: '2026-01-01', duration, note });
const logs = (...entries: object[]) => ({ time_track_logs: entries });
const several = { entries_allowed: 'multiple' };
/**
 * An empty string gives no valid date here. The rows that call `days` with an empty start
 * therefore replace `from_date` after spreading the result.
 */
const day = (date: string) => ({ date: `${date}T00:00:00.000Z`, include_time: false });
const days = (from: string, to: string) => ({ from_date: day(from), to_date: day(to) });
/**
 * A document holds its content twice, as a tree and as HTML. Both are built from the same lines,
 * one paragraph each, so a merge that updates only one of them fails the comparison.
 */
const text = (...lines: string[]) => ({
  data: { type: 'doc', content: lines.map((line) => ({ type: 'paragraph', content: [{ text: line }] })) },
  html: `<div class="rendered">${lines.map((line) => `<p>${line}</p>`).join('')}</div>`,
});
/**
 * A paragraph 'a' followed by a bullet list, for changes that lie inside a nested block and not at
 * the top level of the document.
 */
const list = (...items: string[]) => {
  const content = items.map((item) => ({ type: 'list_item', content: [{ type: 'text', text: item }] }));
  const html = items.map((item) => `<li>${item}</li>`).join('');
  return {
    data: { type: 'doc', content: [...text('a').data.content, { type: 'bullet_list', content }] },
    html: `<div class="rendered"><p>a</p><ul>${html}</ul></div>`,
  };
};
/**
 * Settings for subitems that have a multi-line text of their own, so that two changes to one note
 * of one subitem are merged line by line.
 */
const notes = { structure: [field('notes', {}, FieldType.textareafield)] };

// After type and settings, each row holds the value as opened, the member's, the other person's
// and the expected outcome. With links, ['a', 'b'] becomes ['a', 'b', 'mine'] here and ['b',
// 'theirs'] there: the removal of 'a' and both additions count, which gives ['b', 'mine',
// 'theirs']. Totals are computed anew, as in 90 + 60 + 60 = 210 for the time logs. Where both
// changes cannot stand together, as with a single entry or a range that was moved to another
// month, the member's value wins.
test.each<[FieldType, object, unknown, unknown, unknown, unknown]>([
  ['textareafield', {}, 'a\r\n\r\nb', 'a\n\nb\n\nmine', 'A\r\n\r\nb', 'A\n\nb\n\nmine'],
  ['textareafield', {}, null, 'mine', 'theirs', 'mine\ntheirs'],
  ['richtextareafield', {}, text('a', 'b'), text('a', 'B'), text('new', 'a', 'b'), text('new', 'a', 'B')],
  ['richtextareafield', {}, list('b'), list('b', 'mine'), list('theirs', 'b'), list('theirs', 'b', 'mine')],
  [
    'subitemsfield',
    notes,
    { items: [{ id: '1', notes: 'a' }] },
    { items: [{ id: '1', notes: 'a\nmine' }] },
    { items: [{ id: '1', notes: 'theirs\na' }] },
    { items: [{ id: '1', notes: 'theirs\na\nmine' }], count: 1 },
  ],
  [
    'checklistfield',
    {},
    checklist({ id: '1', content: text('a') }),
    checklist({ id: '1', content: text('a', 'mine'), assignee: null }),
    checklist({ id: '1', content: text('theirs', 'a'), assignee: 'm2' }),
    {
      ...checklist({ id: '1', content: text('theirs', 'a', 'mine'), assignee: 'm2' }),
      total_items: 1,
      completed_items: 0,
    },
  ],
  ['linkedrecordfield', several, ['a', 'b'], ['a', 'b', 'mine'], ['b', 'theirs'], ['b', 'mine', 'theirs']],
  ['filefield', {}, [], [file('mine')], [file('theirs')], [file('mine'), file('theirs')]],
  ['userfield', several, ['a'], [], ['a', 'theirs'], ['theirs']],
  // Both replaced the only entry: there is no room for two.
  ['userfield', { entries_allowed: 'single' }, ['a'], ['mine'], ['theirs'], ['mine']],
  [
    'checklistfield',
    {},
    checklist(item('1'), item('2')),
    checklist(item('1', true), item('2'), item('3')),
    checklist(item('1'), item('2', true), item('4')),
    {
      ...checklist(item('1', true), item('2', true), item('3'), item('4')),
      total_items: 4,
      completed_items: 2,
    },
  ],
  ['votefield', {}, votes('a'), votes('a', 'me'), votes('a', 'b'), votes('a', 'me', 'b')],
  ['votefield', {}, votes('a', 'me'), votes('a'), votes('a', 'me', 'b'), votes('a', 'b')],
  [
    'timetrackingfield',
    {},
    logs(log('old')),
    // Equal but for their notes, and even the same.
    logs(log('old'), log('mine'), log('mine')),
    logs(log('old', 90)),
    { ...logs(log('old', 90), log('mine'), log('mine')), total_duration: 210 },
  ],
  // The platform has stored it, and writes its time without the milliseconds.
  [
    'timetrackingfield',
    {},
    logs(),
    logs({ ...log('mine'), date_time: '2026-01-02T08:00:00.000Z' }),
    logs({ ...log('mine'), date_time: '2026-01-02T08:00:00Z' }),
    { ...logs({ ...log('mine'), date_time: '2026-01-02T08:00:00.000Z' }), total_duration: 60 },
  ],
  // Two time logs of one member, from two devices.
  [
    'timetrackingfield',
    {},
    logs(log('old')),
    logs(log('old'), { ...log('phone'), date_time: '2026-01-02' }),
    logs(log('old'), { ...log('tablet'), date_time: '2026-01-03' }),
    {
      ...logs(
        log('old'),
        { ...log('phone'), date_time: '2026-01-02' },
        { ...log('tablet'), date_time: '2026-01-03' },
      ),
      total_duration: 180,
    },
  ],
  [
    'subitemsfield',
    {},
    { items: [{ id: '1', name: 'A', cost: 1 }] },
    { items: [{ id: '1', name: 'B', cost: 1 }] },
    { items: [{ id: '1', name: 'A', cost: 2 }, { id: '2' }] },
    { items: [{ id: '1', name: 'B', cost: 2 }, { id: '2' }], count: 2 },
  ],
  [
    'fullnamefield',
    {},
    { first_name: 'A', last_name: 'B' },
    { first_name: 'Ann', last_name: 'B' },
    { first_name: 'A', last_name: 'Bee' },
    { first_name: 'Ann', last_name: 'Bee' },
  ],
  [
    'fullnamefield',
    {},
    { first_name: 'A', last_name: null },
    { first_name: 'Ann', last_name: '' },
    { first_name: 'A', last_name: 'Bee' },
    { first_name: 'Ann', last_name: 'Bee' },
  ],
  [
    'daterangefield',
    {},
    days('2026-05-04', '2026-05-08'),
    days('2026-05-04', '2026-05-12'),
    days('2026-05-01', '2026-05-08'),
    days('2026-05-01', '2026-05-12'),
  ],
  [
    'duedatefield',
    {},
    { ...days('', '2026-05-08'), from_date: { date: null, include_time: false } },
    { ...days('', '2026-05-12'), from_date: { date: '', include_time: false } },
    days('2026-05-01', '2026-05-08'),
    days('2026-05-01', '2026-05-12'),
  ],
  // A colleague has moved it to another month.
  [
    'duedatefield',
    {},
    days('2026-05-04', '2026-05-08'),
    days('2026-05-01', '2026-05-08'),
    days('2026-06-04', '2026-06-08'),
    days('2026-05-01', '2026-05-08'),
  ],
  [
    'addressfield',
    {},
    { location_city: 'London', location_zip: '', sys_root: 'London' },
    { location_city: 'London', location_zip: 'EC1', sys_root: 'London, EC1' },
    { location_address2: 'Floor 2', location_city: 'London', location_zip: '', sys_root: 'Floor 2, London' },
    {
      location_address2: 'Floor 2',
      location_city: 'London',
      location_zip: 'EC1',
      sys_root: 'Floor 2, London, EC1',
    },
  ],
  // One of them has moved the address.
  [
    'addressfield',
    {},
    { location_city: 'London', location_zip: 'EC1' },
    { location_city: 'Paris', location_zip: '' },
    { location_city: 'London', location_zip: 'EC2' },
    { location_city: 'Paris', location_zip: '' },
  ],
  [
    'addressfield',
    {},
    { location_city: 'London', location_zip: 'EC1', sys_root: 'London, EC1' },
    { location_address2: 'Floor 2', location_city: 'London', location_zip: 'EC2', sys_root: 'Floor 2, EC2' },
    { location_city: 'Paris', location_zip: '75001', sys_root: 'Paris, 75001' },
    {
      location_address2: 'Floor 2',
      location_city: 'Paris',
      location_zip: '75001',
      sys_root: 'Floor 2, Paris, 75001',
    },
  ],
  // Nobody had entered a name yet.
  [
    'fullnamefield',
    {},
    null,
    { first_name: 'Ann' },
    { last_name: 'Bee' },
    { first_name: 'Ann', last_name: 'Bee' },
  ],
])('%s %j: changes by two members are both kept', (type, params, opened, mine, theirs, merged) => {
  // Each of the three sequences below needs a form in which nothing has happened yet, because
  // changes, stored values and notes of earlier saves all influence the merge.
  const open = () =>
    new RecordForm({
      values: { x: opened },
      applicationId: 'a1',
      structure: [field('x', params, type)],
    });
  // Theirs arrives after the member's change, or while the member edits the value in a modal.
  const changed = open();
  changed.setValue('x', mine);
  // The merge happens in `setStoredValues`, which takes the value stored until then as the common
  // starting point.
  changed.setStoredValues({ x: theirs });
  expect(changed.changedValues).toEqual({ x: merged });

  const overtaken = open();
  overtaken.setStoredValues({ x: theirs });
  // Here the stored value is already theirs when the member's edit arrives. The form no longer
  // knows the starting point, so the caller has to hand over what the modal was opened with. The
  // outcome must be the same as above.
  overtaken.applyEdit('x', opened, mine);
  expect(overtaken.changedValues).toEqual({ x: merged });

  // The platform has merged them, but its answer was lost.
  const saved = open();
  saved.setValue('x', mine);
  saved.noteUncertain(saved.changedValues);
  // For `hasChanges` to become false, the form must recognise the merged value as the result of
  // its own save and drop the note. What the member has is then merged starting from what was
  // sent, which leaves nothing that differs from the stored value.
  saved.setStoredValues({ x: merged });
  expect(saved.hasChanges).toBe(false);
});

test('what is corrected in a document after a save without an answer is not there twice', () => {
  // The preview is the same in all three although their contents differ. The final comparison
  // leaves it out and looks only at the document.
  const [opened, sent, corrected] = [text('a'), text('a', 'mine'), text('a', 'corrected')].map((value) => ({
    ...value,
    preview: 'a',
  }));
  const structure = [field('x', {}, FieldType.kavrodocfield)];
  const form = new RecordForm({ values: { x: opened }, applicationId: 'a1', structure });
  form.setValue('x', sent);
  form.noteUncertain(form.changedValues);
  form.setValue('x', corrected);
  // The arriving value contains the line 'mine' that was sent before. The merge therefore starts
  // from the sent document, in which 'mine' became 'corrected'. Starting from the opened one,
  // 'mine' would look like a line of somebody else and stay beside 'corrected'.
  form.setStoredValues({ x: { ...text('theirs', 'a', 'mine'), preview: 'theirs a mine' } });
  expect(form.getValue('x')).toMatchObject(text('theirs', 'a', 'corrected'));
});

test('a modal that was left unedited does not put the old value back', () => {
  const form = openForm({ title: 'Plan' });
  form.setStoredValues({ title: 'Theirs' });
  // The value equals what the modal was opened with, so `applyEdit` stops before it sets anything.
  // Otherwise 'Plan' would differ from the stored 'Theirs' and become a change that the member
  // never made.
  form.applyEdit('title', 'Plan', 'Plan');
  expect(form.hasChanges).toBe(false);
  expect(form.getValue('title')).toBe('Theirs');
});

test('a change that others have made too is none any more', () => {
  const form = openForm({ members: [] });
  form.setValue('members', ['a']);
  // The new value is stored before the merged one is compared with it. Both are ['a'], so the
  // change is removed.
  form.setStoredValues({ members: ['a'] });
  expect(form.hasChanges).toBe(false);
});

test('a form follows a changed layout', () => {
  const form = openForm({});
  const layout = { ...defaultApplication.structure_layout, hidden_fields: ['title'] };
  // The elements are evaluated from left to right, so the first `isValid` is read before the
  // update and the last one after it. The required title is still empty, but a hidden field
  // reports no error. The empty list in between says that no entry was lost.
  expect([form.isValid, form.updateFields(structure, layout), form.isValid]).toEqual([false, [], true]);
});

test('an entry stays as long as its field can hold it', () => {
  const enteredLater: string[] = [];
  const form = openForm({}, 'r1', ({ slug }) => enteredLater.push(slug));
  // `members` disappears while the form has no changes yet, so nothing is returned. The form
  // remembers the former field, though, and later recognises an entry for it.
  form.updateFields([field('title'), field('code'), field('mail')], undefined);
  // `members` goes to `onLost` instead of the changes. `profiles` is neither a current nor a
  // former field, so there is nothing to compare it with and it is kept as a change.
  for (const { slug } of [...structure, { slug: 'profiles' }]) form.setValue(slug, 'Mine');
  // A screen above the form was still open when its field was deleted.
  expect(enteredLater).toEqual(['members']);
  // Text moves into a multi-line field without loss, so `title` stays. `code` becomes a choice and
  // `mail` is gone, so neither entry can be saved any more.
  const lost = form.updateFields(
    [field('title', {}, FieldType.textareafield), field('code', {}, FieldType.singleselectfield)],
    undefined,
  );
  // The lost entries come in the order in which they were entered, because the form goes through
  // its changes and not through the fields.
  expect(lost.map(({ field: { slug }, value }) => [slug, value])).toEqual([
    ['code', 'Mine'],
    ['mail', 'Mine'],
  ]);
  // Screens above the form were opened when the fields had other types.
  for (const opened of structure.slice(0, 2)) form.setValue(opened.slug, 'Later', opened);
  // The screens pass the field they were opened with. 'Later' still fits the new type of `title`,
  // but for `code` a text would end up in a select field, so it is reported a second time through
  // `onLost`.
  expect(enteredLater).toEqual(['members', 'code']);
  // The last one was never a field of the form.
  expect(form.changedValues).toEqual({ title: 'Later', profiles: 'Mine' });
});

test('choices that others remove are returned, and the stored ones are in force again', () => {
  const { statusfield, multipleselectfield } = FieldType;
  const fieldsWith = (...values: string[]) => {
    const choices = values.map((value) => ({ value, label: value }));
    return [field('state', { choices }, statusfield), field('areas', { choices }, multipleselectfield)];
  };
  const form = openForm({ state: { value: 'open' }, areas: ['open'] });
  // The form was opened without these two fields, so this call only introduces them. Choices can
  // get lost only from the next update on, when there is a former field to compare with.
  form.updateFields(fieldsWith('open', 'held', 'done'), undefined);
  form.setValue('state', { value: 'held' });
  form.setValue('areas', ['open', 'held', 'done']);
  // 'held' is removed. The status has nothing left without it, so its change is dropped whole and
  // the stored 'open' applies. Of the areas, 'open' and 'done' remain as a change and only 'held'
  // is returned.
  const lost = form.updateFields(fieldsWith('open', 'done'), undefined);
  expect(lost.map(({ value }) => value)).toEqual([{ value: 'held' }, ['held']]);
  expect(form.changedValues).toEqual({ areas: ['open', 'done'] });
  // An editor that is still open may hold them too.
  expect(form.splitChosen('areas', ['held', 'done'])).toEqual({ kept: ['done'], lost: ['held'] });
});

test('a change re-runs only the observers of that value', () => {
  const form = openForm({ title: 'Plan' });
  const seen: unknown[] = [];
  // `autorun` runs once immediately, which accounts for the first 'Plan'. Reading through `record`
  // touches only the key `title` in the two observable maps. Reading `form.values.title` instead
  // would copy both maps, and the change of `code` would add a second 'Plan'.
  const stop = autorun(() => seen.push(form.record.title));
  form.setValue('code', 'x');
  form.setValue('title', 'Plans');
  stop();
  expect(seen).toEqual(['Plan', 'Plans']);
});

test('a section for delays stays hidden while the dates of a task that was done in time are edited', () => {
  // The task was completed on 7 May, a day before its due date, so it is not late although the
  // dates have long passed.
  const form = openForm({
    due: { ...days('2020-05-04', '2020-05-08'), status_is_completed: true, status_updated_on: '2020-05-07' },
  });
  const isLate = { field: 'due', comparison: Comparisons.is_overdue, value: '' };
  const visibility_conditions = { operator: Operator.And, conditions: [isLate] };
  const layout = {
    ...defaultApplication.structure_layout,
    fifty_fifty: {
      rows: [['section__late'], ['reason']],
      sections: [{ slug: 'section__late', title: 'Late', visibility_conditions }],
    },
  };
  // `reason` is required, empty and placed in the section for delays. As long as that section is
  // hidden the form is valid, so `isValid` also shows whether the condition was judged correctly.
  form.updateFields([field('due', {}, FieldType.duedatefield), field('reason', { required: true })], layout);
  // The edited value carries only dates. For conditions, `record` completes it with the stored
  // completion; without that, an open task from 2020 would be overdue, the section would appear
  // and the missing reason would block saving.
  form.setValue('due', days('2020-05-02', '2020-05-08'));
  expect([form.visibleSections, form.isValid]).toEqual([[], true]);
  // The completion is added only when `record` is read. The change itself remains as it was
  // entered.
  expect(form.changedValues).toEqual({ due: days('2020-05-02', '2020-05-08') });
});

test('a due date is completed and open again with the status that is being chosen, which alone is sent', () => {
  const choices = [{ value: 'open' }, { value: 'done', is_complete: true }];
  const isComplete = { status_is_completed: true, status_updated_on: '2020-05-07' };
  const form = openForm({
    state: { value: 'done' },
    due: { ...days('2020-05-04', '2020-05-08'), ...isComplete },
  });
  const fields = [
    field('state', { choices }, FieldType.statusfield),
    field('due', { linked_field: 'state' }, FieldType.duedatefield),
  ];
  form.updateFields(fields, undefined);
  // `due` is not changed itself, but its `linked_field` is. Reading it through `record` therefore
  // derives the completion from the status that is being chosen, and `changedValues` still holds
  // nothing but the status.
  form.setValue('state', { value: 'open' });
  expect(form.record.due).toMatchObject({ status_is_completed: false });
  expect(form.changedValues).toEqual({ state: { value: 'open' } });
  // The save has arrived: the stored status now equals the change, which disappears. The next
  // steps start from an open task.
  form.setStoredValues({ state: { value: 'open' }, due: days('2020-05-04', '2020-05-08') });
  form.setValue('state', { value: 'done' });
  form.setValue('due', days('2020-05-04', '2020-05-09'));
  // Now both are changed, so the value has to combine the edited dates with the completion that
  // follows from the chosen status.
  expect(form.record.due).toMatchObject({ ...days('2020-05-04', '2020-05-09'), status_is_completed: true });
});

// Texts are compared without regard to case and surrounding spaces, so ' b-2 ' collides with
// 'B-2'. Lists of addresses collide only as a whole and in the same order.
test.each([
  ['another record has it, whatever the case', 'code', ' b-2 ', true],
  ['it is the record’s own', 'code', 'a-1', false],
  ['the other record is deleted', 'code', 'C-3', false],
  ['the other record with the address is deleted', 'mail', ['g@h.test'], false],
  ['all addresses are the same', 'mail', ['c@d.test', 'e@f.test'], true],
  ['they stand in another order', 'mail', ['e@f.test', 'c@d.test'], false],
])('a unique value: %s', (_name, slug, value, isTaken) => {
  // The stored code and address differ from the values in the table, so each row is a real change
  // when it is checked.
  const form = openForm({ title: 'Plan', code: 'old', mail: ['old@b.test'] });
  form.setValue(slug, value);
  expect(Boolean(form.getError(slug))).toBe(isTaken);
});

// With no record id there is no own record to leave out, so even the address of r1 is taken.
// Nothing is set here: the initial values of a new record are checked as well, although they do
// not count as changed.
test('a new record cannot have the same unique value as another record', () => {
  const form = openForm({ title: 'Plan', mail: ['a@b.test'] }, '');
  expect(form.getError('mail')).toBe('mail value should be unique');
});

const noDate = { date: '', include_time: false };
/**
 * Keeps spaces as they are, so a document with a paragraph of nothing but blanks can be tested. In
 * contrast to `text`, the HTML has no element around it.
 */
const documentOf = (text: string) => ({
  data: { type: 'doc', content: [{ type: 'paragraph', content: [{ type: 'text', text }] }] },
  html: `<p>${text}</p>`,
});

// Zero is a full answer in the number-like types, but not for a rating or a duration. A `false` in
// a yes/no field is an answer too. A document is judged by its tree: with a text in it, it is
// filled even when the HTML is empty.
test.each([
  [FieldType.recordtitlefield, '  ', true],
  [FieldType.kavrodocfield, documentOf('  '), true],
  [FieldType.kavrodocfield, documentOf('Plan'), false],
  [FieldType.kavrodocfield, { ...documentOf('Plan'), html: '' }, false],
  [FieldType.ratingfield, 0, true],
  [FieldType.numberfield, '0', false],
  [FieldType.numberfield, 0, false],
  [FieldType.percentfield, 0, false],
  [FieldType.percentcompletefield, 0, false],
  [FieldType.numbersliderfield, 0, false],
  [FieldType.durationfield, 0, true], // Shows as nothing.
  [FieldType.daterangefield, { from_date: { date: '2024-01-01' }, to_date: noDate }, false],
  [FieldType.duedatefield, { from_date: noDate, to_date: noDate }, true],
  [FieldType.statusfield, { value: '', updated_on: null }, true],
  [FieldType.statusfield, 'done', false],
  [FieldType.fullnamefield, { first_name: '', last_name: 'Lovelace' }, false],
  [FieldType.addressfield, { location_city: '', sys_root: '' }, true],
  [FieldType.emailfield, [''], true],
  [FieldType.emailfield, [{ name: '', value: 'a@b.test' }], false],
  [FieldType.phonefield, [{ phone_country: 'US', phone_number: '' }], true],
  [FieldType.checklistfield, { total_items: 0, items: [] }, true],
  [FieldType.yesnofield, false, false],
  [FieldType.subitemsfield, undefined, false], // Types without a test must not block saving.
  ['typeofnewerplatform' as FieldType, undefined, false],
])('a required %s with %o is empty: %s', (type, value, isEmpty) => {
  expect(checkIfValueEmpty(type, value)).toBe(isEmpty);
});

// An empty entry is accepted unless the field is required. 256 exceeds the 255 that a part of an
// IPv4 address can hold, and spaces around an address do not matter.
test.each([
  [undefined, false, true],
  [[{ address: '' }], false, true],
  [[{ address: '' }], true, false],
  [[{ address: '192.168.0.256' }], false, false],
  [[{ address: ' ::1 ' }], true, true],
])('the IP addresses %o, required: %s, are valid: %s', (entries, isRequired, isValid) => {
  expect(checkIfIPAddressValid(entries, isRequired)).toBe(isValid);
});

test('the loaded record replaces what the table knew, but not what was pushed in the meantime', () => {
  const check = createFieldCheck({ applicationId: 'a1', recordId: 'r1', linkedApplicationId: '' });
  const values = { title: 'Old', code: '' };
  const form = new RecordForm({ values, applicationId: 'a1', structure, check, isLoading: true });
  // The stored title is now 'Pushed' and no longer the 'Old' that the form was opened with. This
  // difference is how `finishLoading` recognises that a newer value has arrived.
  form.setStoredValues({ title: 'Pushed' });
  // `code` is still the opening value and `notes` was unknown before and after opening, so both
  // are taken from the loaded record, while 'Loaded' is left out. This works only once: when
  // `isLoading` is false, the call returns without effect.
  form.finishLoading({ title: 'Loaded', code: 'A-1', notes: 'Long' });
  expect(form.isLoading).toBe(false);
  expect(['title', 'code', 'notes'].map((slug) => form.getValue(slug))).toEqual(['Pushed', 'A-1', 'Long']);
});
