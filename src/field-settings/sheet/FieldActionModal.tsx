import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { Colors } from '@/model/colors/Colors';
import { useActionSheet } from '@/platform/useActionSheet';
import { useFieldsToDisplay } from '@/report-engine/useFieldsToDisplay';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { withBusy } from '@/stores/withBusy';
import { RemoveIcon } from '@/ui/icons/icons';
import { ActionListItem } from '@/ui/lists/ActionListItem';
import { HeaderDivider } from '@/ui/lists/dividers';
import { ModalHeader } from '@/ui/sheets/ModalHeader';
import { ModalWrapper } from '@/ui/sheets/ModalWrapper';
import { useFieldHook } from '../useFieldHook';

type Props = {
  isVisible: boolean;
  setVisible: (isVisible: boolean) => void;
  /** The title: the label with which the sheet opened. */
  fieldLabel: string;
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
  const { showActionSheetWithOptions } = useActionSheet();
  const { fieldSlug = '' } = useFieldHook();
  // The table that Save works on, which may not be that of the report.
  const { id: applicationId, structure } = useRecordModalData().currentApplication;
  const { deleteField, getDeleteMessageAlertData } = useFieldsToDisplay();

  const remove = () =>
    withBusy(
      async () => {
        setVisible(false);
        await deleteField(fieldSlug, applicationId);
        handleClose();
      },
      { applicationId, fieldSlug },
    );
  const askToDelete = () => {
    const field = structure.find(({ slug }) => slug === fieldSlug);
    const question = getDeleteMessageAlertData(field, applicationId);
    showActionSheetWithOptions(
      {
        title: question.deleteMessageTitle,
        message: question.deleteMessage,
        options: question.deleteOptions.map(({ title }) => title),
        destructiveButtonIndex: question.canBeDeleted ? 0 : undefined,
        cancelButtonIndex: question.deleteOptions.length - 1,
      },
      (choice = -1) => {
        if (question.deleteOptions[choice]?.value) void remove();
      },
    );
  };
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
      <View style={{ margin: 16 }}>
        <ActionListItem
          testID="delete-field"
          item={{
            title: t('solutions.fields.delete-field'),
            icon: <RemoveIcon size={20} fill={Colors.custom10} />,
            activeColor: Colors.custom10,
            onPress: askToDelete,
          }}
        />
      </View>
    </ModalWrapper>
  );
});
