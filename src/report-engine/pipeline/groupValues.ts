import { getChoice } from '@/fields/choices';
import { Config } from '@/fields/Config';
import { getDateWithoutTime, utcStringIntoZonedDate } from '@/fields/dates/timeZone';
import type { Moment } from '@/fields/dates/WallClock';
import type { SortKey } from '@/fields/FieldConfig';
import { flatList, memberOf, plainText, singleValue, statusOf } from '@/fields/readValue';
import { i18n } from '@/i18n/i18n';
import { extractParentSlug, isNestedFieldBySlug } from '@/model/fields/fieldAddress';
import type { FieldModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';
import { traitsOf } from '@/model/fields/fieldTypes';
import { getResultField } from '@/model/fields/nestedFields';
import { createPartReader, findPartHolder, getPart } from '@/model/fields/partValue';
import type { RecordModel } from '@/model/records/RecordModel';
import { getStores } from '@/stores/getStores';
import { isEmpty } from '@/utils/isEmpty';
import type { RecordContext } from './RecordContext';

// How a record's value determines its group: the group's key, title, order and colour.

const groupMode = 'groupBy';

/** The value to group by: that of a lookup, a choice field, or a nested field. */
export function getGroupingValue(
  field: FieldModel,
  record: RecordModel,
  structure: readonly FieldModel[],
): unknown {
  const { slug } = field;
  const parentSlug = extractParentSlug(slug);
  if (isNestedFieldBySlug(slug) && record[parentSlug]) {
    const stored = getPart(findPartHolder(record[parentSlug], slug), slug);
    return createPartReader(slug, structure)(stored ?? '');
  }
  const value = record[slug];
  if (field.field_type === FieldType.lookupfield) {
    return Array.isArray(value) && value.flat(2).length > 0 ? value : undefined;
  }
  const isLoneChoice =
    field.field_type === FieldType.multipleselectfield && value != null && !Array.isArray(value);
  return isLoneChoice ? [value] : value;
}

/** Returns a function that maps a value to its group key. */
export function createGroupKey(field: FieldModel, { stores }: RecordContext): (value: unknown) => string {
  const { field_type: type } = field;
  const { groupValue } = Config(type);
  const target = getResultField(field);
  const locale = stores.userPreferencesStore?.selectedLocale;
  const isTag = type === FieldType.tagsfield;
  const hasChoices = isTag || !isEmpty(field.params?.choices);
  const isKeyedByLabel = hasChoices && !traitsOf(type).isGroupedByValue;
  return (value) => {
    const key: unknown = groupValue(value, field, locale, target, groupMode, stores);
    if (!isKeyedByLabel) return isEmpty(key) ? '' : plainText(key);
    const tag = isTag ? stores.tagsStore?.tagsById.get(plainText(key)) : undefined;
    return getChoice(field, key)?.label ?? tag?.label ?? i18n.t('record-grouping.empty-group-title');
  };
}

/** The sort key of a group. */
export function getGroupSortKey(
  field: FieldModel,
  key: string,
  value: unknown,
  { applicationId, stores }: RecordContext,
): SortKey {
  const target = getResultField(field);
  const { sortValue } = Config(target.field_type);
  const isDueDate = target.field_type === FieldType.duedatefield;
  const sortKey = sortValue(isDueDate ? key : target, value, stores, isDueDate, applicationId);
  return sortKey instanceof Date ? sortKey.getTime() : sortKey;
}

function toDayKey(date: Date): string {
  return `${getDateWithoutTime(date)}T00:00:00.000Z`;
}

/** The text by which reports store a collapsed group. */
export function getGroupTitle(
  field: FieldModel,
  value: unknown,
  { applicationId, stores }: RecordContext,
): string {
  const target = getResultField(field);
  const { collapsedTitle, sortValue } = Config(target.field_type);
  const title = collapsedTitle
    ? collapsedTitle(target, value, stores)
    : sortValue(target, value, stores, false, applicationId);
  // These groups are whole days, although their records are sorted by time.
  const text = title instanceof Date ? toDayKey(title) : plainText(title);
  if (!text) return i18n.t('common.empty');
  return target.field_type === FieldType.colorpickerfield && text.includes('#') ? text.toUpperCase() : text;
}

interface GroupValueOptions {
  field: FieldModel;
  value: unknown;
  /** The group's title. */
  collapsedTitle: string;
}

function firstElement(value: unknown): unknown {
  return Array.isArray(value) ? flatList(value)[0] : undefined;
}

/** A group's own part of the key by which reports store collapsed groups. */
export function getGroupValue({ field, value, collapsedTitle }: GroupValueOptions): string {
  const first = firstElement(value);
  if (field.field_type === FieldType.linkedrecordfield) return plainText(first) || collapsedTitle;
  if (field.field_type !== FieldType.lookupfield) return collapsedTitle;
  return getLookupGroupValue(getResultField(field), first) || collapsedTitle;
}

function getLookupGroupValue(target: FieldModel, first: unknown): string | undefined {
  const { tagsStore, userPreferencesStore } = getStores();
  switch (target.field_type) {
    case FieldType.linkedrecordfield:
      return plainText(first);
    case FieldType.tagsfield:
      return tagsStore.tagsById.get(plainText(first))?.label;
    case FieldType.firstcreatedfield:
    case FieldType.lastupdatedfield: {
      const on = memberOf(first, 'on');
      return typeof on === 'string' ? toDayKey(utcStringIntoZonedDate(on as Moment)) : undefined;
    }
    case FieldType.timefield:
      return typeof first === 'string'
        ? Config(target.field_type).findValue(target, '', first, { userPreferencesStore })
        : undefined;
    default:
      return undefined;
  }
}

/** The colour of the group's choice. */
export function getGroupColor(field: FieldModel, value: unknown): string | undefined {
  const target = getResultField(field);
  switch (target.field_type) {
    case FieldType.statusfield:
      return getChoice(target, statusOf(value))?.value_color;
    case FieldType.singleselectfield:
    case FieldType.multipleselectfield:
      return getChoice(target, singleValue(value))?.value_color;
    default:
      return undefined;
  }
}
