import { isCancel } from 'axios';
import { reaction } from 'mobx';
import { AccountEntries, quietly, type AlertOption } from '@/api/api';
import { solutionRepairs } from '@/api/solutionRepairs';
import { SolutionService } from '@/api/SolutionService';
import { SolutionTemplateService } from '@/api/SolutionTemplateService';
import { UserPreferencesService } from '@/api/UserPreferencesService';
import { UserProfileService } from '@/api/UserProfileService';
import { catchUpWorkspace } from '@/live/catchUp';
import { loadMembers } from '@/live/getAllMembers';
import { loadApplications } from '@/live/loadApplication';
import { loadFavorites } from '@/live/loadFavorites';
import { loadNotifications } from '@/live/loadNotifications';
import { loadSolutions, loadSolutionsAgain } from '@/live/loadSolutions';
import { loadTeams } from '@/live/loadTeams';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { keyValueStore } from '@/platform/keyValueStore';
import { getStores } from '@/stores/getStores';
import { makeDictionary } from '@/utils/lists';
import type { UserRecord } from './AuthService';
import { FILE_ACCESS_CHECK, isFileAccessEnding } from './isFileAccessEnding';
import { completeRegion, handleUserProfileFlow, setCurrentMemberId } from './userProfile';

type Load = (alerts?: AlertOption) => Promise<void>;
type RunStep = (step: Load, onDone?: () => void) => Promise<void>;

/** The last start of a workspace, also of the same one after a retry. */
let lastStart: object | undefined;

/**
 * Returns the function that runs the steps of a start. A failed one is reported and does not count as progress. It is
 * repeated until it works: without the members, for example, nobody knows what this one may do.
 */
function createRunStep(): RunStep {
  const { accountStore } = getStores();
  const { accountId } = accountStore;
  const start = {};
  lastStart = start;
  const isWanted = () => lastStart === start && accountStore.accountId === accountId;
  return async (step, onDone) => {
    try {
      await step();
      onDone?.();
    } catch (error) {
      void ErrorReportingService.captureException(error);
      if (!isCancel(error)) void catchUpWorkspace(() => step(quietly), isWanted);
    }
  };
}

/** How often `loadFirst` has loaded each list. */
const successes = new Map<Load, number>();

/** Without its first load, a list is not empty but unknown, unless a retry has loaded it in the meantime. */
function loadFirst(load: Load, tell: (hasFailed: boolean) => void): Load {
  return async (alerts) => {
    const before = successes.get(load);
    try {
      await load(alerts);
      successes.set(load, (successes.get(load) ?? 0) + 1);
    } catch (error) {
      if (successes.get(load) === before) tell(true);
      throw error;
    }
  };
}

async function loadFirstMembers(alerts?: AlertOption): Promise<void> {
  await loadMembers(alerts);
  await setCurrentMemberId();
}

async function loadPeople(runStep: RunStep, onStep: () => void): Promise<void> {
  const { memberStore } = getStores();
  memberStore.setFetchingMembers(true);
  // Without the teams, the member can still work.
  await runStep(loadTeams, onStep);
  await runStep(loadFirstMembers);
  memberStore.setFetchingMembers(false);
  onStep();
}

async function loadMembersAgain(alerts: AlertOption): Promise<void> {
  // The member may have changed the time zone or language on another device.
  await handleUserProfileFlow((await loadMembers(alerts)) as UserRecord);
  // Unknown when the members could not be loaded at the start.
  if (!getStores().memberStore.currentMemberId) await setCurrentMemberId();
}

async function loadProfile(alerts?: AlertOption): Promise<void> {
  const { userPreferencesStore } = getStores();
  const workspace = await keyValueStore.getItem(AccountEntries.account);
  await completeRegion(workspace);
  const [profile, preferences] = await Promise.all([
    UserProfileService.get(false, alerts),
    UserPreferencesService.get(userPreferencesStore.selectedLanguage.value, alerts),
  ]);
  userPreferencesStore.setPreferences(preferences);
  userPreferencesStore.setSelectedInitialLanguage(profile.language, preferences.languages);
  userPreferencesStore.setSelectedInitialLocale(profile.locale, preferences.locales);
  const { email = '', slug = '', firstName = '' } = profile;
  await ErrorReportingService.setUser({ email, slug, firstName }, workspace ?? undefined);
}

