/*
 * Tests the editors for filter, sorting, grouping, highlighting and view type. A test typically
 * opens an editor with openSetting, changes it and leaves through close(), which confirms the
 * editor and then the settings list. The outcome is checked in the page, in a second browser
 * session of a colleague, or in the stored settings that getSettings returns. Choices in sheets go
 * through choose(), which also checks on each use that Escape does not discard a pending choice.
 */
import type { Browser, Page } from '@playwright/test';
import { chooseTable, expect, holdAnswer, openSolution, test } from '../fixtures.ts';
import { gridRows, openSetting, openTable, workOn } from './helpers.ts';

const REPORT = 'All Tasks';
/**
 * An editor can lie over the settings list, each with its own confirm button, so the last one in
 * the page is taken.
 */
const confirm = (page: Page) => page.getByTestId('right-button-wrapper').last().click();
const add = (page: Page, name: string) => page.getByTestId(`${name}.add-button`);

/** Closes the editor and the view settings. */
async function close(page: Page) {
  // The order matters: without waiting for the list in between, the second click could still hit
  // the editor's button. Waiting for the list to go leaves the grid free for what follows.
  await confirm(page);
  await page.getByTestId('Settings list').waitFor();
  await confirm(page);
  await page.getByTestId('Settings list').waitFor({ state: 'detached' });
}

/**
 * Picks a radio by its exact name, presses Escape, cancels the question that this raises, and only
 * then confirms. The sheet must therefore hold a real change: if no question came up, the helper
 * would wait for the dialog until it timed out.
 */
async function choose(page: Page, testID: string, name: string) {
  const sheet = page.getByTestId(testID);
  const choice = sheet.getByRole('radio', { name, exact: true });
  await choice.click();
  // Not dropped without a question.
  await page.keyboard.press('Escape');
  await page.getByRole('alertdialog').getByRole('button', { name: 'Cancel' }).click();
  await expect(choice).toBeChecked();
  await sheet.getByTestId('right-button-wrapper').click();
  await sheet.waitFor({ state: 'detached' });
}

const chooseField = (page: Page, name: string) => choose(page, 'change-field-modal', name);
const chooseValue = (page: Page, name: string) => choose(page, 'select-input-modal', name);

/** A colleague who has the same report open in a browser. */
async function openColleague(browser: Browser, signIn: (page: Page, email: string) => Promise<void>) {
  // browser.newPage opens a context of its own with separate cookies, so both users can be signed
  // in at once.
  const page = await browser.newPage();
  await signIn(page, 'priya.raman@kavroplenx.test');
  await openTable(page, 'Tasks');
  return page;
}

test('a filter with a group applies for everybody', async ({ browser, page, platform, signIn }) => {
  // Set up before signing in, since the request can go out as soon as the app loads. The returned
  // function releases the answer.
  const sendFieldTypes = await holdAnswer(page, '**/fields-registry/');
  await signIn(page);
  await openTable(page, 'Tasks');
  const colleague = await openColleague(browser, signIn);

  await openSetting(page, 'Filter');
  // Nobody knows yet how fields can be compared.
  await expect(page.getByTestId('right-button-wrapper').last()).toBeDisabled();
  sendFieldTypes();
  await page.getByTestId('text-input').fill('sitemap');
  await page.getByTestId('comparison-button').click();
  await choose(page, 'change-comparison-modal', 'contains');
  // Another comparison empties the value.
  await expect(page.getByTestId('text-input')).toHaveValue('');
  await page.getByTestId('text-input').fill('sitemap');
  // The same comparison or field again does not.
  for (const [button, sheet] of [
    ['comparison-button', 'change-comparison-modal'],
    ['select-item', 'change-field-modal'],
  ] as const) {
    // Confirms the sheet directly instead of using choose(), because nothing is changed here.
    await page.getByTestId(button).click();
    await page.getByTestId(sheet).getByTestId('right-button-wrapper').click();
    await page.getByTestId(sheet).waitFor({ state: 'detached' });
    await expect(page.getByTestId('text-input')).toHaveValue('sitemap');
  }
  await add(page, 'Add Filter Group').click();
  for (const status of ['Backlog', 'Complete']) {
    // A new group already has one condition, which the first pass fills in; only the second pass
    // has to add another. The first 'Add filter' button is the group's, and last() below then
    // finds the newest condition.
    if (status === 'Complete') await add(page, 'Add filter').first().click();
    await page.getByTestId('select-item').last().click();
    await chooseField(page, 'Status');
    await page.getByTestId('value-button').last().click();
    await chooseValue(page, status);
  }
  await close(page);

  const api = await workOn(platform.url, 'Tasks');
  // Works out the expected number from the records themselves, with the same logic as the filter:
  // the title matches and the status is one of two.
  const count = (await api.getRecords()).filter(
    ({ title, status }) => title.includes('sitemap') && ['backlog', 'complete'].includes(status.value),
  ).length;
  // With 0 expected rows, a grid that had not loaded would pass as well.
  expect(count).toBeGreaterThan(0);
  await expect(gridRows(page)).toHaveCount(count);
  await expect(gridRows(colleague)).toHaveCount(count);
  const condition = (field: string, comparison: string, value: unknown) => ({ field, comparison, value });
  // toMatchObject ignores extra properties but compares arrays in full length. The test never
  // picks the group's 'or', so that is what a new group starts with.
  expect(await api.getSettings(REPORT)).toMatchObject({
    filterWindow: {
      new_filters: {
        operator: 'and',
        conditions: [
          condition('title', 'contains', 'sitemap'),
          {
            is_group: true,
            operator: 'or',
            conditions: [condition('status', 'is', 'backlog'), condition('status', 'is', 'complete')],
          },
        ],
      },
    },
  });
});

