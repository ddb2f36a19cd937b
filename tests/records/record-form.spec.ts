/*
 * Browser tests of the form in which a record is created, edited, left or deleted. They sign in,
 * open a table and work through the object that recordForm returns, then check what the page
 * shows, what the page sent, or what the platform has stored. Fields, defaults and layouts that
 * the form must start with are changed on the platform before the member signs in. Slow, refused
 * or lost answers must be arranged before the press that sends the request, because they apply to
 * requests that are still to come.
 */
import { expect, holdAnswer, loseAnswer, test } from '../fixtures';
import { colleagueAt } from '../live/helpers';
import { findTable, openTable, recordForm, watchChanges } from './helpers';

/**
 * An existing record of the Projects table. Playwright's getByText also finds parts of longer
 * texts, so checks that mean this title alone pass exact: true.
 */
const TITLE = 'Annual report';

test('who has left the workspace is taken out of a record alone', async ({ page, platform, signIn }) => {
  const colleague = await colleagueAt(platform.url);
  const people: { id: string; email: string[] }[] = await colleague.send('GET', 'members/bulk/');
  // The order matters: the former member comes first, so that slice(1) at the end leaves just the
  // id of the one who stays. If a name is missing from the list, reading id fails here at once.
  const assigned_to = ['former', 'hannah.weiss'].map(
    (name) => people.find(({ email }) => email.includes(`${name}@kavroplenx.test`))!.id,
  );
  const table = await findTable(platform.url, 'Projects');
  const { id } = await table.findRecord(TITLE);
  // Stored through the platform, so that the record already holds the former member when the page
  // loads it.
  await colleague.send('PATCH', `applications/${table.id}/records/${id}/`, { assigned_to });
  await signIn(page);
  await openTable(page, 'Projects');
  const form = recordForm(page);
  await form.openRecord(TITLE);
  await form.field('Team').click();
  // A press on the circle of somebody who is chosen takes that person out. Nobody is added here,
  // which is why the expected list has one id less.
  await page.getByTestId('profile-circleIvan').click();
  await form.done();
  await form.save.click();
  await expect(form.fields).toBeHidden();
  // toEqual compares length and order too, so the member who stays must neither vanish nor appear
  // twice.
  expect((await table.findRecord(TITLE)).assigned_to).toEqual(assigned_to.slice(1));
});

test('a change of several fields is one request, and everybody sees it', async ({
  page,
  browser,
  signIn,
}) => {
  // browser.newPage comes with a context of its own, so its cookies and storage are separate and a
  // second member can be signed in beside the first.
  const other = await browser.newPage();
  await signIn(other, 'priya.raman@kavroplenx.test');
  await openTable(other, 'Projects');
  await signIn(page);
  await openTable(page, 'Projects');

  const form = recordForm(page);
  await form.openRecord(TITLE);
  // Watching begins after the record has opened and before the first edit. A request sent while a
  // single field is being edited would therefore be counted as well, and the check for one request
  // would fail.
  const changes = watchChanges(page, '/records/');
  await form.typeInto('Project', 'recordtitlefield-modal-input', 'Annual report 2030');
  await expect(form.title).toHaveText('Annual report 2030');
  await form.typeInto('Budget', 'currency-default-input', '12500');
  await form.field('Priority').click();
  await page.getByRole('radio', { name: 'Low' }).click();
  await form.field('Project Lead').click();
  await page.getByPlaceholder('Search').last().fill('hannah');
  // Rows move when the search applies, and a press on a moving row is none.
  await expect(page.getByTestId('choose-user-field-modal').getByTestId(/^profile-circle./)).toHaveCount(1);
  await page.getByTestId('profile-circleHannah').click();
  await form.done();
  await form.field('Concept Phase').click();
  // The 15th exists in every month and is never among the days of neighbouring months at the edges
  // of a calendar, so the pattern finds one day whatever today's date is.
  await page.getByTestId(/^calendar-day-.*-15$/).click();
  await form.done();
  // Opened, but not changed.
  await form.field('Due Date').click();
  await form.done();
  await form.save.click();
  await expect(form.fields).toBeHidden();

  expect(changes).toHaveLength(1);
  // Sorted, because the order of the keys in the request does not matter. The due date must be
  // absent: pressing "Done" without an edit is no change.
  expect(Object.keys(changes[0] as object).sort()).toEqual([
    'budget',
    'id',
    'phase',
    'priority',
    'project_lead',
    'title',
  ]);
  // Only values that the test fixes are compared. The phase depends on the month that the calendar
  // shows, and the lead is an id.
  expect(changes[0]).toMatchObject({ title: 'Annual report 2030', budget: '12500', priority: 'low' });

  await expect(page.getByText('Annual report 2030')).toBeVisible();
  // This page has not been reloaded since before the save, so the title must have been pushed to
  // it. The reload that follows shows that it is stored as well.
  await expect(other.getByText('Annual report 2030')).toBeVisible();
  await other.reload();
  await openTable(other, 'Projects');
  await expect(other.getByText('Annual report 2030').first()).toBeVisible();
});

