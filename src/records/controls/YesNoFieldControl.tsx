/*
 * Flips a yes/no value in the record form on a press, with no modal in between. The drawn icon
 * ignores touches, so the press reaches the wrapper.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { YesNoField } from '@/cells/YesNoField';
import { isYes } from '@/fields/yesNoChoices';
import { useRecordForm } from '../form/RecordFormContext';
import type { FieldControlProps } from './FieldControlProps';
import { FieldWrapper } from './parts/FieldWrapper';

export const YesNoFieldControl = observer(function YesNoFieldControl({
  field,
  editable = true,
  isSubItem,
}: FieldControlProps) {
  const form = useRecordForm();
  // Reduces the stored value to a boolean, so the first press on an empty field that isYes reads
  // as no writes true.
  const value = isYes(form.getValue(field.slug));
  return (
    <FieldWrapper
      field={field}
      isSubItem={isSubItem}
      disabled={!editable}
      onPress={() => form.setValue(field.slug, !value)}
    >
      <View testID="displayed-format-icon-control" pointerEvents="none">
        <YesNoField fieldValue={value} params={field.params} editable={editable} />
      </View>
    </FieldWrapper>
  );
});
