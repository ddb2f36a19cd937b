/*
 * Tests a table's reports in the browser: finding records, scrolling, grouping, renaming, card
 * display, and what is shown while records load or fail to load. The shared beforeEach signs in
 * and opens the Tasks table, so a test starts from there. Several tests work from two sides: the
 * page under test, and a colleague from workOn who changes reports or records at platform.url,
 * which the page then has to show. Requests are steered in the browser with page.route or at the
 * platform with platform.control('next', ...); both must be set up before the action that sends
 * the request.
 */
import { chooseTable, expect, loseAnswer, test } from '../fixtures.ts';
import { recordForm, watchChanges } from '../records/helpers.ts';
import { gridRows, openReport, openReportList, openTable, watchRenders, workOn } from './helpers.ts';

test.beforeEach(async ({ page, signIn }) => {
  await signIn(page);
  await openTable(page, 'Tasks');
});

test('finds records by what their fields hold', async ({ page }) => {
  await page.getByTestId('solution-find-container').click();
  // The capitals matter: toContainText below compares case, so a match must be found regardless of
  // case and still be shown in its own spelling.
  await page.getByTestId('search-input').fill('SITEMAP');
  // Counts the rows without the word, which is also 0 for an empty grid. The find-match check on
  // the next line rules that out.
  await expect(gridRows(page).filter({ hasNotText: 'sitemap' })).toHaveCount(0);
  await expect(page.getByTestId('find-match').first()).toContainText('sitemap');
  await page.getByTestId('search-input').fill('nothing holds this');
  await expect(page.getByText('No Matching Records')).toBeVisible();
  await page.getByTestId('find-done').click();
  await expect(gridRows(page).filter({ hasNotText: 'sitemap' })).not.toHaveCount(0);

  await page.getByTestId('solution-find-container').click();
  // The keys go to whatever has focus, unlike fill, which picks its own target. After Escape the
  // focus has to be back on the button that opened the search.
  await page.keyboard.type('nothing');
  await page.keyboard.press('Escape');
  await expect(page.getByTestId('search-input')).toHaveCount(0);
  await expect(page.getByTestId('solution-find-container')).toBeFocused();
});

test('a filter that matches nothing does not say that the table is empty', async ({ page, platform }) => {
  const colleague = await workOn(platform.url, 'Tasks');
  const conditions = [{ field: 'title', comparison: 'is', value: 'nothing has this title' }];
  const state = { filterWindow: { new_filters: { operator: 'and', conditions } } };
  await colleague.changeReport('All Tasks', { state });
  await expect(page.getByText('No Matching Records')).toBeVisible();
  // A count of 0 passes at once, so this check is meaningful only after the other message has
  // appeared and the filter is known to have arrived.
  await expect(page.getByText('No Records', { exact: true })).toHaveCount(0);
});

test('renders the columns that the grid is scrolled to, and the first ones again in another view', async ({
  page,
}) => {
  const firstRow = gridRows(page).first();
  // A count of 0 means that the cell is not in the page at all, not merely outside the visible
  // part. Scrolling the icon into view is what makes its column render.
  await expect(firstRow.getByText('33 %')).toHaveCount(0);
  await page.getByTestId('grid-new-record-icon').scrollIntoViewIfNeeded();
  await expect(firstRow.getByText('33 %')).toBeInViewport();
  await openReportList(page);
  await page.getByText('Open Tasks by Person').click();
  await expect(firstRow.getByText('Backlog')).toBeInViewport();
});

test('expands and collapses groups, also after a reload, without loading the records again', async ({
  page,
}) => {
  // Watching starts before the report is opened and the result is read on the last line, so it
  // covers the switch, the collapsing and the reload.
  const loads = watchChanges(page, 'records-for-report-switch');
  await openReportList(page);
  await page.getByText('Open Tasks by Person').click();
  const alex = page.getByTestId('grid-group').filter({ hasText: 'Alex Morgan' });
  await expect(alex).toHaveAttribute('aria-expanded', 'true');
  // Registered before the click, because an answer that came earlier would be missed. It is
  // awaited before the reload, which could otherwise cut off the saving of the collapsed group.
  const saved = page.waitForResponse((response) => response.request().method() === 'PATCH');
  await alex.click();
  await expect(alex).toContainText(/\d+ records?/);
  await saved;
  await page.reload();
  await openTable(page, 'Tasks');
  await expect(alex).toHaveAttribute('aria-expanded', 'false');
  expect(loads).toEqual([]);
});

