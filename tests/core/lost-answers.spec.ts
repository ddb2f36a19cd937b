import type { Page } from '@playwright/test';
import { expect, homeTab, openSolution, PASSWORD, test } from '../fixtures.ts';

/**
 * The first request to the path reaches the platform, but its answer is lost, and then the connection. Returns how to
 * restore that, and how often the path was reached.
 */
async function loseAnswer(page: Page, path: RegExp, method = 'POST') {
  let reached = 0;
  let isDown = false;
  await page.route(/\/(api|authentication|identity)\//, async (route, request) => {
    if (isDown) return route.abort();
    if (!path.test(request.url()) || request.method() !== method) return route.fallback();
    reached += 1;
    if (reached > 1) return route.fallback();
    await route.fetch();
    isDown = true;
    return route.abort();
  });
  return {
    count: () => reached,
    async restore() {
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

const firefox = (page: Page) => page.getByTestId('active-session').filter({ hasText: 'Firefox' });

interface Case {
  name: string;
  path: RegExp;
  method?: string;
  /** Leads to the button. */
  open: (page: Page) => Promise<void>;
  press: (page: Page) => Promise<void>;
  expected: (page: Page) => Promise<void>;
  /** Whether the platform may get the request again. */
  isRepeatable?: true;
}

const cases: Case[] = [
  {
    name: 'a blank solution',
    path: /\/solutions\/$/,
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
      await page.getByText('Got it').click();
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
      if (!(await page.getByTestId('new-report-grid').isVisible())) {
        await page.getByTestId('grid-report-dropdown').click();
        await page.getByText('Create New View').click();
      }
      await page.getByTestId('new-report-grid').click();
    },
    expected: (page) => expect(page.getByTestId('grid-report-dropdown')).toContainText('Grid View Report'),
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
    name: 'a changed password',
    path: /change_password/,
    async open(page) {
      await openProfile(page, 'change-password');
      await page.getByText('Change Password').last().click();
      await page.getByLabel('Current password').fill(PASSWORD);
      await page.getByLabel('New password', { exact: true }).fill('Other-1234');
      await page.getByLabel('Repeat password').fill('Other-1234');
    },
    press: (page) => page.getByText('Done').click(),
    expected: (page) => expect(page.getByRole('button', { name: 'OK' })).toBeVisible(),
  },
];

for (const { name, path, method, open, press, expected, isRepeatable } of cases) {
  test(`${name} whose answer is lost is there once after a second press`, async ({ page, signIn }) => {
    await signIn(page);
    await open(page);
    const answer = await loseAnswer(page, path, method);
    await press(page);
    await answer.restore();
    await press(page);
    await expected(page);
    expect(answer.count()).toBe(isRepeatable ? 2 : 1);
  });
}

test('an invited newcomer joins although the answer is lost', async ({ page, platform }) => {
  await page.goto(`${platform.url}/authenticate/invite/invitation-new`);
  await page.getByLabel('First name').fill('Ines');
  await page.getByLabel('Last name').fill('Duarte');
  await page.getByLabel('Title').fill('Designer');
  await page.getByTestId('selected-view').click();
  await page.getByText('Public Relations').click();
  await page.getByRole('button', { name: 'Continue' }).click();
  await page.getByLabel('New password').fill(PASSWORD);
  await page.getByLabel('Repeat password').fill(PASSWORD);
  const answer = await loseAnswer(page, /AcceptInvite/);
  await page.getByRole('button', { name: 'Join' }).click();
  await answer.restore();
  await page.getByRole('button', { name: 'Join' }).click();
  await expect(homeTab(page)).toBeVisible();
});

test('an invited member joins although the answer is lost', async ({ page, platform }) => {
  await page.goto(`${platform.url}/authenticate/invite/invitation-registered`);
  const answer = await loseAnswer(page, /AcceptInvite/);
  await page.getByTestId('password-input').fill(PASSWORD);
  await page.getByRole('button', { name: 'Join' }).click();
  await answer.restore();
  await page.getByRole('button', { name: 'Join' }).click();
  await expect(homeTab(page)).toBeVisible();
});

test('a sign-up goes on although the answers are lost, with one workspace', async ({ page, platform }) => {
  await page.goto(platform.url);
  await page.getByText('Sign Up').click();
  await page.getByLabel('Enter your work email').fill('new.person@example.com');
  await page.keyboard.press('Enter');
  await page.getByTestId('code-input').fill('1234');
  const goOn = page.getByRole('button', { name: 'Continue' });
  await goOn.click();
  await page.getByLabel('Workspace name').fill('My Place');
  await page.getByLabel('First name').fill('Noor');
  await page.getByLabel('Last name').fill('Haddad');
  await page.getByLabel('New password').fill(PASSWORD);
  await page.getByLabel('Repeat password').fill(PASSWORD);
  const user = await loseAnswer(page, /CreateUser/);
  await goOn.click();
  await user.restore();
  await goOn.click();
  await page.getByText('Marketing', { exact: true }).click();
  const workspace = await loseAnswer(page, /CreateAccount/);
  await goOn.click();
  await workspace.restore();
  await goOn.click();
  await expect(homeTab(page)).toBeVisible();
  expect(workspace.count()).toBe(1);
});
