import { MapType } from '../reports/MapType';

/** The location of a member's office; longitude first. */
export interface LocationPoint {
  coordinates: [longitude: number, latitude: number];
  type: MapType;
}

export function createLocationPoint(latitude: number, longitude: number): LocationPoint {
  return { coordinates: [longitude, latitude], type: MapType.Point };
}
