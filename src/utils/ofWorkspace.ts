interface Forgettable {
  clear(): void;
}

const registered: Forgettable[] = [];

/**
 * Registers state outside of the stores that belongs to the current workspace, where it is declared:
 * `const createdHere = ofWorkspace(new Set<string>())`. It is cleared when the member leaves the workspace.
 */
export function ofWorkspace<State extends Forgettable>(state: State): State {
  registered.push(state);
  return state;
}

let visits = 0;

/** Returns a function that tells whether the member is still in this workspace, for what arrives late. */
export function watchStay(): () => boolean {
  const visit = visits;
  return () => visit === visits;
}

/** Clears all of it. Only `forgetWorkspace` of the stores calls this. */
export function clearWorkspaceState(): void {
  visits += 1;
  for (const state of registered) state.clear();
}
