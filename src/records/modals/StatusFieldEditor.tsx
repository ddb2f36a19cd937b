/*
 * Lists the choices of a status field and marks the one that the form holds. A press on another
 * choice writes it and closes the sheet at once, so there is no draft and the header's button only
 * closes. A field without choices gives an empty list.
 */
import { observer } from 'mobx-react-lite';
import { ScrollView } from 'react-native';
import { statusOf } from '@/fields/readValue';
import { useTranslation } from '@/i18n/useTranslation';
import { Modal } from '@/model/records/Modal';
import { StatusListItem } from '@/ui/choices/StatusListItem';
import { GrowingRows } from '@/ui/lists/GrowingRows';
import { EditSheet } from './EditSheet';
import { EditSheetHeader } from './EditSheetHeader';
import { useEditModal } from './useEditModal';
import { useModalStyles } from './useModalStyles';

export function StatusFieldEditor() {
  return (
    <EditSheet name={Modal.statusEditor} testID="status-field-edit-modal" isTall>
      <StatusList />
    </EditSheet>
  );
}

const StatusList = observer(function StatusList() {
  const styles = useModalStyles();
  const { t } = useTranslation();
  const { field, value, choose, close } = useEditModal();
  // The stored status is reduced to what can be compared with the value of a choice. A press
  // passes on the whole choice instead, and as choose is called without staysOpen, it also closes
  // the sheet.
  const current = statusOf(value);
  return (
    <>
      <EditSheetHeader title={t('solutions.fields.select-status')} onDone={close} />
      <ScrollView testID="status-list" contentContainerStyle={styles.listContent}>
        <GrowingRows>
          {(field.params.choices ?? []).map((choice) => (
            <StatusListItem
              key={choice.value}
              item={choice}
              isSelected={choice.value === current}
              // Selecting the current status changes nothing, because the stored status also has the date of
              // its last change.
              onSelect={() => (choice.value === current ? close() : choose(choice))}
            />
          ))}
        </GrowingRows>
      </ScrollView>
    </>
  );
});
