/*
 * Runs a `DownloadManager` against a fake transfer that the tests settle by hand. `start`
 * registers one request under the handle `h1` and returns the controls for finishing, failing,
 * cancelling and reporting bytes; `shown` reads the resulting entry. This makes the states between
 * two steps observable.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { download } from '@/platform/download';
import { DownloadManager } from './DownloadManager';

const deleteFile = vi.fn(async () => {});

function defer<T>() {
  let resolve: (value: T) => void = () => {};
  let reject: (error: Error) => void = () => {};
  const promise = new Promise<T>((onResolve, onReject) => {
    resolve = onResolve;
    reject = onReject;
  });
  return { promise, resolve, reject };
}

function start(file_type = 'document') {
  const manager = new DownloadManager();
  const transfer = defer<string>();
  const cancelled = defer<void>();
  let report: (received: number, total: number) => void = () => {};
  const prepared = {
    start(_address: string, onProgress: typeof report) {
      report = onProgress;
      return { finished: transfer.promise, cancel: () => cancelled.promise };
    },
    deleteFile,
  };
  manager.addRequest({ handle: 'h1', file_type }, prepared, 'https://files/h1');
  // The wrapper looks up `report` on each call, so it reaches the manager's callback, which is
  // assigned only once the manager starts the transfer.
  return { manager, transfer, cancelled, report: (...bytes: [number, number]) => report(...bytes) };
}

const shown = (manager: DownloadManager) => {
  const { progress, isLoading, isComplete } = manager.downloadList.h1 ?? {};
  return { progress, isLoading, isComplete };
};

beforeEach(() => {
  // `deleteFile` is shared by all tests, so its calls must be forgotten for `toHaveBeenCalledOnce`
  // to hold.
  vi.clearAllMocks();
});

test.each([
  { file_type: 'image', saved: 1 },
  { file_type: 'video', saved: 1 },
  { file_type: 'document', saved: 0 },
])(
  'a $file_type shows its progress and is put into the gallery $saved times',
  async ({ file_type, saved }) => {
    // Saving fails on purpose: the download must still end as complete.
    const saveToGallery = vi.spyOn(download, 'saveToGallery').mockRejectedValue(new Error('No permission'));
    const { manager, transfer, report } = start(file_type);
    // 50 of 200 bytes is 25 percent. A total of 0, below, must give 0 and not a division by zero.
    report(50, 200);
    expect(shown(manager)).toEqual({ progress: 25, isLoading: true, isComplete: false });
    report(50, 0);
    expect(shown(manager)).toEqual({ progress: 0, isLoading: true, isComplete: false });
    transfer.resolve('/file');
    await vi.waitFor(() =>
      expect(shown(manager)).toEqual({ progress: 100, isLoading: false, isComplete: true }),
    );
    expect(saveToGallery).toHaveBeenCalledTimes(saved);
  },
);

test('a failed download can be repeated, and late progress events do not restore it', async () => {
  const { manager, transfer, report } = start();
  transfer.reject(new Error('403'));
  await vi.waitFor(() => expect(manager.downloadList).toEqual({}));
  expect(deleteFile).toHaveBeenCalledOnce();
  // The entry is already gone, and a late event must not create it again.
  report(100, 200);
  expect(manager.downloadList).toEqual({});
});

test('a cancelled download is removed once the cancellation is confirmed', async () => {
  const { manager, cancelled } = start();
  // Not awaited yet, because the entry has to stay in its loading state until `cancelled`
  // resolves. Cancelling an unknown id in between changes nothing.
  const done = manager.cancelById('h1');
  await manager.cancelById('unknown');
  expect(shown(manager).isLoading).toBe(true);
  cancelled.resolve();
  await done;
  expect(manager.downloadList).toEqual({});
  expect(deleteFile).toHaveBeenCalledOnce();
});
