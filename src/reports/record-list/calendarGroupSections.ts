import type { FieldModel } from '@/model/fields/FieldModel';
import type { RecordModel } from '@/model/records/RecordModel';
import type { Records } from '@/report-engine/pipeline/keepBeside';
import type { GroupNodes } from '@/report-engine/useGroup';

/** A group of a record listing, as a section list needs it. */
export interface RecordSection {
  /** The group key. */
  title: string;
  /** The group's records; an empty list while it is collapsed. */
  data: readonly RecordModel[];
  /** The number of records, also while it is collapsed. */
  count: number;
  index: number;
  /** Despite its name, true when the group is expanded. */
  collapsed: boolean;
  /** Pass it to `setCollapse`, together with the slug. */
  collapseKey: string;
  slug: string;
  field: FieldModel;
  value: unknown;
  /** The id of the group's first record. */
  recordId: string;
}

/** The sections of a report that is grouped by one field: the result of `createGroups` with one rule. */
export function calendarGroupSections(groups: GroupNodes): RecordSection[] {
  return [...groups].map(([title, group], index) => ({
    title,
    data: group.collapsed ? (group.subGroups as Records) : [],
    count: group.count,
    index,
    collapsed: group.collapsed,
    collapseKey: group.collapseKey,
    slug: group.fieldSlug,
    field: group.field,
    value: group.value,
    recordId: group.recordId,
  }));
}
