import { layoutWithField } from '../applications/layout.ts';
import { publishFields } from '../applications/publishApplication.ts';
import { newFieldSlug } from '../data/ids.ts';
import type { Application, Field } from '../data/types.ts';
import type { Actor } from '../server/Actor.ts';
import type { FieldPlace } from './fieldsWhere.ts';
import { holdsNumbers } from './holdsNumbers.ts';

const summaries = ['countfield', 'lookupfield', 'rollupfield'];

/** Record forms show a formula by the name of its result, and read the value from there. */
function withOwnResult(field: Field): Field {
  const { slug, label, params } = field;
  const result = params.target_field_structure as Field | undefined;
  return result
    ? { ...field, params: { ...params, target_field_structure: { ...result, slug, label } } }
    : field;
}

/** Adds to fields that summarize linked records which table and field they read. */
export function withSource({ data }: Pick<Actor, 'data'>, structure: Field[], field: Field): Field {
  if (field.field_type === 'formulafield') return withOwnResult(field);
  if (!summaries.includes(field.field_type)) return field;
  const linked = structure.find(({ slug }) => slug === field.params.linked_field);
  const target = data.applications.get(String(linked?.params.linked_application));
  const source = target?.structure.find(({ slug }) => slug === field.params.field_selection);
  const canRead: { [type: string]: boolean } = {
    countfield: target !== undefined,
    lookupfield: source !== undefined,
    rollupfield: source !== undefined && holdsNumbers(source),
  };
  return {
    ...field,
    params: {
      ...field.params,
      target_application: target?.id ?? null,
      // The parts of a name or the ends of a date range can be filtered and sorted through the lookup too.
      ...(source && { target_field_structure: source, nested: source.params.nested }),
      valid: canRead[field.field_type],
    },
  };
}

/** Labels are unique within a table: a second field of that name gets a number. */
function freeLabel(name: string, { structure }: Application): string {
  const labels = new Set(structure.map(({ label }) => label.toLowerCase()));
  let label = name;
  for (let number = 1; labels.has(label.toLowerCase()); number += 1) label = `${name} ${number}`;
  return label;
}

/** Gives a new linked-record field its counterpart: a field of the other table that points back. */
export function withCounterpart(actor: Actor, held: Application, field: Field): Field {
  if (field.field_type !== 'linkedrecordfield' || field.params.symmetric_field) return field;
  const other = actor.data.applications.get(String(field.params.linked_application));
  if (!other || other.id === held.id) return field;
  const back: Field = {
    ...field,
    slug: newFieldSlug(),
    label: freeLabel(held.name, other),
    params: {
      ...field.params,
      required: false,
      entries_allowed: 'multiple',
      linked_application: held.id,
      symmetric_field: field.slug,
      visible_fields: ['title'],
      sort_data: null,
      filter_data: null,
    },
  };
  actor.data.applications.update(other.id, {
    structure: [...other.structure, back],
    structure_layout: layoutWithField(other.structure_layout, back.slug) as Application['structure_layout'],
  });
  publishFields(actor, other, 'field_created', { field: back, report: null });
  return { ...field, params: { ...field.params, symmetric_field: back.slug } };
}

/** Keeps the counterpart of a field whose settings change, also when the client does not know of it yet. */
export function withCounterpartOf({ params }: Field, field: Field): Field {
  const slug = params.symmetric_field;
  return slug ? { ...field, params: { ...field.params, symmetric_field: slug } } : field;
}

/** For copies: a counterpart belongs to one field, and is deleted with it. */
export function withoutCounterpart(field: Field): Field {
  return field.params.symmetric_field
    ? { ...field, params: { ...field.params, symmetric_field: null } }
    : field;
}

/**
 * The counterpart of a linked-record field, with its table. It must point back: what a field names as its counterpart is
 * changed and deleted with it, in tables that its author may only look at.
 */
export function counterpartOf(
  { data }: Pick<Actor, 'data'>,
  { id }: Application,
  { slug, field_type, params }: Field,
): FieldPlace | undefined {
  const table = data.applications.get(String(params.linked_application));
  const field = table?.structure.find((other) => other.slug === params.symmetric_field);
  const isMutual =
    field_type === 'linkedrecordfield' &&
    field?.field_type === 'linkedrecordfield' &&
    field.params.linked_application === id &&
    field.params.symmetric_field === slug;
  return table && isMutual ? { table, field } : undefined;
}
