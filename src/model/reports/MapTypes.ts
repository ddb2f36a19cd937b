/**
 * Map styles by id, which also key the display element settings.
 */
export const MapTypes = {
  roadmap: 'roadmap',
  satellite: 'satellite',
  hybrid: 'hybrid',
  silver: 'silver',
  retro: 'retro',
} as const;

export type MapTypes = (typeof MapTypes)[keyof typeof MapTypes];
