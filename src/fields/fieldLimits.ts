import { quietly } from '@/api/api';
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
  /** Defaults to the type of the application's field with this slug. */
  fieldType?: FieldType;
}

interface ChangedSubItemField {
  slug?: string;
  structure?: readonly FieldModel[];
  /** Defaults to the type of the structure's field with this slug. */
  fieldType?: FieldType;
}

/** The counters with a limit; single calculated types only count towards `calculated_fields`. */
const limitedCounters = ['linkedrecordfield', 'lookupfield', 'calculated_fields'] as const;

function isTemplatePreview(): boolean {
  return getStores().solutionTemplateStore.solutionTemplateId !== '';
}

let loads = 0;

/** Loads how many more fields can be added to the application. Until then, no type is refused. */
export async function setAvailableLimits(applicationId: string, skip = false): Promise<void> {
  if (skip || isTemplatePreview()) return;
  const { fieldLimitsStore } = getStores();
  const load = (loads += 1);
  fieldLimitsStore.setAvailableFieldLimits(undefined, applicationId);
  const counts = await RecordService.fetchAvailableFieldLimits(applicationId, quietly);
  if (load === loads) fieldLimitsStore.setAvailableFieldLimits(counts);
}

let subItemsLoads = 0;

export async function setSubItemsLimits(applicationId: string, subItemsFieldSlug: string): Promise<void> {
  if (isTemplatePreview()) return;
  const load = (subItemsLoads += 1);
  const counts = await RecordService.fetchAvailableSubItemFieldLimits(applicationId, subItemsFieldSlug);
  if (load === subItemsLoads) getStores().fieldLimitsStore.setSubItemsLimits(counts);
}

/** For when the sheet of a sub-items field closes. Limits that are still being loaded are ignored. */
export function clearSubItemsLimits(): void {
  subItemsLoads += 1;
  getStores().fieldLimitsStore.clearSubItemsLimits();
}

/** The limits of an application; undefined when they are not loaded, or only those of another one. */
function getCounts(applicationId?: string) {
  const { availableFieldLimits, countedApplicationId = applicationId } = getStores().fieldLimitsStore;
  return applicationId === undefined || applicationId === countedApplicationId
    ? availableFieldLimits
    : undefined;
}

function moveAvailableLimits({ applicationId, slug = '', fieldType }: ChangedField, step: number) {
  const { applicationListStore, fieldLimitsStore } = getStores();
  const counts = getCounts(applicationId);
  const type = fieldType ?? applicationListStore.getField(applicationId, slug)?.field_type;
  if (!counts || !type) return;
  const moved = { ...counts, total: counts.total + step };
  for (const counter of traitsOf(type).countsAgainst ?? []) moved[counter] += step;
  fieldLimitsStore.setAvailableFieldLimits(moved);
}

/** Call it after adding a field on this device. */
export function decreaseAvailableFieldLimit(field: ChangedField) {
  moveAvailableLimits(field, HandlersValues.Decrease);
}

/** Call it after deleting a field on this device. */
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

/**
 * Whether no more fields of this type can be added. False until the limits are loaded.
 *
 * @param applicationId by default the one whose limits are loaded
 */
export function hasReachedFieldsLimit(fieldType: FieldType | undefined, applicationId?: string): boolean {
  const { availableFieldLimits, subItemLimits } = getStores().fieldLimitsStore;
  if (!availableFieldLimits) return false;
  // While a sub-items field is edited, only its own limits apply.
  if (subItemLimits) {
    const isLinkedRecord = fieldType === FieldType.linkedrecordfield;
    return isUsedUp(subItemLimits.total) || (isLinkedRecord && isUsedUp(subItemLimits.linkedrecordfield));
  }
  const counts = getCounts(applicationId);
  if (!counts) return false;
  const counters = traitsOf(fieldType).countsAgainst ?? [];
  return (
    isUsedUp(counts.total) ||
    limitedCounters.some((name) => counters.includes(name) && isUsedUp(counts[name]))
  );
}

/** The error message for the limit found by `hasReachedFieldsLimit`. */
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
