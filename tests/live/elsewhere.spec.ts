/*
 * Checks that whatever a member opens shows the platform's present tables, fields, names and tags,
 * even if the page learned of them earlier or not at all. Helpers for colleagues and tables make
 * the changes by request, and the page then comes to them through the table tabs, My Work,
 * Starred, notifications, linked records or an old address. Form and grid helpers return locators,
 * which are evaluated at each use and therefore serve for one record after another. Steps back are
 * followed by a wait for the form to close where the next step would otherwise meet the old one.
 */
import {
  chooseTable,
  closeExplanation,
  expect,
  finishLoading,
  homeTab,
  openSolution,
  PASSWORD,
  test,
} from '../fixtures';
import { findTable, openTable, recordForm } from '../records/helpers';
import { gridRows, workOn } from '../reports/helpers';
import { colleagueAt } from './helpers';

// Only what is open is pushed: here, colleagues change what is not, after the member has signed in.

type Colleague = Awaited<ReturnType<typeof colleagueAt>>;

/**
 * Shared by the tests that run in one worker process, so that fields added there get different
 * slugs.
 */
let fieldCount = 0;

/** Adds a field below the title of a table, and returns its slug. */
async function addField(
  { send }: Colleague,
  table: string,
  label: string,
  field_type = 'textfield',
  params = {},
) {
  // The counter goes up after it is used, so the first slug is s100000000 and the next s100000001.
  // Callers use the returned slug as the key of the field's value in a record.
  const slug = `s${100_000_000 + fieldCount++}`;
  const field = { is_new: true, slug, label, field_type, icon: 'text-field', params };
  const field_position = { position: 'below', origin_slug: 'title' };
  await send('POST', `applications/${table}/add_field_at/`, { field, field_position });
  return slug;
}

/** The id of the member who is signed in to the page. */
async function findMe(url: string) {
  const own = await colleagueAt(url, 'demo@kavroplenx.test');
  // Keeps the request functions next to the id, so that callers can also act as this member, for
  // example to star a record.
  return { ...own, id: (await own.send('GET', 'current-member/')).id };
}

test('tables and fields are those that the platform has, although others were open', async ({
  page,
  platform,
  signIn,
}) => {
  await signIn(page);
  await openTable(page, 'Projects');
  // The page must have finished with the old state of the tables before they are changed, or it
  // could simply load the new one.
  await finishLoading(page);
  const colleague = await colleagueAt(platform.url);
  const { send, solution, table } = colleague;
  const tasks = await findTable(platform.url, 'Tasks');
  const { id: record } = await tasks.findRecord('Draft the sitemap');
  await addField(colleague, tasks.id, 'Room Number');
  await send('POST', `applications/${tasks.id}/delete_field/`, { slug: 'notes' });
  await tasks.changeField('priority', {}, 'textfield');
  const choices = [{ label: 'On Hold', value: 'hold', value_color: '#FF5757' }];
  await tasks.changeField('status', { choices });
  const values = { priority: 'As soon as the room is free', status: 'hold' };
  // Comes after the changes to the fields, because free text needs priority to be a text field and
  // the value hold needs its new choice.
  await send('PATCH', `applications/${tasks.id}/records/${record}/`, values);

  await chooseTable(page, 'Tasks');
  const form = recordForm(page);
  await form.openRecord('Draft the sitemap');
  // One text for each kind of change: the label of an added field, free text in a field that has
  // changed its type, and the label of the new choice, stored as hold.
  for (const text of ['Room Number', 'As soon as the room is free', 'On Hold'])
    await expect(form.fields.getByText(text)).toBeVisible();
  await expect(form.field('Notes')).toHaveCount(0);
  await page.goBack();
  // The first step back closes the record and the second leaves the table, so the form has to be
  // gone before the second one.
  await expect(form.fields).toHaveCount(0);
  await page.goBack();
  await homeTab(page).waitFor();

  const home = await solution('Client Projects');
  const [clients, candidates] = [await table('Clients'), await table('Candidates')];
  await send('POST', 'applications/', { solution: home.id, name: 'Suppliers' });
  await send('PATCH', `applications/${clients.id}/`, { name: 'Customers' });
  await send('POST', `applications/${candidates.id}/move/`, { solution: home.id });
  await send('DELETE', `applications/${tasks.id}/`);
  await openSolution(page);
  const tables = page.getByTestId('footer-application');
  // With an array, the number and the order of the tables count as well: Clients is renamed,
  // Suppliers is new, Candidates has moved in, and Tasks has to be missing.
  await expect(tables).toHaveText(['Projects', 'Customers', 'Suppliers', 'Candidates']);
  await chooseTable(page, 'Candidates');
  await expect(page.getByText('Hiring Board')).toBeVisible();
});

