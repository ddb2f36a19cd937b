import { observer } from 'mobx-react-lite';
import { getDisplayFieldValue } from '@/cells/addresses';
import { textMember } from '@/fields/readValue';
import { Modal } from '@/model/Modal';
import { MapView } from '@/platform/MapView';
import { openGoogleMaps } from '@/ui/openGoogleMaps';
import { makeStyles } from '@/ui/theme/makeStyles';
import { Touchable } from '@/ui/Touchable';
import { useRecordForm } from '../form/RecordFormContext';
import { ValueWithArrow } from './controlPieces';
import type { FieldControlProps } from './FieldControlProps';
import { FieldWrapper } from './FieldWrapper';
import { TextDisplay } from './textDisplays';
import { useFieldControl } from './useFieldControl';

const useStyles = makeStyles(() => ({
  map: { width: '100%', height: 120, borderRadius: 8, overflow: 'hidden' },
  mapPress: { marginTop: 8 },
}));

function isCoordinate(text: string): boolean {
  return text.trim() !== '' && Number.isFinite(Number(text));
}

export const AddressFieldControl = observer(function AddressFieldControl({
  field,
  editable = true,
  recordId = '',
  isSubItem,
}: FieldControlProps) {
  const styles = useStyles();
  const { showFieldEditor } = useFieldControl(field, recordId, Modal.displayAddressModal);
  const value = useRecordForm().getValue(field.slug);
  const address = getDisplayFieldValue(value);
  const latitude = textMember(value, 'location_latitude');
  const longitude = textMember(value, 'location_longitude');
  const hasLocation = address !== '' && isCoordinate(latitude) && isCoordinate(longitude);
  const hasMap = hasLocation && Boolean(field.params.include_map);
  return (
    <FieldWrapper
      field={field}
      isSubItem={isSubItem}
      hasButtons={hasMap}
      testID="address-field-wrapper"
      disabled={!editable}
      onPress={showFieldEditor}
    >
      <ValueWithArrow hasArrow={editable && !hasLocation}>
        <TextDisplay value={address} />
      </ValueWithArrow>
      {hasMap ? (
        <Touchable
          testID="address-map"
          accessibilityLabel={address}
          onPress={() => void openGoogleMaps({ latitude, longitude, value: address })}
          style={styles.mapPress}
        >
          <MapView latitude={Number(latitude)} longitude={Number(longitude)} style={styles.map} />
        </Touchable>
      ) : null}
    </FieldWrapper>
  );
});
