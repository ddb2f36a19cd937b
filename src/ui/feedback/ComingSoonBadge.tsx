import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { withAlpha } from '../theme/colors';
import { makeStyles } from '../theme/makeStyles';
import { ExtraSmallFont } from '../theme/typography';

const useStyles = makeStyles(({ colors, isLightTheme }) => ({
  badge: {
    paddingVertical: 2,
    paddingHorizontal: 8,
    borderRadius: 12,
    backgroundColor: withAlpha(colors.texts.disabledText, isLightTheme ? 0.3 : 0.2),
  },
  // White would be unreadable on the light badge.
  text: { color: colors.texts.mediumGray },
}));

/** Marks a row whose screen is not built yet. */
export function ComingSoonBadge({ text }: { text?: string }) {
  const styles = useStyles();
  const { t } = useTranslation();
  return (
    <View style={styles.badge}>
      <ExtraSmallFont style={styles.text}>{text ?? t('common.coming-soon')}</ExtraSmallFont>
    </View>
  );
}
