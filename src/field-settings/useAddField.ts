import { runInAction } from 'mobx';
import { ApplicationService } from '@/api/ApplicationService';
import { FieldService } from '@/api/FieldService';
import { Config } from '@/fields/Config';
import { decreaseAvailableFieldLimit, decreaseSubItemsLimit } from '@/fields/fieldLimits';
import { loadBeneathPushes } from '@/live/loadBeneathPushes';
import { WebsocketType } from '@/live/WebSocketMessage';
import { getStoreStructureWithNewField, getStructureLayout } from '@/model/fields/applicationWithNewField';
import type { FieldModel } from '@/model/fields/FieldModel';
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

/** Adds the field of the open sheet. Resolves to whether it succeeded. */
export function useAddField() {
  const { applicationListStore, fieldsRegistryStore, fieldStore, solutionStore } = useStores();
  const { currentApplication, currentSolution } = useRecordModalData();
  const { fieldType, shouldCreateField, onFieldCreate } = useFieldHook();
  const changeColumns = useColumns();
  const applicationId = currentApplication.id;

  const request = async (field: FieldModel, originSlug: string | undefined): Promise<boolean> => {
    try {
      await FieldService.addField(applicationId, field, originSlug);
      return true;
    } catch (error) {
      void ErrorReportingService.captureException(error, { applicationId, fieldSlug: field.slug });
      // If only the response was lost, the field exists after all.
      const application = await ApplicationService.getApplicationById(applicationId);
      storeApplication(application);
      return application.structure.some(({ slug }) => slug === field.slug);
    }
  };

  /** Shows the new field in the forms and as a column. Resolves when the report is saved. */
  const place = (field: FieldModel, originSlug: string | undefined) => {
    const held = applicationListStore.applications.get(applicationId) ?? currentApplication;
    // The push message may have arrived before the response: it adds the field at the end.
    const others = held.structure.filter(({ slug }) => slug !== field.slug);
    const application = { ...held, structure: others };
    const isAtEnd = originSlug === undefined;
    storeApplication({
      ...application,
      structure: isAtEnd
        ? getStoreStructureWithNewField(application, field)
        : insertAfter(others, field, ({ slug }) => slug === originSlug),
      structure_layout:
        others.length < held.structure.length
          ? held.structure_layout
          : getStructureLayout(application, field),
    });
    decreaseAvailableFieldLimit({ applicationId, slug: field.slug, fieldType: field.field_type });
    return changeColumns(applicationId, (shown) => {
      const slugs = shown.filter((slug) => slug !== field.slug);
      return isAtEnd ? [...slugs, field.slug] : insertAfter(slugs, field.slug, (slug) => slug === originSlug);
    });
  };

  const add = async (values: FieldFormValues): Promise<boolean> => {
    const config = Config(fieldType.name);
    const field = generateField(values, config, fieldsRegistryStore.fieldsRegistry[config.name]?.params);
    if (!shouldCreateField) {
      fieldStore.setAddSubItemField(field);
      decreaseSubItemsLimit({ fieldType: field.field_type });
      return true;
    }
    const originSlug = fieldStore.shouldAddPrevSiblingSlug ? fieldStore.currentFieldSlug : undefined;
    if (!(await request(field, originSlug))) return false;

    const columnsSaved = runInAction(() => {
      fieldStore.setShouldAddPrevSiblingSlug(false);
      return place(field, originSlug);
    });
    onFieldCreate?.();
    await columnsSaved;
    const { onFieldAdded } = config;
    if (onFieldAdded) {
      const load = async () => onFieldAdded(fieldStore, solutionStore, currentSolution.id, applicationId);
      // The field exists also when its values fail to load.
      await loadBeneathPushes([WebsocketType.record], load, () => {}).catch((error: unknown) => {
        void ErrorReportingService.captureException(error, { applicationId, fieldSlug: field.slug });
      });
    }
    return true;
  };

  return async (values: FieldFormValues): Promise<boolean> =>
    (await withBusy(() => add(values), { applicationId })) ?? false;
}
