/*
 * Describes a highlighting rule: a colour, what it applies to, and the conditions for it.
 */
import type { FilterConditionModel } from './filterTree';
import type { Operator } from './Operator';
import type { SpotlightType } from './SpotlightType';

export interface SpotlightRuleModel {
  type: SpotlightType;
  color: string;
  filter: {
    operator: Operator;
    fields: FilterConditionModel[];
    /**
     * Always null: the conditions form one flat list under a single operator.
     */
    groups: null;
  };
}
