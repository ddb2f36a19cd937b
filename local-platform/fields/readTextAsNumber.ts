import type { Field } from '../data/types.ts';
import { decimalsOf, readNumber } from './readNumber.ts';

/** One mark before three digits: thousands here, decimals there. */
const isUnclear = (text: string) => /^\D*[1-9]\d{0,2}[.,]\d{3}\D*$/.test(text);

/**
 * What a text becomes when its field gets numbers; undefined for one that is no number. It is read as if it was typed, but
 * keeps all its decimals and its minus. The app tells members the same before they change the field.
 */
export function readTextAsNumber(text: string, field: Field, locale: string) {
  const { field_type, params } = field;
  const precision = isUnclear(text) ? Math.max(decimalsOf(field), 2) : Infinity;
  return readNumber(text, { field_type, params: { ...params, precision, allow_negative: true } }, locale);
}
