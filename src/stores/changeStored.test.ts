/*
 * Runs `changeStored` and its helpers against an in-memory platform and a separate copy for the
 * device, so that the two can drift apart. A test sets both sides, makes one or more changes, and
 * compares what was written with what the device shows. Refusals, lost answers and leaving are
 * staged by replacing a single write or read, while pushes and loads are assignments to
 * `device.held` in between.
 */
import { AxiosError } from 'axios';
import { expect, test, vi } from 'vitest';
import { clearWorkspaceState } from '@/utils/ofWorkspace';
import {
  changeHere,
  changeStored,
  DeletedError,
  forgetChanges,
  isUncertain,
  noteOpenEditor,
  reapplyChanges,
  type SharedThing,
  withChanges,
} from './changeStored';

interface Report {
  filter: string;
  folded: string[];
  size?: string;
}

/**
 * Appends without looking for the name, so a change that was applied twice would show as a
 * duplicate in the expected lists.
 */
const fold = (name: string) => (report: Report) => ({ ...report, folded: [...report.folded, name] });

/** A report on the platform, and the copy of a device that may have missed changes of it. */
function share(stored: Report | undefined, held: Report = stored!) {
  const platform = { stored };
  const device = { held };
  const write = vi.fn(async (changed: Report) => {
    platform.stored = changed;
  });
  // Pending changes, lost writes and the queue are kept by key at module level. The random key
  // keeps what one test leaves behind out of the next.
  const thing: SharedThing<Report> = {
    key: crypto.randomUUID(),
    name: 'Tasks',
    read: async () => platform.stored,
    write,
    getHeld: () => device.held,
    setHeld: (value) => {
      device.held = value;
    },
  };
  return { platform, device, thing, write };
}

test('a change is applied to what the platform holds, and only this change appears on the device', async () => {
  const newer = { filter: 'by a colleague', folded: ['Done'], size: 'l' };
  const { platform, device, thing } = share(newer, { filter: 'old', folded: [] });
  await changeStored(thing, fold('Open'));
  expect(platform.stored).toEqual({ ...newer, folded: ['Done', 'Open'] });
  // The list that the change touched arrives as it was saved, including "Done", which the device
  // had missed. `filter` and `size` were not touched, so the device stays behind there.
  expect(device.held).toEqual({ filter: 'old', folded: ['Done', 'Open'] });
});

test('nothing is sent when nothing is to be changed, but the device shows it', async () => {
  const { device, thing, write } = share({ filter: 'new', folded: [] }, { filter: 'old', folded: [] });
  // Applied to the stored report this changes nothing, so the write is skipped. The device's copy
  // is still updated, from "old" to "new".
  await changeStored(thing, (report) => ({ ...report, filter: 'new' }));
  expect(write).not.toHaveBeenCalled();
  expect(device.held.filter).toBe('new');
});

test('changes of one thing are saved one after the other', async () => {
  const { platform, thing, write } = share({ filter: '', folded: [] });
  // Without the queue, B would read an empty list during these 20 ms and write ['B'], and A's late
  // write would then replace it with ['A'].
  write.mockImplementationOnce(async (changed) => {
    await new Promise((resolve) => setTimeout(resolve, 20));
    platform.stored = changed;
  });
  await Promise.all([changeStored(thing, fold('A')), changeStored(thing, fold('B'))]);
  expect(platform.stored?.folded).toEqual(['A', 'B']);
});

test.each([
  ['saved', async () => {}],
  ['refused', () => Promise.reject(new Error('expected'))],
])(
  'a change that is %s after the member has left the workspace does not show in the next one',
  async (_, end) => {
    const { device, thing, write } = share({ filter: '', folded: [] });
    const next = { filter: 'of the next workspace', folded: [] };
    // The member leaves while the write is running, when the change is already on the screen. From
    // then on neither showing the result nor taking the change back may touch the device, hence
    // the identity check with `toBe` below.
    write.mockImplementationOnce(() => {
      clearWorkspaceState();
      device.held = next;
      return end();
    });
    await changeStored(thing, fold('A'), { isShownAtOnce: true }).catch(() => {});
    expect(device.held).toBe(next);
  },
);

