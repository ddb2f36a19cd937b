import type { KavroDocValue } from '@/model/fields/KavroDocValue';
import { useParams } from '@/navigation/useParams';
import { useStores } from '@/stores/useStores';
import { useConfirmDrop } from '@/ui/hooks/useConfirmDrop';
import { hasVisibleContent, partsOf } from '@/ui/kavro-doc/documentContent';
import { EMPTY_P_TEXT } from '@/ui/kavro-doc/kavroDocs';
import { getChanges } from '@/utils/getChanges';
import { useCommentedRecordId } from '../useComments';
import { matchIds } from './mentionedMembers';

export type OpenDraft = ReturnType<typeof useCommentDraft>;

/** What is being written on the component's screen. It is kept until it has been sent or discarded. */
export function useCommentDraft() {
  const { commentStore, memberStore } = useStores();
  const { comment: parent } = useParams('Threads');
  const recordId = useCommentedRecordId();
  const confirmDrop = useConfirmDrop();

  const opened = commentStore.editComment;
  const key = opened?.id ?? `new in ${parent?.id ?? recordId}`;

  const read = () => {
    // Loading the comments again replaces them.
    const edited = opened && (commentStore.find(opened.id) ?? opened);
    const draft = commentStore.drafts.get(key);
    const stored = { data: edited?.message.data ?? EMPTY_P_TEXT, assignee: edited?.assigned_to ?? null };
    const { data, assignee: chosen } = { ...stored, ...draft };
    const isReply = parent !== undefined && parent.id !== edited?.id;
    const mentionedIds = isReply ? [] : matchIds(data.content, memberStore.membersById);
    // The editor then offers the mentioned members, and shows that none of them is assigned.
    const isChoiceGone = !edited && mentionedIds.length > 0 && !mentionedIds.includes(chosen ?? '');
    const assignee = isChoiceGone ? null : chosen;
    const changes = getChanges(stored, { data, assignee });
    return {
      /** The comment being edited; undefined for a new one. */
      edited,
      isReply,
      data,
      /** The members who can be assigned. */
      mentionedIds,
      assignee,
      isUntouched: draft === undefined,
      /** What differs from the edited comment. */
      changes,
      /** Whether there is something to send, which would be lost otherwise. */
      hasChanges: edited ? Object.keys(changes).length > 0 : partsOf(data.content).some(hasVisibleContent),
    };
  };
  const close = () => {
    commentStore.updateDraft(key, undefined);
    commentStore.setEditModalVisible(false);
  };

  return {
    ...read(),
    /** What is written at this moment, for the handlers of buttons. */
    read,
    /** The comment whose thread is open. */
    parent,
    write: (written: KavroDocValue['data']) => commentStore.updateDraft(key, { data: written }),
    assign: (memberId: string | null) => commentStore.updateDraft(key, { assignee: memberId }),
    /** Closes the editor and forgets what was written. */
    close,
    /** Closes the editor when its comment or thread is gone, and offers what was written as a new comment. */
    moveToNew() {
      const newKey = `new in ${recordId}`;
      const unsent = commentStore.drafts.get(newKey)?.data?.content ?? [];
      commentStore.updateDraft(newKey, {
        data: { type: 'doc', content: [...unsent, ...(read().data.content ?? [])] },
      });
      close();
    },
    /** Closes the editor, but asks first if something would be lost. */
    leave: () => (read().hasChanges ? confirmDrop(close) : close()),
  };
}
