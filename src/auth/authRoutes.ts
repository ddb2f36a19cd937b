import type { DeepLinkParams } from '@/api/deepLinks';
import type { NestedScreen } from '@/navigation/RouteParams';
import type {
  CheckEmailParams,
  EditPasswordType,
  ResetPasswordParams,
  SuccessResetParams,
} from './password/passwordParams';
import type { CheckMFAParams } from './services/checkMFA';
import type { SignInResult } from './services/onSuccess';
import type { Invitation, InvitedProfile, SSOConfig } from './services/RegistrationService';
import type { PrimaryInterestsParams, SetupAccountParams } from './sign-up/signUpParams';

export interface InviteParams {
  invite: Invitation;
  token: string;
}

interface PrepareAccountParams extends InviteParams {
  unfinishedData: Partial<InvitedProfile>;
}

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    /** A link that arrived while the app was running. */
    Root: { link?: string };
    /** The result of a single sign-on, with which the sign-in screen continues. */
    Auth: { loginResponse?: SignInResult };
    SSOAuthNavigator: undefined;
    AccountList: undefined;
    checkMFA: CheckMFAParams;
    /** The link to follow once the workspace is loaded. */
    ProgressCircle: DeepLinkParams;
    /** With `initial: false`, the first screen of the sign-up lies below the one opened. */
    signUp:
      | NestedScreen<'SUCreateAccount'>
      | (NestedScreen<'SUCheckCode' | 'SUSetupAccount'> & { initial: false })
      | undefined;
    inviteFlow: NestedScreen<'INInviteAccept' | 'INNoValidInvite'> | PrepareAccountParams;
    resetPassword: NestedScreen<'forgotPassword' | 'invalidRestoreLink' | 'resetPassword' | 'changePassword'>;
  }

  interface NestedRouteParams {
    /** An address that turned out to have an account. */
    SUHome: { registeredEmail?: string };
    SUCheckCode: { email: string };
    SUSetupAccount: SetupAccountParams;
    SUCreateAccount: { accountName?: string };
    SUPrimaryInterests: PrimaryInterestsParams;

    INPrepareAccount: PrepareAccountParams;
    INAuthMethod: InviteParams;
    INInviteAccept: InviteParams;
    INNoValidInvite: undefined;

    ssoWorkspaces: { workspaces: SSOConfig[] };

    forgotPassword: undefined;
    checkEmail: CheckEmailParams;
    invalidRestoreLink: { isAuthorized: boolean };
    successReset: SuccessResetParams;
    resetPassword: ResetPasswordParams;
    changePassword: { type: EditPasswordType };
  }
}
