import { useController, useFormContext } from 'react-hook-form';
import type { LocationPoint } from '@/model/people/LocationPoint';
import { PersonalInfoField } from '@/model/people/PersonalInfoField';
import { MapView } from '@/platform/MapView';
import { Touchable } from '../buttons/Touchable';
import { NoResultsAddressFound } from '../feedback/NoResultsAddressFound';
import { openGoogleMaps } from '../navigation/openGoogleMaps';
import { makeStyles } from '../theme/makeStyles';
import type { FormControlProps } from './FormControlItem';

const addressFields = [
  PersonalInfoField.location_address,
  PersonalInfoField.location_city,
  PersonalInfoField.location_state,
  PersonalInfoField.location_zip,
  PersonalInfoField.location_country,
];

const useStyles = makeStyles(() => ({
  press: { marginVertical: 10 },
  map: { width: '100%', height: 224, borderRadius: 12, overflow: 'hidden' },
}));

/** The form's address on a map; a press opens the device's map app. */
export function MapFormControl({ item: { name, defaultValue = '' } }: FormControlProps) {
  const styles = useStyles();
  const { getValues } = useFormContext();
  const { field } = useController({ name, defaultValue });
  const point = field.value as LocationPoint | '' | null;
  const [longitude, latitude] = (point && point.coordinates) || [0, 0];
  if (!latitude || !longitude) return <NoResultsAddressFound />;

  const getParts = (): string[] => addressFields.map((fieldName) => getValues(fieldName) ?? '');
  return (
    <Touchable
      testID={`${name}-map-view`}
      accessibilityLabel={getParts().filter(Boolean).join(', ') || undefined}
      onPress={() =>
        void openGoogleMaps({
          latitude: String(latitude),
          longitude: String(longitude),
          value: getParts().join(', '),
        })
      }
      style={styles.press}
    >
      <MapView latitude={latitude} longitude={longitude} style={styles.map} />
    </Touchable>
  );
}
