import { type ComponentRef, useEffect, useRef, useState } from 'react';
import { Animated, Platform, Pressable, TextInput, View } from 'react-native';
import { keyboard } from '@/platform/keyboard';
import { useKeyboardHeight } from '@/ui/hooks/useKeyboardHeight';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useNativeDriver } from '@/ui/theme/nativeDriver';
import { LargeFont } from '@/ui/theme/typography';
import { toPlainCharacters } from '@/utils/typedTexts';

interface Props {
  cellCount: number;
  value: string;
  onChangeText: (code: string) => void;
  /** The field's label for screen readers. */
  label: string;
  /** Called when Enter is pressed. */
  onSubmit?: () => void;
}

/** A code from a message or an authenticator app, with one cell per digit. */
export function ConfirmationCodeField({ cellCount, value, onChangeText, label, onSubmit }: Props) {
  const styles = useStyles();
  const input = useRef<ComponentRef<typeof TextInput>>(null);
  const [isFocused, setIsFocused] = useState(false);
  const isKeyboardShown = useKeyboardHeight() > 0;

  const change = (text: string) => {
    const digits = toPlainCharacters(text).replace(/\D/g, '');
    const added = digits.startsWith(value) ? digits.slice(value.length) : '';
    // A whole code that is pasted replaces what was typed before.
    const code = (added.length >= cellCount ? added : digits).slice(0, cellCount);
    onChangeText(code);
    // With a hardware keyboard, keep the focus so that Enter submits.
    if (code.length === cellCount && isKeyboardShown) keyboard.dismiss();
  };

  const pressCell = (index: number) => {
    onChangeText(value.slice(0, index));
    input.current?.focus();
  };

  return (
    <View style={styles.row}>
      <TextInput
        ref={input}
        testID="code-input"
        accessibilityLabel={label}
        autoFocus
        // Phones only offer to paste where there is a caret. The colours below hide theirs.
        caretHidden={Platform.OS === 'web'}
        cursorColor="transparent"
        selectionColor="transparent"
        selectionHandleColor="transparent"
        inputMode="numeric"
        autoComplete="one-time-code"
        textContentType="oneTimeCode"
        value={value}
        onChangeText={change}
        onFocus={() => setIsFocused(true)}
        onBlur={() => setIsFocused(false)}
        onSubmitEditing={onSubmit}
        style={styles.input}
      />
      {Array.from({ length: cellCount }, (_, index) => {
        const isCurrent = isFocused && index === Math.min(value.length, cellCount - 1);
        return (
          <Pressable
            key={index}
            testID={`code-cell-${index}`}
            aria-hidden
            focusable={false}
            tabIndex={-1}
            onPress={() => pressCell(index)}
            style={[
              styles.cell,
              value[index] !== undefined && styles.filledCell,
              isCurrent && styles.currentCell,
            ]}
          >
            {value[index] ? <LargeFont>{value[index]}</LargeFont> : isCurrent ? <Cursor /> : null}
          </Pressable>
        );
      })}
    </View>
  );
}

function Cursor() {
  const styles = useStyles();
  const [opacity] = useState(() => new Animated.Value(1));
  useEffect(() => {
    const fadeTo = (toValue: number) =>
      Animated.timing(opacity, { toValue, duration: 100, delay: 450, useNativeDriver, isInteraction: false });
    const blinking = Animated.loop(Animated.sequence([fadeTo(0), fadeTo(1)]));
    blinking.start();
    return () => blinking.stop();
  }, [opacity]);
  return <Animated.View style={[styles.cursor, { opacity }]} />;
}

const useStyles = makeStyles(({ colors }) => ({
  row: { flexDirection: 'row', alignSelf: 'center', gap: 10 },
  // Above the empty cells, where a long press offers to paste. Its text is below the filled ones, so that a press never
  // moves the caret into it. Not transparent as a whole: iOS gives such views no touches.
  input: { position: 'absolute', inset: 0, zIndex: 1, padding: 0, color: 'transparent' },
  cell: {
    width: 42,
    height: 56,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 8,
    borderColor: colors.dividers.headerDivider,
    backgroundColor: colors.materialColorPalette.colorBackground,
  },
  filledCell: { zIndex: 2 },
  currentCell: { borderColor: colors.main.primary },
  cursor: { width: 2, height: 24, borderRadius: 1, backgroundColor: colors.main.primary },
}));
