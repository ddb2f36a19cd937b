import type { RecordModel } from '@/model/records/RecordModel';
import { checkIsGroupedCondition, type FilterItemModel } from '@/model/reports/filterTree';
import type { LayoutSection, StructureLayout } from '@/model/solutions/StructureLayout';
import { compileFilter } from '@/report-engine/pipeline/filterRecords';
import type { RecordContext } from '@/report-engine/pipeline/RecordContext';
import { isPseudoSection, normalizeSections, normalizeStructureLayout } from './normalizeStructureLayout';

export interface VisibleSections {
  /** The visible sections. */
  normalizedSections: LayoutSection[];
  /** The fields hidden by the layout, those of invisible sections, and required ones without a place in the form. */
  hiddenFields: ReadonlySet<string>;
}

/** Whether a section's conditions refer to a hidden field, which hides the section too. */
function checkIsHiddenFieldsInConditions(
  conditions: readonly FilterItemModel[] | undefined,
  hiddenFields: ReadonlySet<string>,
  isAllowed: boolean | undefined,
): boolean {
  if (isAllowed || !conditions || hiddenFields.size === 0) return false;
  return conditions.some((condition) =>
    checkIsGroupedCondition(condition)
      ? checkIsHiddenFieldsInConditions(condition.conditions, hiddenFields, isAllowed)
      : hiddenFields.has(condition.field),
  );
}

/**
 * The sections that are visible for a record's values. Reads only the values that conditions refer to, so
 * that an observer re-runs only when these change.
 */
export function getVisibleSections(
  layout: StructureLayout | undefined,
  record: RecordModel,
  context: RecordContext,
): VisibleSections {
  const hiddenFields = new Set(layout?.hidden_fields);
  if (!layout) return { normalizedSections: [], hiddenFields };

  const slugsBySection = normalizeStructureLayout(layout);
  const sections = normalizeSections(layout);
  const isVisible = ({ hidden, visibility_conditions: group }: LayoutSection) => {
    if (hidden) return false;
    if (!group?.conditions?.length) return true;
    const { conditions } = group;
    if (checkIsHiddenFieldsInConditions(conditions, hiddenFields, layout.hidden_fields_in_conditions)) {
      return false;
    }
    return compileFilter(group, context, { strict: true })?.(record) ?? true;
  };

  // In this loop, a section's conditions see only the fields hidden so far; the filter below sees all of
  // them.
  for (const section of sections) {
    if (!isVisible(section)) slugsBySection.get(section.slug)?.forEach((slug) => hiddenFields.add(slug));
  }
  const normalizedSections = sections.filter(isVisible);

  // The layout can lack a field, or the section that it is in. A required one would then prevent saving, out of sight.
  const shownSections = new Set(normalizedSections.map(({ slug }) => slug));
  const shownFields = new Set(
    [...slugsBySection].flatMap(([key, slugs]) =>
      isPseudoSection(key) || shownSections.has(key) ? slugs : [],
    ),
  );
  for (const { slug, params } of context.structure) {
    if (params.required && !shownFields.has(slug)) hiddenFields.add(slug);
  }
  return { normalizedSections, hiddenFields };
}
