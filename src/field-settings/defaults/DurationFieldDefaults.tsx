/*
 * Edits a default duration that is stored as seconds but typed and shown as text. Typed text is
 * kept beside the form until the input loses focus or the sheet is about to save; readTyped then
 * parses it and either stores the result or leaves the text in place with an error.
 */
import { observer } from 'mobx-react-lite';
import { useRef, useState } from 'react';
import { useFormContext } from 'react-hook-form';
import { DateDisplayFormat } from '@/fields/dates/dateDisplayFormats';
import { readDuration } from '@/fields/dates/readDuration';
import { useFormatTimeHumanizer } from '@/fields/dates/useFormatTimeHumanizer';
import { numberText } from '@/fields/numberComparisons';
import { useTranslation } from '@/i18n/useTranslation';
import { useUnsaved } from '@/ui/hooks/useUnsaved';
import { FocusFrame } from '@/ui/inputs/FocusFrame';
import { FramedInput } from '@/ui/inputs/FramedInput';
import { useBeforeSave } from '../sheet/FieldSheetContext';
import { DefaultEditor } from './DefaultEditor';
import { useCurrentSettings, useDefaultValue } from './useDefaultValue';

const MAX_DIGITS = 20;

export const DurationFieldDefaults = observer(function DurationFieldDefaults() {
  const { t } = useTranslation();
  const { trigger } = useFormContext();
  const { formatTimeHumanizer } = useFormatTimeHumanizer();
  const { display_format: style, duration_format: units } = useCurrentSettings();
  const [isFocused, setIsFocused] = useState(false);
  // Beside the form, because the displayed text is rounded: only what was typed replaces the stored seconds.
  const [typed, setTyped] = useState<string>();
  useUnsaved(typed !== undefined);
  // A ref, because the check can run before another render and must see the value that readTyped
  // has just set.
  const isUnreadable = useRef(false);
  const [seconds, setSeconds, error] = useDefaultValue<number | string | null>(null, (duration) => {
    if (isUnreadable.current) return t('validation-errors.valid-parsing-duration');
    // A missing duration counts as an empty text and passes; a value whose text has 21 characters
    // does not.
    return String(duration ?? '').length <= MAX_DIGITS || t('field-types.duration.defaults.error');
  });
  const shown = formatTimeHumanizer(
    numberText(seconds),
    style ?? DateDisplayFormat.standard,
    units ?? 'hh:mm',
  );

  const readTyped = () => {
    if (typed === undefined) return;
    // Text equal to the displayed one keeps the stored seconds. If 5415 seconds show as 01:30,
    // reading that text back could give only 5400.
    const read = typed === shown ? seconds : readDuration(typed);
    isUnreadable.current = read === undefined;
    if (read === undefined) {
      // The text stays in typed, so the user can correct it, and the check is run for its message.
      void trigger('default_value');
      return;
    }
    setTyped(undefined);
    setSeconds(read);
  };
  useBeforeSave(readTyped);

  const label = t('field-types.duration.defaults.label');
  return (
    <DefaultEditor label={label} error={error}>
      <FocusFrame isFocused={isFocused}>
        <FramedInput
          testID="duration-default-input"
          accessibilityLabel={label}
          autoCapitalize="none"
          placeholder={t('field-types.duration.defaults.placeholder')}
          value={typed ?? shown}
          onChangeText={(text) => {
            setTyped(text);
            // An edit withdraws the complaint about the former text; a shown error is then checked
            // again at once.
            isUnreadable.current = false;
            if (error) void trigger('default_value');
          }}
          onFocus={() => setIsFocused(true)}
          onBlur={() => {
            setIsFocused(false);
            readTyped();
          }}
        />
      </FocusFrame>
    </DefaultEditor>
  );
});
