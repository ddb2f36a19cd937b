import { closeExplanation, expect, finishLoading, homeTab, test } from '../fixtures.ts';
import { colleagueAt } from '../live/helpers.ts';

const EMAIL = 'demo@kavroplenx.test';

test('lists that cannot be loaded say so, until they can', async ({ page, platform, logIn }) => {
  await page.goto(platform.url);
  const answers = {
    '/notifications/': { status: 503 },
    'user-favorites/': { status: 503 },
    'solutions/?account': { status: 200, body: null },
  };
  for (const [path, answer] of Object.entries(answers)) {
    await platform.control('next', { method: 'GET', path, times: 999, ...answer });
  }
  const closeAlert = page.getByRole('alertdialog').getByText('Cancel');
  await page.addLocatorHandler(closeAlert, () => closeAlert.click());
  await logIn(page, EMAIL);
  const tryAgain = page.getByRole('button', { name: 'Try again' });
  await expect(tryAgain).toBeVisible();
  for (const tab of ['Starred', 'Notifications']) {
    await page.getByRole('tab', { name: tab }).click();
    await closeExplanation(page);
    await expect(tryAgain).toBeVisible();
  }
  await expect(page.getByText("Relax! You're up-to-date")).toHaveCount(0);
  await platform.control('clear');
  await expect(page.getByTestId('notification').first()).toBeVisible();
});

test('a notification that arises while the workspace opens is shown', async ({ page, platform, signIn }) => {
  const demo = await colleagueAt(platform.url, EMAIL);
  const { id: me } = await demo.send('GET', 'current-member/');
  const { send, table } = await colleagueAt(platform.url);
  const records = `applications/${(await table('Tasks')).id}/records/`;
  await page.route(
    /\/notifications\/$/,
    async (route) => {
      const response = await route.fetch();
      await send('POST', records, { title: 'Just assigned', assigned_to: [me] });
      await route.fulfill({ response });
    },
    { times: 1 },
  );
  await signIn(page);
  await expect(page.getByRole('tab', { name: /Notifications/ })).toContainText('6');
});

test('a launch whose request is never answered can be tried again', async ({ page, signIn }) => {
  await signIn(page);
  for (const path of [/RefreshToken/, /\/solutions\/\?account/]) {
    await finishLoading(page); // A late request of this page would take the place of the next one's.
    await page.route(path, () => {}, { times: 1 });
    await page.reload();
    await page.getByRole('button', { name: 'Try again' }).click();
    await expect(homeTab(page)).toBeVisible();
  }
});

test('a browser that loses a script on the way offers to reload the page', async ({ page, platform }) => {
  await page.route(/\.js$/, (route) => route.abort(), { times: 1 });
  await page.goto(platform.url);
  await page.getByRole('button', { name: 'Reload' }).click();
  await expect(page.getByTestId('email-input')).toBeVisible();
});

test('a browser that blocks the storage of pages opens the workspace', async ({ page, signIn }) => {
  await page.addInitScript(() => {
    for (const name of ['localStorage', 'sessionStorage', 'indexedDB']) {
      Object.defineProperty(window, name, {
        get() {
          throw new DOMException('The operation is insecure.', 'SecurityError');
        },
      });
    }
  });
  await signIn(page);
  await expect(page.getByText('Client Projects').first()).toBeVisible();
});
