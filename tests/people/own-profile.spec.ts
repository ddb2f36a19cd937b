/*
 * Checks the screens of a member's own profile in the browser, against what the platform has
 * stored. Most tests pair the signed-in page with a TestMember, which reads and writes over REST,
 * either to prepare and verify data or to act as a second device. Failures and delays are ordered
 * through platform.control just before the step they should hit. Waits for a request, response or
 * file chooser are likewise set up before the click that causes them, since a later wait could
 * miss it.
 */
import type { Page } from '@playwright/test';
import { TestMember } from '../../local-platform/test-controls/TestMember.ts';
import { closeExplanation, expect, loseAnswer, test } from '../fixtures';

/**
 * Expects the tab bar to be in view, as after signing in or reloading. Without an item it stops at
 * the profile's own list of entries.
 */
async function openProfile(page: Page, item?: string) {
  await page.getByRole('tab', { name: 'More' }).click();
  await page.getByTestId('solutions-more-header').click();
  if (item) await page.getByTestId(`user-profile.items.${item}`).click();
}

/**
 * A locator that matches several elements makes a click fail, so the last back button is taken
 * when there is more than one.
 */
const back = (page: Page) => page.getByTestId('navigation-back').last();
/**
 * The tests take the disappearance of this button as the sign that a save has succeeded and
 * nothing is left to save.
 */
const save = (page: Page) => page.getByTestId('header-save');

test('a sheet of tags says how many more there can be', async ({ page, platform, signIn }) => {
  const member = await TestMember.signedIn(platform);
  // Hobby 0 to Hobby 10 make 11, and the sheet offers 1 more. Picking Cooking must bring that down
  // to 0 at once, before anything is saved.
  const hobbies = Array.from({ length: 11 }, (_, number) => `Hobby ${number}`);
  await member.rest('PATCH', 'users/me/', { hobbies });
  await signIn(page);
  await openProfile(page, 'personal-info');
  await page.getByRole('tab', { name: 'About me' }).click();
  await page.getByText('Add Hobby').click();
  const sheet = page.getByTestId('selected-tag-modal');
  await expect(sheet).toContainText('You can add 1 more Hobbies');
  // The platform suggests none of the member's own. One that is missing here could be added a second time.
  await expect(sheet.getByText('Hobby 3')).toBeVisible();
  await sheet.getByText('Cooking').click();
  await expect(sheet).toContainText('You can add 0 more Hobbies');
});

test('changing the department keeps the phone numbers, and leaving with changes asks', async ({
  page,
  platform,
  signIn,
}) => {
  const member = await TestMember.signedIn(platform);
  // Read before the department changes, to compare the whole list after the save.
  const phones = await member.get('user_phones/');
  await signIn(page);
  await openProfile(page, 'personal-info');

  await page.getByTestId('selected-view').click();
  await page.getByText('Engineering', { exact: true }).click();
  await save(page).click();
  await expect(save(page)).toBeHidden();
  expect(await member.get('user_phones/')).toEqual(phones);
  expect(await member.get('users/me/')).toMatchObject({
    department: 'Engineering',
    job_title: 'Studio Director',
  });

  // The edits are spread over two tabs and saved together, so switching tabs must not drop the
  // first one.
  await page.getByRole('tab', { name: 'Social Links' }).click();
  await page.getByRole('textbox', { name: 'Twitter' }).fill('https://twitter.com/alex.m/');
  await page.getByRole('tab', { name: 'General information' }).click();
  // Choosing to save in the question on leaving goes through the same validation: an empty title
  // keeps the form open and shows the error.
  await page.getByTestId('title-text-form-input').fill('');
  await back(page).click();
  await page.getByRole('menuitem', { name: 'Save Changes' }).click();
  await expect(page.getByText('Title is required')).toBeVisible();
  // With the blank that phone keyboards add behind a suggested word.
  await page.getByTestId('title-text-form-input').pressSequentially('Partner ');
  // Cancel only closes the question and keeps the edits. The save that follows stores both tidied
  // up: "Partner " without its blank, and the Twitter address without its last slash.
  await back(page).click();
  await page.getByRole('menuitem', { name: 'Cancel' }).click();
  await save(page).click();
  await expect(save(page)).toBeHidden();
  expect(await member.get('users/me/')).toMatchObject({
    title: 'Partner',
    twitter: 'https://twitter.com/alex.m',
  });

  // Leaving without saving must discard the new first name, so the profile still shows the old
  // one.
  await page.getByTestId('first_name-text-form-input').fill('Sandy');
  await back(page).click();
  await page.getByRole('menuitem', { name: 'Exit without Saving' }).click();
  await expect(page.getByTestId('profile-name')).toHaveText('Alex Morgan');

  await back(page).click();
  await page.getByText('Member Directory').click();
  await closeExplanation(page);
  // The directory is another view of the same member, so it shows whether the saved title and link
  // reach beyond the profile screens.
  await page.getByTestId('member-directory').getByText('Alex Morgan').click();
  const preview = page.getByTestId('user-profile-preview');
  await expect(preview.getByText('Partner')).toBeVisible();
  await expect(preview.getByTestId('social-twitter-logo')).toBeEnabled();
});

