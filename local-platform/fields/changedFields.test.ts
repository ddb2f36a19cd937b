/*
 * Drives a running platform over its API and checks what follows when a field is changed, deleted
 * or copied: in records, saved reports, generated titles, computed fields, tags and pushes. A test
 * typically builds tables, stores a record or report that depends on a field, changes the field
 * and reads the results back. The platform and the signed-in member serve the whole file, while
 * the solution is replaced before each test. The helpers read these variables when called, so they
 * work only once the hooks have run.
 */
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';
import type { Application, Field, JsonObject, Tag } from '../data/types.ts';
import { startPlatform, type RunningPlatform } from '../startPlatform.ts';
import { TestMember } from '../test-controls/TestMember.ts';
import { link, TestTable } from '../test-controls/TestTable.ts';

let platform: RunningPlatform;
let admin: TestMember;
let solution: string;

beforeAll(async () => {
  platform = await startPlatform({ port: 0 });
  admin = await TestMember.signedIn(platform);
});
afterAll(() => platform.close());
// A new solution keeps the tables and tags of one test out of the lists that another reads. The
// pushes of the shared member are not reset here, so tests that compare them exactly clear them
// first.
beforeEach(async () => {
  solution = (await admin.rest('POST', 'solutions/', {})).body.id;
});

/**
 * Looks admin up at call time; taking a reference to admin.send here would fail, because nobody is
 * signed in until beforeAll.
 */
const send = (method: string, path: string, body?: object) => admin.send(method, path, body);
const addTable = (...fields: Partial<Field>[]) => TestTable.added(admin, solution, fields);
/**
 * Builds a field that gets its value through another field of the same table, whose slug is
 * linked_field. Extra params are spread last, so they would win over linked_field if they named it
 * too.
 */
const reader = (slug: string, type: string, linked_field: string, params: JsonObject = {}) => ({
  slug,
  field_type: type,
  params: { linked_field, ...params },
});

/**
 * Ids are the labels in lower case, so an expected 'high' means the stored id and 'High' the label
 * that people read.
 */
const choices = ['Low', 'High'].map((label) => ({ label, value: label.toLowerCase() }));
const column = { slug: 'state', label: 'State', field_type: 'singleselectfield', params: { choices } };
const withoutHigh = { choices: choices.slice(0, 1) };

// What is left depends on the shape of the value: a single choice or a status becomes null, a list
// loses just the removed entry, a full name keeps its other parts, and sub-items keep their items
// with the one cell emptied.
test.each([
  { type: 'singleselectfield', value: 'high', left: null },
  { type: 'multipleselectfield', value: ['high', 'low'], left: ['low'] },
  { type: 'statusfield', value: { value: 'high' }, left: null },
  {
    type: 'fullnamefield',
    value: { title: 'high', first_name: 'Ada' },
    left: { title: '', first_name: 'Ada' },
  },
  {
    type: 'subitemsfield',
    params: { structure: [column] },
    changed: { structure: [{ ...column, params: withoutHigh }] },
    value: { items: [{ state: 'high' }, { state: 'low' }] },
    left: { items: [{ state: null }, { state: 'low' }] },
  },
])('a removed choice leaves the records, defaults and conditions: $type', async (sample) => {
  // The default for params uses value, so value has to be destructured before it. It also makes
  // the removed choice part of default_value; the sub-items sample brings its own params and has
  // no default.
  const { type, value, left, params = { choices, default_value: value }, changed = withoutHigh } = sample;
  const table = await addTable({ slug: 'level', field_type: type, params });
  const record = await table.add({ level: value });
  const conditions = [{ field: 'level', comparison: 'is_any_of', value: ['high', 'low'] }];
  const state = { filterWindow: { new_filters: { operator: 'and', conditions } } };
  const report: { id: string; state: typeof state } = await send('POST', 'reports/', {
    application: table.id,
    state,
  });

  await table.change('level', changed);
  // Added without a level, this record shows what the field's default has become. For the multiple
  // select, the default ['high', 'low'] must give it ['low'], although the change itself sent only
  // the choices.
  const later = await table.add({});
  for (const id of 'default_value' in params ? [record, later] : [record]) {
    // The null comes first as a fallback for a record that has no such key at all; a stored value
    // overrides it.
    expect({ level: null, ...(await table.get(id)) }).toMatchObject({ level: left });
  }
  const [kept] = ((await admin.get(`reports/${report.id}/`)) as typeof report).state.filterWindow.new_filters
    .conditions;
  // A condition on sub-items compares their number.
  expect(kept).toMatchObject({ value: type === 'subitemsfield' ? ['high', 'low'] : ['low'] });
});

