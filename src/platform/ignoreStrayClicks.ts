/** Does nothing on devices: there, sheets take no presses while they move. */
export function ignoreStrayClicks(_getScreen: () => string | undefined): void {}
