import { useEffect, useState } from 'react';
import { useStores } from '@/stores/useStores';
import { getApplication } from './loadApplication';

/**
 * An application that a widget or a link names. It may have been created since the workspace was loaded: then it is loaded
 * now. Call it in an observer.
 */
export function useApplication(id: string) {
  const application = useStores().applicationListStore.applications.get(id);
  const [missingId, setMissingId] = useState<string>();
  useEffect(() => {
    // The client has reported the error: the application is deleted, or the member may not see it.
    if (id && !application) getApplication(id).catch(() => setMissingId(id));
  }, [id, application]);
  return { application, isLoading: !application && id !== '' && missingId !== id };
}
