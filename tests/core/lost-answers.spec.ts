/*
 * Imitates a connection that breaks after the platform has carried out a request but before the
 * page hears of it, and checks what the next attempt does. loseAnswer is set up shortly before the
 * decisive press; the app then shows an alert, `restore` closes it and brings the connection back,
 * and the press is repeated. A table of cases does this for actions that must not happen twice, or
 * that may be sent again. The tests after it cover members who change something between the two
 * presses, or set a value back to what the page still believes is stored.
 */
import type { Page } from '@playwright/test';
import { TestMember } from '../../local-platform/test-controls/TestMember.ts';
import { column, fieldSheet } from '../fields/helpers.ts';
import {
  closeExplanation,
  expect,
  homeTab,
  openSolution,
  openSolutionMenu,
  PASSWORD,
  test,
} from '../fixtures.ts';
import { openTable } from '../records/helpers.ts';
import { openReport, openReportList, openSetting, workOn } from '../reports/helpers.ts';

/**
 * The first request to the path reaches the platform, but its answer is lost, and then the connection. Returns how to
 * restore that, and how often the path was reached.
 */
async function loseAnswer(page: Page, path: RegExp, method = 'POST') {
  // Counts the matching requests that arrive while the connection is up. Those that are cut off
  // below do not count, since they never reach the platform.
  let reached = 0;
  let isDown = false;
  // Limited to the platform's own paths, so scripts and other files of the app still load while
  // the connection counts as down.
  await page.route(/\/(api|authentication|identity)\//, async (route, request) => {
    // Comes before the match, so that while the connection is down other requests fail as well, as
    // they would without a network.
    if (isDown) return route.abort();
    if (!path.test(request.url()) || request.method() !== method) return route.fallback();
    reached += 1;
    // From the second match on, requests pass as usual. A repeated one is therefore really carried
    // out, and the count gives it away.
    if (reached > 1) return route.fallback();
    // Waits for the platform's answer, so the change has been made by the time the page is told
    // that the request failed.
    await route.fetch();
    // Set after the fetch, not before it: other requests that are sent meanwhile still get
    // through.
    isDown = true;
    return route.abort();
  });
  return {
    // A function, because the number goes on changing after this object has been returned.
    count: () => reached,
    async restore() {
      // Needs the alert that follows the failed request, and waits until it has gone before the
      // connection returns. The press that comes next thus meets neither an open alert nor a dead
      // connection.
      await page.getByRole('alertdialog').getByRole('button').click();
      await expect(page.getByRole('alertdialog')).toHaveCount(0);
      isDown = false;
    },
  };
}

const openProfile = async (page: Page, item: string) => {
  await page.getByRole('tab', { name: 'More' }).click();
  await page.getByTestId('solutions-more-header').click();
  await page.getByTestId(`user-profile.items.${item}`).click();
};

/**
 * Pages that lie below the open one can still have a header in the document; the last header is
 * that of the page on top.
 */
const solutionTitle = (page: Page) => page.getByTestId('header-title').last();

/** Opens the menu of the table "Projects". */
async function openTableMenu(page: Page) {
  const entry = page.getByTestId('edit-application-Projects');
  // The entry may be in sight already. isVisible answers at once without waiting, so this is a
  // choice between two layouts and no check.
  if (!(await entry.isVisible())) await page.getByTestId('footer-application-menu').click();
  await entry.click();
}

const firefox = (page: Page) => page.getByTestId('active-session').filter({ hasText: 'Firefox' });

/**
 * One action whose answer gets lost. `open` runs once, with the connection intact, while `press`
 * runs twice and so has to cope with whatever the failed first press has left on the screen.
 */
interface Case {
  name: string;
  path: RegExp;
  method?: string;
  /** Who signs in; by default the demo member. */
  email?: string;
  /** Leads to the button. */
  open: (page: Page) => Promise<void>;
  press: (page: Page) => Promise<void>;
  /**
   * Runs after the second press and checks that the outcome is there, in many cases by a count of
   * exactly one.
   */
  expected: (page: Page) => Promise<void>;
  /** Whether the platform may get the request again. */
  isRepeatable?: true;
}

