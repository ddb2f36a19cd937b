/*
 * Checks how a session begins, ends and is renewed, and what happens to unsaved work in between. A
 * test brings the page to a certain point, prepares a failure with `platform.control`, triggers
 * it, and then shows that the same page can carry on. Failures that cut the connection are
 * prepared nine times over, so they are followed by a clear before the step that should succeed.
 * The tests about unsaved changes share one helper, which leaves a record form open with a refused
 * change in it.
 */
import type { Page } from '@playwright/test';
import { expect, finishLoading, homeTab, test } from '../fixtures';
import { openTable, recordForm } from '../records/helpers';

test('a member signs in, and a reload keeps the session', async ({ page, signIn }) => {
  await signIn(page);
  await expect(page.getByText('Northstar Studio')).toBeVisible();
  await page.reload();
  await expect(homeTab(page)).toBeVisible();
  // The home tab alone would not rule out that the form lies beneath it, so its absence is checked
  // as well.
  await expect(page.getByTestId('email-input')).toHaveCount(0);
});

test('the form says what is missing, and why a sign-in failed', async ({ page, platform, logIn }) => {
  await page.goto(platform.url);
  // Nothing has been typed yet, so one press has to bring up both messages.
  await page.getByRole('button', { name: 'Log in' }).click();
  await expect(page.getByText('Email is required')).toBeVisible();
  await expect(page.getByText('Password is required')).toBeVisible();

  const wrongPassword = 'The email or password is incorrect';
  await logIn(page, 'demo@kavroplenx.test', 'Wrong-1234');
  await expect(page.getByRole('alertdialog')).toContainText(wrongPassword);
  await page.getByRole('button', { name: 'Ok', exact: true }).click();

  // A server or network error must not be reported as a wrong password.
  const maintenancePage = { status: 200, body: '<html>We are back soon</html>' };
  // The four cases are a server error, too many requests, a page of HTML with a status of success,
  // and a cut connection. The third matters because looking at the status alone would take it for
  // a valid answer.
  for (const failure of [{ status: 500 }, { status: 429 }, maintenancePage, { cut: true, times: 9 }]) {
    await platform.control('next', { path: '/identity/', ...failure });
    await logIn(page, 'demo@kavroplenx.test');
    await expect(page.getByRole('alertdialog')).toBeVisible();
    await expect(page.getByRole('alertdialog')).not.toContainText(wrongPassword);
    await page.getByRole('button', { name: 'Ok', exact: true }).click();
    // Only a few of the nine cuts may have been used. Whatever remains would otherwise hit the
    // next round or the sign-in at the end.
    await platform.control('clear');
  }
  // Four failed attempts must not leave a loading indicator over the form, since it has to be
  // usable for the final sign-in.
  await expect(page.getByTestId('loading-indicator')).toHaveCount(0);
  await logIn(page, 'demo@kavroplenx.test');
  await expect(homeTab(page)).toBeVisible();
});

test('an account with two-factor authentication asks for its code and stores no tokens before', async ({
  page,
  platform,
  logIn,
}) => {
  await page.goto(platform.url);
  await logIn(page, 'code@kavroplenx.test');
  const wrongCode = page.getByText('Code is not valid');
  await page.getByTestId('code-input').fill('000000');
  await page.getByRole('button', { name: 'Continue' }).click();
  // This message is the starting point for the loop. It has to disappear with the next attempt,
  // otherwise a server error would look like a second wrong code.
  await expect(wrongCode).toBeVisible();
  for (const failure of [{ status: 500 }, { cut: true, times: 9 }]) {
    await page.getByTestId('code-input').fill('123456');
    // The code is right this time and only the request fails, so the page has to show a dialog
    // instead of calling the code invalid.
    await platform.control('next', { path: 'LoginWithMfaCode', ...failure });
    await page.getByRole('button', { name: 'Continue' }).click();
    await page.getByRole('alertdialog').getByRole('button', { name: 'Ok', exact: true }).click();
    await expect(wrongCode).toBeHidden();
    await platform.control('clear');
  }

  await page.reload();
  // The reload leads back to the e-mail address and password. Had tokens been stored before the
  // code was given, the app could have opened without them.
  await logIn(page, 'code@kavroplenx.test');
  // Five digits leave the sixth cell empty. The cells are counted from 0, so that is code-cell-5,
  // and the 6 typed into it completes 123456.
  await page.getByTestId('code-input').fill('12345');
  // Whoever has looked up the rest goes on at the next empty cell.
  await page.getByTestId('code-cell-5').click({ force: true });
  await page.keyboard.type('6');
  await page.keyboard.press('Enter');
  await expect(homeTab(page)).toBeVisible();
});

