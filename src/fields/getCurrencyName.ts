import { i18n } from '@/i18n/i18n';
import { isEnglish } from '@/i18n/writing';
import type { CurrencyModel } from '@/model/fields/FieldsRegistryEntry';
import { capitalizeFirstLetter } from '@/utils/text';

/** By language and code: phones take long to create a formatter, and a search asks for all names at each letter. */
const ownNames = new Map<string, string>();

/** The platform names currencies in English. */
export function getCurrencyName({ code, name }: CurrencyModel): string {
  const known = String(name ?? code);
  if (isEnglish()) return known;
  const key = `${i18n.language} ${code}`;
  const own = ownNames.get(key) ?? findOwnName(code);
  ownNames.set(key, own);
  return own || known;
}

/** Devices have no `Intl.DisplayNames`, but write amounts with the name. Returns an empty string when there is none. */
function findOwnName(code: string): string {
  try {
    const style = { style: 'currency', currency: code, currencyDisplay: 'name' } as const;
    const amount = new Intl.NumberFormat(i18n.language, { ...style, maximumFractionDigits: 0 }).format(1);
    const name = amount.replace('1', '').trim();
    return name === code ? '' : capitalizeFirstLetter(name);
  } catch {
    // The platform may know currencies that the device does not.
    return '';
  }
}
