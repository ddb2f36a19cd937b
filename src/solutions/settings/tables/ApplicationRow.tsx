/*
 * Draws one table as a row, with a menu button for members who may edit. Pressing the row only
 * reports the table's id to the parent. The menu button instead writes to two shared stores, first
 * the table to edit and then the modal to show; the duplicate dialog, for example, takes its
 * source table from there and not from props.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { AppListItemModel } from '@/api/appListValidations';
import { useTranslation } from '@/i18n/useTranslation';
import { Modal } from '@/model/records/Modal';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';
import { Touchable } from '@/ui/buttons/Touchable';
import { MoreVerticalIcon } from '@/ui/icons/icons';
import { ModalActionListItem } from '@/ui/lists/ModalActionListItem';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useTheme } from '@/ui/theme/useTheme';

interface Props {
  application: AppListItemModel;
  canEdit: boolean;
  onOpen: (applicationId: string) => void;
  /** Set while the row can be dragged, so that a long press does not also open the table. */
  onLongPress?: () => void;
}

const useStyles = makeStyles(({ colors }) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    backgroundColor: colors.materialColorPalette.colorBackground,
  },
  item: { flex: 1 },
  more: { width: 52, height: 44, alignItems: 'center', justifyContent: 'center', outlineOffset: -2 },
}));

/** One table in the list. */
export const ApplicationRow = observer(function ApplicationRow({
  application,
  canEdit,
  onOpen,
  onLongPress,
}: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { colors } = useTheme().currentTheme;
  const { applicationListStore, solutionCurrentModalStore, solutionStore } = useStores();
  const { applicationId, adaptiveSolutionColor } = useCurrentSolution();
  // `applicationId` is the table that is open in the solution, not the one of this row. The match
  // makes the title bold and gives it the solution's colour.
  const isCurrent = application.id === applicationId;

  const edit = () => {
    // The table has to be in the store before the modal opens, because a dialog reads it while
    // mounting and would otherwise start with the table edited before.
    const stored = applicationListStore.getCurrentApplication(application.id);
    // The list item wins where both have a field: a stored name 'Old' and a listed name 'New' give
    // 'New', while fields that only the stored table has are kept. If nothing is stored, the
    // spread adds nothing.
    solutionStore.setEditableApplication({ ...stored, ...application });
    solutionCurrentModalStore.setCurrentModal(Modal.editApplication);
  };

  return (
    <View style={styles.row}>
      <ModalActionListItem
        testID={`application-${application.name}`}
        renderIcon={false}
        isActive={isCurrent}
        isSelected={isCurrent}
        style={styles.item}
        item={{
          title: application.name,
          boldTitle: isCurrent,
          activeColor: isCurrent ? adaptiveSolutionColor : undefined,
          onPress: () => onOpen(application.id),
          onLongPress,
        }}
      />
      {canEdit ? (
        <Touchable
          testID={`edit-application-${application.name}`}
          accessibilityLabel={`${t('solutions.edit.title')}: ${application.name}`}
          onPress={edit}
          style={styles.more}
        >
          <MoreVerticalIcon size={22} fill={colors.texts.lightGray} />
        </Touchable>
      ) : null}
    </View>
  );
});
