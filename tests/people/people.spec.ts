/*
 * Browser tests of the member directory, profile previews, invitations and teams. Each test signs
 * in through a fixture and then works through locators, which are looked up again at every use and
 * so survive a list or sheet being drawn anew. Changes by a second person come either from API
 * calls or from a second browser context. `platform.control` and `page.route` arrange failures,
 * delays and large answers; they have to be set up before the click or the load they are meant
 * for.
 */
import type { Page } from '@playwright/test';
import { closeExplanation, expect, pressToClose, test } from '../fixtures';
import { colleagueAt } from '../live/helpers';
import { openTable, recordForm } from '../records/helpers';
import { fling } from '../reports/helpers';

/**
 * The limit for rows in the DOM at one time. The last test lists 1,000 and then 10,000 members, so
 * a list that mounts all its rows exceeds it by far.
 */
const MOST_ROWS = 80;

/**
 * The explanation is closed before the locator is handed back, so callers can click in the
 * directory straight away.
 */
async function openDirectory(page: Page) {
  await page.getByRole('tab', { name: 'More' }).click();
  await page.getByText('Member Directory').click();
  await closeExplanation(page);
  return page.getByTestId('member-directory');
}

/**
 * The exact match keeps "Team" from also matching a longer label that contains the word, which
 * would make the click ambiguous.
 */
async function displayBy(page: Page, grouping: string) {
  await page.getByTestId('directory-filter').click();
  await page.getByRole('radio', { name: grouping, exact: true }).click();
}

const profile = (page: Page) => page.getByTestId('user-profile-preview');
const alerts = (page: Page) => page.getByRole('alertdialog');

test('a name in a record leads to the profile, and from there to the colleagues of a team', async ({
  page,
  signIn,
}) => {
  await signIn(page);
  await openTable(page, 'Projects');
  await page.getByTestId('grid-row').first().click();
  await recordForm(page).fields.waitFor();
  const link = page.getByTestId('profile-preview-link').first();
  // The name is read before the click, so the profile is compared with what the link showed in the
  // record.
  const name = await link.innerText();
  await link.click();
  await expect(profile(page).getByTestId('profile-name')).toHaveText(name);

  await page.getByRole('tab', { name: 'Profile' }).click();
  await profile(page)
    .getByTestId(/^profile-team-/)
    .first()
    .click();
  const colleagues = page.getByTestId('view-team-modal');
  // The person whose profile is already open is left out. With the same person again, the name
  // check after the click would pass even if no other profile had opened.
  const colleague = colleagues
    .getByTestId(/^member-item-/)
    .filter({ hasNotText: name })
    .first();
  // An item's text has several lines, and the first is the name. `split` returns at least one
  // part, so the default only satisfies the type.
  const [shownName = ''] = (await colleague.innerText()).split('\n');
  await colleague.click();
  await expect(profile(page).getByTestId('profile-name')).toHaveText(shownName);
  // Closing the second profile must lead back to the record that the test started from, not just
  // to the first profile.
  await page.getByTestId('user-profile-close').click();
  await expect(recordForm(page).fields).toBeVisible();
});

test('a profile shows what a colleague has changed since the start, and since it was last open', async ({
  page,
  platform,
  signIn,
}) => {
  await signIn(page);
  const { send } = await colleagueAt(platform.url, 'marcus.okafor@kavroplenx.test');
  // Sent after the page has signed in, so the new company is not part of what the member started
  // with.
  await send('PATCH', 'users/me/', { company_name: 'Newco' });
  const directory = await openDirectory(page);
  await directory.getByText('Newco').click();
  await expect(profile(page)).toContainText('Newco');
  await page.getByTestId('user-profile-close').click();
  await send('PATCH', 'users/me/', { company_name: 'Latest Ltd' });
  // The directory row is still found under "Newco" although the server already has "Latest Ltd".
  // Opening the profile therefore has to bring the newer value itself.
  await directory.getByText('Newco').click();
  await expect(profile(page)).toContainText('Latest Ltd');
});

