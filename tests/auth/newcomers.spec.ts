/*
 * Walks people who have no workspace session yet through the pages that give them one: sign-up by
 * e-mail code, an invitation, and a replaced password. The browser page does what a person would
 * do, while `platform.control` prepares failing, short or slow answers for requests that are still
 * to come, so it has to be called before the press that sends them. What the page cannot prove,
 * such as the stored time zone, is read back through a separate TestMember. The tests share no
 * variables, but reuse the same addresses and invitations, and so count on the platform starting
 * out the same for each of them.
 */
import { TestMember } from '../../local-platform/test-controls/TestMember.ts';
import { expect, homeTab, PASSWORD, test } from '../fixtures';

// Members cannot change the time zone of their profile, so it has to be right from the start.
test.use({ timezoneId: 'Asia/Tokyo' });

/**
 * Signs in apart from the browser, so the zone comes from what the platform has stored and not
 * from what the page believes. It therefore works only once the account exists, which is why both
 * callers wait for the home tab first.
 */
async function timeZoneOf(platform: { url: string }, email: string) {
  const member = await TestMember.signedIn(platform, email);
  return (await member.get('users/check_auth/')).user.timezone;
}

test('a new user signs up and gets a first workspace', async ({ page, platform }) => {
  await page.goto(platform.url);
  await page.getByText('Sign Up').click();
  await page.getByLabel('Enter your work email').fill('New.Person@example.com');
  await page.keyboard.press('Enter');
  // The reload must not come before the tab has stored this entry. Afterwards the code is typed
  // without entering the e-mail address again, so the step has to survive the reload.
  await page.waitForFunction(() => sessionStorage.getItem('tab-secret-id'));
  await page.reload();
  await page.getByTestId('code-input').fill('1234');
  await page.getByRole('button', { name: 'Continue' }).click();

  // After a reload, the sign-up continues without another code.
  await page.getByLabel('Workspace name').waitFor();
  await page.reload();
  await page.getByText('Sign Up').click();
  // The address was typed with capitals the first time. Both spellings must lead to the same
  // sign-up, otherwise a code would be asked for here and the workspace name would not appear.
  await page.getByLabel('Enter your work email').fill('new.person@example.com');
  await page.keyboard.press('Enter');

  const goOn = page.getByRole('button', { name: 'Continue' });
  await page.getByLabel('Workspace name').fill('Paper Boats');
  await page.getByLabel('First name').fill('Noor');
  await page.getByLabel('Last name').fill('Haddad');
  // A pasted password is not cut without a word.
  await page.getByLabel('New password').fill(`${PASSWORD}-with-more-than-thirty-characters`);
  await page.getByLabel('Repeat password').fill('Demo-12345');
  // The limit is checked while the overlong text is still in the field. The next fill replaces it
  // with the regular password.
  await expect(page.getByText('Max character limit of 30 reached')).toBeVisible();
  await page.getByLabel('New password').fill(PASSWORD);
  // At this point the repetition is still Demo-12345, which differs from the password above it, so
  // the form must say so and keep its button disabled.
  await expect(page.getByText("Passwords don't match")).toBeVisible();
  await expect(goOn).toBeDisabled();
  await page.getByLabel('Repeat password').click();
  await page.getByLabel('Repeat password').fill(PASSWORD);
  // This answer need not repeat the sign-up.
  const answer = { status: 200, body: { email: 'new.person@example.com' } };
  await platform.control('next', { path: 'UpdateSignupState', ...answer });
  // The key goes to the repeated password, which was filled last. The prepared answer has to be in
  // place before this, because the press sends the request.
  await page.keyboard.press('Enter');

  await page.getByText('Marketing', { exact: true }).click();
  // A double click must not create two workspaces.
  await platform.control('next', { path: 'CreateAccount', delay: 500 });
  await page.getByRole('button', { name: 'Continue' }).press('Enter');
  // The first request is held for 500 ms, so this second press arrives while the workspace is
  // still being made.
  await page.getByRole('button', { name: 'Continue' }).press('Enter');
  await expect(homeTab(page)).toBeVisible();
  await expect(page.getByText('Paper Boats')).toBeVisible();
  // The zone was not entered anywhere in the form. It can only be the one the browser was started
  // with at the top.
  expect(await timeZoneOf(platform, 'new.person@example.com')).toBe('Asia/Tokyo');
});

test('a sign-up that was finished elsewhere goes on with its password', async ({ page, platform }) => {
  const email = 'new.person@example.com';
  await page.goto(platform.url);
  await page.getByText('Sign Up').click();
  await page.getByLabel('Enter your work email').fill(email);
  await page.keyboard.press('Enter');
  const code = page.getByTestId('code-input');
  // The code has to be requested by the page before it can be used elsewhere, so the test waits
  // for the code step first.
  await code.waitFor();
  const elsewhere = new TestMember(platform);
  // Validating the code yields the token that CreateUser needs. This uses up the code, which is
  // why the page is told below that the same 1234 is not valid.
  const { body } = await elsewhere.register('signup.Signup/ValidateCode', { email, code: '1234' });
  const names = { first_name: 'Noor', last_name: 'Haddad' };
  await elsewhere.register('signup.Signup/CreateUser', { token: body.token, password: PASSWORD, ...names });

  await code.fill('1234');
  await page.getByRole('button', { name: 'Continue' }).click();
  await expect(page.getByText('Code is not valid')).toBeVisible();
  // Asking for another code is what reveals that the address now has an account. The page then
  // turns to the password, and as CreateUser made a person but no workspace, the next step is to
  // name one.
  await page.getByRole('button', { name: 'Resend Code' }).click();
  await expect(page.getByText(`Email ${email} is already in use.`)).toBeVisible();
  await page.getByRole('textbox', { name: 'Password' }).fill(PASSWORD);
  await page.keyboard.press('Enter');
  await expect(page.getByText('Enter the name to use for your workspace')).toBeVisible();
});

