import { observer } from 'mobx-react-lite';
import { formatPercent } from '@/fields/decimals';
import { makeStyles } from '@/ui/theme/makeStyles';
import { SmallFont } from '@/ui/theme/typography';
import type { FieldCellProps } from './FieldCellProps';
import { CellFrame } from './parts/CellFrame';
import { useIsOnGrid } from './parts/useIsOnBoard';

const useStyles = makeStyles(({ colors }) => ({
  text: { color: colors.texts.inputText },
  onGrid: { maxWidth: 104 },
}));

export const PercentField = observer(function PercentField({ fieldValue, params, ...views }: FieldCellProps) {
  const styles = useStyles();
  const isOnGrid = useIsOnGrid();
  const text = formatPercent(fieldValue, params);
  return (
    <CellFrame {...views} isEmpty={!text}>
      <SmallFont numberOfLines={1} style={[styles.text, isOnGrid && styles.onGrid]}>
        {text}
      </SmallFont>
    </CellFrame>
  );
});
