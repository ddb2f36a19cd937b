/*
 * Joins the starred ids in the store with the solutions, reports and records they refer to, and
 * returns one flat list ready to show. Solutions are found by their own id; reports and records go
 * through their entity to the solution it belongs to. As a `computedFn`, the result is cached per
 * store and colour while a reaction or observer uses it, and is computed anew on calls from
 * elsewhere.
 */
import { computedFn } from 'mobx-utils';
import type { FavoriteModel } from '@/model/solutions/FavoriteModel';
import type { SolutionModel } from '@/model/solutions/SolutionModel';
import { StarredModel } from '@/model/solutions/StarredModel';
import type { SolutionListStore } from '@/stores/SolutionListStore';
import { filterMap } from '@/utils/lists';

/** A solution, report or record that the member has starred. */
export interface StarredItemModel {
  id: string;
  model: StarredModel;
  label: string;
  solution: SolutionModel;
  application?: string;
  isPinned: boolean;
  /** The icon of a solution; empty string for reports and records. */
  iconName: string;
  /**
   * Empty for reports and records, like the icon name.
   */
  iconColor: string;
  /** A report's view mode. */
  iconUri: string;
  isReport: boolean;
  isRecord: boolean;
}

/** Sorted as solutions, reports, records; without those that are not loaded or were deleted. */
export const getStarredItems = computedFn(
  (store: SolutionListStore, colorlessIcon: string): StarredItemModel[] => {
    const { solutionsById } = store;
    // Indexed once, so that each favourite is found without a search through all entities.
    const entities = new Map(store.entities.map((entity) => [entity.id, entity]));

    const favoritesOf = (model: StarredModel) =>
      store.favoritesSolutionResponse.find((group) => group.model === model)?.favorites;

    // The icon fields start empty, and each kind overrides the ones it uses by spreading this
    // first.
    const baseOf = ({ object_id, pinned_on }: FavoriteModel, model: StarredModel) => ({
      id: object_id,
      model,
      isPinned: Boolean(pinned_on),
      iconName: '',
      iconColor: '',
      iconUri: '',
      isReport: model === StarredModel.report,
      isRecord: model === StarredModel.record,
    });

    const solutions = filterMap(favoritesOf(StarredModel.solution), (favorite) => {
      const solution = solutionsById.get(favorite.object_id);
      // Only here does `hidden` count; reports and records of a hidden solution stay listed.
      if (!solution || solution.hidden || solution.delete_date) return null;
      return {
        ...baseOf(favorite, StarredModel.solution),
        label: solution.name,
        solution,
        iconName: solution.logo_icon ?? '',
        iconColor: solution.logo_color || colorlessIcon,
      };
    });

    const reports = filterMap(favoritesOf(StarredModel.report), (favorite) => {
      const entity = entities.get(favorite.object_id);
      const solution = entity && solutionsById.get(entity.solution);
      // Covers a missing entity too: `solution` is then undefined, so `entity` is known to exist
      // below.
      if (!solution || solution.delete_date) return null;
      const { label, application, mode = '' } = entity;
      return { ...baseOf(favorite, StarredModel.report), label, solution, application, iconUri: mode };
    });

    const records = filterMap(favoritesOf(StarredModel.record), (favorite) => {
      const entity = entities.get(favorite.object_id);
      const solution = entity && solutionsById.get(entity.solution);
      // No check of `delete_date`: a starred record outlives the deletion of its solution, as long
      // as the solution is still in the store.
      if (!solution) return null;
      const { label, application } = entity;
      return { ...baseOf(favorite, StarredModel.record), label, solution, application };
    });

    return [...solutions, ...reports, ...records];
  },
);
