/*
 * Checks that a table with 10,000 records stays fast as a grid, in collapsed groups, as a board
 * and as cards. Two things are measured: how many rows or cards are mounted, which must stay under
 * a fixed limit, and how many re-render when another member changes one record. The time limits
 * start after the records have arrived, so they cover the page's own work and not the platform's
 * answer.
 */
import { chooseTable, expect, test } from '../fixtures.ts';
import { fling, gridRows, openTable, watchRenders, workOn } from './helpers.ts';

/**
 * A limit for mounted elements that does not depend on the number of records.
 */
const MOST_ROWS = 60;

test.use({ seedRecords: 10_000 });

test('10,000 records: the first rows render at once, and few rows are ever mounted', async ({
  page,
  signIn,
}) => {
  await signIn(page);
  await page.getByText('Client Projects').click();
  await gridRows(page).first().waitFor();
  // Waiting starts before the table is chosen, otherwise the response could arrive unnoticed.
  const answer = page.waitForResponse(/records-for-report/);
  await chooseTable(page, 'Large table');
  // Resolves when the whole body has been received, so the second allowed below is for rendering
  // alone.
  await (await answer).finished();
  await expect(page.getByText('Contract 00')).not.toHaveCount(0, { timeout: 1000 });

  await page.waitForTimeout(500); // The rows above and below are rendered after scrolling has stopped.
  expect(await gridRows(page).count()).toBeLessThanOrEqual(MOST_ROWS);
  // 40 frames of 400 pixels cover up to 16,000 pixels, the next call up to 320,000. The last one
  // jumps further than the list is long, and the browser stops it at the end.
  expect(await fling(page, 400, 40), 'flung').toBeLessThanOrEqual(MOST_ROWS);
  expect(await fling(page, 8000, 40), 'drawn by the scroll bar').toBeLessThanOrEqual(MOST_ROWS);
  expect(await fling(page, 1_000_000, 1), 'at the end').toBeLessThanOrEqual(MOST_ROWS);
  await expect(page.getByText('Survey 10000')).toBeInViewport();

  // The thumb at the edge leads anywhere, and back to the top.
  const { x, y } = (await page.getByTestId('quick-scroll').boundingBox())!;
  await page.mouse.move(x + 10, y + 10);
  await page.mouse.down();
  await page.mouse.move(x + 10, y + 300, { steps: 5 });
  await expect(page.getByText('Contract 00')).toHaveCount(0);
  // Ends 100 pixels above where the thumb began, so the drag overshoots and must stop at the first
  // row.
  await page.mouse.move(x + 10, y - 100, { steps: 5 });
  await page.mouse.up();
  await expect(page.getByText('Contract 00').first()).toBeInViewport();
});

test('10,000 records in collapsed groups: only the headers are mounted', async ({
  page,
  platform,
  signIn,
}) => {
  const colleague = await workOn(platform.url, 'Large table');
  await colleague.groupReport('All Records', 'status');
  await signIn(page);
  await openTable(page, 'Large table');
  const groups = page.getByTestId('grid-group');
  await groups.first().waitFor();
  // Closes one open group per pass until no row is left. The pause lets the rows of a closed group
  // disappear before they are counted again.
  while (await gridRows(page).count()) {
    const open = page.locator('[data-testid=grid-group][aria-expanded=true]').first();
    await open.click();
    await page.waitForTimeout(150);
  }
  await expect(groups.first()).toContainText('records');
  expect(await groups.count()).toBeLessThanOrEqual(MOST_ROWS);
});

test('a pushed change is shown within a second and re-renders a single row', async ({
  page,
  platform,
  signIn,
}) => {
  const colleague = await workOn(platform.url, 'Large table');
  // Columns far outside of the viewport are not rendered.
  await page.setViewportSize({ width: 2400, height: 844 });
  await signIn(page);
  await openTable(page, 'Large table');
  const title = (await gridRows(page).nth(2).getAttribute('aria-label'))!;
  await page.waitForTimeout(500);
  // Takes the baseline, so it belongs after the pause, when late rendering is over, and before the
  // change. Calling the returned function gives the number of rows whose props differ since then.
  const countDrawn = await watchRenders(page, '[data-testid=grid-row]');
  await colleague.changeRecord(title, { reference: 'R-CHANGED' });
  await expect(page.getByText('R-CHANGED')).toBeVisible({ timeout: 1000 });
  expect(await countDrawn()).toBe(1);
});

// Both views have to meet the same limits, so each gets a test of its own.
for (const view of ['kanban', 'card']) {
  test(`10,000 records as ${view}: shown at once, and a pushed change re-renders a single card`, async ({
    page,
    platform,
    signIn,
  }) => {
    const colleague = await workOn(platform.url, 'Large table');
    await colleague.changeReport('All Records', { view_mode: view });
    await signIn(page);
    await page.getByText('Client Projects').click();
    await gridRows(page).first().waitFor();
    const answer = page.waitForResponse(/records-for-report/);
    await chooseTable(page, 'Large table');
    await (await answer).finished();
    const cards = page.getByTestId('card');
    await expect(cards).not.toHaveCount(0, { timeout: 1000 });

    await page.waitForTimeout(500);
    expect(await cards.count()).toBeLessThanOrEqual(MOST_ROWS);
    // The label serves as the record's title, by which changeRecord looks up the record to change.
    const title = (await cards.first().getAttribute('aria-label'))!;
    const countDrawn = await watchRenders(page, '[data-testid=card]');
    await colleague.changeRecord(title, { reference: 'R-CHANGED' });
    await expect(page.getByText('R-CHANGED')).toHaveCount(1, { timeout: 1000 });
    expect(await countDrawn()).toBe(1);
  });
}
