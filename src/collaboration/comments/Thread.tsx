import { observer } from 'mobx-react-lite';
import { useRef } from 'react';
import { View } from 'react-native';
import type { CommentModel } from '@/model/records/CommentModel';
import { useParams } from '@/navigation/useParams';
import type { FlashListRef } from '@/platform/FlashList';
import { useStores } from '@/stores/useStores';
import { useLastHeld } from '@/ui/hooks/useLastHeld';
import { ThinDivider } from '@/ui/lists/dividers';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useTheme } from '@/ui/theme/useTheme';
import { CommentList } from './CommentList';
import { Placeholder } from './editor/Placeholder';
import { CommentItem } from './item/CommentItem';
import { RepliesCount } from './item/Reply';
import { NavigationBar } from './NavigationBar';

const useStyles = makeStyles(() => ({
  fill: { flex: 1 },
  count: { marginTop: 16, paddingHorizontal: 16 },
}));

/** A comment with its replies. */
export const Thread = observer(function Thread() {
  const styles = useStyles();
  const { commentStore } = useStores();
  const { comment: opened, commentId } = useParams('Threads');
  const list = useRef<FlashListRef<CommentModel>>(null);
  // Looked up by id, because loading the comments again replaces them.
  const stored = commentStore.find(opened.id);
  const comment = useLastHeld(stored, opened);
  return (
    <View testID="comment-thread" style={styles.fill}>
      <NavigationBar isCommentModal />
      <CommentList
        isReplies
        comments={comment.replies ?? []}
        commentId={commentId}
        flatListRef={list}
        renderHeader={<ThreadHeader comment={comment} />}
      />
      {/* The store may have the comments of a record that was opened on top of this one. */}
      {stored || commentStore.recordId === comment.record ? (
        <Placeholder isReplies isDeleted={!stored} />
      ) : null}
    </View>
  );
});

const ThreadHeader = observer(function ThreadHeader({ comment }: { comment: CommentModel }) {
  const styles = useStyles();
  const { icon } = useTheme().currentTheme.colors;
  const count = comment.replies?.length ?? 0;
  return (
    <View>
      <CommentItem item={comment} isReplies skipReply hasAssign={false} />
      <ThinDivider />
      {count > 0 ? (
        <View style={styles.count}>
          <RepliesCount count={count} color={icon.darkGrey} />
        </View>
      ) : null}
    </View>
  );
});
