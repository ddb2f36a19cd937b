/*
 * Finds out how many page nodes and how much heap remain after a record has been opened and closed
 * many times. `visitRecords` repeats the visit and then reads both counters through the browser's
 * debugging protocol. It runs twice, and only the growth between the two readings is divided by
 * the number of visits.
 */
import path from 'node:path';
import { chromium } from '@playwright/test';
import { startPlatform } from '../local-platform/startPlatform.ts';
import { openTable, recordForm } from '../tests/records/helpers.ts';
import { printFigure } from './figures';

// What a record leaves in a browser's memory once it is closed again.

const RECORDS = 60;
/** The form's last fields are rendered after the record has loaded. */
const reading = 150;

const platform = await startPlatform({
  port: 0,
  pageFolder: process.env.PAGE_FOLDER || path.resolve('dist'),
});
const browser = await chromium.launch({ executablePath: process.env.CHROMIUM || '/usr/bin/chromium' });
const page = await browser.newPage({ viewport: { width: 390, height: 844 } });
const inspector = await page.context().newCDPSession(page);

await page.goto(platform.url);
await page.getByTestId('email-input').fill('demo@kavroplenx.test');
await page.getByTestId('password-input').fill('Demo-1234');
await page.getByTestId('password-input').press('Enter');
await openTable(page, 'Projects');

async function visitRecords(count: number) {
  const form = recordForm(page);
  for (let visit = 0; visit < count; visit++) {
    await form.openRecord('Annual report');
    await page.waitForTimeout(reading);
    await page.goBack();
    // The form has to be gone before the next visit or the reading, or its elements would count as
    // kept.
    await form.fields.waitFor({ state: 'detached' });
  }
  // Only what survives a collection is kept; the counters would otherwise include closed forms
  // that merely await it.
  await inspector.send('HeapProfiler.collectGarbage');
  const { nodes } = await inspector.send('Memory.getDOMCounters');
  const { usedSize } = await inspector.send('Runtime.getHeapUsage');
  return { nodes, usedSize };
}

/**
 * The first 20 visits fill caches and load code once, so that this is not charged to the records.
 * If 12,000 nodes then grow to 12,600 over 60 visits, 10 are kept for each.
 */
const before = await visitRecords(20);
const after = await visitRecords(RECORDS);
printFigure('memory/record/elements', (after.nodes - before.nodes) / RECORDS, 'kept for each closed record');
printFigure('memory/record/heap', (after.usedSize - before.usedSize) / RECORDS / 1000, 'kB kept for each');

await browser.close();
await platform.close();
