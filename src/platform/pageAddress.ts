/** Does nothing on devices: only browsers show an address. */
export const pageAddress = {
  current: '/',
  show(_path: string): void {},
};
