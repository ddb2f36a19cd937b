/*
 * Draws a button field from its settings, with a label of size 14. The cell passes no press
 * handler; it uses the address solely to show the button as disabled when there is none.
 */
import { observer } from 'mobx-react-lite';
import { plainText } from '@/fields/readValue';
import type { FieldCellProps } from './FieldCellProps';
import { Button } from './parts/Button';
import { getButtonAddress } from './parts/getButtonAddress';
import { useIsOnGrid } from './parts/useIsOnBoard';

export const ButtonField = observer(function ButtonField({ fieldValue, params }: FieldCellProps) {
  const isGrid = useIsOnGrid();
  return (
    <Button
      disabled={!getButtonAddress(params, fieldValue)}
      color={params?.color}
      displayFormat={params?.display_format}
      buttonLabel={plainText(params?.button_label)}
      isGrid={isGrid}
      textSize={14}
    />
  );
});
