import { api } from './api';
import { Endpoint } from './Endpoint';
import { historyRepairs } from './historyRepairs';
import { query } from './query';

export class ActivityHistoryService {
  /** Resolves to the history of a record (target type "record"), oldest entry first. */
  static async getActivityHistory(targetId: string, targetType: string) {
    const url = query(Endpoint.ACTIVITY_HISTORY + encodeURIComponent(targetId), { target_type: targetType });
    return historyRepairs.list((await api.get(url)).data);
  }
}