test('a refused change is taken back, without those that were made or pushed after it', async () => {
  const { platform, device, thing, write } = share({ filter: '', folded: [] });
  write.mockRejectedValueOnce(new Error('expected'));
  const refused = changeStored(thing, fold('A'), { isShownAtOnce: true });
  const accepted = changeStored(thing, fold('B'), { isShownAtOnce: true });
  expect(device.held.folded).toEqual(['A', 'B']);
  // The pushed copy still contains A and B. Only its difference from what was last shown, the
  // filter, counts as a change by others. So the state beneath becomes 'pushed' with an empty
  // list, and dropping A leaves ['B'].
  device.held = { ...device.held, filter: 'pushed' };
  await expect(refused).rejects.toThrow('expected');
  expect(device.held).toEqual({ filter: 'pushed', folded: ['B'] });
  await accepted;
  expect(platform.stored?.folded).toEqual(['B']);
  expect(device.held).toEqual({ filter: 'pushed', folded: ['B'] });

  // An editor shows nothing before it is saved, so its second try starts from the same state.
  write.mockRejectedValueOnce(new Error('expected'));
  await expect(changeStored(thing, fold('C'))).rejects.toThrow('expected');
  expect(device.held.folded).toEqual(['B']);
  await changeStored(thing, fold('C'));
  expect(platform.stored?.folded).toEqual(['B', 'C']);
});

test('a change that was saved after the member had left does not come back over later ones', async () => {
  const { device, thing, write } = share({ filter: '', folded: [] });
  const saved = changeStored(thing, (report) => ({ ...report, filter: 'mine' }), { isShownAtOnce: true });
  const left: Partial<typeof device> = device;
  // With nothing held, the update after the save discards the pending change instead of showing
  // it. If it stayed registered, `reapplyChanges` would put "mine" over the colleague's filter.
  delete left.held;
  await saved;
  expect(write).toHaveBeenCalledTimes(1);
  device.held = { filter: 'by a colleague', folded: [] };
  reapplyChanges(thing);
  expect(device.held.filter).toBe('by a colleague');
});

test.each([
  { connection: 'is back at once', isBack: true },
  { connection: 'stays away', isBack: false },
])(
  'a change whose answer was lost is not made a second time when the connection $connection',
  async (lost) => {
    const { platform, device, thing, write } = share({ filter: '', folded: ['A', 'B', 'C'] });
    const unfoldFirst = (report: Report) => ({ ...report, folded: report.folded.slice(1) });
    const failure = new AxiosError('Network Error');
    write.mockImplementationOnce(async (changed) => {
      platform.stored = changed;
      // Replaced only now, because the read before the write has to succeed. The one that fails is
      // the check whether the write arrived; later reads work again.
      if (!lost.isBack) vi.spyOn(thing, 'read').mockRejectedValueOnce(failure);
      throw failure;
    });
    const first = changeStored(thing, unfoldFirst);
    if (lost.isBack) await first;
    else {
      await expect(first).rejects.toThrow('Network Error');
      // The platform already has ['B', 'C']. The change is recognised as a retry because it turns
      // the remembered ['A', 'B', 'C'] into the same result as before. It is therefore applied to
      // that older list, gives ['B', 'C'] again, and nothing needs to be written.
      await changeStored(thing, unfoldFirst);
    }
    expect(platform.stored?.folded).toEqual(['B', 'C']);
    expect(device.held.folded).toEqual(['B', 'C']);
    // The next one is another change.
    await changeStored(thing, unfoldFirst);
    expect(platform.stored?.folded).toEqual(['C']);
  },
);

