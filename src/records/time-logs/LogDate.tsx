import { observer } from 'mobx-react-lite';
import { Pressable, ScrollView } from 'react-native';
import { DateDisplayFormat } from '@/fields/dates/dateDisplayFormats';
import { getDateFormat } from '@/fields/dates/getDateFormat';
import { resetTime, utcStringIntoZonedDate } from '@/fields/dates/timeZone';
import { useTranslation } from '@/i18n/useTranslation';
import { useStores } from '@/stores/useStores';
import { useDraft } from '@/ui/hooks/useDraft';
import { useKeptState } from '@/ui/hooks/useKeptState';
import { HeaderDivider } from '@/ui/lists/dividers';
import { ModalBody } from '@/ui/pickers/ModalBody';
import { getDateWithZonedTime } from '@/ui/pickers/pickerDates';
import { ModalHeader } from '@/ui/sheets/ModalHeader';
import { ModalWrapper } from '@/ui/sheets/ModalWrapper';
import { MediumFont } from '@/ui/theme/typography';
import { LogField } from './LogField';
import { useTimeTrackingEdit } from './useTimeTrackingEdit';

/** The date of the log. */
export const LogDate = observer(function LogDate() {
  const { t } = useTranslation();
  const { selectedLocale } = useStores().userPreferencesStore;
  const { timeLog, changeTimeLog } = useTimeTrackingEdit();
  const [isOpen, setIsOpen] = useKeptState('is choosing the day of the log', () => false);
  const day = utcStringIntoZonedDate(timeLog.date_time);
  return (
    <>
      <Pressable accessibilityRole="button" onPress={() => setIsOpen(true)}>
        <LogField title={t('field-types.time-tracking.edit-modal.add-time-modal.date')} isFocused={isOpen}>
          <MediumFont style={{ fontWeight: '400' }}>
            {getDateFormat(day, DateDisplayFormat.compact, selectedLocale)}
          </MediumFont>
        </LogField>
      </Pressable>
      <ModalWrapper
        isVisible={isOpen}
        isSafeTopInset
        isDefaultPaddings={false}
        onClose={() => setIsOpen(false)}
      >
        <DayChoice
          day={resetTime(day.toISOString())}
          onDone={(chosen) => {
            if (chosen) changeTimeLog({ date_time: getDateWithZonedTime(chosen) });
            setIsOpen(false);
          }}
        />
      </ModalWrapper>
    </>
  );
});

/** Returns undefined when the day is unchanged. */
function DayChoice({ day, onDone }: { day: string; onDone: (day?: string) => void }) {
  const { t } = useTranslation();
  const [chosen, setChosen] = useDraft('day of the log', () => day);
  return (
    <>
      <ModalHeader
        hasTopBar
        title={t('field-types.time-tracking.edit-modal.add-time-modal.date')}
        leftComponent="title"
        rightComponent="done"
        rightComponentAction={() => onDone(chosen === day ? undefined : chosen)}
      />
      <HeaderDivider />
      <ScrollView contentContainerStyle={{ paddingBottom: 24 }}>
        <ModalBody
          value={{ date: chosen, include_time: false }}
          onChange={({ date }) => setChosen(date ?? day)}
          shouldAddTime={false}
          is12hFormat={false}
        />
      </ScrollView>
    </>
  );
}
