/*
 * Browser tests that edit the special fields of a record, such as phones, checklists, time logs,
 * tags and IP addresses, and check what is stored. The usual path is to look up the table or task,
 * sign in, open the record, change a field, close its sheet with done and press save. The stored
 * record is read after the form has disappeared, since that is the sign that saving is over. Other
 * clients are played by control calls, by direct requests or by a second browser page.
 */
import type { Page } from '@playwright/test';
import { chooseTable, expect, finishSaving, test } from '../fixtures';
import { colleagueAt } from '../live/helpers';
import { findTable, nameTask, openTable, recordForm, watchChanges, reloadTable } from './helpers';

async function openChecklist(page: Page, task: string) {
  await openTable(page, 'Tasks');
  const form = recordForm(page);
  await form.openRecord(task);
  await form.field('Checklist').click();
  // Both are lazy locators, looked up anew at each use, so a test can go on using the sheet after
  // closing and reopening it.
  return { form, sheet: page.getByTestId('checklist-edit-modal') };
}

test('ratings, phones and user names are edited and kept', async ({ page, platform, signIn }) => {
  const table = await findTable(platform.url, 'Clients');
  await signIn(page);
  await openTable(page, 'Clients');
  const form = recordForm(page);
  await form.openRecord('Lumen Bikes');
  // Watching starts before the first edit, so the single change expected later shows that three
  // edited fields go out together on save.
  const changes = watchChanges(page, '/records/');

  await form.field('Satisfaction').click();
  await page.getByTestId('rating-value').waitFor();
  await page.getByTestId('rating-item-2').last().click();
  await form.done();

  await form.field('Phone').click();
  await page.getByText('Add Phone').click();
  const numbers = page.getByTestId('number-phone-input');
  await numbers.last().fill('123');
  // With "123" in it, done must leave the sheet open, because the next steps go on in the same
  // row.
  await form.done();
  await expect(page.getByText('Enter a valid phone number')).toBeVisible();
  await page.getByTestId('flag-container').last().click();
  await page.getByPlaceholder('Search country').fill('germany');
  await page.getByTestId('item-country-DE').click();
  // A pasted number with a calling code brings its own country.
  await numbers.last().fill('+47 22 12 34 56');
  // Germany was chosen by hand just before, so a name ending in NO can only come from the +47 of
  // the pasted number.
  await expect(page.getByTestId('flag-container').last()).toHaveAccessibleName(/NO$/);
  await page.getByTestId('flag-container').last().click();
  await page.getByPlaceholder('Search country').fill('germany');
  await page.getByTestId('item-country-DE').click();
  // The Tab key selects the number, which loses its calling code with the focus.
  await page
    .getByRole('button', { name: /^Default Country/ })
    .last()
    .focus();
  await page.keyboard.press('Tab');
  // Typing replaces the selected number. The leading 0 is for dialling within Germany: it is
  // stored as "30 901820" and later shown as "+49 30 901820".
  await page.keyboard.type('030 901820');
  await form.done();

  await form.field('Social Networks').click();
  // Of the pasted link only the profile name is kept: the host and "?ref=1" go, which leaves
  // "lumen.bikes".
  await page.getByTestId('social-network-input').first().fill('https://www.facebook.com/lumen.bikes?ref=1');
  await form.done();
  await expect(form.fields.getByText('lumen.bikes')).toBeVisible();

  await form.save.click();
  await expect(form.fields).toBeHidden();
  expect(changes).toHaveLength(1);
  const stored = await table.findRecord('Lumen Bikes');
  // Objects are compared in part, but arrays must have the same length, so this also proves that
  // there are exactly two phones.
  expect(stored).toMatchObject({
    satisfaction: 2,
    phone: [{ phone_country: 'US' }, { phone_country: 'DE', phone_number: '30 901820' }],
    social: { facebook_username: 'lumen.bikes', linkedin_username: 'lumenbikes' },
  });

  // Reloading drops what the page still held, so the number shown afterwards comes from the stored
  // record.
  await reloadTable(page);
  await openTable(page, 'Clients');
  await form.openRecord('Lumen Bikes');
  await expect(form.fields.getByText('+49 30 901820')).toBeVisible();
});

