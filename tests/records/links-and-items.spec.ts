/*
 * Browser tests of what a record form holds besides plain values: cards of linked records, and
 * sub-items kept in the `deliverables` field of a task. Field settings are prepared through the
 * API before the page loads the table, the form is worked with like a member would, and several
 * tests then read the saved record back through the API. `openTask` gives the sub-item tests a
 * task of their own with known items. When forms lie on top of each other, `last()` picks the
 * upper one.
 */
import type { Page } from '@playwright/test';
import { expect, finishLoading, holdAnswer, pressToClose, searchList, test } from '../fixtures';
import { colleagueAt } from '../live/helpers';
import { findTable, openTable, recordForm, watchChanges } from './helpers';

/**
 * The first test unlinks two of this project's tasks, so it needs at least two at the start.
 */
const PROJECT = 'Annual report';
/**
 * `findRecord` returns a single record for a title, so the test that opens two such tasks reads
 * the first one back before it creates the second.
 */
const TASK = 'Print run';

/** Creates a task and opens it by its link, because it is far down in its table. */
async function openTask(page: Page, url: string, items: Record<string, unknown>[]) {
  // The task is created by a colleague through the API, so no form has to be filled in and the
  // items can have fixed ids.
  const colleague = await colleagueAt(url);
  const [account] = await colleague.send<{ slug: string }[]>('GET', 'accounts/');
  const table = await colleague.table('Tasks');
  const solution = await colleague.solution('Client Projects');
  const task = await colleague.send('POST', `applications/${table.id}/records/`, {
    title: TASK,
    deliverables: { items },
  });
  // The `editRecord` parameter opens the form on top of the table.
  await page.goto(`${url}/en/${account?.slug}/solution/${solution.id}/${table.id}?editRecord=${task.id}`);
  // Waits for the form only. The report behind it and the member's rights may still be loading, so
  // tests that need them wait for them separately.
  await recordForm(page).fields.waitFor();
}

