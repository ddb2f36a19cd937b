import axios, { AxiosHeaders, type InternalAxiosRequestConfig } from 'axios';
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import type { FieldModel } from '@/model/fields/FieldModel';
import type { ReportModel } from '@/model/reports/ReportModel';
import type { WidgetModel } from '@/model/reports/WidgetModel';
import type { PermissionsModel } from '@/model/solutions/PermissionsModel';
import type { SolutionModel } from '@/model/solutions/SolutionModel';
import type { StructureLayout } from '@/model/solutions/StructureLayout';
import { keyValueStore } from '@/platform/keyValueStore';
import { settings } from '@/platform/settings';
import { provideFileAccess } from '@/utils/fileAddresses';
import type { FileObject } from '@/utils/FileObject';
import { AccountService } from './AccountService';
import { AddressService } from './AddressService';
import { api } from './api';
import { ApplicationService } from './ApplicationService';
import { BulkService } from './BulkService';
import { ChecklistService } from './ChecklistService';
import { DashboardService } from './DashboardService';
import { FavoriteService } from './FavoriteService';
import { FieldService } from './FieldService';
import { FolderService } from './FolderService';
import { isUniqueTeamName } from './isUniqueTeamName';
import { MemberService } from './MemberService';
import { NotificationService } from './NotificationService';
import { PhoneService } from './PhoneService';
import { FollowAction, RecordService, type ReportSwitchRequest } from './RecordService';
import { ReportService } from './ReportService';
import { requestSignal } from './requestSignal';
import { sanitizeUserData } from './sanitizeUserData';
import { SolutionService } from './SolutionService';
import { SolutionTemplateService } from './SolutionTemplateService';
import { TagService } from './TagService';
import { UserPreferencesService } from './UserPreferencesService';
import { UserProfileService } from './UserProfileService';

let requests: InternalAxiosRequestConfig[] = [];
let replies: unknown[] = [];
const originalAdapter = api.defaults.adapter;

beforeEach(async () => {
  requests = [];
  replies = [];
  api.defaults.adapter = async (config) => {
    requests.push(config);
    const data = replies.length > 1 ? replies.shift() : replies[0];
    return { data, status: 200, statusText: 'OK', headers: new AxiosHeaders(), config };
  };
  await keyValueStore.setItem('accountId', 'w1');
  provideFileAccess(() => ({ workspaceApiKey: 'K', userSecurity: { policy: 'P', signature: 'S' } }));
});

afterEach(async () => {
  api.defaults.adapter = originalAdapter;
  await keyValueStore.removeItem('template-account');
  provideFileAccess(() => ({}));
});

/** "POST path?name=value" with a parsed query, so that its encoding does not matter. */
function parsed(request: string) {
  const [, method, path, search] = /^(\w+) ([^?]*)\??(.*)$/.exec(request)!;
  return { method: method!.toLowerCase(), path, query: [...new URLSearchParams(search)] };
}

function sent({ method, url, params, data }: InternalAxiosRequestConfig) {
  return {
    ...parsed(`${method} ${axios.getUri({ url, params })}`),
    body: typeof data === 'string' ? JSON.parse(data) : data,
  };
}

type Case = [send: () => Promise<unknown>, request: string, body?: unknown, reply?: unknown];

const field = { slug: 'f1', label: 'Stage', icon: 'x', pattern: 'y' } as unknown as FieldModel;
const report = { id: 'r1', label: 'Open' } as ReportModel;
const solution = { id: 's1', name: 'CRM' } as SolutionModel;
const permissions = { level: 'teams' } as unknown as PermissionsModel;
const layout = { mode: 'single_column' } as unknown as StructureLayout;
const file = { handle: 'H1' } as FileObject;
const widget = { id: 'wi1', widget_type: 'divider-widget', params: {} } as WidgetModel;
const ref = { application_id: 'a1', record: 'rec1' };
const invitation = { emails: ['ada@example.com'], role: 1, type: 2, invited_to: 'w1' };
const switchRequest = { use_new_filters: true } as ReportSwitchRequest;

const solutionFields =
  'fields=id&fields=name&fields=slug&fields=hidden&fields=logo_icon&fields=logo_color&fields=permissions&fields=last_access&fields=members_count';
const applicationFields =
  'fields=id&fields=name&fields=order&fields=hidden&fields=settings&fields=solution&fields=structure&fields=structure_layout&fields=field_permissions';
