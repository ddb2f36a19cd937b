export function deviceLanguage(): string | undefined {
  return globalThis.navigator?.language?.split('-')[0];
}

export function deviceRegion(): string | undefined {
  return /-([a-z]{2})\b/i.exec(globalThis.navigator?.language ?? '')?.[1]?.toUpperCase();
}
