/*
 * Checks which outcomes of a removal leave the table marked as the member's own: success and a
 * lost answer do, a 403 refusal does not.
 */
import { AxiosError, type AxiosResponse } from 'axios';
import { expect, test } from 'vitest';
import { isOwnRemoval, removeTable } from './noticeDeleted';

const refusal = new AxiosError('', '', undefined, undefined, { status: 403 } as AxiosResponse);

test.each([
  ['done', () => Promise.resolve(), true],
  ['left without an answer', () => Promise.reject(new AxiosError('', 'ERR_NETWORK')), true],
  ['refused: others may still do it', () => Promise.reject(refusal), false],
])('the member knows of a removal that was %s', async (name, send, isKnown) => {
  // The case name doubles as the table id, so the cases share no entry. The rethrown error is
  // swallowed, as only the mark counts.
  await removeTable(name, 's1', send).catch(() => {});
  expect(isOwnRemoval(name, 's1')).toBe(isKnown);
});