const bulkFields =
  'fields=id&fields=title&fields=deletedDate&fields=application_id&fields=application_slug&fields=name&fields=full_name';

const cases: Record<string, Case[]> = {
  AccountService: [
    [
      () => AccountService.getAccounts(),
      'GET accounts/?fields=slug&fields=name&fields=owner&fields=imageURL',
      undefined,
      [],
    ],
    [
      () => AccountService.getAccount('w1'),
      'GET accounts/w1/?fields=slug&fields=name&fields=owner&fields=imageURL&fields=settings',
    ],
  ],
  RecordService: [
    [
      () => RecordService.createRecord('a1', { id: 'x', s1: 1 }),
      'POST applications/a1/records/?partial=false',
      { id: null, s1: 1 },
    ],
    [
      () => RecordService.createRecord('a1', {}, true, ['s1', 's2']),
      'POST applications/a1/records/?partial=true&skip_validation=s1&skip_validation=s2',
      { id: null },
    ],
    [() => RecordService.getRecordById('a1', 'rec1'), 'GET applications/a1/records/rec1/'],
    [() => RecordService.deleteRecord('a1', 'rec1'), 'DELETE applications/a1/records/rec1/'],
    [() => RecordService.editSection('a1', layout), 'PATCH applications/a1/', { structure_layout: layout }],
    [
      () => RecordService.moveRecord('rec1', 'a1', 'r1', { stage: 2 }),
      'PATCH applications/a1/records/rec1/',
      { id: 'rec1', stage: 2 },
    ],
    [
      () =>
        RecordService.moveRecord(
          'rec1',
          'a1',
          'r1',
          {},
          { previous_record_id: null, next_record_id: 'rec2' },
        ),
      'PATCH applications/a1/records/rec1/',
      { id: 'rec1', ranking_params: { previous_record_id: null, next_record_id: 'rec2', report_id: 'r1' } },
    ],
    [
      () => RecordService.follow('rec1', 'a1', FollowAction.unfollow),
      'POST applications/a1/records/rec1/unfollow/',
    ],
    [
      () => RecordService.fetchRecordsByApplicationId('a1'),
      'POST applications/a1/records/list/?offset=0&limit=0',
    ],
    [
      () =>
        RecordService.fetchRecordsByApplicationId('a1', {
          allRecords: true,
          filter: {
            operator: 'and',
            fields: [
              { field: 'amount', comparison: 'is', value: 0 },
              { field: 'done', comparison: 'is', value: false },
              { field: 'name', comparison: 'is', value: '' },
            ],
          },
        }),
      'POST applications/a1/records/list/?offset=0&limit=0&all=true',
      {
        filter: {
          operator: 'and',
          fields: [
            { field: 'amount', comparison: 'is', value: 0 },
            { field: 'done', comparison: 'is', value: false },
          ],
        },
      },
    ],
    [
      () =>
        RecordService.fetchRecordsByApplicationId('a1', {
          filter: { operator: 'and', fields: [{ field: 'name', comparison: 'is', value: [] }] },
        }),
      'POST applications/a1/records/list/?offset=0&limit=0',
      {},
    ],
    [
      () => RecordService.fetchRecordsForReport({ applicationId: 'a1', reportId: 'r1' }),
      'POST applications/a1/records-for-report/',
      { report: 'r1', use_new_filters: true, disable_sort: true },
    ],
    [
      () => RecordService.fetchRecordsForReport({ applicationId: 'a1', reportId: 'r1', limit: 0 }),
      'POST applications/a1/records-for-report/',
      { report: 'r1', use_new_filters: true, disable_sort: true, limit: 0 },
    ],
    [
      () =>
        RecordService.fetchRecordsForReport({
          applicationId: 'a1',
          reportId: 'r1',
          limit: 25,
          fields: ['s1'],
        }),
      'POST applications/a1/records-for-report/',
      { report: 'r1', use_new_filters: true, fields: ['s1'], limit: 25 },
    ],
    [
      () => RecordService.fetchRecordsOnFilterSwitch('a1', switchRequest),
      'POST applications/a1/records-for-report-switch/',
      switchRequest,
    ],
    [
      () =>
        RecordService.fetchRecordsWithRelated({
          applicationID: 'a1',
          recordID: 'rec1',
          relatedFieldsIDs: ['f1'],
        }),
      'GET applications/a1/records/rec1/record_with_related/?fields=f1&use_new_filters=true',
    ],
    [
      () => RecordService.fetchRecordsWithRelated({ applicationID: 'a1', relatedFieldsIDs: ['f1', 'f2'] }),
      'GET applications/a1/records/records_with_related/?fields[]=f1&fields[]=f2&use_new_filters=true',
    ],
    [
      () => RecordService.fetchRecordsWithRelated({ applicationID: 'a1' }),
      'GET applications/a1/records/records_with_related/?use_new_filters=true',
    ],
    [() => RecordService.fetchFieldsLimit(), 'GET fields-limits/'],
    [() => RecordService.fetchAvailableFieldLimits('a1'), 'POST applications/a1/available-fields-limits/'],
    [
      () => RecordService.fetchAvailableSubItemFieldLimits('a1', 'f1'),
      'POST applications/a1/sub-items-fields-limits/',
      { field_slug: 'f1' },
    ],
  ],
  BulkService: [
    [() => BulkService.fetchLinkedRecordsWithoutParams([null, ref]), 'POST bulk-records/', [ref]],
    [
      () => BulkService.fetchLinkedRecordsWithParams([undefined, ref]),
      `POST bulk-records/?${bulkFields}`,
      [ref],
    ],
    [
      () => BulkService.fetchLinkedRecordsAsDictionary([null, ref]),
      `POST bulk-records/?${bulkFields}`,
      [null, ref],
      [],
    ],
  ],
  FavoriteService: [
    [() => FavoriteService.get(), 'GET favorites/user-favorites/', undefined, []],
    [() => FavoriteService.getEntities(), 'GET favorites/entities/'],
    [
      () =>
        FavoriteService.addOrRemoveFavorite(
          { model: 'report', object_id: 'r1', order: 2 },
          FavoriteService.Action.add,
        ),
      'POST favorites/user-favorites/add/',
      { model: 'report', object_id: 'r1', order: 2 },
    ],
    [
      () =>
        FavoriteService.addOrRemoveFavorite(
          { model: 'report', object_id: 'r1' },
          FavoriteService.Action.remove,
        ),
      'POST favorites/user-favorites/remove/',
      { model: 'report', object_id: 'r1' },
    ],
    [
      () => FavoriteService.pin({ id: 'r1', model: 'report', isPinned: true }),
      'POST favorites/user-favorites/unpin/',
      { object_id: 'r1', model: 'report' },
    ],
    [
      () => FavoriteService.pin({ id: 'r1', model: 'report' }),
      'POST favorites/user-favorites/pin/',
      { object_id: 'r1', model: 'report' },
    ],
  ],
  UserPreferencesService: [[() => UserPreferencesService.get('de'), 'GET user-preferences/preferences/']],
  MemberService: [
    [() => MemberService.inviteCheck(invitation), 'POST invite/check/', invitation],
    [
      () => MemberService.invite(invitation, 'captcha'),
      'POST invite/',
      { ...invitation, captcha_token: 'captcha' },
    ],
    [
      () => isUniqueTeamName('Sales', 'at'),
      'POST applications/at/records/check_uniqueness/',
      { field_slug: 'name', record_id: null, value: 'Sales' },
    ],
    [
      () => MemberService.createTeam({ id: null, name: 'Sales' }, 'at'),
      'POST applications/at/records/?partial=false',
      { id: null, name: 'Sales' },
    ],
    [() => MemberService.getCurrentMember(), 'GET current-member/'],
    [() => MemberService.getMembersDirectoryList(), 'GET members/member_directory_list/'],
  ],
  UserProfileService: [
    [() => UserProfileService.get(), 'GET users/me/'],
    [() => UserProfileService.getAll(), 'GET members/bulk/', undefined, []],
    [
      () => UserProfileService.getTeams('at'),
      'POST applications/at/records/list/?offset=0&limit=0&fields=name&fields=type&fields=status&fields=owners&fields=members&fields=application_slug&fields=application_id&fields=first_created&fields=color&fields=deleted_date',
    ],
    [() => UserProfileService.patch({ locale: 'de-DE' }), 'PATCH users/me/', { locale: 'de-DE' }],
    [() => UserProfileService.getCoverImage(7), 'GET cover_templates/7/'],
    [
      () => UserProfileService.setUserStatus('m1'),
      'PATCH members/m1/',
      { id: 'm1', availability_status: {} },
    ],
    [() => UserProfileService.bulkCreate(file), 'POST shared-files/bulk_create/', [file]],
    [
      () => UserProfileService.getTags('skills'),
      'GET modelfieldoptions/options/?model_name=user&field_name=skills&default_only=true',
    ],
    [
      () => UserProfileService.newPassword('n', 'n'),
      'POST auth/set_new_password/',
      { new_password: 'n', confirm_password: 'n', is_new_password: true },
    ],
    [
      () => UserProfileService.changePassword('n', 'n', 'o'),
      'POST auth/change_password/',
      { new_password: 'n', confirm_password: 'n', is_new_password: false, old_password: 'o' },
    ],
    [
      () => UserProfileService.resetPassword('n', 'n', 'ada@example.com', '123'),
      'POST auth/reset_password/',
      { new_password: 'n', confirm_password: 'n', email: 'ada@example.com', code: '123' },
    ],
    [
      () =>
        UserProfileService.getLoginHistory({
          startISODate: '2024-01-01T00:00:00+02:00',
          endISODate: '2024-02-01',
        }),
      `GET user_log/?start_date=${encodeURIComponent('2024-01-01T00:00:00+02:00')}&end_date=2024-02-01`,
    ],
    [() => UserProfileService.getActiveSessions(), 'GET active_session/'],
    [() => UserProfileService.terminateSessionById('se1'), 'PUT active_session/se1/terminate/'],
  ],
  ApplicationService: [
    [() => ApplicationService.getApplications(), `GET applications/?${applicationFields}`],
    [() => ApplicationService.getSystemApplications(), `GET applications/?${applicationFields}&system=true`],
    [() => ApplicationService.getApplicationById('a1'), 'GET applications/a1/'],
    [() => ApplicationService.isDeleteSafe('a1'), 'GET applications/a1/delete_is_safe/'],
    [() => ApplicationService.deleteApplication('a1'), 'DELETE applications/a1/'],
    [
      () => ApplicationService.editApplicationName('a1', 'Deals'),
      'PATCH applications/a1/',
      { name: 'Deals' },
    ],
    [
      () => ApplicationService.duplicateApplication('a1', 'Deals Copy', true),
      'POST applications/a1/duplicate/',
      { name: 'Deals Copy', duplicate_records: true },
    ],
    [
      () => ApplicationService.saveApplicationRecordField('a1', 'rec1', 'status', { value: '1' }),
      'PATCH applications/a1/records/rec1/',
      { id: 'rec1', status: { value: '1' } },
    ],
    [
      () => ApplicationService.saveApplicationRecordField('a1', 'rec1', undefined, { s1: 1, s2: 2 }),
      'PATCH applications/a1/records/rec1/',
      { id: 'rec1', s1: 1, s2: 2 },
    ],
    [
      () => ApplicationService.changeField(field, 'a1'),
      'PUT applications/a1/change_field/',
      {
        slug: 'f1',
        label: 'Stage',
        disabled: false,
        icon: 'select-single-inverse',
        nested: [],
        pattern: null,
        placeholder: 'Select value',
      },
    ],
    [
      () => ApplicationService.sort('a1', null),
      'POST applications/sort/',
      { application: 'a1', next_sibling: null },
      [],
    ],
    [
      () => ApplicationService.addApplication('s1', 'Deals'),
      'POST applications/',
      { name: 'Deals', solution: 's1', structure: [] },
    ],
    [
      () => ApplicationService.moveApplicationToSolution('a1', 's2'),
      'POST applications/a1/move/',
      { solution: 's2' },
    ],
  ],
  SolutionTemplateService: [
    [() => SolutionTemplateService.getTemplates(), 'GET solutiontemplates/'],
    [() => SolutionTemplateService.getTemplateCategories(), 'GET solutioncategories/'],
    [() => SolutionTemplateService.getTemplateGroup(), 'GET solutioncategorygroups/'],
    [() => SolutionTemplateService.getSolutions('w2'), 'GET solutions/'],
    [() => SolutionTemplateService.getApplications('s1'), 'GET applications/?solution=s1'],
    [() => SolutionTemplateService.getFirstApp('s1'), 'GET applications/?solution=s1', undefined, []],
    [
      () => SolutionTemplateService.getAppList('s1'),
      'GET applications/?solution=s1&fields=id&fields=name&fields=order&fields=hidden',
      undefined,
      [],
    ],
    [() => SolutionTemplateService.getReports('w2', 's1'), 'GET reports/?solution=s1'],
    [
      () => SolutionTemplateService.getRecords('w2', 'a1'),
      'POST applications/a1/records/list/?offset=0&limit=0',
      { preview: true },
    ],
    [() => SolutionTemplateService.createSolution('t1'), 'POST solutiontemplates/t1/install/', {}],
  ],
  TagService: [
    [() => TagService.getTagsBySolutionId('s1'), 'GET /tags/?solution=s1'],
    [() => TagService.getTagsLabelBySolutionId('s1'), 'GET /tags/?solution=s1&fields=label&fields=id'],
  ],
  SolutionService: [
    [() => SolutionService.getSolutions(), `GET solutions/?account=w1&${solutionFields}`],
    [() => SolutionService.getSolution('s1'), `GET solutions/s1/?${solutionFields}`],
    [() => SolutionService.getSolution('s1', ['description']), 'GET solutions/s1/?fields=description'],
    [
      () => SolutionService.createSolution('#fff', 'fan'),
      'POST solutions/',
      { logo_color: '#fff', logo_icon: 'fan' },
    ],
    [() => SolutionService.updateSolution(solution), 'PUT solutions/s1/', solution],
    [() => SolutionService.setSolutionField('s1', { name: 'CRM' }), 'PATCH solutions/s1/', { name: 'CRM' }],
    [
      () =>
        SolutionService.duplicateSolution('s1', {
          account: 'w1',
          duplicate_comments: false,
          duplicate_records: true,
          name: 'CRM Copy',
          solution: 's1',
        }),
      'POST solutions/s1/duplicate/',
      { account: 'w1', duplicate_comments: false, duplicate_records: true, name: 'CRM Copy', solution: 's1' },
    ],
    [() => SolutionService.deleteSolutionToRecycleBinById('s1'), 'POST solutions/s1/mark_as_deleted/'],
    [() => SolutionService.updatePermission(permissions, 's1'), 'PUT solutions/s1/permissions/', permissions],
    [
      () => SolutionService.getRecentSolutions(),
      'GET recently-accessed/?object_type=solution&limit=6',
      undefined,
      [],
    ],
    [
      () => SolutionService.markAsViewed({ object_id: 's1', object_type: 'solution', solution_id: 's1' }),
      'POST recently-accessed/mark_as_viewed/',
      { object_id: 's1', object_type: 'solution', solution_id: 's1' },
    ],
    [() => SolutionService.getReports('s1'), 'GET reports/?solution=s1'],
    [() => SolutionService.getReportsByApplication('a1'), 'GET reports/?application=a1'],
    [
      () => SolutionService.deleteFieldFromReport('a1', 'f1'),
      'POST applications/a1/delete_field/',
      { slug: 'f1' },
    ],
  ],
  ReportService: [
    [
      () => ReportService.createReport(report),
      'POST reports/',
      { id: null, label: 'Open', create_private_report_if_empty: false },
    ],
    [() => ReportService.duplicateReport(report), 'POST reports/', { id: null, label: 'Open' }],
    [() => ReportService.deleteReport('r1'), 'DELETE reports/r1/'],
    [() => ReportService.editReportName('r1', 'Won'), 'PATCH reports/r1/', { id: 'r1', label: 'Won' }],
    [
      () => ReportService.updateReport({ order: 1 }, 'r1'),
      'PATCH reports/r1/?return_data=false',
      { order: 1 },
    ],
    [() => ReportService.changeVisibility('r1', true), 'POST reports/r1/visibility/', { public: true }],
  ],
  DashboardService: [
    [() => DashboardService.getWidgetsRegistry(), 'GET dashboard/widget-registry/'],
    [() => DashboardService.getDashboardWidgets('r1'), 'GET dashboard/widgets/?report=r1', undefined, []],
    [
      () => DashboardService.getDashboardWidgets('r1', 't1'),
      'GET dashboard/widgets/?report=r1&tab=t1',
      undefined,
      [],
    ],
    [
      () => DashboardService.updateWidgetParams('wi1', {}),
      'PATCH dashboard/widgets/wi1/',
      { id: 'wi1', params: {} },
    ],
    [() => DashboardService.updateWidget('wi1', widget), 'PATCH dashboard/widgets/wi1/', widget],
    [
      () =>
        DashboardService.getWidgetValue({ widget_params: {}, widget_type: 'chart-widget', widget_id: 'wi1' }),
      'POST dashboard/get-widget-value/',
      { widget_params: {}, widget_type: 'chart-widget', widget_id: 'wi1' },
    ],
    [
      () =>
        DashboardService.duplicateWidgets({
          new_report: 'r2',
          old_report: 'r1',
          tabs_ids_mapping: { t1: 't2' },
        }),
      'POST dashboard/duplicate-widgets/',
      { new_report: 'r2', old_report: 'r1', tabs_ids_mapping: { t1: 't2' } },
    ],
  ],
  FieldService: [
    [
      () => FieldService.addField('a1', field),
      'POST applications/a1/add_field_at/',
      { field, field_position: { position: 'below', origin_slug: '' } },
    ],
    [
      () => FieldService.addField('a1', field, 'f0', 'above'),
      'POST applications/a1/add_field_at/',
      { field, field_position: { position: 'above', origin_slug: 'f0' } },
    ],
    [() => FieldService.changeField('a1', field), 'PUT applications/a1/change_field/', field],
    [
      () => FieldService.duplicateField('a1', 'f1', 'Stage Copy', false),
      'POST applications/a1/duplicate_field/',
      { field_slug: 'f1', label: 'Stage Copy', with_data: false, auto_fill_structure_layout: true },
    ],
    [() => FieldService.fieldsRegistry(), 'GET fields-registry/'],
    [
      () => FieldService.fetchSubItems('a1', 'rec1', ['a', 'b']),
      'GET applications/a1/records/rec1/?fields%5B%5D=a&fields%5B%5D=b',
    ],
    [() => FieldService.getCountryByIP('::1'), 'GET country-code-by-ip-address/?ip_address=::1'],
    [() => FieldService.fetchMediaBulk([file, file]), 'POST shared-files/bulk_create/', [file, file]],
  ],
  NotificationService: [
    [() => NotificationService.get(), 'GET notifications/', undefined, []],
    [
      () => NotificationService.bulkReadStatus(true, ['n1', 'n2']),
      'POST notifications/bulk_read/',
      [{ id: 'n1' }, { id: 'n2' }],
    ],
    [() => NotificationService.bulkReadStatus(false, []), 'POST notifications/bulk_unread/', []],
    [
      () => NotificationService.setReadStatus('n1', true),
      'POST notifications/bulk_read/',
      [{ id: 'n1' }],
      [],
    ],
    [() => NotificationService.bulkDelete(['n1']), 'POST notifications/bulk_delete/', [{ id: 'n1' }]],
    [() => NotificationService.delete('n1'), 'POST notifications/bulk_delete/', [{ id: 'n1' }]],
    [
      () => NotificationService.registerDevice('token'),
      `POST ${settings.MOBILE_PUSH_NOTIFICATIONS_URL}register`,
      { deviceId: 'token' },
    ],
    [
      () => NotificationService.unRegisterDevice('token'),
      `POST ${settings.MOBILE_PUSH_NOTIFICATIONS_URL}unsubscribe`,
      { deviceId: 'token' },
    ],
  ],
  PhoneService: [
    [() => PhoneService.getUserPhone(), 'GET /user_phones/'],
    [() => PhoneService.updateUserProfilePhone([]), 'PUT /user_phones/bulk_update/', []],
  ],
  AddressService: [
    [() => AddressService.getAutocomplete('Main St'), 'GET places/autocomplete/?input=Main+St&language=en'],
    [() => AddressService.getDetails('p1'), 'GET places/details/?place_id=p1&language=en'],
  ],
  FolderService: [[() => FolderService.fetchFolders('a1'), 'GET folders/?application=a1']],
  ChecklistService: [
    [() => ChecklistService.editorSerialize({ type: 'doc' }), 'POST editor/serialize/', { type: 'doc' }],
  ],
};

