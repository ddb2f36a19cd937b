import { observer } from 'mobx-react-lite';
import { isTwelveHours } from '@/fields/dates/getDateFormat';
import { getFormattedTime } from '@/fields/dates/timeOfDay';
import { plainText } from '@/fields/readValue';
import { makeStyles } from '@/ui/theme/makeStyles';
import { SmallFont } from '@/ui/theme/typography';
import type { FieldCellProps } from './FieldCellProps';
import { CellFrame } from './parts/CellFrame';
import { useDateLocale } from './parts/useDateLocale';

const useStyles = makeStyles(({ colors }) => ({ time: { color: colors.texts.title } }));

export const TimeField = observer(function TimeField({ fieldValue, ...views }: FieldCellProps) {
  const styles = useStyles();
  const time = getFormattedTime(plainText(fieldValue), isTwelveHours(useDateLocale()));
  return (
    <CellFrame {...views} isEmpty={!time}>
      <SmallFont testID="time-field-input" numberOfLines={1} style={styles.time}>
        {time}
      </SmallFont>
    </CellFrame>
  );
});
