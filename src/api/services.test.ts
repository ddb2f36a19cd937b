/*
 * Runs the services against a locally started platform, over real requests. First the platform
 * starts and `location` points to it, then the services are imported; `beforeAll` wraps their
 * methods to note which were called, signs a member in and stores the token and the workspace that
 * later requests use. Before each test a new solution with a table is made, so tests can compare
 * whole lists of its records. The platform, the member and the demo data are shared, so changes to
 * those outlast a test, and the last test depends on the calls made before it.
 */
import { afterAll, afterEach, beforeAll, beforeEach, describe, expect, test, vi } from 'vitest';
import type { FieldModel } from '@/model/fields/FieldModel';
import { ReportView } from '@/model/reports/ReportView';
import type { ApplicationModel } from '@/model/solutions/ApplicationModel';
import { configCat } from '@/platform/configCat';
import { DataValidationScope } from '@/platform/DataValidationScope';
import { keptReports } from '@/platform/errorReports.web';
import { keyValueStore } from '@/platform/keyValueStore';
import { getFilePath, provideFileAccess } from '@/utils/fileAddresses';
import { TestMember } from '../../local-platform/test-controls/TestMember.ts';
import { AccessTokenProviderImplementation as tokens } from './AccessTokenProviderImplementation';
import { AccountService } from './AccountService';
import { ActivityHistoryService } from './ActivityHistoryService';
import { AddressService } from './AddressService';
import { api } from './api';
import { ApplicationService } from './ApplicationService';
import { BulkService } from './BulkService';
import { ChecklistService } from './ChecklistService';
import { CommentService } from './CommentService';
import { DashboardService } from './DashboardService';
import { FavoriteService } from './FavoriteService';
import { FieldService } from './FieldService';
import { FolderService } from './FolderService';
import { isUniqueTeamName } from './isUniqueTeamName';
import { MemberService } from './MemberService';
import { MyWorkService } from './MyWorkService';
import { NotificationService } from './NotificationService';
import { PhoneService } from './PhoneService';
import { FollowAction, RecordService, type ReportSwitchRequest } from './RecordService';
import { ReportService } from './ReportService';
import { SolutionService } from './SolutionService';
import { SolutionTemplateService } from './SolutionTemplateService';
import { TagService } from './TagService';
import { UserPreferencesService } from './UserPreferencesService';
import { UserProfileService } from './UserProfileService';

/** Must run before the services are imported: in a browser, they send their requests to the page's own origin. */
const { platform, mails } = await vi.hoisted(async () => {
  // Loaded here because hoisted code runs before the static imports, whose names cannot be used
  // yet.
  const { startPlatform } = await import('../../local-platform/startPlatform.ts');
  const sent: string[] = [];
  // Port 0 lets the system pick a free port, so the address is known only after the start. The
  // texts of sent mails are collected for the password test.
  const started = await startPlatform({ port: 0, onMail: ({ text }) => sent.push(text) });
  vi.stubGlobal('location', new URL(started.url));
  return { platform: started, mails: sent };
});

/**
 * The keys become the first part of the names in `untried`, such as
 * `TagService.getTagsBySolutionId`. A service that is not entered here escapes the last test, as
 * do plain functions such as `isUniqueTeamName`.
 */
const services = {
  AccountService,
  ActivityHistoryService,
  AddressService,
  ApplicationService,
  BulkService,
  ChecklistService,
  CommentService,
  DashboardService,
  FavoriteService,
  FieldService,
  FolderService,
  MemberService,
  MyWorkService,
  NotificationService,
  PhoneService,
  RecordService,
  ReportService,
  SolutionService,
  SolutionTemplateService,
  TagService,
  UserPreferencesService,
  UserProfileService,
};
/** Methods that no test has called yet. */
const untried = new Set<string>();

/**
 * The workspace's own tables by name, such as `system.Members`. Like `memberId`, it is filled in
 * `beforeAll`, so it can be read inside a test but not while the tests are being declared.
 */
const system: Record<string, ApplicationModel> = {};
let memberId = '';

