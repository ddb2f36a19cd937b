import { expect, test } from 'vitest';
import type { FieldModel } from '@/model/fields/FieldModel';
import type { FilterConditionModel, FilterGroupModel, FilterItemModel } from '@/model/reports/filterTree';
import { Operator } from '@/model/reports/Operator';
import { closeFilter, openFilter } from './filterDraft';

const on = (field: string): FilterConditionModel => ({ field, comparison: 'is', value: 'x' });
const field = (slug: string, hidden = false): FieldModel => ({
  slug,
  label: slug,
  field_type: 'textfield',
  params: { hidden },
});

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
