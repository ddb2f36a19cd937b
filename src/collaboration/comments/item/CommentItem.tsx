/*
 * Lays out one comment: an optional band for its assignee or resolver, then the author's picture
 * beside the header, the message and the footer. Two flags tell its places apart. In a list
 * neither isReplies nor skipReply is set, and the comment gets padding and a bordered card. In a
 * thread it is drawn without them.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { CommentModel } from '@/model/records/CommentModel';
import { useStores } from '@/stores/useStores';
import { makeStyles } from '@/ui/theme/makeStyles';
import { AssignHeader } from './AssignHeader';
import { CommentAvatar } from './CommentAvatar';
import { Footer } from './Footer';
import { Header } from './Header';
import { Message } from './Message';

type Props = {
  item: CommentModel;
  /** Whether it is in a thread: a reply, or the parent above the replies. */
  isReplies?: boolean;
  /** Set for the parent in a thread, which has no reply button. */
  skipReply?: boolean;
  /**
   * False hides the band even for an assigned comment. True is not enough by itself: the comment
   * must also be outside a thread and be assigned or resolved.
   */
  hasAssign?: boolean;
  /** Set for the last row of a list. Nothing here depends on it: see "Agreed names" in docs/architecture.md. */
  isLastItem?: boolean;
};

const useStyles = makeStyles(({ colors, isLightTheme }) => ({
  item: { width: '100%', maxWidth: 800, alignSelf: 'center' },
  inList: { paddingHorizontal: 12, paddingVertical: 6 },
  card: {
    borderWidth: 1,
    borderRadius: 8,
    borderColor: isLightTheme ? colors.border.notification : colors.dividers.headerDivider,
  },
  body: { flexDirection: 'row', gap: 12, padding: 16 },
  text: { flex: 1, minWidth: 0 },
  online: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: 12,
    height: 12,
    borderRadius: 6,
    borderWidth: 2,
    borderColor: colors.materialColorPalette.colorBackground,
    backgroundColor: colors.main.success,
  },
}));

/** A comment or reply. */
export const CommentItem = observer(function CommentItem({
  item,
  isReplies = false,
  skipReply = false,
  hasAssign = true,
}: Props) {
  const styles = useStyles();
  // A resolved comment shows the band even if nobody was assigned to it.
  const isAssignShown = hasAssign && !isReplies && Boolean(item.assigned_to || item.resolved_by);
  // A thread's parent has both flags set, so "isReplies && !skipReply" is false and its menu
  // treats it as a comment. A reply has only isReplies, so its menu speaks of a reply. The key on
  // the message gives a reused row a fresh one for another comment.
  return (
    <View testID={`comment-${item.id}`} style={[styles.item, !isReplies && styles.inList]}>
      <View style={!isReplies && styles.card}>
        {isAssignShown ? (
          <AssignHeader
            commentCreator={item.member}
            assignTo={item.assigned_to ?? ''}
            resolvedBy={item.resolved_by}
            commentId={item.id}
          />
        ) : null}
        <View style={styles.body}>
          <View>
            <CommentAvatar memberId={item.member} size={40} />
            <OnlineMark memberId={item.member} />
          </View>
          <View style={styles.text}>
            <Header item={item} isReply={isReplies && !skipReply} />
            <Message key={item.id} message={item.message} />
            <Footer item={item} hasReplyRow={!skipReply && !isReplies} />
          </View>
        </View>
      </View>
    </View>
  );
});

/**
 * It reads the online members in its own observer, so when somebody comes or goes, the mark
 * renders again without the whole comment.
 */
const OnlineMark = observer(function OnlineMark({ memberId }: { memberId: string }) {
  const styles = useStyles();
  const isOnline = useStores().memberStore.onlineMemberIds.has(memberId);
  return isOnline ? <View testID="online-mark" style={styles.online} /> : null;
});
