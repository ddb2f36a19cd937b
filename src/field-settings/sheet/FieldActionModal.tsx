/*
 * Offers to duplicate or delete the field whose slug the sheet was opened with, looked up in the
 * current table. Neither happens on the first press: duplicating opens a second modal inside this
 * one, and deleting goes through `askToDelete`. Each action closes the menu and then leaves the
 * sheet, deletion through `handleClose` and duplication through the navigation.
 */
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { View } from 'react-native';
import { hasReachedFieldsLimit } from '@/fields/fieldLimits';
import { useTranslation } from '@/i18n/useTranslation';
import { Colors } from '@/model/colors/Colors';
import { FieldType } from '@/model/fields/FieldType';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { DuplicateIcon, RemoveIcon } from '@/ui/icons/icons';
import { ActionListItem } from '@/ui/lists/ActionListItem';
import { HeaderDivider } from '@/ui/lists/dividers';
import { ModalHeader } from '@/ui/sheets/ModalHeader';
import { ModalWrapper } from '@/ui/sheets/ModalWrapper';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { DuplicateFieldModal } from '../duplicate-field/DuplicateFieldModal';
import { useAskToDelete } from '../useAskToDelete';
import { useFieldHook } from '../useFieldHook';

type Props = {
  isVisible: boolean;
  setVisible: (isVisible: boolean) => void;
  /** The title: the label with which the sheet opened. */
  fieldLabel: string;
  /**
   * Leaves the sheet below the menu; called once the field has been deleted.
   */
  handleClose: () => void;
};

/** The menu of a stored field. */
export const FieldActionModal = observer(function FieldActionModal({
  isVisible,
  setVisible,
  fieldLabel,
  handleClose,
}: Props) {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const { adaptiveSolutionColor: color } = useAdaptiveSolutionColor();
  const { fieldSlug = '' } = useFieldHook();
  const { id: applicationId, structure } = useRecordModalData().currentApplication;
  // Undefined when the table has no field with this slug, for instance once it has been deleted.
  // The limit check therefore reads the type with `?.`, and the duplicate modal is rendered only
  // for a field that was found.
  const field = structure.find(({ slug }) => slug === fieldSlug);
  const askToDelete = useAskToDelete();
  // Separate from `isVisible` because the duplicate modal is a child of the menu: the menu has to
  // stay open meanwhile, and cancelling returns to it.
  const [isDuplicating, setIsDuplicating] = useState(false);
  // While a sub-items field is edited, the loaded limits are those of its columns.
  const isLimitReached =
    field?.field_type !== FieldType.subitemsfield && hasReachedFieldsLimit(field?.field_type, applicationId);

  return (
    <ModalWrapper
      isVisible={isVisible}
      onClose={() => setVisible(false)}
      isDefaultPaddings={false}
      borderRadius={16}
    >
      <ModalHeader
        hasTopBar
        title={fieldLabel}
        titleTextTransform="none"
        leftComponent="none"
        rightComponent="none"
      />
      <HeaderDivider />
      <View style={{ margin: 16, gap: 8 }}>
        <ActionListItem
          testID="duplicate-field"
          isDisabled={isLimitReached}
          item={{
            title: t('solutions.fields.duplicate-field'),
            touchLabel: 'DuplicateFieldButton',
            icon: <DuplicateIcon size={20} fill={color} />,
            // Opens the second modal without hiding the menu, which would hide its child as well.
            onPress: () => setIsDuplicating(true),
          }}
        />
        <ActionListItem
          testID="delete-field"
          item={{
            title: t('solutions.fields.delete-field'),
            touchLabel: 'DeleteFieldButton',
            icon: <RemoveIcon size={20} fill={Colors.custom10} />,
            activeColor: Colors.custom10,
            // The two callbacks mark different moments: confirming only hides the menu, and the
            // sheet stays open until `onDeleted` reports that the field is gone.
            onPress: () =>
              askToDelete(fieldSlug, { onConfirm: () => setVisible(false), onDeleted: handleClose }),
          }}
        />
      </View>
      {field ? (
        <DuplicateFieldModal
          isVisible={isDuplicating}
          field={field}
          onCancel={() => setIsDuplicating(false)}
          onDone={() => {
            // Both modals are closed before going back, because the navigation may be held up by a
            // question. If the member then stays, the sheet is there with nothing on top of it.
            setIsDuplicating(false);
            setVisible(false);
            // Asks before changes of the original are lost.
            navigation.goBack();
          }}
        />
      ) : null}
    </ModalWrapper>
  );
});
