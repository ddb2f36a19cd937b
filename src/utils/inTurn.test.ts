import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { delay } from './delay';
import { finishTurns, inTurn, isInTurn } from './inTurn';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

const never = () => new Promise<never>(() => {});

test('actions with the same key run in the order of the calls, also after a failed one', async () => {
  const log: string[] = [];
  const run = (key: string, name: string, ms: number) =>
    inTurn(key, async () => {
      await delay(ms);
      log.push(name);
      if (name === 'b') throw new Error('refused');
      return name;
    });
  const results = [run('card', 'a', 30), run('card', 'b', 10), run('card', 'c', 10), run('tag', 'd', 20)];
  const settled = Promise.allSettled(results);
  expect([isInTurn('tag'), isInTurn('star', 'card')]).toEqual([true, true]);
  await vi.runAllTimersAsync();
  expect(log).toEqual(['d', 'a', 'b', 'c']);
  expect((await settled).map(({ status }) => status)).toEqual([
    'fulfilled',
    'rejected',
    'fulfilled',
    'fulfilled',
  ]);
  expect(isInTurn('tag', 'card')).toBe(false);
});

test('an action that never ends does not hold up later ones for ever', async () => {
  void inTurn('card', never);
  const later = inTurn('card', async () => 'sent');
  await vi.advanceTimersByTimeAsync(70_000);
  expect(await later).toBe('sent');
  expect(isInTurn('card')).toBe(false);
});

test('leaving waits for everything that still ends, however long that takes together', async () => {
  const saved: number[] = [];
  for (const star of [1, 2, 3]) {
    void inTurn('stars', async () => {
      await delay(15_000);
      saved.push(star);
    });
  }
  const left = finishTurns().then(() => [...saved]);
  await vi.advanceTimersByTimeAsync(45_000);
  expect(await left).toEqual([1, 2, 3]);
});

test('what never ends is given up: later changes do not wait for it, and what was to follow is not sent', async () => {
  let end = () => {};
  void inTurn('card', () => new Promise<void>((resolve) => (end = resolve)));
  const send = vi.fn(async () => {});
  const queued = expect(inTurn('card', send)).rejects.toThrow('given up');
  void inTurn('tag', never);
  const left = finishTurns();
  await vi.advanceTimersByTimeAsync(20_000);
  await left;
  await finishTurns();
  expect(await inTurn('card', async () => 'later')).toBe('later');
  end();
  await queued;
  expect(send).not.toHaveBeenCalled();
});
