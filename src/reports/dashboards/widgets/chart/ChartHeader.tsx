import { ScrollView, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { COMPACT_FONT_SCALE } from '@/ui/theme/FontSize';
import { makeStyles } from '@/ui/theme/makeStyles';
import { ExtraSmallFont, MediumBoldFont } from '@/ui/theme/typography';
import type { ChartTotal } from './ChartValueModel';

const useStyles = makeStyles(({ colors }) => ({
  row: { flexGrow: 0, maxHeight: 50 },
  content: { alignItems: 'center', gap: 20 },
  total: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  kind: { color: colors.texts.darkBlue },
  field: { maxWidth: 180, color: colors.texts.darkBlue },
  separator: { width: 1, height: 28, backgroundColor: colors.texts.disabledText },
  value: { color: colors.texts.darkBlue },
}));

/** The totals above a chart. */
export function ChartHeader({ totals }: { totals: ChartTotal[] }) {
  const { t } = useTranslation();
  const styles = useStyles();
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.row}
      contentContainerStyle={styles.content}
      testID="chart-header"
    >
      {totals.map(({ fieldLabel, formattedValue, aggregation }) => (
        <View key={`${aggregation} ${fieldLabel}`} style={styles.total} accessible>
          <View>
            <ExtraSmallFont maxFontSizeMultiplier={COMPACT_FONT_SCALE} style={styles.kind}>
              {t(`chart.${aggregation.toLowerCase()}`)}
            </ExtraSmallFont>
            <ExtraSmallFont maxFontSizeMultiplier={COMPACT_FONT_SCALE} numberOfLines={1} style={styles.field}>
              {fieldLabel}
            </ExtraSmallFont>
          </View>
          <View style={styles.separator} />
          <MediumBoldFont maxFontSizeMultiplier={COMPACT_FONT_SCALE} numberOfLines={1} style={styles.value}>
            {formattedValue}
          </MediumBoldFont>
        </View>
      ))}
    </ScrollView>
  );
}
