import type { FlagValue } from './configCat';
import type { FlagSource } from './flags.types';

/** Flags read from JSON texts, a later text winning over an earlier one. */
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
        return defaultValue; // An unreadable setting counts as none, as an unreachable flag service does.
      }
    },
    onChange: () => () => {},
  };
}
