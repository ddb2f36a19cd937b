/*
 * Offers the date formats of the member's locale, each with an example, and the switch that makes
 * the field required. The option's slug is what gets stored.
 */
import { observer } from 'mobx-react-lite';
import { getDateDisplayFormats } from '@/fields/dates/getDateDisplayFormats';
import { useStores } from '@/stores/useStores';
import { TextFormat } from '../controls/DisplayFormatBox';
import { OptionSetting } from '../controls/OptionSetting';
import { RequiredSetting } from '../controls/RequiredSetting';
import { SettingsWrapper } from '../controls/SettingsWrapper';

export const DateFieldSettings = observer(function DateFieldSettings() {
  const { fieldsRegistryStore, userPreferencesStore } = useStores();
  // The registry entry may be absent or lack a display format; the standard is then the word
  // 'standard'. As an observer, the component renders again when these store values change.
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
      <RequiredSetting />
    </SettingsWrapper>
  );
});
