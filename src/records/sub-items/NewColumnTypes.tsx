import { useIsFocused } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { subItemAvailableToCreateField } from '@/model/fields/subItems';
import { useStores } from '@/stores/useStores';
import { FieldTypeModal } from '@/ui/registers/fieldParts';

/** The types of a new column of a sub-items field. Screens below this one have such a list too. */
export const NewColumnTypes = observer(function NewColumnTypes() {
  const { subItemsStructure } = useStores().fieldStore;
  if (!useIsFocused()) return null;
  return (
    <FieldTypeModal
      shouldCreateField={false}
      fieldsStructure={subItemsStructure}
      excludeFieldTypes={subItemAvailableToCreateField}
    />
  );
});
