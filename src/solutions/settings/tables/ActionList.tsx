/*
 * Renders the actions of the table being edited: move, duplicate and delete. The first two only
 * put a value into the shared modal store; this observer then renders the matching dialog below
 * the rows, and the dialog does the work. Deleting has no dialog here and is handed to its own
 * hook.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { Modal } from '@/model/records/Modal';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';
import { TooltipErrorInfo } from '@/ui/feedback/TooltipErrorInfo';
import { useLeaveSheets } from '@/ui/hooks/useLeaveSheets';
import { ArrowRight } from '@/ui/icons/ArrowRight';
import { DuplicateIcon, RemoveIcon } from '@/ui/icons/icons';
import { ActionListItem } from '@/ui/lists/ActionListItem';
import { ThinDivider } from '@/ui/lists/dividers';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useTheme } from '@/ui/theme/useTheme';
import { MoveIcon } from '../settingsIcons';
import { DuplicateApplicationModal } from './DuplicateApplicationModal';
import { isMovable } from './isMovable';
import { MoveApplicationModal } from './MoveApplicationModal';
import { useDeleteApplication } from './useDeleteApplication';

const useStyles = makeStyles(() => ({
  list: { padding: 16 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  action: { flex: 1 },
  divider: { marginVertical: 8 },
}));

/** The menu of a table, except for its name. */
export const ActionList = observer(function ActionList() {
  const styles = useStyles();
  const { t } = useTranslation();
  const { colors } = useTheme().currentTheme;
  const { solutionCurrentModalStore } = useStores();
  // One value says which modal is open, so the two dialogs at the end can't be rendered together.
  // It is read while rendering, which makes this observer render again when it changes. The setter
  // is called detached from the store, so it must not depend on its `this`.
  const { currentModal, setCurrentModal } = solutionCurrentModalStore;
  const { solutionId, adaptiveSolutionColor } = useCurrentSolution();
  // This depends on the solution, not on the single table. When it is false, the move row stays
  // visible but is disabled and grey, and a tooltip with the reason takes the place of the arrow.
  const canMove = isMovable(solutionId);
  const leaveSheets = useLeaveSheets();
  const deleteApplication = useDeleteApplication();
  // Once the table is moved or duplicated, this sheet closes too.
  const open = (modal: Modal) => leaveSheets(() => setCurrentModal(modal));
  return (
    <View style={styles.list}>
      <View style={styles.row}>
        <ActionListItem
          testID="move-application"
          isDisabled={!canMove}
          style={styles.action}
          item={{
            title: t('solutions.edit.move-to-another-solution'),
            icon: <MoveIcon fill={canMove ? adaptiveSolutionColor : colors.icon.disableColor} />,
            activeColor: canMove ? undefined : colors.texts.gray,
            onPress: () => open(Modal.moveApplication),
          }}
          rightComponent={canMove ? <ArrowRight /> : undefined}
        />
        {canMove ? null : (
          <TooltipErrorInfo
            shouldShowToolTip
            infoIconSize={20}
            infoIconColor={colors.icon.disableColor}
            tooltipText="solutions.edit.tooltip-move-application-message"
          />
        )}
      </View>
      <ActionListItem
        item={{
          title: t('solutions.edit.duplicate'),
          icon: <DuplicateIcon fill={adaptiveSolutionColor} />,
          // There is no check for room at this point: the dialog opens even in a full solution,
          // and the limit is tested when the copy is submitted.
          onPress: () => open(Modal.duplicateApplication),
        }}
        rightComponent={<ArrowRight />}
      />
      <ThinDivider style={styles.divider} />
      <ActionListItem
        testID="delete-application"
        item={{
          title: t('solutions.edit.delete'),
          icon: <RemoveIcon fill={colors.main.error} />,
          activeColor: colors.main.error,
          onPress: deleteApplication,
        }}
        rightComponent={<ArrowRight />}
      />
      {currentModal === Modal.duplicateApplication ? <DuplicateApplicationModal /> : null}
      {currentModal === Modal.moveApplication ? <MoveApplicationModal /> : null}
    </View>
  );
});
