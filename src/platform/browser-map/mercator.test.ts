import { expect, test } from 'vitest';
import { dragCamera, eastwards, fitCamera, toCamera, toPixels, toPoint, toRegion, toWorld } from './mercator';

const size = { width: 400, height: 600 };
const berlin = { latitude: 52.52, longitude: 13.405 };
const fiji = { latitude: -17.71, longitude: 178.06 };
const samoa = { latitude: -13.76, longitude: -172.1 };

test('converts places to the projected world and back', () => {
  for (const place of [berlin, fiji, samoa]) {
    const { latitude, longitude } = toPoint(toWorld(place));
    expect(latitude).toBeCloseTo(place.latitude, 9);
    expect(longitude).toBeCloseTo(place.longitude, 9);
  }
});

test('a region gives a camera that shows this region', () => {
  const region = { ...berlin, latitudeDelta: 0.1, longitudeDelta: 0.4 };
  const shown = toRegion(toCamera(region, size), size);
  expect(shown.latitude).toBeCloseTo(berlin.latitude, 3);
  expect(shown.longitudeDelta).toBeCloseTo(0.4, 6);
});

test('fits points on both sides of the date line without going around the world', () => {
  const camera = fitCamera([fiji, samoa], size, 18);
  expect(toPoint(camera).longitude).toBeCloseTo(-177.02, 2);
  expect(toRegion(camera, size).longitudeDelta).toBeCloseTo(9.84, 1);
});

test('keeps to the usual order of continents unless another one is much narrower', () => {
  const [portland, osaka] = [
    { latitude: 45.5, longitude: -122.7 },
    { latitude: 34.7, longitude: 135.5 },
  ];
  expect(toPoint(fitCamera([portland, berlin, osaka], size, 18)).longitude).toBeCloseTo(6.4, 1);
});

test('one point, or several at the same place, is shown at the highest zoom', () => {
  expect(fitCamera([berlin], size, 7)).toMatchObject({ zoom: 7 });
  expect(fitCamera([berlin, berlin], size, 7)).toMatchObject({ zoom: 7 });
});

test('what is under the pointer stays there while the map is enlarged', () => {
  const camera = toCamera({ ...berlin, latitudeDelta: 5, longitudeDelta: 5 }, size);
  const pointer = { x: 320, y: 90 };
  const zoomed = dragCamera(camera, size, pointer, pointer, 2);
  const longitudeUnder = ({ longitude, longitudeDelta }: ReturnType<typeof toRegion>) =>
    longitude + (pointer.x / size.width - 0.5) * longitudeDelta;
  expect(zoomed.zoom).toBeCloseTo(camera.zoom + 2, 9);
  expect(longitudeUnder(toRegion(zoomed, size))).toBeCloseTo(longitudeUnder(toRegion(camera, size)), 9);
});

test('the map cannot be moved beyond the poles, and goes around eastwards', () => {
  const camera = toCamera({ ...fiji, latitudeDelta: 20, longitudeDelta: 20 }, size);
  const start = { x: 200, y: 0 };
  expect(toRegion(dragCamera(camera, size, start, { x: 200, y: 1e6 }), size).latitude).toBeLessThan(85);
  expect(toPoint(dragCamera(camera, size, { x: 400, y: 0 }, { x: 0, y: 0 })).longitude).toBeCloseTo(
    -161.94,
    2,
  );
  expect(eastwards(0.95, 0.05)).toBeCloseTo(0.1, 9);
  expect(eastwards(0.05, 0.95)).toBeCloseTo(-0.1, 9);
});

test('a kilometre is twice as long at 60 degrees as at the equator', () => {
  expect(toPixels(1000, 60, 10) / toPixels(1000, 0, 10)).toBeCloseTo(2, 9);
});
