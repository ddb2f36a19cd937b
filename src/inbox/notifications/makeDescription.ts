import { DateDisplayFormat } from '@/fields/dates/dateDisplayFormats';
import { getDateFormat } from '@/fields/dates/getDateFormat';
import { i18n } from '@/i18n/i18n';
import { NotificationAction } from '@/model/inbox/NotificationAction';
import type { NotificationModel } from '@/model/inbox/NotificationModel';
import { ParamsAccess, ParamsType } from '@/model/inbox/notificationParameters';
import type { MemberModel } from '@/model/people/MemberModel';
import type { TeamModel } from '@/model/people/TeamModel';
import type { SelectedLocaleModel } from '@/model/people/UserPreferencesModel';
import type { RecordModel } from '@/model/records/RecordModel';
import type { ApplicationModel } from '@/model/solutions/ApplicationModel';
import type { SolutionModel } from '@/model/solutions/SolutionModel';
import { lookUp } from '@/utils/lookUp';
import { getApplication, getField, getRecord, getSolution } from './notificationTargets';

const message = (name: string) => `notifications.message.${name}`;

const messages: Record<Exclude<NotificationAction, 'comment'>, string> = {
  add_to_team: message('added-to-team'),
  solution_grant_permission: message('granted-access'),
  solution_remove_permission: message('removed-access'),
  record_assignment: message('record-assign'),
  mention: message('mention'),
  subitems_mention: message('sub-item-mention'),
  checklist_assignment: message('checklist-assign'),
  checklist_mention: message('checklist-mentioned'),
  field_update: message('field-update'),
  profile_update: message('profile-update'),
  change_password: message('change-password'),
  change_password_email: message('change-password-email'),
  mark_deleted: message('deleted-update'),
  mark_restored: message('restored-update'),
  automation_send_email_action: message('automation-email'),
  automation_error: message('automation-error'),
  action_limit: message('action-limit'),
  accept_invite: message('accept-invite'),
  communication_center_email_reply: message('email-reply'),
  communication_center_email_send: message('email-send'),
  import_completed: message('import_completed'),
  import_failed: message('import_failed'),
};

const commentMessages: Partial<Record<string, string>> = {
  [ParamsType.mention]: message('comment-mention'),
  [ParamsType.resolved]: message('comment-resolved'),
  [ParamsType.unresolved]: message('comment-unresolved'),
};

/** The translation key of a notification's text; undefined for an action that this version does not know. */
export function getLocalisedMessage({ action, parameters }: NotificationModel): string | undefined {
  if (action === NotificationAction.comment) {
    return lookUp(commentMessages, parameters?.type) ?? message('comment-assign');
  }
  return lookUp(messages, action);
}

const accessNames: Partial<Record<string, string>> = {
  [ParamsAccess.full_access]: 'full',
  [ParamsAccess.editor]: 'editor',
  [ParamsAccess.contributor]: 'contributor',
  [ParamsAccess.owner]: 'owner',
};

export function getAccessName(access: string | undefined): string {
  return i18n.t(`notifications.access.${lookUp(accessNames, access) ?? 'viewer'}`);
}

/** The percentage of a usage limit from which on it counts as reached. */
const ACTION_LIMIT_NUMBER = 100;

export function checkHasReachedLimit(limit: number | string | null | undefined): boolean {
  return Number(limit) >= ACTION_LIMIT_NUMBER;
}

function getTeam({ parameters }: NotificationModel, teams: readonly TeamModel[]): string {
  const ids = parameters?.team_ids ?? [];
  return teams
    .filter(({ id }) => ids.includes(id))
    .map(({ name }) => name)
    .join(', ');
}

function dueDate({ parameters }: NotificationModel, locale: SelectedLocaleModel | undefined): string {
  if (!parameters?.due_date) return '';
  const $dueDate = getDateFormat(parameters.due_date, DateDisplayFormat.compact, locale);
  return i18n.t('notifications.message.with-duedate', { $dueDate });
}

/** What the texts name; all lists are looked up by id. */
export interface NotificationContext {
  members: ReadonlyMap<string, MemberModel>;
  currentMemberId: string;
  teams: readonly TeamModel[];
  solutions: ReadonlyMap<string, SolutionModel>;
  applications: Pick<ReadonlyMap<string, ApplicationModel>, 'get'>;
  records: ReadonlyMap<string, RecordModel>;
  locale: SelectedLocaleModel | undefined;
}

function getUserName({ action, actor_id = '' }: NotificationModel, context: NotificationContext): string {
  if (action === NotificationAction.automationEmail) return i18n.t('notifications.automation-name');
  const member = context.members.get(actor_id);
  if (member && member.id === context.currentMemberId) return i18n.t('notifications.me');
  const { first_name = '', last_name = '' } = member?.fullName ?? {};
  return `${first_name} ${last_name}`.trim() || i18n.t('notifications.unknown-actor');
}

const emphasize = (name: 'bold' | 'coloredBold', text = '') => `<span class="${name}">${text}</span>`;

function getActionLimit({ parameters, target }: NotificationModel): string {
  const limit = parameters?.limit ?? 0;
  return [
    emphasize('bold', i18n.t(checkHasReachedLimit(limit) ? 'common.limit-exceeded' : 'common.attention')),
    i18n.t(message(`${target?.target_type}-action-limit`), { limit }),
    emphasize('coloredBold', i18n.t('common.learn-more')),
  ].join(' ');
}

/** The values that the texts interpolate. Names come unescaped: render the text with `NotificationText`. */
export function getDescriptionParams(notification: NotificationModel, context: NotificationContext) {
  const { actor_id = '', parameters } = notification;
  const { members, teams, solutions, applications, records, locale } = context;
  const application = getApplication(notification, applications);
  const title = getRecord(notification, records)?.title || i18n.t('record.default-title');
  return {
    user: emphasize('bold', getUserName(notification, context)),
    team: getTeam(notification, teams),
    count: parameters?.team_ids?.length || (parameters?.field_index ?? 0) + 1,
    access: getAccessName(parameters?.access),
    solution: getSolution(notification, solutions, applications)?.name || parameters?.solution_name,
    preview: parameters?.preview,
    record: emphasize('coloredBold', title),
    dueDate: dueDate(notification, locale),
    application: emphasize('bold', application?.name),
    field: getField(notification, application)?.label,
    modified: emphasize('coloredBold', parameters?.fields?.join(', ').toUpperCase()),
    message: i18n.t(message('automation-message'), { $message: parameters?.message }),
    automationError: parameters?.message,
    actionLimit: getActionLimit(notification),
    target: emphasize('bold', i18n.t('notifications.message.user-profile')),
    email: `<span>${members.get(actor_id)?.email?.[0] ?? ''}</span>`,
    sendFrom: parameters?.send_from?.join(' '),
    importSource: getImportSource(parameters?.import_source),
  };
}

function getImportSource(source: string | undefined) {
  return source === 'spreadsheet' ? i18n.t(message('spreadsheet')) : source;
}

/** A notification as a sentence in the interface language, with `span` elements for emphasis. */
export function makeDescription(notification: NotificationModel, context: NotificationContext): string {
  const values = Object.entries(getDescriptionParams(notification, context));
  return i18n.t(
    getLocalisedMessage(notification),
    Object.fromEntries(values.map(([name, value]) => [`$${name}`, value])),
  );
}
