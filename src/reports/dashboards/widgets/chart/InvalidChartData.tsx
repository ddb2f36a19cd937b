import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { icon, line } from '@/ui/icons/icons';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumBoldFont, SmallFont } from '@/ui/theme/typography';
import { useTheme } from '@/ui/theme/useTheme';

const EmptyChartIcon = icon('EmptyChartIcon', line('M4 4v16h16M8.5 16v-3M12.5 16V9M16.5 16v-5', 1.2), 72);

const useStyles = makeStyles(({ colors }) => ({
  block: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 8, paddingHorizontal: 16 },
  text: { textAlign: 'center', color: colors.texts.darkBlue },
}));

/** Shown in place of a chart without data. */
export function InvalidChartData() {
  const { t } = useTranslation();
  const styles = useStyles();
  const { texts } = useTheme().currentTheme.colors;
  return (
    <View style={styles.block} testID="invalid-chart-data">
      <EmptyChartIcon fill={texts.disabledText} />
      <MediumBoldFont style={styles.text}>{t('chart.no-data.title')}</MediumBoldFont>
      <SmallFont style={styles.text}>{t('chart.no-data.description')}</SmallFont>
    </View>
  );
}
