/*
 * Shows one date as text in the user's date locale. The raw value is read into a date value first,
 * and both the decision about the year and the formatting work on that result. In the error state
 * the same cell is drawn with the error text below it.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { isIncludeYear } from '@/fields/dates/dateRanges';
import { readDateValue } from '@/fields/dates/dateValues';
import { getFormattedDate } from '@/fields/dates/getDateFormat';
import { makeStyles } from '@/ui/theme/makeStyles';
import { SmallFont } from '@/ui/theme/typography';
import type { FieldCellProps } from './FieldCellProps';
import { CellFrame } from './parts/CellFrame';
import { ErrorText } from './parts/ErrorText';
import { useDateLocale } from './parts/useDateLocale';

const useStyles = makeStyles(() => ({
  text: { fontWeight: '400' },
  editing: { fontSize: 16 },
}));

export const DateField = observer(function DateField({
  fieldValue,
  params,
  isEditing = false,
  isError = false,
  errorText,
  ...views
}: FieldCellProps) {
  const styles = useStyles();
  const locale = useDateLocale();
  const dateValue = readDateValue(fieldValue);
  // A null display format is turned into undefined, so the formatter sees one kind of "not set".
  // An empty result makes the frame empty, whatever the raw value was.
  const text = getFormattedDate({
    dateValue,
    displayFormat: params?.display_format ?? undefined,
    locale,
    isIncludeYear: isIncludeYear(dateValue),
  });
  const date = (
    <CellFrame {...views} isEmpty={!text}>
      <SmallFont testID="date-field" numberOfLines={1} style={[styles.text, isEditing && styles.editing]}>
        {text}
      </SmallFont>
    </CellFrame>
  );
  // The frame is built before this check, so the valid and the invalid state share the same date
  // element.
  if (!isError) return date;
  return (
    <View>
      {date}
      <ErrorText>{errorText}</ErrorText>
    </View>
  );
});
