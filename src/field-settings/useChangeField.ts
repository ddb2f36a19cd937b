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
import type { FieldFormValues } from './generateField';
import { useColumns } from './useColumns';
import { useFieldHook } from './useFieldHook';

/** Saves the field of the open sheet with its new settings or its new type. */
export function useChangeField() {
  const { applicationListStore, fieldsRegistryStore, tagsStore } = useStores();
  const { currentApplication, currentSolution } = useRecordModalData();
  const { isScreenMode, applicationId: shownApplicationId } = useCurrentSolution();
  const { fieldType, isModifyField } = useFieldHook();
  const { initApp } = useApplications();
  const { fetchTagsBySolutionId } = useTagFields();
  const changeColumns = useColumns();
  const applicationId = currentApplication.id;

  const createChanged = ({ label, ...values }: FieldFormValues): FieldModel => {
    const config = Config(fieldType.name);
    const registryEntry = fieldsRegistryStore.fieldsRegistry[config.name];
    // The form has no values of tabs that were never opened: keep their stored settings.
    const params = { ...fieldType.params, ...values };
    const isAutoNumber = config.name === FieldType.autonumberfield;
    return migrateAppField(
      label,
      fieldType.slug ?? '',
      registryEntry,
      config,
      isAutoNumber ? { ...params, hidden: false } : params,
    );
  };

  const reloadTags = async () => {
    try {
      tagsStore.setTags(await fetchTagsBySolutionId(currentSolution.id));
    } catch (error) {
      void ErrorReportingService.captureException(error, { applicationId });
    }
  };

  const change = async (values: FieldFormValues) => {
    const field = createChanged(values);
    // Wait for the response before reloading: changing the type converts the values of all records, which
    // would otherwise be stale.
    await FieldService.changeField(applicationId, field);

    const held = applicationListStore.applications.get(applicationId) ?? currentApplication;
    const structure = held.structure.map((other) => (other.slug === field.slug ? field : other));
    const application = { ...held, structure };
    storeApplication(application);
    if (!isModifyField) {
      await changeColumns(applicationId, (slugs) => [...new Set([...slugs, field.slug])]);
    }
    if (field.field_type === FieldType.tagsfield) await reloadTags();
    // Reports in dashboards, and records of other tables, receive the new values as push messages.
    if (isScreenMode && applicationId === shownApplicationId) await initApp(application);
  };

  return (values: FieldFormValues) =>
    withBusy(() => change(values), { applicationId, fieldSlug: fieldType.slug });
}
