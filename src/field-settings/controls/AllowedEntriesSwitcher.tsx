import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { UserFieldEntriesAllowed } from '@/model/fields/UserFieldEntriesAllowed';
import { useActionSheet } from '@/platform/useActionSheet';
import { useFieldHook } from '../useFieldHook';
import { SegmentSetting } from './SegmentSetting';
import { useSetSetting } from './useSetting';

const { single, multiple } = UserFieldEntriesAllowed;

type Props = {
  /** Address fields keep it as their display format. */
  name?: 'entries_allowed' | 'display_format';
  standard?: UserFieldEntriesAllowed;
};

/** One entry or several. Asks before the stored field's further entries are deleted. */
export const AllowedEntriesSwitcher = observer(function AllowedEntriesSwitcher({
  name = 'entries_allowed',
  standard = single,
}: Props) {
  const { t } = useTranslation();
  const { showActionSheetWithOptions } = useActionSheet();
  const { openedField } = useFieldHook();
  const setSetting = useSetSetting();

  const askToKeepOne = () =>
    showActionSheetWithOptions(
      {
        title: t('alert.modify-allowed-entries.title'),
        message: t('alert.modify-allowed-entries.description'),
        options: [
          t('alert.modify-allowed-entries.confirm-button'),
          t('alert.modify-allowed-entries.cancel-button'),
        ],
        destructiveButtonIndex: 0,
        cancelButtonIndex: 1,
      },
      (choice) => {
        if (choice !== 0) setSetting(name, multiple);
      },
    );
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
        onChange={(entries) => {
          if (entries === single && openedField?.params?.entries_allowed === multiple) askToKeepOne();
        }}
      />
    </View>
  );
});
