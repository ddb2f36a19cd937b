/*
 * Follows one area through moves and zooms and compares the whole-pixel crop, on a picture wider
 * than it is high.
 */
import { expect, test } from 'vitest';
import { generateTransformOptions, getLargestArea, moveArea, zoomArea } from './cropArea';

const size = { width: 1000, height: 600 };
const dimOf = (area: ReturnType<typeof getLargestArea>) => generateTransformOptions(area).crop.dim;

test('the circle shows the middle of the picture, and never leaves it', () => {
  const start = getLargestArea(size);
  expect(dimOf(start)).toEqual([200, 0, 600, 600]);
  expect(dimOf(moveArea(start, 900, 50, size))).toEqual([400, 0, 600, 600]);

  const near = zoomArea(start, 2, size);
  expect(dimOf(near)).toEqual([350, 150, 300, 300]);
  const corner = moveArea(near, -900, -900, size);
  expect(dimOf(corner)).toEqual([0, 0, 300, 300]);
  expect(dimOf(zoomArea(corner, 0.1, size))).toEqual([0, 0, 600, 600]);
  // The zoom stops at 600 / 8 = 75; x is 200 + 262.5, rounded down to 462.
  expect(dimOf(zoomArea(start, 100, size))).toEqual([462, 262, 75, 75]);
});
