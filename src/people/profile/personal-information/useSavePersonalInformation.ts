import type { UseFormReturn } from 'react-hook-form';
import { PhoneService } from '@/api/PhoneService';
import { UserProfileProviderImplementation } from '@/api/UserProfileProviderImplementation';
import { UserProfileService } from '@/api/UserProfileService';
import { getAllMembers } from '@/live/getAllMembers';
import type { PhoneEntry } from '@/model/fields/phones';
import { useStores } from '@/stores/useStores';
import { withBusy } from '@/stores/withBusy';
import { getPersonalChanges, type PersonalValues } from './personalValues';

/** Saves what has changed. Resolves to whether it is saved; otherwise the form keeps everything. */
export function useSavePersonalInformation(form: UseFormReturn<PersonalValues>) {
  const { memberStore } = useStores();
  return async (): Promise<boolean> => {
    const values = { ...form.getValues() };
    const stored = form.formState.defaultValues as PersonalValues;
    const isSaved = await withBusy(async () => {
      const { phones, ...changes } = getPersonalChanges(values, stored);
      if (Object.keys(changes).length > 0) {
        await UserProfileProviderImplementation.save(await UserProfileService.patch(changes));
      }
      // New phone numbers get their ids, without which the next save would add them again.
      if (phones) values.phones = await PhoneService.updateUserProfilePhone(phones as PhoneEntry[]);
      memberStore.updateCurrentUserProfileInformation({
        ...memberStore.currentUserProfileInformation,
        ...values,
      });
      await getAllMembers();
      return true;
    });
    if (isSaved) form.reset(values);
    return isSaved === true;
  };
}
