import { useRef } from 'react';
import type { UseFormReturn } from 'react-hook-form';
import { PhoneService } from '@/api/PhoneService';
import { UserProfileProviderImplementation } from '@/api/UserProfileProviderImplementation';
import { UserProfileService } from '@/api/UserProfileService';
import { getAllMembers } from '@/live/getAllMembers';
import type { PhoneEntry } from '@/model/fields/phones';
import { changeStored, type SharedThing } from '@/stores/changeStored';
import { useStores } from '@/stores/useStores';
import { withBusy } from '@/stores/withBusy';
import { holdsSent } from '@/ui/hooks/useCreateOnce';
import { readPhoneList } from '@/ui/phones/usePhoneHook';
import { trimTexts } from '@/utils/typedTexts';
import { loadPersonalValues } from './loadPersonalValues';
import { getPersonalChanges, mergePersonalValues, type PersonalValues } from './personalValues';

/**
 * Saves what has changed, on top of what the member's other devices have stored. Resolves to whether it is saved;
 * otherwise the form keeps everything.
 */
export function useSavePersonalInformation(form: UseFormReturn<PersonalValues>) {
  const { memberStore } = useStores();
  /** The phone numbers of a save that has not succeeded. */
  const sentPhones = useRef<PhoneEntry[]>(undefined);
  return async (): Promise<boolean> => {
    const opened = form.formState.defaultValues as PersonalValues;
    const entered = { ...form.getValues() };
    let saved = opened;
    const profile: SharedThing<PersonalValues> = {
      key: 'personal information',
      name: '',
      async read() {
        saved = await loadPersonalValues();
        const phones = sentPhones.current;
        // If only the answer was lost, new numbers have ids by now. Without them, it shows that all were stored.
        return phones && holdsSent(saved.phones, phones) ? { ...saved, phones } : saved;
      },
      async write(changed, stored) {
        const { phones, ...changes } = getPersonalChanges(changed, stored);
        if (Object.keys(changes).length > 0) {
          await UserProfileProviderImplementation.save(await UserProfileService.patch(changes));
        }
        saved = { ...changed };
        // New phone numbers get their ids, without which the next save would add them again.
        if (phones) {
          sentPhones.current = phones as PhoneEntry[];
          saved.phones = await PhoneService.updateUserProfilePhone(sentPhones.current);
        }
      },
      // Only the form shows these values, and starts again from what was saved.
      getHeld: () => opened,
      setHeld: () => undefined,
    };
    const isSaved = await withBusy(async () => {
      const phones = await readPhoneList(entered.phones as PhoneEntry[], opened.phones as PhoneEntry[]);
      const mine = trimTexts({ ...entered, phones });
      await changeStored(profile, (stored) => mergePersonalValues(opened, mine, stored));
      memberStore.updateCurrentUserProfileInformation({
        ...memberStore.currentUserProfileInformation,
        ...saved,
      });
      await getAllMembers();
      return true;
    });
    if (!isSaved) return false;
    sentPhones.current = undefined;
    // On phones, the keyboard stays open: what was typed in the meantime is the next change.
    const typed = mergePersonalValues(entered, form.getValues(), saved);
    form.reset(saved);
    form.reset(typed, { keepDefaultValues: true });
    return true;
  };
}
