import { afterAll, beforeAll, describe, expect, test, vi } from 'vitest';
import { notificationRepairs } from '@/api/notificationRepairs';
import { UserTimezone } from '@/fields/dates/UserTimezone';
import { NotificationAction } from '@/model/inbox/NotificationAction';
import type { NotificationModel } from '@/model/inbox/NotificationModel';
import { arrangeNotifications } from './arrangeNotifications';
import { escapeNames } from './escapeNames';
import { getLocalisedMessage, makeDescription, type NotificationContext } from './makeDescription';

const byId = <Entity extends { id: string }>(...entities: Entity[]) =>
  new Map(entities.map((entity) => [entity.id, entity]));

const context = {
  members: byId(
    {
      id: 'ada',
      fullName: { first_name: 'Ada', last_name: 'Ek' },
      email: ['ada@north.test', 'ek@north.test'],
    },
    { id: 'me', fullName: { first_name: 'Max', last_name: 'Me' } },
  ),
  currentMemberId: 'me',
  teams: [
    { id: 't1', name: 'Design' },
    { id: 't2', name: 'Sales' },
  ],
  solutions: byId({ id: 'solution', name: 'Projects' }),
  applications: byId({
    id: 'table',
    name: 'Budgets',
    solution: 'solution',
    structure: [{ slug: 'lead', label: 'Lead' }],
  }),
  records: byId({ id: 'record', title: 'Budget <Draft> & plan' }, { id: 'untitled', title: '' }),
  locale: undefined,
} as unknown as NotificationContext;

const target = (target_id: string) => ({
  target_type: 'record',
  target_id,
  target_extra: { application_id: 'table' },
});
const comment = {
  target_type: 'comment',
  target_id: 'comment',
  target_extra: { application_id: 'table', record_id: 'record' },
};

/** What the member reads. */
function read(notification: Partial<NotificationModel>) {
  const received = notificationRepairs.item({ id: '1', actor_id: 'ada', ...notification })!;
  const html = makeDescription(received, context);
  return html
    .replace(/<\/?span[^>]*>/g, '')
    .replace(/\s+/g, ' ')
    .trim();
}

describe('texts', () => {
  test.each<Partial<NotificationModel> & { text: string }>([
    {
      action: 'record_assignment',
      target: target('record'),
      parameters: { due_date: '2024-05-09T00:00:00Z' },
      text: 'Ada Ek assigned you a record Budget <Draft> & plan in Projects with a Due Date of May 9',
    },
    {
      action: 'record_assignment',
      target: target('untitled'),
      text: 'Ada Ek assigned you a record Untitled Record in Projects',
    },
    {
      action: 'comment', // without a type, it is an assignment
      target: comment,
      parameters: { preview: 'see {{$user}}' },
      text: 'Ada Ek assigned you a comment in Budget <Draft> & plan from Budgets see {{$user}}',
    },
    {
      action: 'comment',
      actor_id: 'me',
      target: comment,
      parameters: { type: 'RESOLVED' },
      text: 'You resolved a comment in Budget <Draft> & plan from Budgets',
    },
    {
      action: 'subitems_mention',
      target: target('record'),
      parameters: { field_index: 4, field_name: 'lead' },
      text: 'Ada Ek mentioned you in item 5 of Lead in Budget <Draft> & plan in Projects',
    },
    {
      action: 'add_to_team',
      parameters: { team_ids: ['t2', 'gone', 't1'] },
      text: 'Ada Ek added you to the Design, Sales',
    },
    {
      action: 'solution_grant_permission',
      actor_id: 'removed',
      target: { target_type: 'solution', target_id: 'unknown' },
      parameters: { access: 'editor', solution_name: 'Archive' },
      text: 'Somebody granted you Editor permissions to Archive',
    },
    {
      action: 'automation_send_email_action',
      target: target('record'),
      parameters: { message: 'Hello' },
      text: 'An automation for Record Budget <Draft> & plan from Budgets sent a message: Hello',
    },
    {
      action: 'profile_update',
      parameters: { fields: ['phone', 'title'] },
      text: 'Ada Ek modified PHONE, TITLE in your User Profile',
    },
    { action: 'accept_invite', text: 'Ada Ek (ada@north.test) has accepted your invitation.' },
    {
      action: 'action_limit',
      target: { target_type: 'automation' },
      parameters: { limit: 99 },
      text: 'Attention! 99% Automations Limit Reached. Learn More',
    },
    {
      action: 'action_limit',
      target: { target_type: 'api' },
      parameters: { limit: '100' as never },
      text: 'Limit Exceeded! 100% API Limit Reached. Learn More',
    },
    { action: 'of_a_newer_server', text: '' },
  ])('$text', ({ text, ...notification }) => {
    expect(read(notification)).toBe(text);
  });

  test('every known action has one', () => {
    const missing = Object.values(NotificationAction).filter((action) => !read({ action }));
    expect(missing).toEqual([NotificationAction.automationError]); // it consists of the server's message
    expect(getLocalisedMessage({ id: '1', action: NotificationAction.automationError })).toBeDefined();
  });

  test('names are not markup', () => {
    const description = '<span class="bold">A <b>B</b></span> & <span style="x">C</span>';
    expect(escapeNames(description)).toBe(
      '<span class="bold">A &lt;b&gt;B&lt;/b&gt;</span> &amp; &lt;span style=&quot;x&quot;&gt;C</span>',
    );
  });
});

describe('sections', () => {
  beforeAll(() => {
    vi.useFakeTimers({ toFake: ['Date'] });
    vi.setSystemTime('2024-05-02T02:00:00Z');
    UserTimezone.default().setUseTimezone('America/New_York');
  });
  afterAll(() => void vi.useRealTimers());

  const notifications: NotificationModel[] = [
    { id: 'older', datetime: '2024-05-01T12:00:00Z', read: true, action: 'comment' },
    { id: 'newer', datetime: '2024-05-01T23:00:00Z', read: false, action: 'mention' },
    { id: 'twin', datetime: '2024-05-01T23:00:00Z', read: true, action: 'field_update' },
    { id: 'april', datetime: '2024-04-03T12:00:00Z', read: false, parameters: { type: 'MENTION' } },
    { id: 'too old', datetime: '2024-03-03T12:00:00Z', read: false },
  ];

  test.each([
    { filter: 'all', sections: ['0: twin newer older', '4: april'] },
    { filter: 'unread', sections: ['0: newer', '4: april'] },
    { filter: 'mentioned', sections: ['0: newer', '4: april'] },
    { filter: 'assignedToMe', sections: ['0: older'] },
  ] as const)('of the filter "$filter"', ({ filter, sections }) => {
    const arranged = arrangeNotifications(notifications, filter).map(
      ({ section, notifications: list }) => `${section}: ${list.map(({ id }) => id).join(' ')}`,
    );
    expect(arranged).toEqual(sections);
  });
});
