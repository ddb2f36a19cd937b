import { textMember } from '@/fields/readValue';
import type { MapPoint, MapRegion } from '@/platform/PlacesMap.types';
import { keepBeside, type Records } from '@/report-engine/pipeline/keepBeside';

export interface LocatedRecord extends MapPoint {
  id: string;
}

/** The point of an address; undefined without usable coordinates, which could end the app on devices. */
export function getPoint(address: unknown): MapPoint | undefined {
  const [latitude, longitude] = ['location_latitude', 'location_longitude'].map((key) => {
    const text = textMember(address, key).trim();
    return text === '' ? NaN : Number(text);
  }) as [number, number];
  const isOnMap = Math.abs(latitude) <= 90 && Math.abs(longitude) <= 180;
  return isOnMap ? { latitude, longitude } : undefined;
}

const isSamePlace = (one: LocatedRecord, other: LocatedRecord | undefined) =>
  one.id === other?.id && one.latitude === other.latitude && one.longitude === other.longitude;

/**
 * Lists the records with a point in the given field. The list stays the same object until a record moves, appears or
 * disappears, so that clusters are not computed again when other values change.
 */
export function createRecordLocator(slug: string): (records: Records) => readonly LocatedRecord[] {
  const locate = keepBeside((record) => {
    const point = getPoint(record[slug]);
    return point && { id: record.id, ...point };
  });
  let read: Records = [];
  let before: readonly LocatedRecord[] = [];
  return (records) => {
    if (records === read) return before;
    read = records;
    const located = locate(records).filter((item) => item !== undefined);
    const isSame =
      located.length === before.length && located.every((item, at) => isSamePlace(item, before[at]));
    if (!isSame) before = located;
    return before;
  };
}

const LEAST_EXTENT = 0.04;

/** The region around all points; undefined without any. */
export function getRegionAround(points: readonly MapPoint[]): MapRegion | undefined {
  if (points.length === 0) return undefined;
  const getRange = (key: keyof MapPoint) => {
    const [lowest, highest] = points.reduce(
      ([low, high], point) => [Math.min(low, point[key]), Math.max(high, point[key])],
      [Infinity, -Infinity],
    );
    return { middle: (lowest + highest) / 2, extent: Math.max(LEAST_EXTENT, (highest - lowest) * 1.1) };
  };
  const [latitudes, longitudes] = [getRange('latitude'), getRange('longitude')];
  return {
    latitude: latitudes.middle,
    latitudeDelta: latitudes.extent,
    longitude: longitudes.middle,
    longitudeDelta: longitudes.extent,
  };
}