beforeAll(async () => {
  for (const [name, service] of Object.entries(services)) {
    // Static methods of a class are not enumerable, so `Object.keys` would miss them.
    for (const operation of Object.getOwnPropertyNames(service)) {
      const original: unknown = Reflect.get(service, operation);
      if (typeof original !== 'function') continue;
      untried.add(`${name}.${operation}`);
      // The wrapper takes the place of the method on the service itself, so a call from one
      // service method to another through the service counts too.
      Reflect.set(service, operation, (...args: unknown[]) => {
        // Noted at the start of the call, so a method counts even when its request fails.
        untried.delete(`${name}.${operation}`);
        // `this` must remain the service, and an arrow function does not receive it from its
        // caller.
        return original.apply(service, args);
      });
    }
  }
  // Switches every scope on, so that an invalid item leaves an error report for the check after
  // each test.
  const scopes = Object.values(DataValidationScope).map((scope) => [scope, true]);
  configCat.setCaptureDataValidationErrors(Object.fromEntries(scopes));
  // The URL after redirects, where browsers and devices have it.
  api.interceptors.response.use((response) => {
    // In Node, the final address is on the response object as `responseUrl`; it is copied to the
    // name that an XMLHttpRequest uses.
    response.request.responseURL = response.request.res.responseUrl;
    return response;
  });
  const demo = await TestMember.signedIn(platform);
  // The token and the workspace have to be stored before the service calls below, which are made
  // as this member in this workspace.
  await tokens.setAccessToken(demo.tokens.access);
  await keyValueStore.setItem('accountId', demo.workspace);
  for (const item of await ApplicationService.getSystemApplications()) system[item.name] = item;
  memberId = (await MemberService.getCurrentMember()).id as string;
});
afterAll(() => platform.close());

/** Services drop invalid items; all that tells of it is an error report. */
afterEach(() => expect(keptReports.splice(0)).toEqual([]));

/** A solution with one table, which has one report. */
let solution: Awaited<ReturnType<typeof SolutionService.createSolution>>;
let table: ApplicationModel;

// A test can rely on an empty table: nothing that an earlier one did to its own solution shows
// here.
beforeEach(async () => {
  solution = await SolutionService.createSolution('#17C4C4', 'rocket');
  table = solution.applications[0]!;
});

const addRecord = (title: string, values = {}) => RecordService.createRecord(table.id, { title, ...values });
const newField = (slug: string): FieldModel => ({ slug, label: slug, field_type: 'textfield', params: {} });
const find = <Item extends { id: string }>(items: Item[], id: string) => items.find((item) => item.id === id);

test('workspaces', async () => {
  expect(await AccountService.getAccounts()).toMatchObject([{ slug: 'northstar' }]);
  expect(await AccountService.getAccount('northstar')).toMatchObject({ settings: expect.anything() });
});

