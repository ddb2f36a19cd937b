import type { PlaceDetails } from '@/api/AddressService';

/** British and Swedish addresses have a postal town for a city, and those in parts of New York a borough. */
const cityTypes = ['locality', 'postal_town', 'sublocality_level_1'];

/** The name of a part of a suggested place, such as its "route", or its city as "locality". */
export function getPlacePart(place: PlaceDetails | null | undefined, type: string): string | undefined {
  const types = type === 'locality' ? cityTypes : [type];
  const parts = types.map((wanted) => place?.address_components?.find((part) => part.types.includes(wanted)));
  return parts.find(Boolean)?.long_name;
}
