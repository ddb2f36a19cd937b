import { beforeEach, expect, test, vi } from 'vitest';
import { quietly } from '@/api/api';
import { ApplicationService } from '@/api/ApplicationService';
import { BulkService } from '@/api/BulkService';
import { FavoriteService } from '@/api/FavoriteService';
import { MemberService } from '@/api/MemberService';
import type { FieldModel } from '@/model/fields/FieldModel';
import type { MemberModel } from '@/model/people/MemberModel';
import type { CommentModel } from '@/model/records/CommentModel';
import { initialRecordModalData } from '@/model/records/RecordModalData';
import type { RecordModel } from '@/model/records/RecordModel';
import { defaultReport, type ReportModel } from '@/model/reports/ReportModel';
import { defaultApplication, type ApplicationModel } from '@/model/solutions/ApplicationModel';
import { defaultSolution } from '@/model/solutions/SolutionModel';
import { StarredModel } from '@/model/solutions/StarredModel';
import { errorReports } from '@/platform/errorReports';
import { changeHere, forgetChanges } from '@/stores/changeStored';
import { forgetWorkspace } from '@/stores/forgetWorkspace';
import { stores } from '@/stores/stores';
import { addHandlers } from '../addHandlers';
import { heldReport } from '../heldReport';
import { reportReloading } from '../reportReloading';
import { wsMessageHandler } from '../wsMessageHandler';

const field = (slug: string, field_type = 'textfield', params = {}) =>
  ({ slug, label: slug, field_type, params }) as FieldModel;

const application: ApplicationModel = {
  ...defaultApplication,
  id: 'a1',
  name: 'Tasks',
  solution: 's1',
  structure: [field('title'), field('links', 'linkedrecordfield', { linked_application: 'a2' })],
};
const record = (id: string, values = {}): RecordModel => ({ id, application_id: 'a1', title: id, ...values });
const report: ReportModel = {
  ...defaultReport,
  id: 'p1',
  solution: 's1',
  application: 'a1',
  state: { ...defaultReport.state, fieldsWindow: { visibleFields: ['title'] } },
};
const comment = (id: string, values = {}) =>
  ({ id, record: 'r1', parent_comment: null, ...values }) as CommentModel;

function push(type: string, action: string, data: object) {
  const payload = { action, action_data: { type, ...data } };
  wsMessageHandler.onMessage({ data: JSON.stringify({ stream: 'entity-updates', payload }) });
}

addHandlers();

const snapshots = vi.fn();
const requests = vi.fn(async () => {});

beforeEach(() => {
  vi.restoreAllMocks();
  vi.spyOn(ApplicationService, 'findApplication').mockResolvedValue(undefined);
  snapshots.mockClear();
  requests.mockClear();
  forgetWorkspace();
  Object.assign(reportReloading, {
    storeFiltersSnapshot: snapshots,
    runRequestRecordsForReportSwitch: requests,
    isShown: () => true,
  });
  stores.applicationListStore.upsertApplication(application);
  stores.solutionApplicationListStore.setAppList('s1', [{ id: 'a1', name: 'Tasks', order: 0 }]);
  stores.solutionRecordsStore.setRecords('a1', [record('r1'), record('r2')]);
  stores.solutionListStore.setSolutions([{ ...defaultSolution, id: 's1', name: 'Work' }]);
  stores.reportListStore.setReports([report, { ...report, id: 'p2' }]);
  stores.reportStore.setCurrentReport(report);
  stores.commentStore.setComments([comment('c1', { replies: [comment('c2', { parent_comment: 'c1' })] })]);
  stores.recordStore.setCurrentRecordId('r1');
});

const titles = () => stores.solutionRecordsStore.getRecords('a1').map(({ title }) => title);
const tree = () =>
  stores.commentStore.comments.map(({ id, replies }) => [id, ...(replies ?? []).map((reply) => reply.id)]);
const slugs = () => stores.applicationListStore.getCurrentApplication('a1').structure.map(({ slug }) => slug);
const shown = () => stores.reportStore.getCurrentReport('p1').state.fieldsWindow?.visibleFields;
const appNames = () => stores.solutionApplicationListStore.appList('s1').map(({ name }) => name);