test('records are linked, created for a link and unlinked', async ({ page, platform, signIn }) => {
  const projects = await findTable(platform.url, 'Projects');
  const tasks = await findTable(platform.url, 'Tasks');
  // The links are read before the page changes anything; all counts below are relative to this
  // list.
  const { tasks: before } = (await projects.findRecord(PROJECT)) as unknown as { tasks: string[] };
  await signIn(page);
  await openTable(page, 'Projects');
  const form = recordForm(page);
  await form.openRecord(PROJECT);
  const cards = form.fields.getByTestId('linked-record-compact-card');
  await expect(cards).toHaveCount(before.length);

  const addTask = page.getByRole('button', { name: 'Add: Tasks' });
  await addTask.click();
  const otherTask = page.getByRole('checkbox', { name: 'Kick-off workshop' });
  // "Kick-off workshop" does not contain the search term, so it is a row that the search has to
  // remove.
  await searchList(page.getByPlaceholder('Find an existing record'), 'sitemap', otherTask);
  const found = page.getByRole('checkbox', { name: 'Draft the sitemap' });
  await found.first().click();
  // Escape with an unsaved choice asks first. "Cancel" must return to the list with the box still
  // checked.
  await page.keyboard.press('Escape');
  await page.getByRole('alertdialog').getByRole('button', { name: 'Cancel' }).click();
  await expect(found.first()).toBeChecked();
  await form.done();
  await expect(cards).toHaveCount(before.length + 1);

  await addTask.click();
  // Another task of the same name, since the first is linked by now. It is checked but not
  // confirmed before a new record is created, and this choice has to be kept along with the new
  // one.
  await page.getByRole('checkbox', { name: 'Draft the sitemap' }).first().click();
  await page.getByText('Create New Record').click();
  const newTask = recordForm(page);
  // The new task already shows the project it is created for, although nobody has chosen it there.
  await expect(newTask.fields.last().getByText(PROJECT)).toBeVisible();
  await newTask.fields.last().getByText('Task', { exact: true }).click();
  await page.getByTestId('recordtitlefield-modal-input').fill('Print the cover');
  await page.getByTestId('recordtitlefield-modal-input').press('Enter');
  await page.getByTestId('record-save-button').last().click();
  // Back to one form: the new task's form has closed and the project's is still open.
  await expect(form.fields).toHaveCount(1);
  await expect(form.fields.getByText('Print the cover')).toBeVisible();

  // The sheet that an action opens gives the focus back, but the row stays closed.
  const card = (await cards.first().boundingBox())!;
  // The swipe runs along the middle of the card, 200 pixels to the left. The steps produce moves
  // in between, as a real drag does; a single jump might not be taken for a swipe.
  const y = card.y + card.height / 2;
  await page.mouse.move(card.x + 250, y);
  await page.mouse.down();
  await page.mouse.move(card.x + 50, y, { steps: 8 });
  await page.mouse.up();
  await form.fields.getByRole('button', { name: 'More' }).first().click();
  await page.getByText('Remove link').waitFor();
  // A corner of the backdrop is clicked, because its centre may be covered by the sheet.
  await page.getByTestId('modal-backdrop').click({ position: { x: 10, y: 10 } });
  await expect(page.getByText('Remove link')).toHaveCount(0);
  await expect(form.fields.getByRole('button', { name: 'More' }).first()).toBeFocused();
  // Polled because the row may still be sliding. The card has to end at the x position it had
  // before the swipe.
  await expect.poll(async () => (await cards.first().boundingBox())!.x).toBe(card.x);

  // Actions behind a swipe can be reached by keyboard.
  await cards.first().focus();
  // The first Tab reaches the action that unlinks at once. With three tasks added, the count falls
  // from `before.length + 3` to `before.length + 2`.
  await page.keyboard.press('Tab');
  await page.keyboard.press('Enter');
  await expect(cards).toHaveCount(before.length + 2);
  // The unlinked card is gone, so this is the next one. Two Tabs reach "More", whose sheet offers
  // the same removal.
  await cards.first().focus();
  await page.keyboard.press('Tab');
  await page.keyboard.press('Tab');
  await page.keyboard.press('Enter');
  await page.getByText('Remove link').click();
  await expect(cards).toHaveCount(before.length + 1);

  await form.save.click();
  await expect(form.fields).toBeHidden();
  const made = await tasks.findRecord('Print the cover');
  const saved = await projects.findRecord(PROJECT);
  // The order of the links is left open. With 5 tasks at first, 3 old ones remain and 3 are added,
  // which makes 6, or `before.length + 1`; the length check rules out extra or doubled links.
  expect(saved.tasks).toEqual(expect.arrayContaining([...before.slice(2), made.id]));
  expect(saved.tasks).toHaveLength(before.length + 1);
  expect(saved.tasks).not.toContain(before[0]);
  expect(saved.tasks).not.toContain(before[1]);
  // The link must also be stored on the task's side, and only to this project.
  expect(made.project).toEqual([saved.id]);
});

