/*
 * Tests the dashboard's charts, each of which is drawn by a page of its own inside an iframe. The
 * answer that lists the widgets is cut down to the charts a test names, so that requests, reloads
 * and failures can be told apart. Drawn parts are then counted inside the frame, while headers,
 * failures and opened records are looked for in the page around it.
 */
import type { Locator, Page } from '@playwright/test';
import { expect, openSolution, test } from '../fixtures.ts';
import { gridRows, openReport, workOn } from './helpers.ts';

/** Opens the demo dashboard with only the named charts on it. */
async function openCharts(page: Page, names: string[]) {
  // Has to be in place before the dashboard opens, because the widgets are requested on the way.
  await page.route(/dashboard\/widgets\/\?/, async (route) => {
    // Without its tab the request covers the whole dashboard: "?report=5&tab=7" becomes
    // "?report=5". A test can therefore name charts of different tabs.
    const everyTab = route
      .request()
      .url()
      .replace(/&tab=[^&]*/, '');
    const response = await route.fetch({ url: everyTab });
    const widgets: { name: string }[] = await response.json();
    // Status and headers stay those of the real answer. The charts come in the order of the names,
    // and of several widgets with one name the last is taken.
    await route.fulfill({
      response,
      json: names.map((name) => widgets.findLast((item) => item.name === name)),
    });
  });
  await openSolution(page);
  await openReport(page, 'Studio Dashboard');
}

/** The inside of a widget's chart page. */
function chartOf(page: Page, name: string) {
  return page.frameLocator(`iframe[title="${name}"]`).locator('#chart');
}

/**
 * Filled shapes only; paths that are mere lines have no fill and would spoil the count.
 */
const parts = (chart: Locator) => chart.locator('svg path[fill]:not([fill=none])');

/**
 * Each group is opened as one dashboard and becomes one test, which carries the name of its first
 * chart.
 */
const kinds = [
  [
    'Budget by Priority',
    'Projects of Each Lead',
    'Projects by Status',
    'Budget by Status',
    'Priorities in Each Status',
    'Average Margin and Progress',
    'Budget and Margin of Each Lead',
    'Budget, Margin and Number of Projects',
  ],
  [
    'Tasks of Each Member by Status',
    'Share of Each Status',
    'Share of Each Priority',
    'Tasks by Status',
    'Priorities, Stacked',
    'Priorities, as Shares',
    'Where the Tasks Are',
  ],
];

for (const names of kinds)
  test(`draws charts of every kind, such as "${names[0]}", again after the screen was turned`, async ({
    page,
    signIn,
  }) => {
    const errors: string[] = [];
    page.on('pageerror', ({ message }) => errors.push(message));
    await signIn(page);
    await openCharts(page, names);
    // At least one part for each category.
    for (const name of names) await expect(parts(chartOf(page, name)).nth(3)).toBeAttached();
    // Waiting starts before the screen turns, or a quick request could be missed.
    const reloaded = page.waitForRequest(/\/chart\/$/);
    await page.setViewportSize({ width: 844, height: 390 });
    await reloaded;
    await expect(parts(chartOf(page, names[0]!)).nth(3)).toBeAttached();
    expect(errors).toEqual([]);
  });

test('a chart loads again only once a window has its new size', async ({ page, signIn }) => {
  await page.clock.install();
  await signIn(page);
  await openCharts(page, ['Projects by Status']);
  const chart = chartOf(page, 'Projects by Status');
  await expect(parts(chart).nth(3)).toBeAttached();
  // Counted only from here on, after the chart was drawn, so its first load is not included.
  let loads = 0;
  page.on('request', (request) => {
    if (request.isNavigationRequest()) loads++;
  });
  // Ahead by more than a busy machine needs for it: the clock cannot go back.
  await page.clock.pauseAt(Date.now() + 10_000);
  // While the page's clock stands still no timer can run out between the three sizes, however
  // slowly they are applied.
  for (const width of [500, 600, 700]) await page.setViewportSize({ width, height: 844 });
  await page.clock.resume();
  await expect.poll(() => loads).toBeGreaterThan(0);
  // The chart is drawn again before the count is checked, which gives a surplus load the time to
  // show up.
  await expect(parts(chart).nth(3)).toBeAttached();
  expect(loads).toBe(1);
});

test('a pressed part opens exactly the records that it counts', async ({ page, signIn }) => {
  await signIn(page);
  await openCharts(page, ['Where the Tasks Are']);
  // Set up before the press that causes the request.
  const loaded = page.waitForResponse(/records-for-report/);
  // The label of a cell: one condition for its status, one for its priority.
  await chartOf(page, 'Where the Tasks Are').getByText('10', { exact: true }).first().click();
  const { records }: { records: { status: { value: string }; priority: string }[] } = await (
    await loaded
  ).json();
  expect(records).toHaveLength(10);
  // Ten records but a single pair of priority and status, so both conditions of the cell were
  // applied.
  expect(new Set(records.map(({ status, priority }) => `${priority} ${status.value}`)).size).toBe(1);
  await expect(page.getByTestId('drill-in')).toContainText('Where the Tasks Are');
  await expect(gridRows(page)).toHaveCount(10);
});

test('a chart that could not be loaded can be tried again', async ({ page, platform, signIn }) => {
  await signIn(page);
  // Set after the sign-in and with one chart on the dashboard, so that the failure meets exactly
  // this chart's first request.
  await platform.control('next', { path: 'get-widget-value', status: 500 });
  await openCharts(page, ['Projects by Status']);
  await page.getByTestId('widget-failure').getByRole('button').click();
  await expect(parts(chartOf(page, 'Projects by Status')).nth(3)).toBeAttached();
  await expect(page.getByTestId('chart-header')).toContainText('26');
});

test('after an outage, a chart is drawn again with what has changed', async ({ page, platform, signIn }) => {
  const colleague = await workOn(platform.url, 'Projects');
  await signIn(page);
  await openCharts(page, ['Projects of Each Lead']);
  const chart = chartOf(page, 'Projects of Each Lead');
  await expect(chart).toContainText('Alex Morgan');
  // A record without a lead adds a category, (Empty), and raises the total from 26 to 27, so an
  // old drawing cannot pass for a new one.
  await colleague.addRecord({ title: 'Nobody leads this' });
  await platform.control('cut-sockets');
  // The longer timeout leaves the page time to connect again.
  await expect(page.getByTestId('chart-header')).toContainText('27', { timeout: 15_000 });
  await expect(chart).toContainText('(Empty)');
});

test('names are text, whatever members enter', async ({ page, signIn }) => {
  // Inserted as markup, this would become an image element instead of readable text.
  const name = '<img/>';
  await page.route('**/dashboard/get-widget-value/', async (route) => {
    const response = await route.fetch();
    const answer = await response.json();
    const { data } = answer.data;
    // Categories and series get the same name, which covers the labels as well as the box that
    // appears on hovering.
    data.categories = data.categories.map(() => name);
    for (const series of data.series) series.name = name;
    await route.fulfill({ response, json: answer });
  });
  await signIn(page);
  await openCharts(page, ['Budget by Priority']);
  const chart = chartOf(page, 'Budget by Priority');
  await expect(chart.getByText(name)).toHaveCount(4);
  await parts(chart).nth(3).hover();
  await expect(chart.getByText(`${name}: `)).toBeVisible();
  // Checked last, when the labels and the hover box have both been drawn.
  await expect(chart.locator('img')).toHaveCount(0);
});
