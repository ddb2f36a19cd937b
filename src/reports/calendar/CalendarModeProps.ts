import type { CalendarEventModel } from '@/fields/dates/CalendarEventModel';
import { isFocusElement } from '@/fields/dates/calendarEvents';
import type { CalendarMode } from './calendarModes';
import type { DayStart } from './eventDays';
import type { NewEventTime } from './getNewEventValue';

/** The event that the member has been led to, until they turn to other days. */
export interface FocusedEvent {
  event: CalendarEventModel;
  /** In epoch milliseconds. */
  since: number;
}

/** Since when the event is the focused one; undefined for all others. */
export function getFocusTime(event: CalendarEventModel, focused: FocusedEvent | undefined) {
  return focused && isFocusElement(event, focused.event) ? focused.since : undefined;
}

/** What the body of every mode receives. */
export interface CalendarModeProps {
  mode: CalendarMode;
  /** The events on the visible days. */
  events: readonly CalendarEventModel[];
  /** The visible days. */
  days: readonly DayStart[];
  /** The day around which the member navigates. */
  selectedDay: DayStart;
  today: DayStart;
  focused: FocusedEvent | undefined;
  /** The solution's colour. */
  activeColor: string;
  onSelectDay: (day: DayStart) => void;
  onTurnPage: (pages: number) => void;
  /** Undefined where records cannot be opened. */
  onPressEvent?: (event: CalendarEventModel) => void;
  /** Undefined where the member cannot create records. */
  onCreate?: (time: NewEventTime) => void;
  onShowAllDayEvents: (day: DayStart) => void;
}
