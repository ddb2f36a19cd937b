/*
 * Tests the map of a report with its markers, clusters, record panel, list and settings, then a
 * map without a chosen field, a map in a dashboard, and one with 10,000 records. A second member
 * changes records, reports or fields through the API while the page is open, and the map has to
 * follow. Because the map moves by itself after loading and after changes, fixed pauses come
 * before clicks and measurements that need it to stand still. Whether the footer strip is in view
 * serves as a sign that the panel is closed.
 */
import type { Page } from '@playwright/test';
import { expect, test } from '../fixtures.ts';
import { findTable } from '../records/helpers.ts';
import { openDashboard, openReportList, openSetting, openTable, workOn } from './helpers.ts';

const markers = (page: Page) => page.getByTestId('map-marker');
const clusters = (page: Page) => page.getByTestId('map-cluster');
/**
 * Combines both conditions on the same element, so a button elsewhere with the same name is not
 * taken for a marker.
 */
const marker = (page: Page, name: string) => markers(page).and(page.getByRole('button', { name }));
const strip = (page: Page) => page.getByTestId('footer-application').first();

async function openMap(page: Page, table: string, report: string) {
  await openTable(page, table);
  await openReportList(page);
  await page.getByText(report, { exact: true }).click();
  await page.getByTestId('map-view').waitFor();
  await page.waitForTimeout(1000); // The map moves to the records after half a second.
  // Needs a report whose records form at least one cluster at the first zoom; with single markers
  // alone this would time out.
  await clusters(page).first().waitFor();
}

