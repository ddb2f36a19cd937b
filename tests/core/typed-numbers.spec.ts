/*
 * Drives the record form in a browser to check how typed numbers and phone numbers are read, shown
 * and stored. Each test signs in, opens a record, types into a field and confirms it: a refused
 * text leaves an alert and the open input, an accepted one closes the input. The record is read
 * back from the platform once the form has been saved and hidden.
 */
import type { Page } from '@playwright/test';
import { TestMember } from '../../local-platform/test-controls/TestMember.ts';
import { expect, holdAnswer, test } from '../fixtures';
import { findTable, openTable, recordForm } from '../records/helpers';

/** Types over the whole text, as members do. */
async function typeOver(page: Page, testId: string, text: string) {
  const input = page.getByTestId(testId).first();
  await input.click();
  await input.press('ControlOrMeta+a');
  await input.pressSequentially(text);
  // Waits until the input holds exactly this text, so a key that was dropped or reformatted fails
  // here and not at the later alert or stored value.
  await expect(input).toHaveValue(text);
}

test('in Germany, records take numbers as they are written there, and refuse what is none', async ({
  page,
  platform,
  signIn,
}) => {
  const member = await TestMember.signedIn(platform);
  await member.rest('PATCH', 'users/me/', { locale: 'de-DE' });
  // The formats of the region need not have loaded.
  await holdAnswer(page, '**/user-preferences/preferences/');
  await signIn(page);
  await page.getByText('Office & Hiring').first().click();
  await page.waitForURL(/\/solution\//);
  await openTable(page, 'Equipment');
  const form = recordForm(page);
  await form.openRecord('Studio Display #1');

  await form.field('Price').click();
  await typeOver(page, 'currency-default-input', 'EUR 90');
  await form.done();
  await expect(page.getByRole('alert')).toHaveText('Enter a valid number value');
  // The refused input is still open, so it is typed over without opening the field again. The
  // point groups thousands here: 1.250 becomes 1250, not one and a quarter.
  await typeOver(page, 'currency-default-input', '1.250 $');
  await form.done();
  await expect(page.getByTestId('currency-default-input')).toHaveCount(0);
  await expect(form.fields.getByText('1,250')).toBeVisible();

  await form.field('Battery Health').click();
  await typeOver(page, 'percent-complete-number', '3 of 4');
  await form.done();
  await expect(page.getByRole('alert')).toHaveText('Enter a valid number value');
  // The comma is the decimal sign, so this is stored as 12.5.
  await typeOver(page, 'percent-complete-number', '12,5');
  await form.done();
  await expect(page.getByTestId('percent-complete-number')).toHaveCount(0);
  await form.save.click();
  await expect(form.fields).toBeHidden();
  const device = await (await findTable(platform.url, 'Equipment')).findRecord('Studio Display #1');
  expect(device).toMatchObject({ price: '1250', battery: 12.5 });
});

test('a phone number is found behind the words that were pasted with it', async ({
  page,
  platform,
  signIn,
}) => {
  await signIn(page);
  await openTable(page, 'Clients');
  const form = recordForm(page);
  await form.openRecord('Lumen Bikes');
  await form.field('Phone').click();
  const number = page.getByTestId('number-phone-input').first();
  // The word in front and the bracketed zero are dropped, and the digits are grouped anew.
  await number.fill('Mobile +49 (0) 151 / 234 567 89');
  await form.done();
  await expect(number).toHaveCount(0);
  await expect(form.fields.getByText('+49 1512 3456789')).toBeVisible();

  // The extension of the former number is gone with it.
  for (const [typed, shown] of [
    ['+1 (503) 555-0199 x12', '+1 503 555 0199 x12'],
    ['503 555 0188', '+1 503 555 0188'],
    ['(503) 555-0199 x34', '+1 503 555 0199 x34'],
  ] as const) {
    // Each round starts from the number that the last one left, so the order matters: x12 has to
    // vanish before x34 is set.
    await form.field('Phone').click();
    await typeOver(page, 'number-phone-input', typed);
    await form.done();
    await expect(number).toHaveCount(0);
    await expect(form.fields.getByText(shown, { exact: true })).toBeVisible();
  }
  await form.save.click();
  await expect(form.fields).toBeHidden();
  const client = await (await findTable(platform.url, 'Clients')).findRecord('Lumen Bikes');
  expect(client.phone).toMatchObject([
    { phone_country: 'US', phone_number: '503 555 0199', phone_extension: '34' },
  ]);
});
