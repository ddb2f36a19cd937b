/*
 * Tests how records gather into clusters and separate again. The tests look at the whole world
 * first, pick a cluster by its count, and ask for the places in its expanded region.
 */
import { expect, test } from 'vitest';
import { createClusters } from './useSuperCluster';

const world = { latitude: 0, longitude: 0, latitudeDelta: 170, longitudeDelta: 360 };
const records = [
  { id: 'a', latitude: 52.5, longitude: 13.4 },
  { id: 'b', latitude: 52.6, longitude: 13.5 },
  { id: 'c', latitude: -33.9, longitude: 151.2 },
];

test('clusters gather close records, and know whether one of them was found', () => {
  const places = createClusters(records, new Set(['b'])).getPlaces(world, 400);
  expect(places).toHaveLength(2);
  expect(places.find(({ count }) => count === 2)).toMatchObject({ isFound: true });
  expect(places.find(({ id }) => id === 'c')).toMatchObject({ count: 1, isFound: false });
});

test('records at the same point stay together, and can be listed', () => {
  // The copies share the coordinates of a and differ only in their id, so they end up in one
  // feature with it.
  const neighbours = ['d', 'e'].map((id) => ({ ...records[0]!, id }));
  const clusters = createClusters([...records, ...neighbours], new Set(['e']));
  // The four are a, b, d and e: a cluster counts records, not points.
  const cluster = clusters.getPlaces(world, 400).find(({ count }) => count === 4)!;
  expect(cluster).toMatchObject({ isFound: true });
  const places = clusters.getPlaces(clusters.getExpandedRegion(cluster, world, 400), 400);
  // Zooming in separates b, but a, d and e stay one place that lists its records. A single record
  // has no `recordIds`.
  expect(places.map(({ count, recordIds }) => [count, recordIds])).toEqual([
    [3, ['a', 'd', 'e']],
    [1, undefined],
  ]);
});

test('a cluster falls apart in its expanded region', () => {
  const clusters = createClusters(records);
  const cluster = clusters.getPlaces(world, 400).find(({ count }) => count === 2)!;
  const region = clusters.getExpandedRegion(cluster, world, 400);
  const places = clusters.getPlaces(region, 400);
  expect(places.map(({ id }) => id).sort()).toEqual(['a', 'b']);
});
