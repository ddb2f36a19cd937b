/*
 * Shows a person's name as one line of text, assembled from the value according to the field's
 * params. On a board the text is heavier than elsewhere.
 */
import { observer } from 'mobx-react-lite';
import { getFullName } from '@/fields/configs/FullNameFieldConfig';
import { singleValue } from '@/fields/readValue';
import { makeStyles } from '@/ui/theme/makeStyles';
import { SmallFont } from '@/ui/theme/typography';
import type { FieldCellProps } from './FieldCellProps';
import { CellFrame } from './parts/CellFrame';
import { useIsOnBoard } from './parts/useIsOnBoard';

const useStyles = makeStyles(({ colors }) => ({
  name: { fontWeight: '400', color: colors.texts.inputText },
  onBoard: { fontWeight: '500' },
}));

export const FullNameField = observer(function FullNameField({
  fieldValue,
  params,
  ...views
}: FieldCellProps) {
  const styles = useStyles();
  const isOnBoard = useIsOnBoard();
  // The value is reduced to a single one first, so a list does not reach the name builder.
  const name = getFullName(params, singleValue(fieldValue));
  // The assembled name decides about emptiness, so a value whose parts yield no text counts as
  // empty.
  return (
    <CellFrame {...views} isEmpty={!name}>
      <SmallFont testID="grid-full-name" numberOfLines={1} style={[styles.name, isOnBoard && styles.onBoard]}>
        {name}
      </SmallFont>
    </CellFrame>
  );
});
