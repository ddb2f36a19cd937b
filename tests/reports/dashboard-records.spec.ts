/*
 * Tests the lists of records on a dashboard and the drill-ins behind its figures: which records
 * they hold, how they follow changes, and whose settings apply. Most tests first call arrange,
 * which rebuilds the demo dashboard on the platform, and only then sign in, so that the page loads
 * the new arrangement. Colleagues then change records or widgets over a separate connection while
 * the page stays open. Row counts are read from the grid's own total, as rows out of view are not
 * in the page.
 */
import type { Locator, Page } from '@playwright/test';
import { TestMember } from '../../local-platform/test-controls/TestMember.ts';
import type { WidgetModel } from '../../src/model/reports/WidgetModel.ts';
import { expect, finishLoading, test } from '../fixtures';
import { recordForm } from '../records/helpers';
import { gridRows, openDashboard, openReportList, openSetting, workOn } from './helpers';

/**
 * Builds the filter parameter of a list with a single condition, in the form that arrange and
 * changeParams lay over the existing parameters.
 */
const where = (field: string, comparison: string, value: unknown) => ({
  filter_window: { new_filters: { operator: 'and', conditions: [{ field, comparison, value }] } },
});
/**
 * Gives the display options in full, because they replace the existing ones as a whole when they
 * are merged.
 */
const limitedTo = (limit: number, enabled = true) => ({
  display_options: {
    allow_inline_edit: true,
    allow_open_record: true,
    display_toolbar: true,
    records_limit: { enabled, limit },
  },
});
/**
 * The limit of 1 is switched off and must have no effect: a list that ignored the switch would
 * show one record.
 */
const withoutLimit = limitedTo(1, false);
/**
 * A fixed order by title makes it certain which record comes first, and which ones fall within a
 * limit.
 */
const byTitle = { sort_window: { sort: [{ field: 'title', direction: 'asc' }] } };

/**
 * Leaves the figure "Open Projects" and the filters of projects on the demo dashboard, and fills it with lists of
 * projects: by name, with what differs from the demo's list.
 */
async function arrange(url: string, lists: Record<string, object>) {
  const member = await TestMember.signedIn({ url });
  const { id } = await (await workOn(url, 'Projects')).getReport('Studio Dashboard');
  // Asks the platform at each call; the function that arrange returns relies on this to see what
  // was saved later.
  const load = (): Promise<WidgetModel[]> => member.get(`dashboard/widgets/?report=${id}`);
  const widgets = await load();
  // The demo's list serves as the template: each new list starts from its parameters and takes its
  // type.
  const list = widgets.find(({ widget_type: type }) => type === 'list-view-widget')!;
  const isKept = ({ name, widget_type: type }: WidgetModel) =>
    name === 'Open Projects' || (name === 'Projects' && type === 'filter-widget');
  // Only widgets on the same tab are used. The list itself is left out here because it is put in
  // front below.
  const others = widgets.filter((one) => one.tab === list.tab && one !== list && !isKept(one));

  const names = Object.keys(lists);
  // Widgets and names are paired by position. With two names, the demo's list becomes the first
  // and the next widget becomes the second, whatever its type was. The remaining ones have no name
  // and move to a tab "none". There must be at least as many widgets as names, as surplus names
  // would be dropped silently.
  for (const [index, { id: widgetId }] of [list, ...others].entries()) {
    const name = names[index];
    const params = name && { ...list.params, ...lists[name] };
    const changes = params
      ? { name, params, widget_type: list.widget_type, position_y: 100 + index }
      : { tab: 'none' };
    // Positions count up from 100, so the lists stand in the order of their names.
    await member.rest('PATCH', `dashboard/widgets/${widgetId}/`, changes);
  }
  return async (name: string) => (await load()).find((one) => one.name === name)!.params;
}

/**
 * Finds the box of a widget by its heading. The name must match exactly, as one name can be
 * contained in another.
 */
const widget = (page: Page, name: string) =>
  page
    .getByTestId('dashboard-list-container')
    .locator('> div > div')
    .filter({ has: page.getByRole('heading', { name, exact: true }) });
const drillIn = (page: Page) => page.getByTestId('drill-in');
/**
 * A row has the title of its record as its accessible name, so this does not depend on the columns
 * shown.
 */
const row = (list: Locator, title: string) => list.getByRole('row', { name: title, exact: true });

/** A grid renders only the rows in view; its first row has the titles of the columns. */
const expectCount = (list: Locator, count: number) =>
  expect(list.locator('[aria-rowcount]').first()).toHaveAttribute('aria-rowcount', String(count + 1));

