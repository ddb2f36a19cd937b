/*
 * Shows a title input in a box tinted with the solution's colour, with a counter and an error text
 * below it. The window height decides both how tall the box is and when the counter appears, which
 * leaves more room for the rest of a low screen.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { ErrorText } from '../feedback/ErrorText';
import { useIsLowWindow } from '../hooks/useIsLowWindow';
import { SolutionDescriptionIcon } from '../icons/icons';
import { withAlpha } from '../theme/colors';
import { makeStyles } from '../theme/makeStyles';
import { SmallFont } from '../theme/typography';
import { useAdaptiveSolutionColor } from '../theme/useAdaptiveSolutionColor';
import { useTheme } from '../theme/useTheme';
import { TextInput, type TextInputProps } from './TextInput';

/**
 * Only these input props are accepted; the style, the icon and the footer are settled here and
 * can't be passed in.
 */
type Props = Pick<
  TextInputProps,
  | 'value'
  | 'onChangeText'
  | 'placeholder'
  | 'editable'
  | 'autoFocus'
  | 'inputRef'
  | 'onBlur'
  | 'selectTextOnFocus'
> & {
  errorText?: string;
  /** Shows how much of the length is used; in a low window only when there is none left. */
  maxLength?: number;
};

/**
 * The low box comes after the normal one in the style array, so its minimum height of 44 wins over
 * 56.
 */
const useStyles = makeStyles(({ colors }) => ({
  box: { justifyContent: 'center', minHeight: 56, paddingHorizontal: 12, borderRadius: 12 },
  lowBox: { minHeight: 44 },
  name: { marginRight: 8 },
  footer: { flexDirection: 'row-reverse', justifyContent: 'space-between', gap: 12, marginTop: 6 },
  error: { flexShrink: 1 },
  counter: { color: colors.texts.mediumGray },
}));

/** The name of a field or a task, on a hint of the solution's colour. */
export const FieldTitleInput = observer(function FieldTitleInput({ errorText, maxLength, ...props }: Props) {
  // The error text is kept from the input and shown in the footer alone; the limit is handed on
  // explicitly, since it was taken out of the props.
  const styles = useStyles();
  const { t } = useTranslation();
  const { isLightTheme } = useTheme().currentTheme;
  const { adaptiveSolutionColor: color } = useAdaptiveSolutionColor();
  const isLowWindow = useIsLowWindow();
  const length = typeof props.value === 'string' ? props.value.length : 0;
  // The footer row is reversed, so the counter, though first, stands at the right and the error at
  // the left. In a low window with a limit of 50, the counter is hidden at 49 characters and
  // appears at 50. The icon goes away only when editable is exactly false; leaving it out counts
  // as editable.
  return (
    <View>
      <View
        testID="input-container"
        style={[
          styles.box,
          isLowWindow && styles.lowBox,
          { backgroundColor: withAlpha(color, isLightTheme ? 0.06 : 0.1) },
        ]}
      >
        <TextInput
          noFooter
          testID="field-title-input"
          accessibilityLabel={t('solutions.edit.name')}
          maxLength={maxLength}
          {...props}
          style={styles.name}
          rightComponent={
            props.editable === false ? undefined : <SolutionDescriptionIcon fill={withAlpha(color, 0.5)} />
          }
        />
      </View>
      <View style={styles.footer}>
        {maxLength && (!isLowWindow || length >= maxLength) ? (
          <SmallFont testID="text-max-length" style={styles.counter}>
            {`${length} ${t('common.of')} ${maxLength}`}
          </SmallFont>
        ) : null}
        {errorText ? (
          <ErrorText testID="text-input-error" style={styles.error}>
            {errorText}
          </ErrorText>
        ) : null}
      </View>
    </View>
  );
});
