/*
 * Compares the app's report pipeline with loops written by hand and with a table library, on the
 * same random records. All three open the report and then search in it, and `checkResults` first
 * asserts that they agree, so that the times belong to equal work. The loop at the end measures
 * each size and prints ratios instead of milliseconds, which depend less on the machine.
 * `measurePush` adds the time for one changed record in a pipeline that has already run.
 */
import assert from 'node:assert/strict';
import type { RecordModel } from '@/model/records/RecordModel';
import { createRecordFilter } from '@/report-engine/pipeline/createRecordFilter';
import { createRecordOrder } from '@/report-engine/pipeline/createRecordOrder';
import { compileFilter } from '@/report-engine/pipeline/filterRecords';
import { createRecordFind } from '@/report-engine/pipeline/findRecords';
import { createRecordGrouping } from '@/report-engine/pipeline/groupRecords';
import { getSortOrder } from '@/report-engine/pipeline/orderRecords';
import { stores } from '@/stores/stores';
import { measure, printFigure } from './figures';
import * as handWritten from './handWritten';
import { applicationId, type BenchRecord, createRecords, structure } from './records';
import { createReportTable } from './tableCore';

// Opening a filtered, sorted and grouped report, and then searching in it.

const QUERY = 'gar';
/** The seed of the random records. */
const seed = Number(process.env.SEED ?? 1);
const context = { applicationId, structure, stores };
/**
 * The names follow the positions in `structure`; another order there would silently exchange the
 * fields.
 */
const [title, summary, amount, status, region] = structure;

function createPipeline() {
  const passes = compileFilter(
    {
      operator: 'and',
      conditions: [
        { field: 'status', comparison: 'is_none_of', value: ['backlog'] },
        { field: 'amount', comparison: 'is_greater_than', value: 100 },
      ],
    },
    context,
  );
  const filter = createRecordFilter(passes!);
  const rules = [
    { field: 'title', direction: 'asc' },
    { field: 'amount', direction: 'desc' },
  ] as const;
  const order = createRecordOrder(getSortOrder(rules, context));
  const { find } = createRecordFind([title!, summary!, amount!, status!, region!], context);
  const group = createRecordGrouping([{ field: status!, direction: 'asc' }], context);
  // Filtering and sorting come before the search, so a new query leaves their input unchanged.
  return (records: readonly RecordModel[], query: string) => group(find(order(filter(records)), query));
}

function runPipeline(records: readonly RecordModel[]) {
  // A new pipeline for each call, so that nothing its steps hold from one round can shorten the
  // next. Within the call, the search runs on the same pipeline as the opening.
  const run = createPipeline();
  return [run(records, ''), run(records, QUERY)];
}

function runHandWritten(records: readonly BenchRecord[]) {
  const shown = handWritten.filterAndSort(records);
  return [handWritten.group(shown), handWritten.group(handWritten.find(shown, QUERY))];
}

function runTableCore(records: BenchRecord[]) {
  const getRows = createReportTable(records);
  return [getRows(undefined), getRows(QUERY)];
}

function checkResults(records: BenchRecord[]) {
  const idsOf = (members: readonly { id: string }[]) => members.map(({ id }) => id);
  // Reduces each result to lists of ids per group. The order of the groups and of the records in
  // them must match, while the groups' own labels are not compared.
  const expected = runHandWritten(records).map((groups) => groups.map(([, members]) => idsOf(members)));
  const ours = runPipeline(records).map((groups) => groups.map((group) => idsOf(group.records)));
  assert.deepEqual(ours, expected);
  const theirs = runTableCore(records).map((rows) =>
    rows.map((row) => idsOf(row.subRows.map(({ original }) => original))),
  );
  assert.deepEqual(theirs, expected);
}

/** Milliseconds from a changed record to the updated groups. */
function measurePush(records: BenchRecord[]): number {
  const states: (readonly RecordModel[])[] = [records];
  for (let step = 1; step <= 60; step++) {
    // 7919 is prime and shares no factor with the sizes used, so the 60 steps hit 60 different
    // records. With 1,000 records, the first positions are 919, 838 and 757.
    const position = (step * 7919) % records.length;
    const changed = { ...records[position]!, amount: 500 + step, title: `garden ${step}` };
    // `with` copies the array but keeps the other record objects, so consecutive states share all
    // of them except the changed one.
    states.push(states.at(-1)!.with(position, changed));
  }
  // Forwards and back again, so that consecutive states always differ in one record.
  const steps = [...states, ...states.slice(1, -1).toReversed()];
  // One pipeline for all steps, unlike in `runPipeline`: a push meets a pipeline that has seen the
  // state before.
  const run = createPipeline();
  let step = 0;
  // 61 states forwards and 59 back make 120 steps, run ten times. The last one is a single change
  // away from the first, so the cycle closes. The very first call is a full pass, but only the
  // fastest counts.
  return measure(steps.length * 10, { push: () => run(steps[step++ % steps.length]!, '') }).push;
}

// Throws when the results differ, before any figure is printed.
checkResults(createRecords(1000, seed));
for (const [count, rounds] of [
  [1000, 2000],
  [10_000, 40],
  [100_000, 12],
] as const) {
  const records = createRecords(count, seed);
  const { pipeline, byHand } = measure(rounds, {
    pipeline: () => runPipeline(records),
    byHand: () => runHandWritten(records),
  });
  // A tenth of the rounds, but at least four: 2,000 become 200, 40 become 4, and 12 also give 4.
  const { tableCore } = measure(Math.max(4, rounds / 10), { tableCore: () => runTableCore(records) });
  // The two ratios point in opposite directions. With 30 ms for the pipeline, 20 by hand and 60
  // for the library, this one is 1.5, where less is better, and the next is 2, where more is
  // better.
  printFigure(`pipeline/${count}/vs-hand`, pipeline / byHand, 'times the time of loops written by hand');
  printFigure(
    `pipeline/${count}/vs-table-core`,
    tableCore / pipeline,
    'times as fast as @tanstack/table-core',
  );
  printFigure(
    `push/${count}/share-of-pass`,
    measurePush(records) / pipeline,
    'of a full pass, for one changed record',
  );
}
