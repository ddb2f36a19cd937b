/*
 * Draws a label as a small chip with a leading "#", and optionally a button to remove it. The chip
 * stores nothing: a press on the button only calls `handleDelete`, and the parent must drop the
 * tag from its own list.
 */
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { Touchable } from '../buttons/Touchable';
import { CloseIcon } from '../icons/icons';
import { withAlpha } from '../theme/colors';
import { COMPACT_FONT_SCALE, FontSize } from '../theme/FontSize';
import { makeStyles } from '../theme/makeStyles';
import { Typography } from '../theme/typography';
import { useTheme } from '../theme/useTheme';

/**
 * The chip is capped at its parent's width and the label may shrink. Together with the limit of
 * one line, this shortens a long label instead of pushing the clear button out of the chip.
 */
const useStyles = makeStyles(({ colors, isLightTheme }) => ({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    maxWidth: '100%',
    marginRight: 4,
    backgroundColor: isLightTheme ? colors.container.fieldTag : withAlpha(colors.container.fieldTag, 0.85),
  },
  s: { height: 24, paddingVertical: 2, paddingHorizontal: 8, borderRadius: 4 },
  m: { height: 32, paddingLeft: 8, paddingRight: 10, borderRadius: 8 },
  wrapped: { marginTop: 4 },
  label: { flexShrink: 1 },
  clear: { marginLeft: 12 },
}));

type Props = {
  label: string;
  size?: 's' | 'm';
  /**
   * Adds a top margin of 4, which separates the lines of a wrapping parent; the chip itself does
   * not wrap.
   */
  shouldWrap?: boolean;
  /**
   * This alone decides whether the button appears, so `handleDelete` without it has no effect.
   */
  hasDeleteButton?: boolean;
  handleDelete?: () => void;
};

export function Tag({ label, size = 's', shouldWrap, hasDeleteButton, handleDelete }: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { colors, isLightTheme } = useTheme().currentTheme;
  // The test ID has no separator: the label "home" gives `tag-itemhome`, while the text shown is
  // "# home".
  return (
    <View testID={`tag-item${label}`} style={[styles.chip, styles[size], shouldWrap && styles.wrapped]}>
      <Typography
        maxFontSizeMultiplier={COMPACT_FONT_SCALE}
        numberOfLines={1}
        fontSize={FontSize.S}
        color={isLightTheme ? colors.texts.darkBlue : colors.main.light}
        style={styles.label}
      >
        {`# ${label}`}
      </Typography>
      {hasDeleteButton ? (
        <Touchable
          testID="clear-tag-button"
          accessibilityLabel={t('accessibility.remove-item', { name: label })}
          hitSlop={10}
          onPress={handleDelete}
          style={styles.clear}
        >
          <CloseIcon
            size={10}
            fill={isLightTheme ? colors.texts.disabledText : withAlpha(colors.texts.disabledText, 0.5)}
          />
        </Touchable>
      ) : null}
    </View>
  );
}
