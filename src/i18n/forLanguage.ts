/*
 * Tries the full code first, then the part before its first hyphen: "de-AT" can find "de".
 */
import { lookUp } from '@/utils/lookUp';

export function forLanguage<Value>(
  table: { readonly [language: string]: Value | undefined },
  language: string,
): Value | undefined {
  return lookUp(table, language) ?? lookUp(table, language.split('-')[0]);
}
