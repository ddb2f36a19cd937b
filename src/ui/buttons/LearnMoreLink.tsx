import type { StyleProp, ViewStyle } from 'react-native';
import { type linkingType, redirectTo } from '@/api/redirectTo';
import { useTranslation } from '@/i18n/useTranslation';
import { makeStyles } from '../theme/makeStyles';
import { MediumFont } from '../theme/typography';
import { Touchable } from './Touchable';

const useStyles = makeStyles(({ accents }) => ({ text: { color: accents.link } }));

/** Opens a help page outside the app. */
export function LearnMoreLink({ link, style }: { link: linkingType; style?: StyleProp<ViewStyle> }) {
  const styles = useStyles();
  const { t } = useTranslation();
  return (
    <Touchable accessibilityRole="link" hitSlop={20} onPress={() => void redirectTo(link)} style={style}>
      <MediumFont style={styles.text}>{t('solutions-notifications.learn-more')}</MediumFont>
    </Touchable>
  );
}
