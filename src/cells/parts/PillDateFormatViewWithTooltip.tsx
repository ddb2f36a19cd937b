/*
 * Places the date pill beside an info icon whose tooltip tells the number of days in the range.
 * The same props feed both, but they measure separately: the pill works in hours for its
 * percentage, while the tooltip counts days from the raw dates.
 */
import { StyleSheet, View } from 'react-native';
import { getTime } from '@/fields/dates/timeZone';
import { useTranslation } from '@/i18n/useTranslation';
import { ToolTipWrapper } from '@/ui/feedback/ToolTipWrapper';
import { InfoCircle } from '@/ui/icons/icons';
import { namedDrawing } from '@/ui/icons/namedDrawing';
import { SmallFont } from '@/ui/theme/typography';
import { PillDateFormatView, type PillDateFormatViewProps } from './PillDateFormatView';

const DAY = 24 * 60 * 60 * 1000;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  pill: { flex: 1 },
  info: { marginLeft: 10 },
});

/** A missing end defaults to now. */
function countDays({ dateFrom, dateTo }: PillDateFormatViewProps): number {
  // Serves both ends, so a missing start also becomes now.
  const timeOf = (date?: string | null) => (date ? getTime(date) : Date.now());
  // Whole days, cut towards zero: 47 hours give 1 and 23 hours give 0. A start after the end gives
  // a negative count.
  return Math.trunc((timeOf(dateTo?.date) - timeOf(dateFrom?.date)) / DAY);
}

/** The pill with an info icon, whose tooltip shows the range's length. */
export function PillDateFormatViewWithTooltip(props: PillDateFormatViewProps) {
  const { t } = useTranslation();
  return (
    <View style={styles.row}>
      <View style={styles.pill}>
        <PillDateFormatView {...props} />
      </View>
      <View style={styles.info}>
        <ToolTipWrapper
          hasTooltip
          isAutoContentSize
          ToolTipContent={
            <SmallFont>{t('field-types.date-range.days', { count: countDays(props) })}</SmallFont>
          }
        >
          <View {...namedDrawing(t('accessibility.information'))}>
            <InfoCircle size={15} />
          </View>
        </ToolTipWrapper>
      </View>
    </View>
  );
}
