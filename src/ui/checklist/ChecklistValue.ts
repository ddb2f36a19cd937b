import { getDateWithoutTime } from '@/fields/dates/timeZone';
import { type ChecklistItem, isEmptyOrSpaces } from '../kavro-doc/useReachTextOps';

/** The value of a checklist field. Sorting, grouping and filters use the two counts. */
export interface ChecklistValue {
  items: readonly ChecklistItem[];
  total_items: number;
  completed_items: number;
}

export const emptyChecklist: ChecklistValue = Object.freeze({
  items: [],
  total_items: 0,
  completed_items: 0,
});

export function withItems(value: ChecklistValue, items: readonly ChecklistItem[]): ChecklistValue {
  return {
    ...value,
    items: items.map((item) => ({
      ...item,
      due_date: item.due_date ? getDateWithoutTime(item.due_date as string) : null,
    })),
    total_items: items.length,
    completed_items: items.filter(({ completed }) => completed).length,
  };
}

export function withoutEmptyItems(value: ChecklistValue): ChecklistValue {
  return withItems(
    value,
    value.items.filter((item) => !isEmptyOrSpaces(item)),
  );
}
