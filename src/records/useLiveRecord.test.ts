import { expect, test } from 'vitest';
import { FieldType } from '@/model/fields/FieldType';
import { defaultApplication } from '@/model/solutions/ApplicationModel';
import { stores } from '@/stores/stores';
import { RecordForm } from './form/RecordForm';
import { takeChanges } from './useLiveRecord';

test.each([
  [FieldType.kavrodocfield, { data: {}, html: '<p>Ours</p>' }, { preview: 'Ours' }],
  [FieldType.checklistfield, { items: [{ id: '1' }], total_items: 1 }, { total_items: 1 }],
  [FieldType.subitemsfield, { items: [{ id: '1' }], count: 1 }, { count: 1 }],
])('a push without the content of a %s leaves the one in the form', (field_type, value, pushed) => {
  const structure = [FieldType.textfield, field_type].map((type) => ({
    slug: type,
    label: type,
    field_type: type,
    params: {},
  }));
  stores.applicationListStore.upsertApplication({ ...defaultApplication, id: 'a1', structure });
  const values = { id: 'r1', [field_type]: value, [FieldType.textfield]: 'Old' };
  const form = new RecordForm({ values, applicationId: 'a1', structure });
  takeChanges(form, 'a1', { id: 'r1', [field_type]: pushed, [FieldType.textfield]: 'New' });
  expect(form.getValue(field_type)).toEqual(value);
  expect(form.getValue(FieldType.textfield)).toBe('New');
});
