import type { ApplicationModel } from '@/model/solutions/ApplicationModel';
import { getStores } from './getStores';

/** Replaces an application in the tables and in the record forms that are open. */
export function storeApplication(application: ApplicationModel): void {
  const { applicationListStore, recordStore } = getStores();
  applicationListStore.upsertApplication(application);
  recordStore.setRecordModalCurrentApplication(applicationListStore.getCurrentApplication(application.id));
}
