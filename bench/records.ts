/*
 * Builds the made-up records and the matching column structure that the benchmarks work on. One
 * seeded generator feeds all random values, so the same count and seed give the same records in
 * each run. The slugs in the structure are also the property names of the records, so the two must
 * change together.
 */
import type { FieldModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';
import type { RecordModel } from '@/model/records/RecordModel';

/** A seeded random generator, so that results can be compared. */
export function createRandom(seed: number): () => number {
  let state = seed;
  return () => {
    // The `| 0` keeps the state a 32-bit integer, which wraps round instead of growing past what a
    // number can hold exactly.
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    // `>>> 0` makes the mixed bits unsigned, so the result is at least 0 and always below 1. An
    // index such as `Math.floor(random() * list.length)` therefore stays inside its list.
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  };
}

const words =
  'access budget client design engine filter garden harbor invoice journal kitchen launch market north office project quality review server ticket'.split(
    ' ',
  );
const statuses = ['backlog', 'ready', 'in_progress', 'in_review', 'complete'];
const regions = ['north', 'east', 'south', 'west'];

/**
 * The position in the list becomes the order: 'ready' gives value 'ready', label 'READY' and
 * value_order 1.
 */
const toChoices = (values: readonly string[]) =>
  values.map((value, value_order) => ({ value, label: value.toUpperCase(), value_order }));

export const applicationId = 'application';

/** Additional columns, as real tables have them: unused, but they make copying a record slower. */
const fillers = Array.from({ length: 30 }, (_, index) => `filler${index}`);

export const structure: FieldModel[] = [
  { slug: 'title', label: 'Title', field_type: FieldType.recordtitlefield, params: {} },
  { slug: 'summary', label: 'Summary', field_type: FieldType.textfield, params: {} },
  { slug: 'amount', label: 'Amount', field_type: FieldType.numberfield, params: {} },
  {
    slug: 'status',
    label: 'Status',
    field_type: FieldType.statusfield,
    params: { choices: toChoices(statuses) },
  },
  {
    slug: 'region',
    label: 'Region',
    field_type: FieldType.singleselectfield,
    params: { choices: toChoices(regions) },
  },
  ...fillers.map((slug) => ({ slug, label: slug, field_type: FieldType.textfield, params: {} })),
];

export type BenchRecord = RecordModel & {
  title: string;
  summary: string;
  amount: number;
  status: { value: string };
  region: string;
};

export function createRecords(count: number, seed = 1): BenchRecord[] {
  const random = createRandom(seed);
  const pickFrom = (list: readonly string[]) => list[Math.floor(random() * list.length)]!;
  const start = Date.UTC(2026, 0, 1);
  return Array.from({ length: count }, (_, index) => {
    // Each record draws nine random values, in the order written here: three for the title, three
    // for the summary, then amount, status and region. An additional draw would change everything
    // after it.
    const title = `${pickFrom(words)} ${pickFrom(words)} ${Math.floor(random() * count)}`;
    // Records are one minute apart, so the list is in order of creation: record 60 is from 01:00
    // UTC.
    const on = new Date(start + index * 60_000).toISOString();
    return {
      id: `record${index}`,
      application_id: applicationId,
      title,
      first_created: { by: 'member', on },
      last_updated: { by: 'member', on },
      deleted_date: null,
      comments_count: 0,
      summary: `${pickFrom(words)} ${pickFrom(words)} ${pickFrom(words)}`,
      amount: Math.floor(random() * 100_000) / 100,
      status: { value: pickFrom(statuses) },
      region: pickFrom(regions),
      ...Object.fromEntries(fillers.map((slug) => [slug, 'value'])),
    };
  });
}
