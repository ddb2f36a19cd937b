/*
 * Generates a large table in memory, then times a search in slices, grouping with and without its
 * rows, and highlighting. The sections run from top to bottom and share the records, the context
 * and one random generator, so moving a step that draws values changes the data after it. Pushed
 * changes are imitated by new lists, which leave the generated records as they are.
 */
import type { FieldModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';
import type { MemberModel } from '@/model/people/MemberModel';
import type { RecordModel } from '@/model/records/RecordModel';
import type { ReportModel } from '@/model/reports/ReportModel';
import type { ApplicationModel } from '@/model/solutions/ApplicationModel';
import { createRecordFind } from '@/report-engine/pipeline/findRecords';
import { createRecordGrouping } from '@/report-engine/pipeline/groupRecords';
import { toGroupRows } from '@/report-engine/pipeline/groupRows';
import { startSlice } from '@/report-engine/slices';
import { setupSpotlightObjectItems } from '@/report-engine/useSpotlight';
import { stores } from '@/stores/stores';
import { printFigure } from './figures';
import { applicationId, createRandom } from './records';

// A table of 100,000 records and 200 columns of all kinds: how long a keystroke in the search and a pushed change
// hold the page. Neither should take more than 50 ms.

const RECORDS = 100_000;
const COLUMNS = 200;

const random = createRandom(1);
/**
 * Gives whole numbers from 0 to `limit - 1`, so `upTo(8)` fits the eight choices and `upTo(50)`
 * the fifty members.
 */
const upTo = (limit: number) => Math.floor(random() * limit);
/**
 * Picks a whole minute within the 365 days from the start of 2026: a draw of 1440 gives midnight
 * UTC on 2 January.
 */
const moment = () => new Date(Date.UTC(2026, 0, 1) + upTo(365 * 24 * 60) * 60_000).toISOString();
const date = () => ({ date: moment(), include_time: random() < 0.5 });
const choices = Array.from({ length: 8 }, (_, index) => ({
  value: `choice${index}`,
  label: `Label ${index}`,
  value_order: index,
}));
const choice = () => choices[upTo(8)]!.value;
const item = () => ({ content: { data: { content: [{ content: [{ text: `item ${upTo(500)}` }] }] } } });

/** A value of each type, in the proportions of real tables: most columns are short texts and choices. */
const kinds: [FieldType, () => unknown][] = [
  [FieldType.textfield, () => `note ${upTo(RECORDS)}`],
  [FieldType.singleselectfield, choice],
  [FieldType.numberfield, () => String(upTo(RECORDS))],
  [FieldType.userfield, () => [`member${upTo(50)}`]],
  [FieldType.datefield, date],
  [FieldType.textfield, () => ''],
  [FieldType.multipleselectfield, () => [choice(), choice()]],
  [FieldType.duedatefield, () => ({ from_date: null, to_date: date() })],
  [FieldType.statusfield, () => ({ value: choice() })],
  [FieldType.checklistfield, () => ({ completed_items: 1, total_items: 2, items: [item(), item()] })],
  [FieldType.currencyfield, () => null],
  [FieldType.lastupdatedfield, () => ({ by: `member${upTo(50)}`, on: moment() })],
];
/**
 * The twelve kinds repeat across the columns, so field0 and field12 are both short texts and
 * field2 is a number. The later steps rely on this when they group by the first column, and change
 * or filter field2.
 */
const structure: FieldModel[] = Array.from({ length: COLUMNS }, (_, index) => ({
  slug: `field${index}`,
  label: `Field ${index}`,
  field_type: kinds[index % kinds.length]![0],
  params: { choices, display_format: 'standard' },
}));

const records: RecordModel[] = Array.from({ length: RECORDS }, (_, index) => {
  const record: RecordModel = { id: `record${index}`, application_id: applicationId };
  structure.forEach(({ slug }, column) => {
    // The same remainder as in the structure picks the kind, so each value fits its column's type.
    // The function is called for each cell, 20 million times in all.
    record[slug] = kinds[column % kinds.length]![1]();
  });
  return record;
});

// The ids member0 to member49 are the ones that the user and last-updated columns refer to.
stores.memberStore.setMembers(
  Array.from({ length: 50 }, (_, index) => {
    const fullName = { first_name: `First${index}`, last_name: `Last${index}` };
    return { id: `member${index}`, fullName } as unknown as MemberModel;
  }),
);
const context = { applicationId, structure, stores };

function change(list: readonly RecordModel[], step: number): readonly RecordModel[] {
  // The remainder keeps the position within the list, where `with` would otherwise throw. Step 13
  // gives 102,947, which becomes position 2,947.
  const position = (step * 7919) % RECORDS;
  // Only the list and one record are new objects. All other records keep their identity, so code
  // that compares references can tell what changed.
  return list.with(position, { ...list[position]!, field0: `note ${step}`, field2: String(step) });
}

/** The usual duration of some steps in milliseconds. */
function measureSteps(steps: number, job: (step: number) => unknown): number {
  const times = Array.from({ length: steps }, (_, step) => {
    const start = performance.now();
    job(step);
    return performance.now() - start;
  });
  // Takes the middle of the sorted times, so a single slow step hardly matters: index 10 of 20
  // steps, or index 0 of one. The comparison is needed because `sort` would otherwise order
  // numbers as text. At least one step is required.
  return times.sort((a, b) => a - b)[steps >> 1]!;
}

const { findInSlices } = createRecordFind(structure, context);
const slices: number[] = [];
// Repeats the same search with a new slice until it reports completion. Each part is timed by
// itself, because the sum tells how long the answer takes and a single part how long the page is
// held.
for (let isComplete = false; !isComplete;) {
  const start = performance.now();
  ({ isComplete } = findInSlices(records, 'x', startSlice()));
  slices.push(performance.now() - start);
}
const whole = slices.reduce((sum, slice) => sum + slice, 0);
printFigure('wide/find/whole', whole, 'ms to search for a letter that nothing contains');
printFigure('wide/find/slice', slices.sort((a, b) => a - b)[slices.length >> 1]!, 'ms at a time');

/**
 * One grouping function serves all calls below. Its first call gets the full list, and later ones
 * get lists that differ by one record from the list before.
 */
const group = createRecordGrouping([{ field: structure[0]!, direction: 'asc' }], context);
const isOpen = () => false;
let list: readonly RecordModel[] = records;
/**
 * This must run before the loop, since it stands for the first grouping of the unchanged records.
 */
const grouping = { whole: measureSteps(1, () => group(list)), push: 0 };
const rows = measureSteps(20, (step) => {
  // The changes add up, because each step starts from the list that the previous one left.
  list = change(list, step);
  // Adds a twentieth of each step's time, so this figure is a mean, while `rows` is a median. The
  // time for `rows` also takes in the copying of the list and both calls of `group`.
  grouping.push += measureSteps(1, () => group(list)) / 20;
  toGroupRows(group(list), { isOpen, context, openOnly: true });
});
printFigure('wide/groups/whole', grouping.whole, 'ms to group by a text that differs in each record');
printFigure('wide/groups/push', grouping.push, 'ms for a pushed change');
printFigure('wide/groups/rows', rows, 'ms for a pushed change, with the rows of the list');

const application = { id: applicationId, structure } as unknown as ApplicationModel;
/**
 * The values of field2 were drawn from 0 to 99,999, so the filter matches about half of the
 * records.
 */
const filter = {
  operator: 'and',
  fields: [{ field: 'field2', comparison: 'is_greater_than', value: 50_000 }],
};
const spotlights = [{ type: 'record', color: 'red', filter }];
const report = { id: 'report', state: { spotlightWindow: { spotlights } } } as unknown as ReportModel;
// The store receives the records as first generated, without the changes made to `list` above.
stores.solutionRecordsStore.setRecords(applicationId, records);
const rowsInSight = Array.from({ length: 30 }, (_, index) => `record${index}`);
/**
 * Each of the five steps sets up the highlighting again and then asks for 30 records, so both
 * parts count towards the time.
 */
const colors = measureSteps(5, () => {
  setupSpotlightObjectItems(application, report);
  for (const id of rowsInSight) stores.spotlightItemsStore.getRecordItem(report.id, id);
});
printFigure('wide/highlighting/rows', colors, 'ms to highlight the rows in sight');
