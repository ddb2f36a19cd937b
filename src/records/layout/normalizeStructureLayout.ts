import { Mode } from '@/model/solutions/Mode';
import type { LayoutSection, StructureLayout } from '@/model/solutions/StructureLayout';

/** The key of the fields before the first section. */
const NO_SECTION_KEY = 'no_section';
/** The key of the fields before the first section of the wide column. */
const UNTITLED_SECTION_KEY = 'section__untitled';

const SECTION_MARK = 'section__';

export function isSectionSlug(slug: string): boolean {
  return slug.includes(SECTION_MARK);
}

/** Phones show every layout in a single column, with fields and sections in reading order. */
function getSlugs(layout: StructureLayout): string[] {
  if (layout.mode !== Mode.seventyThirty) return layout.fifty_fifty.rows.flat().filter(Boolean);
  const { thirty, seventy } = layout.seventy_thirty;
  return [...thirty, UNTITLED_SECTION_KEY, ...seventy];
}

/** The fields of each section, in display order. */
export function normalizeStructureLayout(layout: StructureLayout): Map<string, string[]> {
  let current: string[] = [];
  const sections = new Map([[NO_SECTION_KEY, current]]);
  // Some clients add a field that is there already.
  for (const slug of new Set(getSlugs(layout))) {
    if (isSectionSlug(slug)) sections.set(slug, (current = []));
    else current.push(slug);
  }
  return sections;
}

/** The sections for the layout's mode. */
export function normalizeSections(layout: StructureLayout): LayoutSection[] {
  if (layout.mode !== Mode.seventyThirty) return layout.fifty_fifty.sections;
  return [...layout.seventy_thirty.thirty_sections, ...layout.seventy_thirty.seventy_sections];
}

export function isPseudoSection(key: string): boolean {
  return key === NO_SECTION_KEY || key === UNTITLED_SECTION_KEY;
}