const typePassword = async (page: Page, password: string) => {
  await page.getByLabel('New password', { exact: true }).fill(password);
  await page.getByLabel('Repeat password').fill(password);
};

/** Another password than that of the members. */
const OTHER_PASSWORD = 'Other-1234';

/**
 * Shared by two cases that differ in their second press: one repeats the same password, the other
 * brings a new one.
 */
const passwordChange = {
  path: /change_password/,
  async open(page: Page) {
    await openProfile(page, 'change-password');
    await page.getByText('Change Password').last().click();
    await page.getByLabel('Current password').fill(PASSWORD);
    await typePassword(page, OTHER_PASSWORD);
  },
  expected: (page: Page) => expect(page.getByRole('button', { name: 'OK' })).toBeVisible(),
};

const cases: Case[] = [
  {
    name: 'a blank solution',
    path: /\/solutions\/$/,
    // The button is on the page that the sign-in leads to.
    open: async () => {},
    async press(page) {
      await page.getByTestId('add-solution-icon').click();
      await page.getByText('Start from Scratch').click();
    },
    expected: (page) => expect(page.getByText('Duplicate Solution')).toBeVisible(),
  },
  {
    name: 'a solution from a template',
    path: /\/install\/$/,
    async open(page) {
      await page.getByTestId('add-solution-icon').click();
      await page.getByText('Start with Template').click();
      await closeExplanation(page);
      await page.getByTestId('template-Product Roadmap').click();
      await expect(page.getByText('Faster search')).toBeVisible();
    },
    press: (page) => page.getByText('Add Template').click(),
    expected: (page) => expect(page.getByText('Add Template')).toBeHidden(),
  },
  {
    name: 'a new table',
    path: /\/applications\/$/,
    open: openSolution,
    press: (page) => page.getByTestId('add-application-icon').click(),
    expected: (page) => expect(page.getByTestId('footer-application').getByText('Table 1')).toHaveCount(1),
  },
  {
    name: 'a new view',
    path: /\/reports\/$/,
    open: openSolution,
    async press(page) {
      // After the failed press, the choice of kinds may still be open. The way there is then
      // skipped, as its buttons may not be within reach.
      if (!(await page.getByTestId('new-report-grid').isVisible())) {
        await page.getByTestId('grid-report-dropdown').click();
        await page.getByText('Create New View').click();
      }
      await page.getByTestId('new-report-grid').click();
    },
    expected: (page) => expect(page.getByTestId('grid-report-dropdown')).toContainText('Grid View Report'),
  },
  {
    name: 'the copy of a solution',
    path: /\/duplicate\/$/,
    open: openSolution,
    async press(page) {
      // The menu can still be open from the first press; opening it again is needed only if it is
      // not.
      if (!(await page.getByTestId('solution-menu').isVisible())) await openSolutionMenu(page);
      await page.getByRole('button', { name: 'Duplicate Solution' }).click();
      await page.getByTestId('duplicate-solution-modal').getByText('Done').click();
    },
    expected: (page) => expect(solutionTitle(page)).toHaveText(/^Client Projects Copy/),
  },
  {
    name: 'the copy of a table',
    path: /\/duplicate\/$/,
    async open(page) {
      await openSolution(page);
      await openTableMenu(page);
      await page.getByText('Duplicate Table').click();
    },
    press: (page) => page.getByTestId('duplicate-application-modal').getByText('Done').click(),
    // The pattern leaves the end of the name open, so a second copy with something added to its
    // name would be counted too.
    expected: (page) =>
      expect(page.getByTestId('footer-application').getByText(/^Projects Copy/)).toHaveCount(1),
  },
  {
    name: 'the copy of a dashboard with its widgets',
    path: /duplicate-widgets/,
    async open(page) {
      await openSolution(page);
      await openReport(page, 'Studio Dashboard');
      await openReportList(page);
      await page.getByRole('button', { name: 'View Menu: Studio Dashboard' }).last().click();
      await page.getByTestId('duplicate-report').click();
    },
    press: (page) => page.getByTestId('duplicate-report-modal').getByTestId('right-button-wrapper').click(),
    // A copy with the right name could still lack its widgets or have them twice, so it is opened
    // and the text of one widget is counted.
    async expected(page) {
      await expect(page.getByTestId('report-Studio Dashboard Copy')).toHaveCount(1);
      await page.getByTestId('report-Studio Dashboard Copy').click();
      await expect(solutionTitle(page)).toBeVisible();
      await expect(page.getByText('How the studio is doing')).toHaveCount(1);
    },
  },
  {
    name: 'a new field',
    path: /add_field_at/,
    async open(page) {
      await openTable(page, 'Projects');
      await column(page, 'Priority').click();
      await page.getByTestId('column-menu').getByText('Add Field to the Right').click();
      await page.getByTestId('field-previewText').click();
      await fieldSheet(page).name('Remark');
    },
    press: (page) => fieldSheet(page).save.click(),
    expected: (page) => expect(column(page, 'Remark')).toHaveCount(1),
  },
  {
    name: 'the copy of a field',
    path: /duplicate_field/,
    async open(page) {
      await openTable(page, 'Projects');
      await column(page, 'Priority').click();
      await page.getByTestId('column-menu').getByText('Duplicate Field').click();
    },
    press: (page) => page.getByTestId('duplicate-field-modal').getByText('Done').click(),
    expected: (page) => expect(column(page, 'Priority Copy')).toHaveCount(1),
  },
  {
    name: 'a moved table',
    path: /\/move\/$/,
    async open(page) {
      await openSolution(page);
      await openTableMenu(page);
      await page.getByTestId('move-application').click();
      // The destination is chosen before the connection breaks, and the second press relies on
      // that choice still being there.
      await page.getByTestId('move-application-modal').getByText('Office & Hiring').click();
    },
    press: (page) => page.getByTestId('move-application-modal').getByText('Done').click(),
    expected: (page) => expect(solutionTitle(page)).toHaveText('Office & Hiring'),
  },
  {
    name: 'an invitation',
    path: /\/invite\/$/,
    // Fills in the whole form, so that both presses send the same invitation. A case with a
    // changed form follows in the last test.
    async open(page) {
      await page.getByRole('tab', { name: 'More' }).click();
      await page.getByText('Member Directory').click();
      await closeExplanation(page);
      await page.getByTestId('invite-button').click();
      await page.getByText('Invite New Members').click();
      await page.getByTestId('invite-email-input').fill('Robin@example.com');
      await page.getByTestId('invite-role').click();
      await page.getByRole('radio', { name: 'General Access' }).click();
      await page.getByTestId('invite-type').click();
      await page.getByRole('radio', { name: 'Employee' }).click();
    },
    press: (page) => page.getByTestId('invite-member').getByText('Send Invite').click(),
    expected: (page) => expect(page.getByTestId('invite-member')).toHaveCount(0),
  },
  {
    name: 'the deletion of the own profile',
    path: /\/records\/\w+\/$/,
    method: 'PATCH',
    email: 'marcus.okafor@kavroplenx.test',
    async open(page) {
      await page.getByRole('tab', { name: 'More' }).click();
      await page.getByTestId('solutions-more-header').click();
    },
    // The confirmation is part of the press, as the second attempt has to start from the button
    // again. The request to wait for is a PATCH of a record, although the member sees a deletion.
    async press(page) {
      await page.getByTestId('user-profile.items.delete-user-profile').click();
      await page.getByRole('button', { name: 'Yes, delete my profile' }).click();
    },
    // The email field belongs to the sign-in page, so the member is signed out once the profile is
    // gone.
    expected: (page) => expect(page.getByTestId('email-input')).toBeVisible(),
  },
  {
    name: 'the end of a session',
    path: /terminate/,
    method: 'PUT',
    open: (page) => openProfile(page, 'active-sessions'),
    press: (page) => firefox(page).getByText('Terminate').click(),
    expected: (page) => expect(firefox(page)).toBeHidden(),
    isRepeatable: true,
  },
  {
    ...passwordChange,
    name: 'a changed password',
    press: (page) => page.getByText('Done').click(),
  },
  {
    ...passwordChange,
    name: 'a password that is changed again',
    // Adds a digit to what is in the field: "Other-1234" from `open` becomes "Other-12345" at the
    // first press and "Other-123455" at the second. The second request is thus not a repetition
    // and must be sent, which is why two are expected.
    async press(page) {
      // Another one each time.
      await typePassword(page, `${await page.getByLabel('New password', { exact: true }).inputValue()}5`);
      await page.getByText('Done').click();
    },
    isRepeatable: true,
  },
];

