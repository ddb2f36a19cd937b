import { makeStyles } from '../theme/makeStyles';
import { NormalFont } from '../theme/typography';
import { Touchable } from './Touchable';

const useStyles = makeStyles(({ colors, isLightTheme }) => ({
  button: {
    width: '100%',
    minHeight: 48,
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: 6,
    paddingHorizontal: 16,
    borderRadius: 12,
    backgroundColor: '#3A86FF',
  },
  disabled: { opacity: 0.4, backgroundColor: isLightTheme ? '#3A86FF' : '#3F3F3F' },
  title: { lineHeight: 28, fontWeight: '500', color: colors.main.light },
}));

type Props = { title: string; onPress?: () => void; disabled?: boolean };

/** The full-width primary button. */
export function AppButton({ title, onPress = () => undefined, disabled = false }: Props) {
  const styles = useStyles();
  return (
    <Touchable
      testID="ButtonContainer"
      disabled={disabled}
      onPress={onPress}
      activeOpacity={0.8}
      style={[styles.button, disabled && styles.disabled]}
    >
      <NormalFont numberOfLines={1} style={styles.title}>
        {title}
      </NormalFont>
    </Touchable>
  );
}
