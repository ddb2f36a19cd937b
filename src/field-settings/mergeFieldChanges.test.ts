/*
 * Checks how a member's changes in the sheet are combined with what others have stored since it
 * opened. `merge` derives its versions from the shared `opened` settings, so each test names only
 * what differs on either side. The outcome is either undefined, for nothing to save, or the
 * settings to save.
 */
import { expect, test } from 'vitest';
import type { ChoiceModel } from '@/model/fields/ChoiceModel';
import { FieldType } from '@/model/fields/FieldType';
import { mergeFieldChanges } from './mergeFieldChanges';

const choice = (value: string, changes: Partial<ChoiceModel> = {}): ChoiceModel => ({
  value,
  label: value,
  ...changes,
});
const [a, b] = [choice('a', { value_order: 0 }), choice('b', { value_order: 1 })];
const opened = { label: 'State', required: false, choices: [a, b] };

/**
 * A key in `mine` stands for a change by this member, one in `storedParams` for a change by
 * others.
 */
const merge = (mine: object, storedParams: object, label = 'State') =>
  mergeFieldChanges(
    { slug: 's', label, field_type: FieldType.singleselectfield, params: { ...opened, ...storedParams } },
    { ...opened, display_format: 'importance' },
    { ...opened, display_format: 'importance', ...mine },
  );

// The others' `required: true` and label `Phase` differ from what the sheet opened with, yet they
// must not count as changes of this member.
test('nothing is saved when nothing was changed, whatever others have stored', () => {
  expect(merge({}, { required: true }, 'Phase')).toBeUndefined();
});

test('only what this member changed replaces what others have stored', () => {
  const others = {
    required: true,
    hidden: true,
    choices: [a, choice('b', { label: 'Beta', value_order: 1 }), choice('c')],
  };
  // Each side renames one choice and adds one: `a` and `d` here, `b` and `c` by the others. A
  // rename keeps the value, so all four are expected once.
  const renamed = choice('a', { label: 'Alpha', value_order: 0 });
  const saved = merge({ choices: [renamed, b, choice('d')] }, others, 'Phase');
  expect(saved).toMatchObject({ label: 'Phase', required: true, hidden: true, display_format: 'importance' });
  // Sorting the labels keeps the order of the merged choices out of this test.
  expect((saved!.choices as ChoiceModel[]).map(({ label }) => label).toSorted()).toEqual([
    'Alpha',
    'Beta',
    'c',
    'd',
  ]);
});

test('choices are numbered anew after a move', () => {
  const moved = [choice('b', { value_order: 0 }), choice('a', { value_order: 1 })];
  const saved = merge({ choices: moved }, { choices: [a, b, choice('c', { value_order: 2 })] });
  const choices = saved!.choices as ChoiceModel[];
  // Where `c` lands among the moved choices is left open; only `b` before `a` is required. The
  // numbers must still follow the positions of the whole list.
  expect(choices.map(({ value }) => value).filter((value) => value !== 'c')).toEqual(['b', 'a']);
  expect(choices.map(({ value_order }) => value_order)).toEqual([0, 1, 2]);
});
