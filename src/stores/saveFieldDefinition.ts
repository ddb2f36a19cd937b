import type { FieldModel } from '@/model/fields/FieldModel';
import type { ApplicationModel } from '@/model/solutions/ApplicationModel';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { getStores } from './getStores';
import { storeApplication } from './storeApplication';

/** The application as it is stored now, which may be newer than the one that a form was opened with. */
function getStored(application: ApplicationModel): ApplicationModel {
  return getStores().applicationListStore.applications.get(application.id) ?? application;
}

/** The field keeps its place: a board without a saved column field takes the first one that fits. */
function showField(application: ApplicationModel, field: FieldModel) {
  const structure = application.structure.map((held) => (held.slug === field.slug ? field : held));
  storeApplication({ ...application, structure });
}

/**
 * Changes a field for everybody: at once on this device, and back again when the platform refuses. Resolves to
 * whether the change holds.
 *
 * @param request sends the changed field
 */
export async function saveFieldDefinition(
  application: ApplicationModel,
  field: FieldModel,
  request: () => Promise<void>,
): Promise<boolean> {
  const before = getStored(application);
  const previous = before.structure.find(({ slug }) => slug === field.slug);
  showField(before, field);
  try {
    await request();
    return true;
  } catch (error) {
    void ErrorReportingService.captureException(error, { applicationId: application.id, field: field.slug });
    const current = getStored(application);
    // Somebody else may have changed the field meanwhile: then theirs stays.
    if (previous && current.structure.includes(field)) showField(current, previous);
    return false;
  }
}
