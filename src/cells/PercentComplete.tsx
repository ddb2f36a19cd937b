import { formatResult } from '@/fields/decimals';
import { toNumber } from '@/fields/numberComparisons';
import { plainText } from '@/fields/readValue';
import type { FieldCellProps } from './FieldCellProps';
import { CellFrame } from './parts/CellFrame';
import { Progress } from './parts/Progress';
import { DisplayFormat, getProgressIndicatorColor, getProgressVariantByIndex } from './parts/progressSizes';

type Props = FieldCellProps & { isShowWhenZeroPercent?: boolean };

export function PercentComplete({
  fieldValue,
  params,
  displayAsNumber = false,
  isShowWhenZeroPercent = false,
  ...views
}: Props) {
  const result = formatResult(fieldValue);
  const percent = result || (displayAsNumber ? '' : plainText(fieldValue) || '0');
  const isEmpty = displayAsNumber ? !percent : toNumber(percent) === 0 && !isShowWhenZeroPercent;
  return (
    <CellFrame {...views} isEmpty={isEmpty}>
      <Progress
        widthType={DisplayFormat.fullwidth}
        variant={getProgressVariantByIndex(params?.display_format)}
        progressPercent={percent}
        color={getProgressIndicatorColor(params?.color, params?.gradient_color)}
        displayAsNumber={displayAsNumber}
      />
    </CellFrame>
  );
}