test('a drill-in has the records that its figure counts, also after changes by others', async ({
  page,
  platform,
  signIn,
}) => {
  await arrange(platform.url, {});
  const colleague = await workOn(platform.url, 'Projects');
  await signIn(page);
  await openDashboard(page);
  const figure = widget(page, 'Open Projects').getByRole('button');
  await expect(figure).toHaveText('21');
  await figure.click();
  // With the row of titles, the grid reports 22 rows for 21 records.
  await expectCount(drillIn(page), 21);

  // The count follows whether a project is open: completing one gives 20, a new one 21, reopening
  // a completed one 22, and deleting an open one 21.
  await colleague.changeRecord('Annual report', { status: 'complete' });
  await expectCount(drillIn(page), 20);
  await colleague.addRecord({ title: 'Added by Priya', status: 'backlog' });
  await expectCount(drillIn(page), 21);
  await colleague.changeRecord('Celtic gold exhibition', { status: 'in_progress' });
  await expectCount(drillIn(page), 22);
  await colleague.deleteRecord('Mobile banking redesign');
  await expectCount(drillIn(page), 21);
  // A completed project must not count. The deletion after it gives the test a change to wait for:
  // 20 is right, while 21 would mean that the completed one had slipped in.
  await colleague.addRecord({ title: 'Done already', status: 'complete' });
  await colleague.deleteRecord('Added by Priya');
  await expectCount(drillIn(page), 20);

  await drillIn(page).getByTestId('navigation-back').click();
  await expect(figure).toHaveText('20');
});

test('a drill-in recovers from failures, and starts without the last search', async ({
  page,
  platform,
  signIn,
}) => {
  await arrange(platform.url, {});
  await signIn(page);
  await openDashboard(page);
  const figure = widget(page, 'Open Projects').getByRole('button');
  // Ordered just before the click, so that it meets the first load of the drill-in and not a
  // request of the dashboard.
  await platform.control('next', { path: 'records-for-report', status: 500 });
  await figure.click();
  await drillIn(page).getByText('Try again', { exact: true }).click();
  await expectCount(drillIn(page), 21);

  const member = await TestMember.signedIn(platform);
  const tables: { id: string; name: string }[] = await member.get('applications/');
  const application = tables.find(({ name }) => name === 'Projects')!.id;
  // The record is added through the platform's controls while the page is cut off. Once the
  // disturbance is cleared, the drill-in must catch up by itself, from 21 to 22.
  await platform.control('offline');
  const values = { title: 'Added while away', status: 'backlog' };
  await platform.control('change', { email: 'priya.raman@kavroplenx.test', application, values });
  await platform.control('clear');
  await expectCount(drillIn(page), 22);
  await expect(page.getByRole('alertdialog')).toHaveCount(0);

  await drillIn(page).getByTestId('search-button').click();
  await drillIn(page).getByTestId('search-input').fill('annual');
  await expectCount(drillIn(page), 1);
  await drillIn(page).getByTestId('navigation-back').click();
  await figure.click();
  // All 22 records are back, so the search for "annual", which left one, ended when the drill-in
  // closed.
  await expectCount(drillIn(page), 22);
  await expect(drillIn(page).getByTestId('search-input')).toHaveCount(0);

  await member.rest('DELETE', `applications/${application}/`);
  await expect(drillIn(page).getByText('the requested content has been deleted')).toBeVisible();
  // The message is checked again after loading has finished, because a late answer could put the
  // old content back in its place.
  await finishLoading(page);
  await expect(drillIn(page).getByText('the requested content has been deleted')).toBeVisible();
  await expect(drillIn(page).getByTestId('add-new-record-icon')).toHaveCount(0);
});

