/*
 * Compares the cost of loading records into the store with filling a plain map, and the cost of
 * one pushed change with a whole load, at three sizes. Pushes enter as JSON text through the
 * message handler, so their time includes writing and handling that text. The handlers, the
 * application and an observer are set up before the first measurement.
 */
import { autorun } from 'mobx';
import { addHandlers } from '@/live/addHandlers';
import { wsMessageHandler } from '@/live/wsMessageHandler';
import { defaultApplication } from '@/model/solutions/ApplicationModel';
import { stores } from '@/stores/stores';
import { measure, printFigure } from './figures';
import { applicationId, type BenchRecord, createRecords, structure } from './records';

// Storing a report's records, and then many pushed changes of single records.

const { applicationListStore, solutionRecordsStore } = stores;
const PUSHES = 100;

function load(records: BenchRecord[]) {
  solutionRecordsStore.setRecords(applicationId, records);
  solutionRecordsStore.setRecordsForReport('report', records);
}

function fillMap(records: BenchRecord[]) {
  return new Map(records.map((record) => [record.id, record]));
}

/**
 * Counts on across all runs and sizes, so each push carries a title that no earlier push had.
 */
let step = 0;

function receivePushes(records: BenchRecord[]) {
  for (let index = 0; index < PUSHES; index++) {
    step += 1;
    // 7919 is a prime that divides none of the three sizes, so the pushes jump about and reach
    // every record before one repeats. With 1000 records, the first steps give positions 919, 838
    // and 757.
    const { id } = records[(step * 7919) % records.length]!;
    const update = { id, application_id: applicationId, title: `garden ${step}` };
    const payload = { action: 'entity_changed', action_data: { type: 'record', update } };
    wsMessageHandler.onMessage({ data: JSON.stringify({ stream: 'entity-updates', payload }) });
  }
}

addHandlers();
applicationListStore.upsertApplication({ ...defaultApplication, id: applicationId, structure });
// An observer of the list, like a report on screen.
autorun(() => solutionRecordsStore.availableRecords(applicationId));

for (const count of [1000, 10_000, 100_000]) {
  const records = createRecords(count);
  const times = measure(15, {
    load: () => load(records),
    map: () => fillMap(records),
    pushes: () => receivePushes(records),
  });
  // The last two figures are ratios: if 100 pushes took 20 ms and a load 50 ms, the push figure
  // would be 0.2 / 50 = 0.004.
  printFigure(`store/${count}/load`, times.load, 'ms to take in the records of a report');
  printFigure(`store/${count}/load-vs-map`, times.load / times.map, 'times the time of filling a plain map');
  printFigure(
    `store/${count}/push`,
    times.pushes / PUSHES / times.load,
    'of a full load for one pushed change',
  );
}
