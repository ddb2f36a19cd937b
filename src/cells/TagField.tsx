import { observer } from 'mobx-react-lite';
import { findTag } from '@/fields/findTag';
import { flatList, plainText } from '@/fields/readValue';
import { useStores } from '@/stores/useStores';
import { Tag } from '@/ui/choices/Tag';
import type { FieldCellProps } from './FieldCellProps';
import { CellFrame } from './parts/CellFrame';
import { ValueRow } from './parts/ValueRow';

export const TagField = observer(function TagField({
  fieldValue,
  params,
  tagsBySolutionID,
  ...views
}: FieldCellProps) {
  const { tagsById } = useStores().tagsStore;
  const ids = flatList(fieldValue).map(plainText).filter(Boolean);
  const getLabel = (id: string) => findTag(tagsById, params, id, tagsBySolutionID)?.label ?? '';
  return (
    <CellFrame {...views} isEmpty={ids.length === 0}>
      <ValueRow gap={0}>
        {ids.map((id) => (
          <Tag key={id} label={getLabel(id)} />
        ))}
      </ValueRow>
    </CellFrame>
  );
});
