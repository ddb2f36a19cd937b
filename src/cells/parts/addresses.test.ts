/*
 * Checks how a suggested place is merged into an address: which component becomes the city, and
 * which lines survive when the place lacks a part.
 */
import { expect, test } from 'vitest';
import { parseAutocomplete, readAddress } from './addresses';

const part = (type: string, name: string) => ({ types: [type, 'political'], long_name: name });
const current = readAddress({ location_address: '1 Old Road', location_zip: 'EC1' });

// The last row lists the sublocality before the locality, so it shows that the locality wins
// regardless of order.
test.each([
  { parts: [part('postal_town', 'London'), part('administrative_area_level_1', 'England')], city: 'London' },
  { parts: [part('sublocality_level_1', 'Brooklyn')], city: 'Brooklyn' },
  { parts: [part('sublocality_level_1', 'Mitte'), part('locality', 'Berlin')], city: 'Berlin' },
])('the city of a place is $city', ({ parts, city }) => {
  const details = { address_components: parts, geometry: undefined };
  expect(parseAutocomplete(details, readAddress({ location_city: 'Dublin' })).location_city).toBe(city);
});

// No row has a postal code, so the stored one must survive. A street number without a route leaves
// the stored street alone.
test.each([
  { parts: [part('street_number', '14'), part('route', 'Green Lane')], street: '14 Green Lane' },
  { parts: [part('route', 'Green Lane')], street: 'Green Lane' },
  { parts: [part('street_number', '14')], street: '1 Old Road' },
])('a place fills in what it has: $street', ({ parts, street }) => {
  // A longitude of 0 is a real coordinate and must be stored as text, not skipped as missing.
  const details = { address_components: parts, geometry: { location: { lat: 51.5, lng: 0 } } };
  expect(parseAutocomplete(details, current)).toMatchObject({
    location_address: street,
    location_zip: 'EC1',
    location_latitude: '51.5',
    location_longitude: '0',
  });
});
