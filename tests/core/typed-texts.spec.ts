/*
 * Checks that texts typed key by key arrive in the stored data without stray blanks, lost digits
 * or changed values. A table of records yields one test per row, which types into the form, saves
 * and compares the stored record. Further tests cover editing inside a phone number, a refused
 * duration, a filter, a search and the default value of a new field. They share a helper that
 * empties an input and then types.
 */
import type { Locator, Page } from '@playwright/test';
import { fieldSheet, openRequests } from '../fields/helpers';
import { expect, test } from '../fixtures';
import { findTable, openTable, recordForm, watchChanges } from '../records/helpers';
import { openSetting, workOn } from '../reports/helpers';

// Typed key by key, with the blank that phone keyboards add behind a suggested word: a text that is filled in at once hides
// most of what can go wrong.

async function type(input: Locator, text: string) {
  await input.click();
  await input.press('ControlOrMeta+a');
  // Empties the input before the first key. The resulting value is not checked here, because some
  // inputs group digits while they are typed.
  await input.press('Backspace');
  await input.pressSequentially(text);
}

/**
 * One row per table. Stored values are compared as a subset, so a row lists just the properties
 * its typing affects. Stored types matter too: a budget is the string 1234, while progress is the
 * number 50.
 */
const records: {
  solution?: string;
  table: string;
  record: string;
  /** By the label of the field: the inputs with what is typed into them. */
  typed: { [label: string]: { [testId: string]: string } };
  stored: { [slug: string]: unknown };
}[] = [
  {
    table: 'Clients',
    record: 'Lumen Bikes',
    typed: {
      Contact: { 'first-name': 'Anna ', 'last-name': 'Berg ' },
      Email: { 'email-input': 'anna@example.com ' },
      'Social Networks': { 'social-network-input': 'facebook.com/profile.php?id=100012345678 ' },
    },
    stored: {
      contact: { first_name: 'Anna', last_name: 'Berg' },
      email: ['anna@example.com'],
      social: { facebook_username: 'facebook.com/profile.php?id=100012345678' },
    },
  },
  {
    table: 'Projects',
    record: 'Annual report',
    typed: {
      Project: { 'recordtitlefield-modal-input': 'Annual report 2030 ' },
      Budget: { 'currency-default-input': '1,234' },
      Margin: { 'currency-default-input': '12.0 %' },
      Progress: { 'percent-complete-number': '50%' },
    },
    stored: { title: 'Annual report 2030', budget: '1234', margin: '12', progress: 50 },
  },
  {
    table: 'Tasks',
    record: 'Draft the sitemap',
    typed: {
      // Several tasks have the same title.
      Task: { 'recordtitlefield-modal-input': 'Draft the whole sitemap ' },
      Estimate: { 'duration-input': '1,5h ' },
      Notes: { 'edit-text-area': '- Call Anna ' },
    },
    stored: { title: 'Draft the whole sitemap', estimate: 5400, notes: '- Call Anna' },
  },
  {
    solution: 'Marketing & Events',
    table: 'Campaigns',
    record: 'Winter greetings',
    typed: { Confidence: { 'number-slider-input': '7.0' }, Reach: { 'currency-default-input': '12,500' } },
    stored: { confidence: 7, reach: '12500' },
  },
];

