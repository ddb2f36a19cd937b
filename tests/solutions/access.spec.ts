/*
 * Changes what a member may do, mostly while that member has the app open, and checks that the
 * page follows without being loaded again. The page is signed in as MEMBER, while the changes are
 * sent as separate requests through colleagueAt. Permissions are set for a whole solution, either
 * by a level or by the lists that giveAccess builds. What should disappear is first opened and
 * seen, so that its absence afterwards means something.
 */
import { closeExplanation, closeExplanations, expect, test } from '../fixtures.ts';
import { colleagueAt, onTop } from '../live/helpers.ts';
import { recordForm } from '../records/helpers.ts';
import { gridRows, openReport, openSetting, openTable, workOn } from '../reports/helpers.ts';

const MEMBER = 'marcus.okafor@kavroplenx.test';

test('a solution leaves the app when access is taken away, and comes back with it', async ({
  page,
  platform,
  signIn,
}) => {
  await signIn(page, MEMBER);
  await openTable(page, 'Tasks');
  const { send, solution } = await colleagueAt(platform.url);
  const { id } = await solution('Client Projects');
  // One level for the whole solution: private_to_me shuts the member out, and all_members lets
  // them in again.
  const allow = (level: string) => send('PUT', `solutions/${id}/permissions/`, { level });

  // Also when the member reads the comments of a record.
  await recordForm(page).openRecord('Kick-off workshop');
  await page.getByRole('button', { name: /^Comments/ }).click();
  await closeExplanation(page);
  await allow('private_to_me');
  const alert = page.getByRole('alertdialog');
  // More than one dialog can be open at this point, and the last is the one on top.
  await expect(alert.last()).toContainText('Priya Raman removed your access to Client Projects');
  await alert.getByRole('button', { name: 'Exit Solution' }).click();
  // Leaving the solution uncovers a second message, about the table that was open in it. Both have
  // to be answered before the list of solutions can be used.
  await expect(alert).toContainText('Tasks is no longer available');
  await alert.getByRole('button').click();
  await expect(page.getByTestId('solution-itemOffice & Hiring')).toBeVisible();
  const item = page.getByTestId('solution-itemClient Projects');
  await expect(item).toHaveCount(0);
  await allow('all_members');
  // The solution returns to the list by itself, without a reload.
  await expect(item.first()).toBeVisible();

  // The records behind a figure cover the whole solution.
  await openTable(page, 'Projects');
  await openReport(page, 'Studio Dashboard');
  await page
    .getByTestId('dashboard-list-container')
    .locator('> div > div')
    .filter({ has: page.getByRole('heading', { name: 'Open Projects', exact: true }) })
    .getByRole('button')
    .first()
    .click();
  const drillIn = page.getByTestId('drill-in');
  // The rows must have been there once; otherwise the count of 0 below would also be true of a
  // list that is still loading.
  await gridRows(drillIn).first().waitFor();
  await allow('private_to_me');
  await expect(drillIn).toContainText('You do not have permission to view the requested content');
  await expect(gridRows(drillIn)).toHaveCount(0);
});

test('who was offline learns afterwards that a table has moved, and that a solution is gone', async ({
  page,
  platform,
  signIn,
}) => {
  await signIn(page, MEMBER);
  await openTable(page, 'Tasks');
  const { send, solution, table } = await colleagueAt(platform.url);
  const [{ id }, other, tasks] = await Promise.all([
    solution('Client Projects'),
    solution('Office & Hiring'),
    table('Tasks'),
  ]);
  // The order matters. The page goes offline before its sockets are cut, so it cannot connect
  // again and hear of the change while it happens. The change itself does not go through the page,
  // so it still arrives. Only after that is the page back online.
  const whileOffline = async (change: () => Promise<unknown>) => {
    await page.context().setOffline(true);
    await platform.control('cut-sockets');
    await change();
    await page.context().setOffline(false);
  };
  const alert = page.getByRole('alertdialog');
  // Tasks moves to another solution, so the page that shows it must leave it although the table
  // still exists.
  await whileOffline(() => send('POST', `applications/${tasks.id}/move/`, { solution: other.id }));
  // Connecting again can take a while, hence more time than usual.
  await expect(alert).toContainText('Tasks is no longer available', { timeout: 30_000 });
  await alert.getByRole('button').click();
  // The member stays in the solution and lands on a table that is left in it.
  await expect(page.getByRole('tab', { name: 'Projects', selected: true })).toBeVisible();

  await whileOffline(() => send('PUT', `solutions/${id}/permissions/`, { level: 'private_to_me' }));
  // The filter picks the message about the solution, in case another dialog is open as well.
  const gone = alert.filter({ hasText: 'Client Projects is no longer available' });
  await gone.getByRole('button', { name: 'Exit Solution' }).click({ timeout: 30_000 });
  await expect(page.getByTestId('solution-itemOffice & Hiring')).toBeVisible();
  await expect(page.getByTestId('solution-itemClient Projects')).toHaveCount(0);
});