test('a phone is not accepted before it could be checked', async ({ page, signIn }) => {
  const rules = /phoneNumbers-.*\.js/;
  // Without this script the page cannot judge a number. It has to be blocked before the page first
  // asks for it.
  await page.route(rules, (route) => route.abort());
  await signIn(page);
  await openTable(page, 'Clients');
  const form = recordForm(page);
  await form.openRecord('Lumen Bikes');
  await form.field('Phone').click();
  await page.getByText('Add Phone').click();
  await page.getByTestId('number-phone-input').last().fill('12');
  // Only its buttons close the sheet, so there is no question whether to leave it.
  await page.keyboard.press('Escape');
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
  await form.done();
  await expect(page.getByText('The number could not be checked').last()).toBeVisible();
  // Now the script can be fetched, and the next done has to try again: the same "12" turns from
  // unchecked into invalid.
  await page.unroute(rules);
  await form.done();
  await expect(page.getByText('Enter a valid phone number')).toBeVisible();
});

test('an address is added beside one that another client has stored differently', async ({
  page,
  platform,
  signIn,
}) => {
  const clients = await findTable(platform.url, 'Clients');
  // A field must take several entries, or there would be no room for a new one beside the old.
  for (const slug of ['email', 'website', 'phone']) {
    await clients.changeField(slug, { entries_allowed: 'multiple' });
  }
  const { id: record, phone: phones } = await clients.findRecord('Lumen Bikes');
  // The stored phone lends its other properties, such as the country, so that the number alone is
  // out of order.
  const [phone] = phones as object[];
  const old = {
    email: { name: 'Sales', value: 'sales' },
    website: 'intranet',
    phone: { ...phone, phone_number: '12' },
  };
  const values = { email: [old.email], website: [old.website], phone: [old.phone] };
  const email = 'priya.raman@kavroplenx.test';
  await platform.control('change', { email, application: clients.id, record, values });

  await signIn(page);
  await openTable(page, 'Clients');
  const form = recordForm(page);
  await form.openRecord('Lumen Bikes');
  for (const [label, add, testId, typed] of [
    ['Email', 'Add new email', 'email-input', 'ann@example.com'],
    ['Website', 'Add new link', 'link-text-input', 'example.com'],
    ['Phone', 'Add Phone', 'number-phone-input', '503 555 0199'],
  ] as const) {
    await form.field(label).click();
    await page.getByText(add).click();
    // The first row holds the old entry, and last() picks the one just added.
    await page.getByTestId(testId).last().fill(typed);
    await form.done();
    // The input disappears once done is accepted, so the old entry beside it has not held up the
    // new one.
    await expect(page.getByTestId(testId)).toHaveCount(0);
  }
  await form.save.click();
  await expect(form.fields).toBeHidden();
  // The old email stays an object with a name while the new one is a plain string, so both forms
  // have to live in one list.
  expect(await clients.findRecord('Lumen Bikes')).toMatchObject({
    email: [old.email, 'ann@example.com'],
    website: [old.website, 'example.com'],
    phone: [{ phone_number: '12' }, { phone_number: '503 555 0199' }],
  });
});

test('a checklist without new entries is only ticked off, but gets its first item where one is required', async ({
  page,
  platform,
  signIn,
}) => {
  const { table, title, findTask } = await nameTask(platform);
  const { changeField } = await findTable(platform.url, 'Tasks');
  await changeField('checklist', { new_entries_allowed: false });
  await signIn(page);
  const { form, sheet } = await openChecklist(page, title);
  await expect(sheet.getByRole('checkbox').first()).toBeVisible();
  await expect(sheet.getByText('Add New Item')).toHaveCount(0);
  await form.done();

  const { id: record } = await findTask();
  const change = { email: 'priya.raman@kavroplenx.test', application: table, record };
  // The record is still open in the browser, and the form has to take over the emptied list and
  // the changed field without a reload.
  await platform.control('change', { ...change, values: { checklist: { items: [] } } });
  await changeField('checklist', { new_entries_allowed: false, required: true });
  await expect(form.fields.getByText('Checklist is required')).toBeVisible();
  await form.field('Checklist').click();
  // New entries are still not allowed, but an empty list could never meet the requirement, so the
  // button is offered for the first item.
  await sheet.getByText('Add New Item').click();
  // The keyboard types into whatever has the focus, so the letters would be lost if the editor did
  // not have it yet.
  await expect(sheet.frameLocator('iframe').getByRole('textbox')).toBeFocused();
  await page.keyboard.type('Helmet');
  // One item is enough for the requirement, so the button goes away again.
  await expect(sheet.getByText('Add New Item')).toHaveCount(0);
  await form.done();
  await form.save.click();
  await expect(form.fields).toBeHidden();
  expect((await findTask()).checklist).toMatchObject({ total_items: 1 });
});

