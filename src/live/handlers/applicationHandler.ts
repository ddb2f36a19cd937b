import { quietly } from '@/api/api';
import { applicationRepairs } from '@/api/applicationRepairs';
import { ApplicationService } from '@/api/ApplicationService';
import { type AppListItemModel, appListValidations } from '@/api/appListValidations';
import { createRepairingValidations } from '@/api/repairs';
import { DataValidationScope } from '@/platform/DataValidationScope';
import { getStores } from '@/stores/getStores';
import { forgetAsked } from '@/stores/missing';
import { loadFavorites } from '../loadFavorites';
import { renew } from '../renew';
import { getActionData, Stream, WebsocketAction, WebsocketType } from '../WebSocketMessage';
import type { HandlerEntry } from '../wsMessageHandler';

const listUpdates = createRepairingValidations<Partial<AppListItemModel> & { id: string }>(
  appListValidations.updateModel,
  DataValidationScope.AppList,
);

/** Removes an application that was deleted by another member, or moved: then whoever names it asks for it again. */
export function removeApplication(id: string): void {
  forgetAsked('application', id);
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

/**
 * Loads the favourites again when a table was only moved to another solution: that is pushed as a deletion, too, but its
 * records stay starred.
 */
async function restoreStars(id: string): Promise<void> {
  if (await ApplicationService.findApplication(id, quietly)) await loadFavorites(quietly);
}

export const applicationHandler: HandlerEntry[] = [
  [
    (message) => {
      const entity = applicationRepairs.item(getActionData(message).entity);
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
      const { update: pushed, is_full_update: isFullUpdate } = getActionData(message);
      const update = applicationRepairs.changes(pushed);
      if (!update || isFullUpdate) return;
      const { applicationListStore, recordStore, solutionApplicationListStore } = getStores();
      applicationListStore.partialApplicationUpdate(update);
      recordStore.partialUpdateRecordModalCurrentApplication(update);
      const { solution } = update;
      const item = listUpdates.single(update);
      if (solution && item) solutionApplicationListStore.updateApp(solution, item);
    },
    Stream.entityUpdates,
    WebsocketAction.entityChanged,
    WebsocketType.application,
  ],
  [
    (message) => {
      const { id } = getActionData(message);
      if (typeof id !== 'string') return;
      removeApplication(id);
      if (getStores().solutionRecordsStore.getRecords(id).length > 0) {
        void renew(`stars of ${id}`, () => restoreStars(id));
      }
    },
    Stream.entityUpdates,
    WebsocketAction.entityDeleted,
    WebsocketType.application,
  ],
];