// Rows pair a condition before the change with the same one afterwards, as comparison and value.
// The comparison moves to one that the new type offers, and the value takes its shape: 'is' with
// 'high' becomes 'has_any_of' with ['high']. A text is compared with the label, so one choice
// becomes 'High', but two fit no single text and leave null.
test.each([
  {
    from: 'singleselectfield',
    to: 'multipleselectfield',
    held: ['is', 'high'],
    kept: ['has_any_of', ['high']],
  },
  {
    from: 'statusfield',
    to: 'multipleselectfield',
    held: ['is_none_of', ['low']],
    kept: ['has_none_of', ['low']],
  },
  {
    from: 'multipleselectfield',
    to: 'singleselectfield',
    held: ['has_all_of', ['low']],
    kept: ['is_any_of', ['low']],
  },
  { from: 'multipleselectfield', to: 'statusfield', held: ['has_any_of', []], kept: ['is_any_of', []] },
  { from: 'singleselectfield', to: 'textfield', held: ['is_any_of', ['high']], kept: ['is', 'High'] },
  { from: 'singleselectfield', to: 'textfield', held: ['is_any_of', ['high', 'low']], kept: ['is', null] },
  { from: 'singleselectfield', to: 'emailfield', held: ['is', 'high'], kept: ['is', 'High'] },
  // No record would match these any more.
  { from: 'singleselectfield', to: 'statusfield', held: ['is', 'removed'], kept: ['is', null] },
  { from: 'yesnofield', to: 'multipleselectfield', held: ['is', 'true'], kept: ['is', null] },
  { from: 'numberfield', to: 'timefield', held: ['is_equal_to', 3], kept: ['is_equal_to', null] },
  { from: 'userfield', to: 'linkedrecordfield', held: ['has_any_of', ['m1']], kept: ['has_any_of', null] },
  {
    from: 'datefield',
    to: 'textfield',
    held: ['is', { date_mode: 'today', date_mode_value: null }],
    kept: ['is', null],
  },
])('a condition stays in force when its $from becomes a $to, if it can', async ({ from, to, held, kept }) => {
  const old = [...choices, { label: 'Removed', value: 'removed' }];
  const table = await addTable({ slug: 'level', field_type: from, params: { choices: old } });
  // This table shows level through a link, so the condition on its lookup depends on a field in
  // another table and has to be translated along with the direct one.
  const looking = await addTable(
    link('others', table.id),
    reader('levels', 'lookupfield', 'others', { field_selection: 'level' }),
  );
  const filtered = async (application: string, field: string) => {
    const conditions = [{ field, comparison: held[0], value: held[1] }];
    const state = { filterWindow: { new_filters: { operator: 'and', conditions } } };
    return (await send('POST', 'reports/', { application, state })).id as string;
  };
  const reports = [await filtered(table.id, 'level'), await filtered(looking.id, 'levels')];
  const changed = { ...(await table.getField('level')), field_type: to, params: { choices } };
  await send('PUT', `${table.path}change_field/`, changed);
  for (const id of reports) {
    const [condition] = (await admin.get(`reports/${id}/`)).state.filterWindow.new_filters.conditions;
    expect([condition.comparison, condition.value]).toEqual(kept);
  }
});

test('a condition on a part of a field does not outlast its type', async () => {
  const table = await addTable({ slug: 'place', field_type: 'addressfield' });
  const record = await table.add({ place: { location_city: 'Bern' } });
  const conditions = [{ field: 'place.location_city', comparison: 'is', value: 'Bern' }];
  const state = { filterWindow: { new_filters: { conditions } } };
  const { id: report } = await send('POST', 'reports/', { application: table.id, state });
  await send('PUT', `${table.path}change_field/`, {
    ...(await table.getField('place')),
    field_type: 'textfield',
  });
  // Compares the records that the report yields, not its stored state: a condition still filtering
  // by the missing part could hide the record. The match also fixes their number at one.
  const { records } = await send('POST', `${table.path}records-for-report/`, { report });
  expect(records).toMatchObject([{ id: record }]);
});

