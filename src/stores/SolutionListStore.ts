/*
 * Holds the workspace's solutions in a MobX store, together with the recently opened ones and the
 * favourites. Favourites are kept twice: as groups by type, as the platform returns them, and as a
 * flat list of solution ids that isFavorite reads. Changes to a single group go through
 * changeFavorites, and the methods that take whole lists or toggle a solution keep both forms in
 * step. Recent solutions are derived from the loaded solutions and the remembered ids, so they are
 * worked out again when either is set. The arrays are observed shallowly, so an item is replaced
 * and not changed in place.
 */
import { makeAutoObservable, observable } from 'mobx';
import { computedFn } from 'mobx-utils';
import type { RecordModel } from '@/model/records/RecordModel';
import type {
  FavoriteModel,
  FavoritesResponseModel,
  StarredEntityModel,
} from '@/model/solutions/FavoriteModel';
import { defaultSolution, type SolutionModel } from '@/model/solutions/SolutionModel';
import { sortByLastAccess } from '@/model/solutions/sortByLastAccess';
import { StarredModel } from '@/model/solutions/StarredModel';
import { deepFreeze } from '@/utils/deepFreeze';
import { upsertArray } from '@/utils/lists';

/**
 * One frozen object serves as the answer while there is no report group, so observers get the same
 * reference each time and nobody can add to the shared empty list.
 */
const DEFAULT_FAVORITES_REPORT_RESPONSE: FavoritesResponseModel = deepFreeze<FavoritesResponseModel>({
  id: 'DEFAULT_REPORT_FAVORITE_MODEL_ID',
  model: StarredModel.report,
  favorites: [],
});

/** The workspace's solutions, and the member's favourites. */
export class SolutionListStore {
  solutions: SolutionModel[] = [];
  /** Loading failed, so solutions may be missing from the list. */
  hasFailedToLoad = false;
  /** The favourites are unknown until their first load has ended. */
  areFavoritesLoading = false;
  /** The favourites could not be loaded, so some may be missing. */
  haveFavoritesFailed = false;
  /** Counts how often others have given this member another access level in a solution, another role or a team. */
  accessChanges = 0;
  /** Ids of the most recently opened solutions. */
  recentSolutions: string[] = [];
  /** The same as the platform lists them, also those that are not loaded yet. */
  private recentIds: string[] = [];
  /** Ids of the favourite solutions. */
  favoritesSolutions: string[] = [];
  /** The favourites grouped by type. */
  favoritesSolutionResponse: FavoritesResponseModel[] = [];
  favoriteRecords: RecordModel[] = [];
  /** The labels of favourite reports and records. */
  entities: StarredEntityModel[] = [];
  showAllSolutionsSearch = false;
  showStarredSearch = false;

  /** Changes only with this solution, not with others in the list. */
  currentSolution = computedFn(
    (solutionId: string): SolutionModel => this.solutionsById.get(solutionId) ?? defaultSolution,
  );

  /**
   * With observable.shallow, MobX notices items that are added, removed or replaced, but not a
   * field written inside an item. currentSolution is left out because computedFn already does its
   * own tracking.
   */
  constructor() {
    makeAutoObservable(
      this,
      {
        solutions: observable.shallow,
        recentSolutions: observable.shallow,
        favoritesSolutions: observable.shallow,
        favoritesSolutionResponse: observable.shallow,
        favoriteRecords: observable.shallow,
        entities: observable.shallow,
        currentSolution: false,
      },
      { autoBind: true },
    );
  }

  get solutionsById(): ReadonlyMap<string, SolutionModel> {
    // Reversed, so that the first of several solutions with the same id wins, as with `find`.
    return new Map(this.solutions.toReversed().map((solution) => [solution.id, solution]));
  }

  /**
   * A getter despite its name, so it is read without parentheses. A solution with a delete date
   * counts as hidden too, even if its hidden flag is not set.
   */
  get getHiddenSolutions(): SolutionModel[] {
    return this.solutions.filter((solution) => solution.hidden || Boolean(solution.delete_date));
  }

  get favoritesReportResponse(): FavoritesResponseModel {
    return this.getFavorites(StarredModel.report) ?? DEFAULT_FAVORITES_REPORT_RESPONSE;
  }

  isFavorite(solutionId: string): boolean {
    return this.favoritesSolutions.includes(solutionId);
  }

  /**
   * The solutions must be assigned before the last step, which reads them: ids that came in before
   * their solutions were loaded can only now be matched.
   */
  setSolutions(solutions: SolutionModel[]) {
    this.solutions = solutions;
    this.hasFailedToLoad = false;
    this.setRecentSolutions(this.recentIds);
  }

  setHasFailedToLoad(hasFailed: boolean) {
    this.hasFailedToLoad = hasFailed;
  }

  setAreFavoritesLoading(areLoading: boolean) {
    this.areFavoritesLoading = areLoading;
  }

  setHaveFavoritesFailed(haveFailed: boolean) {
    this.haveFavoritesFailed = haveFailed;
  }

  upsertSolution(solution: SolutionModel) {
    this.solutions = upsertArray(this.solutions, solution, 'id');
  }

  updateSolution<Key extends keyof SolutionModel>(solutionId: string, key: Key, value: SolutionModel[Key]) {
    this.updateSolutionPartially(solutionId, { [key]: value });
  }

  /**
   * Puts a new object at the same index, so observers are notified and the order stays. An unknown
   * id gives index -1, which reads as undefined, and nothing is written. The other solutions keep
   * their references, so observers of currentSolution for those do not run again.
   */
  updateSolutionPartially(solutionId: string, changes: Partial<SolutionModel>) {
    const index = this.solutions.findIndex((solution) => solution.id === solutionId);
    const solution = this.solutions[index];
    if (solution) this.solutions[index] = { ...solution, ...changes };
  }

