import { GeneralScreen } from '@/navigation/routes';
import { useStores } from '@/stores/useStores';
import { useOpenSheet } from '../navigation/useOpenSheet';

/** Opens the profile of the member with the given id. */
export function useOpenProfile() {
  const { memberStore } = useStores();
  const openSheet = useOpenSheet();
  return (memberId: string) => {
    memberStore.setSelectedMemberId(memberId);
    openSheet(GeneralScreen.userProfilePreview);
  };
}
