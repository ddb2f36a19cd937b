import { useMemo, useState } from 'react';
import { useToday } from '@/fields/dates/useToday';
import type { MyWorkRecordModel } from '@/model/inbox/MyWorkRecordModel';
import { useStores } from '@/stores/useStores';
import { filterRecords, getSortedRecords, groupedItems } from './arrangeWork';

export type WorkRow =
  | { key: string; item: MyWorkRecordModel }
  | { key: string; group: string; count: number; isExpanded: boolean };

type Sections = ReadonlyMap<string, boolean>;

/** Whether each group is expanded: at first only the top one. A group that appears later changes no other. */
function keepSections(held: Sections, keys: readonly string[]): Sections {
  if (held.size === keys.length && keys.every((key) => held.has(key))) return held;
  return new Map(keys.map((key, index) => [key, held.get(key) ?? index === 0]));
}

/** The rows of the selected tab: sorted, and with a header for each group when they are grouped. */
export function useMyWork() {
  const { myWorkRecordsStore, myWorkSettingsStore, solutionListStore } = useStores();
  const { myWorkRecords } = myWorkRecordsStore;
  const { solutionsById } = solutionListStore;
  const { assignmentSettings: settings } = myWorkSettingsStore;

  // The groups of due dates are counted from it.
  const today = useToday();

  const { groups, items } = useMemo(() => {
    const sorted = getSortedRecords(myWorkRecords, settings.sort, solutionsById);
    const grouped = groupedItems(sorted, settings, solutionsById);
    return { groups: grouped, items: grouped ? [] : filterRecords(sorted, settings.type) };
    // oxlint-disable-next-line react/exhaustive-deps -- see `today`
  }, [myWorkRecords, settings, solutionsById, today]);

  const [sections, setSections] = useState<Sections>(new Map());
  const nameOf = (group: string) => `${settings.type} ${settings.group_by} ${group}`;
  const kept = keepSections(sections, [...(groups?.keys() ?? [])].map(nameOf));
  if (kept !== sections) setSections(kept);

  const rows = useMemo<WorkRow[]>(() => {
    if (!groups) return items.map((item) => ({ key: item.id, item }));
    return [...groups].flatMap(([group, members]) => {
      const key = `${settings.type} ${settings.group_by} ${group}`;
      const isExpanded = kept.get(key) ?? false;
      const header = { key, group, count: members.length, isExpanded };
      return isExpanded ? [header, ...members.map((item) => ({ key: item.id, item }))] : [header];
    });
  }, [groups, items, kept, settings.type, settings.group_by]);

  return {
    rows,
    settings,
    toggleSection: (key: string) => setSections(new Map(kept).set(key, !kept.get(key))),
  };
}
