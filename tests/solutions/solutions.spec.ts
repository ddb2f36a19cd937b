/*
 * Plays through the life of solutions in a browser: opening, starring, dragging tables, retrying
 * after failures, the dark scheme, signing out and double presses. Each test signs in first and
 * then works through page locators, while platform.control prepares how the local platform answers
 * a coming request. Such a rule has to be set before the action that sends the request. Names,
 * counts and positions rest on the data that the platform starts with, so a change there has to be
 * followed here.
 */
import type { Locator, Page } from '@playwright/test';
import { TestMember } from '../../local-platform/test-controls/TestMember.ts';
import { chooseTable, closeExplanation, expect, finishLoading, test } from '../fixtures.ts';
import { colleagueAt } from '../live/helpers.ts';
import { findTable, watchChanges } from '../records/helpers.ts';

/**
 * A solution can be on the page more than once, and a click on several matches would throw. Checks
 * of the Recent and Favorites lists take the last match instead.
 */
const openSolution = (page: Page, name: string) => page.getByTestId(`solution-item${name}`).first().click();
const applications = (page: Page) => page.getByTestId('footer-application');
const title = (page: Page) => page.getByTestId('header-title');

/** The application names in the tab bar, from left to right. */
async function namesInStrip(page: Page): Promise<string[]> {
  // all() takes the buttons that are there at this moment and does not wait, so callers poll this
  // function until the order fits.
  const buttons = await applications(page).all();
  const placed = await Promise.all(
    buttons.map(async (button) => ({
      name: await button.innerText(),
      x: (await button.boundingBox())?.x ?? 0,
    })),
  );
  // The order in the document need not be the order on the screen. With x of 200, 0 and 100, the
  // second button comes first, then the third, then the first. A button without a box counts as 0.
  return placed.sort((a, b) => a.x - b.x).map(({ name }) => name);
}

test('a solution opens on the table and report that were used last', async ({ page, signIn }) => {
  await signIn(page);
  await openSolution(page, 'Client Projects');
  await expect(title(page)).toHaveText('Client Projects');
  await expect(page.getByText('Annual report').first()).toBeVisible();

  await chooseTable(page, 'Clients');
  await expect(page.getByText('All Clients')).toBeVisible();
  await page.getByTestId('navigation-back').last().click();
  await openSolution(page, 'Client Projects');
  await expect(page.getByText('All Clients')).toBeVisible();

  await page.getByTestId('navigation-back').last().click();
  await page.getByRole('tab', { name: 'Recent' }).click();
  await expect(page.getByTestId('solution-itemClient Projects').last()).toBeVisible();
});

test('a star puts a solution among the favorites, and it stays there', async ({ page, signIn, platform }) => {
  await signIn(page);
  // The third star has to belong to Office & Hiring, because the favorites are checked for that
  // name.
  await page.getByTestId('add-to-stared').nth(2).click();
  await page.getByRole('tab', { name: 'Favorites' }).click();
  const starred = page.getByTestId('solution-itemOffice & Hiring').last();
  await expect(starred).toBeVisible();

  // Loading the app afresh drops what the page held in memory. The locator is looked up again at
  // each use, so it also works in the new page.
  await page.goto(platform.url);
  await page.getByRole('tab', { name: 'Favorites' }).click();
  await expect(starred).toBeVisible();
});

test('a star that the platform refuses is taken back', async ({ page, signIn, platform }) => {
  await signIn(page);
  const star = page.getByTestId('add-to-stared').nth(2);
  // The refusal is held back for two seconds, so that the star can be seen pressed before the
  // answer comes. Without the delay, the next check could miss that state.
  await platform.control('next', { path: 'favorites/', method: 'POST', status: 500, times: 2, delay: 2000 });
  await star.click();
  await expect(star).toHaveAttribute('aria-pressed', 'true');
  await page.getByRole('alertdialog').getByRole('button').click();
  await expect(star).toHaveAttribute('aria-pressed', 'false');
});

test('the home tabs stay in place while searching and for the keyboard', async ({
  page,
  signIn,
  platform,
}) => {
  const colleague = await TestMember.signedIn(platform);
  // Four more solutions lengthen the list, as the tabs could hardly leave the view of a page too
  // short to scroll.
  for (let count = 1; count <= 4; count += 1) await colleague.rest('POST', 'solutions/', {});
  await signIn(page);
  const tab = (name: string) => page.getByRole('tab', { name });
  await page.getByRole('button', { name: 'Search' }).click();
  await expect(page.getByTestId('search-input')).toBeFocused();
  await tab('Favorites').click();
  await expect(tab('Favorites')).toBeInViewport({ ratio: 1 });
  await expect(page.getByTestId('search-input')).toHaveCount(0);

  await tab('All').click();
  // Moving the focus with the Tab key makes the browser scroll to the focused element, which must
  // not push the home tabs even partly out of view.
  await page.getByText('Add New Solution').first().focus();
  await page.keyboard.press('Tab');
  await page.keyboard.press('Tab');
  await expect(tab('All')).toBeInViewport({ ratio: 1 });
  await expect(page.getByRole('tab', { name: 'Recent' })).toBeInViewport({ ratio: 1 });
});

