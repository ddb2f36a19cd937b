import { getChoice } from '@/fields/choices';
import { singleValue } from '@/fields/readValue';
import { SingleSelectField } from '@/ui/choices/SingleSelectField';
import { AutoNumberField } from '@/ui/fields/AutoNumberField';
import type { FieldCellProps } from './FieldCellProps';
import { CellFrame } from './parts/CellFrame';

// Adapters for two types whose shared components do not take the props of cells.

const noParams = {};

export function AutoNumberCell({ fieldValue, params = noParams, ...views }: FieldCellProps) {
  return (
    <CellFrame {...views} isEmpty={!fieldValue && Boolean(views.EmptyViewComponent)}>
      <AutoNumberField fieldValue={fieldValue} params={params} />
    </CellFrame>
  );
}

export function SingleSelectCell({ fieldValue, params = noParams, hasMargin, ...views }: FieldCellProps) {
  // A record can still have a choice that was deleted.
  const choice = getChoice({ params }, singleValue(fieldValue));
  return (
    <CellFrame {...views} isEmpty={!choice?.value}>
      <SingleSelectField fieldValue={choice?.value} params={params} hasMargin={hasMargin} />
    </CellFrame>
  );
}