/**
 * Looks the member up by address in the full list. The type of email is left open, so it is
 * compared as a string: a list with one address turns into that address. The result holds the id
 * that permissions and assignments use, the table in which the member is a record, and the teams.
 */
async function findMember(url: string) {
  const { send } = await colleagueAt(url);
  const members = await send<{ id: string; application_id: string; email: unknown; teams: string[] }[]>(
    'GET',
    'members/bulk/',
  );
  return members.find(({ email }) => String(email) === MEMBER)!;
}

/** Gives the member, and if wanted their teams, an access level in a solution; everybody else loses theirs. */
async function giveAccess(url: string, name: string, access: string, teamAccess?: string) {
  const { send, solution } = await colleagueAt(url);
  const [{ id }, member] = [await solution(name), await findMember(url)];
  // The lists are sent as a whole. With 'viewer' and 'full_access', a member of two teams gives
  // two team entries with full_access and one member entry with viewer. Without teamAccess the
  // list of teams is empty, so a call like that also takes back what an earlier one gave the
  // teams.
  await send('PUT', `solutions/${id}/permissions/`, {
    level: 'advanced',
    owners: [],
    teams: teamAccess ? member.teams.map((entity) => ({ entity, access: teamAccess })) : [],
    members: [{ entity: member.id, access }],
  });
}

test('a linked record offers what its own solution allows', async ({ page, platform, signIn }) => {
  const { send, table } = await colleagueAt(platform.url);
  // Equipment belongs to Office & Hiring, whereas Projects, where the link is placed, belongs to
  // Client Projects.
  const [equipment, projects] = [await table('Equipment'), await workOn(platform.url, 'Projects')];
  const device = await send('POST', `applications/${equipment.id}/records/`, { title: 'Borrowed lens' });
  const params = {
    linked_application: equipment.id,
    entries_allowed: 'multiple',
    display_format: 'standard',
  };
  await projects.addField({ slug: 'devices', label: 'Devices', field_type: 'linkedrecordfield', params });
  await projects.changeRecord('Annual report', { devices: [device.id] });
  // The member may just view the solution of the linked record. Access to Client Projects, where
  // the link is followed, is left alone.
  await giveAccess(platform.url, 'Office & Hiring', 'viewer');

  await signIn(page, MEMBER);
  await openTable(page, 'Projects');
  const form = recordForm(page);
  await form.openRecord('Annual report');
  await page.getByRole('button', { name: 'Add: Devices' }).click();
  // The list of records has to be there before the missing button counts.
  await page.getByRole('checkbox').first().waitFor();
  await expect(page.getByText('Create New Record')).toHaveCount(0);
  await form.done();

  await form.fields.getByText('Borrowed lens').click();
  // The linked record opens as a second form above the first, so the last menu is the one of the
  // linked record.
  await expect(form.fields).toHaveCount(2);
  await page.getByTestId('edit-record-menu').last().click();
  // Follow Record shows that the menu is open; without it, the missing Delete Record would prove
  // nothing.
  await expect(page.getByText('Follow Record')).toBeVisible();
  await expect(page.getByText('Delete Record')).toHaveCount(0);
});

test('with another access level or role, an open view shows other records', async ({
  page,
  platform,
  signIn,
}) => {
  await signIn(page, MEMBER);
  await openTable(page, 'Tasks');
  // This record is not assigned to the member, so it is hidden as soon as the access level is
  // assignee.
  const others = page.getByText('Kick-off workshop').first();
  await expect(others).toBeVisible();
  await giveAccess(platform.url, 'Client Projects', 'assignee');
  await expect(others).toBeHidden();
  // Members are records of a table themselves, and the role is a field in it. That is why changing
  // a role is a PATCH of a record.
  const { id, application_id: table } = await findMember(platform.url);
  const { send } = await colleagueAt(platform.url);
  // The access level is still assignee here, so it is the role alone that brings the record back,
  // and the role 3 that hides it again.
  await send('PATCH', `applications/${table}/records/${id}/`, { role: 1 });
  await expect(others).toBeVisible();
  await send('PATCH', `applications/${table}/records/${id}/`, { role: 3 });
  await expect(others).toBeHidden();
  await giveAccess(platform.url, 'Client Projects', 'commenter');
  await expect(others).toBeVisible();
});

