import { withKnownChoices } from '@/fields/choices';
import { extractParentSlug } from '@/model/fields/fieldAddress';
import { checkIsGroupedCondition, type FilterItemModel } from '@/model/reports/filterTree';
import { pruneConditions } from '@/model/reports/removeFieldSlugFromReport';
import { getStores } from '@/stores/getStores';

// Shared by the editors of sort, filter and group.

/** The maximum number of sort rules in a report. */
export const MAX_SORT_LENGTH = 3;
/** The maximum number of filter conditions in a report. */
export const MAX_FILTERS_LENGTH = 50;
export const ICON_SIZE = 18;

/**
 * Whether a table has the field, or for a part the compound field. "Done" leaves out what others have deleted while an
 * editor was open.
 */
export function hasField(applicationId: string, slug: string): boolean {
  return getStores().applicationListStore.getField(applicationId, extractParentSlug(slug)) !== undefined;
}

/** The conditions of an editor without what others have deleted while it was open: fields and choices. */
export function keepKnownConditions<Item extends FilterItemModel>(
  applicationId: string,
  conditions: readonly Item[],
): Item[] {
  const { applicationListStore } = getStores();
  const keep = (item: FilterItemModel): FilterItemModel =>
    checkIsGroupedCondition(item)
      ? { ...item, conditions: item.conditions.map(keep) }
      : withKnownChoices(item, applicationListStore.getField(applicationId, item.field));
  const kept = pruneConditions(conditions, ({ field }) => hasField(applicationId, field));
  return kept.map(keep) as Item[];
}

/** The rules whose field still exists. */
export function availableViewControls<Rule extends { readonly field?: string }>(
  applicationId: string,
  rules: readonly Rule[],
): Rule[] {
  const fields = getStores().applicationListStore.fieldBySlug(applicationId);
  return rules.filter(({ field }) => field !== undefined && Object.hasOwn(fields, field));
}