test('a new record starts with its defaults and needs what is required', async ({
  page,
  platform,
  signIn,
}) => {
  const table = await findTable(platform.url, 'Projects');
  await table.changeField('priority', { default_value: 'high' });
  await table.changeField('budget', { required: true });
  await table.changeField('progress', { required: true });
  const season = { slug: 'season', label: 'Season', field_type: 'tagsfield' };
  await table.addField({ ...season, params: { required: true, tag_type: 'private' } });
  await signIn(page);
  await openTable(page, 'Projects');
  await page.getByTestId('add-new-record-icon').click();

  const form = recordForm(page);
  await expect(form.fields.getByText('High')).toBeVisible();
  // The form names a missing entry from the start, before anything has been typed or saved.
  await expect(form.fields.getByText('Budget is required')).toBeVisible();
  await expect(form.save).toBeDisabled();
  await form.typeInto('Project', 'recordtitlefield-modal-input', 'Harbour map');
  await expect(form.save).toBeDisabled();
  // What is missing may be out of sight.
  await form.save.click({ force: true });
  // The forced press reaches the button although it is disabled. Without force, Playwright would
  // wait for it to become enabled and time out.
  const reasons = page.getByRole('alertdialog');
  // Playwright folds whitespace in both texts, so the line breaks stand for any gap, but the order
  // of the three reasons counts.
  await expect(reasons).toContainText('Budget is required\nProgress is required\nSeason is required');
  await reasons.getByRole('button').click();
  await page.keyboard.press('Escape');
  // An array asks for exactly these items in this order, so a new record that lacks required
  // values must not offer to save.
  await expect(page.getByRole('menuitem')).toHaveText(['Exit Without Saving', 'Cancel']);
  await page.getByRole('menuitem', { name: 'Cancel' }).click();
  await form.typeInto('Budget', 'currency-default-input', '900');
  // Zero is an entry, not a gap. After this only Season is missing, and the record is later saved
  // with a progress of 0.
  await form.typeInto('Progress', 'percent-complete-number', '0');
  await expect(form.save).toBeDisabled();
  // There is no tag yet.
  await form.field('Season').click();
  await page.getByText('Add Tag').click();
  await page.getByTestId('add-tag-field').fill('Summer');
  await page.getByTestId('add-tag-field').press('Enter');
  await form.done();
  await form.save.click();
  await expect(form.fields).toBeHidden();
  // The id of the new tag is not known here, so any non-empty string will do, but the list must
  // hold exactly one.
  expect(await table.findRecord('Harbour map')).toMatchObject({
    priority: 'high',
    budget: '900',
    progress: 0,
    season: [expect.stringMatching(/./)],
  });
});

