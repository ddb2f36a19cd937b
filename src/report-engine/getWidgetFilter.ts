import type { FilterGroupModel } from '@/model/reports/filterTree';
import { readWidgetFilter, type WidgetFilter } from '@/model/reports/widgetFilter';
import type { SolutionIdContextValue } from '@/stores/SolutionIdContext';

const filters = new WeakMap<WidgetFilter, FilterGroupModel>();

/**
 * The filter that filter widgets give a list. It is not part of the report's own filter, which administrators save for
 * everybody. A drill-in's report already contains it.
 */
export function getWidgetFilter({
  mode,
  widgetParams,
}: Pick<SolutionIdContextValue, 'mode' | 'widgetParams'>): FilterGroupModel | undefined {
  const filter = widgetParams?.filter as WidgetFilter | null | undefined;
  if (mode !== 'module' || !filter) return undefined;
  // The same object for the same filter, because the steps of the pipeline compare by identity.
  const known = filters.get(filter) ?? readWidgetFilter(filter);
  filters.set(filter, known);
  return known.conditions.length > 0 ? known : undefined;
}