test.describe('the map of clients', () => {
  test.beforeEach(async ({ page, signIn }) => {
    await signIn(page);
    await openMap(page, 'Clients', 'Client Map');
  });

  test('clusters open, and a marker leads to its record', async ({ page }) => {
    // A cluster shows its number of records as text, and a marker stands for one record. Clusters
    // of 12 and 5 with 3 single markers would give 3 + 12 + 5 = 20.
    const countRecords = async () => {
      const counts = await clusters(page).allTextContents();
      return counts.reduce((sum, count) => sum + Number(count), await markers(page).count());
    };
    expect(await countRecords()).toBe(20);
    const singles = await markers(page).count();
    await clusters(page).first().click();
    // Opening a cluster takes a moment, so the count is polled until more single markers are there
    // than before.
    await expect.poll(() => markers(page).count()).toBeGreaterThan(singles);

    const first = markers(page).first();
    const title = (await first.getAttribute('aria-label'))!;
    await first.click();
    await expect(first).toHaveAttribute('aria-pressed', 'true');
    await expect(page.getByTestId('preview-title')).toHaveText(title);
    await expect(strip(page)).not.toBeInViewport();
    await expect(page.getByTestId('add-new-record-icon')).toHaveCount(0);
    await page.getByTestId('preview-title-button').click();
    await expect(page.getByTestId('record-title')).toContainText(title);
  });

  test('a changed address moves the marker and the open panel; a deleted record closes it', async ({
    page,
    platform,
  }) => {
    const colleague = await workOn(platform.url, 'Clients');
    const client = marker(page, 'Northern Light');
    await colleague.addRecord({ title: 'Northern Light', address: at('Cape Town', -33.9, 18.4) });
    await expect(client).toBeVisible();
    // The map moves to include the new record; a click before it has settled could miss the
    // marker.
    await page.waitForTimeout(1000);
    await client.click();
    const panel = page.getByTestId('preview-record-container');
    await expect(panel).toContainText('Cape Town');
    // The position measured next is compared with a later one, so the map must have stopped after
    // the click.
    await page.waitForTimeout(500);
    const before = (await client.boundingBox())!;
    await colleague.changeRecord('Northern Light', { address: at('Buenos Aires', -34.6, -58.4) });
    await expect(panel).toContainText('Buenos Aires');
    // The longitude falls from 18.4 to -58.4, so the marker has to end up further left. The margin
    // of 20 pixels rules out a mere rounding difference.
    expect((await client.boundingBox())!.x).toBeLessThan(before.x - 20);

    // Without an address the record has no place on the map, so its panel closes although the
    // record still exists.
    await colleague.changeRecord('Northern Light', { address: null });
    await expect(panel).toHaveCount(0);
    // Puts the record back on the map, so that its panel can be opened once more and deletion be
    // tested separately.
    await colleague.changeRecord('Northern Light', { address: at('Buenos Aires', -34.6, -58.4) });
    await client.click();
    await panel.waitFor();
    await colleague.deleteRecord('Northern Light');
    await expect(panel).toHaveCount(0);
    await expect(strip(page)).toBeInViewport();
  });

  test('records at the same address open from a list', async ({ page, platform }) => {
    const colleague = await workOn(platform.url, 'Clients');
    // Both get identical coordinates, so no zoom level can separate them and the cluster has to
    // offer a list.
    for (const title of ['Northern Light', 'Southern Cross'])
      await colleague.addRecord({ title, address: at('Cape Town', -33.9, 18.4) });
    // The anchors keep out counts such as 12 or 20, which also contain a 2.
    const cluster = clusters(page).filter({ hasText: /^2$/ }).last();
    await expect(cluster).toBeVisible();
    await page.waitForTimeout(1000); // The map moves to the new records.
    await cluster.click();
    const cards = page.getByTestId('map-record-view');
    await expect(cards).toHaveCount(2);
    await cards.filter({ hasText: 'Southern Cross' }).getByTestId('map-open-button').click();
    await expect(page.getByTestId('preview-title')).toHaveText('Southern Cross');

    // An address without coordinates is not on the map: the panel must not go on showing another record.
    await colleague.changeRecord('Vela Sailing Club', { address: { location_city: 'Bonn' } });
    await page.getByTestId('header-report-listing').click();
    await cards.filter({ hasText: 'Bonn' }).getByTestId('map-open-button').click();
    await expect(page.getByTestId('preview-title')).toHaveCount(0);
  });

  test('the list leads to the record, and back to its place', async ({ page }) => {
    await page.getByTestId('header-report-listing').click();
    const card = page.getByTestId('map-record-view').filter({ hasText: 'Lumen Bikes' });
    await expect(card).toContainText('Götgatan 31, Stockholm');
    await card.getByTestId('map-open-button').click();
    await expect(page.getByTestId('recordlist-container')).toHaveCount(0);
    await expect(page.getByTestId('preview-title')).toHaveText('Lumen Bikes');
    await expect(marker(page, 'Lumen Bikes')).toHaveAttribute('aria-pressed', 'true');
    // A point near the upper edge of the map: pressing an empty place closes the panel.
    await page.getByTestId('map-view').click({ position: { x: 300, y: 20 } });
    await expect(page.getByTestId('preview-title')).toHaveCount(0);
    await expect(strip(page)).toBeInViewport();
  });

  test('a place of the map has a panel too, unless something else is pressed meanwhile', async ({
    page,
    platform,
  }) => {
    const map = page.getByTestId('map-view');
    await page.getByTestId('header-report-listing').click();
    const card = page.getByTestId('map-record-view').filter({ hasText: 'Lumen Bikes' });
    await card.getByTestId('map-open-button').click();
    // Asks the page to do without animations, so that short pauses are enough between the zoom
    // steps below.
    await page.emulateMedia({ reducedMotion: 'reduce' });
    // Each press on the marker moves it to the middle again.
    for (let zoom = 1; zoom < 12; zoom++) {
      await marker(page, 'Lumen Bikes').click();
      await page.waitForTimeout(50);
      await map.press('+');
    }

    const place = page.getByTestId('map-place').filter({ hasText: 'Stadshuset' });
    // Holds back the details for 700 ms, so that the press on the map below comes while they are
    // still loading.
    await platform.control('next', { path: 'places/details', delay: 700 });
    await place.click();
    // The panel of the record closes at once, without waiting for the details of the place.
    await expect(page.getByTestId('preview-title')).toHaveCount(0);
    await map.click({ position: { x: 300, y: 20 } });
    await expect(strip(page)).toBeInViewport();
    // Longer than the delay, so the late details have arrived and would have opened the panel if
    // they were still used.
    await page.waitForTimeout(1000);
    await expect(page.getByTestId('poi-address')).toHaveCount(0);

    // The delay applied to one request, so this time the details come without it and nothing
    // interrupts them.
    await place.click();
    await expect(page.getByTestId('poi-address')).toContainText('Hantverkargatan 1');
    await expect(strip(page)).not.toBeInViewport();
  });

  test('marks what the search finds, and keeps the other markers', async ({ page }) => {
    // Clusters and markers are added up before and after the search: a match is marked, but
    // nothing is filtered out.
    const count = (await clusters(page).count()) + (await markers(page).count());
    await page.getByTestId('solution-find-container').click();
    await page.getByTestId('search-input').fill('stockholm');
    await expect(page.getByTestId('map-find-match')).toHaveCount(1);
    expect((await clusters(page).count()) + (await markers(page).count())).toBe(count);
  });

  test('settings apply at once, are saved only if something has changed, and go back if that fails', async ({
    page,
    platform,
  }) => {
    const colleague = await workOn(platform.url, 'Clients');
    // Collects the body of each finished PATCH to a report, which shows both how often the page
    // saves and when.
    const saves: string[] = [];
    page.on('requestfinished', (request) => {
      if (request.method() === 'PATCH' && request.url().includes('/reports/'))
        saves.push(request.postData()!);
    });
    const openSettings = () => page.getByTestId('map-settings-button').click();
    const close = () => page.getByTestId('ModalHeaderClose').click();
    await openSettings();
    await expect(page.getByRole('radio', { name: 'Roadmap' })).toBeChecked();
    // Closes without a change. A save caused by this would show up in the list that is expected to
    // be empty further down.
    await close();
    await openSettings();
    await page.getByRole('radio', { name: 'Retro' }).click();
    // Unsaved changes have to make the browser ask before it leaves the page. The listener is set
    // up first.
    const question = page.waitForEvent('dialog');
    // Not awaited, because the reload is held up by the dialog that the next line answers.
    void page.evaluate(() => location.reload());
    // Dismissing means staying, so the edits made so far are kept and the test goes on with them.
    await (await question).dismiss();
    await page.getByText('Marker Style & Color').click();
    await page.getByTestId('segment-circle').click();
    await page.getByTestId('back-button').last().click();
    // Cutting the connection makes the page load the reports again. The stored settings that
    // arrive must not overwrite the edits that are still open.
    const reloaded = page.waitForResponse(/reports\/\?application/);
    await platform.control('cut-sockets');
    await reloaded;
    await page.getByText('Display Elements').click();
    await page.getByText('Points of Interest').click();
    await page.getByRole('radio', { name: 'Off' }).click();
    await page.getByTestId('back-button').last().click();
    await page.getByText('Location Radius').click();
    await page.getByTestId('location-radius-switch').click();
    // A decimal comma has to be understood: "1,5" is stored as the number 1.5.
    await page.getByLabel('Distance').fill('1,5');
    await page.getByText('Miles').click();
    await page.getByTestId('kilometers').click();
    await expect(page.getByTestId('map-circle')).not.toHaveCount(0);
    await expect(page.getByTestId('map-marker-circle-icon')).not.toHaveCount(0);
    await page.getByTestId('back-button').last().click();
    // All the edits are visible on the map by now, yet nothing has been sent: saving waits until
    // the settings are closed.
    expect(saves).toEqual([]);
    await close();

    // One request carries all the changes together, and it may still be under way when the
    // settings close.
    await expect.poll(() => saves.length).toBe(1);
    const { settings } = (await colleague.getReport('Client Map')).map_state!;
    // The distance is kept as typed: "meters" holds 1.5 with the unit beside it, not 1500. Points
    // of interest are set per map type, so switching them off for "retro" leaves "roadmap" at 1.
    expect(settings).toMatchObject({
      mapTypeId: 'retro',
      locationMarker: { iconType: 'circle' },
      locationRadius: { enabled: true, meters: 1.5, measureUnit: 'kilometers' },
      displayElements: { retro: { poi: 0 }, roadmap: { poi: 1 } },
    });

    await openSettings();
    await page.getByRole('radio', { name: 'Silver' }).click();
    // The method is given so that a request that merely reads the reports does not use up the
    // error.
    await platform.control('next', { path: 'reports/', method: 'PATCH', status: 500 });
    await close();
    await page.getByRole('alertdialog').getByRole('button').click();
    await openSettings();
    // "Silver" could not be saved, so the choice returns to the last one that was, not to the
    // "Roadmap" of the beginning.
    await expect(page.getByRole('radio', { name: 'Retro' })).toBeChecked();
  });
});

