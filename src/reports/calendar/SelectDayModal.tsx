/*
 * Shows a sheet with a date picker, keeps the chosen day as a draft and hands it to the caller
 * when the member confirms. The draft lives in `picked`, where undefined stands for today: the
 * picker then gets `today`, and confirming gives the current moment. Choosing a day or tapping the
 * button for today reaches nothing outside the sheet until that confirmation.
 */
import { useRef, useState } from 'react';
import { ScrollView } from 'react-native';
import { formatInProfileTimeZone } from '@/fields/dates/formatInProfileTimeZone';
import { asWallClock, todayAtTimeZone, zonedStringIntoUTCDate } from '@/fields/dates/timeZone';
import { useToday } from '@/fields/dates/useToday';
import { useTranslation } from '@/i18n/useTranslation';
import { Touchable } from '@/ui/buttons/Touchable';
import { HeaderDivider } from '@/ui/lists/dividers';
import { KavroDatePicker } from '@/ui/pickers/KavroDatePicker';
import type { MonthCalendarHandle } from '@/ui/pickers/MonthCalendar';
import { getDayData } from '@/ui/pickers/monthDays';
import { FormSheetModal } from '@/ui/sheets/FormSheetModal';
import { ModalHeader } from '@/ui/sheets/ModalHeader';
import { makeStyles } from '@/ui/theme/makeStyles';
import { solutionTextColor } from '@/ui/theme/readableColor';
import { MediumBoldFont } from '@/ui/theme/typography';
import { useTheme } from '@/ui/theme/useTheme';

interface Props {
  isVisible: boolean;
  color: string;
  /** Receives the moment at which the day begins for the member, or the current one for today. */
  onDateSelect: (date: Date) => void;
  onClose: () => void;
}

const useStyles = makeStyles(() => ({
  today: { alignItems: 'center', padding: 16 },
}));

/** The sheet that selects the day to which the calendar moves. */
export function SelectDayModal({ isVisible, color, onDateSelect, onClose }: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { currentTheme } = useTheme();
  const calendar = useRef<MonthCalendarHandle>(null);
  const today = useToday();
  /** Undefined for today, also after the calendar has stayed open overnight. */
  const [picked, setPicked] = useState<Date>();
  return (
    <FormSheetModal testID="select-day" isVisible={isVisible} onClose={onClose}>
      <ModalHeader
        title={t('solutions.calendar-view.select-day.title')}
        rightComponent="done"
        onCancel={onClose}
        onClose={() => {
          // The fallback is read at the tap, so it is the right day even if midnight has passed
          // while the sheet was open. A picked day arrives as its first moment in the member's
          // zone: 12 June in Tokyo is 15:00 UTC on 11 June.
          onDateSelect(picked ?? new Date());
          onClose();
          // Without this reset the last choice would still be there at the next opening for as
          // long as the component stays mounted.
          setPicked(undefined);
        }}
      />
      <HeaderDivider />
      <ScrollView contentContainerStyle={{ paddingBottom: 24 }}>
        <KavroDatePicker
          onCalendarRef={calendar}
          currentDate={picked ? formatInProfileTimeZone(picked, 'yyyy-MM-dd') : today}
          solutionColor={color}
          onDateSelect={({ timestamp }) => setPicked(zonedStringIntoUTCDate(asWallClock(timestamp)))}
        />
        <HeaderDivider />
        <Touchable
          testID="select-today"
          onPress={() => {
            // The member may have paged to another month, so the calendar is moved through its
            // handle. Clearing `picked` changes just the date that the picker receives.
            calendar.current?.updateMonth(getDayData(todayAtTimeZone().getTime()));
            setPicked(undefined);
          }}
          style={styles.today}
        >
          <MediumBoldFont style={{ color: solutionTextColor(color, currentTheme) }}>
            {t('solutions.calendar-view.select-day.select-today')}
          </MediumBoldFont>
        </Touchable>
      </ScrollView>
    </FormSheetModal>
  );
}
