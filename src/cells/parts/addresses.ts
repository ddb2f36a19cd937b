/*
 * Reads stored addresses into a uniform shape and overlays them with the parts of a suggested
 * place. Parts that the place lacks keep their current text.
 */
import type { PlaceDetails } from '@/api/AddressService';
import { type AddressValue, defaultAddress } from '@/fields/configs/AddressFieldConfig';
import { getPlacePart } from '@/fields/getPlacePart';
import { textMember } from '@/fields/readValue';
import { AddressFieldKeys } from '@/model/fields/AddressFieldKeys';

/** A stored address, in which a line that is no text counts as empty. */
export function readAddress(value: unknown): AddressValue {
  const lines = Object.keys(defaultAddress).map((key) => [key, textMember(value, key)]);
  // The lines come last, so cleaned texts replace the stored ones while other members of the
  // object are kept. Spreading `false` or null adds nothing.
  return { ...(typeof value === 'object' && value), ...Object.fromEntries(lines) };
}

const keysByComponent: readonly [string, AddressFieldKeys][] = [
  ['route', AddressFieldKeys.location_address],
  ['locality', AddressFieldKeys.location_city],
  ['administrative_area_level_1', AddressFieldKeys.location_state],
  ['postal_code', AddressFieldKeys.location_zip],
  ['country', AddressFieldKeys.location_country],
];

/** Merges the address of a suggested place into the current one. */
export function parseAutocomplete(
  details: PlaceDetails | null | undefined,
  current: AddressValue,
): AddressValue {
  // The copy leaves the caller's address unchanged.
  const address = { ...current };
  for (const [component, key] of keysByComponent) {
    address[key] = getPlacePart(details, component) ?? address[key];
  }
  const streetNumber = getPlacePart(details, 'street_number');
  // Without a route, `location_address` still holds the old street, and a number 14 would turn "1
  // Old Road" into "14 1 Old Road".
  if (streetNumber && getPlacePart(details, 'route')) {
    address.location_address = `${streetNumber} ${address.location_address}`;
  }
  const { lat, lng } = details?.geometry?.location ?? {};
  // Compared with null because 0 is a valid coordinate.
  if (lng != null) address.location_longitude = String(lng);
  if (lat != null) address.location_latitude = String(lat);
  return address;
}
