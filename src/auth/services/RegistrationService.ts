import { getTokensFromResponse, type TokenPair } from './getTokensFromResponse';
import { isServiceFailure } from './isServiceFailure';
import { registrationApi } from './registrationApi';
import { RegistrationEndpoint, RegistrationPath, type Social } from './registrationEndpoints';

/** The state of a sign-up in progress; `token` continues it. */
export interface SignUpState {
  token: string;
  email: string;
  account_name?: string;
}

/** The response that completes a sign-in. */
export interface CompletionReply {
  /** Set when the identity has no user on the platform yet: continue its sign-up with this token. */
  signup_draft_token?: string;
}

/** A workspace with single sign-on. */
export interface SSOConfig {
  organizationId: string;
  mobile_client_id: string;
  name: string;
}

export interface Invitation {
  /** `AuthState.registered` when the invited address already has an account. */
  auth_state: string;
  email: string;
  role?: string;
  account: { slug: string; name: string };
  invited_by: { full_name: string };
}

export interface InvitedProfile {
  first_name: string;
  last_name: string;
  title: string;
  department: string;
}

export interface AreaOfInterest {
  id: string;
  name: string;
}

const tokenHeaders = ({ accessToken, refreshToken }: TokenPair) => ({
  headers: { 'Access-Token': accessToken, 'Refresh-Token': refreshToken },
});

/** Completes sign-ins, registers users, creates workspaces and accepts invitations. */
export class RegistrationService {
  static async post<Reply = unknown>(
    operation: RegistrationPath,
    body: object,
    prefix: RegistrationEndpoint = RegistrationEndpoint.signUp,
  ): Promise<Reply> {
    return (await registrationApi.post<Reply>(prefix + operation, body)).data;
  }

  /** Sends a code by e-mail; any status but "check_code" means that the address already has an account. */
  static startSignUp(email: string, captchaToken: string) {
    const body = { email, captcha_token: captchaToken };
    return RegistrationService.post<{ status: string }>(RegistrationPath.startSignUp, body);
  }

  /** Suggests a name for the signed-in person's workspace. */
  static accountName() {
    return RegistrationService.post<{ name?: string }>(
      RegistrationPath.accountName,
      {},
      RegistrationEndpoint.account,
    );
  }

  static getInterests() {
    return RegistrationService.post<{ items?: AreaOfInterest[] }>(
      RegistrationPath.areasOfInterest,
      {},
      RegistrationEndpoint.account,
    );
  }

  static createAccount(body: { areas_of_interest: string[]; name: string }) {
    return RegistrationService.post<{ slug: string }>(
      RegistrationPath.account,
      body,
      RegistrationEndpoint.account,
    );
  }

  static async social({ authMethod, ...tokens }: TokenPair & { authMethod?: Social }) {
    const url = RegistrationEndpoint.login + RegistrationPath.completeSocial;
    const body = authMethod ? { auth_method: authMethod } : {};
    return (await registrationApi.post<CompletionReply>(url, body, tokenHeaders(tokens))).data;
  }

  static async loginWithMFACode(code: string, tokens: TokenPair) {
    const url = RegistrationEndpoint.login + RegistrationPath.loginWithMFACode;
    const response = await registrationApi.post<CompletionReply>(url, { code }, tokenHeaders(tokens));
    return { tokens: getTokensFromResponse(response), socialComplete: response.data };
  }

  /** `clientId` is the client with which the session was created. */
  static async refreshToken(clientId: string, tokens: TokenPair): Promise<TokenPair> {
    const url = RegistrationEndpoint.login + RegistrationPath.refreshToken;
    return getTokensFromResponse(await registrationApi.post(url, { clientId }, tokenHeaders(tokens)));
  }

  static async getSsoMatching(email: string): Promise<SSOConfig[]> {
    try {
      const { ssoConfigs } = await RegistrationService.post<{ ssoConfigs?: SSOConfig[] }>(
        RegistrationPath.getMatchingSso,
        { email },
        RegistrationEndpoint.login,
      );
      return ssoConfigs ?? [];
    } catch (error) {
      if (isServiceFailure(error)) throw error;
      return []; // Reported by the client; for the member, it is the same as no match.
    }
  }

  static getInvite(token: string) {
    return RegistrationService.post<Invitation>(
      RegistrationPath.invite,
      { token },
      RegistrationEndpoint.invite,
    );
  }

  static GetUnfinishedSignupData(token: string) {
    return RegistrationService.post<Partial<InvitedProfile>>(
      RegistrationPath.unfinishedData,
      { token },
      RegistrationEndpoint.invite,
    );
  }

  static SetUnfinishedSignupData(token: string, profile: InvitedProfile, acceptsTerms: boolean) {
    const body = { token, ...profile, accept_terms_of_service: acceptsTerms };
    return RegistrationService.post(RegistrationPath.setUnfinishedData, body, RegistrationEndpoint.invite);
  }

  static async AcceptInvitePassword(password: string, token: string): Promise<void> {
    const body = { token, password };
    await RegistrationService.post(RegistrationPath.acceptWithPassword, body, RegistrationEndpoint.invite);
  }

  static async AcceptInviteSocial(token: string, tokens: TokenPair, authMethod: number): Promise<void> {
    const url = RegistrationEndpoint.invite + RegistrationPath.acceptWithSocial;
    await registrationApi.post(url, { token, authMethod }, tokenHeaders(tokens));
  }
}
