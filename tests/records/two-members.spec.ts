/*
 * Tests what becomes of a record in the open form when another member changes it at the same time.
 * The browser plays one member; the other has no page and acts through platform commands or direct
 * requests. The order of steps carries these tests: the form or sheet is opened, the other change
 * is made, and where possible the page is seen to show it before the member goes on, since a check
 * made too early would pass without testing anything. The results are read from the page and from
 * the stored record. The last tests cover a guest, a refused save and the number of renders.
 */
import { chooseTable, expect, finishLoading, searchList, test } from '../fixtures';
import { colleagueAt } from '../live/helpers';
import { watchRenders } from '../reports/helpers';
import { findTable, openTable, recordForm, watchChanges } from './helpers';

const COLLEAGUE = 'priya.raman@kavroplenx.test';
const PROJECT = 'Annual report';

/** Changes a record while it is open in the form of the demo member. */
function colleague(control: (command: string, body: object) => Promise<unknown>, application: string) {
  // Bound to one table, so that a test passes just the record and the new values. With undefined
  // as the record, a new one is created.
  return (record: string | undefined, values: Record<string, unknown>) =>
    control('change', { email: COLLEAGUE, application, record, values });
}

test('links, files and votes of two members are all kept', async ({ page, platform, signIn }) => {
  const projects = await findTable(platform.url, 'Projects');
  const tasks = await findTable(platform.url, 'Tasks');
  // What the record holds now is kept as the baseline, because the counts at the end are relative
  // to it.
  const { id, ...project } = await projects.findRecord(PROJECT);
  const linked = project.tasks as string[];
  const votes = (project.team_vote as { votes: object[] }).votes;
  await signIn(page);
  await openTable(page, 'Projects');
  const form = recordForm(page);
  await form.openRecord(PROJECT);
  // The document above takes its height when it has loaded.
  await finishLoading(page);
  await page.getByTestId('vote-field').click();
  await page.getByRole('button', { name: 'Add: Tasks' }).click();
  const otherTask = page.getByRole('checkbox', { name: 'Kick-off workshop' });
  await searchList(page.getByPlaceholder('Find an existing record'), 'sitemap', otherTask);
  await page.getByRole('checkbox', { name: 'Draft the sitemap' }).first().click();

  // While the picker is open, a colleague creates a task for the same project, and votes for it.
  const vote = { user_id: 'somebody-else', date: '2026-01-01' };
  // The link is made from the side of the task. The project must gain it although nobody has
  // edited the project's own list.
  await colleague(platform.control, tasks.id)(undefined, { title: 'Their task', project: [id] });
  // This list of votes was read before the member pressed the vote field, so it lacks that press.
  // If either side simply replaced the other's list, one vote would be lost.
  await colleague(platform.control, projects.id)(id, {
    team_vote: { votes: [...votes, vote] },
    files: [{ handle: 'theirs', metadata: { filename: 'theirs.txt', mimetype: 'text/plain', size: 1 } }],
  });
  await form.done();
  // Saving comes only after the colleague's task has reached the form, so the save has to respect
  // something that the form already knows.
  await expect(form.fields.getByText('Their task')).toBeVisible();
  await form.save.click();
  await expect(form.fields).toBeHidden();

  const theirTask = await tasks.findRecord('Their task');
  expect(theirTask.project).toEqual([id]);
  const saved = await projects.findRecord(PROJECT);
  // One task was linked by the member and one by the colleague: a project that had 3 tasks must
  // now have 5.
  expect(saved.tasks).toHaveLength(linked.length + 2);
  expect(saved.files).toMatchObject([{ handle: 'theirs' }]);
  const voters = (saved.team_vote as { votes: { user_id: string }[] }).votes.map((entry) => entry.user_id);
  expect(voters).toContain(vote.user_id);
  // With 3 votes at the start, the colleague makes it 4, and the press of the member turns that
  // into 5 or 3. Both give a distance of 1. A distance of 0 would mean that the member's press was
  // lost.
  expect(Math.abs(voters.length - votes.length - 1)).toBe(1); // The member has voted, or taken the vote back.
});

