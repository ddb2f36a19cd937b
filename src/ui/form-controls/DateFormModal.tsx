/*
 * Holds a date as draft text while the sheet is open and puts it into the form only on Save, so
 * cancelling leaves the form as it was. The draft starts from the form's value, is parsed to place
 * the picker, and is replaced by the picker's choice.
 */
import { observer } from 'mobx-react-lite';
import { useFormContext } from 'react-hook-form';
import { ScrollView } from 'react-native';
import { getUserData } from '@/fields/dates/profileDates';
import { getDateWithoutTime, resetTime, todayAtTimeZone } from '@/fields/dates/timeZone';
import { useDraft } from '../hooks/useDraft';
import { HeaderDivider } from '../lists/dividers';
import { ModalBody } from '../pickers/ModalBody';
import { ModalHeader } from '../sheets/ModalHeader';
import { ModalWrapper } from '../sheets/ModalWrapper';
import { useTheme } from '../theme/useTheme';
import type { FormControlParams } from './FormControlItem';

type ContentProps = { name: string; label?: string; params?: FormControlParams; onClose: () => void };

/** Edits a date of a form; Save writes it to the form. */
export function DateFormModal({ isVisible, ...content }: ContentProps & { isVisible: boolean }) {
  return (
    <ModalWrapper
      testId="date-form-modal"
      isVisible={isVisible}
      onClose={content.onClose}
      isDefaultPaddings={false}
      isSafeTopInset
    >
      <DateFormSheet {...content} />
    </ModalWrapper>
  );
}

/** Remounted each time it opens, so that it starts from the form's value. */
const DateFormSheet = observer(function DateFormSheet({ name, label = '', params, onClose }: ContentProps) {
  const { colors } = useTheme().currentTheme;
  const { getValues, setValue } = useFormContext();
  // A cleared full date is null in the form, so it is turned into an empty string before it is
  // parsed.
  const [text, setText] = useDraft<string>(name, () => getValues(name) ?? '');
  const day = getUserData(text, params?.shortDate);
  // An invalid Date has NaN as its time. This test must come before toISOString below, which
  // throws a RangeError on such a date.
  const isReadable = text !== '' && !Number.isNaN(day.getTime());

  // Save writes the text, not the parsed day: with an empty draft the picker stands on today, yet
  // the draft stays empty until onChange runs. setValue marks a field as changed only when
  // shouldDirty is set.
  return (
    <>
      <ModalHeader
        title={label}
        rightComponent="save"
        headerColor={colors.texts.link}
        onCancel={onClose}
        rightComponentAction={() => setValue(name, text, { shouldDirty: true })}
        onClose={onClose}
      />
      <HeaderDivider />
      <ScrollView>
        <ModalBody
          value={{
            date: resetTime((isReadable ? day : todayAtTimeZone()).toISOString()),
            include_time: false,
          }}
          onChange={({ date }) => setText(getDateWithoutTime(date))}
          shouldAddTime={false}
          is12hFormat={false}
        />
      </ScrollView>
    </>
  );
});
