import { type ReactNode, useState } from 'react';
import { useStores } from '@/stores/useStores';
import { UserProfilePreview } from '../registers/peopleParts';
import { FormSheetModal } from '../sheets/FormSheetModal';

/** Shows the profile of a mention that was pressed in an editor, above it. */
export function useMentionedProfile(): { openMention: (id: string) => void; profileSheet: ReactNode } {
  const { memberStore } = useStores();
  const [isOpen, setIsOpen] = useState(false);
  const close = () => setIsOpen(false);
  return {
    /** Teams have no profile: nothing happens. */
    openMention(id) {
      if (!memberStore.membersById.has(id)) return;
      memberStore.setSelectedMemberId(id);
      setIsOpen(true);
    },
    profileSheet: (
      <FormSheetModal isVisible={isOpen} onClose={close}>
        <UserProfilePreview onClose={close} />
      </FormSheetModal>
    ),
  };
}
