import { type RefObject, useRef, useState } from 'react';
import { isAndroid } from '@/platform/device';
import {
  MessageType,
  type RichTextHandle,
  type RichTextMessage,
} from '@/platform/rich-text/RichTextEditor.types';
import { useStores } from '@/stores/useStores';
import { useOpenProfile } from '../members/useOpenProfile';
import { emptyMention, type Mention } from './Mention';

/** Connects a rich-text editor with the mention picker `MentionUser`. */
export function useMentionUser(editor?: RefObject<RichTextHandle | null>) {
  const { memberStore } = useStores();
  const openProfile = useOpenProfile();
  const richTextRef = useRef<RichTextHandle>(null);
  const [mentionVisible, setMentionVisible] = useState(false);
  const [mention, setMention] = useState<Mention>(emptyMention);

  /** Whoever mentions nobody goes on writing. */
  const close = (chosen?: Mention) => {
    const { current } = editor ?? richTextRef;
    setMention(emptyMention);
    setMentionVisible(false);
    if (chosen?.mentionId) current?.sendAction('mention', 'result', chosen);
    else current?.focus();
  };
  /** Only members have a profile, not teams. */
  const showUserPreview = (memberId: string) => {
    if (!memberStore.membersById.has(memberId)) return;
    openProfile(memberId);
  };

  return {
    richTextRef,
    mentionVisible,
    mentionUserId: mention.mentionId,
    showUserPreview,
    handleMentionUser: () => close(mention),
    handleMentionUserModalClose: () => close(),
    handleMentionUserSelect(chosen: Mention) {
      if (chosen.mentionId) setMention(chosen);
    },
    handleEditorMessage({ type, mentionId }: RichTextMessage) {
      if (type === MessageType.useMention) setMentionVisible(true);
      else if (mentionId) showUserPreview(mentionId);
    },
    handleRichTextEditorInput({ data }: { data: string }) {
      if (isAndroid && data === '@') setMentionVisible(true);
    },
  };
}