describe.each(Object.entries(cases))('%s', (_, operations) => {
  test.each(operations.map((operation) => [operation[1], operation] as const))(
    '%s',
    async (request, [send, , body, reply = { id: 'x' }]) => {
      replies = [reply];
      await send();
      expect(requests.map(sent)).toEqual([{ ...parsed(request), body }]);
    },
  );
});

describe('how a request is sent', () => {
  test('long requests are aborted when the member leaves the workspace', async () => {
    const controller = new AbortController();
    requestSignal.setController(controller);
    replies = [[]];
    await Promise.all([
      ApplicationService.getApplications(),
      ApplicationService.getSystemApplications(),
      BulkService.fetchLinkedRecordsWithParams([ref]),
      FavoriteService.get(),
      NotificationService.get(),
      SolutionService.getSolutions(),
      UserProfileService.get(),
      UserProfileService.getAll(),
      UserProfileService.getTeams('at'),
    ]);
    requestSignal.setController(null);
    expect(requests).toHaveLength(9);
    expect(requests.filter(({ signal }) => signal !== controller.signal)).toEqual([]);
  });

  test('a member is deleted as a record first, then as a member', async () => {
    await MemberService.deleteMember('m1', 'am');
    const body = { status: { value: '3' } };
    expect(requests.map(sent)).toEqual([
      { ...parsed('PATCH applications/am/records/m1/'), body },
      { ...parsed('PATCH members/m1/'), body },
    ]);
  });

  test('some requests suppress the alert, send cookies or set a language', async () => {
    await ApplicationService.getApplicationById('a1');
    await MemberService.invite(invitation, 'captcha');
    await NotificationService.registerDevice('token');
    await NotificationService.unRegisterDevice('token');
    expect(requests.map(({ isSuppressErrorAlert }) => isSuppressErrorAlert)).toEqual([
      true,
      true,
      true,
      true,
    ]);

    await MemberService.getCurrentMember();
    await UserPreferencesService.get('de');
    expect(requests.at(-2)!.withCredentials).toBe(true);
    expect(requests.at(-1)!.headers.get('Accept-Language')).toBe('de');
  });
});

