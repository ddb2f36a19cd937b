import { useNavigation } from '@react-navigation/native';
import { ScrollView } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { HeaderDivider } from '@/ui/dividers';
import { ModalHeader } from '@/ui/ModalHeader';
import { ActionList } from './ActionList';

/** The sheet with the actions of the open record. */
export function RecordMenuModal() {
  const { t } = useTranslation();
  const navigation = useNavigation();
  return (
    <>
      <ModalHeader title={t('record.more-modal-title')} rightComponent="none" onCancel={navigation.goBack} />
      <HeaderDivider />
      <ScrollView>
        <ActionList />
      </ScrollView>
    </>
  );
}
