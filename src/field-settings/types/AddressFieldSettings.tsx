/*
 * Lets the member choose how an address is displayed, whether it comes with a map and whether it
 * is required. The controls write settings by name, and the example between them reads the same
 * names through useSettings, so the two are linked by those names and not by props. Each default
 * is written down twice, once in a control and once in the example, and both places have to agree.
 */
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { ownText } from '@/i18n/writing';
import { UserFieldEntriesAllowed } from '@/model/fields/UserFieldEntriesAllowed';
import { makeStyles } from '@/ui/theme/makeStyles';
import { ExtraSmallFont, MediumFont } from '@/ui/theme/typography';
import { DisplayFormatBox } from '../controls/DisplayFormatBox';
import { RequiredSetting } from '../controls/RequiredSetting';
import { SegmentSetting } from '../controls/SegmentSetting';
import { SettingsWrapper } from '../controls/SettingsWrapper';
import { Label } from '../controls/SettingTexts';
import { SwitchSetting } from '../controls/SwitchSetting';
import { useSettings } from '../controls/useSettings';
import { AddressMap } from './pictures';

const TEXTS = 'field-types.address';
const { single, multiple } = UserFieldEntriesAllowed;
/**
 * The order here is the order of the example's lines. Each word is also part of two translation
 * keys, title and value, so a renamed part needs renamed texts.
 */
const parts = ['street', 'suite', 'city', 'state', 'postal', 'country'];

const useStyles = makeStyles(({ colors }) => ({
  box: { flexDirection: 'column', alignItems: 'stretch', paddingVertical: 16, gap: 12 },
  title: { color: colors.texts.labelGray },
  value: { color: colors.texts.inputText },
}));

/** An example address in the chosen format. */
function FormatDisplay() {
  const styles = useStyles();
  const { t } = useTranslation();
  // These defaults apply only while a setting is undefined, and they mirror the standards of the
  // controls below: several lines, with a map. Any format other than 'single' gives the long form,
  // so null does too, whereas a null include_map hides the map.
  const { display_format: format = 'multiple', include_map: hasMap = true } = useSettings();
  return (
    <DisplayFormatBox label={null} style={styles.box}>
      {format === 'single' ? (
        <MediumFont style={styles.value}>{t(`${TEXTS}.settings.display-format-text`)}</MediumFont>
      ) : (
        parts.map((part) => (
          <View key={part}>
            <ExtraSmallFont style={styles.title}>
              {t(`${TEXTS}.multipleLineValues.${part}.title`)}
            </ExtraSmallFont>
            <MediumFont style={styles.value}>{t(`${TEXTS}.multipleLineValues.${part}.value`)}</MediumFont>
          </View>
        ))
      )}
      {hasMap ? <AddressMap /> : null}
    </DisplayFormatBox>
  );
}

/**
 * The segments store the values of UserFieldEntriesAllowed, while the example compares with the
 * word 'single', so a change to that value has to be made in both. The segment labels reuse texts
 * of the email field, each handed to ownText together with a key of the address field.
 */
export function AddressFieldSettings() {
  const { t } = useTranslation();
  return (
    <SettingsWrapper>
      <Label mb={8}>{t(`${TEXTS}.settings.display-format`)}</Label>
      <View style={{ marginBottom: 32 }}>
        <SegmentSetting
          name="display_format"
          standard={multiple}
          options={[
            {
              value: single,
              label: ownText(
                t('field-types.email.settings.allowedEntriesSingle'),
                `${TEXTS}.settings.SingleLine`,
              ),
            },
            {
              value: multiple,
              label: ownText(
                t('field-types.email.settings.allowedEntriesMultiple'),
                `${TEXTS}.settings.MultipleLine`,
              ),
            },
          ]}
        />
      </View>
      <FormatDisplay />
      <SwitchSetting name="include_map" standard label={t(`${TEXTS}.settings.include-map`)} />
      <RequiredSetting />
    </SettingsWrapper>
  );
}
