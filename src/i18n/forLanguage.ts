/** What a table holds for a language code, or for the code without its region or script: "pt" for "pt-BR". */
export function forLanguage<Value>(
  table: { readonly [language: string]: Value | undefined },
  language: string,
): Value | undefined {
  const code = [language, language.split('-')[0]!].find((name) => Object.hasOwn(table, name));
  return code === undefined ? undefined : table[code];
}
