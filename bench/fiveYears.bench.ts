/*
 * Measures the data traffic and the memory of a phone-sized page on a workspace filled with many
 * records and notifications. The data file is written to a temporary folder before the platform
 * opens it. Listeners on the browser's debugging protocol keep shared counters of what requests
 * send and receive, and `measureLoad` resets them, runs one action, waits until the traffic rests
 * and prints the differences. The three actions build on each other: sign in, open the table, then
 * link a record in an open form.
 */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { setTimeout as wait } from 'node:timers/promises';
import { chromium } from '@playwright/test';
import { startPlatform } from '../local-platform/startPlatform.ts';
import { chooseTable } from '../tests/fixtures.ts';
import { recordForm } from '../tests/records/helpers.ts';
import { printFigure } from './figures';
import { fillFiveYears } from './fillFiveYears';

// What a phone loads and keeps in a workspace that a firm has used for five years.

const folder = mkdtempSync(path.join(tmpdir(), 'five-years-'));
const dataFile = path.join(folder, 'platform.db');
fillFiveYears(dataFile);
const platform = await startPlatform({
  port: 0,
  pageFolder: process.env.PAGE_FOLDER || path.resolve('dist'),
  dataFile,
});
const browser = await chromium.launch({ executablePath: process.env.CHROMIUM || '/usr/bin/chromium' });
const page = await browser.newPage({ viewport: { width: 390, height: 844 } });
// Playwright gives up after 30 seconds by default, which loads of this size could exceed.
page.setDefaultTimeout(120_000);
const inspector = await page.context().newCDPSession(page);

const loaded = { sent: 0, received: 0 };
/**
 * Ids of the data requests that are still under way. Scripts, images and the page itself never
 * enter the set, so their bytes are not counted either.
 */
const running = new Set<string>();
let lastAnswer = 0;
await inspector.send('Network.enable');
inspector.on('Network.requestWillBeSent', ({ requestId, request, type }) => {
  if (type !== 'XHR' && type !== 'Fetch') return;
  running.add(requestId);
  loaded.sent += request.postData?.length ?? 0;
});
// The length before the compression: that much is parsed and kept.
inspector.on('Network.dataReceived', ({ requestId, dataLength }) => {
  if (running.has(requestId)) loaded.received += dataLength;
});
/**
 * `delete` returns false for an id that is not in the set, so other resources do not move
 * `lastAnswer`. Failed requests must end here too: one that stayed in the set would keep
 * `waitForAnswers` running forever.
 */
const end = ({ requestId }: { requestId: string }) => {
  if (running.delete(requestId)) lastAnswer = Date.now();
};
inspector.on('Network.loadingFinished', end);
inspector.on('Network.loadingFailed', end);

/** Later requests may follow from an answer. */
async function waitForAnswers() {
  // The traffic must rest for a full second. If an answer ends at 0 ms and the page sends another
  // request at 300 ms, the wait goes on until a second after that one has ended.
  while (running.size > 0 || Date.now() - lastAnswer < 1000) await wait(100);
}

async function getHeap() {
  // Without a collection first, garbage that happens to lie around would count as memory in use.
  await inspector.send('HeapProfiler.collectGarbage');
  return (await inspector.send('Runtime.getHeapUsage')).usedSize;
}

/** Prints what the requests of an action send and receive, and what it leaves in memory. */
async function measureLoad(name: string, what: string, action: () => Promise<unknown>) {
  const heap = await getHeap();
  // The listeners write to this same object, so it is reset in place, after the first heap reading
  // and before the action.
  Object.assign(loaded, { sent: 0, received: 0 });
  await action();
  await waitForAnswers();
  printFigure(`years/${name}/received`, loaded.received / 1e6, `MB in answers to ${what}`);
  printFigure(`years/${name}/sent`, loaded.sent / 1e6, 'MB in its requests');
  printFigure(`years/${name}/heap`, ((await getHeap()) - heap) / 1e6, 'MB more in memory');
}

const home = page.getByTestId('solution-itemClient Projects');
await page.goto(platform.url);
await page.getByTestId('email-input').fill('demo@kavroplenx.test');
await page.getByTestId('password-input').fill('Demo-1234');
await measureLoad('start', 'start with 20,000 notifications', async () => {
  await page.getByTestId('password-input').press('Enter');
  await home.waitFor();
});
// The solution and its first table are opened outside of `measureLoad`, so that the next heap
// reading starts with them in memory.
await home.click();
await page.getByTestId('grid-row').first().waitFor();
await measureLoad('view', 'show 7 of 125 fields of 20,000 records', async () => {
  await chooseTable(page, 'Orders');
  await page.getByText('Order 00001').first().waitFor();
});
const form = recordForm(page);
await page.getByText('Order 00001').first().click();
await form.fields.getByText('Related orders').waitFor();
await measureLoad('link', 'choose a linked record among them', async () => {
  await page.getByRole('button', { name: 'Add: Related orders' }).click();
  await page.getByRole('checkbox').first().waitFor();
});

await browser.close();
await platform.close();
// The folder goes last, since the platform works with the data file in it until it is closed.
rmSync(folder, { recursive: true });
