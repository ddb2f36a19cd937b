/*
 * Starts a platform on a free port and checks, through pushes alone, that calculated values in
 * other records follow a change in a task. Tasks, projects and clients form a chain of links:
 * hours are summed into a project, multiplied into its cost and summed again for the client. The
 * steps build on each other: each changes the records that the one before left, then reads only
 * what was pushed since.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import type { Field, JsonObject } from '../data/types.ts';
import { startPlatform, type RunningPlatform } from '../startPlatform.ts';
import { TestMember } from '../test-controls/TestMember.ts';
import { link, TestTable } from '../test-controls/TestTable.ts';

let platform: RunningPlatform;
let admin: TestMember;

beforeAll(async () => {
  platform = await startPlatform({ port: 0 });
  admin = await TestMember.signedIn(platform);
});
afterAll(() => platform.close());

test('whoever sees a figure gets it anew, however many others lie between it and the change', async () => {
  const { id: solution } = (await admin.rest('POST', 'solutions/', {})).body;
  const addTable = (...fields: Partial<Field>[]) => TestTable.added(admin, solution, fields);
  const read = (slug: string, type: string, linked_field: string, field_selection?: string) => ({
    slug,
    field_type: type,
    params: { linked_field, field_selection },
  });
  const choices = [{ value: 'done', label: 'Done', is_complete: true }];
  const tasks = await addTable(
    { slug: 'hours', field_type: 'numberfield' },
    { slug: 'state', field_type: 'statusfield', params: { choices } },
    read('due', 'duedatefield', 'state'),
  );
  const projects = await addTable(
    link('tasks', tasks.id),
    read('count', 'countfield', 'tasks'),
    read('due', 'lookupfield', 'tasks', 'due'),
    read('hours', 'rollupfield', 'tasks', 'hours'),
    { slug: 'cost', field_type: 'formulafield', params: { formula: '{hours} * 100' } },
  );
  const clients = await addTable(
    link('projects', projects.id),
    read('costs', 'rollupfield', 'projects', 'cost'),
    read('counts', 'lookupfield', 'projects', 'count'),
  );
  // The link from projects to tasks has a counterpart in tasks that links back. Reading the count
  // through it leads from a task to its project and back to tasks, so a change in one task reaches
  // another.
  const { symmetric_field: back } = (await projects.getField('tasks')).params;
  await tasks.addField(read('siblings', 'lookupfield', String(back), 'count'));

  const due = { from_date: null, to_date: { date: '2026-05-14T00:00:00Z', include_time: false } };
  const first = await tasks.add({ hours: 2, due });
  const project = await projects.add({ tasks: [first] });
  const client = await clients.add({ projects: [project] });

  await admin.listen(...[tasks, projects, clients].map(({ id }) => `application-${id}-record`));
  /** The figures of these records as somebody knows them who only listens. */
  const heard = async () => {
    const values: { [name: string]: unknown } = {};
    // Pushes come in two shapes: a changed record under update, and one field of many records
    // under args. Both land under the same key of record id and slug, where the latest wins.
    for (const { action_data } of await admin.received()) {
      const { update, args } = action_data as { [part: string]: JsonObject | undefined };
      for (const [slug, value] of Object.entries(update ?? {}))
        values[`${String(update?.id)} ${slug}`] = value;
      for (const [id, value] of Object.entries((args?.record_values ?? {}) as JsonObject))
        values[`${id} ${String(args?.field_slug)}`] = value;
    }
    // Without this, a figure from an earlier step could pass for a new push.
    admin.pushes.length = 0;
    return {
      siblings: values[`${first} siblings`],
      due: values[`${project} due`],
      cost: values[`${project} cost`],
      costs: values[`${client} costs`],
      counts: values[`${client} counts`],
    };
  };

  await admin.send('PATCH', tasks.pathOf(first), { hours: 3 });
  expect(await heard()).toMatchObject({ cost: 300, costs: 300 });
  // The project now has 3 + 1 hours, so its cost is 4 * 100, and the first task gets a count of 2
  // though it was not changed itself.
  const second = await tasks.add({ hours: 1, [String(back)]: [project] });
  expect(await heard()).toMatchObject({ siblings: [[2]], cost: 400, costs: 400, counts: [[2]] });
  await admin.send('DELETE', tasks.pathOf(second));
  expect(await heard()).toMatchObject({ siblings: [[1]], cost: 300, costs: 300, counts: [[1]] });
  // Only the state is sent; the due date follows because its linked_field names the state, whose
  // choice done is complete.
  await admin.send('PATCH', tasks.pathOf(first), { state: { value: 'done' } });
  expect(await heard()).toMatchObject({ due: [[{ status_is_completed: true }]] });
});
