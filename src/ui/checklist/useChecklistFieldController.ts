import { useLayoutEffect, useRef, useState } from 'react';
import { ChecklistService } from '@/api/ChecklistService';
import { withBusy } from '@/stores/withBusy';
import { type ChecklistItem, createNewItem, isEmptyOrSpaces } from '../kavro-doc/useReachTextOps';
import { type ChecklistValue, withItems, withoutEmptyItems } from './ChecklistValue';

type Texts = ReadonlyMap<string, ChecklistItem['content']>;

export type ChecklistController = ReturnType<typeof useChecklistFieldController>;

/**
 * Changes a checklist. The platform converts each text to HTML, which other clients read; until it has, the
 * text is kept here, so that nothing typed is lost when the request fails.
 */
export function useChecklistFieldController(
  value: ChecklistValue,
  onChange: (value: ChecklistValue) => void,
) {
  const [texts, setTexts] = useState<Texts>(new Map());
  const [keys] = useState(() => new Map<string, string>());
  const [completionTimes] = useState(() => new Map(value.items.map((item) => [item.id, item.completed_at])));
  // Responses arrive while other items change: merge each into the latest list, not into a stale one.
  const latest = useRef({ value, texts, requests: new Map<string, Promise<void>>() });
  // A later effect could bring back a list that has changed since.
  useLayoutEffect(() => {
    latest.current.value = value;
  }, [value]);

  const write = (items: readonly ChecklistItem[]) => {
    latest.current.value = withItems(latest.current.value, items);
    onChange(latest.current.value);
  };
  const changeItem = (id: string, changes: Partial<ChecklistItem>) =>
    write(latest.current.value.items.map((item) => (item.id === id ? { ...item, ...changes } : item)));
  const keepText = (id: string, content?: ChecklistItem['content']) => {
    const texts = new Map(latest.current.texts);
    if (content) texts.set(id, content);
    else texts.delete(id);
    latest.current.texts = texts;
    setTexts(latest.current.texts);
  };
  const serialize = async (id: string) => {
    const content = latest.current.texts.get(id);
    if (!content) return;
    const html = await withBusy(() => ChecklistService.editorSerialize(content.data), { checklistItem: id });
    const isOutdated = latest.current.texts.get(id) !== content;
    if (html === undefined || isOutdated) return;
    keepText(id);
    changeItem(id, { content: { data: content.data, html } });
  };
  const startSerializing = (id: string) => {
    const { requests } = latest.current;
    const request = serialize(id).finally(() => {
      if (requests.get(id) === request) requests.delete(id);
    });
    requests.set(id, request);
  };
  /** Adds an empty item, by default at the end. */
  const onItemAdd = (above?: ChecklistItem): ChecklistItem => {
    const { items } = latest.current.value;
    const place = items.findIndex(({ id }) => id === above?.id) + 1 || items.length;
    const added = createNewItem();
    write([...items.slice(0, place), added, ...items.slice(place)]);
    return added;
  };
  /** The React key of an item's row. */
  const keyOf = ({ id }: Pick<ChecklistItem, 'id'>) => keys.get(id) ?? id;
  const onItemDelete = ({ id }: ChecklistItem) => {
    keepText(id);
    write(latest.current.value.items.filter((item) => item.id !== id));
  };

  return {
    /** The items with their unsaved texts. */
    items: value.items.map((item) => ({ ...item, content: texts.get(item.id) ?? item.content })),

    keyOf,
    onItemAdd,
    /**
     * Adds an empty item below one that is being edited, and gives it that one's row: its editor stays open, and no letter
     * is lost while another one loads.
     */
    continueBelow(item: ChecklistItem): ChecklistItem {
      const next = onItemAdd(item);
      keys.set(next.id, keyOf(item)).set(item.id, next.id);
      return next;
    },
    onItemDelete,

    /** Updates an item's text, due date and assignee. */
    onItemChange({ id, content, due_date, assignee }: ChecklistItem) {
      const stored = latest.current.value.items.find((item) => item.id === id);
      if (!stored) return;
      changeItem(id, { due_date, assignee });
      if (content === (latest.current.texts.get(id) ?? stored.content)) return;
      keepText(id, content);
      startSerializing(id);
    },

    /** Checks or unchecks an item; removes an empty one. */
    onCheckboxPress(item: ChecklistItem) {
      if (isEmptyOrSpaces(item)) {
        onItemDelete(item);
        return;
      }
      const completed = !item.completed;
      // An item that was only unchecked by mistake keeps the time of its completion.
      const completedAt = completionTimes.get(item.id) ?? new Date().toISOString();
      changeItem(item.id, { completed, completed_at: completed ? completedAt : null });
    },

    /**
     * Waits until every text has its HTML and returns the value, without empty items; undefined when a conversion failed.
     * One that is running is not tried again: the member would read its alert twice.
     */
    async settle(): Promise<ChecklistValue | undefined> {
      const { current } = latest;
      await Promise.all([...current.texts.keys()].map((id) => current.requests.get(id) ?? serialize(id)));
      if (current.texts.size > 0) return undefined;
      if (current.value.items.some(isEmptyOrSpaces)) write(withoutEmptyItems(current.value).items);
      return current.value;
    },
  };
}
