import type { SpotlightType } from './SpotlightType';

/** What a highlighting rule colours: kept under the record's id followed by the field's slug. */
export interface SpotlightItem {
  type: SpotlightType;
  color: string;
  /** The item's own key. */
  value: string;
  recordId: string;
}

export type SpotlightItems = Record<string, SpotlightItem>;
