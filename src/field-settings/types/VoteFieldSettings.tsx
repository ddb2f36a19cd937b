/*
 * Previews a vote field and offers its color and the switch for the vote list, which has true as
 * its standard. The counts are fixed sample numbers, 67 of 268 or a quarter. The preview and the
 * color control must fall back to the same color, or an unset field would look different in each.
 */
import { Vote } from '@/cells/parts/Vote';
import { useTranslation } from '@/i18n/useTranslation';
import { Colors } from '@/model/colors/Colors';
import { ColorSetting } from '../controls/ColorSetting';
import { DisplayFormatBox } from '../controls/DisplayFormatBox';
import { SettingsWrapper } from '../controls/SettingsWrapper';
import { SwitchSetting } from '../controls/SwitchSetting';
import { useSettings } from '../controls/useSettings';

export function VoteFieldSettings() {
  const { t } = useTranslation();
  return (
    <SettingsWrapper>
      <DisplayFormatBox fullWidth>
        <Vote
          isChecked
          shouldWrapperBackground
          totalCount={268}
          checkedCount={67}
          color={useSettings().color ?? Colors.bGreen}
        />
      </DisplayFormatBox>
      <ColorSetting standard={Colors.bGreen} title={t('field-types.vote.settings.color')} />
      <SwitchSetting name="show_vote_list" standard label={t('field-types.vote.settings.show_vote_list')} />
    </SettingsWrapper>
  );
}
