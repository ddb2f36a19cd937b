import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { useTranslation } from '@/i18n/useTranslation';
import { initialRecordModalData } from '@/model/records/RecordModalData';
import { ModalScreens } from '@/navigation/routes';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { useStores } from '@/stores/useStores';
import { useIsViewOnly } from '@/stores/useWorkspacePermissions';
import { Touchable } from '@/ui/buttons/Touchable';
import { createModalKey } from '@/ui/navigation/createModalKey';
import { useOpenSheet } from '@/ui/navigation/useOpenSheet';
import { RecordPlaceholder } from '@/ui/records/RecordPlaceholder';
import { makeStyles } from '@/ui/theme/makeStyles';
import { SmallFont } from '@/ui/theme/typography';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { useRecordForm } from '../form/RecordFormContext';
import { SubItemsGrid } from '../sub-items/SubItemsGrid';
import { getItems } from '../sub-items/subItemsValue';
import { useSubItems } from '../sub-items/useSubItems';
import type { FieldControlProps } from './FieldControlProps';
import { FieldWrapper } from './parts/FieldWrapper';
import { RecordModalAddPlusButton } from './parts/RecordModalAddPlusButton';

const SHORT_LIST = 10;

const useStyles = makeStyles(() => ({ more: { alignSelf: 'flex-start', paddingTop: 12 } }));

export const SubItemsControl = observer(function SubItemsControl({
  field,
  editable = true,
  recordId = '',
}: FieldControlProps) {
  const styles = useStyles();
  const { t } = useTranslation();
  const form = useRecordForm();
  const { recordStore } = useStores();
  const screen = useRecordModalData();
  const { applicationId, currentApplication } = screen;
  const openSheet = useOpenSheet('push');
  const { solutionTextColor } = useAdaptiveSolutionColor();
  const isViewOnly = useIsViewOnly();
  const { items, isLoading, remove } = useSubItems(field, recordId);
  const [isExpanded, setIsExpanded] = useState(false);
  const canEdit = editable && !isViewOnly && !isLoading;
  const hiddenCount = items.length - SHORT_LIST;

  const openItem = (editModalId?: string, position = getItems(form.getValue(field.slug)).length) => {
    const modalKey = createModalKey();
    recordStore.setRecordModals(modalKey, {
      ...initialRecordModalData,
      isLoading: false,
      currentApplication,
    });
    openSheet(ModalScreens.subItemEdit, {
      formMethods: form,
      field,
      recordId,
      modalKey,
      formKey: screen.modalKey,
      applicationId,
      solution: screen.currentSolution,
      editModalId,
      position,
    });
  };

  return (
    <FieldWrapper
      field={field}
      hasButtons
      testID="sub-items-field"
      disabled={!canEdit}
      onPress={() => openItem()}
    >
      {canEdit ? (
        <RecordModalAddPlusButton
          testID="add-sub-items-plus"
          label={field.label}
          onPress={() => openItem()}
        />
      ) : null}
      {items.length === 0 ? (
        <RecordPlaceholder />
      ) : (
        <SubItemsGrid
          field={field}
          items={isExpanded ? items : items.slice(0, SHORT_LIST)}
          recordId={recordId}
          editable={canEdit}
          onOpen={openItem}
          onDelete={remove}
        />
      )}
      {hiddenCount > 0 ? (
        <Touchable hitSlop={8} onPress={() => setIsExpanded(!isExpanded)} style={styles.more}>
          <SmallFont style={{ color: solutionTextColor }}>
            {isExpanded
              ? t('field-types.subItems.subItemsFields.showLess')
              : t('field-types.subItems.subItemsFields.showMore', { count: hiddenCount })}
          </SmallFont>
        </Touchable>
      ) : null}
    </FieldWrapper>
  );
});
