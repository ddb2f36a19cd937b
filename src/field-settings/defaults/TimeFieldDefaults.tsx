/*
 * Edits a default time of day. The stored value is read as text once, and that text feeds both the
 * dropdown, which writes it in the twelve-hour form or not depending on the selected locale, and
 * the time picker. A picked time is stored only if it is another minute of the day.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { isTwelveHours } from '@/fields/dates/getDateFormat';
import { getFormattedTime, getMinutesOfDay } from '@/fields/dates/timeOfDay';
import { plainText } from '@/fields/readValue';
import { useTranslation } from '@/i18n/useTranslation';
import { useStores } from '@/stores/useStores';
import { Dropdown } from '@/ui/inputs/Dropdown';
import { TimePickerDataProvider } from '@/ui/pickers/TimePickerDataProvider';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont } from '@/ui/theme/typography';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { DefaultEditor } from './DefaultEditor';
import { useDefaultValue } from './useDefaultValue';

const useStyles = makeStyles(({ colors }) => ({ empty: { color: colors.texts.labelGray } }));

export const TimeFieldDefaults = observer(function TimeFieldDefaults() {
  const styles = useStyles();
  const { t } = useTranslation();
  const { selectedLocale } = useStores().userPreferencesStore;
  const { adaptiveSolutionColor } = useAdaptiveSolutionColor();
  // Null stands for no default. A picked time is compared by minutes before it is stored: if the
  // old and new texts both read as minute 545, nothing is written. `Object.is` also takes two NaN
  // results as equal, which `!==` would not.
  const [value, setValue] = useDefaultValue<string | null>(null);
  const [isOpen, setIsOpen] = useState(false);
  // When this is empty, the dropdown has the grey style. The pattern HH:MM appears whenever
  // formatting gives no text.
  const time = plainText(value);
  return (
    <DefaultEditor label={t('field-types.time.defaults.label')}>
      <Dropdown testID="input-wrapper" arrowColor={adaptiveSolutionColor} onPress={() => setIsOpen(true)}>
        <MediumFont style={!time && styles.empty}>
          {getFormattedTime(time, isTwelveHours(selectedLocale)) || 'HH:MM'}
        </MediumFont>
      </Dropdown>
      <TimePickerDataProvider
        isVisible={isOpen}
        handleClose={() => setIsOpen(false)}
        value={time}
        onChange={(chosen) => {
          // The same time may be written in another way.
          if (!Object.is(getMinutesOfDay(chosen), getMinutesOfDay(time))) setValue(chosen);
        }}
        activeColor={adaptiveSolutionColor}
      />
    </DefaultEditor>
  );
});