// `method` and `email` may be undefined here. For the method, the default of loseAnswer, POST,
// then applies.
for (const { name, path, method, email, open, press, expected, isRepeatable } of cases) {
  test(`${name} whose answer is lost is there once after a second press`, async ({ page, signIn }) => {
    await signIn(page, email);
    await open(page);
    // Set up after `open`, so that requests sent on the way to the button are neither lost nor
    // counted.
    const answer = await loseAnswer(page, path, method);
    await press(page);
    await answer.restore();
    await press(page);
    await expected(page);
    // One means that the lost request was the only one: the second press has to find out that the
    // work is done already. Where a repetition is allowed, the second request must really have
    // been sent.
    expect(answer.count()).toBe(isRepeatable ? 2 : 1);
  });
}

test('a table that is copied once more, now without its records, needs another name', async ({
  page,
  signIn,
}) => {
  await signIn(page);
  await openSolution(page);
  await openTableMenu(page);
  await page.getByText('Duplicate Table').click();
  const sheet = page.getByTestId('duplicate-application-modal');
  const answer = await loseAnswer(page, /\/duplicate\/$/);
  await sheet.getByText('Done').click();
  await answer.restore();
  const isTaken = sheet.getByText('Please enter a unique table name');
  await expect(isTaken).toHaveCount(0);
  // The copy exists already, but as long as nothing is changed, the next press would only repeat
  // the lost request, so the name is not reported as taken. Without the records it would be a
  // different copy, and the name clashes with the first one.
  await sheet.getByTestId('records-switch').click();
  await expect(isTaken).toBeVisible();
});

