import { expect, test } from 'vitest';
import type { FieldModel } from '@/model/fields/FieldModel';
import type { FieldType } from '@/model/fields/FieldType';
import '@/stores/stores';
import { RecordForm } from './form/RecordForm';
import { takeNewDefaults } from './useNewDefaults';

const field = (slug: string, field_type: FieldType, default_value: unknown): FieldModel => ({
  slug,
  label: slug,
  field_type,
  params: { default_value },
});

test('a new record starts with the defaults of what its fields have become meanwhile', () => {
  const before = [field('code', 'textfield', 'A'), field('region', 'singleselectfield', 'north')];
  const form = new RecordForm({
    values: { code: 'A', region: 'north' },
    applicationId: 'a1',
    structure: before,
  });
  form.setValue('code', 'Mine');
  const after = [
    field('code', 'textareafield', 'B'),
    field('region', 'multipleselectfield', ['south']),
    field('level', 'singleselectfield', 'low'),
  ];
  form.updateFields(after, undefined);
  takeNewDefaults(form, before, after);
  expect(form.values).toEqual({ code: 'Mine', region: ['south'], level: 'low' });
});
