/*
 * Provides the bottom bar of a sheet in parts, container, button and label, and a ready-made pair
 * of cancel and confirm built from them. The container pads itself by the bottom safe area, and
 * each button adds a margin where that padding is not enough. Button and label get the same base
 * colour separately and derive their own shades from it, so a caller who combines them has to pass
 * it to both.
 */
import type { ComponentProps } from 'react';
import { Pressable, type PressableProps, View, type ViewProps } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { isIOS } from '@/platform/device';
import { useHasRoomForFooter } from '../hooks/useHasRoomForFooter';
import { getTextColorOn } from '../theme/colors';
import { COMPACT_FONT_SCALE } from '../theme/FontSize';
import { makeStyles } from '../theme/makeStyles';
import { solutionTextColor } from '../theme/readableColor';
import { MediumBoldFont } from '../theme/typography';
import { useTheme } from '../theme/useTheme';

/**
 * Two buttons of 44% leave 12% of the width, which `space-evenly` divides into three gaps of 4%. A
 * third button would not fit at this width.
 */
const useStyles = makeStyles(({ colors, isLightTheme }) => ({
  bar: {
    flexDirection: 'row',
    justifyContent: 'space-evenly',
    paddingTop: 8,
    borderTopWidth: 1,
    borderTopColor: isLightTheme ? colors.dividers.headerDivider : colors.dividers.bottomBarDivider,
    backgroundColor: isLightTheme ? colors.main.light : colors.materialColorPalette.colorSurface,
  },
  button: {
    width: '44%',
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 8,
    borderWidth: 1,
    borderRadius: 8,
  },
  outlined: { backgroundColor: isLightTheme ? colors.main.light : 'transparent' },
  disabled: { opacity: 0.5 },
  pressed: { opacity: 0.7 },
  label: { fontWeight: '600' },
}));

/** The bar at the bottom of a sheet, above the safe area or the keyboard. */
export function FooterContainer({ style, ...props }: ViewProps) {
  const styles = useStyles();
  const { bottom } = useSafeAreaInsets();
  // Comes after the hooks, which have to run on every render. Without room, the buttons inside
  // disappear with the bar.
  if (!useHasRoomForFooter()) return null;
  return <View {...props} style={[styles.bar, { paddingBottom: bottom }, style]} />;
}

/**
 * `style` is left out because the button computes its own from the colour and the pressed state.
 */
type FooterActionProps = Omit<PressableProps, 'style'> & { color: string; isCancel?: boolean };

/** Outlined for cancel, otherwise filled with the colour. */
export function FooterAction({ color, isCancel = false, ...props }: FooterActionProps) {
  const styles = useStyles();
  const { colors, isLightTheme, isTablet } = useTheme().currentTheme;
  const { bottom } = useSafeAreaInsets();
  // On iPhones with a bottom inset, the bar's padding is distance enough. With an inset of 34, the
  // space below the button is 34 + 0; on Android with 24, it is 24 + 8; without an inset, it is
  // the 8 alone.
  const hasRoomBelow = isIOS && !isTablet && bottom > 0;
  // In the light theme, a filled button has a border in the bar's background colour instead of
  // none, so it keeps the same size as the outlined one beside it.
  return (
    <Pressable
      accessibilityRole="button"
      {...props}
      style={({ pressed }) => [
        styles.button,
        { marginBottom: hasRoomBelow ? 0 : 8 },
        { borderColor: isCancel || !isLightTheme ? color : colors.main.light },
        isCancel ? styles.outlined : { backgroundColor: color },
        props.disabled && styles.disabled,
        pressed && styles.pressed,
      ]}
    />
  );
}

type FooterActionTextProps = ComponentProps<typeof MediumBoldFont> & {
  /** The colour of its button. */
  color: string;
  /**
   * For the label of a filled button: the text is then chosen to contrast with `color` as its
   * background. Otherwise `color` itself is adapted to the theme, as on an outlined button.
   */
  primary?: boolean;
};

export function FooterActionText({ color, primary = false, style, ...props }: FooterActionTextProps) {
  const styles = useStyles();
  const { currentTheme } = useTheme();
  const textColor = primary ? getTextColorOn(color) : solutionTextColor(color, currentTheme);
  // The button is 40 high whatever the font size, so the label is kept to one line and its scaling
  // is capped. Both limits come before the spread props, so a caller can override them.
  return (
    <MediumBoldFont
      maxFontSizeMultiplier={COMPACT_FONT_SCALE}
      numberOfLines={1}
      {...props}
      style={[styles.label, { color: textColor }, style]}
    />
  );
}

type FooterButton = { label: string; isDisabled?: boolean; onPress?: () => void };

/**
 * Pressing a button runs its `onPress` and nothing else; closing the sheet is up to the caller.
 */
type Props = { primaryColor: string; leftButton: FooterButton; rightButton: FooterButton };

/** Cancel on the left, confirm on the right. */
export function FooterControls({ primaryColor, leftButton, rightButton }: Props) {
  return (
    <FooterContainer>
      <FooterAction
        isCancel
        color={primaryColor}
        disabled={leftButton.isDisabled}
        onPress={leftButton.onPress}
      >
        <FooterActionText color={primaryColor}>{leftButton.label}</FooterActionText>
      </FooterAction>
      <FooterAction color={primaryColor} disabled={rightButton.isDisabled} onPress={rightButton.onPress}>
        <FooterActionText primary color={primaryColor}>
          {rightButton.label}
        </FooterActionText>
      </FooterAction>
    </FooterContainer>
  );
}