test('an invited newcomer makes a profile and joins, which who invited them sees', async ({
  browser,
  page,
  platform,
  signIn,
}) => {
  const inviter = await browser.newPage();
  await signIn(inviter);
  // The list of notifications is open before the invitation is accepted and is not reloaded later,
  // so the news has to arrive in the open page.
  await inviter.getByRole('tab', { name: 'Notifications' }).click();
  // A service that fails does not make the link invalid, and a reload does not lose it.
  await platform.control('next', { path: 'GetInviteState', status: 503 });
  await page.goto(`${platform.url}/authenticate/invite/invitation-new`);
  await page.getByRole('button', { name: 'Try again' }).click();
  await expect(page.getByText('invited to join Northstar Studio')).toBeVisible();
  // Somebody else has worked on this device before.
  await page.evaluate(() => localStorage.setItem('History', '{"value":{"solution":{}},"expires":9e12}'));
  await page.reload();
  await expect(page.getByText('invited to join Northstar Studio')).toBeVisible();
  // The address no longer holds the invitation, yet the reload above showed it again. It must
  // therefore be kept somewhere other than in the URL.
  expect(page.url()).toBe(`${platform.url}/`);
  await page.getByLabel('First name').fill('Ines');
  await page.getByLabel('Last name').fill('Duarte');
  await page.getByLabel('Title').fill('Designer');
  await page.getByTestId('selected-view').click();
  await page.getByText('Public Relations').click();
  await page.getByRole('button', { name: 'Continue' }).click();
  await page.getByLabel('New password').fill(PASSWORD);
  await page.getByLabel('Repeat password').fill(PASSWORD);
  await page.keyboard.press('Enter');
  await expect(homeTab(page)).toBeVisible();
  await expect(page.getByText('Northstar Studio')).toBeVisible();
  // getItem gives null for a missing key, so this proves that the entry is gone and not just
  // emptied.
  expect(await page.evaluate(() => localStorage.getItem('History'))).toBeNull();
  const news = inviter.getByText('Ines Duarte (invited@kavroplenx.test) has accepted your invitation.');
  await expect(news).toBeVisible();
  expect(await timeZoneOf(platform, 'invited@kavroplenx.test')).toBe('Asia/Tokyo');
});

test('an invited member with an account joins by password', async ({ page, platform }) => {
  await page.goto(`${platform.url}/authenticate/invite/invitation-registered`);
  await expect(page.getByText('Email: ')).toBeVisible();
  // The request after accepting the invitation fails: it must not be accepted a second time.
  await platform.control('next', { path: 'check_auth', status: 500 });
  await page.getByTestId('password-input').fill(PASSWORD);
  await page.keyboard.press('Enter');
  await page.getByRole('alertdialog').getByRole('button').click();

  // The password step must still be usable after the message. This time the request for the member
  // succeeds, and the workspace opens although the invitation was already accepted.
  await page.getByTestId('password-input').fill(PASSWORD);
  await page.keyboard.press('Enter');
  await expect(homeTab(page)).toBeVisible();
  await expect(page.getByText('Northstar Studio')).toBeVisible();
});

test('a forgotten password is replaced by the link of an e-mail, which works once', async ({
  page,
  platform,
  logIn,
}) => {
  await page.goto(platform.url);
  await page.getByText('Forgot?').click();
  await page.getByPlaceholder('Enter your email address').fill('demo@kavroplenx.test');
  const alert = page.getByRole('alertdialog');
  // The body is the same meaningless pair both times, so the text that is shown has to be chosen
  // by the status: 429 gives Too Many Requests, 500 gives Server Error.
  for (const [status, text] of [
    [429, 'Too Many Requests'],
    [500, 'Server Error'],
  ] as const) {
    await platform.control('next', { path: 'ForgotPassword', status, body: { code: 'x', msg: 'y' } });
    await page.getByPlaceholder('Enter your email address').press('Enter');
    await expect(alert).toContainText(text);
    await alert.getByRole('button').click();
    // Without waiting for the message to go, the next round could find the old one and check the
    // wrong text.
    await expect(alert).toHaveCount(0);
  }
  await page.getByPlaceholder('Enter your email address').press('Enter');
  await expect(page.getByText('Please check your Email Inbox')).toBeVisible();

  // The text of the first mail is used directly as an address, so the mail consists of the link
  // alone. The same value is opened again at the end.
  const [mail] = await platform.control<{ text: string }[]>('mails');
  await page.goto(mail!.text);
  await page.getByLabel('New password').fill('Other-1234');
  await page.getByLabel('Repeat password').fill('Other-1234');
  // Cutting up to nine requests keeps the failure up even if the app repeats a request by itself.
  // Those that are left over must be cleared before Done is pressed again.
  await platform.control('next', { path: 'RestorePassword', cut: true, times: 9 });
  await page.getByRole('button', { name: 'Done' }).click();
  await alert.getByRole('button').click();
  await platform.control('clear');
  await page.getByRole('button', { name: 'Done' }).click();
  await page.getByRole('button', { name: 'Sign In' }).click();
  await logIn(page, 'demo@kavroplenx.test', 'Other-1234');
  await expect(homeTab(page)).toBeVisible();

  // The failed attempt above must not use up the link, but the successful one must. Hence the same
  // link worked for the second press on Done and is refused now.
  await page.goto(mail!.text);
  await expect(page.getByText('this link is no longer valid')).toBeVisible();
});
