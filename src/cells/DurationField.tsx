import { observer } from 'mobx-react-lite';
import { useFormatTimeHumanizer } from '@/fields/dates/useFormatTimeHumanizer';
import { numberText } from '@/fields/numberComparisons';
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
  const { display_format: style, duration_format: units } = params ?? {};
  const text = style && units ? formatTimeHumanizer(numberText(fieldValue), style, units) : '';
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
