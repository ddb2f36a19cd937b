let controller: AbortController | null = null;

/**
 * Aborts the long-running requests of a workspace when the member leaves it. Kept here so that services need not
 * import stores; the app store sets a new controller for each workspace.
 */
export const requestSignal = {
  get current(): AbortSignal | undefined {
    return controller?.signal;
  },
  setController(next: AbortController | null): void {
    controller = next;
  },
};
