/*
 * Feeds response bodies through the function, covering coded errors, field errors in lists,
 * ignored nested objects and bodies without usable text, and compares both resulting strings.
 */
import { expect, test } from 'vitest';
import { requestErrorTexts } from './requestErrorTexts';

test.each([
  [{ code: 'LIMIT', msg: 'Too many fields' }, 'LIMIT', 'Too many fields'],
  [{ email: ['Is taken', 'Is too long'], name: 'Is empty' }, '', 'Is taken. Is too long. Is empty'],
  [{ code: 'BROKEN', details: { line: 1 } }, 'BROKEN', 'BROKEN'],
  [{}, '', ''],
  ['<html>Bad gateway</html>', '', ''],
  [undefined, '', ''],
])('%j', (body, title, message) => {
  expect(requestErrorTexts(body)).toEqual({ title, message });
});
