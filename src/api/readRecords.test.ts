/*
 * Checks that readRecords drops odd values from a record but keeps the record itself and its sound
 * neighbours.
 */
import { expect, test } from 'vitest';
import { readRecords } from './readRecords';

const sound = { id: 'r1', application_id: 'a1', title: 'Plan', comments_count: 2, followed_by: ['m1'] };

// String() would throw on an object whose toString is 7.
test.each([
  ['title', [{}]],
  ['title', { toString: 7 }],
  ['comments_count', { toString: 7 }],
  ['followed_by', 7],
])('a record whose %s is %j is read without it', (slug, odd) => {
  const { [slug]: _, ...rest } = sound as Record<string, unknown>;
  expect(readRecords([sound, { ...sound, [slug]: odd }])).toEqual([sound, rest]);
  // Null is no odd value: it stays in the record.
  expect(readRecords([{ ...sound, [slug]: null }])).toEqual([{ ...sound, [slug]: null }]);
});

test('a title that is a number is read as a text', () => {
  expect(readRecords([{ ...sound, title: 2027 }])).toEqual([{ ...sound, title: '2027' }]);
});