async function loadFirstApplications(alerts?: AlertOption): Promise<void> {
  const { applicationListStore } = getStores();
  applicationListStore.setIsLoading(true);
  try {
    await loadApplications(alerts);
  } finally {
    applicationListStore.setIsLoading(false);
  }
}

let stopCatchingUp = () => {};

/**
 * Loads again after each reconnect what others may have changed, until the workspace is left. For notifications, see
 * `WebSocketWrapper`.
 */
function catchUpAfterReconnecting(): () => void {
  const { accountStore, myWorkRecordsStore, userPreferencesStore } = getStores();
  const { accountId } = accountStore;
  return reaction(
    () => userPreferencesStore.reUDID,
    (connection) => {
      const isWanted = () =>
        accountStore.accountId === accountId && userPreferencesStore.reUDID === connection;
      const loads = [loadSolutionsAgain, loadFavorites, loadApplications, loadTeams, loadMembersAgain];
      for (const load of loads) void catchUpWorkspace(() => load(quietly), isWanted);
      myWorkRecordsStore.setMyWorkNeedUpdate(true);
    },
  );
}

/** The app can stay open, and connected, for longer than the file service accepts the member's policy. */
function keepFileAccess(): () => void {
  const { accountStore, memberStore } = getStores();
  const { accountId } = accountStore;
  const isWanted = () =>
    accountStore.accountId === accountId && isFileAccessEnding(memberStore.user?.fileSecurity);
  const renew = () => {
    if (isWanted()) void catchUpWorkspace(() => loadMembersAgain(quietly), isWanted);
  };
  const timer = setInterval(renew, FILE_ACCESS_CHECK);
  return () => clearInterval(timer);
}

/** The number of steps that report progress. */
export const STEP_COUNT = 6;

/**
 * Loads the workspace into the stores. Resolves as soon as its solutions are loaded; the rest continues in
 * the background.
 */
export async function loadWorkspace(onStep: () => void): Promise<void> {
  const { notificationStore, solutionListStore } = getStores();
  const runStep = createRunStep();
  stopCatchingUp();
  notificationStore.setIsLoading(true);
  const notifications = runStep(loadFirst(loadNotifications, notificationStore.setHasFailedToLoad));
  solutionListStore.setAreFavoritesLoading(true);
  void runStep(loadFirst(loadFavorites, solutionListStore.setHaveFavoritesFailed), onStep).then(() =>
    solutionListStore.setAreFavoritesLoading(false),
  );
  void loadPeople(runStep, onStep);
  void runStep(loadProfile, onStep);
  await runStep(loadFirst(loadSolutions, solutionListStore.setHasFailedToLoad), onStep);
  // Notifications name tables.
  void Promise.all([notifications, runStep(loadFirstApplications)]).then(() =>
    notificationStore.setIsLoading(false),
  );
  // A retry may have got here first.
  stopCatchingUp();
  const stops = [catchUpAfterReconnecting(), keepFileAccess()];
  stopCatchingUp = () => stops.forEach((stop) => stop());
}

/** Loads only what is needed to show one solution, and drops it when it is no longer wanted. */
export async function loadLinkedSolution(solutionId: string, isWanted: () => boolean): Promise<void> {
  const { applicationListStore, solutionListStore } = getStores();
  const [solution, applications] = await Promise.all([
    SolutionService.getSolution(solutionId),
    SolutionTemplateService.getApplications(solutionId),
  ]);
  if (!isWanted()) return;
  solutionListStore.setSolutions(solutionRepairs.list([solution]));
  applicationListStore.upsertApplications(makeDictionary(applications, 'id'));
}
