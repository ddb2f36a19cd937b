import { i18n } from '@/i18n/i18n';
import type { MemberModel } from '@/model/people/MemberModel';
import {
  type ActivityHistoryItemModel,
  CommentAction,
  EMAIL_ACTIONS,
  EmailAction,
  FieldAction,
} from '@/model/records/ActivityHistoryItemModel';
import { KAVRO_PLENX_AUTOMATION_MEMBER_SYS_ROOT, KAVRO_PLENX_FORM_MEMBER_SYS_ROOT } from './systemMembers';

const fieldVerbs: Record<string, string | undefined> = {
  [FieldAction.create]: 'created',
  [FieldAction.update]: 'updated',
  [FieldAction.delete]: 'deleted',
  [FieldAction.markDeleted]: 'mark-deleted',
};

const commentVerbs: Record<CommentAction, string> = {
  CREATED: 'left',
  EDITED: 'edited',
  DELETED: 'deleted',
  RESOLVED: 'resolved',
  UNRESOLVED: 'reopened',
  UNASSIGNED: 'changed',
  REPLY_CREATED: 'replied',
  REPLY_EDITED: 'edit-reply',
  REPLY_DELETED: 'delete-reply',
  EMAIL_COMMENT_CREATED: 'commented-email',
};

const word = (key: string) => i18n.t(`activity-history.${key}`);

/** The words of a sentence; missing ones leave no gap. */
function join(...words: (string | false | undefined)[]): string {
  return words.filter(Boolean).join(' ');
}

export const fieldAction = (action: string) => word(fieldVerbs[action] ?? 'changed');

export const commentAction = (type: string | undefined) =>
  word(commentVerbs[type as CommentAction] ?? 'changed');

/** "You", or the member's name. */
export function getUserTitle(member: MemberModel | undefined, ownEmail: string | undefined): string {
  if (!member) return '';
  if (ownEmail && member.email?.includes(ownEmail)) return word('you');
  return join(member.fullName?.first_name, member.fullName?.last_name) || (member.email?.[0] ?? '');
}

/** The other fields that were changed together with this one. */
export function getSubItemTypesList(
  subItems: readonly ActivityHistoryItemModel[] = [],
  fieldSlug: string | undefined,
): string[] {
  if (!fieldSlug) return [];
  const slugs = subItems.map(({ parameters }) => parameters.field_from?.slug);
  return [...new Set(slugs)].filter((slug) => slug !== undefined && slug !== fieldSlug) as string[];
}

/** The sentence of an entry, in the interface language: "Ada Lovelace updated 3 fields". */
export function getActionText(item: ActivityHistoryItemModel, userTitle: string): string {
  const { action, parameters, subItems, automation_data: automation } = item;
  const sender = parameters.send_from?.join(' ');
  if (action === EmailAction.send) return join(userTitle, word('sent'), sender);
  if (action === EmailAction.reply) return join(word('reply'), sender || userTitle);
  if (action === FieldAction.comment) {
    const isAboutEmail = parameters.type === CommentAction.emailCommented;
    return join(userTitle, commentAction(parameters.type), !isAboutEmail && word('comment'));
  }
  if (action === FieldAction.markDeleted) return join(userTitle, fieldAction(action));

  const field = parameters.field_from;
  const otherCount = getSubItemTypesList(subItems, field?.slug).length;
  return join(
    getActorText(userTitle, automation?.label, parameters.form_data?.formLabel),
    fieldAction(action),
    otherCount > 0 ? String(otherCount + 1) : field?.label,
    word(otherCount > 0 ? 'fields' : 'field'),
  );
}

/** For a change by an automation or a form, also its name: "Automation: Remind the team". */
function getActorText(userTitle: string, automationLabel?: string, formLabel?: string): string {
  if (userTitle === KAVRO_PLENX_AUTOMATION_MEMBER_SYS_ROOT) {
    return [i18n.t('common.automation'), automationLabel].filter(Boolean).join(': ');
  }
  const isForm = userTitle === KAVRO_PLENX_FORM_MEMBER_SYS_ROOT;
  return isForm && formLabel ? `${userTitle}: ${formLabel}` : userTitle;
}

/** Whether an entry may have details to show. */
export function hasDetails({ action }: ActivityHistoryItemModel): boolean {
  return action === FieldAction.update || action === FieldAction.comment || EMAIL_ACTIONS.includes(action);
}
