import type { MapTypes } from './MapTypes';

// "retro" and "silver" are the standard map with custom styles.
export const googleMapType = {
  roadmap: 'standard',
  satellite: 'satellite',
  hybrid: 'hybrid',
  silver: 'standard',
  retro: 'standard',
} as const satisfies Record<MapTypes, string>;
