/** Does nothing on devices: keyboard handling is only missing in browsers. */
export function pressByKeys(): void {}
