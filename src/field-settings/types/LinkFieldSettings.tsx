/*
 * Lays out the settings of a link field: a choice between the plain link and the link with its
 * favicon, the allowed entries, and whether the field is required. Each format comes with a
 * sample, and the choice is kept under 'display_format' by OptionSetting.
 */
import { View } from 'react-native';
import { LinkFavicon } from '@/cells/parts/linkParts';
import { useTranslation } from '@/i18n/useTranslation';
import { LinkDisplayFormat } from '@/model/fields/LinkDisplayFormat';
import { Urls } from '@/utils/Urls';
import { AllowedEntriesSwitcher } from '../controls/AllowedEntriesSwitcher';
import { TextFormat } from '../controls/DisplayFormatBox';
import { OptionSetting } from '../controls/OptionSetting';
import { RequiredSetting } from '../controls/RequiredSetting';
import { SettingsWrapper } from '../controls/SettingsWrapper';
import { Label } from '../controls/SettingTexts';

/**
 * The plain link is the standard format. The favicon sample sits in a view with pointerEvents
 * 'none', so neither that view nor its content becomes the target of a touch; without it, a tap on
 * the sample could be taken by the link parts inside.
 */
export function LinkFieldSettings() {
  const { t } = useTranslation();
  return (
    <SettingsWrapper>
      <OptionSetting
        testID="link-display-format"
        name="display_format"
        standard={LinkDisplayFormat.linkOnly}
        listTitle={t('field-types.link.settings.bottom-sheet.header-title')}
        options={[
          {
            value: LinkDisplayFormat.linkOnly,
            label: t('field-types.link.settings.bottom-sheet.link-only-label'),
            sample: <TextFormat>{Urls.KAVRO_PLENX_WEB_ADDRESS}</TextFormat>,
          },
          {
            value: LinkDisplayFormat.linkWithFavicon,
            label: t('field-types.link.settings.bottom-sheet.link-with-favicon-label'),
            sample: (
              <View style={{ pointerEvents: 'none' }}>
                <LinkFavicon />
              </View>
            ),
          },
        ]}
      />
      <Label mb={8}>{t('field-types.link.settings.allowedEntries')}</Label>
      <AllowedEntriesSwitcher />
      <RequiredSetting />
    </SettingsWrapper>
  );
}