test('whichever way leads to a record, it has the fields that the platform has', async ({
  page,
  platform,
  signIn,
}) => {
  const colleague = await colleagueAt(platform.url);
  const { id: tasks } = await colleague.table('Tasks');
  const me = await findMe(platform.url);
  const projects = await workOn(platform.url, 'Projects');
  await signIn(page);
  await finishLoading(page);
  const title = 'Paint the hall';
  // This one record is prepared for all the ways below: the assignment brings it into My Work and
  // the notifications, the favorite into Starred, and the link into the form of Annual report.
  const { id } = await colleague.send('POST', `applications/${tasks}/records/`, {
    title,
    assigned_to: [me.id],
  });
  await me.send('POST', 'favorites/user-favorites/add/', { model: 'record', object_id: id });
  await projects.changeRecord('Annual report', { tasks: [id] });

  const openTab = async (name: string) => {
    await page.getByRole('tab', { name }).click();
    await closeExplanation(page);
  };
  // The keys are also used as labels for the added fields, and they run in the order written here.
  // Each function ends with the record being opened and leaves the checks to the loop.
  const ways: { [name: string]: () => Promise<void> } = {
    async 'My Work'() {
      await openTab('My Work');
      await page.getByText(title).click();
    },
    async Starred() {
      await openTab('Starred');
      await page.getByTestId(`stared-item${title}`).click();
    },
    async Notifications() {
      await openTab('Notifications');
      await page.getByTestId('notification').filter({ hasText: title }).click();
    },
    async 'Linked Record'() {
      await homeTab(page).click();
      // The home page has to be back before the solution is opened again, as the address of an
      // earlier step may still be in place.
      await expect(page).not.toHaveURL(/solution/);
      await openSolution(page);
      await gridRows(page).getByText('Annual report').click();
      await recordForm(page).fields.getByText(title).click();
    },
  };
  for (const [name, come] of Object.entries(ways)) {
    // Adds another field before each way, so a definition that the page kept from the previous one
    // lacks it. Coming from Starred, for instance, the form must show "For Starred" and not just
    // "For My Work".
    await addField(colleague, tasks, `For ${name}`);
    await come();
    const form = recordForm(page);
    // When the record is opened from a linked one, the form of Annual report lies beneath it, so
    // the last title is the one on top.
    await expect(form.title.last()).toHaveText(title);
    await expect(form.field(`For ${name}`)).toBeVisible();
    await page.goBack();
    // Looks for the added field and not for the form, because the form of Annual report stays open
    // after the last way.
    await expect(form.field(`For ${name}`)).toHaveCount(0);
  }
});

