/*
 * Tests the filter widgets of the demo dashboard: a member chooses values in a tile, and the
 * connected charts, figures and lists of records narrow down. The page plays the member, while
 * openAuthor gives a second connection that reads and changes widgets, fields and records on the
 * platform. Nearly every check pairs the text of a tile with the legend of the chart "Projects by
 * Status", because the tile shows what is chosen and the legend shows what really counts.
 */
import type { Page } from '@playwright/test';
import { TestMember } from '../../local-platform/test-controls/TestMember.ts';
import { expect, openSolution, test } from '../fixtures.ts';
import { openReportList, openSetting, workOn } from './helpers.ts';

/**
 * Describes one group within the filter of a request, as far as the tests read it.
 */
interface Filter {
  conditions: { field: string }[];
}

interface Widget {
  id: string;
  name: string;
  widget_type: string;
  /**
   * The index signature lets further parameters pass through, so that a change can send back those
   * that the tests do not know.
   */
  params: { connected_widgets?: string[]; filter?: unknown; [name: string]: unknown };
}

// A tall screen: it shows all of these widgets.
test.use({ viewport: { width: 1180, height: 2000 } });

async function openDashboard(page: Page) {
  await openSolution(page);
  await openReportList(page);
  await page.getByText('Studio Dashboard').last().click();
  // The tile is the sign that the filter widgets have been drawn and can be used.
  await tile(page, 'Status').waitFor();
}

/**
 * Compares only a part of the text, so the tile is found both as "Status" and as "Status Is2".
 * With several tiles of the same field, the first one counts.
 */
const tile = (page: Page, name: string) =>
  page.getByTestId('filter-widget-field').filter({ hasText: name }).first();
/** The statuses in the chart "Projects by Status". */
const legend = (page: Page) => page.getByTestId('chart-footer').first();
const total = (page: Page) => page.getByTestId('chart-header').first();
/**
 * Each kind of field has a chooser of its own. The pattern covers choices, users and linked
 * records, so the helpers work for all three.
 */
const chooser = (page: Page) => page.getByTestId(/^(select-input|user-input|linked-records-fields)-modal$/);
const confirm = (page: Page) => chooser(page).getByTestId('right-button-wrapper').click();

/**
 * Opens the chooser and clicks the given boxes, but leaves it open: the caller confirms or
 * cancels. A click toggles, so naming a value that is already chosen removes it.
 */
async function select(page: Page, name: string, ...values: string[]) {
  await tile(page, name).click();
  for (const value of values) await chooser(page).getByRole('checkbox', { name: value }).click();
}

/** The colleague who has built the dashboard. */
async function openAuthor(url: string) {
  const member = await TestMember.signedIn({ url });
  const applications: { id: string; name: string }[] = await member.get('applications/');
  const projects = applications.find(({ name }) => name === 'Projects')!;
  const reports: { id: string; label: string }[] = await member.get(`reports/?application=${projects.id}`);
  const dashboard = reports.find(({ label }) => label === 'Studio Dashboard')!;
  return {
    member,
    projects,
    // Loads the widgets again at every call, so the result has the parameters as they are saved
    // now. The type is compared too, because a name alone need not be unique.
    async getWidget(name: string, type: string) {
      const widgets: Widget[] = await member.get(`dashboard/widgets/?report=${dashboard.id}`);
      return widgets.find((item) => item.name === name && item.widget_type === type)!;
    },
    // Sends the complete parameters, with the changes laid over them one level deep. A widget
    // object that was read earlier therefore writes its old values back, and a nested object in
    // the changes replaces the old one as a whole.
    changeParams: ({ id, params }: Widget, changes: object) =>
      member.rest('PATCH', `dashboard/widgets/${id}/`, { id, params: { ...params, ...changes } }),
  };
}

