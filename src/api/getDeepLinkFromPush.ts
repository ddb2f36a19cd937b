/*
 * Translates the web link of a push notification into a link that the app can open. The action in
 * the link's query decides the target: profile, notification list or record. The ids for the new
 * link come from the same query, and a missing one is left empty.
 */
import { DeepLinkActionList, NotificationAction } from '@/model/inbox/NotificationAction';
import { AppLinkType, getQueryParams } from './deepLinks';
import { website } from './website';

const listLinkActions: readonly string[] = [
  NotificationAction.solutionGrantPermission,
  NotificationAction.solutionRemovePermission,
  NotificationAction.addToTeam,
  NotificationAction.markDeleted,
  NotificationAction.markRestored,
  NotificationAction.acceptInvite,
  NotificationAction.automationError,
  NotificationAction.actionLimit,
];
const actionsWithoutLink: readonly string[] = [
  NotificationAction.emailReply,
  NotificationAction.emailSend,
  NotificationAction.changePasswordEmail,
  NotificationAction.changePassword,
  NotificationAction.importFailed,
  NotificationAction.importCompleted,
];

/** The in-app link of a push notification: to its record, to the notification list or to the profile. */
export function getDeepLinkFromPush(webLink: string | null | undefined): string | undefined {
  if (!webLink) return undefined;
  const params = getQueryParams(webLink);
  const { action, workspace = '', solution_id = '', application_id = '', record_id = '' } = params;
  // A repeated `action` arrives as a list and is refused, as is one that is missing or unknown.
  if (typeof action !== 'string' || !DeepLinkActionList.includes(action)) return undefined;
  if (actionsWithoutLink.includes(action)) return undefined;

  const link = (kind: AppLinkType) => `${website}/${workspace}/${kind}/${solution_id}`;
  if (action === NotificationAction.profileUpdate) return link(AppLinkType.profile);
  if (listLinkActions.includes(action)) return link(AppLinkType.notification);
  // Whatever action is left leads to a record, so a new one in `DeepLinkActionList` does too
  // unless listed above. Without a comment, the link ends in `&comment=`.
  const { comment_id = '' } = params;
  return `${link(AppLinkType.solution)}/${application_id}?editRecord=${record_id}&comment=${comment_id}`;
}
