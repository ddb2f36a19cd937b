import { useMemo } from 'react';
import Supercluster, { type PointFeature } from 'supercluster';
import type { MapRegion } from '@/platform/PlacesMap.types';
import type { LocatedRecord } from './locateRecords';

/** From the next zoom level on, each place has its own marker. */
const MAX_CLUSTER_ZOOM = 16;
/** How close markers may come before they form a cluster, in points. */
const CLUSTER_RADIUS = 56;
const TILE = 256;

/** The records at one point, which stay together at every zoom level: their markers would cover each other. */
interface PointData {
  recordIds: string[];
  isFound: boolean;
}

interface ClusterData {
  recordCount: number;
  isFound: boolean;
}

export interface PlaceOnMap {
  /** The id of the record, or of the cluster. */
  id: string;
  /** The records of a cluster that lie at the same point, so that it cannot fall apart. */
  recordIds?: readonly string[];
  latitude: number;
  longitude: number;
  /** The number of records in a cluster; 1 for a record. */
  count: number;
  /** Whether one of the records matches the search. */
  isFound: boolean;
}

/** The zoom level at which the region fills a map of that width. */
function getZoom({ longitudeDelta }: MapRegion, width: number): number {
  return Math.log2((360 * width) / (TILE * longitudeDelta));
}

/** One feature for each point, with all its records. */
function toFeatures(records: readonly LocatedRecord[], found: ReadonlySet<string> | undefined) {
  const features = new Map<string, PointFeature<PointData>>();
  for (const { id, latitude, longitude } of records) {
    const key = `${latitude} ${longitude}`;
    const isFound = found?.has(id) ?? false;
    const known = features.get(key)?.properties;
    if (known) {
      known.recordIds.push(id);
      known.isFound ||= isFound;
    } else {
      features.set(key, {
        type: 'Feature',
        properties: { recordIds: [id], isFound },
        geometry: { type: 'Point', coordinates: [longitude, latitude] },
      });
    }
  }
  return [...features.values()];
}

/** Gathers records that are close to each other into clusters. */
export function createClusters(records: readonly LocatedRecord[], found?: ReadonlySet<string>) {
  const index = new Supercluster<PointData, ClusterData>({
    radius: CLUSTER_RADIUS,
    extent: TILE,
    maxZoom: MAX_CLUSTER_ZOOM,
    map: ({ recordIds, isFound }) => ({ recordCount: recordIds.length, isFound }),
    reduce: (sum, { recordCount, isFound }) => {
      sum.recordCount += recordCount;
      sum.isFound ||= isFound;
    },
  });
  index.load(toFeatures(records, found));
  return {
    /** What is in the region and around it, half its size in each direction. */
    getPlaces(region: MapRegion, width: number): PlaceOnMap[] {
      const { latitude, latitudeDelta, longitude, longitudeDelta } = region;
      const box: [number, number, number, number] = [
        longitude - longitudeDelta,
        Math.max(-90, latitude - latitudeDelta),
        longitude + longitudeDelta,
        Math.min(90, latitude + latitudeDelta),
      ];
      const places = index.getClusters(box, Math.floor(getZoom(region, width)));
      return places.map(({ geometry, properties }) => {
        const [x = 0, y = 0] = geometry.coordinates;
        const place = { longitude: x, latitude: y, isFound: properties.isFound };
        if ('cluster_id' in properties)
          return { ...place, id: `cluster-${properties.cluster_id}`, count: properties.recordCount };
        const { recordIds } = properties;
        const [id = ''] = recordIds;
        return recordIds.length === 1
          ? { ...place, id, count: 1 }
          : { ...place, id: `point-${id}`, count: recordIds.length, recordIds };
      });
    },

    /** The region around a cluster in which it falls apart. */
    getExpandedRegion({ id, latitude, longitude }: PlaceOnMap, region: MapRegion, width: number): MapRegion {
      const zoom = index.getClusterExpansionZoom(Number(id.replace('cluster-', '')));
      const longitudeDelta = region.longitudeDelta * 2 ** (getZoom(region, width) - zoom - 0.01);
      // Low enough for the width to decide how far the map zooms in.
      return { latitude, longitude, latitudeDelta: longitudeDelta / 10, longitudeDelta };
    },
  };
}

export function useSuperCluster(records: readonly LocatedRecord[], found: ReadonlySet<string> | undefined) {
  return useMemo(() => createClusters(records, found), [records, found]);
}
