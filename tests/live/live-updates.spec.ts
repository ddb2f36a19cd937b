/*
 * Checks that an open page follows changes made elsewhere without a reload. A colleague, who has
 * no page in most tests, writes to the platform through send, and the test then waits for the page
 * to show the result. Each change is awaited on the page before the next one that builds on it, so
 * that a missed update cannot hide behind a later one. Where a change could come before the page
 * listens, the test first waits for the subscription or for a loaded row. The locators at the top
 * are shared by the tests.
 */
import type { Page } from '@playwright/test';
import { chooseTable, closeExplanation, expect, test } from '../fixtures.ts';
import { findTable, recordForm } from '../records/helpers.ts';
import { gridRows, openReport } from '../reports/helpers.ts';
import { colleagueAt, onTop, watchSentFrames } from './helpers.ts';

const solutionItem = (page: Page, name: string) => page.getByTestId(`solution-item${name}`);
const strip = (page: Page) => page.getByTestId('footer-application');
/**
 * The text matches in part and in any case, so a title that is contained in another one finds both
 * rows.
 */
const row = (page: Page, title: string) => page.getByTestId('grid-row').filter({ hasText: title });
const column = (page: Page, label: string) => page.getByTestId(`grid-field-name${label}`);

/**
 * Starts from the list of solutions. The wait for a row makes sure that the table has loaded
 * before a colleague changes something in it.
 */
async function openProjects(page: Page) {
  await solutionItem(page, 'Client Projects').first().click();
  await expect(row(page, 'Annual report').first()).toBeVisible();
}

test('the list of solutions follows created, changed and deleted ones', async ({
  page,
  platform,
  signIn,
}) => {
  await signIn(page);
  const { send } = await colleagueAt(platform.url);
  const { id } = await send('POST', 'solutions/', { name: 'Harbour works' });
  await expect(solutionItem(page, 'Harbour works')).toBeVisible();
  await send('PATCH', `solutions/${id}/`, { name: 'Harbour plans' });
  await expect(solutionItem(page, 'Harbour plans')).toBeVisible();
  await expect(solutionItem(page, 'Harbour works')).toHaveCount(0);
  // A solution is deleted by a POST to its own action, whereas tables, records and views further
  // down go by DELETE.
  await send('POST', `solutions/${id}/mark_as_deleted/`);
  await expect(solutionItem(page, 'Harbour plans')).toHaveCount(0);
});

test('tables and records follow what a colleague does', async ({ page, platform, signIn }) => {
  await signIn(page);
  await openProjects(page);
  const { send, solution, table } = await colleagueAt(platform.url);
  const { id: solutionId } = await solution('Client Projects');
  const { id: newTable } = await send('POST', 'applications/', { solution: solutionId, name: 'Invoices' });
  await expect(strip(page).getByText('Invoices')).toBeVisible();
  await send('PATCH', `applications/${newTable}/`, { name: 'Bills' });
  await expect(strip(page).getByText('Bills')).toBeVisible();
  await send('DELETE', `applications/${newTable}/`);
  await expect(strip(page).getByText('Bills')).toHaveCount(0);

  const records = `applications/${(await table('Projects')).id}/records/`;
  const clients = `applications/${(await table('Clients')).id}/records/`;
  // The client is created after the page has loaded its table, so the grid must also find the
  // title of a linked record that it has not seen before.
  const { id: client } = await send('POST', clients, { title: 'Port authority' });
  const { id: record } = await send('POST', records, {
    title: 'Aaa harbour map',
    client: [client],
    ...onTop,
  });
  await expect(row(page, 'Aaa harbour map').first()).toBeVisible();
  await expect(page.getByText('Port authority').first()).toBeVisible();
  await send('PATCH', `${records}${record}/`, { title: 'Aaa harbour chart' });
  await expect(row(page, 'Aaa harbour chart').first()).toBeVisible();
  await expect(row(page, 'Aaa harbour map')).toHaveCount(0);
  await send('DELETE', `${records}${record}/`);
  await expect(row(page, 'Aaa harbour chart')).toHaveCount(0);

  // This is the table that the page shows. The member is told first, and pressing the button leads
  // to another table of the same solution.
  await send('DELETE', `applications/${(await table('Projects')).id}/`);
  await expect(page.getByRole('alertdialog')).toContainText('Projects is no longer available');
  await page.getByRole('alertdialog').getByRole('button').click();
  await expect(page.getByText('All Tasks')).toBeVisible();
  await expect(row(page, 'Draft the sitemap').first()).toBeVisible();
});

