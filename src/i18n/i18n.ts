import { deviceLanguage } from '@/platform/deviceLanguage';
import { setDocumentLanguage } from '@/platform/documentLanguage';
import { tables } from './tables';
import { findTable, isLoaded, loadTable, translate, translateList, type TextValues } from './translate';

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

  private wanted = this.language;
  private current = translator(this.language);
  private readonly listeners = new Set<() => void>();

  t = ((key, values) => this.current(key, values)) as Translate;

  /** Returns a new function for each language, so that memoized values that depend on it are recomputed. */
  getTranslate = () => this.current;

  /** Resolves when the texts of the device's language are loaded, or could not be. */
  readonly ready = this.changeLanguage(this.language);

  /** Resolves when the language applies. When several calls overlap, the last one wins. */
  async changeLanguage(code: string): Promise<void> {
    if (!code) return;
    this.wanted = code;
    const table = findTable(code);
    const isNew = table !== undefined && !isLoaded(table);
    // Without its table a language is shown in English; the next change tries again.
    if (isNew) await loadTable(table).catch(() => {});
    if (this.wanted !== code || (code === this.language && !isNew)) return;
    this.language = code;
    this.current = translator(code);
    setDocumentLanguage(table ?? 'en');
    this.listeners.forEach((notify) => notify());
  }

  subscribe = (listener: () => void) => {
    this.listeners.add(listener);
    return () => void this.listeners.delete(listener);
  };
}

export const i18n = new I18n();
