import { type ReactNode, useRef, useState } from 'react';
import { View } from 'react-native';
import { digitsOf } from '@/fields/phoneNumbers';
import { useTranslation } from '@/i18n/useTranslation';
import { defaultCountryCode, getPhoneTypeName, type PhoneEntry } from '@/model/fields/phones';
import { emojiFlag } from '@/utils/emojiFlag';
import { removeLabel } from '../buttons/removeLabel';
import { Touchable } from '../buttons/Touchable';
import { ErrorText } from '../feedback/ErrorText';
import { useFontScale } from '../hooks/useFontScale';
import { ArrowDownSmallIcon, CloseIcon } from '../icons/icons';
import { TextInput } from '../inputs/TextInput';
import { makeStyles } from '../theme/makeStyles';
import { MediumFont, NormalFont } from '../theme/typography';
import { useTheme } from '../theme/useTheme';
import { addExtension } from './addExtension';
import type { ReadPhone } from './phoneNumbers';
import { usePhoneHook } from './usePhoneHook';

type Props = {
  phone: PhoneEntry;
  onNumberChange: (changes: ReadPhone) => void;
  onSelectedFlag?: () => void;
  onSelectedType?: () => void;
  onRemovePhone?: () => void;
  onBlur?: () => void;
  onFocus?: () => void;
  /** Focuses the number. */
  onActive?: boolean;
  shouldShowFlag?: boolean;
  shouldShowType?: boolean;
  removeButton?: boolean;
  primaryColor?: string;
  error?: string;
  isEmptyWrapperMargin?: boolean;
};

/** With less room, the number moves below its type: some languages have long names for the types. */
const LEAST_NUMBER_WIDTH = 140;

const useStyles = makeStyles(({ colors }) => ({
  block: { marginHorizontal: 12 },
  noMargin: { marginHorizontal: 0 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 44,
    borderBottomWidth: 1,
    borderBottomColor: colors.border.field,
  },
  errorRow: { borderBottomWidth: 2, borderBottomColor: colors.main.error },
  entry: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
  picker: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 44, marginRight: 12 },
  typePicker: { minWidth: 75, justifyContent: 'space-between' },
  type: { flexShrink: 1, color: colors.texts.inputText },
  number: { flexGrow: 1, flexShrink: 1 },
  remove: { marginLeft: 16 },
  error: { marginTop: 4 },
}));

const countSame = (a: readonly string[], b: readonly string[]) => {
  const first = a.findIndex((character, index) => character !== b[index]);
  return first === -1 ? a.length : first;
};

/** Whether a key has changed a text before its end. What is pasted there counts as a new text. */
function isTypedInside(before: string, after: string): boolean {
  const start = countSame([...before], [...after]);
  const [oldRest, rest] = [before, after].map((text) => [...text].slice(start).toReversed());
  const end = countSame(oldRest!, rest!);
  return end > 0 && rest!.length - end <= 1;
}

