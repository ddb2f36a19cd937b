import { useRef } from 'react';
import { AppLinkType, AuthenticateType, type DeepLinkParams } from '@/api/deepLinks';
import { isServiceFailure } from '@/api/isServiceFailure';
import { i18n } from '@/i18n/i18n';
import { navigate } from '@/navigation/navigationRef';
import {
  GeneralScreen,
  InviteNavigationScreens,
  PasswordResetScreens,
  SignUpNavigationScreens,
} from '@/navigation/routes';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { getStores } from '@/stores/getStores';
import { useLoad } from '@/ui/hooks/useLoad';
import { loadAccountEntry } from '../entry/loadAccountEntry';
import { PasswordService } from '../services/PasswordService';
import { RegistrationService } from '../services/RegistrationService';
import { forgetUnfinishedEntry, keepUnfinishedEntry, readUnfinishedEntry } from '../services/unfinishedEntry';
import { followAfterSignIn } from '../sign-in/enterOwnWorkspace';
import { AuthState } from '../sign-up/AuthState';
import { findProviderSignUp } from '../sign-up/providerSignUp';
import type { SetupAccountParams } from '../sign-up/signUpParams';
import { findLaunchLink, restoreSession } from './findLaunchLink';
import { firstAnswer } from './firstAnswer';
import { isAuthorized } from './isAuthorized';

/** Navigates to the screen that a launch opens. */
type Destination = () => void;

const toSignIn: Destination = () => navigate(GeneralScreen.auth);
const toAccountList: Destination = () => navigate(GeneralScreen.accountList);
const toSignUpCode = (email: string) => () => {
  toSignIn();
  const params = { email };
  navigate(GeneralScreen.signUp, { screen: SignUpNavigationScreens.checkCode, params, initial: false });
};

const toSetup = (params: SetupAccountParams) => () => {
  toSignIn();
  navigate(GeneralScreen.signUp, {
    screen: SignUpNavigationScreens.setupAccount,
    params,
    initial: false,
  });
};

/**
 * Decides, once, which screen a launch opens. Does nothing if the start screen has unmounted, because a newer
 * one takes over. When the service fails or cannot be reached, the start screen offers a retry.
 *
 * @param onSession called as soon as a stored session is found
 */
export function useLinkFlow(newLink: string | undefined, onSession: () => void) {
  /** The system tells the link that started the app only once, so a retry must not ask for it again. */
  const link = useRef<Promise<DeepLinkParams | undefined>>(undefined);
  /** A request that was not answered yet goes on beside the retry. */
  const attempts = useRef<Promise<Destination>[]>([]);

  const decide = async (): Promise<Destination> => {
    try {
      // The logo stays until the texts of the device's language are there.
      await i18n.ready;
      if (await restoreSession()) onSession();
      link.current ??= findLaunchLink(newLink);
      return await findDestination(await link.current);
    } catch (error) {
      if (isServiceFailure(error)) throw error;
      void ErrorReportingService.captureException(error);
      return toSignIn;
    }
  };
  return useLoad(
    newLink ?? 'launch',
    () => {
      attempts.current.push(decide());
      return firstAnswer(attempts.current);
    },
    (go) => go(),
  );
}

async function findDestination(launchLink: DeepLinkParams | undefined): Promise<Destination> {
  const isPlainLaunch = !launchLink?.appLinkType && !launchLink?.accountId;
  const unfinished = isPlainLaunch ? await readUnfinishedEntry() : {};
  const params = unfinished.link ?? launchLink;
  const isSignedIn = await isAuthorized();
  if (params?.appLinkType !== AppLinkType.authenticate) {
    const signUp = isSignedIn ? await findProviderSignUp() : undefined;
    if (signUp) return toSetup(signUp);
    if (isSignedIn) return openWorkspace(params);
    followAfterSignIn(params);
    return unfinished.signUpEmail ? toSignUpCode(unfinished.signUpEmail) : toSignIn;
  }
  const { type, token } = params.authenticate ?? {};
  const isReset = type === AuthenticateType.forgoPassword;
  const isInvitation = type === AuthenticateType.invite && token;
  // With only the sign-in form to come back to, a reload opens the workspace of whoever still has a session.
  if (!isReset && !isInvitation) return toSignIn;
  keepUnfinishedEntry({ link: params });
  return isInvitation ? openInvitation(token) : openPasswordReset(token ?? '', isSignedIn);
}

/** The workspace of the link, else the member's own. */
async function openWorkspace(params?: DeepLinkParams): Promise<Destination> {
  try {
    const { handleAccountNavigation, resumeSession } = await loadAccountEntry();
    const { slug, known } = await resumeSession(params?.accountId);
    if (!slug || !getStores().accountStore.hasAccount(slug)) return toAccountList;
    return () => {
      handleAccountNavigation(slug, params, known).catch((error) => {
        void ErrorReportingService.captureException(error);
        toAccountList();
      });
    };
  } catch (error) {
    // The client has already shown an alert for the failed request; the list offers a retry.
    void ErrorReportingService.captureException(error);
    return toAccountList;
  }
}

async function openInvitation(token: string): Promise<Destination> {
  try {
    const invite = await RegistrationService.getInvite(token);
    if (invite.auth_state === AuthState.registered) {
      const params = { invite, token };
      return () =>
        navigate(GeneralScreen.inviteFlow, { screen: InviteNavigationScreens.inviteAccept, params });
    }
    const unfinishedData = await RegistrationService.GetUnfinishedSignupData(token);
    return () => navigate(GeneralScreen.inviteFlow, { invite, unfinishedData, token });
  } catch (error) {
    if (isServiceFailure(error)) throw error;
    forgetUnfinishedEntry();
    return () => navigate(GeneralScreen.inviteFlow, { screen: InviteNavigationScreens.noValidInvite });
  }
}

async function openPasswordReset(token: string, isSignedIn: boolean): Promise<Destination> {
  const { resetPassword, invalidRestoreLink } = PasswordResetScreens;
  const params = { isAuthorized: isSignedIn };
  try {
    await PasswordService.checkRestoreToken(token);
    return () =>
      navigate(GeneralScreen.resetPassword, { screen: resetPassword, params: { ...params, token } });
  } catch (error) {
    if (isServiceFailure(error)) throw error;
    forgetUnfinishedEntry();
    return () => navigate(GeneralScreen.resetPassword, { screen: invalidRestoreLink, params });
  }
}
