/*
 * Draws a labelled field that looks like a dropdown: the current level, a lock if wanted, and an
 * arrow. It neither knows the levels nor opens the list itself; the parent passes a translated
 * title and opens the list in `onPress`.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { Touchable } from '@/ui/buttons/Touchable';
import { ArrowDownSmallIcon, LockIcon } from '@/ui/icons/icons';
import { makeStyles } from '@/ui/theme/makeStyles';
import { ExtraSmallFont, MediumFont } from '@/ui/theme/typography';
import { useTheme } from '@/ui/theme/useTheme';

interface Props {
  title: string;
  /**
   * Adds the lock after the title and nothing else: the button can still be pressed.
   */
  isPrivate?: boolean;
  onPress: () => void;
}

/**
 * The background depends on the theme, with a separate colour for the light one. `space` is an
 * empty filler that takes up the free width.
 */
const useStyles = makeStyles(({ colors, isLightTheme }) => ({
  label: { marginBottom: 8, textTransform: 'uppercase', color: colors.texts.gray },
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 48,
    paddingHorizontal: 14,
    gap: 8,
    borderRadius: 12,
    backgroundColor: isLightTheme ? colors.container.background : colors.container.fieldBackground,
  },
  title: { flexShrink: 1, color: colors.texts.inputText },
  space: { flex: 1 },
}));

/** Shows the permission level; a press opens the list of levels. */
export const LevelButton = observer(function LevelButton({ title, isPrivate = false, onPress }: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { colors } = useTheme().currentTheme;
  const { adaptiveSolutionColor } = useCurrentSolution();
  // The filler stands between the lock and the arrow, so the lock stays next to the title while
  // the arrow sits at the far end. A long title shrinks and wraps to at most two lines, which
  // keeps both icons visible.
  return (
    <View>
      <ExtraSmallFont style={styles.label}>{t('solution-edit.permissions.permission-level')}</ExtraSmallFont>
      <Touchable testID="permission-level" onPress={onPress} style={styles.button}>
        <MediumFont numberOfLines={2} style={styles.title}>
          {title}
        </MediumFont>
        {isPrivate ? <LockIcon size={18} fill={colors.texts.gray} /> : null}
        <View style={styles.space} />
        <ArrowDownSmallIcon fill={adaptiveSolutionColor} />
      </Touchable>
    </View>
  );
});
