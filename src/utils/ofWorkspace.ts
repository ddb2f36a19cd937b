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

/** Clears all of it. Only `forgetWorkspace` of the stores calls this. */
export function clearWorkspaceState(): void {
  for (const state of registered) state.clear();
}
