/*
 * Adds and changes lookup, linked-record and sub-items fields, then compares the result with what
 * the grid shows, what the browser sends or what the platform has stored. Each test starts signed
 * in on the grid of Projects, with a platform of its own, so a field added by one is absent from
 * the next. Where a request is inspected, the wait for it begins before Save is pressed, or it
 * could be missed.
 */
import type { Page } from '@playwright/test';
import { chooseTable, expect, test } from '../fixtures';
import { findTable } from '../records/helpers';
import { workOn } from '../reports/helpers';
import { column, fieldSheet } from './helpers';

async function startField(page: Page, type: string) {
  await page.getByTestId('grid-new-record-icon').click();
  // The type completes a test id, so it must be spelled exactly as there, with its spaces and
  // hyphens.
  await page.getByTestId(`field-preview${type}`).last().click();
  // This locator is resolved anew on each use: while a second field sheet is open on top, it
  // points to that one.
  return page.getByTestId('create-field').last();
}

test.beforeEach(async ({ page, signIn }) => {
  await signIn(page);
  await page.getByText('Client Projects').first().click();
  await chooseTable(page, 'Projects');
  await page.getByTestId('grid-row').first().waitFor();
});

test('a lookup shows the values of the linked records as soon as it is saved', async ({ page }) => {
  const sheet = await startField(page, 'Lookup');
  const save = sheet.getByRole('button', { name: 'Save' });
  // Nothing can be saved until the field to look up is chosen.
  await expect(save).toBeDisabled();
  await sheet.getByTestId('lookup-dropdown').click();
  await page.getByRole('radio', { name: 'Email' }).click();
  await save.click();
  await column(page, 'Lookup').scrollIntoViewIfNeeded();
  // An address is recognised by its @, so the test need not know whose it is.
  await expect(page.getByTestId('grid-row').first()).toContainText('@');
});

test('the table to link is found by its solution, and the search stays in place', async ({ page }) => {
  const sheet = await startField(page, 'Linked Record');
  await sheet.getByTestId('link-application').click();
  const search = page.getByPlaceholder('Find a Table');
  // The word occurs in the solution's name, "Office & Hiring", and not in "Candidates", the table
  // chosen below.
  await search.fill('hiring');
  const { y } = (await search.boundingBox())!;
  await expect(page.getByRole('radio', { name: 'Campaigns' })).toHaveCount(0);
  await search.fill('nothing has this name');
  await expect(page.getByText('No Results Found')).toBeVisible();
  // The list is empty by now, so a sheet that shrank with it would have moved the search.
  expect((await search.boundingBox())!.y).toBe(y);
  await search.fill('hiring');
  await page.getByRole('radio', { name: 'Candidates' }).click();
  await expect(sheet.getByText('Solution: Office & Hiring')).toBeVisible();

  // The cards of its records show its first fields until others are chosen.
  const saved = page.waitForRequest(/add_field_at/);
  await sheet.getByRole('button', { name: 'Save' }).click();
  const { params } = (await saved).postDataJSON().field;
  expect(params.visible_fields).toEqual(['title', 'name', 'position', 'stage', 'email']);
});

test('records can be grouped by a part of a looked-up name', async ({ page, platform }) => {
  const projects = await workOn(platform.url, 'Projects');
  const params = { linked_field: 'client', field_selection: 'contact' };
  await projects.addField({ slug: 'looked', label: 'Contact', field_type: 'lookupfield', params });
  // Before the dot stands the slug given to the field above, after it the part of the name to
  // group by.
  await projects.groupReport('All Projects', 'looked.last_name');
  await expect(page.getByText('Abbott', { exact: true })).toBeVisible();
});

test('a sub-items field is saved with the columns that were added to it', async ({ page }) => {
  const sheet = await startField(page, 'Sub-Items');
  await sheet.getByTestId('sub-items-options').click();
  await page.getByTestId('sub-items-add-column').click();
  await page.getByTestId('field-previewNumber').last().click();
  // The added column has a field sheet of its own on top of the first; "last" picks it.
  await page.getByTestId('create-field').last().getByRole('button', { name: 'Save' }).click();
  // Once the options are closed, "sheet" means the outer field again.
  await page.getByTestId('sub-item-options').getByText('Done').click();

  const saved = page.waitForRequest(/add_field_at/);
  await sheet.getByRole('button', { name: 'Save' }).click();
  const { params } = (await saved).postDataJSON().field;
  // "Name" is there without being added, and the new column follows it.
  expect(params.structure.map(({ label }: { label: string }) => label)).toEqual(['Name', 'Number']);
  expect(params.visible_fields).toHaveLength(2);
});

test('the fields on the cards of linked records and their order can be chosen', async ({
  page,
  platform,
}) => {
  await column(page, 'Client').click();
  await page.getByTestId('column-modify').click();
  const { sheet, save } = fieldSheet(page);
  await sheet.getByTestId('edit-linked-record-fields').click();
  await page.getByTestId('settings-button-linked-record').click();
  await page.getByText('Fields to Display', { exact: true }).last().click();
  // The order of these two clicks is the order expected in "visible_fields" below.
  await page.getByRole('checkbox', { name: 'Website', exact: true }).click();
  await page.getByRole('checkbox', { name: 'Industry' }).click();
  await page.getByText('Done', { exact: true }).last().click();
  // The suggested rule is confirmed as it stands.
  await page.getByText('Sort', { exact: true }).last().click();
  // The rule has to be there before Done can confirm it: ascending by title, as compared at the
  // end.
  await page.getByTestId('sort-field-button-title').waitFor();
  await page.getByText('Done', { exact: true }).last().click();
  await page.getByRole('button', { name: 'Close' }).last().click();
  // This keeps the settings of the linked record; the field itself is saved by the next press.
  await page.getByText('Save', { exact: true }).last().click();
  await save.click();
  await expect(sheet).toBeHidden();
  const { params } = (await findTable(platform.url, 'Projects')).getField('client');
  expect(params.visible_fields).toEqual(['website', 'industry']);
  expect(params.sort_data).toEqual([{ field: 'title', direction: 'asc' }]);
});
