import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useMissedChanges } from '@/live/useMissedChanges';
import type { CommentModel } from '@/model/records/CommentModel';
import { useParams } from '@/navigation/useParams';
import type { FlashListRef } from '@/platform/FlashList';
import { useStores } from '@/stores/useStores';
import { LoadFailure } from '@/ui/feedback/LoadFailure';
import { SimpleLoader } from '@/ui/feedback/SimpleLoader';
import { useLoad } from '@/ui/hooks/useLoad';
import { useLatest } from '@/utils/useLatest';
import { CommentList } from './CommentList';
import { Placeholder } from './editor/Placeholder';
import { NavigationBar } from './NavigationBar';
import { useCommentedRecordId, useComments } from './useComments';

const styles = StyleSheet.create({ fill: { flex: 1 } });

/** The top-level comments of a record, one section at a time. */
export const Comments = observer(function Comments() {
  const { commentStore, recordStore } = useStores();
  const { commentId } = useParams('Comments');
  const recordId = useCommentedRecordId();
  const { comments, getComments, reloadComments } = useComments();
  const list = useRef<FlashListRef<CommentModel>>(null);
  const { isLoading, hasFailed, retry } = useLoad(recordId, () => getComments(recordId));
  useMissedChanges(() => reloadComments(recordId));

  const isReady = !isLoading && !hasFailed;

  // Another record may have been opened on top of this stack. Pushed comments are only stored for the current record,
  // and the other record's comments may have replaced these in the store.
  const stack = useNavigation().getParent();
  const takeBack = useLatest(() => {
    if (recordId) recordStore.setCurrentRecordId(recordId);
    if (isReady && commentStore.recordId !== recordId) retry();
  });
  useEffect(() => stack?.addListener('focus', () => takeBack.current()), [stack, takeBack]);

  return (
    <View testID="comments" style={styles.fill}>
      <NavigationBar value={isReady ? comments.length : 0} shouldOpenAll={Boolean(commentId)} />
      {isLoading ? (
        <View style={styles.fill}>
          <SimpleLoader />
        </View>
      ) : null}
      {hasFailed ? <LoadFailure onRetry={retry} /> : null}
      {isReady ? (
        <>
          <CommentList comments={comments} commentId={commentId} flatListRef={list} />
          <Placeholder isReplies={false} />
        </>
      ) : null}
    </View>
  );
});
