/*
 * Browser tests for what can be done from a column's menu: adding, changing, duplicating, sorting,
 * grouping, filtering, hiding and deleting. The usual path is openMenu, an entry in the menu, and
 * then the field sheet or another dialog. Results are checked in the page itself, in a colleague's
 * page that has a table open at the same time, or in the stored table and report settings. Several
 * tests arrange a refused or lost answer just before the press that sends the request, because
 * that arrangement has to be in place when the request leaves.
 */
import type { Page } from '@playwright/test';
import { expect, loseAnswer, test } from '../fixtures';
import { colleagueAt } from '../live/helpers';
import { findTable, openTable, recordForm, watchChanges } from '../records/helpers';
import { workOn } from '../reports/helpers';
import { column, fieldSheet, openRequests } from './helpers';

/**
 * Reads the headers as they are at this moment, without waiting. Callers read their own page once
 * the sheet or menu has closed, and poll the colleague's page, where the change arrives later.
 */
const columns = (page: Page) =>
  page.getByTestId('header-grid-title').getByRole('columnheader').allInnerTexts();

/**
 * The returned locator is not tied to one column: it finds whichever menu is open when it is used.
 * A test can therefore keep it while opening the menus of other columns.
 */
async function openMenu(page: Page, label: string) {
  await column(page, label).click();
  return page.getByTestId('column-menu');
}

/**
 * The colleague needs a browser context of their own, because pages of one context share cookies
 * and the second sign-in would replace the first. Both sign-ins run side by side to save time.
 */
async function openColleague(page: Page, signIn: (page: Page, email?: string) => Promise<void>) {
  const colleague = await (await page.context().browser()!.newContext()).newPage();
  await Promise.all([signIn(page), signIn(colleague, 'priya.raman@kavroplenx.test')]);
  return colleague;
}

test('a select field is added to the right of a column, for a colleague too', async ({ page, signIn }) => {
  const colleague = await openColleague(page, signIn);
  await Promise.all([openRequests(page), openRequests(colleague)]);
  await (await openMenu(page, 'Status')).getByText('Add Field to the Right').click();
  await page.getByTestId('field-previewSingle Select').click();
  // These helpers serve all three fields of this test, since locators are looked up anew at each
  // use.
  const { sheet, save, name } = fieldSheet(page);
  await name('Floor');
  await sheet.getByTestId('choice-label').fill('Ground');
  await save.click();
  await expect(sheet).toBeHidden();
  // Floor must land between Status and Urgency, not at the end. The colleague's page has to reach
  // the same order without a reload.
  const expected = ['Status', 'Floor', 'Urgency'];
  expect((await columns(page)).slice(0, 3)).toEqual(expected);
  await expect.poll(async () => (await columns(colleague)).slice(0, 3)).toEqual(expected);

  // After a change of mind, the next field is added where it belongs.
  await (await openMenu(page, 'Status')).getByText('Add Field to the Right').click();
  await page.getByTestId('field-types').getByText('Done').click();
  // This button adds a field at the end. The place to the right of Status, chosen before Done was
  // pressed, must be forgotten by now, so Remark has to be the last column.
  await page.getByTestId('grid-new-record-icon').click();
  await page.getByTestId('field-previewText').click();
  await name('Remark');
  await save.click();
  await expect(sheet).toBeHidden();
  expect((await columns(page)).at(-1)).toBe('Remark');

  // Columns that are added inside the new field have their own place.
  await (await openMenu(page, 'Status')).getByText('Add Field to the Right').click();
  await page.getByTestId('field-previewSub-Items').click();
  await name('Parts');
  await sheet.getByTestId('sub-items-options').click();
  await page.getByTestId('sub-items-add-column').click();
  await page.getByTestId('field-previewNumber').last().click();
  // The inner column has a sheet of its own on top of the outer one, and last() picks it. It must
  // be saved first, then the options closed, and only then the field Parts saved.
  await sheet.last().getByRole('button', { name: 'Save' }).click();
  await page.getByTestId('sub-item-options').getByText('Done').click();
  await save.click();
  await expect(sheet).toBeHidden();
  // Parts stands right after Status and pushes Floor to third place, so adding the inner column
  // did not use up or overwrite the position meant for Parts.
  expect((await columns(page)).slice(0, 3)).toEqual(['Status', 'Parts', 'Floor']);
});

