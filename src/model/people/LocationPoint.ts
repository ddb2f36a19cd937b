import { MapType } from '../reports/MapType';

/** Where a member's office is; longitude first. */
export interface LocationPoint {
  coordinates: [longitude: number, latitude: number];
  type: MapType;
}

export function createLocationPoint(latitude: number, longitude: number): LocationPoint {
  return { coordinates: [longitude, latitude], type: MapType.Point };
}
