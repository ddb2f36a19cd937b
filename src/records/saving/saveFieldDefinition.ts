import type { FieldModel } from '@/model/fields/FieldModel';
import { applyNewStructureToApplication } from '@/model/fields/newChoice';
import type { ApplicationModel } from '@/model/solutions/ApplicationModel';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { getStores } from '@/stores/getStores';

function showField(application: ApplicationModel, field: FieldModel) {
  const { applicationListStore, recordStore } = getStores();
  const changed = applyNewStructureToApplication(application, field);
  applicationListStore.upsertApplication(changed);
  recordStore.setRecordModalCurrentApplication(changed);
}

/**
 * Changes a field for everybody: at once on this device, and back again when the platform refuses. Gives whether
 * the change holds.
 */
export async function saveFieldDefinition(
  application: ApplicationModel,
  field: FieldModel,
  request: () => Promise<void>,
): Promise<boolean> {
  const previous = application.structure.find(({ slug }) => slug === field.slug);
  showField(application, field);
  try {
    await request();
    return true;
  } catch (error) {
    void ErrorReportingService.captureException(error, { applicationId: application.id, field: field.slug });
    const current = getStores().applicationListStore.getCurrentApplication(application.id);
    if (previous) showField(current, previous);
    return false;
  }
}
