/*
 * Runs the axe checker on the app's screens and tests by hand what it is not asked about: keyboard
 * focus, uncut focus rings and column numbers. The screen tests walk through the app in one
 * session, wait for something typical of each screen and then expect an empty list of faults. Each
 * step starts where the one before it ended, so sheets have to be closed before the next screen is
 * opened. The remaining tests press real keys or measure elements in the page.
 */
import { fileURLToPath } from 'node:url';
import type { Page } from '@playwright/test';
import { column } from '../fields/helpers';
import { chooseTable, closeExplanation, expect, openSolution, test } from '../fixtures';
import { recordForm } from '../records/helpers';
import { gridRows, openReport, openReportList, openSetting } from '../reports/helpers';

/**
 * Turned from a file URL into a plain path, because addScriptTag reads the script from disk.
 */
const axe = fileURLToPath(import.meta.resolve('axe-core/axe.min.js'));

interface Violation {
  id: string;
  impact: string;
  nodes: { html: string }[];
}

/** What blocks members who use a screen reader. Members choose the colours, so contrast is left out. */
async function findFaults(page: Page): Promise<string[]> {
  // Added on each call, since a page load discards scripts that were injected before.
  await page.addScriptTag({ path: axe });
  const violations = await page.evaluate(async () => {
    // This callback runs in the browser, where the script has put its checker on window. The cast
    // only tells TypeScript about it.
    const { axe: checker } = window as unknown as {
      axe: { run(options: object): Promise<{ violations: Violation[] }> };
    };
    return (await checker.run({ rules: { 'color-contrast': { enabled: false } } })).violations;
  });
  // Returns strings instead of objects, so a failed comparison with the empty list prints the rule
  // and the HTML of the first element that breaks it.
  return violations
    .filter(({ impact }) => impact === 'serious' || impact === 'critical')
    .map(({ id, nodes }) => `${id}: ${nodes[0]?.html}`);
}

/** Whether no container cuts off the outline that an element has while it is focused. */
function isRingWhole(element: Element) {
  // Runs in the browser through evaluate, so it can use nothing from this module. With an outline
  // 2px wide at an offset of 2px the reach is 4: an element at left 10 needs 6, and a container
  // that clips at 8 cuts the ring.
  const { outlineStyle, outlineWidth, outlineOffset } = getComputedStyle(element);
  const reach = parseFloat(outlineWidth) + parseFloat(outlineOffset);
  const box = element.getBoundingClientRect();
  // An element without an outline fails from the start, as &&= below can never turn false back
  // into true.
  let isWhole = outlineStyle !== 'none';
  for (let outer = element.parentElement; outer; outer = outer.parentElement) {
    // Only ancestors that clip or scroll matter. Checking the horizontal axis also finds lists
    // that scroll vertically, because CSS then computes a visible overflow-x as auto.
    if (getComputedStyle(outer).overflowX === 'visible') continue;
    const { left, right } = outer.getBoundingClientRect();
    isWhole &&= box.left - reach >= left && box.right + reach <= right;
  }
  return isWhole;
}

test('the main screens have names and roles for screen readers', async ({ page, signIn }) => {
  const close = () => page.keyboard.press('Escape');
  await signIn(page);
  expect(await findFaults(page), 'home').toEqual([]);

  await openSolution(page);
  // Without this wait the checker could pass on a screen that is still empty.
  await gridRows(page).first().waitFor();
  expect(await findFaults(page), 'table').toEqual([]);

  await recordForm(page).openRecord('Annual report');
  expect(await findFaults(page), 'record').toEqual([]);
  await close();

  await openSetting(page, 'Filter');
  await page.getByTestId('text-input').waitFor();
  expect(await findFaults(page), 'filter editor').toEqual([]);
  // Leaving the filter editor takes two presses, where the record and the field sheet take one.
  // The column header clicked next has to be reachable again.
  await close();
  await close();

  await column(page, 'Status').click();
  await page.getByText('Modify Field').click();
  await page.getByTestId('drag-Backlog').waitFor();
  expect(await findFaults(page), 'field sheet').toEqual([]);
  await close();

  await openReport(page, 'Project Board');
  await page.getByTestId('kanban-card').first().waitFor();
  expect(await findFaults(page), 'board').toEqual([]);

  await openReport(page, 'Studio Dashboard');
  await page.getByRole('button', { name: /^Open Projects/ }).waitFor();
  expect(await findFaults(page), 'dashboard').toEqual([]);
});

test('the other views have names and roles for screen readers', async ({ page, signIn }) => {
  await signIn(page);
  await openSolution(page);
  await gridRows(page).first().waitFor();
  await openReport(page, 'By Status');
  await page.getByTestId('grid-group').first().waitFor();
  expect(await findFaults(page), 'grouped table').toEqual([]);

  await openReportList(page);
  await page.getByText('Planning').click();
  await page.getByText('Project Calendar').click();
  await page
    .getByTestId(/^calendar-day-/)
    .first()
    .waitFor();
  expect(await findFaults(page), 'calendar').toEqual([]);

  await chooseTable(page, 'Clients');
  // Waits until the new table is shown, so that the list opened next holds the reports of Clients
  // and not those of Projects.
  await expect(page.getByTestId('report-header-titleAll Clients')).toBeVisible();
  await openReportList(page);
  await page.getByText('Client Map', { exact: true }).click();
  await page.getByTestId('map-cluster').first().waitFor();
  expect(await findFaults(page), 'map').toEqual([]);
});

