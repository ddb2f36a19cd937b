/*
 * Edits the colour of a checklist's boxes and three switches: adding entries, changing the default
 * ones and requiring the field. An example with one completed and one open item follows the colour
 * setting. Some labels come from the texts of other field types, so editing those texts changes
 * this screen as well.
 */
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { Colors } from '@/model/colors/Colors';
import { Checkbox } from '@/ui/inputs/Checkbox';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont } from '@/ui/theme/typography';
import { ColorSetting } from '../controls/ColorSetting';
import { DisplayFormatBox } from '../controls/DisplayFormatBox';
import { SettingsWrapper } from '../controls/SettingsWrapper';
import { Label } from '../controls/SettingTexts';
import { SwitchSetting } from '../controls/SwitchSetting';
import { useSettings } from '../controls/useSettings';

/**
 * The completed text has a fixed colour, while the open one takes its colour from the theme.
 */
const useStyles = makeStyles(({ colors }) => ({
  items: { gap: 12, paddingVertical: 14 },
  item: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  completed: { textDecorationLine: 'line-through', color: Colors.wDarkBlue },
  open: { color: colors.texts.regular },
}));

/** A completed item, whose box has the colour, and an open one. */
function DisplayedValue({ color }: { color: string }) {
  // Both boxes are disabled, as they only illustrate the setting. The open box gets no colour, so
  // a new choice is visible on the completed one alone.
  const styles = useStyles();
  const { t } = useTranslation();
  return (
    <View style={styles.items}>
      <View style={styles.item}>
        <Checkbox disabled value color={color} />
        <MediumFont style={styles.completed}>{t('field-types.checklist.completed')}</MediumFont>
      </View>
      <View style={styles.item}>
        <Checkbox disabled value={false} />
        <MediumFont style={styles.open}>{t('field-types.checklist.open')}</MediumFont>
      </View>
    </View>
  );
}

export function ChecklistSettings() {
  // The fallback colour of the example and the standard of the colour control are both dBlue and
  // have to stay equal, or an untouched field would show one colour and offer another. The hook
  // inside the JSX runs on every render and must not be moved behind a condition. Of the switches,
  // only new_entries_allowed is given a standard of on.
  const { t } = useTranslation();
  return (
    <SettingsWrapper>
      <DisplayFormatBox>
        <DisplayedValue color={useSettings().color ?? Colors.dBlue} />
      </DisplayFormatBox>
      <ColorSetting standard={Colors.dBlue} title={t('field-types.percent-complete.settings.color')} />
      <Label>{t('field-types.text.settings.options')}</Label>
      <SwitchSetting name="new_entries_allowed" standard label={t('field-types.checklist.settings.create')} />
      <SwitchSetting name="modify_defaults_allowed" label={t('field-types.checklist.settings.modify')} />
      <SwitchSetting name="required" label={t('field-types.checklist.settings.required')} />
    </SettingsWrapper>
  );
}
