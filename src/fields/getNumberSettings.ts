import type { FieldModel, FieldParamsModel } from '@/model/fields/FieldModel';
import { getMissingSettings, getSetting } from '@/model/fields/missingSettings';
import { getStores } from '@/stores/getStores';
import { currenciesByCode } from './currenciesByCode';
import { getLabels } from './labels';
import { ANY_DECIMALS, type NumberSettings } from './readNumber';

/** "€" and "EUR". The sign also counts without its letters: nobody types "CA$". */
function getCurrencyUnits(params: FieldParamsModel): string[] {
  const code = getSetting('currencyfield', params, 'currency');
  const { currencyfield } = getStores().fieldsRegistryStore.fieldsRegistry;
  const sign = currenciesByCode(currencyfield?.currencies ?? []).get(code)?.sign ?? '';
  return [code, sign, sign.replace(/\p{L}/gu, '')];
}

/** What the numbers of a field may look like when they are typed. */
export function getNumberSettings(field: Pick<FieldModel, 'field_type' | 'params'>): NumberSettings {
  const { field_type: type, params } = field;
  // Amounts have none without a precision, and neither do the numbers of what is counted.
  const decimals = params.precision ?? (getMissingSettings(type).precision === null ? ANY_DECIMALS : 0);
  const shape = { decimals, allowsNegative: params.allow_negative };
  switch (type) {
    case 'currencyfield':
      return { ...shape, units: getCurrencyUnits(params) };
    case 'percentfield':
      return { ...shape, units: ['%'] };
    case 'percentcompletefield':
    // Conditions compare how much of a checklist is complete.
    case 'checklistfield':
      // No percentage has thousands.
      return { decimals: Infinity, units: ['%'] };
    case 'numbersliderfield':
      return { decimals: 0, allowsNegative: true };
    default: {
      const { prefix, suffix } = getLabels(field);
      return { ...shape, units: [prefix, suffix] };
    }
  }
}
