import { observer } from 'mobx-react-lite';
import { useStores } from '@/stores/useStores';
import { SimpleLoader } from './SimpleLoader';

/** A loading overlay for sheets, because they cover the app's own. */
export const BusyVeil = observer(function BusyVeil() {
  return useStores().appStore.isLoading ? <SimpleLoader /> : null;
});
