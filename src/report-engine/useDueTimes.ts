import { useEffect, useState } from 'react';
import { getTime } from '@/fields/dates/timeZone';
import { flatList, memberOf } from '@/fields/readValue';
import { getStores } from '@/stores/getStores';
import type { Records } from './pipeline/keepBeside';

const MINUTE = 60_000;

/** Whether a due date with a time lies in this period. */
export function hasDueTime(records: Records, slugs: readonly string[], from: number, to: number): boolean {
  const isWithin = (value: unknown) => {
    const end = memberOf(value, 'to_date');
    const due = memberOf(end, 'date') ? end : memberOf(value, 'from_date');
    const date = memberOf(due, 'include_time') === true && memberOf(due, 'date');
    const time = typeof date === 'string' ? getTime(date) : NaN;
    return time >= from && time < to;
  };
  return records.some((record) => slugs.some((slug) => flatList(record[slug]).some(isWithin)));
}

/** Re-renders when a due date with a time passes in one of the fields, given by their slugs. */
export function useDueTimes(applicationId: string, slugs: readonly string[]): number {
  const [passed, setPassed] = useState(0);
  const key = slugs.join(' ');
  useEffect(() => {
    if (!key) return undefined;
    let checked = Date.now();
    let timer: ReturnType<typeof setTimeout>;
    const check = () => {
      const now = Date.now();
      const records = getStores().solutionRecordsStore.getRecords(applicationId);
      if (hasDueTime(records, key.split(' '), checked, now)) setPassed((count) => count + 1);
      checked = now;
      wait();
    };
    // Due times are whole minutes, and a record is overdue just after its time.
    const wait = () => {
      timer = setTimeout(check, MINUTE - (Date.now() % MINUTE) + 10);
    };
    wait();
    return () => clearTimeout(timer);
  }, [applicationId, key]);
  return passed;
}
