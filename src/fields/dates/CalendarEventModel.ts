import type { FieldType } from '@/model/fields/FieldType';
import type { CalendarFieldColor } from '@/model/reports/ReportModel';
import type { WallClock } from './WallClock';

/** The start or end of an event, in the member's time zone. */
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
  /** The date field's colours in the calendar settings. */
  color: CalendarFieldColor;
  dueDateStatus?: {
    /** The value of the status field linked to the due date. */
    statusResult?: { updated_on?: string | null } | false | null;
    isComplete?: boolean;
  };
}

export interface CalendarEventModel extends CalendarEventSource {
  fromDate: CalendarEventDate;
  toDate: CalendarEventDate;
}
