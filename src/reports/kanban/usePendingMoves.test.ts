import { expect, test, vi } from 'vitest';
import { changeRecord } from '@/stores/changeRecord';
import { runHook } from '@/stores/testing/runHook';
import type { KanbanMove } from './kanbanMoves';
import { usePendingMoves } from './usePendingMoves';

test('a card that is moved before the last answer is sent after it, also when that was refused', async () => {
  const sent: string[] = [];
  let refuse = () => {};
  const { onMove } = runHook(() =>
    usePendingMoves([], ({ recordId }) => {
      sent.push(recordId);
      return new Promise((_resolve, reject) => {
        refuse = () => reject(new Error('expected'));
      });
    }),
  );
  for (const recordId of ['first', 'second']) onMove({ recordId } as KanbanMove);
  await vi.waitFor(() => expect(sent).not.toEqual([]));
  await new Promise((resolve) => setTimeout(resolve, 10));
  expect(sent).toEqual(['first']);
  // Saved in the form, while its move still waits for the other one.
  void changeRecord('second', async () => void sent.push('form of second'));
  refuse();
  await vi.waitFor(() => expect(sent).toEqual(['first', 'second']));
  refuse();
  await vi.waitFor(() => expect(sent).toEqual(['first', 'second', 'form of second']));
});