test('choices narrow the connected widgets, Cancel keeps them, Clear removes them', async ({
  page,
  platform,
  signIn,
}) => {
  const { getWidget, changeParams } = await openAuthor(platform.url);
  const filter = await getWidget('Projects', 'filter-widget');
  const presets = filter.params.dynamic_presets as object[];
  // A tile that compares with a single choice takes several all the same.
  await changeParams(filter, { dynamic_presets: presets.map((preset) => ({ ...preset, comparison: 'is' })) });
  await signIn(page);
  await openDashboard(page);
  await expect(legend(page)).toContainText('Backlog');

  await select(page, 'Status', 'In Process', 'Complete');
  await confirm(page);
  // Several choices appear as their number, a single one as its label: "Is2" here, "IsIn Process"
  // further down.
  await expect(tile(page, 'Status')).toHaveText('Status Is2');
  await expect(legend(page)).not.toContainText('Backlog');

  // This click takes "Complete" out of the choice. After Cancel it must be checked again when the
  // chooser is opened anew.
  await select(page, 'Status', 'Complete');
  await chooser(page).getByText('Cancel').click();
  await expect(tile(page, 'Status')).toHaveText('Status Is2');
  await tile(page, 'Status').click();
  await expect(chooser(page).getByRole('checkbox', { name: 'Complete' })).toBeChecked();
  await chooser(page).getByRole('checkbox', { name: 'Complete' }).click();
  await confirm(page);
  await expect(tile(page, 'Status')).toHaveText('Status IsIn Process');
  await expect(legend(page)).toHaveText('In Process');

  await page.getByTestId('filter-widget-clear').first().click();
  await expect(tile(page, 'Status')).toHaveText('Status');
  await expect(legend(page)).toContainText('Backlog');
});

test('the filters of a duplicated dashboard narrow its own widgets', async ({ page, platform, signIn }) => {
  await signIn(page);
  await openDashboard(page);
  await openReportList(page);
  await page.getByRole('button', { name: 'View Menu: Studio Dashboard' }).last().click();
  await page.getByTestId('duplicate-report').click();
  const copy = page.getByTestId('duplicate-report-modal').getByTestId('right-button-wrapper');
  // Copying the widgets fails once. The dialog for the copy has to survive that, as the same
  // button is clicked again after the message is closed.
  await platform.control('next', { path: 'duplicate-widgets', status: 500 });
  await copy.click();
  await page.getByRole('alertdialog').getByRole('button').click();
  await copy.click();
  await page.getByTestId('report-Studio Dashboard Copy').last().click();
  await expect(page.getByTestId('grid-report-dropdown')).toContainText('Studio Dashboard Copy');

  await expect(legend(page)).toContainText('Backlog');
  // The legend belongs to the copy. It would stay as it is if the copied filter were still
  // connected to the widgets of the original dashboard.
  await select(page, 'Status', 'Complete');
  await confirm(page);
  await expect(legend(page)).toHaveText('Complete');
});

test('two filter widgets narrow a chart together', async ({ page, platform, signIn }) => {
  const { member, getWidget, changeParams } = await openAuthor(platform.url);
  const chart = await getWidget('Projects by Status', 'chart-widget');
  const first = await getWidget('Projects', 'filter-widget');
  const [status, priority] = first.params.dynamic_presets as object[];
  // Another tile of the same field, with other choices, must not take back what is chosen in the first.
  const other = { ...status, id: 'other', allowed_selections: ['backlog'] };
  await changeParams(first, { dynamic_presets: [status, other] });
  const second = await getWidget('Tasks', 'filter-widget');
  const changes = { dynamic_presets: [priority], connected_widgets: [chart.id] };
  // The filter widget for tasks takes over the parameters of the one for projects, but has only
  // the tile for priority and is connected to the chart alone. Both widgets now act on the same
  // chart.
  await changeParams(second, { ...first.params, ...changes });
  // Moves the second filter widget to the top, which decides whose Clear button comes first below.
  await member.rest('PATCH', `dashboard/widgets/${second.id}/`, { position_y: 0 });

  await signIn(page);
  await openDashboard(page);
  // Starts before the choices are made and passes over requests without a nested group, so that it
  // can catch the one in which both widgets take part.
  const asked = page.waitForRequest(
    (request) => request.url().includes('get-widget-value') && request.postData()!.includes('is_group'),
  );
  await select(page, 'Status', 'In Process', 'Complete');
  await confirm(page);
  await select(page, 'Priority', 'High');
  await confirm(page);
  await expect(tile(page, 'Status')).toHaveText('Status Is2');
  const { filter } = (await asked).postDataJSON().widget_params;
  // Each filter widget contributes one group of its own. The second tile for the status, in which
  // nothing is chosen, must not add a condition.
  expect(filter.conditions.map((group: Filter) => group.conditions.map(({ field }) => field))).toEqual([
    ['status'],
    ['priority'],
  ]);
  // Only the priority goes, since the first Clear button belongs to the widget that was moved up.
  // The choice of two statuses in the other widget remains.
  await page.getByTestId('filter-widget-clear').first().click();
  await expect(tile(page, 'Priority')).toHaveText('Priority');
  await expect(legend(page)).toHaveText('In ProcessComplete');
});