test('another type for a field of a linked table leaves the table behind the form alone', async ({
  page,
  platform,
  signIn,
}) => {
  const colleague = await openColleague(page, signIn);
  await Promise.all([openTable(page, 'Projects'), openTable(colleague, 'Projects')]);
  const form = recordForm(page);
  await form.openRecord('Annual report');
  await form.fields.getByTestId('linked-record-compact-card').first().click();
  // Two forms are open now: the project, and above it the record it links to. From here last()
  // means the upper one, and Projects is the table behind the form.
  await expect(page.getByTestId('edit-record-modal')).toHaveCount(2);
  // Recording starts before anything is changed, so that the list holds each change_field request
  // this page sends from here on.
  const changes = watchChanges(page, 'change_field');

  await page.getByTestId('edit-record-menu').last().click();
  await page.getByText('Modify Fields').last().click();
  // Both tables have a field with this slug.
  await page.getByTestId('modify-fields').getByText('Priority').click();
  const { sheet, save } = fieldSheet(page);
  await sheet.getByTestId('field-type-dropdown').click();
  await page.getByRole('radio', { name: 'Multiple Select' }).click();
  await page.keyboard.press('Escape');
  // The new type alone is a change: without a question it would be lost.
  await page.getByRole('alertdialog').getByRole('button', { name: 'Cancel' }).click();
  await save.click();
  await expect(sheet).toBeHidden();

  // Matching against an array also compares its length, so exactly one change was sent.
  expect(changes).toMatchObject([{ slug: 'priority', field_type: 'multipleselectfield' }]);
  // Looks up the same slug in either table by the table's name. A change applied by slug alone
  // could hit Projects, so both are read: Tasks has the new type and Projects keeps the old one.
  const typeIn = async (name: string) => (await findTable(platform.url, name)).getField('priority');
  expect(await typeIn('Tasks')).toMatchObject({ field_type: 'multipleselectfield' });
  expect(await typeIn('Projects')).toMatchObject({ field_type: 'singleselectfield' });
  await expect(column(colleague, 'Priority')).toBeVisible();
});

test('a default value that is still being typed is not dropped without a question', async ({
  page,
  signIn,
}) => {
  await signIn(page);
  await openTable(page, 'Tasks');
  await (await openMenu(page, 'Estimate')).getByTestId('column-modify').click();
  await fieldSheet(page).sheet.getByRole('tab', { name: 'Defaults' }).click();
  const input = page.getByTestId('duration-default-input');
  // Escape comes while the input still has the focus, so the text has not been taken over by
  // leaving the field. The sheet must count it as a change and ask. After Cancel the 5 hours are
  // kept, now written out in full.
  await input.fill('5h');
  await page.keyboard.press('Escape');
  await page.getByRole('alertdialog').getByRole('button', { name: 'Cancel' }).click();
  await expect(input).toHaveValue('5 hrs 0 mins');
});

test('phone numbers stay readable when a colleague makes their column a text', async ({
  page,
  platform,
  signIn,
}) => {
  await signIn(page);
  await openTable(page, 'Clients');
  const { openRecord, fields } = recordForm(page);
  await openRecord('Olive & Thyme');
  // The pattern includes the spaces between the groups of digits, so a number shown as one
  // unbroken row of digits would not match.
  const number = fields.getByText(/^\+1 503 555 02\d\d$/);
  await expect(number).toBeVisible();

  const { send, table } = await colleagueAt(platform.url);
  const { id } = await table('Clients');
  const phone = (await findTable(platform.url, 'Clients')).getField('phone');
  // The colleague sends the whole field with another type and empty params, so nothing in the
  // field's settings says any longer that its values are phone numbers.
  await send('PUT', `applications/${id}/change_field/`, { ...phone, field_type: 'textfield', params: {} });
  await expect(number).toBeVisible();
});

