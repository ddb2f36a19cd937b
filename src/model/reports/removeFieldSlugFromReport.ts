import { checkIsGroupedCondition, type FilterItemModel } from './filterTree';
import type { ReportModel } from './ReportModel';

function prune(items: FilterItemModel[], slugs: ReadonlySet<string>): FilterItemModel[] {
  return items
    .filter((item) => checkIsGroupedCondition(item) || slugs.has(item.field))
    .map((item) =>
      checkIsGroupedCondition(item) ? { ...item, conditions: prune(item.conditions, slugs) } : item,
    );
}

/**
 * A copy of the report with only the given fields visible. Filters and highlighting rules may only use visible
 * fields, so those of other fields are removed.
 */
export function removeFieldSlugFromReport(visibleFields: string[], report: ReportModel): ReportModel {
  const slugs = new Set(visibleFields);
  const { fieldsWindow, filterWindow, spotlightWindow } = report.state;
  const state = { ...report.state, fieldsWindow: { ...fieldsWindow, visibleFields } };
  if (filterWindow?.new_filters?.conditions) {
    const { new_filters } = filterWindow;
    state.filterWindow = {
      ...filterWindow,
      new_filters: { ...new_filters, conditions: prune(new_filters.conditions, slugs) },
    };
  }
  if (spotlightWindow?.spotlights) {
    const spotlights = spotlightWindow.spotlights
      .map((rule) => {
        const fields = rule.filter.fields.filter(({ field }) => slugs.has(field));
        return { ...rule, filter: { ...rule.filter, fields } };
      })
      .filter((rule) => rule.filter.fields.length > 0);
    state.spotlightWindow = { ...spotlightWindow, spotlights };
  }
  return { ...report, state };
}
