import { expect, test } from 'vitest';
import { isSamePlace } from './isSamePlace';

const opened = { location_address: '14 Clerkenwell Green', location_city: 'London', location_zip: 'EC1' };

test.each([
  [{}, true],
  [{ location_address: '14 Clerkenwell Green ' }, true],
  [{ location_state: '' }, true],
  [{ location_zip: 'EC1R' }, true],
  [{ location_address: '15 Clerkenwell Green' }, false],
  [{ location_city: '' }, false],
])('an address in which %o was typed: whether its coordinates hold is %s', (typed, holds) => {
  expect(isSamePlace({ ...opened, ...typed }, opened)).toBe(holds);
});
