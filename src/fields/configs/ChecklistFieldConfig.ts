/*
 * Configures checklists, whose progress comes from the stored counts and not from counting the
 * items. `getProgress` reads these counts for sorting, grouping, filtering and display. The items
 * themselves are needed for search, merging and templates, and a merge counts them anew so that
 * the stored counts stay in step.
 */
import { i18n } from '@/i18n/i18n';
import { FieldType } from '@/model/fields/FieldType';
import { Comparisons } from '@/model/reports/Comparisons';
import { randomUUID } from '@/platform/randomUUID';
import { iconColor } from '../configParts';
import type { FieldConfig } from '../FieldConfig';
import { mergeDocuments } from '../mergeTexts';
import { keyIn, mergeEntriesOf } from '../mergeValues';
import { toNumber } from '../numberComparisons';
import { asList, memberOf, objectsIn, singleValue, textMember } from '../readValue';

interface Progress {
  /** Undefined when the value is malformed. */
  completed: number | undefined;
  total: number | undefined;
  percent: number;
}

/**
 * Three of eight items give 37.5, rounded to 38 percent. Missing counts are taken as 0 there, and
 * a total of 0 as 1, so the percentage is never NaN from a division by zero.
 */
function getProgress(value: unknown): Progress {
  const completed = toNumber(memberOf(value, 'completed_items'));
  const total = toNumber(memberOf(value, 'total_items'));
  return {
    completed: Number.isNaN(completed) ? undefined : completed,
    total: Number.isNaN(total) ? undefined : total,
    percent: Math.round((100 * (completed || 0)) / (total || 1)),
  };
}

/** The first text node of an item's rich text. */
function getItemText(item: unknown): string {
  // The path is content, data, first block, first node. Text in later blocks or nodes is not part
  // of the result.
  const document = memberOf(memberOf(item, 'content'), 'data');
  const [firstBlock] = asList(memberOf(document, 'content'));
  const [firstNode] = asList(memberOf(firstBlock, 'content'));
  return textMember(firstNode, 'text');
}

function getPercentText(value: unknown): string {
  const { completed, total, percent } = getProgress(singleValue(value));
  // None of four items gives "0%", but a checklist whose counts are both 0 or missing gives an
  // empty text.
  return completed || total ? `${percent}%` : '';
}

export const ChecklistFieldConfig: FieldConfig = {
  name: FieldType.checklistfield,
  label: 'field-types.checklist.title',
  icon: 'checklist',
  hasDefaultTab: true,
  width: 120,
  getIconColor: iconColor('checklistfield'),
  getValue: (_field, fallback, value) =>
    value ? String(getProgress(singleValue(value)).completed ?? 0) : fallback,
  sortValue: (_field, value) => {
    const { completed, total } = getProgress(singleValue(value));
    // The fraction is not rounded, so 1 of 300 still sorts after 0 of 300. Without a total the
    // value sorts before both.
    return total ? (completed ?? 0) / total : -1;
  },
  groupValue: getPercentText,
  filterPredicate: ({ comparison, value: wanted }, _field, value) => {
    const checklist = singleValue(value);
    const { completed, total, percent } = getProgress(checklist);
    switch (comparison) {
      case Comparisons.is_empty:
        // This asks whether there is a checklist at all: one without items is not empty.
        return checklist == null;
      case Comparisons.is_not_empty:
        return checklist != null;
      case Comparisons.all_items_resolved:
        return completed === total;
      case Comparisons.not_all_items_resolved:
        return completed !== total;
      case Comparisons.percent_complete_greater_than:
        // The limit itself is excluded, and the rounded percentage is compared: 49.6 counts as 50
        // and is not greater than 50.
        return percent > toNumber(wanted);
      case Comparisons.percent_complete_less_than:
        return percent < toNumber(wanted);
      default:
        // A comparison that is not listed above filters nothing out.
        return true;
    }
  },
  findValue: (_field, fallback, value) => {
    const checklist = singleValue(value);
    if (!checklist) return fallback;
    // The defaults replace malformed counts, which `getProgress` reports as undefined.
    const { completed = 0, total = 0 } = getProgress(checklist);
    const items = asList(memberOf(checklist, 'items')).map(getItemText);
    return `${completed} ${i18n.t('common.of')} ${total} ${items.join(' ')}`;
  },
  // "38%" becomes "38% 38 %", so the text contains both spellings.
  shownValue: (_field, value) => getPercentText(value).replace(/(.+)%/, '$1% $1 %'),
  recordTitle: () => '',
  mergeValue: (_field, opened, mine, stored) => {
    // The versions arrive as opened, mine, stored, so `versions[1]` is mine. Rich text is merged
    // as a document instead.
    const items = mergeEntriesOf('items', keyIn('id'), [opened, mine, stored], (name, ...versions) =>
      name === 'content' ? mergeDocuments(...versions) : versions[1],
    );
    // My value is spread first, so that the merged items and their new counts override its own.
    return {
      ...(mine as object),
      items,
      total_items: items.length,
      completed_items: items.filter((item) => memberOf(item, 'completed') === true).length,
    };
  },
  /** Each record gets items of its own: My Work lists them by their ids. */
  recordTemplate({ params }) {
    const value = params?.default_value;
    const items = objectsIn(memberOf(value, 'items')).map((item) => ({ ...item, id: randomUUID() }));
    // A default without items is handed on as it is.
    return items.length > 0 ? { ...(value as object), items } : value;
  },
  collapsedTitle: (_field, value) => getPercentText(value) || '0%',
};
