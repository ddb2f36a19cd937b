import { AddressFieldKeys } from '@/model/fields/AddressFieldKeys';
import { trimTyped } from '@/utils/typedTexts';
import { textMember } from './readValue';

/** The lines of an address for which places are suggested. */
const placeKeys = [
  AddressFieldKeys.location_address,
  AddressFieldKeys.location_city,
  AddressFieldKeys.location_state,
];

/**
 * Whether a changed address still names the place that it did before, so that its coordinates hold. Who undoes a slip of the
 * finger has moved nothing, nor has a keyboard that adds a blank.
 */
export function isSamePlace(changed: unknown, opened: unknown): boolean {
  return placeKeys.every((key) => trimTyped(textMember(changed, key)) === trimTyped(textMember(opened, key)));
}
