let leave = async (): Promise<void> => {};

/** The app passes in the handler, since signing out involves layers that no single screen knows. */
export function provideSignOut(handler: () => Promise<void>): void {
  leave = handler;
}

/** Signs the member out and leaves only the sign-in screen. */
export function signOut(): Promise<void> {
  return leave();
}