test('a suggested place is a change to save, also when nothing was typed, and a country can be removed', async ({
  page,
  platform,
  signIn,
}) => {
  const member = await TestMember.signedIn(platform);
  // The stored street lets a suggestion appear on a mere click. The emptied city proves that
  // choosing the suggestion fills in the other fields, not just the address.
  await member.rest('PATCH', 'users/me/', { location_address: 'Union St', location_city: '' });
  await signIn(page);
  await openProfile(page, 'personal-info');
  await page.getByRole('tab', { name: 'Office location' }).click();
  await page.getByTestId('location_address-address-form-input').click();
  await page.getByTestId('autocomplete-item').click();
  await save(page).click();
  await expect(save(page)).toBeHidden();
  expect(await member.get('users/me/')).toMatchObject({
    location_city: 'Seattle',
    location_country: 'United States',
  });

  // A removed country is stored as an empty string, while the city chosen with it stays.
  await page.getByRole('button', { name: 'Remove Country' }).click();
  await save(page).click();
  await expect(save(page)).toBeHidden();
  expect(await member.get('users/me/')).toMatchObject({ location_city: 'Seattle', location_country: '' });

  await page.getByRole('button', { name: 'Country', exact: true }).click();
  // The search has to match more than the names on display, as "deutsch" does not occur in
  // "Germany". The array also requires that no second result shows.
  await page.getByPlaceholder('Search').fill('deutsch');
  await expect(page.getByRole('radio')).toHaveText(['Germany']);
});

test('what is typed while the profile is being saved stays, to be saved next', async ({
  page,
  platform,
  signIn,
}) => {
  await signIn(page);
  await openProfile(page, 'personal-info');
  const title = page.getByTestId('title-text-form-input');
  await title.fill('Partner');
  // Holds back the answer to the save, so that the second fill happens while the request is still
  // under way.
  await platform.control('next', { method: 'PATCH', path: 'users/me/', delay: 1500 });
  const saved = page.waitForResponse((answer) => answer.request().method() === 'PATCH');
  await save(page).click();
  // On phones, the keyboard stays open.
  await title.fill('Partner and Founder');
  // The answer carries the older title. Once it has arrived and loading is over, the field must
  // still hold the newer text, and the save button must still be there to store it.
  await saved;
  await expect(page.getByTestId('loading-indicator')).toHaveCount(0);
  await expect(title).toHaveValue('Partner and Founder');
  await save(page).click();
  await expect(save(page)).toBeHidden();
  await page.reload();
  await openProfile(page, 'personal-info');
  await expect(title).toHaveValue('Partner and Founder');
});

