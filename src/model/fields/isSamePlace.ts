import { trimTyped } from '@/utils/typedTexts';
import { AddressFieldKeys } from './AddressFieldKeys';

/** The lines of an address for which places are suggested. */
const placeKeys = [
  AddressFieldKeys.location_address,
  AddressFieldKeys.location_city,
  AddressFieldKeys.location_state,
];

type Lines = { readonly [key in (typeof placeKeys)[number]]?: string };

/**
 * Whether a typed address still names the place that it did before, so that its coordinates hold. Who undoes a slip of the
 * finger has moved nothing, nor has a keyboard that adds a blank.
 */
export function isSamePlace(typed: Lines, opened: Lines): boolean {
  return placeKeys.every((key) => trimTyped(typed[key]) === trimTyped(opened[key]));
}
