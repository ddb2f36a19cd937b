import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { Colors } from '@/model/colors/Colors';
import { CircleCheckmarkIcon } from '@/ui/icons/icons';
import { makeStyles } from '@/ui/theme/makeStyles';
import { ExtraSmallFont, SmallFont } from '@/ui/theme/typography';
import { useTheme } from '@/ui/theme/useTheme';
import type { FieldCellProps } from './FieldCellProps';
import { CellFrame } from './parts/CellFrame';
import { CompletedLateIcon } from './parts/drawings';
import { DueDaysSign } from './parts/DueDaysSign';
import { useDueDate } from './parts/useDueDate';

const useStyles = makeStyles(({ colors }) => ({
  row: { flexDirection: 'row', alignItems: 'center' },
  sign: { height: 20, flexShrink: 0, justifyContent: 'center' },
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
  const { colors } = useTheme().currentTheme;
  const { hasDueDate, getOverdueDays, getFormattedDate, getDueText, isComplete } = useDueDate(
    fieldValue,
    slug,
    recordId,
    params,
    application,
  );
  if (!hasDueDate(fieldValue)) return <CellFrame {...views} isEmpty />;

  const days = getOverdueDays(fieldValue, false);
  const isOverdue = days < 0;
  return (
    <CellFrame {...views} isEmpty={false}>
      <View style={styles.row}>
        <View testID={isComplete ? 'complete-status-container' : undefined} style={styles.sign}>
          {isComplete ? (
            isOverdue ? (
              <CompletedLateIcon fill={colors.icon.warning} />
            ) : (
              <CircleCheckmarkIcon size={20} fill={Colors.dGreen} />
            )
          ) : (
            <DueDaysSign days={days} size={20} />
          )}
        </View>
        <View style={styles.texts}>
          <SmallFont
            testID="duedate-formatted-date"
            numberOfLines={1}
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
