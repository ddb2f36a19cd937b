/*
 * Draws a fixed picture of a table, with three translated titles above two rows of grey bars, and
 * uses no data of the field.
 */
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { makeStyles } from '@/ui/theme/makeStyles';
import { ExtraSmallFont } from '@/ui/theme/typography';

/**
 * Titles and bars have the same `flex`, and all rows the same `gap`, which keeps each bar under
 * its title. Another title therefore needs another bar in both rows.
 */
const useStyles = makeStyles(({ colors }) => ({
  table: { flex: 1, gap: 8, paddingVertical: 12 },
  row: { flexDirection: 'row', gap: 12 },
  cell: { flex: 1 },
  bar: { flex: 1, height: 8, borderRadius: 4, backgroundColor: colors.icon.lightGrey, opacity: 0.5 },
}));

/** An example of the table inside a record. */
export function SampleTable() {
  const styles = useStyles();
  const { t } = useTranslation();
  return (
    <View style={styles.table}>
      <View style={styles.row}>
        {['name', 'description', 'date'].map((name) => (
          <ExtraSmallFont key={name} numberOfLines={1} style={styles.cell}>
            {t(`field-types.subItems.fieldLabels.${name}`)}
          </ExtraSmallFont>
        ))}
      </View>
      {[1, 2].map((row) => (
        <View key={row} style={styles.row}>
          {[1, 2, 3].map((column) => (
            <View key={column} style={styles.bar} />
          ))}
        </View>
      ))}
    </View>
  );
}