  countAccessChange() {
    this.accessChanges += 1;
  }

  deleteSolution(solutionId: string) {
    this.solutions = this.solutions.filter((solution) => solution.id !== solutionId);
  }

  /**
   * Keeps the full list of ids next to the derived one, since setSolutions needs it to derive the
   * list again.
   */
  setRecentSolutions(ids: string[]) {
    this.recentIds = ids;
    this.recentSolutions = sortByLastAccess(this.solutions, ids);
  }

  setIsAllSolutionsSearchShow(isShown: boolean) {
    this.showAllSolutionsSearch = isShown;
  }

  setIsStarredSearchShow(isShown: boolean) {
    this.showStarredSearch = isShown;
  }

  /**
   * Derives the flat ids from the solution group alone: a solution group with object_id 's1' and a
   * report group with 'r1' give ['s1'].
   */
  setFavoritesResponse(groups: FavoritesResponseModel[]) {
    this.favoritesSolutionResponse = groups;
    this.haveFavoritesFailed = false;
    this.favoritesSolutions = groups
      .filter((group) => group.model === StarredModel.solution)
      .flatMap((group) => getObjectIds(group.favorites));
  }

  /**
   * Does nothing when the type has no group. Checking this first keeps the flat ids from changing
   * while the groups stay as they were.
   */
  updateFavoritesSolutionsResponse(favorites: FavoriteModel[], model: StarredModel) {
    if (!this.getFavorites(model)) return;
    if (model === StarredModel.solution) this.favoritesSolutions = getObjectIds(favorites);
    this.changeFavorites(model, () => favorites);
  }

  /**
   * Changes only the group, not the flat solution ids. A group whose favorites are undefined stays
   * undefined, whether adding or removing, so an unknown list does not turn into one that looks
   * complete.
   */
  addOrRemoveFavoriteFromSolutionResponse(favorite: FavoriteModel, model: StarredModel, isAdded: boolean) {
    this.changeFavorites(model, (favorites) =>
      isAdded
        ? favorites && [...favorites, favorite]
        : favorites && withoutObjects(favorites, [favorite.object_id]),
    );
  }

  /**
   * Here a group without a list starts from an empty one: adding 's1' to undefined gives a single
   * entry for 's1' that has no pin date. The type still needs a group, or nothing is stored.
   */
  updateFavoritesResponseById(objectId: string, model: StarredModel, isAdded: boolean) {
    this.changeFavorites(model, (favorites = []) =>
      isAdded
        ? [...favorites, { object_id: objectId, pinned_on: null }]
        : withoutObjects(favorites, [objectId]),
    );
  }

  updateFavoritesSolutions(solutionId: string, isAdded: boolean) {
    this.favoritesSolutions = isAdded
      ? [...this.favoritesSolutions, solutionId]
      : this.favoritesSolutions.filter((id) => id !== solutionId);
    // Without this the flat ids and the solution group would disagree about the same favourite.
    this.updateFavoritesResponseById(solutionId, StarredModel.solution, isAdded);
  }

  setFavoritesSolutions(solutionIds: string[]) {
    this.favoritesSolutions = solutionIds;
  }

  removeFavoriteRecordsByIds(recordIds: string[]) {
    this.changeFavorites(
      StarredModel.record,
      (favorites) => favorites && withoutObjects(favorites, recordIds),
    );
  }

  setEntities(entities: StarredEntityModel[]) {
    this.entities = entities;
  }

  addEntity(entity: StarredEntityModel) {
    this.entities.push(entity);
  }

  removeEntity(id: string) {
    this.entities = this.entities.filter((entity) => entity.id !== id);
  }

  setFavoriteRecords(records: RecordModel[]) {
    this.favoriteRecords = records;
  }

  addFavoriteRecord(record: RecordModel) {
    this.favoriteRecords.push(record);
  }

  removeFavoriteRecordById(recordId: string) {
    this.favoriteRecords = this.favoriteRecords.filter((record) => record.id !== recordId);
  }

  /**
   * Passing an empty list of recent ids also empties the remembered ones; otherwise the next
   * setSolutions would match the former workspace's ids again.
   */
  forgetWorkspace() {
    this.solutions = [];
    this.hasFailedToLoad = false;
    this.haveFavoritesFailed = false;
    this.setRecentSolutions([]);
    this.favoritesSolutions = [];
    this.favoritesSolutionResponse = [];
    this.favoriteRecords = [];
    this.entities = [];
  }

  private getFavorites(model: StarredModel): FavoritesResponseModel | undefined {
    return this.favoritesSolutionResponse.find((group) => group.model === model);
  }

  /**
   * The callback gets the group's current list, possibly undefined, and returns the new one. It
   * has to build a new array, as the current one may be held elsewhere.
   */
  private changeFavorites(
    model: StarredModel,
    change: (favorites: FavoriteModel[] | undefined) => FavoriteModel[] | undefined,
  ) {
    const index = this.favoritesSolutionResponse.findIndex((group) => group.model === model);
    const group = this.favoritesSolutionResponse[index];
    // A new group object is assigned because the array is shallow: writing to group.favorites
    // would notify no observer.
    if (group) this.favoritesSolutionResponse[index] = { ...group, favorites: change(group.favorites) };
  }
}

function getObjectIds(favorites: FavoriteModel[] = []): string[] {
  return favorites.map((favorite) => favorite.object_id);
}

/**
 * Drops each favourite whose object is listed, repeated ones included. The Set keeps the cost of a
 * long list of ids low.
 */
function withoutObjects(favorites: FavoriteModel[], objectIds: string[]): FavoriteModel[] {
  const removed = new Set(objectIds);
  return favorites.filter((favorite) => !removed.has(favorite.object_id));
}
