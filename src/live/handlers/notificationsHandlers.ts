/*
 * Puts pushed notifications into the notification store and starts the follow-up work that some of
 * them call for. A new notification is stored first, then its action and target type decide
 * whether to drop a solution, reload teams, or fetch a record or the current member. The fetches
 * run in the background, wait for the preview to end and write to the stores when they finish, so
 * the notification shows without waiting for them. A changed notification only updates the stored
 * one.
 */
import { quietly } from '@/api/api';
import { BulkService } from '@/api/BulkService';
import { MemberService } from '@/api/MemberService';
import { notificationRepairs } from '@/api/notificationRepairs';
import { RecordService } from '@/api/RecordService';
import { sanitizeMember } from '@/api/sanitizeUserData';
import { NotificationAction } from '@/model/inbox/NotificationAction';
import type { NotificationModel } from '@/model/inbox/NotificationModel';
import { TargetType } from '@/model/inbox/notificationParameters';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { getStores } from '@/stores/getStores';
import { withFileSecurity } from '@/stores/MemberStore';
import { awaitPreviewEnd } from '../awaitPreviewEnd';
import { loadTeams } from '../loadTeams';
import { renew } from '../renew';
import { getActionData, Stream, WebsocketAction, WebsocketType } from '../WebSocketMessage';
import type { HandlerEntry } from '../wsMessageHandler';

/** Fetches the record of a notification, so that the list can show its title. */
async function fetchTargetRecord({ target }: NotificationModel): Promise<void> {
  const applicationId = target?.target_extra?.application_id;
  // A record notification has the record as its target. For another type, such as a comment,
  // target_id is not the record, so the id comes from target_extra.
  const recordId =
    target?.target_type === TargetType.record ? target?.target_id : target?.target_extra?.record_id;
  if (!applicationId || !recordId) return;
  await awaitPreviewEnd();
  try {
    const fetched = await BulkService.fetchLinkedRecordsWithParams(
      [{ application_id: applicationId, record: recordId }],
      quietly,
    );
    // The stored records are read after the request, so records added while it ran are kept. With
    // a and b stored and b fetched, the list becomes a and the new b.
    const { notificationStore } = getStores();
    // Fetched records replace the ones in the store, because they may have been renamed.
    const fetchedIds = new Set(fetched.map(({ id }) => id));
    notificationStore.setRecords([
      ...notificationStore.records.filter(({ id }) => !fetchedIds.has(id)),
      ...fetched,
    ]);
  } catch {
    // The notification is shown without the record's title.
  }
}

async function fetchAssignedRecord({ target }: NotificationModel): Promise<void> {
  const applicationId = target?.target_extra?.application_id;
  if (!applicationId || !target?.target_id) return;
  await awaitPreviewEnd();
  try {
    // This fills the record store of the application, while fetchTargetRecord fills the
    // notification list. A record assignment therefore starts both.
    const record = await RecordService.getRecordById(applicationId, target.target_id, quietly);
    getStores().solutionRecordsStore.addRecord(applicationId, record);
  } catch {
    // The record is loaded when its report is opened.
  }
}

async function refreshCurrentMember(): Promise<void> {
  await awaitPreviewEnd();
  try {
    const member = sanitizeMember(await MemberService.getCurrentMember(quietly), true);
    const { memberStore, solutionListStore } = getStores();
    const held = memberStore.membersById.get(member.id);
    // Only a member already in the store is refreshed; none is added here.
    if (!held) return;
    // An undefined value would overwrite the held one in the spread below, so such keys are
    // removed first. A null is kept and does overwrite.
    const known = Object.fromEntries(Object.entries(member).filter(([, value]) => value !== undefined));
    // The role is read before the update, because the comparison below needs the old value. The
    // access change is counted only if the role differs afterwards.
    const { memberRole } = memberStore;
    memberStore.updateMembers([withFileSecurity({ ...held, ...known }, held.fileSecurity)]);
    if (memberStore.memberRole !== memberRole) solutionListStore.countAccessChange();
  } catch (error) {
    void ErrorReportingService.captureException(error);
  }
}

/** The new team may have access to more than the member had. */
async function takeTeamAccess(): Promise<void> {
  // The teams must be loaded before the change is counted. If loading rejects, nothing is counted.
  await loadTeams(quietly);
  getStores().solutionListStore.countAccessChange();
}

/** No other message tells that a solution is gone for this member only. */
function loseSolution({ target, actor_id = '', datetime }: NotificationModel): void {
  // The solution is not removed from the store but marked with the time and the actor of the
  // notification.
  const changes = { delete_date: datetime, access_removed_by: actor_id };
  getStores().solutionListStore.updateSolutionPartially(target?.target_id ?? '', changes);
}

export const notificationsHandlers: HandlerEntry[] = [
  [
    (message) => {
      const entity = notificationRepairs.item(getActionData(message).entity);
      if (!entity) return;
      getStores().notificationStore.addNotification(entity);
      if (entity.action === NotificationAction.solutionRemovePermission) loseSolution(entity);
      if (entity.action === NotificationAction.addToTeam) void renew('access of teams', takeTeamAccess);
      const targetType = entity.target?.target_type;
      // A comment also belongs to a record, whose title the list needs.
      if (targetType === TargetType.record || targetType === TargetType.comment)
        void fetchTargetRecord(entity);
      // The two actions below count only for record targets, so a comment notification ends here.
      if (targetType !== TargetType.record) return;
      if (entity.action === NotificationAction.recordAssignment) void fetchAssignedRecord(entity);
      if (entity.action === NotificationAction.profileUpdate) void refreshCurrentMember();
    },
    Stream.entityUpdates,
    WebsocketAction.entityCreated,
    WebsocketType.notification,
  ],
  [
    (message) => {
      // The update goes through the repairs first, and if they return nothing the stored
      // notification stays unchanged.
      const update = notificationRepairs.changes(getActionData(message).update);
      if (update) getStores().notificationStore.updateNotification(update);
    },
    Stream.entityUpdates,
    WebsocketAction.entityChanged,
    WebsocketType.notification,
  ],
];
