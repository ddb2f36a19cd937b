import { observer } from 'mobx-react-lite';
import { plainText } from '@/fields/readValue';
import { getSetting } from '@/model/fields/missingSettings';
import { Modal } from '@/model/records/Modal';
import { SingleSelectControlType } from '@/ui/choices/selectVocabulary';
import { SingleSelectField } from '@/ui/choices/SingleSelectField';
import { RecordPlaceholder } from '@/ui/records/RecordPlaceholder';
import { useRecordForm } from '../form/RecordFormContext';
import type { FieldControlProps } from './FieldControlProps';
import { ChoiceMarks } from './parts/ChoiceMarks';
import { ValueWithArrow } from './parts/controlPieces';
import { FieldWrapper } from './parts/FieldWrapper';
import { ModalFieldWrapper } from './parts/ModalFieldWrapper';

export const SingleSelectFieldControl = observer(function SingleSelectFieldControl(props: FieldControlProps) {
  const { field, editable = true, isSubItem } = props;
  const form = useRecordForm();
  const controlType = getSetting('singleselectfield', field.params, 'control_type');
  const value = plainText(form.getValue(field.slug));

  if (controlType === SingleSelectControlType.radiobutton) {
    // Choices with the same label count as one.
    const labelOf = (wanted: string) =>
      field.params.choices?.find((choice) => choice.value === wanted)?.label;
    const selected = labelOf(value);
    return (
      <FieldWrapper field={field} isSubItem={isSubItem}>
        <ChoiceMarks
          mark="radio"
          field={field}
          editable={editable}
          isSelected={(choice) => selected !== undefined && labelOf(choice) === selected}
          onPress={(choice) => form.setValue(field.slug, choice)}
        />
      </FieldWrapper>
    );
  }
  if (controlType !== SingleSelectControlType.dropdown) {
    return <FieldWrapper field={field} isSubItem={isSubItem} />;
  }
  return (
    <ModalFieldWrapper {...props} modalType={Modal.selectSingleSelect}>
      <ValueWithArrow hasArrow={editable} testID="single-select-control">
        {value ? <SingleSelectField fieldValue={value} params={field.params} /> : <RecordPlaceholder />}
      </ValueWithArrow>
    </ModalFieldWrapper>
  );
});