test('a solution is copied once more when the copy whose answer was lost is already listed', async ({
  page,
  signIn,
}) => {
  await signIn(page);
  await openSolution(page);
  const copy = async (name: string) => {
    await openSolutionMenu(page);
    await page.getByRole('button', { name: 'Duplicate Solution' }).click();
    const sheet = page.getByTestId('duplicate-solution-modal');
    await sheet.getByTestId('change-name-input').fill(name);
    await sheet.getByText('Done').click();
  };
  const answer = await loseAnswer(page, /\/duplicate\/$/);
  await copy('For Harbor Foods');
  await answer.restore();
  // A step back before a sheet has closed could leave the app.
  await expect(page.getByTestId('duplicate-solution-modal')).toBeHidden();
  // Each step back closes one layer: first the menu, then the solution. The wait between them
  // makes sure that the second step does not come while the first is still under way.
  await page.goBack();
  await expect(page.getByTestId('solution-menu')).toBeHidden();
  await page.goBack();
  await expect(page.getByTestId('solution-itemFor Harbor Foods')).toBeVisible();
  await page.getByTestId('solution-itemClient Projects').click();
  await copy('For Meadow School');
  await expect(solutionTitle(page)).toHaveText('For Meadow School');
  // The lost request and the one for the second name. The copy that is already in the list must
  // not be taken for the outcome of the new request.
  expect(answer.count()).toBe(2);
});

/**
 * Signs in apart from the page, so it tests the password that the platform has stored and not what
 * the page assumes.
 */
async function expectPassword(url: string, email: string, password: string) {
  const { status } = await new TestMember({ url }).enterPassword(email, password);
  expect(status).toBe(200);
}

