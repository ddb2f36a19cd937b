import type { RecordModel } from '@/model/records/RecordModel';
import { checkIsGroupedCondition, type FilterItemModel } from '@/model/reports/filterTree';
import type { LayoutSection, StructureLayout } from '@/model/solutions/StructureLayout';
import { compileFilter } from '@/report-engine/pipeline/filterRecords';
import type { RecordContext } from '@/report-engine/pipeline/RecordContext';
import { normalizeSections, normalizeStructureLayout } from './normalizeStructureLayout';

export interface VisibleSections {
  /** The visible sections. */
  normalizedSections: LayoutSection[];
  /** The slugs that the layout hides, and those of invisible sections. */
  hiddenFields: ReadonlySet<string>;
}

/** Whether a section's conditions name a hidden field, which hides the section too. */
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
 * Which sections the values of a record show. Of the record it reads only what conditions name, so that
 * an observed record makes this run again for those values alone.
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

  // A section sees the fields of the invisible ones before it as hidden; the final look sees all.
  for (const section of sections) {
    if (!isVisible(section)) slugsBySection.get(section.slug)?.forEach((slug) => hiddenFields.add(slug));
  }
  return { normalizedSections: sections.filter(isVisible), hiddenFields };
}
