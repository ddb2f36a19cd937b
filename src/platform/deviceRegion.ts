import type { MapRegion } from './PlacesMap.types';

const MOST_LATITUDES = 179;
const MOST_LONGITUDES = 359;

/** The visible region as a device reports it: across the date line, Android's longitudes have a negative extent. */
export function fromDevice(region: MapRegion): MapRegion {
  const { longitudeDelta } = region;
  return longitudeDelta > 0 ? region : { ...region, longitudeDelta: longitudeDelta + 360 };
}

/** A region that a device can show. One that is larger than the world ends the app on iOS. */
export function toDevice(region: MapRegion): MapRegion {
  return {
    ...region,
    latitudeDelta: Math.min(region.latitudeDelta, MOST_LATITUDES),
    longitudeDelta: Math.min(region.longitudeDelta, MOST_LONGITUDES),
  };
}
