/*
 * Checks copies of solutions, tables and dashboards, mostly through the HTTP interface of one
 * running platform. The tests on that platform share its data, so what one of them creates is
 * still there for the next. The main method is to collect everything below the original and the
 * copy, and to search the copy's JSON for ids of the original. The template test instead works on
 * data of its own, without a server.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { copyApplications } from '../applications/copyApplications.ts';
import { PlatformData } from '../data/PlatformData.ts';
import { membersOf } from '../members/memberOf.ts';
import { seed } from '../seed/seed.ts';
import type { Actor } from '../server/Actor.ts';
import { startPlatform, type RunningPlatform } from '../startPlatform.ts';
import { TestMember } from '../test-controls/TestMember.ts';

interface Item {
  id: string;
  [key: string]: unknown;
}

/**
 * Set once in `beforeAll` and then only read by the tests.
 */
let platform: RunningPlatform;
let member: TestMember;
let solution: string;
let dashboard: Item;

beforeAll(async () => {
  platform = await startPlatform({ port: 0 });
  member = await TestMember.signedIn(platform);
  const solutions: Item[] = await member.get('solutions/');
  solution = solutions.find(({ name }) => name === 'Client Projects')!.id;
  const reports: Item[] = await member.get(`reports/?solution=${solution}`);
  dashboard = reports.find(({ view_mode }) => view_mode === 'dashboard')!;
});
afterAll(() => platform.close());

const widgetsOf = (report: string): Promise<Item[]> => member.get(`dashboard/widgets/?report=${report}`);

/** The application with its reports, widgets, folders and records. */
async function contentOf(application: string): Promise<Item[]> {
  const reports: Item[] = await member.get(`reports/?application=${application}`);
  const widgets = await Promise.all(reports.map(({ id }) => widgetsOf(id)));
  const folders: Item[] = await member.get(`folders/?application=${application}`);
  const { items } = (await member.rest('POST', `applications/${application}/records/list/`)).body;
  return [
    await member.get(`applications/${application}/`),
    ...reports,
    ...widgets.flat(),
    ...folders,
    ...items,
  ];
}

async function tablesOf(id: string) {
  const tables: Item[] = await member.get(`applications/?solution=${id}`);
  return (await Promise.all(tables.map((table) => contentOf(table.id)))).flat();
}

/** The ids of the originals that a copy still refers to. */
function staleIds(originals: Item[], copies: Item[]) {
  // Without this check, an empty or partial copy would pass, as it contains no old ids either.
  expect(copies).toHaveLength(originals.length);
  // Searching the whole text also finds ids deep inside filters, field settings or record values.
  const text = JSON.stringify(copies);
  return originals.map(({ id }) => id).filter((id) => text.includes(id));
}

test('the copy of a solution refers to nothing in the original', async () => {
  // With the records, links from one record to another are compared too.
  const body = { name: 'Copy', duplicate_records: true };
  const copy = (await member.rest('POST', `solutions/${solution}/duplicate/`, body)).body.solution.id;
  expect(staleIds(await tablesOf(solution), await tablesOf(copy))).toEqual([]);

  // The shared tags are those of the original, each offered once.
  const tags: Item[] = await member.get(`tags/?solution=${copy}`);
  // A label offered twice makes the set smaller than the list: A, B, A gives 2 against 3.
  expect(new Set(tags.map(({ label }) => label)).size).toBe(tags.length);
});

test('the copy of a solution is seen by those who see the original', async () => {
  const colleague = await TestMember.signedIn(platform, 'marcus.okafor@kavroplenx.test');
  const { id } = (await member.rest('POST', 'solutions/', { name: 'Salaries' })).body;
  // Now only owners and administrators have access, and the copy has to take this over.
  await member.rest('PUT', `solutions/${id}/permissions/`, { level: 'private_to_me' });
  // Listening starts after the original is set up, so that only messages about the copy could
  // arrive.
  await colleague.listen('solutions');
  const copy = (await member.rest('POST', `solutions/${id}/duplicate/`, {})).body.solution.id;
  expect(await colleague.received()).toEqual([]);
  const answers = await Promise.all([member, colleague].map((one) => one.rest('GET', `solutions/${copy}/`)));
  expect(answers.map(({ status }) => status)).toEqual([200, 403]);
});

