import { observer } from 'mobx-react-lite';
import type { FieldParamsModel } from '@/model/fields/FieldModel';
import { Modal } from '@/model/records/Modal';
import { useRecordForm } from '../../form/RecordFormContext';
import type { FieldControlProps } from '../FieldControlProps';
import { ModalFieldWrapper } from './ModalFieldWrapper';
import { ReadOnly } from './ReadOnly';

type Props = FieldControlProps & { format: (value: unknown, params: FieldParamsModel) => string };

/** The shared base of number, percent and currency fields: a single value, edited in a modal. */
export const NumericControl = observer(function NumericControl({ format, ...props }: Props) {
  const { slug, params } = props.field;
  return (
    <ModalFieldWrapper {...props} modalType={Modal.currencyFieldEditModal}>
      <ReadOnly value={format(useRecordForm().getValue(slug), params)} />
    </ModalFieldWrapper>
  );
});
