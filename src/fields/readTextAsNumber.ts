import type { FieldModel } from '@/model/fields/FieldModel';
import { getNumberSettings } from './getNumberSettings';
import { readNumber } from './readNumber';

/** One mark before three digits: thousands here, decimals there. */
const isUnclear = (text: string) => /^\D*[1-9]\d{0,2}[.,]\d{3}\D*$/.test(text);

/**
 * What a text becomes when its field gets numbers; undefined for one that is no number. It is read as if it was typed, but
 * keeps all its decimals and its minus, which cells show in any case. The platform does the same.
 */
export function readTextAsNumber(text: string, field: FieldModel): string | null | undefined {
  const settings = getNumberSettings(field);
  const decimals = isUnclear(text) ? Math.max(settings.decimals ?? 0, 2) : undefined;
  return readNumber(text, { ...settings, decimals, allowsNegative: true });
}
