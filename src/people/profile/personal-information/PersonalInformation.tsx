import { observer } from 'mobx-react-lite';
import { quietly } from '@/api/api';
import { PhoneService } from '@/api/PhoneService';
import { UserProfileService } from '@/api/UserProfileService';
import { useStores } from '@/stores/useStores';
import { LoadFailure } from '@/ui/feedback/LoadFailure';
import { SimpleLoader } from '@/ui/feedback/SimpleLoader';
import { useLoad } from '@/ui/hooks/useLoad';
import { PersonalInformationForm } from './PersonalInformationForm';
import { toPersonalValues } from './personalValues';

/**
 * The editor of what other members see in the profile. It starts from the platform's current values, because saving
 * replaces the whole list of phone numbers.
 */
export const PersonalInformation = observer(function PersonalInformation() {
  const { memberStore } = useStores();
  const { data, hasFailed, retry } = useLoad('personal-information', async () => {
    const [profile, phones] = await Promise.all([
      UserProfileService.get(true, quietly),
      PhoneService.getUserPhone(quietly),
    ]);
    const values = toPersonalValues(profile, phones);
    memberStore.updateCurrentUserProfileInformation({ ...profile, ...values });
    return values;
  });
  if (hasFailed) return <LoadFailure onRetry={retry} />;
  return data ? <PersonalInformationForm initialValues={data} /> : <SimpleLoader />;
});
