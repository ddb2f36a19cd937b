import { useTranslation } from '@/i18n/useTranslation';
import { PhoneDisplayFormat } from '@/model/fields/phones';
import { useLoad } from '@/ui/hooks/useLoad';
import { FormatView } from '@/ui/phones/FormatView';
import { usePhoneHook } from '@/ui/phones/usePhoneHook';
import { AllowedEntriesSwitcher } from '../controls/AllowedEntriesSwitcher';
import { OptionSetting } from '../controls/OptionSetting';
import { RequiredSetting } from '../controls/RequiredSetting';
import { SettingsWrapper } from '../controls/SettingsWrapper';
import { Label } from '../controls/SettingTexts';

export function PhoneFieldSettings() {
  const { t } = useTranslation();
  const { data: samples = [] } = useLoad('phone-samples', usePhoneHook().getDisplayFormatOptions);
  return (
    <SettingsWrapper>
      <OptionSetting
        testID="phone-display-format"
        name="display_format"
        standard={PhoneDisplayFormat.number_with_flag}
        options={samples.map((sample) => ({
          value: sample.type,
          label: sample.label,
          sample: <FormatView {...sample} />,
        }))}
      />
      <Label mb={8}>{t('field-types.link.settings.allowedEntries')}</Label>
      <AllowedEntriesSwitcher />
      <RequiredSetting />
    </SettingsWrapper>
  );
}
