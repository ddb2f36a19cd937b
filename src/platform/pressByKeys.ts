/** Only browsers have keys that press things. */
export function pressByKeys(): void {}
