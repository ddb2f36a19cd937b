/** Devices bring the focus back by themselves. */
export function useReturnFocus(_isOpen: boolean): void {}
