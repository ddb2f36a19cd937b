import { i18n } from '@/i18n/i18n';
import { ownText } from '@/i18n/writing';
import type { MemberModel } from '@/model/people/MemberModel';
import {
  type ActivityHistoryItemModel,
  type CommentAction,
  EMAIL_ACTIONS,
  EmailAction,
  FieldAction,
} from '@/model/records/ActivityHistoryItemModel';
import { KAVRO_PLENX_AUTOMATION_MEMBER_SYS_ROOT, KAVRO_PLENX_FORM_MEMBER_SYS_ROOT } from './systemMembers';

/** What was done, by the keys of the sentences about it; about several fields with an "s" at the end. */
const fieldSentences: Record<string, string | undefined> = {
  [FieldAction.create]: 'created-field',
  [FieldAction.update]: 'updated-field',
  [FieldAction.delete]: 'deleted-field',
};

const commentSentences: Record<CommentAction, string> = {
  CREATED: 'left-comment',
  EDITED: 'edited-comment',
  DELETED: 'deleted-comment',
  RESOLVED: 'resolved-comment',
  UNRESOLVED: 'reopened-comment',
  UNASSIGNED: 'changed-comment',
  REPLY_CREATED: 'replied',
  REPLY_EDITED: 'edited-reply',
  REPLY_DELETED: 'deleted-reply',
  EMAIL_COMMENT_CREATED: 'commented-on-email',
};

const getYou = () => i18n.t('activity-history.you');

/** "You", or the member's name. */
export function getUserTitle(member: MemberModel | undefined, ownEmail: string | undefined): string {
  if (!member) return '';
  if (ownEmail && member.email?.includes(ownEmail)) return getYou();
  const { first_name: firstName, last_name: lastName } = member.fullName ?? {};
  return [firstName, lastName].filter(Boolean).join(' ') || (member.email?.[0] ?? '');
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
  if (action === EmailAction.reply) {
    return i18n.t('activity-history.received-reply', { $sender: sender || userTitle }).trim();
  }
  if (action === EmailAction.send) {
    return [sentence('sent-email', userTitle), sender].filter(Boolean).join(' ');
  }
  if (action === FieldAction.comment) {
    return sentence(commentSentences[parameters.type as CommentAction] ?? 'changed-comment', userTitle);
  }
  if (action === FieldAction.markDeleted) return sentence('marked-deleted', userTitle);

  const field = parameters.field_from;
  const otherCount = getSubItemTypesList(subItems, field?.slug).length;
  const actor = getActorText(userTitle, automation?.label, parameters.form_data?.formLabel);
  const name = fieldSentences[action] ?? 'changed-field';
  return otherCount > 0
    ? sentence(`${name}s`, actor, { count: otherCount + 1 })
    : sentence(name, actor, { $field: field?.label ?? '' });
}

/** Many languages have another form of the verb for "You", so these sentences are texts of their own. */
function sentence(name: string, $user: string, values: { $field?: string; count?: number } = {}): string {
  const text = i18n.t(`activity-history.${$user === getYou() ? 'by-you' : 'by-member'}.${name}`, {
    // Verbs and particles of other languages need somebody who did it.
    $user: $user || ownText('', 'notifications.unknown-actor'),
    ...values,
  });
  // A member or field that is no longer known leaves no gap.
  return $user && values.$field !== '' ? text : text.replaceAll('  ', ' ').trim();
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
