/*
 * Tests what widgets do at the border between the app and the outside: embedded pages that try to
 * reach the app, meeting links that open a new tab, and clocks that depend on the time of the
 * device. The embedded pages run a script that writes its results into their own document, where
 * the test reads them. For the clocks, wakeAt replaces the time within the page, so it has to run
 * again after any new load of the page.
 */
import type { Page } from '@playwright/test';
import { expect, finishLoading, test } from '../fixtures';
import { openDashboard } from './helpers';

/** Tries to read the app's page and to navigate it, and tells the results. */
const intruder = `<p id="result"></p><script>
  const attempt = (name, run) => {
    let result = 'allowed';
    try { run(); } catch { result = 'refused'; }
    document.getElementById('result').append(name + ' ' + result + '. ');
  };
  attempt('Reading', () => parent.document.body.textContent);
  attempt('Navigation', () => { top.location.href = 'https://elsewhere.test/'; });
</script>`;

test('embedded pages can neither read nor navigate the app', async ({ page, platform, signIn }) => {
  await signIn(page);
  // One page has a foreign origin and the other the app's own, where the browser's rule of the
  // same origin alone would not refuse the reading.
  const pages = ['https://outside.test/page', `${platform.url}/page`];
  for (const url of pages) {
    await page.route(url, (route) => route.fulfill({ contentType: 'text/html', body: intruder }));
  }
  await openDashboard(page, [
    ['custom-html-widget', { html_code: intruder }],
    ...pages.map((url): [string, object] => ['webpage-widget', { url }]),
  ]);
  const frames = page.locator('iframe[title$="-widget"]');
  await expect(frames).toHaveCount(3);
  for (let index = 0; index < 3; index++) {
    // Playwright can look into a frame whatever its origin, so the test reads what the app itself
    // could not.
    const result = frames.nth(index).contentFrame().locator('#result');
    await expect(result).toHaveText('Reading refused. Navigation refused.');
  }
  // A navigation may also begin without an exception, so the address of the app is compared as
  // well.
  expect(new URL(page.url()).origin).toBe(platform.url);
});

test('a meeting opens outside of the app, an address of any other kind does not', async ({
  page,
  context,
  signIn,
}) => {
  await context.route('https://meeting.test/**', (route) => route.fulfill({ body: 'Hello' }));
  await signIn(page);
  await openDashboard(page, [
    ['zoom-widget', { url: 'sms:+1555', description: 'Not a meeting' }],
    ['google-meet-widget', { url: 'meeting.test/monday', description: 'Every Monday' }],
  ]);
  // If the sms address opened a page, this wait would end with that one, and the comparison of the
  // address below would fail.
  const opened = context.waitForEvent('page');
  const buttons = page.getByRole('link', { name: 'Join Meeting' });
  await buttons.first().click();
  await buttons.last().click();
  await expect(await opened).toHaveURL('https://meeting.test/monday');
  // The app's own page and the meeting make two.
  expect(context.pages()).toHaveLength(2);
});

/** Sets the page's clock, as if the device had slept until then. */
async function wakeAt(page: Page, time: string) {
  await page.evaluate((now) => {
    // The new clock keeps running. If the page is 5,000 ms old, the offset is the wanted time less
    // 5,000, and one second later Date.now gives the wanted time plus 1,000.
    const offset = now - performance.now();
    Date.now = () => Math.round(performance.now() + offset);
    document.dispatchEvent(new Event('visibilitychange'));
  }, Date.parse(time));
}

test('clocks and countdowns follow the time, also after the device has slept', async ({ page, signIn }) => {
  await signIn(page);
  await finishLoading(page); // What is still appearing would stop at the change of the clock.
  await wakeAt(page, '2026-12-31T22:50:00Z');
  const hours = { seconds: false, minutes: false, hours: true, days: true, weeks: false, months: false };
  // The order of the list is the reverse of sort_order, and the expected texts follow sort_order.
  // The zone Mars/Base does not exist, so that city has a dash in place of a time.
  const cities = [
    { sort_order: 1, timezone_id: 'Mars/Base', timezone_name: 'Base', timezone_gmt: '' },
    { sort_order: 0, timezone_id: 'Asia/Kolkata', timezone_name: 'Mumbai', timezone_gmt: '+05:30' },
  ];
  await openDashboard(page, [
    ['world-clock-widget', { cities }],
    [
      'countdown-widget',
      {
        countdown_color: '#883CD0',
        target_date: '2027-01-02T00:00:00.000Z',
        target_time: '2027-01-01T00:00:00',
        display_units: hours,
        target_reached: { text: 'We are open!', style: 'displaytext' },
      },
    ],
  ]);
  const clocks = page.getByTestId('world-clock-city');
  // 22:50 UTC is 4:20 on the next day in Kolkata. The pattern accepts 4:20 to 4:29, which leaves
  // the page some minutes.
  await expect(clocks).toHaveText([/^MumbaiTomorrow, 5:30 hours ahead4:2\dam$/, 'Base–']);
  // The countdown runs out at 23:00 UTC on 1 January, as the second half of the test shows. From
  // 22:50 on the day before, that is 24 hours and 10 minutes: one day and no hours.
  await expect(page.getByRole('timer')).toHaveText('01days00hours');

  // Seven seconds before the full hour, the old state can still be seen first, and then the change
  // to 4:30 and to the final text without another event.
  await wakeAt(page, '2027-01-01T22:59:53Z');
  await expect(clocks.first()).toContainText('4:29am');
  await expect(page.getByText('We are open!')).toBeHidden();
  await expect(page.getByText('We are open!')).toBeVisible();
  await expect(clocks.first()).toContainText('4:30am');
});
