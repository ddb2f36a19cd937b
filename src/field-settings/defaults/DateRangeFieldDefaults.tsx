/*
 * Shows the default date range of a field in a dropdown and edits it in a modal. The stored value,
 * or null, is made into a range with both ends, which serves the title, the pill view and the
 * modal alike. The modal works on its own draft, so the form changes only on save, and then only
 * if the result differs from the range it was given.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { PillDateFormatView } from '@/cells/parts/PillDateFormatView';
import { DateDisplayFormatWithPill as DateDisplayFormat } from '@/fields/dates/dateDisplayFormats';
import { formatSubmitData, initialDateRange, Range } from '@/fields/dates/dateRangeEditing';
import { getDateRangeTitle } from '@/fields/dates/dateRanges';
import type { DateRangeValue } from '@/fields/dates/DateValue';
import { useTranslation } from '@/i18n/useTranslation';
import { useStores } from '@/stores/useStores';
import { Dropdown } from '@/ui/inputs/Dropdown';
import { HeaderDivider } from '@/ui/lists/dividers';
import { RangeEditor } from '@/ui/pickers/RangeEditor';
import { FormSheetModal } from '@/ui/sheets/FormSheetModal';
import { ModalHeader } from '@/ui/sheets/ModalHeader';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont } from '@/ui/theme/typography';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { isEqual } from '@/utils/lists';
import { DefaultEditor } from './DefaultEditor';
import { useCurrentSettings, useDefaultValue } from './useDefaultValue';

const TEXTS = 'field-types.date-range.defaults';

const useStyles = makeStyles(({ colors }) => ({ empty: { color: colors.texts.labelGray } }));

export const DateRangeFieldDefaults = observer(function DateRangeFieldDefaults() {
  const styles = useStyles();
  const { t } = useTranslation();
  const { selectedLocale } = useStores().userPreferencesStore;
  const { adaptiveSolutionColor } = useAdaptiveSolutionColor();
  const { display_format: format } = useCurrentSettings();
  const [value, setValue] = useDefaultValue<DateRangeValue | null>(null);
  const [isOpen, setIsOpen] = useState(false);
  // Null is turned into a range too, so the lines below can read both ends without a null test; an
  // end that is not set has no date.
  const range = initialDateRange(value);
  const isPill = format === DateDisplayFormat.pill;
  // The pill view needs a text as well and gets the one of the standard format; other formats are
  // passed on as they are.
  const title = getDateRangeTitle(range, selectedLocale, isPill ? DateDisplayFormat.standard : format);

  const renderValue = () => {
    // One missing end is enough for the placeholder: a range with a start but no end is not shown
    // in part.
    if (!range.from_date.date || !range.to_date.date) {
      return (
        <MediumFont testID="default-date-placeholder" style={styles.empty}>
          {t(`${TEXTS}.placeholder`)}
        </MediumFont>
      );
    }
    if (!isPill) return <MediumFont testID="default-date-label">{title}</MediumFont>;
    return (
      <PillDateFormatView
        value={title}
        dateFrom={range.from_date}
        dateTo={range.to_date}
        mainColor={adaptiveSolutionColor}
      />
    );
  };
  return (
    <DefaultEditor label={t(`${TEXTS}.label`)}>
      <Dropdown
        testID="default-date-range-dropdown"
        arrowColor={adaptiveSolutionColor}
        onPress={() => setIsOpen(true)}
      >
        {renderValue()}
      </Dropdown>
      <DefaultDateRangeModal
        isVisible={isOpen}
        onClose={() => setIsOpen(false)}
        value={range}
        onDefaultDateSet={setValue}
      />
    </DefaultEditor>
  );
});

type ModalProps = {
  isVisible: boolean;
  onClose: () => void;
  value: DateRangeValue;
  onDefaultDateSet: (range: DateRangeValue) => void;
};

function DefaultDateRangeModal({ isVisible, onClose, value, onDefaultDateSet }: ModalProps) {
  const { t } = useTranslation();
  // Here and not in the sheet's content, so that closing the sheet keeps what was chosen.
  const [focus, setFocus] = useState<Range>(Range.start);
  // Takes the value on the first render only; from then on edits go to this draft and not to the
  // form.
  const [range, setRange] = useState(value);
  const save = () => {
    // The comparison uses this result and not the raw draft, because this is what would be stored.
    const complete = formatSubmitData(range);
    // An equal range is not written, so saving without a change does not set the form's value. The
    // modal closes in both cases.
    if (!isEqual(complete, value)) onDefaultDateSet(complete);
    onClose();
  };
  return (
    <FormSheetModal testID="default-date-range-modal" isVisible={isVisible} onClose={onClose}>
      <ModalHeader
        hasTopBar
        title={t(`${TEXTS}.label`)}
        leftComponent="title"
        rightComponent="save"
        rightComponentAction={save}
      />
      <HeaderDivider />
      <RangeEditor
        range={range}
        setRange={setRange}
        startTitle={t(`${TEXTS}.default-modal-picker.start-date-label`)}
        endTitle={t(`${TEXTS}.default-modal-picker.end-date-label`)}
        focus={focus}
        setFocus={setFocus}
      />
    </FormSheetModal>
  );
}
