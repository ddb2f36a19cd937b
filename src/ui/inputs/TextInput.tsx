import {
  type ComponentProps,
  type ComponentRef,
  Fragment,
  type ReactNode,
  type Ref,
  useEffect,
  useRef,
  useState,
} from 'react';
import { Platform, Pressable, TextInput as NativeTextInput, type TextStyle, View } from 'react-native';
import { getFormattedDecimalValue } from '@/fields/decimals';
import { useTranslation } from '@/i18n/useTranslation';
import { isAndroid, isIOS } from '@/platform/device';
import { keepFocus, movesInto } from '../buttons/keepFocus';
import { Touchable } from '../buttons/Touchable';
import { ErrorText } from '../feedback/ErrorText';
import { CloseIcon } from '../icons/icons';
import { withAlpha } from '../theme/colors';
import { getLongWordStyle } from '../theme/longWords';
import { ExtraSmallFont, MediumFont } from '../theme/typography';
import { useTheme } from '../theme/useTheme';
import { keepSelected, selectsByItself, selectText } from './selectText';
import { showLineBreaks } from './showLineBreaks';
import { growsWithText, useStyles } from './TextInput.styles';
import { useMaxLength } from './useMaxLength';

type NativeProps = Omit<ComponentProps<typeof NativeTextInput>, 'value' | 'onBlur' | 'ref'>;
type BlurEvent = Parameters<NonNullable<ComponentProps<typeof NativeTextInput>['onBlur']>>[0];
type Blur = (event?: BlurEvent) => void;

export type TextInputProps<Item = unknown> = NativeProps & {
  value?: unknown;
  onBlur?: Blur;
  /** The maximum number of integer digits in decimal mode. */
  naturalMaxLength?: number;
  isError?: boolean;
  errorText?: string;
  leftComponent?: ReactNode;
  rightComponent?: ReactNode;
  isRightComponentVisible?: 'always' | 'notEditing' | 'onEdit';
  hasClearButton?: boolean;
  onClearButtonPress?: () => void;
  textAlign?: 'left' | 'center' | 'right';
  justifyContent?: 'flex-start' | 'center' | 'flex-end' | 'space-between';
  /** Hides error text, counter and underline. */
  noFooter?: boolean;
  hasUnderline?: boolean;
  hasBorder?: boolean;
  disabledLengthContainer?: boolean;
  /** Always renders plain text, never the native input. */
  onlyText?: boolean;
  /** Replaces editing when the text is pressed. */
  onTextPress?: () => void;
  disableOnlyTextPress?: boolean;
  isFormula?: boolean;
  isDecimalInput?: boolean;
  decimalScale?: number;
  decimalParams?: Parameters<typeof getFormattedDecimalValue>[1];
  /** Suggestions, shown under the field while it is focused. */
  items?: readonly Item[];
  renderItem?: (item: Item, index: number, blur: Blur) => ReactNode;
  setIsFocused?: (isFocused: boolean) => void;
  inputRef?: Ref<ComponentRef<typeof NativeTextInput>>;
};

const PRESS_TIME = 200;
const isBrowser = Platform.OS === 'web';
const defaultDecimalParams = { thousandSeparator: false, allowNegative: true };

/**
 * The shared text field. On Android, a filled field without focus is rendered as plain text, which is cheaper in
 * long forms and does not block scrolling; a press replaces it with the native input.
 */