test('a linked record can take the unique name of one that was deleted', async ({
  page,
  platform,
  signIn,
}) => {
  // Set before signing in, so the page loads the title field as unique from the start.
  await (await findTable(platform.url, 'Projects')).changeField('title', { unique: true });
  await signIn(page);
  await openTable(page, 'Clients');
  const form = recordForm(page);
  await form.openRecord('Lumen Bikes');
  // The names are compared with those in the list of records to link.
  await page.getByRole('button', { name: 'Add: Projects' }).click();
  // Makes sure the list, with "Customer survey" in it, has been loaded before that project is
  // deleted. Without this, there would be no old name to compare with.
  await page.getByPlaceholder('Find an existing record').waitFor();
  await page.keyboard.press('Escape');

  await form.fields.getByText('Customer survey').click();
  // The project's form lies over the client's, and both have this menu.
  await page.getByTestId('edit-record-menu').last().click();
  await page.getByText('Delete Record', { exact: true }).click();
  await page.getByRole('menuitem', { name: 'Yes, delete this record' }).click();
  await expect(form.fields).toHaveCount(1);
  await form.fields.getByText('City bike launch film').click();
  // Until the second form is there, `last()` would still mean the client's form.
  await expect(form.fields).toHaveCount(2);
  await form.fields.last().getByText('Project', { exact: true }).click();
  await page.getByTestId('recordtitlefield-modal-input').fill('Customer survey');
  await page.getByTestId('recordtitlefield-modal-input').press('Enter');
  await form.save.last().click();
  // The upper form closes only if the name is accepted, so this shows that the deleted project no
  // longer holds it.
  await expect(form.fields).toHaveCount(1);
});

test('cards show the fields of records that this member or a colleague links', async ({
  page,
  platform,
  signIn,
}) => {
  const projects = await findTable(platform.url, 'Projects');
  const tasks = await findTable(platform.url, 'Tasks');
  // The cards of linked tasks now show their project and notes. `deliverables` is not among these
  // fields, which matters for the check of the loaded data.
  await projects.changeField('tasks', { visible_fields: ['project', 'notes'] });
  const { id, tasks: before } = (await projects.findRecord(PROJECT)) as { id: string; tasks: string[] };
  const colleague = await colleagueAt(platform.url);
  const add = (title: string, notes: string) =>
    colleague.send('POST', `applications/${tasks.id}/records/`, { title, notes });
  await add('Choose the paper', 'Matt');
  // Its id is kept because the colleague links this task later, while the form is open.
  const other = await add('Fold the sheets', 'By hand');
  await signIn(page);
  await openTable(page, 'Projects');
  const form = recordForm(page);
  await form.openRecord(PROJECT);
  const cards = form.fields.getByTestId('linked-record-compact-card');
  // The text of the project appears on a card only through the task's own link back to it.
  await expect(cards.first()).toContainText(PROJECT);

  // Collecting begins after the record has opened, so that only the answers for choosing and
  // searching are counted.
  const loads: string[] = [];
  page.on('response', async (response) => {
    if (/records_with_related|records\/list/.test(response.url())) loads.push(await response.text());
  });
  await page.getByRole('button', { name: 'Add: Tasks' }).click();
  const choice = page.getByRole('checkbox', { name: 'Choose the paper' });
  const search = page.getByPlaceholder('Find an existing record');
  // Cards show and find what the tasks link to.
  await search.fill('Solar calculator');
  await expect(page.getByRole('checkbox').first()).toContainText('Solar calculator');
  // Two answers must be enough for the list and this search, and neither may contain the field
  // that no card shows.
  expect(loads).toHaveLength(2);
  expect(loads.join()).not.toContain('deliverables');
  await search.fill('paper');
  await expect(choice).toContainText('Matt');
  await choice.click();
  await form.done();
  // The card shows the notes before the record has been saved.
  await expect(cards.filter({ hasText: 'Choose the paper' })).toContainText('Matt');

  // The request replaces the whole list of links, so the earlier ones are sent again. The open
  // form has to show the new card without a reload.
  await colleague.send('PATCH', `applications/${projects.id}/records/${id}/`, {
    tasks: [...before, other.id],
  });
  await expect(cards.filter({ hasText: 'Fold the sheets' })).toContainText('By hand');
});