test('no row goes missing when records are added and deleted in the same moment', async ({
  page,
  platform,
  signIn,
}) => {
  await page.setViewportSize({ width: 390, height: 844 });
  const { send, solution } = await colleagueAt(platform.url);
  const { id: solutionId } = await solution('Client Projects');
  const { id: table } = await send('POST', 'applications/', { solution: solutionId, name: 'Berths' });
  const records = `applications/${table}/records/`;
  const ids: string[] = [];
  // Fills the queue of ids from which the loop below takes the oldest record in each round.
  for (let count = 0; count < 6; count += 1) {
    ids.push((await send('POST', records, { title: `Berth ${count}` })).id);
  }
  // Watching begins before the sign-in, so that frames sent while the app connects are seen too.
  const sent = watchSentFrames(page);
  await signIn(page);
  await solutionItem(page, 'Client Projects').first().click();
  await chooseTable(page, 'Berths');
  await expect(row(page, 'Berth 5').first()).toBeVisible();
  // Until the page has subscribed to the records of this table, a change could pass unnoticed and
  // the first round would fail for the wrong reason.
  await sent.subscribedTo(`application-${table}-record`);

  // Each round adds one record and deletes the oldest in parallel, so either change may reach the
  // page first. Round 6 adds "Berth 6" and deletes "Berth 0"; round 25 adds "Berth 25" and deletes
  // "Berth 19". Six records remain after each round, and the new row has to appear although
  // another one leaves at the same time.
  for (let count = 6; count < 26; count += 1) {
    const [added] = await Promise.all([
      send('POST', records, { title: `Berth ${count}` }),
      send('DELETE', `${records}${ids.shift()}/`),
    ]);
    // Added after both requests have ended. The shift above ran before that, so a round cannot
    // delete the record it creates.
    ids.push(added.id);
    await expect(row(page, `Berth ${count}`).first()).toBeVisible({ timeout: 2000 });
  }
});

test('fields and reports follow what a colleague does', async ({ page, platform, signIn }) => {
  await signIn(page);
  await openProjects(page);
  const { send, table } = await colleagueAt(platform.url);
  const { id: application } = await table('Projects');
  const path = `applications/${application}/`;
  const reports = await send<{ id: string; label: string; state: { fieldsWindow: object } }[]>(
    'GET',
    `reports/?application=${application}`,
  );
  const { id: report, state } = reports.find(({ label }) => label === 'All Projects')!;

  // The slug identifies the field in the later calls, and the label is what the column shows. That
  // is why the rename below keeps the slug.
  const field = { slug: 'sdepth00001', label: 'Depth', field_type: 'textfield', params: {} };
  await send('POST', `${path}add_field_at/`, { field });
  // The other settings of the window go back as they were read. Only the visible fields are
  // replaced, so "Depth" appears and "Status" disappears by one change of the view.
  await send('PATCH', `reports/${report}/`, {
    state: { fieldsWindow: { ...state.fieldsWindow, visibleFields: ['title', field.slug] } },
  });
  await expect(column(page, 'Depth')).toBeVisible();
  await expect(column(page, 'Status')).toHaveCount(0);
  await expect(row(page, 'Annual report').first()).toBeVisible();
  // The whole field is sent again with one value replaced, not just the new label.
  await send('PUT', `${path}change_field/`, { ...field, label: 'Draught' });
  await expect(column(page, 'Draught')).toBeVisible();
  await send('POST', `${path}delete_field/`, { slug: field.slug });
  await expect(column(page, 'Draught')).toHaveCount(0);

  await page.getByTestId('grid-report-dropdown').click();
  const entry = (label: string) => page.getByTestId(`report-${label}`);
  await expect(entry('By Status')).toBeVisible();
  // The list of views is open during these steps, so it must follow changes to views that are not
  // the one on the grid.
  const { id: added } = await send('POST', 'reports/', { application, label: 'Harbour view' });
  await expect(entry('Harbour view')).toBeVisible();
  await send('PATCH', `reports/${added}/`, { label: 'Sea view' });
  await expect(entry('Sea view')).toBeVisible();
  await send('DELETE', `reports/${added}/`);
  await expect(entry('Sea view')).toHaveCount(0);

  // The view that is open.
  await send('DELETE', `reports/${report}/`);
  await expect(page.getByRole('alertdialog')).toContainText('All Projects is no longer available');
  await page.getByRole('alertdialog').getByRole('button').click();
  await expect(page.getByTestId('grid-report-dropdown')).not.toContainText('All Projects');

  // The last one that this member sees.
  const others = reports.filter(({ id }) => id !== report);
  // reverse() turns the array round in place, so at(-1) below is the view that was hidden last.
  // With the views A and B, B is hidden first, then A, and the notice has to name A.
  for (const { id } of others.reverse()) await send('POST', `reports/${id}/visibility/`, { public: false });
  await expect(page.getByRole('alertdialog')).toContainText(`${others.at(-1)!.label} is no longer available`);
  await page.getByRole('alertdialog').getByRole('button').click();
  // With no view left that this member may see, the grid still opens, under a name of its own.
  await expect(page.getByTestId('grid-report-dropdown')).toContainText('Grid View Report');
});

