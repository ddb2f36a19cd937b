/*
 * Formats, sorts and filters amounts of money. The amount comes from the value and the currency
 * code from the field's settings, while the sign for that code is looked up in the fields registry
 * held by the stores. Titles and the shown value use that sign; getValue appends the code instead,
 * and the search text has a sign of its own.
 */
import type { FieldModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';
import { getSetting } from '@/model/fields/missingSettings';
import { Comparisons } from '@/model/reports/Comparisons';
import { defaultValue, iconColor } from '../configParts';
import { currenciesByCode } from '../currenciesByCode';
import { cutNumber, formatAmount } from '../decimals';
import type { FieldConfig, FieldStores } from '../FieldConfig';
import {
  isNumberMissing,
  matchesDecimal,
  numberGroupKey,
  numberSortKey,
  numberText,
} from '../numberComparisons';
import { joinTexts } from '../readValue';

/**
 * Gives an empty sign when the registry has no currencies to offer or does not know the code, so
 * amounts can still be shown before the registry is available.
 */
function getSign(field: FieldModel, stores: FieldStores | undefined): string {
  const code = getSetting('currencyfield', field.params, 'currency');
  const { currencies } = stores?.fieldsRegistryStore?.fieldsRegistry.currencyfield ?? {};
  return (currencies && currenciesByCode(currencies).get(code)?.sign) ?? '';
}

function cutAmount(field: FieldModel, value: unknown, stores: FieldStores | undefined): string {
  const amount = cutNumber(field, value);
  // An empty amount is returned as it is, so that a sign does not appear without a number.
  return amount && getSign(field, stores) + amount;
}

export const CurrencyFieldConfig: FieldConfig = {
  name: FieldType.currencyfield,
  label: 'field-types.currency.title',
  icon: 'currency',
  params: { unique: false, max_length: undefined, default_value: '', help_doc: null },
  hasDefaultTab: true,
  width: 112,
  migratedParams: ['precision', 'allow_negative'],
  getIconColor: iconColor('currencyfield'),
  getValue: (field, fallback, value) => {
    const amount = numberText(value);
    // The amount text "12" with the currency "USD" gives "12 USD".
    return amount ? `${amount} ${field.params?.currency ?? ''}` : fallback;
  },
  sortValue: (_field, value) => numberSortKey(value, ''),
  groupValue: numberGroupKey,
  filterPredicate: ({ comparison, value: wanted }, _field, value) => {
    const isEmpty = isNumberMissing(value);
    // Equality with a missing amount is decided here, before the -1 below can stand in for an
    // empty condition. Other comparisons go on to matchesDecimal even when the amount is missing.
    if (isEmpty && comparison === Comparisons.is_equal_to) return false;
    if (isEmpty && comparison === Comparisons.is_not_equal_to) return true;
    // A condition without an amount compares with -1.
    return matchesDecimal(comparison, value, numberText(wanted) === '' ? -1 : wanted);
  },
  // Always "$", whatever the currency, because members can type that sign.
  findValue: (_field, fallback, value) => (numberText(value) ? `$${numberText(value)}` : fallback),
  shownValue: (field, value, stores) => formatAmount(value, field.params, getSign(field, stores)),
  recordTitle: (field, value, stores) => joinTexts(value, (item) => cutAmount(field, item, stores)),
  recordTemplate: defaultValue,
  // Empty text becomes undefined, so a missing amount yields no title at all.
  collapsedTitle: (field: FieldModel, value, stores) => cutAmount(field, value, stores) || undefined,
};