test('a table shown as a map asks for the field with the locations', async ({ page, signIn }) => {
  await signIn(page);
  await openTable(page, 'Clients');
  await page.getByTestId('header-settings-button').click();
  await page.getByTestId('Settings list').getByText('Change View Type').click();
  await page.getByText('Map', { exact: true }).click();
  await expect(page.getByTestId('empty-map-view-description')).toContainText('the field you choose');
  await page.getByText('Select Field').click();
  await page.getByTestId('location-modal-container').getByText('Select Field').click();
  await page.getByRole('radio', { name: 'Address' }).click();
  // The field picker lies above the location editor, so the last button confirms the picker. Once
  // that has closed, the same locator finds the button of the editor.
  await page.getByTestId('right-button-wrapper').last().click();
  await expect(page.getByTestId('location-modal-container')).toContainText('Address');
  await page.getByTestId('right-button-wrapper').last().click();
  await expect(page.getByTestId('map-view')).toBeVisible();
});

test('a map keeps its field when the one chosen instead is no address any more', async ({
  page,
  platform,
  signIn,
}) => {
  const colleague = await workOn(platform.url, 'Clients');
  // A second address field, so that there is something to choose instead of the present one.
  await colleague.addField({ slug: 'billing', label: 'Billing', field_type: 'addressfield', params: {} });
  await signIn(page);
  await openMap(page, 'Clients', 'Client Map');
  await openSetting(page, 'Location');
  const editor = page.getByTestId('location-modal-container');
  await editor.getByText('Address').click();
  await page.getByRole('radio', { name: 'Billing' }).click();
  await page.getByTestId('right-button-wrapper').last().click();
  await expect(editor).toContainText('Billing');
  // The chosen field becomes plain text while the editor is open with an unsaved choice, which has
  // to fall back to the stored field.
  await (await findTable(platform.url, 'Clients')).changeField('billing', {}, 'textfield');
  await expect(editor).toContainText('Address');
  await page.getByTestId('right-button-wrapper').last().click();
  await expect(editor).toHaveCount(0);
  // Read from the platform, not the page, to make sure that the lost field was not saved.
  expect((await colleague.getSettings('Client Map')).locationByWindow?.selectedFieldSlug).toBe('address');
});

