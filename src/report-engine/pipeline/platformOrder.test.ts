import { expect, test } from 'vitest';
import type { FieldModel } from '@/model/fields/FieldModel';
import type { RecordModel } from '@/model/records/RecordModel';
import { stores } from '@/stores/stores';
import { sortRecords } from '../../../local-platform/records/sortRecords.ts';
import { createRecordOrder } from './createRecordOrder';
import { getSortOrder } from './orderRecords';
import { addressesOf, sampleRecords, seedPlatform, unusualNumbers } from './testPlatform';

// The platform sends the first records of a limited list: they must be the ones that come first in the app.

test('the platform sorts every type as the app does', () => {
  const { data, request, applications } = seedPlatform();
  const differences = new Set<string>();
  const tried = new Set<string>();
  for (const application of applications) {
    const structure = application.structure as unknown as FieldModel[];
    for (const field of structure) {
      const records = sampleRecords(data, application, field.slug, unusualNumbers);
      for (const [address, type] of addressesOf(field)) {
        for (const direction of ['asc', 'desc'] as const) {
          const rules = [{ field: address, direction }];
          const context = { applicationId: application.id, structure, stores };
          const shown = createRecordOrder(getSortOrder(rules, context))(records as unknown as RecordModel[]);
          const sent = sortRecords(records, rules, application, request);
          const place = shown.findIndex(({ id }, index) => id !== sent[index]?.id);
          const valuesAt = (list: readonly unknown[]) =>
            JSON.stringify((list[place] as RecordModel)[field.slug])?.slice(0, 120);
          if (place !== -1)
            differences.add(
              `${type} ${address} ${direction}, ${place}: ${valuesAt(sent)} for ${valuesAt(shown)}`,
            );
          tried.add(type);
        }
      }
    }
  }
  expect([...differences]).toEqual([]);
  expect(tried.size).toBeGreaterThan(35);
});