export function TextInput<Item = unknown>(props: TextInputProps<Item>) {
  const {
    value,
    onChangeText,
    onBlur,
    naturalMaxLength,
    isError = false,
    errorText,
    leftComponent,
    rightComponent,
    isRightComponentVisible = 'always',
    hasClearButton = false,
    onClearButtonPress,
    textAlign = 'left',
    justifyContent = 'flex-start',
    noFooter = false,
    hasUnderline = true,
    hasBorder = false,
    disabledLengthContainer = false,
    onlyText = false,
    onTextPress,
    disableOnlyTextPress = false,
    isFormula = false,
    isDecimalInput = false,
    decimalScale = 2,
    decimalParams = defaultDecimalParams,
    items = [],
    renderItem,
    setIsFocused,
    inputRef,
    style,
    selectTextOnFocus,
    onFocus,
    ...nativeProps
  } = props;
  const { maxLength, multiline = false, secureTextEntry = false } = nativeProps;
  const styles = useStyles();
  const { t } = useTranslation();
  const { colors, isLightTheme } = useTheme().currentTheme;
  const [isEditing, setIsEditing] = useState(Boolean(nativeProps.autoFocus));
  const field = useRef<ComponentRef<typeof View>>(null);
  const suggestions = useRef<ComponentRef<typeof View>>(null);
  const leaving = useRef<ReturnType<typeof setTimeout>>(undefined);

  useEffect(() => {
    setIsFocused?.(isEditing);
    // Not when only the callback changes.
    // oxlint-disable-next-line react/exhaustive-deps
  }, [isEditing]);

  const shownValue = isDecimalInput
    ? getFormattedDecimalValue(value as string | number, { ...decimalParams, decimalScale })
    : value;
  const text = typeof shownValue === 'string' ? shownValue : '';
  const longest = useMaxLength(maxLength, text);
  const label = nativeProps.accessibilityLabel;
  const isAlwaysNative = isIOS || (isBrowser && !onTextPress && !disableOnlyTextPress);
  const isText = onlyText || isFormula || (!isAlwaysNative && text !== '' && !isEditing);

  const changeText = (newText: string) => {
    setIsEditing(true);
    onChangeText?.(
      isDecimalInput
        ? getFormattedDecimalValue(newText, {
            ...decimalParams,
            decimalScale,
            isOnChange: true,
            maxLength: naturalMaxLength,
          })
        : newText,
    );
  };

  const blur: Blur = (event) => {
    onBlur?.(event);
    setIsEditing(false);
  };

  const leave: Blur = (event) => {
    // Delay the blur: when the suggestions disappear, the content below moves up, and a press on it would
    // miss.
    if (items.length > 0) leaving.current = setTimeout(() => blur(event), PRESS_TIME);
    else blur(event);
  };

  const pressText = () => {
    if (isFormula) return;
    if (onTextPress) onTextPress();
    else setIsEditing(true);
  };

  const isRightShown =
    isRightComponentVisible === 'always' || (isRightComponentVisible === 'onEdit') === isEditing;

  return (
    <View ref={field} style={styles.field}>
      <View
        testID="input-container"
        style={[
          styles.row,
          { justifyContent },
          hasBorder && styles.border,
          hasBorder && multiline && styles.multilineBorder,
          hasUnderline && !hasBorder && !noFooter && styles.underline,
          isError && styles.errorLine,
        ]}
      >
        {leftComponent}
        {isText ? (
          <Pressable
            accessibilityRole={disableOnlyTextPress || isFormula ? undefined : 'button'}
            accessibilityLabel={label && !secureTextEntry ? `${label}, ${text}` : label}
            disabled={disableOnlyTextPress}
            onPress={pressText}
            style={[styles.textPress, disableOnlyTextPress && { cursor: 'auto' }]}
          >
            <MediumFont
              testID="only-text-input"
              numberOfLines={multiline ? undefined : 1}
              style={[styles.text, { textAlign }, style as TextStyle]}
            >
              {secureTextEntry ? '•'.repeat(text.length) : text}
            </MediumFont>
          </Pressable>
        ) : (
          <NativeTextInput
            testID="text-input"
            keyboardAppearance={isLightTheme ? 'light' : 'dark'}
            placeholderTextColor={withAlpha(colors.texts.labelGray, 0.6)}
            {...nativeProps}
            maxLength={longest}
            selectTextOnFocus={selectTextOnFocus && selectsByItself}
            onFocus={(event) => {
              clearTimeout(leaving.current);
              if (isAlwaysNative) setIsEditing(true);
              if (selectTextOnFocus) selectText(event);
              else keepSelected(event);
              onFocus?.(event);
            }}
            autoFocus={nativeProps.autoFocus || (isAndroid && isEditing)}
            ref={inputRef}
            value={multiline ? text : showLineBreaks(text)}
            onChangeText={changeText}
            onBlur={(event) => {
              if (!movesInto(suggestions.current, event)) leave(event);
            }}
            style={[styles.input, multiline && growsWithText, { textAlign }, style, getLongWordStyle(text)]}
          />
        )}
        {isEditing && hasClearButton && text !== '' ? (
          <View {...keepFocus}>
            <Touchable
              testID="clear-button"
              accessibilityLabel={t('accessibility.clear-text')}
              hitSlop={10}
              // The button disappears on blur, so it must not be a tab stop.
              tabIndex={-1}
              onPress={onClearButtonPress}
              style={styles.clear}
            >
              <CloseIcon isRounded fill={colors.lightGrey} />
            </Touchable>
          </View>
        ) : null}
        {isRightShown ? rightComponent : null}
      </View>
      {noFooter ? null : (
        <Footer
          errorText={isError ? errorText : undefined}
          length={text.length}
          maxLength={disabledLengthContainer ? undefined : maxLength}
        />
      )}
      {isEditing && renderItem && items.length > 0 ? (
        <View
          ref={suggestions}
          {...keepFocus}
          onBlur={(event) => {
            if (!movesInto(field.current, event)) blur();
          }}
        >
          {items.map((item, index) => (
            <Fragment key={index}>{renderItem(item, index, blur)}</Fragment>
          ))}
        </View>
      ) : null}
    </View>
  );
}

type FooterProps = { errorText?: string; length: number; maxLength?: number };

function Footer({ errorText, length, maxLength }: FooterProps) {
  const styles = useStyles();
  const { t } = useTranslation();
  if (!errorText && !maxLength) return null;
  return (
    <View style={styles.footer}>
      {errorText ? (
        <ErrorText testID="text-input-error" style={styles.error}>
          {errorText}
        </ErrorText>
      ) : null}
      {maxLength ? (
        <ExtraSmallFont
          testID="text-input-length-counter"
          style={[styles.counter, length >= maxLength && styles.fullCounter]}
        >
          {`${length} ${t('common.of')} ${maxLength}`}
        </ExtraSmallFont>
      ) : null}
    </View>
  );
}
