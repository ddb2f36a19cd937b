/*
 * Checks the draft functions of the filter editor: that opening and closing a filter loses nothing
 * but conditions on unavailable fields, and that a date range can still be looked up as a whole.
 */
import { expect, test } from 'vitest';
import type { FieldModel } from '@/model/fields/FieldModel';
import type { FilterConditionModel, FilterGroupModel, FilterItemModel } from '@/model/reports/filterTree';
import { Operator } from '@/model/reports/Operator';
import { closeFilter, getConditionFields, openFilter } from './filterDraft';

const on = (field: string): FilterConditionModel => ({ field, comparison: 'is', value: 'x' });
const field = (slug: string, hidden = false): FieldModel => ({
  slug,
  label: slug,
  field_type: 'textfield',
  params: { hidden },
});

// "hidden" is in the structure but marked as hidden, while "deleted" is not in it at all; both
// must go. The expected filter has no ids, so those used while editing must not remain after
// closing.
test('a filter that was opened and not changed is as before, but for conditions on fields that are gone', () => {
  const structure = [field('name'), field('city'), field('hidden', true)];
  const filterOf = (...more: FilterItemModel[]): FilterGroupModel => ({
    operator: Operator.Or,
    conditions: [
      on('name'),
      { is_group: true, operator: Operator.And, conditions: [on('city'), on('name')] },
      ...more,
    ],
  });
  const opened = openFilter(structure, filterOf(on('hidden'), on('deleted')), {});
  expect(closeFilter(opened)).toEqual(filterOf());
});

// The label can only come from the step that adds the shown fields themselves to the dictionary,
// since the choices hold just the two nested slugs.
test('a stored condition on a whole date range has its field, though only the dates are offered', () => {
  const period: FieldModel = { ...field('period'), field_type: 'daterangefield' };
  const structure = [{ ...period, params: { nested: [field('from_date'), field('to_date')] } }];
  const { choices, dictionary } = getConditionFields(structure);
  expect(choices.map(({ slug }) => slug)).toEqual(['period.from_date', 'period.to_date']);
  expect(dictionary.period?.label).toBe('period');
});
