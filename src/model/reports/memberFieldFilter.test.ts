/*
 * Checks which members a member field with a filter offers. Most cases build a filter with
 * `isOffered`, which lays their values over one base member and calls
 * `filterMemberByFieldSettings`. The last ones go through `isOfferedByField`, which first decides
 * whether the filter applies at all. The German cases change the language of the shared i18n
 * instance, so it is set back after each test.
 */
import { afterEach, expect, test } from 'vitest';
import { i18n } from '@/i18n/i18n';
import type { FieldModel } from '../fields/FieldModel';
import type { MemberModel } from '../people/MemberModel';
import {
  convertMemberRecordToMemberResponse,
  filterMemberByFieldSettings,
  isOfferedByField,
} from './memberFieldFilter';
import { Operator } from './Operator';

/**
 * The role is text and the type a number. Both are converted to numbers and compared as text, so
 * the conditions "2" and "0" match them.
 */
const member: MemberModel = {
  id: 'm1',
  role: '2',
  type: 0,
  companyName: 'Acme',
  language: 'en',
  teams: ['t1', 't2'],
};
const teams = [
  { id: 't1', name: 'Support' },
  { id: 't2', name: 'Design' },
];

type Condition = [field: string, comparison: string, value?: unknown];

/**
 * A value given as undefined replaces the one of the base member, so `{ companyName: undefined }`
 * tests a member without a company.
 */
function isOffered(operator: string, conditions: Condition[], values: Partial<MemberModel> = {}) {
  const fields = conditions.map(([field, comparison, value]) => ({ field, comparison, value }));
  const tested = { ...member, ...values };
  const field = { params: { field_filter: { operator, fields } } } as unknown as FieldModel;
  return filterMemberByFieldSettings(field, tested, convertMemberRecordToMemberResponse(tested), teams);
}

// Rows that look alike differ by field. An empty company name passes "is other", but an empty
// language fails even "is none of". An empty team list is empty, while undefined teams meet
// nothing. "Is any of" fails for the company name because text fields do not know that comparison.
test.each<[Condition, boolean, Partial<MemberModel>?]>([
  [['company_name', 'is', 'ACME'], true],
  [['company_name', 'is_not', 'acme'], false],
  [['company_name', 'is', 'O’Neil'], true, { companyName: "O'Neil" }], // as iPhones write it
  [['company_name', 'contains', 'cm'], true],
  [['company_name', 'is', ''], true],
  [['company_name', 'is', 'other'], true, { companyName: '' }],
  [['company_name', 'is_empty'], true, { companyName: undefined }],
  [['company_name', 'is_any_of', ['Acme']], false],
  [['role', 'is_any_of', ['1', '2']], true],
  [['role', 'is_none_of', ['1', '2']], false],
  [['type', 'is', '0'], true],
  [['language', 'is', 'EN'], true],
  [['language', 'is_none_of', ['de']], false, { language: '' }],
  [['language', 'is_empty'], true, { language: undefined }],
  [['teams', 'contains', 'sup'], true],
  [['teams', 'not_contains', 'sup'], false],
  [['teams', 'has_all_of', ['t2', 't1']], true],
  [['teams', 'has_all_of'], true],
  [['teams', 'has_none_of', ['t3']], true],
  [['teams', 'is_exactly', ['t2', 't1']], false],
  [['teams', 'is_empty'], true, { teams: [] }],
  [['teams', 'is_empty'], false, { teams: undefined }],
  [['shoe_size', 'is_empty'], false],
])('%j gives %s', (condition, expected, values) => {
  expect(isOffered('and', [condition], values)).toBe(expected);
});

afterEach(() => i18n.changeLanguage('en'));

// "Is" needs one of the stored and the German name to match, "is not" needs both to differ. So
// only "Finanzen" passes "is not".
test.each<[comparison: string, value: string, isOffered: boolean]>([
  ['is', 'Vertrieb', true],
  ['is', 'Sales', true],
  ['is_not', 'Vertrieb', false],
  ['is_not', 'Sales', false],
  ['is_not', 'Finanzen', true],
])('in German, a member of "Sales" meets "department %s %s": %s', async (comparison, value, expected) => {
  await i18n.changeLanguage('de');
  expect(isOffered('and', [['department', comparison, value]], { department: 'Sales' })).toBe(expected);
});

test('conditions combine by the operator', () => {
  const [met, unmet]: Condition[] = [
    ['role', 'is', '2'],
    ['role', 'is', '1'],
  ];
  expect(isOffered('and', [met!, unmet!])).toBe(false);
  expect(isOffered('or', [met!, unmet!])).toBe(true);
  // Without conditions, "and" holds for everyone and "or" for no one.
  expect(isOffered('and', [])).toBe(true);
  expect(isOffered('or', [])).toBe(false);
});

test.each([
  { params: { include_filter: true }, isMet: false },
  { params: { include_filter: false }, isMet: true }, // switched off, but still stored
  { params: { include_filter: true, field_filter: { operator: Operator.And, conditions: [] } }, isMet: true },
])('a filter with $params offers other members: $isMet', ({ params, isMet }) => {
  const fields = [{ field: 'role', comparison: 'is', value: '1' }];
  // `params` comes last, so the third case replaces the whole `field_filter` with one that has no
  // `fields`, which counts as a filter without conditions.
  const field = { params: { field_filter: { operator: Operator.And, fields }, ...params } };
  expect(isOfferedByField(field, member, teams)).toBe(isMet);
});
