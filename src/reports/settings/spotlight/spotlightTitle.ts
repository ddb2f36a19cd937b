/*
 * Turns a highlighting rule into one readable sentence. `spotlightTitle` looks up the field of
 * each condition, has `describe` word those that are finished, and joins the parts with the rule's
 * operator. The fields come from the store on each call, so a renamed field shows its new label.
 */
import { Config } from '@/fields/Config';
import { plainText } from '@/fields/readValue';
import type { FieldModel } from '@/model/fields/FieldModel';
import type { FilterConditionModel } from '@/model/reports/filterTree';
import { Operator } from '@/model/reports/Operator';
import type { SpotlightRuleModel } from '@/model/reports/SpotlightRuleModel';
import { checkFilterFieldValue, isUnfinished } from '@/report-engine/filterConditions';
import type { Stores } from '@/stores/stores';
import { filterMap } from '@/utils/lists';
import { getComparisonLabel } from '../filter/comparisonNames';

interface Context {
  applicationId: string;
  stores: Stores;
  t: (key: string) => string;
}

function describe(
  condition: FilterConditionModel,
  field: FieldModel,
  { applicationId, stores }: Context,
): string {
  const { comparison, value } = condition;
  const name = getComparisonLabel(field, comparison, stores.fieldsRegistryStore.fieldsRegistry);
  // Without a value to show, the label and the comparison are the whole text.
  if (!checkFilterFieldValue(condition)) return `${field.label} ${name}`;
  const config = Config(field.field_type);
  const text = config.spotlightValue
    ? config.spotlightValue(field, value, stores, applicationId)
    : plainText(value);
  // An empty text would leave a space at the end: "Status is " becomes "Status is".
  return `${field.label} ${name} ${text}`.trim();
}

/** Describes a highlighting rule: "Where Status is Done and Priority is High". Leaves out unfinished conditions. */
export function spotlightTitle({ filter }: SpotlightRuleModel, context: Context): string {
  const { applicationId, stores, t } = context;
  const fields = stores.applicationListStore.filterFieldsBySlug(applicationId);
  const texts = filterMap(filter.fields, (condition) => {
    const field = fields[condition.field];
    // A condition whose field no longer exists is left out too, as there is no label for it.
    return field && !isUnfinished(condition, field) ? describe(condition, field, context) : undefined;
  });
  // With nothing left to describe, the title invites to define the rule instead of ending after
  // "Where".
  if (texts.length === 0) return t('spotlight.define-spotlight');
  const joint = t(filter.operator === Operator.Or ? 'spotlight.or' : 'spotlight.and');
  return `${t('spotlight.where')} ${texts.join(` ${joint} `)}`;
}
