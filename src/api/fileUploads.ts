import * as v from 'valibot';
import { getFileStackApiKey, getFileStackSecurity } from '@/utils/fileAddresses';
import type { FileObject } from '@/utils/FileObject';
import { Urls } from '@/utils/Urls';
import { query } from './query';
import { Id, orElse, readBody, Text } from './repairs';

/** The file service's response to an upload. */
const UploadedFile = v.looseObject({
  url: Id,
  container: Text,
  filename: Text,
  key: Text,
  type: Text,
  size: orElse(v.number(), 0),
});
type UploadedFile = v.InferOutput<typeof UploadedFile>;

const StoredFile = v.looseObject({ handle: Id, file_type: Text, metadata: v.looseObject({}) });

/** The platform's reference to an uploaded file. */
export const readStoredFile = (body: unknown) => readBody(StoredFile, body) as unknown as FileObject;
export const readStoredFiles = (body: unknown) => readBody(v.array(v.unknown()), body).map(readStoredFile);

export const readUpload = (body: unknown): UploadedFile => readBody(UploadedFile, body);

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
