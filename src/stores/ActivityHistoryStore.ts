import { makeAutoObservable, observable } from 'mobx';
import { FieldType } from '@/model/fields/FieldType';
import { FieldAction } from '@/model/records/ActivityHistoryItemModel';
import type { ActivityHistoryItemModel } from '@/model/records/ActivityHistoryItemModel';
import { isEqual } from '@/utils/lists';
import { groupBy } from '@/utils/useGroupBy';

/** The history of the open record, newest first, with changes in quick succession grouped into one entry. */
export class ActivityHistoryStore {
  /** The record that the history belongs to. */
  recordId = '';
  activityHistory: ActivityHistoryItemModel[] = [];
  /** A member id, or an empty string for all members. */
  filterByUser = '';
  availableUserIdsInFilter: string[] = [];

  constructor() {
    makeAutoObservable(
      this,
      { activityHistory: observable.shallow, availableUserIdsInFilter: observable.shallow },
      { autoBind: true },
    );
  }

  get getActivityHistory(): ActivityHistoryItemModel[] {
    if (!this.filterByUser) return this.activityHistory;
    return this.activityHistory.filter((entry) => entry.actor_id === this.filterByUser);
  }

  /** Empties the store, unless it holds this record's history already. */
  openRecord(recordId: string) {
    if (recordId === this.recordId) return;
    this.forgetWorkspace();
    this.recordId = recordId;
  }

  setActivityHistory(entries: ActivityHistoryItemModel[]) {
    const byActor = groupBy(entries.filter(isChange).reverse(), (entry) => entry.actor_id);
    this.availableUserIdsInFilter = [...byActor.keys()];
    this.activityHistory = [...byActor.values()]
      .flatMap(groupHistoryByDate)
      .sort((a, b) => Date.parse(b.datetime) - Date.parse(a.datetime));
  }

  setFilterByUser(memberId: string) {
    this.filterByUser = memberId;
  }

  forgetWorkspace() {
    this.recordId = '';
    this.setActivityHistory([]);
    this.filterByUser = '';
  }
}

/** False for updates without a change, which the platform records too. */
function isChange({ action, parameters }: ActivityHistoryItemModel): boolean {
  if (action !== FieldAction.update) return true;
  const { field_from: field, previous_value: previous, current_value: current } = parameters;
  if (field?.field_type !== FieldType.filefield) return !isEqual(previous, current);
  const previousNames = fileNames(previous);
  const currentNames = fileNames(current);
  return hasOther(previousNames, currentNames) || hasOther(currentNames, previousNames);
}

function fileNames(files: unknown): (string | undefined)[] {
  const list = Array.isArray(files) ? (files as ({ metadata?: { filename?: string } } | null)[]) : [];
  return list.map((file) => file?.metadata?.filename);
}

function hasOther<T>(list: T[], known: T[]): boolean {
  return list.some((item) => !known.includes(item));
}

const MERGED_MINUTES = 3;

/** Groups entries of the same member: those with the same time, and updates within a few minutes. */
export function groupHistoryByDate(entries: ActivityHistoryItemModel[]): ActivityHistoryItemModel[] {
  const [first, ...later] = groupBy(entries, (entry) => entry.datetime).values();
  if (!first) return [];
  const [head, ...rest] = first;
  const result = [withSubItems(head!, rest)];
  for (const moment of later) {
    const lastIndex = result.length - 1;
    const last = result[lastIndex]!;
    const minutes = Math.trunc((Date.parse(last.datetime) - Date.parse(moment[0]!.datetime)) / 60_000);
    const isMerged = (entry: ActivityHistoryItemModel) =>
      last.action === FieldAction.update && entry.action === FieldAction.update && minutes < MERGED_MINUTES;
    result[lastIndex] = withSubItems(last, moment.filter(isMerged));
    result.push(...moment.filter((entry) => !isMerged(entry)));
  }
  return result;
}

function withSubItems(
  entry: ActivityHistoryItemModel,
  added: ActivityHistoryItemModel[],
): ActivityHistoryItemModel {
  return added.length ? { ...entry, subItems: [...(entry.subItems ?? []), ...added] } : entry;
}
