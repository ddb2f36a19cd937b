/*
 * Sets up the shared numeric editor for plain number, percent, currency and slider fields. The
 * number and percent variants pass fixed options and read no settings themselves. The currency and
 * slider variants read the current settings and pass a validator together with `limits`, the
 * values that the validator closes over, so that the two must be kept in step.
 */
import { observer } from 'mobx-react-lite';
import { useCurrencies } from '@/cells/parts/useCurrencies';
import { useTranslation } from '@/i18n/useTranslation';
import { MediumFont } from '@/ui/theme/typography';
import { NumericDefault } from './NumericDefault';
import { useCurrentSettings, useLongestText } from './useDefaultValue';

const SLIDER_LENGTH = 5;

export function NumberFieldDefaults() {
  const { t } = useTranslation();
  return (
    <NumericDefault
      testID="number-default-input"
      label={t('field-types.number.defaults.label')}
      placeholder={t('field-types.number.defaults.placeholder')}
    />
  );
}

export function PercentFieldDefaults() {
  const { t } = useTranslation();
  return (
    <NumericDefault
      testID="percent-default-input"
      label={t('field-types.percent.defaults.label')}
      placeholder={t('field-types.percent.defaults.placeholder')}
      standardPrecision={1}
      unit={<MediumFont>%</MediumFont>}
    />
  );
}

export const CurrencyFieldDefaults = observer(function CurrencyFieldDefaults() {
  const { t } = useTranslation();
  // Without a length setting the limit is Infinity, so `text.length <= longest` holds for every
  // text.
  const longest = useLongestText() ?? Infinity;
  // A missing currency setting falls back to 'USD'. When the lookup gives no sign, nothing is put
  // beside the input.
  const sign = useCurrencies(useCurrentSettings().currency ?? 'USD')?.sign;
  return (
    <NumericDefault
      testID="currency-default-input"
      label={t('field-types.currency.defaults.label')}
      placeholder={t('field-types.currency.defaults.placeholder')}
      sign={sign ? <MediumFont style={{ marginRight: 8 }}>{sign}</MediumFont> : null}
      validate={(text) =>
        text.length <= longest || t('validation-errors.default-min-max-length', { $maxLength: longest })
      }
      limits={[longest, null]}
    />
  );
});

export const NumberSliderDefaults = observer(function NumberSliderDefaults() {
  const { t } = useTranslation();
  const { min_value: min, max_value: max } = useCurrentSettings();
  return (
    <NumericDefault
      testID="number-input"
      label={t('field-types.number-slider.defaults.label')}
      placeholder={t('field-types.number-slider.defaults.placeholder')}
      maxLength={SLIDER_LENGTH}
      validate={(text) => {
        // A missing bound becomes -Infinity or Infinity and rejects nothing. Both bounds are
        // inclusive: with 0 and 10, "10" passes and "11" returns the message for the maximum.
        if (Number(text) < (min ?? -Infinity)) return t('validation-errors.min-length', { $minLength: min });
        if (Number(text) > (max ?? Infinity)) return t('validation-errors.max-length', { $maxLength: max });
        return true;
      }}
      limits={[min, max]}
    />
  );
});