test('a report renamed by a colleague renders no cell again', async ({ page, platform }) => {
  const colleague = await workOn(platform.url, 'Tasks');
  const name = page.getByTestId('grid-report-dropdown');
  const countRenders = await watchRenders(page, '[data-testid=grid-row] *');
  // Off-screen rows are rendered after scrolling has stopped.
  await expect(async () => {
    // Repeats the half-second pause until countRenders reports 0, so that the rename starts from a
    // grid at rest and late rows are not blamed on it.
    await page.waitForTimeout(500);
    expect(await countRenders()).toBe(0);
  }).toPass();
  // The records are loaded again too, which does render them.
  await page.route('**/records-for-report-switch/', () => {});
  // The empty route handler above neither answers nor continues the request, so it stays pending
  // and no reloaded records can render cells before the count. The current label is read first
  // because changeReport finds the report by it.
  await colleague.changeReport((await name.textContent())!, { label: 'Renamed' });
  await expect(name).toContainText('Renamed');
  expect(await countRenders()).toBe(0);
});

test('creates, renames, stars, duplicates and deletes a report', async ({ page, platform }) => {
  const name = page.getByTestId('grid-report-dropdown');
  const inList = (label: string) => page.getByTestId(`report-${label}`);
  const menuOf = (label: string) => page.getByRole('button', { name: `View Menu: ${label}` });

  await openReportList(page);
  await page.getByText('Create New View').click();
  await page.getByTestId('new-report-grid').click();
  await expect(name).toContainText('Grid View Report');

  await openReportList(page);
  await menuOf('Grid View Report').click();
  // 'All Tasks' is the label of an existing report, so the name is refused until another one is
  // typed.
  await page.getByTestId('change-name-input').fill('All Tasks');
  await expect(page.getByText('Please enter a unique view name')).toBeVisible();
  await page.getByTestId('change-name-input').fill('This week');
  await page.getByTestId('edit-report-modal').getByTestId('right-button-wrapper').click();
  await expect(inList('This week')).toBeVisible();

  await menuOf('This week').click();
  // 'Next week' is typed but not saved. Duplicating therefore asks first: Cancel must keep the
  // typed text, and leaving without saving must drop it, which is why the copy is named 'This week
  // Copy' and not 'Next week Copy'.
  await page.getByTestId('change-name-input').fill('Next week');
  await page.getByTestId('duplicate-report').click();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Cancel' }).click();
  await expect(page.getByTestId('change-name-input')).toHaveValue('Next week');
  await page.getByTestId('duplicate-report').click();
  await page.getByRole('button', { name: 'Exit Without Saving' }).click();
  await page.getByTestId('duplicate-report-modal').getByTestId('right-button-wrapper').click();
  await expect(inList('This week Copy')).toBeVisible();

  await menuOf('This week Copy').click();
  await page.getByTestId('delete-report').click();
  // Set up before the deletion is confirmed. The pattern matches a path ending in a single report,
  // such as /reports/abc1/, but not /reports/ itself. The copy has to leave the list all the same.
  await loseAnswer(page, /\/reports\/\w+\/$/);
  await page.getByText('Delete View', { exact: true }).last().click();
  await expect(inList('This week Copy')).toHaveCount(0);

  await inList('This week').click();
  await expect(name).toContainText('This week');
  await page.getByTestId('header-menu-button').click();
  // The starred items are opened while the star is being saved.
  await platform.control('next', { path: 'user-favorites/add', delay: 3000 });
  await page.getByTestId('star-report').click();
  await expect(page.getByText('Remove from Starred')).toBeVisible();
  await page.getByTestId('right-button-wrapper').click();
  await openReportList(page);
  await expect(page.getByText('My Favorites')).toBeVisible();
  await page.keyboard.press('Escape');
  await page.getByTestId('navigation-back').last().click();
  await page.getByRole('tab', { name: 'Starred' }).click();
  await expect(page.getByTestId('stared-itemThis week')).toBeVisible();
});

