/** Does nothing on devices: their screen readers go on from where something has disappeared. */
export function keepFocusInPlace(): void {}
