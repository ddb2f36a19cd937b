/*
 * Presses a button repeatedly through `sendOnce` against a list in memory, and looks at what that
 * list holds afterwards. The request changes the list first and only then answers, and `isOnline`
 * decides whether that answer arrives, so a lost answer still leaves its work behind. The list and
 * the attempts kept by key are reset before each test.
 */
import { AxiosError } from 'axios';
import { beforeEach, expect, test, vi } from 'vitest';
import { clearWorkspaceState } from '@/utils/ofWorkspace';
import { findNew, type OnceRequest, sendOnce } from './sendOnce';

interface Copy {
  id: string;
  name: string;
}

const lost = () => Promise.reject(new AxiosError('Network Error'));

/** What the platform holds. A press on "Duplicate" adds a copy, or changes the one whose answer was lost. */
let copies: Copy[];
let isOnline: boolean;

async function answer<Answer>(value: Answer): Promise<Answer> {
  return isOnline ? value : lost();
}

const request: OnceRequest<{ name: string }, Copy, Set<string>> = {
  getBefore: () => new Set(copies.map(({ id }) => id)),
  send({ name }) {
    const copy = { id: `${copies.length}`, name };
    copies.push(copy);
    return answer({ ...copy });
  },
  findDone: (sent, ids) => answer(findNew(copies, ids, ({ name }) => name === sent.name)),
  change({ id }, changes) {
    const copy = copies.find((held) => held.id === id)!;
    return answer({ ...Object.assign(copy, changes) });
  },
};

const press = (name: string, online = true, others: Partial<typeof request> = {}) => {
  isOnline = online;
  return sendOnce('copy', { ...request, ...others }, { name }).catch(() => undefined);
};
const names = () => copies.map(({ name }) => name);

beforeEach(() => {
  copies = [{ id: 'held', name: 'Tasks' }];
  clearWorkspaceState();
});

test('another name is given to what a lost answer has made, also when that answer is lost', async () => {
  await press('A', false);
  await press('B', false);
  expect(names()).toEqual(['Tasks', 'A']);
  isOnline = true;
  // The lost change leaves `name` out of the known values. That is why the next press, for A, is
  // sent as a change; compared with the first attempt's A, it would find no difference and leave B
  // in place.
  await press('B', true, { change: (copy, changes) => request.change!(copy, changes).then(lost) });
  expect(names()).toEqual(['Tasks', 'B']);
  // Back to the first name, which the platform does not have any more.
  expect(await press('A')).toMatchObject({ name: 'A' });
  expect(names()).toEqual(['Tasks', 'A']);
});

test('what others make in the meantime is not taken for what was lost', async () => {
  // Their item is new by id, as it comes after `getBefore`, but its name is not A. `findNew`
  // therefore finds nothing and the next press sends again.
  const send = () => {
    copies.push({ id: 'theirs', name: 'Theirs' });
    return lost();
  };
  expect(await press('A', true, { send })).toBeUndefined();
  await press('A');
  expect(names()).toEqual(['Tasks', 'Theirs', 'A']);
});

test.each([
  { name: 'in another workspace', wait: clearWorkspaceState, made: 2 },
  { name: 'later', wait: () => vi.advanceTimersByTime(600_000), made: 2 },
  { name: 'soon', wait: () => vi.advanceTimersByTime(60_000), made: 1 },
  {
    name: 'much later, where there can only be one',
    wait: () => vi.advanceTimersByTime(3_600_000),
    others: { isOnly: true } as const,
    made: 1,
  },
])('a press $name makes $made in all', async ({ wait, others, made }) => {
  // Set before the first press, because `sentAt` must come from the same clock that `wait` moves:
  // 600,000 ms is past the five-minute limit, 60,000 ms is not.
  vi.useFakeTimers();
  await press('A', false, others);
  wait();
  await press('A', true, others);
  vi.useRealTimers();
  expect(copies).toHaveLength(1 + made);
});