test('a refused duplicate keeps its name, and appears beside the original once it exists', async ({
  page,
  platform,
  signIn,
}) => {
  const colleague = await openColleague(page, signIn);
  await Promise.all([openRequests(page), openRequests(colleague)]);
  await (await openMenu(page, 'Urgency')).getByText('Duplicate Field').click();
  const sheet = page.getByTestId('duplicate-field-modal');
  const name = sheet.getByTestId('change-name-input');
  await expect(name).toHaveValue('Urgency Copy');
  // The spaces around the name are deliberate: after the refusal the input must hold exactly what
  // was typed, while the finished column is expected to read 'Urgency before' without them.
  await name.fill(' Urgency before ');
  const refusal = 'This Table has reached its maximum number of fields.';
  // Applies to the next matching request alone. The first Done is refused with this message, and
  // the second one, with nothing typed again, goes through.
  await platform.control('next', { path: 'duplicate_field', status: 400, body: { detail: refusal } });
  await sheet.getByText('Done').click();
  await page.getByRole('alertdialog').getByRole('button').click();
  await expect(name).toHaveValue(' Urgency before ');
  expect(await columns(colleague)).not.toContain('Urgency before');

  await sheet.getByText('Done').click();
  await expect(page.getByTestId('column-menu')).toBeHidden();
  const expected = ['Status', 'Urgency', 'Urgency before', 'Assigned To'];
  expect((await columns(page)).slice(0, 4)).toEqual(expected);
  await expect.poll(async () => (await columns(colleague)).slice(0, 4)).toEqual(expected);
});

test('a refused grouping leaves the menu open, and a refused sort loses its mark', async ({
  page,
  platform,
  signIn,
}) => {
  await signIn(page);
  await openRequests(page);
  // Each call arms a single failure, and only for PATCH requests to reports, so it has to be
  // called again right before each press that is meant to fail.
  const refuse = () => platform.control('next', { path: 'reports/', method: 'PATCH', status: 500 });
  const closeAlert = () => page.getByRole('alertdialog').getByRole('button').click();
  const groups = page.getByTestId('grid-group');
  const menu = await openMenu(page, 'Urgency');
  const sort = menu.getByTestId('column-sort-desc');
  // The mark has no name to look for, so the button's whole markup is kept from before the press
  // and compared after the refusal.
  const unsorted = await sort.innerHTML();
  await refuse();
  await sort.click();
  await closeAlert();
  expect(await sort.innerHTML()).toBe(unsorted);

  // Choosing the grouping sends nothing yet; Done does. The failure is therefore armed between the
  // two, and the second Done must still know the choice.
  await menu.getByText('Group by this Field').click();
  await refuse();
  await menu.getByText('Done').click();
  await closeAlert();
  await expect(groups).toHaveCount(0);
  await menu.getByText('Done').click();
  await expect(menu).toBeHidden();
  await expect(groups.first()).toBeVisible();
});

test('the menu sorts, filters and groups by a column, hides it and deletes it', async ({
  page,
  platform,
  signIn,
}) => {
  const requests = await workOn(platform.url, 'Office Requests');
  await signIn(page);
  await openRequests(page);
  const changes = watchChanges(page, 'reports/');
  await (await openMenu(page, 'Urgency')).getByText('Done').click();
  // Opening the menu and closing it with Done, without choosing anything, must not write to the
  // report.
  expect(changes).toEqual([]);

  const menu = await openMenu(page, 'Urgency');
  await menu.getByText('Group by this Field').click();
  await menu.getByTestId('column-sort-desc').click();
  await menu.getByText('Done').click();
  await openMenu(page, 'Status');
  await menu.getByText('Add Filter').click();
  await page.getByText('Done', { exact: true }).last().click();
  await expect(page.getByTestId('header-grid-title')).toBeVisible();
  await openMenu(page, 'Status');
  await menu.getByText('Remove from Display').click();
  await expect(column(page, 'Status')).toHaveCount(0);
  await openMenu(page, 'Me Too');
  await menu.getByText('Delete Field').click();
  // From here the answer to the deletion does not reach the page. The menu must close and the
  // column go all the same, without an alert.
  await loseAnswer(page, /delete_field/);
  await page.getByText('Yes, delete this field').click();
  await expect(menu).toBeHidden();
  await expect(column(page, 'Me Too')).toHaveCount(0);
  await expect(page.getByRole('alertdialog')).toHaveCount(0);

  // The stored settings may lag behind the page, so they are polled. The new sort goes in front of
  // the existing one on first_created, grouping starts ascending although the sort is descending,
  // and the filter closed without a value leaves no condition.
  await expect
    .poll(() => requests.getSettings('All Requests'))
    .toMatchObject({
      groupbyWindow: { group: [{ field: 'urgency', direction: 'asc' }] },
      sortWindow: { sort: [{ field: 'urgency', direction: 'desc' }, { field: 'first_created' }] },
      filterWindow: { new_filters: { conditions: [] } },
    });
});
