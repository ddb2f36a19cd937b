import type { Field, JsonObject } from '../data/types.ts';
import { isComputed } from '../records/computedValues.ts';
import { storedValue } from '../records/storedValue.ts';
import { choicesOf } from './choicesOf.ts';
import { convertValue } from './convertValue.ts';
import { withoutChoices } from './fieldInSettings.ts';

export type ValueChange = (value: unknown) => unknown;

/**
 * What happens to the values of a field that gets other settings or another type; undefined when they stay as they are.
 * The app tells the member the same before the field is saved: see its `findLosses`.
 */
export function changeOfValues(
  from: Field,
  to: Field,
  timeZone: string,
  locale: string,
): ValueChange | undefined {
  if (isComputed(to.field_type)) return undefined;
  if (from.field_type !== to.field_type) return (value) => convertValue(from, to, value, timeZone, locale);
  if (to.field_type === 'subitemsfield') {
    const change = changeOfItems(to, (column) =>
      changeOfValues(formerOf(column, from), column, timeZone, locale),
    );
    // The items have no numbers yet when the column is new.
    const isNumbered = columnsOf(to).some((column) => column.field_type === 'autonumberfield');
    return isNumbered ? (value) => storedValue(to, change ? change(value) : value) : change;
  }
  const drop = dropRemovedChoices(from, to);
  if (drop) return drop;
  const isLimited = from.params.entries_allowed !== 'single' && to.params.entries_allowed === 'single';
  return isLimited ? (value) => (Array.isArray(value) ? value.slice(0, 1) : value) : undefined;
}

/** The choices that a field has lost. One that has no choices any more, because it has another type, has lost none. */
export function removedChoices(from: Field, to: Field): ReadonlySet<unknown> {
  const kept = new Set(choicesOf(to.params).map(({ value }) => value));
  const held = from.field_type === to.field_type || kept.size > 0 ? choicesOf(from.params) : [];
  return new Set(held.map(({ value }) => value).filter((value) => !kept.has(value)));
}

/** The changed field without its lost choices where its own settings name them: default values, filters of sub-items. */
export function withoutRemovedChoices(from: Field, to: Field): Field {
  const { default_value: value } = to.params;
  const drop = dropRemovedChoices(from, to);
  if (drop && value) return { ...to, params: { ...to.params, default_value: drop(value) } };
  if (to.field_type !== 'subitemsfield' || from.field_type !== to.field_type) return to;
  const columns = columnsOf(to);
  const structure = columns.map((column) => withoutRemovedChoices(formerOf(column, from), column));
  const field_views = columns.reduce(
    (views, column) => withoutChoices(views, column.slug, removedChoices(formerOf(column, from), column)),
    to.params.field_views,
  );
  return { ...to, params: { ...to.params, structure, field_views } };
}

/** Undefined when the values of the field cannot have a removed choice. */
function dropRemovedChoices(from: Field, to: Field): ValueChange | undefined {
  const drop = dropChoices[to.field_type];
  const removed = removedChoices(from, to);
  return drop && removed.size > 0 ? (value) => drop(value, removed, to) : undefined;
}

type DropChoices = (value: unknown, removed: ReadonlySet<unknown>, field: Field) => unknown;

const dropChoices: { [type: string]: DropChoices | undefined } = {
  singleselectfield: (value, removed) => (removed.has(value) ? null : value),
  multipleselectfield: (value, removed) =>
    Array.isArray(value) ? value.filter((choice) => !removed.has(choice)) : value,
  statusfield: (value, removed) => (removed.has((value as JsonObject | null)?.value) ? null : value),
  fullnamefield(value, removed, field) {
    const name = value as JsonObject | null;
    return removed.has(name?.title) ? storedValue(field, { ...name, title: '' }) : value;
  },
};

/** The columns of a sub-items field, which are fields too. */
export const columnsOf = ({ params }: Field) => (params.structure ?? []) as Field[];

/** A column of a sub-items field as it was before the field was changed; a new one as it is. */
function formerOf(column: Field, from: Field) {
  return columnsOf(from).find(({ slug }) => slug === column.slug) ?? column;
}

/** Changes the values in the columns of a sub-items field; undefined when all stay as they are. */
export function changeOfItems(
  field: Field,
  changeFor: (column: Field) => ValueChange | undefined,
): ValueChange | undefined {
  const changes = columnsOf(field).flatMap((column) => {
    const change = changeFor(column);
    return change ? [[column.slug, change] as const] : [];
  });
  if (changes.length === 0) return undefined;
  return (value) => {
    const { items } = (value ?? {}) as { items?: JsonObject[] };
    if (!Array.isArray(items)) return value;
    const changed = items.map((item) => {
      const held = changes.filter(([slug]) => slug in item);
      return { ...item, ...Object.fromEntries(held.map(([slug, change]) => [slug, change(item[slug])])) };
    });
    return { ...(value as object), items: changed };
  };
}