test.each([
  { what: 'changed again', filter: 'right' },
  { what: 'changed again, and shown at once,', filter: 'right', isShownAtOnce: true },
  { what: 'set back', filter: 'old' },
  { what: 'set back in the same editor, once it was loaded,', filter: 'old', isLoaded: true, isOpen: true },
  { what: 'left as it was loaded since', filter: 'wrong', isLoaded: true },
])(
  'what is $what in an editor after a lost answer is stored',
  async ({ filter, isLoaded, isOpen = false, isShownAtOnce = false }) => {
    const { platform, device, thing, write } = share({ filter: 'old', folded: ['A'] });
    const error = new AxiosError('Network Error');
    write.mockImplementationOnce(async (changed) => {
      // A colleague changes something else.
      platform.stored = { ...changed, size: 'l' };
      vi.spyOn(thing, 'read').mockRejectedValueOnce(error);
      throw error;
    });
    const wrong = (report: Report) => ({ ...report, filter: 'wrong', folded: ['A', 'B'] });
    await expect(changeStored(thing, wrong)).rejects.toThrow('Network Error');
    // The save consults this flag only when the device already shows the lost change. That
    // separates the two loaded cases: an open editor still replaces "wrong", a closed one accepts
    // it.
    noteOpenEditor(error, { current: isOpen });
    expect(isUncertain(thing)).toBe(true);
    if (isLoaded) device.held = platform.stored!;
    // Returning the report as it is stands for an editor whose value equals what it opened with.
    // It can still cause a write, since the lost change is first removed from what is stored:
    // "wrong" becomes "old" again.
    const change = (report: Report) => (filter === 'right' ? { ...report, filter } : report);
    // `isEditor` is passed because it would default to false for a change that is shown at once,
    // and the lost change would then stay.
    await changeStored(thing, change, { isShownAtOnce, isEditor: true });
    // Undoing the lost change also takes "B" out of the list, but keeps the colleague's `size`,
    // which was not part of it.
    expect(platform.stored).toEqual({ filter, folded: filter === 'wrong' ? ['A', 'B'] : ['A'], size: 'l' });
    expect(device.held).toMatchObject({ filter });
  },
);

test('an entry whose removal has never arrived is not taken for removed', async () => {
  const stars = ['a', 'b'];
  const thing: SharedThing<string[]> = {
    key: crypto.randomUUID(),
    name: 'Favourites',
    read: async () => stars,
    write: () => Promise.reject(new AxiosError('Network Error')),
    getHeld: () => stars,
    setHeld: () => {},
  };
  // The check after the failure reads ['a', 'b']. Laying the removal over it gives ['a'], which
  // differs, so the write does not count as done and the error reaches the caller.
  await expect(changeStored(thing, (held) => held.filter((id) => id !== 'b'))).rejects.toThrow();
});

test('what somebody else has deleted is not written again', async () => {
  const { device, thing, write } = share(undefined, { filter: '', folded: [] });
  await expect(changeStored(thing, fold('A'), { isShownAtOnce: true })).rejects.toThrow(DeletedError);
  expect(write).not.toHaveBeenCalled();
  // The fold was visible before the read found nothing, so this shows that it was taken back.
  expect(device.held.folded).toEqual([]);
});

test('a change that may not be saved stays on top of what others change, until the thing is loaded again', () => {
  const { device, thing, write } = share({ filter: '', folded: [] });
  const push = (value: Report) => {
    device.held = value;
    reapplyChanges(thing);
  };
  changeHere(thing, fold('A'));
  // This push lacks "A", as the platform never received it. The list beneath becomes ['B'], and
  // the local fold is applied on top again.
  push({ filter: 'new', folded: ['B'] });
  expect(device.held).toEqual({ filter: 'new', folded: ['B', 'A'] });
  expect(write).not.toHaveBeenCalled();

  forgetChanges(thing);
  push({ filter: 'new', folded: ['B'] });
  expect(device.held.folded).toEqual(['B']);
});

test('a copy has what others have stored, and what only this device shows', () => {
  const { thing } = share({ filter: '', folded: [] });
  changeHere(thing, fold('Mine'));
  // The pending fold is applied to the copy passed in. The device's own empty filter plays no
  // part.
  expect(withChanges(thing, { filter: 'theirs', folded: [] })).toEqual({
    filter: 'theirs',
    folded: ['Mine'],
  });
});
