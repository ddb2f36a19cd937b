import { observer } from 'mobx-react-lite';
import { useRef } from 'react';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { PrintIcon, SolutionDescriptionIcon } from '@/ui/icons/icons';
import { ActionListItem } from '@/ui/lists/ActionListItem';
import { ThinDivider } from '@/ui/lists/dividers';
import { ModalHeader } from '@/ui/sheets/ModalHeader';
import { ModalWrapper } from '@/ui/sheets/ModalWrapper';

interface Props {
  showModal: boolean;
  onClose: () => void;
  /** Called when the menu is gone, because it keeps the focus until then. Without it, the guide can only be read. */
  onEdit?: () => void;
  onPrint: () => void;
}

/** The menu of the guide. */
export const MoreModal = observer(function MoreModal({ showModal, onClose, onEdit, onPrint }: Props) {
  const { t } = useTranslation();
  const { adaptiveSolutionColor } = useCurrentSolution();
  const isEditChosen = useRef(false);
  return (
    <ModalWrapper
      isVisible={showModal}
      onClose={onClose}
      isDefaultPaddings={false}
      onModalHide={() => {
        if (isEditChosen.current) onEdit?.();
        isEditChosen.current = false;
      }}
    >
      <ModalHeader
        hasTopBar
        title={t('solution-edit.solution-information.title')}
        leftComponent="none"
        rightComponent="done"
        onClose={onClose}
      />
      <ThinDivider />
      <View style={{ minHeight: 112, paddingHorizontal: 16, justifyContent: 'center' }}>
        {onEdit ? (
          <ActionListItem
            testID="more-modal-edit-button"
            item={{
              title: t('solutions.edit.edit'),
              icon: <SolutionDescriptionIcon size={24} fill={adaptiveSolutionColor} />,
              onPress() {
                isEditChosen.current = true;
                onClose();
              },
            }}
          />
        ) : null}
        <ActionListItem
          testID="more-modal-print-button"
          item={{
            title: t('solutions.edit.print'),
            icon: <PrintIcon fill={adaptiveSolutionColor} />,
            onPress: onPrint,
          }}
        />
      </View>
    </ModalWrapper>
  );
});
