import { beforeAll, expect, test, vi } from 'vitest';
import { UserTimezone } from '@/fields/dates/UserTimezone';
import { DateModes } from '@/model/fields/DateModes';
import type { FieldModel } from '@/model/fields/FieldModel';
import type { FieldType } from '@/model/fields/FieldType';
import type { MemberModel } from '@/model/people/MemberModel';
import type { RecordModel } from '@/model/records/RecordModel';
import type { Comparisons } from '@/model/reports/Comparisons';
import { Operator } from '@/model/reports/Operator';
import { stores } from '@/stores/stores';
import { PlatformData } from '../../../local-platform/data/PlatformData.ts';
import type { Application, User } from '../../../local-platform/data/types.ts';
import { fieldsRegistry } from '../../../local-platform/fields/registry.ts';
import { membersOf } from '../../../local-platform/members/memberOf.ts';
import { presentRecord } from '../../../local-platform/records/computedValues.ts';
import { compileFilter as compileOnPlatform } from '../../../local-platform/records/matchesFilter.ts';
import { seed } from '../../../local-platform/seed/seed.ts';
import type { PlatformRequest } from '../../../local-platform/server/PlatformRequest.ts';
import { compileFilter } from './filterRecords';

// The local platform filters the records of a report before the app does: both must judge a condition alike.

const data = new PlatformData();
let request: PlatformRequest;
let applications: Application[];

beforeAll(() => {
  vi.useFakeTimers({ toFake: ['Date'], now: new Date('2026-05-14T02:30:00Z') });
  seed(data);
  const account = data.accounts.get('northstar')!;
  const user: User = {
    ...data.users.find((one) => one.email.startsWith('demo@'))!,
    timezone: 'America/New_York',
  };
  request = { data, account, user } as PlatformRequest;
  UserTimezone.default().setUseTimezone(user.timezone);
  const members = membersOf(data, account);
  stores.memberStore.setMembers(
    members.map((member) => ({ ...member, fullName: member.full_name }) as unknown as MemberModel),
  );
  stores.memberStore.currentMemberId = members.find((member) => member.user === user.id)!.id;
  applications = data.applications.filter((one) => one.account === 'northstar' && !one.system);
  for (const { id } of applications)
    stores.recordStore.addRelatedRecords(data.records.all() as unknown as RecordModel[], id);
});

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

/** No value, and one that the type cannot have: it may be left from before the field's type was changed. */
const unusual = [null, 'odd'];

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
  const texts = leaves.map(String);
  return [true, false, ...texts, ...texts.map((text) => text.slice(1, 4).toUpperCase() || text)];
}

/** The field and the parts of its value that can have conditions of their own. */
function addressesOf({ slug, field_type: type, params }: FieldModel) {
  const target = params.target_field_structure?.field_type ?? type;
  const stampParts = slug === 'first_created' ? ['by', 'on'].map((part) => [`${slug}.${part}`, type]) : [];
  const parts = (params.nested ?? []).map((part) => [`${slug}.${part.slug}`, part.field_type]);
  return [[slug, target], ...parts, ...stampParts] as [string, FieldType][];
}

test('the platform judges every type and comparison as the app does', () => {
  const registry = fieldsRegistry() as Record<string, { comparisons_options: { value: Comparisons }[] }>;
  const differences = new Set<string>();
  const tried = new Set<string>();

  const compare = (application: Application, field: FieldModel) => {
    const stored = data.records.group(application.id).slice(0, 40);
    const records = stored.map((record) => presentRecord(data, record));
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
        for (const record of [
          ...records,
          ...unusual.map((value) => ({ ...records[0]!, [field.slug]: value })),
        ]) {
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
