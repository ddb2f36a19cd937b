import { observer } from 'mobx-react-lite';
import { getDateDisplayFormats } from '@/fields/dates/getDateDisplayFormats';
import { useTranslation } from '@/i18n/useTranslation';
import { useStores } from '@/stores/useStores';
import { TextFormat } from '../controls/DisplayFormatBox';
import { OptionSetting } from '../controls/OptionSetting';
import { SettingsWrapper } from '../controls/SettingsWrapper';
import { Label } from '../controls/SettingTexts';
import { SwitchSetting } from '../controls/SwitchSetting';

export const DateFieldSettings = observer(function DateFieldSettings() {
  const { t } = useTranslation();
  const { fieldsRegistryStore, userPreferencesStore } = useStores();
  const { datefield } = fieldsRegistryStore.fieldsRegistry;
  return (
    <SettingsWrapper>
      <OptionSetting
        testID="date-display-format"
        name="display_format"
        standard={datefield?.params?.display_format ?? 'standard'}
        options={getDateDisplayFormats(userPreferencesStore.selectedLocale).map(({ slug, title, value }) => ({
          value: slug,
          label: title,
          sample: <TextFormat>{value}</TextFormat>,
        }))}
      />
      <Label>{t('field-types.date-range.settings.options')}</Label>
      <SwitchSetting name="required" label={t('field-types.text.settings.required')} />
    </SettingsWrapper>
  );
});
