import { deepFreeze } from '@/utils/deepFreeze';

export interface TimeLogRangeEnd {
  date: string | null;
  include_time: boolean;
}

export interface TimeLogModel {
  user_id: string;
  date_time: string;
  /** In seconds; ignored when `time_range` has both ends. */
  duration: number;
  note: string;
  time_range: { from_date: TimeLogRangeEnd; to_date: TimeLogRangeEnd } | null;
}

export const defaultTimeLog: TimeLogModel = deepFreeze({
  user_id: '',
  date_time: '',
  duration: 0,
  note: '',
  time_range: null,
});
