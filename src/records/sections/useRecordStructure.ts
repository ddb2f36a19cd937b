/*
 * Turns the current application's layout into what a form renders: an ordered list of sections and
 * a function that looks up the fields of one. Both read the same normalized map from section slugs
 * to field slugs, so each returned section's slug can be passed to getSectionFields.
 */
import type { FieldModel } from '@/model/fields/FieldModel';
import type { LayoutSection } from '@/model/solutions/StructureLayout';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { filterMap } from '@/utils/lists';
import { useRecordForm } from '../form/RecordFormContext';
import { isPseudoSection, normalizeStructureLayout } from '../layout/normalizeStructureLayout';

/** The sections to render, in the order of the layout. */
function getCurrentRecordSections(
  fieldsBySection: ReadonlyMap<string, string[]>,
  visibleSections: readonly LayoutSection[],
): LayoutSection[] {
  // Pseudo sections have no entry of their own in the layout, so one is made up here, untitled and
  // expanded. A real section that isn't among the visible ones is left out.
  return filterMap([...fieldsBySection.keys()], (slug) =>
    isPseudoSection(slug)
      ? { slug, title: '', collapsed: false }
      : visibleSections.find((section) => section.slug === slug),
  );
}

/** The layout of the open form. */
export function useRecordStructure() {
  const form = useRecordForm();
  const { structure, structure_layout: layout } = useRecordModalData().currentApplication;
  const fieldsBySection = normalizeStructureLayout(layout);
  const fields = new Map(structure.map((field) => [field.slug, field]));

  return {
    sections: getCurrentRecordSections(fieldsBySection, form.visibleSections),
    // Leaves out hidden fields and slugs that the structure has no field for, so the result can be
    // shorter than the layout's list, or empty.
    getSectionFields: (slug: string): FieldModel[] =>
      filterMap(fieldsBySection.get(slug), (fieldSlug) =>
        layout.hidden_fields?.includes(fieldSlug) ? undefined : fields.get(fieldSlug),
      ),
  };
}
