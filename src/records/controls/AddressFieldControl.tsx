import { observer } from 'mobx-react-lite';
import { getDisplayFieldValue } from '@/fields/configs/AddressFieldConfig';
import { textMember } from '@/fields/readValue';
import { Modal } from '@/model/records/Modal';
import { MapButton } from '@/ui/navigation/MapButton';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useRecordForm } from '../form/RecordFormContext';
import type { FieldControlProps } from './FieldControlProps';
import { ValueWithArrow } from './parts/controlPieces';
import { ModalFieldWrapper } from './parts/ModalFieldWrapper';
import { TextDisplay } from './parts/textDisplays';

const useStyles = makeStyles(() => ({
  map: { width: '100%', height: 120, marginTop: 8, borderRadius: 8 },
}));

function isCoordinate(text: string): boolean {
  return text.trim() !== '' && Number.isFinite(Number(text));
}

export const AddressFieldControl = observer(function AddressFieldControl(props: FieldControlProps) {
  const { field, editable = true } = props;
  const styles = useStyles();
  const value = useRecordForm().getValue(field.slug);
  const address = getDisplayFieldValue(value);
  const latitude = textMember(value, 'location_latitude');
  const longitude = textMember(value, 'location_longitude');
  const hasLocation = address !== '' && isCoordinate(latitude) && isCoordinate(longitude);
  const hasMap = hasLocation && Boolean(field.params.include_map);
  return (
    <ModalFieldWrapper
      {...props}
      modalType={Modal.displayAddressModal}
      hasButtons={hasMap}
      testID="address-field-wrapper"
    >
      <ValueWithArrow hasArrow={editable && !hasLocation}>
        <TextDisplay value={address} />
      </ValueWithArrow>
      {hasMap ? (
        <MapButton
          testID="address-map"
          latitude={Number(latitude)}
          longitude={Number(longitude)}
          address={address}
          style={styles.map}
        />
      ) : null}
    </ModalFieldWrapper>
  );
});