test('the records of a new table open from My Work, Starred and as linked records, and can be linked', async ({
  page,
  platform,
  signIn,
}) => {
  await signIn(page);
  await finishLoading(page);
  const colleague = await colleagueAt(platform.url);
  const { send, solution, table } = colleague;
  const me = await findMe(platform.url);
  const projects = await workOn(platform.url, 'Projects');
  const { id: projectTable } = await table('Projects');
  const { id: home } = await solution('Client Projects');
  const { id: suppliers } = await send('POST', 'applications/', { solution: home, name: 'Suppliers' });
  // A field for members is what makes a record of the new table someone's work; the record below
  // appears in My Work because its Buyer is the signed-in member.
  const buyer = await addField(colleague, suppliers, 'Buyer', 'userfield', { entries_allowed: 'multiple' });
  const records = `applications/${suppliers}/records/`;
  const { id: mill } = await send('POST', records, { title: 'Paper Mill Ltd', [buyer]: [me.id] });
  // Is not linked or assigned to anybody. It serves at the end, when the list of records to link
  // has to offer it.
  await send('POST', records, { title: 'Ink & Co' });

  await page.getByRole('tab', { name: 'My Work' }).click();
  await closeExplanation(page);
  const item = page.getByTestId('my-work-item').filter({ hasText: 'Paper Mill Ltd' });
  await expect(item).toContainText('Suppliers');
  await item.click();
  const form = recordForm(page);
  await expect(form.title).toHaveText('Paper Mill Ltd');
  await page.goBack();
  await expect(form.fields).toHaveCount(0);

  // A press on it has made the table known, so this is another one.
  const { id: venues } = await send('POST', 'applications/', { solution: home, name: 'Venues' });
  const hall = await send('POST', `applications/${venues}/records/`, { title: 'Old Town Hall' });
  await me.send('POST', 'favorites/user-favorites/add/', { model: 'record', object_id: hall.id });
  await page.getByRole('tab', { name: 'Starred' }).click();
  await closeExplanation(page);
  await page.getByTestId('stared-itemOld Town Hall').click();
  await expect(form.title).toHaveText('Old Town Hall');
  await page.goBack();
  await expect(form.fields).toHaveCount(0);

  // Points the new field at the table that was created after the sign-in. Several entries are
  // allowed, so more records can still be chosen once Paper Mill Ltd is linked.
  const params = { linked_application: suppliers, entries_allowed: 'multiple', display_format: 'standard' };
  const supplier = await addField(colleague, projectTable, 'Supplier', 'linkedrecordfield', params);
  await projects.changeRecord('Annual report', { [supplier]: [mill] });
  await homeTab(page).click();
  await openSolution(page);
  await gridRows(page).getByText('Annual report').click();
  // The fields below it move once the document has loaded.
  const documentHeight = async () => (await form.fields.getByTestId('kavro-doc').boundingBox())?.height;
  await expect.poll(documentHeight).toBeGreaterThan(48);
  await form.fields.getByText('Paper Mill Ltd').click();
  await expect(form.title.last()).toHaveText('Paper Mill Ltd');
  // Returns to the form of Annual report, where a press on the field itself, and not on the record
  // in it, opens the choice of records.
  await page.goBack();
  await form.field('Supplier').click();
  await expect(page.getByText('Ink & Co')).toBeVisible();
});

test('who has joined since the sign-in has a name', async ({ page, platform, browser, signIn }) => {
  await signIn(page);
  await openSolution(page);
  await chooseTable(page, 'Projects');
  // browser.newPage opens a context of its own, so the newcomer does not share cookies or storage
  // with the member who is signed in.
  const newcomer = await browser.newPage();
  await newcomer.goto(`${platform.url}/authenticate/invite/invitation-new`);
  await newcomer.getByLabel('First name').fill('Zoe');
  await newcomer.getByLabel('Last name').fill('Duarte');
  await newcomer.getByLabel('Title').fill('Designer');
  await newcomer.getByTestId('selected-view').click();
  await newcomer.getByText('Public Relations').click();
  await newcomer.getByRole('button', { name: 'Continue' }).click();
  await newcomer.getByLabel('New password').fill(PASSWORD);
  await newcomer.getByLabel('Repeat password').fill(PASSWORD);
  await newcomer.getByRole('button', { name: 'Join' }).click();
  // Joining is complete once the Home tab is there; reading the members earlier might not find
  // Zoe.
  await newcomer.getByRole('tab', { name: 'Home' }).waitFor();

  const { send } = await colleagueAt(platform.url);
  const members = await send<{ id: string; first_name?: string; full_name?: { first_name: string } }[]>(
    'GET',
    'members/bulk/',
  );
  const zoe = members.find(({ full_name: name }) => name?.first_name === 'Zoe')!;
  const projects = await workOn(platform.url, 'Projects');
  const voter = page.getByTestId(`vote-modal-summary-member-${zoe.id}`);
  // Holds the request for members until the row of the voter is on the page. The page has to draw
  // her vote before it can know her name, and fill the name in when the answer comes.
  await page.route(/members\/bulk/, (route) => voter.waitFor().then(() => route.continue()));
  // Uses the new member in two places, as the project lead and as a voter, since the form and the
  // list of votes both have to show her name.
  await projects.changeRecord('Annual report', {
    project_lead: [zoe.id],
    team_vote: { total_votes: 1, votes: [{ user_id: zoe.id, date: '2026-01-01' }] },
  });
  const form = recordForm(page);
  await form.openRecord('Annual report');
  await page.getByTestId('view-vote-link').click();
  await expect(voter).toContainText('Zoe Duarte');
  await page.goBack();
  await expect(form.fields.getByText('Zoe Duarte')).toBeVisible();
});