test('what another device changes while the profile is open is kept', async ({ page, platform, signIn }) => {
  const device = await TestMember.signedIn(platform);
  const { id } = await device.get('current-member/');
  // Writes the status as another device would, through the member's record, whereas the checks
  // read it from users/me/. Only the date tells whether the status is still running or has ended.
  const setStatus = (status: string, date: string) =>
    device.rest('PATCH', `members/${id}/`, {
      availability_status: {
        status,
        emoji: '🚆',
        selected_interval: '30',
        clear_after: { date, include_time: true },
      },
    });
  const ended = '2020-01-01T00:00:00Z';
  // The page signs in while an ended status is stored, and a running one replaces it before the
  // profile opens. Clearing on the strength of the older status would wipe out the new one; the
  // read from users/me/ rules that out.
  await setStatus('In a Meeting', ended);
  await signIn(page);
  await setStatus('On the train', '2090-01-01T00:00:00Z');
  await openProfile(page);
  await expect(page.getByTestId('own-status')).toContainText('On the train');
  expect((await device.get('users/me/')).availability_status).toMatchObject({ status: 'On the train' });
  await back(page).click();
  await setStatus('At my desk', '2090-01-01T00:00:00Z');
  await page.getByTestId('solutions-more-header').click();
  await expect(page.getByTestId('own-status')).toContainText('At my desk');
  // Now the stored status really has ended. The profile shows the empty prompt, and the platform's
  // copy becomes an empty object, which is polled for because it may happen after the prompt
  // appears.
  await setStatus('Back soon', ended);
  await page.reload();
  await openProfile(page);
  await expect(page.getByTestId('own-status')).toHaveText('What’s your status?');
  await expect.poll(async () => (await device.get('users/me/')).availability_status).toEqual({});

  await page.getByTestId('user-profile.items.personal-info').click();
  await page.getByTestId('title-text-form-input').fill('Partner');
  await page.getByText('Add Phone').click();
  await page.getByTestId('number-phone-input').last().fill('(503) 555-0188');
  // The form is already open with an unsaved number when the other device adds its own. The bulk
  // update takes the full list, so the existing phones are sent along with the new one.
  const phones: object[] = await device.get('user_phones/');
  const theirs = { phone_country: 'US', phone_number: '(503) 555-0177', phone_extension: '', phone_type: 1 };
  await device.rest('PUT', 'user_phones/bulk_update/', [...phones, theirs]);
  await device.rest('PATCH', 'users/me/', { last_name: 'Morgan-Lee', about_me: 'Written on the train' });
  await loseAnswer(page, /user_phones\/bulk_update/);
  await save(page).click();
  await expect(save(page)).toBeHidden();
  const stored = await device.get('user_phones/');
  // An array must match in length as well, so a number stored twice would fail here. The page's
  // number comes right after the phones it knew, and the other device's number is kept behind it.
  expect(stored).toMatchObject([...phones, { phone_number: '503 555 0188' }, theirs]);
  // Positions count from zero: with two phones at the start, the added one is nth(2). The same
  // index finds its stored record, whose id must survive the correction, so the number is changed
  // in place and not added anew.
  const added = page.getByTestId('number-phone-input').nth(phones.length);
  await added.click(); // With the focus, the number loses its calling code.
  await added.fill('(503) 555-0199');
  await save(page).click();
  await expect(save(page)).toBeHidden();
  expect(await device.get('user_phones/')).toMatchObject([
    ...phones,
    { id: stored[phones.length].id, phone_number: '503 555 0199' },
    theirs,
  ]);
  // This name was changed elsewhere after the form had loaded. The field has to take it over, and
  // saving the title must not write the old name back.
  await expect(page.getByTestId('last_name-text-form-input')).toHaveValue('Morgan-Lee');
  expect(await device.get('users/me/')).toMatchObject({
    title: 'Partner',
    last_name: 'Morgan-Lee',
    about_me: 'Written on the train',
  });
});

