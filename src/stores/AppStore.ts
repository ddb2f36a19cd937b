import { makeAutoObservable, observable } from 'mobx';
import { requestSignal } from '@/api/requestSignal';

/** What belongs to the app as a whole. */
export class AppStore {
  private static operationsCount = 0;

  /** The operations that hold the busy indicator. */
  loadingOperations: number[] = [];
  /** Cancels the reads of the workspace that is being left. */
  abortController: AbortController | undefined = undefined;

  constructor() {
    makeAutoObservable(
      this,
      { loadingOperations: observable.shallow, abortController: observable.ref },
      { autoBind: true },
    );
  }

  get isLoading(): boolean {
    return this.loadingOperations.length > 0;
  }

  registerLoadingOperation(): number {
    AppStore.operationsCount += 1;
    this.loadingOperations.push(AppStore.operationsCount);
    return AppStore.operationsCount;
  }

  unregisterLoadingOperation(id: number) {
    this.loadingOperations = this.loadingOperations.filter((operation) => operation !== id);
  }

  setAbortController(controller: AbortController) {
    this.abortController = controller;
    requestSignal.setController(controller);
  }
}
