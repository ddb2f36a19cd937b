import * as v from 'valibot';
import type { MyWorkAssignment } from '@/model/inbox/MyWorkAssignment';
import type { MyWorkPriority } from '@/model/inbox/MyWorkPriority';
import type { MyWorkRecordModel } from '@/model/inbox/MyWorkRecordModel';
import type { MyWorkSettingsModel } from '@/model/inbox/MyWorkSettingsModel';
import type { MyWorkStatus } from '@/model/inbox/MyWorkStatus';
import { api, type AlertOption } from './api';
import { Endpoint } from './Endpoint';
import { myWorkValidations } from './myWorkValidations';
import { path } from './path';
import { sendRepeatable } from './recoveries';
import { readBody } from './repairs';
import { requestSignal } from './requestSignal';

/** The editable properties of a task in My Work. */
export interface MyWorkTask {
  title: string;
  /** A member id. */
  assigned_to: string;
  due_date: { to_date: { date: string | null; include_time?: boolean } } | null;
  /** Null for no priority. */
  priority: Exclude<MyWorkPriority, 'noPriority'> | null;
  status: MyWorkStatus;
  /** The solution's id. */
  solution: string | null;
  /** The description. */
  field_str_value: string | null;
}

const ResolvedPage = v.looseObject({ items: v.unknown() });

/** The items assigned to the member, and the sort and group settings of their two lists. */
export class MyWorkService {
  static async getMyWork(options?: AlertOption): Promise<MyWorkRecordModel[]> {
    return myWorkValidations.modelArray(await load(Endpoint.MY_WORK_UNRESOLVED, options)).right;
  }

  static async getClosedAssignments(options?: AlertOption): Promise<MyWorkRecordModel[]> {
    const { items } = readBody(ResolvedPage, await load(Endpoint.MY_WORK_RESOLVED, options));
    return myWorkValidations.modelArray(items).right;
  }

  static async getSettings(options?: AlertOption): Promise<MyWorkSettingsModel[]> {
    return myWorkValidations.settingsArray(await load(Endpoint.MY_WORK_SETTINGS, options)).right;
  }

  static async updateSettings(type: MyWorkAssignment, settings: MyWorkSettingsModel) {
    await api.patch(Endpoint.MY_WORK_SETTINGS + path`${type}/`, settings);
  }

  static async createTask(task: Partial<MyWorkTask>): Promise<MyWorkRecordModel> {
    return myWorkValidations.upsert((await api.post(Endpoint.MY_WORK_TASK, task)).data);
  }

  static async updateTask(taskId: string, changes: Partial<MyWorkTask>): Promise<MyWorkRecordModel> {
    const url = Endpoint.MY_WORK_TASK + path`${taskId}/`;
    const { data } = await sendRepeatable((alerts) =>
      api.patch(url, changes, { ...alerts, mayBeDeleted: true }),
    );
    return myWorkValidations.upsert(data);
  }
}

async function load(address: string, options?: AlertOption) {
  return (await api.get(address, { signal: requestSignal.current, ...options })).data;
}
