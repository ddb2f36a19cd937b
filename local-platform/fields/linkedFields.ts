import { layoutWithField, layoutWithoutField } from '../applications/layout.ts';
import { publishFields } from '../applications/publishApplication.ts';
import { newFieldSlug } from '../data/ids.ts';
import type { Application, Field } from '../data/types.ts';
import type { PlatformRequest } from '../server/PlatformRequest.ts';

const summaries = ['countfield', 'lookupfield', 'rollupfield'];

/** Adds to fields that summarize linked records which table and field they read. */
export function withSource({ data }: PlatformRequest, { structure }: Application, field: Field): Field {
  if (!summaries.includes(field.field_type)) return field;
  const linked = structure.find(({ slug }) => slug === field.params.linked_field);
  const target = data.applications.get(String(linked?.params.linked_application));
  const source = target?.structure.find(({ slug }) => slug === field.params.field_selection);
  const isValid = target !== undefined && (field.field_type === 'countfield' || source !== undefined);
  return {
    ...field,
    params: {
      ...field.params,
      target_application: target?.id ?? null,
      // The parts of a name or the ends of a date range can be filtered and sorted through the lookup too.
      ...(source && { target_field_structure: source, nested: source.params.nested }),
      valid: isValid,
    },
  };
}

/** The fields of all tables that read a field through their links. */
export function summariesOf({ data }: PlatformRequest, { id, account }: Application, slug: string) {
  const tables = data.applications.filter((application) => application.account === account);
  return tables.flatMap((table) =>
    table.structure
      .filter(({ field_type: type, params }) => {
        const reads = params.target_application === id && params.field_selection === slug;
        return reads && summaries.includes(type);
      })
      .map((field) => ({ table, field })),
  );
}

/** Labels are unique within a table: a second field of that name gets a number. */
function freeLabel(name: string, { structure }: Application): string {
  const labels = new Set(structure.map(({ label }) => label.toLowerCase()));
  let label = name;
  for (let number = 1; labels.has(label.toLowerCase()); number += 1) label = `${name} ${number}`;
  return label;
}

/** Gives a new linked-record field its counterpart: a field of the other table that points back. */
export function withCounterpart(request: PlatformRequest, held: Application, field: Field): Field {
  if (field.field_type !== 'linkedrecordfield' || field.params.symmetric_field) return field;
  const other = request.data.applications.get(String(field.params.linked_application));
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
  request.data.applications.update(other.id, {
    structure: [...other.structure, back],
    structure_layout: layoutWithField(other.structure_layout, back.slug) as Application['structure_layout'],
  });
  publishFields(request.actor, other, 'field_created', { field: back, report: null });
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

/** Deletes the counterpart of a deleted linked-record field. */
export function deleteCounterpart({ data, actor }: PlatformRequest, { params }: Field) {
  const other = data.applications.get(String(params.linked_application));
  const slug = params.symmetric_field;
  if (!other || typeof slug !== 'string' || !other.structure.some((field) => field.slug === slug)) return;
  data.applications.update(other.id, {
    structure: other.structure.filter((field) => field.slug !== slug),
    structure_layout: layoutWithoutField(other.structure_layout, slug) as Application['structure_layout'],
  });
  publishFields(actor, other, 'field_deleted', { field_slug: slug, report: null });
}
