/*
 * Edits the default of a percent-complete field, set to no decimals and with a percent sign beside
 * the input. Each change goes straight to `setValue`, and the validator given to `useDefaultValue`
 * supplies the message for the input.
 */
import { useTranslation } from '@/i18n/useTranslation';
import { NumberInput } from '@/ui/inputs/NumberInput';
import { MediumFont } from '@/ui/theme/typography';
import { DefaultEditor } from './DefaultEditor';
import { useDefaultValue } from './useDefaultValue';

const COMPLETE = 100;
const percentages = { decimals: 0, units: ['%'] };

export function PercentCompleteDefaults() {
  const { t } = useTranslation();
  // The bound is inclusive: 100 passes and 101 gives the message. Empty text passes too, since
  // Number('') is 0.
  const [value, setValue, error] = useDefaultValue<string | number>(
    '',
    (percent) => Number(percent) <= COMPLETE || t('validation-errors.max-length', { $maxLength: COMPLETE }),
  );
  const label = t('field-types.percent-complete.defaults.label');
  return (
    <DefaultEditor label={label}>
      <NumberInput
        hasUnderline
        settings={percentages}
        accessibilityLabel={label}
        placeholder={t('field-types.percent-complete.defaults.placeholder')}
        value={String(value)}
        onChangeText={setValue}
        component={<MediumFont>%</MediumFont>}
        isError={error !== undefined}
        errorText={error}
      />
    </DefaultEditor>
  );
}
