import { expect, test } from 'vitest';
import { PlatformData } from '../data/PlatformData.ts';
import type { Application, RecordData } from '../data/types.ts';
import { seed } from '../seed/seed.ts';
import type { PlatformRequest } from '../server/PlatformRequest.ts';
import { startPlatform } from '../startPlatform.ts';
import { TestMember } from '../test-controls/TestMember.ts';
import { presentRecord } from './computedValues.ts';
import { keepHiddenLinks } from './keepHiddenLinks.ts';

test('records that linked to a deleted one are pushed, and found as those without a link', async () => {
  const platform = await startPlatform({ port: 0 });
  const member = await TestMember.signedIn(platform);
  const tables: Application[] = await member.get('applications/');
  const pathOf = (name: string) => `applications/${tables.find((table) => table.name === name)!.id}/`;
  const [clients, projects] = [pathOf('Clients'), pathOf('Projects')];
  const { id: client } = (await member.rest('POST', `${clients}records/`, { title: 'Harbor' })).body;
  const { id } = (await member.rest('POST', `${projects}records/`, { title: 'Pier', client: [client] })).body;
  await member.listen(`application-${projects.split('/')[1]}-record`);
  await member.rest('DELETE', `${clients}records/${client}/`);

  expect(await member.received()).toContainEqual(
    expect.objectContaining({
      action: 'record_field_values_changed',
      action_data: expect.objectContaining({
        args: expect.objectContaining({ field_slug: 'client', record_values: { [id]: [] } }),
      }),
    }),
  );
  const filter = { operator: 'and', conditions: [{ field: 'client', comparison: 'is_empty' }] };
  const { records } = (await member.rest('POST', `${projects}records-for-report/`, { filter })).body;
  expect(records.map((record: RecordData) => record.title)).toContain('Pier');
  await member.disconnect();
  await platform.close();
});

test('links to a deleted record are back when it is restored, unless another took the only place', () => {
  const data = new PlatformData();
  seed(data);
  const projects = data.applications.find(({ name }) => name === 'Projects')!;
  const project = data.records.group(projects.id).find(({ client }) => (client as string[]).length === 1)!;
  const [client] = project.client as [string];
  const setDeleted = (date: string | null) =>
    data.records.update(client, { deleted_date: { date, include_time: true } });
  const save = (links: string[], entries_allowed: string) => {
    const structure = [
      { slug: 'client', label: '', field_type: 'linkedrecordfield', params: { entries_allowed } },
    ];
    const request = { data, access: { seesRecord: () => true } } as unknown as PlatformRequest;
    return keepHiddenLinks(request, { ...projects, structure }, project, { client: links }).client;
  };

  setDeleted('2027-01-01T00:00:00Z');
  expect(presentRecord(data, project).client).toEqual([]);
  expect(save(['other'], 'multiple')).toEqual(['other', client]);
  expect(save([], 'single')).toEqual([client]);
  expect(save(['other'], 'single')).toEqual(['other']);
  setDeleted(null);
  expect(presentRecord(data, project).client).toEqual([client]);
});
