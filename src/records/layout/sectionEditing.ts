import { Mode } from '@/model/solutions/Mode';
import type { LayoutSection, StructureLayout } from '@/model/solutions/StructureLayout';
import { isSectionSlug } from './normalizeStructureLayout';

export const Direction = { UP: 'up', DOWN: 'down' } as const;
export type Direction = (typeof Direction)[keyof typeof Direction];

type Block = readonly [start: number, end: number];

/** Swaps two adjacent blocks, whose end indexes are inclusive. */
function swapBulkOfElements<Item>(items: readonly Item[], a: Block, b: Block): Item[] {
  const [first, second] = a[0] < b[0] ? [a, b] : [b, a];
  return [
    ...items.slice(0, first[0]),
    ...items.slice(second[0], second[1] + 1),
    ...items.slice(first[0], first[1] + 1),
    ...items.slice(second[1] + 1),
  ];
}

/** Swaps a section, including its fields, with the block above or below. */
function moveBlock<Item>(
  items: readonly Item[],
  slugOf: (item: Item) => string,
  slug: string,
  direction: Direction,
): Item[] {
  const start = items.findIndex((item) => slugOf(item) === slug);
  if (start === -1) return [...items];
  const findEnd = (from: number) => {
    const next = items.findIndex((item, index) => index > from && isSectionSlug(slugOf(item)));
    return next === -1 ? items.length - 1 : next - 1;
  };
  const end = findEnd(start);
  if (direction === Direction.DOWN) {
    return end === items.length - 1
      ? [...items]
      : swapBulkOfElements(items, [start, end], [end + 1, findEnd(end + 1)]);
  }
  if (start === 0) return [...items];
  const above = items.slice(0, start).findLastIndex((item) => isSectionSlug(slugOf(item)));
  return swapBulkOfElements(items, [Math.max(0, above), start - 1], [start, end]);
}

const firstOf = (row: readonly string[]) => row[0] ?? '';
const itself = (slug: string) => slug;

/** The column that contains the section, in a layout with separate columns. */
function getColumn({ seventy_thirty: columns }: StructureLayout, slug: string): 'seventy' | 'thirty' {
  return columns.seventy_sections.some((section) => section.slug === slug) ? 'seventy' : 'thirty';
}

export function moveSection(direction: Direction, slug: string, layout: StructureLayout): StructureLayout {
  const { fifty_fifty: pairs, seventy_thirty: columns } = layout;
  if (layout.mode === Mode.seventyThirty) {
    const column = getColumn(layout, slug);
    const moved = moveBlock(columns[column], itself, slug, direction);
    return { ...layout, seventy_thirty: { ...columns, [column]: moved } };
  }
  return { ...layout, fifty_fifty: { ...pairs, rows: moveBlock(pairs.rows, firstOf, slug, direction) } };
}

export function getSectionMoveOptions(slug: string, layout: StructureLayout) {
  const slugs =
    layout.mode === Mode.seventyThirty
      ? layout.seventy_thirty[getColumn(layout, slug)]
      : layout.fifty_fifty.rows.map(firstOf);
  const sections = slugs.filter(isSectionSlug);
  return { canMoveUp: sections[0] !== slug, canMoveDown: sections.at(-1) !== slug };
}

/** Deletes a section; its fields stay in place and become part of the section above. */
export function deleteSection(slug: string, layout: StructureLayout): StructureLayout {
  const { fifty_fifty: pairs, seventy_thirty: columns } = layout;
  const isOther = (section: LayoutSection) => section.slug !== slug;
  if (layout.mode === Mode.seventyThirty) {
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
