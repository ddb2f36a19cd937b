/*
 * Checks that a sign-up or an accepted invitation can be left and continued without making
 * anything twice. The helpers fill one step each and leave it to the test to press Continue, so
 * that a test can go back, reload or open a second tab at any step. Order matters between tabs:
 * both are brought to the same step before the first one goes on. The result is then judged by the
 * home tab, by the requests the page has sent, or by signing in to the platform as the new person.
 */
import type { Page } from '@playwright/test';
import { TestMember } from '../../local-platform/test-controls/TestMember.ts';
import { expect, homeTab, PASSWORD, test } from '../fixtures';
import { watchChanges } from '../records/helpers';

const EMAIL = 'new.person@example.com';
/**
 * More than one step can be in the page at a time, for example after going on and back. The last
 * match is the step that was put on top.
 */
const goOn = (page: Page) => page.getByRole('button', { name: 'Continue' }).last();
const interests = (page: Page) => page.getByText('Primary Area of Interest');

async function enterEmail(page: Page, url: string) {
  await page.goto(url);
  await page.getByText('Sign Up').click();
  await page.getByLabel('Enter your work email').fill(EMAIL);
  await page.keyboard.press('Enter');
}

async function nameWorkspace(page: Page, name = 'Paper Boats') {
  await page.getByLabel('Workspace name').fill(name);
  await page.getByLabel('First name').fill('Noor');
  await page.getByLabel('Last name').fill('Haddad');
}

/**
 * Both fields get the same text, so the form accepts it. A test that corrects the password has to
 * call this again, as the old repetition would no longer match.
 */
async function typePassword(page: Page, password = PASSWORD) {
  await page.getByLabel('New password').fill(password);
  await page.getByLabel('Repeat password').fill(password);
}

async function signUpWithGoogle(page: Page, url: string) {
  await page.goto(url);
  await page.getByText('Sign Up').click();
  const popup = page.waitForEvent('popup');
  await page.getByRole('button', { name: 'Google' }).click();
  const provider = await popup;
  await provider.locator('input[name=email]').fill(EMAIL);
  await provider.getByRole('button', { name: 'Continue' }).click();
  // The provider vouches for the address, so neither a code nor a password is asked for. The
  // helper ends at the workspace name, where the reload and the names can follow.
  await page.getByLabel('Workspace name').waitFor();
}

/** The workspaces of the new person, and how they are called there. */
async function outcome(platform: { url: string }, password = PASSWORD) {
  const member = new TestMember(platform);
  // Signing in here with the given password is a check in itself: after a correction, the former
  // password would yield no tokens and the next steps would fail.
  const { IdToken, RefreshToken } = (await member.enterPassword(EMAIL, password)).body.AuthenticationResult;
  member.tokens = { access: IdToken, refresh: RefreshToken };
  const workspaces: { name: string; slug: string }[] = await member.get('accounts/');
  // The name is asked for within a workspace, so the first one has to be set before the request
  // for `users/me/`. The list must not be empty at this point.
  member.workspace = workspaces[0]!.slug;
  const { full_name } = await member.get('users/me/');
  return { names: workspaces.map(({ name }) => name), full_name };
}

test('whoever goes back from the interests goes on with a corrected name and password', async ({
  page,
  platform,
}) => {
  await enterEmail(page, platform.url);
  await page.getByTestId('code-input').fill('1234');
  await goOn(page).click();
  await nameWorkspace(page);
  await typePassword(page);
  await goOn(page).click();
  await interests(page).waitFor();
  await page.goBack();
  // The last name is left alone. That the result is Noora Haddad shows that going back kept the
  // field and that the correction replaced the first version.
  await page.getByLabel('First name').fill('Noora');
  await typePassword(page, 'Other-1234');
  await goOn(page).click();
  await interests(page).waitFor();
  await goOn(page).click();
  await expect(homeTab(page)).toBeVisible();
  expect(await outcome(platform, 'Other-1234')).toEqual({
    names: ['Paper Boats'],
    full_name: 'Noora Haddad',
  });
});

