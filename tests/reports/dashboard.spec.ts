/*
 * Drives the dashboard in a browser against a local platform and checks tabs, slow and failed
 * loads, rendering on scroll, recovery after an outage, and the footer. Many tests queue an answer
 * with platform.control('next', ...) before the action that makes the page ask for its widgets,
 * because the answer has to be waiting when the request arrives. Others change the stored report,
 * widget or records as a second member and check that the open page follows. How many titles of
 * the form "Text 1" are in the page tells how many prepared widgets are rendered.
 */
import type { Page } from '@playwright/test';
import { paragraphs } from '../../local-platform/documents/richText.ts';
import type { DashboardModel } from '../../src/model/reports/DashboardModel.ts';
import { expect, test } from '../fixtures.ts';
import { openDashboard, workOn } from './helpers.ts';

const WIDGETS = 'dashboard/widgets/';

/**
 * A string in hasText matches any part of the text and ignores case, so a name must not be
 * contained in that of another tab.
 */
const tab = (page: Page, name: string) => page.getByTestId('dashboard-tab').filter({ hasText: name });
const list = (page: Page) => page.getByTestId('dashboard-list-container');
/**
 * The pattern is anchored at both ends, so headings other than those made by textBlocks do not
 * distort the counts.
 */
const titles = (page: Page) => list(page).getByRole('heading', { name: /^Text \d+$/ });

/** Text blocks with the titles "Text 1", "Text 2" ..., as the platform returns them. */
function textBlocks(count: number, lines: number) {
  // Each block has its own row: with a count of 3, position_y runs from 0 to 2 and the names from
  // "Text 1" to "Text 3". The number of lines decides how tall a block gets, and so how many fit
  // on the screen.
  return Array.from({ length: count }, (_, index) => ({
    id: `text-${index + 1}`,
    report: 'dashboard',
    tab: 'any',
    widget_type: 'text-block-widget',
    name: `Text ${index + 1}`,
    params: { content: paragraphs(...Array.from({ length: lines }, (__, line) => `Line ${line + 1}`)) },
    position_x: 0,
    position_y: index,
    width: 6,
    height: 4,
    show_name: true,
    show_description: false,
    description_doc: {},
  }));
}

const scrollToEnd = (page: Page) =>
  list(page).evaluate((scroller) => {
    // The browser limits scrollTop to the largest possible offset, so the full height is a simple
    // way to reach the end.
    scroller.scrollTop = scroller.scrollHeight;
  });

test('tabs: in their order, also in a sheet with a search, and without those that colleagues delete', async ({
  page,
  platform,
  signIn,
}) => {
  const colleague = await workOn(platform.url, 'Projects');
  const { dashboard } = (await colleague.getReport('Studio Dashboard')) as { dashboard: DashboardModel };
  const stored = dashboard.tabs!.tabs!;
  // The orders are -1, -2 and -3, so "Budget" comes first by order although it is last in the
  // array. That tells sorting by order from keeping the stored sequence.
  const extra = ['Sales', 'Hiring and onboarding of new colleagues in all offices', 'Budget'].map(
    (name, index) => ({ id: `extra-${index}`, name, order: -1 - index }),
  );
  // Spreads the dashboard read at the start, so each call replaces the tabs as a whole and does
  // not build on an earlier call.
  const setTabs = (tabs: typeof stored, enabled = true) =>
    colleague.changeReport('Studio Dashboard', { dashboard: { ...dashboard, tabs: { enabled, tabs } } });
  await setTabs([...stored, ...extra]);

  await signIn(page);
  await openDashboard(page);
  await expect(tab(page, 'Overview')).toHaveAttribute('aria-selected', 'true');
  await expect(page.getByTestId('dashboard-tab').first()).toHaveText('Budget');
  // The tabs added in front, one of them with a long name, must not push the selected tab out of
  // view.
  await expect(tab(page, 'Overview')).toBeInViewport();

  await page.getByTestId('dashboard-tabs-menu').click();
  const rows = page.getByTestId('dashboard-tab-row');
  await expect(rows.first()).toHaveText('Overview');
  await page.getByTestId('search-input').fill('nothing like it');
  await expect(rows).toHaveCount(0);
  // Capitals on purpose: "SAL" has to find "Sales".
  await page.getByTestId('search-input').fill('SAL');
  await expect(rows).toHaveCount(1);
  await rows.click();
  await expect(tab(page, 'Sales')).toHaveAttribute('aria-selected', 'true');
  await expect(page.getByText('Dashboard is empty')).toBeVisible();

  // Removes the tab that is open at this moment; the page has to fall back to one that still
  // exists, without a reload.
  await setTabs(stored);
  await expect(tab(page, 'Overview')).toHaveAttribute('aria-selected', 'true');
  await expect(list(page)).toBeVisible();

  await tab(page, 'Charts').click();
  await expect(list(page)).not.toContainText('Open Projects');
  // "Charts" is still chosen here. With tabs switched off, a widget that this tab left out has to
  // appear again.
  await setTabs(stored, false);
  await expect(tab(page, 'Charts')).toHaveCount(0);
  await expect(list(page)).toContainText('Open Projects');
});

