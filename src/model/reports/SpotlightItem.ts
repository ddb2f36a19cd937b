import type { SpotlightType } from './SpotlightType';

/** The highlight colour of a cell or row; items are keyed by the record's id followed by the field's slug. */
export interface SpotlightItem {
  type: SpotlightType;
  color: string;
  /** The item's own key. */
  value: string;
  recordId: string;
}

export type SpotlightItems = Record<string, SpotlightItem>;
