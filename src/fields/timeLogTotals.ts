import type { TimeLogModel } from '@/model/fields/TimeLogModel';
import { getTime } from './dates/timeZone';

/** The value of a time-tracking field. */
export interface TimeTrackingValue {
  time_track_logs: readonly TimeLogModel[];
  /** In seconds, as a whole number. */
  total_duration: number;
}

/** The duration between start and end; undefined while one of them is missing or cannot be read. */
export function getRangeMilliseconds(range: TimeLogModel['time_range'] | undefined): number | undefined {
  const from = range?.from_date?.date;
  const to = range?.to_date?.date;
  const length = from && to ? getTime(to) - getTime(from) : Number.NaN;
  return Number.isNaN(length) ? undefined : length;
}

function getMilliseconds({ time_range: range, duration }: TimeLogModel): number {
  return Math.abs(getRangeMilliseconds(range) ?? (duration || 0) * 1000);
}

/** The sum of all logs, rounded up once at the end. */
export function getUserDuration(logs: readonly TimeLogModel[]): number {
  const total = logs.reduce((sum, log) => sum + getMilliseconds(log), 0);
  return Math.ceil(Math.round(total) / 1000);
}

export function toTimeTrackingValue(logs: readonly TimeLogModel[]): TimeTrackingValue {
  return { time_track_logs: logs, total_duration: getUserDuration(logs) };
}
