export interface PickedFile {
  /** Where the file lies on the device: good for showing and for `readForUpload`. */
  uri: string;
  name: string;
  mimeType: string;
  /** Bytes. */
  size: number;
}

export interface PickedPicture extends PickedFile {
  width: number;
  height: number;
  /** The picture's data. */
  base64: string;
}

/** The codes of a `FilePickerError`. */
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

/** Each pick gives nothing when the member leaves it. */
export interface FilePicker {
  pickDocuments(isMultiple: boolean): Promise<PickedFile[]>;
  pickPicture(source: 'library' | 'camera'): Promise<PickedPicture | undefined>;
  /** The file as a part of a `FormData`: `form.append('fileUpload', await filePicker.readForUpload(file))`. */
  readForUpload(file: PickedFile): Promise<Blob>;
}