test.each([
  // Records
  ['record', 'entity_created', { entity: record('r3') }, titles, ['r1', 'r2', 'r3']],
  ['record', 'entity_created', { entity: record('r1', { title: 'again' }) }, titles, ['r1', 'r2']],
  ['record', 'entity_created', { entity: record('r3', { application_id: 'a9' }) }, titles, ['r1', 'r2']],
  ['record', 'entity_changed', { update: record('r2', { title: 'new' }) }, titles, ['r1', 'new']],
  ['record', 'entity_changed', { update: record('r9') }, titles, ['r1', 'r2']],
  [
    'record',
    'record_field_values_changed',
    { args: { application: 'a1', field_slug: 'title', record_values: { r1: 'one', r2: 2, r9: 'nine' } } },
    titles,
    ['one', '2'],
  ],
  ['record', 'lost_access', { args: { id: 'r1', application_id: 'a1' } }, titles, ['r2']],
  // Comments
  [
    'comment',
    'entity_created',
    { entity: comment('c3', { parent_comment: 'c1' }) },
    tree,
    [['c1', 'c2', 'c3']],
  ],
  ['comment', 'entity_created', { entity: comment('c3') }, tree, [['c1', 'c2'], ['c3']]],
  ['comment', 'entity_created', { entity: comment('c1') }, tree, [['c1', 'c2']]],
  ['comment', 'entity_created', { entity: comment('c3', { record: 'r2' }) }, tree, [['c1', 'c2']]],
  ['comment', 'entity_changed', { update: { id: 'c2', deleted_on: '2026-01-01' } }, tree, [['c1']]],
  [
    'comment',
    'entity_changed',
    { update: { id: 'c2', resolved_by: 'm1' } },
    () => stores.commentStore.comments[0]!.replies![0]!.resolved_by,
    'm1',
  ],
  // Applications
  [
    'application',
    'entity_created',
    { entity: { ...application, id: 'a2', name: 'Bugs', order: 1 } },
    appNames,
    ['Tasks', 'Bugs'],
  ],
  [
    'application',
    'entity_changed',
    { update: { id: 'a1', solution: 's1', name: 'Jobs' } },
    appNames,
    ['Jobs'],
  ],
  ['application', 'entity_changed', { update: { id: 'a1', solution: 's1', name: [] } }, appNames, ['Tasks']],
  [
    'application',
    'entity_changed',
    { update: { id: 'a1', solution: 's1', name: 'Jobs' }, is_full_update: true },
    appNames,
    ['Tasks'],
  ],
  [
    'application',
    'entity_deleted',
    { id: 'a1' },
    () => stores.applicationListStore.getCurrentApplication('a1').id,
    '',
  ],
  // Fields
  [
    'field',
    'field_created',
    { args: { application: 'a1', report: 'p1', field: field('new') } },
    slugs,
    ['title', 'links', 'new'],
  ],
  [
    'field',
    'field_created',
    { args: { application: 'a1', report: 'p1', field: field('new') } },
    shown,
    ['title', 'new'],
  ],
  [
    'field',
    'field_created',
    { args: { application: 'a1', report: 'p1', field: field('title') } },
    shown,
    ['title'],
  ],
  [
    'field',
    'field_deleted',
    { args: { application: 'a1', report: 'p1', field_slug: 'title' } },
    slugs,
    ['links'],
  ],
  ['field', 'field_deleted', { args: { application: 'a1', report: 'p1', field_slug: 'title' } }, shown, []],
  [
    'field',
    'field_list_changed',
    {
      args: {
        application: 'a9',
        fields: [field('tags', 'tagsfield', { choices: [{ label: 'Red', value: 't1' }] })],
      },
    },
    () => stores.tagsStore.tags.map(({ id, label }) => [id, label]),
    [['t1', 'Red']],
  ],
  // Solutions and reports
  [
    'solution',
    'entity_changed',
    { update: { id: 's1', name: 'Play' } },
    () => stores.solutionListStore.currentSolution('s1').name,
    'Play',
  ],
  [
    'notification',
    'entity_created',
    {
      entity: {
        id: 'n1',
        action: 'solution_remove_permission',
        actor_id: 'm2',
        datetime: '2027-01-01T10:00:00Z',
        target: { target_type: 'solution', target_id: 's1' },
      },
    },
    () => stores.solutionListStore.getHiddenSolutions.map((item) => [item.id, item.access_removed_by]),
    [['s1', 'm2']],
  ],
  [
    'report',
    'entity_deleted',
    { id: 'p1' },
    () => stores.reportListStore.reports.map(({ id }) => id),
    ['p2'],
  ],
  [
    'report',
    'entity_created',
    { entity: { ...report, id: 'p3' } },
    () => stores.reportListStore.reports.map(({ id }) => id),
    ['p1', 'p2', 'p3'],
  ],
  [
    'report',
    'entity_created',
    { entity: { ...report, id: 'p3', application: 'a9' } },
    () => stores.reportListStore.reports.map(({ id }) => id),
    ['p1', 'p2'],
  ],
  [
    'report',
    'entity_changed',
    { update: { id: 'p1', label: 'Renamed' } },
    () => [stores.reportStore.getCurrentReport('p1').label, stores.reportListStore.reports[0]!.label],
    ['Renamed', 'Renamed'],
  ],
  [
    'report',
    'entity_changed',
    { update: { id: 'p1', dashboard: { tabs: { enabled: true, tabs: [] } } } },
    () => stores.dashboardTabsStore.enabled('p1'),
    true,
  ],
  [
    'report',
    'entity_changed',
    { update: { id: 'p2', is_locked: true } },
    () => stores.reportListStore.reports.map(({ is_locked }) => Boolean(is_locked)),
    [false, true],
  ],
  [
    'report',
    'entity_changed',
    { update: { id: 'p1', is_private: true, private_member: 'm1' } },
    () => stores.reportStore.getCurrentReport('p1').is_private,
    true,
  ],
  // Notifications
  [
    'notification',
    'entity_created',
    { entity: { id: 'n1', action: 'accept_invite', target: { target_type: 'api' } } },
    () => stores.notificationStore.unseenNotifications,
    1,
  ],
])('%s %s %j', (type, action, data, read: () => unknown, expected: unknown) => {
  push(type, action, data);
  expect(read()).toEqual(expected);
});

