import type { KavroDocValue } from '@/model/fields/KavroDocValue';
import { useParams } from '@/navigation/useParams';
import { useStores } from '@/stores/useStores';
import { useConfirmDrop } from '@/ui/hooks/useConfirmDrop';
import { EMPTY_P_TEXT, isKavroDocEmpty } from '@/ui/kavro-doc/kavroDocs';
import { isEqual } from '@/utils/lists';
import { useCommentedRecordId } from '../useComments';

export type OpenDraft = ReturnType<typeof useCommentDraft>;

/** What is being written on the component's screen. It is kept until it has been sent or discarded. */
export function useCommentDraft() {
  const { commentStore } = useStores();
  const { comment: parent } = useParams('Threads');
  const recordId = useCommentedRecordId();
  const confirmDrop = useConfirmDrop();

  const opened = commentStore.editComment;
  // Loading the comments again replaces them.
  const edited = opened && (commentStore.find(opened.id) ?? opened);
  const key = edited?.id ?? `new in ${parent?.id ?? recordId}`;
  const draft = commentStore.drafts.get(key);
  const data = draft?.data ?? edited?.message.data ?? EMPTY_P_TEXT;
  const assignee = draft?.assignee === undefined ? (edited?.assigned_to ?? null) : draft.assignee;

  const close = () => {
    commentStore.updateDraft(key, undefined);
    commentStore.setEditModalVisible(false);
  };
  const hasChanges = () => {
    if (!draft) return false;
    if (!edited) return !isKavroDocEmpty(data);
    return !isEqual(data, edited.message.data) || assignee !== (edited.assigned_to ?? null);
  };
  return {
    /** The comment being edited; undefined for a new one. */
    edited,
    /** The comment whose thread is open. */
    parent,
    data,
    assignee,
    isUntouched: draft === undefined,
    write: (written: KavroDocValue['data']) => commentStore.updateDraft(key, { data: written }),
    assign: (memberId: string | null) => commentStore.updateDraft(key, { assignee: memberId }),
    /** Closes the editor and forgets what was written. */
    close,
    /** The same, but asks first if something would be lost. */
    leave: () => (hasChanges() ? confirmDrop(close) : close()),
  };
}
