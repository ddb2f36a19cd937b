import { expect, test } from 'vitest';
import { fromDevice, toDevice } from './deviceRegion';

const region = (latitudeDelta: number, longitudeDelta: number) => ({
  latitude: 10,
  longitude: 178,
  latitudeDelta,
  longitudeDelta,
});

test.each([
  { reported: -330, extent: 30 }, // from 163 to -167
  { reported: 30, extent: 30 },
  { reported: 0, extent: 360 },
])('longitudes that Android reports as $reported extend over $extent degrees', ({ reported, extent }) => {
  expect(fromDevice(region(20, reported))).toEqual(region(20, extent));
});

test('devices never get a region that is larger than the world', () => {
  // Records in Auckland and Honolulu, with some space around them.
  expect(toDevice(region(64, 366)).longitudeDelta).toBeLessThan(360);
  expect(toDevice(region(182, 30)).latitudeDelta).toBeLessThan(180);
  expect(toDevice(region(64, 30))).toEqual(region(64, 30));
});