test('Enter ends an item of a checklist and opens the next, whose first letters are kept', async ({
  page,
  platform,
  signIn,
}) => {
  const { title, findTask } = await nameTask(platform);
  await signIn(page);
  const { form, sheet } = await openChecklist(page, title);
  await sheet.getByText('Add New Item').click();
  const text = sheet.frameLocator('iframe').getByRole('textbox');
  await expect(text).toBeFocused();
  await page.keyboard.type('Öl von ada@example.test');
  await text.press('Enter');
  await expect(sheet.getByText('Öl')).toBeVisible();
  // No click comes before this: the letters start right after Enter and must not get lost while
  // the next editor opens.
  await page.keyboard.type('Kette');
  await expect(text).toHaveText('Kette');
  // The last letters can arrive after this press.
  await page.keyboard.type(' und Schloss');
  // This ends the second item and opens a third, which stays empty. It must not be stored, or it
  // would be among the last two below.
  await sheet.getByText('Add New Item').click();
  await form.done();
  await form.save.click();
  await expect(form.fields).toBeHidden();
  const { checklist } = await findTask();
  const { items } = checklist as { items: { content: { html: string } }[] };
  // The task has items of its own, so only the last two count. Tags are stripped, because the
  // editor wraps the text in markup.
  expect(items.slice(-2).map(({ content }) => content.html.replaceAll(/<[^>]+>/g, ''))).toEqual([
    'Öl von ada@example.test',
    'Kette und Schloss',
  ]);
});

test('items of a checklist are what somebody types who never waits', async ({ page, platform, signIn }) => {
  const { title, findTask } = await nameTask(platform);
  await signIn(page);
  const { form, sheet } = await openChecklist(page, title);
  // The window is small so that the growing list could push the toolbar out of view, which is
  // checked after the last item.
  await page.setViewportSize({ width: 390, height: 480 });
  await sheet.getByText('Add New Item').click();
  // What is typed until the editor has loaded goes into a text field.
  await sheet.locator('textarea:focus, iframe:focus').waitFor({ state: 'attached' });
  // Nobody types faster. Unlike a keyboard, this presses no key for letters such as "Ö", so none of them may come early.
  const fast = { delay: 30 };
  // Each "\n" presses Enter, so this finishes two items and leaves "Schloss" in the editor.
  await page.keyboard.type('Pumpe\nKette\nSchloss', fast);
  await expect(sheet.frameLocator('iframe').getByRole('textbox')).toHaveText('Schloss');
  // The third item is still being edited, so " 3" makes it "Schloss 3" before Enter goes on to the
  // next.
  await page.keyboard.type(' 3\nLicht\nBremse', fast);
  await expect(sheet.getByTestId('rich-text-bold')).toBeInViewport();
  await form.done();
  await form.save.click();
  await expect(form.fields).toBeHidden();
  const { items } = (await findTask()).checklist as { items: { content: { html: string } }[] };
  const texts = items.map(({ content }) => content.html.replaceAll(/<[^>]+>/g, ''));
  expect(texts.slice(-5)).toEqual(['Pumpe', 'Kette', 'Schloss 3', 'Licht', 'Bremse']);
});

