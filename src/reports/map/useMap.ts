import { type RefObject, useMemo } from 'react';
import type { FitOptions, MapPoint, MapRegion, PlacesMapHandle } from '@/platform/PlacesMap.types';

/** A single record has no extent of its own; in degrees. */
const LEAST_EXTENT = 0.04;

/** Moves the camera of a map; without a mounted map, nothing happens. */
export function useMap(map: RefObject<PlacesMapHandle | null>) {
  return useMemo(
    () => ({
      fitToCoordinates(points: readonly MapPoint[], options: FitOptions) {
        const latitudes = points.map(({ latitude }) => latitude);
        const longitudes = points.map(({ longitude }) => longitude);
        const isOnePlace = [latitudes, longitudes].every(
          (values) =>
            values.reduce((a, b) => Math.max(a, b)) - values.reduce((a, b) => Math.min(a, b)) < LEAST_EXTENT,
        );
        const [first] = points;
        const shown =
          isOnePlace && first
            ? [-1, 1].map((side) => ({
                latitude: first.latitude + (side * LEAST_EXTENT) / 2,
                longitude: first.longitude + (side * LEAST_EXTENT) / 2,
              }))
            : [...points];
        map.current?.fitToCoordinates(shown, options);
      },
      animateToRegion(region: MapRegion) {
        map.current?.animateToRegion(region);
      },
      animateCameraToCenter(center: MapPoint) {
        map.current?.animateCamera({ center });
      },
    }),
    [map],
  );
}
