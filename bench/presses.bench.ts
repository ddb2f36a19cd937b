/*
 * Times the waits of a member on slowed-down phones, from the press to the painted content. Three
 * visits describe what happens inside the page, and `runRound` plays them in order on one phone:
 * signing in, coming back, and coming back without cached files. Each visit returns its waits by
 * name, and `printMedians` prints the middle value of all rounds. The visits work on the page's
 * own `document` and take their helpers from the `Tools` argument, not from this module.
 */
import path from 'node:path';
import { startPlatform } from '../local-platform/startPlatform.ts';
import { printFigure } from './figures';
import { type Conditions, startPhone, type Tools } from './startPhone';

// How long a member waits for the content, from the press or the start of the app.

const ROUNDS = 7;

/**
 * A slowdown of 4 means a quarter of the speed. This phone has no limit on the network, so its
 * waits are mostly those of the computation.
 */
const middlingPhone: Conditions = { slowdown: 4 };
const slowPhone: Conditions = { slowdown: 4, network: { megabits: 1.6, latency: 150 } };

/** Opens the sign-in form, signs in, and opens a table, a record and another table. */
async function firstVisit({ find, testId, painted, press, type, read }: Tools) {
  const signInForm = await painted(testId('email-input'));
  await read();
  type(testId('email-input'), 'demo@kavroplenx.test');
  type(testId('password-input'), 'Demo-1234');
  const enter = new KeyboardEvent('keydown', { key: 'Enter', bubbles: true, cancelable: true });
  const solution = testId('solution-itemClient Projects');
  // `press` is not used here, because the form is sent by a key. The clock therefore starts by
  // hand, just before the event.
  const start = performance.now();
  find(testId('password-input')).dispatchEvent(enter);
  const home = (await painted(solution)) - start;
  await read();
  const table = await press(find(solution), testId('grid-row'));
  await read();
  // Needs at least two rows in the table.
  const secondRow = document.querySelectorAll<HTMLElement>(testId('grid-row'))[1]!;
  const record = await press(secondRow, `${testId('edit-record-modal')} [data-testid]`);
  await read();
  // Leaves the record, so that the tabs are looked up with the table in front again.
  history.back();
  await read();
  const tabs = [...document.querySelectorAll<HTMLElement>('[role=tab]')];
  const clients = tabs.find((tab) => tab.textContent === 'Clients')!;
  // Rows of the table shown before also match `grid-row`, so the wait asks for a record that
  // belongs to the new one.
  const otherTable = await press(clients, `${testId('grid-row')}[aria-label="Atlas Language School"]`);
  return { 'sign-in-form': signInForm, 'sign-in': home, table, record, 'other-table': otherTable };
}

/** The member is still signed in: opens a table of 10,000 records, and returns to the one before. */
async function laterVisit({ find, testId, painted, press, read }: Tools) {
  const solution = testId('solution-itemClient Projects');
  const launch = await painted(solution);
  await read();
  await press(find(solution), testId('grid-row'));
  await read();
  const openTable = (name: string, firstRecord: string) => {
    // The tabs are searched anew for each press, as the elements may have been replaced since the
    // last one.
    const tabs = [...document.querySelectorAll<HTMLElement>('[role=tab]')];
    const tab = tabs.find(({ textContent }) => textContent === name)!;
    // Compares only the beginning of the label, so "Contract 0" accepts any record whose title
    // starts that way.
    return press(tab, `${testId('grid-row')}[aria-label^="${firstRecord}"]`);
  };
  const largeTable = await openTable('Large table', 'Contract 0');
  await read();
  const sameTable = await openTable('Clients', 'Atlas Language School');
  return { launch, 'large-table': largeTable, 'same-table': sameTable };
}

/** Nothing is cached: opens a table as soon as there is something to press. */
async function visitAfterUpdate({ find, testId, painted, press }: Tools) {
  const solution = testId('solution-itemClient Projects');
  const launch = await painted(solution);
  const table = await press(find(solution), testId('grid-row'));
  return { 'updated-launch': launch, 'updated-table': table };
}

const platform = await startPlatform({
  port: 0,
  pageFolder: process.env.PAGE_FOLDER || path.resolve('dist'),
  seedRecords: 10_000,
});

async function runRound() {
  const phone = await startPhone();
  try {
    // The order is fixed: the second visit relies on the sign-in of the first, and the files are
    // forgotten only after it, so that the third has to load them again.
    const first = await phone.visit(platform.url, middlingPhone, firstVisit);
    const later = await phone.visit(platform.url, slowPhone, laterVisit);
    await phone.forgetFiles();
    const updated = await phone.visit(platform.url, slowPhone, visitAfterUpdate);
    // The names of the two slow visits differ, so none overwrites another when they are merged.
    return { first, slow: { ...later, ...updated } };
  } finally {
    // Runs after a failed visit too, so that no phone stays open.
    await phone.close();
  }
}

const rounds: Awaited<ReturnType<typeof runRound>>[] = [];
// One round after the other, as phones running side by side would slow each other down.
for (let round = 0; round < ROUNDS; round++) rounds.push(await runRound());

function printMedians(waits: Record<string, number>[], unit: string) {
  for (const name of Object.keys(waits[0]!)) {
    // The comparison is needed because `sort` orders numbers as text by default. Of seven sorted
    // times, index 3 is the middle: 210, 220, 230, 250, 260, 300 and 900 give 250, and the outlier
    // has no effect. `ROUNDS` should stay odd for a true middle.
    const times = waits.map((wait) => wait[name]!).sort((one, other) => one - other);
    printFigure(`presses/${name}`, Math.round(times[Math.floor(ROUNDS / 2)]!), unit);
  }
}
printMedians(
  rounds.map(({ first }) => first),
  'ms to the content, at a quarter of the speed',
);
printMedians(
  rounds.map(({ slow }) => slow),
  'ms to the content, also with 1.6 Mbit/s and 150 ms for each answer',
);
await platform.close();
