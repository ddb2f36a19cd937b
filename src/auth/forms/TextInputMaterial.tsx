/*
 * Wraps the native TextInput in a pressable box with a label that lies in the place of the text
 * and rises above it. Focus is local state, while the value belongs to the caller. Together they
 * drive two animations: a tint of the box that follows focus alone, and the label, which also
 * stays raised while there is a value. An error text changes the accent colour and appears below
 * the box. Box height, label rise and input margin grow with the same font scale, which keeps
 * their proportions.
 */
import { type ComponentProps, type ComponentRef, type ReactNode, useEffect, useRef, useState } from 'react';
import { Animated, Easing, Pressable, TextInput, View } from 'react-native';
import { ErrorText } from '@/ui/feedback/ErrorText';
import { useFontScale } from '@/ui/hooks/useFontScale';
import { withAlpha } from '@/ui/theme/colors';
import { LARGEST_FONT_SCALE } from '@/ui/theme/FontSize';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useNativeDriver } from '@/ui/theme/nativeDriver';
import { useTheme } from '@/ui/theme/useTheme';

type NativeProps = ComponentProps<typeof TextInput>;

type Props = Pick<
  NativeProps,
  | 'placeholder'
  | 'value'
  | 'onChangeText'
  | 'secureTextEntry'
  | 'maxLength'
  | 'autoComplete'
  | 'autoCorrect'
  | 'autoCapitalize'
  | 'autoFocus'
  | 'keyboardType'
  | 'returnKeyType'
  | 'onSubmitEditing'
> & {
  label: string;
  onBlur?: () => void;
  errorText?: string;
  renderRightAccessory?: () => ReactNode;
  testId?: string;
  /**
   * A callback ref, which fits the ref of a react-hook-form field, so that the form can focus the
   * input.
   */
  inputRef?: (input: ComponentRef<typeof TextInput> | null) => void;
};

const TINT_DURATION = 500;
const LABEL_DURATION = 150;
/** At the normal text size. */
const BOX_HEIGHT = 56;
const LABEL_RISE = 18;

/** Animates a value from 0 to 1 while the condition is true, and back. */
function useTransition(isOn: boolean, duration: number) {
  // The lazy initializer creates the animated value once, already at its end state: a field that
  // mounts with text shows its label raised at once instead of moving it.
  const [progress] = useState(() => new Animated.Value(isOn ? 1 : 0));
  useEffect(() => {
    const easing = Easing.inOut(Easing.ease);
    // A new timing on the same value replaces the running one and starts from the current
    // position, so quick changes of focus do not make the label jump.
    Animated.timing(progress, { toValue: isOn ? 1 : 0, duration, easing, useNativeDriver }).start();
  }, [progress, isOn, duration]);
  return progress;
}

/** A text field with a floating label, and its error message below. */
export function TextInputMaterial(props: Props) {
  // The native onBlur is needed for the focus state, so the caller's handler is taken out here and
  // called from there. What remains in nativeProps goes to the TextInput unchanged.
  const { label, onBlur, errorText, renderRightAccessory, testId, inputRef, ...nativeProps } = props;
  const styles = useStyles();
  const { accents, colors, isLightTheme } = useTheme().currentTheme;
  const fontScale = useFontScale();
  const input = useRef<ComponentRef<typeof TextInput>>(null);
  const [isFocused, setIsFocused] = useState(false);
  const tint = useTransition(isFocused, TINT_DURATION);
  // Text keeps the label up after focus is lost; otherwise it would fall back onto the value.
  const rise = useTransition(isFocused || Boolean(nativeProps.value), LABEL_DURATION);
  const accent = errorText ? colors.main.error : colors.main.primary;

  // At a font scale of 1.5 the raised label moves up 18 * 1.5 = 27 points and shrinks to three
  // quarters. The label's transformOrigin keeps its left edge in place meanwhile. Only transforms
  // are used, because the native driver cannot animate layout properties such as top.
  const float = {
    transform: [
      { translateY: rise.interpolate({ inputRange: [0, 1], outputRange: [0, -LABEL_RISE * fontScale] }) },
      { scale: rise.interpolate({ inputRange: [0, 1], outputRange: [1, 0.75] }) },
    ],
  };

  // The box merely passes its press on to the input. It is therefore kept out of the accessibility
  // tree and the tab order, where it would be a second stop for the same field.
  return (
    <View style={styles.field}>
      <Pressable
        accessible={false}
        focusable={false}
        tabIndex={-1}
        onPress={() => input.current?.focus()}
        style={[
          styles.box,
          { height: BOX_HEIGHT * fontScale },
          (isFocused || errorText) && { borderBottomColor: accent },
        ]}
      >
        <Animated.View style={[styles.tint, { opacity: tint, backgroundColor: withAlpha(accent, 0.08) }]} />
        <View style={styles.value}>
          <Animated.Text
            aria-hidden
            numberOfLines={1}
            maxFontSizeMultiplier={LARGEST_FONT_SCALE}
            style={[styles.label, isFocused && { color: errorText ? accents.error : accents.link }, float]}
          >
            {label}
          </Animated.Text>
          <TextInput
            {...nativeProps}
            ref={(element) => {
              // The element is needed twice, by the press on the box and by the caller. This
              // callback is a new function on each render, so React calls it with null and then
              // with the element again; inputRef has to accept such repeated calls.
              input.current = element;
              inputRef?.(element);
            }}
            testID={testId}
            accessibilityLabel={label}
            placeholderTextColor={colors.placeholderColor}
            aria-invalid={Boolean(errorText)}
            keyboardAppearance={isLightTheme ? 'light' : 'dark'}
            onFocus={() => setIsFocused(true)}
            onBlur={() => {
              // The highlight is removed first, then the caller hears of the blur and may
              // validate.
              setIsFocused(false);
              onBlur?.();
            }}
            maxFontSizeMultiplier={LARGEST_FONT_SCALE}
            style={[styles.input, { marginTop: LABEL_RISE * fontScale }]}
          />
        </View>
        {renderRightAccessory?.()}
      </Pressable>
      {errorText ? <ErrorText style={styles.error}>{errorText}</ErrorText> : null}
    </View>
  );
}

const useStyles = makeStyles(({ colors, text }) => ({
  field: { width: '100%', paddingVertical: 12 },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingTop: 4,
    paddingHorizontal: 2,
    overflow: 'hidden',
    borderTopLeftRadius: 6,
    borderTopRightRadius: 6,
    borderBottomWidth: 1,
    borderBottomColor: colors.border.primary,
    cursor: 'auto',
  },
  tint: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 },
  value: { flex: 1, height: '100%', justifyContent: 'center' },
  label: {
    position: 'absolute',
    left: 8,
    right: 8,
    pointerEvents: 'none',
    transformOrigin: 'left center',
    fontFamily: text.family.regular,
    fontSize: text.medium.size,
    lineHeight: text.medium.lineHeight,
    color: colors.texts.mediumGray,
  },
  input: {
    minHeight: 30,
    paddingVertical: 0,
    paddingHorizontal: 8,
    borderWidth: 0,
    outlineWidth: 0,
    fontFamily: text.family.regular,
    fontSize: text.medium.size,
    color: colors.texts.inputText,
  },
  error: { marginTop: 4, marginHorizontal: 8 },
}));