test('"Done" without an edit does not put an old value back', async ({ page, platform, signIn }) => {
  const table = await findTable(platform.url, 'Clients');
  const { id } = await table.findRecord('Lumen Bikes');
  const change = colleague(platform.control, table.id);
  await table.addField({ slug: 'opens', label: 'Opens', field_type: 'timefield', params: {} });
  // The stored time is what a careless "Done" would put back over the colleague's 10:00:00.
  await change(id, { opens: '09:00:00' });
  await signIn(page);
  await openTable(page, 'Clients');
  const form = recordForm(page);
  await form.openRecord('Lumen Bikes');
  // New fields are in the last section, which is closed.
  await form.field('History').click();
  // The label opens a sheet, the slug names the field for the colleague, and the value is stored
  // while the sheet is open. Empty lists are included because a removal can be undone by mistake
  // as easily as an addition.
  const sheets: [label: string, slug: string, value: unknown][] = [
    ['Company', 'title', 'Lumen Bikes & Sons'],
    ['Services', 'services', []],
    ['Email', 'email', ['theirs@lumen.example']],
    ['Phone', 'phone', []],
    ['Social Networks', 'social', { facebook_username: 'theirs' }],
    ['Client Since', 'client_since', { date: '2011-02-03T00:00:00.000Z', include_time: false }],
    ['Opens', 'opens', '10:00:00'],
  ];
  for (const [label, slug, value] of sheets) {
    await form.field(label).click();
    // The sheet must be open before the colleague's change. Otherwise it would open with the new
    // value and there would be no old one to put back.
    await expect(page.getByTestId('RightButton')).not.toHaveCount(0);
    await change(id, { [slug]: value });
    await form.done();
    // The sheet has to be gone before the next field is pressed, or the next round could take this
    // button for its own.
    await expect(page.getByTestId('RightButton')).toHaveCount(0);
  }
  await expect(form.title).toHaveText('Lumen Bikes & Sons');
  // A hidden button means that the form has no changes of its own, so none of the seven sheets has
  // taken its old value for an edit.
  await expect(form.save).toBeHidden();
});

test('"Done" in an unedited document leaves what a colleague has written meanwhile', async ({
  page,
  platform,
  signIn,
}) => {
  const table = await findTable(platform.url, 'Projects');
  const { id } = await table.findRecord(PROJECT);
  await signIn(page);
  await openTable(page, 'Projects');
  const form = recordForm(page);
  await form.openRecord(PROJECT);
  await page.getByTestId('kavrodoc-field').click();
  const editor = page.getByTestId('kavro-doc-editor-modal');
  // The editor runs in an iframe and loads late. Only when its editable part exists does it hold
  // the old document that "Done" might write back.
  await editor.locator('iframe').contentFrame().locator('[contenteditable]').waitFor();
  const content = [{ type: 'paragraph', content: [{ type: 'text', text: 'Theirs' }] }];
  const brief = { data: { type: 'doc', content }, html: '<p>Theirs</p>' };
  await colleague(platform.control, table.id)(id, { brief });
  await form.done();
  await expect(editor).toBeHidden();
  // The form shows the document in an iframe of its own, separate from the editor that has just
  // closed.
  await expect(form.fields.locator('iframe').contentFrame().getByText('Theirs')).toBeVisible();
  await expect(form.save).toBeHidden();

  // Whoever clears a document may leave its lines.
  const emptyLines = [{ type: 'paragraph' }, { type: 'paragraph' }];
  await colleague(platform.control, table.id)(id, {
    brief: { data: { type: 'doc', content: emptyLines }, html: '' },
  });
  // Paragraphs without text count as an empty document, so the form drops the frame instead of
  // showing blank lines.
  await expect(form.fields.locator('iframe')).toHaveCount(0);
});

