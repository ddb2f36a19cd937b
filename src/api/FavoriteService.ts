/*
 * Loads the member's favourites and changes them by starring or pinning. Groups of favourites are
 * validated with `favoriteValidations`, and the entities behind them are repaired, with their
 * records read separately by `readRecords`. The changes go through `sendRepeatable`.
 */
import * as v from 'valibot';
import { StarredModel } from '@/model/solutions/StarredModel';
import { DataValidationScope } from '@/platform/DataValidationScope';
import { api, type AlertOption } from './api';
import { Endpoint } from './Endpoint';
import { createValidations } from './payloadValidation';
import { readRecords } from './readRecords';
import { sendRepeatable } from './recoveries';
import { createRepairs, Id, Label, MaybeText, validItems } from './repairs';
import { requestSignal } from './requestSignal';

/**
 * `pinned_on` must be present, though it may be null; `order` may also be missing.
 */
const FavoriteItem = v.looseObject({
  object_id: v.string(),
  pinned_on: v.nullable(v.string()),
  order: v.nullish(v.number()),
});

/**
 * `favorites` may be missing, but a single malformed item makes the whole group invalid, as
 * `v.array` does not skip items.
 */
const FavoriteGroup = v.looseObject({
  model: v.enum(StarredModel),
  id: v.string(),
  favorites: v.optional(v.array(FavoriteItem)),
});

/**
 * Records stay `unknown` here because `getEntities` passes them to `readRecords`.
 */
const FavoriteEntities = v.looseObject({
  record_list: v.array(v.unknown()),
  report_list: validItems(
    v.looseObject({
      id: Id,
      solution: Id,
      label: Label,
      application: MaybeText,
      mode: MaybeText,
      view_mode: MaybeText,
    }),
  ),
});

/** For pushed changes. */
export const favoriteItemValidations = createValidations(FavoriteItem, DataValidationScope.Favorite);
const favoriteValidations = createValidations(FavoriteGroup, DataValidationScope.Favorite);
const entitiesRepairs = createRepairs<v.InferOutput<typeof FavoriteEntities>>(
  FavoriteEntities,
  DataValidationScope.Favorite,
);

/**
 * `as const` keeps the literal values, so `FavoriteAction` is `0 | 1` and not any number.
 */
const Action = { add: 0, remove: 1 } as const;
export type FavoriteAction = (typeof Action)[keyof typeof Action];

export interface FavoriteChange {
  model: StarredModel;
  object_id: string;
  order?: number;
}

/** The member's starred and pinned items. */
export class FavoriteService {
  static readonly Action = Action;

  static async get(options?: AlertOption) {
    const { data } = await api.get(Endpoint.FAVORITES, { signal: requestSignal.current, ...options });
    return favoriteValidations.modelArray(data).right;
  }

  /** The records, reports and solutions that are favourites. */
  static async getEntities() {
    const entities = entitiesRepairs.item((await api.get(Endpoint.ENTITIES)).data);
    // Null means that the answer could not be read as entities, which differs from empty lists.
    return entities ? { ...entities, record_list: readRecords(entities.record_list) } : null;
  }

  static async addOrRemoveFavorite(change: FavoriteChange, action: FavoriteAction) {
    // The action only selects the URL; the body is the same for both.
    const url = action === Action.add ? Endpoint.FAVORITES_ADD : Endpoint.FAVORITES_REMOVE;
    await sendRepeatable((alerts) => api.post(url, change, alerts));
  }

  /** Pins an item, or unpins it when it is pinned. */
  static async pin(item: { id: string; model: StarredModel; isPinned?: boolean }) {
    const body = { object_id: item.id, model: item.model };
    // `isPinned` is the state before the call: true unpins, while false or undefined pins. With
    // separate URLs instead of a toggle, a repeated request does not reverse the first.
    const url = item.isPinned ? Endpoint.UNPIN : Endpoint.PIN;
    return favoriteValidations.single((await sendRepeatable((alerts) => api.post(url, body, alerts))).data);
  }
}
