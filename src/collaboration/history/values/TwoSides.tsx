import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import type { FieldParamsModel } from '@/model/fields/FieldModel';
import type { RecordedField } from '@/model/records/ActivityHistoryItemModel';
import type { HistoryValueProps } from './HistoryValueProps';
import { ValueBlock } from './ValueBlock';

const noParams: FieldParamsModel = {};

export function getParams({ params }: RecordedField): FieldParamsModel {
  return params ?? noParams;
}

type Props = Omit<HistoryValueProps, 'fieldParams'> & {
  isColumn?: boolean;
  renderSide: (value: unknown, isPrevious: boolean) => ReactNode;
};

/** Renders the value before and the value after the change in the same way. Names in them may still be loading. */
export const TwoSides = observer(function TwoSides({
  prevValue,
  currentValue,
  fieldLabel,
  isColumn,
  renderSide,
}: Props) {
  return (
    <ValueBlock title={fieldLabel} isColumn={isColumn}>
      {renderSide(prevValue, true)}
      {renderSide(currentValue, false)}
    </ValueBlock>
  );
});
