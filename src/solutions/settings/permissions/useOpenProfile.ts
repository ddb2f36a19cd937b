/*
 * Returns a handler that opens a member's profile; the member is selected in the store first,
 * because the route parameters carry only the solution context.
 */
import { navigate } from '@/navigation/navigationRef';
import { GeneralScreen } from '@/navigation/routes';
import { useSolutionIdContext } from '@/stores/SolutionIdContext';
import { useStores } from '@/stores/useStores';

export function useOpenProfile() {
  const { memberStore } = useStores();
  const plenxContext = useSolutionIdContext();
  return (memberId: string) => {
    memberStore.setSelectedMemberId(memberId);
    navigate(GeneralScreen.userProfilePreview, { plenxContext });
  };
}