test('open record forms take over added, changed and deleted fields', () => {
  stores.recordStore.setRecordModals('form', { ...initialRecordModalData, currentApplication: application });
  const args = { application: 'a1' };
  const choices = [{ label: 'Theirs', value: 'theirs' }];
  push('field', 'field_list_changed', {
    args: { ...args, fields: [field('title', 'textfield', { choices })] },
  });
  push('field', 'field_created', { args: { ...args, field: field('new') } });
  push('field', 'field_deleted', { args: { ...args, field_slug: 'links' } });
  const { structure } = stores.recordStore.recordModals.get('form')!.currentApplication;
  expect(structure.map(({ slug }) => slug)).toEqual(['title', 'new']);
  expect(structure[0]?.params.choices).toMatchObject(choices);
});

test('a tag that was renamed in its field gets only the new name; one with an older name keeps its own', () => {
  const tag = (id: string, label: string) => ({ id, label, solution: 's1', records: ['r1'] });
  const tags = (...labels: string[]) =>
    field('tags', 'tagsfield', { choices: labels.map((label, index) => ({ label, value: `t${index}` })) });
  stores.applicationListStore.upsertApplication({ ...application, structure: [tags('Spring', 'Old')] });
  stores.tagsStore.setTags([tag('t0', 'Spring'), tag('t1', 'Newer')]);
  push('field', 'field_list_changed', { args: { application: 'a1', fields: [tags('Summer', 'Old')] } });
  expect(stores.tagsStore.tags).toEqual([tag('t0', 'Summer'), tag('t1', 'Newer')]);
});

