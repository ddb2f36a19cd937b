import { observer } from 'mobx-react-lite';
import { type ReactElement, type RefObject, useEffect, useState } from 'react';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import type { CommentModel } from '@/model/records/CommentModel';
import { OnboardingModalTypes } from '@/model/solutions/OnboardingModalTypes';
import { CommentScreens } from '@/navigation/routes';
import { useStackNavigation } from '@/navigation/useStackNavigation';
import { FlashList, type FlashListRef } from '@/platform/FlashList';
import { tellDeleted } from '@/stores/noticeDeleted';
import { useStores } from '@/stores/useStores';
import { OnboardingModal } from '@/ui/sheets/OnboardingModal';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useLeaveDeletedTable } from '../useLeaveDeletedTable';
import { EditCommentModal } from './editor/EditCommentModal';
import { CommentItem } from './item/CommentItem';
import { NoComments } from './NoComments';
import { useSpacedChanges } from './useSpacedChanges';

type Props = {
  comments: CommentModel[];
  /** The comment to start with. */
  commentId?: string;
  /** The comment editor scrolls to the end through it. */
  flatListRef: RefObject<FlashListRef<CommentModel> | null>;
  isReplies?: boolean;
  renderHeader?: ReactElement;
};

/** Rows beyond the visible ones that are rendered, in pixels. */
const DRAW_DISTANCE = 1000;

const useStyles = makeStyles(() => ({
  fill: { flex: 1 },
  content: { paddingVertical: 8 },
}));

export const CommentList = observer(function CommentList(props: Props) {
  const { comments, commentId, flatListRef, isReplies = false } = props;
  const styles = useStyles();
  const { t } = useTranslation();
  const { section } = useStores().commentStore;
  const navigation = useStackNavigation();
  const [first] = useState({ comments, section });
  useLeaveDeletedTable();

  // A link may lead to a reply, which is in its parent's thread.
  useEffect(() => {
    if (isReplies || !commentId || first.comments.some(({ id }) => id === commentId)) return;
    const parent = first.comments.find(({ replies }) => replies?.some(({ id }) => id === commentId));
    if (parent) navigation.navigate(CommentScreens.threads, { comment: parent, commentId });
    else tellDeleted('');
    // Only when the list opens.
    // oxlint-disable-next-line react/exhaustive-deps
  }, []);

  return (
    <View style={styles.fill}>
      {comments.length === 0 && !isReplies ? (
        <NoComments />
      ) : (
        // Each section starts at its top.
        <Rows key={section} {...props} commentId={section === first.section ? commentId : undefined} />
      )}
      <EditCommentModal flatListRef={flatListRef} />
      <OnboardingModal
        modalType={OnboardingModalTypes.Comments}
        title={t('comments.onboarding-title')}
        subtitle={t('comments.onboarding-subtitle')}
      />
    </View>
  );
});

function Rows({ comments, commentId, flatListRef, isReplies = false, renderHeader }: Props) {
  const styles = useStyles();
  const shown = useSpacedChanges(comments);
  const [startIndex] = useState(() => {
    const index = commentId ? comments.findIndex(({ id }) => id === commentId) : -1;
    if (index > 0) return index;
    // In a thread, the parent above the replies may fill the screen.
    return isReplies && commentId && comments.length > 0 ? 0 : undefined;
  });
  return (
    <FlashList
      ref={flatListRef}
      testID="comment-list"
      data={shown}
      keyExtractor={({ id }) => id}
      renderItem={({ item, index }) => (
        <CommentItem item={item} isReplies={isReplies} isLastItem={index === shown.length - 1} />
      )}
      ListHeaderComponent={renderHeader}
      initialScrollIndex={startIndex}
      drawDistance={DRAW_DISTANCE}
      bounces={false}
      overScrollMode="never"
      contentContainerStyle={styles.content}
    />
  );
}
