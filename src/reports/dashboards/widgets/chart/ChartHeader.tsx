import { ScrollView, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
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
export function ChartHeader({ totals }: { totals?: ChartTotal[] | null }) {
  const { t } = useTranslation();
  const styles = useStyles();
  if (!totals) return null;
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
            <ExtraSmallFont style={styles.kind}>{t(`chart.${aggregation.toLowerCase()}`)}</ExtraSmallFont>
            <ExtraSmallFont style={styles.field} numberOfLines={1}>
              {fieldLabel}
            </ExtraSmallFont>
          </View>
          <View style={styles.separator} />
          <MediumBoldFont style={styles.value} numberOfLines={1}>
            {formattedValue}
          </MediumBoldFont>
        </View>
      ))}
    </ScrollView>
  );
}
