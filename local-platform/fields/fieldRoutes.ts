import { applicationOf } from '../access/requestedEntities.ts';
import { layoutWithField, layoutWithoutField } from '../applications/layout.ts';
import { publishApplicationChange, publishFields } from '../applications/publishApplication.ts';
import { newFieldSlug } from '../data/ids.ts';
import type { Application, Field, RecordData } from '../data/types.ts';
import { reloadMyWork } from '../my-work/changeWork.ts';
import { isComputed, valueOf } from '../records/computedValues.ts';
import { copyValue } from '../records/copyValue.ts';
import { emptyRecord } from '../records/emptyRecord.ts';
import { generatedTitle } from '../records/generatedTitle.ts';
import { invalid, notFound } from '../server/HttpError.ts';
import type { PlatformRequest } from '../server/PlatformRequest.ts';
import type { Router } from '../server/Router.ts';
import { convertValue } from './convertValue.ts';
import { fieldLimits, remainingFields, remainingSubItemFields } from './limits.ts';
import {
  deleteCounterpart,
  summariesOf,
  withCounterpart,
  withCounterpartOf,
  withoutCounterpart,
  withSource,
} from './linkedFields.ts';
import { fieldsRegistry } from './registry.ts';

export function addFieldRoutes(router: Router) {
  const application = 'applications/:application/';

  router.get('fields-registry/', (request) => request.user && fieldsRegistry());
  router.get('fields-limits/', (request) => request.user && fieldLimits());

  router.post(`${application}available-fields-limits/`, (request) =>
    remainingFields(applicationOf(request).structure),
  );

  router.post(`${application}sub-items-fields-limits/`, (request) => {
    const field = fieldOf(applicationOf(request), request.values.field_slug);
    return remainingSubItemFields((field.params.structure ?? []) as Field[]);
  });

  router.post(`${application}add_field_at/`, (request) => {
    const held = applicationOf(request);
    const { is_new: _, ...wanted } = (request.values.field ?? {}) as Field;
    const position = (request.values.field_position ?? {}) as { position?: string; origin_slug?: string };
    if (!wanted.slug || !wanted.label || !wanted.field_type)
      invalid({ field: ['A slug, a label and a type are needed.'] });
    const existing = held.structure.find((item) => item.slug === wanted.slug);
    // The auto-number field always exists: adding it only makes it visible.
    if (existing && existing.params.hidden !== true)
      invalid({ field: ['A field with this slug already exists.'] });
    // Otherwise its values would replace the record's id, table or methods.
    if (!existing && wanted.slug in emptyRecord(held)) invalid({ field: ['This slug is reserved.'] });
    refuseWhenFull(held);
    const field = withCounterpart(request, held, withSource(request, held, wanted as Field));
    const others = held.structure.filter((item) => item.slug !== field.slug);
    const origin = others.findIndex((item) => item.slug === position.origin_slug);
    const index = origin < 0 ? others.length : origin + (position.position === 'above' ? 0 : 1);
    changeStructure(
      request,
      held,
      others.toSpliced(index, 0, field),
      layoutWithField(held.structure_layout, field.slug),
    );
    addChoicesAsTags(request, held, field);
    publishFields(request.actor, held, 'field_created', { field, report: null });
    publishComputedValues(request, held, field);
  });

  router.put(`${application}change_field/`, (request) => {
    const held = applicationOf(request);
    const { is_new: _, ...wanted } = request.values as unknown as Field;
    const previous = fieldOf(held, wanted.slug);
    const sourced = withSource(request, held, wanted);
    const field =
      previous.field_type === wanted.field_type
        ? withCounterpartOf(previous, sourced)
        : withCounterpart(request, held, sourced);
    const structure = held.structure.map((item) =>
      item.slug === field.slug ? { ...previous, ...field } : item,
    );
    changeStructure(request, held, structure);
    if (previous.field_type !== field.field_type) convertValues(request, held, previous, field);
    else if (previous.params.entries_allowed === 'multiple' && field.params.entries_allowed === 'single')
      keepFirstEntries(request, held, field.slug);
    const changed = request.data.applications.get(held.id) ?? held;
    if (field.field_type === 'recordtitlefield' && field.params.is_auto_generated === true) {
      setValues(request, changed, field.slug, (record) => generatedTitle(request.data, changed, record));
    }
    addChoicesAsTags(request, held, field);
    publishFields(request.actor, held, 'field_list_changed', { fields: [field] });
    publishComputedValues(request, held, field);
    updateSummaries(request, held, field.slug);
    reloadMyWork(request.actor);
  });

  router.post(`${application}duplicate_field/`, (request) => {
    const held = applicationOf(request);
    const source = fieldOf(held, request.values.field_slug);
    refuseWhenFull(held);
    const copy = {
      ...withoutCounterpart(source),
      slug: newFieldSlug(),
      label: request.text('label') || `${source.label} Copy`,
    };
    const index = held.structure.indexOf(source) + 1;
    const layout = layoutWithField(held.structure_layout, copy.slug, source.slug);
    const changed = changeStructure(request, held, held.structure.toSpliced(index, 0, copy), layout);
    if (request.values.with_data === true && !isComputed(source.field_type)) {
      setValues(request, held, copy.slug, (record) => copyValue(record[source.slug]));
    }
    publishFields(request.actor, held, 'field_created', { field: copy, report: null });
    reloadMyWork(request.actor);
    return changed;
  });

  router.post(`${application}delete_field/`, (request) => {
    const held = applicationOf(request);
    const field = fieldOf(held, request.values.slug);
    const { slug, params } = field;
    if (params.primary === true || params.system === true) invalid('This field cannot be deleted.');
    const structure = held.structure.filter((item) => item.slug !== slug);
    const changed = changeStructure(
      request,
      held,
      structure,
      layoutWithoutField(held.structure_layout, slug),
    );
    publishFields(request.actor, held, 'field_deleted', { field_slug: slug, report: null });
    if (field.field_type === 'linkedrecordfield') deleteCounterpart(request, field);
    reloadMyWork(request.actor);
    return changed;
  });
}