test('a view shows titles when its only field is deleted', async () => {
  const table = await addTable({ slug: 'area', field_type: 'textfield' });
  const state = { fieldsWindow: { visibleFields: ['area'] } };
  const { id } = await send('POST', 'reports/', { application: table.id, state });
  await table.remove('area');
  expect((await admin.get(`reports/${id}/`)).state.fieldsWindow.visibleFields).toEqual(['title']);
});

test.each(['state', 'area', ''])('a condition on a lookup ends with what it shows: %s', async (shown) => {
  const source = await addTable(
    { slug: 'level', field_type: 'singleselectfield', params: { choices } },
    {
      slug: 'state',
      field_type: 'singleselectfield',
      params: { choices: [{ label: 'Open', value: 'open' }] },
    },
    { slug: 'area', field_type: 'textfield' },
  );
  const table = await addTable(
    link('others', source.id),
    reader('seen', 'lookupfield', 'others', { field_selection: 'level' }),
  );
  const new_filters = { conditions: [{ field: 'seen', comparison: 'is', value: 'high' }] };
  const state = { filterWindow: { new_filters } };
  const { id } = await send('POST', 'reports/', { application: table.id, state });
  // A slug points the lookup at another field of the source table; otherwise the field that it
  // reads is deleted there. Either way 'high' no longer names anything that the lookup shows.
  await (shown ? table.change('seen', { field_selection: shown }) : source.remove('level'));
  const report = await admin.get(`reports/${id}/`);
  expect(report.state.filterWindow.new_filters.conditions[0].value).toBeNull();
});

test('generated titles follow the choices that they name, and outlast their last field', async () => {
  const table = await addTable(
    { slug: 'level', field_type: 'singleselectfield', params: { choices } },
    { slug: 'area', field_type: 'textfield' },
  );
  // Slugs in double brackets are replaced by the values as people read them: area 'Farm' and level
  // 'high' give 'Farm High', with the label and not the id.
  await table.change('title', { is_auto_generated: true, template: '[[area]] [[level]]' });
  const record = await table.add({ level: 'high', area: 'Farm' });
  const looking = await addTable(
    link('others', table.id),
    reader('areas', 'lookupfield', 'others', { field_selection: 'area' }),
  );
  await looking.change('title', { is_auto_generated: true, template: '[[areas]]' });
  const visit = await looking.add({ others: [record] });
  const titles = [(await table.get(record)).title];
  // Takes a change that is already under way, waits for it and notes the record's title. The calls
  // below are awaited one by one, since the next change must not start before the title has been
  // read.
  const read = async (change: Promise<unknown>) => {
    await change;
    titles.push((await table.get(record)).title);
  };
  await read(table.change('level', { choices: [choices[0], { ...choices[1], label: 'Top' }] }));
  await read(table.remove('area'));
  await read(table.remove('level'));
  // Deleting area takes its part out of the title, 'Farm Top' to 'Top', but deleting the last
  // field leaves the title as it was instead of blanking it.
  expect(titles).toEqual(['Farm High', 'Farm Top', 'Top', 'Top']);
  expect((await looking.get(visit)).title).toBe('Farm');
  expect((await table.get(await table.add({ title: 'By hand' }))).title).toBe('By hand');
});

test('"Single" keeps the first link that shows, and cuts the others at both ends', async () => {
  const contents = await addTable();
  const campaigns = await addTable(link('contents', contents.id));
  const titles = ['a', 'b', 'c'];
  // Promise.all returns the ids in the order of titles, whichever request ends first, so linked[0]
  // is the record titled 'a'.
  const linked = await Promise.all(titles.map((title) => contents.add({ title })));
  const deleted = await contents.add({ title: 'deleted' });
  // The record that is deleted next stands first in the link, so keeping simply the first entry
  // would keep one that no longer shows.
  const campaign = await campaigns.add({ contents: [deleted, ...linked] });
  await send('DELETE', contents.pathOf(deleted));
  const back = (await campaigns.getField('contents')).params.symmetric_field as string;

  await campaigns.change('contents', { entries_allowed: 'single' });
  expect((await campaigns.get(campaign)).contents).toEqual([linked[0]]);
  const held = await Promise.all(linked.map(async (id) => (await contents.get(id))[back]));
  expect(held).toEqual([[campaign], [], []]);
});

