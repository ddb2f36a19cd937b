/*
 * Builds the values a task form works on, blank or from a stored record, both in the same shape so
 * that they can be compared.
 */
import type { MyWorkTask } from '@/api/MyWorkService';
import { readDateValue } from '@/fields/dates/dateValues';
import { MyWorkPriority } from '@/model/inbox/MyWorkPriority';
import type { MyWorkRecordModel } from '@/model/inbox/MyWorkRecordModel';
import { MyWorkStatus } from '@/model/inbox/MyWorkStatus';

export function getNewTask(memberId: string): MyWorkTask {
  return {
    title: '',
    assigned_to: memberId,
    due_date: { to_date: { date: null } },
    priority: null,
    status: MyWorkStatus.open,
    solution: null,
    field_str_value: null,
  };
}

/**
 * Reduces a record to that shape: a missing priority and `noPriority` both become null, and each
 * status other than `resolved` becomes `open`.
 */
export function getTaskValues(item: MyWorkRecordModel): MyWorkTask {
  const { priority, due_date } = item;
  return {
    title: item.title,
    assigned_to: item.assigned_to,
    // This also drops the platform's text for "not set".
    due_date: { to_date: readDateValue(due_date?.to_date) ?? { date: null } },
    priority: !priority || priority === MyWorkPriority.noPriority ? null : priority,
    status: item.status === MyWorkStatus.resolved ? MyWorkStatus.resolved : MyWorkStatus.open,
    solution: item.solution ?? null,
    field_str_value: item.field_str_value,
  };
}