test('an edited colour replaces the one that was opened, also when a colleague removes another', async ({
  page,
  platform,
  signIn,
}) => {
  const table = await findTable(platform.url, 'Clients');
  const { id } = await table.findRecord('Lumen Bikes');
  // As other clients store colours without a name.
  const [red, green, blue] = ['#FF0000', '#00FF00', '#0000FF'].map((value) => ({ value }));
  const change = colleague(platform.control, table.id);
  await change(id, { brand_colors: [red, green, blue] });
  await signIn(page);
  await openTable(page, 'Clients');
  const form = recordForm(page);
  await form.openRecord('Lumen Bikes');
  // Looking at one changes nothing.
  await page.getByTestId('color-picker-item').first().click();
  await form.done();
  await expect(page.getByTestId('custom-color-name')).toBeHidden();
  // These colours have no name. If "Done" wrote one into the entry, the form would now have
  // something to save.
  await expect(form.save).toBeHidden();
  await page.getByTestId('color-picker-item').nth(1).click();
  await page.getByTestId('custom-color-name').fill('Night');
  // Green is at index 1 when it is opened and at index 0 once red is gone. Replacing by position
  // would put "Night" over blue and leave [green, Night]; the entry has to be found by what it was
  // when it was opened.
  await change(id, { brand_colors: [green, blue] });
  await form.done();
  await form.save.click();
  await expect(form.fields).toBeHidden();
  const { brand_colors: saved } = await table.findRecord('Lumen Bikes');
  expect(saved).toEqual([{ name: 'Night', value: green!.value }, blue]);
});

test('what is typed stays in its IP address while a colleague changes the others', async ({
  page,
  platform,
  signIn,
}) => {
  const table = await findTable(platform.url, 'Equipment');
  const { id } = await table.findRecord('Canon EOS R6 #1');
  const toEntries = (addresses: string[]) => addresses.map((address) => ({ address, country_code: '' }));
  // The colleague sends the whole list each time, so an entry may change its position or be
  // missing from one call to the next.
  const change = (...addresses: string[]) =>
    colleague(platform.control, table.id)(id, { address: toEntries(addresses) });
  await change('1.1.1.1', '2.2.2.2');
  await signIn(page);
  await page.getByText('Office & Hiring').first().click();
  await chooseTable(page, 'Equipment');
  const form = recordForm(page);
  await form.openRecord('Canon EOS R6 #1');
  const inputs = form.fields.getByTestId('address-text-input');
  // Types with the keyboard instead of filling an input, so the text goes wherever the focus is
  // and a lost focus shows up. The values are sorted before they are compared, so the expected
  // ones must be passed in sorted order.
  const type = async (text: string, ...shown: string[]) => {
    await page.keyboard.type(text);
    await expect
      .poll(() => inputs.evaluateAll((all) => all.map((input) => (input as HTMLInputElement).value).sort()))
      .toEqual(shown);
  };
  await inputs.last().click();
  await page.keyboard.press('End');
  await type('2', '1.1.1.1', '2.2.2.22');
  await change('3.3.3.3', '2.2.2.2');
  await expect(inputs.and(page.locator('[value="3.3.3.3"]'))).toBeVisible();
  await type('2', '2.2.2.222', '3.3.3.3');
  // Emptied, it waits for the next address.
  await page.keyboard.press('ControlOrMeta+a');
  await page.keyboard.press('Backspace');
  await change('3.3.3.3', '4.4.4.4', '2.2.2.2');
  // Three inputs, the empty one included. Waiting for them ensures that the change is on the page
  // before typing continues.
  await expect(inputs).toHaveCount(3);
  await type('5.5.5.5', '3.3.3.3', '4.4.4.4', '5.5.5.5');
  await form.save.click();
  await expect(form.fields).toBeHidden();
  const { address } = await table.findRecord('Canon EOS R6 #1');
  // Sets are compared by content and without order. Entries are objects, so two equal ones would
  // both stay in the set and a duplicate would still fail.
  expect(new Set(address as object[])).toEqual(new Set(toEntries(['3.3.3.3', '4.4.4.4', '5.5.5.5'])));
});

