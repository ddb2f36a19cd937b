/*
 * Shows the settings of a time field: a preview of the display format, a hint and the required
 * setting. The format can't be chosen here. It follows from the locale in the user preferences
 * store, and the observer redraws the preview when that locale changes.
 */
import { observer } from 'mobx-react-lite';
import { isTwelveHours } from '@/fields/dates/getDateFormat';
import { getTimeDisplay } from '@/fields/dates/timeOfDay';
import { useTranslation } from '@/i18n/useTranslation';
import { useStores } from '@/stores/useStores';
import { DisplayFormatBox, TextFormat } from '../controls/DisplayFormatBox';
import { RequiredSetting } from '../controls/RequiredSetting';
import { SettingsWrapper } from '../controls/SettingsWrapper';
import { Hint } from '../controls/SettingTexts';

export const TimeFieldSettings = observer(function TimeFieldSettings() {
  const { t } = useTranslation();
  const { selectedLocale } = useStores().userPreferencesStore;
  return (
    <SettingsWrapper>
      <DisplayFormatBox marginBottom={16} style={{ justifyContent: 'center' }}>
        <TextFormat>{getTimeDisplay('', isTwelveHours(selectedLocale))}</TextFormat>
      </DisplayFormatBox>
      <Hint style={{ marginBottom: 32 }}>{t('field-types.time.settings.text')}</Hint>
      <RequiredSetting />
    </SettingsWrapper>
  );
});
