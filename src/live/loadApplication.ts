import { type AlertOption, isDeleted, quietly } from '@/api/api';
import { ApplicationService } from '@/api/ApplicationService';
import type { ApplicationModel } from '@/model/solutions/ApplicationModel';
import { getStores } from '@/stores/getStores';
import { storeApplication } from '@/stores/storeApplication';
import { makeDictionary } from '@/utils/lists';
import { removeApplication } from './handlers/applicationHandler';
import { loadBeneathPushes } from './loadBeneathPushes';
import { renew } from './renew';
import { WebsocketType } from './WebSocketMessage';

/** The pushes that change an application. */
export const applicationChanges = [WebsocketType.application, WebsocketType.field];

/** Loads an application and stores it. */
export async function loadApplication(id: string): Promise<ApplicationModel> {
  const load = () => ApplicationService.getApplicationById(id);
  const answer = await loadBeneathPushes(applicationChanges, load, storeApplication);
  return getStores().applicationListStore.applications.get(id) ?? answer;
}

/** The application as this device holds it; one that it does not know is loaded first. */
export async function getApplication(id: string): Promise<ApplicationModel> {
  return getStores().applicationListStore.applications.get(id) ?? loadApplication(id);
}

/** Loads an application again. Resolves to false when somebody has deleted it. */
export async function reloadApplication(id: string): Promise<boolean> {
  try {
    await loadApplication(id);
    return true;
  } catch (error) {
    if (!isDeleted(error)) throw error;
    removeApplication(id);
    return false;
  }
}

/** Brings the fields of an application up to date that comes on the screen anew: see `renew`. */
export function renewApplication(id: string): void {
  void renew(`application ${id}`, () => reloadApplication(id));
}

/** Loads the applications of all solutions. */
export async function loadApplications(alerts?: AlertOption): Promise<void> {
  const { applicationListStore } = getStores();
  const held = applicationListStore.getApplicationArray;
  const applications = await loadBeneathPushes(
    applicationChanges,
    () => ApplicationService.getApplications(alerts),
    (loaded) => applicationListStore.upsertApplications(makeDictionary(loaded, 'id')),
  );
  // Others have deleted what is not listed any more. The tables of members and teams, which belong to no solution, never are.
  const listed = new Set(applications.map(({ id }) => id));
  for (const { id, solution } of held) if (solution && !listed.has(id)) renewApplication(id);
}

/** Call this when a list of all tables comes on the screen. */
export function renewApplications(): void {
  void renew('applications', () => loadApplications(quietly));
}