test('items are added, changed and deleted, and a filter loses none', async ({ page, platform, signIn }) => {
  const tasks = await findTable(platform.url, 'Tasks');
  // Two items are "open" and one is "sent". Under the filter below, only "Slides" and "Poster" are
  // shown, while "Handout" must survive every later change unseen.
  const items = [
    { id: 'a'.repeat(24), name: 'Slides', state: 'open', pages: 12 },
    { id: 'b'.repeat(24), name: 'Handout', state: 'sent', pages: 2 },
    { id: 'c'.repeat(24), name: 'Poster', state: 'open', pages: 1 },
  ];
  const filter = { field: 'state', comparison: 'is', value: 'open' };
  const { structure } = tasks.getField('deliverables').params as { structure: { slug: string }[] };
  // The default is 0, a value that a plain truth check would take for missing. It has to be saved
  // with the new item.
  const copies = { slug: 'copies', label: 'Copies', field_type: 'numberfield', params: { default_value: 0 } };
  // `changeField` merges settings by name but replaces the value of each, so the existing columns
  // have to be listed again beside the new one.
  await tasks.changeField('deliverables', {
    structure: [...structure, copies],
    field_views: [{ sort_data: [], filter_data: filter }],
  });

  await signIn(page);
  await openTask(page, platform.url, items);
  const form = recordForm(page);
  const rows = page.getByTestId('sub-item-row');
  await expect(rows).toHaveCount(2);
  await expect(form.fields.getByText('Handout')).toBeHidden();

  await page.getByTestId('add-sub-items-plus').click();
  const item = page.getByTestId('sub-item-edit');
  // The number counts the hidden item too: three exist, though only two rows are shown.
  await expect(item.getByText('Item 4')).toBeVisible();
  await item.getByText('Name', { exact: true }).click();
  // The trailing space must not be saved; the names read back below contain "Invitation" without
  // it.
  await page.getByTestId('textfield-modal-input').pressSequentially('Invitation ');
  await page.getByTestId('textfield-modal-input').press('Enter');
  await item.getByText('Add', { exact: true }).click();
  // The new item is listed although the test has given it no state and the filter is on.
  await expect(rows).toHaveCount(3);

  await rows.first().click();
  await item.getByText('Pages', { exact: true }).click();
  await page.getByRole('textbox', { name: 'Pages' }).press('ControlOrMeta+a');
  // Typed with a thousands separator and a trailing space, to be saved as 1400.
  await page.getByRole('textbox', { name: 'Pages' }).pressSequentially('1,400 ');
  await form.done();
  await item.getByText('Update', { exact: true }).click();

  // The rows are now "Slides", "Poster" and "Invitation", so index 1 is "Poster". In the full list
  // index 1 is the hidden "Handout"; deleting by the shown position would remove the wrong item.
  await rows.nth(1).focus();
  await page.keyboard.press('Tab');
  await page.keyboard.press('Enter');
  await page.getByRole('menuitem', { name: 'Yes, delete this item' }).click();
  await expect(rows).toHaveCount(2);

  // Watching begins before the save, so that its request is seen. Adding, changing and deleting
  // items must go out together in one request.
  const changes = watchChanges(page, '/records/');
  await form.save.click();
  await expect(form.fields).toBeHidden();
  expect(changes).toHaveLength(1);
  const { deliverables } = (await tasks.findRecord(TASK)) as unknown as {
    deliverables: { items: { name: string; pages?: unknown }[]; count: number };
  };
  // The hidden item is still in its place between the others, and only "Poster" is gone.
  expect(deliverables.items.map(({ name }) => name)).toEqual(['Slides', 'Handout', 'Invitation']);
  // Compared as text, so both the number 1400 and the string "1400" pass, but not "1,400".
  expect(String(deliverables.items[0]?.pages)).toBe('1400');
  expect(deliverables.items[2]).toMatchObject({ copies: 0 });

  // Turns only the state column into plain text. Its filter stays as it was for the former type,
  // and must then hide nothing, so all three items of the second task are shown.
  const asText = (column: { slug: string }) =>
    column.slug === 'state' ? { ...column, field_type: 'textfield', params: {} } : column;
  await tasks.changeField('deliverables', {
    structure: structure.map(asText),
    field_views: [{ sort_data: [], filter_data: filter }],
  });
  await openTask(page, platform.url, items);
  await expect(rows).toHaveCount(3);
});

