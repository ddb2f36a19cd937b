/*
 * Turns a calculated count into text, sort key, group key and filter operand, and makes the field
 * depend on a linked record field through isDisabled. A missing count is read as 0 when it is
 * displayed, sorted or filtered.
 */
import { FieldType } from '@/model/fields/FieldType';
import { defaultValue, disableField, iconColor } from '../configParts';
import type { FieldConfig } from '../FieldConfig';
import { gridRowWidth } from '../layoutSizes';
import { matchesNumber, toNumber } from '../numberComparisons';
import { flatList, plainText, singleValue } from '../readValue';

/** Shown until the server has calculated the count. */
const defaultCount = '0';

/**
 * The caller's fallback is ignored: empty text becomes "0" instead.
 */
function getText(_field: unknown, _fallback: string, value: unknown): string {
  return plainText(singleValue(value)) || defaultCount;
}

export const CountFieldConfig: FieldConfig = {
  name: FieldType.countfield,
  label: 'field-types.count.title',
  icon: 'count',
  hasDefaultTab: false,
  width: gridRowWidth,
  disabledErrorMessage: 'field-types.count.required-linked-field',
  isDisabled: (application) => disableField(application, FieldType.linkedrecordfield),
  getIconColor: iconColor('countfield'),
  getValue: getText,
  sortValue: (_field, value) => toNumber(value) || 0,
  // A count of 3 gives the key "-3", while 0 and a missing count share the empty key.
  groupValue: (value) => (toNumber(value) ? `-${plainText(singleValue(value))}` : ''),
  filterPredicate: ({ comparison, value: wanted }, _field, value) => {
    // Replacing a missing count by 0 lets it match numeric conditions as 0 and also count as
    // empty.
    const count = toNumber(value) || 0;
    return matchesNumber(comparison, count, toNumber(wanted), count === 0);
  },
  findValue: getText,
  // A numeric 0 gives an empty title here, unlike getText, which gives "0".
  recordTitle: (_field, value) => (value ? flatList(value).map(plainText).join(', ') : ''),
  recordTemplate: defaultValue,
};
