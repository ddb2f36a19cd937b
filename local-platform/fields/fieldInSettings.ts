import { publishApplicationChange } from '../applications/publishApplication.ts';
import type { PlatformData } from '../data/PlatformData.ts';
import type { Application, Field, JsonObject } from '../data/types.ts';
import { isEmptyValue } from '../records/validation.ts';
import { isSame } from '../records/values.ts';
import { publishReportChange } from '../reports/publishReport.ts';
import type { Actor } from '../server/Actor.ts';
import { convertValue } from './convertValue.ts';
import { fieldsWhere, type FieldPlace } from './fieldsWhere.ts';
import { readersOf } from './readingFields.ts';
import { fieldTypes } from './registry.ts';
import { resultField } from './resultField.ts';
import { storeFields } from './storeFields.ts';

// Views, widgets, forms and links have settings that name fields and choices. Those of a deleted field or a removed
// choice would go on filtering records, while the app has nothing to show for them.

/** Maps a value and everything in it, from the outside to the inside. */
function mapDeep<Value>(value: Value, change: (item: unknown, key: string) => unknown, key = ''): Value {
  const changed = change(value, key);
  if (Array.isArray(changed)) return changed.map((item: unknown) => mapDeep(item, change)) as Value;
  if (typeof changed !== 'object' || changed === null) return changed as Value;
  const entries = Object.entries(changed).map(([name, part]) => [name, mapDeep(part, change, name)]);
  return Object.fromEntries(entries) as Value;
}

/** Changes the conditions on a field. Without a value, a condition is out of force. */
function mapConditions<Value>(
  settings: Value,
  slug: string,
  change: (value: unknown, comparison: string) => { value?: unknown; comparison?: string },
): Value {
  return mapDeep(settings, (item) => {
    const { field, comparison, value } = (item ?? {}) as JsonObject;
    if (field !== slug || !comparison) return item;
    return { ...(item as object), ...change(value, String(comparison)) };
  });
}

/** Removes choices from the conditions on a field. */
export function withoutChoices<Value>(
  settings: Value,
  slug: string,
  removed: Pick<ReadonlySet<unknown>, 'has'>,
): Value {
  return mapConditions(settings, slug, (value) => {
    const kept = Array.isArray(value) ? value.filter((choice) => !removed.has(choice)) : value;
    return { value: removed.has(kept) ? null : kept };
  });
}

const typesWithChoices = ['statusfield', 'singleselectfield', 'multipleselectfield'];

/**
 * New settings of a view or widget without the choices that others have removed while they were edited, and without
 * deleted records, which their editor does not show. The members' own table also holds words that are no choices, such as
 * hobbies.
 */
export function withKnownChoices<Value>(
  { records }: PlatformData,
  settings: Value,
  application: Application | undefined,
): Value {
  if (!application || application.system) return settings;
  const isDeleted = (id: unknown) => typeof id === 'string' && Boolean(records.get(id)?.deleted_date.date);
  return application.structure.reduce((held, { slug, field_type, params }) => {
    if (field_type === 'linkedrecordfield') return withoutChoices(held, slug, { has: isDeleted });
    if (!typesWithChoices.includes(field_type) || !Array.isArray(params.choices)) return held;
    const known = new Set<unknown>(params.choices.map((choice: { value?: unknown }) => choice.value));
    return withoutChoices(held, slug, { has: (id) => typeof id === 'string' && id !== '' && !known.has(id) });
  }, settings);
}

const listsOfFields = [
  'visibleFields',
  'visible_fields',
  'sort',
  'sort_data',
  'group',
  'fields',
  'conditions',
];
const fieldsInUse = ['columnFieldSlug', 'swimlaneFieldSlug', 'selectedFieldSlug', 'coverWindow'];

/**
 * Removes a field from lists and conditions, and highlighting rules that were only about it.
 *
 * @param isGone gets a slug, or an address like "place.city", which names a part of a field
 */
function withoutField<Value>(settings: Value, isGone: (address: string) => boolean): Value {
  const names = (item: unknown) => {
    const { field, slug } = (item ?? {}) as JsonObject;
    return isGone(String(typeof item === 'string' ? item : (field ?? slug)));
  };
  return mapDeep(settings, (item, key) => {
    if (fieldsInUse.includes(key)) return names(item) ? null : item;
    if (!Array.isArray(item)) return item;
    if (listsOfFields.includes(key)) {
      const left = item.filter((entry) => !names(entry));
      // Without any field, the cards of a view would be blank.
      return key === 'visibleFields' && item.length > 0 && left.length === 0 ? ['title'] : left;
    }
    if (key !== 'spotlights') return item;
    // A view of any member can hold anything, and must not keep others from deleting fields.
    return item.filter((rule: { filter?: { fields?: unknown } } | null) => {
      const fields = rule?.filter?.fields;
      return !Array.isArray(fields) || !fields.every(names);
    });
  });
}

