import { useStores } from '@/stores/useStores';
import { getFilePath } from '@/utils/fileAddresses';

/** The address of the stored file itself. Call it inside `observer`. */
export function useFileAddress(handle: string, format?: string): string {
  const { policy = '', signature = '' } = useStores().memberStore.user?.fileSecurity ?? {};
  return getFilePath({ handle, policy, signature, format });
}
