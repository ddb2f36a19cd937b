import { useEffect } from 'react';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { useStores } from '@/stores/useStores';

/** Releases the state of a record screen in the store once the screen has closed. */
export function useForgetOnClose(): void {
  const { recordStore } = useStores();
  const { modalKey } = useRecordModalData();
  useEffect(() => () => recordStore.forgetRecordModal(modalKey), [recordStore, modalKey]);
}
