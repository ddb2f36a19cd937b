/*
 * Binds the setting `entries_allowed` to a segmented control with two segments. `SegmentSetting`
 * reads and writes the form, so this component holds no state of its own and adds only the labels,
 * the bottom margin and the standard, which is a single entry.
 */
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { UserFieldEntriesAllowed } from '@/model/fields/UserFieldEntriesAllowed';
import { SegmentSetting } from './SegmentSetting';

const { single, multiple } = UserFieldEntriesAllowed;

/** One entry or several. Save asks before it deletes further entries. */
export function AllowedEntriesSwitcher() {
  const { t } = useTranslation();
  return (
    <View style={{ marginBottom: 32 }}>
      <SegmentSetting
        testID="allowed-entries-segmented-control"
        name="entries_allowed"
        standard={single}
        options={[
          { value: single, label: t('field-types.email.settings.allowedEntriesSingle') },
          { value: multiple, label: t('field-types.email.settings.allowedEntriesMultiple') },
        ]}
      />
    </View>
  );
}
