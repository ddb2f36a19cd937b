import { pickerColors } from '@/model/colors/pickerColors';
import type { FieldModel } from '@/model/fields/FieldModel';
import { traitsOf } from '@/model/fields/fieldTypes';
import { hiddenFields } from '@/model/reports/filterFields';
import type { CalendarFieldColor, CalendarFieldModel } from '@/model/reports/ReportModel';
import { getTextColorOn } from '@/ui/theme/colors';
import { filterMap } from '@/utils/lists';
import { sortBy } from '@/utils/sortBy';

const MOST_FIELDS = 10;

/** The colours of new entries, one for each hue. */
const automaticColors = pickerColors.map(([, , washed = '']) => washed);

export function createColor(background: string): CalendarFieldColor {
  return { background, font: getTextColorOn(background) };
}

/** An entry whose field is not chosen yet. */
export function createPlaceholder(): CalendarFieldModel {
  return { slug: '', color: createColor(automaticColors[0] ?? '') };
}

/** The fields that a calendar can show, with those of creation and last update at the end. */
export function getDateFields(structure: readonly FieldModel[]): FieldModel[] {
  return (['isDate', 'isAudit'] as const).flatMap((trait) =>
    sortBy(
      structure.filter(({ field_type: type, slug }) => traitsOf(type)[trait] && !hiddenFields.includes(slug)),
      ({ label }) => label,
    ),
  );
}

/** The fields of a calendar's entries, without those that were deleted or have got another type. */
export function getChosenDateFields(
  structure: readonly FieldModel[],
  entries: readonly CalendarFieldModel[] = [],
): FieldModel[] {
  const dateFields = getDateFields(structure);
  return filterMap(entries, (entry) => dateFields.find(({ slug }) => slug === entry.slug));
}

export function getFreeDateFields(
  dateFields: readonly FieldModel[],
  entries: readonly CalendarFieldModel[],
): FieldModel[] {
  const used = new Set(entries.map(({ slug }) => slug));
  return dateFields.filter(({ slug }) => !used.has(slug));
}

export function canAddDateField(
  dateFields: readonly FieldModel[],
  entries: readonly CalendarFieldModel[],
): boolean {
  return entries.length < Math.min(MOST_FIELDS, dateFields.length);
}

/** Adds the first free field in the first free colour; a single placeholder gets the field instead. */
export function addDateField(
  dateFields: readonly FieldModel[],
  entries: readonly CalendarFieldModel[],
): CalendarFieldModel[] {
  const slug = getFreeDateFields(dateFields, entries)[0]?.slug;
  if (!slug) return [...entries];
  const [first] = entries;
  if (entries.length === 1 && first?.slug === '') return [{ ...first, slug }];
  const used = new Set(entries.map(({ color }) => color.background));
  const background = automaticColors.find((color) => !used.has(color)) ?? automaticColors[0] ?? '';
  return [...entries, { slug, color: createColor(background) }];
}

/** The dates of a calendar that has no setting for them: those among the visible fields, else the first one. */
export function getShownDates(
  structure: readonly FieldModel[],
  visibleFields: readonly string[] = [],
): CalendarFieldModel[] {
  const dateFields = getDateFields(structure);
  const visible = dateFields.filter(({ slug }) => visibleFields.includes(slug));
  const shown = visible.length > 0 ? visible : dateFields.slice(0, 1);
  return shown.reduce<CalendarFieldModel[]>((entries) => addDateField(shown, entries), []);
}
