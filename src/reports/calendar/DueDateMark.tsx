import { StyleSheet, View } from 'react-native';
import { DueDateBadge } from '@/cells/parts/DueDateBadge';
import type { CalendarEventModel } from '@/fields/dates/CalendarEventModel';
import { getOverdueDays } from '@/fields/dates/calendarEvents';
import { useToday } from '@/fields/dates/useToday';
import { FieldType } from '@/model/fields/FieldType';

interface Props {
  event: CalendarEventModel;
  /** The event has a coloured ground, which may be as green as the mark. */
  isOnColor?: boolean;
}

const styles = StyleSheet.create({
  mark: { marginRight: 8 },
  ground: { borderRadius: 10, backgroundColor: '#FFFFFF' },
});

/** The badge before the text of a due date; other events have none. */
export function DueDateMark({ event, isOnColor = false }: Props) {
  useToday();
  if (event.fieldType !== FieldType.duedatefield) return null;
  return (
    <View style={[styles.mark, isOnColor && styles.ground]}>
      <DueDateBadge
        overdueDays={getOverdueDays(event)}
        isComplete={event.dueDateStatus?.isComplete ?? false}
      />
    </View>
  );
}
