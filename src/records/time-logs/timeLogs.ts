import * as v from 'valibot';
import { Range } from '@/fields/dates/dateRangeEditing';
import type { DateRangeValue } from '@/fields/dates/DateValue';
import { readDateValue } from '@/fields/dates/dateValues';
import { getFormatTimeByDates, getFormatTimeByDuration } from '@/fields/dates/durations';
import type { WallClockText } from '@/fields/dates/WallClock';
import { memberOf, objectsIn } from '@/fields/readValue';
import { getRangeMilliseconds } from '@/fields/timeLogTotals';
import { defaultTimeLog, type TimeLogModel, type TimeLogRangeEnd } from '@/model/fields/TimeLogModel';
import { getDisplayDate, pickDay } from '@/ui/pickers/pickerDates';
import { sortBy } from '@/utils/sortBy';
import { groupBy } from '@/utils/useGroupBy';

type TimeRange = NonNullable<TimeLogModel['time_range']>;

const emptyEnd: TimeLogRangeEnd = { date: '', include_time: false };
export const emptyRange: TimeRange = { from_date: emptyEnd, to_date: emptyEnd };

/** The formatted length of a log. */
export function getFormatTime({ time_range: range, duration }: TimeLogModel): string {
  return getRangeMilliseconds(range) === undefined
    ? getFormatTimeByDuration(duration || 0)
    : getFormatTimeByDates(range?.from_date.date ?? '', range?.to_date.date ?? '');
}

const text = v.fallback(v.nullish(v.string()), '');
const rangeEnd = v.fallback(v.looseObject({ date: text }), { ...emptyEnd });
/** Replaces what is invalid in a log, and nothing else. */
const StoredLog = v.looseObject({
  user_id: text,
  date_time: text,
  note: text,
  duration: v.fallback(v.nullish(v.union([v.number(), v.pipe(v.string(), v.toNumber())])), 0),
  time_range: v.fallback(v.nullish(v.looseObject({ from_date: rangeEnd, to_date: rangeEnd })), null),
});

export function getTimeLogs(value: unknown): readonly TimeLogModel[] {
  return objectsIn(memberOf(value, 'time_track_logs')).map((log) => v.parse(StoredLog, log) as TimeLogModel);
}

export function createTimeLog(memberId: string): TimeLogModel {
  return {
    ...defaultTimeLog,
    user_id: memberId,
    date_time: new Date().toISOString(),
    time_range: emptyRange,
  };
}

/** Fills in what is missing in a stored log for the editor. A date that cannot be read counts as missing. */
export function completeTimeLog(log: TimeLogModel): TimeLogModel {
  const completeEnd = (end: TimeLogRangeEnd | undefined) => ({
    ...emptyEnd,
    date: readDateValue(end)?.date ?? '',
  });
  return {
    ...log,
    date_time: readDateValue({ date: log.date_time })?.date ?? new Date().toISOString(),
    duration: log.duration ?? 0,
    note: log.note ?? '',
    time_range: {
      from_date: completeEnd(log.time_range?.from_date),
      to_date: completeEnd(log.time_range?.to_date),
    },
  };
}

/** Where the time wheel starts. An empty end is on the day of the other one, however long ago that was entered. */
export function getShownEnd({ from_date, to_date }: DateRangeValue, end: Range): WallClockText {
  const [own, other] = end === Range.start ? [from_date, to_date] : [to_date, from_date];
  return getDisplayDate(own.date || !other.date ? own : pickDay(own, getDisplayDate(other)));
}

export function isTimeLogValid({ duration, time_range: range }: TimeLogModel): boolean {
  return duration !== 0 || getRangeMilliseconds(range) !== undefined;
}

export function sortByDay(logs: readonly TimeLogModel[]): TimeLogModel[] {
  return sortBy(logs, (log) => log.date_time);
}

/**
 * Replaces or removes a log. The result is sorted as displayed: by member, with the logs of the changed one
 * by day.
 */
export function replaceTimeLog(
  logs: readonly TimeLogModel[],
  replaced: TimeLogModel,
  log?: TimeLogModel,
): TimeLogModel[] {
  return [...groupBy(logs, ({ user_id }) => user_id)].flatMap(([memberId, own]) =>
    memberId === replaced.user_id
      ? sortByDay(own).flatMap((item) => (item !== replaced ? [item] : log ? [log] : []))
      : own,
  );
}
