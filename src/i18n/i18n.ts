import { deviceLanguage } from '@/platform/deviceLanguage';
import { tables } from './tables';
import { translate, translateList, type TextValues } from './translate';

export interface Translate {
  (key: string | null | undefined, options: { returnObjects: true }): readonly string[];
  (key: string | null | undefined, values?: TextValues): string;
}

function translator(language: string): Translate {
  return ((key: string | null | undefined, values?: TextValues) =>
    values?.returnObjects === true
      ? translateList(language, key ?? '')
      : translate(language, key, values)) as Translate;
}

class I18n {
  /** The language code as last set; there may be no table for it. */
  language = deviceLanguage() || 'en';
  readonly languages = Object.keys(tables);

  private current = translator(this.language);
  private readonly listeners = new Set<() => void>();

  t = ((key, values) => this.current(key, values)) as Translate;

  /** Returns a new function for each language, so that memoized values that depend on it are recomputed. */
  getTranslate = () => this.current;

  async changeLanguage(code: string) {
    if (!code || code === this.language) return;
    this.language = code;
    this.current = translator(code);
    this.listeners.forEach((notify) => notify());
  }

  subscribe = (listener: () => void) => {
    this.listeners.add(listener);
    return () => void this.listeners.delete(listener);
  };
}

export const i18n = new I18n();
