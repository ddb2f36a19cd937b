import type { StarredModel } from './StarredModel';

export interface FavoriteModel {
  object_id: string;
  pinned_on: string | null;
  order?: number | null;
}

/** The favourites of one type. */
export interface FavoritesResponseModel {
  id: string;
  model: StarredModel;
  favorites?: FavoriteModel[];
}

/** The label of a starred report or record. */
export interface StarredEntityModel {
  id: string;
  solution: string;
  label: string;
  /** A report's view mode. */
  mode?: string;
  application?: string;
}
