/*
 * Indexes a list of currencies by code; if a code occurs twice, the later currency counts.
 */
import type { CurrencyModel } from '@/model/fields/FieldsRegistryEntry';
import { oncePerList } from './oncePerList';

export const currenciesByCode = oncePerList(
  (currencies: readonly CurrencyModel[]) => new Map(currencies.map((currency) => [currency.code, currency])),
);