test('a tab that is slow to load does not replace the one chosen after it', async ({
  page,
  platform,
  signIn,
}) => {
  await signIn(page);
  await openDashboard(page);
  await list(page).waitFor();
  // The answer for "Charts" has one block and comes late, the one for "Together" has three and
  // comes at once, so the number of titles tells which answer is shown.
  await platform.control('next', { path: WIDGETS, delay: 1500, status: 200, body: textBlocks(1, 1) });
  await tab(page, 'Charts').click();
  await expect(page.getByTestId('dashboard-skeleton')).toBeVisible();
  // Queued after the skeleton has appeared, so that the delayed answer goes to "Charts" and this
  // one to "Together".
  await platform.control('next', { path: WIDGETS, status: 200, body: textBlocks(3, 1) });
  await tab(page, 'Together').click();
  await expect(titles(page)).toHaveCount(3);
  // Longer than the delay of 1500 ms: by now the late answer has arrived, and would have reduced
  // the titles to one if it were used.
  await page.waitForTimeout(2000);
  await expect(titles(page)).toHaveCount(3);
});

test('a failed load offers to try again without an alert, an expired session to sign in', async ({
  page,
  platform,
  signIn,
}) => {
  await signIn(page);
  await platform.control('next', { path: WIDGETS, status: 500 });
  await openDashboard(page);
  await expect(page.getByText('Dashboard is empty')).toHaveCount(0);
  // The error was queued for a single request, so this second attempt gets the platform's regular
  // answer.
  await page.getByRole('button', { name: 'Try again' }).click();
  await expect(list(page)).toBeVisible();
  await expect(page.getByRole('alertdialog')).toHaveCount(0);

  await platform.control('expire-sessions');
  // Not a real click: a figure that was still loading may have led to the sign-in screen already.
  await tab(page, 'Charts').dispatchEvent('click');
  await expect(page.getByTestId('email-input')).toBeVisible();
});

test('renders widgets as they come near the screen, also for the keyboard', async ({
  page,
  platform,
  signIn,
}) => {
  await page.setViewportSize({ width: 390, height: 844 });
  await signIn(page);
  // Blocks of 20 lines on a phone-sized screen are tall, so the first batch is enough to fill it.
  await platform.control('next', { path: WIDGETS, status: 200, body: textBlocks(20, 20) });
  await openDashboard(page);
  await expect(titles(page)).toHaveCount(8);
  // The count could pass through 8 on its way up. Checking again after a pause proves that
  // rendering has stopped there.
  await page.waitForTimeout(500);
  await expect(titles(page)).toHaveCount(8);
  await scrollToEnd(page);
  await expect(titles(page)).toHaveCount(12);

  const more = page.getByRole('button', { name: 'More widgets' });
  // Focus alone has to render the next four, from 12 to 16, since someone using the keyboard may
  // never scroll.
  await more.focus();
  await expect(titles(page)).toHaveCount(16);
  // The Tab key goes on to the new widgets.
  await expect(more.locator('xpath=following-sibling::*').first()).toContainText('Text 13');
  // Without focus the button moves from before the new widgets to behind the last one, ready for
  // the next batch.
  await more.blur();
  await expect(more.locator('xpath=preceding-sibling::*').last()).toContainText('Text 16');
});

test('renders more widgets while they do not fill the screen', async ({ page, platform, signIn }) => {
  await page.setViewportSize({ width: 390, height: 1400 });
  await signIn(page);
  await platform.control('next', { path: WIDGETS, status: 200, body: textBlocks(40, 1) });
  await openDashboard(page);
  // Counted from zero, so this is the thirteenth title: more than the 8 of the first batch, and
  // without any scrolling.
  await expect(titles(page).nth(12)).toBeAttached();
  await page.waitForTimeout(1000);
  // Well below the 40 that were sent: rendering has to stop once the screen is full. This count
  // does not retry, hence the pause before it.
  expect(await titles(page).count()).toBeLessThan(28);
});

test('after an outage, widgets and figures are up to date', async ({ page, platform, signIn }) => {
  const colleague = await workOn(platform.url, 'Projects');
  const card = await colleague.getWidget('Studio Dashboard', 'Open Projects');
  await signIn(page);
  await openDashboard(page);
  await expect(list(page)).toContainText(/Open Projects\s*21/);
  // Neither changes of widgets nor those of figures are pushed.
  await card.change({ name: 'Projects Under Way' });
  await colleague.addRecord({ title: 'One more' });
  // Both changes are stored before the connection breaks, so what the page loads after
  // reconnecting must contain the new name and the figure 22 instead of 21. The long timeout
  // leaves room for the reconnection.
  await platform.control('cut-sockets');
  await expect(list(page)).toContainText(/Projects Under Way\s*22/, { timeout: 15_000 });
});

test('the footer: texts, links and networks', async ({ page, platform, signIn }) => {
  await signIn(page);
  await platform.control('next', { path: WIDGETS, status: 200, body: [] });
  await openDashboard(page);
  await expect(page.getByText('Dashboard is empty')).toBeVisible();
  const footer = page.getByTestId('dashboard-footer');
  await expect(footer.getByText('Made with care at Northstar Studio')).toHaveCSS('text-align', 'center');
  await expect(footer.getByRole('heading', { name: 'Help' })).toBeVisible();
  await expect(footer.getByTestId('social-email')).toBeVisible();
  // Listens on the context, not the page, so that a request from a newly opened browser tab counts
  // too. It starts before the click, or a fast request could be missed.
  const request = page.context().waitForEvent('request', (sent) => sent.url().includes('northstar.example'));
  await footer.getByRole('link', { name: 'Journal' }).click();
  expect((await request).url()).toContain('/journal');
});
