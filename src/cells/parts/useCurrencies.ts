import { currenciesByCode } from '@/fields/currenciesByCode';
import type { CurrencyModel } from '@/model/fields/FieldsRegistryEntry';
import { useStores } from '@/stores/useStores';

const noCurrencies: readonly CurrencyModel[] = [];

/** A currency by its code; undefined when the platform's list does not include it. */
export function useCurrencies(code = 'AUD') {
  const { fieldsRegistry } = useStores().fieldsRegistryStore;
  const currencies = currenciesByCode(fieldsRegistry.currencyfield?.currencies ?? noCurrencies);
  const currency = currencies.get(code);
  return (
    currency && {
      sign: currency.sign,
      name: currency.name,
      code: currency.code,
      getCurrencyData: (otherCode: string) => currencies.get(otherCode),
    }
  );
}
