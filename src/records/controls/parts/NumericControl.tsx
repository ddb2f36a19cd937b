import { observer } from 'mobx-react-lite';
import type { ComponentProps } from 'react';
import { plainText } from '@/fields/readValue';
import { Modal } from '@/model/records/Modal';
import { useRecordForm } from '../../form/RecordFormContext';
import type { FieldControlProps } from '../FieldControlProps';
import { ModalFieldWrapper } from './ModalFieldWrapper';
import { ReadOnly } from './ReadOnly';

type Props = FieldControlProps & Pick<ComponentProps<typeof ReadOnly>, 'separator' | 'prefix' | 'suffix'>;

/** What number, percent and currency fields have in common: one value, edited in one modal. */
export const NumericControl = observer(function NumericControl({
  separator,
  prefix,
  suffix,
  ...props
}: Props) {
  const { field } = props;
  return (
    <ModalFieldWrapper {...props} modalType={Modal.currencyFieldEditModal}>
      <ReadOnly
        separator={separator}
        prefix={prefix}
        suffix={suffix}
        value={plainText(useRecordForm().getValue(field.slug))}
        precision={field.params.precision}
      />
    </ModalFieldWrapper>
  );
});
