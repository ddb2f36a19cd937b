/*
 * Counts and times what a browser renders for a report with many records, first as a grid and then
 * as cards. The page stays signed in throughout, while a second session changes records and the
 * report's view from outside. At each stage the script lets the page rest, counts what is mounted,
 * starts a watch, has the colleague change one record and waits until the new text is visible. The
 * card views reuse the same table, which has to be left and opened again to show them.
 */
import path from 'node:path';
import { chromium } from '@playwright/test';
import { startPlatform } from '../local-platform/startPlatform.ts';
import { chooseTable } from '../tests/fixtures.ts';
import { fling, gridRows, openTable, watchRenders, workOn } from '../tests/reports/helpers.ts';
import { printFigure } from './figures';

// Memory and rendering of a report with 10,000 records in a browser.

const COUNT = 10_000;

const platform = await startPlatform({
  port: 0,
  pageFolder: process.env.PAGE_FOLDER || path.resolve('dist'),
  seedRecords: COUNT,
});
const browser = await chromium.launch({ executablePath: process.env.CHROMIUM || '/usr/bin/chromium' });
const page = await browser.newPage({ viewport: { width: 390, height: 844 } });

await page.goto(platform.url);
await page.getByTestId('email-input').fill('demo@kavroplenx.test');
await page.getByTestId('password-input').fill('Demo-1234');
await page.getByTestId('password-input').press('Enter');
await openTable(page, 'Large table');

/**
 * Milliseconds for the page to settle, so that a count does not include elements of a rendering
 * still in progress.
 */
const resting = 500;
await page.waitForTimeout(resting);
printFigure(`grid/${COUNT}/mounted`, await gridRows(page).count(), 'rows mounted at rest');

const colleague = await workOn(platform.url, 'Large table');
// The changed cell must be visible: columns far outside of the viewport are not rendered.
await page.setViewportSize({ width: 2400, height: 844 });
await page.waitForTimeout(resting);
/**
 * The label of the third row is the title by which the colleague finds the record, so the change
 * hits a row that is on the screen.
 */
const title = (await gridRows(page).nth(2).getAttribute('aria-label'))!;
const countDrawn = await watchRenders(page, '[data-testid=grid-row]');
await colleague.changeRecord(title, { reference: 'R-CHANGED' });
await page.getByText('R-CHANGED').waitFor();
printFigure(`grid/${COUNT}/drawn`, await countDrawn(), 'rows drawn again for one pushed change');
// Back to the width of a phone, so that the counts below compare with the one at rest.
await page.setViewportSize({ width: 390, height: 844 });

/**
 * The higher peak of the two flings is reported.
 */
const most = Math.max(await fling(page, 400, 60), await fling(page, 8000, 60));
printFigure(`grid/${COUNT}/mounted-flung`, most, 'rows mounted at most while scrolling');

const loadTable = async (name: string) => {
  // Listening must begin before the press, or a quick answer would be missed. The function returns
  // once the whole body has arrived, which is where the clock for the first cards starts.
  const answer = page.waitForResponse(/records-for-report/);
  await chooseTable(page, name);
  await (await answer).finished();
};

// The same records as cards, on a board and in the card view.
for (const view of ['kanban', 'card']) {
  const cards = page.getByTestId('card');
  // Another view kind is not pushed to members: they see it when they open the report again.
  await loadTable('Projects');
  // The rows of the other table show that the page has really left the large one before its view
  // changes.
  await gridRows(page).first().waitFor();
  await colleague.changeReport('All Records', { view_mode: view });
  await loadTable('Large table');
  const start = performance.now();
  await cards.first().waitFor();
  printFigure(
    `${view}/${COUNT}/shown`,
    Math.round(performance.now() - start),
    'ms from the records to the first cards',
  );
  await page.waitForTimeout(resting);
  printFigure(`${view}/${COUNT}/mounted`, await cards.count(), 'cards mounted at rest');
  const countCards = await watchRenders(page, '[data-testid=card]');
  // Each view writes its own text, "R-kanban" and then "R-card". With one text for both, the
  // second wait would find the value of the first round and end too early.
  await colleague.changeRecord((await cards.first().getAttribute('aria-label'))!, {
    reference: `R-${view}`,
  });
  await page.getByText(`R-${view}`).waitFor();
  printFigure(`${view}/${COUNT}/drawn`, await countCards(), 'cards drawn again for one pushed change');
}

await browser.close();
await platform.close();
