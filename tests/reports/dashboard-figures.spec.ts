/*
 * Tests the figures of the demo dashboard: what they count, when they are calculated again, and
 * who may see them. Expected numbers mostly come from the records that a colleague's connection
 * reads from the platform, and changes through that connection must then reach the open page. Some
 * tests also listen to the page's requests for widget values, to prove which widgets were
 * calculated. Those listeners are added late, after the first load has settled, so that its
 * requests do not count.
 */
import type { Page } from '@playwright/test';
import { expect, openSolution, test } from '../fixtures.ts';
import { colleagueAt } from '../live/helpers.ts';
import { recordForm } from '../records/helpers.ts';
import { gridRows, openReport, workOn } from './helpers.ts';

// High enough for all records of a figure.
test.use({ viewport: { width: 390, height: 3000 } });

const VALUES = 'get-widget-value';
/**
 * The start and end of the pattern are fixed, so neither "Budget of Open Projects" nor a card that
 * has no number yet can match.
 */
const OPEN_PROJECTS = /^Open Projects: \d+$/;

async function openDashboard(page: Page) {
  await openSolution(page);
  // The first table has to show its rows before the report is changed.
  await gridRows(page).first().waitFor();
  await openReport(page, 'Studio Dashboard');
}

/** The first card of the dashboard: "Open Projects". */
const card = (page: Page) =>
  page.getByTestId('dashboard-list-container').getByRole('button', { name: OPEN_PROJECTS }).first();

test('a figure opens the records that it counts, and only it is calculated again afterwards', async ({
  page,
  platform,
  signIn,
}) => {
  const projects = await workOn(platform.url, 'Projects');
  // The same condition as the figure's: all that is not complete. Counting here keeps the test
  // independent of the number of demo records.
  const open = (await projects.getRecords()).filter(({ status }) => status.value !== 'complete');
  await signIn(page);
  await openDashboard(page);
  await expect(card(page)).toHaveText(String(open.length));
  // Requests of the first load that are still under way could otherwise finish later and blur
  // which widget was asked for again.
  await page.waitForLoadState('networkidle');

  await card(page).click();
  await expect(page.getByTestId('drill-in').getByTestId('grid-row')).toHaveCount(open.length);
  await projects.changeRecord(open[0]!.title, { status: { value: 'complete' } });

  // Collects the types of the widgets whose values are requested from here on. The change has
  // already been made, while the drill-in was open.
  const asked: string[] = [];
  page.on('request', (request) => {
    if (request.url().includes(VALUES)) asked.push(request.postDataJSON().widget_type);
  });
  await page.goBack();
  await expect(card(page)).toHaveText(String(open.length - 1));
  // A single entry means that the card was calculated once, and that no chart was requested by the
  // time the new number appeared.
  expect(asked).toEqual(['summary-card-widget']);
});

test('figures and charts follow what colleagues change', async ({ page, platform, signIn }) => {
  const projects = await workOn(platform.url, 'Projects');
  const open = (await projects.getRecords()).filter(({ status }) => status.value !== 'complete');
  await signIn(page);
  await openDashboard(page);
  await expect(card(page)).toHaveText(String(open.length));
  await page.waitForLoadState('networkidle');
  // Waiting begins before the change, since the request for the chart may come before the card
  // shows its new number.
  const charts = page.waitForRequest(
    (request) => request.url().includes(VALUES) && request.postDataJSON().widget_type === 'chart-widget',
  );
  await projects.changeRecord(open[0]!.title, { status: { value: 'complete' } });
  await expect(card(page)).toHaveText(String(open.length - 1));
  await charts;
  await projects.deleteRecord(open[1]!.title);
  // One open project was completed and another one deleted, so two are missing from the original
  // count.
  await expect(card(page)).toHaveText(String(open.length - 2));

  const { send, table } = await colleagueAt(platform.url);
  await send('POST', `applications/${(await table('Projects')).id}/delete_field/`, { slug: 'priority' });
  await expect(page.getByText('requested content has been deleted')).toBeAttached();
});

