import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';
import type { Application, Report, Solution } from '../data/types.ts';
import { startPlatform, type RunningPlatform } from '../startPlatform.ts';
import { TestMember } from '../test-controls/TestMember.ts';

let platform: RunningPlatform;
let admin: TestMember;
let solution: string;
let table: string;

beforeAll(async () => {
  platform = await startPlatform({ port: 0 });
  admin = await TestMember.signedIn(platform);
});
afterAll(() => platform.close());

const addSolution = async () => {
  const { id, applications } = (await admin.rest('POST', 'solutions/', {})).body;
  return { id: id as string, table: applications[0].id as string };
};
beforeEach(async () => {
  ({ id: solution, table } = await addSolution());
});
const listed = async (place: string) =>
  ((await admin.get(`applications/?solution=${place}`)) as Application[]).map(({ id }) => id);

test('a table is dropped at either end or between two others', async () => {
  const add = async () => (await admin.rest('POST', 'applications/', { solution })).body.id as string;
  const [a, b, c, d] = [table, await add(), await add(), await add()];
  const drop = async (application: string, next_sibling?: string) => {
    await admin.rest('POST', 'applications/sort/', { application, next_sibling });
    return listed(solution);
  };
  expect(await drop(d, b)).toEqual([a, d, b, c]);
  expect(await drop(c, d)).toEqual([a, c, d, b]);
  expect(await drop(b, a)).toEqual([b, a, c, d]);
  expect(await drop(a)).toEqual([b, c, d, a]);
});

test('a solution has up to 25 tables, also when one is copied or moved there', async () => {
  const add = async () => (await admin.rest('POST', 'applications/', { solution })).status;
  for (let count = 1; count < 25; count++) expect(await add()).toBe(200);
  const other = (await addSolution()).table;
  const copied = await admin.rest('POST', `applications/${table}/duplicate/`, {});
  const moved = await admin.rest('POST', `applications/${other}/move/`, { solution });
  expect([await add(), copied.status, moved.status]).toEqual([400, 400, 400]);
  expect(await listed(solution)).toHaveLength(25);
});

test('a moved table takes its views and folders along, and leaves where it was', async () => {
  const target = await addSolution();
  await admin.rest('POST', 'folders/', { application: table, label: 'Archive' });
  const colleague = await TestMember.signedIn(platform, 'priya.raman@kavroplenx.test');
  await colleague.listen(`solution-${solution}-application`);
  await admin.rest('POST', `applications/${table}/move/`, { solution: target.id });
  expect([await listed(solution), await listed(target.id)]).toEqual([[], [target.table, table]]);
  const parts: Report[] = [
    ...(await admin.get(`reports/?application=${table}`)),
    ...(await admin.get(`folders/?application=${table}`)),
  ];
  expect(parts.map((part) => part.solution)).toEqual([target.id, target.id]);
  expect(await colleague.received()).toMatchObject([
    { action: 'entity_deleted', action_data: { id: table } },
  ]);
});

test('a deleted table is gone with its views and records', async () => {
  const record = (await admin.rest('POST', `applications/${table}/records/`, { title: 'Map' })).body.id;
  const [report]: Report[] = await admin.get(`reports/?application=${table}`);
  await admin.rest('DELETE', `applications/${table}/`);
  expect(await listed(solution)).toEqual([]);
  expect((await admin.rest('GET', `reports/${report!.id}/`)).status).toBe(404);
  expect((await admin.rest('GET', `comments/?record=${record}`)).status).toBe(404);
});

test('a deleted solution is no longer listed, nor are its tables', async () => {
  const ids = async (path: string) => ((await admin.get(path)) as Solution[]).map(({ id }) => id);
  expect([await ids('solutions/'), await ids('applications/')]).toEqual([
    expect.arrayContaining([solution]),
    expect.arrayContaining([table]),
  ]);
  await admin.rest('POST', `solutions/${solution}/mark_as_deleted/`);
  expect(await ids('solutions/')).not.toContain(solution);
  expect(await ids('applications/')).not.toContain(table);
});
