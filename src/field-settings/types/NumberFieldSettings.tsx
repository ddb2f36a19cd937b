import { displayedValue } from '@/fields/autoNumber';
import { useTranslation } from '@/i18n/useTranslation';
import { DisplayFormatBox, TextFormat } from '../controls/DisplayFormatBox';
import { LabelSettings } from '../controls/LabelSettings';
import { NegativeSetting } from '../controls/NegativeSetting';
import { PrecisionSetting } from '../controls/PrecisionSetting';
import { SettingsWrapper } from '../controls/SettingsWrapper';
import { Label } from '../controls/SettingTexts';
import { SwitchSetting } from '../controls/SwitchSetting';
import { useSettings } from '../controls/useSettings';

export function NumberFieldSettings() {
  const { t } = useTranslation();
  const { precision, separator = true, include_labels: hasLabels, prefix, suffix } = useSettings();
  const number = `1${separator ? ',' : ''}${displayedValue[precision ?? 0]}`;
  return (
    <SettingsWrapper>
      <DisplayFormatBox style={{ justifyContent: 'center' }}>
        <TextFormat>{hasLabels ? `${prefix ?? ''} ${number} ${suffix ?? ''}`.trim() : number}</TextFormat>
      </DisplayFormatBox>
      <PrecisionSetting standard={0} />
      <LabelSettings />
      <Label mt={12}>{t('field-types.text.settings.options')}</Label>
      <NegativeSetting label={t('field-types.number.settings.negative')} />
      <SwitchSetting name="required" label={t('field-types.number.settings.required')} />
      <SwitchSetting name="separator" standard label={t('field-types.number.settings.separator')} />
    </SettingsWrapper>
  );
}
