/*
 * Leads from a comment to its thread in one of two forms. Without replies it is a plain button,
 * shown only to those who may comment. With replies it shows their authors, their number and the
 * time of the newest, and opens the thread for readers without that right too. Both forms navigate
 * with the comment itself as the parameter.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import type { CommentModel } from '@/model/records/CommentModel';
import { CommentScreens } from '@/navigation/routes';
import { useStackNavigation } from '@/navigation/useStackNavigation';
import { Touchable } from '@/ui/buttons/Touchable';
import { makeStyles } from '@/ui/theme/makeStyles';
import { ExtraSmallFont, SmallBoldFont } from '@/ui/theme/typography';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { useTheme } from '@/ui/theme/useTheme';
import { lowerFirstLetter } from '@/utils/text';
import { CommentAvatar } from './CommentAvatar';
import { getReplyAuthors } from './getReplyAuthors';
import { useMayComment } from './useCommentRights';
import { useTimeText } from './useTimeText';

/**
 * Also the height and the least width of the counter after the pictures. With half of it as the
 * radius, a short "+2" sits in a circle, and a longer text widens it to a pill.
 */
const AVATAR_SIZE = 24;
/**
 * Each picture after the first is pulled 8 to the left and so adds 16 to the row: three of them
 * take 24 + 16 + 16 = 56.
 */
const OVERLAP = 8;

const useStyles = makeStyles(({ colors }) => ({
  members: { flexDirection: 'row', alignItems: 'center', flexWrap: 'wrap', gap: 8 },
  avatars: { flexDirection: 'row', alignItems: 'center' },
  overlapping: { marginLeft: -OVERLAP },
  more: {
    minWidth: AVATAR_SIZE,
    height: AVATAR_SIZE,
    paddingHorizontal: 4,
    borderRadius: AVATAR_SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.container.fieldBackground,
  },
  moreText: { color: colors.texts.inputText },
  last: { marginTop: 4, color: colors.texts.mediumGray },
}));

/** Leads to the thread of a comment. */
export const Reply = observer(function Reply({ comment }: { comment: CommentModel }) {
  const { t } = useTranslation();
  const navigation = useStackNavigation();
  const { solutionTextColor } = useAdaptiveSolutionColor();
  const mayComment = useMayComment();
  const openThread = () => navigation.navigate(CommentScreens.threads, { comment });
  // Covers both a missing and an empty list of replies.
  if (!comment.replies?.length) {
    return mayComment ? (
      <Touchable testID="reply-button" hitSlop={12} onPress={openThread}>
        <SmallBoldFont style={{ color: solutionTextColor }}>{t('comments.reply')}</SmallBoldFont>
      </Touchable>
    ) : null;
  }
  return <ReplyMembers replies={comment.replies} color={solutionTextColor} onPress={openThread} />;
});

type MembersProps = { replies: CommentModel[]; color: string; onPress: () => void };

/**
 * The pictures stand for authors, but the count beside them is that of the replies: three replies
 * by one member still count as three.
 */
const ReplyMembers = observer(function ReplyMembers({ replies, color, onPress }: MembersProps) {
  const styles = useStyles();
  const { t } = useTranslation();
  const getTimeText = useTimeText();
  // The ids in shown serve as keys, so each member may appear there only once. The counter is
  // drawn only if hiddenCount is above 0.
  const { shown, hiddenCount } = getReplyAuthors(replies);
  // Finds the latest time whatever the order of the replies. The times are compared as text, so
  // they must be in a format that sorts by time. Starting from an empty string, times ending in
  // 09:30, 10:05 and 08:00 give 09:30, then 10:05, which stays.
  const newest = replies.reduce((last, reply) => (reply.created_on > last ? reply.created_on : last), '');
  return (
    <Touchable testID="reply-members" hitSlop={8} onPress={onPress}>
      <View style={styles.members}>
        <View style={styles.avatars}>
          {shown.map((memberId, index) => (
            <View key={memberId} style={index > 0 && styles.overlapping}>
              <CommentAvatar memberId={memberId} size={AVATAR_SIZE} />
            </View>
          ))}
          {hiddenCount > 0 ? (
            <View style={[styles.more, styles.overlapping]}>
              <ExtraSmallFont
                maxFontSizeMultiplier={1}
                style={styles.moreText}
              >{`+${hiddenCount}`}</ExtraSmallFont>
            </View>
          ) : null}
        </View>
        <RepliesCount count={replies.length} color={color} />
      </View>
      <ExtraSmallFont style={styles.last}>
        {`${t('comments.last-reply')} ${lowerFirstLetter(getTimeText(newest))}`}
      </ExtraSmallFont>
    </Touchable>
  );
});

/**
 * Without a color from the caller, the text takes a green of the current theme.
 */
export function RepliesCount({ count, color }: { count: number; color?: string }) {
  const { t } = useTranslation();
  const { solution } = useTheme().currentTheme.colors;
  return (
    <SmallBoldFont testID="replies-count" style={{ color: color ?? solution.green.darker.primary }}>
      {t('comments.replies', { count })}
    </SmallBoldFont>
  );
}