/** Projects with tasks: their number, their hours, and the names of their areas, also as clients look them up. */
async function addProjects() {
  // The tables are made in this order because a link needs the id of the table it points to:
  // clients link to projects, and projects to tasks.
  const tasks = await addTable(
    { slug: 'hours', field_type: 'numberfield' },
    { slug: 'area', field_type: 'textfield' },
  );
  const projects = await addTable(
    link('tasks', tasks.id),
    reader('count', 'countfield', 'tasks'),
    reader('total', 'rollupfield', 'tasks', { field_selection: 'hours', function: 'sum' }),
    reader('areas', 'lookupfield', 'tasks', { field_selection: 'area' }),
  );
  const clients = await addTable(
    link('projects', projects.id),
    reader('areas', 'lookupfield', 'projects', { field_selection: 'areas' }),
  );
  // The second task has neither hours nor an area: the count of 2 includes it, while the sum of 2
  // comes from the first task alone.
  const linked = [
    await tasks.add({ title: 'Sow', hours: 2, area: 'Retail' }),
    await tasks.add({ title: 'Reap' }),
  ];
  const project = await projects.add({ title: 'Farm', tasks: linked });
  const client = await clients.add({ projects: [project] });
  const figures = async () => {
    const { count, total, areas } = await projects.get(project);
    return { count, total, areas, seen: (await clients.get(client)).areas };
  };
  return { tasks, projects, project, figures };
}

/**
 * A lookup gives one list per linked record. The two tasks give [['Retail'], []], and the client,
 * with its one project, gets that whole value inside another list for the project: [[areas]].
 */
const figures = { count: 2, total: 2, areas: [['Retail'], []], seen: [[[['Retail'], []]]] };

// Where the areas go, the client's seen becomes [[]] rather than null, because its project is
// still linked and just has nothing to show.
test.each([
  {
    what: 'the link',
    table: 'projects',
    slug: 'tasks',
    left: { count: null, total: null, areas: null, seen: [[]] },
  },
  { what: 'a summed field', table: 'tasks', slug: 'hours', left: { ...figures, total: null } },
  { what: 'a looked-up field', table: 'tasks', slug: 'area', left: { ...figures, areas: null, seen: [[]] } },
] as const)('deleting $what empties what reads it', async ({ table, slug, left }) => {
  const all = await addProjects();
  expect(await all.figures()).toEqual(figures);
  // The channel has to be open before the change, or its pushes would be missed. Only projects are
  // listened to.
  await admin.listen(`application-${all.projects.id}-record`);
  admin.pushes.length = 0;
  await all[table].remove(slug);
  expect(await all.figures()).toEqual(left);
  const pushed = (await admin.received()).map(
    ({ action_data }) => (action_data as JsonObject).args as JsonObject,
  );
  // seen belongs to the clients table, whose channel is not open, and figures that keep their
  // value should cause no push. Deleting hours thus expects one push, for total; deleting the link
  // expects three, in the order count, total, areas.
  const emptied = Object.entries(left).filter(([name, value]) => name !== 'seen' && value === null);
  expect(pushed).toEqual(
    emptied.map(([field_slug]) =>
      expect.objectContaining({ field_slug, record_values: { [all.project]: null } }),
    ),
  );
});

test('open reports learn when a due date is complete because its status field has changed', async () => {
  const table = await addTable(
    { slug: 'state', field_type: 'statusfield', params: { choices } },
    reader('due', 'duedatefield', 'state'),
  );
  const due = { from_date: null, to_date: { date: '2026-05-14T00:00:00Z', include_time: false } };
  const id = await table.add({ state: { value: 'high' }, due });
  await admin.listen(`application-${table.id}-record`);
  // Takes a function rather than a running promise, so that the list is cleared before the change
  // starts. Returns the arguments of the first push about due, or undefined if there was none.
  const readPushed = async (change: () => Promise<unknown>) => {
    admin.pushes.length = 0;
    await change();
    const pushed = (await admin.received()).map(({ action_data }) => (action_data as JsonObject).args);
    return pushed.find((args) => (args as JsonObject)?.field_slug === 'due');
  };
  const complete = (status_is_completed: boolean) =>
    expect.objectContaining({ record_values: { [id]: expect.objectContaining({ status_is_completed }) } });
  const withComplete = choices.map((choice) => ({ ...choice, is_complete: choice.value === 'high' }));
  expect(await readPushed(() => table.change('state', { choices: withComplete }))).toEqual(complete(true));
  expect(await readPushed(() => table.remove('state'))).toEqual(complete(false));
});

