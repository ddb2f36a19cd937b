import { settings } from '@/platform/settings';
import type { FileObject, FileSecurity } from './FileObject';
import { Urls } from './Urls';

/** The credentials of the file service, as currently in the stores. */
interface FileAccess {
  workspaceApiKey?: string | null;
  userSecurity?: Partial<FileSecurity> | null;
  memberSecurity?: Partial<FileSecurity> | null;
}

let readFileAccess = (): FileAccess => ({});

/** The stores pass in a getter, since helpers must not import stores. */
export function provideFileAccess(read: () => FileAccess) {
  readFileAccess = read;
}

export function getFileStackApiKey() {
  const accountFilestackApiKey = readFileAccess().workspaceApiKey;
  const globalFileStackApiKey = settings.fileStackApiKey;
  return {
    accountFilestackApiKey,
    globalFileStackApiKey,
    fileStackApiKey: accountFilestackApiKey || globalFileStackApiKey,
  };
}

/** The signed-in user's policy and signature for uploading and reading files. */
export function getFileStackSecurity(): FileSecurity {
  const security = readFileAccess().userSecurity;
  return { policy: security?.policy ?? '', signature: security?.signature ?? '' };
}

interface FilePathOptions extends FileSecurity {
  handle: string;
  width?: number;
  height?: number;
  format?: string;
  crop?: readonly number[] | null;
}

/** The URL of a stored file, optionally cropped, resized and converted by the file service. */
export function getFilePath({
  policy,
  signature,
  handle,
  width,
  height,
  format,
  crop,
}: FilePathOptions): string {
  const resize = [width && `w:${width}`, height && `h:${height}`].filter(Boolean).join(',');
  const steps = [
    crop && `crop=dim:[${crop.join(',')}]`,
    resize && `resize=${resize}`,
    format && `output=format:${format}`,
    `security=policy:${policy},signature:${signature}`,
  ].filter(Boolean);
  return Urls.MEDIA_CDN + [getFileStackApiKey().fileStackApiKey, ...steps, handle].join('/');
}

export function getProfileImageURL(
  image: FileObject | null | undefined,
  width = 300,
  height = 300,
  withCrop = false,
): string | undefined {
  if (!image) return undefined;
  const security = image.security ?? readFileAccess().memberSecurity;
  const dim = image.transform_options?.crop?.dim;
  return getFilePath({
    policy: security?.policy ?? '',
    signature: security?.signature ?? '',
    handle: image.handle,
    width,
    height,
    format: 'jpg',
    crop: withCrop && Array.isArray(dim) && dim.every(Number.isFinite) ? dim : null,
  });
}