test('an expired session leads to the sign-in and says why, also when nothing is pressed', async ({
  page,
  platform,
  signIn,
  logIn,
}) => {
  await signIn(page);
  await finishLoading(page);
  // Nothing is pressed between this and the message, so the page has to learn of the expiry by
  // itself. Loading is finished first, so that the expiry does not fall into the launch.
  await platform.control('expire-sessions');
  await expect(page.getByRole('alertdialog')).toContainText('Your session has expired');
  await page.getByRole('button', { name: 'Ok', exact: true }).click();
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
  await platform.control('cut-sockets');
  // Here the timeout is the wanted result: the promise rejects if no socket is opened within 2.5
  // seconds. A page that is signed out must not try to connect again.
  const reconnection = page.waitForEvent('websocket', { timeout: 2500 });
  await expect(reconnection).rejects.toThrow();
  await logIn(page, 'demo@kavroplenx.test');
  await expect(homeTab(page)).toBeVisible();
});

test('a launch that cannot renew the session says so, and renews it later', async ({
  page,
  platform,
  signIn,
}) => {
  await signIn(page);
  const tryAgain = page.getByRole('button', { name: 'Try again' });
  for (const failure of [{ status: 500 }, { cut: true, times: 9 }]) {
    // The failure has to be prepared before the reload, because the launch is what asks for new
    // tokens.
    await platform.control('next', { path: 'RefreshToken', ...failure });
    await page.reload();
    await expect(tryAgain).toBeVisible();
    // A failed renewal is not a refused one. Showing the sign-in form here would throw away a
    // session that is still good, as the press on Try again proves.
    await expect(page.getByTestId('email-input')).toHaveCount(0);
    await platform.control('clear');
    await tryAgain.click();
    await expect(homeTab(page)).toBeVisible();
  }
});

test('whoever goes back to the sign-in form is signed out', async ({ page, platform, logIn }) => {
  await page.goto(platform.url);
  // This account has no workspace, so signing in ends at the setup. From there the back button
  // leads to the form while a session already exists.
  await logIn(page, 'none@kavroplenx.test');
  await expect(page.getByText('Setup Workspace')).toBeVisible();
  await page.goBack();
  await expect(page.getByTestId('email-input')).toBeVisible();
  await expect(page.getByTestId('loading-indicator')).toHaveCount(0);
  // The form being visible is not enough, as the session might still be stored. After a reload it
  // would then lead back to the setup.
  await page.reload();
  await expect(page.getByTestId('email-input')).toBeVisible();
});

/** Enters something in a record, and saves it after the platform has begun to refuse that. */
async function enterUntilRefusal(page: Page, refuse: () => Promise<unknown>) {
  await openTable(page, 'Projects');
  const form = recordForm(page);
  await form.openRecord('Annual report');
  await form.typeInto('Project', 'recordtitlefield-modal-input', 'Annual report 2030');
  // The order matters: the record is opened and edited while the platform still accepts requests,
  // and the refusal begins just before saving. Earlier, it could already stop the record from
  // opening.
  await refuse();
  await form.save.click();
  await page.getByRole('button', { name: 'Ok', exact: true }).click();
  // The form is handed back with its change still unsaved, so that the caller can save again once
  // the cause is gone.
  return form;
}

test('an expired session keeps unsaved changes', async ({ page, platform, signIn, logIn }) => {
  await signIn(page);
  const form = await enterUntilRefusal(page, () => platform.control('expire-sessions'));
  // The detour through the forgotten password is deliberate. Moving between the pages for
  // signed-out people must not drop the change either.
  await page.getByText('Forgot?').click();
  await page.getByPlaceholder('Enter your email address').fill('demo@kavroplenx.test');
  await page.keyboard.press('Enter');
  await page.getByRole('button', { name: 'Ok', exact: true }).click();
  await logIn(page, 'demo@kavroplenx.test');

  // The new title is shown before anything is saved again, so it comes from the kept change and
  // not from the platform.
  await expect(form.title).toHaveText('Annual report 2030');
  await form.save.click();
  await expect(form.fields).toBeHidden();
  await expect(page.getByText('Annual report 2030')).toBeVisible();
});

