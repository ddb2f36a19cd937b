/*
 * Checks which addresses give a point, and when the list of located records is replaced. The
 * second part calls one locator repeatedly, so each result depends on the list that the call
 * before it left behind.
 */
import { describe, expect, test } from 'vitest';
import type { RecordModel } from '@/model/records/RecordModel';
import { createRecordLocator, getPoint } from './locateRecords';

const at = (latitude: unknown, longitude: unknown) => ({
  location_latitude: latitude,
  location_longitude: longitude,
});

// The limits themselves, such as -90 and 180, are still on the map. A decimal comma makes `Number`
// return NaN, which fails the range check.
test.each([
  [at('52.5', '13.4'), { latitude: 52.5, longitude: 13.4 }],
  [at(52.5, 0), { latitude: 52.5, longitude: 0 }],
  [at('-90', '180'), { latitude: -90, longitude: 180 }],
  [at('52.5', ''), undefined],
  [at('52.5', ' '), undefined],
  [at('52,5', '13,4'), undefined],
  [at('91', '13'), undefined],
  [at('13', '-180.5'), undefined],
  [at('Infinity', '13'), undefined],
  [at(null, null), undefined],
  ['Berlin', undefined],
  [undefined, undefined],
])('%j is at %j', (address, point) => {
  expect(getPoint(address)).toEqual(point);
});

describe('the list of located records', () => {
  const record = (id: string, address: object, title = '') =>
    ({ id, title, address }) as unknown as RecordModel;
  const first = record('1', at('1', '1'));
  const second = record('2', at('2', '2'));

  test('stays the same object until a record moves or disappears', () => {
    const locate = createRecordLocator('address');
    const located = locate([first, second, record('3', at('', ''))]);
    expect(located.map(({ id }) => id)).toEqual(['1', '2']);
    // Record 3 is gone and record 1 is renamed, but the points are equal, so `toBe` expects the
    // identical array.
    expect(locate([record('1', at('1', '1'), 'Renamed'), second])).toBe(located);
    expect(locate([first, record('2', at('3', '2'))])).toMatchObject([{ id: '1' }, { latitude: 3 }]);
    expect(locate([second])).toHaveLength(1);
  });
});
