/*
 * Picks the default of a date field from four kinds of choice. One text, the selection, holds them
 * all: empty for no date, 'now' for today, the NOW_PLUS prefix with a number for a counted day,
 * and a day such as 2024-03-05 for a fixed one. The rows, the number input and the calendar take
 * their state from that text, while two more states remember the last count and the last day.
 * Nothing reaches the form until finish passes the selection on.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { View } from 'react-native';
import { formatInProfileTimeZone } from '@/fields/dates/formatInProfileTimeZone';
import { getDateFormat } from '@/fields/dates/getDateFormat';
import { useTranslation } from '@/i18n/useTranslation';
import { KeyboardScrollView } from '@/platform/KeyboardScrollView';
import { useStores } from '@/stores/useStores';
import { NumberInput } from '@/ui/inputs/NumberInput';
import { NO_NUMBER } from '@/ui/inputs/useNumberText';
import { HeaderDivider } from '@/ui/lists/dividers';
import { KavroDatePicker } from '@/ui/pickers/KavroDatePicker';
import { ChoiceRow } from '@/ui/sheets/ChoiceRow';
import { FormSheetModal } from '@/ui/sheets/FormSheetModal';
import { ModalHeader } from '@/ui/sheets/ModalHeader';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont } from '@/ui/theme/typography';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { NOW_PLUS } from './getDefaultValueTitle';

const TEXTS = 'field-types.date.defaults';
const MAX_DAYS = 999;
/**
 * Tests the start of the text alone, so a day followed by a time counts too. It looks at the
 * shape, not at whether the day exists.
 */
const FIXED_DAY = /^\d+-\d+-\d+/;

type Props = {
  isVisible: boolean;
  onClose: () => void;
  value: string;
  /**
   * Null means no default date; inside the component an empty text stands for it.
   */
  onDefaultDateSet: (value: string | null) => void;
};

const useStyles = makeStyles(({ colors }) => ({
  days: { paddingHorizontal: 16, paddingBottom: 12 },
  title: { flex: 1, color: colors.texts.inputText },
  inactive: { color: colors.texts.gray },
}));

/** Offers no date, today, a number of days from today, and a fixed day. */
export const DefaultDatePicker = observer(function DefaultDatePicker({
  isVisible,
  onClose,
  value,
  onDefaultDateSet,
}: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { selectedLocale } = useStores().userPreferencesStore;
  const { adaptiveSolutionColor: color, solutionTextColor } = useAdaptiveSolutionColor();
  // Here and not in the sheet's content, so that closing the sheet keeps what was chosen.
  const [selection, setSelection] = useState(value);
  // Remembers the count while another row is selected, so coming back to the counted row restores
  // it. It starts with 0 days if the stored value is not a counted one.
  const [daysFromNow, setDaysFromNow] = useState(value.startsWith(NOW_PLUS) ? value : `${NOW_PLUS}0`);
  const [pickedDay, setPickedDay] = useState(FIXED_DAY.test(value) ? value : '');
  const isCounted = selection.startsWith(NOW_PLUS);
  const isFixed = FIXED_DAY.test(selection);

  const countDays = (digits: string) => {
    // Typing 1200 gives 999 days, and an emptied text gives 0, since Number turns an empty text
    // into 0. A text that is no number becomes NaN, which Math.min passes on.
    const changed = `${NOW_PLUS}${Math.min(Number(digits), MAX_DAYS)}`;
    setDaysFromNow(changed);
    setSelection(changed);
  };
  // Sets both states together, so that the fixed row can come back to this day after another
  // choice. Until a day is known, a press on that row takes today's date in the profile's time
  // zone.
  const pickDay = (day: string) => {
    setPickedDay(day);
    setSelection(day);
  };
  const finish = () => {
    // The input says that its text is no number.
    if (selection === `${NOW_PLUS}${NO_NUMBER}`) return;
    // The empty selection leaves as null; the other choices go out as the text they are.
    onDefaultDateSet(selection || null);
    onClose();
  };
  return (
    <FormSheetModal testID="default-date-picker" isVisible={isVisible} onClose={onClose}>
      <ModalHeader
        hasTopBar
        title={t(`${TEXTS}.label`)}
        leftComponent="title"
        rightComponent="done"
        rightComponentAction={finish}
      />
      <HeaderDivider />
      <KeyboardScrollView
        role="radiogroup"
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={{ paddingVertical: 8 }}
      >
        <ChoiceRow
          color={color}
          title={t(`${TEXTS}.placeholder`)}
          isSelected={!selection}
          onPress={() => setSelection('')}
        />
        <ChoiceRow
          color={color}
          title={t(`${TEXTS}.picker.today`)}
          isSelected={selection === 'now'}
          onPress={() => setSelection('now')}
        />
        <ChoiceRow
          color={color}
          title={t(`${TEXTS}.picker.today-plus-title`)}
          isSelected={isCounted}
          onPress={() => setSelection(daysFromNow)}
        />
        {isCounted ? (
          <View style={styles.days}>
            <NumberInput
              isCounterButtons
              hasUnderline
              accessibilityLabel={t(`${TEXTS}.picker.today-plus-title`)}
              placeholder={t('field-types.text.settings.limit-placeholder')}
              value={selection.slice(NOW_PLUS.length)}
              onChangeText={countDays}
            />
          </View>
        ) : null}
        <ChoiceRow
          color={color}
          title={t(`${TEXTS}.picker.specific-date`)}
          isSelected={isFixed}
          onPress={() => pickDay(pickedDay || formatInProfileTimeZone(undefined, 'yyyy-MM-dd'))}
        >
          <MediumFont style={styles.title}>{t(`${TEXTS}.picker.specific-date`)}</MediumFont>
          <MediumFont style={isFixed ? { color: solutionTextColor } : styles.inactive}>
            {getDateFormat(pickedDay, 'MMM d, yyyy', selectedLocale)}
          </MediumFont>
        </ChoiceRow>
        {isFixed ? (
          <KavroDatePicker
            currentDate={selection}
            solutionColor={color}
            onDateSelect={({ dateString }) => pickDay(dateString)}
          />
        ) : null}
      </KeyboardScrollView>
    </FormSheetModal>
  );
});