describe('records', () => {
  test('can be created, read, followed and deleted', async () => {
    expect(await RecordService.getNewRecordTemplate(table.id, { title: 'Draft' })).toMatchObject({
      title: 'Draft',
      application_id: table.id,
    });
    const record = await addRecord('First', { id: 'ignored' });
    expect(await RecordService.getRecordById(table.id, record.id)).toEqual(record);
    expect(await RecordService.fetchRecordById(table.id, record.id)).toEqual(record);
    await expect(RecordService.createRecord(table.id, { title: '' })).rejects.toThrow('400');
    // The same empty title that was refused with 400 above gets through with these last two
    // arguments.
    expect(await RecordService.createRecord(table.id, { title: '' }, true, ['title'])).toHaveProperty('id');

    await RecordService.follow(record.id, table.id, FollowAction.follow);
    expect(await FieldService.fetchFieldData(table.id, record.id)).toMatchObject({ followed_by: [memberId] });
    await RecordService.follow(record.id, table.id, FollowAction.unfollow);
    expect(await FieldService.fetchFieldData(table.id, record.id, '?fields=followed_by')).toEqual({
      followed_by: [],
    });

    expect((await RecordService.deleteRecord(table.id, record.id))?.deleted_date?.date).toBeTruthy();
    const deleted = await RecordService.fetchDeletedRecordsByApplication(solution.id, table.id);
    expect(deleted.map(({ id }) => id)).toEqual([record.id]);
  });

  test('can be changed field by field and moved on a board', async () => {
    const [first, second] = [await addRecord('First'), await addRecord('Second')];
    await FieldService.updateField(table.id, first.id, 'description', { data: {}, html: '' });
    await ApplicationService.saveApplicationRecordField(table.id, first.id, 'priority', 'high');
    // With undefined in place of a field name, the values are several fields at once. The priority
    // from the call before must survive, as it is not among them.
    const values = { title: 'Renamed', assigned_to: [memberId] };
    expect(
      await ApplicationService.saveApplicationRecordField(table.id, first.id, undefined, values),
    ).toMatchObject({ ...values, priority: 'high' });

    const [report] = await SolutionService.getReportsByApplication(table.id);
    // No record before it and First after it means the top of the list.
    const above = { previous_record_id: null, next_record_id: first.id };
    const moved = await RecordService.moveRecord(second.id, table.id, report!.id, { priority: 'low' }, above);
    const rankings = [moved, first].map(({ ranking }) => ranking as Record<string, string>);
    expect(moved.priority).toBe('low');
    // Ranks are texts and compare as such. The moved record has one under the report's id, while
    // First, which was never moved, is read by its default rank.
    expect(rankings[0]![report!.id]! < rankings[1]!.default!).toBe(true);
  });

  test('can be loaded by table, by report and with related records', async () => {
    // The elements are awaited one after the other, so First is surely created before Second; the
    // lists below are compared in that order.
    const [first, second] = [await addRecord('First'), await addRecord('Second')];
    const ids = (records: { id: string }[] = []) => records.map(({ id }) => id);
    const both = [first.id, second.id];
    const filter = { operator: 'and', fields: [{ field: 'title', comparison: 'is', value: 'Second' }] };
    const list = await RecordService.fetchRecordsByApplicationId(table.id, { filter });
    expect(ids(list.items)).toEqual([second.id]);
    expect(ids(await RecordService.fetchLatestRecords(table.id))).toEqual(both);

    const [report] = await SolutionService.getReports(solution.id);
    const asked = { applicationId: table.id, reportId: report!.id };
    expect(ids((await RecordService.fetchRecordsForReport(asked)).records)).toEqual(both);
    expect((await RecordService.fetchRecordsForReport({ ...asked, limit: 1 })).records).toHaveLength(1);
    const change = { use_new_filters: true, limit_to: null } as ReportSwitchRequest;
    const switched = await RecordService.fetchRecordsOnFilterSwitch(table.id, change);
    expect(ids(switched.add_records)).toEqual(both);

    const all = await RecordService.fetchRecordsWithRelated({ applicationID: table.id });
    expect([ids(all.records), all.related_records]).toEqual([both, []]);
    const one = await RecordService.fetchRecordsWithRelated({ applicationID: table.id, recordID: first.id });
    expect(one).toEqual({ record: first, related_records: [] });

    const refs = both.map((record) => ({ application_id: table.id, record }));
    // The null entry is skipped and leaves no gap, and the order of the references is kept.
    expect(ids(await BulkService.fetchLinkedRecordsWithoutParams([null, ...refs]))).toEqual(both);
    const [short] = await BulkService.fetchLinkedRecordsWithParams([null, ...refs]);
    expect(short).toMatchObject({ id: first.id, title: 'First', application_id: table.id });
    // The keys of an object come in the order they were added unless they look like whole numbers,
    // so this also checks the order.
    expect(Object.keys(await BulkService.fetchLinkedRecordsAsDictionary([null, ...refs]))).toEqual(both);
  });

  test('have comments, which appear in the activity history', async () => {
    const { id } = await addRecord('Talked about');
    const message = { data: { type: 'doc', content: [] }, html: '' };
    const comment = await CommentService.sendComment(id, table.id, null, message);
    // The last argument makes it a reply. It then shows up under `replies` of that comment and not
    // as a second entry of the list, which must have just one.
    const reply = await CommentService.sendComment(id, table.id, null, message, comment.id);
    expect(await CommentService.getAll(id)).toMatchObject([{ id: comment.id, replies: [{ id: reply.id }] }]);

    expect(await CommentService.editComment(comment.id, { assigned_to: memberId })).toMatchObject({
      assigned_to: memberId,
    });
    expect((await CommentService.updateReaction('👍', comment.id)).reactions).toEqual([
      { emoji: '👍', member: memberId },
    ]);
    expect((await CommentService.updateReaction(null, comment.id)).reactions).toEqual([]);
    expect((await CommentService.resolve(comment.id, true)).resolved_by).toBe(memberId);
    expect((await CommentService.resolve(comment.id, false)).resolved_by).toBeNull();
    await CommentService.deleteComment(comment.id);
    expect(await CommentService.getAll(id)).toEqual([]);

    const history = await ActivityHistoryService.getActivityHistory(id, 'record');
    // The history keeps entries of comments that are gone. Their order and further entries do not
    // matter here.
    expect(history.map(({ parameters }) => parameters.type)).toEqual(
      expect.arrayContaining(['CREATED', 'REPLY_CREATED', 'EDITED', 'RESOLVED', 'UNRESOLVED', 'DELETED']),
    );
  });
});

