/*
 * Lays out the settings of an email field: a sample address format drawn as a pill, the switcher
 * for allowed entries, and the switches for 'required' and 'unique'. The component keeps no state
 * and passes no values on; each control is given at most the name of its setting and a label.
 */
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { makeStyles } from '@/ui/theme/makeStyles';
import { AllowedEntriesSwitcher } from '../controls/AllowedEntriesSwitcher';
import { DisplayFormatBox, TextFormat } from '../controls/DisplayFormatBox';
import { SettingsWrapper } from '../controls/SettingsWrapper';
import { Label } from '../controls/SettingTexts';
import { SwitchSetting } from '../controls/SwitchSetting';

/**
 * The pill takes its background from a different colour group in each theme, so a change to one
 * leaves the other as it was.
 */
const useStyles = makeStyles(({ colors, isLightTheme }) => ({
  box: { justifyContent: 'center' },
  pill: {
    paddingHorizontal: 14,
    paddingVertical: 4,
    borderWidth: 1,
    borderRadius: 22,
    borderColor: colors.border.mercury,
    backgroundColor: isLightTheme ? colors.main.light : colors.container.fieldTag,
  },
}));

export function EmailFieldSettings() {
  const styles = useStyles();
  const { t } = useTranslation();
  return (
    <SettingsWrapper>
      <DisplayFormatBox style={styles.box}>
        <View style={styles.pill}>
          <TextFormat>{t('field-types.email.settings.display-format')}</TextFormat>
        </View>
      </DisplayFormatBox>
      <Label mb={8}>{t('field-types.email.settings.allowedEntries')}</Label>
      <AllowedEntriesSwitcher />
      <Label>{t('field-types.text.settings.options')}</Label>
      <SwitchSetting name="required" label={t('field-types.text.settings.required')} />
      <SwitchSetting name="unique" label={t('field-types.text.settings.unique')} />
    </SettingsWrapper>
  );
}