test('a workspace that refuses the network, or wants two-factor sign-in, keeps unsaved changes', async ({
  page,
  platform,
  signIn,
  logIn,
}) => {
  await signIn(page);
  // Both refusals have the status 403 and differ just in their text, which decides where the app
  // goes: `ip_restriction` leads to the choice of a workspace, the other one to signing in again.
  const refuse = (body: string) =>
    platform.control('next', { method: 'PATCH', path: '/records/', status: 403, body });
  const form = await enterUntilRefusal(page, () => refuse('ip_restriction'));
  await page.getByText('Northstar Studio').last().click();
  // The next refusal is prepared only after the workspace has been chosen again. The same form is
  // then saved a second time, so the change has to outlast two refusals in a row.
  await refuse('Mfa required to access this account');
  await form.save.click();
  await page.getByRole('button', { name: 'OK', exact: true }).click();
  // These are two dialogs, one after the other. With `exact` the match depends on upper and lower
  // case, so OK and Ok cannot be mistaken for each other.
  await page.getByRole('button', { name: 'Ok', exact: true }).click();
  await logIn(page, 'demo@kavroplenx.test');
  await form.save.click();
  await expect(form.fields).toBeHidden();
  await expect(page.getByText('Annual report 2030')).toBeVisible();
});

test('what one member has entered is not offered to the next', async ({ page, platform, signIn, logIn }) => {
  await signIn(page);
  await enterUntilRefusal(page, () => platform.control('expire-sessions'));
  // A different member signs in on the same page. The kept change belongs to the one before, so no
  // dialog may offer it here.
  await logIn(page, 'nora.whitfield@kavroplenx.test');
  await homeTab(page).click();
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
});

test('a provider signs a member in, and closing its page changes nothing', async ({ page, platform }) => {
  await page.goto(platform.url);
  const openProvider = async () => {
    // The wait starts before the click, since a window that opens at once could otherwise be
    // missed. Callers get the new window as a page of its own.
    const popup = page.waitForEvent('popup');
    await page.getByRole('button', { name: 'Google' }).click();
    return popup;
  };
  // The window opens with the press, before the app knows whether it can load the provider's page.
  await page.route('**/signInPage-*', (route) => route.abort());
  const failed = await openProvider();
  await page.getByRole('alertdialog').getByRole('button').click();
  // The window was opened before the failure was known, so the app has to close it again and not
  // leave an empty one behind.
  expect(failed.isClosed()).toBe(true);
  await page.unrouteAll();

  const refused = await openProvider();
  // The window closes as a result of the click. Both are awaited together so that the close event
  // is not over before anyone listens for it.
  await Promise.all([refused.waitForEvent('close'), refused.getByRole('button', { name: 'Cancel' }).click()]);
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
  // No password is involved, so none can be wrong.
  for (const path of ['Login/Complete', 'oauth2/token']) {
    await platform.control('next', { path, status: 500 });
    await (await openProvider()).getByRole('button', { name: 'Continue' }).click();
    await expect(page.getByRole('alertdialog')).toBeVisible();
    await expect(page.getByRole('alertdialog')).not.toContainText('password');
    await page.getByRole('button', { name: 'Ok', exact: true }).click();
  }
  await (await openProvider()).getByRole('button', { name: 'Continue' }).click();
  await expect(homeTab(page)).toBeVisible();
});

test('single sign-on goes from the work e-mail to the company and into the workspace', async ({
  page,
  platform,
}) => {
  await page.goto(platform.url);
  await page.getByText('Login with SSO').click();
  const email = page.getByLabel('Enter your work email');
  // An address that belongs to no company brings up a message, and the same field must then accept
  // another one.
  await email.fill('nobody@kavroplenx.test');
  await page.keyboard.press('Enter');
  await page.getByRole('alertdialog').getByRole('button').click();
  await email.fill('sso.several@kavroplenx.test');
  await page.keyboard.press('Enter');
  await page.getByText('Dune Travel').waitFor();
  // With several companies to choose from, no second window may stay open yet. Closing takes a
  // moment, hence the polling until the test's page is the only one.
  await expect.poll(() => page.context().pages()).toEqual([page]);
  const popup = page.waitForEvent('popup');
  await page.getByText('Dune Travel').click();
  await (await popup).getByRole('button', { name: 'Continue' }).click();
  await expect(homeTab(page)).toBeVisible();
  // The tokens belong to the company's own client id and must be refreshed with it.
  await page.reload();
  await expect(homeTab(page)).toBeVisible();
});
