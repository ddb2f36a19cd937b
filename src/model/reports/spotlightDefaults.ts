/*
 * Builds the highlighting rule that a member starts from, with a default type and color and
 * conditions that must all match.
 */
import { deepFreeze } from '@/utils/deepFreeze';
import { Colors } from '../colors/Colors';
import { FieldType } from '../fields/FieldType';
import { Comparisons } from './Comparisons';
import type { FilterConditionModel } from './filterTree';
import { Operator } from './Operator';
import type { SpotlightRuleModel } from './SpotlightRuleModel';
import { SpotlightType } from './SpotlightType';

/** The initial condition of a new highlighting rule. */
export const titleField: FilterConditionModel = deepFreeze({
  field: 'title',
  field_type: FieldType.textfield,
  value: '',
  comparison: Comparisons.is,
});

/**
 * The default condition is frozen and shared, so each rule gets a copy. An empty list is kept as
 * given; only a missing one is replaced.
 */
export function spotlightDefaultItem(conditions?: FilterConditionModel[]): SpotlightRuleModel {
  return {
    type: SpotlightType.record,
    color: Colors.dBlue,
    filter: { fields: conditions ?? [{ ...titleField }], groups: null, operator: Operator.And },
  };
}
