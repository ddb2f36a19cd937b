/*
 * Wraps the shared text input in a coloured box and draws its own footer below, with the error and
 * the count of used characters. The input's built-in footer is turned off, so that these aren't
 * shown inside the box.
 */
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { ErrorText } from '../feedback/ErrorText';
import { SolutionDescriptionIcon } from '../icons/icons';
import { makeStyles } from '../theme/makeStyles';
import { SmallFont } from '../theme/typography';
import { useTheme } from '../theme/useTheme';
import { TextInput, type TextInputProps } from './TextInput';

const useStyles = makeStyles(({ colors, isLightTheme }) => ({
  field: { width: '100%' },
  box: {
    justifyContent: 'center',
    minHeight: 48,
    paddingHorizontal: 12,
    borderRadius: 12,
    backgroundColor: isLightTheme ? colors.container.background : colors.container.porcelain,
  },
  footer: { flexDirection: 'row-reverse', justifyContent: 'space-between', gap: 12, marginTop: 6 },
  error: { flexShrink: 1 },
  counter: { color: colors.texts.mediumGray },
}));

/** The one-line name field of the rename and duplicate sheets. */
export function EditNameTextInput(props: TextInputProps) {
  // Read without being taken out of the props, so the spread still passes them to the input. The
  // spread comes last, so a caller can replace the test ID, the label or the icon.
  const { value, maxLength, isError, errorText } = props;
  const styles = useStyles();
  const { t } = useTranslation();
  const { colors } = useTheme().currentTheme;
  // Without a text value the counter starts at 0. "Tasks" with a limit of 50 shows 5 and 50 around
  // the translated word; with no limit there is no counter.
  const length = typeof value === 'string' ? value.length : 0;
  return (
    <View style={styles.field}>
      <View style={styles.box}>
        <TextInput
          noFooter
          testID="change-name-input"
          accessibilityLabel={t('solutions.edit.name')}
          rightComponent={<SolutionDescriptionIcon fill={colors.icon.lightGrey} />}
          {...props}
        />
      </View>
      <View style={styles.footer}>
        {isError && errorText ? (
          <ErrorText testID="text-input-error" style={styles.error}>
            {errorText}
          </ErrorText>
        ) : null}
        {maxLength ? (
          <SmallFont style={styles.counter}>{`${length} ${t('common.of')} ${maxLength}`}</SmallFont>
        ) : null}
      </View>
    </View>
  );
}
