/*
 * Lets a member pick one day or a range of days for a date condition. The row shows the stored
 * days as text and opens a modal, which edits a draft of them. Only its "done" action sends the
 * draft back through onChange, as a single text or as an object with a lower and an upper day.
 * Both forms are read back into the same start and end, so the rest of the code handles one shape.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { ScrollView } from 'react-native';
import { DateDisplayFormat } from '@/fields/dates/dateDisplayFormats';
import { getFormattedDate } from '@/fields/dates/getDateFormat';
import { getDateWithoutTime, todayAtTimeZone } from '@/fields/dates/timeZone';
import { plainText, textMember } from '@/fields/readValue';
import { useTranslation } from '@/i18n/useTranslation';
import type { DateConditionValue } from '@/model/reports/filterTree';
import { useStores } from '@/stores/useStores';
import { Touchable } from '@/ui/buttons/Touchable';
import { useDraft } from '@/ui/hooks/useDraft';
import { HeaderDivider, ThinDivider } from '@/ui/lists/dividers';
import { KavroDatePicker } from '@/ui/pickers/KavroDatePicker';
import { ModalHeader } from '@/ui/sheets/ModalHeader';
import { ModalWrapper } from '@/ui/sheets/ModalWrapper';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont } from '@/ui/theme/typography';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { filterMap } from '@/utils/lists';
import { ValueRow } from './ValueRow';

type Value = DateConditionValue['date_mode_value'];

type Props = {
  isRange: boolean;
  value: Value;
  onChange: (value: Value) => void;
};

/** Days are "yyyy-MM-dd" texts throughout: they have no time zone. */
interface Days {
  /**
   * Year first and fixed width make the order of the texts the order of the days, so they can be
   * compared with < and >: "2024-02-10" is greater than "2024-01-31".
   */
  start: string;
  end: string;
}

const texts = 'field-types.date-range.defaults.default-modal-picker';

const useStyles = makeStyles(({ colors }) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 48,
    paddingHorizontal: 16,
    gap: 12,
  },
  title: { color: colors.texts.regular },
  empty: { color: colors.texts.disabledText },
}));

/**
 * A single day fills both ends, a range gives each end separately, and an end that is not stored
 * stays undefined.
 */
function getDays(value: Value): Partial<Days> {
  // Other clients store them with a time, with which no day would be the same.
  const toDay = (text: string) => text.slice(0, 'yyyy-MM-dd'.length) || undefined;
  // The first ten characters are kept: "2024-03-05T10:00:00Z" becomes "2024-03-05". An empty text
  // becomes undefined, not "", because the ?? below falls back to the bounds only for a missing
  // value.
  const exact = toDay(plainText(value));
  return {
    start: exact ?? toDay(textMember(value, 'lower')),
    end: exact ?? toDay(textMember(value, 'upper')),
  };
}

/** Writes a day as the member does. */
function useDayText() {
  const { selectedLocale } = useStores().userPreferencesStore;
  return (day: string) =>
    getFormattedDate({
      dateValue: { date: day, include_time: false },
      displayFormat: DateDisplayFormat.standard,
      locale: selectedLocale,
      isIncludeYear: true,
    });
}

