/*
 * Lays out the settings of a text field: a sample of its format, switches for unique and required
 * values, and a character limit. It holds no state and passes no values down; each switch finds
 * its setting by name, so changing a name changes what is stored.
 */
import { useTranslation } from '@/i18n/useTranslation';
import { DisplayFormatBox, TextFormat } from '../controls/DisplayFormatBox';
import { SettingsWrapper } from '../controls/SettingsWrapper';
import { Label } from '../controls/SettingTexts';
import { SwitchSetting } from '../controls/SwitchSetting';
import { CharacterLimit } from './CharacterLimit';

export function TextFieldSettings() {
  const { t } = useTranslation();
  return (
    <SettingsWrapper>
      <DisplayFormatBox>
        <TextFormat>{t('field-types.text.settings.display-format')}</TextFormat>
      </DisplayFormatBox>
      <Label>{t('field-types.text.settings.options')}</Label>
      <SwitchSetting name="unique" label={t('field-types.text.settings.unique')} />
      <SwitchSetting name="required" label={t('field-types.text.settings.required')} />
      <CharacterLimit testID="limit-characters-input" />
    </SettingsWrapper>
  );
}
