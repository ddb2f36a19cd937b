/*
 * Requests the copy, puts it beside the original and then reloads the records if the copy can have
 * values to show. The steps run in this order because placing needs the created field. A failure
 * of the first two reaches the caller, a failed reload does not.
 */
import { useState } from 'react';
import { FieldService } from '@/api/FieldService';
import { required } from '@/api/repairs';
import { reloadRecords } from '@/fields/reloadRecords';
import { loadBeneathPushes } from '@/live/loadBeneathPushes';
import { WebsocketType } from '@/live/WebSocketMessage';
import type { FieldModel } from '@/model/fields/FieldModel';
import { traitsOf } from '@/model/fields/fieldTypes';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { sendNewField } from '../sendNewField';
import { usePlaceField } from '../usePlaceField';

/** Adds a copy of the field beside it. */
export function useDuplicateField({ slug, field_type }: FieldModel) {
  const { currentApplication } = useRecordModalData();
  const placeField = usePlaceField();
  const applicationId = currentApplication.id;
  // A copy that was already there is not the result of this one's first attempt.
  const [listed] = useState(() => new Set(currentApplication.structure.map((field) => field.slug)));

  return async (label: string, withData: boolean): Promise<void> => {
    const request = {
      key: `copy of field ${slug} of ${applicationId}`,
      values: { label },
      async send(isNew: (field: FieldModel) => boolean) {
        const application = await FieldService.duplicateField(applicationId, slug, label, withData);
        // The answer is the whole application, so the new field has to be picked from its
        // structure.
        return required(application?.structure.find(isNew));
      },
      // The label alone would not do: a field listed at the first render may bear the same one.
      isSent: (field: FieldModel, sent: Partial<FieldModel>) =>
        !listed.has(field.slug) && field.label === sent.label,
    };
    const copy = await sendNewField(currentApplication, {
      ...request,
      choice: {
        // Values cannot be added to a copy, nor taken from it.
        value: withData,
        // The renewed request has a key of its own, ending in "with values" or "without values",
        // and no `choice`, so it cannot lead to a further renewal.
        makeAgain: () =>
          sendNewField(currentApplication, {
            ...request,
            key: `${request.key} ${withData ? 'with' : 'without'} values`,
          }),
      },
    });
    await placeField(copy, { slug, isOriginInForms: true });
    if (withData || traitsOf(field_type).cannotCopyValues) {
      // The field exists also when its values fail to load.
      await loadBeneathPushes(
        [WebsocketType.record],
        () => reloadRecords(applicationId),
        () => {},
      ).catch((error: unknown) => {
        // Reported instead of thrown, because a rejection would make the caller treat the finished
        // copy as failed.
        void ErrorReportingService.captureException(error, { applicationId, fieldSlug: copy.slug });
      });
    }
  };
}
