import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { UserFieldEntriesAllowed } from '@/model/fields/UserFieldEntriesAllowed';
import { SegmentSetting } from './SegmentSetting';

const { single, multiple } = UserFieldEntriesAllowed;

type Props = {
  /** Address fields keep it as their display format. */
  name?: 'entries_allowed' | 'display_format';
  standard?: UserFieldEntriesAllowed;
};

/** One entry or several. Save asks before it deletes further entries. */
export function AllowedEntriesSwitcher({ name = 'entries_allowed', standard = single }: Props) {
  const { t } = useTranslation();
  return (
    <View style={{ marginBottom: 32 }}>
      <SegmentSetting
        testID="allowed-entries-segmented-control"
        name={name}
        standard={standard}
        options={[
          { value: single, label: t('field-types.email.settings.allowedEntriesSingle') },
          { value: multiple, label: t('field-types.email.settings.allowedEntriesMultiple') },
        ]}
      />
    </View>
  );
}
