import type { FieldType } from '@/model/fields/FieldType';
import type { WallClock } from './WallClock';

/** One end of an event, as the member's calendar shows it. */
export interface CalendarEventDate {
  date: WallClock;
  include_time: boolean;
}

export interface CalendarEventSource {
  recordId: string;
  slug: string;
  recordTitle: string;
  fieldLabel: string;
  fieldType: FieldType;
  /** The colour chosen for the date field in the calendar settings. */
  color: string;
  dueDateStatus?: {
    /** The record's value of the status field that the due date is linked to. */
    statusResult?: { updated_on?: string | null } | false | null;
    isComplete?: boolean;
  };
}

export interface CalendarEventModel extends CalendarEventSource {
  fromDate: CalendarEventDate;
  toDate: CalendarEventDate;
}
