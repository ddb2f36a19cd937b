import { observer } from 'mobx-react-lite';
import { type ComponentProps, useState } from 'react';
import { TextInput as NativeTextInput, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { keepFocus } from '../buttons/keepFocus';
import { Touchable } from '../buttons/Touchable';
import { ErrorText } from '../feedback/ErrorText';
import { CloseIcon } from '../icons/icons';
import { withAlpha } from '../theme/colors';
import { makeStyles } from '../theme/makeStyles';
import { useAdaptiveSolutionColor } from '../theme/useAdaptiveSolutionColor';
import { useMaxLength } from './useMaxLength';

type Props = ComponentProps<typeof NativeTextInput> & {
  onClearButtonPress?: () => void;
  errorText?: string;
};

const useStyles = makeStyles(({ colors, text, isLightTheme }) => ({
  ring: { marginBottom: 12, borderWidth: 2, borderRadius: 10, borderColor: 'transparent' },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 40,
    paddingHorizontal: 8,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: withAlpha(colors.progress.backgroundDark, isLightTheme ? 1 : 0.2),
  },
  input: {
    flex: 1,
    minWidth: 0,
    height: 36,
    padding: 0,
    fontFamily: text.family.regular,
    fontSize: 16,
    color: isLightTheme ? colors.texts.darkBlue : colors.main.light,
  },
  clear: { width: 16, height: 16, marginLeft: 8, alignItems: 'center', justifyContent: 'center' },
  error: { marginBottom: 6 },
}));

/** The text field that adds a tag to a list. */
export const TagInput = observer(function TagInput({
  onClearButtonPress,
  errorText,
  onBlur,
  maxLength = 20,
  ...props
}: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { adaptiveSolutionColor, isLightTheme, theme } = useAdaptiveSolutionColor();
  const [isFocused, setIsFocused] = useState(false);
  const { disabledText } = theme.colors.texts;
  const longest = useMaxLength(maxLength, props.value);
  const isFull = isFocused && (props.value?.length ?? 0) >= maxLength;
  const message =
    errorText || (isFull ? t('validation-errors.max-length-text-area', { $maxLength: maxLength }) : '');
  return (
    <>
      <View style={[styles.ring, isFocused && { borderColor: withAlpha(adaptiveSolutionColor, 0.3) }]}>
        <View style={[styles.box, isFocused && { borderColor: adaptiveSolutionColor }]}>
          <NativeTextInput
            testID="add-tag-field"
            accessibilityLabel={t('field-types.tag.add-tag')}
            placeholder={t('field-types.tag.tag-input-placeholder')}
            placeholderTextColor={isLightTheme ? disabledText : withAlpha(theme.colors.main.light, 0.2)}
            maxLength={longest}
            onFocus={() => setIsFocused(true)}
            {...props}
            onBlur={(event) => {
              onBlur?.(event);
              setIsFocused(false);
            }}
            style={styles.input}
          />
          <View {...keepFocus}>
            <Touchable
              testID="remove-tag-button"
              accessibilityLabel={t('accessibility.remove')}
              hitSlop={12}
              onPress={onClearButtonPress}
              style={styles.clear}
            >
              <CloseIcon size={10} fill={isLightTheme ? disabledText : withAlpha(disabledText, 0.5)} />
            </Touchable>
          </View>
        </View>
      </View>
      {message ? <ErrorText style={styles.error}>{message}</ErrorText> : null}
    </>
  );
});
