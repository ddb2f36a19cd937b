/*
 * Shows a due date next to a badge that tells how late it is or that it is complete. One hook
 * supplies the checks, the texts and the completion state, and the cell arranges them. While
 * editing, the text is larger, may wrap, and is followed by a line with the remaining or overdue
 * time in words.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { makeStyles } from '@/ui/theme/makeStyles';
import { ExtraSmallFont, SmallFont } from '@/ui/theme/typography';
import type { FieldCellProps } from './FieldCellProps';
import { CellFrame } from './parts/CellFrame';
import { DueDateBadge } from './parts/DueDateBadge';
import { useDueDate } from './parts/useDueDate';

const useStyles = makeStyles(({ colors }) => ({
  row: { flexDirection: 'row', alignItems: 'center' },
  texts: { flexShrink: 1, marginLeft: 8 },
  date: { fontWeight: '400' },
  editing: { fontSize: 16 },
  dueText: { color: colors.texts.inputText },
}));

export const DueDateField = observer(function DueDateField({
  fieldValue,
  slug,
  recordId,
  params,
  application,
  isEditing = false,
  ...views
}: FieldCellProps) {
  const styles = useStyles();
  // The slug, record and application go in along with the value because completion depends on a
  // status of the record, not on the date.
  const { hasDueDate, getOverdueDays, getFormattedDate, getDueText, isComplete } = useDueDate(
    fieldValue,
    slug,
    recordId,
    params,
    application,
  );
  // This return has to stay below the hooks above, since React needs the same hooks in the same
  // order whether or not there is a date.
  if (!hasDueDate(fieldValue)) return <CellFrame {...views} isEmpty />;

  // The texts may shrink, so a long date is cut off after one line instead of pushing the badge
  // out of the row.
  return (
    <CellFrame {...views} isEmpty={false}>
      <View style={styles.row}>
        <DueDateBadge
          overdueDays={getOverdueDays(fieldValue, false)}
          isComplete={isComplete}
          isExplained={isEditing}
        />
        <View style={styles.texts}>
          <SmallFont
            testID="duedate-formatted-date"
            numberOfLines={isEditing ? undefined : 1}
            style={[styles.date, isEditing && styles.editing]}
          >
            {getFormattedDate(fieldValue)}
          </SmallFont>
          {isEditing ? (
            <ExtraSmallFont testID="duedate-formatted-text" style={styles.dueText}>
              {getDueText(fieldValue)}
            </ExtraSmallFont>
          ) : null}
        </View>
      </View>
    </CellFrame>
  );
});
