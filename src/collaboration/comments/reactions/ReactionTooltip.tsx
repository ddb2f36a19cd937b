import { useWindowDimensions, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { pressedState } from '@/ui/buttons/pressedState';
import { Touchable } from '@/ui/buttons/Touchable';
import { AddIcon } from '@/ui/icons/icons';
import { Popover } from '@/ui/sheets/Popover';
import { makeStyles } from '@/ui/theme/makeStyles';
import { Typography } from '@/ui/theme/typography';
import { useTheme } from '@/ui/theme/useTheme';
import { ReactionIcon } from '../item/commentIcons';
import { tooltipEmoji } from './useReactionBadge';

type Props = {
  hasReactions: boolean;
  /** The member's own reaction. */
  selectedEmoji?: string;
  /** The width of the comment's footer, over which the emoji are centred. */
  modalWidth: number;
  onSelect: (emoji: string) => void;
};

const useStyles = makeStyles(({ colors, isLightTheme }) => ({
  // Larger than it looks, to be easy to press.
  trigger: { minWidth: 44, height: 44, margin: -8, alignItems: 'center', justifyContent: 'center' },
  pill: {
    minWidth: 30,
    height: 28,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 14,
    backgroundColor: colors.container.fieldBackground,
  },
  box: {
    borderRadius: 30,
    boxShadow: `0px 2px 12px rgba(0, 0, 0, ${isLightTheme ? 0.2 : 0.6})`,
  },
  emoji: { flexDirection: 'row', padding: 6 },
  choice: { width: 44, height: 44, borderRadius: 22, alignItems: 'center', justifyContent: 'center' },
  selected: { backgroundColor: colors.container.fieldBackground },
}));

/** The button that offers the emoji. */
export function ReactionTooltip({ hasReactions, modalWidth, ...content }: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { colors, isLightTheme } = useTheme().currentTheme;
  const { width } = useWindowDimensions();
  return (
    <Popover
      hasPointer={false}
      accessibilityLabel={t('comments.reactions')}
      color={isLightTheme ? colors.main.light : colors.container.item}
      left={(width - modalWidth) / 2}
      boxStyle={styles.box}
      content={(close) => <TooltipContent {...content} onClose={close} />}
    >
      <View style={styles.trigger}>
        {hasReactions ? (
          <View style={styles.pill}>
            <AddIcon size={10} fill={colors.texts.mediumGray} />
          </View>
        ) : (
          <ReactionIcon size={22} fill={colors.texts.mediumGray} />
        )}
      </View>
    </Popover>
  );
}

type ContentProps = Pick<Props, 'selectedEmoji' | 'onSelect'> & { onClose: () => void };

function TooltipContent({ selectedEmoji, onSelect, onClose }: ContentProps) {
  const styles = useStyles();
  return (
    <View style={styles.emoji}>
      {tooltipEmoji.map((emoji) => (
        <Touchable
          key={emoji}
          testID="reaction-choice"
          accessibilityLabel={emoji}
          {...pressedState(emoji === selectedEmoji)}
          onPress={() => {
            onClose();
            onSelect(emoji);
          }}
          style={[styles.choice, emoji === selectedEmoji && styles.selected]}
        >
          <Typography maxFontSizeMultiplier={1} fontSize={28} lineHeight={36}>
            {emoji}
          </Typography>
        </Touchable>
      ))}
    </View>
  );
}