test('the second click of a double click presses nothing below, but quick clicks in one place all count', async ({
  page,
  platform,
  signIn,
}) => {
  await signIn(page);
  await openTask(page, platform.url, []);
  const form = recordForm(page);
  await page.getByTestId('add-sub-items-plus').click();
  const item = page.getByTestId('sub-item-edit');
  await item.getByText('Name', { exact: true }).click();
  await page.getByTestId('textfield-modal-input').fill('Invitation');
  await page.getByTestId('textfield-modal-input').press('Enter');
  // The modal has to be gone first, or it could receive the double click.
  await expect(page.getByTestId('textfield-modal-input')).toHaveCount(0);
  // "Save" of the record is at the same place.
  await item.getByText('Add', { exact: true }).dblclick();
  await expect(page.getByTestId('sub-item-row')).toHaveCount(1);
  // "Save" is still enabled, so there are changes left to save: the second click has not pressed
  // it.
  await expect(form.save).toBeEnabled();

  await form.field('Due Date').click();
  // Matches a heading such as "March 2031", whichever month the calendar opens with.
  const month = page.getByText(/^[A-Z]\w+ 20\d\d$/);
  const shown = new Date(await month.innerText());
  // Three quick clicks on one spot are meant, unlike in the double click above, and must move the
  // calendar by three months.
  await page.getByRole('button', { name: 'Next month' }).click({ clickCount: 3 });
  // The date was read from a month and a year, so its day is the 1st and no short month can make
  // it spill over. A start in November 2030 gives February 2031.
  shown.setMonth(shown.getMonth() + 3);
  await expect(month).toHaveText(shown.toLocaleDateString('en-US', { month: 'long', year: 'numeric' }));
  await form.done();
  await form.save.click();
  await expect(form.fields).toBeHidden();

  // The same for screens without a sheet.
  await page.goto(platform.url);
  await page.getByRole('tab', { name: 'More' }).click();
  await page.getByTestId('solutions-more-header').click();
  const sessions = page.getByTestId('user-profile.items.active-sessions');
  await sessions.click();
  await page.getByTestId('active-session').first().waitFor();
  await page.getByTestId('navigation-back').last().dblclick();
  // One step back leads to this entry. If the second click had counted, it would have pressed
  // something on this screen and led away from it.
  await expect(sessions).toBeVisible();
});

test('a record that was opened by a link is shared with its report', async ({ page, platform, signIn }) => {
  const table = await findTable(platform.url, 'Tasks');
  await signIn(page);
  await openTask(page, platform.url, []);
  // Until the report behind the form has loaded, the link leads to the table only.
  await expect(page.getByTestId('report-header-titleAll Tasks')).toBeAttached();
  await page.getByTestId('edit-record-menu').click();
  await page.getByText('Share', { exact: true }).click();
  // The pattern asks for one more path segment between the table and `editRecord`, the report. The
  // link that `openTask` uses has none, so simply repeating the page's address would fail.
  await expect(page.getByText(new RegExp(`/${table.id}/\\w+\\?editRecord=\\w+$`))).toBeVisible();
});

test('a column is sorted for everybody', async ({ page, platform, signIn }) => {
  await signIn(page);
  await openTask(page, platform.url, [{ id: 'a'.repeat(24), name: 'Slides', pages: 12 }]);
  await finishLoading(page); // Without the member's rights, columns have no menu.
  await page.getByTestId('sub-items-column-pages').click();
  await page.getByTestId('sub-items-sort-desc').click();
  await recordForm(page).done();
  await expect(page.getByTestId('sub-items-column-pages')).toContainText('1');
  // The column shows the order before it is saved.
  const getViews = async () =>
    (await findTable(platform.url, 'Tasks')).getField('deliverables').params.field_views;
  // `getViews` finds the table again at each attempt, because a table found once keeps the
  // settings of that moment. Polling allows for the save still being under way.
  await expect.poll(getViews).toMatchObject([{ sort_data: [{ field: 'pages', direction: 'desc' }] }]);

  // Other actions of the menu open the next sheet.
  await page.getByTestId('sub-items-column-state').click();
  await page.getByText('Add Filter', { exact: true }).click();
  // The new filter starts with the column whose menu was used.
  await expect(page.getByTestId('select-item')).toHaveText('State');
});