test.each([
  { withComments: true, comments: 1 },
  { withComments: false, comments: 0 },
])('a copy belongs to its author, without the private views of others: $withComments', async (sample) => {
  const manager = await TestMember.signedIn(platform, 'jonas.lindqvist@kavroplenx.test');
  // The manager makes the copy, so this id is the expected owner of its view.
  const own = (await manager.get('current-member/')).id;
  const { id, applications } = (await member.rest('POST', 'solutions/', {})).body;
  await member.rest('PUT', `solutions/${id}/permissions/`, { owners: [own] });
  const application = applications[0].id;
  const record = (await member.rest('POST', `applications/${application}/records/`, { title: 'Map' })).body
    .id;
  await member.rest('POST', 'comments/', { record, message: {} });
  // A private view of `member`, which must not turn up in the manager's copy.
  await member.rest('POST', 'reports/', { application, is_private: true });

  const body = { duplicate_records: true, duplicate_comments: sample.withComments };
  const copy = (await manager.rest('POST', `solutions/${id}/duplicate/`, body)).body.applications[0].id;
  const { records } = (await member.rest('POST', `applications/${copy}/records-for-report/`, {})).body;
  // The counter in the record must agree with the comments that were really copied, which the next
  // check counts.
  expect(records).toMatchObject([{ title: 'Map', autonumber: 1, comments_count: sample.comments }]);
  expect((await member.get(`comments/?record=${records[0].id}`)).count).toBe(sample.comments);
  // The array must match in length as well, so a copied private view would fail here as a second
  // entry.
  expect(await member.get(`reports/?application=${copy}`)).toMatchObject([{ owner: own }]);
  const added = await member.rest('POST', `applications/${copy}/records/`, { title: 'Plan' });
  // Numbering goes on after the copied record, which has 1; a counter starting afresh would give 1
  // twice.
  expect(added.body.autonumber).toBe(2);
});

test('the copy of a table refers to nothing in the original', async () => {
  const source = String(dashboard.application);
  // Collected before copying, so the comparison is with the table as it was.
  const originals = await contentOf(source);
  const body = { name: 'Copy', duplicate_records: true };
  const { application } = (await member.rest('POST', `applications/${source}/duplicate/`, body)).body;
  expect(staleIds(originals, await contentOf(application.id))).toEqual([]);
});

test('the filters of a duplicated dashboard drive its own widgets', async () => {
  // This creates only the report; its widgets are copied by the separate request below.
  const copy = (await member.rest('POST', 'reports/', { ...dashboard, id: null })).body;
  const widgets = await widgetsOf(dashboard.id);
  // Several widgets can share a tab, and each tab needs one entry: `a` becomes `a-copy`.
  const tabs = [...new Set(widgets.map(({ tab }) => String(tab)))];
  const tabs_ids_mapping = Object.fromEntries(tabs.map((tab) => [tab, `${tab}-copy`]));
  const body = { old_report: dashboard.id, new_report: copy.id, tabs_ids_mapping };
  const copies: Item[] = (await member.rest('POST', 'dashboard/duplicate-widgets/', body)).body;
  expect(staleIds(widgets, copies)).toEqual([]);
  // Compares position by position, so the copies must also come back in the order of the
  // originals.
  expect(copies.map(({ tab }) => tab)).toEqual(widgets.map(({ tab }) => `${String(tab)}-copy`));
});

test('a template names no members of the workspace that made it', () => {
  const data = new PlatformData();
  seed(data);
  const table = data.applications.find(({ name }) => name === 'Projects')!;
  // A shared view, because copies leave out the private views of others.
  const view = data.reports
    .group(table.id)
    .find((report) => report.view_mode === 'grid' && !report.is_private)!;
  // This id is planted in a view's filter and in a field's default value, two places where a copy
  // could carry it along.
  const maker = membersOf(data, data.accounts.get(table.account)!)[0]!.id;
  const { slug } = table.structure.find((field) => field.field_type === 'userfield')!;
  const filter = {
    operator: 'and',
    conditions: [{ field: slug, comparison: 'has_any_of', value: [maker, 'me'] }],
  };
  data.reports.update(view.id, { state: { ...view.state, filter } });
  const structure = table.structure.map((field) =>
    field.slug === slug ? { ...field, params: { ...field.params, default_value: [maker] } } : field,
  );
  data.applications.update(table.id, { structure });

  // The copy must go to another workspace, where the maker's id means nothing.
  const account = data.accounts.find(({ id }) => id !== table.account)!;
  // The cast allows an actor with just these three properties.
  const actor = { data, account, member: membersOf(data, account)[0] } as unknown as Actor;
  const { copies, reports } = copyApplications(actor, [data.applications.get(table.id)!], {
    withRecords: true,
    ids: new Map(),
  });
  // The records are included, since their values can name members too.
  const copied = JSON.stringify([copies, reports, data.records.group(copies[0]!.id)]);
  expect(copied.includes(maker)).toBe(false);
  // Only the maker is taken out of `[maker, 'me']`; dropping the whole condition would fail here.
  expect(JSON.stringify(reports)).toContain('"value":["me"]');
});

test('a new solution has the same number of members when it is pushed and when it is loaded', async () => {
  // Must come before the installation, or its message would be missed.
  await member.listen('solutions');
  const [template] = await member.get('solutiontemplates/');
  const { body } = await member.rest('POST', `solutiontemplates/${template.id}/install/`);
  const [push] = await member.received();
  const { members_count } = await member.get(`solutions/${body.solution.id}/`);
  expect(push?.action_data?.entity).toMatchObject({ id: body.solution.id, members_count });
});
