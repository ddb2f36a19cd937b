/*
 * Turns the form of the open field sheet into a new field. Usually the field is sent to the
 * platform, completed with what is stored there, placed, and then its calculated values are
 * loaded. Without `shouldCreateField` it becomes a column of a sub-items field instead, and none
 * of those steps run. Both ways build the field alike and use the slug of the sheet.
 */
import { runInAction } from 'mobx';
import { useContext } from 'react';
import { FieldService } from '@/api/FieldService';
import { Config } from '@/fields/Config';
import { decreaseSubItemsLimit } from '@/fields/fieldLimits';
import { loadBeneathPushes } from '@/live/loadBeneathPushes';
import { WebsocketType } from '@/live/WebSocketMessage';
import type { FieldModel } from '@/model/fields/FieldModel';
import { handleAddSubItem } from '@/model/fields/subItems';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { changeStored } from '@/stores/changeStored';
import { sharedField } from '@/stores/sharedApplication';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { useStores } from '@/stores/useStores';
import { trimTyped } from '@/utils/typedTexts';
import { fetchCompletedField } from './fetchCompletedField';
import { type FieldFormValues, generateField } from './generateField';
import { sendNewField } from './sendNewField';
import { FieldSheetContext } from './sheet/FieldSheetContext';
import { useFieldHook } from './useFieldHook';
import { usePlaceField } from './usePlaceField';

/**
 * Adds the field of the open sheet. Rejects when that fails, and with a `DeletedError` when somebody else has deleted
 * the table.
 */
export function useAddField() {
  const { applicationListStore, fieldsRegistryStore, fieldStore, solutionStore } = useStores();
  const { currentApplication, currentSolution } = useRecordModalData();
  const { fieldType, shouldCreateField, originSlug, onFieldCreate } = useFieldHook();
  const placeField = usePlaceField();
  // The slug comes from the sheet and not from an answer of the platform, so it is known before
  // anything is sent. The request key and `isSent` depend on that.
  const { newSlug: slug } = useContext(FieldSheetContext);
  const applicationId = currentApplication.id;

  const addColumn = async (column: FieldModel) => {
    const subItemsSlug = fieldStore.subItemFieldActionId;
    // The settings of a sub-items field save their columns with the field.
    if (!subItemsSlug) fieldStore.setAddSubItemField(column);
    else {
      // Others may have deleted it meanwhile.
      const subItems = applicationListStore.getField(applicationId, subItemsSlug) ?? {
        slug: subItemsSlug,
        label: '',
      };
      // Works on the stored field that it is given, not on `subItems` from above, so the column
      // joins the columns held at that moment.
      const change = (stored: FieldModel) => handleAddSubItem(stored, column);
      await changeStored(sharedField(applicationId, subItems), change);
    }
    // Comes last on purpose: when `changeStored` rejects, this line isn't reached and the limit
    // stays as it was.
    decreaseSubItemsLimit({ fieldType: column.field_type });
  };

  /** Loads values that the platform calculates for a new field of this type. */
  const loadValues = ({ field_type: type, slug: fieldSlug }: FieldModel) =>
    loadBeneathPushes(
      [WebsocketType.record],
      async () => Config(type).onFieldAdded?.(fieldStore, solutionStore, currentSolution.id, applicationId),
      () => {},
    ).catch((error: unknown) => {
      // The field exists also when its values fail to load.
      void ErrorReportingService.captureException(error, { applicationId, fieldSlug });
    });

  return async ({ label, ...params }: FieldFormValues): Promise<void> => {
    const config = Config(fieldType.name);
    const registryParams = fieldsRegistryStore.fieldsRegistry[config.name]?.params;
    // `slug` is spread last so that it wins over one from `generateField`.
    const field = { ...generateField({ ...params, label: trimTyped(label) }, config, registryParams), slug };
    if (!shouldCreateField) return addColumn(field);

    const request = {
      key: `field ${slug}`,
      values: field,
      // Resolves with the field as it was sent. `fetchCompletedField` deals with what the platform
      // holds.
      async send() {
        await FieldService.addField(applicationId, field, originSlug);
        return field;
      },
      // Compares the slug alone, so a stored field counts as this one even if its label or params
      // differ from those sent.
      isSent: (stored: FieldModel) => stored.slug === slug,
    };
    const added = await sendNewField(currentApplication, {
      ...request,
      choice: {
        // The platform converts a field only into some types.
        value: config.name,
        // The second attempt has a key of its own, such as "field city as textfield", which keeps
        // it apart from the first. It passes no `choice`, so it offers no further attempt.
        makeAgain: () =>
          sendNewField(currentApplication, { ...request, key: `${request.key} as ${config.name}` }),
      },
    });
    const completed = await fetchCompletedField(applicationId, added);
    // `runInAction` groups the store changes that `placeField` makes before its first await, so
    // observers see them together. Its promise is awaited only after `onFieldCreate`, which lets
    // the caller go on while the columns are being saved. If saving them fails, the caller has
    // already been told of the new field, the values aren't loaded and the whole call rejects.
    const columnsSaved = runInAction(() => placeField(completed, { slug: originSlug }));
    onFieldCreate?.();
    await columnsSaved;
    await loadValues(field);
  };
}
