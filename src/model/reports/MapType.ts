/** The GeoJSON type of a member's `location_point`. */
export const MapType = { Point: 'Point' } as const;

export type MapType = (typeof MapType)[keyof typeof MapType];
