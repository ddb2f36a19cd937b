import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { View } from 'react-native';
import type { CommentReaction } from '@/model/records/CommentModel';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useIsViewOnly } from '@/stores/useWorkspacePermissions';
import { pressedState } from '@/ui/buttons/pressedState';
import { Touchable } from '@/ui/buttons/Touchable';
import { withAlpha } from '@/ui/theme/colors';
import { COMPACT_FONT_SCALE } from '@/ui/theme/FontSize';
import { makeStyles } from '@/ui/theme/makeStyles';
import { SmallFont } from '@/ui/theme/typography';
import { useMayComment } from '../item/useCommentRights';
import { onMenuKey } from './onMenuKey';
import { ReactionsModal } from './ReactionsModal';
import { ReactionTooltip } from './ReactionTooltip';
import { useReactionBadge } from './useReactionBadge';

type Props = {
  reactions?: CommentReaction[];
  commentId: string;
  /** The width of the comment's footer; 0 until it is measured. */
  modalWidth: number;
};

const none: CommentReaction[] = [];

const useStyles = makeStyles(({ colors }) => ({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  pill: {
    minHeight: 28,
    justifyContent: 'center',
    paddingHorizontal: 10,
    borderWidth: 1,
    borderRadius: 14,
    borderColor: 'transparent',
    backgroundColor: colors.container.fieldBackground,
  },
  text: { color: colors.texts.inputText },
}));

/** The reactions to a comment, and the button that adds one. */
export const ReactionBadge = observer(function ReactionBadge({
  reactions = none,
  commentId,
  modalWidth,
}: Props) {
  const styles = useStyles();
  const isViewOnly = useIsViewOnly();
  const mayComment = useMayComment();
  const { adaptiveSolutionColor } = useCurrentSolution();
  const { reactionsCount, selectedEmoji, triggerService } = useReactionBadge(reactions, commentId);
  const [shownEmoji, setShownEmoji] = useState<string>();
  const own = {
    borderColor: adaptiveSolutionColor,
    backgroundColor: withAlpha(adaptiveSolutionColor, 0x0f / 255),
  };
  return (
    <View style={styles.row}>
      {[...reactionsCount].map(([emoji, count]) => (
        <Touchable
          key={emoji}
          testID="reaction"
          {...pressedState(emoji === selectedEmoji)}
          disabled={isViewOnly}
          onPress={() => mayComment && void triggerService(emoji === selectedEmoji ? null : emoji)}
          onLongPress={() => setShownEmoji(emoji)}
          {...onMenuKey(() => setShownEmoji(emoji))}
          style={[styles.pill, emoji === selectedEmoji && own]}
        >
          <SmallFont
            maxFontSizeMultiplier={COMPACT_FONT_SCALE}
            style={styles.text}
          >{`${emoji} ${count}`}</SmallFont>
        </Touchable>
      ))}
      {mayComment ? (
        <ReactionTooltip
          hasReactions={reactions.length > 0}
          selectedEmoji={selectedEmoji}
          modalWidth={modalWidth}
          onSelect={(emoji) => void triggerService(emoji)}
        />
      ) : null}
      {shownEmoji ? (
        <ReactionsModal emoji={shownEmoji} reactions={reactions} onClose={() => setShownEmoji(undefined)} />
      ) : null}
    </View>
  );
});