test('an invited newcomer joins although the answer is lost, with the password typed last', async ({
  page,
  platform,
}) => {
  await page.goto(`${platform.url}/authenticate/invite/invitation-new`);
  await page.getByLabel('First name').fill('Ines');
  await page.getByLabel('Last name').fill('Duarte');
  await page.getByLabel('Title').fill('Designer');
  await page.getByTestId('selected-view').click();
  await page.getByText('Public Relations').click();
  const goOn = page.getByRole('button', { name: 'Continue' });
  await goOn.click();
  await typePassword(page, PASSWORD);
  const answer = await loseAnswer(page, /AcceptInvite/);
  const join = page.getByRole('button', { name: 'Join' });
  await join.click();
  await answer.restore();
  // Leads back to the first form. Its entries must still be there, since "Continue" is pressed
  // without filling them in again.
  await page.goBack();
  await goOn.click();
  await typePassword(page, OTHER_PASSWORD);
  await join.click();
  await expect(homeTab(page)).toBeVisible();
  // The lost request had already set the first password, so a page that merely noticed the
  // finished join would leave the wrong one in force.
  await expectPassword(platform.url, 'invited@kavroplenx.test', OTHER_PASSWORD);
});

test('an invited member joins although the answer is lost', async ({ page, platform }) => {
  await page.goto(`${platform.url}/authenticate/invite/invitation-registered`);
  const answer = await loseAnswer(page, /AcceptInvite/);
  await page.getByTestId('password-input').fill(PASSWORD);
  await page.getByRole('button', { name: 'Join' }).click();
  await answer.restore();
  // The password is still in its field, so pressing the button again is enough.
  await page.getByRole('button', { name: 'Join' }).click();
  await expect(homeTab(page)).toBeVisible();
});

test('a sign-up goes on although the answers are lost, with one workspace', async ({ page, platform }) => {
  const email = 'new.person@example.com';
  const alert = page.getByRole('alertdialog');
  await page.goto(platform.url);
  await page.getByText('Sign Up').click();
  await page.getByLabel('Enter your work email').fill(email);
  await page.keyboard.press('Enter');
  await page.getByTestId('code-input').fill('1234');
  const goOn = page.getByRole('button', { name: 'Continue' });
  const code = await loseAnswer(page, /ValidateCode/);
  await goOn.click();
  await code.restore();
  // A platform may accept each code only once.
  await platform.control('next', { path: 'ValidateCode', status: 400, body: { code: 'invalid_argument' } });
  // This press meets the refusal prepared above, as if the code had been used up by the lost
  // request. The app has a new code sent, and the press after the alert goes on without any
  // typing.
  await goOn.click();
  await expect(alert).toContainText('Code was resent');
  await alert.getByRole('button').click();
  await goOn.click();

  await page.getByLabel('Workspace name').fill('My Place');
  await page.getByLabel('First name').fill('Noor');
  await page.getByLabel('Last name').fill('Haddad');
  await typePassword(page, PASSWORD);
  // Each loseAnswer adds one more route. Playwright asks the latest first, and its fallback hands
  // requests to the earlier ones, which let them pass because their one loss is over and their
  // connection is restored.
  const user = await loseAnswer(page, /CreateUser/);
  await goOn.click();
  await user.restore();
  // The user was created with the first password. The changed one must still reach the platform,
  // as the last line of the test checks.
  await typePassword(page, OTHER_PASSWORD);
  await goOn.click();
  await page.getByText('Marketing', { exact: true }).click();
  const workspace = await loseAnswer(page, /CreateAccount/);
  await goOn.click();
  await workspace.restore();
  await goOn.click();
  await expect(homeTab(page)).toBeVisible();
  // The press after the loss carries on with the workspace that exists instead of asking for
  // another.
  expect(workspace.count()).toBe(1);
  await expectPassword(platform.url, email, OTHER_PASSWORD);
});

test('a new password from a link is in force although the answer is lost', async ({ page, platform }) => {
  const member = new TestMember(platform);
  await member.register('login.Login/ForgotPassword', { email: 'demo@kavroplenx.test' });
  // The platform keeps the mails it would send. The text of the first one is used as the address
  // to open.
  const [mail] = await platform.control<{ text: string }[]>('mails');
  await page.goto(mail!.text);
  await typePassword(page, OTHER_PASSWORD);
  const answer = await loseAnswer(page, /RestorePassword/);
  const done = page.getByRole('button', { name: 'Done' });
  await done.click();
  // Closes the alert without `restore`, so the connection stays down. The next press must then
  // report that, and must not claim success on the strength of the first attempt.
  await page.getByRole('alertdialog').getByRole('button').click();
  await done.click();
  await expect(page.getByRole('alertdialog')).toContainText('No Internet Connection');
  await answer.restore();
  await done.click();
  await expect(page.getByText('Your password has been successfully reset!')).toBeVisible();
});