test('a colleague who changes a record before the answer to a save arrives is not overwritten', async ({
  page,
  platform,
  signIn,
}) => {
  const table = await findTable(platform.url, 'Clients');
  const { id } = await table.findRecord('Lumen Bikes');
  await signIn(page);
  await openTable(page, 'Clients');
  const form = recordForm(page);
  await form.openRecord('Lumen Bikes');
  await form.typeInto('Company', 'recordtitlefield-modal-input', 'Lumen Wheels');
  // Delays the answer, not the save. route.fetch stores "Lumen Wheels" first, then the colleague
  // stores a newer title, and only when the form shows that one does the page get its answer.
  await page.route(/records\/\w+\/$/, async (route) => {
    const response = await route.fetch();
    await colleague(platform.control, table.id)(id, { title: 'Lumen & Sons' });
    await expect(form.title).toHaveText('Lumen & Sons');
    // The answer is now older than what the page shows. Taking it over as it is would bring back
    // the member's title.
    await route.fulfill({ response });
  });
  await form.save.click();
  await expect(form.fields).toBeHidden();
  await expect(page.getByTestId('grid-row').filter({ hasText: 'Lumen & Sons' })).toBeVisible();
});

test('choices that two members add at the same time are both kept, also after a failure', async ({
  page,
  platform,
  signIn,
}) => {
  const table = await findTable(platform.url, 'Clients');
  await table.changeField('industry', { new_choices_allowed: true });
  await signIn(page);
  await openTable(page, 'Clients');
  const form = recordForm(page);
  await form.openRecord('Lumen Bikes');
  await form.field('Industry').click();

  const { choices } = table.getField('industry').params as { choices: object[] };
  const theirs = { label: 'Colleague choice', value: 'theirs', value_color: '#FF5757' };
  // The picker is already open, so the colleague's choice has to appear in it without being opened
  // again.
  await table.changeField('industry', { new_choices_allowed: true, choices: [...choices, theirs] });
  await expect(page.getByText('Colleague choice').last()).toBeVisible();

  await page.getByText(/^Add New$/i).click();
  await page.getByPlaceholder('Enter value').fill('Dropped');
  await page.keyboard.press('Escape');
  // A name that was typed and then dropped must not become a choice. The comparison of the stored
  // list below would reveal it.
  await page.getByRole('button', { name: 'Exit Without Saving' }).click();
  await form.field('Industry').click();

  await page.getByText(/^Add New$/i).click();
  await page.getByPlaceholder('Enter value').fill('My choice');
  // The first attempt to store the choice fails. The input must keep the typed text, so that
  // pressing Enter is enough to try again.
  await platform.control('next', { path: 'change_field', status: 503 });
  await form.done();
  await page.getByRole('alertdialog').getByRole('button').click();
  await expect(page.getByPlaceholder('Enter value')).toHaveValue('My choice');
  // Set up before the key is pressed, so that a quick answer is not missed.
  const saved = page.waitForResponse((response) => response.url().includes('change_field'));
  await page.getByPlaceholder('Enter value').press('Enter');
  await saved;
  // Loads the table anew on each call, because the poll at the end has to see what is stored at
  // that moment.
  const loadChoices = async () =>
    (await findTable(platform.url, 'Clients')).getField('industry').params.choices;
  const stored = await loadChoices();
  // Arrays must agree in length here, so "Dropped" must be absent and "My choice" must be there
  // once despite two attempts. The colleague's choice stands before it because it was stored
  // first.
  expect(stored).toMatchObject([...choices, { label: 'Colleague choice' }, { label: 'My choice' }]);

  // In the form itself, leaving it ends the typing.
  await form.done();
  // With radio buttons the choices are part of the form instead of a sheet, so there is no "Done"
  // that would store a typed one.
  await table.changeField('industry', {
    new_choices_allowed: true,
    choices: stored,
    control_type: 'radiobutton',
  });
  await page.getByText(/^Add New$/i).click();
  await page.getByPlaceholder('Enter value').fill('Last choice');
  await page.goBack();
  // Going back gives the test nothing to wait for, so the stored list is asked for until the last
  // choice is in it.
  await expect.poll(loadChoices).toMatchObject([...(stored as object[]), { label: 'Last choice' }]);
});