/** A phone number being edited. */
export function EditPhoneRow({
  phone,
  onNumberChange,
  onSelectedFlag,
  onSelectedType,
  onRemovePhone,
  onBlur,
  onFocus,
  onActive,
  shouldShowFlag,
  shouldShowType,
  removeButton,
  primaryColor,
  error,
  isEmptyWrapperMargin,
}: Props) {
  // With its extension, which could not be corrected or removed otherwise, and would stay behind another number.
  const number = addExtension(phone.phone_number, phone.phone_extension);
  const country = phone.phone_country || defaultCountryCode;
  const styles = useStyles();
  const { t } = useTranslation();
  const { colors } = useTheme().currentTheme;
  const { readTypedNumber, getPhonePlaceholderNumber, getTransformPhone } = usePhoneHook();
  const fontScale = useFontScale();
  const [isFocused, setIsFocused] = useState(false);
  const typeName = getPhoneTypeName(phone.phone_type);
  const isComposing = useRef(false);
  /** Whether the text is to be read when the input is left. */
  const isLoose = useRef(false);

  const change = (text: string) => {
    const read = readTypedNumber(text, country);
    // Formatted anew, a number that is corrected in the middle would lose the cursor, and a number with other words would
    // lose them before they are complete: the digits of an extension would join the others. And the first digits of a
    // number can be a number too: of another country behind 00, or a local one, which gets its area code. Or they are a
    // prefix in this country, and not in the one that is chosen next.
    isLoose.current =
      !/^(?!00)\+?[\d ]*$/.test(text) ||
      isComposing.current ||
      isTypedInside(number, text) ||
      (text.includes('+')
        ? !digitsOf(text).endsWith(digitsOf(read.phone_number))
        : digitsOf(text) !== digitsOf(read.phone_number));
    const typed = isLoose.current ? { phone_country: country, phone_number: text } : read;
    onNumberChange({ phone_extension: '', ...typed });
  };

  return (
    <View style={[styles.block, isEmptyWrapperMargin && styles.noMargin]}>
      <View style={[styles.row, error !== undefined && styles.errorRow]}>
        <View style={styles.entry}>
          {shouldShowFlag ? (
            <Picker
              testID="flag-container"
              label={`${t('field-types.phone.defaults.default-phone-editor.label')}: ${country}`}
              color={primaryColor}
              onPress={onSelectedFlag}
            >
              <NormalFont>{emojiFlag(country.toUpperCase())}</NormalFont>
            </Picker>
          ) : null}
          {shouldShowType ? (
            <Picker
              testID="type-container"
              color={primaryColor}
              style={styles.typePicker}
              onPress={onSelectedType}
            >
              <MediumFont numberOfLines={1} style={styles.type}>
                {typeName ? t(`field-types.phone.settings.${typeName}`) : ''}
              </MediumFont>
            </Picker>
          ) : null}
          <View style={[styles.number, { flexBasis: LEAST_NUMBER_WIDTH * fontScale }]}>
            <TextInput
              testID="number-phone-input"
              accessibilityLabel={t('field-types.basic.phone')}
              inputMode="tel"
              hasUnderline={false}
              noFooter
              autoFocus={onActive}
              placeholder={getPhonePlaceholderNumber(country)}
              value={isFocused ? number : getTransformPhone(phone) || number}
              // Only browsers tell.
              onChange={({ nativeEvent }) => {
                isComposing.current = 'isComposing' in nativeEvent && nativeEvent.isComposing === true;
              }}
              onChangeText={change}
              onFocus={() => {
                setIsFocused(true);
                onFocus?.();
              }}
              onBlur={() => {
                setIsFocused(false);
                const read = readTypedNumber(number, country);
                // Any other number is read when it is saved, for the country that it has then.
                const isRead = read.phone_country !== country || read.phone_extension;
                if (isLoose.current && isRead) onNumberChange(read);
                isLoose.current = false;
                onBlur?.();
              }}
            />
          </View>
        </View>
        {removeButton ? (
          <Touchable
            testID="remove-button"
            accessibilityLabel={removeLabel(t, number)}
            hitSlop={16}
            onPress={onRemovePhone}
            style={styles.remove}
          >
            <CloseIcon size={12} fill={colors.buttons.close} />
          </Touchable>
        ) : null}
      </View>
      {error === undefined ? null : (
        <ErrorText testID="error-container" style={styles.error}>
          {error}
        </ErrorText>
      )}
    </View>
  );
}

type PickerProps = {
  testID: string;
  label?: string;
  color?: string;
  style?: object;
  onPress?: () => void;
  children: ReactNode;
};

function Picker({ testID, label, color, style, onPress, children }: PickerProps) {
  const styles = useStyles();
  return (
    <Touchable testID={testID} accessibilityLabel={label} onPress={onPress} style={[styles.picker, style]}>
      {children}
      <ArrowDownSmallIcon size={10} fill={color} />
    </Touchable>
  );
}