test('a new record that is saved before the members have loaded belongs to its creator', async ({
  page,
  platform,
  signIn,
}) => {
  const table = await findTable(platform.url, 'Projects');
  await table.changeField('project_lead', { default_value: 'current' });
  // Held before signing in, because the page may ask for the members as soon as it starts.
  const sendMembers = await holdAnswer(page, '**/members/bulk/');
  await signIn(page);
  await openTable(page, 'Projects');
  await page.getByTestId('add-new-record-icon').click();
  const form = recordForm(page);
  await form.typeInto('Project', 'recordtitlefield-modal-input', 'Harbour map');
  await form.save.click();
  // The default "current" cannot become an id without the members, so the save waits with its
  // button disabled. Once they arrive, the form finishes by itself: there is no second press.
  await expect(form.save).toBeDisabled();
  sendMembers();
  await expect(form.fields).toBeHidden();
  expect(await table.findRecord('Harbour map')).toMatchObject({ project_lead: [expect.stringMatching(/./)] });
});

test('a new record can be filled in before its tags and the members have loaded', async ({
  page,
  platform,
  signIn,
}) => {
  const table = await findTable(platform.url, 'Tasks');
  await table.addField({ slug: 'labels', label: 'Labels', field_type: 'tagsfield', params: {} });
  // The parts that a deliverable already has are kept, and the owner is added after them.
  const { structure } = table.getField('deliverables').params as { structure: object[] };
  const owner = {
    slug: 'owner',
    label: 'Owner',
    field_type: 'userfield',
    params: { default_value: 'current' },
  };
  await table.changeField('deliverables', { structure: [...structure, owner] });
  const sendMembers = await holdAnswer(page, '**/members/bulk/');
  await signIn(page);
  await openTable(page, 'Tasks');
  // Held only now, so that opening the table is not slowed down, but before the new form opens, or
  // its tags could arrive too early for the test.
  const sendTags = await holdAnswer(page, '**/tags/?*');
  await page.getByTestId('add-new-record-icon').click();
  const form = recordForm(page);

  await form.field('Labels').click();
  // The picker has to open while its tags are still on their way, and to fill itself when they
  // come.
  await expect(page.getByPlaceholder('Search tag')).toBeVisible();
  sendTags();
  await page.getByText('Retainer').click();
  await form.done();
  await expect(form.fields.getByText('# Retainer')).toBeVisible();

  // Nobody knows yet whose time it would be.
  await expect(page.getByTestId('time-tracking-control')).not.toHaveRole('button');
  await page.getByTestId('add-sub-items-plus').click();
  const item = page.getByTestId('sub-item-edit');
  await expect(item.getByText('Owner')).toBeVisible();
  // The owner of a new item defaults to the current member, who is still unknown. Adding the item
  // now would store it without an owner, so the button must wait for sendMembers.
  await expect(item.getByText('Add', { exact: true })).toBeDisabled();
  sendMembers();
  await expect(item.getByText('Alex Morgan')).toBeVisible();
  await item.getByText('Add', { exact: true }).click();
  await form.field('Time Spent').click();
  await page.getByTestId('duration-input').fill('1h');
  await page.getByTestId('save-time-log').click();
  await form.typeInto('Task', 'recordtitlefield-modal-input', 'Harbour map');
  await form.save.click();
  await expect(form.fields).toBeHidden();
  // One matcher serves all three places: a chosen tag, a default inside an item and the author of
  // a time log must each end up as a non-empty id.
  const id = expect.stringMatching(/./);
  expect(await table.findRecord('Harbour map')).toMatchObject({
    labels: [id],
    deliverables: { items: [{ owner: [id] }] },
    time_spent: { time_track_logs: [{ user_id: id }] },
  });
});

