import type { RecordModel } from '@/model/records/RecordModel';
import { getStores } from '@/stores/getStores';

/** Updates a starred record's name after a save, and moves it to the top of the starred items. */
export function updateFavoriteRecord(record: RecordModel) {
  const { solutionListStore } = getStores();
  const { entities, favoriteRecords } = solutionListStore;
  const entity = entities.find(({ id }) => id === record.id);
  if (!entity) return;
  const others = <Item extends { id: string }>(items: readonly Item[]) =>
    items.filter(({ id }) => id !== record.id);
  solutionListStore.setEntities([{ ...entity, label: record.title ?? '' }, ...others(entities)]);
  solutionListStore.setFavoriteRecords([record, ...others(favoriteRecords)]);
}
