/** Does nothing on devices: there, sheets take no presses while they move. */
export function keepDoubleClicks(): void {}
