/*
 * Renders a pressable bar with a plus icon and a title, meant to sit below a list. The optional
 * colour is first adapted to the theme and then tints both icon and title; without it, each has
 * its own gray. When the window has no room for a footer, nothing is rendered at all.
 */
import { View } from 'react-native';
import { titleCase } from '@/i18n/writing';
import { isIOS } from '@/platform/device';
import { Touchable } from '../buttons/Touchable';
import { useHasRoomForFooter } from '../hooks/useHasRoomForFooter';
import { AddIcon } from '../icons/icons';
import { makeStyles } from '../theme/makeStyles';
import { readableColor } from '../theme/readableColor';
import { MediumFont } from '../theme/typography';
import { useTheme } from '../theme/useTheme';

type Props = { title: string; color?: string; disabled?: boolean; onPress?: () => void };

/**
 * The line and the background depend on the theme's lightness. `flexShrink` lets a long title give
 * way to the row's width, so that it is cut off after one line instead of pushing past the edge.
 */
const useStyles = makeStyles(({ colors, isLightTheme }) => ({
  bar: {
    width: '100%',
    minHeight: 48,
    borderTopWidth: 1,
    borderTopColor: isLightTheme ? colors.dividers.headerDivider : colors.dividers.bottomBarDivider,
    backgroundColor: isLightTheme ? colors.main.light : colors.materialColorPalette.colorSurface,
  },
  disabled: { opacity: 0.4 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 48,
    paddingHorizontal: 16,
    marginBottom: isIOS ? 14 : 0,
    outlineOffset: -2,
  },
  title: { flexShrink: 1, marginLeft: 12, fontWeight: '500', color: colors.texts.labelGray },
}));

/** The bar under a list with a button that adds an item. */
export function AddItemFooter({ title, color, disabled = false, onPress = () => undefined }: Props) {
  const styles = useStyles();
  const { currentTheme } = useTheme();
  // Stays empty without a `color`, which is why the icon and the title below each bring a fallback
  // of their own.
  const textColor = color && readableColor(color, currentTheme);
  // The last hook of the component; a hook added after this return would be skipped in low windows
  // and break React's order of hooks.
  if (!useHasRoomForFooter()) return null;
  return (
    <View testID={`${title}.add-footer`} style={[styles.bar, disabled && styles.disabled]}>
      <Touchable disabled={disabled} onPress={onPress} style={styles.row}>
        <AddIcon size={12} fill={textColor || currentTheme.colors.icon.regentGray} />
        <MediumFont numberOfLines={1} style={[styles.title, textColor ? { color: textColor } : null]}>
          {titleCase(title)}
        </MediumFont>
      </Touchable>
    </View>
  );
}