test('a required field in a section that is hidden by its condition does not block saving', async ({
  page,
  platform,
  signIn,
}) => {
  const table = await findTable(platform.url, 'Projects');
  await table.changeField('project_lead', { required: true });
  const colleague = await colleagueAt(platform.url);
  // A new record does not have this status, so the section stays hidden and the required lead in
  // it cannot be filled in.
  const condition = { field: 'status', comparison: 'is', value: 'complete' };
  const section = {
    slug: 'section__done',
    title: 'When it is done',
    visibility_conditions: { operator: 'and', conditions: [condition] },
  };
  // The row of the lead follows the row of the section, which places it inside. The title and the
  // status come before it and stay visible.
  const rows = [
    ['title', 'status'],
    ['section__done', ''],
    ['project_lead', ''],
  ];
  await colleague.send('PATCH', `applications/${table.id}/`, {
    structure_layout: { ...table.layout, mode: 'fifty_fifty', fifty_fifty: { rows, sections: [section] } },
  });
  await signIn(page);
  await openTable(page, 'Projects');
  await page.getByTestId('add-new-record-icon').click();
  const form = recordForm(page);
  await form.typeInto('Project', 'recordtitlefield-modal-input', 'Nobody leads it');
  // The field is not rendered at all, so its missing entry must not count when the form decides
  // whether it can be saved.
  await expect(form.field('Project Lead')).toHaveCount(0);
  await form.save.click();
  await expect(form.fields).toBeHidden();
  expect(await table.findRecord('Nobody leads it')).toMatchObject({ project_lead: [] });
});

test('leaving during a slow save creates one record and asks nothing', async ({ page, platform, signIn }) => {
  await signIn(page);
  await openTable(page, 'Projects');
  await page.getByTestId('add-new-record-icon').click();
  const form = recordForm(page);
  await form.typeInto('Project', 'recordtitlefield-modal-input', 'Slow boat');
  const changes = watchChanges(page, '/records/?partial');
  // The delay of 1.5 seconds keeps the save under way while Escape is pressed. With a quick
  // answer, the form might be gone before that and the test would show nothing.
  await platform.control('next', { method: 'POST', path: '/records/', delay: 1500 });
  await form.save.click();
  await page.keyboard.press('Escape');
  await expect(page.getByText('Slow boat').first()).toBeVisible();
  await expect(form.fields).toBeHidden();
  await expect(page.getByRole('menuitem')).toHaveCount(0);
  // Leaving must wait for the running save and not start another, which would create the record
  // twice.
  expect(changes).toHaveLength(1);
});

test('a unique value is refused while another record has it', async ({ page, platform, signIn }) => {
  const table = await findTable(platform.url, 'Projects');
  await table.changeField('title', { unique: true });
  await signIn(page);
  await openTable(page, 'Projects');
  const form = recordForm(page);
  await form.openRecord(TITLE);
  // The capitals and the leading space are deliberate: the value still counts as the title of
  // another record.
  await form.typeInto('Project', 'recordtitlefield-modal-input', ' patient PORTAL');
  await expect(form.fields.getByText('Project value should be unique')).toBeVisible();
  // With an error, the button is shown but disabled. Hidden, as further down, means that there is
  // nothing to save.
  await expect(form.save).toBeDisabled();
  await form.typeInto('Project', 'recordtitlefield-modal-input', TITLE);
  await expect(form.fields.getByText('Project value should be unique')).toBeHidden();
  await expect(form.save).toBeHidden(); // The title is the stored one again.
});