test('a list in a dashboard that is shown as a map finds the locations by itself', async ({
  page,
  platform,
  signIn,
}) => {
  const projects = await workOn(platform.url, 'Projects');
  // The type is given as well, so that a widget of another type with the same name is not picked.
  const list = await projects.getWidget('Studio Dashboard', 'Projects', 'list-view-widget');
  const { id: application } = await findTable(platform.url, 'Clients');
  const { fields_window } = (await list.getParams()) as { fields_window: object };
  // changeParams merges the top level only, so fields_window has to be spread here or its other
  // entries would be lost. No location field is named: the map has to find "address" among the
  // visible fields.
  await list.changeParams({
    application,
    fields_window: { ...fields_window, visible_fields: ['title', 'address'] },
    view_type: 'map',
  });
  // Widgets render when they come near the screen.
  await page.setViewportSize({ width: 1180, height: 4000 });
  await signIn(page);
  await openDashboard(page);
  // Depending on the zoom, records appear as clusters or as single markers; either will do.
  await expect(clusters(page).or(markers(page))).not.toHaveCount(0);
  await expect(page.getByTestId('empty-map-view-description')).toHaveCount(0);
});

test.describe('10,000 records', () => {
  // Placed inside this group, so the tests above keep the usual, smaller set of records.
  test.use({ seedRecords: 10_000 });

  test('are on the map within a second, in few clusters', async ({ page, signIn }) => {
    await signIn(page);
    await openTable(page, 'Large table');
    await openReportList(page);
    const loaded = page.waitForResponse(/records-for-report/);
    await page.getByText('Map of Records').click();
    // The time limit of the next line starts when the body is complete, so it measures the
    // clustering and drawing.
    await (await loaded).finished();
    await expect(clusters(page)).not.toHaveCount(0, { timeout: 1000 });
    await page.waitForTimeout(1000);
    expect(await clusters(page).count()).toBeLessThan(100);
  });
});

/**
 * Builds the value of an address field. Coordinates are passed as text: -33.9 becomes "-33.9".
 */
function at(city: string, latitude: number, longitude: number) {
  return {
    location_city: city,
    location_latitude: String(latitude),
    location_longitude: String(longitude),
  };
}