test('a new tag keeps its name when a colleague adds another one, and is the one that a colleague has made', async ({
  page,
  platform,
  signIn,
}) => {
  const table = await findTable(platform.url, 'Projects');
  const { id, tags } = (await table.findRecord(PROJECT)) as { id: string; tags: string[] };
  const change = colleague(platform.control, table.id);
  await signIn(page);
  await openTable(page, 'Projects');
  const form = recordForm(page);
  await form.openRecord(PROJECT);
  await table.changeField('tags', { choices: [{ label: 'Autumn', value: 'autumn' }] });
  // What is pushed afterwards shows that the tag has arrived.
  await change(id, { budget: '4321' });
  await expect(form.fields.getByText('$4,321')).toBeVisible();
  await form.field('Tags').click();
  // Leaves the name unconfirmed in the input, so that the caller can decide whether Enter or
  // "Done" ends it.
  const addTag = async (label: string) => {
    await page.getByText('Add Tag').click();
    await page.getByTestId('add-tag-field').fill(label);
  };
  await addTag('Mine');
  await page.getByTestId('add-tag-field').press('Enter');
  // The name of an existing tag chooses it.
  await page.getByRole('checkbox', { name: 'Mine' }).click();
  // The checkbox has just been cleared, so entering the same name must tick the existing tag again
  // and not create a second one.
  await addTag('Mine');
  await page.getByTestId('add-tag-field').press('Enter');
  // "Done" takes what is typed, too.
  await addTag('Autumn');
  await form.done();

  const choices = [{ label: 'Theirs', value: 'theirs' }];
  const topics = { slug: 's900000001', label: 'Topics', field_type: 'tagsfield', params: { choices } };
  // The tag is created by way of a field in another table, and the record then refers to it by
  // value. The form must still find its label.
  await (await findTable(platform.url, 'Clients')).addField(topics);
  // This list dates from the start of the test and has neither "Mine" nor "Autumn", which are not
  // saved yet. The form must take in the new tag and keep both of them.
  await change(id, { tags: [...tags, 'theirs'] });
  await expect(form.fields.getByText('# Theirs')).toBeVisible();
  await form.save.click();
  await expect(form.fields).toBeHidden();
  await form.openRecord(PROJECT);
  await expect(form.fields.getByText('# Mine')).toBeVisible();
  // The colleague created "Autumn" with the value "autumn". Finding that value shows that the
  // typed name was matched to the existing tag and did not get a new id.
  expect((await table.findRecord(PROJECT)).tags).toContain('autumn');
});

test('the member learns that the record was deleted meanwhile', async ({ page, platform, signIn }) => {
  const table = await findTable(platform.url, 'Projects');
  const { id } = await table.findRecord(PROJECT);
  await signIn(page);
  await openTable(page, 'Projects');
  const form = recordForm(page);
  await form.openRecord(PROJECT);
  await form.typeInto('Project', 'recordtitlefield-modal-input', 'Typed for long');
  // Deleted while the form holds an unsaved title. The alert must come by itself, without the
  // member trying to save.
  await table.deleteRecord(id);
  const alert = page.getByRole('alertdialog');
  await expect(alert).toContainText('This record was deleted');
  await alert.getByRole('button').last().click();
  // Closing the alert leaves the form open, so the typed text is still there to be read or copied.
  await expect(form.title).toHaveText('Typed for long');
});

