import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { flatList, plainText } from '@/fields/readValue';
import { useStores } from '@/stores/useStores';
import { Tag } from '@/ui/Tag';
import { CellFrame } from './CellFrame';
import type { FieldCellProps } from './FieldCellProps';

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center' } });

export const TagField = observer(function TagField({
  fieldValue,
  tagsBySolutionID,
  ...views
}: FieldCellProps) {
  const { tagsById } = useStores().tagsStore;
  const ids = flatList(fieldValue).map(plainText).filter(Boolean);
  const getLabel = (id: string) =>
    (tagsById.get(id) ?? tagsBySolutionID?.find((tag) => tag.id === id))?.label ?? '';
  return (
    <CellFrame {...views} isEmpty={ids.length === 0}>
      <View style={styles.row}>
        {ids.map((id) => (
          <Tag key={id} label={getLabel(id)} />
        ))}
      </View>
    </CellFrame>
  );
});
