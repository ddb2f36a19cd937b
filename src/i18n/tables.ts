import { en } from './en';

export type TextTable = { readonly [segment: string]: string | readonly string[] | TextTable };

/** Every language that has a table, by its code without region. Deep links may begin with one of these codes. */
export const tables = {
  en,
} satisfies Record<string, TextTable>;
