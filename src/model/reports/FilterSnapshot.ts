import { deepFreeze } from '@/utils/deepFreeze';
import { Operator } from './Operator';
import type { FieldsWindow, FilterWindow, SortWindow } from './ReportModel';

/** A report's filter, fields and sort before its settings were changed. */
export interface FilterSnapshot {
  previousFilterWindow: FilterWindow;
  previousFieldsWindow: FieldsWindow;
  previousSortWindow: SortWindow;
  /** The slugs of the fields by which it groups, colours and places its records. */
  previousArrangingFields: string[];
}

export const defaultFilterSnapshot: FilterSnapshot = deepFreeze<FilterSnapshot>({
  previousFilterWindow: { opened: false, new_filters: { operator: Operator.And, conditions: [] } },
  previousFieldsWindow: { visibleFields: ['title'] },
  previousSortWindow: {
    sort: [],
    customSortApplied: true,
    customSortEnabled: true,
    customSortIds: [],
  },
  previousArrangingFields: [],
});
