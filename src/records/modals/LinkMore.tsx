/*
 * Shows a small menu for one linked record, with a row that shares it and a row that removes it
 * from the field. The record id and the field value both come from useEditModal, so the menu takes
 * no props. Removing passes the shortened list to `done` at once, without a draft.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { asList, plainText } from '@/fields/readValue';
import { useTranslation } from '@/i18n/useTranslation';
import { Colors } from '@/model/colors/Colors';
import { Modal } from '@/model/records/Modal';
import { ExportIcon, RemoveIcon } from '@/ui/icons/icons';
import { ActionListItem } from '@/ui/lists/ActionListItem';
import { HeaderDivider } from '@/ui/lists/dividers';
import { useShare } from '@/ui/records/useShare';
import { ModalHeader } from '@/ui/sheets/ModalHeader';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { EditSheet } from './EditSheet';
import { useEditModal } from './useEditModal';

const useStyles = makeStyles(() => ({ rows: { paddingHorizontal: 16, paddingVertical: 8 } }));

/** The menu of one link in a linked-record field. */
export function LinkMore() {
  return (
    <EditSheet name={Modal.recordsToLinkMoreModal}>
      <LinkActions />
    </EditSheet>
  );
}

const LinkActions = observer(function LinkActions() {
  const styles = useStyles();
  const { t } = useTranslation();
  // `recordId` is the linked record the menu was opened for, not the record that holds the field:
  // the remove row looks for it among the field's own entries.
  const { recordId, value, done, close } = useEditModal();
  const { shareLinkedRecord } = useShare(recordId);
  const { adaptiveSolutionColor, theme } = useAdaptiveSolutionColor();
  return (
    <>
      <ModalHeader
        hasTopBar
        title={t('linked-record.more-modal.link.title')}
        leftComponent="none"
        onClose={close}
      />
      <HeaderDivider />
      <View style={styles.rows}>
        <ActionListItem
          item={{
            title: t('linked-record.more-modal.link.share'),
            icon: <ExportIcon fill={adaptiveSolutionColor} />,
            onPress: () => void shareLinkedRecord(),
          }}
        />
        <ActionListItem
          testID="linked-record-delete"
          item={{
            title: t('linked-record.more-modal.link.remove'),
            icon: <RemoveIcon fill={Colors.custom10} />,
            activeColor: theme.colors.main.error,
            // Entries are compared as plain text, and every match goes, so removing 'a' from ['a',
            // 'b', 'a'] leaves ['b']. Removing the last link passes on an empty list, not null.
            onPress: () => done(asList(value).filter((id) => plainText(id) !== recordId)),
          }}
        />
      </View>
    </>
  );
});