test('the screens around the solutions have names and roles for screen readers', async ({
  page,
  platform,
  signIn,
}) => {
  // Opened without signing in, as the sign-in screen can be checked only before there is a
  // session.
  await page.goto(platform.url);
  await page.getByTestId('email-input').waitFor();
  expect(await findFaults(page), 'sign-in').toEqual([]);

  await signIn(page);
  for (const [tab, item] of [
    ['My Work', 'my-work-item'],
    ['Notifications', 'notification'],
  ] as const) {
    await page.getByRole('tab', { name: tab }).click();
    // The explanation is checked as a screen of its own before it is closed. The list under it
    // gets a second check, labelled with the tab's name.
    await page.getByText('Got it').waitFor();
    expect(await findFaults(page), `explanation of ${tab}`).toEqual([]);
    await closeExplanation(page);
    await page.getByTestId(item).first().waitFor();
    expect(await findFaults(page), tab).toEqual([]);
  }

  await page.getByRole('tab', { name: 'More' }).click();
  await page.getByTestId('solutions-more-header').click();
  await page.getByTestId('user-profile.items.personal-info').waitFor();
  expect(await findFaults(page), 'own profile').toEqual([]);
  await page.getByTestId('navigation-back').last().click();

  await page.getByText('Member Directory').click();
  await closeExplanation(page);
  await page.getByTestId('member').first().waitFor();
  expect(await findFaults(page), 'members').toEqual([]);
  await page.getByTestId('member').first().click();
  await page.getByTestId('user-profile-preview').waitFor();
  expect(await findFaults(page), 'profile of a member').toEqual([]);
});

test('a sheet that opens by keyboard stays open at the next "Enter"', async ({ page, signIn }) => {
  await signIn(page);
  await openSolution(page);
  await column(page, 'Status').waitFor();
  // Focus and "Enter" stand in for a click here, because the test is about how the sheet treats
  // the key that opened it.
  await page.getByRole('button', { name: 'Status' }).focus();
  await page.keyboard.press('Enter');
  const menu = page.getByTestId('column-menu');
  await expect(menu).toBeFocused();
  await page.waitForTimeout(600); // Sheets take no press on what is around them in their first half second.
  await page.keyboard.press('Enter');
  // If the second "Enter" had closed the sheet, this "Tab" could not land on its first button.
  await page.keyboard.press('Tab');
  await expect(menu.getByRole('button').first()).toBeFocused();
});

test('"Escape" answers a question with "Cancel"', async ({ page, signIn }) => {
  await signIn(page);
  await page.getByRole('tab', { name: 'More' }).click();
  await page.getByText('Logout', { exact: true }).click();
  const question = page.getByRole('alertdialog');
  await expect(question.getByRole('button', { name: 'Cancel' })).toBeFocused();
  await page.keyboard.press('Escape');
  await expect(question).toHaveCount(0);
  // The question also disappears when it is confirmed. That this entry is still there shows that
  // nobody was logged out.
  await expect(page.getByText('Logout', { exact: true })).toBeVisible();
});

test('the focus ring is whole on tabs and rows that fill their list', async ({ page, signIn }) => {
  await page.setViewportSize({ width: 1280, height: 800 });
  await signIn(page);
  for (const [tab, items] of [
    ['My Work', ['open', 'my-work-item']],
    ['Notifications', ['unread', 'notification']],
  ] as const) {
    await page.getByRole('tab', { name: tab }).click();
    await closeExplanation(page);
    for (const item of items) {
      const focused = page.getByTestId(item).first();
      // Polled as a whole: each attempt presses the key, sets the focus and measures again, so
      // focus lost to something else costs one attempt and not the test.
      const showRing = async () => {
        await page.keyboard.press('Tab'); // The ring shows only to those who use the keyboard.
        await focused.focus();
        return focused.evaluate(isRingWhole);
      };
      // The explanation that was closed may still take the focus back.
      await expect.poll(showRing, item).toBe(true);
    }
  }
});

test('cells have the number of their column, also when others are out of sight', async ({ page, signIn }) => {
  await signIn(page);
  await openSolution(page);
  const row = gridRows(page).first();
  await row.waitFor();
  await page.getByRole('grid').evaluate((grid) => grid.scroll({ left: 1500 }));
  // Waits until the scroll has taken effect. Once the first cell is no longer column 2, a cell's
  // position in the row says nothing about its column.
  await expect(row.getByRole('cell').first()).not.toHaveAttribute('aria-colindex', '2');
  const header = page.getByRole('columnheader', { name: 'Budget' });
  // Takes the number from the header and looks for the cell that carries the same one. A header
  // numbered 7 has to lead to a cell numbered 7, and the dollar sign shows that it holds a budget.
  const cell = row.locator(`[aria-colindex="${await header.getAttribute('aria-colindex')}"]`);
  await expect(cell).toContainText('$');
  // The row header is still present after scrolling sideways and keeps number 1.
  await expect(row.getByRole('rowheader')).toHaveAttribute('aria-colindex', '1');
});