test('sub-items are filtered by a column with several choices, until all are chosen', async ({
  page,
  platform,
  signIn,
}) => {
  const table = await findTable(platform.url, 'Tasks');
  const { structure } = table.getField('deliverables').params as { structure: object[] };
  const choices = [{ label: 'Print', value: 'print' }];
  const areas = { slug: 'areas', label: 'Areas', field_type: 'multipleselectfield', params: { choices } };
  // The new column is made visible, since its header is needed to open the menu.
  const visible_fields = ['name', 'areas'];
  await table.changeField('deliverables', { structure: [...structure, areas], visible_fields });
  await signIn(page);
  // "Site" has no value for the areas at all. It must disappear when "Print" is chosen and come
  // back with "All".
  const items = [
    { id: 'a'.repeat(24), name: 'Slides', areas: ['print'] },
    { id: 'b'.repeat(24), name: 'Site' },
  ];
  await openTask(page, platform.url, items);
  await finishLoading(page); // Without the member's rights, columns have no menu.
  // Sets the filter through the column's menu. It runs twice in a row, so the second call also
  // covers changing a filter that is already there.
  const filterBy = async (choice: string) => {
    await page.getByTestId('sub-items-column-areas').click();
    await page.getByText('Add Filter', { exact: true }).click();
    await page.getByTestId('value-button').click();
    const sheet = page.getByTestId('select-input-modal');
    await sheet.getByRole('checkbox', { name: choice }).click();
    await pressToClose(sheet.getByRole('button', { name: 'Done' }));
    // The choice must have reached the filter before the sheet is closed with "Done".
    await expect(page.getByTestId('value-button')).toHaveText(choice);
    await recordForm(page).done();
  };
  const rows = page.getByTestId('sub-item-row');
  await filterBy('Print');
  await expect(rows).toHaveText([/Slides/]);
  await filterBy('All');
  // Choosing all must mean no restriction; asking for any one of the choices would still leave out
  // the item without a value.
  await expect(rows).toHaveText([/Slides/, /Site/]);
});

test('the header of sub-items adds no item for members without its menu', async ({
  page,
  platform,
  signIn,
}) => {
  await signIn(page, 'marcus.okafor@kavroplenx.test');
  await openTask(page, platform.url, [{ id: 'a'.repeat(24), name: 'Slides', pages: 12 }]);
  // Once loading has finished, a missing menu is due to this member's rights and not to rights
  // that have yet to arrive.
  await finishLoading(page);
  // This click should do nothing. If it opened a new item, the sheet would not show "Slides" as
  // the check at the end expects.
  await page.getByTestId('sub-items-column-pages').click();
  await page.getByText('Slides', { exact: true }).click();
  await expect(page.getByTestId('sub-item-edit')).toContainText('Slides');
});

