/*
 * Shows a duration in the format that the field's settings ask for. The value is turned into
 * number text, formatted, and framed; the formatter's result decides whether the cell is empty.
 */
import { observer } from 'mobx-react-lite';
import { useFormatTimeHumanizer } from '@/fields/dates/useFormatTimeHumanizer';
import { numberText } from '@/fields/numberComparisons';
import { getSetting } from '@/model/fields/missingSettings';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont } from '@/ui/theme/typography';
import type { FieldCellProps } from './FieldCellProps';
import { BoardMargin } from './parts/BoardMargin';
import { CellFrame } from './parts/CellFrame';

const useStyles = makeStyles(() => ({ text: { fontWeight: '400' } }));

export const DurationField = observer(function DurationField({
  fieldValue,
  params,
  ...views
}: FieldCellProps) {
  const styles = useStyles();
  const { formatTimeHumanizer } = useFormatTimeHumanizer();
  // 5400 with the display format "long" and the duration format "hh:mm" becomes "1 hour 30
  // minutes". A duration of 0 gives no text, so a group of such records gets the empty title
  // instead of a blank one.
  const text = formatTimeHumanizer(
    numberText(fieldValue),
    getSetting('durationfield', params, 'display_format'),
    getSetting('durationfield', params, 'duration_format'),
  );
  return (
    <CellFrame {...views} isEmpty={!text}>
      <BoardMargin>
        <MediumFont numberOfLines={1} style={styles.text}>
          {text}
        </MediumFont>
      </BoardMargin>
    </CellFrame>
  );
});
