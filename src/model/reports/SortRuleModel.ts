import type { SortDirection } from './SortDirection';

export interface SortRuleModel {
  field: string;
  direction: SortDirection;
  /** Only set while the rule is edited; never stored. */
  id?: string;
}