test('a sign-up that is open in two tabs makes one person with one workspace', async ({
  context,
  page,
  platform,
}) => {
  // Two tabs run through the whole sign-up, which takes longer than usual. Playwright triples the
  // time limit of a test marked as slow.
  test.slow();
  await enterEmail(page, platform.url);
  await page.getByTestId('code-input').fill('1234');
  await goOn(page).click();
  await nameWorkspace(page);
  await typePassword(page);
  const other = await context.newPage();
  // The first tab has already given the code, so this one reaches the workspace name without being
  // asked for it.
  await enterEmail(other, platform.url);
  await nameWorkspace(other);
  await typePassword(other);
  // Both tabs send their names and password before either one goes on to make the workspace. The
  // second tab therefore meets a person who exists already, and in the next loop a workspace that
  // does.
  for (const tab of [page, other]) {
    await goOn(tab).click();
    await interests(tab).waitFor();
  }
  for (const tab of [page, other]) {
    await goOn(tab).click();
    await expect(homeTab(tab)).toBeVisible();
  }
  expect((await outcome(platform)).names).toEqual(['Paper Boats']);
});

test('a sign-up that has expired starts again', async ({ page, platform }) => {
  await enterEmail(page, platform.url);
  await page.getByTestId('code-input').fill('1234');
  await goOn(page).click();
  await nameWorkspace(page);
  await typePassword(page);
  // The two failures have to be told apart. After a 500 the form stays filled and can be sent
  // again, while a 404 means the sign-up is gone and leads back to the e-mail address, which is
  // kept.
  await platform.control('next', { path: 'UpdateSignupState', status: 500 });
  await goOn(page).click();
  await page.getByRole('alertdialog').getByRole('button').click();
  await expect(page.getByLabel('First name')).toHaveValue('Noor');
  await platform.control('next', { path: 'UpdateSignupState', status: 404, body: { code: 'not_found' } });
  await goOn(page).click();
  await page.getByRole('alertdialog').getByRole('button').click();
  await expect(page.getByLabel('Enter your work email')).toBeVisible();
  await expect(page.getByLabel('Enter your work email')).toHaveValue(EMAIL);
});

test('a sign-up with a provider goes on after a reload, and after going back', async ({ page, platform }) => {
  await signUpWithGoogle(page, platform.url);
  await page.reload();
  await nameWorkspace(page);
  // No password is typed here, since the provider signs this person in. Continue has to be enabled
  // by the names alone.
  await goOn(page).click();
  await interests(page).waitFor();
  await page.goBack();
  await goOn(page).click();
  await interests(page).waitFor();
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
  // Watching starts before the first press that can make the workspace, otherwise the count at the
  // end would miss it.
  const created = watchChanges(page, 'Account/CreateAccount');
  // The workspace is made, but cannot be entered at first.
  await platform.control('next', { path: 'check_auth', status: 500 });
  await goOn(page).click();
  await page.getByRole('alertdialog').getByRole('button').click();
  await page.goBack();
  await goOn(page).click();
  await interests(page).waitFor();
  // Continue is pressed here a second time on the interests, after the workspace was already made.
  // The app has to enter the existing one, so the list of watched requests still holds one entry.
  await goOn(page).click();
  await expect(homeTab(page)).toBeVisible();
  expect(created).toHaveLength(1);
});

test('an invited person goes on after a reload, with the link of the mail, and in another tab', async ({
  context,
  page,
  platform,
}) => {
  test.slow();
  const link = `${platform.url}/authenticate/invite/invitation-new`;
  await page.goto(link);
  await page.getByLabel('First name').fill('Ines');
  await page.getByLabel('Last name').fill('Duarte');
  await page.getByLabel('Title').fill('Designer');
  await page.getByTestId('selected-view').click();
  await page.getByText('Public Relations').click();
  await goOn(page).click();
  await page.getByLabel('New password').waitFor();
  await page.reload();
  // The reload leads back to the profile. Continue works without typing anything, so the entries
  // must have been kept.
  await goOn(page).click();
  await page.getByLabel('New password').waitFor();
  await page.goto(link);
  await expect(page.getByLabel('First name')).toHaveValue('Ines');
  const other = await context.newPage();
  await other.goto(link);
  // Both tabs get as far as the password before either sends it. In the next loop the second tab
  // uses an invitation that the first has just accepted, and must still end up in the workspace.
  for (const tab of [page, other]) {
    await goOn(tab).click();
    await typePassword(tab);
  }
  for (const tab of [page, other]) {
    await tab.keyboard.press('Enter');
    await expect(homeTab(tab)).toBeVisible();
  }
});
