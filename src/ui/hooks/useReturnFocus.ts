/** Devices restore the focus themselves. */
export function useReturnFocus(_isOpen: boolean): void {}
