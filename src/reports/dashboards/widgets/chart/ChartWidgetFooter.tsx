import { ScrollView, View } from 'react-native';
import { COMPACT_FONT_SCALE } from '@/ui/theme/FontSize';
import { makeStyles } from '@/ui/theme/makeStyles';
import { Typography } from '@/ui/theme/typography';
import type { ChartParams } from './chartPage';
import type { ChartLegend } from './ChartValueModel';

interface Props {
  legends: ChartLegend[];
  benchmarks: ChartParams['benchmarks'];
}

const useStyles = makeStyles(() => ({
  row: { flexGrow: 0, maxHeight: 30 },
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 14 },
  item: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  dot: { width: 10, height: 10, borderRadius: 5 },
  ring: { borderWidth: 2 },
  dashes: { flexDirection: 'row', gap: 3 },
  dash: { width: 8, height: 2 },
}));

function Label({ text }: { text: string }) {
  return (
    <Typography fontSize={12} fontWeight={600} numberOfLines={1} maxFontSizeMultiplier={COMPACT_FONT_SCALE}>
      {text}
    </Typography>
  );
}

/** The legend below a chart, with the names of its benchmarks. */
export function ChartWidgetFooter({ legends, benchmarks }: Props) {
  const styles = useStyles();
  if (legends.length === 0) return null;
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      bounces={false}
      overScrollMode="never"
      style={styles.row}
      contentContainerStyle={styles.content}
      testID="chart-footer"
    >
      {legends.map(({ id, color, label }) => (
        <View key={id} style={styles.item}>
          <View style={[styles.dot, { backgroundColor: color }]} />
          <Label text={label} />
        </View>
      ))}
      {benchmarks?.values.map(({ id, color, name }) => (
        <View key={id} style={styles.item}>
          <View style={[styles.dot, styles.ring, { borderColor: color }]} />
          <Label text={name} />
          <View style={styles.dashes}>
            {[0, 1, 2].map((dash) => (
              <View key={dash} style={[styles.dash, { backgroundColor: color }]} />
            ))}
          </View>
        </View>
      ))}
    </ScrollView>
  );
}
