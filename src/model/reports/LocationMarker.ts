/**
 * String values for the shape and size of a map marker, each object paired with a type of the same
 * name.
 */
export const LocationMarkerType = {
  pin: 'pin',
  marker: 'marker',
  circle: 'circle',
} as const;

export type LocationMarkerType = (typeof LocationMarkerType)[keyof typeof LocationMarkerType];

/**
 * Has the same three strings as `LocationMarkerType`, so the compiler accepts either type for the
 * other.
 */
export const MarkerIcons = {
  marker: 'marker',
  pin: 'pin',
  circle: 'circle',
} as const;

export type MarkerIcons = (typeof MarkerIcons)[keyof typeof MarkerIcons];

export const LocationMarkerSize = {
  s: 's',
  m: 'm',
  l: 'l',
} as const;

export type LocationMarkerSize = (typeof LocationMarkerSize)[keyof typeof LocationMarkerSize];
