import { useApplications } from '@/report-engine/useApplications';
import { whileOpening } from '../whileOpening';

/** Switches to another application of the solution, with a loading indicator. Never rejects. */
export function useSwitchApplication() {
  const { changeCurrentApplication } = useApplications();
  return (applicationId: string) =>
    whileOpening(applicationId, () => changeCurrentApplication(applicationId));
}
