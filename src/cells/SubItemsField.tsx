import { observer } from 'mobx-react-lite';
import { toNumber } from '@/fields/numberComparisons';
import { memberOf } from '@/fields/readValue';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { withAlpha } from '@/ui/theme/colors';
import { useTheme } from '@/ui/theme/useTheme';
import type { FieldCellProps } from './FieldCellProps';
import { CircleCount } from './parts/CircleCount';

export const SubItemsField = observer(function SubItemsField({ fieldValue }: FieldCellProps) {
  const { mainSolutionColor } = useCurrentSolution();
  const { colors, isLightTheme } = useTheme().currentTheme;
  return (
    <CircleCount
      width={24}
      height={24}
      count={toNumber(memberOf(fieldValue, 'count')) || 0}
      countColor={colors.texts.inputText}
      background={isLightTheme ? withAlpha(mainSolutionColor, 0.1) : mainSolutionColor}
    />
  );
});
