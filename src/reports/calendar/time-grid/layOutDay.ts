import type { CalendarEventModel } from '@/fields/dates/CalendarEventModel';
import { DAY_MINUTES } from '@/fields/dates/calendarLayout';
import { startOfDayUtc } from '@/fields/dates/timeZone';
import { FieldType } from '@/model/fields/FieldType';
import type { DayStart } from '../eventDays';

const MINUTE = 60_000;
/** The heights, in minutes, of an event without a length and of the shortest one: they need room for their text. */
const PLAIN_MINUTES = 0.04 * DAY_MINUTES;
const LEAST_MINUTES = 0.02 * DAY_MINUTES;
/** The most events side by side: with more, nobody could tell them apart. */
const MOST_BESIDE = 20;

/** An event in a day's column. */
export interface TimeBox {
  event: CalendarEventModel;
  /** In percent of the column's height. */
  top: number;
  height: number;
  /** How many of the events at the same time come before it. */
  order: number;
}

export interface DayColumnLayout {
  boxes: TimeBox[];
  /** The number of events that are not shown. */
  hiddenCount: number;
}

/** The day in whose column an event is. */
export function getTimedDay({ fromDate, toDate }: CalendarEventModel): DayStart {
  return startOfDayUtc((fromDate.include_time ? fromDate : toDate).date);
}

function getMinutes({ fieldType, fromDate, toDate }: CalendarEventModel) {
  // A due date may have a time only at its end.
  const isDueAtEnd = fieldType === FieldType.duedatefield && !fromDate.include_time;
  const { date } = isDueAtEnd ? toDate : fromDate;
  const start = date.getHours() * 60 + date.getMinutes();
  const length = Math.floor((toDate.date.getTime() - date.getTime()) / MINUTE);
  return { start, length: length > 0 ? Math.max(length, LEAST_MINUTES) : PLAIN_MINUTES };
}

/** The number of values below a limit in an ascending list. */
function countBelow(values: readonly number[], limit: number): number {
  let [low, high] = [0, values.length];
  while (low < high) {
    const middle = (low + high) >> 1;
    if (values[middle]! < limit) low = middle + 1;
    else high = middle;
  }
  return low;
}

/** Places the timed events of a day; those at the same time are inset one after the other. */
export function layOutDay(events: readonly CalendarEventModel[]): DayColumnLayout {
  const spans = events
    .map((event) => ({ event, ...getMinutes(event) }))
    .sort((a, b) => a.start - b.start || b.length - a.length);
  const ends = spans.map(({ start, length }) => start + length).sort((a, b) => a - b);
  const boxes = spans.map(({ event, start, length }, index): TimeBox => {
    const toPercent = (minutes: number) => (100 * minutes) / DAY_MINUTES;
    const height = toPercent(length);
    return {
      event,
      height,
      top: Math.min(toPercent(start), 100 - height),
      // Whatever has ended before has also started before.
      order: index - countBelow(ends, start),
    };
  });
  const shown = boxes.filter(({ order }) => order < MOST_BESIDE);
  return { boxes: shown, hiddenCount: boxes.length - shown.length };
}
