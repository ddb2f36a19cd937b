import { useTranslation } from '@/i18n/useTranslation';
import { Touchable } from '../buttons/Touchable';
import { FontSize } from '../theme/FontSize';
import { makeStyles } from '../theme/makeStyles';
import { Typography } from '../theme/typography';

const useStyles = makeStyles(({ colors }) => ({
  button: { height: 44, marginVertical: 12, alignItems: 'center', justifyContent: 'center' },
  text: { color: colors.texts.labelGray },
}));

/** The full-width "Clear" button below a picker. */
export function ClearButton({ onPress }: { onPress: () => void }) {
  const styles = useStyles();
  const { t } = useTranslation();
  return (
    <Touchable testID="clear-button" onPress={onPress} style={styles.button}>
      <Typography fontSize={FontSize.M} style={styles.text}>
        {t('common.clear')}
      </Typography>
    </Touchable>
  );
}