test('messages with missing data change nothing and throw no error', () => {
  const actions = [
    'entity_created',
    'entity_changed',
    'entity_deleted',
    'field_created',
    'field_list_changed',
  ];
  const others = ['field_deleted', 'record_field_values_changed', 'lost_access'];
  const types = [
    'comment',
    'record',
    'application',
    'notification',
    'solution',
    'field',
    'report',
    'favorites',
  ];
  const before = JSON.stringify([titles(), tree(), slugs(), shown(), appNames()]);
  const failures = vi.spyOn(errorReports, 'captureException');
  for (const type of types) for (const action of [...actions, ...others]) push(type, action, {});
  expect(JSON.stringify([titles(), tree(), slugs(), shown(), appNames()])).toBe(before);
  expect(failures).not.toHaveBeenCalled();
});

test('starred records stay starred when their table moves to another solution', async () => {
  const { setFavoritesResponse } = stores.solutionListStore;
  const starred = [
    { id: 'f', model: StarredModel.record, favorites: [{ object_id: 'r1', pinned_on: null }] },
  ];
  vi.spyOn(FavoriteService, 'get').mockResolvedValue(starred);
  vi.spyOn(ApplicationService, 'findApplication').mockResolvedValue({ ...application, solution: 's2' });
  setFavoritesResponse(starred);
  push('application', 'entity_deleted', { id: 'a1' });
  expect(stores.solutionListStore.favoritesSolutionResponse[0]!.favorites).toEqual([]);
  await vi.waitFor(() => expect(stores.solutionListStore.favoritesSolutionResponse).toEqual(starred));
});

test('a colleague who sorts also ends the manual order here', () => {
  const sortWindow = { sort: [], customSortApplied: true, customSortEnabled: true, customSortIds: ['r1'] };
  stores.reportStore.setCurrentReport({ ...report, state: { sortWindow } });
  const pushed = { sort: [{ field: 'title', direction: 'asc' }], customSortEnabled: false };
  push('report', 'entity_changed', { update: { id: 'p1', state: { sortWindow: pushed } } });
  expect(stores.reportStore.getCurrentReport('p1').state.sortWindow).toEqual({ ...sortWindow, ...pushed });
});

test('a pushed report merges valid windows and reloads its records, if it is on screen', () => {
  const state = {
    fieldsWindow: { visibleFields: ['links'] },
    sortWindow: { sort: 'broken' },
    groupbyWindow: { group: [{ field: 'title', direction: 'desc' }], collapsed: 'broken' },
  };
  push('report', 'entity_changed', { update: { id: 'p1', solution: 's1', application: 'a1', state } });
  const changed = stores.reportStore.getCurrentReport('p1').state;
  expect(changed.fieldsWindow?.visibleFields).toEqual(['links']);
  expect(changed.sortWindow?.sort).toEqual(report.state.sortWindow?.sort);
  expect(changed.groupbyWindow).toEqual({ group: [{ field: 'title', direction: 'desc' }], collapsed: {} });
  expect(snapshots).toHaveBeenCalledWith('s1', 'p1');
  expect(requests).toHaveBeenCalledExactlyOnceWith('a1', 's1', 'p1');

  reportReloading.isShown = () => false;
  push('report', 'entity_changed', {
    update: { id: 'p1', state: { fieldsWindow: { visibleFields: ['title'] } } },
  });
  push('report', 'entity_changed', { update: { id: 'p2', state } });
  expect(shown()).toEqual(['title']);
  expect(snapshots).toHaveBeenCalledOnce();
  expect(requests).toHaveBeenCalledOnce();
});

test('settings that this member may not save stay in force when others change the report', () => {
  const hide = (slug: string) => (held: ReportModel) => {
    const visibleFields = held.state.fieldsWindow?.visibleFields.filter((shown) => shown !== slug) ?? [];
    return { ...held, state: { ...held.state, fieldsWindow: { visibleFields } } };
  };
  changeHere(heldReport('p1'), hide('title'));
  const fieldsWindow = { visibleFields: ['title', 'links'] };
  push('report', 'entity_changed', { update: { id: 'p1', state: { fieldsWindow } } });
  expect(shown()).toEqual(['links']);
  forgetChanges(heldReport('p1'));
});

