import type { FieldModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';
import { defaultValue, iconColor } from '../configParts';
import type { FieldConfig } from '../FieldConfig';
import { formatNumber } from '../formatNumber';
import { gridRowWidth } from '../layoutSizes';
import {
  isNumberMissing,
  matchesOptionalNumber,
  numberSortKey,
  numberText,
  toNumber,
} from '../numberComparisons';
import { joinTexts } from '../readValue';

export const PercentFieldConfig: FieldConfig = {
  name: FieldType.percentfield,
  label: 'field-types.percent.label',
  icon: 'percent',
  hasDefaultTab: true,
  width: gridRowWidth,
  migratedParams: ['precision', 'allow_negative'],
  getIconColor: iconColor('percentfield'),
  getValue: (_field, fallback, value) => String(numberSortKey(value, fallback)),
  sortValue: (_field, value) => numberSortKey(value, ''),
  groupValue: numberText,
  filterPredicate: ({ comparison, value: wanted }, _field, value) =>
    matchesOptionalNumber(comparison, toNumber(value), toNumber(wanted), isNumberMissing(value)),
  findValue: (_field, fallback, value) => (numberText(value) ? `${numberText(value)}%` : fallback),
  recordTitle: (field, value) => joinTexts(value, (item) => formatNumber(field, item)),
  recordTemplate: defaultValue,
  collapsedTitle: (field: FieldModel, value) =>
    numberText(value) ? `${formatNumber(field, value)} %` : undefined,
};
