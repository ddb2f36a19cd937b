/** Browsers have no native sheets. */
export function expandSheet(): void {}
