export interface PickedFile {
  /** The file's URI on the device: for showing it and for `upload`. */
  uri: string;
  name: string;
  mimeType: string;
  /** In bytes. */
  size: number;
}

export interface PickedPicture extends PickedFile {
  width: number;
  height: number;
  /** The picture as a JPEG, in Base64. */
  base64: string;
}

export type FileSource = 'camera' | 'photos' | 'files';

/** The `code` of a `FilePickerError`. */
export const PickerErrorCode = {
  noCamera: 'E_NO_CAMERA_PERMISSION',
  noLibrary: 'E_NO_LIBRARY_PERMISSION',
} as const;

export class FilePickerError extends Error {
  code: string;

  constructor(code: string) {
    super('The member has not allowed this');
    this.name = 'FilePickerError';
    this.code = code;
  }
}

/** Each picker returns nothing when the member cancels it. */
export interface FilePicker {
  /** Each has a picker of its own. A browser's only one offers everything. */
  sources: readonly FileSource[];
  /** The files as they are: pictures are not reduced. The camera takes one. */
  pickFiles(source: FileSource, isMultiple: boolean): Promise<PickedFile[]>;
  /** One picture, in half of its quality. */
  pickPicture(source: 'library' | 'camera'): Promise<PickedPicture | undefined>;
  /**
   * Sends the file as the part `fileUpload` of a form. Resolves to the answer, also when the file was refused; rejects when
   * the connection was lost. The file can then be sent again.
   */
  upload(file: PickedFile, address: string): Promise<{ status: number; body: string }>;
  /** Deletes the copy that the picker has made. Call it when the file has arrived, or is given up. */
  discard(file: PickedFile): void;
}
