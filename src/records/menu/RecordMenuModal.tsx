import { useNavigation } from '@react-navigation/native';
import { ScrollView } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { isIOS } from '@/platform/device';
import { LoadingIndicator } from '@/ui/feedback/LoadingIndicator';
import { HeaderDivider } from '@/ui/lists/dividers';
import { ModalHeader } from '@/ui/sheets/ModalHeader';
import { ActionList } from './ActionList';

/** The sheet with the actions of the open record. */
export function RecordMenuModal() {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const content = (
    <>
      <ModalHeader title={t('record.more-modal-title')} rightComponent="none" onCancel={navigation.goBack} />
      <HeaderDivider />
      <ScrollView>
        <ActionList />
      </ScrollView>
    </>
  );
  // The sheets of iOS lie above the app's own indicator.
  return isIOS ? <LoadingIndicator>{content}</LoadingIndicator> : content;
}