test('a guest changes the status of a record', async ({ page, signIn }) => {
  await signIn(page, 'nora.whitfield@kavroplenx.test');
  await page.getByText('Marketing & Events').first().click();
  // Whichever record comes first will do, since the test changes only its status.
  const first = page.getByTestId('grid-row').first();
  await first.click();
  const form = recordForm(page);
  await form.fields.waitFor();
  const changes = watchChanges(page, '/records/');
  await form.field('Status').click();
  await page.getByTestId('status-list').getByText('Backlog').click();
  await form.save.click();
  await expect(form.fields).toBeHidden();
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
  // Exactly one request, in which the status is an object with a value and not a plain string.
  // Further keys in it are ignored.
  expect(changes).toMatchObject([{ status: { value: 'backlog' } }]);
});

test('a refused save says which field is wrong', async ({ page, platform, signIn }) => {
  const table = await findTable(platform.url, 'Clients');
  const other = await table.findRecord('Fielding & Rowe');
  // The other record has two addresses, so sharing just one of them must be enough for a refusal.
  await colleague(platform.control, table.id)(other.id, {
    email: ['shared@x.example', 'second@x.example'],
  });
  await signIn(page);
  await openTable(page, 'Clients');
  const form = recordForm(page);
  await form.openRecord('Lumen Bikes');
  await form.field('Email').click();
  await page.getByTestId('email-input').first().fill('shared@x.example');
  await form.done();
  await form.save.click();
  // The form lets the value pass, and the save is what fails. The alert puts the label of the
  // field before the reason, so that the member knows where to look.
  await expect(page.getByRole('alertdialog')).toContainText(
    'Email: A record with this value already exists.',
  );
});

test('a form re-renders only what changes while somebody types in it', async ({ page, platform, signIn }) => {
  const table = await findTable(platform.url, 'Projects');
  const priya = await colleagueAt(platform.url);
  // The opened project belongs to the first solution, not to the second. A change to the second
  // must therefore not touch the form at all.
  const [own, other] = [await priya.solution('Client Projects'), await priya.solution('Marketing & Events')];
  await signIn(page);
  await openTable(page, 'Projects');
  await recordForm(page).openRecord(PROJECT);
  const countRenders = await watchRenders(page, '[data-testid=edit-record-modal] *');
  // Nothing announces that no render will follow, so a fixed pause has to do. The count must begin
  // anew with each call, or the sum in the poll below could never come down to 0.
  const settle = async () => {
    await page.waitForTimeout(500);
    return countRenders();
  };
  // Twice, because a late answer may still bring a title or a picture.
  await expect.poll(async () => (await settle()) + (await settle())).toBe(0);
  // The number of elements in the form is the yardstick. With 400 of them, a limit of a quarter
  // allows at most 99 renders, however large the form grows.
  const fieldCount = await page.locator('[data-testid=edit-record-modal] *').count();

  await priya.send('PATCH', `solutions/${other.id}/`, { name: 'Renamed' });
  // The pause inside settle also gives the pushed change its time to arrive, so 0 means that it
  // was received without a render.
  expect(await settle()).toBe(0);
  await priya.send('PATCH', `solutions/${own.id}/`, { name: 'Renamed too' });
  expect(await settle()).toBeLessThan(fieldCount / 4);
  await priya.send('PATCH', `applications/${table.id}/`, { name: 'Renamed' });
  await expect(page.getByText('Renamed', { exact: true }).first()).toBeAttached();
  expect(await settle()).toBeLessThan(fieldCount / 4);

  // After a reconnect, the record and its table are loaded again.
  const loads = [`/records/`, `/applications/${table.id}/`].map((path) =>
    page.waitForResponse((response) => response.url().includes(path)),
  );
  // The waits for both requests already exist when the sockets are cut, so a quick reconnect
  // cannot slip past them.
  await platform.control('cut-sockets');
  await Promise.all(loads);
  // The limit is looser here because the record and its table both arrive as new data, but equal
  // values must still not render the whole form again.
  expect(await settle()).toBeLessThan(fieldCount / 2);
});
