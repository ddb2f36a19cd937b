import type { Field, JsonObject } from '../data/types.ts';
import { mentionedIn } from '../documents/mentionedIn.ts';
import type { StoredDate } from '../records/dateConditions.ts';
import { idList } from '../records/values.ts';
import type { Actor } from '../server/Actor.ts';

/** A place in a record where people are named, and the notification that they get when they are named there newly. */
export interface Naming {
  /** The same before and after a change. */
  place: string;
  people: string[];
  action: string;
  parameters?: JsonObject;
  /** When the work is due that they are given. */
  due?: StoredDate;
}

type Read = (
  actor: Actor,
  value: JsonObject,
  due?: StoredDate,
) => (Omit<Naming, 'place'> & Partial<Naming>)[];

const itemsOf = ({ items }: JsonObject) => (Array.isArray(items) ? items : []) as JsonObject[];
const documentOf = (value: unknown) => (value as { data?: unknown } | null)?.data;

const reads: { [type: string]: Read } = {
  userfield: (_, value, due) => [{ people: idList(value), action: 'record_assignment', due }],
  richtextareafield: (actor, value) => [{ people: mentionedIn(actor, documentOf(value)), action: 'mention' }],
  checklistfield: (actor, value) =>
    itemsOf(value).flatMap(({ id, assignee, content, due_date: date }) => {
      const item = { place: String(id), due: { date } };
      return [
        { ...item, people: idList([assignee]), action: 'checklist_assignment' },
        { ...item, people: mentionedIn(actor, documentOf(content)), action: 'checklist_mention' },
      ];
    }),
  subitemsfield: (actor, value) =>
    itemsOf(value).map((item, field_index) => ({
      place: String(item.id),
      people: Object.values(item).flatMap((column) => mentionedIn(actor, documentOf(column))),
      action: 'subitems_mention',
      parameters: { field_index },
    })),
};

/**
 * Everybody whom the value of a field names: assignees and mentioned people.
 *
 * @param due when the record is due
 */
export function namedPeople(
  actor: Actor,
  { slug, field_type }: Field,
  value: unknown,
  due?: StoredDate,
): Naming[] {
  // Following a record gives nobody work.
  if (slug === 'followed_by' || !value) return [];
  const found = reads[field_type]?.(actor, value as JsonObject, due) ?? [];
  return found.map((naming) => ({
    place: '',
    ...naming,
    parameters: { field_name: slug, ...naming.parameters },
  }));
}
