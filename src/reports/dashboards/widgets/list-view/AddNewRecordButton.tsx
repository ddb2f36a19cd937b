import { observer } from 'mobx-react-lite';
import { useTranslation } from '@/i18n/useTranslation';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useWorkspacePermissions } from '@/stores/useWorkspacePermissions';
import { Touchable } from '@/ui/buttons/Touchable';
import { AddIcon } from '@/ui/icons/icons';
import { useNavigateCreateRecord } from '@/ui/navigation/useNavigateCreateRecord';
import { useTheme } from '@/ui/theme/useTheme';

/** Opens the form of a new record in the widget's application. */
export const AddNewRecordButton = observer(function AddNewRecordButton() {
  const { t } = useTranslation();
  const { colors } = useTheme().currentTheme;
  const current = useCurrentSolution();
  const { permissions } = useWorkspacePermissions();
  const { handleNavigateCreateRecord } = useNavigateCreateRecord();
  if (!permissions.canAddRecord) return null;
  return (
    <Touchable
      testID="add-new-record-button"
      accessibilityLabel={t('accessibility.add-record')}
      disabled={!current.applicationId}
      hitSlop={{ left: 7, right: 10, top: 12, bottom: 12 }}
      onPress={() =>
        handleNavigateCreateRecord({
          applicationId: current.applicationId,
          solution: current.currentSolution,
          currentReport: current.currentReport,
          linkedApplicationId: '',
        })
      }
    >
      <AddIcon size={14} fill={colors.icon.darkGrey} />
    </Touchable>
  );
});
