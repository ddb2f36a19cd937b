/*
 * Picks fields and colours in the sheets of a report and checks that the choice reaches both the
 * page and the stored settings. Each test starts signed in, in the Tasks table. What was stored is
 * read through the client that workOn returns, after the page has shown that saving is over. Where
 * a request is to be refused, platform.control is told so before the press that sends it.
 */
import { expect, test } from '../fixtures.ts';
import { gridRows, openReportList, openTable, workOn } from './helpers.ts';

test.use({ viewport: { width: 1180, height: 820 } });

test.beforeEach(async ({ page, signIn }) => {
  await signIn(page);
  await openTable(page, 'Tasks');
});

test('hides a field with its filter condition, but keeps those on fields that were not shown', async ({
  page,
  platform,
}) => {
  const colleague = await workOn(platform.url, 'Tasks');
  // One condition has to go and the other has to stay: priority is hidden below, while notes is on
  // a field that is not shown.
  const conditions = [
    { field: 'notes', comparison: 'is_not_empty', value: null },
    { field: 'priority', comparison: 'is', value: 'high' },
  ];
  const filterWindow = { opened: false, new_filters: { operator: 'and', conditions } };
  await colleague.changeReport('All Tasks', { state: { filterWindow } });

  await page.getByTestId('toolbar').getByText('Fields to Display').click();
  const field = (name: string) => page.getByTestId(`field-item${name}`);
  // The title stays.
  await field('Task').click({ force: true });
  // Also when a search leaves only this one in the list.
  const search = page.getByPlaceholder('Search all fields').last();
  await search.fill('priority');
  // Once Task is gone, the search has taken effect and Priority is pressed in the shortened list.
  await expect(field('Task')).toHaveCount(0);
  await field('Priority').click();
  await expect(page.getByTestId('available-fieldPriority')).toBeVisible();
  await search.fill('');
  await page.getByTestId('available-fieldFirst Created').click();

  // A refused request keeps the sheet open, with the choice.
  await platform.control('next', { path: 'reports/', status: 500 });
  // The first press gets the status 500, the dialog is closed, and the second press sends the same
  // choice again.
  await page.getByTestId('right-button-wrapper').click();
  await page.getByRole('alertdialog').getByRole('button').first().click();
  await page.getByTestId('right-button-wrapper').click();
  // The sheet has closed, so the settings read next are the saved ones.
  await expect(field('Task')).toHaveCount(0);

  const state = await colleague.getSettings('All Tasks');
  // The condition on notes is left over. The title is still first in spite of the press on it, and
  // the field that was added last is at the end.
  expect(state.filterWindow?.new_filters.conditions).toEqual([conditions[0]]);
  expect(state.fieldsWindow?.visibleFields).not.toContain('priority');
  expect(state.fieldsWindow?.visibleFields.at(0)).toBe('title');
  expect(state.fieldsWindow?.visibleFields.at(-1)).toBe('first_created');
  await expect(gridRows(page).first()).toBeVisible();
  await expect(page.getByTestId('toolbar').getByText('10', { exact: true })).toBeVisible();
});

test('a field that is dragged above the title becomes the first one after it', async ({ page }) => {
  await page.getByTestId('toolbar').getByText('Fields to Display').click();
  const fields = page.getByTestId(/^field-item/);
  const priority = page.getByTestId('field-itemPriority');
  // The list becomes sortable after it is shown: each field then gets a place of its own.
  await page.locator('[style*="position: absolute"]').filter({ has: priority }).last().waitFor();
  // Both places are measured before the mouse goes down, because the rows move during the drag.
  const box = (await priority.boundingBox())!;
  const title = (await fields.first().boundingBox())!;
  const x = box.x + 80;
  await page.mouse.move(x, box.y + box.height / 2);
  await page.mouse.down();
  // Dragging starts with a long press.
  await page.waitForTimeout(500);
  // The steps make the mouse pass through points in between, as a hand does: 4 for leaving the
  // row, then 12 up to 10 pixels above the title.
  await page.mouse.move(x, box.y - 10, { steps: 4 });
  await page.mouse.move(x, title.y - 10, { steps: 12 });
  await page.mouse.up();
  // Rows with an absolute position can stand in another order than in the document, so they are
  // sorted by their top edge.
  const getPlaces = () =>
    fields.evaluateAll((rows) =>
      rows
        .map((row) => ({ name: row.dataset.testid, top: row.getBoundingClientRect().top }))
        .toSorted((a, b) => a.top - b.top)
        .map(({ name }) => name),
    );
  // Rows may still be sliding after the drop, so the order is asked for until it fits.
  await expect
    .poll(async () => (await getPlaces()).slice(0, 2))
    .toEqual(['field-itemTask', 'field-itemPriority']);
});

test('creates a calendar with two date fields', async ({ page, platform }) => {
  await openReportList(page);
  await page.getByText('Create New View').click();
  await page.getByTestId('new-report-calendar').click();

  const done = page.getByTestId('right-button-wrapper').last();
  await page.getByTestId('selected-type').click();
  await page.getByRole('radio', { name: 'Due Date' }).click();
  await page.getByTestId('add-new-field').getByText('Add Another Field').click();
  // The second field was filled in without a choice, and it is another one than the first.
  await expect(page.getByTestId('selected-type')).toHaveText(['Due Date', 'First Created']);
  // The last button belongs to the second field. The first one keeps the colour it was given, as
  // the settings below show.
  await page.getByTestId('color-picker-button').last().click();
  await page.getByTestId('color-#883CD0').click();

  // Two presses, and a refused request: still one new report.
  await platform.control('next', { path: 'reports/', status: 500 });
  await done.click();
  await page.getByRole('alertdialog').getByRole('button').first().click();
  await done.dblclick();
  await expect(page.getByTestId('grid-report-dropdown')).toContainText('Calendar View Report');

  const colleague = await workOn(platform.url, 'Tasks');
  const { calendarFieldsWindow } = await colleague.getSettings('Calendar View Report');
  expect(calendarFieldsWindow?.fields).toEqual([
    { slug: 'due_date', color: { background: '#B7E3FB', font: '#2E3538' } },
    { slug: 'first_created', color: { background: '#883CD0', font: '#FFFFFF' } },
  ]);
  await openReportList(page);
  // The pattern is open at its end, so a second report whose name merely goes on after these words
  // would be counted too.
  await expect(page.getByTestId(/^report-Calendar View Report/)).toHaveCount(1);
});
