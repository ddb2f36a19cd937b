import type { MapTypes } from './MapTypes';

// "retro" and "silver" are the standard map in colours of our own.
export const googleMapType = {
  roadmap: 'standard',
  satellite: 'satellite',
  hybrid: 'hybrid',
  silver: 'standard',
  retro: 'standard',
} as const satisfies Record<MapTypes, string>;