function fieldOf(application: Application, slug: unknown) {
  return application.structure.find((field) => field.slug === slug) ?? notFound();
}

function refuseWhenFull({ structure }: Application) {
  if (remainingFields(structure).total <= 0) invalid('This Table has reached its maximum number of fields.');
}

function changeStructure(
  { data, actor }: PlatformRequest,
  { id }: Application,
  structure: Field[],
  structure_layout?: object,
) {
  const layout = structure_layout && {
    structure_layout: structure_layout as Application['structure_layout'],
  };
  const changed = data.applications.update(id, { structure, ...layout });
  if (layout) publishApplicationChange(actor, changed, layout);
  return changed;
}

/** Lookups and rollups keep a copy of the field that they read, and other ones can read them in turn. */
function updateSummaries(request: PlatformRequest, source: Application, slug: string, seen: string[] = []) {
  const address = `${source.id}.${slug}`;
  if (seen.includes(address)) return;
  for (const { table, field } of summariesOf(request, source, slug)) {
    const changed = withSource(request, table, field);
    const { structure } = request.data.applications.get(table.id) ?? table;
    changeStructure(
      request,
      table,
      structure.map((item) => (item.slug === field.slug ? changed : item)),
    );
    publishFields(request.actor, table, 'field_list_changed', { fields: [changed] });
    publishComputedValues(request, table, changed);
    updateSummaries(request, table, field.slug, [...seen, address]);
  }
}

function convertValues(request: PlatformRequest, application: Application, from: Field, to: Field) {
  if (isComputed(to.field_type)) return;
  const { timezone } = request.user;
  setValues(request, application, to.slug, (record) => convertValue(from, to, record[to.slug], timezone));
}

function keepFirstEntries(request: PlatformRequest, application: Application, slug: string) {
  setValues(request, application, slug, ({ [slug]: value }) =>
    Array.isArray(value) ? value.slice(0, 1) : value,
  );
}

function setValues(
  { data, live, account }: PlatformRequest,
  application: Application,
  slug: string,
  valueFor: (record: RecordData) => unknown,
) {
  const values: { [record: string]: unknown } = {};
  data.transaction(() => {
    for (const record of data.records.group(application.id)) {
      values[record.id] = valueFor(record) ?? null;
      data.records.put({ ...record, [slug]: values[record.id] });
    }
  });
  const args = { application: application.id, field_slug: slug, record_values: values };
  publishValues(live, account.id, application, args);
}

/** Pushes the calculated values of a new or changed field to the open reports. */
function publishComputedValues(
  { data, live, account }: PlatformRequest,
  { id }: Application,
  { slug, field_type }: Field,
) {
  const application = data.applications.get(id);
  if (!application || !isComputed(field_type)) return;
  const values = data.records.group(id).map((record) => [record.id, valueOf(data, record, slug)]);
  const args = { application: id, field_slug: slug, record_values: Object.fromEntries(values) };
  publishValues(live, account.id, application, args);
}

function publishValues(
  live: PlatformRequest['live'],
  account: string,
  application: Application,
  args: object,
) {
  live.publish({
    account,
    channels: [
      `solution-${application.solution}-application-records-migration`,
      `application-${application.id}-record`,
    ],
    action: 'record_field_values_changed',
    data: { type: 'record', args },
  });
}

/** Choices added to a tags field become tags of the solution, or of the whole workspace. */
function addChoicesAsTags(
  { data }: PlatformRequest,
  { solution }: Application,
  { field_type, params }: Field,
) {
  if (field_type !== 'tagsfield' || !Array.isArray(params.choices)) return;
  for (const { label, value } of params.choices as { label: string; value: string }[]) {
    const isShared = params.tag_type !== 'private';
    if (!data.tags.get(value)) data.tags.put({ id: value, label, solution, is_shared: isShared });
  }
}
