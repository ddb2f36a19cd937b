import { useNavigation } from '@react-navigation/native';
import { ScrollView } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { isIOS } from '@/platform/device';
import { HeaderDivider } from '@/ui/dividers';
import { LoadingIndicator } from '@/ui/LoadingIndicator';
import { ModalHeader } from '@/ui/ModalHeader';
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