test('a table is dragged to another place, for everybody', async ({ page, signIn }) => {
  await signIn(page);
  await openSolution(page, 'Client Projects');
  await expect(applications(page)).toHaveCount(3);
  await chooseTable(page, 'Tasks');
  // The strip becomes sortable after the records are shown: each name then gets a place of its own.
  const strip = page.getByRole('tablist').filter({ has: applications(page) });
  await strip.locator('[style*="position: absolute"]').first().waitFor();
  const first = (await applications(page).first().boundingBox())!;
  const last = (await applications(page).last().boundingBox())!;
  const y = first.y + first.height / 2;
  await page.mouse.move(first.x + 20, y);
  await page.mouse.down();
  // Dragging starts with a long press.
  await page.waitForTimeout(500);
  // A short move comes first, then a long one to the right edge of the last name, both with steps
  // in between instead of one jump. The first name goes to the end: Projects, Tasks, Clients
  // becomes Tasks, Clients, Projects.
  await page.mouse.move(first.x + 60, y, { steps: 4 });
  await page.mouse.move(last.x + last.width, y, { steps: 12 });
  // Waiting begins before the button is released, or a quick answer could pass unnoticed.
  const isSaved = page.waitForResponse((response) => response.url().includes('applications/sort/'));
  await page.mouse.up();
  await isSaved;
  await expect.poll(() => namesInStrip(page)).toEqual(['Tasks', 'Clients', 'Projects']);
  await expect(page.getByRole('tab', { name: 'Tasks', selected: true })).toBeVisible();

  await page.getByTestId('navigation-back').last().click();
  await openSolution(page, 'Client Projects');
  await expect.poll(() => namesInStrip(page)).toEqual(['Tasks', 'Clients', 'Projects']);
});

test('a starred report is pinned, and opens on its own table', async ({ page, signIn }) => {
  await signIn(page);
  await openSolution(page, 'Client Projects');
  await chooseTable(page, 'Clients');
  await expect(page.getByText('All Clients')).toBeVisible();
  await page.getByTestId('navigation-back').last().click();

  await page.getByRole('tab', { name: 'Starred' }).click();
  await closeExplanation(page);
  await page.getByTestId('Project Board Starred').click();
  await page.getByTestId('pin-unpin-starred').click();
  await page.getByTestId('Project Board Starred').click();
  await expect(page.getByText('Unpin Item')).toBeVisible();
  // A corner of the backdrop is pressed because its middle could be covered by the menu.
  await page.getByTestId('modal-backdrop').click({ position: { x: 10, y: 10 } });

  // Clients was the last table used in this solution, so the starred report has to win over that
  // memory and bring up Projects.
  await page.getByTestId('stared-itemBy Status').click();
  await expect(page.getByTestId('report-header-titleBy Status')).toBeVisible();
  await expect(applications(page).getByText('Projects')).toBeVisible();
});

test('failed requests can be retried', async ({ page, platform, signIn }) => {
  await signIn(page);
  const closeAlert = () => page.getByRole('alertdialog').getByRole('button').click();
  const tryAgain = page.getByRole('button', { name: 'Try again' });
  await platform.control('next', { path: 'records-for-report', status: 500 });
  await openSolution(page, 'Client Projects');
  await closeAlert();
  await tryAgain.click();
  await expect(page.getByText('Annual report').first()).toBeVisible();

  await platform.control('next', { path: 'reports/?application', status: 500 });
  await chooseTable(page, 'Clients');
  await closeAlert();
  // They are those of a view of the table before.
  await expect(page.getByTestId('header-settings-button')).toHaveCount(0);
  await tryAgain.click();
  await expect(page.getByText('All Clients')).toBeVisible();

  await platform.control('next', { path: 'records-for-report', status: 500 });
  await page.getByTestId('footer-application-menu').click();
  await page.getByTestId('application-Tasks').click();
  await closeAlert();
  await tryAgain.click();
  await expect(page.getByText('All Tasks')).toBeVisible();

  await platform.control('next', { path: '/solutions/?', status: 500 });
  await page.goto(platform.url);
  await closeAlert();
  // The list also comes back by itself, as soon as the live connection is open.
  await expect(async () => {
    if (await tryAgain.isVisible()) await tryAgain.click();
    // The wait is kept short so that a failed attempt ends soon and the next one looks for the
    // button again.
    await expect(page.getByTestId('solution-itemClient Projects').first()).toBeVisible({ timeout: 2000 });
  }).toPass();
});

