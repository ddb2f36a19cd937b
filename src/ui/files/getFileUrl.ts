import { getFilePath } from '@/utils/fileAddresses';

export type FileSize = 'small' | 'medium' | 'large' | 'default';

const pixelWidths: Record<string, number | undefined> = { small: 200, medium: 400, large: 800, default: 800 };

/** The URL of a stored file as a JPG, in one of the few widths that the image cache holds. */
export function getFileUrl(handle: string, size: FileSize, policy = '', signature = ''): string {
  return getFilePath({ handle, policy, signature, width: pixelWidths[size], format: 'jpg' });
}