/** The exact day or range of a date condition. */
export const Calendar = observer(function Calendar({ isRange, value, onChange }: Props) {
  const { t } = useTranslation();
  const getDayText = useDayText();
  const [isOpen, setIsOpen] = useState(false);
  const today = getDateWithoutTime(todayAtTimeZone());
  const { start, end } = getDays(value);
  // A single day that is not chosen yet filters by today, an incomplete range does not filter.
  const shown = isRange ? [...new Set([start, end])] : [start ?? today];
  // The Set above merges equal ends, so a range of one day is written once and not as "day - day".
  // The modal, unlike the row, gets no gaps: a missing start becomes today, and a missing end
  // becomes the start, or else today. Pressing "done" without a change therefore stores these
  // days.
  return (
    <>
      <ValueRow
        testID="calendar-modal-button"
        placeholder={t(`${texts}.start-date-placeholder`)}
        onPress={() => setIsOpen(true)}
      >
        {filterMap(shown, (day) => day && getDayText(day)).join(' - ')}
      </ValueRow>
      <ModalWrapper
        isVisible={isOpen}
        isSafeTopInset
        isDefaultPaddings={false}
        onClose={() => setIsOpen(false)}
      >
        <CalendarModal
          isRange={isRange}
          days={{ start: start ?? today, end: end ?? start ?? today }}
          onDone={(days) =>
            onChange(isRange ? { bounds: '[]', lower: days.start, upper: days.end } : days.start)
          }
          onClose={() => setIsOpen(false)}
        />
      </ModalWrapper>
    </>
  );
});

type ModalProps = { isRange: boolean; days: Days; onDone: (days: Days) => void; onClose: () => void };

function CalendarModal({ isRange, days, onDone, onClose }: ModalProps) {
  const { t } = useTranslation();
  // Changes stay in this draft until "done", so cancelling leaves the condition as it was.
  const [{ start, end }, setDays] = useDraft('days', () => days);
  // The two pickers open and close independently; the start is open first because a single day has
  // no other picker.
  const [isStartOpen, setIsStartOpen] = useState(true);
  const [isEndOpen, setIsEndOpen] = useState(false);
  // The start may not pass the end. Moving the start to "2024-03-20" when the end is "2024-03-10"
  // moves the end to the 20th as well. An end before the start is ignored and the old end stays,
  // in addition to the minDate of its picker. For a single day the end is still kept up to date,
  // but Calendar stores only the start.
  return (
    <>
      <ModalHeader
        hasTopBar
        title={t('date-type.exact-range')}
        onCancel={onClose}
        rightComponent="done"
        rightComponentAction={() => onDone({ start, end })}
        onClose={onClose}
      />
      <HeaderDivider />
      <ScrollView>
        <DayPicker
          title={t(`${texts}.start-date-label`)}
          day={start}
          isOpen={isStartOpen}
          onToggle={() => setIsStartOpen(!isStartOpen)}
          onChange={(day) => setDays({ start: day, end: day > end ? day : end })}
        />
        {isRange ? (
          <>
            <ThinDivider />
            <DayPicker
              title={t(`${texts}.end-date-label`)}
              day={end}
              minDate={start}
              isOpen={isEndOpen}
              onToggle={() => setIsEndOpen(!isEndOpen)}
              onChange={(day) => setDays({ start, end: day < start ? end : day })}
            />
          </>
        ) : null}
      </ScrollView>
    </>
  );
}

type DayPickerProps = {
  title: string;
  day: string;
  /**
   * Set only for the end of a range, to the chosen start.
   */
  minDate?: string;
  isOpen: boolean;
  onToggle: () => void;
  onChange: (day: string) => void;
};

const DayPicker = observer(function DayPicker({
  title,
  day,
  minDate,
  isOpen,
  onToggle,
  onChange,
}: DayPickerProps) {
  const styles = useStyles();
  const getDayText = useDayText();
  const { adaptiveSolutionColor, solutionTextColor } = useAdaptiveSolutionColor();
  // The header row stays visible and shows the chosen day; the picker exists only while it is
  // open.
  return (
    <>
      <Touchable aria-expanded={isOpen} onPress={onToggle} style={styles.row}>
        <MediumFont style={styles.title}>{title}</MediumFont>
        <MediumFont style={{ color: solutionTextColor }}>{getDayText(day)}</MediumFont>
      </Touchable>
      {isOpen ? (
        <KavroDatePicker
          solutionColor={adaptiveSolutionColor}
          currentDate={day}
          minDate={minDate}
          onDateSelect={({ dateString }) => onChange(dateString)}
        />
      ) : null}
    </>
  );
});
