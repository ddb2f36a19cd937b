import { expect, test } from 'vitest';
import type { FieldType } from '@/model/fields/FieldType';
import type { MemberModel } from '@/model/people/MemberModel';
import { MemberRole } from '@/model/people/MemberRole';
import type { RecordModel } from '@/model/records/RecordModel';
import { defaultApplication } from '@/model/solutions/ApplicationModel';
import { stores } from '@/stores/stores';
import { canEditField } from './canEditField';
import { createFieldCheck } from './createFieldCheck';

const scope = { applicationId: 'a', linkedApplicationId: '', recordId: 'r' };
const check = createFieldCheck(scope, (field) => canEditField(field, defaultApplication, { id: 'r' }));
const isRefused = (type: FieldType, value: unknown, isChanged = false) =>
  check({ slug: 's', label: 'Field', field_type: type, params: { required: true } }, value, isChanged) !==
  undefined;

const setRole = (role: number) => {
  stores.memberStore.setMembers([{ id: 'me', role } as MemberModel]);
  stores.memberStore.setCurrentMemberId('me');
};

test.each([
  { role: MemberRole.generalAccess, refused: ['textfield', 'statusfield'] },
  // Guests can only set the status.
  { role: MemberRole.guest, refused: ['statusfield'] },
])('only entries that the role $role can give are required: $refused', ({ role, refused }) => {
  setRole(role);
  const types: FieldType[] = ['textfield', 'statusfield'];
  expect(types.filter((type) => isRefused(type, null))).toEqual(refused);
});

const emptyLine = { type: 'paragraph', attrs: { textAlign: null } };
const clearedDocument = { type: 'doc', content: [emptyLine, emptyLine] };

test.each([
  // The platform's line is still that of the stored value.
  { type: 'addressfield', value: { location_city: '', sys_root: 'Portland' }, isMissing: true },
  { type: 'addressfield', value: { location_city: 'Salem', sys_root: '' }, isMissing: false },
  { type: 'socialnetworkfield', value: { facebook_username: '', sys_root: 'ada' }, isMissing: true },
  { type: 'numbersliderfield', value: 0, isMissing: false },
  // Cells show nothing for a date before the year 0.
  { type: 'datefield', value: { date: '-000001-11-30T00:00:00Z' }, isMissing: true },
  { type: 'richtextareafield', value: { data: clearedDocument, html: '<p></p><p></p>' }, isMissing: true },
  { type: 'richtextareafield', value: { html: '<p>Imported</p>' }, isMissing: false },
] as const)('a required $type with $value is missing: $isMissing', ({ type, value, isMissing }) => {
  setRole(MemberRole.generalAccess);
  expect(isRefused(type, value)).toBe(isMissing);
});

test('an address that another client has stored does not hold up other changes', () => {
  setRole(MemberRole.generalAccess);
  const network = [{ address: '10.0.0.0/24' }];
  expect([false, true].map((isChanged) => isRefused('ipaddressfield', network, isChanged))).toEqual([
    false,
    true,
  ]);
});

test.each([
  { type: 'phonefield', value: [{ phone_number: '555 0100' }], isTaken: true },
  { type: 'phonefield', value: [{ phone_number: '555 0199' }], isTaken: false },
  { type: 'textfield', value: ' ANN ', isTaken: true },
  // As other clients store an e-mail field without an address.
  { type: 'emailfield', value: [''], isTaken: false },
] as const)('a unique $type with $value is taken: $isTaken', ({ type, value, isTaken }) => {
  setRole(MemberRole.generalAccess);
  const other = {
    id: 'other',
    phonefield: [{ phone_number: '555 0100' }],
    textfield: 'Ann',
    emailfield: [''],
  };
  stores.solutionRecordsStore.setRecords('a', [other as unknown as RecordModel]);
  const field = { slug: type, label: 'Field', field_type: type, params: { unique: true } };
  expect(check(field, value, true) !== undefined).toBe(isTaken);
});

test("an item is compared with the other items of its list, not with the table's records", () => {
  stores.solutionRecordsStore.setRecords('a', [{ id: 'other', title: 'Ann' } as unknown as RecordModel]);
  const getOtherItems = () => [{ id: 'i1', title: 'Ben' }];
  const checkItem = createFieldCheck({ ...scope, getOtherItems });
  const field = { slug: 'title', label: 'Title', field_type: 'textfield', params: { unique: true } } as const;
  expect(['Ann', 'ben'].map((title) => checkItem(field, title, true) !== undefined)).toEqual([false, true]);
});
