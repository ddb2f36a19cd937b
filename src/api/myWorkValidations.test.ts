/*
 * Checks that work stored in slightly different forms is still listed, with its values brought
 * into the expected form. Each row overrides some values of one valid item and names what
 * modelArray makes of them.
 */
import { expect, test } from 'vitest';
import { myWorkValidations } from './myWorkValidations';

const due = (to_date: object) => ({ due_date: { to_date } });
const item = {
  id: 'i1',
  item_type: 'record',
  title: 'Paint',
  application: 'a1',
  record_id: 'r1',
  comment: null,
  field_name: null,
  field_slug: null,
  field_str_value: null,
  assigned_to: 'me',
  status: 'Open',
  status_choices: [{ value: 'open', label: 'Open', value_order: 1 }],
  resolved_date: null,
  first_created: { by: 'me', on: '2027-01-01T00:00:00Z' },
  last_updated: {},
  ...due({ date: '2027-01-05T00:00:00Z', include_time: true }),
};

// In the row with choices, the number 1 becomes '1' and the null entry is dropped, but value_order
// stays as it was stored.
test.each([
  { stored: {}, read: {} },
  {
    stored: due({ date: '2027-01-05T00:00:00Z' }),
    read: due({ date: '2027-01-05T00:00:00Z', include_time: false }),
  },
  { stored: { due_date: {} }, read: { due_date: undefined } },
  {
    stored: { status_choices: [{ value: 1, label: 'Open', value_order: '1' }, null] },
    read: { status_choices: [{ value: '1', label: 'Open', value_order: '1' }] },
  },
  {
    stored: { title: 2027, field_name: 1, field_str_value: 5 },
    read: { title: '2027', field_name: '1', field_str_value: '5' },
  },
  { stored: { title: null }, read: { title: '' } },
  { stored: { last_updated: { by: null } }, read: { last_updated: { by: undefined } } },
])('work with $stored is listed', ({ stored, read }) => {
  // The second item lacks the required status, so every row also shows that an invalid item is
  // left out without hiding its valid neighbour.
  const { right } = myWorkValidations.modelArray([
    { ...item, ...stored },
    { ...item, status: undefined },
  ]);
  expect(right).toEqual([{ ...item, ...read }]);
});
