/*
 * Builds a file's URL from its handle and the user's policy and signature, with empty strings
 * while the store has none.
 */
import { useStores } from '@/stores/useStores';
import { getFilePath } from '@/utils/fileAddresses';

/** The URL of the original file. */
export function useFileAddress(handle: string, format?: string): string {
  const { policy = '', signature = '' } = useStores().memberStore.user?.fileSecurity ?? {};
  return getFilePath({ handle, policy, signature, format });
}
