import { observer } from 'mobx-react-lite';
import { SmallFont } from '@/ui/theme/typography';
import type { FieldCellProps } from './FieldCellProps';
import { CellFrame } from './parts/CellFrame';
import { useIsOnBoard } from './parts/useIsOnBoard';

export const TextAreaField = observer(function TextAreaField({
  fieldValue,
  numberOfLines = 1,
  ...views
}: FieldCellProps) {
  const isOnBoard = useIsOnBoard();
  const text = typeof fieldValue === 'string' ? fieldValue : '';
  return (
    <CellFrame {...views} isEmpty={!text}>
      <SmallFont numberOfLines={(isOnBoard ? 5 : numberOfLines) || undefined} ellipsizeMode="tail">
        {text}
      </SmallFont>
    </CellFrame>
  );
});
