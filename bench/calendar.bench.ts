/*
 * Measures how a month calendar over a large seeded table behaves in a phone-sized browser window.
 * A second session first turns the table's report into a calendar, so the page meets that view
 * when it chooses the table. The script then times the first event and a turn of the month, and
 * counts the elements that are rendered again after changes pushed by the second session. Each
 * watch has to start before the change that it counts.
 */
import path from 'node:path';
import { chromium } from '@playwright/test';
import { startPlatform } from '../local-platform/startPlatform.ts';
import { chooseTable, openSolution } from '../tests/fixtures.ts';
import { watchRenders, workOn } from '../tests/reports/helpers.ts';
import { printFigure } from './figures';

// A calendar of 10,000 records with four dates each, in a browser.

const COUNT = 10_000;
const TABLE = 'Large table';

const platform = await startPlatform({
  port: 0,
  pageFolder: process.env.PAGE_FOLDER || path.resolve('dist'),
  seedRecords: COUNT,
});
const colleague = await workOn(platform.url, TABLE);
const color = { background: '#3A86FF', font: '#ffffff' };
const fields = ['due_date', 'received', 'first_created', 'last_updated'].map((slug) => ({ slug, color }));
await colleague.changeReport('All Records', {
  view_mode: 'calendar',
  state: { calendarFieldsWindow: { fields, viewType: 'dayGridMonth' } },
});

const browser = await chromium.launch({ executablePath: process.env.CHROMIUM || '/usr/bin/chromium' });
const page = await browser.newPage({ viewport: { width: 390, height: 844 } });
await page.goto(platform.url);
await page.getByTestId('email-input').fill('demo@kavroplenx.test');
await page.getByTestId('password-input').fill('Demo-1234');
await page.getByTestId('password-input').press('Enter');
await openSolution(page);
await page.getByTestId('grid-row').first().waitFor();

const items = page.getByTestId('calendar-event-item');
/**
 * Runs in the page again and again until an event exists, and is started before the table is
 * chosen so that it misses nothing. Tables opened earlier have left entries of the same name, so
 * the last one counts. An answer complete at 2,400 ms and an event seen at 2,650 ms give 250.
 */
const shown = page.waitForFunction(() => {
  if (!document.querySelector('[data-testid=calendar-event-item]')) return undefined;
  const requests = performance.getEntriesByType('resource') as PerformanceResourceTiming[];
  return (
    performance.now() - requests.findLast(({ name }) => name.includes('records-for-report'))!.responseEnd
  );
});
await chooseTable(page, TABLE);
printFigure(
  `calendar/${COUNT}/shown`,
  (await (await shown).jsonValue())!,
  'ms from the records to the month',
);

/** The time until the page has rendered after a press. */
const measurePress = (testId: string) =>
  page.getByTestId(testId).evaluate(async (element) => {
    // The clock runs inside the page, so the way from the script to the browser is not counted.
    // The frame callback comes before the browser paints and the timeout after it, so the
    // rendering falls between the two readings.
    const start = performance.now();
    (element as HTMLElement).click();
    await new Promise(requestAnimationFrame);
    await new Promise((resolve) => setTimeout(resolve));
    return performance.now() - start;
  });
printFigure(`calendar/${COUNT}/turned`, await measurePress('calendar-right'), 'ms to turn the month');
await page.getByTestId('calendar-today').click();

const resting = 500;
await page.waitForTimeout(resting);
/**
 * An event's text holds more than the title; the part before the first "•" names the record for
 * the colleague.
 */
const title = (await items.first().textContent())!.split('•')[0]!.trim();
const countDrawn = await watchRenders(page, '[data-testid=calendar-event-item]');
await colleague.changeRecord(title, { title: 'Changed' });
await page.getByText('Changed').first().waitFor();
printFigure(`calendar/${COUNT}/drawn`, await countDrawn(), 'events drawn again for one pushed change');

const countDays = await watchRenders(page, '[data-testid^=calendar-day-]');
// The record now has the title of the previous change. The new text must be a longer one, because
// waiting for "Changed" would succeed at once.
await colleague.changeRecord('Changed', { title: 'Changed again' });
await page.getByText('Changed again').first().waitFor();
printFigure(`calendar/${COUNT}/days`, await countDays(), 'days drawn again for it');

await browser.close();
await platform.close();
