/** The events that a notification can report. */
export const NotificationAction = {
  recordAssignment: 'record_assignment',
  checklistAssignment: 'checklist_assignment',
  checklistMention: 'checklist_mention',
  fieldUpdate: 'field_update',
  subitemsMention: 'subitems_mention',
  comment: 'comment',
  emailReply: 'communication_center_email_reply',
  emailSend: 'communication_center_email_send',
  automationEmail: 'automation_send_email_action',
  solutionGrantPermission: 'solution_grant_permission',
  solutionRemovePermission: 'solution_remove_permission',
  addToTeam: 'add_to_team',
  markDeleted: 'mark_deleted',
  markRestored: 'mark_restored',
  acceptInvite: 'accept_invite',
  automationError: 'automation_error',
  actionLimit: 'action_limit',
  profileUpdate: 'profile_update',
  mention: 'mention',
  changePasswordEmail: 'change_password_email',
  changePassword: 'change_password',
  importFailed: 'import_failed',
  importCompleted: 'import_completed',
} as const;
/**
 * A union of the values, such as 'record_assignment', not of the keys, such as `recordAssignment`.
 * The list below is built from the same values, so an event added above can be opened from a push
 * notification too. The list is typed as plain strings so that its `includes` accepts an `action`
 * of a notification, which is typed as a string, without a cast.
 */
export type NotificationAction = (typeof NotificationAction)[keyof typeof NotificationAction];

/** The actions that a push notification can open; others are ignored. */
export const DeepLinkActionList: readonly string[] = Object.values(NotificationAction);
