import { plainText } from '@/fields/readValue';
import { toNumber } from '@/fields/numberComparisons';
import { CellFrame } from './CellFrame';
import type { FieldCellProps } from './FieldCellProps';
import { Progress } from './Progress';
import { DisplayFormat, getProgressIndicatorColor, getProgressVariantByIndex } from './progressSizes';

type Props = FieldCellProps & { isShowWhenZeroPercent?: boolean };

export function PercentComplete({
  fieldValue,
  params,
  displayAsNumber = false,
  isShowWhenZeroPercent = false,
  ...views
}: Props) {
  const percent = plainText(fieldValue) || '0';
  return (
    <CellFrame {...views} isEmpty={toNumber(percent) === 0 && !isShowWhenZeroPercent}>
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
