/*
 * Tests the steps between a stored report and what its map shows: the radius in metres, the
 * settings with their defaults, the style rules and the clusters. Partial reports are cast to the
 * full model, because stored settings may lack members. The cluster tests pass the places found in
 * one region back in to get the next region, as zooming in would.
 */
import { describe, expect, test } from 'vitest';
import { LocationRadiusMeasureUnit } from '@/model/reports/LocationRadiusMeasureUnit';
import { displayElementsSettings } from '@/model/reports/MapDisplayElements';
import type { ReportModel } from '@/model/reports/ReportModel';
import { getLocationRadius } from './getLocationRadius';
import { getMapSettings } from './getMapSettings';
import { customMapTypes, getMapStyles } from './mapStyles';
import { createClusters } from './useSuperCluster';

const { miles, feets, kilometers, meters } = LocationRadiusMeasureUnit;

// `Number(null)` is 0, so a missing value gives no radius rather than NaN. The row with 25,000
// miles reaches the upper limit.
test.each([
  [true, miles, 2, 3218.688],
  [true, feets, 1000, 304.785],
  [true, kilometers, 1.5, 1500],
  [true, meters, 20, 20],
  [true, miles, 25_000, 40_225_000],
  [true, miles, null, 0],
  [false, miles, 2, 0],
])('the radius is enabled: %s, %s %s', (enabled, measureUnit, value, expected) => {
  expect(getLocationRadius({ enabled, measureUnit, meters: value })).toBeCloseTo(expected, 2);
});

describe('map settings', () => {
  test('what is missing has its default', () => {
    // Only null and empty strings count as missing, so the stored 0 for water has to survive.
    const settings = { locationMarker: { iconColor: '#123456' }, displayElements: { roadmap: { water: 0 } } };
    const stored = { map_state: { settings } } as unknown as ReportModel;
    const complete = getMapSettings(stored);
    expect(complete.locationMarker).toEqual({ iconColor: '#123456', iconType: 'pin', iconSizeType: 'm' });
    expect(complete.displayElements.roadmap).toEqual({ ...displayElementsSettings.roadmap, water: 0 });
    expect(complete.displayElements.retro).toEqual(displayElementsSettings.retro);
    expect(getMapSettings({ map_state: {} }).mapTypeId).toBe('roadmap');
  });

  test('the map style has the colours of the map type, then the visibility of its features', () => {
    expect(customMapTypes.roadmap).toEqual([]);
    expect(customMapTypes.silver[1]).toEqual({
      elementType: 'labels.icon',
      stylers: [{ visibility: 'off' }],
    });
    expect(customMapTypes.retro[0]).toEqual({ elementType: 'geometry', stylers: [{ color: '#ebe3cd' }] });
    const styles = getMapStyles('satellite', displayElementsSettings);
    // Seven elements give eight rules, because `roads` controls both arterial and local roads.
    expect(styles).toHaveLength(8);
    expect(styles[0]).toEqual({ elementType: 'labels', stylers: [{ visibility: 'simplified' }] });
    expect(styles[4]).toEqual({ featureType: 'road.local', stylers: [{ visibility: 'off' }] });
  });
});

describe('clusters', () => {
  // At a width of 400, this region has a zoom of log2(1.5625), about 0.64, which is rounded down
  // to 0.
  const world = { latitude: 0, longitude: 0, latitudeDelta: 170, longitudeDelta: 360 };
  const records = [
    { id: 'a', latitude: 52.5, longitude: 13.4 },
    { id: 'b', latitude: 52.6, longitude: 13.5 },
    { id: 'c', latitude: -33.9, longitude: 151.2 },
  ];

  test('gather close records, and know whether one of them was found', () => {
    const places = createClusters(records, new Set(['b'])).getPlaces(world, 400);
    expect(places).toHaveLength(2);
    // Only b was found, but one match is enough to mark the whole cluster.
    expect(places.find(({ count }) => count === 2)).toMatchObject({ isFound: true });
    expect(places.find(({ id }) => id === 'c')).toMatchObject({ count: 1, isFound: false });
  });

  test('fall apart in their expanded region', () => {
    const clusters = createClusters(records);
    const cluster = clusters.getPlaces(world, 400).find(({ count }) => count === 2)!;
    const region = clusters.getExpandedRegion(cluster, world, 400);
    const places = clusters.getPlaces(region, 400);
    // The order of the places is not part of the contract, hence the sorting. Record c is too far
    // away to be in the region.
    expect(places.map(({ id }) => id).sort()).toEqual(['a', 'b']);
  });
});
