import { useIsFocused } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { typesWith } from '@/model/fields/fieldTypes';
import { useStores } from '@/stores/useStores';
import { FieldTypeModal } from '@/ui/registers/fieldParts';

const excludedTypes = typesWith('notInSubItems');

/** The types of a new column of a sub-items field. Screens below this one have such a list too. */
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
