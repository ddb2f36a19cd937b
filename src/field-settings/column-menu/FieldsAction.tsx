/*
 * Shows the menu for the column whose slug is in the field store, and keeps the wanted grouping
 * until the sheet is finished. The list of actions reports a choice through onGroup, and finishing
 * saves it and closes. Cancel closes without saving the grouping.
 */
import { useIsFocused } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { useTranslation } from '@/i18n/useTranslation';
import { Modal } from '@/model/records/Modal';
import { useFilterSwitch } from '@/report-engine/useFilterSwitch';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';
import { LoadingIndicator } from '@/ui/feedback/LoadingIndicator';
import { useDeletedNotice } from '@/ui/hooks/useDeletedNotice';
import { useSaveAndClose } from '@/ui/hooks/useSaveAndClose';
import { HeaderDivider } from '@/ui/lists/dividers';
import { FormSheetModal } from '@/ui/sheets/FormSheetModal';
import { ModalHeader } from '@/ui/sheets/ModalHeader';
import { IsSheetCovered } from '@/ui/sheets/sheetAround';
import { useLatest } from '@/utils/useLatest';
import { ActionList } from './ActionList';
import { useGroupBy } from './useGroupBy';

/** The menu of a column. Sorting applies at once, grouping with "Done". */
export const FieldsAction = observer(function FieldsAction() {
  const { t } = useTranslation();
  const { applicationListStore, fieldEditorModalStore, fieldStore } = useStores();
  const { applicationId } = useCurrentSolution();
  // Held in a ref so that the effect below can call the newest function on closing without running
  // again whenever the function changes.
  const requestRecords = useLatest(useFilterSwitch().requestRecordsForReportSwitch);
  const groupBy = useGroupBy();
  const close = fieldEditorModalStore.closeFieldEditorModal;
  // Each open solution has this menu.
  const isFocused = useIsFocused();
  const isOpen = isFocused && fieldEditorModalStore.fieldEditorModal === Modal.fieldsAction;
  const field = applicationListStore.getField(applicationId, fieldStore.currentFieldSlug);
  // A closed menu counts as having its field, so the notice appears only if the field vanishes
  // while the menu is open.
  useDeletedNotice(!isOpen || field !== undefined, field?.label ?? '', close);

  // The wanted grouping belongs to one opening of the menu.
  const [wasOpen, setWasOpen] = useState(isOpen);
  const [isGrouped, setIsGrouped] = useState<boolean>();
  // Resetting during rendering, not in an effect, keeps the choice made for the last column from
  // being drawn for the next one.
  if (isOpen !== wasOpen) {
    setWasOpen(isOpen);
    setIsGrouped(undefined);
  }
  // Another order, or a filter without the hidden field, may need other records.
  useEffect(() => {
    if (!isOpen) return;
    // Returned as the cleanup, so the request goes out when the menu closes or unmounts, not when
    // it opens.
    const requestMissing = () => void requestRecords.current();
    return requestMissing;
  }, [isOpen, requestRecords]);

  const { isSaving, saveAndClose } = useSaveAndClose(close);
  // Also runs when the sheet is dismissed. Without a field or a choice there is nothing to save,
  // and the menu just closes.
  const finish = () =>
    void saveAndClose(() => (field && isGrouped !== undefined ? groupBy(field.slug, isGrouped) : undefined));
  return (
    <IsSheetCovered value={isSaving}>
      <FormSheetModal testID="column-menu" closeOnSwipe={false} isVisible={isOpen} onClose={finish}>
        <ModalHeader
          title={t('solutions.fields.action')}
          onCancel={close}
          rightComponent="done"
          rightComponentAction={finish}
        />
        <HeaderDivider />
        <LoadingIndicator>
          {field ? (
            <ActionList field={field} isGrouped={isGrouped} onGroup={setIsGrouped} onClose={close} />
          ) : null}
        </LoadingIndicator>
      </FormSheetModal>
    </IsSheetCovered>
  );
});
