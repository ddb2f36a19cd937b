import type { PlaceDetails } from '@/api/AddressService';

/** What can name the city: British and Swedish addresses have a postal town instead, and those in New York a borough. */
const cityTypes = ['locality', 'postal_town', 'sublocality_level_1'];

/** The name of a part of a suggested place, such as its "route", or its city as "locality". */
export function getPlacePart(place: PlaceDetails | null | undefined, type: string): string | undefined {
  const types = type === 'locality' ? cityTypes : [type];
  const parts = types.map((wanted) => place?.address_components?.find((part) => part.types.includes(wanted)));
  return parts.find(Boolean)?.long_name;
}
