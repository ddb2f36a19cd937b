/*
 * Lays out the settings of an IP address field: display format, allowed entries and whether it is
 * required. The formats come from displayFormatOptions, shared with the cell code.
 */
import { displayFormatOptions, FormatView, IPAddressDisplayFormat } from '@/cells/parts/ipAddresses';
import { useTranslation } from '@/i18n/useTranslation';
import { AllowedEntriesSwitcher } from '../controls/AllowedEntriesSwitcher';
import { OptionSetting } from '../controls/OptionSetting';
import { RequiredSetting } from '../controls/RequiredSetting';
import { SettingsWrapper } from '../controls/SettingsWrapper';
import { Label } from '../controls/SettingTexts';

/**
 * Each option is drawn by FormatView with its own type and sample value, so an entry added to
 * displayFormatOptions appears here without a change.
 */
export function IPAddressFieldSettings() {
  const { t } = useTranslation();
  return (
    <SettingsWrapper>
      <OptionSetting
        testID="ip-display-format"
        name="display_format"
        standard={IPAddressDisplayFormat.ip_only}
        options={displayFormatOptions.map(({ type, label, value }) => ({
          value: type,
          label: t(label),
          sample: <FormatView displayFormat={type} value={value} />,
        }))}
      />
      <Label mb={8}>{t('field-types.phone.settings.allowedEntries')}</Label>
      <AllowedEntriesSwitcher />
      <RequiredSetting />
    </SettingsWrapper>
  );
}
