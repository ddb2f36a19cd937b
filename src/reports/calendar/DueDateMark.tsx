import { View } from 'react-native';
import { DueDateBadge } from '@/cells/parts/DueDateBadge';
import type { CalendarEventModel } from '@/fields/dates/CalendarEventModel';
import { getOverdueDays } from '@/fields/dates/calendarEvents';
import { FieldType } from '@/model/fields/FieldType';

/** The badge before the text of a due date; other events have none. */
export function DueDateMark({ event }: { event: CalendarEventModel }) {
  if (event.fieldType !== FieldType.duedatefield) return null;
  return (
    <View style={{ marginRight: 8 }}>
      <DueDateBadge
        overdueDays={getOverdueDays(event)}
        isComplete={event.dueDateStatus?.isComplete ?? false}
      />
    </View>
  );
}
