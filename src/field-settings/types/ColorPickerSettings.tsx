/*
 * Lets the member pick the notation in which colours are written, how many entries are allowed and
 * whether one is required. Each notation is shown with a sample cell of the default colour.
 */
import { View } from 'react-native';
import { ColorPicker } from '@/cells/ColorPicker';
import { defaultColor } from '@/fields/colorFormats';
import { useTranslation } from '@/i18n/useTranslation';
import { AllowedEntriesSwitcher } from '../controls/AllowedEntriesSwitcher';
import { OptionSetting } from '../controls/OptionSetting';
import { RequiredSetting } from '../controls/RequiredSetting';
import { SettingsWrapper } from '../controls/SettingsWrapper';
import { Label } from '../controls/SettingTexts';

/**
 * Each word serves as the stored value, as the display_format of its sample and, in capitals, as
 * its label: 'rgb' is listed as RGB.
 */
const notations = ['hex', 'rgb', 'cmyk'];
/**
 * Created once outside the component, so all samples share one list that stays the same between
 * renders.
 */
const sample = [{ name: '', value: defaultColor }];

export function ColorPickerSettings() {
  const { t } = useTranslation();
  return (
    <SettingsWrapper>
      <OptionSetting
        testID="color-display-format"
        name="display_format"
        standard="hex"
        listTitle={t('field-types.color-picker.settings.format-modal-title')}
        options={notations.map((value) => ({
          value,
          label: value.toUpperCase(),
          sample: (
            <View style={{ pointerEvents: 'none' }}>
              <ColorPicker fieldValue={sample} params={{ display_format: value }} />
            </View>
          ),
        }))}
      />
      <Label mb={8}>{t('field-types.color-picker.settings.allowedEntries')}</Label>
      <AllowedEntriesSwitcher />
      <RequiredSetting />
    </SettingsWrapper>
  );
}
