/*
 * Calls saveAndClose twice at once with a save that succeeds or throws, then counts the saves and
 * the closings.
 */
import { expect, test, vi } from 'vitest';
import { DeletedError } from '@/stores/changeStored';
import { runHook } from '@/stores/testing/runHook';
import { useSaveAndClose } from './useSaveAndClose';

test.each([
  { what: 'is saved', failure: undefined, isClosed: true },
  { what: 'cannot be saved', failure: new Error('expected'), isClosed: false },
  { what: 'is deleted', failure: new DeletedError({ key: 'report r', name: 'Board' }), isClosed: true },
  {
    what: 'is deleted, but has a long text,',
    failure: new DeletedError({ key: 'solution s', name: 'Clients' }),
    options: { staysWhenDeleted: true },
    isClosed: false,
  },
])('the editor of something that $what closes: $isClosed', async ({ failure, options, isClosed }) => {
  const close = vi.fn();
  const { saveAndClose } = runHook(() => useSaveAndClose(close, options));
  const save = vi.fn(async () => {
    if (failure) throw failure;
  });
  // The second press comes before the first has an answer.
  await Promise.all([saveAndClose(save), saveAndClose(save)]);
  // The hook sets isRunning before its first await, so the second call returns without saving.
  expect(save).toHaveBeenCalledTimes(1);
  // An ordinary error leaves the editor open for another try; a deletion closes it, unless
  // staysWhenDeleted is set.
  expect(close).toHaveBeenCalledTimes(isClosed ? 1 : 0);
});
