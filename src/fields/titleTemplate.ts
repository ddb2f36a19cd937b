import { i18n } from '@/i18n/i18n';
import type { FieldModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';
import { traitsOf } from '@/model/fields/fieldTypes';
import { FOLLOWERS_SLUG, stringTemplateToTemplateStructure, type TemplateItem } from './recordTitle';

// How templates of record titles are edited and checked.

const separator: TemplateItem = { value: ' ', isField: false, isValid: true };

function isSeparator(item: TemplateItem | undefined): boolean {
  return item !== undefined && !item.isField && item.value.trim() === '';
}

export function templateStructureToStringTemplate(items: readonly TemplateItem[]): string {
  const text = items.map(({ value, isField }) => (isField ? `[[${value}]]` : value)).join('');
  return items.at(-1)?.isField ? `${text} ` : text;
}

/** Appends a field, with a space before it, unless there is a text such as "No-" or "#". */
export function addTemplateField(items: readonly TemplateItem[], slug: string): TemplateItem[] {
  const field = { value: slug, isField: true, isValid: true };
  const last = items.at(-1);
  const isJoined = !last || (!last.isField && /[-#/(]$/.test(last.value));
  return isJoined ? [...items, field] : [...items, separator, field];
}

/** Removes an item together with the space after it. */
export function removeTemplateItem(items: readonly TemplateItem[], index: number): TemplateItem[] {
  return items.toSpliced(index, isSeparator(items[index + 1]) ? 2 : 1);
}

const labelOf = ({ label }: FieldModel, part: 'by' | 'on') =>
  i18n.t(`field-types.record-title.audit-${part}`, { $field: label });

/** The fields that a title can contain; those with a member and a date are two. */
export function availableTitleFieldsStructure(structure: readonly FieldModel[]): FieldModel[] {
  return structure
    .filter(({ field_type, slug }) => traitsOf(field_type).fitsTitle && slug !== FOLLOWERS_SLUG)
    .flatMap((field) =>
      traitsOf(field.field_type).isAudit
        ? [
            { ...field, slug: `${field.slug}.on`, label: labelOf(field, 'on') },
            { ...field, slug: `${field.slug}.by`, label: labelOf(field, 'by') },
          ]
        : [field],
    );
}

/** False for a lookup without a source, and for one that reads the titles of its own table. */
export function validateLookup(
  applicationId: string,
  structure: readonly FieldModel[],
  { params }: FieldModel,
): boolean {
  const source = availableTitleFieldsStructure(structure).find(({ slug }) => slug === params.linked_field);
  const target = params.target_field_structure;
  if (!source || !target) return false;
  const isOwnTitle =
    target.field_type === FieldType.recordtitlefield && source.params.linked_application === applicationId;
  return !isOwnTitle;
}

function isUsable(
  { value }: TemplateItem,
  applicationId: string,
  structure: readonly FieldModel[],
  usableFields: readonly FieldModel[],
): boolean {
  const field = usableFields.find(({ slug }) => slug === value);
  if (field?.field_type === FieldType.linkedrecordfield) {
    return field.params.linked_application !== applicationId;
  }
  if (field?.field_type === FieldType.lookupfield) return validateLookup(applicationId, structure, field);
  return field !== undefined;
}

/** The index of the first field that a title cannot contain; -1 if there is none. */
function findUnusable(
  items: readonly TemplateItem[],
  applicationId: string,
  structure: readonly FieldModel[],
) {
  const usableFields = availableTitleFieldsStructure(structure);
  return items.findIndex((item) => item.isField && !isUsable(item, applicationId, structure, usableFields));
}

/** Whether the template has deleted fields, or titles that depend on each other. */
export function hasTemplateConfigurationError(
  items: readonly TemplateItem[],
  applicationId: string,
  structure: readonly FieldModel[],
): boolean {
  return findUnusable(items, applicationId, structure) >= 0;
}

/** Cuts the template before its first unusable field. */
export function cleanupTemplateStructure(
  template: string,
  applicationId: string,
  structure: readonly FieldModel[],
): string {
  const items = stringTemplateToTemplateStructure(template);
  const index = findUnusable(items, applicationId, structure);
  return index < 0 ? template : templateStructureToStringTemplate(items.slice(0, index));
}