describe('the workspace of a request', () => {
  const workspaces = () => requests.map(({ headers }) => headers.get('account-id'));

  test('a template is read in its own workspace and installed into the member’s', async () => {
    await keyValueStore.setItem('template-account', 'w9');
    replies = [[]];
    await SolutionTemplateService.getApplications('s1', 'w2');
    await SolutionTemplateService.getApplications('s1');
    await SolutionTemplateService.createSolution('t1');
    expect(workspaces()).toEqual(['w2', 'w9', 'w1']);
  });

  test('the report of a previewed template is not saved', async () => {
    await keyValueStore.setItem('template-account', 'w9');
    await ReportService.updateReport({ order: 1 }, 'r1');
    expect(requests).toEqual([]);
  });
});

describe('responses', () => {
  test.each<[name: string, read: () => Promise<unknown>, replies: unknown[], result: unknown]>([
    ['an empty body is an empty list', () => ApplicationService.getApplications(), [''], []],
    [
      'of two records with one id the later stays',
      () => BulkService.fetchLinkedRecordsAsDictionary([ref]),
      [
        [
          { id: 'x', title: 'old' },
          { id: 'x', title: 'new' },
        ],
      ],
      { x: { id: 'x', title: 'new' } },
    ],
    [
      'recent solutions come once each',
      () => SolutionService.getRecentSolutions(),
      [['s2', 's1', 's2', null, 's3'].map((id) => ({ solution_id: id }))],
      ['s2', 's1', 's3'],
    ],
    [
      'the first application that shows is opened',
      () => SolutionTemplateService.getFirstApp('s1'),
      [[{ id: 'a', hidden: true }, { id: 'b' }]],
      { id: 'b' },
    ],
    [
      'or the first, when all are hidden',
      () => SolutionTemplateService.getFirstApp('s1'),
      [
        [
          { id: 'a', hidden: true },
          { id: 'b', hidden: true },
        ],
      ],
      { id: 'a', hidden: true },
    ],
    [
      'invalid favourites are left out',
      () => FavoriteService.get(),
      [
        [
          { model: 'report', id: 'g1' },
          { model: 'folder', id: 'g2' },
          { model: 'record', id: 'g3', favorites: [{ object_id: 7, pinned_on: null }] },
        ],
      ],
      [{ model: 'report', id: 'g1' }],
    ],
    [
      'a bad answer to a pin is nothing',
      () => FavoriteService.pin({ id: 'r1', model: 'report' }),
      [{}],
      null,
    ],
    [
      'an unknown status counts as deleted',
      () => MemberService.deleteMember('m1', 'am'),
      [{ status: { value: '9' } }],
      '3',
    ],
    ['without a list nobody exists yet', () => MemberService.inviteCheck(invitation), [{}], []],
    ['a taken team name', () => isUniqueTeamName('Sales', 'at'), [false], false],
    [
      'a cover without the wanted size',
      () => UserProfileService.getCoverImage('c1'),
      [{ image_url: {} }],
      '',
    ],
  ])('%s', async (_, read, answers, result) => {
    replies = answers;
    expect(await read()).toEqual(result);
  });

  test('a member’s address is that of the office', () => {
    const source = {
      id: 'm1',
      skills: ['a', 'b'],
      location_city: 'Home',
      office_location: { location_city: 'Work' },
    };
    expect(sanitizeUserData(source)).toMatchObject({ skills: 'a,b', hobbies: '', locationCity: 'Home' });
    expect(sanitizeUserData(source, true)).toMatchObject({ locationCity: 'Work' });
    expect(sanitizeUserData({ id: 'm1' }, true).locationCity).toBeUndefined();
  });

  test('widgets that cannot be shown are left out', async () => {
    const common = {
      id: 'wi1',
      name: '',
      report: 'r1',
      tab: 't1',
      position_x: 0,
      position_y: 0,
      width: 1,
      height: 1,
      show_name: true,
      show_description: false,
      description_doc: {},
    };
    const divider = { ...common, widget_type: 'divider-widget', params: { color: '#fff', label: '' } };
    const meeting = {
      ...common,
      widget_type: 'zoom-widget',
      params: { description: '', url: '' },
      value: null,
    };
    const filter = { ...common, widget_type: 'filter-widget', params: { show_name: true } };
    replies = [
      [
        { ...divider, widget_type: 'card-view-widget' },
        divider,
        { ...divider, description_doc: null },
        meeting,
        { ...meeting, value: undefined },
        filter,
      ],
    ];
    expect(await DashboardService.getDashboardWidgets('r1')).toEqual([divider, meeting, filter]);
  });
});

