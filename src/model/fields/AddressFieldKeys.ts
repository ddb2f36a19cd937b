export const AddressFieldKeys = {
  location_address: 'location_address',
  location_address2: 'location_address2',
  location_city: 'location_city',
  location_state: 'location_state',
  location_zip: 'location_zip',
  location_country: 'location_country',
  location_longitude: 'location_longitude',
  location_latitude: 'location_latitude',
  sys_root: 'sys_root',
} as const;

export type AddressFieldKeys = (typeof AddressFieldKeys)[keyof typeof AddressFieldKeys];