test('text typed into a checklist survives a server error', async ({ page, platform, signIn }) => {
  const { title, findTask } = await nameTask(platform);
  await signIn(page);
  const { form, sheet } = await openChecklist(page, title);
  await sheet.getByText('Agree on the scope').click();
  // The test id may sit on the frame itself or on an element around it, and the selector takes
  // either.
  const editor = page.frameLocator(
    '[data-testid="focused-rich-editor"] iframe, iframe[data-testid="focused-rich-editor"]',
  );
  const text = editor.getByRole('textbox');
  await expect(text).toBeFocused();
  await text.press('End');
  await text.pressSequentially(' today');
  // A picker takes the focus, but the text must stay in edit mode.
  await sheet.getByTestId('due-date-button').click();
  // Every month has a 15th, so the pattern finds a day whatever month the calendar shows.
  await page.getByTestId(/^calendar-day-.*-15$/).click();
  // This closes the picker; the checklist sheet stays open for the next click.
  await form.done();
  await sheet.getByText('Add New Item').click();
  await expect(text).toBeFocused();
  await text.pressSequentially('Print it');

  // One failure might be hidden by a silent retry, so far more are lined up than one press should
  // use up. They must be set before done, which needs this path.
  await platform.control('next', { path: 'editor/serialize', status: 500, times: 20 });
  await form.done();
  await page.getByRole('alertdialog').getByRole('button').last().click();
  await expect(sheet.getByText('Print it')).toBeVisible();
  // One press tries once, and says so once.
  await finishSaving(page);
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
  // The failures left over have to go first, or the next done would run into them too.
  await platform.control('clear');
  await form.done();
  await form.save.click();
  await expect(form.fields).toBeHidden();

  const { checklist } = await findTask();
  // An empty object matches any item, so the untouched ones count for their number and place
  // alone.
  expect(checklist).toMatchObject({
    total_items: 4,
    items: [
      {},
      {
        content: { html: expect.stringContaining('Agree on the scope today') },
        due_date: expect.any(String),
      },
      {},
      { content: { html: expect.stringContaining('Print it') }, completed: false },
    ],
  });
});

test('time is logged, corrected and taken back, and only read by colleagues', async ({
  page,
  browser,
  platform,
  signIn,
}) => {
  const table = await findTable(platform.url, 'Tasks');
  // The first row, because the view is sorted by date.
  const due_date = { to_date: { date: '2020-01-01T00:00:00Z', include_time: false } };
  // The control call names no record, so these values make a new one instead of changing a task
  // that other steps rely on.
  const values = { title: 'Fresh task', due_date };
  await platform.control('change', { email: 'priya.raman@kavroplenx.test', application: table.id, values });
  await signIn(page);
  await openTable(page, 'Tasks');
  const form = recordForm(page);
  await form.openRecord('Fresh task');
  await form.field('Time Spent').click();
  const save = page.getByTestId('save-time-log');
  await expect(save).toBeDisabled();
  await page.getByTestId('duration-input').fill('1h 30m');
  // Higher than the room beside its icon.
  const note = `With the client${'\n-'.repeat(40)}`;
  await page.getByTestId('time-log-note').fill(note);
  await save.click();

  await form.field('Time Spent').click();
  await page.getByText('Add Time Log').click();
  await page.getByTestId('duration-input').fill('20m');
  await save.click();
  // The logs add up: 1h 30m and 20m make 1h 50m. Deleting the last one, of 20m, has to bring back
  // 1h 30m.
  await expect(page.getByTestId('total-time')).toHaveText('1h 50m');
  await page.getByTestId(/^time-logs-/).click();
  await page.getByTestId('time-log').last().click();
  await page.getByTestId('add-log-delete-button').click();
  await expect(page.getByTestId('total-time')).toHaveText('1h 30m');
  await form.done();
  await form.save.click();
  await expect(form.fields).toBeHidden();
  // The duration is stored in seconds: 1h 30m is 90 minutes, or 5400. The deleted log must not be
  // in the list.
  expect(await table.findRecord('Fresh task')).toMatchObject({
    time_spent: { total_duration: 5400, time_track_logs: [{ duration: 5400, note }] },
  });

  // A page made from the browser has its own context, so this sign-in leaves the first one alone.
  // It has to be closed by hand.
  const colleague = await browser.newPage();
  await signIn(colleague, 'marcus.okafor@kavroplenx.test');
  await openTable(colleague, 'Tasks');
  const theirs = recordForm(colleague);
  await theirs.openRecord('Fresh task');
  await theirs.field('Time Spent').click();
  await colleague.getByTestId(/^time-logs-/).click();
  await expect(colleague.getByTestId('time-log')).toHaveAttribute('aria-disabled', 'true');
  await colleague.getByTestId('time-log').getByRole('button', { name: 'Note' }).press('Enter');
  // The note has 41 lines, and a tooltip of that height must not push its heading off the screen.
  await expect(colleague.getByRole('tooltip').getByText('Note')).toBeInViewport();
  await colleague.close();
});