test('my work contains what is assigned to the member, and its tabs keep their settings', async () => {
  const record = await addRecord('Assigned', { assigned_to: [memberId], priority: 'high' });
  const due = { to_date: { date: '2027-03-01T00:00:00Z' } };
  const task = await MyWorkService.createTask({
    title: 'Call back',
    assigned_to: memberId,
    due_date: due,
    priority: null,
    status: 'open',
    solution: solution.id,
    field_str_value: 'Before noon',
  });
  const open = await MyWorkService.getMyWork();
  expect(find(open, task.id)).toEqual(task);
  expect(open.some((item) => item.item_type === 'record' && item.record_id === record.id)).toBe(true);
  // This test adds only a record and a task, so the other two kinds must be in the data that the
  // platform already holds.
  expect(new Set(open.map((item) => item.item_type)).size).toBe(4);

  await MyWorkService.updateTask(task.id, { status: 'resolved' });
  expect(find(await MyWorkService.getClosedAssignments(), task.id)?.resolved_date).toBeTruthy();

  const closed = {
    type: 'closed',
    group_by: 'status',
    sort: { field: 'status', direction: 'desc' },
  } as const;
  await MyWorkService.updateSettings('closed', closed);
  expect(await MyWorkService.getSettings()).toMatchObject([{ type: 'open' }, closed]);
});

describe('tables', () => {
  test('can be created, changed, sorted, duplicated, moved and deleted', async () => {
    const added = await ApplicationService.addApplication(solution.id, 'Deals');
    expect(await ApplicationService.editApplicationName(added.id, 'Offers')).toMatchObject({
      name: 'Offers',
    });
    await ApplicationService.editApplicationIcon(added.id, 'handshake');
    const layout = { ...added.structure_layout, mode: 'single_column' } as typeof added.structure_layout;
    await ApplicationService.changeStructureLayout(added.id, layout);
    expect(await ApplicationService.getApplicationById(added.id)).toMatchObject({
      icon: 'handshake',
      structure_layout: layout,
    });
    expect(await RecordService.editSection(added.id, table.structure_layout)).toMatchObject({
      structure_layout: table.structure_layout,
    });

    const sorted = await ApplicationService.sort(added.id, table.id);
    expect(sorted!.order).toBeLessThan(table.order!);
    const copy = await ApplicationService.duplicateApplication(added.id, 'Offers Copy', true);
    expect(copy).toMatchObject({
      application: { name: 'Offers Copy' },
      reports: [{ solution: solution.id }],
    });
    expect(await ApplicationService.isDeleteSafe(added.id)).toEqual({ linked_applications: [] });
    expect(await ApplicationService.findApplication(added.id)).toMatchObject({ name: 'Offers' });
    await ApplicationService.deleteApplication(added.id);
    expect(await ApplicationService.findApplication(added.id)).toBeUndefined();
    // The check also answers for a table that is already deleted, instead of failing.
    expect(await ApplicationService.isDeleteSafe(added.id)).toEqual({ linked_applications: [] });

    const other = await SolutionService.createSolution('#17C4C4', 'fan');
    // The copy outlives the table it was made from, and can still move to another solution after
    // that one was deleted.
    const moved = await ApplicationService.moveApplicationToSolution(copy.application.id, other.id);
    expect(moved.application.solution).toBe(other.id);
    // The list covers the whole workspace: it has this test's first table and the copy that now
    // lives in another solution, but not the deleted one.
    const ids = (await ApplicationService.getApplications()).map(({ id }) => id);
    expect(ids).toEqual(expect.arrayContaining([table.id, copy.application.id]));
    expect(ids).not.toContain(added.id);
    expect(await FolderService.fetchFolders(table.id)).toEqual([]);
  });

  test('can get new fields up to a limit', async () => {
    const before = await RecordService.fetchAvailableFieldLimits(table.id);
    // Without a position the field goes to the end, with `title` and `above` to the very top.
    // `stage` is added with `top` alone, which puts it below that one. The structure thus begins
    // with top, Stage and title, and ends with Remark and its copy.
    await FieldService.addField(table.id, newField('last'));
    await FieldService.addField(table.id, newField('top'), 'title', 'above');
    await FieldService.changeField(table.id, { ...newField('last'), label: 'Remark' });
    const stage = {
      ...newField('stage'),
      field_type: 'singleselectfield',
      params: { choices: [] },
    } as FieldModel;
    await FieldService.addField(table.id, stage, 'top');
    // The field comes first here, the table second; `FieldService.changeField` takes them the
    // other way round.
    await ApplicationService.changeField({ ...stage, label: 'Stage' }, table.id);
    const copied = await FieldService.duplicateField(table.id, 'last', 'Remark Copy', true);
    expect([copied!.structure[0]!.slug, copied!.structure[1]!.label]).toEqual(['top', 'Stage']);
    expect(copied!.structure.slice(-2).map(({ label }) => label)).toEqual(['Remark', 'Remark Copy']);

    const subItems = { ...newField('parts'), field_type: 'subitemsfield' } as FieldModel;
    await FieldService.addField(table.id, subItems);
    const { id } = await addRecord('Whole', { parts: { items: [{ title: 'Part' }] } });
    expect(await FieldService.fetchSubItems(table.id, id, ['parts', 'priority'])).toMatchObject({
      parts: { items: [{ title: 'Part' }] },
    });
    const limits = await RecordService.fetchFieldsLimit();
    // `parts` has no fields of its own yet, so what is left equals the full limit.
    expect(await RecordService.fetchAvailableSubItemFieldLimits(table.id, 'parts')).toEqual(
      limits['sub-items'],
    );
    // Five fields were added: last, top, stage, the copy of last, and parts. This must be read
    // before `parts` is deleted.
    expect((await RecordService.fetchAvailableFieldLimits(table.id)).total).toBe(before.total - 5);
    const left = await SolutionService.deleteFieldFromReport(table.id, 'parts');
    expect(left?.structure.some(({ slug }) => slug === 'parts')).toBe(false);
    // Deleting it again is not an error but gives undefined.
    expect(await SolutionService.deleteFieldFromReport(table.id, 'parts')).toBeUndefined();
    expect(await FieldService.fieldsRegistry()).toHaveProperty('subitemsfield');
  });
});

