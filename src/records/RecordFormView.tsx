import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { plainText } from '@/fields/readValue';
import { hasWorkInSheets } from '@/navigation/unsavedWork';
import { keyboard } from '@/platform/keyboard';
import { hasTable } from '@/stores/hasTable';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { SheetLoadingIndicator } from '@/ui/feedback/LoadingIndicator';
import { useDeletedNotice } from '@/ui/hooks/useDeletedNotice';
import { makeStyles } from '@/ui/theme/makeStyles';
import type { RecordForm } from './form/RecordForm';
import { RecordFormContext } from './form/RecordFormContext';
import { Header } from './header/Header';
import { RecordModals } from './modals/RecordModals';
import { Footer } from './saving/Footer';
import { useLeaveConfirmation } from './saving/useLeaveConfirmation';
import { useSaveRecord } from './saving/useSaveRecord';
import { FieldsList } from './sections/FieldsList';
import { NewColumnTypes } from './sub-items/NewColumnTypes';

type Props = {
  form: RecordForm;
  isCreateRecord?: boolean;
  /** Whether the member still sees the record. */
  hasAccess?: boolean;
};

const useStyles = makeStyles(({ colors }) => ({
  screen: { flex: 1, backgroundColor: colors.materialColorPalette.colorBackground },
}));

/** The form of a new or existing record: header, fields, footer, and the modals for editing single values. */
export const RecordFormView = observer(function RecordFormView({
  form,
  isCreateRecord = false,
  hasAccess = true,
}: Props) {
  const styles = useStyles();
  const navigation = useNavigation();
  const save = useSaveRecord(form);
  useLeaveConfirmation(form, save);
  const { currentApplication, currentRecord } = useRecordModalData();
  const isTableThere = hasTable(currentApplication.id);
  const leave = () => {
    // What was typed stays readable, and can be copied, or saved if the table is restored.
    if (!form.hasChanges && !hasWorkInSheets()) navigation.goBack();
  };
  useDeletedNotice(isTableThere, currentApplication.name, leave);
  useDeletedNotice(hasAccess || !isTableThere, plainText(currentRecord?.title), leave);

  const content = (
    <View style={styles.screen}>
      <Header isCreateRecord={isCreateRecord} onBackPress={navigation.goBack} />
      <FieldsList isCreateRecord={isCreateRecord} />
      <Footer
        isCreateRecord={isCreateRecord}
        onCancelPress={navigation.goBack}
        onSavePress={() => {
          // On phones, the press does not end the typing by itself: a new choice is stored when that ends.
          keyboard.dismiss();
          void save();
        }}
      />
    </View>
  );
  return (
    <RecordFormContext.Provider value={form}>
      {/* On iOS, native sheets cover the app's own loading indicator. */}
      <SheetLoadingIndicator>{content}</SheetLoadingIndicator>
      <RecordModals />
      <NewColumnTypes />
    </RecordFormContext.Provider>
  );
});
