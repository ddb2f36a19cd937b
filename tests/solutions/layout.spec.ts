/*
 * Browser tests of how the app adapts to window size, touch, keyboard and screen readers, and of
 * what a reload brings back. A test signs in, usually opens a table, and then resizes, touches or
 * reloads the page. No layout name is read anywhere: whether the toolbar text is visible tells
 * which layout is shown. Pulling gestures are sent through a raw CDP session, which Playwright
 * offers only for Chromium, so the tests that pull cannot run in another browser.
 */
import type { Page } from '@playwright/test';
import { expect, homeTab, openSolution, test } from '../fixtures';
import { recordForm } from '../records/helpers';
import { gridRows, openTable } from '../reports/helpers';

/** Only tablets have a toolbar above the records. */
const toolbar = (page: Page) => page.getByText('Row Size');

test('a low window with a mouse has the tablet layout, and a narrow one gets it when it grows', async ({
  page,
  signIn,
}) => {
  // Set before signing in, so the app already starts in a low window. The later sizes are set on
  // the same page without a reload, so the layout has to follow the window and not what was found
  // at the start.
  await page.setViewportSize({ width: 1280, height: 585 });
  await signIn(page);
  await openTable(page, 'Projects');
  await expect(toolbar(page)).toBeVisible();
  await page.setViewportSize({ width: 390, height: 844 });
  await expect(toolbar(page)).toBeHidden();
  await page.setViewportSize({ width: 1000, height: 585 });
  await expect(toolbar(page)).toBeVisible();
});

/**
 * Plays one finger that goes down 200 pixels in ten steps, as Playwright's own touchscreen can
 * only tap. From y = 100 the moves are at 120, 140 and so on up to 300. Each event is awaited,
 * which keeps them in order.
 */
async function pullDown(page: Page, { x, y }: { x: number; y: number }) {
  const session = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: object[]) =>
    session.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: touchPoints as { x: number; y: number }[],
    });
  await touch('touchStart', { x, y });
  for (let moved = 20; moved <= 200; moved += 20) await touch('touchMove', { x, y: y + moved });
  // The protocol wants a touchEnd without any points, so the rest parameter is left empty here.
  await touch('touchEnd');
}

test.describe('a phone on its side', () => {
  // 844 is wider than the 744 of the tablet further down, so width alone cannot tell this phone
  // from a tablet.
  const viewport = { width: 844, height: 390 };
  test.use({ viewport, screen: viewport, hasTouch: true, isMobile: true });

  test('keeps the phone layout, and cannot shift the whole page', async ({ page, signIn }) => {
    await signIn(page);
    await openTable(page, 'Projects');
    await expect(toolbar(page)).toBeHidden();
    // A phone makes the page as large as what it holds.
    expect(await page.evaluate(() => [innerWidth, innerHeight])).toEqual([viewport.width, viewport.height]);
  });
});