test('reports can be created, changed, sorted, made private and deleted', async () => {
  const { id, state } = await ReportService.createEmptyReport(solution.id, table.id);
  expect(state.fieldsWindow?.visibleFields).toContain('due_date');
  await ReportService.editReportName(id, 'Won');
  await ReportService.updateReport({ view_mode: ReportView.kanban }, id);
  // The state is sent with its other parts, so that the card size is the only difference.
  await SolutionService.updateReportState(id, { ...state, cardSizeWindow: { size: 'l' } } as typeof state);
  const kanban = { columns: [], swimlanes: [], swimlanesRecordsIds: { a: [] } };
  await SolutionService.updateReportKanban(id, kanban as never);
  // False means not visible to others, so the report must come back with `is_private` true.
  await ReportService.changeVisibility(id, false);
  const report = await ReportService.getReport(id);
  expect(report).toMatchObject({
    label: 'Won',
    view_mode: 'kanban',
    state: { cardSizeWindow: { size: 'l' } },
    kanban_state: kanban,
    is_private: true,
  });

  const copies = [await ReportService.duplicateReport(report), await ReportService.createReport(report)];
  await ReportService.deleteReport(id);
  // The reverse of the order in which the copies were made, so that the new order differs from
  // that of creation.
  const order = copies.map((copy) => copy.id).toReversed();
  await SolutionService.updateReportsOrder(order);
  const [first, ...others] = await SolutionService.getReports(solution.id);
  // The solution has its own first report as well, so the list is cut down to the two copies, in
  // the order listed.
  expect([first, ...others].map((item) => item!.id).filter((one) => order.includes(one))).toEqual(order);
});