describe('files', () => {
  const uploaded = { container: 'c', filename: 'a&b #1.png', key: 'k', type: 'image/png', size: 3 };
  const metadata = { container: 'c', filename: 'a&b #1.png', key: 'k', mimetype: 'image/png', size: 3 };

  afterEach(() => vi.unstubAllGlobals());

  test('a file is announced and stored', async () => {
    const uploads: [string, RequestInit][] = [];
    vi.stubGlobal('fetch', async (address: string, options: RequestInit) => {
      if (!options?.method) return new Response('abc');
      uploads.push([address, options]);
      return Response.json({ ...uploaded, url: `${settings.MEDIA_CDN}H1` });
    });
    replies = [{ uri: '/store/a&b #1.png' }];

    const stored = await FieldService.uploadMultipleMedia('a&b #1.png', 'image/png', 3, 'blob:x');
    expect(stored).toMatchObject({ file_type: 'image', handle: 'H1', metadata, transform_options: {} });
    expect(sent(requests[0]!)).toMatchObject({
      path: settings.MEDIA_START,
      body: { apikey: 'K', filename: 'a&b #1.png', policy: 'P', signature: 'S', store: { location: 's3' } },
    });
    const address = new URL(uploads[0]![0]);
    expect(Object.fromEntries(address.searchParams)).toEqual({
      key: 'K',
      policy: 'P',
      signature: 'S',
      path: '/store/a&b #1.png',
    });
    expect((uploads[0]![1].body as FormData).get('fileUpload')).toBeInstanceOf(Blob);
  });

  test('a profile picture is sent unchanged', async () => {
    replies = [{ ...uploaded, url: 'https://cdn.example.com/H1' }];
    const picture = await UserProfileService.fileStackImageUpload('image/png', 'aGk=', {
      crop: { dim: null },
    });
    expect(requests[0]!.data).toBe('aGk=');
    expect(requests[0]!.headers.has('account-id')).toBe(false);
    expect(picture).toEqual({
      file_type: 'image/png',
      handle: 'H1',
      metadata,
      security: { policy: 'P', signature: 'S' },
      transform_options: { crop: { dim: null } },
    });
  });
});
