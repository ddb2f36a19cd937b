import { extractParentSlug } from '../fields/fieldAddress';
import { checkIsGroupedCondition, type FilterItemModel } from './filterTree';
import type { ReportModel } from './ReportModel';

type IsKept = (condition: { field: string }) => boolean;

/** Removes conditions, also from groups. A group that is empty then stays. */
export function pruneConditions(items: readonly FilterItemModel[], isKept: IsKept): FilterItemModel[] {
  return items
    .filter((item) => checkIsGroupedCondition(item) || isKept(item))
    .map((item) =>
      checkIsGroupedCondition(item)
        ? { ...item, conditions: pruneConditions(item.conditions, isKept) }
        : item,
    );
}

/**
 * A copy of the report with only the given fields visible. Filter conditions and highlighting rules on a field that is
 * no longer visible are removed, and so are those on its parts, unless the part itself is visible. Conditions on
 * fields that were never visible stay.
 *
 * @param deletedSlug a field that no longer exists, whether it was visible or not
 */
export function removeFieldSlugFromReport(
  visibleFields: string[],
  report: ReportModel,
  deletedSlug?: string,
): ReportModel {
  const { fieldsWindow, filterWindow, spotlightWindow } = report.state;
  const shown = new Set(visibleFields);
  const removed = new Set(fieldsWindow?.visibleFields?.filter((slug) => !shown.has(slug)));
  if (deletedSlug) removed.add(deletedSlug);
  const isKept: IsKept = ({ field }) =>
    shown.has(field) || !(removed.has(field) || removed.has(extractParentSlug(field)));

  const state = { ...report.state, fieldsWindow: { ...fieldsWindow, visibleFields } };
  if (filterWindow?.new_filters?.conditions) {
    const { new_filters } = filterWindow;
    state.filterWindow = {
      ...filterWindow,
      new_filters: { ...new_filters, conditions: pruneConditions(new_filters.conditions, isKept) },
    };
  }
  if (spotlightWindow?.spotlights) {
    const spotlights = spotlightWindow.spotlights
      .map((rule) => ({ ...rule, filter: { ...rule.filter, fields: rule.filter.fields.filter(isKept) } }))
      .filter((rule) => rule.filter.fields.length > 0);
    state.spotlightWindow = { ...spotlightWindow, spotlights };
  }
  return { ...report, state };
}

/** Unsets the map's location field if it is the removed one. */
export function cleanUpBeforeRemove(report: ReportModel, slug: string): ReportModel {
  if (!slug || report.state.locationByWindow?.selectedFieldSlug !== slug) return report;
  return { ...report, state: { ...report.state, locationByWindow: { selectedFieldSlug: undefined } } };
}

/** A copy of the report without the deleted field, its parts, and what refers to them. */
export function removeDeletedField(report: ReportModel, slug: string): ReportModel {
  const visibleFields = report.state.fieldsWindow?.visibleFields ?? [];
  const isOther = (address: string) => extractParentSlug(address) !== slug;
  const cleaned = removeFieldSlugFromReport(visibleFields.filter(isOther), report, slug);
  const state = { ...cleaned.state };
  const { sortWindow, groupbyWindow } = state;
  if (sortWindow?.sort) {
    state.sortWindow = { ...sortWindow, sort: sortWindow.sort.filter(({ field }) => isOther(field)) };
  }
  if (groupbyWindow?.group) {
    const group = groupbyWindow.group.filter(({ field }) => isOther(field));
    state.groupbyWindow = { ...groupbyWindow, group };
  }
  return cleanUpBeforeRemove({ ...cleaned, state }, slug);
}
