import { FieldService } from '@/api/FieldService';
import { Config } from '@/fields/Config';
import type { FieldModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';
import { migrateAppField } from '@/model/fields/newField';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { useApplications } from '@/report-engine/useApplications';
import { useTagFields } from '@/report-engine/useTagFields';
import { storeApplication } from '@/stores/storeApplication';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { useStores } from '@/stores/useStores';
import { withBusy } from '@/stores/withBusy';
import { isEqual } from '@/utils/lists';
import { fetchCompletedField } from './fetchCompletedField';
import type { FieldFormValues } from './generateField';
import { mergeChoices, mergeFieldChanges } from './mergeFieldChanges';
import { useColumns } from './useColumns';
import { useFieldHook } from './useFieldHook';

/** With these settings, the platform also changes the values of the records. */
const settingsOfValues = [
  'entries_allowed',
  'is_auto_generated',
  'template',
  'formula',
  'function',
  'field_selection',
  'linked_field',
  'linked_field_slug',
  'linked_record_field',
  'rollup_field',
  'count_fieldtype',
  'field_filter',
  'include_filter',
] as const;

function changesValues(before: FieldModel | undefined, after: FieldModel): boolean {
  return (
    before?.field_type !== after.field_type ||
    settingsOfValues.some((key) => !isEqual(before.params[key], after.params[key]))
  );
}

/** Saves the field of the open sheet with its new settings or its new type. Resolves to whether it succeeded. */
export function useChangeField() {
  const { applicationListStore, fieldsRegistryStore, tagsStore } = useStores();
  const { currentApplication, currentSolution } = useRecordModalData();
  const { isScreenMode, applicationId: shownApplicationId } = useCurrentSolution();
  const { fieldType, openedField, isModifyField } = useFieldHook();
  const { initApp } = useApplications();
  const { fetchTagsBySolutionId } = useTagFields();
  const changeColumns = useColumns();
  const applicationId = currentApplication.id;
  const getHeld = () => applicationListStore.applications.get(applicationId) ?? currentApplication;

  /** Undefined when there is nothing to save. */
  const createChanged = (
    stored: FieldModel | undefined,
    values: FieldFormValues,
    opened: Partial<FieldFormValues>,
  ): FieldModel | undefined => {
    const config = Config(fieldType.name);
    // The form has no values of tabs that were never opened: keep their stored settings.
    let changed: FieldFormValues | undefined = { ...fieldType.params, ...values };
    if (isModifyField && stored?.field_type === config.name) {
      changed = mergeFieldChanges(stored, opened, values);
    } else if (stored?.params.choices && changed.choices) {
      changed.choices = mergeChoices(
        openedField?.params?.choices ?? [],
        changed.choices as NonNullable<typeof stored.params.choices>,
        stored.params.choices,
      );
    }
    if (!changed) return undefined;
    const { label, ...params } = changed;
    if (config.name === FieldType.autonumberfield) params.hidden = false;
    const registryEntry = fieldsRegistryStore.fieldsRegistry[config.name];
    return migrateAppField(label, fieldType.slug ?? '', registryEntry, config, params);
  };

  const reloadTags = async () => {
    try {
      tagsStore.setTags(await fetchTagsBySolutionId(currentSolution.id));
    } catch (error) {
      void ErrorReportingService.captureException(error, { applicationId });
    }
  };

  const change = async (values: FieldFormValues, opened: Partial<FieldFormValues>): Promise<boolean> => {
    const stored = getHeld().structure.find(({ slug }) => slug === fieldType.slug);
    const changed = createChanged(stored, values, opened);
    if (!changed) return true;
    // Wait for the response before reloading: changing the type converts the values of all records, which
    // would otherwise be stale.
    await FieldService.changeField(applicationId, changed);
    const field = await fetchCompletedField(applicationId, changed);

    const held = getHeld();
    const structure = held.structure.map((other) => (other.slug === field.slug ? field : other));
    const application = { ...held, structure };
    storeApplication(application);
    if (!isModifyField) {
      await changeColumns(applicationId, (slugs) => [...new Set([...slugs, field.slug])]);
    }
    if (field.field_type === FieldType.tagsfield) await reloadTags();
    // Reports in dashboards, and records of other tables, receive the new values as push messages.
    const isShown = isScreenMode && applicationId === shownApplicationId;
    if (isShown && changesValues(stored, field)) await initApp(application);
    return true;
  };

  /** @param opened what the sheet showed before any change */
  return async (values: FieldFormValues, opened: Partial<FieldFormValues> = {}): Promise<boolean> =>
    (await withBusy(() => change(values, opened), { applicationId, fieldSlug: fieldType.slug })) ?? false;
}