// The table name is the one part of the title that varies, so a second row for the same table
// would give a duplicate title, which Playwright rejects.
for (const { solution, table, record, typed, stored } of records) {
  test(`what is typed key by key into ${table} is what is stored`, async ({ page, platform, signIn }) => {
    await signIn(page);
    if (solution) {
      await page.getByText(solution).first().click();
      await page.waitForURL(/\/solution\//);
    }
    await openTable(page, table);
    const form = recordForm(page);
    await form.openRecord(record);
    for (const [label, inputs] of Object.entries(typed)) {
      await form.field(label).last().click();
      for (const [testId, text] of Object.entries(inputs)) await type(page.getByTestId(testId).first(), text);
      await form.done();
      // A refused text would keep its input open, so the field counts as accepted once its first
      // input is gone.
      await expect(page.getByTestId(Object.keys(inputs)[0]!)).toHaveCount(0);
    }
    await form.save.click();
    await expect(form.fields).toBeHidden();
    // A row that changes the title has to be looked up by the new one, such as Annual report 2030.
    // Rows without a stored title fall back to the name the record was opened by.
    const { title = record } = stored;
    expect(await (await findTable(platform.url, table)).findRecord(String(title))).toMatchObject(stored);
  });
}

test('a phone number is corrected in its middle, and a duration that nobody understands stays', async ({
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
  await type(number, '5035550216');
  const text = await number.inputValue();
  // Moves the caret from the end to just behind the last 5. With 503 555 0216 that is five steps
  // back from position 12 to 7, so Backspace removes the third 5 of the middle group. Counting
  // from the displayed text keeps this right whether or not the digits are grouped.
  for (let key = text.length; key > text.lastIndexOf('5') + 1; key -= 1) await number.press('ArrowLeft');
  await number.press('Backspace');
  await number.press('6');
  // Typed over what is selected in the middle: "503 556".
  for (let key = 0; key < 3; key += 1) await number.press('Shift+ArrowLeft');
  // The three selected digits 556 give way to 777, which makes the number 503 777 0216.
  await number.pressSequentially('777');
  // Its first digits are a local number of Barbados.
  await page.getByText('Add Phone').click();
  await page.getByTestId('number-phone-input').last().pressSequentially('+12462501234');
  // Behind a "1", this is a number of Chicago until its country is chosen.
  await page.getByText('Add Phone').click();
  await page.getByTestId('number-phone-input').last().pressSequentially('13123456789');
  await page.getByTestId('flag-container').last().click();
  await page.getByPlaceholder('Search country').fill('china');
  // Once China is chosen, the leading 1 belongs to the number itself, so all eleven digits are
  // expected in storage. For Barbados the 1 is the country code and is left out.
  await page.getByTestId('item-country-CN').click();
  await form.done();
  await expect(number).toHaveCount(0);
  await form.save.click();
  await expect(form.fields).toBeHidden();
  const clients = await findTable(platform.url, 'Clients');
  const phones = (await clients.findRecord('Lumen Bikes')).phone as { phone_number: string }[];
  // Compares digits alone, since stored numbers may contain blanks. The list also fixes the count
  // and the order of entry.
  const digits = phones.map(({ phone_number }) => phone_number.replaceAll(/\D/g, ''));
  expect(digits).toEqual(['5037770216', '2462501234', '13123456789']);

  await openTable(page, 'Tasks');
  await form.openRecord('Draft the sitemap');
  await form.field('Estimate').click();
  await type(page.getByTestId('duration-input'), '1:30h');
  await form.done();
  // The refused text has to remain as typed, beside the alert, so that the member can correct it.
  await expect(page.getByTestId('duration-input')).toHaveValue('1:30h');
  await expect(page.getByRole('alert')).toBeVisible();
});

const find = (page: Page, text: string) => type(page.getByPlaceholder('Search').last(), text);

test('defaults and filters hold what was typed, and searches find what is shown', async ({
  page,
  platform,
  signIn,
}) => {
  await signIn(page);
  await openTable(page, 'Tasks');
  await openSetting(page, 'Filter');
  await page.getByTestId('comparison-button').click();
  await page.getByTestId('change-comparison-modal').getByText('contains', { exact: true }).click();
  await page.getByTestId('change-comparison-modal').getByTestId('right-button-wrapper').click();
  await type(page.getByTestId('text-input'), 'sitemap ');
  // A locator is resolved anew at each use: the first click confirms the dialog with the text
  // input, and after that has closed, the last button is that of the dialog beneath.
  const done = page.getByTestId('right-button-wrapper');
  await done.last().click();
  await expect(page.getByTestId('text-input')).toHaveCount(0);
  await done.last().click();
  await expect(page.getByText('Draft the sitemap').first()).toBeVisible();
  const [report] = (await (await workOn(platform.url, 'Tasks')).getSettings('All Tasks')).filterWindow!
    .new_filters!.conditions as { value: string }[];
  // The blank typed behind the word must not reach the saved filter.
  expect(report?.value).toBe('sitemap');

  const form = recordForm(page);
  await form.openRecord('Draft the sitemap');
  await form.field('Assigned To').click();
  await find(page, 'Priya R');
  // A first name with one letter of the surname has to narrow the list to a single person.
  await expect(page.getByTestId('choose-user-field-modal').getByTestId(/^profile-circle./)).toHaveCount(1);
  await form.done();
  await page.getByTestId('edit-record-back-icon').click();
  await page.goBack();

  await openRequests(page);
  await page.getByTestId('grid-new-record-icon').click();
  await page.getByTestId('field-previewNumber').click();
  const { sheet, save } = fieldSheet(page);
  await sheet.getByRole('tab', { name: 'Defaults' }).click();
  await type(sheet.getByTestId('number-default-input'), '12.00');
  // Watching has to start before the save, or the request that adds the field could be missed. The
  // typed 12.00 is expected in it as the string 12.
  const added = watchChanges(page, 'add_field_at');
  await save.click();
  await expect(sheet).toBeHidden();
  expect(added).toMatchObject([{ field: { params: { default_value: '12' } } }]);
});
