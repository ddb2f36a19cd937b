import { FieldService } from '@/api/FieldService';
import { reloadRecords } from '@/fields/reloadRecords';
import { loadBeneathPushes } from '@/live/loadBeneathPushes';
import { WebsocketType } from '@/live/WebSocketMessage';
import type { FieldModel } from '@/model/fields/FieldModel';
import { traitsOf } from '@/model/fields/fieldTypes';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { useStores } from '@/stores/useStores';
import { sendNewField } from '../sendNewField';
import { usePlaceField } from '../usePlaceField';

/** Adds a copy of the field beside it. */
export function useDuplicateField({ slug, field_type }: FieldModel) {
  const { applicationListStore } = useStores();
  const { currentApplication } = useRecordModalData();
  const placeField = usePlaceField();
  const applicationId = currentApplication.id;

  return async (label: string, withData: boolean): Promise<void> => {
    const { structure } = applicationListStore.applications.get(applicationId) ?? currentApplication;
    const before = new Set(structure.map((field) => field.slug));
    const changed = await sendNewField(
      currentApplication,
      () => FieldService.duplicateField(applicationId, slug, label, withData),
      (field) => field.label === label && !before.has(field.slug),
    );
    // Another member may have added a field too.
    const added = changed?.structure.filter((field) => !before.has(field.slug)) ?? [];
    const copy = added.find((field) => field.label === label) ?? added[0];
    if (!copy) return;

    await placeField(copy, { slug, isOriginInForms: true });
    if (withData || traitsOf(field_type).cannotCopyValues) {
      // The field exists also when its values fail to load.
      await loadBeneathPushes(
        [WebsocketType.record],
        () => reloadRecords(applicationId),
        () => {},
      ).catch((error: unknown) => {
        void ErrorReportingService.captureException(error, { applicationId, fieldSlug: copy.slug });
      });
    }
  };
}
