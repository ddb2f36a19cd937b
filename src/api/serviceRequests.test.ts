/*
 * Replaces the last step of the shared `api`, its adapter, so that the services run in full but
 * none of these requests leaves the process. The adapter records each request in `requests` and
 * answers from `replies`; tests fill `replies` before they call a service, then compare the
 * recorded request or what the service made of the answer. Both lists start empty in each test,
 * while the workspace id and the file access set beforehand supply values such as `w1` and `K`
 * that the expectations repeat. One upload test also replaces `fetch`.
 */
import axios, { AxiosHeaders, type InternalAxiosRequestConfig } from 'axios';
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import type { FieldModel } from '@/model/fields/FieldModel';
import type { ReportModel } from '@/model/reports/ReportModel';
import { keyValueStore } from '@/platform/keyValueStore';
import { settings } from '@/platform/settings';
import { provideFileAccess } from '@/utils/fileAddresses';
import { AddressService } from './AddressService';
import { api } from './api';
import { ApplicationService } from './ApplicationService';
import { BulkService } from './BulkService';
import { CommentService } from './CommentService';
import { DashboardService } from './DashboardService';
import { FavoriteService } from './FavoriteService';
import { FieldService } from './FieldService';
import { isUniqueTeamName } from './isUniqueTeamName';
import { MemberService } from './MemberService';
import { MyWorkService } from './MyWorkService';
import { NotificationService } from './NotificationService';
import { PhoneService } from './PhoneService';
import { RecordService } from './RecordService';
import { ReportService } from './ReportService';
import { requestSignal } from './requestSignal';
import { sanitizeMember, sanitizeUserData } from './sanitizeUserData';
import { SolutionService } from './SolutionService';
import { SolutionTemplateService } from './SolutionTemplateService';
import { UserPreferencesService } from './UserPreferencesService';
import { UserProfileService } from './UserProfileService';

let requests: InternalAxiosRequestConfig[] = [];
/**
 * Answers in the order of the requests. The last one is not used up, so a single entry serves a
 * call that sends several requests. Without entries, the data is undefined.
 */
let replies: unknown[] = [];
const originalAdapter = api.defaults.adapter;

beforeEach(async () => {
  requests = [];
  replies = [];
  // Axios calls the adapter after its request interceptors and after it has turned the body into
  // text, so `config` shows the headers and the body as they would be sent.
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
  // As long as this key is set, `updateReport` sends nothing and templates are read in that
  // workspace unless the call names another, which would change the results of later tests.
  await keyValueStore.removeItem('template-account');
  provideFileAccess(() => ({}));
});

/** "POST path?name=value" with a parsed query, so that its encoding does not matter. */
function parsed(request: string) {
  // Splits at the first question mark: "GET a/?x=1&x=2" becomes `get`, `a/` and the pairs x=1 and
  // x=2. Pairs rather than an object keep repeated names such as `fields`, and also make their
  // order count.
  const [, method, path, search] = /^(\w+) ([^?]*)\??(.*)$/.exec(request)!;
  return { method: method!.toLowerCase(), path, query: [...new URLSearchParams(search)] };
}

/**
 * Brings a recorded request into the form of `parsed`. The address is built by the plain `axios`,
 * which adds no base address, so the path stays as the service wrote it. A text body is read as
 * JSON, so the order of its keys does not matter; text that is not JSON throws here.
 */
function sent({ method, url, params, data }: InternalAxiosRequestConfig) {
  return {
    ...parsed(`${method} ${axios.getUri({ url, params })}`),
    body: typeof data === 'string' ? JSON.parse(data) : data,
  };
}

type Case = [send: () => Promise<unknown>, request: string, body?: unknown];

const field = { slug: 'f1', label: 'Stage', icon: 'x', pattern: 'y' } as unknown as FieldModel;
const report = { id: 'r1', label: 'Open' } as ReportModel;
const ref = { application_id: 'a1', record: 'rec1' };
const invitation = { emails: ['ada@example.com'], role: 1, type: 2, invited_to: 'w1' };

/**
 * Written out in order because the query is compared as a list of pairs: a field that is added,
 * dropped or moved in the service fails the case.
 */
const solutionFields =
  'fields=id&fields=name&fields=slug&fields=hidden&fields=logo_icon&fields=logo_color&fields=permissions&fields=last_access&fields=members_count';
const applicationFields =
  'fields=id&fields=name&fields=order&fields=hidden&fields=settings&fields=solution&fields=structure&fields=structure_layout&fields=field_permissions';
