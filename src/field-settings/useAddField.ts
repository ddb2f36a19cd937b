import { runInAction } from 'mobx';
import { ApplicationService } from '@/api/ApplicationService';
import { FieldService } from '@/api/FieldService';
import { Config } from '@/fields/Config';
import { decreaseSubItemsLimit } from '@/fields/fieldLimits';
import { loadBeneathPushes } from '@/live/loadBeneathPushes';
import { WebsocketType } from '@/live/WebSocketMessage';
import type { FieldModel } from '@/model/fields/FieldModel';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { storeApplication } from '@/stores/storeApplication';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { useStores } from '@/stores/useStores';
import { withBusy } from '@/stores/withBusy';
import { fetchCompletedField } from './fetchCompletedField';
import { type FieldFormValues, generateField } from './generateField';
import { useFieldHook } from './useFieldHook';
import { usePlaceField } from './usePlaceField';

/** Adds the field of the open sheet. Resolves to whether it succeeded. */
export function useAddField() {
  const { fieldsRegistryStore, fieldStore, solutionStore } = useStores();
  const { currentApplication, currentSolution } = useRecordModalData();
  const { fieldType, shouldCreateField, onFieldCreate } = useFieldHook();
  const placeField = usePlaceField();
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
    const completed = await fetchCompletedField(applicationId, field);

    const columnsSaved = runInAction(() => {
      fieldStore.setShouldAddPrevSiblingSlug(false);
      return placeField(completed, { slug: originSlug });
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
