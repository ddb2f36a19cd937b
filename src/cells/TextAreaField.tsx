import { observer } from 'mobx-react-lite';
import { plainText } from '@/fields/readValue';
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
  const text = plainText(fieldValue);
  return (
    <CellFrame {...views} isEmpty={!text}>
      <SmallFont numberOfLines={(numberOfLines ?? defaultLines) || undefined} ellipsizeMode="tail">
        {text}
      </SmallFont>
    </CellFrame>
  );
});
