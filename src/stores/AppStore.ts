import { makeAutoObservable, observable } from 'mobx';
import { requestSignal } from '@/api/requestSignal';

/** App-wide state: the busy indicator and request cancellation. */
export class AppStore {
  private static operationsCount = 0;

  /** The ids of running operations: the busy indicator is visible until the list is empty. */
  loadingOperations: number[] = [];
  /** Aborts requests of the workspace that the member leaves. */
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
