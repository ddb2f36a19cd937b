/*
 * Browser tests for creating a field, from the list of types to the finished column. startField
 * opens the list and picks a type, the field sheet takes the name and settings, and saving sends
 * an add_field_at request. The tests cover required and unique input, switching the type midway,
 * rows of choices that come and go, and a refusal by the server. Answers that are to be held back
 * or refused are arranged before the step that triggers them.
 */
import type { Page } from '@playwright/test';
import { expect, holdAnswer, test } from '../fixtures';
import { watchRenders } from '../reports/helpers';
import { chooseType, column, fieldSheet, openRequests } from './helpers';

/**
 * The table must be open already. The type is the name shown in the list, which is part of the
 * test id: 'Text' gives field-previewText.
 */
async function startField(page: Page, type: string) {
  await page.getByTestId('grid-new-record-icon').click();
  await page.getByTestId(`field-preview${type}`).click();
  return fieldSheet(page);
}

test('a select field with icons becomes a column at once, for a colleague too', async ({
  page,
  browser,
  signIn,
}) => {
  const colleague = await (await browser.newContext()).newPage();
  await Promise.all([signIn(page), signIn(colleague, 'priya.raman@kavroplenx.test')]);
  await Promise.all([openRequests(page), openRequests(colleague)]);

  const { sheet, save, name } = await startField(page, 'Single Select');
  // A first save without a choice is what brings up the message and disables the button. Until
  // then the sheet does not complain.
  await save.click();
  await expect(sheet.getByText('Choice is required')).toBeVisible();
  await expect(save).toBeDisabled();
  // The table has a column Urgency, so the lower-case name being refused shows that names are
  // compared without regard to case.
  await name('urgency');
  await expect(sheet.getByText('Please enter a unique field name')).toBeVisible();
  await name('Floor');

  await sheet.getByTestId('choice-label').fill('Ground');
  // A wrong turn loses nothing.
  await chooseType(page, 'Text');
  await chooseType(page, 'Single Select');
  await sheet.getByTestId('ss-display-format').click();
  await page.getByRole('radio', { name: 'Icon with Text' }).click();
  await sheet.getByText('Add New Choice').click();
  // The row is removed when it is left without a label, but not by its own buttons.
  await sheet.getByTestId('select-choice').nth(1).getByRole('button', { name: 'Appearance' }).click();
  await page.getByTestId('choice-icon-number-icon-1').click();
  await page.getByTestId('select-appearance').getByText('Done').click();
  await sheet.getByTestId('choice-label').nth(1).fill('First');
  // The next row goes too, but not from above a setting that is being pressed.
  await page.keyboard.press('Enter');
  await expect(sheet.getByTestId('choice-label')).toHaveCount(3);
  // The delay keeps the mouse button down for 50 ms. Pressing takes the focus from the empty third
  // row, and if that row vanished before the release, the setting would move away from under the
  // pointer and the click would miss it.
  await sheet.getByText('Radio Buttons').click({ delay: 50 });
  await expect(sheet.getByRole('radio', { name: 'Radio Buttons' })).toBeChecked();
  await save.click();

  await expect(sheet).toBeHidden();
  await expect(column(page, 'Floor')).toBeVisible();
  await expect(column(colleague, 'Floor')).toBeVisible();

  // The colleague has not reloaded since the field was added, so the form can show both choices as
  // radio buttons only if the new field arrived with its settings.
  await colleague.getByText('Bigger fridge').click();
  await colleague.getByTestId('edit-record-modal').getByText('Floor').click();
  await expect(colleague.getByRole('radio', { name: 'Ground' })).toBeVisible();
  await expect(colleague.getByRole('radio', { name: 'First', exact: true })).toBeVisible();
});

test('a new field that gets another type has all its settings, also those on the other page', async ({
  page,
  signIn,
}) => {
  // Set up before signing in, so that the list of field types cannot arrive before the test holds
  // it. The returned function lets the answer through.
  const sendFieldTypes = await holdAnswer(page, '**/fields-registry/');
  await signIn(page);
  await openRequests(page);
  const { sheet, save } = await startField(page, 'Text');
  // The standard settings of a type are not known yet.
  await expect(page.locator('[aria-busy]').last()).toBeVisible();
  await expect(sheet).toHaveCount(0);
  sendFieldTypes();
  await sheet.getByRole('tab', { name: 'Defaults' }).click();
  // The type changes while Defaults is open, so the missing choice is a fault on a page that is
  // not showing. Saving must be blocked by it nevertheless.
  await chooseType(page, 'Single Select');
  await save.click();
  await expect(save).toBeDisabled();
  await sheet.getByRole('tab', { name: 'Settings' }).click();
  await sheet.getByTestId('choice-label').fill('Ground');
  await sheet.getByRole('tab', { name: 'Defaults' }).click();
  await chooseType(page, 'Multiple Select');
  // Waiting for the request starts together with the click; if it started afterwards, a quick
  // request could be missed. Its body must contain the choice entered while the field was still a
  // Single Select.
  const [request] = await Promise.all([page.waitForRequest(/add_field_at/), save.click()]);
  expect(request.postDataJSON().field.params.choices).toMatchObject([{ label: 'Ground' }]);
});

test('a refused field keeps the sheet open with all that was typed', async ({ page, platform, signIn }) => {
  await signIn(page);
  await openRequests(page);
  const { sheet, save } = await startField(page, 'Status');
  await sheet.getByTestId('field-title-input').click();
  // The suggested name gets selected a moment later, to be replaced by typing.
  await expect.poll(() => page.evaluate(() => getSelection()?.toString())).toBe('Status 1');
  await page.keyboard.type('Approval');
  await sheet.getByText('Add New Status').click();
  // Stands for whichever row is last at the time of use. After each Enter it is the new row, so
  // the same name is used for 'Rejected', 'Postponed' and the empty one.
  const added = sheet.getByTestId('choice-label').last();
  await expect(added).toBeFocused();
  // There may be hundreds of statuses.
  const countRendered = await watchRenders(page, '[data-testid=select-choice]');
  await added.fill('Rejected');
  // Typing a whole label may render one row again, its own, and leave the others alone.
  expect(await countRendered()).toBe(1);
  // Enter adds another one, which goes again when it is left empty.
  await added.press('Enter');
  // Without a pause: whoever types fast has the next name under the fingers.
  await page.keyboard.type('Postponed');
  await expect(added).toHaveValue('Postponed');
  await page.keyboard.press('Enter');
  await expect(added).toHaveValue('');
  await expect(added).toBeFocused();

  // The two seconds keep the request pending long enough for the spinner to be seen. The refusal
  // counts for one request, so the second save below succeeds.
  const refusal = { status: 400, body: { detail: 'Not now.' }, delay: 2000 };
  await platform.control('next', { path: 'add_field_at', ...refusal });
  await save.click();
  await expect(page.getByTestId('logo-spinner')).toHaveCount(1);
  await page.getByRole('alertdialog').getByRole('button').click();
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
  await expect(column(page, 'Approval')).toHaveCount(0);

  // The last row is 'Postponed' again: the empty row after it has gone, and the typed ones have
  // survived the refusal.
  await expect(added).toHaveValue('Postponed');
  await save.click();
  await expect(sheet).toBeHidden();
  await expect(column(page, 'Approval')).toBeVisible();
});