test('sections and fields are arranged for everybody', async ({ page, signIn }) => {
  await signIn(page);
  await openTable(page, 'Clients');
  const form = recordForm(page);
  await form.openRecord('Fielding & Rowe');
  const sections = form.fields.getByTestId(/^section-section__/);
  await expect(sections.first()).toContainText('Contact');
  // Index 1 is the second section, the one to be moved above "Contact".
  await sections.nth(1).getByRole('button', { name: 'More options' }).click();
  // The new name is not confirmed separately; "Move Up" follows directly, and both changes must be
  // kept.
  await page.getByTestId('change-name-input').fill('Cooperation since 2020');
  await page.getByText('Move Up').click();
  await expect(sections.first()).toContainText('Cooperation since 2020');

  await page.getByTestId('edit-record-menu').click();
  await page.getByText('Modify Fields').click();
  // The drag handle also works by keyboard: with the focus on it, Alt and the arrow key move the
  // field up.
  await page.getByTestId('drag-Services').focus();
  await page.keyboard.press('Alt+ArrowUp');
  await form.done();
  // The reload waits until the sheet has closed, so it does not interrupt the arranging.
  await expect(page.getByTestId('modify-fields')).toHaveCount(0);
  await page.reload(); // Comes back to the record.
  // Only white space may stand between the section's name and "Services", so the field has to come
  // first in it. After the reload, this can only come from what was saved.
  await expect(sections.first()).toContainText(/Cooperation since 2020\s*Services/);
});

test('records to link are sorted by a part of their names', async ({ page, platform, signIn }) => {
  const projects = await findTable(platform.url, 'Projects');
  // The dot in `contact.last_name` names one part of a field with several. The contact is also
  // made visible, so that the cards show a name to check the order by.
  await projects.changeField('client', {
    entries_allowed: 'multiple',
    visible_fields: ['contact'],
    sort_data: [{ field: 'contact.last_name', direction: 'asc' }],
  });
  await signIn(page);
  await openTable(page, 'Projects');
  await recordForm(page).openRecord(PROJECT);
  await page.getByRole('button', { name: 'Add: Client' }).click();
  await expect(page.getByRole('checkbox').first()).toContainText('Susan');
});

test('the records to link begin at the top again when a search is cleared', async ({ page, signIn }) => {
  await signIn(page);
  await openTable(page, 'Projects');
  await recordForm(page).openRecord(PROJECT);
  await page.getByRole('button', { name: 'Add: Tasks' }).click();
  const first = page.getByRole('checkbox', { name: 'Kick-off workshop' }).first();
  await first.waitFor();
  // Measured with the list at its top and no search, as the place to return to.
  const place = await first.boundingBox();
  const search = page.getByPlaceholder('Find an existing record');
  await searchList(search, 'sitemap', first);
  await search.fill('');
  await first.waitFor();
  // The same box means the same scroll position, as a list that stayed scrolled would put the row
  // elsewhere. It is polled because the row can appear before the list has settled.
  await expect.poll(() => first.boundingBox()).toEqual(place);
});

test('what a colleague empties in an open sub-item stays empty', async ({ page, platform, signIn }) => {
  const tasks = await findTable(platform.url, 'Tasks');
  // Has no state. The task is created with the state "open" added, and the colleague later sends
  // the item without it, which is how the state gets emptied.
  const item = { id: 'a'.repeat(24), name: 'Slides', pages: 12 };
  await signIn(page);
  await openTask(page, platform.url, [{ ...item, state: 'open' }]);
  const row = page.getByTestId('sub-item-row');
  await row.click();
  const sheet = page.getByTestId('sub-item-edit');
  const form = recordForm(page);
  await sheet.getByText('Name', { exact: true }).click();
  // Changed in the open sheet but not yet applied, so it meets the colleague's change halfway.
  await page.getByTestId('textfield-modal-input').fill('Deck');
  await form.done();
  await platform.control('change', {
    email: 'priya.raman@kavroplenx.test',
    application: tasks.id,
    record: (await tasks.findRecord(TASK)).id,
    values: { deliverables: { items: [{ ...item, pages: 13 }], count: 1 } },
  });
  // Waits until the colleague's change has arrived behind the sheet. If "Update" came first, the
  // two changes would not meet.
  await expect(row).toContainText('13');
  await sheet.getByText('Update', { exact: true }).click();
  await form.save.click();
  await expect(form.fields).toBeHidden();
  const { deliverables } = await tasks.findRecord(TASK);
  // The name comes from this member and the pages from the colleague. The old state "open" must
  // not return from the sheet, which was opened while it was still set.
  expect(deliverables).toEqual({ items: [{ ...item, name: 'Deck', pages: 13 }], count: 1 });
});

