import { expect, test } from 'vitest';
import type { FieldModel } from '@/model/fields/FieldModel';
import type { RecordModel } from '@/model/records/RecordModel';
import { Operator } from '@/model/reports/Operator';
import { stores } from '@/stores/stores';
import {
  filterLinkedRecords,
  getDynamicFields,
  type LinkedRecordCondition,
  readLinkedRecordFilter,
} from './linkedRecordFilter';
import { context as tableContext, idsOf } from './pipeline/testRecords';

const linked: FieldModel = {
  slug: 'clients',
  label: '',
  field_type: 'linkedrecordfield',
  params: { linked_application: 'clients' },
};
const context = { applicationId: 'projects', structure: [linked], stores };

const client = (id: string, title: string): RecordModel => ({ id, application_id: 'clients', title });
const [ada, ben] = [client('1', 'Ada'), client('2', 'Ben')];
const candidates: RecordModel[] = [
  { id: 'a', application_id: 'projects', clients: ['1'] },
  { id: 'b', application_id: 'projects', clients: ['2'] },
  { id: 'c', application_id: 'projects', clients: ['1', '2'] },
  { id: 'd', application_id: 'projects', clients: [] },
  { id: 'e', application_id: 'projects' },
];

test.each([
  { comparison: 'has_any_of', edited: [ada], shown: 'ac' },
  { comparison: 'has_any_of', edited: [ada, { ...ben, application_id: 'others' }], shown: 'ac' },
  { comparison: 'has_any_of', edited: [], shown: 'abcd' }, // a record without links does not restrict the result
  // Neither does one whose client is still empty, while another field of the filter has its links.
  { comparison: 'has_any_of', edited: [{ ...ben, application_id: 'others' }], shown: 'abcd' },
  { comparison: 'has_all_of', edited: [ada, ben], shown: 'c' },
  { comparison: 'has_none_of', edited: [ada], shown: 'bd' },
  { comparison: 'is_empty', edited: [ada], shown: 'd' },
  { comparison: 'contains', edited: [ada], shown: 'ac' },
  { comparison: 'not_contains', edited: [ada], shown: 'bd' },
  { comparison: 'contains', edited: [ada, ben], shown: '' },
] as const)('$comparison the links of the edited record', ({ comparison, edited, shown }) => {
  const condition: LinkedRecordCondition = {
    field: 'clients',
    comparison,
    value: '[[client]]',
    is_dynamic_value: true,
  };
  const related = { ofEditedRecord: edited, ofLinkedApplication: [ada, ben] };
  const found = filterLinkedRecords(candidates, { operator: 'and', fields: [condition] }, context, related);
  expect(found.map(({ id }) => id).join('')).toBe(shown);
  expect(getDynamicFields([condition, { ...condition, value: ['client', 'owner'] }])).toEqual([
    'client',
    'owner',
  ]);
});

test.each([
  { condition: { field: 'status', comparison: 'is_completed', value: null }, shown: 'b' },
  { condition: { field: 'address.location_city', comparison: 'is', value: 'Oslo' }, shown: 'a' },
  { condition: { field: 'number', comparison: 'is_greater_than', value: 'abc' }, shown: 'ab' },
  { condition: { field: 'deleted', comparison: 'is', value: 'x' }, shown: 'ab' },
] as const)('offers only records that meet $condition', ({ condition, shown }) => {
  const records: RecordModel[] = [
    { id: 'a', application_id: '', status: { value: 'open' }, address: { location_city: 'Oslo' }, number: 1 },
    { id: 'b', application_id: '', status: { value: 'complete' }, address: null, number: 2 },
  ];
  const related = { ofEditedRecord: [], ofLinkedApplication: [] };
  for (const operator of Object.values(Operator)) {
    const filter = { operator, fields: [condition] };
    expect(idsOf(filterLinkedRecords(records, filter, tableContext, related))).toBe(shown);
  }
});

const byTitle = { field: 'title', comparison: 'contains', value: 'a' };

test.each([
  { setting: { operator: 'or', fields: [null, byTitle, {}] }, read: { operator: 'or', fields: [byTitle] } },
  { setting: { operator: 'and', fields: [] }, read: { operator: 'and', fields: [] } },
  { setting: { operator: 'and' }, read: undefined },
  { setting: '', read: undefined },
  { setting: null, read: undefined },
])('the filter $setting is read as $read', ({ setting, read }) => {
  expect(readLinkedRecordFilter(setting)).toEqual(read);
});