test('missing linked records of a pushed record are loaded in one request', async () => {
  const fetch = vi
    .spyOn(BulkService, 'fetchLinkedRecordsWithParams')
    .mockResolvedValue([record('l2', { application_id: 'a2' }), record('l3', { application_id: 'a2' })]);
  stores.recordStore.addRelatedRecords([record('l1', { application_id: 'a2' })], 'a1');
  push('record', 'entity_changed', { update: record('r1', { links: ['l1', 'l2', 'l3'] }) });
  await vi.waitFor(() => expect(stores.recordStore.getRelatedRecords('a1')).toHaveLength(3));
  push('record', 'entity_changed', { update: record('l1', { application_id: 'a2', title: 'Renamed' }) });
  expect(stores.recordStore.getRelatedRecord('a1', 'l1')?.title).toBe('Renamed');
  // A generated title follows what it names.
  const args = { application: 'a2', field_slug: 'title', record_values: { l1: 'Named after another' } };
  push('record', 'record_field_values_changed', { args });
  expect(stores.recordStore.getRelatedRecord('a1', 'l1')?.title).toBe('Named after another');
  const missing = ['l2', 'l3'].map((id) => ({ application_id: 'a2', record: id }));
  // No alert may interrupt a member who has asked for nothing.
  expect(fetch).toHaveBeenCalledExactlyOnceWith(missing, quietly);
  push('record', 'entity_changed', { update: record('r1', { links: ['l1', 'l2'] }) });
  expect(fetch).toHaveBeenCalledOnce();
  push('record', 'entity_created', { entity: record('r3', { links: ['l3', 'l4'] }) });
  expect(fetch).toHaveBeenLastCalledWith([{ application_id: 'a2', record: 'l4' }], quietly);
});

test('a notification about a renamed record brings its new title', async () => {
  stores.notificationStore.setRecords([record('r1', { title: 'New task' })]);
  vi.spyOn(BulkService, 'fetchLinkedRecordsWithParams').mockResolvedValue([
    record('r1', { title: 'Order the chairs' }),
  ]);
  const target = { target_type: 'record', target_id: 'r1', target_extra: { application_id: 'a1' } };
  push('notification', 'entity_created', { entity: { id: 'n1', action: 'field_update', target } });
  await vi.waitFor(() =>
    expect(stores.notificationStore.records.map(({ title }) => title)).toEqual(['Order the chairs']),
  );
});

test('a pushed profile update shows in the member list', async () => {
  const fileSecurity = { policy: 'p', signature: 's' };
  const held = { id: 'm1', email: ['ann@example.com'], department: 'Sales', fullName: { first_name: 'Ann' } };
  stores.memberStore.setMembers([held as MemberModel], { fileSecurity });
  vi.spyOn(BulkService, 'fetchLinkedRecordsWithParams').mockResolvedValue([]);
  vi.spyOn(MemberService, 'getCurrentMember').mockResolvedValue({
    id: 'm1',
    full_name: { first_name: 'Anna' },
    profile_image: [{ handle: 'h1' }],
  });
  push('notification', 'entity_created', {
    entity: { id: 'n1', action: 'profile_update', target: { target_type: 'record' } },
  });
  await vi.waitFor(() => expect(stores.memberStore.members[0]!.fullName?.first_name).toBe('Anna'));
  expect(stores.memberStore.members[0]).toMatchObject({
    email: ['ann@example.com'],
    department: 'Sales',
    fileSecurity,
    profileImage: [{ handle: 'h1', security: fileSecurity }],
  });
});

test('watchers come and go with the messages of the presence stream', () => {
  const presence = (action: string, action_data: unknown, stream = 'record-presence') =>
    wsMessageHandler.onMessage({ data: JSON.stringify({ stream, payload: { action, action_data } }) });
  const entry = (id: string) => ({ id, member_id: `m-${id}`, record_id: 'r1' });
  const ids = () => stores.recordWatchersStore.watchers.map(({ memberId }) => memberId);
  presence('get_all', [entry('w1'), entry('w2')]);
  presence('entity_created', entry('w3'));
  presence('entity_created', entry('w4'), 'entity-updates');
  presence('entity_deleted', ['w1']);
  expect(ids()).toEqual(['m-w2', 'm-w3']);
  wsMessageHandler.onMessage({ data: JSON.stringify({ payload: { online_members_ids: ['m1'] } }) });
  expect([...stores.memberStore.onlineMemberIds]).toEqual(['m1']);
});

