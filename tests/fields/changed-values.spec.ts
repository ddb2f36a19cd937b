/*
 * Browser tests for changing the settings of a column that already has records behind it. Each
 * test signs in, opens a table, and goes through openSettings to the field sheet, where edits stay
 * in the page until the save control is pressed. The first three then read the table again through
 * findTable, so they check what was stored and not just what the page shows. The last one prepares
 * the stored field before signing in and stays inside the sheet.
 */
import type { Page } from '@playwright/test';
import type { ChoiceModel } from '../../src/model/fields/ChoiceModel.ts';
import { chooseTable, expect, test } from '../fixtures';
import { findTable, openTable } from '../records/helpers';
import { chooseType, column, fieldSheet, openRequests } from './helpers';

/**
 * The table with this column must already be open. The click on the header opens the column's
 * menu, whose modify entry leads to the sheet.
 */
async function openSettings(page: Page, label: string) {
  await column(page, label).click();
  await page.getByTestId('column-modify').click();
  return fieldSheet(page);
}

test('a select field becomes a status after a wrong turn, with its choices and values', async ({
  page,
  platform,
  signIn,
}) => {
  await signIn(page);
  await openRequests(page);
  const { sheet, save } = await openSettings(page, 'Urgency');
  // evaluateAll does not wait and gives an empty list when no row is there yet, so this is a
  // function that expect.poll can call again until the rows match.
  const labels = () =>
    sheet
      .getByTestId('choice-label')
      .evaluateAll((inputs) => inputs.map((input) => input.getAttribute('value')));
  const choices = ['Low', 'Normal', 'High'];
  await expect.poll(labels).toEqual(choices);

  await chooseType(page, 'Text');
  await expect(sheet.getByTestId('choice-label')).toHaveCount(0);
  // The type as stored is in the list too.
  await chooseType(page, 'Single Select');
  await expect.poll(labels).toEqual(choices);
  await chooseType(page, 'Text');
  await chooseType(page, 'Status');
  await expect.poll(labels).toEqual(choices);
  // Read after the type was switched in the sheet but before saving, so the record still holds the
  // select's plain value. After saving, the same value must sit inside a status object: 'x'
  // becomes { value: 'x' }.
  const before = await findTable(platform.url, 'Office Requests');
  const { urgency } = await before.findRecord('Bigger fridge');
  await save.click();
  await expect(sheet).toBeHidden();
  const after = await findTable(platform.url, 'Office Requests');
  expect(await after.findRecord('Bigger fridge')).toMatchObject({ urgency: { value: urgency } });
});

test('a status is not removed from its records without a question', async ({ page, platform, signIn }) => {
  await signIn(page);
  await openTable(page, 'Tasks');
  const { sheet, save } = await openSettings(page, 'Status');
  // Removing the row changes the sheet alone. The question comes with the save, and it also names
  // the status that counts as complete from then on.
  await sheet.getByRole('button', { name: 'Remove Complete' }).click();
  await save.click();
  const question = page.getByText('removed from the records that have them: Complete');
  await expect(question).toContainText(/counts as complete: Ready for Review\s+Records affected: \d+/);
  await page.getByText('Cancel', { exact: true }).last().click();

  // Nothing is saved, and what was done in the sheet stays.
  await expect(question).toBeHidden();
  // Four choices are still stored while the sheet shows three, which proves that cancelling
  // neither saved the removal nor undid it in the sheet.
  const { choices } = (await findTable(platform.url, 'Tasks')).getField('status').params;
  expect(choices).toHaveLength(4);
  await expect(sheet.getByTestId('choice-label')).toHaveCount(3);
  await save.click();
  await page.getByText('Continue', { exact: true }).click();
  await expect(sheet).toBeHidden();
  const saved = (await findTable(platform.url, 'Tasks')).getField('status').params;
  expect(saved.choices).toHaveLength(3);
});

test('several statuses can count as complete, and one always does: due dates depend on it', async ({
  page,
  platform,
  signIn,
}) => {
  await signIn(page);
  await openTable(page, 'Tasks');
  const { sheet, save } = await openSettings(page, 'Status');
  await sheet.getByTestId('status-edit-button').click();
  const list = page.getByTestId('manage-statuses');
  const mark = (label: string) => list.getByRole('checkbox', { name: `: ${label}` });
  // Complete is the one marked status here, so pressing it has no effect. It can be cleared only
  // once Ready for Review is marked as well, which is why the presses come in this order.
  await mark('Complete').click();
  await expect(mark('Complete')).toBeChecked();
  await mark('Ready for Review').click();
  await expect(mark('Complete')).toBeChecked();
  await mark('Complete').click();
  await expect(mark('Complete')).not.toBeChecked();
  await list.getByTestId('right-button-wrapper').click();
  await save.click();
  await expect(sheet).toBeHidden();
  const { choices } = (await findTable(platform.url, 'Tasks')).getField('status').params;
  const complete = (choices as ChoiceModel[]).filter(({ is_complete: isComplete }) => isComplete);
  expect(complete.map(({ label }) => label)).toEqual(['Ready for Review']);
});

test('a limit below the default text is refused: it would block all new records', async ({
  page,
  platform,
  signIn,
}) => {
  const table = await findTable(platform.url, 'Equipment');
  // Done before the page loads the table, so the sheet opens with a default of 21 characters and
  // no limit.
  await table.changeField('serial', { default_value: 'Hello wonderful world', max_length: null });
  await signIn(page);
  await page.getByText('Office & Hiring').first().click();
  await chooseTable(page, 'Equipment');
  const { sheet, save } = await openSettings(page, 'Serial Number');
  await sheet.getByRole('switch', { name: 'Limit character entry' }).click();
  // The default of 21 characters exceeds 5, so saving is blocked although the offending text is on
  // another tab. 'Hello' has exactly 5 characters and is accepted, so the limit is inclusive.
  await sheet.getByTestId('limit-characters-input').fill('5');
  await expect(save).toBeDisabled();
  await sheet.getByRole('tab', { name: 'Defaults' }).click();
  await expect(sheet.getByText('Value must be between 1 and 5')).toBeVisible();
  await sheet.getByLabel('Default text').fill('Hello');
  await expect(save).toBeEnabled();
});
