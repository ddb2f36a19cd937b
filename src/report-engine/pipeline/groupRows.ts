import type { FieldModel } from '@/model/fields/FieldModel';
import type { FieldType } from '@/model/fields/FieldType';
import type { RecordModel } from '@/model/records/RecordModel';
import { showInGroup, type RecordGroup } from './groupRecords';
import type { Records } from './keepBeside';
import type { RecordContext } from './RecordContext';

export const GroupItemType = {
  FirstGroup: 0,
  SecondGroup: 1,
  ThirdGroup: 2,
  Record: 3,
  /** Anything inside a collapsed group. */
  Collapsed: 4,
} as const;
export type GroupItemType = (typeof GroupItemType)[keyof typeof GroupItemType];

const levelNames = ['FirstGroup', 'SecondGroup', 'ThirdGroup'] as const;
export type GroupLevelName = (typeof levelNames)[number];

/** The group header data that all views share. */
export interface GroupHeading {
  value: unknown;
  /** The id of the group's first record. */
  recordId: string;
  fieldSlug: string;
  /** Despite its name, true when the group is expanded. */
  collapsed: boolean;
  fieldType: FieldType;
  field: FieldModel;
  /** Pass it to `setCollapse`. */
  collapseKey: string;
}

/** The key by which a report stores a collapsed group. */
export function getCollapseKey(parentTitles: readonly string[], collapseValue: string): string {
  return [...parentTitles, collapseValue].join('|');
}

export interface GroupHeaderRow extends GroupHeading {
  /** Unique among all rows of the list, unlike the record id. */
  key: string;
  type: GroupLevelName | typeof GroupItemType.Collapsed;
  countRecords: number;
  /** The group key. */
  titleValue: string;
  /** The titles of the outer groups and its own, outermost first. */
  collapsedTitleList: string[];
}

export interface GroupRecordRow {
  readonly key: string;
  readonly type: typeof GroupItemType.Record | typeof GroupItemType.Collapsed;
  readonly groupColor: string | undefined;
  /** In the grouped fields, it has only the groups' own values. */
  readonly record: RecordModel;
}

export type GroupRowModel = GroupHeaderRow | GroupRecordRow;

export function isRecordRow(row: GroupRowModel): row is GroupRecordRow {
  return 'record' in row;
}

/**
 * Whether a group is expanded, given its field, its own collapse value and the titles of the outer groups.
 */
export type IsGroupOpen = (
  field: FieldModel,
  collapseValue: string,
  parentTitles: readonly string[],
) => boolean;

/** Properties are computed lazily, because most rows are never rendered. */
class RecordRow implements GroupRecordRow {
  readonly type: GroupRecordRow['type'];
  readonly groupColor: string | undefined;
  private readonly held: RecordModel;
  private readonly path: readonly RecordGroup[];
  private readonly context: RecordContext;

  constructor(
    held: RecordModel,
    path: readonly RecordGroup[],
    type: RecordRow['type'],
    context: RecordContext,
  ) {
    this.held = held;
    this.path = path;
    this.type = type;
    this.groupColor = path.at(-1)?.color;
    this.context = context;
  }

  get key(): string {
    return [...this.path.map((group) => group.key), this.held.id].join('|');
  }

  get record(): RecordModel {
    return this.path.reduce((record, group) => showInGroup(record, group, this.context), this.held);
  }
}

export function toRecordRows(
  records: Records,
  context: RecordContext,
  path: readonly RecordGroup[] = [],
  isHidden = false,
): GroupRecordRow[] {
  const type = isHidden ? GroupItemType.Collapsed : GroupItemType.Record;
  return records.map((record) => new RecordRow(record, path, type, context));
}

interface RowOptions {
  isOpen: IsGroupOpen;
  context: RecordContext;
  /**
   * Omits the content of collapsed groups. Required for rendered lists: thousands of rows with zero height
   * would all be mounted.
   */
  openOnly: boolean;
  level?: number;
  parentTitles?: readonly string[];
  isHidden?: boolean;
}

const recordRows = new WeakMap<RecordGroup, GroupRecordRow[]>();

/** The rows of a grouped list: each header, followed by the group's content. */
export function toGroupRows(groups: readonly RecordGroup[], options: RowOptions): GroupRowModel[] {
  const { level = 0, parentTitles = [], isHidden = false } = options;
  const rows: GroupRowModel[] = [];
  addRows(groups, { ...options, level, parentTitles, isHidden }, [], rows);
  return rows;
}

function addRows(
  groups: readonly RecordGroup[],
  options: Required<RowOptions>,
  path: readonly RecordGroup[],
  rows: GroupRowModel[],
): void {
  const { isOpen, context, openOnly, level, parentTitles, isHidden } = options;
  for (const group of groups) {
    const { field, records } = group;
    const titles = [...parentTitles, group.title];
    const isGroupOpen = isOpen(field, group.collapseValue, parentTitles);
    const innerPath = [...path, group];
    rows.push({
      key: innerPath.map(({ key }) => key).join('|'),
      type: isHidden ? GroupItemType.Collapsed : levelNames[level]!,
      countRecords: records.length,
      value: group.value,
      recordId: records[0]!.id,
      fieldSlug: field.slug,
      collapsed: isGroupOpen,
      fieldType: field.field_type,
      field,
      collapseKey: getCollapseKey(parentTitles, group.collapseValue),
      titleValue: group.key,
      collapsedTitleList: titles,
    });
    const isInsideHidden = isHidden || !isGroupOpen;
    if (openOnly && isInsideHidden) continue;
    if (group.getGroups) {
      const inner = { ...options, level: level + 1, parentTitles: titles, isHidden: isInsideHidden };
      addRows(group.getGroups(), inner, innerPath, rows);
      continue;
    }
    let inside = isInsideHidden ? undefined : recordRows.get(group);
    if (!inside) {
      inside = toRecordRows(records, context, innerPath, isInsideHidden);
      if (!isInsideHidden) recordRows.set(group, inside);
    }
    for (const row of inside) rows.push(row);
  }
}
