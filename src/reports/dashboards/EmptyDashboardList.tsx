import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { icon, line } from '@/ui/icons/icons';
import { makeStyles } from '@/ui/theme/makeStyles';
import { ExtraSmallFont, SmallFont } from '@/ui/theme/typography';
import { useTheme } from '@/ui/theme/useTheme';

/** Panels of a dashboard, one of them still to come. */
const EmptyDashboardIcon = icon(
  'EmptyDashboardIcon',
  line('M3 4h8v9H3zM14 4h7v5h-7zM3 16h8v4H3zM14 12h7v8h-7zM17.5 14.2v3.6M15.7 16h3.6', 1.1),
  72,
);

const useStyles = makeStyles(({ colors, text }) => ({
  block: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: 24 },
  title: {
    marginTop: 16,
    marginBottom: 8,
    textAlign: 'center',
    fontFamily: text.family.medium,
    color: colors.texts.inputText,
  },
  description: { textAlign: 'center', color: colors.texts.mediumGray },
}));

/** Shown in place of the widgets of a dashboard that has none. */
export function EmptyDashboardList() {
  const { t } = useTranslation();
  const styles = useStyles();
  const { colors } = useTheme().currentTheme;
  return (
    <View testID="empty-dashboard" style={styles.block}>
      <EmptyDashboardIcon fill={colors.icon.deepOnyx} />
      <SmallFont style={styles.title}>{t('dashboard.empty.title')}</SmallFont>
      <ExtraSmallFont style={styles.description}>{t('dashboard.empty.description')}</ExtraSmallFont>
    </View>
  );
}
