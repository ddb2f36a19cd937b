import { useIsFocused } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { type RefObject, useEffect } from 'react';
import type { CommentModel } from '@/model/records/CommentModel';
import type { FlashListRef } from '@/platform/FlashList';
import { useStores } from '@/stores/useStores';
import { FormSheetModal } from '@/ui/sheets/FormSheetModal';
import { CommentEditor } from './CommentEditor';
import { useCommentDraft } from './useCommentDraft';

type Props = {
  /** The list that scrolls to its end after a comment was sent. */
  flatListRef: RefObject<FlashListRef<CommentModel> | null>;
};

/** The sheet for writing or editing a comment or reply. `commentStore` opens it. */
export const EditCommentModal = observer(function EditCommentModal({ flatListRef }: Props) {
  const { commentStore } = useStores();
  const draft = useCommentDraft();
  // The list and the thread above it both host an editor.
  const isVisible = useIsFocused() && commentStore.editModalVisible;

  // Otherwise the next list would open with the editor.
  useEffect(() => () => commentStore.setEditModalVisible(false), [commentStore]);

  return (
    <FormSheetModal testID="comment-editor" isVisible={isVisible} closeOnSwipe={false} onClose={draft.close}>
      {isVisible ? <CommentEditor draft={draft} flatListRef={flatListRef} /> : null}
    </FormSheetModal>
  );
});
