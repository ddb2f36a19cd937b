/**
 * Units in which a map radius can be expressed, spelled exactly as stored.
 */
export const LocationRadiusMeasureUnit = {
  miles: 'miles',
  feets: 'feets',
  kilometers: 'kilometers',
  meters: 'meters',
} as const;

export type LocationRadiusMeasureUnit =
  (typeof LocationRadiusMeasureUnit)[keyof typeof LocationRadiusMeasureUnit];
