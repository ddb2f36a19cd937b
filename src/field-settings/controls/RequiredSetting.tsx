import { useTranslation } from '@/i18n/useTranslation';
import { Label } from './SettingTexts';
import { SwitchSetting } from './SwitchSetting';

/** The section "Options" of the types that offer only whether an entry is required. */
export function RequiredSetting() {
  const { t } = useTranslation();
  return (
    <>
      <Label mt={12}>{t('field-types.text.settings.options')}</Label>
      <SwitchSetting name="required" label={t('field-types.text.settings.required')} />
    </>
  );
}