test('a phone number that is corrected after an outage replaces the one that was stored in it', async ({
  page,
  platform,
  signIn,
}) => {
  const member = await TestMember.signedIn(platform);
  const phones: object[] = await member.get('user_phones/');
  await signIn(page);
  await openProfile(page, 'personal-info');
  await page.getByText('Add Phone').click();
  // The added row is still blank, so the save is stopped by validation.
  await save(page).click();
  await expect(page.getByText('Enter a valid phone number')).toBeVisible();
  const added = page.getByTestId('number-phone-input').last();
  await added.fill('(503) 555-0188');
  // Lets the platform process the update first, then takes it offline and drops the answer. The
  // number is thus stored although the page sees a failure. Fetching has to come first, or there
  // would be nothing stored to replace. The route applies once, so the later save passes normally.
  await page.route(
    /user_phones\/bulk_update/,
    async (route) => {
      await route.fetch();
      await platform.control('offline');
      await route.abort();
    },
    { times: 1 },
  );
  await save(page).click();
  await page.getByRole('alertdialog').getByRole('button').last().click();
  // Ends the outage before the corrected number is saved.
  await platform.control('clear');
  await added.click(); // With the focus, the number loses its calling code.
  await added.fill('(503) 555-0199');
  await save(page).click();
  await expect(save(page)).toBeHidden();
  // Only the corrected number may follow the original phones. If the page took the failed save as
  // not stored, the list would hold both numbers.
  expect(await member.get('user_phones/')).toMatchObject([...phones, { phone_number: '503 555 0199' }]);
});

test('a file that the file service refuses is not left out in silence', async ({
  page,
  platform,
  signIn,
}) => {
  await signIn(page);
  await openProfile(page, 'personal-info');
  await page.getByRole('tab', { name: 'About me' }).click();
  // Starts waiting for the file chooser before the click that opens it, and awaits it only
  // afterwards. Awaiting it at once would block that click.
  const choose = async () => {
    await page.getByTestId('file-add-modal-button').click();
    const chooser = page.waitForEvent('filechooser');
    await page.getByTestId('files-open-modal').click();
    const file = { name: 'Alex.txt', mimeType: 'text/plain', buffer: Buffer.from('Founded a studio') };
    await (await chooser).setFiles(file);
  };
  // The first upload is refused and must raise an alert. Choosing the same file again then has to
  // work, without leaving the form.
  await platform.control('next', { method: 'POST', path: 'api/store', status: 500 });
  await choose();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Ok' }).click();
  await choose();
  await expect(page.getByTestId('display-file-container')).toContainText('Alex.txt');
});

