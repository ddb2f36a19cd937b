import { Mode } from '@/model/solutions/Mode';
import type { LayoutSection, StructureLayout } from '@/model/solutions/StructureLayout';

/** Holds the fields before the first section. */
const NO_SECTION_KEY = 'no_section';
/** Holds the fields of the wide column that stand before its first section. */
const UNTITLED_SECTION_KEY = 'section__untitled';

const SECTION_MARK = 'section__';

export function isSectionSlug(slug: string): boolean {
  return slug.includes(SECTION_MARK);
}

/** Phones show every layout in one column: fields and sections in the order in which they are read. */
function getSlugs(layout: StructureLayout): string[] {
  if (layout.mode !== Mode.seventyThirty) return layout.fifty_fifty.rows.flat().filter(Boolean);
  const { thirty, seventy } = layout.seventy_thirty;
  return [...thirty, UNTITLED_SECTION_KEY, ...seventy];
}

/** The slugs of the fields under each section, in the order in which the form shows them. */
export function normalizeStructureLayout(layout: StructureLayout): Map<string, string[]> {
  let current: string[] = [];
  const sections = new Map([[NO_SECTION_KEY, current]]);
  for (const slug of getSlugs(layout)) {
    if (isSectionSlug(slug)) sections.set(slug, (current = []));
    else current.push(slug);
  }
  return sections;
}

/** The sections of the layout's mode. */
export function normalizeSections(layout: StructureLayout): LayoutSection[] {
  if (layout.mode !== Mode.seventyThirty) return layout.fifty_fifty.sections;
  return [...layout.seventy_thirty.thirty_sections, ...layout.seventy_thirty.seventy_sections];
}

export function isPseudoSection(key: string): boolean {
  return key === NO_SECTION_KEY || key === UNTITLED_SECTION_KEY;
}