test('a text that is no duration or number is not saved as an empty condition', async ({
  page,
  platform,
  signIn,
}) => {
  const api = await workOn(platform.url, 'Tasks');
  // Another client can have stored it.
  const stored = { field: 'estimate', comparison: 'is_greater_than', value: 'soon' };
  const new_filters = { operator: 'and', conditions: [stored] };
  // Stored before the page signs in, so the editor opens with a value that it could not have
  // accepted itself.
  await api.changeReport(REPORT, { state: { filterWindow: { new_filters } } });
  await signIn(page);
  await openTable(page, 'Tasks');
  await openSetting(page, 'Filter');
  const input = page.getByTestId('text-input');
  const done = page.getByTestId('right-button-wrapper').last();
  const message = page.getByText('Entries are entered using natural language', { exact: false });
  await expect(input).toHaveValue('soon');
  await expect(message).toBeVisible();
  await expect(done).toBeDisabled();

  // Zero with a unit is a valid duration and must not be taken for an empty value.
  await input.fill('0h');
  await expect(done).toBeEnabled();
  // Without a unit, 90 is refused at once, but the explanation stays hidden during typing and
  // appears when the input loses focus.
  await input.fill('90');
  await expect(done).toBeDisabled();
  await expect(message).toBeHidden();
  await input.blur();
  await expect(message).toBeVisible();

  await input.fill('10h');
  await expect(done).toBeEnabled();
  await close(page);
  // The duration is stored in seconds: 10 × 3,600 = 36,000.
  const conditions = [{ comparison: 'is_greater_than', value: 36_000 }];
  expect(await api.getSettings(REPORT)).toMatchObject({ filterWindow: { new_filters: { conditions } } });
});

test('sort rules apply for everybody, and keep those that a colleague adds meanwhile', async ({
  browser,
  page,
  platform,
  signIn,
}) => {
  await signIn(page);
  await openTable(page, 'Tasks');
  const colleague = await openColleague(browser, signIn);
  const api = await workOn(platform.url, 'Tasks');
  // The title that sorts last has to come first under 'Z → A'.
  const last = (await api.getRecords())
    .map(({ title }) => title)
    .sort()
    .at(-1)!;

  await openSetting(page, 'Sort');
  await page.getByTestId('remove-option').click();
  await add(page, 'Add sort').click();
  await page.getByTestId('sort-field-button').click();
  await chooseField(page, 'Task');
  await page.getByRole('radio', { name: 'Z → A' }).click();
  const byDate = { field: 'due_date', direction: 'asc' };
  const byPriority = { field: 'priority', direction: 'asc' };
  // Saved while the editor is still open, and with byDate still in it. Closing must merge the two:
  // the removal of byDate holds, the title rule comes first, and the byPriority rule that was
  // added meanwhile is kept.
  await api.changeReport(REPORT, { state: { sortWindow: { sort: [byDate, byPriority] } } });
  await close(page);

  await expect(gridRows(page).first()).toContainText(last);
  await expect(gridRows(colleague).first()).toContainText(last);
  expect(await api.getSettings(REPORT)).toMatchObject({
    sortWindow: { sort: [{ field: 'title', direction: 'desc' }, byPriority] },
  });
});

