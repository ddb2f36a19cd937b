/*
 * Groups the records of the current report by its saved levels and tracks which groups are
 * expanded. The saved rules become `selected`, which feeds a memoized grouping; its groups turn
 * either into flat rows or into nested maps whose inner levels are built on access. Both forms ask
 * `isOpen` for a group's state, and `setCollapse` writes that state through the same comparable
 * form of the key, so the two agree on which group is meant. A new identity early in this chain of
 * memos rebuilds what follows.
 */
import { useMemo } from 'react';
import type { FieldModel } from '@/model/fields/FieldModel';
import { defineTargetFieldType } from '@/model/fields/nestedFields';
import type { RecordModel } from '@/model/records/RecordModel';
import { getAllParseFields } from '@/model/reports/filterFields';
import { SortDirection } from '@/model/reports/SortDirection';
import type { SortRuleModel } from '@/model/reports/SortRuleModel';
import { viewKindOf } from '@/model/reports/viewKinds';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';
import { filterMap } from '@/utils/lists';
import {
  createRecordGrouping,
  type GroupLevel,
  type RecordGroup,
  showInGroup,
} from './pipeline/groupRecords';
import {
  getCollapseKey,
  type GroupHeading,
  type GroupRowModel,
  type IsGroupOpen,
  toGroupRows,
  toRecordRows,
} from './pipeline/groupRows';
import { createGroupKey, getGroupingValue } from './pipeline/groupValues';
import type { Records } from './pipeline/keepBeside';
import type { RecordContext } from './pipeline/RecordContext';
import { toComparableKey } from './pipeline/toComparableKey';
import { useRecordContext } from './useRecordContext';
import { useUpdateWindow } from './useUpdateWindow';

/** A field to group by, the sort directions of its type, and the selected one. */
export interface GroupOptionModel {
  field?: FieldModel;
  rules: { label: string; value: SortDirection }[];
  activeRule?: { label: string; value: SortDirection };
}

/** One group, as cards and lists show it. */
export interface GroupNodeModel extends GroupHeading {
  /** The nested groups; at the innermost level, the group's records. */
  readonly subGroups: GroupNodes | Records;
  /** The titles of the outer groups and its own, joined by "|". */
  collapsedTitle: string;
  /** The number of records, each counted once. */
  count: number;
}

/** Groups by key, in display order. A Map, because an object would move keys such as "12" to the front. */
export type GroupNodes = ReadonlyMap<string, GroupNodeModel>;

/**
 * One shared array: a fresh default on every render would rebuild `selected` and everything
 * memoized from it.
 */
const noRules: readonly SortRuleModel[] = [];

/**
 * Drops options without a field, so the levels after one move up. A missing rule means ascending
 * order.
 */
function toLevels(groups: readonly GroupOptionModel[]): GroupLevel[] {
  return filterMap(
    groups,
    ({ field, activeRule }) => field && { field, direction: activeRule?.value ?? SortDirection.asc },
  );
}

