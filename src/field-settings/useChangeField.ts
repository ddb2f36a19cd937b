import { findLosses } from '@/fields/findLosses';
import { useTranslation } from '@/i18n/useTranslation';
import type { FieldEdit } from '@/model/fields/FieldEdit';
import type { FieldModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { useApplications } from '@/report-engine/useApplications';
import { useTagFields } from '@/report-engine/useTagFields';
import { changeStored } from '@/stores/changeStored';
import { sharedField } from '@/stores/sharedApplication';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { useStores } from '@/stores/useStores';
import { tell } from '@/ui/feedback/tell';
import { useConfirmLosses } from '@/ui/fields/useConfirmLosses';
import { isEqual } from '@/utils/lists';
import { editField, hasDroppedSettings } from './editField';
import { fetchCompletedField } from './fetchCompletedField';
import type { FieldFormValues } from './generateField';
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
    settingsOfValues.some((key) => !isEqual(before.params[key], after.params[key])) ||
    findLosses(before, after).length > 0
  );
}

/** Saves the field of the open sheet with its new settings or its new type. */
export function useChangeField() {
  const { applicationListStore, fieldsRegistryStore, tagsStore } = useStores();
  const { currentApplication, currentSolution } = useRecordModalData();
  const { isScreenMode, applicationId: shownApplicationId } = useCurrentSolution();
  const { fieldType, openedField = fieldType, isModifyField } = useFieldHook();
  const { t } = useTranslation();
  const { initApp } = useApplications();
  const { fetchTagsBySolutionId } = useTagFields();
  const changeColumns = useColumns();
  const confirmLosses = useConfirmLosses();
  const applicationId = currentApplication.id;
  const { slug = '', name } = fieldType;
  const thing = sharedField(applicationId, { slug, label: openedField.label });

  const getEdit = (values: FieldFormValues, standards: FieldEdit['standards']): FieldEdit => {
    // The hidden auto number looks like a new field: all that its sheet shows is this member's choice.
    const hiddenField = { name, label: '' };
    return {
      opened: isModifyField ? openedField : hiddenField,
      edited: isModifyField ? fieldType : hiddenField,
      values: name === FieldType.autonumberfield ? { ...values, hidden: false } : values,
      standards: isModifyField ? standards : undefined,
    };
  };
  const change = (stored: FieldModel, edit: FieldEdit) =>
    editField(stored, edit, fieldsRegistryStore.fieldsRegistry);

  /** Loads the values that the platform has changed together with the field. */
  const loadValues = async (before: FieldModel | undefined, field: FieldModel) => {
    if (field.field_type === FieldType.tagsfield) {
      tagsStore.setTags(await fetchTagsBySolutionId(currentSolution.id));
    }
    // Reports in dashboards, and records of other tables, receive the new values as push messages.
    const isShown = isScreenMode && applicationId === shownApplicationId;
    if (isShown && changesValues(before, field)) {
      await initApp(applicationListStore.getCurrentApplication(applicationId));
    }
  };

  /** Asks before records lose values. Resolves to whether to save. */
  const confirmChange = async (...input: Parameters<typeof getEdit>): Promise<boolean> => {
    const held = thing.getHeld();
    return !held || confirmLosses(currentApplication, held, change(held, getEdit(...input)));
  };

  /** Rejects when saving fails, and with a `DeletedError` when somebody else has deleted the field. */
  const changeField = async (...input: Parameters<typeof getEdit>): Promise<void> => {
    const edit = getEdit(...input);
    const before = thing.getHeld();
    let isWhole = true;
    const read = async () => {
      const stored = await thing.read();
      isWhole = !stored || !hasDroppedSettings(change(stored, edit), edit);
      return stored;
    };
    await changeStored({ ...thing, read }, (stored) => change(stored, edit));
    if (!isWhole) {
      tell(t('common.warning'), t('alert.changed-field-type', { $fieldName: openedField.label }));
    }
    const saved = thing.getHeld();
    if (!saved || saved === before) return;

    const field = await fetchCompletedField(applicationId, saved);
    thing.setHeld(field);
    if (!isModifyField) await changeColumns(applicationId, (slugs) => [...new Set([...slugs, slug])]);
    // The field is saved even if this fails.
    await loadValues(before, field).catch((error: unknown) =>
      ErrorReportingService.captureException(error, { applicationId, fieldSlug: slug }),
    );
  };
  return { confirmChange, changeField };
}