test('a refused save keeps the preferences open; later they apply everywhere', async ({
  page,
  platform,
  signIn,
}) => {
  await signIn(page);
  await openProfile(page, 'general-pref');
  await page.getByText('Locale').click();
  await page.getByPlaceholder('Search').last().fill('germany');
  await page.getByRole('radio', { name: 'German (Germany)' }).click();
  // Cutting the sockets makes the app load the member again. The wait ensures that this fresh copy
  // has arrived, since it must not overwrite the choice that is not saved yet.
  const reloaded = page.waitForResponse(/users\/me\//);
  await platform.control('cut-sockets');
  await reloaded;

  await platform.control('next', { method: 'PATCH', path: 'users/me/', status: 400 });
  await back(page).click();
  await page.getByRole('menuitem', { name: 'Save Changes' }).click();
  // After the refusal the form is still open and shows the German formats, so the choice can be
  // saved again or given up.
  await page.getByRole('alertdialog').getByRole('button').last().click();
  await expect(page.getByText('German (Germany), DD.MM.YYYY, 24h')).toBeVisible();

  await back(page).click();
  await page.getByRole('menuitem', { name: 'Exit without Saving' }).click();
  // Opened anew, the entry shows the American formats: neither the refused save nor the exit has
  // kept the German ones.
  await page.getByTestId('user-profile.items.general-pref').click();
  await expect(page.getByText('American English, MM/DD/YYYY, 12h')).toBeVisible();

  await page.getByText('Language').click();
  await page.getByRole('radio', { name: 'Deutsch' }).click();
  // Catches the request itself, because its body shows that the language is sent alone, without
  // formats this page may hold in an outdated form.
  const changed = page.waitForRequest((request) => request.method() === 'PATCH');
  // The names of the formats come later: the language is saved without them.
  await platform.control('next', { method: 'GET', path: 'preferences', status: 500 });
  await save(page).click();
  // Another device may have changed the formats.
  expect((await changed).postDataJSON()).toEqual({ language: 'de' });
  await expect(page.getByTestId('profile-name')).toBeVisible();
  await page.getByTestId('user-profile.items.general-pref').click();
  await expect(page.getByText('Deutsch')).toBeVisible();
  await back(page).click();
  // The age of the password is text on another screen, matching for example "(vor 30 Tagen)", so
  // it proves that the new language applies beyond the preferences.
  await page.getByTestId('user-profile.items.change-password').click();
  await expect(page.getByText(/\(vor \d+ (Monat|Tagen)\)/)).toBeVisible();
});

test('a foreign session is ended, and stays in the login history', async ({ page, signIn }) => {
  await signIn(page);
  await openProfile(page, 'active-sessions');
  const foreign = page.getByTestId('active-session').filter({ hasText: 'Firefox on Windows' });
  await expect(page.getByTestId('current-session')).toContainText('Online');
  // The session below moves up: a second press must not end that one.
  const sessions = page.getByTestId('active-session');
  await expect(sessions).toHaveCount(2);
  // Each press is held for 100 ms, which leaves time for the list to move up under the pointer. Of
  // two sessions exactly one must remain, and it is then ended on purpose.
  await sessions.first().getByText('Terminate').dblclick({ delay: 100 });
  await expect(sessions).toHaveCount(1);
  await foreign.getByText('Terminate').click();
  await expect(foreign).toBeHidden();
  await back(page).click();

  // Ending a session removes it from the active ones only; the history still lists its login until
  // the period is narrowed to today.
  await page.getByTestId('user-profile.items.login-history').click();
  const entries = page.getByTestId('login-history-item');
  await expect(entries.filter({ hasText: 'Lisbon, Portugal - 2001:db8::8a2e:370:7334' })).toContainText(
    'Google',
  );
  await expect(entries.filter({ hasText: 'Portland, United States - 198.51.100.7' })).toContainText(
    '1 hr 35 mins',
  );
  await page.getByTestId('login-history-period').click();
  await page.getByRole('radio', { name: 'Today' }).click();
  await expect(entries.filter({ hasText: 'Lisbon' })).toBeHidden();
});

test('a status and a picture are set and removed', async ({ page, platform, signIn }) => {
  const member = await TestMember.signedIn(platform);
  // In one of them it is another day than in UTC.
  const timezone = new Date().getUTCHours() < 10 ? 'Pacific/Pago_Pago' : 'Pacific/Kiritimati';
  // Before 10:00 UTC, Pago Pago (UTC-11) is still on the day before: 09:00 there is 22:00
  // yesterday. From 10:00 UTC on, Kiritimati (UTC+14) is already on the next day.
  await member.rest('PATCH', 'users/me/', { timezone });
  await signIn(page);
  await openProfile(page);
  const status = page.getByTestId('own-status');
  const sheet = page.getByTestId('edit-status');
  await status.click();
  // Saving without a description shows the error and leaves the sheet open for the steps that
  // follow.
  await sheet.getByText('Save').click();
  await expect(sheet.getByText('Status description is a required field')).toBeVisible();
  await sheet.getByText('At Lunch').click();
  await page.getByTestId('status-end').click();
  await page.getByRole('radio', { name: 'Today' }).click();
  await page.getByTestId('back-button').click();
  await sheet.getByText('Save').click();
  await expect(status).toHaveText('🍔At Lunch- End of Today');
  // The Swedish format writes dates as 2024-05-20, like the start of an ISO timestamp. The status
  // must therefore end at 23:59 of the member's own day, not of the UTC day.
  const today = new Intl.DateTimeFormat('sv', { timeZone: timezone }).format();
  expect((await member.get('users/me/')).availability_status.clear_after.date).toContain(`${today}T23:59`);
  await page.getByTestId('clear-status').click();
  await expect(status).toHaveText('What’s your status?');

  // The uploaded picture is a screenshot of the page, so the viewport's size gives the picture's
  // proportions for the crop computed below.
  const { width, height } = page.viewportSize() ?? { width: 0, height: 0 };
  const chooser = page.waitForEvent('filechooser');
  await page.getByTestId('add-profile-image').click();
  await page.getByRole('menuitem', { name: 'Choose from Library' }).click();
  await (
    await chooser
  ).setFiles({
    name: 'me.png',
    mimeType: 'image/png',
    buffer: await page.screenshot(),
  });
  // Moves the picture by 10 of the 260 pixels of the circle.
  await page.getByTestId('crop-frame').press('ArrowUp');
  // The crop starts as a centred square as wide as the picture, and the key moves it up. For a
  // viewport of 390 by 844 that is (844 - 390) / 2 = 227, less 10 * 390 / 260 = 15, so 212.
  const top = Math.floor((height - width) / 2 - (10 * width) / 260);
  await platform.control('next', { method: 'PATCH', path: 'users/me/', status: 500, times: 2 });
  await page.getByTestId('crop-modal').getByText('Done').click();
  await page.getByRole('alertdialog').getByRole('button').click();
  // Set up only after the failed attempt, so it catches the second one. Its crop must still
  // include the move made before the failure.
  const saved = page.waitForRequest((request) => request.method() === 'PATCH');
  // Keeps the request pending long enough for Escape to be pressed while the picture is being
  // saved.
  await platform.control('next', { method: 'PATCH', path: 'users/me/', delay: 500 });
  await page.getByTestId('crop-modal').getByText('Done').click();
  // Once it is on its way, it cannot be cancelled any more.
  await page.keyboard.press('Escape');
  await expect(page.getByTestId('crop-modal').getByTestId('logo-spinner')).toBeVisible();
  expect((await saved).postDataJSON()).toMatchObject({
    profile_image: {
      metadata: { mimetype: 'image/jpeg' },
      transform_options: { crop: { dim: [0, top, width, width] } },
    },
  });
  await expect(page.getByTestId('crop-modal')).toBeHidden();

  // This button is there only while a picture is set, so its absence at the end confirms the
  // removal.
  await page.getByRole('button', { name: 'Profile Image', exact: true }).click();
  await page.getByRole('menuitem', { name: 'Delete photo' }).click();
  await expect(page.getByRole('button', { name: 'Profile Image', exact: true })).toBeHidden();
});

test('a member without special rights deletes the profile, after a question', async ({
  page,
  platform,
  signIn,
}) => {
  // Signs in as a member other than the default one, since this test depends on having no special
  // rights.
  await signIn(page, 'marcus.okafor@kavroplenx.test');
  await openProfile(page);
  const entry = page.getByTestId('user-profile.items.delete-user-profile');
  await entry.click();
  // Cancelling must leave the profile as it is, with the same entry ready to be pressed again.
  await page.getByRole('alertdialog').getByRole('button', { name: 'Cancel' }).click();
  await entry.click();
  // After the first request the member has no access any more, so a failure of the second must not keep the app open.
  await platform.control('next', { method: 'PATCH', path: '/members/', status: 500, times: 2 });
  // Reaching the e-mail field of the sign-in screen shows that the app has logged the member out
  // despite the failed second request.
  await page.getByRole('button', { name: 'Yes, delete my profile' }).click();
  await expect(page.getByTestId('email-input')).toBeVisible();
});