test('a tag has the name that a colleague gives it in another table', async ({ page, platform, signIn }) => {
  const colleague = await colleagueAt(platform.url);
  const projects = await findTable(platform.url, 'Projects');
  const clients = await workOn(platform.url, 'Clients');
  // The field is created without choices of its own, so the name of a tag in it has to come from
  // elsewhere; here, from the tags field of Projects.
  const topics = await addField(colleague, (await colleague.table('Clients')).id, 'Topics', 'tagsfield');
  const [view] = await clients.getReports();
  await clients.changeReport(view!.label, { state: { fieldsWindow: { visibleFields: ['title', topics] } } });
  const { choices = [] } = projects.getField('tags').params as { choices?: object[] };
  // Adds to the choices read at the start and not to the latest ones, so the second call replaces
  // the label of the value fair: Autumn fair becomes Winter fair, and there is no second tag.
  const nameTag = (label: string) =>
    projects.changeField('tags', { choices: [...choices, { label, value: 'fair' }] });

  await signIn(page);
  await openTable(page, 'Clients');
  await finishLoading(page);
  await nameTag('Autumn fair');
  await clients.changeRecord('Olive & Thyme', { [topics]: ['fair'] });
  const client = gridRows(page).filter({ hasText: 'Olive & Thyme' });
  // Asks only for the element to be in the page, so it also passes when the cell is scrolled out
  // of sight.
  await expect(client.getByText('Autumn fair')).toBeAttached();
  await nameTag('Winter fair');
  // The new name was given while Clients was open. Going to Projects and back opens it again, and
  // by then the tag must have its present name.
  await chooseTable(page, 'Projects');
  await chooseTable(page, 'Clients');
  await expect(client.getByText('Winter fair')).toBeAttached();
});

test('a record that is opened from Starred has the names of the tags of its linked records', async ({
  page,
  platform,
  signIn,
}) => {
  const clients = await findTable(platform.url, 'Clients');
  // Reduces the linked projects to their tags, so the name looked for below has to come from a tag
  // of a linked record. The member opens the client straight from Starred, without opening its
  // table first.
  await clients.changeField('projects', { visible_fields: ['tags'], display_format: 'simplified' });
  const { id } = await clients.findRecord('Fielding & Rowe');
  const me = await findMe(platform.url);
  await me.send('POST', 'favorites/user-favorites/add/', { model: 'record', object_id: id });
  await signIn(page);
  await page.getByRole('tab', { name: 'Starred' }).click();
  await closeExplanation(page);
  await page.getByTestId('stared-itemFielding & Rowe').click();
  await expect(recordForm(page).fields.getByText('Branding').first()).toBeVisible();
});

