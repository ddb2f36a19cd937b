import { expect, test } from 'vitest';
import { getTitleFromTemplate } from '@/fields/recordTitle';
import type { FieldModel } from '@/model/fields/FieldModel';
import { stores } from '@/stores/stores';
import type { Member } from '../../../local-platform/data/types.ts';
import { isComputed } from '../../../local-platform/records/computedValues.ts';
import { generatedTitle } from '../../../local-platform/records/generatedTitle.ts';
import { sampleRecords, seedPlatform, unusualNumbers } from './testPlatform';

// The app generates the titles of records that are edited in the form, and the platform all others.

test('the platform writes every type in titles as the app does', () => {
  const { data, applications } = seedPlatform();
  const member = data.records.get(stores.memberStore.currentMemberId) as Member;
  const differences = new Set<string>();
  const written = new Set<string>();
  for (const application of applications) {
    for (const field of application.structure) {
      const parts = ['.by', '.on'].filter(() => /created|updated/.test(field.field_type));
      for (const token of [field.slug, ...parts.map((part) => field.slug + part)]) {
        const template = `No. [1] [[${token}]]!`;
        const title = {
          ...application.structure[0]!,
          slug: 'title',
          params: { is_auto_generated: true, template },
        };
        const structure = application.structure.map((item) => (item.slug === 'title' ? title : item));
        for (const record of sampleRecords(data, application, field.slug, unusualNumbers)) {
          const stored = data.records.get(record.id);
          if (!stored && isComputed(field.field_type)) continue;
          const expected = getTitleFromTemplate(record, {
            structure: structure as unknown as FieldModel[],
            template,
            applicationId: application.id,
            stores,
          });
          const found = generatedTitle({ data, member }, { ...application, structure }, stored ?? record);
          if (found !== expected)
            differences.add(`${field.field_type} ${token}: "${found}" for "${expected}"`);
          else if (expected !== 'No. 1 !') written.add(field.field_type);
        }
      }
    }
  }
  expect([...differences]).toEqual([]);
  expect(written.size).toBeGreaterThan(18);
});
