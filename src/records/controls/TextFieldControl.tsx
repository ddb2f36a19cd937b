/*
 * Shows a plain text field, cut to one line while it can be edited, and names the modal that edits
 * it. The value is read from the record form and nothing is written here.
 */
import { observer } from 'mobx-react-lite';
import { plainText } from '@/fields/readValue';
import { Modal } from '@/model/records/Modal';
import { useRecordForm } from '../form/RecordFormContext';
import type { FieldControlProps } from './FieldControlProps';
import { ModalFieldWrapper } from './parts/ModalFieldWrapper';
import { TextDisplay } from './parts/textDisplays';

type Props = FieldControlProps & { placeholder?: string; shouldIgnoreNumberOfLines?: boolean };

/**
 * The two display options are taken out first, so the wrapper receives only the shared control
 * props. An omitted editable counts as editable, since only an explicit false lifts the limit.
 */
export const TextFieldControl = observer(function TextFieldControl({
  placeholder,
  shouldIgnoreNumberOfLines = false,
  ...props
}: Props) {
  const value = useRecordForm().getValue(props.field.slug);
  // A text that cannot be edited, such as that of a formula, does not open: members read it here.
  const isWhole = shouldIgnoreNumberOfLines || props.editable === false;
  return (
    <ModalFieldWrapper {...props} modalType={Modal.textFieldEditModal}>
      <TextDisplay
        value={plainText(value)}
        placeholder={placeholder}
        numberOfLines={isWhole ? undefined : 1}
      />
    </ModalFieldWrapper>
  );
});
