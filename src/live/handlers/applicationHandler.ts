import { applicationRepairs } from '@/api/applicationRepairs';
import { appListValidations } from '@/api/appListValidations';
import { createValidations } from '@/api/payloadValidation';
import type { ApplicationModel } from '@/model/solutions/ApplicationModel';
import { DataValidationScope } from '@/platform/DataValidationScope';
import { getStores } from '@/stores/getStores';
import { getActionData, Stream, WebsocketAction, WebsocketType } from '../WebSocketMessage';
import type { HandlerEntry } from '../wsMessageHandler';

const listUpdates = createValidations(appListValidations.updateModel, DataValidationScope.AppList);

/** Removes an application that was deleted by another member. */
export function removeApplication(id: string): void {
  const { applicationListStore, solutionApplicationListStore, solutionListStore, solutionRecordsStore } =
    getStores();
  for (const solutionId of solutionApplicationListStore.dictionary.keys()) {
    solutionApplicationListStore.deleteApp(solutionId, id);
  }
  applicationListStore.deleteApplication(id, id);
  solutionListStore.removeFavoriteRecordsByIds(
    solutionRecordsStore
      .getRecords(id)
      .filter((record) => record.application_id === id)
      .map((record) => record.id),
  );
}

export const applicationHandler: HandlerEntry[] = [
  [
    (message) => {
      const { entity: pushed } = getActionData<{ entity: ApplicationModel }>(message);
      const entity = pushed && applicationRepairs.item(pushed);
      if (!entity) return;
      const { applicationListStore, solutionApplicationListStore } = getStores();
      applicationListStore.upsertApplication(entity);
      const item = appListValidations.single(entity);
      if (!item || !solutionApplicationListStore.dictionary.has(entity.solution)) return;
      const { id, name, order, hidden } = item;
      solutionApplicationListStore.addApp(entity.solution, { id, name, order, hidden });
    },
    Stream.entityUpdates,
    WebsocketAction.entityCreated,
    WebsocketType.application,
  ],
  [
    (message) => {
      const { update: pushed, is_full_update: isFullUpdate } = getActionData<{
        update: Partial<ApplicationModel> & { id: string; solution: string };
        is_full_update: boolean;
      }>(message);
      if (!pushed || isFullUpdate) return;
      const update = applicationRepairs.changes(pushed);
      const { applicationListStore, recordStore, solutionApplicationListStore } = getStores();
      applicationListStore.partialApplicationUpdate(update);
      recordStore.partialUpdateRecordModalCurrentApplication(update);
      if (listUpdates.single(update)) solutionApplicationListStore.updateApp(update.solution, update);
    },
    Stream.entityUpdates,
    WebsocketAction.entityChanged,
    WebsocketType.application,
  ],
  [
    (message) => {
      const { id } = getActionData<{ id: string }>(message);
      if (id) removeApplication(id);
    },
    Stream.entityUpdates,
    WebsocketAction.entityDeleted,
    WebsocketType.application,
  ],
];
