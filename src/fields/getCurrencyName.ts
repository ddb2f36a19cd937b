import { i18n } from '@/i18n/i18n';
import { isEnglish } from '@/i18n/writing';
import type { CurrencyModel } from '@/model/fields/FieldsRegistryEntry';
import { capitalizeFirstLetter } from '@/utils/text';

/** The platform names currencies in English. Devices have no `Intl.DisplayNames`, but write amounts with the name. */
export function getCurrencyName({ code, name }: CurrencyModel): string {
  const known = String(name ?? code);
  if (isEnglish()) return known;
  try {
    const style = { style: 'currency', currency: code, currencyDisplay: 'name' } as const;
    const amount = new Intl.NumberFormat(i18n.language, { ...style, maximumFractionDigits: 0 }).format(1);
    const own = amount.replace('1', '').trim();
    return own === code ? known : capitalizeFirstLetter(own);
  } catch {
    // The platform may know currencies that the device does not.
    return known;
  }
}
