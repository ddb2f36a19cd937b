import { RecordService } from '@/api/RecordService';
import { i18n } from '@/i18n/i18n';
import type { FieldModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';
import { traitsOf } from '@/model/fields/fieldTypes';
import { HandlersValues } from '@/model/fields/HandlersValues';
import { getStores } from '@/stores/getStores';

interface ChangedField {
  applicationId: string;
  slug?: string;
  /** When not given, the type of the application's field with the slug. */
  fieldType?: FieldType;
}

interface ChangedSubItemField {
  slug?: string;
  structure?: readonly FieldModel[];
  /** When not given, the type of the structure's field with the slug. */
  fieldType?: FieldType;
}

/** The counters that can be used up; those of single calculated types have no limit of their own. */
const limitedCounters = ['linkedrecordfield', 'lookupfield', 'calculated_fields'] as const;

function isTemplatePreview(): boolean {
  return getStores().solutionTemplateStore.solutionTemplateId !== '';
}

/** Asks the platform how many more fields the application may take. */
export async function setAvailableLimits(applicationId: string, skip = false): Promise<void> {
  if (skip || isTemplatePreview()) return;
  const counts = await RecordService.fetchAvailableFieldLimits(applicationId);
  getStores().fieldLimitsStore.setAvailableFieldLimits(counts);
}

export async function setSubItemsLimits(applicationId: string, subItemsFieldSlug: string): Promise<void> {
  if (isTemplatePreview()) return;
  const counts = await RecordService.fetchAvailableSubItemFieldLimits(applicationId, subItemsFieldSlug);
  getStores().fieldLimitsStore.setSubItemsLimits(counts);
}

function moveAvailableLimits({ applicationId, slug = '', fieldType }: ChangedField, step: number) {
  const { applicationListStore, fieldLimitsStore } = getStores();
  const counts = fieldLimitsStore.availableFieldLimits;
  const type = fieldType ?? applicationListStore.getField(applicationId, slug)?.field_type;
  if (!counts || !type) return;
  const moved = { ...counts, total: counts.total + step };
  for (const counter of traitsOf(type).countsAgainst ?? []) moved[counter] += step;
  fieldLimitsStore.setAvailableFieldLimits(moved);
}

/** After a field was added on this device. */
export function decreaseAvailableFieldLimit(field: ChangedField) {
  moveAvailableLimits(field, HandlersValues.Decrease);
}

/** After a field was deleted on this device. */
export function increaseAvailableFieldLimits(field: ChangedField) {
  moveAvailableLimits(field, HandlersValues.Increase);
}

function moveSubItemsLimits({ slug, structure, fieldType }: ChangedSubItemField, step: number) {
  const { fieldLimitsStore } = getStores();
  const counts = fieldLimitsStore.subItemLimits;
  if (!counts) return;
  const type = fieldType ?? structure?.find((field) => field.slug === slug)?.field_type;
  const linkedStep = type === FieldType.linkedrecordfield ? step : 0;
  fieldLimitsStore.setSubItemsLimits({
    ...counts,
    total: counts.total + step,
    linkedrecordfield: counts.linkedrecordfield + linkedStep,
  });
}

export function decreaseSubItemsLimit(field: ChangedSubItemField) {
  moveSubItemsLimits(field, HandlersValues.Decrease);
}

export function increaseSubItemsLimit(field: ChangedSubItemField) {
  moveSubItemsLimits(field, HandlersValues.Increase);
}

function isUsedUp(count: number): boolean {
  return count <= 0;
}

/** Whether one more field of the type would be refused. Nothing is refused before the counters are loaded. */
export function hasReachedFieldsLimit(fieldType: FieldType | undefined): boolean {
  const { availableFieldLimits: counts, subItemLimits } = getStores().fieldLimitsStore;
  if (!counts) return false;
  // While a sub-items field is edited, its own counters decide alone.
  if (subItemLimits) {
    const isLinkedRecord = fieldType === FieldType.linkedrecordfield;
    return isUsedUp(subItemLimits.total) || (isLinkedRecord && isUsedUp(subItemLimits.linkedrecordfield));
  }
  const counters = traitsOf(fieldType).countsAgainst ?? [];
  return (
    isUsedUp(counts.total) ||
    limitedCounters.some((name) => counters.includes(name) && isUsedUp(counts[name]))
  );
}

/** The message that names the limit that `hasReachedFieldsLimit` has found. */
export function getLimitError(fieldType: FieldType | undefined): string {
  const { availableFieldLimits: counts, limits, subItemLimits } = getStores().fieldLimitsStore;
  if (!counts || !limits) return '';
  const { application, 'sub-items': subItems } = limits;
  const message = (name: string, values: Record<string, number>) =>
    i18n.t(`field-types.text.errors.${name}`, values);
  const isLinkedRecord = fieldType === FieldType.linkedrecordfield;

  if (subItemLimits && isUsedUp(subItemLimits.total))
    return message('total-subitems', { fields: subItems.total });
  if (subItemLimits && isLinkedRecord && isUsedUp(subItemLimits.linkedrecordfield)) {
    return message('calculated-subitems', { number: subItems.linkedrecordfield });
  }
  if (isUsedUp(counts.total)) return message('maximum-reached', { number: application.total });
  if (isLinkedRecord && isUsedUp(counts.linkedrecordfield)) {
    return message('linked-record-limit', { total: application.linkedrecordfield });
  }
  if (fieldType === FieldType.lookupfield && isUsedUp(counts.lookupfield)) {
    return message('lookup-limit', { total: application.lookupfield });
  }
  return message('limit-error-description', { fields: application.calculated_fields });
}
