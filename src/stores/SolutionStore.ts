import { makeAutoObservable, observable } from 'mobx';
import { defaultApplication, type ApplicationModel } from '@/model/solutions/ApplicationModel';

/** The solution screen that is open. */
export class SolutionStore {
  /** What the application menus and their sheets act on. */
  editableApplication: ApplicationModel = defaultApplication;
  /** Empty while no solution screen is open. */
  mainSolutionId = '';
  isLoading = true;
  /** What the screen was to show did not arrive. */
  hasFailedToLoad = false;

  constructor() {
    makeAutoObservable(this, { editableApplication: observable.ref }, { autoBind: true });
  }

  setMainSolutionId(id: string) {
    this.mainSolutionId = id;
  }

  setEditableApplication(application: ApplicationModel) {
    this.editableApplication = application;
  }

  setIsLoading(isLoading: boolean) {
    this.isLoading = isLoading;
    if (isLoading) this.hasFailedToLoad = false;
  }

  setHasFailedToLoad(hasFailed: boolean) {
    this.hasFailedToLoad = hasFailed;
  }
}
