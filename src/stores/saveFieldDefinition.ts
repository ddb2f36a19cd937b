import { ApplicationService } from '@/api/ApplicationService';
import type { FieldModel } from '@/model/fields/FieldModel';
import type { ApplicationModel } from '@/model/solutions/ApplicationModel';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { getStores } from './getStores';
import { storeApplication } from './storeApplication';

/** The application as currently stored: it may be newer than the one with which a form was opened. */
function getStored(application: ApplicationModel): ApplicationModel {
  return getStores().applicationListStore.applications.get(application.id) ?? application;
}

/** Keep the field's position: a board without a saved column field uses the first suitable field. */
function showField(application: ApplicationModel, field: FieldModel) {
  const structure = application.structure.map((held) => (held.slug === field.slug ? field : held));
  storeApplication({ ...application, structure });
}

/**
 * The field on the platform, because its definition is saved as a whole: a push message may have been missed, and there
 * are none for solutions that are not open. Undefined when it cannot be loaded.
 */
async function loadField({ id }: ApplicationModel, slug: string): Promise<FieldModel | undefined> {
  const loaded = await ApplicationService.getApplicationById(id).catch(() => undefined);
  return loaded?.structure.find((field) => field.slug === slug);
}

/**
 * Optimistic update of a field's definition: shown at once, and rolled back when the request fails. Resolves to
 * whether it succeeded.
 *
 * @param change applies the member's change to the stored field, which others may have changed since it was opened
 * @param request sends the changed field
 */
export async function saveFieldDefinition(
  application: ApplicationModel,
  slug: string,
  change: (field: FieldModel) => FieldModel,
  request: (field: FieldModel) => Promise<void>,
): Promise<boolean> {
  const before = getStored(application);
  let previous = before.structure.find((field) => field.slug === slug);
  // Somebody else has deleted the field.
  if (!previous) return false;
  let changed = change(previous);
  showField(before, changed);
  try {
    const loaded = await loadField(application, slug);
    if (loaded) {
      previous = loaded;
      changed = change(loaded);
      showField(getStored(application), changed);
    }
    await request(changed);
    return true;
  } catch (error) {
    void ErrorReportingService.captureException(error, { applicationId: application.id, field: slug });
    const current = getStored(application);
    // Do not roll back if another member has changed the field in the meantime.
    if (current.structure.includes(changed)) showField(current, previous);
    return false;
  }
}