test('a tag that a member makes in one record has its name for everybody', async ({
  page,
  browser,
  platform,
  signIn,
}) => {
  await signIn(page, 'marcus.okafor@kavroplenx.test');
  await openTable(page, 'Projects');
  const form = recordForm(page);
  await form.openRecord('Annual report');
  await form.field('Progress').click();
  await page.getByTestId('percent-complete-number').fill('150');
  // More than the maximum is cut back while typing: 150 becomes 100, which the colleague later
  // sees as "100 %".
  await expect(page.getByTestId('percent-complete-number')).toHaveValue('100');
  await form.done();
  // It does not wait for the form to close, because its two uses end differently: one closes the
  // form, the other brings up a notice first.
  const addTag = async (label: string) => {
    await form.field('Tags').click();
    await page.getByText('Add Tag').click();
    await page.getByTestId('add-tag-field').fill(label);
    await page.getByTestId('add-tag-field').press('Enter');
    await form.done();
    await form.save.click();
  };
  await addTag('Evergreen');
  await expect(form.fields).toBeHidden();

  // The platform may see the member's rights in another way.
  await form.openRecord('Annual report');
  // This is set after the record has opened and just before the tag is made, so that the refusal
  // meets the change to the field.
  await platform.control('next', { path: 'change_field', status: 403 });
  await addTag('Refused');
  const notice = page.getByRole('alertdialog');
  await expect(notice).toContainText('The record does not get: Refused');
  await notice.getByRole('button').click();
  await expect(form.fields).toBeHidden();

  const other = await browser.newPage();
  await signIn(other, 'priya.raman@kavroplenx.test');
  await openTable(other, 'Projects');
  const otherForm = recordForm(other);
  await otherForm.openRecord('Annual report');
  await expect(otherForm.fields.getByText('# Evergreen')).toBeVisible();
  // A lone "#" would be a tag without a name, which is what a refused tag would look like if its
  // id had stayed in the record.
  await expect(otherForm.fields.getByText('#', { exact: true })).toHaveCount(0);
  await expect(otherForm.fields.getByText('100 %')).toBeVisible();
});

test('IP addresses are edited in place', async ({ page, platform, signIn }) => {
  const table = await findTable(platform.url, 'Equipment');
  await table.changeField('address', { display_format: 'ip_with_flag' });
  const colleague = await colleagueAt(platform.url);
  const rows = [
    ['title', ''],
    ['section__network', ''],
    ['address', ''],
  ];
  const sections = [{ slug: 'section__network', title: 'Network', collapsed: true }];
  // The rest of the layout is spread in first, so only the mode and the rows and sections of this
  // arrangement are replaced.
  await colleague.send('PATCH', `applications/${table.id}/`, {
    structure_layout: { ...table.layout, mode: 'fifty_fifty', fifty_fifty: { rows, sections } },
  });
  const { id: record } = await table.findRecord('Canon EOS R6 #1');
  // The address starts with a stored country, so that the end of the test can tell whether it
  // wrongly outlives the address.
  await colleague.send('PATCH', `applications/${table.id}/records/${record}/`, {
    address: [{ address: '9.9.9.9', country_code: 'DE' }],
  });
  await signIn(page);
  await page.getByText('Office & Hiring').first().click();
  await chooseTable(page, 'Equipment');
  const form = recordForm(page);
  await form.openRecord('Canon EOS R6 #1');
  // The section is collapsed, so the address cannot be reached until it is opened.
  await form.field('Network').click();
  // On the way, it is the stored address again.
  await form.fields.getByTestId('address-text-input').click();
  await page.keyboard.press('ControlOrMeta+a');
  await page.keyboard.type('9.9.9.95');
  await page.getByText('Add IP Address').click();
  // The new row already has the focus.
  await page.keyboard.type('8.8.8');
  await expect(form.fields.getByText('Enter a valid IP address')).toBeVisible();
  await expect(form.save).toBeDisabled();
  await page.keyboard.type('.9');
  await page.keyboard.press('Tab');
  await expect(form.fields.getByText('🇺🇸')).toBeVisible();
  // Pressing a filled-in row is enough to edit it.
  await form.fields.getByTestId('address-text-input').last().click();
  await page.keyboard.press('End');
  await page.keyboard.type('9');
  // Another address can be in another country.
  await form.fields.getByTestId('address-text-input').first().fill('7.7.7.7');
  await form.save.click();
  await expect(form.fields).toBeHidden();
  const { address } = await table.findRecord('Canon EOS R6 #1');
  expect(address).toEqual([
    { address: '7.7.7.7', country_code: '' },
    { address: '8.8.8.99', country_code: '' },
  ]);
});
