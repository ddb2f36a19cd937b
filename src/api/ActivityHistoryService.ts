import type { ActivityHistoryItemModel } from '@/model/records/ActivityHistoryItemModel';
import { api } from './api';
import { Endpoint } from './Endpoint';
import { query } from './query';

export class ActivityHistoryService {
  /** Resolves to the history of a record (target type "record"), oldest entry first. */
  static async getActivityHistory(targetId: string, targetType: string) {
    const url = query(Endpoint.ACTIVITY_HISTORY + encodeURIComponent(targetId), { target_type: targetType });
    return (await api.get<ActivityHistoryItemModel[]>(url)).data;
  }
}