/** The current report's grouping, and how to change it. */
export function useGroup() {
  const { fieldsRegistryStore, reportStore } = useStores();
  const { currentApplication, currentReport, reportId } = useCurrentSolution();
  const updateWindow = useUpdateWindow();
  const { structure } = currentApplication;
  const { fieldsRegistry } = fieldsRegistryStore;
  const { group: rules = noRules, collapsed } = currentReport.state?.groupbyWindow ?? {};

  // Keeps the order of the saved rules. A rule whose field is hidden or gone is dropped here, but
  // stays in the saved settings.
  const selected = useMemo(() => {
    const fields = getAllParseFields(structure.filter((field) => !field.params?.hidden));
    return filterMap(rules, (rule): GroupOptionModel | undefined => {
      const field = fields.find(({ slug }) => slug === rule.field);
      if (!field) return undefined;
      const sorts = fieldsRegistry[defineTargetFieldType(field)]?.sorts_options ?? [];
      return { field, rules: sorts, activeRule: { label: '', value: rule.direction } };
    });
  }, [rules, structure, fieldsRegistry]);

  const context = useRecordContext(selected.map(({ field }) => field));

  const { isOpen, toComparable } = useMemo(() => {
    const fields = filterMap(selected, ({ field }) => field);
    // A collapse key covers the outer groups and the group itself, so it is compared using the
    // fields down to that level. With levels `status` and `client`, a key of `client` gets both
    // fields and one of `status` just the first. A slug that is not grouped by gives index -1, and
    // so an empty list.
    const compareAs = (slug: string, key: string) =>
      toComparableKey(key, fields.slice(0, fields.findIndex((field) => field.slug === slug) + 1));
    const closedKeys = new Map(
      Object.entries(collapsed ?? {}).map(([slug, keys]) => [
        slug,
        new Set(keys.map((key) => compareAs(slug, key))),
      ]),
    );
    // A group counts as open unless its key is saved as closed, so new groups start expanded.
    const isOpen: IsGroupOpen = ({ slug }, collapseValue, parentTitles) =>
      !closedKeys.get(slug)?.has(compareAs(slug, getCollapseKey(parentTitles, collapseValue)));
    return { isOpen, toComparable: compareAs };
  }, [collapsed, selected]);

  const groupRecords = useMemo(() => createRecordGrouping(toLevels(selected), context), [selected, context]);
  // Only the very array returned as `selected` uses the memoized grouping; a copy with the same
  // levels builds a new grouping on each call.
  const getGroups = (records: Records, groups: readonly GroupOptionModel[]) =>
    groups === selected ? groupRecords(records) : createRecordGrouping(toLevels(groups), context)(records);

  // Remembers the last result only. The check is by identity, so a list changed in place would
  // give stale rows. New levels, collapse state or context start with an empty memory.
  const createOpenRows = useMemo(() => {
    let before: Records | undefined;
    let rows: GroupRowModel[] = [];
    return (records: Records): GroupRowModel[] => {
      if (records === before) return rows;
      before = records;
      rows =
        selected.length > 0
          ? toGroupRows(groupRecords(records), { isOpen, context, openOnly: true })
          : toRecordRows(records, context);
      return rows;
    };
  }, [selected, groupRecords, isOpen, context]);

  return {
    /** The report's group levels, without deleted fields. */
    selected,
    maxCount: viewKindOf(reportStore.getReportView(reportId)).maxGroups,

    /** Every row, including those in collapsed groups. To render a list, use `createOpenRows`. */
    createGridGroups(
      records: Records,
      groups: readonly GroupOptionModel[],
      level = 0,
      parentTitles: readonly string[] = [],
      isHidden = false,
    ): GroupRowModel[] {
      // Without a first field there is nothing to group by: the records become plain rows and keep
      // the given hidden state.
      if (!groups[0]?.field) return toRecordRows(records, context, [], isHidden);
      const position = { level, parentTitles, isHidden };
      return toGroupRows(getGroups(records, groups), {
        isOpen,
        context,
        openOnly: false,
        ...position,
      });
    },

    /** The rows to render. Rows of unchanged records keep their identity. */
    createOpenRows,

    createGroups(
      records: Records,
      groups: readonly GroupOptionModel[],
      parentTitles: readonly string[] = [],
    ): GroupNodes | Records {
      if (!groups[0]?.field) return records;
      return toGroupNodes(getGroups(records, groups), isOpen, context, parentTitles);
    },

    /** The group key of a record. */
    compare: (record: RecordModel, field: FieldModel) =>
      createGroupKey(field, context)(record[field.slug] || getGroupingValue(field, record, structure)),

    /** Despite its name, true for an expanded group. */
    isCollapsed: isOpen,

    /** Expands or collapses a group, given its `getCollapseKey`. */
    setCollapse: (fieldSlug: string, collapseKey: string, shouldOpen: boolean) =>
      updateWindow('groupbyWindow', (window) => {
        const { [fieldSlug]: held = [], ...others } = window.collapsed ?? {};
        const changed = toComparable(fieldSlug, collapseKey);
        // Removing the key first avoids a duplicate when a closed group is closed again. From `a`
        // and `b`, opening `a` leaves `b`; opening `b` as well removes the field's entry.
        const keys = held.filter((key) => toComparable(fieldSlug, key) !== changed);
        if (!shouldOpen) keys.push(collapseKey);
        return { collapsed: keys.length > 0 ? { [fieldSlug]: keys, ...others } : others };
      }),
  };
}

/**
 * Goes one level deeper per access to `subGroups`. `parentTitles` grows into titles and collapse
 * keys, while `path` collects the groups passed so far, which the innermost records need.
 */
function toGroupNodes(
  groups: readonly RecordGroup[],
  isOpen: IsGroupOpen,
  context: RecordContext,
  parentTitles: readonly string[],
  path: readonly RecordGroup[] = [],
): GroupNodes {
  // Relies on a group holding at least one record, because the first one gives `recordId`.
  const toNode = (group: RecordGroup): GroupNodeModel => {
    const { field, getGroups, records, title, value } = group;
    const titles = [...parentTitles, title];
    const innerPath = [...path, group];
    let subGroups: GroupNodeModel['subGroups'] | undefined;
    return {
      // Computed on first access, because a collapsed group may never need it.
      get subGroups() {
        // The result is kept, so later reads get the same object. Spreading a node reads this
        // getter and so builds its level. At the innermost level, each record passes through
        // `showInGroup` for every group on the path, outermost first.
        subGroups ??= getGroups
          ? toGroupNodes(getGroups(), isOpen, context, titles, innerPath)
          : records.map((record) =>
              innerPath.reduce((shown, each) => showInGroup(shown, each, context), record),
            );
        return subGroups;
      },
      value,
      recordId: records[0]!.id,
      fieldSlug: field.slug,
      collapsed: isOpen(field, group.collapseValue, parentTitles),
      fieldType: field.field_type,
      field,
      collapsedTitle: titles.join('|'),
      collapseKey: getCollapseKey(parentTitles, group.collapseValue),
      count: records.length,
    };
  };
  // The Map keeps the order of `groups`; of two groups with the same key, only the later one would
  // remain.
  return new Map(groups.map((group) => [group.key, toNode(group)]));
}
