import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { quietly } from '@/api/api';
import { captureDataValidationErrorsDefaultValues, FeatureFlag } from '@/platform/configCat';
import { network } from '@/platform/network';
import { useFeatureFlag } from '@/platform/useFeatureFlag';
import { useStores } from '@/stores/useStores';
import { catchUpWorkspace } from './catchUp';
import { loadNotifications } from './loadNotifications';
import { subscribers } from './subscribers';
import { webSocketClient } from './webSocketClient';

const { userSubscribers, solutionSubscribers, myWorkSubscribers, favoriteSubscribers } = subscribers;

const noScopes = JSON.stringify(captureDataValidationErrorsDefaultValues);

/** Renders nothing; holds the member's own subscriptions while the app runs. */
export const WebSocketWrapper = observer(function WebSocketWrapper() {
  const { accountStore, memberStore, userPreferencesStore } = useStores();
  const { accountId, currentAccount } = accountStore;
  const { currentMemberId, currentMember, user } = memberStore;
  const { reUDID } = userPreferencesStore;
  const memberId = currentMember?.id;
  const email = currentMember?.email?.[0];

  // Read the flag here, so that services know which kinds of invalid data to report.
  useFeatureFlag(FeatureFlag.CaptureDataValidationErrors, noScopes);

  useEffect(() => {
    if (accountId && currentAccount?.settings?.websocket_url) void webSocketClient.resetWs();
    // The member left the workspace: late messages must not reach the stores of the next one.
    if (!currentAccount) webSocketClient.close();
  }, [accountId, currentAccount]);

  useEffect(() => network.onMayHaveChanged(() => webSocketClient.check()), []);

  useEffect(() => {
    if (!currentMemberId) return;
    const undoNotifications = userSubscribers.currentUserNotifications(currentMemberId);
    const undoSolutions = solutionSubscribers.solutionUpdate(currentMemberId);
    let isWanted = webSocketClient.isOpen;
    // What changed before this subscription was not pushed.
    if (isWanted)
      void catchUpWorkspace(
        () => loadNotifications(quietly),
        () => isWanted,
      );
    return () => {
      isWanted = false;
      undoNotifications();
      undoSolutions();
    };
  }, [accountId, currentMemberId, reUDID]);

  useEffect(() => {
    if (accountId && memberId) userSubscribers.currentUserInfo(memberId, email);
  }, [accountId, memberId, email, reUDID]);

  useEffect(() => {
    if (currentMemberId) return myWorkSubscribers.myWorkUpdate(currentMemberId);
    return undefined;
  }, [currentMemberId, reUDID]);

  useEffect(() => {
    if (user?.slug) return favoriteSubscribers.favoriteUpdate(user.slug);
    return undefined;
  }, [accountId, user, reUDID]);

  return null;
});
