import type { Page } from '@playwright/test';
import { chooseTable, expect, test } from '../fixtures';

async function startField(page: Page, type: string) {
  await page.getByTestId('grid-new-record-icon').click();
  await page.getByTestId(`field-preview${type}`).last().click();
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
  await expect(save).toBeDisabled();
  await sheet.getByTestId('lookup-dropdown').click();
  await page.getByRole('radio', { name: 'Email' }).click();
  await save.click();
  await expect(page.getByTestId('grid-row').first()).toContainText('@');
});

test('a sub-items field is saved with the columns that were added to it', async ({ page }) => {
  const sheet = await startField(page, 'Sub-Items');
  await sheet.getByTestId('sub-items-options').click();
  await page.getByTestId('sub-items-add-column').click();
  await page.getByTestId('field-previewNumber').last().click();
  await page.getByTestId('create-field').last().getByRole('button', { name: 'Save' }).click();
  await page.getByTestId('sub-item-options').getByText('Done').click();

  const saved = page.waitForRequest(/add_field_at/);
  await sheet.getByRole('button', { name: 'Save' }).click();
  const { params } = (await saved).postDataJSON().field;
  expect(params.structure.map(({ label }: { label: string }) => label)).toEqual(['Name', 'Number']);
  expect(params.visible_fields).toHaveLength(2);
});
