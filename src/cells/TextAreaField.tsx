import { observer } from 'mobx-react-lite';
import { SmallFont } from '@/ui/theme/typography';
import type { FieldCellProps } from './FieldCellProps';
import { CellFrame } from './parts/CellFrame';
import { useIsOnBoard } from './parts/useIsOnBoard';

export const TextAreaField = observer(function TextAreaField({
  fieldValue,
  numberOfLines,
  ...views
}: FieldCellProps) {
  const defaultLines = useIsOnBoard() ? 5 : 1;
  const text = typeof fieldValue === 'string' ? fieldValue : '';
  return (
    <CellFrame {...views} isEmpty={!text}>
      <SmallFont numberOfLines={(numberOfLines ?? defaultLines) || undefined} ellipsizeMode="tail">
        {text}
      </SmallFont>
    </CellFrame>
  );
});
