/*
 * Shows a map for the location point stored in the form, labelled with the address from five other
 * fields of the same form. It only reads these values, and changes with them as they are edited.
 */
import { useController, useWatch } from 'react-hook-form';
import type { LocationPoint } from '@/model/people/LocationPoint';
import { PersonalInfoField } from '@/model/people/PersonalInfoField';
import { NoResultsAddressFound } from '../feedback/NoResultsAddressFound';
import { MapButton } from '../navigation/MapButton';
import { makeStyles } from '../theme/makeStyles';
import type { FormControlProps } from './FormControlItem';

/**
 * The order here is the order of the parts in the address, since useWatch returns the values in
 * the order of the names.
 */
const addressFields = [
  PersonalInfoField.location_address,
  PersonalInfoField.location_city,
  PersonalInfoField.location_state,
  PersonalInfoField.location_zip,
  PersonalInfoField.location_country,
];

const useStyles = makeStyles(() => ({
  map: { width: '100%', height: 224, marginVertical: 10, borderRadius: 12 },
}));

/** The form's address on a map; a press opens the device's map app. */
export function MapFormControl({ item: { name, defaultValue = '' } }: FormControlProps) {
  const styles = useStyles();
  const { field } = useController({ name, defaultValue });
  const addressParts: string[] = useWatch({ name: addressFields });
  const point = field.value as LocationPoint | '' | null;
  // The pair is longitude first. A null or empty point gives 0 and 0, which the check below treats
  // as no location.
  const [longitude, latitude] = (point && point.coordinates) || [0, 0];
  // Empty parts are dropped so that no stray commas remain: "1 Main St", "Springfield", "",
  // "12345", "" becomes "1 Main St, Springfield, 12345".
  const address = addressParts.filter(Boolean).join(', ');
  if (!latitude || !longitude) return address ? <NoResultsAddressFound /> : null;
  return (
    <MapButton
      testID={`${name}-map-view`}
      latitude={latitude}
      longitude={longitude}
      address={address}
      style={styles.map}
    />
  );
}
