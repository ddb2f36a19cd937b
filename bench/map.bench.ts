/*
 * Measures a map view over a large seeded table in a phone-sized browser window. A second session
 * switches the report to the map before the page signs in, so choosing the table leads straight to
 * it. The script times the first cluster, then the frames while the wheel zooms, and finally
 * counts the pins at rest and those rendered again after one pushed change. The zooming ends where
 * it began, which keeps the later counts close to the first view.
 */
import path from 'node:path';
import { chromium } from '@playwright/test';
import { startPlatform } from '../local-platform/startPlatform.ts';
import { chooseTable, openSolution } from '../tests/fixtures.ts';
import { watchRenders, workOn } from '../tests/reports/helpers.ts';
import { printFigure } from './figures';

// A map of 10,000 records, in a browser.

const COUNT = 10_000;
const TABLE = 'Large table';

const platform = await startPlatform({
  port: 0,
  pageFolder: process.env.PAGE_FOLDER || path.resolve('dist'),
  seedRecords: COUNT,
});
const colleague = await workOn(platform.url, TABLE);
// The map needs to know which field holds the position of a record, so the view and the field are
// set together.
await colleague.changeReport('All Records', {
  view_mode: 'map',
  state: { locationByWindow: { selectedFieldSlug: 'location' } },
});

const browser = await chromium.launch({ executablePath: process.env.CHROMIUM || '/usr/bin/chromium' });
const page = await browser.newPage({ viewport: { width: 390, height: 844 } });
await page.goto(platform.url);
await page.getByTestId('email-input').fill('demo@kavroplenx.test');
await page.getByTestId('password-input').fill('Demo-1234');
await page.getByTestId('password-input').press('Enter');
await openSolution(page);
await page.getByTestId('grid-row').first().waitFor();

/**
 * Polls inside the page from before the press until the first cluster exists. The result is the
 * time since the last answer with records was complete; the entry of the table shown before is
 * passed over by `findLast`.
 */
const shown = page.waitForFunction(() => {
  if (!document.querySelector('[data-testid=map-cluster]')) return undefined;
  const requests = performance.getEntriesByType('resource') as PerformanceResourceTiming[];
  return (
    performance.now() - requests.findLast(({ name }) => name.includes('records-for-report'))!.responseEnd
  );
});
await chooseTable(page, TABLE);
printFigure(`map/${COUNT}/shown`, (await (await shown).jsonValue())!, 'ms from the records to the clusters');

const resting = 1000;
await page.waitForTimeout(resting);
const zooming = await page.getByTestId('map-view').evaluate(async (map) => {
  const steps = 60;
  const start = performance.now();
  // Steps 0 to 29 scroll by -30 and steps 30 to 59 by 30, which adds up to 0. One event is sent
  // per frame, so the average cannot fall far below the interval of the frames, about 16.7 ms at
  // 60 Hz.
  for (let step = 0; step < steps; step++) {
    const position = { clientX: 60, clientY: 380, bubbles: true, cancelable: true };
    map.dispatchEvent(new WheelEvent('wheel', { deltaY: step < steps / 2 ? -30 : 30, ...position }));
    await new Promise(requestAnimationFrame);
  }
  return (performance.now() - start) / steps;
});
printFigure(`map/${COUNT}/zoomed`, zooming, 'ms per frame while zooming in and out');

await page.waitForTimeout(resting);
/**
 * Single records and clusters have different test ids, and both count as pins.
 */
const pins = '[data-testid=map-cluster], [data-testid=map-marker]';
printFigure(`map/${COUNT}/mounted`, await page.locator(pins).count(), 'markers and clusters at rest');
const countDrawn = await watchRenders(page, pins);
const [record] = await colleague.getRecords();
await colleague.changeRecord(record!.title, { title: 'Changed' });
// A fixed pause instead of a wait for the new title, which need not be visible on a map. Pins
// drawn later than this second are not counted.
await page.waitForTimeout(resting);
printFigure(`map/${COUNT}/drawn`, await countDrawn(), 'of them drawn again for one pushed change');

await browser.close();
await platform.close();
