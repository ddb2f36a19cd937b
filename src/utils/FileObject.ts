/** The pair that the file service asks for before it hands out a file. */
export interface FileSecurity {
  policy: string;
  signature: string;
}

/** A stored file as file fields, profile pictures and attachments keep it. */
export interface FileObject {
  /** The last part of the file's address at the file service. */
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
  /** A still picture that stands for a video. */
  video_thumbnail_handle?: string | null;
}
