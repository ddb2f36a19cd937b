import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { Illustration } from '../icons/illustrations';
import { makeStyles } from '../theme/makeStyles';
import { MediumFont } from '../theme/typography';

const useStyles = makeStyles((theme) => ({
  body: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 16,
    padding: 32,
    backgroundColor: theme.colors.materialColorPalette.colorBackground,
  },
}));

/** Stands in the place of what has not been built yet. */
export function ComingSoon() {
  const { t } = useTranslation();
  const styles = useStyles();
  return (
    <View style={styles.body}>
      <Illustration sign="template" />
      <MediumFont>{t('common.coming-soon')}</MediumFont>
    </View>
  );
}