test('lists, a drill-in and the table share their records, but none changes what another shows', async ({
  page,
  platform,
  signIn,
}) => {
  // Both lists draw on the same projects, one cut off after three by title and the other limited
  // to one status. Mixing up their records would show in one of the counts.
  await arrange(platform.url, {
    'First three': { ...limitedTo(3), ...byTitle },
    Backlog: where('status', 'is_any_of', ['backlog']),
  });
  const colleague = await workOn(platform.url, 'Projects');
  await signIn(page);
  await openDashboard(page);
  const first = widget(page, 'First three');
  const backlog = widget(page, 'Backlog');
  await expectCount(first, 3);
  await expect(gridRows(first).first()).toHaveAccessibleName('Accessibility review');
  await expectCount(backlog, 7);
  await widget(page, 'Open Projects').getByRole('button').click();
  // Opening the drill-in loads many more projects than either list has. The two counts after
  // closing it prove that these do not leak into the lists.
  await expectCount(drillIn(page), 21);
  await drillIn(page).getByTestId('navigation-back').click();
  await expectCount(first, 3);
  await expectCount(backlog, 7);

  // The next record takes the place of a deleted one.
  await colleague.deleteRecord('Accessibility review');
  await expect(row(first, 'Annual report')).toBeVisible();
  await expect(gridRows(first).first()).toHaveAccessibleName('Annual report');
  await expectCount(first, 3);

  // A new record stays in the list in which it was added, even though it is still without a status.
  await backlog.getByTestId('add-new-record-button').click();
  const form = recordForm(page);
  await form.typeInto('Project', 'recordtitlefield-modal-input', 'A new idea');
  await form.save.click();
  await expect(form.fields).toBeHidden();
  await expect(row(backlog, 'A new idea')).toHaveCount(1);

  // The new title moves the project from the front to the far end of the order, and so beyond the
  // limit of three. The next title moves up to the front.
  await row(first, 'Annual report').click();
  await form.typeInto('Project', 'recordtitlefield-modal-input', 'Zoo map');
  await form.save.click();
  await expect(form.fields).toBeHidden();
  await expect(gridRows(first).first()).toHaveAccessibleName('Appointment reminders');
  await expectCount(first, 3);

  await openReportList(page);
  await page.getByTestId('report-list').getByText('All Projects').click();
  // The table had 26 projects; one was deleted and one added, so the total is the same. It also
  // shows that the limits and filters of the lists do not apply here.
  await expectCount(page.locator('body'), 26);
});

test('members who are no administrators change the settings of a list for themselves', async ({
  page,
  platform,
  signIn,
}) => {
  const getParams = await arrange(platform.url, {
    Backlog: { ...where('status', 'is_any_of', ['backlog']), ...withoutLimit },
    Everything: withoutLimit,
  });
  // The list as saved for everybody, for the comparison after the member has set a filter.
  const saved = await getParams('Backlog');
  const colleague = await workOn(platform.url, 'Projects');
  // Raises the backlog from 7 to 8, and gives the new filter by priority a record without any
  // value to leave out.
  await colleague.addRecord({ title: 'Without priority', status: 'backlog', priority: null });
  await signIn(page, 'marcus.okafor@kavroplenx.test');
  await openDashboard(page);
  const list = widget(page, 'Backlog');
  await expectCount(list, 8);

  await list.getByTestId('header-settings-button').click();
  const settings = page.getByTestId('Settings list');
  await settings.getByText('Filter', { exact: true }).click();
  const done = page.getByTestId('right-button-wrapper').last();
  await page.getByTestId('select-item').last().click();
  await page.getByText('Priority', { exact: true }).last().click();
  await done.click();
  await page.getByTestId('value-button').last().click();
  await page.getByText('High', { exact: true }).last().click();
  await done.click();
  await done.click();
  await settings.waitFor();
  // Instead of only those that were there before, all records of the new filter are loaded then.
  await platform.control('next', { path: 'report-switch', status: 500 });
  await done.click();
  await page.getByRole('alertdialog').getByRole('button').first().click();
  // The values arrive in two forms, which the cast spells out: the priority as a plain text, the
  // status as an object with a value. Either can be null.
  const records = (await colleague.getRecords()) as unknown as {
    priority: string | null;
    status: { value: string } | null;
  }[];
  // Counts high priority across all statuses, because the member's filter replaces the one for the
  // backlog and does not add to it.
  await expectCount(list, records.filter(({ priority }) => priority === 'high').length);
  await expectCount(widget(page, 'Everything'), records.length);
  // The platform still has the author's parameters, so the member's filter was kept apart from
  // them.
  expect(await getParams('Backlog')).toEqual(saved);

  // An author changes the lists, but not what members have set for themselves.
  const withStatus = (...values: string[]) =>
    records.filter(({ status }) => status && values.includes(status.value)).length;
  // Two rounds with different statuses make sure that "Everything" follows the author each time,
  // and not just once, while the member's list keeps its count.
  for (const statuses of [['complete'], ['backlog']]) {
    for (const name of ['Everything', 'Backlog']) {
      const changed = await colleague.getWidget('Studio Dashboard', name);
      await changed.changeParams({ ...where('status', 'is_any_of', statuses), ...byTitle });
    }
    await platform.control('cut-sockets');
    await expectCount(widget(page, 'Everything'), withStatus(...statuses));
    await expectCount(list, records.filter(({ priority }) => priority === 'high').length);
  }
});

