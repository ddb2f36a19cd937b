export interface DownloadTarget {
  /** With its extension; a file of the same name is replaced. */
  name: string;
  mimeType: string;
}

export interface Download {
  /** Where the file lies once it is complete. Rejects when the server refuses, the transfer breaks or it is cancelled. */
  finished: Promise<string>;
  /** Resolves when nothing more is written. */
  cancel(): Promise<void>;
}

export interface PreparedDownload {
  /** `onProgress` gets received and total bytes, a few times a second; the total is 0 when it is not known. */
  start(address: string, onProgress: (received: number, total: number) => void): Download;
  deleteFile(): Promise<void>;
}

/** Files saved for the member: into the downloads of an Android device or a browser, the documents of an iPhone. */
export interface Downloads {
  /** Whether a file of that name lies there already; a browser finds another name by itself. */
  exists(name: string): Promise<boolean>;
  prepare(target: DownloadTarget): PreparedDownload;
  /** Puts a downloaded picture or video into the photo gallery. */
  saveToGallery(path: string): Promise<void>;
}
