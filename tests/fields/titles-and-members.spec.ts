/*
 * Changes field settings from the form of a record and reads the stored field to see what was
 * kept. Both tests get the sheet and its Save from openField. They wait until the sheet is hidden
 * before they ask the platform, since that read bypasses the page and would not wait for a save
 * under way.
 */
import type { Page } from '@playwright/test';
import { expect, test } from '../fixtures';
import { findTable, openTable, recordForm } from '../records/helpers';
import { fieldSheet } from './helpers';

/** Opens the settings of a field from the form of a project. */
async function openField(page: Page, label: string) {
  await openTable(page, 'Projects');
  await recordForm(page).openRecord('Annual report');
  await page.getByTestId('edit-record-menu').click();
  await page.getByText('Modify Fields').last().click();
  await page.getByTestId('modify-fields').getByText(label, { exact: true }).first().click();
  return fieldSheet(page);
}

test('titles are generated from fields, and the form shows them at once', async ({
  page,
  platform,
  signIn,
}) => {
  await signIn(page);
  const { sheet, save } = await openField(page, 'Project');
  await sheet.getByText('Auto Generated').click();
  // Declining must leave the setting off, so that the next click asks again.
  await page.getByRole('menuitem', { name: 'Cancel' }).click();
  await sheet.getByText('Auto Generated').click();
  await page.getByText('Yes, I understand').click();
  // Without a field, every title would be empty.
  await save.click();
  await expect(save).toBeDisabled();
  for (const field of ['Priority', 'Status']) {
    // The button is still there after a choice, so each round adds one more field to the title.
    await sheet.getByText('Select Field').click();
    await page.getByRole('radio', { name: field, exact: true }).click();
    await page.getByText('Done', { exact: true }).last().click();
  }
  await save.click();
  await expect(sheet).toBeHidden();

  const { params } = (await findTable(platform.url, 'Projects')).getField('title');
  // Each chosen field adds its slug in double brackets and a space, which is why the template ends
  // with one.
  expect(params).toMatchObject({ is_auto_generated: true, template: '[[priority]] [[status]] ' });
  await page.getByTestId('modify-fields').getByTestId('back-button').click();
  // Priority was chosen first and so comes first; of the status, only a first word is required.
  await expect(page.getByTestId('record-title')).toHaveText(/^(Low|Normal|High|Urgent) \w+/);
});

test('a member field keeps its filter and the status that it belongs to', async ({
  page,
  platform,
  signIn,
}) => {
  await signIn(page);
  const { sheet, save } = await openField(page, 'Team');
  await sheet.getByTestId('member-filter').click();
  await page.getByPlaceholder('Enter text here...').fill('Design');
  // This Save confirms the filter alone; the field is stored by the later one.
  await page.getByText('Save', { exact: true }).last().click();
  await expect(sheet.getByText('Teams contains Design')).toBeVisible();
  await sheet.getByTestId('linked-status').click();
  await page.getByRole('radio', { name: 'Status', exact: true }).click();
  await page.getByText('Done', { exact: true }).last().click();
  await save.click();
  await expect(sheet).toBeHidden();

  const { params } = (await findTable(platform.url, 'Projects')).getField('assigned_to');
  // Other settings of the field may be present: only those listed are compared.
  expect(params).toMatchObject({
    include_filter: true,
    field_filter: { operator: 'and', fields: [{ field: 'teams', comparison: 'contains', value: 'Design' }] },
    linked_field_slug: 'status',
  });
});
