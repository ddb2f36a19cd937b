/*
 * Breaks the connection between the app and its platform in several ways and checks that the app
 * says what is wrong and then recovers. Failures come from three places: answers ordered from the
 * platform, requests held or aborted in the browser, and a platform that is really stopped. Each
 * disturbance is lifted within its test, because the second half of the test is that the app works
 * again. Where timing decides the outcome, requests are held until the page has reached the right
 * state.
 */
import type { Page, Route } from '@playwright/test';
import { startPlatform } from '../../local-platform/startPlatform.ts';
import { chooseTable, expect, homeTab, test } from '../fixtures.ts';
import { colleagueAt } from '../live/helpers.ts';

const pageFolder = process.env.PAGE_FOLDER || undefined;

const alert = (page: Page) => page.getByRole('alertdialog');
const row = (page: Page, title: string) => page.getByTestId('grid-row').filter({ hasText: title }).first();
const openSolution = (page: Page) => page.getByTestId('solution-itemClient Projects').first().click();

/** There is a single alert with this text; after it is closed, no loading indicator is left. */
async function expectAlert(page: Page, { title, message = '' }: { title: string; message?: string }) {
  // Counted before the text is read, so a second alert for the same failure makes the test fail.
  await expect(alert(page)).toHaveCount(1);
  await expect(alert(page)).toContainText(title);
  await expect(alert(page)).toContainText(message);
  await alert(page).getByRole('button').first().click();
  await expect(alert(page)).toHaveCount(0);
  await expect(page.getByTestId('loading-indicator')).toHaveCount(0);
}

test('each failure has its own alert, and the app goes on', async ({ page, platform, signIn }) => {
  await signIn(page);
  // The 413 answer has its detail shown as sent. For the 403 answer the app is expected to use its
  // own sentence with the limit, not the raw error text.
  const failures = [
    { answer: { status: 500 }, title: 'Server Error', message: 'Something went wrong' },
    { answer: { cut: true }, title: 'No Internet Connection' },
    {
      answer: { status: 413, body: { detail: 'That is too much' } },
      title: 'Payload Too Large',
      message: 'too much',
    },
    {
      answer: { status: 403, body: { error: 'file is too big' } },
      title: 'Forbidden',
      message: 'File is too big. Max size is 12 MB',
    },
  ];
  for (const { answer, ...texts } of failures) {
    // Until it is cleared: the app asks again when its early request fails, and browsers when a connection drops.
    await platform.control('next', { path: 'records-for-report/', times: 99, ...answer });
    await openSolution(page);
    await expectAlert(page, texts);
    // Up to 99 failures were ordered, so without this the leftovers would also hit the next pass
    // and the final check after the loop.
    await platform.control('clear');
    await page.getByTestId('navigation-back').last().click();
  }
  await openSolution(page);
  await expect(row(page, 'Annual report')).toBeVisible();
});

test('a workspace that blocks the IP address or requires two-factor sign-in can be left', async ({
  page,
  platform,
  logIn,
}) => {
  await page.goto(platform.url);
  await logIn(page, 'several@kavroplenx.test');
  await page.getByText('Vault Trust').click();
  await expectAlert(page, { title: 'Unauthorised IP Address' });
  // Picked without logging in again: closing the first alert has to lead back to the choice of
  // workspaces.
  await page.getByText('Citadel Bank').click();
  await expectAlert(page, { title: 'Set Up Two-Factor Authentication' });
  await expect(page.getByTestId('email-input')).toBeVisible();
});

test('the app reconnects when the platform has restarted', async ({ page, logIn }, testInfo) => {
  // Both platforms get the same data file, so the second one still has the tables and sessions of
  // the first.
  const options = { pageFolder, dataFile: testInfo.outputPath('platform.db') };
  // Port 0 lets the system choose a free port. The real one is read from the returned addresses.
  const first = await startPlatform({ ...options, port: 0 });
  const { url, pagesUrl } = first;
  await page.goto(url);
  await logIn(page, 'demo@kavroplenx.test');
  await openSolution(page);
  await expect(row(page, 'Annual report')).toBeVisible();

  await first.close();
  await chooseTable(page, 'Clients');
  await expect(alert(page)).toContainText('No Internet Connection');

  // The open page keeps calling the old addresses, so the ports have to be the same. A url that
  // ends in :4100 gives 4100 here.
  const second = await startPlatform({
    ...options,
    port: Number(new URL(url).port),
    pagesPort: Number(new URL(pagesUrl).port),
  });
  // Nobody closes the alert: it has to go away by itself once the platform answers.
  await expect(alert(page)).toHaveCount(0);
  const colleague = await colleagueAt(url);
  const { id } = await colleague.table('Clients');
  await colleague.send('POST', `applications/${id}/records/`, { title: 'Aaa while away' });
  // Leaves Clients and comes back, so that the table is opened anew after the outage.
  await chooseTable(page, 'Projects');
  await chooseTable(page, 'Clients');
  await expect(row(page, 'Aaa while away')).toBeVisible();
  // Added while Clients is open. It has to appear without any navigation, which shows that live
  // updates work again.
  await colleague.send('POST', `applications/${id}/records/`, { title: 'Aaa back again' });
  await expect(row(page, 'Aaa back again')).toBeVisible();
  await second.close();
});

