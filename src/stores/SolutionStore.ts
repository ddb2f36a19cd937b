import { makeAutoObservable, observable } from 'mobx';
import { defaultApplication, type ApplicationModel } from '@/model/solutions/ApplicationModel';

/** State of the open solution screen. */
export class SolutionStore {
  /** The application whose menu or sheet is open. */
  editableApplication: ApplicationModel = defaultApplication;
  /** An empty string when no solution screen is open. */
  mainSolutionId = '';
  isLoading = true;
  /** How often a table was opened: what is shown of other tables is loaded once for each time. */
  openings = 0;
  /** The solution, application or report could not be loaded. */
  hasFailedToLoad = false;

  constructor() {
    makeAutoObservable(this, { editableApplication: observable.ref, openings: false }, { autoBind: true });
  }

  setMainSolutionId(id: string) {
    this.mainSolutionId = id;
  }

  noteOpening() {
    this.openings += 1;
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

  forgetWorkspace() {
    this.editableApplication = defaultApplication;
  }
}
