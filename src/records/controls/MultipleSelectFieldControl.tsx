import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { MultipleSelectField } from '@/cells/MultipleSelectField';
import { asList, plainText } from '@/fields/readValue';
import { getSetting } from '@/model/fields/missingSettings';
import { Modal } from '@/model/records/Modal';
import { SingleSelectControlType } from '@/ui/choices/selectVocabulary';
import { RecordPlaceholder } from '@/ui/records/RecordPlaceholder';
import { toggleValue } from '@/utils/lists';
import { useRecordForm } from '../form/RecordFormContext';
import type { FieldControlProps } from './FieldControlProps';
import { ChoiceMarks } from './parts/ChoiceMarks';
import { ValueWithArrow } from './parts/controlPieces';
import { FieldWrapper } from './parts/FieldWrapper';
import { ModalFieldWrapper } from './parts/ModalFieldWrapper';

export const MultipleSelectFieldControl = observer(function MultipleSelectFieldControl(
  props: FieldControlProps,
) {
  const { field, editable = true, isSubItem } = props;
  const form = useRecordForm();
  const controlType = getSetting('multipleselectfield', field.params, 'control_type');
  const values = asList(form.getValue(field.slug)).map(plainText);

  if (controlType === SingleSelectControlType.checkbox) {
    return (
      <FieldWrapper field={field} isSubItem={isSubItem}>
        <ChoiceMarks
          mark="checkbox"
          field={field}
          editable={editable}
          isSelected={(choice) => values.includes(choice)}
          onPress={(choice) => form.setValue(field.slug, toggleValue(values, choice))}
        />
      </FieldWrapper>
    );
  }
  if (controlType !== SingleSelectControlType.dropdown) {
    return <FieldWrapper field={field} isSubItem={isSubItem} />;
  }
  return (
    <ModalFieldWrapper {...props} modalType={Modal.selectMultipleSelect}>
      <ValueWithArrow hasArrow={editable} testID="single-select-control">
        {values.length > 0 ? (
          <View testID="multiple-select-field">
            <MultipleSelectField
              fieldValue={values}
              params={field.params}
              hasBackgroundHighlight
              hasBottomSpace
              style={{ flexWrap: 'wrap' }}
            />
          </View>
        ) : (
          <RecordPlaceholder />
        )}
      </ValueWithArrow>
    </ModalFieldWrapper>
  );
});