test('to postpone a new password costs one of the chances, although the answer is lost', async ({
  page,
  platform,
  logIn,
}) => {
  await page.goto(platform.url);
  await logIn(page, 'several@kavroplenx.test');
  await page.getByText('Meadow School').click();
  const answer = await loseAnswer(page, /SkipResetPassword/);
  const skip = page.getByRole('button', { name: 'Skip for now' });
  await skip.click();
  await answer.restore();
  await skip.click();
  await expect(homeTab(page)).toBeVisible();
  // A second request would use up another chance, so the second press has to go on without one.
  expect(answer.count()).toBe(1);
});

test('a task whose change was lost is as it was when the member sets it back', async ({ page, signIn }) => {
  await signIn(page);
  await page.getByRole('tab', { name: 'My Work' }).click();
  await closeExplanation(page);
  const title = 'Prepare the quarterly review';
  await page.getByTestId('my-work-item').filter({ hasText: title }).click();
  const input = page.getByTestId('task-modal').getByTestId('field-title-input');
  await input.fill('Prepare nothing');
  const answer = await loseAnswer(page, /my-work\/task/, 'PATCH');
  const save = page.getByText('Save', { exact: true });
  await save.click();
  await answer.restore();
  await input.fill(title);
  // The wait begins before the click and is awaited after it; begun later, it could miss a request
  // that is sent at once.
  const request = page.waitForRequest((sent) => sent.method() === 'PATCH');
  await save.click();
  // The title equals the one that the page loaded, but the platform has stored "Prepare nothing"
  // since. A form that compares with its loaded values would find no change and send nothing. The
  // body must also hold nothing besides the title.
  expect((await request).postDataJSON()).toEqual({ title });
});

test('the profile is as it was when the member sets it back after a lost answer', async ({
  page,
  platform,
  signIn,
}) => {
  const member = await TestMember.signedIn(platform);
  // The values from before any change. They are typed in again below and compared with the stored
  // ones at the end.
  const { last_name, language } = await member.get('users/me/');
  const save = page.getByTestId('header-save');
  await signIn(page);
  await openProfile(page, 'personal-info');
  const input = page.getByTestId('last_name-text-form-input');
  await input.fill('Nobody');
  const name = await loseAnswer(page, /users\/me/, 'PATCH');
  await save.click();
  await name.restore();
  await input.fill(last_name);
  await save.click();
  await expect(save).toBeHidden();

  await page.getByTestId('navigation-back').last().click();
  await page.getByTestId('user-profile.items.general-pref').click();
  const choose = async (before: string, after: string) => {
    await page.getByText(before, { exact: true }).click();
    await page.getByRole('radio', { name: after }).click();
  };
  await choose('English', 'Deutsch');
  // Matches the same requests as the route for the name. Being the newer one, it sees them first
  // and loses the next change as well.
  const chosen = await loseAnswer(page, /users\/me/, 'PATCH');
  await save.click();
  await chosen.restore();
  await choose('Deutsch', 'English');
  await save.click();
  await expect(page.getByTestId('profile-name')).toBeVisible();
  // Read from the platform, where both lost changes had been stored. The old values can be there
  // only if the second saves were really sent.
  expect(await member.get('users/me/')).toMatchObject({ last_name, language });
});

