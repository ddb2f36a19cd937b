import * as v from 'valibot';
import { fieldRepairs } from '@/api/applicationRepairs';
import { setAvailableLimits } from '@/fields/fieldLimits';
import { getStoreStructureWithNewField, getStructureLayout } from '@/model/fields/applicationWithNewField';
import type { FieldModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';
import { removeDeletedField } from '@/model/reports/removeFieldSlugFromReport';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { getStores } from '@/stores/getStores';
import { storeApplication } from '@/stores/storeApplication';
import { loadBeneathPushes } from '../loadBeneathPushes';
import { readActionData, Stream, WebsocketAction, WebsocketType } from '../WebSocketMessage';
import type { HandlerEntry } from '../wsMessageHandler';

const Place = { application: v.string(), report: v.nullish(v.string()) };
const NewField = v.object({
  args: v.object({ ...Place, solution: v.optional(v.string(), ''), field: v.unknown() }),
});
const ChangedFields = v.object({
  args: v.object({ application: v.string(), fields: v.array(v.unknown()) }),
});
const DeletedField = v.object({ args: v.object({ ...Place, field_slug: v.string() }) });

/** Lazy import: the field configurations are loaded with the record screens and rarely needed here. */
async function tellFieldType(field: FieldModel, solutionId: string, applicationId: string): Promise<void> {
  const { Config } = await import('@/fields/Config');
  const { fieldStore, solutionStore } = getStores();
  // Some types load the records again.
  await loadBeneathPushes(
    [WebsocketType.record],
    async () => Config(field.field_type).onFieldAdded?.(fieldStore, solutionStore, solutionId, applicationId),
    () => {},
  );
}

function addField(args: {
  application: string;
  solution: string;
  report?: string | null;
  field: FieldModel;
}): void {
  const { applicationListStore, reportStore } = getStores();
  const { field } = args;
  const application = applicationListStore.applications.get(args.application);
  if (!application || application.structure.some(({ slug }) => slug === field.slug)) return;
  storeApplication({
    ...application,
    structure: getStoreStructureWithNewField(application, field),
    structure_layout: getStructureLayout(application, field),
  });
  tellFieldType(field, args.solution, args.application).catch((error: unknown) =>
    ErrorReportingService.captureException(error, { applicationId: args.application, field: field.slug }),
  );

  const report = args.report ? reportStore.getCurrentReport(args.report) : undefined;
  if (!report || report.id !== args.report) return;
  const visibleFields = report.state.fieldsWindow?.visibleFields ?? [];
  if (visibleFields.includes(field.slug)) return;
  reportStore.setCurrentReport({
    ...report,
    state: {
      ...report.state,
      fieldsWindow: { ...report.state.fieldsWindow, visibleFields: [...visibleFields, field.slug] },
    },
  });
}

/** Adds the tags that the changed fields offer, and renames those that were renamed there. */
function changeTags(before: readonly FieldModel[], after: readonly FieldModel[]): void {
  const { tagsStore } = getStores();
  const choicesOf = (fields: readonly FieldModel[]) =>
    fields
      .filter(({ field_type }) => field_type === FieldType.tagsfield)
      .flatMap(({ params }) => params?.choices ?? []);
  const labels = new Map(choicesOf(before).map(({ value, label }) => [value, label]));
  const choices = new Map(choicesOf(after).map(({ value, label }) => [value, label]));
  if (choices.size === 0) return;
  const held = tagsStore.tags.map((tag) => {
    const label = choices.get(tag.id);
    // A choice that has kept its name may be older than that of the tag.
    const isRenamed = label !== undefined && label !== (labels.get(tag.id) ?? label);
    return isRenamed ? { ...tag, label } : tag;
  });
  for (const { id } of held) choices.delete(id);
  const added = [...choices].map(([id, label]) => ({ id, label, solution: '', records: [] }));
  tagsStore.setTags([...held, ...added]);
}

function changeFields({ application, fields }: { application: string; fields: FieldModel[] }): void {
  const { applicationListStore, recordStore } = getStores();
  const before = applicationListStore.applications.get(application)?.structure ?? [];
  applicationListStore.updateApplicationField(application, fields);
  recordStore.setRecordModalCurrentApplication(applicationListStore.getCurrentApplication(application));
  changeTags(before, fields);
}

/** The member's own changes are pushed too, so counting here would count twice. */
function renewLimits(applicationId: string): void {
  if (getStores().fieldLimitsStore.countedApplicationId !== applicationId) return;
  setAvailableLimits(applicationId).catch((error: unknown) =>
    ErrorReportingService.captureException(error, { applicationId }),
  );
}

function deleteField(args: v.InferOutput<typeof DeletedField>['args']): void {
  const { applicationListStore, reportStore } = getStores();
  const application = applicationListStore.applications.get(args.application);
  if (!application) return;
  storeApplication({
    ...application,
    structure: application.structure.filter(({ slug }) => slug !== args.field_slug),
  });
  const report = args.report ? reportStore.getCurrentReport(args.report) : undefined;
  if (!report || report.id !== args.report || report.application !== args.application) return;
  reportStore.setCurrentReport(removeDeletedField(report, args.field_slug));
}

export const fieldHandler: HandlerEntry[] = [
  [
    (message) => {
      const { args } = readActionData(NewField, message) ?? {};
      const field = args && fieldRepairs.item(args.field);
      if (!field) return;
      addField({ ...args, field });
      renewLimits(args.application);
    },
    Stream.entityUpdates,
    WebsocketAction.fieldCreated,
    WebsocketType.field,
  ],
  [
    (message) => {
      const { args } = readActionData(ChangedFields, message) ?? {};
      if (args) changeFields({ ...args, fields: fieldRepairs.list(args.fields) });
    },
    Stream.entityUpdates,
    WebsocketAction.fieldListChanged,
    WebsocketType.field,
  ],
  [
    (message) => {
      const { args } = readActionData(DeletedField, message) ?? {};
      if (!args) return;
      deleteField(args);
      renewLimits(args.application);
    },
    Stream.entityUpdates,
    WebsocketAction.fieldDeleted,
    WebsocketType.field,
  ],
];
