/*
 * Fetches the notifications, then the records they point to in one bulk call, and puts both into
 * the notification store. The same function derives the record reference for the request and for
 * the later filter, so the two agree on which record belongs to a notification. Fetching and
 * storing are handed to `loadBeneathPushes` as separate functions; both lists in the store change
 * only in the second. An unsupported action is reported, but does not keep its notification out.
 */
import type { AlertOption } from '@/api/api';
import { BulkService, type LinkedRecordRef } from '@/api/BulkService';
import { NotificationService } from '@/api/NotificationService';
import { loadBeneathPushes } from '@/live/loadBeneathPushes';
import { WebsocketType } from '@/live/WebSocketMessage';
import { DeepLinkActionList } from '@/model/inbox/NotificationAction';
import type { NotificationModel } from '@/model/inbox/NotificationModel';
import { TargetType } from '@/model/inbox/notificationParameters';
import { ErrorReportingService, SentryErrorType } from '@/platform/ErrorReportingService';
import { getStores } from '@/stores/getStores';

/** The record of a notification, if any. */
function recordReferenceOf({ target }: NotificationModel): LinkedRecordRef | undefined {
  const extra = target?.target_extra;
  const application_id = extra?.application_id ?? '';
  if (target?.target_type === TargetType.record) return { record: target.target_id ?? '', application_id };
  if (target?.target_type === TargetType.comment) return { record: extra?.record_id ?? '', application_id };
  return undefined;
}

/**
 * One reference per record, with records before commented records; omits those without an application, which
 * cannot be requested.
 */
export function referencesToLoad(notifications: readonly NotificationModel[]): LinkedRecordRef[] {
  const isComment = ({ target }: NotificationModel) => target?.target_type === TargetType.comment;
  // The first reference to a record wins below. If a comment on r1 precedes a notification about
  // r1 itself, the latter still supplies the application.
  const ordered = [...notifications.filter((item) => !isComment(item)), ...notifications.filter(isComment)];
  const references = new Map<string, LinkedRecordRef>();
  for (const item of ordered) {
    const reference = recordReferenceOf(item);
    if (reference?.application_id && !references.has(reference.record)) {
      references.set(reference.record, reference);
    }
  }
  return [...references.values()];
}

function captureUnsupportedNotificationActionIfNotValid({ action = '' }: NotificationModel): void {
  if (DeepLinkActionList.includes(action)) return;
  const error = new Error(`Notification action is not supported: ${action}`);
  const tags = { errorType: SentryErrorType.unsupported_notification, notificationAction: action };
  void ErrorReportingService.captureException(error, undefined, tags, 'info');
}

/** Loads the notifications and their records; omits those whose record was deleted. */
export async function loadNotifications(alerts?: AlertOption): Promise<void> {
  const { notificationStore } = getStores();
  // While older notifications are still in the store, a reload leaves the badge as it is. With an
  // empty store it stays hidden if the request fails.
  if (notificationStore.notifications.length === 0) notificationStore.setIsBadgeVisible(false);
  const load = async () => {
    const notifications = await NotificationService.get(alerts);
    notificationStore.setIsBadgeVisible(true);
    const references = referencesToLoad(notifications);
    const records =
      references.length > 0 ? await BulkService.fetchLinkedRecordsWithParams(references, alerts) : [];
    return { notifications, records };
  };
  await loadBeneathPushes([WebsocketType.notification], load, ({ notifications, records }) => {
    const known = new Set(records.map(({ id }) => id));
    notifications.forEach(captureUnsupportedNotificationActionIfNotValid);
    notificationStore.setNotifications(
      notifications.filter((notification) => {
        const reference = recordReferenceOf(notification);
        // A notification without a record always stays. One whose reference lacks an application
        // was not requested, so it goes too, unless another notification brought in the same
        // record.
        return !reference || known.has(reference.record);
      }),
    );
    notificationStore.setRecords(records);
  });
}