test('an invitation: members are named, a failure keeps the form, and the invited person gets in', async ({
  page,
  platform,
  signIn,
}) => {
  await signIn(page);
  await openDirectory(page);
  await page.getByTestId('invite-button').click();
  await page.getByText('Invite New Members').click();
  const sheet = page.getByTestId('invite-member');
  const send = sheet.getByText('Send Invite');
  const addresses = sheet.getByTestId('invite-email-input');

  await addresses.fill('priya.raman@kavroplenx.test');
  await sheet.getByText('Add email').click();
  // `last()` is now the input that "Add email" has just added. The address lacks its final "m" on
  // purpose; it is typed further down to show where the focus is.
  await addresses.last().fill('robin@example.co');
  await page.getByTestId('invite-role').click();
  await page.getByRole('radio', { name: 'General Access' }).click();
  await page.getByTestId('invite-type').click();
  await page.getByRole('radio', { name: 'Employee' }).click();
  await send.click();
  await expect(sheet.getByText('Already in this workspace: priya.raman@kavroplenx.test')).toBeVisible();
  await addresses.last().click();
  await page.keyboard.press('End');
  // On phones, a press on a button leaves the keyboard with its input.
  await sheet.getByTestId('remove-email').first().dispatchEvent('click');
  await expect(addresses).toHaveCount(1);
  await page.keyboard.type('m');

  // Makes the next request to `invite/` fail with status 500. One alert must appear, and the typed
  // address must still be in the form once it is dismissed.
  await platform.control('next', { path: 'invite/', status: 500, body: {} });
  await send.click();
  await expect(alerts(page)).toHaveCount(1);
  await alerts(page).getByRole('button').click();
  await expect(alerts(page)).toHaveCount(0);
  await expect(addresses).toHaveValue('robin@example.com');

  await sheet.getByText('Add email').click();
  await addresses.last().fill('ROBIN@example.com, kim@example.com; ');
  // Waiting begins before the click, because a request sent earlier than the wait would be missed.
  // The promise is awaited afterwards.
  const request = page.waitForRequest(/\/invite\/$/);
  await send.click();
  expect((await request).postDataJSON()).toMatchObject({
    emails: ['robin@example.com', 'kim@example.com'],
  });
  await expect(sheet).toHaveCount(0);
  await page.getByTestId('right-button-wrapper').click();
  await expect(page.getByTestId('member').filter({ hasText: 'robin@example.com' })).toContainText('INVITED');

  // The first mail must be for robin: the attempt that named an existing member and the one that
  // failed may not have sent any.
  const [mail] = await platform.control<{ to: string; text: string }[]>('mails');
  expect(mail!.to).toBe('robin@example.com');
  expect(mail!.text).toContain('/authenticate/invite/');
});

test('a new team is seen by a colleague, who may not make one', async ({
  page,
  browser,
  platform,
  signIn,
}) => {
  await signIn(page);
  await openDirectory(page);
  await displayBy(page, 'Team');
  await page.getByTestId('invite-button').click();
  await page.getByText('Create New Team').click();
  const name = page.getByTestId('team-name-text-input');
  const next = page.getByTestId('add-team-modal').getByTestId('RightButton');
  // Pressed with an empty name first, to get the message for a required field.
  await next.click();
  await expect(page.getByText('Team name is a required field')).toBeVisible();
  // "Design" is refused as already taken, and the message appears without another press on the
  // button.
  await name.fill('Design');
  await expect(page.getByText('Field must be unique')).toBeVisible();
  await name.fill('Night Shift');
  await next.click();

  await page.getByText('Add Members').click();
  const picker = page.getByTestId('add-members-modal');
  await picker.getByText('Marcus Okafor').click();
  // Escape with a member chosen asks before discarding. After "Cancel" the choice has to remain,
  // because Marcus is expected in the team's list below.
  await page.keyboard.press('Escape');
  await alerts(page).getByRole('button', { name: 'Cancel' }).click();
  // A photo is a screen of its own; the sheets are still open after going back.
  await picker.getByTestId('member-photo').first().click();
  // Going back only makes sense once the photo covers the picker; otherwise `goBack` could leave
  // the sheets instead.
  await expect(picker).toBeHidden();
  await page.goBack();
  await picker.getByTestId('RightButton').click();
  const people = page.getByTestId('team-members-settings');
  await expect(people.getByText('Marcus Okafor')).toBeVisible();
  await people.getByRole('tab', { name: 'Owners' }).click();
  // The only owner stays.
  await people.getByText('Alex Morgan').click();
  await expect(people.getByText('Alex Morgan')).toBeVisible();
  await people.getByText('Add Owners').click();
  await picker.getByText('Priya Raman').click();
  await picker.getByTestId('RightButton').click();
  await expect(people.getByText('Priya Raman')).toBeVisible();

  // Without a connection nothing is made, and nothing is lost.
  await platform.control('next', { path: 'partial=false', status: 500, body: {} });
  await people.getByTestId('RightButton').click();
  await alerts(page).getByRole('button').click();
  // If only the response is lost, the team exists, and a second one of its name would be refused.
  let isSent = false;
  // Before the team is sent, matching requests pass through. From then on each one reaches the
  // server but its answer is dropped, so the page can learn of the new team neither from the
  // response nor by loading the records again.
  await page.route(/partial=false|records\/list/, async (route) => {
    isSent ||= route.request().url().includes('partial=false');
    if (isSent) await route.fetch().then(() => route.abort());
    else await route.continue();
  });
  await people.getByTestId('RightButton').click();
  await alerts(page).getByRole('button').click();
  // Removed before the next attempt, whose answer has to arrive.
  await page.unrouteAll();
  // The form is mounted anew after a photo, and still knows that the name may be its own.
  await people.getByTestId('member-photo').first().click();
  await expect(people).toBeHidden();
  await page.goBack();
  await pressToClose(people.getByTestId('back-button'));
  // "Night Shift" exists on the server by now, yet the form must accept the name, since it may
  // come from its own lost attempt.
  await next.click();
  // The team is made, whatever happens to what is loaded after it.
  await platform.control('next', { path: 'members/bulk', status: 500, body: {} });
  await people.getByTestId('RightButton').click();
  const team = page.getByTestId('manage-teams').getByTestId('team').filter({ hasText: 'Night Shift' });
  // The owners are Alex and Priya, and the one member is Marcus. The check needs a single matching
  // row, so a second team of the same name would fail it too.
  await expect(team).toContainText('Owners: 2 • Members: 1');
  await expect(alerts(page)).toHaveCount(0);

  // A context has its own cookies and storage, so the colleague can be signed in while the first
  // member stays signed in.
  const context = await browser.newContext();
  const other = await context.newPage();
  await signIn(other, 'marcus.okafor@kavroplenx.test');
  // The list arrives only after its sections were chosen; they are open all the same.
  await platform.control('next', { path: 'member_directory_list', delay: 1500 });
  const directory = await openDirectory(other);
  await displayBy(other, 'Team');
  await expect(other.getByTestId('invite-button')).toHaveCount(0);
  await other.getByTestId('search-members').click();
  await other.getByPlaceholder('Search Members').fill('Marcus');
  // A list of texts must match in number and order. Marcus is in two teams, so the search leaves
  // exactly these two sections, with one row of him in each.
  await expect(directory.getByTestId('member-section')).toHaveText(['Engineering', 'Night Shift']);
  await expect(directory.getByTestId('member')).toHaveText([/Marcus/, /Marcus/]);
  // In no team, and so in a section that is closed without a search.
  await other.getByPlaceholder('Search Members').fill('Casey');
  await expect(directory.getByTestId('member')).toHaveText([/Casey/]);
  await context.close();
});