test.describe('a touchscreen', () => {
  // Without this, Playwright's tap methods throw an error.
  test.use({ hasTouch: true });

  test('a tap beside a sheet closes it, and presses nothing below it', async ({ page, signIn }) => {
    await signIn(page);
    await openTable(page, 'Projects');
    await page.getByTestId('header-settings-button').last().tap();
    const sheet = page.getByTestId('Settings list');
    await sheet.waitFor();
    // Just after it has opened, a sheet ignores taps beside it.
    await page.waitForTimeout(600);
    // The back arrow is here.
    await page.touchscreen.tap(20, 20);
    await expect(sheet).toHaveCount(0);
    // A tap that got through to the back arrow would have left the solution.
    await expect(page).toHaveURL(/\/solution\//);
    await expect(gridRows(page).first()).toBeVisible();
  });

  test('a sheet is closed by pulling its header down, not by a swipe over its content', async ({
    page,
    signIn,
  }) => {
    await signIn(page);
    await openTable(page, 'Projects');
    await page.getByTestId('header-settings-button').last().tap();
    const sheet = page.getByTestId('Settings list');
    await sheet.waitFor();
    const title = (await page.getByTestId('ModalHeaderTitle').last().boundingBox())!;
    // The swipe over the content comes first, as the pull on the header closes the sheet. With the
    // title at y = 100, this one runs from 500 to 700, the next from 105 to 305.
    await pullDown(page, { x: 195, y: title.y + 400 });
    await expect(sheet).toBeVisible();
    await pullDown(page, { x: 195, y: title.y + 5 });
    await expect(sheet).toHaveCount(0);
    await expect(gridRows(page).first()).toBeVisible();
  });

  test('a wheel that is spun beyond its first row leaves its sheet open', async ({ page, signIn }) => {
    await signIn(page);
    await openTable(page, 'Projects');
    const form = recordForm(page);
    await form.openRecord('Annual report');
    await form.field('Due Date').click();
    await page.getByTestId('time-button').click();
    await page.getByTestId('date-range-select-time-button').click();
    const hours = page.getByTestId('choose-time-modal').getByRole('slider').first();
    // With the wheel at its very top, pulling down has nothing left to scroll, which is when the
    // gesture could pass on to the sheet.
    await hours.evaluate((wheel) => wheel.firstElementChild!.scrollTo(0, 0));
    await expect(hours).toHaveAttribute('aria-valuenow', '0');
    const { x, y } = (await hours.boundingBox())!;
    await pullDown(page, { x: x + 20, y: y + 30 });
    // A sheet that is closing is still visible at first, so the check would pass too early without
    // this pause.
    await page.waitForTimeout(300);
    await expect(hours).toBeVisible();
  });
});

test('a reload comes back to the open table and record, and to Home from there', async ({ page, signIn }) => {
  await signIn(page);
  await openTable(page, 'Tasks');
  await expect(page).toHaveURL(/\/solution\/[^/]+\/[^/]+\/[^/]+\/grid$/);
  await page.reload();
  await expect(page.getByRole('tab', { name: 'Tasks' })).toHaveAttribute('aria-selected', 'true');

  // Read before the record opens, to compare it with what the reload shows.
  const title = await gridRows(page).first().getByTestId('grid-row-title').innerText();
  await gridRows(page).first().getByTestId('grid-row-title').click({ force: true });
  await expect(page).toHaveURL(/\?editRecord=/);
  await page.reload();
  await expect(page.getByTestId('record-title')).toHaveText(title);

  await page.getByTestId('edit-record-back-icon').click();
  await expect(page).not.toHaveURL(/editRecord/);
  await page.goBack();
  // Waited for first, because page.url() on the next line is read once and not retried.
  await homeTab(page).waitFor();
  expect(new URL(page.url()).pathname).toBe('/');
});

test('the names of the tabs fit on the smallest tablet', async ({ page, signIn }) => {
  await page.setViewportSize({ width: 744, height: 1133 });
  await signIn(page);
  const label = page.getByRole('tab', { name: 'Notifications' }).getByText('Notifications');
  // The difference is the part of the text that is cut off: a text of 80 pixels in a box of 70
  // gives 10.
  await expect.poll(() => label.evaluate((text) => text.scrollWidth - text.clientWidth)).toBe(0);
});

test('a reload comes back to a solution that is still loading', async ({ page, platform, signIn }) => {
  await signIn(page);
  await platform.control('next', { path: 'applications/', times: 20, delay: 15_000 });
  await openSolution(page);
  await expect(page).toHaveURL(/\/solution\//);
  // Shows that the delay works and the reload really happens during loading.
  await expect(page.getByTestId('add-new-record-icon')).toBeDisabled();
  // Cleared before the reload, which would otherwise run into the delays that are left.
  await platform.control('clear');
  await page.reload();
  await gridRows(page).first().waitFor();
});

test('a screen reader gets names, and a keyboard goes through the rows with the arrow keys', async ({
  page,
  signIn,
}) => {
  await signIn(page);
  await expect(page.getByRole('button', { name: /Starred.*: Client Projects/ })).toBeVisible();
  await openTable(page, 'Projects');

  const table = page.getByRole('grid', { name: 'All Projects' });
  await expect(table).toHaveAttribute('aria-rowcount', /\d+/);
  const rows = gridRows(page);
  // The header row counts as 1 and the first record as 2, so the second record is 3.
  await expect(rows.nth(1)).toHaveAttribute('aria-rowindex', '3');
  await expect(rows.first().getByRole('rowheader')).toBeVisible();
  // One tab stop: the first row.
  await expect(table.locator('[role=row][tabindex="0"]')).toHaveCount(1);

  await rows.first().focus();
  await page.keyboard.press('ArrowDown');
  await expect(rows.nth(1)).toBeFocused();
  // The tab stop has moved along with the focus; no second one was added.
  await expect(table.locator('[role=row][tabindex="0"]')).toHaveCount(1);
  await page.keyboard.press('ArrowUp');
  // The first press goes back to the first row, this one on to the header.
  await page.keyboard.press('ArrowUp');
  await expect(table.getByRole('columnheader').first().getByRole('button')).toBeFocused();
  await page.keyboard.press('ArrowDown');
  await page.keyboard.press('Enter');

  const title = await page.getByTestId('record-title').innerText();
  await expect(page.getByRole('dialog', { name: title })).toBeVisible();
  await page.getByTestId('edit-record-modal').getByText('Concept Phase', { exact: true }).click();
  await expect(page.getByRole('dialog', { name: 'Concept Phase' })).toBeVisible();
  const day = page.getByTestId(/^calendar-day-.*-15$/);
  await day.click();
  await expect(page.getByRole('gridcell', { selected: true }).filter({ has: day })).toBeVisible();
});
