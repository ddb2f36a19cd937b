import { i18n } from '@/i18n/i18n';
import type { FieldModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';
import { traitsOf } from '@/model/fields/fieldTypes';
import type { ApplicationModel } from '@/model/solutions/ApplicationModel';
import { Mode } from '@/model/solutions/Mode';
import type { StructureLayout } from '@/model/solutions/StructureLayout';
import { filterMap } from '@/utils/lists';
import { isSectionSlug, normalizeSections } from '../layout/normalizeStructureLayout';

type TableForm = Pick<ApplicationModel, 'structure' | 'structure_layout'>;

/** Separates the columns of a layout with a wide and a narrow one. */
export const VIEW_DIVIDER_SLUG = 'view_divider';

const viewDivider: FieldModel = {
  slug: VIEW_DIVIDER_SLUG,
  label: '',
  field_type: FieldType.view_divider,
  params: { hidden: true },
};

/** The fields and sections of a table's form as one list, in which sections are represented as fields. */
export function generateReportVisibleFields({
  structure,
  structure_layout: layout,
}: TableForm): FieldModel[] {
  const fields = new Map(structure.map((field) => [field.slug, field]));
  const titles = new Map(normalizeSections(layout).map(({ slug, title }) => [slug, title]));
  const toEntry = (slug: string): FieldModel | undefined => {
    if (!isSectionSlug(slug)) return fields.get(slug);
    const label = titles.get(slug) || i18n.t('record-edit.unknown-section');
    return { slug, label, field_type: FieldType.sectiondivider, params: { hidden: false } };
  };
  if (layout.mode !== Mode.seventyThirty)
    return filterMap([...new Set(layout.fifty_fifty.rows.flat())], toEntry);
  const { thirty, seventy } = layout.seventy_thirty;
  return [...filterMap(thirty, toEntry), viewDivider, ...filterMap(seventy, toEntry)];
}

/** Two narrow fields share a row, wide fields have a row to themselves. */
function getRows(entries: readonly FieldModel[]): string[][] {
  const rows: string[][] = [];
  for (const { slug, field_type: type } of entries) {
    const last = rows.at(-1);
    const isWide = traitsOf(type).isWideInForm;
    if (!isWide && last?.length === 1) last.push(slug);
    else rows.push(isWide ? [slug, ''] : [slug]);
  }
  return rows.map(([left = '', right = '']) => [left, right]);
}

/** The table's layout, with its fields and sections reordered like the list. */
export function getUpdatedStructureLayout(
  entries: readonly FieldModel[],
  { structure_layout: layout }: Pick<TableForm, 'structure_layout'>,
): StructureLayout {
  if (layout.mode !== Mode.seventyThirty) {
    return { ...layout, fifty_fifty: { ...layout.fifty_fifty, rows: getRows(entries) } };
  }
  const slugs = entries.map(({ slug }) => slug);
  const divider = slugs.indexOf(VIEW_DIVIDER_SLUG);
  return {
    ...layout,
    seventy_thirty: {
      ...layout.seventy_thirty,
      thirty: slugs.slice(0, divider),
      seventy: slugs.slice(divider + 1),
    },
  };
}

const isPastDivider = (entries: readonly FieldModel[], entry: FieldModel) =>
  entries.indexOf(entry) > entries.findIndex(({ slug }) => slug === VIEW_DIVIDER_SLUG);

/** Where a moved entry belongs: behind another one, or at the top. */
export interface Place {
  slug: string;
  behind: string | undefined;
}

/**
 * Puts moved entries in their places, in a list that others may have changed. Those that are there already stay, so it
 * can be repeated. An entry does not follow its neighbor to the other column.
 */
export function placeEntries(entries: readonly FieldModel[], places: readonly Place[]): FieldModel[] {
  return places.reduce<FieldModel[]>(
    (list, { slug, behind }) => {
      const moved = list.find((entry) => entry.slug === slug);
      const others = list.filter((entry) => entry !== moved);
      const index = others.findIndex((entry) => entry.slug === behind);
      const isKnown = index >= 0 || behind === undefined;
      if (!moved || !isKnown) return list;
      const placed = others.toSpliced(index + 1, 0, moved);
      return isPastDivider(placed, moved) === isPastDivider(list, moved) ? placed : list;
    },
    [...entries],
  );
}

/** Moves an entry past another one. Returns the places of all moved entries. */
export function moveEntry(
  entries: readonly FieldModel[],
  places: readonly Place[],
  { slug, pastSlug, isDown }: { slug: string; pastSlug: string; isDown: boolean },
): Place[] {
  const slugs = placeEntries(entries, places).map((entry) => entry.slug);
  const others = slugs.filter((other) => other !== slug);
  const order = others.toSpliced(others.indexOf(pastSlug) + Number(isDown), 0, slug);
  const moved = new Set([slug, ...places.map((place) => place.slug)]);
  return order.flatMap((other, index) =>
    moved.has(other) ? [{ slug: other, behind: order[index - 1] }] : [],
  );
}
