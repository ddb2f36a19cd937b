import { getDateWithoutTime } from '@/fields/dates/timeZone';
import { memberOf, objectsIn, textMember } from '@/fields/readValue';
import type { KavroDocNode } from '@/model/fields/KavroDocValue';
import { exportHtml } from '../kavro-doc/exportHtml';
import { importText } from '../kavro-doc/importText';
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

function readItem(item: Readonly<Record<string, unknown>>, index: number): ChecklistItem {
  const content = memberOf(item, 'content');
  const [stored, html] = [memberOf(content, 'data'), textMember(content, 'html')];
  const isDocument = Array.isArray(memberOf(stored, 'content'));
  const data = isDocument ? (stored as KavroDocNode) : importText(html);
  return {
    ...item,
    id: textMember(item, 'id') || `item ${index}`,
    content: { ...(content as ChecklistItem['content']), data, html: html || exportHtml(data) },
    completed: item.completed === true,
    assignee: textMember(item, 'assignee') || null,
    due_date: textMember(item, 'due_date') || null,
    completed_at: textMember(item, 'completed_at') || null,
  };
}

/** The checklist in a value. An item without one of the two forms of its text gets it from the other. */
export function readChecklist(value: unknown): ChecklistValue {
  const [total, completed] = ['total_items', 'completed_items'].map((name) =>
    Number(textMember(value, name)),
  );
  return {
    ...(value as ChecklistValue | null),
    items: objectsIn(memberOf(value, 'items')).map(readItem),
    total_items: total || 0,
    completed_items: completed || 0,
  };
}

export function withItems(value: ChecklistValue, items: readonly ChecklistItem[]): ChecklistValue {
  return {
    ...value,
    items: items.map(({ due_date: due, ...item }) => ({
      ...item,
      // What is no date here stays as it was stored.
      due_date: due ? getDateWithoutTime(due as string) || due : null,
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