test('a look at the group editor does not group the report; a changed suggestion does', async ({
  page,
  platform,
  signIn,
}) => {
  await signIn(page);
  await openTable(page, 'Tasks');
  const api = await workOn(platform.url, 'Tasks');
  // A report that was never grouped may have no groupbyWindow, which counts as no groups.
  const getGroups = async () => (await api.getSettings(REPORT)).groupbyWindow?.group ?? [];

  await openSetting(page, 'Group');
  await close(page);
  // The absence of a save cannot be awaited, so a fixed pause gives a mistaken one time to arrive.
  await page.waitForTimeout(500);
  expect(await getGroups()).toEqual([]);

  await openSetting(page, 'Group');
  // Only the direction is touched. The field 'title' comes from the editor's suggestion and is
  // saved along with it.
  await page.getByRole('radio', { name: 'Z → A' }).click();
  await close(page);
  // Polled because saving may finish after the settings have closed.
  await expect.poll(getGroups).toEqual([{ field: 'title', direction: 'desc' }]);
});

test('a highlighting rule colours its records for everybody; an unfinished one is not saved', async ({
  browser,
  page,
  platform,
  signIn,
}) => {
  await signIn(page);
  await openTable(page, 'Tasks');
  const colleague = await openColleague(browser, signIn);
  const api = await workOn(platform.url, 'Tasks');
  const highlighted = (viewer: Page) => gridRows(viewer).locator('[data-testid^="grid-record-#"]');

  await openSetting(page, 'Spotlight');
  await add(page, 'Add condition').click();
  // Changes the operator but chooses no field, so the rule stays unfinished and closing must leave
  // the stored list empty.
  await page.getByTestId('segment-control').getByText('or').click();
  await close(page);
  await expect(highlighted(page)).toHaveCount(0);
  expect(await api.getSettings(REPORT)).toMatchObject({ spotlightWindow: { spotlights: [] } });

  await openSetting(page, 'Spotlight');
  await page.getByTestId('select-item').click();
  await chooseField(page, 'Status');
  await page.getByTestId('value-button').click();
  await chooseValue(page, 'Complete');
  await expect(page.getByTestId('spotlight-title')).toHaveText('Where Status is Complete');
  await close(page);

  for (const viewer of [page, colleague]) {
    const rows = gridRows(viewer);
    // count() below reads the rows once without retrying, so the highlighting has to have arrived
    // before it is called.
    await expect(highlighted(viewer).first()).toBeVisible();
    const complete = rows.filter({ hasText: 'Complete' });
    await expect(highlighted(viewer)).toHaveCount(await complete.count());
  }
  // The label 'Complete' is stored as the value 'complete', together with the type of the field.
  const condition = { field: 'status', field_type: 'statusfield', comparison: 'is', value: 'complete' };
  expect(await api.getSettings(REPORT)).toMatchObject({
    spotlightWindow: { spotlights: [{ type: 'record', filter: { operator: 'and', fields: [condition] } }] },
  });
});

test('the filter opens for a report with a field of a name that every object has', async ({
  page,
  platform,
  signIn,
}) => {
  // changeReport is taken off its object, so it has to work without this.
  const { changeReport } = await workOn(platform.url, 'Tasks');
  // Every plain object inherits 'constructor', so looking up a field by that name in one yields a
  // function instead of undefined.
  await changeReport(REPORT, {
    state: { fieldsWindow: { visibleFields: ['title', 'constructor', 'status'] } },
  });
  await signIn(page);
  await openTable(page, 'Tasks');
  await openSetting(page, 'Filter');
  await expect(page.getByTestId('text-input')).toBeVisible();
});

test('a view of a kind that only a newer platform knows can be given another one', async ({
  page,
  platform,
  signIn,
}) => {
  const tasks = await workOn(platform.url, 'Tasks');
  await tasks.changeReport(REPORT, { view_mode: 'gantt' });
  // A phone-sized window, set before signing in so that the app starts with it.
  await page.setViewportSize({ width: 390, height: 844 });
  await signIn(page);
  await openSolution(page);
  await chooseTable(page, 'Tasks');
  await expect(page.getByText('Gantt views are not available on mobile.')).toBeVisible();
  await page.getByTestId('header-settings-button').last().click();
  const settings = page.getByTestId('Settings list');
  await expect(settings).toContainText('Gantt');
  await settings.getByText('Change View Type').click();
  await page.getByText('Grid', { exact: true }).click();
  // Grid rows appear only if the unknown kind of view was really replaced.
  await gridRows(page).first().waitFor();
});
