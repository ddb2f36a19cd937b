import { type AlertOption, isDeleted } from '@/api/api';
import { ApplicationService } from '@/api/ApplicationService';
import { FieldService } from '@/api/FieldService';
import { sendOnce } from '@/api/sendOnce';
import { SolutionService } from '@/api/SolutionService';
import type { FieldModel } from '@/model/fields/FieldModel';
import type { ApplicationModel } from '@/model/solutions/ApplicationModel';
import { DeletedError } from '@/stores/changeStored';
import { getStores } from '@/stores/getStores';

type FieldTest = (field: FieldModel) => boolean;

interface NewField {
  /** What the request is about: see `sendOnce`. */
  key: string;
  /** What the member has entered. */
  values: Partial<FieldModel>;
  /** What cannot be changed later. If it has changed since the answer was lost, the field is replaced by a new one. */
  choice?: { value: boolean | string; makeAgain: () => Promise<FieldModel> };
  send: (isNew: FieldTest) => Promise<FieldModel>;
  /** Tells the new field from others that were added at the same time. */
  isSent: (field: FieldModel, sent: Partial<FieldModel>) => boolean;
}

/**
 * Adds a field to an application, once even if the answer is lost. Rejects with a `DeletedError` when somebody has deleted
 * the application, or the field to copy.
 */
export async function sendNewField(
  { id, name, structure }: ApplicationModel,
  { key, values, choice, send, isSent }: NewField,
): Promise<FieldModel> {
  const load = async (alerts?: AlertOption) => {
    const application = await ApplicationService.findApplication(id, alerts);
    if (!application) throw new DeletedError({ key: id, name });
    return application;
  };
  const isNew =
    (sent: Partial<FieldModel>, slugsBefore: ReadonlySet<string>): FieldTest =>
    (field) =>
      !slugsBefore.has(field.slug) && isSent(field, sent);
  try {
    return await sendOnce(
      key,
      {
        getBefore() {
          const held = getStores().applicationListStore.applications.get(id)?.structure ?? structure;
          return new Set(held.map((field) => field.slug));
        },
        send: (sent, before) => send(isNew(sent, before)),
        findDone: async (sent, before, alerts) => (await load(alerts)).structure.find(isNew(sent, before)),
        async change(field, { chosen, ...changes }) {
          if (chosen !== undefined && choice) {
            await SolutionService.deleteFieldFromReport(id, field.slug);
            return choice.makeAgain();
          }
          const changed = { ...field, ...changes };
          await FieldService.changeField(id, changed);
          return changed;
        },
      },
      { ...values, chosen: choice?.value },
    );
  } catch (error) {
    if (!isDeleted(error)) throw error;
    await load();
    throw new DeletedError({ key, name: '' });
  }
}