test('open reports get the values of a copied sum', async () => {
  const { projects, project } = await addProjects();
  await admin.listen(`application-${projects.id}-record`);
  // No with_data is sent, yet a value is expected, because a sum is computed from the tasks: 2
  // hours plus a task without any is 2.
  await send('POST', `${projects.path}duplicate_field/`, { field_slug: 'total', label: 'Total Copy' });
  const pushed = (await admin.received()).map(({ action_data }) => (action_data as JsonObject).args);
  expect(pushed).toContainEqual(expect.objectContaining({ record_values: { [project]: 2 } }));
});

test('a renamed formula and its copy have results of their own', async () => {
  const target_field_structure = { slug: 'gain', label: 'Gain', field_type: 'currencyfield', params: {} };
  const params = { formula: '1 + 1', target_field_structure };
  const table = await addTable({ slug: 'gain', label: 'Gain', field_type: 'formulafield', params });
  await send('PUT', `${table.path}change_field/`, { ...(await table.getField('gain')), label: 'Profit' });
  const copy = { field_slug: 'gain', label: 'Copy' };
  const { structure } = (await send('POST', `${table.path}duplicate_field/`, copy)) as Application;
  const formulas = structure.filter(({ field_type }) => field_type === 'formulafield');
  expect(formulas.map(({ label }) => label)).toEqual(['Profit', 'Copy']);
  for (const { slug, label, params: settings } of formulas) {
    // Type and params of the result stay the same, while slug and label must be those of the
    // formula it belongs to. Otherwise both formulas would describe their result as 'gain'.
    expect(settings.target_field_structure).toEqual({ ...target_field_structure, slug, label });
  }
});

test('there is no sum over a field that has become a text, until it has numbers again', async () => {
  const { tasks, figures: read } = await addProjects();
  const hours = await tasks.getField('hours');
  await send('PUT', `${tasks.path}change_field/`, { ...hours, field_type: 'textfield' });
  expect(await read()).toEqual({ ...figures, total: null });
  // Sends back the definition saved before the change. The stored hours have to turn from text
  // into the number 2 again, or the total would not match.
  await send('PUT', `${tasks.path}change_field/`, hours);
  expect(await read()).toEqual(figures);
});

test.each([
  { field_slug: 'title', type: 'textfield', value: 'Farm' },
  { field_slug: 'followed_by', type: 'userfield', value: [expect.any(String)] },
])('the copy of $field_slug can be deleted', async ({ field_slug, type, value }) => {
  const table = await addTable();
  const record = await table.add({ title: 'Farm' });
  const copy = { field_slug, label: 'Copy', with_data: true };
  const { structure } = (await send('POST', `${table.path}duplicate_field/`, copy)) as Application;
  const { slug, field_type } = structure.find(({ label }) => label === 'Copy')!;
  expect([field_type, (await table.get(record))[slug]]).toEqual([type, value]);
  await table.remove(slug);
  expect(await table.getField(slug)).toBeUndefined();
});

test('a lookup reads linked records only, not ids in a text', async () => {
  const hidden = await addTable();
  const secret = await hidden.add({ title: 'Secret' });
  // A text field that looks like a link: it carries linked_application and holds a record id, but
  // its type does not link. The lookup must go by the type and yield null.
  const table = await addTable(
    { slug: 'ids', field_type: 'textfield', params: { linked_application: hidden.id } },
    reader('spy', 'lookupfield', 'ids', { field_selection: 'title' }),
  );
  expect((await table.get(await table.add({ ids: [secret] }))).spy).toBeNull();
});

test('fields that link to a deleted table keep the titles of its records', async () => {
  const { tasks, projects, project } = await addProjects();
  // This link sits inside the structure of a sub-items field, where a search through top-level
  // fields alone would miss it.
  const linked = { ...link('task', tasks.id), label: 'Task' };
  const plans = await addTable({
    slug: 'steps',
    field_type: 'subitemsfield',
    params: { structure: [linked] },
  });
  const { tasks: ids } = await projects.get(project);
  const plan = await plans.add({ steps: { items: [{ task: ids }] } });
  // A third task is linked and then deleted, so that its title must not turn up in the text that
  // replaces the link.
  const deleted = await tasks.add({ title: 'Plough' });
  await send('PATCH', `${projects.path}records/${project}/`, { tasks: [...(ids as string[]), deleted] });
  await send('DELETE', `${tasks.path}records/${deleted}/`);
  const related = (await admin.get(`${tasks.path}delete_is_safe/`)).linked_applications as Application[];
  // Clients are absent because they link to projects, not to tasks. Both sides are sorted, since
  // the order of the tables does not matter.
  expect(related.map(({ id }) => id).toSorted()).toEqual([projects.id, plans.id].toSorted());

  await send('DELETE', tasks.path);
  expect((await projects.getField('tasks')).field_type).toBe('textfield');
  // The link becomes a text with the titles in link order, separated by commas. The count has no
  // link left to count, hence null.
  expect(await projects.get(project)).toMatchObject({ tasks: 'Sow, Reap', count: null });
  expect((await plans.get(plan)).steps).toMatchObject({ items: [{ task: 'Sow, Reap' }] });
});

