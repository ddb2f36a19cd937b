/*
 * Edits the starting number, the leading zeros and the labels of an automatic number, with an
 * example on top built from the same settings. The starting number comes from a fixed list or,
 * after "Custom" is picked, from an input of its own. Whether "Custom" is active is local state,
 * while the number itself is a setting.
 */
import { useState } from 'react';
import { displayedPercent, displayedStaringNumber, getAutonumberText } from '@/fields/autoNumber';
import { useTranslation } from '@/i18n/useTranslation';
import { NumberInput } from '@/ui/inputs/NumberInput';
import { DisplayFormatBox, TextFormat } from '../controls/DisplayFormatBox';
import { LabelSettings } from '../controls/LabelSettings';
import { OptionPicker } from '../controls/OptionPicker';
import { OptionSetting } from '../controls/OptionSetting';
import { SettingsWrapper } from '../controls/SettingsWrapper';
import { useSetting } from '../controls/useSetting';
import { useSettings } from '../controls/useSettings';

const TEXTS = 'field-types.autonumber.settings';
const PREFIX = 'APP-';
/**
 * A position in displayedPercent, not a text: the picker below stores the index of the chosen
 * entry.
 */
const LEADING_ZEROS = 2;
/**
 * Numbers of up to 15 digits are exact in JavaScript; with 16 digits some would be rounded.
 */
const MAX_DIGITS = 15;
/** Stands for "Custom" among the starting numbers. */
const CUSTOM = -1;

/**
 * Keeps the typed text apart from the stored number, so "007" stays in the input while 7 is passed
 * on. The text is taken from the number only when the input appears.
 */
function CustomStart({ start, onChange }: { start: number | null; onChange: (start: number) => void }) {
  const { t } = useTranslation();
  // An empty input counts from 0, but does not show it.
  const [digits, setDigits] = useState(String(start || ''));
  return (
    <NumberInput
      testID="custom-starting-number"
      label={t(`${TEXTS}.customNumber`)}
      placeholder={t('field-types.number.settings.placeholder')}
      maxLength={MAX_DIGITS}
      value={digits}
      onChangeText={(typed) => {
        setDigits(typed);
        // An emptied input gives 0, since Number('') is 0. Text that is no number gives NaN, which
        // the check on starting_number turns into an error.
        onChange(Number(typed));
      }}
      hasUnderline
    />
  );
}

export function AutoNumberFieldSettings() {
  const { t } = useTranslation();
  const [start, setStart] = useSetting(
    'starting_number',
    1,
    (number) => !Number.isNaN(number) || t('validation-errors.not-number'),
  );
  // Settings that are present override these defaults, so the spread has to come last.
  const settings = { include_labels: true, prefix: PREFIX, leading_zeros: LEADING_ZEROS, ...useSettings() };
  const none = t(`${TEXTS}.leading-example-title-none`);
  // A label that is not a number stands for the custom entry. The preview takes its label with
  // at(-1), so that entry has to stay last in the list.
  const numbers = displayedStaringNumber.map((label) => ({
    value: Number.isNaN(Number(label)) ? CUSTOM : Number(label),
    label,
  }));
  // Decided once, when the screen opens: a stored number outside the list means "Custom". Derived
  // on each render instead, it would close the input as soon as the typed number matched a listed
  // one.
  const [isCustom, setIsCustom] = useState(() => !numbers.some(({ value }) => value === start));
  return (
    <SettingsWrapper>
      <DisplayFormatBox style={{ justifyContent: 'center' }}>
        <TextFormat>{getAutonumberText(settings, start || 0)}</TextFormat>
      </DisplayFormatBox>
      <OptionPicker
        testID="starting-number"
        value={isCustom ? CUSTOM : start}
        title={t(`${TEXTS}.startingNumber`)}
        listTitle={t(`${TEXTS}.select_startingNumber`)}
        preview={<TextFormat>{isCustom ? numbers.at(-1)!.label : start || none}</TextFormat>}
        options={numbers}
        onChange={(number) => {
          setIsCustom(number === CUSTOM);
          // The marker -1 is never stored. A custom number begins at 1 until another is typed.
          setStart(number === CUSTOM ? 1 : number);
        }}
      />
      {isCustom ? <CustomStart start={start} onChange={setStart} /> : null}
      <OptionSetting
        testID="leading-zeros"
        name="leading_zeros"
        standard={LEADING_ZEROS}
        title={t(`${TEXTS}.leading_zeroes`)}
        listTitle={t(`${TEXTS}.select_leading_zeroes`)}
        options={displayedPercent.map((zeros, value) => ({
          value,
          label: zeros ? t(`${TEXTS}.leading-example-title`, { $iLeading: zeros }) : none,
          sample: <TextFormat>{zeros || none}</TextFormat>,
        }))}
      />
      <LabelSettings standard standardPrefix={PREFIX} isLimited />
    </SettingsWrapper>
  );
}