test('an administrator who sorts the records behind a figure changes nothing else in the widget', async ({
  page,
  platform,
  signIn,
}) => {
  const { getWidget, changeParams } = await openAuthor(platform.url);
  // Keeps the parameters from before the visit, to compare them with what is saved at the end.
  const before = await getWidget('Budget Booked This Year', 'progress-widget');
  await signIn(page);
  await openDashboard(page);
  await select(page, 'Status', 'Complete');
  await confirm(page);
  await expect(legend(page)).toHaveText('Complete');
  await page.getByRole('button', { name: '$' }).last().click();
  await expect(page.getByTestId('drill-in').getByTestId('grid-row')).toHaveCount(5);

  // The goal changes on the platform while the member's page already has the old one. Saving the
  // sort order must not bring the old goal back.
  await changeParams(before, { goal: '900000' });
  await openSetting(page, 'Sort');
  await page.getByTestId('Add sort.add-button').click();
  await page.getByTestId('right-button-wrapper').last().click();
  const getSaved = async () => (await getWidget(before.name, before.widget_type)).params;
  // Saving takes a moment after the click, so the platform is asked repeatedly until the sort
  // order has arrived.
  await expect.poll(async () => JSON.stringify(await getSaved())).toContain('"sort":[{');
  const { drill_in: drillIn, ...saved } = await getSaved();
  // The old drill-in is put in place of the new one, which takes it out of the comparison.
  // Everything else must equal the state before, except for the goal.
  expect({ ...saved, drill_in: before.params.drill_in }).toEqual({ ...before.params, goal: '900000' });
  // The status chosen in the tile narrows what this member sees, and must not end up in the
  // settings saved for the widget.
  expect(JSON.stringify(drillIn)).not.toContain('complete');
});

