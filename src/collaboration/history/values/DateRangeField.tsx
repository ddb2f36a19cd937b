/*
 * Shows the old and the new date range, either as text or as a pill, depending on the field's
 * display format. The pill variant reads each side's range separately and strikes through the
 * previous one.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { PillDateFormatView } from '@/cells/parts/PillDateFormatView';
import { useDateLocale } from '@/cells/parts/useDateLocale';
import { DateDisplayFormat, DateDisplayFormatWithPill } from '@/fields/dates/dateDisplayFormats';
import { getFormattedDateRange, readDateRange } from '@/fields/dates/dateRanges';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import type { HistoryValueProps } from './HistoryValueProps';
import { DateRangeTextField } from './textFields';
import { getParams, TwoSides } from './TwoSides';
import { ValueContainer } from './ValueBlock';

/**
 * The pill is 288 wide where there is room and shrinks with a narrower container.
 */
const useStyles = makeStyles(() => ({ pill: { width: 288, maxWidth: '100%' } }));

export function DateRangeField(props: HistoryValueProps) {
  // Deciding here keeps the locale and colour hooks in the pill component, so they do not run for
  // ranges shown as text.
  const isPill = getParams(props.fieldParams).display_format === DateDisplayFormatWithPill.pill;
  return isPill ? <DateRangePillField {...props} /> : <DateRangeTextField {...props} />;
}

/**
 * An observer of its own, because the function passed as renderSide is not a component and cannot
 * call the hooks; their results reach it through the closure.
 */
const DateRangePillField = observer(function DateRangePillField(props: HistoryValueProps) {
  const styles = useStyles();
  const locale = useDateLocale();
  const { adaptiveSolutionColor } = useAdaptiveSolutionColor();
  return (
    <TwoSides
      {...props}
      renderSide={(value, isPrevious) => {
        const range = readDateRange(value);
        // A pill needs both ends. If either is missing, as with a range that was empty before,
        // that side draws nothing.
        return range.from_date && range.to_date ? (
          <ValueContainer isPrevious={isPrevious}>
            <View style={styles.pill}>
              <PillDateFormatView
                value={getFormattedDateRange(range, DateDisplayFormat.standard, locale)}
                dateFrom={range.from_date}
                dateTo={range.to_date}
                mainColor={adaptiveSolutionColor}
                height={24}
                fontSize={14}
                textDecoration={isPrevious ? 'line-through' : undefined}
              />
            </View>
          </ValueContainer>
        ) : null;
      }}
    />
  );
});
