import { makeAutoObservable, observable, runInAction } from 'mobx';
import { OnboardingModalTypes } from '@/model/solutions/OnboardingModalTypes';
import { createCachedStore } from '@/platform/cachedStore';

/**
 * What the member last opened in a solution: the application under `applicationId`, and the last report of each
 * application under the application's id.
 */
export type SolutionHistory = Record<string, string | undefined>;

const SolutionStorages = { History: 'History' } as const;
export const OnboardingStorages = { OnboardingModals: 'OnboardingModals' } as const;

const THREE_DAYS = 3 * 24 * 60 * 60 * 1000;

const storage = createCachedStore({ lifetime: THREE_DAYS });
const onboardingStorage = createCachedStore();

const nothingDismissed = Object.fromEntries(Object.values(OnboardingModalTypes).map((type) => [type, false]));

/** Stored on this device: the last opened application and report of each solution, and dismissed onboarding sheets. */
export class LocalStorageStore {
  localSolutionStorage: Record<string, SolutionHistory> = {};
  /** Empty until it has been loaded. */
  localOnboardingModalStorage: Record<string, boolean> = {};

  /** Saving replaces the whole entry, so wait until the stored one has been loaded. */
  private readonly lastLaunch: Promise<void>;

  constructor() {
    makeAutoObservable<this, 'lastLaunch' | 'saveHistory'>(
      this,
      {
        localSolutionStorage: observable.ref,
        localOnboardingModalStorage: observable.ref,
        lastLaunch: false,
        saveHistory: false,
      },
      { autoBind: true },
    );
    this.lastLaunch = this.loadSolutionStorage(SolutionStorages.History).catch(() => {
      // Nothing stored, or it has expired.
    });
  }

  async loadSolutionStorage(key: string): Promise<void> {
    const history = await storage.load<Record<string, SolutionHistory>>(key);
    if (!history) throw new Error(`No entry ${key}`);
    runInAction(() => {
      this.localSolutionStorage = history;
    });
  }

  async loadOnboardingStorage(key: string): Promise<void> {
    const dismissed = await onboardingStorage.load<Record<string, boolean>>(key).catch(() => undefined);
    runInAction(() => {
      this.localOnboardingModalStorage = dismissed ?? nothingDismissed;
    });
  }

  /** Creates an empty history for the solution, if it has none. */
  setSolution(solutionId: string): Promise<void> {
    return this.saveHistory(solutionId, (history) => history);
  }

  /** Saves the last opened application of a solution and, if given, the last opened report. */
  setHistoryData(solutionId: string, applicationId: string, reportId?: string): Promise<void> {
    return this.saveHistory(solutionId, (history) => ({
      ...history,
      applicationId,
      [applicationId]: reportId ?? history[applicationId],
    }));
  }

  /** Called at sign-out. */
  async forgetHistory(): Promise<void> {
    await this.lastLaunch;
    runInAction(() => {
      this.localSolutionStorage = {};
    });
    await storage.remove(SolutionStorages.History);
  }

  /** Saves that an onboarding sheet was dismissed. */
  async onShowOnboardingModal(type: OnboardingModalTypes): Promise<void> {
    const key = OnboardingStorages.OnboardingModals;
    if (!Object.keys(this.localOnboardingModalStorage).length) await this.loadOnboardingStorage(key);
    runInAction(() => {
      this.localOnboardingModalStorage = { ...this.localOnboardingModalStorage, [type]: true };
    });
    await onboardingStorage.save(key, this.localOnboardingModalStorage);
  }

  private async saveHistory(solutionId: string, change: (history: SolutionHistory) => SolutionHistory) {
    await this.lastLaunch;
    runInAction(() => {
      const history = change(this.localSolutionStorage[solutionId] ?? {});
      this.localSolutionStorage = { ...this.localSolutionStorage, [solutionId]: history };
    });
    await storage.save(SolutionStorages.History, this.localSolutionStorage);
  }
}
