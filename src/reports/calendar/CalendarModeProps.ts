import type { CalendarEventModel } from '@/fields/dates/CalendarEventModel';
import type { CalendarMode } from './calendarModes';
import type { DayStart } from './eventDays';
import type { NewEventTime } from './getNewEventValue';

/** The event that the member is led to. A new object repeats the flash. */
export interface FocusedEvent {
  event: CalendarEventModel;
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