test("a view's row size is as it was when the member sets it back after a lost answer", async ({
  page,
  signIn,
}) => {
  await page.setViewportSize({ width: 1280, height: 800 });
  await signIn(page);
  await openSolution(page);
  await page.getByText('Row Size').click();
  const size = (name: string) => page.getByTestId('rowTab').filter({ hasText: name });
  // Makes sure that "Small" is the starting point, so that choosing it later counts as setting the
  // size back.
  await expect(size('Small')).toBeChecked();
  await size('Medium').click();
  const answer = await loseAnswer(page, /reports/, 'PATCH');
  const done = page.getByTestId('right-button-wrapper').last();
  await done.click();
  await answer.restore();
  await size('Small').click();
  const request = page.waitForRequest((sent) => sent.method() === 'PATCH');
  await done.click();
  // The view must be sent with the size it had at first, which appears as "compact" in the stored
  // state, because the platform already has the one for "Medium".
  expect((await request).postDataJSON()).toMatchObject({ state: { rowSizeWindow: { size: 'compact' } } });
});

test('a map has its type again when the member sets it back after a lost answer', async ({
  page,
  platform,
  signIn,
}) => {
  const api = await workOn(platform.url, 'Clients');
  // A map may have no stored settings yet; the result is then undefined instead of an error.
  const getType = async () => (await api.getReport('Client Map')).map_state?.settings?.mapTypeId;
  await signIn(page);
  await openTable(page, 'Clients');
  await openReport(page, 'Client Map');
  // Picks the types one after the other while the settings are open, so the last one named is the
  // one that should remain.
  const choose = async (...types: string[]) => {
    await page.getByTestId('map-settings-button').click();
    for (const name of types) await page.getByRole('radio', { name }).click();
    await page.getByTestId('ModalHeaderClose').click();
  };
  const answer = await loseAnswer(page, /reports/, 'PATCH');
  await choose('Silver');
  await answer.restore();
  // Shows that the lost change did reach the platform. Without that, the way back to "Roadmap"
  // would prove nothing.
  expect(await getType()).toBe('silver');
  await choose('Retro', 'Roadmap');
  // Polled, because the sheet can be closed before the platform has the change.
  await expect.poll(getType).toBe('roadmap');
});

test('a sort rule that is removed again after a lost answer is gone, although it was pushed since', async ({
  page,
  platform,
  signIn,
}) => {
  const api = await workOn(platform.url, 'Tasks');
  const getSort = async () => (await api.getReport('All Tasks')).state.sortWindow?.sort;
  const before = await getSort();
  await signIn(page);
  await openTable(page, 'Tasks');
  await openSetting(page, 'Sort');
  await page.getByTestId('Add sort.add-button').click();
  const answer = await loseAnswer(page, /reports/, 'PATCH');
  const done = page.getByTestId('right-button-wrapper').last();
  await done.click();
  await answer.restore();
  // The rule from before and the added one: the request was carried out, although the page was
  // told otherwise.
  expect(await getSort()).toHaveLength(2);
  const rules = page.getByTestId('remove-option');
  await rules.last().click();
  await done.click();
  await expect(rules).toHaveCount(0);
  // Compared with the rules read at the start, so neither a leftover of the added rule nor a
  // change to the old one goes unnoticed.
  expect(await getSort()).toEqual(before);
});

test('a section has its title again when the member sets it back after a lost answer, and is deleted quietly', async ({
  page,
  signIn,
}) => {
  await signIn(page);
  await openTable(page, 'Clients');
  await page.getByTestId('grid-row').first().click();
  const sections = page.getByTestId(/^section-section__/);
  const section = sections.first();
  await section.getByRole('button', { name: 'More options' }).click();
  const sheet = page.getByTestId('section-modal');
  const input = sheet.getByTestId('change-name-input');
  const title = await input.inputValue();
  await input.fill('Nothing');
  const answer = await loseAnswer(page, /applications/, 'PATCH');
  await sheet.getByText('Done').click();
  await answer.restore();
  await input.fill(title);
  const request = page.waitForRequest((sent) => sent.method() === 'PATCH');
  await sheet.getByText('Done').click();
  // Taken from the request itself, since the page would show the old title in either case. The
  // layout also tells how many sections there are, which the check after the deletion needs.
  const { fifty_fifty: layout } = (await request).postDataJSON().structure_layout;
  expect(layout.sections[0].title).toBe(title);

  await section.getByRole('button', { name: 'More options' }).click();
  await sheet.getByText('Delete Section').click();
  await page.getByRole('menuitem', { name: 'Yes, delete this section' }).click();
  await expect(sheet).toHaveCount(0);
  // One less than in the layout that was sent, so exactly one section has gone.
  await expect(sections).toHaveCount(layout.sections.length - 1);
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
});