test('a record of a table that is not open follows what a colleague does', async ({
  page,
  platform,
  signIn,
}) => {
  await signIn(page);
  await page.getByRole('tab', { name: 'My Work' }).click();
  await closeExplanation(page);
  await page.getByText('iPad Air #1').click();
  // The record is opened from "My Work", so its table is not on the screen and no grid can pass
  // changes on to the form.
  const { fields, field, title } = recordForm(page);
  await expect(title).toHaveText('iPad Air #1');
  const { id, findRecord } = await findTable(platform.url, 'Equipment');
  const record = `applications/${id}/records/${(await findRecord('iPad Air #1')).id}/`;
  const { send } = await colleagueAt(platform.url);
  await send('PATCH', record, { title: 'iPad Air #9' });
  await expect(title).toHaveText('iPad Air #9');
  // The form has to follow the fields of the table too, not just the values of its record.
  await send('POST', `applications/${id}/add_field_at/`, {
    field: { slug: 'scolour0001', label: 'Colour', field_type: 'textfield', params: {} },
  });
  await expect(field('Colour')).toBeVisible();
  await page.getByTestId('edit-record-menu').click();
  // The demo's records are followed by chance.
  const follow = page.getByText(/follow record/i);
  // The wording is read first, because either one may be there. The second press restores the
  // state in which the test found the record.
  const before = await follow.innerText();
  await follow.click();
  await expect(follow).not.toHaveText(before);
  await follow.click();
  await expect(follow).toHaveText(before);
  await page.getByText('Cancel', { exact: true }).click();

  await platform.control('offline');
  await platform.control('clear');
  await send('PATCH', record, { title: 'Changed meanwhile' });
  await expect(title).toHaveText('Changed meanwhile');
  await send('DELETE', record);
  await expect(page.getByRole('alertdialog')).toContainText('This record was deleted');
  // The notice does not close the form: what it shows stays readable after the record is gone.
  await expect(fields).toBeVisible();
});

test('a filtered view shows a record as soon as a colleague makes it match', async ({
  page,
  platform,
  signIn,
}) => {
  const { send, table } = await colleagueAt(platform.url);
  const records = `applications/${(await table('Tasks')).id}/records/`;
  // Created before the sign-in and already complete, so it lies outside the filter of the view
  // opened below.
  const { id } = await send('POST', records, { title: 'Aaa reopened', status: { value: 'complete' } });
  await signIn(page);
  await openProjects(page);
  await chooseTable(page, 'Tasks');
  await openReport(page, 'Open Tasks by Person');
  await expect(gridRows(page).first()).toBeVisible();
  // A change that leaves the status alone must not bring the row in. A page that added any changed
  // record without asking the filter would show it here.
  await send('PATCH', `${records}${id}/`, { estimate: 60 });
  await page.waitForTimeout(1500); // Longer than the app waits for further changes.
  await expect(row(page, 'Aaa reopened')).toHaveCount(0);
  // Now the record matches, and its row has to come in although it was not part of what the view
  // had loaded.
  await send('PATCH', `${records}${id}/`, { status: { value: 'backlog' } });
  await expect(row(page, 'Aaa reopened')).toBeVisible();
});

test('a table that is still loading does not show only the record that a colleague changes', async ({
  page,
  platform,
  signIn,
}) => {
  const { send, table } = await colleagueAt(platform.url);
  const records = `applications/${(await table('Tasks')).id}/records/`;
  // The record exists before the sign-in, so the page knows it from its first visit to the table.
  const { id } = await send('POST', records, { title: 'Aaa reopened', ...onTop });
  await signIn(page);
  await openProjects(page);
  await chooseTable(page, 'Tasks');
  await expect(row(page, 'Aaa reopened')).toBeVisible();
  await chooseTable(page, 'Projects');
  await expect(row(page, 'Annual report').first()).toBeVisible();
  // The table has been shown once and left again. Its next load is held for 3 seconds, and the
  // colleague's change falls into that time.
  await platform.control('next', { method: 'POST', path: 'records-for-report', delay: 3000 });
  await chooseTable(page, 'Tasks');
  // Shows that the page has left "Projects"; otherwise the change could come before the switch.
  await expect(row(page, 'Annual report')).toHaveCount(0);
  await send('PATCH', `${records}${id}/`, { estimate: 60 });
  await gridRows(page).first().waitFor();
  // count() does not wait, so the first row is awaited above. A single row would mean that the
  // changed record was taken for the whole table.
  expect(await gridRows(page).count()).toBeGreaterThan(1);
});

