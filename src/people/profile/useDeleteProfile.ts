/*
 * Lets the signed-in member delete their own profile. The function that the hook returns just
 * opens the alert; its destructive button starts the deletion, which runs as a busy task and ends
 * in signing out once the status says deleted. Where the outcome has to be looked up, it is read
 * from the list of accounts.
 */
import { AccountService } from '@/api/AccountService';
import { MemberService } from '@/api/MemberService';
import { type OnceRequest, sendOnce } from '@/api/sendOnce';
import { useTranslation } from '@/i18n/useTranslation';
import { MemberStatuses } from '@/model/people/MemberStatuses';
import { signOut } from '@/navigation/signOut';
import { Alert } from '@/platform/Alert';
import { useStores } from '@/stores/useStores';
import { withBusy } from '@/stores/withBusy';
import { tell } from '@/ui/feedback/tell';

/** Asks for confirmation, then removes the signed-in member from the workspace and signs out. */
export function useDeleteProfile() {
  const { t } = useTranslation();
  const { accountStore, applicationListStore, memberStore } = useStores();

  const deleteProfile = async () => {
    // The ids are read when the member confirms and not on render, so they are those of that
    // moment.
    const { currentMemberId } = memberStore;
    const membersApplicationId = applicationListStore.getMembersApplication?.id;
    // Both are loaded shortly after the workspace has opened.
    if (!currentMemberId || !membersApplicationId) {
      tell(t('progress.error-dialog-title'), t('progress.error-dialog-message'));
      return;
    }
    // Taken before the request, so that the later comparison is with the workspace in which the
    // deletion began.
    const { accountId } = accountStore;
    const request: OnceRequest<object, MemberStatuses> = {
      send: () => MemberService.deleteMember(currentMemberId, membersApplicationId),
      // From then on, the platform refuses every request in this workspace.
      async findDone(_values, _before, alerts) {
        const accounts = await AccountService.getAccounts(alerts);
        // A workspace that is still listed proves no deletion, so the answer is undefined. With
        // the id "acme", a list of "acme" and "other" gives undefined, and a list of just "other"
        // gives deleted.
        return accounts.some(({ slug }) => slug === accountId) ? undefined : MemberStatuses.deleted;
      },
    };
    // The key names the member, which keeps deletions of different members apart. The values are
    // empty because the ids are already bound in the request.
    const status = await withBusy(() => sendOnce(`deletion of ${currentMemberId}`, request, {}), {
      member: currentMemberId,
    });
    // Any other result, including undefined, leaves the member signed in.
    if (status === MemberStatuses.deleted) await signOut();
  };

  return () =>
    Alert.alert(t('user-profile.delete-user-profile.title'), t('user-profile.delete-user-profile.subtitle'), [
      { text: t('common.cancel'), style: 'cancel' },
      {
        text: t('user-profile.delete-user-profile.confirm-text'),
        style: 'destructive',
        onPress: () => void deleteProfile(),
      },
    ]);
}