test('a report that cannot be loaded says so and leaves no skeleton', async ({ page, platform }) => {
  // Applies to the next matching request, so it has to come before the report is opened.
  await platform.control('next', { path: 'records-for-report', status: 500 });
  await openReport(page, 'Open Tasks by Person');
  await expect(page.getByRole('alertdialog')).toBeVisible();
  await page.getByRole('alertdialog').getByRole('button').first().click();
  await expect(page.getByTestId('RectangleSkeletonPlaceholder')).toHaveCount(0);
});

test('another view of a loaded table is shown and edited while its records load again', async ({
  page,
  platform,
}) => {
  const colleague = await workOn(platform.url, 'Tasks');
  // The two records differ in priority so that the later filter on 'high' drops the first and
  // keeps the second.
  await colleague.addRecord({ title: 'Without priority' });
  await colleague.addRecord({ title: 'Old name', priority: 'high' });
  // The promise runs its function immediately, so answer is already the real resolve when the next
  // statement starts. Calling it opens the gate for the held response.
  let answer = () => {};
  const gate = new Promise<void>((resolve) => (answer = resolve));
  await page.route('**/records-for-report/', async (route) => {
    // The platform's answer is fetched first and held afterwards, so it can carry records from
    // before the edits below. The route pattern ends in 'records-for-report/' and thus lets the
    // records-for-report-switch request through.
    const response = await route.fetch();
    await gate;
    await route.fulfill({ response });
  });
  await openReport(page, 'Open Tasks by Person');
  const form = recordForm(page);
  await form.openRecord('Old name');
  await form.typeInto('Task', 'recordtitlefield-modal-input', 'New name');
  await form.save.click();
  const row = (title: string) => gridRows(page).and(page.getByLabel(title));
  await expect(row('New name')).toHaveCount(1);

  const conditions = [{ field: 'priority', comparison: 'is', value: 'high' }];
  const filterWindow = { opened: false, new_filters: { operator: 'and', conditions } };
  await colleague.changeReport('Open Tasks by Person', { state: { filterWindow } });
  // The gate is still closed here, so the page has to apply the colleague's filter to the records
  // it already has.
  await expect(row('Without priority')).toHaveCount(0);
  // The wait is registered before the gate opens. Once the held answer and the switch request are
  // through, neither the old title nor the filtered record may come back.
  const loaded = page.waitForResponse(/records-for-report-switch/);
  answer();
  await loaded;
  await expect(row('Without priority')).toHaveCount(0);
  await expect(row('New name')).toHaveCount(1);
});

test('the records of a table do not wait for the number of fields that can be added', async ({
  page,
  platform,
}) => {
  const path = 'available-fields-limits';
  await platform.control('next', { path, status: 500 });
  await chooseTable(page, 'Clients');
  await expect(gridRows(page).getByText('Fielding & Rowe')).toBeVisible();
  // Thirty seconds is far beyond the 5 seconds that expect waits by default, so the rows can
  // appear in time only if they do not depend on this request.
  await platform.control('next', { path, delay: 30_000 });
  await chooseTable(page, 'Projects');
  await expect(gridRows(page).getByText('Annual report')).toBeVisible();
});

test('cards: groups stay collapsed, and a card opens its record', async ({ page, platform }) => {
  const colleague = await workOn(platform.url, 'Tasks');
  await colleague.changeReport('Open Tasks by Person', { view_mode: 'card' });
  await page.reload();
  await openTable(page, 'Tasks');
  await openReportList(page);
  await page.getByText('Open Tasks by Person').click();
  const alex = page.getByTestId('card-collapse').filter({ hasText: 'Alex Morgan' });
  // As with the grid groups, the wait precedes the click and ends before the reload, so that the
  // collapsed state is stored by then.
  const saved = page.waitForResponse((response) => response.request().method() === 'PATCH');
  await alex.click();
  await expect(alex).toHaveAttribute('aria-expanded', 'false');
  await saved;
  await page.reload();
  await expect(alex).toHaveAttribute('aria-expanded', 'false');

  const card = page.getByTestId('card').first();
  // Read before the click, since the label is what the opened record is compared with.
  const title = (await card.getAttribute('aria-label'))!;
  await card.click();
  await expect(page.getByTestId('edit-record-modal')).toContainText(title);
});
