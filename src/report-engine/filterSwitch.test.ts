import { expect, test } from 'vitest';
import type { FieldModel } from '@/model/fields/FieldModel';
import type { FilterItemModel } from '@/model/reports/filterTree';
import { pruneFilter } from './filterSwitch';

const linked: FieldModel = { slug: 'linked', label: '', field_type: 'linkedrecordfield', params: {} };
const known = { field: 'text', comparison: 'contains', value: 'x' } as const;
const list = { field: 'status', comparison: 'is_any_of', value: ['open'] } as const;
const period = {
  field: 'date',
  comparison: 'is',
  value: { date_mode: 'today', date_mode_value: 0 },
} as const;
const bare = { field: 'text', comparison: 'is_empty', value: null } as const;
const excluded = { field: 'linked', comparison: 'not_contains', value: 'x' } as const;
const group = (operator: 'and' | 'or', ...conditions: FilterItemModel[]) => ({
  is_group: true,
  operator,
  conditions,
});

test.each([
  { name: 'texts, periods and questions without a value are sent', given: group('and', known, period, bare) },
  { name: 'lists are not', given: group('and', known, list), sent: group('and', known) },
  { name: 'nor is "not contains" on links', given: group('and', excluded, known), sent: group('and', known) },
  { name: 'an "or" is sent whole or not at all', given: group('or', known, list), sent: undefined },
  {
    name: 'also inside another group',
    given: group('and', known, group('or', known, list)),
    sent: group('and', known),
  },
  {
    name: 'an "or" around a group that cannot be sent goes with it',
    given: group('or', known, group('and', list)),
    sent: undefined,
  },
  { name: 'groups without conditions go', given: group('or', known, group('and')), sent: group('or', known) },
])('$name', ({ given, ...expected }) => {
  const sent = 'sent' in expected ? expected.sent : given;
  expect(pruneFilter(given, { linked })).toEqual(sent);
});
