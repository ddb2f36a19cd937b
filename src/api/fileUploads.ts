import { getFileStackApiKey, getFileStackSecurity } from '@/utils/fileAddresses';
import type { FileObject } from '@/utils/FileObject';
import { Urls } from '@/utils/Urls';
import { query } from './query';

/** The file service's response to an upload. */
export interface UploadedFile {
  url: string;
  container: string;
  filename: string;
  key: string;
  type: string;
  size: number;
}

/** The upload URL of the file service, with the API key, policy and signature. */
export function uploadAddress(pairs: Record<string, string | boolean>): string {
  const { fileStackApiKey: key } = getFileStackApiKey();
  return query(Urls.MEDIA_CDN_STORE, { key, ...getFileStackSecurity(), ...pairs });
}

export function toFileObject({ url, container, filename, key, type, size }: UploadedFile): FileObject {
  return {
    file_type: 'image', // For every type of file: the platform detects the real one.
    handle: url.startsWith(Urls.MEDIA_CDN) ? url.slice(Urls.MEDIA_CDN.length) : url,
    metadata: { container, filename, key, mimetype: type, size },
    transform_options: {},
  };
}
