import { runInAction } from 'mobx';
import { ApplicationService } from '@/api/ApplicationService';
import { FieldService } from '@/api/FieldService';
import { Config } from '@/fields/Config';
import { decreaseAvailableFieldLimit, increaseAvailableFieldLimits } from '@/fields/fieldLimits';
import { loadBeneathPushes } from '@/live/loadBeneathPushes';
import { WebsocketType } from '@/live/WebSocketMessage';
import { getStoreStructureWithNewField, getStructureLayout } from '@/model/fields/applicationWithNewField';
import type { FieldModel } from '@/model/fields/FieldModel';
import type { ApplicationModel } from '@/model/solutions/ApplicationModel';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { storeApplication } from '@/stores/storeApplication';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { useStores } from '@/stores/useStores';
import { withBusy } from '@/stores/withBusy';
import { type FieldFormValues, generateField } from './generateField';
import { useColumns } from './useColumns';
import { useFieldHook } from './useFieldHook';

/** Inserts after the given item, or at the start if the list does not contain it. */
function insertAfter<T>(list: readonly T[], item: T, isOrigin: (entry: T) => boolean): T[] {
  return list.toSpliced(list.findIndex(isOrigin) + 1, 0, item);
}

/** Adds the field of the open sheet. */
export function useAddField() {
  const { applicationListStore, fieldsRegistryStore, fieldStore, solutionStore } = useStores();
  const { currentApplication, currentSolution } = useRecordModalData();
  const { fieldType, shouldCreateField, onFieldCreate } = useFieldHook();
  const changeColumns = useColumns();
  const applicationId = currentApplication.id;

  /**
   * Shows the field everywhere (optimistic update); resolves when the report is saved with its new column.
   */
  const place = (application: ApplicationModel, field: FieldModel, originSlug: string | undefined) => {
    const isAtEnd = originSlug === undefined;
    storeApplication({
      ...application,
      structure: isAtEnd
        ? getStoreStructureWithNewField(application, field)
        : insertAfter(application.structure, field, ({ slug }) => slug === originSlug),
      structure_layout: getStructureLayout(application, field),
    });
    decreaseAvailableFieldLimit({ applicationId, slug: field.slug, fieldType: field.field_type });
    return changeColumns(applicationId, (slugs) =>
      isAtEnd ? [...slugs, field.slug] : insertAfter(slugs, field.slug, (slug) => slug === originSlug),
    );
  };

  /** Rolls back the optimistic update, so that nobody enters values for a field that does not exist. */
  const takeBack = async (before: ApplicationModel, { slug, field_type: type }: FieldModel) => {
    const columnsSaved = runInAction(() => {
      storeApplication(before);
      increaseAvailableFieldLimits({ applicationId, slug, fieldType: type });
      return changeColumns(applicationId, (slugs) => slugs.filter((visible) => visible !== slug));
    });
    // Reload the table: others may have changed it in the meantime, and when the response was lost, the field
    // may exist after all.
    storeApplication(await ApplicationService.getApplicationById(applicationId));
    await columnsSaved;
  };

  const add = async (values: FieldFormValues) => {
    const config = Config(fieldType.name);
    const field = generateField(values, config, fieldsRegistryStore.fieldsRegistry[config.name]?.params);
    if (!shouldCreateField) {
      fieldStore.setAddSubItemField(field);
      return;
    }
    const ids = { applicationId, fieldSlug: field.slug };
    const report = (error: unknown) => void ErrorReportingService.captureException(error, ids);
    const before = applicationListStore.applications.get(applicationId) ?? currentApplication;
    const originSlug = fieldStore.shouldAddPrevSiblingSlug ? fieldStore.currentFieldSlug : undefined;

    const isAdded = FieldService.addField(applicationId, field, originSlug).then(
      () => true,
      async (error: unknown) => {
        report(error);
        await takeBack(before, field).catch(report);
        return false;
      },
    );
    const columnsSaved = runInAction(() => {
      fieldStore.triggerRichTextBlur();
      fieldStore.setShouldAddPrevSiblingSlug(false);
      return place(before, field, originSlug);
    });
    onFieldCreate?.();
    await columnsSaved;
    // The platform can compute these values only once the field exists.
    if (config.onFieldAdded && (await isAdded)) {
      const { onFieldAdded } = config;
      const { id } = currentSolution;
      const load = async () => onFieldAdded(fieldStore, solutionStore, id, applicationId);
      await loadBeneathPushes([WebsocketType.record], load, () => {});
    }
  };

  return (values: FieldFormValues) => withBusy(() => add(values), { applicationId });
}
