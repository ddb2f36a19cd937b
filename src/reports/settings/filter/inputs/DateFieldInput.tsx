/*
 * Edits the value of a date condition, an object with a mode and the details of that mode. The
 * member chooses a preset from a sheet, which replaces the whole object. Some modes then show a
 * second input, which replaces only the details. The "contains" comparison skips all this and
 * takes a plain text.
 */
import { useEffect, useState } from 'react';
import { conditionLabel } from '@/fields/dates/datePresetLabels';
import { memberOf } from '@/fields/readValue';
import { useTranslation } from '@/i18n/useTranslation';
import { DateModes } from '@/model/fields/DateModes';
import { Comparisons } from '@/model/reports/Comparisons';
import type { DateConditionValue } from '@/model/reports/filterTree';
import { ThinDivider } from '@/ui/lists/dividers';
import { useLatest } from '@/utils/useLatest';
import { SingleChoiceSheet } from '../../SingleChoiceSheet';
import { Calendar } from './Calendar';
import { createInitialValue, getPresets } from './datePresets';
import { NumberCondition } from './NumberInput';
import { TextInput } from './TextInput';
import type { ValueInputProps } from './ValueInputProps';
import { ValueRow } from './ValueRow';

const wholeNumbers = { decimals: 0 };

/**
 * A text, such as one typed for "contains", has no date_mode, so it counts as missing and is
 * replaced by the initial value.
 */
function isDateValue(value: unknown): value is DateConditionValue {
  return memberOf(value, 'date_mode') !== undefined;
}

/** A period relative to today, or exact days. "Contains" compares with the name of who created or updated the record. */
export function DateFieldInput(props: ValueInputProps) {
  const { t } = useTranslation();
  return props.comparison === Comparisons.is_contains ? (
    <TextInput {...props} placeholder={t('filter.enter-member')} />
  ) : (
    <PresetInput {...props} />
  );
}

function PresetInput({ field, comparison, value, onChange }: ValueInputProps) {
  const { t } = useTranslation();
  const [isChoosing, setIsChoosing] = useState(false);
  const current = isDateValue(value) ? value : undefined;
  // The effect below runs after each render and must call the newest onChange, since an older one
  // could write back an outdated condition.
  const change = useLatest(onChange);
  const isMissing = !current;

  // A condition shows "Today" from the start, so store it. After each render, because an editor may have dropped it when
  // several conditions changed at once.
  useEffect(() => {
    // Once the stored value comes back with a date_mode, isMissing is false and the effect does
    // nothing more.
    if (isMissing) change.current(createInitialValue());
  });

  // Covers the renders before the initial value has been stored.
  const shown = current ?? createInitialValue();
  const presets = getPresets(comparison, field.field_type);
  const changeDetails = (date_mode_value: DateConditionValue['date_mode_value']) =>
    onChange({ ...shown, date_mode_value });
  // The two modes with a number of days show a number input, keyed by mode so that switching
  // between them starts a new one. The exact day and the range show the calendar. Other modes show
  // no second input.
  const { date_mode: mode, date_mode_value: details } = shown;
  const label = conditionLabel(field, shown);
  return (
    <>
      <ValueRow placeholder={presets[0]?.label ?? ''} onPress={() => setIsChoosing(true)}>
        {label}
      </ValueRow>
      <SingleChoiceSheet
        testID="date-field-filter-modal"
        isVisible={isChoosing}
        title={t('field-types.date.title')}
        hasCancel
        options={presets.map((preset) => ({ label: preset.label, value: preset.label }))}
        selected={label}
        onDone={(chosen) => {
          // The sheet uses the labels as values, so the preset is found again by its label. Labels
          // must differ within the list, or the first match wins.
          const preset = presets.find((candidate) => candidate.label === chosen);
          // Choosing the preset already shown changes nothing; otherwise it would overwrite the
          // days entered for it.
          if (preset && chosen !== label) onChange(preset);
        }}
        onClose={() => setIsChoosing(false)}
      />
      {mode === DateModes.next_number_of_days || mode === DateModes.past_number_of_days ? (
        <>
          <ThinDivider />
          <NumberCondition
            key={mode}
            value={details}
            onChange={(days) => changeDetails(days as string | null)}
            settings={wholeNumbers}
            placeholder={t('filter.enter-days')}
          />
        </>
      ) : null}
      {mode === DateModes.exact_date || mode === DateModes.date_range ? (
        <>
          <ThinDivider />
          <Calendar isRange={mode === DateModes.date_range} value={details} onChange={changeDetails} />
        </>
      ) : null}
    </>
  );
}
