/*
 * Edits the sections of a form's layout by returning a new layout and leaving the given one
 * untouched. The mode decides which part is edited: the two separate columns, or else the paired
 * rows, which also serve single-column mode. Order and properties are stored apart, so moving
 * changes only the rows or a column, updating only the section lists, and deleting both.
 */
import { Mode } from '@/model/solutions/Mode';
import type { LayoutSection, StructureLayout } from '@/model/solutions/StructureLayout';
import { isSectionSlug } from './normalizeStructureLayout';

/** Moves a section, including its fields, past another one. */
function moveBlock<Item>(
  items: readonly Item[],
  slugOf: (item: Item) => string,
  slug: string,
  pastSlug: string,
  isDown: boolean,
): Item[] {
  const startOf = (section: string) => items.findIndex((item) => slugOf(item) === section);
  // A section has no stored end: it reaches to the next section's slug, or to the end of the list
  // if none follows.
  const endOf = (start: number) => {
    const next = items.findIndex((item, index) => index > start && isSectionSlug(slugOf(item)));
    return next === -1 ? items.length : next;
  };
  const [start, past] = [startOf(slug), startOf(pastSlug)];
  // The last test stops a move whose result is there already: down when the section is below, or
  // up when it is above. With start 3, past 1 and isDown true, 3 > 1 equals isDown and a plain
  // copy is returned. This is what makes a repeated move harmless.
  if (start === -1 || past === -1 || start > past === isDown) return [...items];
  const block = items.slice(start, endOf(start));
  // The place is counted after the block has been removed. For rows a, section__1, bc, section__2,
  // d, moving section__1 down takes two rows from index 1; section__2 ends at 5, and 5 - 2 = 3
  // puts the block behind d. Moving up needs no correction, as the removed rows lie behind the
  // target.
  const place = isDown ? endOf(past) - block.length : past;
  return items.toSpliced(start, block.length).toSpliced(place, 0, ...block);
}

/**
 * A section's slug is looked for in the first cell of a row only. An empty row yields an empty
 * string, which matches no section.
 */
const firstOf = (row: readonly string[]) => row[0] ?? '';
const itself = (slug: string) => slug;

/** The column that contains the section, in a layout with separate columns. */
function getColumn({ seventy_thirty: columns }: StructureLayout, slug: string): 'seventy' | 'thirty' {
  // Decided by the section lists and not by the slugs in the columns. A section that is in neither
  // list counts as "thirty".
  return columns.seventy_sections.some((section) => section.slug === slug) ? 'seventy' : 'thirty';
}

/** Moves a section with its fields above another one, or below it. Changes nothing where it is there already. */
export function moveSection(
  slug: string,
  pastSlug: string,
  isDown: boolean,
  layout: StructureLayout,
): StructureLayout {
  const { fifty_fifty: pairs, seventy_thirty: columns } = layout;
  if (layout.mode === Mode.seventyThirty) {
    const column = getColumn(layout, slug);
    // Only the section's own column is searched, so a pastSlug from the other one is not found and
    // nothing moves.
    const moved = moveBlock(columns[column], itself, slug, pastSlug, isDown);
    return { ...layout, seventy_thirty: { ...columns, [column]: moved } };
  }
  return {
    ...layout,
    fifty_fifty: { ...pairs, rows: moveBlock(pairs.rows, firstOf, slug, pastSlug, isDown) },
  };
}

/** The sections past which a section can be moved; those of the other column are none. */
export function getSectionNeighbours(slug: string, layout: StructureLayout) {
  const slugs =
    layout.mode === Mode.seventyThirty
      ? layout.seventy_thirty[getColumn(layout, slug)]
      : layout.fifty_fifty.rows.map(firstOf);
  const sections = slugs.filter(isSectionSlug);
  // Reading before the first section or behind the last gives undefined, which means that there is
  // no neighbour on that side.
  const place = sections.indexOf(slug);
  return { above: sections[place - 1], below: sections[place + 1] };
}

/** Deletes a section; its fields stay in place and become part of the section above. */
export function deleteSection(slug: string, layout: StructureLayout): StructureLayout {
  const { fifty_fifty: pairs, seventy_thirty: columns } = layout;
  const isOther = (section: LayoutSection) => section.slug !== slug;
  if (layout.mode === Mode.seventyThirty) {
    // Filters both columns, so it need not know which one holds the section. Repeating the
    // deletion finds nothing more to remove.
    return {
      ...layout,
      seventy_thirty: {
        seventy: columns.seventy.filter((other) => other !== slug),
        seventy_sections: columns.seventy_sections.filter(isOther),
        thirty: columns.thirty.filter((other) => other !== slug),
        thirty_sections: columns.thirty_sections.filter(isOther),
      },
    };
  }
  const rows = pairs.rows.filter((row) => firstOf(row) !== slug);
  return { ...layout, fifty_fifty: { rows, sections: pairs.sections.filter(isOther) } };
}

/**
 * Lays the changes over the stored section, so its conditions and other properties are kept, as
 * are those missing from the changes. An unknown slug changes nothing.
 */
export function updateSection(
  slug: string,
  changes: Partial<Pick<LayoutSection, 'title' | 'collapsed'>>,
  layout: StructureLayout,
): StructureLayout {
  const { fifty_fifty: pairs, seventy_thirty: columns } = layout;
  const change = (section: LayoutSection) => (section.slug === slug ? { ...section, ...changes } : section);
  if (layout.mode === Mode.seventyThirty) {
    return {
      ...layout,
      seventy_thirty: {
        ...columns,
        seventy_sections: columns.seventy_sections.map(change),
        thirty_sections: columns.thirty_sections.map(change),
      },
    };
  }
  return { ...layout, fifty_fifty: { ...pairs, sections: pairs.sections.map(change) } };
}
