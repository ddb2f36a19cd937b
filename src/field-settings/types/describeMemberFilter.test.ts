/*
 * Checks the line made from a single condition: with values named by the choices of a member
 * field, with no value, with a team id and with plain text.
 */
import { expect, test } from 'vitest';
import { FieldType } from '@/model/fields/FieldType';
import { Operator } from '@/model/reports/Operator';
import { describeMemberFilter } from './describeMemberFilter';

const choices = [
  { value: '1', label: 'Administrator' },
  { value: '4', label: 'Guest' },
];
const memberFields = [
  { slug: 'role', label: 'Role', field_type: FieldType.singleselectfield, params: { choices } },
];
const teams = [{ id: 't1', name: 'Design' }];

// `text` is both the test title and the expected line; the rest of the row is the condition.
// `company_name` isn't among the member fields, so its value appears unchanged.
test.each([
  { field: 'role', comparison: 'is_any_of', value: ['1', '4'], text: 'Role is any of Administrator, Guest' },
  { field: 'role', comparison: 'is_empty', value: null, text: 'Role is empty' },
  { field: 'teams', comparison: 'has_any_of', value: ['t1'], text: 'Teams has any of Design' },
  { field: 'company_name', comparison: 'is', value: 'Kiezkaffee', text: 'Company Name is Kiezkaffee' },
])('$text', ({ text, ...condition }) => {
  const filter = { operator: Operator.And, fields: [condition] };
  expect(describeMemberFilter(filter, memberFields, teams)).toEqual([text]);
});
