import { quietly, type AlertOption } from '@/api/api';
import { ApplicationService } from '@/api/ApplicationService';
import { UserProfileService } from '@/api/UserProfileService';
import { getStores } from '@/stores/getStores';
import { awaitPreviewEnd } from './awaitPreviewEnd';
import { loadUnchanged } from './loadUnchanged';
import { renew } from './renew';

/** Loads the teams, and the applications of the members and teams. Their changes are not pushed. */
export async function loadTeams(alerts?: AlertOption): Promise<void> {
  const { applicationListStore, memberStore } = getStores();
  await awaitPreviewEnd();
  const applications = await ApplicationService.getSystemApplications(alerts);
  const teams = applications.find(({ name }) => name === 'Teams');
  if (teams) {
    const load = () => UserProfileService.getTeams(teams.id, alerts);
    memberStore.setTeams(await loadUnchanged(() => memberStore.teams, load));
  }
  applicationListStore.setSystemApplications(applications);
}

/** Call this when a list of teams comes on the screen. */
export function renewTeams(): void {
  void renew('teams', () => loadTeams(quietly));
}