test('one invalid value only costs its own place', () => {
  const solution = () => stores.solutionListStore.currentSolution('s1');
  push('solution', 'entity_changed', { update: { id: 's1', name: {}, logo_color: null, hidden: false } });
  expect(solution()).toMatchObject({ name: 'Work', logo_color: defaultSolution.logo_color, hidden: false });
  push('solution', 'entity_created', { entity: [] });
  push('solution', 'entity_created', { entity: { id: 's2', name: 'New', permissions: { owners: 'x' } } });
  expect(stores.solutionListStore.solutions.map(({ id }) => id)).toEqual(['s1', 's2']);
  expect(stores.solutionListStore.currentSolution('s2').permissions.owners).toEqual([]);

  const choices = [null, { value: 'a', label: 'A', value_color: 7 }, { value: 'b', label: {} }];
  const structure = [
    null,
    { slug: 'bare' },
    { slug: 'odd', label: {}, field_type: 'constructor', params: { choices: 'none', nested: 'none' } },
    field('status', 'statusfield', { choices }),
  ];
  push('application', 'entity_changed', { update: { id: 'a1', structure: 'none' } });
  expect(slugs()).toEqual(['title', 'links']);
  push('application', 'entity_changed', { update: { id: 'a1', structure, structure_layout: {} } });
  const changed = stores.applicationListStore.getCurrentApplication('a1');
  expect(changed.structure.map(({ slug, field_type, label }) => [slug, field_type, label])).toEqual([
    ['bare', 'unknownfield', ''],
    ['odd', 'unknownfield', ''],
    ['status', 'statusfield', 'status'],
  ]);
  expect(changed.structure[2]?.params.choices).toEqual([
    { value: 'a', label: 'A' },
    { value: 'b', label: '' },
  ]);
  expect(changed.structure_layout.seventy_thirty.thirty).toEqual([]);

  const rule = { field: 'title', comparison: 'is', direction: 'asc' };
  const spotlight = { color: '#FF0000', filter: { fields: [null, rule] } };
  const state = {
    sortWindow: { sort: [{ direction: 'asc' }, rule] },
    filterWindow: {
      new_filters: { conditions: [null, { is_group: true, conditions: [{ comparison: 'is' }, rule] }, rule] },
    },
    groupbyWindow: { group: 'none', collapsed: { title: ['x'] } },
    spotlightWindow: { spotlights: [{ color: 7 }, { color: '#00FF00', filter: { fields: 7 } }, spotlight] },
  };
  push('report', 'entity_changed', { update: { id: 'p1', state } });
  expect(stores.reportStore.getCurrentReport('p1').state).toMatchObject({
    sortWindow: { sort: [rule] },
    filterWindow: { new_filters: { conditions: [{ is_group: true, conditions: [rule] }, rule] } },
    groupbyWindow: { group: [], collapsed: { title: ['x'] } },
    spotlightWindow: { spotlights: [{ color: '#FF0000', filter: { fields: [rule] } }] },
  });

  const starred = { object_id: 's1', pinned_on: null };
  stores.solutionListStore.setFavoritesResponse([{ id: 'g', model: 'solution', favorites: [] }]);
  push('favorites', 'entity_changed', { update: { model: 'solution', favorites: [null, starred] } });
  push('favorites', 'entity_changed', { update: { model: 'solution', favorites: 'none' } });
  expect(stores.solutionListStore.favoritesSolutions).toEqual(['s1']);
});

test('the first report of a table without reports is listed for those who have it open', () => {
  stores.reportListStore.setReports([]);
  push('report', 'entity_created', { entity: { ...report, id: 'p3', application: 'a2' } });
  push('report', 'entity_created', { entity: { ...report, id: 'p4' } });
  expect(stores.reportListStore.reports.map(({ id }) => id)).toEqual(['p4']);
});

test('a comment is not filed under another record that has none yet', () => {
  stores.commentStore.setComments([]);
  push('comment', 'entity_created', { entity: comment('c8', { record: 'r2' }) });
  push('comment', 'entity_created', { entity: comment('c9') });
  expect(tree()).toEqual([['c9']]);
});
