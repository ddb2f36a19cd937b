import { ApplicationService } from '@/api/ApplicationService';
import type { FieldModel } from '@/model/fields/FieldModel';
import type { ApplicationModel } from '@/model/solutions/ApplicationModel';
import { DeletedError } from '@/stores/changeStored';
import { storeApplication } from '@/stores/storeApplication';

/**
 * Runs a request that adds a field. If only its response was lost, the field exists after all: then resolves to the
 * application with it. Rejects with a `DeletedError` when somebody has deleted the application.
 */
export async function sendNewField<Answer>(
  { id, name }: ApplicationModel,
  send: () => Promise<Answer>,
  isNew: (field: FieldModel) => boolean,
): Promise<Answer | ApplicationModel> {
  try {
    return await send();
  } catch (error) {
    const application = await ApplicationService.findApplication(id);
    if (!application) throw new DeletedError({ key: id, name });
    storeApplication(application);
    if (application.structure.some(isNew)) return application;
    throw error;
  }
}
