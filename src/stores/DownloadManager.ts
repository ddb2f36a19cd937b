import { makeAutoObservable, observable } from 'mobx';
import { download } from '@/platform/download';
import type { Download, PreparedDownload } from '@/platform/download.types';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import type { FileObject } from '@/utils/FileObject';
import { lookUp } from '@/utils/lookUp';

export interface DownloadItemModel {
  /** In percent. */
  progress: number;
  isComplete: boolean;
  isLoading: boolean;
  request: Download;
  /** Deletes the downloaded file. */
  deleteFile: () => Promise<void>;
}

/** Files being downloaded to the device. */
export class DownloadManager {
  /** Keyed by file handle. Immutable: replaced with each change. */
  downloadList: Readonly<Record<string, DownloadItemModel>> = {};

  /** Cancelled downloads reject too, but must not be reported as errors. */
  private readonly cancelled = new WeakSet<Download>();

  constructor() {
    makeAutoObservable<this, 'cancelled'>(
      this,
      { downloadList: observable.ref, cancelled: false },
      { autoBind: true },
    );
  }

  /** Resolves to whether the file is there; also to true when the member has cancelled the download. */
  addRequest(
    { handle, file_type }: Pick<FileObject, 'handle' | 'file_type'>,
    prepared: PreparedDownload,
    address: string,
    deleteFile: () => Promise<void> = prepared.deleteFile,
  ): Promise<boolean> {
    const request = prepared.start(address, (received, total) => {
      if (this.isHeld(handle, request)) this.update(handle, received, total);
    });
    const item = { progress: 0, isComplete: false, isLoading: true, request, deleteFile };
    this.downloadList = { ...this.downloadList, [handle]: item };
    return request.finished.then(
      (path) => {
        if (file_type === 'image' || file_type === 'video') {
          download.saveToGallery(path).catch(() => {
            // The file is saved even if adding it to the gallery fails.
          });
        }
        if (this.isHeld(handle, request)) this.update(handle, 1, 1);
        return true;
      },
      // Without an entry the file can be downloaded again.
      async (error) => {
        const isCancelled = this.cancelled.has(request);
        if (!isCancelled) void ErrorReportingService.captureException(error, { handle });
        await this.drop(handle, request);
        return isCancelled;
      },
    );
  }

  find(handle: string): DownloadItemModel | undefined {
    return lookUp(this.downloadList, handle);
  }

  /** When the total size is unknown, the progress stays at 0 until the end. */
  update(handle: string, received: number, total: number) {
    const item = this.find(handle);
    if (!item) return;
    const isComplete = total > 0 && received === total;
    const progress = total > 0 ? Math.round((received / total) * 100) : 0;
    this.downloadList = {
      ...this.downloadList,
      [handle]: { ...item, progress, isComplete, isLoading: !isComplete },
    };
  }

  remove(handle: string) {
    const { [handle]: _removed, ...others } = this.downloadList;
    this.downloadList = others;
  }

  async cancelById(handle: string): Promise<void> {
    const request = this.find(handle)?.request;
    if (!request) return;
    this.cancelled.add(request);
    await request.cancel();
    await this.drop(handle, request);
  }

  /** Running downloads continue, but are no longer shown. */
  forgetWorkspace() {
    this.downloadList = {};
  }

  private isHeld(handle: string, request: Download): boolean {
    return this.find(handle)?.request === request;
  }

  /** Removes an unfinished download and deletes its partial file. */
  private async drop(handle: string, request: Download): Promise<void> {
    if (!this.isHeld(handle, request)) return;
    const { deleteFile } = this.downloadList[handle]!;
    this.remove(handle);
    await deleteFile().catch(() => {
      // There is no partial file yet.
    });
  }
}
