import { makeAutoObservable, observable, runInAction } from 'mobx';
import { OnboardingModalTypes } from '@/model/solutions/OnboardingModalTypes';
import { createCachedStore } from '@/platform/cachedStore';

/**
 * Where the member was last in one solution: under `applicationId` the application, and under each
 * application's id the report last opened in it.
 */
export type SolutionHistory = Record<string, string | undefined>;

const SolutionStorages = { History: 'History' } as const;
export const OnboardingStorages = { OnboardingModals: 'OnboardingModals' } as const;

const THREE_DAYS = 3 * 24 * 60 * 60 * 1000;

const storage = createCachedStore({ lifetime: THREE_DAYS });
const onboardingStorage = createCachedStore();

const nothingDismissed = Object.fromEntries(Object.values(OnboardingModalTypes).map((type) => [type, false]));

/** What this device remembers: the place in each solution, and which explanations were dismissed. */
export class LocalStorageStore {
  localSolutionStorage: Record<string, SolutionHistory> = {};
  /** Empty until it has been read. */
  localOnboardingModalStorage: Record<string, boolean> = {};

  /** Each save writes the whole entry, so nothing is written before the last launch's entry is here. */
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
      // Nothing was remembered, or it is too old.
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

  /** Makes sure that the solution has a history. */
  setSolution(solutionId: string): Promise<void> {
    return this.saveHistory(solutionId, (history) => history);
  }

  /** Remembers the application opened in a solution and, when given, the report opened in it. */
  setHistoryData(solutionId: string, applicationId: string, reportId?: string): Promise<void> {
    return this.saveHistory(solutionId, (history) => ({
      ...history,
      applicationId,
      [applicationId]: reportId ?? history[applicationId],
    }));
  }

  /** For a member who signs out. */
  async forgetHistory(): Promise<void> {
    await this.lastLaunch;
    runInAction(() => {
      this.localSolutionStorage = {};
    });
    await storage.remove(SolutionStorages.History);
  }

  /** Remembers that a sheet was dismissed. */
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
