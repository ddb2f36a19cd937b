import { observer } from 'mobx-react-lite';
import { UserFieldEntriesAllowed } from '@/model/fields/UserFieldEntriesAllowed';
import { useStores } from '@/stores/useStores';
import { useWorkspacePermissions } from '@/stores/useWorkspacePermissions';
import { Touchable } from '@/ui/buttons/Touchable';
import { useKeptState } from '@/ui/hooks/useKeptState';
import { ArrowDownSmallIcon } from '@/ui/icons/icons';
import { Members } from '@/ui/members/Members';
import { withAlpha } from '@/ui/theme/colors';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { LogMember } from './LogMember';
import { useTimeTrackingEdit } from './useTimeTrackingEdit';

const useStyles = makeStyles(() => ({
  band: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 52,
    paddingLeft: 12,
    paddingRight: 16,
    borderRadius: 12,
  },
}));

/** Only members who may edit the solution can log time for others. */
export const MemberField = observer(function MemberField() {
  const styles = useStyles();
  const { memberSelectionStore } = useStores();
  const { canEditSolution } = useWorkspacePermissions().permissions;
  const { adaptiveSolutionColor: color, isLightTheme } = useAdaptiveSolutionColor();
  const { timeLog, changeTimeLog } = useTimeTrackingEdit();
  const [isChoosing, setIsChoosing] = useKeptState('is choosing who worked', () => false);

  const choose = () => {
    memberSelectionStore.setUserFieldEntriesAllowed(UserFieldEntriesAllowed.single);
    memberSelectionStore.setSelectedUserFieldValues([timeLog.user_id]);
    setIsChoosing(true);
  };
  return (
    <>
      <Touchable
        testID="display-members-button"
        onPress={canEditSolution ? choose : undefined}
        style={[styles.band, { backgroundColor: withAlpha(color, isLightTheme ? 0.06 : 0.1) }]}
      >
        <LogMember memberId={timeLog.user_id} />
        {canEditSolution ? <ArrowDownSmallIcon fill={color} /> : null}
      </Touchable>
      <Members
        isVisible={isChoosing}
        leftComponent="title"
        onClose={() => setIsChoosing(false)}
        onDone={(memberId) => {
          changeTimeLog({ user_id: memberId });
          memberSelectionStore.setSelectedUserFieldValues([]);
          setIsChoosing(false);
        }}
      />
    </>
  );
});