test('neither a refused save nor a lost connection discards unsaved changes', async ({
  page,
  platform,
  signIn,
}) => {
  await signIn(page);
  await openTable(page, 'Projects');
  const form = recordForm(page);
  await form.openRecord(TITLE);
  await form.typeInto('Project', 'recordtitlefield-modal-input', 'Kept title');

  await page.context().setOffline(true);
  // The network is checked when the member comes back to the app.
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  await expect(page.getByText('No Internet Connection')).toBeVisible();
  await page.context().setOffline(false);
  await expect(page.getByText('No Internet Connection')).toHaveCount(0);
  await expect(form.title).toHaveText('Kept title');

  // The platform refuses the next PATCH only. The form must stay open with the typed title after
  // its alert is closed.
  await platform.control('next', { method: 'PATCH', status: 400, body: { title: ['Not today.'] } });
  await form.save.click();
  await page.getByRole('alertdialog').getByRole('button').last().click();
  await expect(form.title).toHaveText('Kept title');

  // Nine cuts in a row, so that a repeated attempt does not succeed and hide the failure. The
  // "clear" below removes those that were not used up, or the last save would fail too.
  await platform.control('next', { method: 'PATCH', cut: true, times: 9 });
  await form.save.click();
  await page.getByRole('alertdialog').getByRole('button').last().click();
  await expect(form.title).toHaveText('Kept title');

  await platform.control('clear');
  // Unlike the cuts above, a save whose answer is lost must end well: the form closes without an
  // alert and the table shows the new title.
  await loseAnswer(page, /\/records\/\w+\/$/);
  await form.save.click();
  await expect(form.fields).toBeHidden();
  await expect(page.getByText('Kept title')).toBeVisible();
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
});

test('the change of another member is merged with unsaved changes', async ({ page, platform, signIn }) => {
  const table = await findTable(platform.url, 'Projects');
  const { id } = await table.findRecord(TITLE);
  await signIn(page);
  await openTable(page, 'Projects');
  const form = recordForm(page);
  await form.openRecord(TITLE);
  await form.typeInto('Project', 'recordtitlefield-modal-input', 'My title');

  const change = { email: 'priya.raman@kavroplenx.test', application: table.id, record: id };
  // The colleague changes one field that is also being edited here, the title, and one that is
  // not, the margin.
  await platform.control('change', { ...change, values: { title: 'Their title', margin: '77' } });
  // Waiting for the margin first proves that the change has arrived. Otherwise the check of the
  // title could pass simply because nothing had come yet.
  await expect(form.fields.getByText('77 %')).toBeVisible();
  await expect(form.title).toHaveText('My title');

  const changes = watchChanges(page, '/records/');
  await form.save.click();
  await expect(form.fields).toBeHidden();
  // Only the edited field travels with the id. Sending the whole record could put old values over
  // what others have changed.
  expect(changes).toEqual([{ id, title: 'My title' }]);
  expect(await table.findRecord('My title')).toMatchObject({ margin: '77' });
});

test('leaving asks before changes are dropped', async ({ page, platform, signIn }) => {
  const table = await findTable(platform.url, 'Projects');
  await signIn(page);
  await openTable(page, 'Projects');
  const form = recordForm(page);
  await form.openRecord(TITLE);
  // Nothing has been edited yet, so Escape closes the form without a question.
  await page.keyboard.press('Escape');
  await expect(form.fields).toBeHidden();

  await form.openRecord(TITLE);
  await form.typeInto('Project', 'recordtitlefield-modal-input', 'Half an idea');
  await page.keyboard.press('Escape');
  // Enter must not drop them.
  await expect(page.getByRole('menuitem', { name: 'Save Changes' })).toBeFocused();
  await page.getByRole('menuitem', { name: 'Cancel' }).click();
  await expect(form.title).toHaveText('Half an idea');
  // Somebody wants an entry in a field that is out of sight.
  await table.changeField('files', { required: true });
  // The field becomes required while the form is open. This waits until the page has learned of
  // it, so that the next attempt to leave meets the new rule.
  await expect(form.save).toBeDisabled();
  await page.keyboard.press('Escape');
  // For an existing record the question still offers to save. The answer is then the list of
  // reasons, and the form stays open with its changes.
  await page.getByRole('menuitem', { name: 'Save Changes' }).click();
  await expect(page.getByRole('alertdialog')).toContainText('Files is required');
  await page.getByRole('alertdialog').getByRole('button').click();
  // The back icon must ask in the same way as Escape.
  await page.getByTestId('edit-record-back-icon').click();
  await page.getByRole('menuitem', { name: 'Exit Without Saving' }).click();
  await expect(form.fields).toBeHidden();
  await expect(page.getByText(TITLE, { exact: true })).toBeVisible();
});

