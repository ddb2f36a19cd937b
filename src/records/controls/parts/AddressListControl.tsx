/*
 * Lays out a list of addresses inside a wrapper that opens the editing modal, while the caller
 * supplies the modal, the button and any leading element of each row. Values from the record form
 * pass through readEntries and then addressOf, which gives the text that each row and its button
 * receive.
 */
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { addressOf, asList } from '@/fields/readValue';
import type { Modal } from '@/model/records/Modal';
import { GrowingList } from '@/ui/lists/GrowingList';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useRecordForm } from '../../form/RecordFormContext';
import type { FieldControlProps } from '../FieldControlProps';
import { RecordModalArrowRight } from './controlPieces';
import { ModalFieldWrapper } from './ModalFieldWrapper';
import { TextFieldsDisplay } from './textDisplays';

type Props = FieldControlProps & {
  modalType: Modal;
  testID: string;
  /**
   * Turns the raw form value into entries; asList is used when the caller gives none.
   */
  readEntries?: (value: unknown) => readonly unknown[];
  /**
   * Called, like renderButton, only for rows whose address is not empty.
   */
  renderBefore?: (address: string) => ReactNode;
  /** The button that opens the address. */
  renderButton: (address: string) => ReactNode;
};

const useStyles = makeStyles(() => ({
  list: { gap: 8 },
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 24, gap: 8 },
  address: { flex: 1 },
}));

/** The value of e-mail and link fields, one address per line. */
export const AddressListControl = observer(function AddressListControl({
  testID,
  readEntries = asList,
  renderBefore,
  renderButton,
  ...props
}: Props) {
  const { field, editable = true } = props;
  const styles = useStyles();
  const addresses = readEntries(useRecordForm().getValue(field.slug)).map(addressOf);
  // An empty value still gets one blank row, so that an editable field has a place for its arrow.
  // The wrapper's hasButtons looks at the real addresses instead, so this blank row does not count
  // as having a button.
  const rows = addresses.length > 0 ? addresses : [''];
  return (
    <ModalFieldWrapper {...props} hasButtons={addresses.some(Boolean)}>
      <View testID={testID} style={styles.list}>
        <GrowingList>
          {rows.map((address, index) => (
            <View key={index} style={styles.row}>
              {address ? renderBefore?.(address) : null}
              <View style={styles.address}>
                <TextFieldsDisplay value={address} />
              </View>
              {address ? renderButton(address) : editable && <RecordModalArrowRight />}
            </View>
          ))}
        </GrowingList>
      </View>
    </ModalFieldWrapper>
  );
});