test('members who edit the same record see each other and new comments', async ({
  page,
  browser,
  platform,
  signIn,
}) => {
  const { send, table } = await colleagueAt(platform.url);
  const records = `applications/${(await table('Projects')).id}/records/`;
  const { id: record } = await send('POST', records, { title: 'Aaa harbour map', ...onTop });
  // Serves as a counterexample: comments on this record must not show up in the form of the other
  // one.
  const { id: other } = await send('POST', records, { title: 'Aab harbour wall' });
  const { id: tasks } = await table('Tasks');
  // Links a task to the record, so that the forms can lead from one to the other and back.
  await send('POST', `applications/${tasks}/records/`, { title: 'Draw the ships', project: [record] });
  // A page opened from the browser has a context of its own, so the second member's sign-in does
  // not replace the first.
  const second = await browser.newPage();
  await signIn(page);
  await signIn(second, 'jonas.lindqvist@kavroplenx.test');
  for (const opened of [page, second]) {
    await openProjects(opened);
    await opened.getByText('Aaa harbour map').first().click();
  }
  await expect(page.getByRole('button', { name: 'Watchers, 2' })).toBeVisible();
  await expect(second.getByRole('button', { name: 'Watchers, 2' })).toBeVisible();

  // Forms lie on top of each other, and the last one is on top. A locator is looked up at each
  // use, so this one keeps pointing to the top form.
  const title = page.getByTestId('record-title').last();
  const follow = async (linked: string) => {
    // Right after a form has opened, a press is taken for the second one on the form below.
    await page.waitForTimeout(500);
    await page.getByTestId('edit-record-modal').last().getByText(linked, { exact: true }).click();
    await expect(title).toHaveText(linked);
  };
  // Closes the top form and checks by its title which one comes to light.
  const goBack = async (below: string) => {
    await page.getByTestId('edit-record-back-icon').last().click();
    await expect(title).toHaveText(below);
  };
  await follow('Draw the ships');
  await goBack('Aaa harbour map');
  await expect(page.getByRole('button', { name: 'Watchers, 2' })).toBeVisible();
  await follow('Draw the ships');
  // The first member now has three forms open: the record, the task and the record again.
  await follow('Aaa harbour map'); // which is then open twice
  await goBack('Draw the ships');
  await goBack('Aaa harbour map');
  // Closing the upper form of the record must not sign the member off while the lower one is still
  // open. The colleague's page is the one that would show it.
  await expect(second.getByRole('button', { name: 'Watchers, 2' })).toBeVisible();

  const comment = (on: string) => send('POST', 'comments/', { record: on, message: { html: '<p>Look</p>' } });
  // Two comments go to the other record and one to this one, so the button must read 1 and not 3.
  await comment(other);
  await comment(other);
  await comment(record);
  await expect(page.getByRole('button', { name: 'Comments, 1' })).toBeVisible();
  await second.close();
  await expect(page.getByRole('button', { name: 'Watchers, 2' })).toHaveCount(0);
});

test('a member learns at once of an assignment and of a change to the own profile', async ({
  page,
  platform,
  signIn,
}) => {
  const demo = await colleagueAt(platform.url, 'demo@kavroplenx.test');
  // Members are records of a table too. The id of that table is needed below to change the profile
  // as a record.
  const { id, application_id: members } = await demo.send<{ id: string; application_id: string }>(
    'GET',
    'current-member/',
  );
  const sent = watchSentFrames(page);
  await signIn(page);
  // The assignment below may be pushed at once, so the page must be listening for its own
  // notifications by then.
  await sent.subscribedTo(`notifications-${id}`);
  const badge = page.getByRole('tab', { name: /Notifications/ });
  // Reads the number at the start of the text and ignores what follows. A badge without a number
  // gives NaN, and the check below then fails.
  const before = Number.parseInt(await badge.innerText(), 10);
  const { send, table } = await colleagueAt(platform.url);
  const records = `applications/${(await table('Projects')).id}/records/`;
  await send('POST', records, { title: 'Aaa harbour map', project_lead: [id], ...onTop });
  await expect(badge).toContainText(String(before + 1));

  await openProjects(page);
  // The old name must be on the grid first; otherwise the new one could come from a first load and
  // not from the change.
  await expect(page.getByText('Alex Morgan').first()).toBeVisible();
  await send('PATCH', `applications/${members}/records/${id}/`, {
    full_name: { first_name: 'Alexandra', last_name: 'Morgan' },
  });
  await expect(page.getByText('Alexandra Morgan').first()).toBeVisible();
});