test('a record is deleted after a question, together with what was typed into it', async ({
  page,
  platform,
  signIn,
}) => {
  const table = await findTable(platform.url, 'Projects');
  await signIn(page);
  await openTable(page, 'Projects');
  const form = recordForm(page);
  await form.openRecord(TITLE);
  await form.typeInto('Project', 'recordtitlefield-modal-input', 'Half an idea');
  await page.getByTestId('edit-record-menu').click();
  // A locator is looked up anew at each press, so this one serves all three attempts. The menu is
  // opened only once and has to survive both the cancelled and the failed attempt.
  const remove = page.getByText('Delete Record', { exact: true });
  await remove.click();
  await page.getByRole('menuitem', { name: 'No, cancel' }).click();

  await platform.control('next', { method: 'DELETE', path: '/records/', status: 500 });
  await remove.click();
  await page.getByRole('menuitem', { name: 'Yes, delete this record' }).click();
  await page.getByRole('alertdialog').getByRole('button').click();
  await expect(form.title).toHaveText('Half an idea');

  // Now the deletion goes through but its answer is lost. The form must treat the record as
  // deleted, and must not ask about the unsaved title.
  await loseAnswer(page, /\/records\/\w+\/$/);
  await remove.click();
  await page.getByRole('menuitem', { name: 'Yes, delete this record' }).click();
  await expect(form.fields).toHaveCount(0);
  await expect(page.getByText(TITLE, { exact: true })).toHaveCount(0);
  // The platform is asked as well, because a row that has left the page could still be stored.
  expect(await table.countRecords(TITLE)).toBe(0);
});

test('a press beside a long text asks before it is dropped', async ({ page, signIn }) => {
  await signIn(page);
  await openTable(page, 'Tasks');
  const form = recordForm(page);
  await page.getByTestId('add-new-record-icon').click();
  await form.field('Notes').click();
  const text = page.getByTestId('edit-text-area');
  await text.fill('Written for an hour');
  // The last backdrop belongs to the sheet on top. The position near its corner matters, since a
  // click goes to the centre by default and would hit the sheet itself.
  const pressBeside = () =>
    page
      .getByTestId('modal-backdrop')
      .last()
      .click({ position: { x: 20, y: 20 } });

  await pressBeside();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Cancel' }).click();
  await expect(text).toHaveValue('Written for an hour');
  await pressBeside();
  await page.getByRole('button', { name: 'Exit Without Saving' }).click();
  await expect(text).toBeHidden();

  await form.field('Notes').click();
  // The dropped text must not come back. With an empty sheet, the next press beside it closes
  // without a question.
  await expect(text).toHaveValue('');
  await pressBeside();
  await expect(text).toBeHidden();
});

test('a record shows what the table knows of it at once, and can be edited when it has loaded', async ({
  page,
  platform,
  signIn,
}) => {
  await signIn(page);
  await openTable(page, 'Projects');
  const form = recordForm(page);
  // Three seconds during which the form has only what the table already knows.
  await platform.control('next', { path: 'record_with_related', delay: 3000 });
  // The wait is set up before the click and awaited later. Set up afterwards, it could miss the
  // answer.
  const loaded = page.waitForResponse(/record_with_related/);
  await page.getByText(TITLE, { exact: true }).first().click();
  // An inert element takes neither clicks nor focus, so finding the priority inside one shows that
  // the value is there while editing is still blocked.
  await expect(form.fields.locator('[inert]').getByText('High')).toBeVisible();
  await loaded;
  await form.typeInto('Project', 'recordtitlefield-modal-input', 'Annual report 2030');
  await expect(form.title).toHaveText('Annual report 2030');
});
