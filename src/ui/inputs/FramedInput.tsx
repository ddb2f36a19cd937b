import type { ComponentProps } from 'react';
import { TextInput } from 'react-native';
import { withAlpha } from '../theme/colors';
import { makeStyles } from '../theme/makeStyles';
import { useTheme } from '../theme/useTheme';
import { selectsByItself, selectText } from './selectText';
import { showLineBreaks } from './showLineBreaks';
import { useMaxLength } from './useMaxLength';

const useStyles = makeStyles(({ colors, text }) => ({
  input: {
    flex: 1,
    minWidth: 0,
    minHeight: 40,
    padding: 0,
    fontSize: text.medium.size,
    fontFamily: text.family.regular,
    color: colors.texts.regular,
    outlineWidth: 0,
  },
}));

/** A text input inside a `FocusFrame`, which renders its border. */
export function FramedInput({
  style,
  selectTextOnFocus,
  onFocus,
  value,
  ...props
}: ComponentProps<typeof TextInput>) {
  const styles = useStyles();
  const { colors, isLightTheme } = useTheme().currentTheme;
  const maxLength = useMaxLength(props.maxLength, value);
  return (
    <TextInput
      placeholderTextColor={withAlpha(colors.texts.labelGray, 0.6)}
      keyboardAppearance={isLightTheme ? 'light' : 'dark'}
      {...props}
      maxLength={maxLength}
      value={value && !props.multiline ? showLineBreaks(value) : value}
      selectTextOnFocus={selectTextOnFocus && selectsByItself}
      onFocus={(event) => {
        if (selectTextOnFocus) selectText(event);
        onFocus?.(event);
      }}
      style={[styles.input, style]}
    />
  );
}