test('what was typed for a field that a colleague deletes can be copied, and is not saved into nothing', async ({
  page,
  platform,
  signIn,
}) => {
  // Without these permissions the page could not read back the copied text through
  // navigator.clipboard.
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write']);
  const colleague = await colleagueAt(platform.url);
  const { id } = await colleague.table('Tasks');
  const room = await addField(colleague, id, 'Room');
  const deleteField = (slug: string) => colleague.send('POST', `applications/${id}/delete_field/`, { slug });
  const alert = page.getByRole('alertdialog');
  const answer = (button: string) => alert.getByRole('button', { name: button, exact: true }).click();
  const readCopy = () => page.evaluate(() => navigator.clipboard.readText());
  await signIn(page);
  await openTable(page, 'Tasks');
  const form = recordForm(page);
  await form.openRecord('Draft the sitemap');

  await form.field('Notes').click();
  await page.getByTestId('edit-text-area').fill('Ask for the old one');
  await form.done();
  // First case: the text has been taken over into the form but is not saved yet. The dialog offers
  // it for copying, and since nothing else was changed, the button for saving has to go.
  await deleteField('notes');
  await expect(alert).toContainText('What you have entered in Notes cannot be saved');
  await answer('Copy Text');
  expect(await readCopy()).toBe('Ask for the old one');
  await expect(form.save).toHaveCount(0);

  await form.field('Room').click();
  const input = page.getByTestId('textfield-modal-input');
  await input.fill('Second floor');
  // Second case: the field disappears while its input is still open. The notice must leave the
  // typed text alone, and the offer to copy it comes when the input is confirmed.
  await deleteField(room);
  await expect(alert).toContainText('Room is no longer available');
  await answer('Ok');
  await expect(input).toHaveValue('Second floor');
  await form.done();
  await answer('Copy Text');
  expect(await readCopy()).toBe('Second floor');
  await expect(form.save).toHaveCount(0);

  await page.getByTestId('add-sub-items-plus').click();
  const item = page.getByTestId('sub-item-edit');
  await item.getByText('Name', { exact: true }).click();
  await input.fill('Slides');
  await form.done();
  await deleteField('deliverables');
  // Third case: an item is being added to a field that is deleted meanwhile. Waiting for the field
  // to leave the form makes sure that Add is pressed after the page knows of it.
  await expect(form.field('Deliverables')).toHaveCount(0);
  await item.getByText('Add', { exact: true }).click();
  await answer('Copy Text');
  // Asks for a part of the text only, as the copy of an item may hold more than the name that was
  // typed.
  expect(await readCopy()).toContain('Slides');
  await expect(form.save).toHaveCount(0);
});

test('an old address opens a moved table where it is now, and tells that a deleted table or solution is gone', async ({
  page,
  platform,
  signIn,
}) => {
  await signIn(page);
  await openTable(page, 'Tasks');
  await finishLoading(page);
  // Taken while the table still belongs to Client Projects, so it goes on naming that solution
  // after the move and both deletions.
  const address = page.url();
  const { send, solution, table } = await colleagueAt(platform.url);
  const [home, office] = [await solution('Client Projects'), await solution('Office & Hiring')];
  const { id } = await table('Tasks');
  await send('POST', `applications/${id}/move/`, { solution: office.id });
  await page.goto(address);
  await expect(page.getByTestId('header-title')).toHaveText('Office & Hiring');
  await expect(page.getByText('Draft the sitemap').first()).toBeVisible();

  // Shared by both deletions. Waits for the notice and confirms it, as the page underneath is
  // checked afterwards.
  const readNotice = async () => {
    await expect(page.getByText(/deleted/)).toBeVisible();
    await page.getByRole('button', { name: 'Ok' }).click();
  };
  await page.goBack();
  await send('DELETE', `applications/${id}/`);
  await page.goto(`${address}?editRecord=${id}`);
  await readNotice();
  // The table is gone but the solution in the address still exists, so the member ends up there;
  // once the solution is deleted too, the home page is what remains.
  await expect(page.getByTestId('header-title')).toHaveText('Client Projects');

  await send('POST', `solutions/${home.id}/mark_as_deleted/`);
  await page.goto(address);
  await readNotice();
  await homeTab(page).waitFor();
});

test('an open table shows the new name of a linked record, also after the connection was lost', async ({
  page,
  platform,
  signIn,
}) => {
  await signIn(page);
  await openTable(page, 'Projects');
  const clients = await findTable(platform.url, 'Clients');
  const { id, title } = (await clients.findRecord('Wexford Museum')) as { id: string; title: string };
  const cells = page.getByText(title);
  // The old name has to be on screen before the rename; otherwise the page might load the new one
  // from the start and the test would prove nothing.
  await cells.first().waitFor();
  // Cuts the sockets and lets the page settle before the rename, so the new name has to arrive
  // after the reconnect. The change is made in Clients while Projects is open, so it concerns a
  // linked record and not one of the open table's own.
  await platform.control('cut-sockets');
  await finishLoading(page);
  const { send } = await colleagueAt(platform.url);
  await send('PATCH', `applications/${clients.id}/records/${id}/`, { title: 'Museum of the City' });
  await expect(page.getByText('Museum of the City').first()).toBeVisible();
});
