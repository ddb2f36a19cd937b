/*
 * Lets the member choose when a status ends, from fixed intervals or with a date picker.
 * ClearAfterModal is just the sheet, while Chooser holds the state and the rows. A pick goes to
 * the caller at once as a complete new status, with no step to confirm it, and comes back as the
 * userStatus property. Fixed intervals get their end from onSelectTime, custom ones from the
 * picker.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { dateFormat, getTimePattern, isTwelveHours } from '@/fields/dates/getDateFormat';
import {
  getDateWithoutTime,
  getTime,
  todayAtTimeZone,
  utcStringIntoZonedDate,
} from '@/fields/dates/timeZone';
import { useTranslation } from '@/i18n/useTranslation';
import { ClearAfterInterval, type UserStatus } from '@/model/people/UserStatus';
import { useStores } from '@/stores/useStores';
import { HeaderDivider } from '@/ui/lists/dividers';
import { customTimeFormat, timeInterval } from '@/ui/members/userStatuses';
import { DateRangePicker } from '@/ui/pickers/DateRangePicker';
import { ChoiceRow } from '@/ui/sheets/ChoiceRow';
import { ChoiceSheet } from '@/ui/sheets/ChoiceSheet';
import { useTheme } from '@/ui/theme/useTheme';
import { onSelectTime } from './onSelectTime';
import { getStatusEnd } from './readStatus';

/**
 * The same time zone is used to read the present end and to work out a new one, so the two agree.
 */
type ChooserProps = {
  userStatus: UserStatus;
  onSelectedTime: (status: UserStatus) => void;
  timeZone?: string;
};

type Props = ChooserProps & { open: boolean; onClose: () => void };

/** Chooses when a status ends. */
export function ClearAfterModal({ open, onClose, ...chooser }: Props) {
  const { t } = useTranslation();
  const { link } = useTheme().currentTheme.accents;
  return (
    <ChoiceSheet
      isVisible={open}
      onClose={onClose}
      title={t('user-profile.account-info.status.clear-after')}
      headerColor={link}
      header={{ leftComponent: 'back' }}
    >
      <Chooser {...chooser} />
    </ChoiceSheet>
  );
}

/** "Tomorrow" is only the end of a predefined status. */
const offeredIntervals = timeInterval.filter(
  ({ value }) => value !== ClearAfterInterval.custom && value !== ClearAfterInterval.tomorrow,
);

/**
 * Has to be an observer, because it reads the chosen locale from a MobX store and the end is
 * written in that locale's time pattern.
 */
const Chooser = observer(function Chooser({ userStatus, onSelectedTime, timeZone }: ChooserProps) {
  const { t } = useTranslation();
  const { link } = useTheme().currentTheme.accents;
  const { selectedLocale } = useStores().userPreferencesStore;
  const { custom } = ClearAfterInterval;
  // Kept apart from the status, because pressing "Custom" just opens the picker: the status keeps
  // its old interval until a date is picked. The status sets the starting value only.
  const [isCustom, setIsCustom] = useState(userStatus.selected_interval === custom);
  // Worked out once on mount, so the earliest day does not move while the picker is open.
  const [firstDay] = useState(() => getDateWithoutTime(todayAtTimeZone()));
  // Stands in for the end of a status that has none. Being fixed, it keeps the picker's value from
  // shifting on each render.
  const [openedAt] = useState(() => Date.now());
  // Only null or undefined falls back to the opening time. An invalid date would make toISOString
  // throw and the sheet fail to render.
  const end = new Date(getStatusEnd(userStatus, timeZone) ?? openedAt).toISOString();
  // The day and the time are formatted separately and joined with a comma, the time with 12 or 24
  // hours as the locale has it.
  const endText = [customTimeFormat, getTimePattern(isTwelveHours(selectedLocale))]
    .map((pattern) => dateFormat(utcStringIntoZonedDate(end), pattern))
    .join(', ');

  // Copies the rest of the status, since the caller replaces its whole draft with this object and
  // would otherwise lose the text and the emoji.
  const select = (selected_interval: ClearAfterInterval, date: string) =>
    onSelectedTime({ ...userStatus, selected_interval, clear_after: { date, include_time: true } });

  return (
    <>
      {offeredIntervals.map(({ value, label }) => (
        <ChoiceRow
          key={value}
          title={label}
          isSelected={!isCustom && value === userStatus.selected_interval}
          color={link}
          onPress={() => {
            setIsCustom(false);
            // The end is worked out at the press and not on render, so it does not count from when
            // the sheet was opened.
            select(value, onSelectTime(value, timeZone));
          }}
        />
      ))}
      <HeaderDivider />
      <ChoiceRow
        title={t('user-profile.account-info.status.time-interval.custom')}
        subtitle={isCustom ? endText : undefined}
        isSelected={isCustom}
        color={link}
        onPress={() => setIsCustom(true)}
      />
      {isCustom ? (
        <DateRangePicker
          dateFieldValue={{ date: end, include_time: true }}
          minDate={firstDay}
          shouldDisabledTimeChange
          primaryColor={link}
          onChange={({ date }) => {
            // A status that has already ended would be gone at once.
            const isPast = !date || getTime(date) <= Date.now();
            // A cleared date is treated like a past one, and so is the present moment itself. At
            // 14:30, a pick of 14:00 today is replaced by the end from onSelectTime, while 15:00
            // is kept.
            select(custom, isPast ? onSelectTime(custom, timeZone) : date);
          }}
        />
      ) : null}
    </>
  );
});
