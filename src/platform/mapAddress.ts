import { Platform } from 'react-native';

/** A URL that opens a place in the device's map app, labelled with the address to search for. */
export function getMapAddress(latitude: string, longitude: string, search: string): string {
  const scheme = Platform.OS === 'ios' ? 'maps://' : 'geo:';
  return `${scheme}${latitude},${longitude}?q=${encodeURIComponent(search)}`;
}
