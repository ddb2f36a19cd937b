const STORED_IMAGE = /^about:\/\/\/api\/v1\/shared-files\/([\w-]+)\/get_url\/$/;
const FULL_URL = /^(https?|ftp):\/\/[^\s$.?#]\S*$/;

/** Tells the images stored on the platform, which are found by their key, from those elsewhere. */
export function getKeyFromImageUri(uri: string): {
  uri?: string;
  isFullUrl?: boolean;
  isInvalidUrl?: boolean;
} {
  const key = STORED_IMAGE.exec(uri)?.[1];
  if (key) return { uri: key };
  return FULL_URL.test(uri) ? { uri, isFullUrl: true } : { isInvalidUrl: true };
}
