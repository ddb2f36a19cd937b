let controller: AbortController | null = null;

/**
 * The cancellation signal of the present workspace: its long reads carry it, and leaving the workspace fires
 * it. Held here so that services need no store; the app store puts each new controller in.
 */
export const requestSignal = {
  get current(): AbortSignal | undefined {
    return controller?.signal;
  },
  setController(next: AbortController | null): void {
    controller = next;
  },
};