const bulkFields =
  'fields=id&fields=title&fields=deletedDate&fields=application_id&fields=application_slug&fields=name&fields=full_name';

/**
 * A case without a body states that the request has none, which differs from the empty object that
 * remains when a filter has only empty values. Several cases cover such edges: a filter keeps 0
 * and false but loses '' and [], a limit of 0 is sent while a missing one is not, null and
 * undefined references are dropped, and related fields are named `fields` for one record but
 * `fields[]` for a list.
 */
const cases: Case[] = [
  [
    () =>
      RecordService.moveRecord('rec1', 'a1', 'r1', {}, { previous_record_id: null, next_record_id: 'rec2' }),
    'PATCH applications/a1/records/rec1/',
    { id: 'rec1', ranking_params: { previous_record_id: null, next_record_id: 'rec2', report_id: 'r1' } },
  ],
  [
    () => RecordService.fetchRecordsByApplicationId('a1'),
    'POST applications/a1/records/list/?offset=0&limit=0',
  ],
  [
    () => RecordService.fetchRecordsByApplicationId('a1', { fields: ['id', 'title'] }),
    'POST applications/a1/records/list/?offset=0&limit=0&fields=id&fields=title',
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
  [() => BulkService.fetchLinkedRecordsWithoutParams([null, ref]), 'POST bulk-records/', [ref]],
  [
    () => BulkService.fetchLinkedRecordsWithParams([undefined, ref]),
    `POST bulk-records/?${bulkFields}`,
    [ref],
  ],
  [
    () => MemberService.createTeam({ id: null, name: 'Sales' }, 'at'),
    'POST applications/at/records/?partial=false',
    { id: null, name: 'Sales' },
  ],
  [
    () => UserProfileService.getTags('skills'),
    'GET modelfieldoptions/options/?model_name=user&field_name=skills&default_only=true',
  ],
  [
    () =>
      UserProfileService.getLoginHistory({
        startISODate: '2024-01-01T00:00:00+02:00',
        endISODate: '2024-02-01',
      }),
    `GET user_log/?start_date=${encodeURIComponent('2024-01-01T00:00:00+02:00')}&end_date=2024-02-01`,
  ],
  [
    () => CommentService.sendComment('rec1', 'a1', null, { html: '' }),
    'POST comments/',
    { record: 'rec1', application: 'a1', assigned_to: null, message: { html: '' } },
  ],
  [() => ApplicationService.getApplications(), `GET applications/?${applicationFields}`],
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
    () => SolutionTemplateService.getRecords('w2', 'a1'),
    'POST applications/a1/records/list/?offset=0&limit=0',
    { preview: true },
  ],
  [() => SolutionService.getSolutions(), `GET solutions/?account=w1&${solutionFields}`],
  [
    () => ReportService.createReport(report),
    'POST reports/',
    { id: null, label: 'Open', create_private_report_if_empty: false },
  ],
  [() => ReportService.duplicateReport(report), 'POST reports/', { id: null, label: 'Open' }],
  [() => ReportService.updateReport({ order: 1 }, 'r1'), 'PATCH reports/r1/?return_data=false', { order: 1 }],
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
  [() => AddressService.getAutocomplete('Main St'), 'GET places/autocomplete/?input=Main+St&language=en'],
];

/** Details that the local platform ignores; `services.test.ts` tests the rest against it. */
test.each(cases.map((operation) => [operation[1], operation] as const))(
  '%s',
  async (request, [send, , body]) => {
    // Serves as a list, as a comment, as a page of a list and as the records of a report.
    replies = [Object.assign([], { id: 'x', record: 'r', items: [], records: [] })];
    await send();
    // The whole list is compared, so a call that sends a second request fails too.
    expect(requests.map(sent)).toEqual([{ ...parsed(request), body }]);
  },
);

describe('how a request is sent', () => {
  test('long requests are aborted when the member leaves the workspace', async () => {
    const controller = new AbortController();
    requestSignal.setController(controller);
    replies = [Object.assign([], { id: 'x', items: [] })];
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
    // Without this count, the next check would also pass if nothing had been sent.
    expect(requests).toHaveLength(9);
    expect(requests.filter(({ signal }) => signal !== controller.signal)).toEqual([]);
  });

  test('a member is deleted as a record first, then as a member', async () => {
    await MemberService.deleteMember('m1', 'am');
    // The recorded order is part of the comparison: the record in table `am` comes before the
    // member. Both get the status value that `deleteMember` returns for a deleted member in the
    // tests of responses.
    const body = { status: { value: '3' } };
    expect(requests.map(sent)).toEqual([
      { ...parsed('PATCH applications/am/records/m1/'), body },
      { ...parsed('PATCH members/m1/'), body },
    ]);
  });

  test('some requests suppress the alert, send cookies or set a language', async () => {
    replies = [{ id: 'x' }];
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
    // The last two requests are those of the two calls above, provided that each sends just one.
    expect(requests.at(-2)!.withCredentials).toBe(true);
    expect(requests.at(-1)!.headers.get('Accept-Language')).toBe('de');
  });
});