test('a sub-item has tags, parts of addresses and linked records with their names', async ({
  page,
  platform,
  signIn,
}) => {
  const [table, clients] = [await findTable(platform.url, 'Tasks'), await findTable(platform.url, 'Clients')];
  const { structure } = table.getField('deliverables').params as { structure: object[] };
  const tags = { slug: 'labels', label: 'Labels', field_type: 'tagsfield', params: { required: true } };
  const params = { linked_application: clients.id };
  const link = { slug: 'client', label: 'Client', field_type: 'linkedrecordfield', params };
  const city = { slug: 'location_city', label: 'City', field_type: 'textnestedfield', params: {} };
  // The address is made of nested fields. The list of visible fields names the city as
  // `place.location_city`, so a single part of it becomes a column.
  const place = { slug: 'place', label: 'Place', field_type: 'addressfield', params: { nested: [city] } };
  const visible_fields = ['name', 'client', 'place.location_city'];
  await table.changeField('deliverables', { structure: [...structure, tags, link, place], visible_fields });
  const { id } = await clients.findRecord('Solstice Yoga');
  await signIn(page);
  await finishLoading(page);
  // Holds back the answer for tags until `sendTags` is called, so that the tags field is opened
  // before its choices are there.
  const sendTags = await holdAnswer(page, '**/tags/?*');
  // The link is stored as a list of ids. The row has to show the client's name, which is not part
  // of the item.
  const values = { client: [id], place: { location_city: 'Lisbon' } };
  await openTask(page, platform.url, [{ id: 'a'.repeat(24), name: 'Slides', ...values }]);
  await expect(page.getByTestId('sub-item-row')).toContainText('Solstice Yoga');
  await expect(page.getByTestId('sub-item-row')).toContainText('Lisbon');

  await page.getByTestId('add-sub-items-plus').click();
  const item = page.getByTestId('sub-item-edit');
  await item.getByText('Labels', { exact: true }).click();
  // Released only now, with the field already open; the choices must appear in it without opening
  // it again.
  sendTags();
  await page.getByText('Retainer').last().click();
  // A column has no place where the name of a new tag could be saved.
  await expect(page.getByText('Add Tag')).toHaveCount(0);
  await recordForm(page).done();
  await expect(item.getByText('# Retainer')).toBeVisible();
});

test('a table that can have no more fields still takes columns of sub-items', async ({
  page,
  platform,
  signIn,
}) => {
  await page.route(/available-fields-limits/, async (route) => {
    const response = await route.fetch();
    // Keeps the names of all limits and sets each to 0, so `{ a: 5, b: 9 }` becomes `{ a: 0, b: 0
    // }`. The table then has no room for another field.
    const counts = Object.keys(await response.json()).map((name) => [name, 0]);
    await route.fulfill({ response, json: Object.fromEntries(counts) });
  });
  await signIn(page);
  await openTask(page, platform.url, [{ id: 'a'.repeat(24), name: 'Slides', pages: 12 }]);
  await finishLoading(page); // Without the member's rights, columns have no menu.
  await page.getByTestId('sub-items-column-pages').click();
  await page.getByText('Add new field', { exact: true }).click();
  await page.getByTestId('field-previewText').last().click();
  await page.getByTestId('create-field').getByRole('button', { name: 'Save' }).click();
  // The column appears in the form although the limits are 0, because columns of sub-items do not
  // count as fields of the table.
  await expect(recordForm(page).fields.getByText('Text', { exact: true })).toBeVisible();
  // The limits are loaded once more.
  await page.unrouteAll({ behavior: 'ignoreErrors' });
});
