import { observer } from 'mobx-react-lite';
import { ReportView } from '@/model/ReportView';
import { makeStyles } from '@/ui/theme/makeStyles';
import { SmallFont } from '@/ui/theme/typography';
import { CellFrame } from './CellFrame';
import type { FieldCellProps } from './FieldCellProps';
import { formatDecimal } from './formatDecimal';
import { useReportView } from './useReportView';

const useStyles = makeStyles(({ colors }) => ({
  text: { color: colors.texts.inputText },
  onGrid: { maxWidth: 104 },
}));

export const PercentField = observer(function PercentField({ fieldValue, params, ...views }: FieldCellProps) {
  const styles = useStyles();
  const isOnGrid = useReportView() === ReportView.grid;
  const text = formatDecimal(fieldValue, {
    decimals: params?.precision,
    hasSeparator: params?.separator,
    suffix: ' %',
    hasSign: params?.allow_negative !== false,
  });
  return (
    <CellFrame {...views} isEmpty={!text}>
      <SmallFont numberOfLines={1} style={[styles.text, isOnGrid && styles.onGrid]}>
        {text}
      </SmallFont>
    </CellFrame>
  );
});
