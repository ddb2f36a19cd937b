import { getTime, resetTime } from '@/fields/dates/timeZone';
import type { WallClockText } from '@/fields/dates/WallClock';
import { withAlpha } from '../theme/colors';
import { getDayData } from './monthDays';

const DAY = 24 * 60 * 60 * 1000;
/** Far more than a calendar shows; a range of centuries must not exhaust the memory. */
const LONGEST_PERIOD = 3660;

export interface DayMark {
  selected?: boolean;
  selectedColor?: string;
  selectedTextColor?: string;
  marked?: boolean;
  dots?: readonly { color: string; selectedDotColor?: string }[];
  /** The coloured band that connects the days of a range. */
  band?: { color: string; isStart: boolean; isEnd: boolean };
}

export type CalendarMarks = { readonly [day: string]: DayMark | undefined };

/** One end of a displayed range: see `getDisplayDate` and `serverToLocalDate`. */
export interface DisplayDateValue {
  date: WallClockText | '' | null;
  include_time?: boolean;
}

export interface DatesPeriod {
  start?: DisplayDateValue | null;
  end?: DisplayDateValue | null;
}

/** Marks today by a coloured number and the selected day by a filled circle; the circle wins. */
export function getDayMarks(chosenDay: string, today: string, color: string): CalendarMarks {
  return {
    [today]: { selected: true, selectedTextColor: color, selectedColor: 'transparent' },
    [chosenDay]: { selected: true, selectedColor: color },
  };
}

/** The days of a range, connected by a band with filled ends; a single end is a filled day. */
export function getPeriodMarks({ start, end }: DatesPeriod, today: string, color: string): CalendarMarks {
  const ends = [start, end].flatMap((value) => (value?.date ? getTime(resetTime(value.date)) : []));
  const first = Math.min(...ends);
  const last = Math.min(Math.max(...ends), first + LONGEST_PERIOD * DAY);

  const marks: Record<string, DayMark> = {
    [today]: { selected: true, selectedTextColor: color, selectedColor: 'transparent' },
  };
  for (let time = first; time <= last; time += DAY) {
    const { dateString } = getDayData(time);
    const [isStart, isEnd] = [time === first, time === last];
    marks[dateString] = {
      ...(isStart || isEnd ? { selected: true, selectedColor: color } : marks[dateString]),
      band: first === last ? undefined : { color: withAlpha(color, 0.18), isStart, isEnd },
    };
  }
  return marks;
}
