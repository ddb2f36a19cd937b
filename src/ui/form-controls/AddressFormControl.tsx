/*
 * Renders one line of an address, as text or as an input with suggestions, and keeps the related
 * fields of the same form in step. Choosing a suggestion spreads the parts of the place over the
 * address fields and sets the location point. Typing instead keeps or clears that point, depending
 * on whether the address still matches the form's default values. These extra writes mark their
 * fields as dirty.
 */
import { useController, useFormContext } from 'react-hook-form';
import type { PlaceDetails } from '@/api/AddressService';
import { getPlacePart } from '@/fields/getPlacePart';
import { isSamePlace } from '@/fields/isSamePlace';
import { createLocationPoint } from '@/model/people/LocationPoint';
import { PersonalInfoField } from '@/model/people/PersonalInfoField';
import { Autocomplete } from './Autocomplete';
import type { FormControlProps } from './FormControlItem';
import { Container, LabelContainer, Text } from './formControlParts';

/** Maps the parts of a place to form fields. */
const fieldsByType = [
  ['route', PersonalInfoField.location_address],
  ['street_number', PersonalInfoField.location_address2],
  ['locality', PersonalInfoField.location_city],
  ['administrative_area_level_1', PersonalInfoField.location_state],
  ['postal_code', PersonalInfoField.location_zip],
  ['country', PersonalInfoField.location_country],
] as const;

const withinCity: readonly string[] = [
  PersonalInfoField.location_address,
  PersonalInfoField.location_address2,
  PersonalInfoField.location_zip,
];

/** One line of an office address; selecting a suggested place fills in the others too. */
export function AddressFormControl({ item }: FormControlProps) {
  const { name, label, placeholder = '', defaultValue = '', isEditInformation, params } = item;
  const { field } = useController({ name, defaultValue });
  const form = useFormContext();
  const value: string = field.value ?? '';
  // Comes after the hooks, which must run on each render. An empty line that can't be edited
  // disappears together with its label.
  if (!isEditInformation && !value) return null;

  const change = (fieldName: string, changed: unknown) =>
    form.setValue(fieldName, changed, { shouldDirty: true });

  const fillIn = (place: PlaceDetails) => {
    // Parts that the new place lacks must not stay from the old one. A city says nothing of the street in it.
    const hasStreet = getPlacePart(place, 'route') !== undefined;
    // A place with only a locality and a country sets those two, empties the state and leaves
    // street, number and postal code alone. A place with a route but no street number empties the
    // number, since the old one belonged to another street.
    for (const [type, fieldName] of fieldsByType) {
      const text = getPlacePart(place, type);
      if (text !== undefined || hasStreet || !withinCity.includes(fieldName)) change(fieldName, text ?? '');
    }
    const { lat, lng } = place.geometry?.location ?? {};
    if (lat && lng) change(PersonalInfoField.location_point, createLocationPoint(lat, lng));
  };

  return (
    <Container>
      <LabelContainer fieldName={label} editField={isEditInformation} smallSize={params?.isSmallLabel} />
      {isEditInformation ? (
        <Autocomplete
          testID={`${name}-address-form-input`}
          accessibilityLabel={label}
          placeholder={placeholder}
          value={value}
          onChangeText={(text) => {
            // Must come first: the comparison below reads the form's values, which have to contain
            // the new text already.
            field.onChange(text);
            const { defaultValues: opened = {} } = form.formState;
            const isSame = isSamePlace(form.getValues(), opened);
            // A point is valid only for the address it was stored with. Editing the address sets
            // it to null, and typing the opening address again brings the opening point back.
            change(PersonalInfoField.location_point, isSame ? opened.location_point : null);
          }}
          onPress={fillIn}
        />
      ) : (
        <Text>{value}</Text>
      )}
    </Container>
  );
}
