import { afterAll, beforeAll, expect, test } from 'vitest';
import { startPlatform, type RunningPlatform } from '../startPlatform.ts';
import { TestMember } from '../test-controls/TestMember.ts';

let platform: RunningPlatform;
let member: TestMember;
let application: string;

const cities = [
  { title: 'a', size: 5, place: { location_city: 'Oslo' } },
  { title: 'b', size: 20, place: { location_city: 'Faro' } },
  { title: 'c', place: { location_city: 'Bath' } },
];

beforeAll(async () => {
  platform = await startPlatform({ port: 0 });
  member = await TestMember.signedIn(platform);
  const { applications } = (await member.rest('POST', 'solutions/', {})).body;
  application = `applications/${applications[0].id}/`;
  const { params } = (await member.get('fields-registry/')).addressfield;
  for (const field of [
    { slug: 'size', label: 'Size', field_type: 'numberfield', params: {} },
    { slug: 'place', label: 'Place', field_type: 'addressfield', params },
  ])
    await member.rest('POST', `${application}add_field_at/`, { field });
  for (const city of cities) await member.rest('POST', `${application}records/`, city);
  // Nobody has a value in a field that is added later.
  for (const field of [
    { slug: 'later', label: 'Later', field_type: 'multipleselectfield', params: {} },
    { slug: 'links', label: 'Links', field_type: 'linkedrecordfield', params: {} },
  ])
    await member.rest('POST', `${application}add_field_at/`, { field });
});
afterAll(() => platform.close());

const size = { field: 'size', comparison: 'is_greater_than', value: 10 };

test.each([
  {
    filter: 'an unfinished condition or another',

    other: { ...size, value: null },
    found: 'b',
  },
  { filter: 'an unreadable number or another', other: { ...size, value: 'x' }, found: 'b' },
  {
    filter: 'a part of an address or another',

    other: { field: 'place.location_city', comparison: 'contains', value: 'OS' },
    found: 'ab',
  },
])('$filter finds "$found"', async ({ other, found }) => {
  const body = { filter: { operator: 'or', conditions: [other, size] } };
  const { records } = (await member.rest('POST', `${application}records-for-report/`, body)).body;
  expect(records.map(({ title }: { title: string }) => title).join('')).toBe(found);
});

test('records are sorted by a part of an address', async () => {
  const { id } = await member.get(`${application}`);
  const sort = [{ field: 'place.location_city', direction: 'asc' }];
  const report = { application: id, label: 'Cities', state: { sortWindow: { sort } } };
  const { body } = await member.rest('POST', 'reports/', report);
  const { records } = (await member.rest('POST', `${application}records-for-report/`, { report: body.id }))
    .body;
  expect(records.map(({ title }: { title: string }) => title)).toEqual(['c', 'b', 'a']);
});

test('records have no empty values, unless the request asks for them', async () => {
  const load = async (body: object) =>
    (await member.rest('POST', `${application}records-for-report-switch/`, body)).body.add_records;
  for (const record of await load({})) expect(record).not.toHaveProperty('later');
  for (const record of await load({ with_empty_values: true }))
    expect(record).toMatchObject({ later: null, links: null });
});

test('the history of a record tells what it was before, and that it was deleted', async () => {
  const path = `${application}records/`;
  const { id } = (await member.rest('POST', path, { title: 'Lund', due_date: { to_date: { date: null } } }))
    .body;
  const status = { value: 'complete' };
  const { due_date } = (await member.rest('PATCH', `${path}${id}/`, { title: 'Malmö', status, later: '' }))
    .body;
  expect(due_date.status_is_completed).toBe(true);
  await member.rest('DELETE', `${path}${id}/`);
  const entries: { action: string; parameters: object }[] = await member.get(
    `activity_history/?target_id=${id}`,
  );
  expect(entries.map(({ action }) => action)).toEqual([
    'field_create',
    'field_update',
    'field_update',
    'mark_deleted',
  ]);
  expect(entries[1]!.parameters).toMatchObject({ previous_value: 'Lund', current_value: 'Malmö' });
});

test('a generated title has what only the platform knows, whatever the form of a new record has sent', async () => {
  const { structure } = await member.get(application);
  const title = structure.find(({ slug }: { slug: string }) => slug === 'title');
  const params = { ...title.params, is_auto_generated: true, template: 'City [[autonumber]]' };
  await member.send('PUT', `${application}change_field/`, { ...title, params });
  const created = await member.send('POST', `${application}records/`, { title: 'City ' });
  expect(created.title).toBe(`City ${created.autonumber}`);
});
