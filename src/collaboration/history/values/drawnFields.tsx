import type { ComponentType } from 'react';
import { View } from 'react-native';
import type { FieldCellProps } from '@/cells/FieldCellProps';
import { RatingField as RatingCell } from '@/cells/RatingField';
import { YesNoField as YesNoCell } from '@/cells/YesNoField';
import { toNumber } from '@/fields/numberComparisons';
import type { HistoryValueProps } from './HistoryValueProps';
import { getParams, TwoSides } from './TwoSides';
import { Line, ValueContainer } from './ValueBlock';

/** Creates the component of a type whose value is drawn as in its cell; a line crosses out the previous one. */
function drawnOnEachSide(Cell: ComponentType<FieldCellProps>, isShown: (value: unknown) => boolean) {
  return function DrawnOnEachSide({ fieldParams, ...sides }: HistoryValueProps) {
    return (
      <TwoSides
        {...sides}
        renderSide={(value, isPrevious) =>
          isShown(value) ? (
            <ValueContainer isPrevious={isPrevious}>
              <View>
                <Cell fieldValue={value} params={getParams(fieldParams)} />
                {isPrevious ? <Line /> : null}
              </View>
            </ValueContainer>
          ) : null
        }
      />
    );
  };
}

export const RatingField = drawnOnEachSide(RatingCell, (value) => toNumber(value) > 0);

/** Without a value it is a "no", so both sides are shown. */
export const YesNoField = drawnOnEachSide(YesNoCell, () => true);
