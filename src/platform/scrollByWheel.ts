/** Does nothing on devices: fingers scroll in every direction. */
export function scrollByWheel(): void {}
