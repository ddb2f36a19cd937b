import { en } from './en';
import { tables, type TextTable } from './tables';

export type TextValues = Readonly<Record<string, unknown>>;

type Leaf = string | readonly string[];

const FALLBACK_LANGUAGE = 'en';
const PLACEHOLDER_OR_REFERENCE = /\{\{\s*(.+?)\s*\}\}|\$t\((.+?)\)/g;

function flatten(table: TextTable, prefix = '', leaves = new Map<string, Leaf>()) {
  for (const [segment, node] of Object.entries(table)) {
    if (typeof node === 'string' || Array.isArray(node)) leaves.set(prefix + segment, node as Leaf);
    else flatten(node as TextTable, `${prefix}${segment}.`, leaves);
  }
  return leaves;
}

/** The loaded tables flattened to full keys, so that each of a grid's thousands of lookups is one map access. */
const flatTables = new Map([[FALLBACK_LANGUAGE, flatten(en)]]);

/** The code under which the table of a language is registered: "zh" for "zh-hans". */
export function findTable(language: string): keyof typeof tables | undefined {
  const code = [language, language.split('-')[0]!].find((name) => Object.hasOwn(tables, name));
  return code as keyof typeof tables | undefined;
}

export const isLoaded = (table: keyof typeof tables): boolean => flatTables.has(table);

export async function loadTable(table: keyof typeof tables): Promise<void> {
  flatTables.set(table, flatten(await tables[table]()));
}

/** Keys missing from a language fall back to English. */
function findLeaf(language: string, keys: string[]): Leaf | undefined {
  for (const code of [language, language.split('-')[0]!, FALLBACK_LANGUAGE]) {
    const table = flatTables.get(code);
    if (!table) continue;
    for (const key of keys) {
      const leaf = table.get(key);
      if (leaf !== undefined) return leaf;
    }
  }
  return undefined;
}

/**
 * Interpolates values into a text. Placeholders without a matching value stay, for a later pass. Inserted
 * values are not interpolated again, so a field named "{{ count }}" is shown as it is.
 */
export function insertValues(text: string, values: TextValues, lookUp?: (key: string) => string): string {
  if (!text.includes('{{') && !text.includes('$t(')) return text;
  return text.replace(PLACEHOLDER_OR_REFERENCE, (match, name?: string, reference?: string) => {
    if (reference !== undefined) return lookUp ? lookUp(reference) : match;
    return Object.hasOwn(values, name!) ? String(values[name!] ?? '') : match;
  });
}

export function translate(language: string, key: string | null | undefined, values: TextValues = {}): string {
  if (!key) return '';
  // Every language has two plural forms: one for exactly 1 and one for all other counts.
  const isPlural = values.count !== undefined && Number(values.count) !== 1;
  const leaf = findLeaf(language, isPlural ? [`${key}_plural`, key] : [key]);
  if (typeof leaf !== 'string') return key;
  return insertValues(leaf, values, (reference) => translate(language, reference, values));
}

export function translateList(language: string, key: string): readonly string[] {
  const leaf = findLeaf(language, [key]);
  return typeof leaf === 'object' ? leaf : [];
}
