import { quietly } from '@/api/api';
import { LoadFailure } from '@/ui/feedback/LoadFailure';
import { SimpleLoader } from '@/ui/feedback/SimpleLoader';
import { useLoad } from '@/ui/hooks/useLoad';
import { loadPersonalValues } from './loadPersonalValues';
import { PersonalInformationForm } from './PersonalInformationForm';

/** The editor of what other members see in the profile. It starts from what the platform holds now. */
export function PersonalInformation() {
  const { data, hasFailed, retry } = useLoad('personal-information', () => loadPersonalValues(quietly));
  if (hasFailed) return <LoadFailure onRetry={retry} />;
  return data ? <PersonalInformationForm initialValues={data} /> : <SimpleLoader />;
}
