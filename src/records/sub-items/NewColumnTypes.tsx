import { useIsFocused } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { typesWith } from '@/model/fields/fieldTypes';
import { useStores } from '@/stores/useStores';
import { FieldTypeModal } from '@/ui/registers/fieldParts';

const excludedTypes = typesWith('notInSubItems');

/**
 * The list of types for a new column of a sub-items field. Rendered only while focused, because screens below
 * this one have such a list too.
 */
export const NewColumnTypes = observer(function NewColumnTypes() {
  const { subItemsStructure } = useStores().fieldStore;
  if (!useIsFocused()) return null;
  return (
    <FieldTypeModal
      shouldCreateField={false}
      fieldsStructure={subItemsStructure}
      excludeFieldTypes={excludedTypes}
    />
  );
});