test('widgets show a table of another solution exactly as long as the member may see it', async ({
  page,
  platform,
  signIn,
}) => {
  const { send, solution, table } = await colleagueAt(platform.url);
  const { id: application } = await table('Content Calendar');
  const { id: other } = await solution('Marketing & Events');
  const projects = await workOn(platform.url, 'Projects');
  // Both widgets are pointed at a table in the other solution. Their filter is removed along with
  // that, as it was made for the fields of projects.
  for (const name of ['Open Projects', 'Projects by Status']) {
    const widget = await projects.getWidget('Studio Dashboard', name);
    await widget.changeParams({ application, solution: other, filter: null });
  }
  const allow = (level: string) => send('PUT', `solutions/${other}/permissions/`, { level });
  await allow('private_to_me');

  await signIn(page, 'marcus.okafor@kavroplenx.test');
  await openDashboard(page);
  const refused = page.getByTestId('invalid-widget');
  // Two refused widgets are the two that were changed above; the rest of the dashboard stays as it
  // is. The permission then changes twice with the page left open, so the widgets must follow
  // without a reload.
  await expect(refused).toHaveCount(2);
  await allow('all_members');
  await expect(refused).toHaveCount(0);
  await expect(card(page)).toBeVisible();
  await allow('private_to_me');
  await expect(refused).toHaveCount(2);
});

test('a record that the member completes behind one figure counts in the others too', async ({
  page,
  signIn,
}) => {
  await signIn(page);
  await openDashboard(page);
  const budget = page.getByRole('button', { name: /^Budget of Open Projects: / });
  // The completed project accounts for the difference to the later amount: 533,000 less 499,500 is
  // 33,500.
  await expect(budget).toHaveText('$533,000');
  await card(page).click();
  const form = recordForm(page);
  await page.getByTestId('drill-in').getByText('Customer survey', { exact: true }).click();
  await form.fields.getByTestId('status-default-text').click();
  await page.getByText('Complete', { exact: true }).last().click();
  await form.save.click();
  await expect(form.fields).toHaveCount(0);
  // Recording starts once the form has closed, so it covers the return to the dashboard and what
  // follows.
  const asked: string[] = [];
  page.on('request', (request) => {
    if (request.url().includes(VALUES)) asked.push(request.postDataJSON().widget_id);
  });
  await page.goBack();
  await expect(budget).toHaveText('$499,500');
  await page.waitForLoadState('networkidle');
  // No widget may be calculated twice. With the requests a, b, a the set would hold only a and b,
  // and the comparison would fail.
  expect(asked).toEqual([...new Set(asked)]);
});

test('by keyboard, Escape leads from the records back to their figure', async ({ page, signIn }) => {
  await signIn(page);
  await openDashboard(page);
  await card(page).press('Enter');
  const records = page.getByRole('dialog', { name: 'Open Projects' });
  await expect(records).toBeFocused();
  // First out of the search.
  await records.getByTestId('search-button').press('Enter');
  await expect(records.getByTestId('search-input')).toBeFocused();
  // The first Escape closes just the search and leaves the dialog open; the second closes the
  // dialog and must give the focus back to the card.
  await page.keyboard.press('Escape');
  await expect(records.getByTestId('search-input')).toHaveCount(0);
  await expect(records).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(records).toHaveCount(0);
  await expect(card(page)).toBeFocused();
});

test('a figure is empty until it is known, and one that fails leaves the others alone', async ({
  page,
  platform,
  signIn,
}) => {
  await signIn(page);
  // Exactly one request for a value is held back for 1.5 seconds and then fails. The delay gives
  // the test time to see the placeholder before the failure replaces it.
  await platform.control('next', { path: VALUES, delay: 1500, times: 1, status: 500 });
  await openDashboard(page);
  await expect(page.getByTestId('figure-placeholder')).toHaveCount(1);
  await expect(page.getByTestId('widget-failure')).toHaveCount(1);
  await expect(page.getByRole('alert')).toHaveCount(0);
  // Two digits show that another widget has received its value in spite of the failure.
  await expect(page.getByRole('progressbar').first()).toHaveAttribute('aria-valuenow', /\d\d/);

  // The failure was ordered for one request only, so this new attempt succeeds.
  await page.getByTestId('widget-failure').getByRole('button').click();
  await expect(card(page)).toBeVisible();
  await expect(page.getByTestId('widget-failure')).toHaveCount(0);
});
