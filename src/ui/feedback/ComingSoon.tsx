/*
 * Fills its parent with a centred illustration and a translated line of text. It takes no props
 * and keeps no state, so it can stand in for a whole screen body.
 */
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { Illustration } from '../icons/illustrations';
import { makeStyles } from '../theme/makeStyles';
import { MediumFont } from '../theme/typography';

/**
 * `flex: 1` takes the parent's free height; without it the content would not sit in the middle.
 */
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

/** The placeholder of a feature that is not built yet. */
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
