export function deviceLanguage(): string | undefined {
  return globalThis.navigator?.language?.split('-')[0];
}
