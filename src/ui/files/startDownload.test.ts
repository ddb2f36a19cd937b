/*
 * Tests which name a download gets and when a failure is told. The name tests go through a map in
 * the module that outlives each call, so earlier calls influence later ones. The last test runs
 * startDownload with the app's download manager, on a stubbed platform download that fails on
 * demand.
 */
import { expect, test, vi } from 'vitest';
import { openAlerts } from '@/platform/Alert.web';
import { download } from '@/platform/download';
import { stores } from '@/stores/stores';
import { findFreeName, startDownload } from './startDownload';

/**
 * Replaces the look at the disk: with `exists` set, only the first name asked for is taken, so the
 * search ends at the next one.
 */
const nameOf = (handle: string, filename: string, exists = false) => {
  const metadata = { filename, container: '', key: '', mimetype: '', size: 0 };
  let isFirst = true;
  return findFreeName({ handle, metadata }, async () => {
    const answer = exists && isFirst;
    isFirst = false;
    return answer;
  });
};

// The order matters: h1 takes the name, h2 has to move on to "(1)", and h1 then gets its first
// name back because the map still holds its handle.
test('a download replaces only an older copy of the same file', async () => {
  expect(await nameOf('h1', 'plan v1.2.pdf')).toBe('plan v1.pdf');
  expect(await nameOf('h2', 'plan v1.3.pdf')).toBe('plan v1 (1).pdf');
  expect(await nameOf('h1', 'plan v1.2.pdf')).toBe('plan v1.pdf');
  expect(await nameOf('h3', 'notes.txt', true)).toBe('notes (1).txt'); // downloaded before the app started
});

test.each([
  ['a:b?.pdf', 'a_b_.pdf'],
  ['a./../x', 'a._x'],
  ['.profile', '.profile.profile'],
])('%s is saved as %s', async (filename, name) => {
  expect(await nameOf(filename, filename)).toBe(name);
});

test('a download that fails is told, but not one that the member cancels', async () => {
  const { downloadManager } = stores;
  let fail = () => {};
  // Each start creates a new promise and points `fail` at its rejection. Cancelling rejects with
  // the same error as a refusal, so the error alone can't tell the two apart.
  const finished = () => new Promise<string>((_, reject) => (fail = () => reject(new Error('403'))));
  const start = () => ({ finished: finished(), cancel: async () => fail() });
  vi.spyOn(download, 'prepare').mockReturnValue({ start, deleteFile: async () => {} });
  const metadata = { filename: 'plan.pdf', container: '', key: '', mimetype: '', size: 0 };
  // The promise is wrapped in an object because an async function that returned it bare would wait
  // for the download to end. The request is added only after the name has been found, hence the
  // waiting.
  const begin = async () => {
    const done = startDownload({ handle: 'h9', file_type: 'pdf', metadata, transform_options: {} });
    await vi.waitFor(() => expect(downloadManager.find('h9')).toBeDefined());
    return { done };
  };

  const cancelled = await begin();
  await downloadManager.cancelById('h9');
  await cancelled.done;
  expect(openAlerts.items).toEqual([]);

  const refused = await begin();
  fail();
  await refused.done;
  expect(openAlerts.items[0]).toMatchObject({ title: 'File Not Downloaded' });
});
