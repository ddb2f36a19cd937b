/*
 * Treats a table nested in a record mostly as one number: sorting, grouping and filtering use the
 * stored count and not the rows. Merging is what looks into the items: it pairs rows by id, merges
 * each cell by the rules of its column's type and then counts the rows anew.
 */
import { FieldType } from '@/model/fields/FieldType';
import { iconColor } from '../configParts';
import type { FieldConfig } from '../FieldConfig';
import { gridRowWidth } from '../layoutSizes';
import { keyIn, mergeEntriesOf } from '../mergeValues';
import { matchesNumber, toNumber } from '../numberComparisons';
import { memberOf, plainText, singleValue } from '../readValue';
import { targetConfig } from '../targetConfig';

/** A row of the nested table: its values by field slug. */
export interface SubItem {
  id: string;
  [slug: string]: unknown;
}

export interface SubItemsValue {
  /** The number of items. */
  count?: number;
  items: SubItem[];
}

/**
 * Whatever gives no number, NaN included, becomes 0, so callers cannot tell a missing count from
 * an empty table.
 */
function getCount(value: unknown): number {
  return toNumber(memberOf(singleValue(value), 'count')) || 0;
}

export const SubItemsFieldConfig: FieldConfig = {
  name: FieldType.subitemsfield,
  label: 'field-types.subItems.settings.label',
  icon: 'journal',
  params: { unique: false, required: false, max_length: undefined, default_value: '', help_doc: null },
  hasDefaultTab: false,
  width: gridRowWidth,
  getIconColor: iconColor('subitemsfield'),
  getValue: (_field, _fallback, value) => plainText(memberOf(singleValue(value), 'count')),
  sortValue: (_field, value) => getCount(value),
  // Three rows give the key "-3"; a table without rows gets the empty key.
  groupValue: (value) => (getCount(value) ? `-${getCount(value)}` : ''),
  filterPredicate: ({ comparison, value: wanted }, _field, value) => {
    const count = getCount(value);
    // Only whole numbers of rows are compared.
    const wantedCount = Number.parseInt(plainText(wanted) || '0', 10);
    // An empty wanted value was read as 0 above, and "2.9" as 2. A value without a count is passed
    // on as empty, too.
    return matchesNumber(comparison, count, wantedCount, count === 0);
  },
  // Sub-items cannot be found by the search.
  findValue: (_field, fallback) => fallback,
  recordTitle: () => '',
  mergeValue: ({ params }, ...values): SubItemsValue => {
    const items = mergeEntriesOf<SubItem>('items', keyIn('id'), values, (name, ...versions) => {
      const column = params.structure?.find(({ slug }) => slug === name);
      const { mergeValue } = targetConfig(column?.field_type);
      // The versions come in the order opened, mine, stored. If the column is gone or its type has
      // no merge of its own, the member's version is kept.
      return column && mergeValue ? mergeValue(column, ...versions) : versions[1];
    });
    // Counts of the versions cannot be reused: if two sides each add a row to the same 2, both say
    // 3 while the merged list can have 4.
    return { items, count: items.length };
  },
  recordTemplate: (): SubItemsValue => ({ items: [] }),
};
