import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { useTranslation } from '@/i18n/useTranslation';
import { getShownName } from '@/model/people/getShownName';
import { navigate } from '@/navigation/navigationRef';
import { GeneralScreen } from '@/navigation/routes';
import { Alert } from '@/platform/Alert';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';
import { useLatest } from '@/utils/useLatest';

/**
 * Says so when someone else deletes the open solution, or takes the member's access away. Members who delete it
 * themselves leave it right away.
 */
export function useLeaveDeletedSolution() {
  const { t } = useTranslation();
  const isFocused = useIsFocused();
  const { membersById } = useStores().memberStore;
  const { name, delete_date, access_removed_by: remover } = useCurrentSolution().currentSolution;
  const isGone = isFocused && Boolean(delete_date);
  const getText = () => {
    if (remover === undefined) return t('solution-edit.deleted-by-others', { $solutionName: name });
    if (remover === null) return t('solution-edit.no-longer-available', { $name: name });
    const member = membersById.get(remover);
    const user = member ? getShownName(member) : t('notifications.unknown-actor');
    return t('notifications.message.removed-access', { $user: user, $solution: name });
  };
  const tell = useLatest(() => {
    Alert.alert(t('common.warning'), getText(), [
      { text: t('solutions.edit.exit-solution'), onPress: () => navigate(GeneralScreen.solutionStack) },
    ]);
  });
  useEffect(() => {
    if (isGone) tell.current();
  }, [isGone, tell]);
}