test('a dashboard has widgets with values, and they can be duplicated', async () => {
  // This test makes no dashboard of its own but looks for one in all solutions. What it changes
  // there stays for later tests.
  const reports = (
    await Promise.all((await SolutionService.getSolutions()).map(({ id }) => SolutionService.getReports(id)))
  ).flat();
  const dashboard = reports.find(({ view_mode }) => view_mode === 'dashboard')!;
  expect(await DashboardService.getWidgetsRegistry()).not.toEqual({});
  const widgets = await DashboardService.getDashboardWidgets(dashboard.id);
  const chart = widgets.find(({ widget_type }) => widget_type === 'chart-widget')!;
  const { id, params, widget_type } = chart;
  expect(
    await DashboardService.getWidgetValue({ widget_params: params, widget_type, widget_id: id }),
  ).toBeTruthy();
  expect(await DashboardService.updateWidget(id, { ...chart, name: 'Renamed' })).toMatchObject({
    name: 'Renamed',
  });
  // Only the params are sent, so the name from the update before must still be there.
  expect(await DashboardService.updateWidgetParams(id, params)).toMatchObject({ name: 'Renamed', params });

  const copy = await ReportService.duplicateReport(dashboard);
  // Maps a tab of the old dashboard to one of the new. A widget on the chart's tab lands on the
  // tab `copied`, the one asked for below.
  const tabs_ids_mapping = { [String(chart.tab)]: 'copied' };
  await DashboardService.duplicateWidgets({
    new_report: copy.id,
    old_report: dashboard.id,
    tabs_ids_mapping,
  });
  const copied = await DashboardService.getDashboardWidgets(copy.id, 'copied');
  expect(copied.map(({ name }) => name)).toContain('Renamed');
});

test('solutions can be created, changed, duplicated, deleted and starred', async () => {
  await SolutionService.setSolutionField(solution.id, { hidden: true, name: 'CRM' });
  const permissions = { ...solution.permissions!, owners: [memberId] };
  await SolutionService.updatePermission(permissions, solution.id);
  expect(await SolutionService.getSolution(solution.id)).toMatchObject({ name: 'CRM', permissions });
  // A list of fields narrows the answer to these; without one, as above, more of the solution
  // comes back.
  expect(await SolutionService.getSolution(solution.id, ['hidden'])).toEqual({ hidden: true });
  expect(await SolutionService.getStoredSolution(solution.id, ['name'])).toMatchObject({ name: 'CRM' });

  const viewed = { object_id: solution.id, object_type: 'solution', solution_id: solution.id };
  await SolutionService.markAsViewed(viewed);
  expect((await SolutionService.getRecentSolutions())[0]).toBe(solution.id);
  expect(await TagService.getTagsBySolutionId(solution.id)).toEqual(expect.any(Array));
  expect(await TagService.getTagsLabelBySolutionId(solution.id)).toEqual(expect.any(Array));

  const star = { model: 'solution', object_id: solution.id } as const;
  await FavoriteService.addOrRemoveFavorite({ ...star, order: 1 }, FavoriteService.Action.add);
  const pinned = await FavoriteService.pin({ id: solution.id, model: 'solution' });
  expect(pinned?.favorites?.at(-1)).toMatchObject({ object_id: solution.id, pinned_on: expect.any(String) });
  expect(await FavoriteService.getEntities()).toHaveProperty('report_list');
  await FavoriteService.addOrRemoveFavorite(star, FavoriteService.Action.remove);
  const groups = await FavoriteService.get();
  // The groups are searched as text, so the id is found wherever it might stand.
  expect(JSON.stringify(groups)).not.toContain(solution.id);

  const copy = await SolutionService.duplicateSolution(solution.id, {
    account: 'northstar',
    duplicate_comments: false,
    duplicate_records: true,
    name: 'CRM Copy',
    solution: solution.id,
  });
  expect(copy).toMatchObject({ solution: { name: 'CRM Copy' }, applications: [{ name: 'Table 1' }] });
  const listed = await SolutionService.getSolutionsWithOrigin();
  expect(find(listed, copy.solution.id)).toMatchObject({ created_by: memberId });
  // Deleted after the copy was made, which must not depend on it: below, the copy is still listed.
  await SolutionService.deleteSolutionToRecycleBinById(solution.id);
  expect(await SolutionService.getStoredSolution(solution.id, ['name'])).toBeUndefined();
  const ids = (await SolutionService.getSolutions()).map(({ id }) => id);
  expect([ids.includes(copy.solution.id), ids.includes(solution.id)]).toEqual([true, false]);
});