test('lists that did not load say so, and load again', async ({ page, platform, signIn }) => {
  await signIn(page);
  const closeAlert = () => page.getByRole('alertdialog').getByRole('button').click();
  const tryAgain = page.getByRole('button', { name: 'Try again' });

  await platform.control('next', { path: 'recently-accessed/?', status: 500 });
  await page.getByRole('tab', { name: 'Recent' }).click();
  await closeAlert();
  // An empty list and a failed one must differ: saying that there are no recent solutions would be
  // untrue here.
  await expect(page.getByText('any recent solutions')).toHaveCount(0);
  await tryAgain.click();
  await expect(page.getByTestId('solution-itemClient Projects').last()).toBeVisible();

  await platform.control('next', { path: 'solutiontemplates/', status: 500 });
  await page.getByTestId('add-solution-icon').click();
  await page.getByText('Start with Template').click();
  await closeAlert();
  await expect(page.getByText('No matching results were found')).toHaveCount(0);
  await tryAgain.click();
  await expect(page.getByTestId('template-Product Roadmap')).toBeVisible();
  await page.goto(platform.url);

  await platform.control('next', { path: 'favorites/entities', status: 500 });
  await page.getByRole('tab', { name: 'Starred' }).click();
  await closeAlert();
  await closeExplanation(page);
  await tryAgain.click();
  await expect(page.getByTestId('stared-itemBy Status')).toBeVisible();
});

test('a solution opens although its last used table was moved or deleted', async ({
  page,
  platform,
  signIn,
}) => {
  await signIn(page);
  const { send, solution } = await colleagueAt(platform.url);
  const { id: office } = await solution('Office & Hiring');
  // Each row is one turn. Tasks is moved by a POST to its own address with move/ at the end, while
  // Clients, whose action is empty, is deleted at the bare address. Both were the last table used,
  // so the solution has to fall back to Annual report.
  for (const [name, view, method, action, body] of [
    ['Tasks', 'All Tasks', 'POST', 'move/', { solution: office }],
    ['Clients', 'All Clients', 'DELETE', '', undefined],
  ] as const) {
    await openSolution(page, 'Client Projects');
    await chooseTable(page, name);
    await expect(page.getByText(view)).toBeVisible();
    await page.getByTestId('navigation-back').last().click();
    const { id } = await findTable(platform.url, name);
    await send(method, `applications/${id}/${action}`, body);
    await openSolution(page, 'Client Projects');
    await expect(page.getByText('Annual report').first()).toBeVisible();
    await page.getByTestId('navigation-back').last().click();
  }
});

test('the app follows the device into the dark', async ({ page, signIn }) => {
  // The start is fixed to light, as the machine that runs the test may prefer dark.
  await page.emulateMedia({ colorScheme: 'light' });
  await signIn(page);
  const ground = () =>
    page.evaluate(() => getComputedStyle(document.querySelector('[role=tablist]')!).backgroundColor);
  const light = await ground();
  await page.emulateMedia({ colorScheme: 'dark' });
  // Only a change of colour is asked for, not a certain colour, and it may come a moment later.
  await expect.poll(ground).not.toBe(light);
});

test('signing out asks first, and leads to the sign-in form', async ({ page, signIn }) => {
  await signIn(page);
  await page.getByRole('tab', { name: 'More' }).click();
  await expect(page.getByTestId('solutions-more-link')).toHaveCount(9);
  await page.getByText('Logout').click();
  // The first press only brings up the question. The last match is its button, in case the entry
  // behind it has the same role and name.
  await page.getByRole('button', { name: 'Logout' }).last().click();
  await expect(page.getByTestId('email-input')).toBeVisible();
});

test('a second press before the first shows creates nothing twice', async ({ page, signIn }) => {
  await signIn(page);
  await openSolution(page, 'Client Projects');
  await expect(page.getByText('Annual report').first()).toBeVisible();
  await finishLoading(page);
  // Both clicks run in one turn of the page's script, so no promise or timer of the app gets in
  // between. Two clicks by Playwright would be separate round trips, and the button could be gone
  // before the second.
  const pressTwice = (button: Locator) =>
    button.evaluate((element: HTMLElement) => {
      element.click();
      element.click();
    });
  // Watching has to start before the press, and the list is read only after loading is done, so
  // that a late second request is counted too.
  const expectOne = async (created: unknown[]) => {
    await finishLoading(page);
    expect(created).toHaveLength(1);
  };

  await page.getByTestId('grid-report-dropdown').click();
  await page.getByText('Create New View').click();
  const views = watchChanges(page, '/api/v1/reports/');
  await pressTwice(page.getByTestId('new-report-grid'));
  await expect(page.getByTestId('grid-report-dropdown')).toHaveText('Grid View Report');
  await expectOne(views);

  const tables = watchChanges(page, '/api/v1/applications/');
  await pressTwice(page.getByTestId('add-application-icon'));
  await expect(applications(page)).toHaveCount(4);
  await expectOne(tables);
});
