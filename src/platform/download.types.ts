export interface DownloadTarget {
  /** With its extension; an existing file of the same name is overwritten. */
  name: string;
  mimeType: string;
  /** Shown in Android's notification. */
  description: string;
}

export interface Download {
  /**
   * Resolves with the path of the complete file. Rejects when the server refuses, the connection drops or it is
   * cancelled.
   */
  finished: Promise<string>;
  /** Resolves when writing has stopped. */
  cancel(): Promise<void>;
}

export interface PreparedDownload {
  /** `onProgress` gets received and total bytes, a few times a second; the total is 0 when unknown. */
  start(address: string, onProgress: (received: number, total: number) => void): Download;
  deleteFile(): Promise<void>;
}

/** Downloads for the member: saved in the downloads of Android or a browser, in the documents of an iPhone. */
export interface Downloads {
  /** Whether a file of that name exists already; a browser renames duplicates itself. */
  exists(name: string): Promise<boolean>;
  prepare(target: DownloadTarget): PreparedDownload;
  /** Saves a downloaded picture or video to the photo gallery. */
  saveToGallery(path: string): Promise<void>;
}
