/*
 * Shows a start and an end date, either as plain text with an arrow or as a pill. The value is
 * read into a range, the range into two texts, and these texts decide both whether the cell is
 * empty and whether a pill is possible. The pill also gets the dates themselves and the solution's
 * main colour.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { DateDisplayFormatWithPill } from '@/fields/dates/dateDisplayFormats';
import { getRangeTexts, readDateRange } from '@/fields/dates/dateRanges';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { SmallFont } from '@/ui/theme/typography';
import type { FieldCellProps } from './FieldCellProps';
import { CellFrame } from './parts/CellFrame';
import { PillDateFormatView } from './parts/PillDateFormatView';
import { useDateLocale } from './parts/useDateLocale';
import { useIsOnGrid } from './parts/useIsOnBoard';

const styles = StyleSheet.create({
  text: { fontWeight: 'normal' },
  onGrid: { width: 192, maxWidth: '100%' },
});

export const DateRangeField = observer(function DateRangeField({
  fieldValue,
  params,
  ...views
}: FieldCellProps) {
  const locale = useDateLocale();
  const isOnGrid = useIsOnGrid();
  const { mainSolutionColor } = useCurrentSolution();
  const range = readDateRange(fieldValue);
  const [from, to] = getRangeTexts(range, params?.display_format ?? undefined, locale);
  // The arrow is part of the text even when one side is empty. That is why emptiness is tested on
  // the two parts below: this string itself is never empty.
  const text = `${from}  →  ${to}`;
  // The pill needs both ends. A range with one date falls back to the plain text, even if the pill
  // format is set.
  const isPill = params?.display_format === DateDisplayFormatWithPill.pill && Boolean(from && to);
  // On a grid the pill is 192 wide at most and shrinks with a narrower cell; elsewhere its wrapper
  // sets no width.
  return (
    <CellFrame {...views} isEmpty={!from && !to}>
      {isPill ? (
        <View style={isOnGrid && styles.onGrid}>
          <PillDateFormatView
            value={text}
            dateFrom={range.from_date}
            dateTo={range.to_date}
            mainColor={mainSolutionColor}
            height={24}
            fontSize={14}
          />
        </View>
      ) : (
        <SmallFont testID="date-range-field" numberOfLines={1} style={styles.text}>
          {text}
        </SmallFont>
      )}
    </CellFrame>
  );
});
