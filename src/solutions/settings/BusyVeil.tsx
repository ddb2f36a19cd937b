import { observer } from 'mobx-react-lite';
import { useStores } from '@/stores/useStores';
import { SimpleLoader } from '@/ui/feedback/SimpleLoader';

/** Covers a sheet while the app is busy: the app's own overlay lies under the sheets. */
export const BusyVeil = observer(function BusyVeil() {
  return useStores().appStore.isLoading ? <SimpleLoader /> : null;
});
