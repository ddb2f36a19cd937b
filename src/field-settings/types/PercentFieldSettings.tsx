import { displayedPercent } from '@/fields/autoNumber';
import { useTranslation } from '@/i18n/useTranslation';
import { DisplayFormatBox, TextFormat } from '../controls/DisplayFormatBox';
import { NegativeSetting } from '../controls/NegativeSetting';
import { PrecisionSetting } from '../controls/PrecisionSetting';
import { SettingsWrapper } from '../controls/SettingsWrapper';
import { Label } from '../controls/SettingTexts';
import { SwitchSetting } from '../controls/SwitchSetting';
import { useSettings } from '../controls/useSettings';

const PRECISION = 2;

export function PercentFieldSettings() {
  const { t } = useTranslation();
  const { precision = PRECISION } = useSettings();
  const decimals = displayedPercent[precision ?? 0];
  return (
    <SettingsWrapper>
      <DisplayFormatBox style={{ justifyContent: 'center' }}>
        <TextFormat>{decimals ? `25.${decimals}%` : '25%'}</TextFormat>
      </DisplayFormatBox>
      <PrecisionSetting standard={PRECISION} unit=" %" />
      <Label>{t('field-types.text.settings.options')}</Label>
      <NegativeSetting label={t('field-types.percent.settings.negative')} />
      <SwitchSetting name="required" label={t('field-types.percent.settings.required')} />
    </SettingsWrapper>
  );
}
