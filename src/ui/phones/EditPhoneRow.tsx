/*
 * Edits one phone number in a row with optional pickers for its country and type and an optional
 * remove button. The row doesn't store the phone: `useTypedPhone` handles the typing and is given
 * `onNumberChange` to report to the caller, while presses on the pickers and the button go
 * straight to the caller's handlers. Its own state is just whether the input has the focus, which
 * decides between the typed and the formatted number.
 */
import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { getPhoneTypeName, type PhoneEntry } from '@/model/fields/phones';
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
import type { ReadPhone } from './phoneNumbers';
import { usePhoneHook } from './usePhoneHook';
import { useTypedPhone } from './useTypedPhone';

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
  /**
   * `onRemovePhone` has no effect without this, as the button is its one trigger.
   */
  removeButton?: boolean;
  primaryColor?: string;
  /**
   * Undefined means no error. An empty string still thickens and colours the line below the row.
   */
  error?: string;
  isEmptyWrapperMargin?: boolean;
};

/** With less room, the number moves below its type: some languages have long names for the types. */
const LEAST_NUMBER_WIDTH = 140;

/**
 * `entry` wraps, and the number in it starts from a basis of 140 times the font scale: at a scale
 * of 1.5 it asks for 210 and moves to a second line if the pickers leave less. The remove button
 * is outside `entry`, so it doesn't wrap with it.
 */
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
  // `typing` holds the handlers that the input below calls on changes and on leaving.
  const { number, country, ...typing } = useTypedPhone(phone, onNumberChange);
  const styles = useStyles();
  const { t } = useTranslation();
  const { colors } = useTheme().currentTheme;
  const { getPhonePlaceholderNumber, getTransformPhone } = usePhoneHook();
  const fontScale = useFontScale();
  // While focused, the input shows the number as typed, because reformatting during typing would
  // move the text under the cursor. Without the focus it shows the formatted number, or the typed
  // one where formatting gives an empty text.
  const [isFocused, setIsFocused] = useState(false);
  // Without a name for the type, the picker stays in place with an empty text, so a type can still
  // be chosen.
  const typeName = getPhoneTypeName(phone.phone_type);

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
              onChange={typing.onChange}
              onChangeText={typing.onChangeText}
              onFocus={() => {
                setIsFocused(true);
                onFocus?.();
              }}
              onBlur={() => {
                // The caller's `onBlur` comes last, so whatever `onLeave` reports at once through
                // `onNumberChange` reaches the caller before it.
                setIsFocused(false);
                typing.onLeave();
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
  /**
   * Needed where the content doesn't speak for itself: the flag picker names its country here,
   * while the type picker relies on its visible text.
   */
  label?: string;
  color?: string;
  style?: object;
  onPress?: () => void;
  children: ReactNode;
};

/**
 * A pressable value with a small arrow. The given style comes after the shared one and can
 * override it, as the type picker does to push its arrow to the far end.
 */
function Picker({ testID, label, color, style, onPress, children }: PickerProps) {
  const styles = useStyles();
  return (
    <Touchable testID={testID} accessibilityLabel={label} onPress={onPress} style={[styles.picker, style]}>
      {children}
      <ArrowDownSmallIcon size={10} fill={color} />
    </Touchable>
  );
}
