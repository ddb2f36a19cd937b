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
} satisfies Record<string, () => Texts | Promise<Texts>>;
