/*
 * Puts together the settings of a user field: display format, allowed entries, member filter,
 * linked status and the required setting. Only the format options are built here; the other
 * controls get no values from this screen.
 */
import { observer } from 'mobx-react-lite';
import { UserField } from '@/cells/UserField';
import { useTranslation } from '@/i18n/useTranslation';
import { UserFieldDisplayFormat } from '@/model/fields/UserFieldDisplayFormat';
import { useStores } from '@/stores/useStores';
import { AvatarSize } from '@/ui/members/AvatarSize';
import { AllowedEntriesSwitcher } from '../controls/AllowedEntriesSwitcher';
import { OptionSetting } from '../controls/OptionSetting';
import { RequiredSetting } from '../controls/RequiredSetting';
import { SettingsWrapper } from '../controls/SettingsWrapper';
import { Label } from '../controls/SettingTexts';
import { LinkedStatusSetting } from './LinkedStatusSetting';
import { MemberFilter } from './MemberFilter';

export const UserFieldSettings = observer(function UserFieldSettings() {
  const { t } = useTranslation();
  const { currentMemberId } = useStores().memberStore;
  // The key of each entry names its translation and the value is what the option stands for:
  // `avatarName` is looked up as `user-field.create.avatarName`. A renamed or added key therefore
  // needs a text of the same name. The samples show the current member in the real cell component.
  const formats = Object.entries(UserFieldDisplayFormat).map(([name, value]) => ({
    value,
    label: t(`user-field.create.${name}`),
    sample: (
      <UserField fieldValue={[currentMemberId]} params={{ display_format: value }} size={AvatarSize.m} />
    ),
  }));
  return (
    <SettingsWrapper>
      <OptionSetting
        testID="user-display-format"
        name="display_format"
        standard={UserFieldDisplayFormat.avatarName}
        listTitle={t('user-field.create.bottom-sheet-title')}
        options={formats}
      />
      <Label mb={8}>{t('field-types.email.settings.allowedEntries')}</Label>
      <AllowedEntriesSwitcher />
      <MemberFilter />
      <LinkedStatusSetting />
      <RequiredSetting />
    </SettingsWrapper>
  );
});
