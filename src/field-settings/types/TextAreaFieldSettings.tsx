/*
 * Lays out the settings of a text area field: a sample of its format, the required switch and a
 * character limit. It holds no state, and the switch finds its setting by name, so that name must
 * match the stored parameter.
 */
import { useTranslation } from '@/i18n/useTranslation';
import { DisplayFormatBox, TextFormat } from '../controls/DisplayFormatBox';
import { SettingsWrapper } from '../controls/SettingsWrapper';
import { Label } from '../controls/SettingTexts';
import { SwitchSetting } from '../controls/SwitchSetting';
import { CharacterLimit } from './CharacterLimit';

export function TextAreaFieldSettings() {
  const { t } = useTranslation();
  return (
    <SettingsWrapper>
      <DisplayFormatBox>
        <TextFormat>{t('field-types.textArea.settings.display-format')}</TextFormat>
      </DisplayFormatBox>
      <Label mb={15}>{t('options.title')}</Label>
      <SwitchSetting name="required" label={t('params.required')} />
      <CharacterLimit hasUnderline testID="text-area-limit-characters" />
    </SettingsWrapper>
  );
}
