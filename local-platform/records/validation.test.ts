/*
 * Checks over HTTP which values a record may be created or changed with. One table gets four
 * fields with rules, one record that stays and one that is deleted; each case then posts a new
 * record and compares the status and the slugs in the error.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { startPlatform, type RunningPlatform } from '../startPlatform.ts';
import { TestMember } from '../test-controls/TestMember.ts';

let platform: RunningPlatform;
let member: TestMember;
let records: string;
/**
 * The path of the record whose code is "held": the cases collide with it, and the last test
 * changes it.
 */
let held: string;
const choices = [{ label: 'Low', value: 'low' }];

beforeAll(async () => {
  platform = await startPlatform({ port: 0 });
  member = await TestMember.signedIn(platform);
  const { applications } = (await member.rest('POST', 'solutions/', {})).body;
  const application = `applications/${applications[0].id}/`;
  records = `${application}records/`;
  // Added one after another, since the order of the fields decides the order of the errors that
  // the cases compare.
  for (const field of [
    { slug: 'code', field_type: 'textfield', params: { required: true, unique: true, max_length: 4 } },
    { slug: 'level', field_type: 'singleselectfield', params: { choices } },
    { slug: 'areas', field_type: 'multipleselectfield', params: { choices } },
    { slug: 'state', field_type: 'statusfield', params: { choices } },
  ])
    await member.rest('POST', `${application}add_field_at/`, { field: { label: field.slug, ...field } });
  const add = async (code: string) =>
    `${records}${(await member.rest('POST', records, { code })).body.id as string}/`;
  held = await add('held');
  // Leaves a deleted record behind, whose code must be free again.
  await member.rest('DELETE', await add('gone'));
});
afterAll(() => platform.close());

// A case without wrong must succeed. The code "fives" has five characters where four fit, and
// "Held" differs from the stored code only in its case.
test.each<{ what: string; values: object; query?: string; wrong?: string[] }>([
  { what: 'nothing in a required field', values: { code: '' }, wrong: ['code'] },
  { what: 'more than fits', values: { code: 'fives' }, wrong: ['code'] },
  { what: 'what another record has', values: { code: 'Held' }, wrong: ['code'] },
  {
    what: 'unknown choices beside too much',
    values: { code: 'fives', level: 'x', areas: ['low', 'x'], state: { value: 'x' } },
    wrong: ['code', 'level', 'areas', 'state'],
  },
  { what: 'known choices', values: { code: 'all', level: 'low', areas: ['low'], state: { value: 'low' } } },
  { what: 'what a deleted record has', values: { code: 'gone', level: 'low' } },
  { what: 'no status', values: { code: 'none', state: { label: 'No Default Status', value: '' } } },
  { what: 'nothing, where that was confirmed', values: { code: '' }, query: '?skip_validation=code' },
])('a new record with $what: wrong is $wrong', async ({ values, query = '', wrong }) => {
  const { status, body } = await member.rest('POST', records + query, values);
  // Without wrong both second items are undefined, so the body of a success is not compared.
  expect([status, wrong && Object.keys(body)]).toEqual([wrong ? 400 : 200, wrong]);
});

test('a record keeps its own unique value', async () => {
  // The same code in capitals would count as taken if the record were compared with itself.
  expect((await member.rest('PATCH', held, { code: 'HELD' })).body.code).toBe('HELD');
});
