import type { AlertOption } from '@/api/api';
import { BulkService, type LinkedRecordRef } from '@/api/BulkService';
import { NotificationService } from '@/api/NotificationService';
import { DeepLinkActionList } from '@/model/inbox/NotificationAction';
import type { NotificationModel } from '@/model/inbox/NotificationModel';
import { TargetType } from '@/model/inbox/notificationParameters';
import { ErrorReportingService, SentryErrorType } from '@/platform/ErrorReportingService';
import { getStores } from '@/stores/getStores';
import { findListed } from './findListed';
import { loadBeneathPushes } from './loadBeneathPushes';
import { WebsocketType } from './WebSocketMessage';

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
  void ErrorReportingService.captureException(error, {}, tags, 'info');
}

/** The records whose titles the notifications show; undefined when they could not be loaded. */
async function loadRecords(references: LinkedRecordRef[], alerts?: AlertOption) {
  if (references.length === 0) return [];
  // The client has already reported the error. Only titles are missing.
  return BulkService.fetchLinkedRecordsWithParams(references, alerts).catch(() => undefined);
}

/**
 * Loads the notifications, and the records of those that are listed: over the years, all would become so many that
 * servers refuse the request. Omits notifications whose record was deleted.
 */
export async function loadNotifications(alerts?: AlertOption): Promise<void> {
  const { notificationStore } = getStores();
  if (notificationStore.notifications.length === 0) notificationStore.setIsBadgeVisible(false);
  const load = async () => {
    const notifications = await NotificationService.get(alerts);
    notificationStore.setIsBadgeVisible(true);
    const listed = findListed(notifications);
    return { notifications, listed, records: await loadRecords(referencesToLoad(listed), alerts) };
  };
  await loadBeneathPushes([WebsocketType.notification], load, ({ notifications, listed, records }) => {
    notifications.forEach(captureUnsupportedNotificationActionIfNotValid);
    if (!records) return notificationStore.setNotifications(notifications);
    const known = new Set(records.map(({ id }) => id));
    const lost = listed.filter((notification) => {
      const reference = recordReferenceOf(notification);
      return reference && !known.has(reference.record);
    });
    const lostIds = new Set(lost.map(({ id }) => id));
    notificationStore.setNotifications(notifications.filter(({ id }) => !lostIds.has(id)));
    notificationStore.setRecords(records);
  });
}
