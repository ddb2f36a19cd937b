import type { FlagValue } from './configCat';

export interface FlagSource {
  /** The flag's current value, or the default when the flag is unknown or cannot be read. Never rejects. */
  getValue(key: string, defaultValue: FlagValue): Promise<FlagValue>;
  onChange(listener: () => void): () => void;
}