test('10,000 members: few rows stay mounted, and a search finds one at once', async ({
  page,
  platform,
  signIn,
}) => {
  // Registered before signing in, so that lists loaded at the start are replaced as well. One real
  // member serves as the pattern, which keeps the fields that are not overridden in the platform's
  // own form.
  await page.route(/\/members\/(bulk|member_directory_list)/, async (route) => {
    const response = await route.fetch();
    const [member] = await response.json();
    const count = route.request().url().includes('bulk') ? 1000 : 10_000;
    // Ids differ, and companies repeat after 40, which gives 250 members each among 10,000.
    // Padding turns 998 into "00998", so sorting by text equals sorting by number and a five-digit
    // search matches one member.
    const members = Array.from({ length: count }, (_, index) => ({
      ...member,
      id: `m${index}`,
      profile_image: [],
      company_name: `Company ${index % 40}`,
      full_name: { first_name: 'Member', last_name: String(index).padStart(5, '0') },
    }));
    await route.fulfill({ response, json: members });
  });
  await signIn(page);

  await openTable(page, 'Projects');
  await page.getByTestId('grid-row').first().click();
  await recordForm(page).field('Project Lead').click();
  const choices = page.getByTestId('profile-circleMember');
  await choices.first().waitFor();
  expect(await fling(page, 400, 10, 'profile-circleMember'), 'to choose from').toBeLessThanOrEqual(MOST_ROWS);
  await page.getByPlaceholder('Search').last().pressSequentially('00998');
  // The short timeout is part of the test: the search has to narrow the list within a second.
  await expect(choices).toHaveCount(1, { timeout: 1000 });
  // Loading the app anew leaves the open record and the picker behind.
  await page.goto(platform.url);

  await openDirectory(page);
  const rows = page.getByTestId('member');
  await rows.first().waitFor();
  expect(await fling(page, 400, 40, 'member'), 'flung').toBeLessThanOrEqual(MOST_ROWS);
  await fling(page, 8000, 40, 'member');
  // The result of the long fling is not used. The count is polled instead, because rows may still
  // be replaced just after such a jump.
  await expect.poll(() => rows.count(), 'after the scroll bar was dragged').toBeLessThanOrEqual(MOST_ROWS);
  await displayBy(page, 'Company');
  await page.getByTestId('member-section').first().click();
  await expect(page.getByTestId('member-section').nth(1)).toBeVisible();
  await page.getByTestId('search-members').click();
  // Written in lower case and aimed at the last of the 10,000, so the search must ignore case and
  // reach rows that are not mounted.
  await page.getByPlaceholder('Search Members').fill('member 09999');
  await expect(page.getByText('Member 09999')).toBeVisible({ timeout: 1000 });
});