test('a template is previewed in its own workspace and installed into the member’s', async () => {
  const [template] = await SolutionTemplateService.getTemplates();
  const { account, id } = template!;
  expect(await SolutionTemplateService.getTemplateCategories()).not.toEqual([]);
  expect(await SolutionTemplateService.getTemplateGroup()).not.toEqual([]);
  expect(find(await SolutionTemplateService.getSolutions(account), id)).toBeTruthy();
  // With the template's account the calls read in its workspace. Without one, as for the installed
  // solution below, they read in the member's.
  const [first] = await SolutionTemplateService.getApplications(id, account);
  expect(await SolutionTemplateService.getReports(account, id)).not.toEqual([]);
  expect(await SolutionTemplateService.getRecords(account, first!.id)).not.toEqual([]);

  const installed = await SolutionTemplateService.createSolution(id);
  const opened = await SolutionTemplateService.getFirstApp(installed.solution.id);
  expect((await SolutionTemplateService.getAppList(installed.solution.id))[0]).toMatchObject({
    id: opened!.id,
    name: first!.name,
  });
});

describe('people', () => {
  test('can be invited, listed and removed; team names are unique', async () => {
    const invitation = { emails: ['ada@example.test'], role: 3, type: 1, invited_to: 'northstar' };
    // Gives the addresses that are already known in the workspace, so the invitation itself
    // changes the answer from none to the one invited.
    expect(await MemberService.inviteCheck(invitation)).toEqual([]);
    await MemberService.invite(invitation, 'captcha');
    expect(await MemberService.inviteCheck(invitation)).toEqual(invitation.emails);
    // A member's `email` is a list, so this finds a whole address, not a part of one.
    const ada = (await UserProfileService.getAll()).find(({ email }) => email?.includes('ada@example.test'))!;
    const account = { id: ada.id, email: 'ada@example.test', status: true, type: '1', role: '2' };
    await MemberService.updateAccountInfo(account, system.Members!.id);
    expect(find((await MemberService.getMembersDirectoryList()) as { id: string }[], ada.id)).toMatchObject({
      role: '2',
      status: { value: '1' },
    });
    expect(await MemberService.deleteMember(ada.id, system.Members!.id)).toBe('3');

    const teams = system.Teams!.id;
    expect(await isUniqueTeamName('Night Shift', teams)).toBe(true);
    const team = await MemberService.createTeam(
      {
        id: null,
        name: 'Night Shift',
        type: '2',
        status: { value: '1' },
        color: [{ name: '', value: '#0C41F3' }],
        members: [memberId],
        owners: [memberId],
      },
      teams,
    );
    expect(team).toMatchObject({ name: 'Night Shift', owners: [memberId] });
    expect(await isUniqueTeamName('Night Shift', teams)).toBe(false);
    // Only the members are sent. An empty list removes them, and the name stays.
    expect(await MemberService.changeTeam(team!.id, { members: [] }, teams)).toMatchObject({
      name: 'Night Shift',
      members: [],
    });
    expect(find(await UserProfileService.getTeams(teams), team!.id)).toMatchObject({ name: 'Night Shift' });
  });

  test('have a profile, phone numbers, sessions and notifications', async () => {
    const profile = await UserProfileService.patch({ locale: 'de-DE', skills: ['SQL', 'Design'] });
    // Skills are sent as a list but read as one text, joined by commas without spaces.
    expect(profile).toMatchObject({ locale: 'de-DE', skills: 'SQL,Design' });
    expect(await UserProfileService.get()).toEqual(profile);
    const status = { status: 'Away', emoji: '🌴', clear_after: null, selected_interval: null };
    expect(await UserProfileService.setUserStatus(memberId, status as never)).toMatchObject({
      availabilityStatus: status,
    });
    expect(await UserProfileService.getCoverImage(1)).toContain('/assets/covers/1.svg');
    expect(await UserProfileService.getTags('skills')).toContain('SQL');
    expect(await UserPreferencesService.get('en')).toEqual(expect.any(Object));

    const phones = await PhoneService.getUserPhone();
    expect(await PhoneService.updateUserProfilePhone(phones)).toEqual(phones);

    const hour = 3_600_000;
    // Each number is added to the present, which gives a period from an hour ago to an hour ahead.
    // The sign-in from `beforeAll` falls within it.
    const [startISODate, endISODate] = [-hour, hour].map((ago) => new Date(Date.now() + ago).toISOString());
    const period = { startISODate: startISODate!, endISODate: endISODate! };
    const [signIn] = await UserProfileService.getLoginHistory(period);
    expect(signIn?.parameters).toHaveProperty('ip_address');
    // A second sign-in opens another session. Ending that one rather than the current keeps the
    // session of the services alive.
    await TestMember.signedIn(platform);
    const other = (await UserProfileService.getActiveSessions()).find((session) => !session.is_current);
    expect(await UserProfileService.terminateSessionById(other!.id)).toBe(true);

    // Needs at least two notifications in the demo data, since they are deleted at the end and
    // none is created here.
    const [notification, second] = await NotificationService.get();
    const ids = [notification!.id, second!.id];
    expect(await NotificationService.setReadStatus(ids[0]!, true)).toMatchObject({ id: ids[0], read: true });
    expect((await NotificationService.bulkReadStatus(false, ids)).map(({ read }) => read)).toEqual([
      false,
      false,
    ]);
    await NotificationService.delete(ids[0]!);
    await NotificationService.bulkDelete(ids.slice(1));
    expect((await NotificationService.get()).some(({ id }) => ids.includes(id))).toBe(false);
    await NotificationService.registerDevice('token');
    await NotificationService.unRegisterDevice('token');
  });

  test('can change their password with the old one or a code', async () => {
    // Each step starts from the password that the step before has set. The first needs no old one,
    // the second takes it as its last argument, and the third uses a mailed code in its place.
    await UserProfileService.newPassword('Demo-1235', 'Demo-1235');
    await UserProfileService.changePassword('Demo-1236', 'Demo-1236', 'Demo-1235');
    const email = 'demo@kavroplenx.test';
    await new TestMember(platform).register('login.Login/ForgotPassword', { email });
    // The code is what follows the last slash of the latest mail, so the mail has to end with it.
    const code = mails.at(-1)!.split('/').at(-1)!;
    await UserProfileService.resetPassword('Demo-1234', 'Demo-1234', email, code);
    // A new test member has no session yet, so only the password can let it in.
    expect((await new TestMember(platform).enterPassword(email, 'Demo-1234')).status).toBe(200);
  });
});

