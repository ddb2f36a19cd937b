import { isArrayOfStrings, upsertArray } from '@/utils/lists';
import type { FilterConditionModel } from './filterTree';
import { Operator } from './Operator';
import { readFilterItems, readWidgetFilter, type WidgetFilter } from './widgetFilter';
import type { WidgetModel } from './WidgetModel';
import { WIDGET_TYPE } from './WidgetTypes';

type Filter = WidgetFilter | null | undefined;

/** What a member has chosen in a filter widget. */
export interface FilterWidgetChoice {
  /** After Clear, the conditions that the widget starts with no longer apply. */
  isCleared: boolean;
  /** At most one per field. */
  conditions: FilterConditionModel[];
}

/** The filter of a filter widget: the one that it starts with, changed by what a member has chosen. */
function getFilter({ params }: WidgetModel, choice: FilterWidgetChoice | undefined): Filter {
  const start = params.filter_group as Filter;
  if (!choice) return start;
  const { isCleared, conditions } = choice;
  if (isCleared && conditions.length === 0) return null;
  // The author's conditions may be in either list.
  const { fields, ...others } = start ?? {};
  const kept = isCleared ? [] : [...readFilterItems(fields), ...readFilterItems(others.conditions)];
  const merged = conditions.reduce(
    (all, condition) => upsertArray(all, condition, 'field'),
    kept as FilterConditionModel[],
  );
  return { ...others, conditions: merged };
}

function joinGroups(filters: Filter[]): Filter {
  const groups = filters.filter((filter) => readWidgetFilter(filter).conditions.length > 0);
  if (groups.length < 2) return groups[0] ?? filters[0];
  return {
    operator: Operator.And,
    conditions: groups.map((group) => ({ is_group: true, ...readWidgetFilter(group) })),
  };
}

/** The filter of each widget that is connected to filter widgets, by its id. */
export function getConnectedFilters(
  widgets: readonly WidgetModel[],
  choices: ReadonlyMap<string, FilterWidgetChoice>,
): Map<string, Filter> {
  const filters = new Map<string, Filter[]>();
  for (const widget of widgets) {
    const connected = widget.params.connected_widgets;
    if (widget.widget_type !== WIDGET_TYPE.filterWidget || !isArrayOfStrings(connected)) continue;
    const filter = getFilter(widget, choices.get(widget.id));
    for (const id of new Set(connected)) filters.set(id, [...(filters.get(id) ?? []), filter]);
  }
  return new Map([...filters].map(([id, all]) => [id, joinGroups(all)]));
}
