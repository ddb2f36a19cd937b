import { useNavigation } from '@react-navigation/native';
import { ScrollView } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { SheetLoadingIndicator } from '@/ui/feedback/LoadingIndicator';
import { HeaderDivider } from '@/ui/lists/dividers';
import { ModalHeader } from '@/ui/sheets/ModalHeader';
import { ActionList } from './ActionList';

/** The sheet with the menu of the open record. */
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
  // On iOS, native sheets cover the app's own loading indicator.
  return <SheetLoadingIndicator>{content}</SheetLoadingIndicator>;
}
