/*
 * Converts addresses in two directions: a stored value into one line of text, and a suggested
 * place into a stored value.
 */
import type { PlaceDetails } from '@/api/AddressService';
import { type AddressValue, defaultAddress } from '@/fields/configs/AddressFieldConfig';
import { textMember } from '@/fields/readValue';
import { AddressFieldKeys } from '@/model/AddressFieldKeys';

/**
 * The order here is the order of the parts in the displayed line.
 */
const shownKeys = [
  AddressFieldKeys.location_address,
  AddressFieldKeys.location_address2,
  AddressFieldKeys.location_city,
  AddressFieldKeys.location_state,
  AddressFieldKeys.location_zip,
  AddressFieldKeys.location_country,
];

/** An address in one line. */
export function getDisplayFieldValue(value: unknown): string {
  // Empty parts are dropped before joining, so an address with only a city and a country reads
  // "Paris, France", without stray commas.
  return shownKeys
    .map((key) => textMember(value, key))
    .filter(Boolean)
    .join(', ');
}

const keysByComponent: readonly [string, AddressFieldKeys | 'street_number'][] = [
  ['route', AddressFieldKeys.location_address],
  ['street_number', 'street_number'],
  ['locality', AddressFieldKeys.location_city],
  ['administrative_area_level_1', AddressFieldKeys.location_state],
  ['postal_code', AddressFieldKeys.location_zip],
  ['country', AddressFieldKeys.location_country],
];

/** The address of a place that the place service suggested, laid over the one that was there. */
export function parseAutocomplete(
  details: PlaceDetails | null | undefined,
  current?: Partial<AddressValue> | null,
): AddressValue {
  // The copy leaves current untouched, and parts that the place doesn't mention keep their current
  // values.
  const address: AddressValue & { street_number?: string } = { ...defaultAddress, ...current };
  for (const { long_name: name, types } of details?.address_components ?? []) {
    const key = keysByComponent.find(([component]) => types.includes(component))?.[1];
    if (key) address[key] = name;
  }
  const { lat, lng } = details?.geometry?.location ?? {};
  // Comparing with null keeps a coordinate of 0, which a truthiness test would drop.
  if (lng != null) address.location_longitude = String(lng);
  if (lat != null) address.location_latitude = String(lat);

  // The street number is only held here until all components are read, because it may come before
  // or after the route. "12" and "Main St" become "12 Main St", and the helper key is left out of
  // the result.
  const { street_number: streetNumber, ...value } = address;
  if (streetNumber) value.location_address = `${streetNumber} ${value.location_address}`;
  return value;
}