test('choices, fields and tiles that a colleague deletes or offers no more do not filter', async ({
  page,
  platform,
  signIn,
}) => {
  const { member, projects, getWidget, changeParams } = await openAuthor(platform.url);
  // Makes the figure count completed projects only: 5 at first. Once that choice is deleted, the
  // condition has no value left and no longer filters, so the figure rises to 26.
  const complete = { field: 'status', comparison: 'is_any_of', value: ['complete'] };
  await changeParams(await getWidget('Open Projects', 'summary-card-widget'), {
    filter: { operator: 'and', fields: [complete] },
  });
  await signIn(page);
  await openDashboard(page);
  await expect(page.getByRole('button', { name: 'Open Projects: 5' })).toBeVisible();
  await select(page, 'Status', 'Complete');
  await confirm(page);
  await expect(legend(page)).toHaveText('Complete');

  const { structure } = await member.get(`applications/${projects.id}/`);
  const status = structure.find((field: { slug: string }) => field.slug === 'status');
  // The whole field is sent back without this one choice; its other settings stay as they were.
  const choices = status.params.choices.filter((choice: { label: string }) => choice.label !== 'Complete');
  await member.rest('PUT', `applications/${projects.id}/change_field/`, {
    ...status,
    params: { ...status.params, choices },
  });
  await expect(tile(page, 'Status')).toHaveText('Status');
  await expect(legend(page)).toContainText('Backlog');
  await expect(page.getByRole('button', { name: 'Open Projects: 26' })).toBeVisible();

  await select(page, 'Priority', 'High');
  await confirm(page);
  await expect(tile(page, 'Priority')).toHaveText('Priority IsHigh');
  // Read before the field is deleted, since the check afterwards is only that the total has moved
  // away from this text.
  const filtered = await total(page).textContent();
  await member.rest('POST', `applications/${projects.id}/delete_field/`, { slug: 'priority' });
  await expect(tile(page, 'Priority')).toHaveCount(0);
  await expect(total(page)).not.toHaveText(filtered!);

  await select(page, 'Status', 'In Process');
  await confirm(page);
  await expect(legend(page)).toHaveText('In Process');
  const filter = await getWidget('Projects', 'filter-widget');
  const presets = filter.params.dynamic_presets as { field: string }[];
  // "In Process" still exists as a choice of the field, but the tile no longer offers it. What the
  // member has chosen must then stop filtering as well.
  await changeParams(filter, {
    dynamic_presets: presets.map((preset) => ({ ...preset, allowed_selections: ['backlog'] })),
  });
  await platform.control('cut-sockets');
  // The longer limit leaves time for the page to connect again, after which it must know the
  // changed widget.
  await expect(tile(page, 'Status')).toHaveText('Status', { timeout: 15_000 });
  await expect(legend(page)).toContainText('Backlog');

  await select(page, 'Status', 'Backlog');
  await confirm(page);
  await expect(legend(page)).toHaveText('Backlog');
  // These presets were read before the offer was limited, so the remaining tiles get their full
  // offer back and only the one for the status disappears.
  await changeParams(filter, { dynamic_presets: presets.filter(({ field }) => field !== 'status') });
  await platform.control('cut-sockets');
  await expect(tile(page, 'Status')).toHaveCount(0, { timeout: 15_000 });
  await expect(legend(page)).toContainText('In Process');
});

test('linked records load when they are first needed, and again after a failure', async ({
  page,
  platform,
  signIn,
}) => {
  // Counts from before the sign-in, so that the zero below also covers the loading of the
  // dashboard.
  let requests = 0;
  page.on('request', (request) => {
    if (request.url().includes('records/list/?offset=0&limit=0&fields=id&fields=application_id')) requests++;
  });
  await signIn(page);
  await openDashboard(page);
  await expect(legend(page)).toContainText('Backlog');
  expect(requests).toBe(0);
  await platform.control('next', {
    path: 'records/list/?offset=0&limit=0&fields=id&fields=application_id',
    status: 500,
  });
  await tile(page, 'Client').click();
  await expect(chooser(page)).toContainText('Try again');
  await chooser(page).getByText('Cancel').click();
  await select(page, 'Client', 'Olive & Thyme');
  await confirm(page);
  await expect(tile(page, 'Client')).toContainText('Olive & Thyme');
  // One request failed and one succeeded. Opening the chooser for the second time asked again
  // without a click on "Try again".
  expect(requests).toBe(2);
  await expect(page.getByRole('alertdialog')).toHaveCount(0);

  const clients = await workOn(platform.url, 'Clients');
  await clients.addRecord({ title: 'Riverside Books' });
  // "Olive & Thyme" is still chosen and the new client joins it, which makes two.
  await select(page, 'Client', 'Riverside Books');
  await confirm(page);
  await expect(tile(page, 'Client')).toHaveText('Client Is2');
  await clients.deleteRecord('Riverside Books');
  // The chooser is opened after the deletion. Of the two choices, only the client that still
  // exists may remain in the tile.
  await tile(page, 'Client').click();
  await expect(tile(page, 'Client')).toHaveText('Client IsOlive & Thyme');
});
