import { useNavigation, useRoute } from '@react-navigation/native';
import { FieldPicker, type FieldPickerProps } from './FieldPicker';

/** The sheet for choosing a field. */
export function SelectFieldModal() {
  const params = useRoute().params as FieldPickerProps;
  const navigation = useNavigation();
  return (
    <FieldPicker
      {...params}
      onDone={(slug) => {
        params.onDone(slug);
        navigation.goBack();
      }}
    />
  );
}
