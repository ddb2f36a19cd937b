import { useNavigation } from '@react-navigation/native';
import { hasWorkInSheets } from '@/navigation/unsavedWork';
import { hasTable } from '@/stores/hasTable';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { useDeletedNotice } from '@/ui/hooks/useDeletedNotice';

/** When the open record's table is gone, or the member's access to it, says so and leaves the screen. */
export function useLeaveDeletedTable(): void {
  const navigation = useNavigation();
  const { id, name } = useRecordModalData().currentApplication;
  useDeletedNotice(hasTable(id), name, () => {
    // A comment that is being written stays readable.
    if (!hasWorkInSheets()) navigation.goBack();
  });
}