test('a record closes when the member loses it, but keeps what is being typed', async ({
  page,
  platform,
  signIn,
}) => {
  await signIn(page, MEMBER);
  await openTable(page, 'Tasks');
  const form = recordForm(page);
  const alert = page.getByRole('alertdialog');
  await form.openRecord('Kick-off workshop');
  await giveAccess(platform.url, 'Client Projects', 'assignee');
  await expect(alert).toContainText('Kick-off workshop is no longer available');
  await alert.getByRole('button').click();
  await expect(form.fields).toHaveCount(0);

  // Taken away by mistake, and given back at once.
  const { send, solution, table } = await colleagueAt(platform.url);
  const { id: member } = await findMember(platform.url);
  const tasks = `applications/${(await table('Tasks')).id}/records/`;
  // The level is still assignee, so the assignment is what lets the member see this record.
  const task = await send('POST', tasks, { title: 'Rehearsal', assigned_to: [member], ...onTop });
  await form.openRecord('Rehearsal');
  // The two requests follow each other directly. The form must survive the first one, and the new
  // title proves that the second has arrived.
  await send('PATCH', `${tasks}${task.id}/`, { assigned_to: [] });
  await send('PATCH', `${tasks}${task.id}/`, { assigned_to: [member], title: 'Dress rehearsal' });
  await expect(form.title).toHaveText('Dress rehearsal');
  await page.getByTestId('edit-record-back-icon').click();

  // The member needs to be able to edit before a title can be typed.
  await giveAccess(platform.url, 'Client Projects', 'full_access');
  await form.openRecord('Kick-off workshop');
  await form.field('Task').click();
  const title = page.getByTestId('recordtitlefield-modal-input');
  await title.fill('Half an idea');
  const { id } = await solution('Client Projects');
  // The title has not been saved when the whole solution is taken away. The message about the
  // table appears, but the input must stay open behind it with its text.
  await send('PUT', `solutions/${id}/permissions/`, { level: 'private_to_me' });
  await expect(alert).toContainText('Tasks is no longer available');
  await alert.getByRole('button').click();
  await expect(title).toHaveValue('Half an idea');
});

test('a member writes as a team allows, and afterwards is not offered what is refused', async ({
  page,
  platform,
  signIn,
}) => {
  // The member alone could just view; it is the teams that allow writing.
  await giveAccess(platform.url, 'Client Projects', 'viewer', 'full_access');
  // These requests are sent as the member, so creating the record and the comment already shows
  // that the access of the teams is enough.
  const { send, table } = await colleagueAt(platform.url, MEMBER);
  const { id: application } = await table('Projects');
  const { id: record } = await send('POST', `applications/${application}/records/`, {
    title: 'Harbour map',
    due_date: { to_date: { date: '2020-01-01T00:00:00Z', include_time: false } },
  });
  const message = { data: { type: 'doc', content: [{ type: 'paragraph' }] }, html: '' };
  await send('POST', 'comments/', { record, message });

  await signIn(page, MEMBER);
  await closeExplanations(page);
  await openTable(page, 'Projects');
  const form = recordForm(page);
  await form.openRecord('Harbour map');
  await page.getByTestId('kavrodoc-field').click();
  const editor = page.getByTestId('kavro-doc-editor-modal');
  // An editable text inside the frame shows that the app, too, goes by the access of the teams.
  await expect(editor.locator('iframe').contentFrame().locator('[contenteditable=true]')).toBeVisible();
  await form.done();

  // The teams get nothing this time, so viewer is all that remains.
  await giveAccess(platform.url, 'Client Projects', 'viewer');
  await page.getByRole('button', { name: /^Comments/ }).click();
  await page.getByTestId('comment-menu').click();
  // Share shows that the menu is open. Deleting is not offered, although the comment is the
  // member's own.
  await expect(page.getByText('Share', { exact: true })).toBeVisible();
  await expect(page.getByText('Delete Comment')).toHaveCount(0);
});

test('a member sorts a shared view without changing it for others', async ({ page, platform, signIn }) => {
  await signIn(page, MEMBER);
  await openTable(page, 'Tasks');
  const colleague = await workOn(platform.url, 'Tasks');
  // Taken before the sort, to be compared at the end.
  const settings = await colleague.getSettings('All Tasks');
  await openSetting(page, 'Sort');
  await page.getByRole('radio', { name: 'Latest → Earliest' }).click();
  // Read before the sort is confirmed, so a different first row afterwards shows that the new
  // order is in effect.
  const first = await gridRows(page).first().innerText();
  await page.getByTestId('right-button-wrapper').last().click();
  await expect(gridRows(page).first()).not.toHaveText(first);
  // The comparison comes after the rows have changed, and covers all settings of the view, not
  // just its sort.
  expect(await colleague.getSettings('All Tasks')).toEqual(settings);
});
