import { useState } from 'react';
import { useStores } from '@/stores/useStores';
import { useRetryWhenConnected } from '@/ui/feedback/useRetryWhenConnected';
import { getFilePath } from '@/utils/fileAddresses';

interface Picture {
  type: string;
  /** The stored file, for the type "image". */
  file?: Record<string, unknown>;
  /** For the type "link". */
  url?: string | null;
}

/** An author's picture: its URL, if there is one, and whether it could not be loaded. For components that are observers. */
export function usePicture({ type, file, url }: Picture) {
  const security = useStores().memberStore.currentMember?.fileSecurity;
  const [failedAddress, setFailedAddress] = useState<string>();
  useRetryWhenConnected(() => setFailedAddress(undefined));

  const storedFile =
    security && file?.handle ? getFilePath({ ...security, handle: String(file.handle) }) : undefined;
  const address = type === 'link' ? url || undefined : storedFile;
  return {
    address,
    hasFailed: address !== undefined && address === failedAddress,
    onError: () => setFailedAddress(address),
  };
}
