import type { FlagValue } from './configCat';

export interface FlagSource {
  /** The flag's present value; the default when the flag is unknown or cannot be read. Never fails. */
  getValue(key: string, defaultValue: FlagValue): Promise<FlagValue>;
  onChange(listener: () => void): () => void;
}
