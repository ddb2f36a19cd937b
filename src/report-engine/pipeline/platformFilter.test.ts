import { expect, test } from 'vitest';
import { DateModes } from '@/model/fields/DateModes';
import type { FieldModel } from '@/model/fields/FieldModel';
import type { RecordModel } from '@/model/records/RecordModel';
import type { Comparisons } from '@/model/reports/Comparisons';
import { Operator } from '@/model/reports/Operator';
import { stores } from '@/stores/stores';
import type { Application } from '../../../local-platform/data/types.ts';
import { fieldsRegistry } from '../../../local-platform/fields/registry.ts';
import { compileFilter as compileOnPlatform } from '../../../local-platform/records/matchesFilter.ts';
import { compileFilter } from './filterRecords';
import { addressesOf, sampleRecords, seedPlatform } from './testPlatform';

// The local platform filters the records of a report before the app does: both must judge a condition alike.

const day = (date_mode: string, date_mode_value: unknown = null) => ({
  date_mode,
  date_mode_value,
  label: '',
});
const dates = [
  ...Object.values(DateModes).map((mode) => day(mode)),
  day('past_number_of_days', 20),
  day('next_number_of_days', '3'),
  day('exact_date', '2026-05-20T00:00:00Z'),
  day('exact_date_time', '2026-05-14T02:00:00Z'),
  day('date_range', { lower: '2026-05-01T00:00:00Z', upper: '2026-05-31T00:00:00Z' }),
  // As this app's own inputs store them.
  day('past_number_of_days', '20'),
  day('exact_date', '2026-05-20'),
  day('date_range', { bounds: '[]', lower: '2026-05-01', upper: '2026-05-31' }),
];

/** The strings and numbers in a value, at any depth. */
function leavesOf(value: unknown): (string | number)[] {
  if (typeof value === 'string' || typeof value === 'number') return [value];
  return typeof value === 'object' && value !== null ? Object.values(value).flatMap(leavesOf) : [];
}

/** Condition values as the app's inputs store them, made from values that the records have. */
function wantedValues(comparison: string, isDate: boolean, values: unknown[]): unknown[] {
  const leaves = [...new Set(values.flatMap(leavesOf))].filter((leaf) => leaf !== '').slice(0, 12);
  if (isDate) return comparison === 'contains' ? ['pri', 'Dem', 'x'] : dates;
  if (/_of$|exactly/.test(comparison))
    return [['current_member'], ['unknown'], ...leaves.map((leaf) => [leaf]), [...leaves.slice(0, 2), 'x']];
  if (/equal|greater|less/.test(comparison)) {
    const numbers = leaves.filter((leaf) => /^[-\d.:]+$/.test(String(leaf)));
    return numbers.some((leaf) => /:/.test(String(leaf)))
      ? numbers
      : [0, 1, '2.5', 'unreadable', ...numbers.filter((leaf) => !Number.isNaN(Number(leaf)))];
  }
  // Cells show the titles of names.
  const texts = [...leaves.map(String), 'Miss', 'Dr. '];
  const parts = texts.map((text) => text.slice(1, 4).toUpperCase() || text);
  // As copied texts and iPhones write them.
  const copied = texts.map((text) =>
    text.replaceAll(' ', '\u00A0 ').replaceAll("'", '’').replaceAll('-', '–'),
  );
  return [true, false, ...new Set([...texts, ...parts, ...copied])];
}

test('the platform judges every type and comparison as the app does', () => {
  const { data, request, applications } = seedPlatform();
  const registry = fieldsRegistry() as Record<string, { comparisons_options: { value: Comparisons }[] }>;
  const differences = new Set<string>();
  const tried = new Set<string>();

  const compare = (application: Application, field: FieldModel) => {
    const records = sampleRecords(data, application, field.slug);
    const structure = application.structure as unknown as FieldModel[];
    const context = { applicationId: application.id, structure, stores };
    const values = records.map((record) => record[field.slug]);
    for (const [address, type] of addressesOf(field)) {
      const options = (registry[type] ?? registry.textfield)!.comparisons_options;
      const isDate = options.some(({ value }) => value === 'is_before');
      const conditions = options.flatMap(({ value: comparison }) =>
        wantedValues(comparison, isDate, values).map((value) => ({ field: address, comparison, value })),
      );
      for (const condition of conditions) {
        const filter = { operator: Operator.And, conditions: [condition] };
        const isShown = compileFilter(filter, context, { strict: true }) ?? (() => true);
        const matches = compileOnPlatform(filter, application, request);
        for (const record of records) {
          const expected = isShown(record as unknown as RecordModel);
          if (matches(record) === expected) continue;
          const held = JSON.stringify(record[field.slug])?.slice(0, 120);
          differences.add(`${type} ${held} ${JSON.stringify(condition)}: ${expected}`);
        }
        tried.add(type);
      }
    }
  };
  for (const application of applications)
    for (const field of application.structure) compare(application, field as unknown as FieldModel);

  expect([...differences]).toEqual([]);
  expect(tried.size).toBeGreaterThan(35);
}, 60_000);