test('a launch without a network says so and continues once connected', async ({
  page,
  context,
  platform,
  logIn,
}) => {
  // Holds back the script that starts the app. It is fetched while the network is still there and
  // handed over after the network is gone, so the app's first moments are offline.
  await page.route('**/index-*.js', async (route) => {
    const response = await route.fetch();
    // This script starts the app: the others have to be there.
    await page.waitForFunction(() => {
      const loaded = performance.getEntriesByType('resource').filter(({ name }) => name.endsWith('.js'));
      // One less than the number of script tags, as the held script is among them: with 4 tags, 3
      // have to be loaded.
      return loaded.length === document.querySelectorAll('script[src]').length - 1;
    });
    await context.setOffline(true);
    await route.fulfill({ response });
  });
  await page.goto(platform.url);
  await expect(page.getByText('No Internet Connection')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Open Settings' })).toBeVisible();
  await expect(page.getByTestId('email-input')).toHaveCount(0);
  await context.setOffline(false);
  await expect(page.getByText('No Internet Connection')).toHaveCount(0);
  await logIn(page, 'demo@kavroplenx.test');
  await expect(homeTab(page)).toBeVisible();
});

test('a failed check from before the connection came back does not hide the app', async ({
  page,
  context,
  platform,
}) => {
  await page.goto(platform.url);
  const email = page.getByTestId('email-input');
  await email.waitFor();
  const checks: Route[] = [];
  // Keeps the HEAD requests, with which the app checks its connection, and lets the others
  // through. The void makes that branch return nothing instead of the new length of the array.
  await page.route('**', (route) =>
    route.request().method() === 'HEAD' ? void checks.push(route) : route.continue(),
  );
  await context.setOffline(true);
  // Prompts the app to check its connection. The test waits until that check is held, so it surely
  // dates from before the connection came back.
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  await expect.poll(() => checks.length).toBe(1);
  await context.setOffline(false);
  await checks[0]!.abort();
  // The field is visible already, so checking at once would pass before the late failure could do
  // anything.
  await page.waitForTimeout(300);
  await expect(email).toBeVisible();
});

test('loading a screen is retried after a failure', async ({ page, signIn }) => {
  await page.route('**/workspaceScreens-*', (route) => route.abort());
  await signIn(page);
  await page.getByText('Client Projects').click();
  const tryAgain = page.getByRole('button', { name: 'Try again' });
  await expect(tryAgain).toBeVisible();
  // Has to come before the click, or the retry would be aborted as well.
  await page.unrouteAll();
  await tryAgain.click();
  await expect(page.getByTestId('grid-row').first()).toBeVisible();
});

test('a sheet that is called before it has loaded opens as soon as it has', async ({ page, signIn }) => {
  const held: Route[] = [];
  await page.route('**/workspaceScreens-*', (route) => void held.push(route));
  await signIn(page);
  await page.getByRole('tab', { name: 'More' }).click();
  await page.getByText('Invite Members').click();
  // Makes sure that the tap came first and the screen's script is still on its way. Only then is
  // the script let through, and no second tap follows.
  await expect.poll(() => held.length).toBe(1);
  await held[0]!.continue();
  await expect(page.getByTestId('invite-member')).toBeVisible();
});

test('a sign-in whose scripts cannot be loaded does not blame the password', async ({
  page,
  platform,
  logIn,
}) => {
  await page.route('**/__shared-*', (route) => route.abort());
  await page.goto(platform.url);
  await logIn(page, 'demo@kavroplenx.test');
  await expectAlert(page, { title: 'No Internet Connection' });
  // The page is not reloaded: the same form has to work at the second attempt, now that the
  // scripts can be fetched.
  await page.unrouteAll();
  await logIn(page, 'demo@kavroplenx.test');
  await expect(homeTab(page)).toBeVisible();
});
