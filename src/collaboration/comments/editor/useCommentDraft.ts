import type { CommentChanges } from '@/api/CommentService';
import { isAnswerLost } from '@/api/recoveries';
import { mergeDocuments } from '@/fields/mergeTexts';
import type { KavroDocValue } from '@/model/fields/KavroDocValue';
import { useParams } from '@/navigation/useParams';
import type { CommentDraft } from '@/stores/CommentStore';
import { useStores } from '@/stores/useStores';
import { useConfirmDrop } from '@/ui/hooks/useConfirmDrop';
import { holdsSent } from '@/ui/hooks/useCreateOnce';
import { hasVisibleContent, partsOf } from '@/ui/kavro-doc/documentContent';
import { EMPTY_P_TEXT } from '@/ui/kavro-doc/kavroDocs';
import { getChanges } from '@/utils/getChanges';
import { isEqual } from '@/utils/lists';
import { useCommentedRecordId } from '../useComments';
import { matchIds } from './mentionedMembers';

export type OpenDraft = ReturnType<typeof useCommentDraft>;

/** The written text, with what others have changed in the stored message since the draft was begun. */
function mergeText(
  data: KavroDocValue['data'],
  { opened, uncertain }: CommentDraft,
  stored: KavroDocValue,
): KavroDocValue['data'] {
  const isOwn = uncertain?.data !== undefined && holdsSent(stored.data, uncertain.data);
  if (!opened || isOwn || isEqual(opened.data, stored.data)) return data;
  return (mergeDocuments(opened, { data, html: '' }, stored) as KavroDocValue).data;
}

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
    const written = { data, assignee };
    const changes = {
      ...getChanges(stored, written),
      // What is set back after a lost answer has to be sent, too.
      ...getChanges({ ...stored, ...draft?.uncertain }, written),
    };
    return {
      /** The comment being edited; undefined for a new one. */
      edited,
      isReply,
      data,
      /** The members who can be assigned. */
      mentionedIds,
      assignee,
      isUntouched: draft === undefined,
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
    write(written: KavroDocValue['data']) {
      const opened = commentStore.drafts.get(key)?.opened ?? read().edited?.message;
      commentStore.updateDraft(key, { data: written, opened });
    },
    assign: (memberId: string | null) => commentStore.updateDraft(key, { assignee: memberId }),
    /** Sends what differs from the edited comment. */
    async sendChanges(send: (changes: CommentChanges) => Promise<void>) {
      const { edited, changes } = read();
      const { data } = changes;
      const draft = commentStore.drafts.get(key) ?? {};
      try {
        await send({
          ...(edited && data && { message: { data: mergeText(data, draft, edited.message), html: '' } }),
          ...('assignee' in changes && { assigned_to: changes.assignee }),
        });
      } catch (error) {
        if (isAnswerLost(error))
          commentStore.updateDraft(key, { uncertain: { ...draft.uncertain, ...changes } });
        throw error;
      }
    },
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