describe('the workspace of a request', () => {
  const workspaces = () => requests.map(({ headers }) => headers.get('account-id'));

  test('a template is read in its own workspace and installed into the member’s', async () => {
    // A workspace passed to the call wins over this key, and the key wins over the member's own
    // workspace. Installing ignores the key. Hence the headers w2, w9 and w1 for the three calls.
    await keyValueStore.setItem('template-account', 'w9');
    // A list that also has a `solution`, because the same answer serves two calls that read a list
    // and one that reads an object.
    replies = [Object.assign([], { solution: { id: 's2' } })];
    await SolutionTemplateService.getApplications('s1', 'w2');
    await SolutionTemplateService.getApplications('s1');
    await SolutionTemplateService.createSolution('t1');
    expect(workspaces()).toEqual(['w2', 'w9', 'w1']);
  });

  test('the report of a previewed template is not saved', async () => {
    // The same call without this key sends a PATCH, as one of the cases above shows, so the empty
    // list of requests is due to the key.
    await keyValueStore.setItem('template-account', 'w9');
    await ReportService.updateReport({ order: 1 }, 'r1');
    expect(requests).toEqual([]);
  });
});

describe('responses', () => {
  // The third entry lists answers, not items: [''] is one empty body, and a list of objects needs
  // a second pair of brackets. The cases show how an answer is repaired or refused: null and
  // repeated solution ids vanish while the first place of each stays, a number as a title becomes
  // text, a null label becomes '', and a record without an id is dropped. A deletion sends two
  // requests, and both get the single answer of its case.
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
      async () => (await SolutionTemplateService.getFirstApp('s1'))?.id,
      [[{ id: 'a', hidden: true }, { id: 'b' }]],
      'b',
    ],
    [
      'or the first, when all are hidden',
      async () => (await SolutionTemplateService.getFirstApp('s1'))?.id,
      [
        [
          { id: 'a', hidden: true },
          { id: 'b', hidden: true },
        ],
      ],
      'a',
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
      'starred reports and records are read like others',
      () => FavoriteService.getEntities(),
      [
        {
          record_list: [{ id: 'x', title: 2027 }, {}],
          report_list: [{ id: 'r', solution: 's', label: null, application: null }],
        },
      ],
      { record_list: [{ id: 'x', title: '2027' }], report_list: [{ id: 'r', solution: 's', label: '' }] },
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

  test('work items must be complete', async () => {
    // Null is a valid value for these, as opposed to a key that is missing. The complete task
    // below has them all as null and must come back unchanged.
    const nothing = { application: null, record_id: null, comment: null, resolved_date: null };
    const field = { field_name: null, field_slug: null, field_str_value: null };
    const item = { id: 'i1', item_type: 'task', title: 'Call', assigned_to: 'm1', status: 'open' };
    const status_choices = [{ value: 'a', label: 'Open', value_color: null, value_icon: null }];
    const due_date = { to_date: null };
    const times = { due_date, first_created: {}, last_updated: {} };
    const task = { ...item, ...nothing, ...field, status_choices, ...times };
    // One complete item, one without a status and one with a priority that is not accepted. The
    // list leaves out the two bad ones and keeps the rest.
    replies = [[task, { ...task, status: undefined }, { ...task, priority: 'no-priority' }]];
    expect(await MyWorkService.getMyWork()).toEqual([task]);
    // A single item cannot be left out like one of a list, so here a missing value makes the whole
    // call fail.
    replies = [{ ...task, title: undefined }];
    await expect(MyWorkService.createTask({ title: 'Call' })).rejects.toThrow('Not a valid response.');
  });

  test('a table is listed also as other clients store it', async () => {
    const table = { id: 'a1', name: 'Clients', order: 1, hidden: null };
    // The second entry is dropped for its null name. In the third, the number 2027 becomes text
    // and the text '2' becomes a number, so it is kept.
    replies = [[table, { ...table, name: null }, { ...table, name: 2027, order: '2' }]];
    expect(await SolutionTemplateService.getAppList('s1')).toEqual([
      table,
      { ...table, name: '2027', order: 2 },
    ]);
  });

  test.each([
    [
      { id: 7, phone_number: 5550100, phone_type: '2' },
      { id: '7', phone_number: '5550100', phone_type: 2 },
    ],
    [
      { phone_number: '1', phone_type: '' },
      { phone_number: '1', phone_type: 8 },
    ],
  ])('a phone number stored as %j keeps its parts', async (stored, read) => {
    // An id of 7 comes back as '7' and a type of '2' as the number 2, whereas an empty type falls
    // back to 8. `toMatchObject` says nothing of the id that the second phone lacks.
    replies = [[stored]];
    expect(await PhoneService.getUserPhone()).toMatchObject([read]);
  });

  test('a member’s address is that of the office', () => {
    // `location_city` stands at two levels. The second argument decides which one is read: the
    // member's own without it, the office's with it.
    const source = {
      id: 'm1',
      skills: ['a', 'b'],
      location_city: 'Home',
      office_location: { location_city: 'Work' },
    };
    expect(sanitizeUserData(source)).toMatchObject({ skills: 'a,b', hobbies: '', locationCity: 'Home' });
    expect(sanitizeUserData(source, true)).toMatchObject({ locationCity: 'Work' });
    // A member without an office must not make the reading of it fail.
    expect(sanitizeUserData({ id: 'm1' }, true).locationCity).toBeUndefined();
  });

  test.each([
    [
      { email: 'a@b.test', profile_image: '', skills: 'sql' },
      { email: ['a@b.test'], profileImage: [], skills: 'sql' },
    ],
    [{ profile_image: { handle: 'h' } }, { profileImage: [{ handle: 'h' }] }],
    [{ email: null }, { email: null, profileImage: undefined }],
  ])('a member with %j has lists', (source, member) => {
    // A single value becomes a list of one and an empty image an empty list, while null stays
    // null. Text in `skills` is left as it is.
    expect(sanitizeMember({ id: 'm1', ...source })).toMatchObject(member);
  });

  test('a user whose values are lists has the first ones', () => {
    // The reverse of `sanitizeMember`: each of these lists gives its first entry, so an empty one
    // gives undefined.
    const source = { id: 'u1', email: ['a@b.test'], profile_image: [{ handle: 'h' }], biography: [] };
    const user = { email: 'a@b.test', profileImage: { handle: 'h' }, biography: undefined };
    expect(sanitizeUserData(source)).toMatchObject(user);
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
    // Three of the six entries fail: the first has the type of a card view but the params of a
    // divider, the third has null instead of a document, and the fifth lacks its value. Null is
    // accepted as the value of a meeting, and a divider or filter needs none.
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
  // The file name has a space, an ampersand and a hash, which would break an address that is put
  // together without encoding.
  const uploaded = { container: 'c', filename: 'a&b #1.png', key: 'k', type: 'image/png', size: 3 };
  const metadata = { container: 'c', filename: 'a&b #1.png', key: 'k', mimetype: 'image/png', size: 3 };

  afterEach(() => vi.unstubAllGlobals());

  test('a file is announced and stored', async () => {
    const uploads: [string, RequestInit][] = [];
    // Takes both calls of an upload. The one without a method reads the local file and gets its
    // content; the other sends it to the file service and is recorded.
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
    // No form can be left before its file has arrived or failed.
    expect([requests[0]!.timeout, uploads[0]![1].signal]).toEqual([60_000, expect.any(AbortSignal)]);
    const address = new URL(uploads[0]![0]);
    // Reading the parameters decodes them. The path comes back whole only if its special
    // characters were encoded: a bare ampersand would end it at "/store/a", and a bare hash would
    // end the query.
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
    // Compared directly, since `sent` would try to read this text as JSON and throw. Had it been
    // encoded as JSON, it would have quotes around it.
    expect(requests[0]!.data).toBe('aGk=');
    expect(requests[0]!.headers.has('account-id')).toBe(false);
    // Here `file_type` is the full type, whereas `uploadMultipleMedia` gives just `image`. The
    // policy and signature are kept with the picture.
    expect(picture).toEqual({
      file_type: 'image/png',
      handle: 'H1',
      metadata,
      security: { policy: 'P', signature: 'S' },
      transform_options: { crop: { dim: null } },
    });
  });
});