test("a member's status is as it was when the member sets it back after a lost answer", async ({
  page,
  platform,
  signIn,
}) => {
  const member = await TestMember.signedIn(platform);
  const getStatus = async () => (await member.get('users/me/')).availability_status.status;
  await signIn(page);
  await page.getByRole('tab', { name: 'More' }).click();
  await page.getByTestId('solutions-more-header').click();
  const save = page.getByText('Save', { exact: true });
  const input = page.getByTestId('status-input');
  // Stores a known status first, with the connection intact, so that there is a definite value to
  // set back to later.
  await page.getByTestId('own-status').click();
  await page.getByText('In a Meeting').click();
  await save.click();
  await expect(input).toBeHidden();
  await page.getByTestId('own-status').click();
  await input.fill('Nowhere');
  const answer = await loseAnswer(page, /members/, 'PATCH');
  await save.click();
  await answer.restore();
  // The platform has the lost status by now, while the page still takes "In a Meeting" for the
  // stored one. Typing that again must therefore lead to a request.
  expect(await getStatus()).toBe('Nowhere');
  await input.fill('In a Meeting');
  await save.click();
  await expect(input).toBeHidden();
  expect(await getStatus()).toBe('In a Meeting');
});

test('what is changed before the second press counts for a new team and for an invitation', async ({
  page,
  signIn,
}) => {
  await signIn(page);
  await page.getByRole('tab', { name: 'More' }).click();
  await page.getByText('Member Directory').click();
  await closeExplanation(page);
  const invite = page.getByTestId('invite-button');
  await invite.click();
  await page.getByText('Create New Team').click();
  await page.getByTestId('team-name-text-input').fill('Night Shift');
  await page.getByTestId('add-team-modal').getByTestId('RightButton').click();
  const people = page.getByTestId('team-members-settings');
  const done = people.getByTestId('RightButton');
  const team = await loseAnswer(page, /partial=false/);
  await done.click();
  await team.restore();
  // The team exists without this member since the lost request. The second press must add the
  // change to that team: a new request for a team would make two, and ignoring the change would
  // leave the member out.
  await people.getByText('Add Members').click();
  const picker = page.getByTestId('add-members-modal');
  await picker.getByText('Marcus Okafor').click();
  await picker.getByTestId('RightButton').click();
  await done.click();
  const made = page.getByTestId('manage-teams').getByTestId('team').filter({ hasText: 'Night Shift' });
  await expect(made).toHaveCount(1);
  await expect(made).toContainText('Owners: 1 • Members: 1');
  // Takes away the route of the team before the invitation gets its own, so that the second half
  // starts with a normal connection.
  await page.unrouteAll();
  await page.goBack();

  await invite.click();
  await page.getByText('Invite New Members').click();
  const sheet = page.getByTestId('invite-member');
  await sheet.getByTestId('invite-email-input').fill('robin@example.com');
  const choose = async (kind: string, name: string) => {
    await page.getByTestId(`invite-${kind}`).click();
    await page.getByRole('radio', { name }).click();
  };
  await choose('role', 'Account Administrator');
  await choose('type', 'Employee');
  const invitation = await loseAnswer(page, /\/invite\/$/);
  await sheet.getByText('Send Invite').click();
  await invitation.restore();
  // With another role, this is no longer the invitation that was lost, so its success must not be
  // reported; the address is named as taken instead. With the first role chosen again, the form
  // equals the lost request and the sheet closes.
  await choose('role', 'Guest');
  await sheet.getByText('Send Invite').click();
  await expect(sheet.getByText('Already in this workspace: robin@example.com')).toBeVisible();
  await choose('role', 'Account Administrator');
  await sheet.getByText('Send Invite').click();
  await expect(sheet).toHaveCount(0);
  // Neither the press with the changed role nor the last one has sent another invitation.
  expect(invitation.count()).toBe(1);
});