/** Changes the settings of everything that shows, filters or links to the records of a table. */
function changeSettings(actor: Actor, { id }: Application, change: <Value>(settings: Value) => Value) {
  const { data } = actor;
  for (const { id: report, state } of data.reports.group(id)) {
    const changed = change(state);
    if (isSame(changed, state)) continue;
    publishReportChange(actor, data.reports.update(report, { state: changed }), { state: changed });
  }
  for (const { id: widget, params } of data.widgets.filter((item) => item.params.application === id)) {
    const changed = change(params);
    if (!isSame(changed, params)) data.widgets.update(widget, { params: changed });
  }
  const table = data.applications.get(id);
  const structure_layout = change(table?.structure_layout);
  if (structure_layout && !isSame(structure_layout, table?.structure_layout)) {
    publishApplicationChange(actor, data.applications.update(id, { structure_layout }), { structure_layout });
  }
  const links = fieldsWhere(actor, ({ params }) => params.linked_application === id);
  for (const { table: other, field } of links) {
    const changed = change(field.params);
    if (!isSame(changed, field.params)) storeFields(actor, other, [{ ...field, params: changed }]);
  }
}

/** A field, and the lookups that show it: conditions on them name its choices too. */
function shownPlaces(actor: Actor, place: FieldPlace): FieldPlace[] {
  const readers = readersOf(actor, place.table, place.field.slug);
  return [place, ...readers.filter(({ field }) => field.field_type === 'lookupfield')];
}

/** Call this when a field has lost choices: they are removed from the conditions on it. */
export function forgetChoices(actor: Actor, place: FieldPlace, removed: ReadonlySet<unknown>) {
  for (const { table, field } of shownPlaces(actor, place))
    changeSettings(actor, table, (settings) => withoutChoices(settings, field.slug, removed));
}

/** Call this when a field has been deleted. */
export function forgetField(actor: Actor, place: FieldPlace) {
  const isGone = (address: string) => address.split('.')[0] === place.field.slug;
  changeSettings(actor, place.table, (settings) => withoutField(settings, isGone));
  // A lookup of it stays, but has no values that could match.
  for (const { table, field } of shownPlaces(actor, place))
    changeSettings(actor, table, (settings) => mapConditions(settings, field.slug, () => ({ value: null })));
}

/** What the comparisons of a field with choices are called once it has another type. */
const sameComparisons: { [kind: string]: { [comparison: string]: string } } = {
  list: { is: 'has_any_of', is_any_of: 'has_any_of', is_not: 'has_none_of', is_none_of: 'has_none_of' },
  choice: {
    has_any_of: 'is_any_of',
    has_all_of: 'is_any_of',
    is_exactly: 'is_any_of',
    has_none_of: 'is_none_of',
  },
  text: {
    is_any_of: 'is',
    is_none_of: 'is_not',
    has_any_of: 'contains',
    has_all_of: 'contains',
    is_exactly: 'is',
    has_none_of: 'not_contains',
  },
};

/** How the values of a type are compared. Those of a status are choices too. */
function comparedAs({ field_type: type }: Field) {
  const kind = fieldTypes[type]?.kind;
  // Members, linked records and times of day have the comparisons of others, but not their values.
  if (kind === 'people' || type === 'timefield') return type;
  return kind === 'status' ? 'choice' : kind;
}

/**
 * Call this when a field has another type, or a lookup shows another field: a comparison that this does not know would let
 * all records through, and a value or a part of the former type would let none.
 */
export function adaptConditions(actor: Actor, place: FieldPlace, former: Field) {
  const current = resultField(place.field);
  if (former.field_type === current.field_type) return;
  const [before = '', kind = ''] = [comparedAs(former), comparedAs(current)];
  const hadChoices = before === 'choice' || before === 'list';
  // Choices keep their ids, or become texts. A lookup shows other texts.
  const names =
    hadChoices && (kind !== 'text' || current === place.field) ? sameComparisons[kind] : undefined;
  const adapt = (value: unknown, comparison: string) => {
    if (!names) return { value: null };
    const name = names[comparison] ?? comparison;
    const chosen = isEmptyValue(value) ? [] : [value].flat();
    if (kind === 'text') {
      // A text is compared with one other text, also in fields that hold several, such as e-mail addresses.
      const text = { ...current, field_type: 'textfield' };
      return {
        comparison: name,
        value: chosen.length === 1 ? convertValue(former, text, chosen[0], 'UTC') : null,
      };
    }
    return name === comparison ? {} : { comparison: name, value: chosen.length > 0 ? chosen : value };
  };
  for (const { table, field } of shownPlaces(actor, place))
    changeSettings(actor, table, (settings) => {
      const left = withoutField(settings, (address) => address.startsWith(`${field.slug}.`));
      return before === kind ? left : mapConditions(left, field.slug, adapt);
    });
}
