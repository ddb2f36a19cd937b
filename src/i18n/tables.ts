import { en } from './en';

export type TextTable = { readonly [segment: string]: string | readonly string[] | TextTable };

type SameKeys<Node> = {
  readonly [Key in keyof Node]: Node[Key] extends string
    ? string
    : Node[Key] extends readonly unknown[]
      ? readonly string[]
      : SameKeys<Node[Key]>;
};
/** A language's table: every key of the English one and no other. */
export type Texts = SameKeys<typeof en>;

/**
 * The table of every language, by its code without region. All but the English one are loaded when they are
 * first needed. Deep links may begin with one of these codes.
 */
export const tables = {
  en: () => en,
  ru: async () => (await import('./ru')).ru,
  de: async () => (await import('./de')).de,
  bg: async () => (await import('./bg')).bg,
  zh: async () => (await import('./zhHans')).zhHans,
  nl: async () => (await import('./nl')).nl,
  fr: async () => (await import('./fr')).fr,
  hi: async () => (await import('./hi')).hi,
  it: async () => (await import('./it')).it,
  ja: async () => (await import('./ja')).ja,
  pl: async () => (await import('./pl')).pl,
  pt: async () => (await import('./pt')).pt,
  ro: async () => (await import('./ro')).ro,
  es: async () => (await import('./es')).es,
  sv: async () => (await import('./sv')).sv,
  uk: async () => (await import('./uk')).uk,
} satisfies Record<string, () => Texts | Promise<Texts>>;