test('addresses, countries and HTML of documents', async () => {
  const [place] = await AddressService.getAutocomplete('Union St');
  expect(await AddressService.getDetails(place!.place_id)).toHaveProperty('result.formatted_address');
  expect(await FieldService.getCountryByIP('1.2.3.4')).toEqual({ address: '1.2.3.4', country_code: 'DE' });
  const text = { type: 'doc', content: [{ type: 'paragraph', content: [{ type: 'text', text: 'Hi' }] }] };
  expect(await ChecklistService.editorSerialize(text)).toContain('Hi');
});

test('files are uploaded to the file service and registered on the platform', async () => {
  const security = await UserProfileService.getStoreSecurity();
  // Uploads and file addresses take their key, policy and signature from here, so this comes
  // before both.
  provideFileAccess(() => ({ workspaceApiKey: 'local', userSecurity: security }));
  const uri = URL.createObjectURL(new Blob(['abc'], { type: 'image/png' }));
  const [file] = await FieldService.uploadMedia('a&b #1.png', 'image/png', 3, uri);
  expect(file).toMatchObject({ file_type: 'image', metadata: { filename: 'a&b #1.png' } });
  // Read back by its handle, the file is the same as what the upload returned, so it was
  // registered.
  expect(await UserProfileService.getFileValueByHandle(file!.handle)).toEqual(file);
  // The form in which a comment keeps its image: an address without a host, which
  // `getCommentImage` turns into one that can be fetched.
  const stored = `about:///api/v1/shared-files/${file!.handle}/get_url/`;
  expect(await (await fetch(await CommentService.getCommentImage(stored))).text()).toBe('abc');

  const picture = await UserProfileService.fileStackImageUpload('image/png', 'aGk=', { crop: { dim: null } });
  const address = getFilePath({ handle: picture.handle, ...security });
  // What comes back is the decoded content of the picture, not the text that was sent.
  expect(await (await fetch(address)).text()).toBe('hi');
  expect(await UserProfileService.bulkCreate(picture)).toMatchObject([
    { transform_options: { crop: { dim: null } } },
  ]);
  // The file access is shared by the module, so it must not outlast the test.
  provideFileAccess(() => ({}));
});

test('every service method was called by these tests', () => {
  // These two are the exceptions. A service method that is added without a test appears in the
  // list and fails the check, and so does the absence of one of these once it is called. Run
  // alone, this test fails, since the calls come from the tests above it.
  const helpers = ['UserProfileService.getAddressFromUserData', 'UserProfileService.sanitizeUserData'];
  expect([...untried]).toEqual(helpers);
});
