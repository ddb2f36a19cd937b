import { useStores } from '@/stores/useStores';
import { getFilePath } from '@/utils/fileAddresses';

interface Picture {
  type: string;
  /** The stored file, for the type "image". */
  file?: Record<string, unknown>;
  /** For the type "link". */
  url?: string | null;
}

/** The URL of an author's picture, if there is one. For components that are observers. */
export function usePictureAddress({ type, file, url }: Picture): string | undefined {
  const security = useStores().memberStore.currentMember?.fileSecurity;
  if (type === 'link') return url || undefined;
  const handle = file?.handle;
  return security && handle ? getFilePath({ ...security, handle: String(handle) }) : undefined;
}