test('a new auto number in sub-items numbers the items that are there', async () => {
  const table = await addTable({ slug: 'steps', field_type: 'subitemsfield', params: { structure: [] } });
  // Two empty items exist before the column does, so their numbers can come only from the change,
  // which counts them in order from 1.
  const record = await table.add({ steps: { items: [{}, {}] } });
  const number = { slug: 'number', label: 'Number', field_type: 'autonumberfield', params: {} };
  await table.change('steps', { structure: [number] });
  expect(await table.get(record)).toMatchObject({ steps: { items: [{ number: 1 }, { number: 2 }] } });
});

test('a table that is linked to gets a column with a name of its own', async () => {
  const linking = await addTable();
  const { name } = (await admin.get(linking.path)) as Application;
  // The label already taken is the table's name in lower case. The ' 1' expected after the name
  // below shows that labels are compared without regard to case.
  const linked = await addTable({ slug: 'taken', label: name.toLowerCase(), field_type: 'textfield' });
  await send('POST', `${linking.path}add_field_at/`, {
    field: { label: 'Link', ...link('link', linked.id) },
  });
  const back = (await linking.getField('link')).params.symmetric_field as string;
  expect((await linked.getField(back)).label).toBe(`${name} 1`);
});

test.each([true, false])(
  'a copied field has the values of the original, if wanted: %s',
  async (with_data) => {
    const table = await addTable({ slug: 'area', field_type: 'textfield' });
    const record = await table.add({ area: 'Retail' });
    await send('POST', `${table.path}duplicate_field/`, { field_slug: 'area', label: 'Copy', with_data });
    const { structure } = (await admin.get(table.path)) as Application;
    const { slug } = structure.find(({ label }) => label === 'Copy')!;
    // Without data the copy has no entry in the record at all: undefined, not null.
    expect((await table.get(record))[slug]).toBe(with_data ? 'Retail' : undefined);
  },
);

test('a renamed choice of a tags field renames its tag, also in copies of the field', async () => {
  const tag = { value: 'spring-tag', label: 'Spring' };
  const table = await addTable({ slug: 'season', field_type: 'tagsfield', params: { choices: [tag] } });
  await send('POST', `${table.path}duplicate_field/`, { field_slug: 'season', label: 'Copy' });
  // Collects the label of the tag itself and then those in the settings of each tags field, so
  // three are expected: tag, original and copy.
  const labels = async () => {
    const tags: Tag[] = await admin.get(`tags/?solution=${solution}`);
    const { structure } = (await admin.get(table.path)) as Application;
    const chosen = structure.flatMap(({ field_type: type, params }) =>
      type === 'tagsfield' ? (params.choices as { label: string }[]) : [],
    );
    return [tags.find(({ id }) => id === tag.value)!, ...chosen].map(({ label }) => label);
  };
  await table.change('season', { choices: [{ ...tag, label: 'Summer' }] });
  expect(await labels()).toEqual(['Summer', 'Summer', 'Summer']);
});

test('a field does not rename the tag of another workspace, although it names it', async () => {
  const owner = await TestMember.signedIn(platform, 'several@kavroplenx.test', 'harbor');
  const { id: elsewhere } = await owner.send('POST', 'solutions/', {});
  const tag = { value: 'foreign-tag', label: 'Theirs' };
  const field = { slug: 'season', field_type: 'tagsfield', params: { choices: [tag] } };
  // Calls TestTable directly, because addTable works for admin and the current solution. The
  // owner's table must come first, so that the tag is already theirs when the other field names
  // it.
  await TestTable.added(owner, elsewhere, [field]);
  const table = await addTable(field);
  await table.change('season', { choices: [{ ...tag, label: 'Ours' }] });
  expect(await owner.get(`tags/?solution=${elsewhere}`)).toMatchObject([{ id: tag.value, label: 'Theirs' }]);
});