test('a drill-in shows the values of the fields that are added to it', async ({ page, signIn }) => {
  await page.setViewportSize({ width: 1180, height: 820 });
  await signIn(page);
  await openDashboard(page);
  // The records that the solution has opened with are complete.
  await page.reload();
  await widget(page, 'Open Projects').getByRole('button').click();
  await expect(drillIn(page).getByText('Spring furniture catalogue')).toBeVisible();
  await openSetting(page, 'Fields to Display');
  await page.getByText('Priority', { exact: true }).last().click();
  await page.getByTestId('right-button-wrapper').last().click();
  // Two steps have to be confirmed: first the choice of fields, then the settings. The settings
  // must be back in view, or the last button could still be that of the dialog on top.
  await page.getByTestId('Settings list').waitFor();
  await page.getByTestId('right-button-wrapper').last().click();
  // The text comes from the added field. It appears only if the values are fetched too, and not
  // just a new column.
  await expect(drillIn(page).getByText('Urgent').first()).toBeVisible();
});

test('a drill-in can be grouped by a field that it does not show', async ({ page, signIn }) => {
  await signIn(page);
  await openDashboard(page);
  // After a reload the page has the projects as the drill-in loads them, without fields that it
  // does not show, such as the priority.
  await page.reload();
  await widget(page, 'Open Projects').getByRole('button').click();
  await drillIn(page).getByText('Spring furniture catalogue').waitFor();
  await openSetting(page, 'Group');
  await page.getByTestId('sort-field-button').click();
  const fields = page.getByTestId('change-field-modal');
  await fields.getByRole('radio', { name: 'Priority', exact: true }).click();
  await fields.getByTestId('right-button-wrapper').click();
  // The chooser has to be gone before the next click, as the last matching button could otherwise
  // be its own.
  await fields.waitFor({ state: 'detached' });
  await page.getByTestId('right-button-wrapper').last().click();
  await page.getByTestId('Settings list').waitFor();
  await page.getByTestId('right-button-wrapper').last().click();
  // The heading must carry a real priority. Grouping by a value that was never loaded would leave
  // the group without one of these labels.
  await expect(drillIn(page).getByTestId('grid-group').first()).toContainText(/Urgent|High|Normal|Low/);
});

test('filter widgets narrow a limited list for this member, but its saved filter stays', async ({
  page,
  platform,
  signIn,
}) => {
  const getParams = await arrange(platform.url, { 'First three': { ...limitedTo(3), ...byTitle } });
  await signIn(page);
  await openDashboard(page);
  const first = widget(page, 'First three');
  await expectCount(first, 3);
  // Read before the member chooses anything, so that it can show later whether the choice was
  // saved by mistake.
  const saved = await getParams('First three');

  await page.getByTestId('filter-widget-field').filter({ hasText: 'Status' }).click();
  const chooser = page.getByTestId('select-input-modal');
  await chooser.getByRole('checkbox', { name: 'Complete' }).click();
  await chooser.getByTestId('right-button-wrapper').click();
  // The filter applies before the limit. The list has the first three completed projects, and not
  // those among the previous three that happen to be complete.
  await expect(gridRows(first).first()).toHaveAccessibleName('Booking flow for Terraza Madrid');
  await expectCount(first, 3);

  // An administrator's settings are saved for everybody.
  await first.getByTestId('header-settings-button').click();
  const settings = page.getByTestId('Settings list');
  await expect(settings.getByText('View', { exact: true })).toHaveCount(0);
  await settings.getByText('Sort', { exact: true }).click();
  await page.getByRole('radio', { name: 'Z → A' }).click();
  await page.getByTestId('right-button-wrapper').last().click();
  await settings.waitFor();
  await page.getByTestId('right-button-wrapper').last().click();
  // The last completed project by title is now first, so the new order works together with the
  // choice in the tile, which still applies.
  await expect(gridRows(first).first()).toHaveAccessibleName('Solar calculator');
  await expectCount(first, 3);
  // Read from the platform again: the descending order is saved for everybody, while the filter is
  // the same as before the choice.
  const { filter, sort_window } = await getParams('First three');
  expect(sort_window).toMatchObject({ sort: [{ field: 'title', direction: 'desc' }] });
  expect(filter).toEqual(saved.filter);
});
