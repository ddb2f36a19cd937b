import { appListValidations } from '@/api/appListValidations';
import { createValidations } from '@/api/payloadValidation';
import type { ApplicationModel } from '@/model/solutions/ApplicationModel';
import { DataValidationScope } from '@/platform/DataValidationScope';
import { getStores } from '@/stores/getStores';
import { getActionData, Stream, WebsocketAction, WebsocketType } from '../WebSocketMessage';
import type { HandlerEntry } from '../wsMessageHandler';

const listUpdates = createValidations(appListValidations.updateModel, DataValidationScope.AppList);

export const applicationHandler: HandlerEntry[] = [
  [
    (message) => {
      const { entity } = getActionData<{ entity: ApplicationModel }>(message);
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
      const { update, is_full_update: isFullUpdate } = getActionData<{
        update: Partial<ApplicationModel> & { id: string; solution: string };
        is_full_update: boolean;
      }>(message);
      if (!update || isFullUpdate) return;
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
      if (!id) return;
      const { applicationListStore, solutionApplicationListStore, solutionListStore, solutionRecordsStore } =
        getStores();
      const { solution } = applicationListStore.getCurrentApplication(id);
      if (!solutionApplicationListStore.appList(solution).some((item) => item.id === id)) return;
      solutionApplicationListStore.deleteApp(solution, id);
      applicationListStore.deleteApplication(id, id);
      solutionListStore.removeFavoriteRecordsByIds(
        solutionRecordsStore
          .getRecords(id)
          .filter((record) => record.application_id === id)
          .map((record) => record.id),
      );
    },
    Stream.entityUpdates,
    WebsocketAction.entityDeleted,
    WebsocketType.application,
  ],
];
