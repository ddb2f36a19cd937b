/*
 * Renders the settings of a duration field: a choice of display format with a sample for each, and
 * one switch per unit of the duration format. OptionSetting handles the display format, while the
 * switches share one string kept under 'duration_format'. A switch reads its state from that
 * string and writes back what getDurationFormat makes of it.
 */
import { observer } from 'mobx-react-lite';
import { getDurationFormat } from '@/fields/dates/durations';
import { useFormatTimeHumanizer } from '@/fields/dates/useFormatTimeHumanizer';
import { useTranslation } from '@/i18n/useTranslation';
import { ErrorText } from '@/ui/feedback/ErrorText';
import { Switch } from '@/ui/inputs/Switch';
import { TextFormat } from '../controls/DisplayFormatBox';
import { OptionSetting } from '../controls/OptionSetting';
import { RequiredSetting } from '../controls/RequiredSetting';
import { SettingsWrapper } from '../controls/SettingsWrapper';
import { Label } from '../controls/SettingTexts';
import { useSetting } from '../controls/useSetting';

/** The duration, in seconds, that previews show. */
export const timeSecondsK = 4830;
export const defaultDisplayFormat = 'standard';
export const defaultDurationFormat = 'hh:mm';

/**
 * The sample length of 4830 seconds is 1 hour, 20 minutes and 30 seconds, so hours, minutes and
 * seconds are all nonzero in the samples.
 */
const displayFormats = ['compact', 'standard', 'long'];
/**
 * The keys are looked for in the stored format, the values end the translation keys. With 'hh:mm',
 * the switches of hh and mm are on, the others off.
 */
const units = { dd: 'days', hh: 'hours', mm: 'minutes', ss: 'seconds' };

export const DurationFieldSettings = observer(function DurationFieldSettings() {
  const { t } = useTranslation();
  const { formatTimeHumanizer } = useFormatTimeHumanizer();
  const title = t('field-types.duration.settings.duration-format');
  const [format, setFormat, error] = useSetting(
    'duration_format',
    defaultDurationFormat,
    (value) => Boolean(value) || t('validation-errors.required-field', { $fieldName: title }),
  );
  // A null format becomes an empty string, on which includes still works and every switch is off.
  const current = format ?? '';
  return (
    <SettingsWrapper>
      <OptionSetting
        testID="duration-display-format"
        name="display_format"
        standard={defaultDisplayFormat}
        options={displayFormats.map((value) => ({
          value,
          label: t(`field-types.duration.settings.${value}`),
          sample: <TextFormat>{formatTimeHumanizer(timeSecondsK, value, 'hh:mm:ss')}</TextFormat>,
        }))}
      />
      <Label>{title}</Label>
      {Object.entries(units).map(([unit, name]) => (
        <Switch
          key={unit}
          label={t(`field-types.duration.settings.${name}`)}
          value={current.includes(unit)}
          onChange={() => setFormat(getDurationFormat(unit, current))}
        />
      ))}
      {error ? <ErrorText>{error}</ErrorText> : null}
      <RequiredSetting />
    </SettingsWrapper>
  );
});
