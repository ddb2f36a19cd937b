/** Does nothing on devices: only browsers show an address. */
export const pageAddress = {
  show(_path: string): void {},
};
