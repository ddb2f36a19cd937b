import type { FlagValue } from './configCat';
import type { FlagSource } from './flags.types';

/** Flags parsed from JSON strings; later ones override earlier ones. */
export function localFlags(...texts: (() => string)[]): FlagSource {
  return {
    async getValue(key, defaultValue) {
      try {
        const values: Record<string, FlagValue> = Object.assign(
          {},
          ...texts.map((text) => JSON.parse(text())),
        );
        return values[key] ?? defaultValue;
      } catch {
        return defaultValue; // Treat invalid JSON like an unreachable flag service.
      }
    },
    onChange: () => () => {},
  };
}
