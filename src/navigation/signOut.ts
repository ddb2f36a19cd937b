let leave = async (): Promise<void> => {};

/** The app hands in what signing out takes; it reaches over layers that no single screen knows. */
export function provideSignOut(handler: () => Promise<void>): void {
  leave = handler;
}

/** Signs the member out and leaves only the sign-in screen. */
export function signOut(): Promise<void> {
  return leave();
}
