/*
 * Wraps the platform's text input in a focus frame with optional content on both sides, and gives
 * it the theme's colours.
 */
import type { ReactNode } from 'react';
import { TextInput, type TextInputProps } from 'react-native';
import { withAlpha } from '@/ui/colors';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useTheme } from '@/ui/theme/useTheme';
import { FocusFrame } from './FocusFrame';
import { useAutoFocus } from './useAutoFocus';

/**
 * autoFocus is taken out of the native props because the hook handles it through the ref; the
 * native input never receives it.
 */
type Props = Omit<TextInputProps, 'autoFocus'> & {
  leftChildren?: ReactNode;
  rightChildren?: ReactNode;
  autoFocus?: boolean;
};

/**
 * With minWidth 0 the input can become narrower than its content and leaves room for what stands
 * beside it.
 */
const useStyles = makeStyles(({ colors, text }) => ({
  input: {
    flex: 1,
    minWidth: 0,
    height: 40,
    padding: 0,
    fontSize: text.medium.size,
    fontFamily: text.family.regular,
    color: colors.texts.regular,
    outlineWidth: 0,
  },
}));

/** The one-line input of the edit modals. */
export function HighlightedInput({ leftChildren, rightChildren, autoFocus = true, ...props }: Props) {
  const styles = useStyles();
  const { colors, isLightTheme } = useTheme().currentTheme;
  const input = useAutoFocus(autoFocus);
  // Order matters: callers can override the placeholder colour and the keyboard appearance, which
  // come before the spread, but not the style, which comes after.
  return (
    <FocusFrame>
      {leftChildren}
      <TextInput
        ref={input}
        placeholderTextColor={withAlpha(colors.texts.labelGray, 0.6)}
        keyboardAppearance={isLightTheme ? 'light' : 'dark'}
        {...props}
        style={styles.input}
      />
      {rightChildren}
    </FocusFrame>
  );
}
