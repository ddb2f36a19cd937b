import {
  dueDateLater,
  dueDateOverdue,
  dueDateToday,
  dueDateUpcoming,
  isLastMonth,
  isLastYear,
  isThisMonth,
  isThisWeek,
  isToday,
} from '@/fields/dates/datePredicates';
import { serverToLocalDate } from '@/fields/dates/timeZone';
import { MyWorkAssignment } from '@/model/inbox/MyWorkAssignment';
import { MyWorkHeaderTypes } from '@/model/inbox/MyWorkHeaderTypes';
import { MyWorkItemKey } from '@/model/inbox/MyWorkItemKey';
import { MyWorkPriority } from '@/model/inbox/MyWorkPriority';
import type { MyWorkRecordModel } from '@/model/inbox/MyWorkRecordModel';
import type { MyWorkSettingsModel } from '@/model/inbox/MyWorkSettingsModel';
import { PriorityGroup } from '@/model/inbox/PriorityGroup';
import { ResolvedDateGroup } from '@/model/inbox/ResolvedDateGroup';
import { SortDirection } from '@/model/reports/SortDirection';
import type { SolutionModel } from '@/model/solutions/SolutionModel';
import { sortBy } from '@/utils/sortBy';
import { groupBy } from '@/utils/useGroupBy';
import { overdueDays } from './overdueDays';

type Items = readonly MyWorkRecordModel[];
type Solutions = ReadonlyMap<string, Pick<SolutionModel, 'name'>>;
/** The items of each group, in the order in which the groups are shown. */
export type WorkGroups = ReadonlyMap<string, MyWorkRecordModel[]>;

export const NO_STATUS = 'no-status';
export const NO_SOLUTION = 'no-relates';

const priorityOrder: Record<MyWorkPriority, number> = {
  urgent: 3,
  high: 2,
  normal: 1,
  low: 0,
  noPriority: -1,
};

/** Items without a due date, or with one that cannot be read, come after all others. */
const NO_DUE_DATE = new Date(2070, 0, 31).getTime();

type SortValue = (item: MyWorkRecordModel, solutions: Solutions) => string | number;

const sortValues: Partial<Record<string, SortValue>> = {
  [MyWorkHeaderTypes.priority]: ({ priority }) => priorityOrder[priority ?? MyWorkPriority.noPriority] ?? -1,
  [MyWorkHeaderTypes.relatesTo]: ({ solution }, solutions) =>
    solutions.get(solution ?? '')?.name.toLowerCase() ?? '',
  [MyWorkHeaderTypes.dueDate]({ due_date }) {
    const { date, include_time } = due_date?.to_date ?? {};
    return serverToLocalDate(date, include_time).getTime() || NO_DUE_DATE;
  },
  [MyWorkHeaderTypes.status]: ({ status }) => status.toLowerCase(),
  [MyWorkHeaderTypes.resolvedDate]: ({ resolved_date }) => resolved_date ?? '',
};

/** Equal items keep their order in both directions. */
export function getSortedRecords(
  items: Items,
  { field, direction }: MyWorkSettingsModel['sort'],
  solutions: Solutions,
): MyWorkRecordModel[] {
  const getValue = sortValues[field];
  if (!getValue) return [...items];
  const sign = direction === SortDirection.desc ? -1 : 1;
  return items
    .map((item) => ({ item, value: getValue(item, solutions) }))
    .sort((a, b) => (a.value === b.value ? 0 : a.value < b.value ? -sign : sign))
    .map(({ item }) => item);
}

export function isClosed(item: MyWorkRecordModel): boolean {
  return Boolean(item.resolved_date);
}

/** The items of a tab. */
export function filterRecords(items: Items, assignment: MyWorkAssignment): MyWorkRecordModel[] {
  return items.filter((item) => isClosed(item) === (assignment === MyWorkAssignment.closed));
}

function getDueDateGroup({ due_date }: MyWorkRecordModel): MyWorkItemKey {
  const { date, include_time } = due_date?.to_date ?? {};
  if (typeof date !== 'string' || typeof include_time !== 'boolean') return MyWorkItemKey.noDueDate;
  const days = overdueDays({ date, include_time });
  if (dueDateOverdue(days)) return MyWorkItemKey.overdue;
  if (dueDateToday(days)) return MyWorkItemKey.today;
  if (dueDateUpcoming(days)) return MyWorkItemKey.upcoming;
  return dueDateLater(days) ? MyWorkItemKey.later : MyWorkItemKey.noDueDate;
}

function getPriorityGroup({ priority }: MyWorkRecordModel): PriorityGroup {
  return !priority || priority === MyWorkPriority.noPriority ? PriorityGroup.noPriority : priority;
}

const closedDateTests: readonly [ResolvedDateGroup, (moment: string | null) => boolean][] = [
  [ResolvedDateGroup.today, isToday],
  [ResolvedDateGroup.thisWeek, isThisWeek],
  [ResolvedDateGroup.thisMonth, isThisMonth],
  [ResolvedDateGroup.lastMonth, isLastMonth],
  [ResolvedDateGroup.lastYear, isLastYear],
];

/** Undefined for an item that was closed longer ago: it is not listed. */
function getClosedDateGroup({ resolved_date }: MyWorkRecordModel): ResolvedDateGroup | undefined {
  return closedDateTests.find(([, passes]) => passes(resolved_date))?.[0];
}

/** The groups in a fixed order, without the empty ones. */
function inOrder<Key extends string>(
  items: Items,
  keys: Readonly<Record<string, Key>>,
  keyOf: (item: MyWorkRecordModel) => Key | undefined,
): WorkGroups {
  const groups = groupBy(items, keyOf);
  return new Map(
    Object.values(keys).flatMap((key) => {
      const group = groups.get(key);
      return group ? [[key, group] as const] : [];
    }),
  );
}

type Grouping = (items: Items, solutions: Solutions) => WorkGroups;

const groupings: Partial<Record<string, Grouping>> = {
  [MyWorkHeaderTypes.dueDate]: (items) => inOrder(items, MyWorkItemKey, getDueDateGroup),
  [MyWorkHeaderTypes.priority]: (items) => inOrder(items, PriorityGroup, getPriorityGroup),
  [MyWorkHeaderTypes.resolvedDate]: (items) => inOrder(items, ResolvedDateGroup, getClosedDateGroup),
  [MyWorkHeaderTypes.status]: (items) =>
    groupBy(
      sortBy(items, ({ status }) => status),
      ({ status }) => status || NO_STATUS,
    ),
  [MyWorkHeaderTypes.relatesTo]: (items, solutions) =>
    groupBy(
      sortBy(items, ({ solution }) => solution ?? ''),
      ({ solution }) => (solution && solutions.has(solution) ? solution : NO_SOLUTION),
    ),
};

/** The groups of a tab's sorted items; undefined when its list is not grouped. */
export function groupedItems(
  items: Items,
  { group_by, type }: MyWorkSettingsModel,
  solutions: Solutions,
): WorkGroups | undefined {
  return groupings[group_by ?? '']?.(filterRecords(items, type), solutions);
}
