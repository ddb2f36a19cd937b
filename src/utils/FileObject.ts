/** The policy and signature that the file service requires to deliver a file. */
export interface FileSecurity {
  policy: string;
  signature: string;
}

/** A stored file, as in file fields, profile pictures and attachments. */
export interface FileObject {
  /** The last part of the file's URL at the file service. */
  handle: string;
  file_type: string;
  metadata: {
    container: string;
    filename: string;
    key: string;
    mimetype: string;
    size: number;
  };
  transform_options: { crop?: { dim: number[] | null } };
  security?: Partial<FileSecurity>;
  author?: unknown;
  created_on?: string;
  updated_on?: string;
  /** The thumbnail of a video. */
  video_thumbnail_handle?: string | null;
}
