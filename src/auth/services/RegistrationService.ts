import * as v from 'valibot';
import { isServiceFailure } from '@/api/isServiceFailure';
import { Id, ifValid, MaybeText, orElse, readBody, Text, validItems } from '@/api/repairs';
import { getTokensFromResponse, type TokenPair } from './getTokensFromResponse';
import { registrationApi } from './registrationApi';
import { RegistrationEndpoint, RegistrationPath, type Social } from './registrationEndpoints';

/** The state of a sign-up in progress; `token` continues it. */
const SignUpState = v.looseObject({ token: Id, email: Id, account_name: MaybeText });
export type SignUpState = v.InferOutput<typeof SignUpState>;

/** The response that completes a sign-in. */
const CompletionReply = v.looseObject({
  /** Set when the identity has no user on the platform yet: continue its sign-up with this token. */
  signup_draft_token: MaybeText,
});
export type CompletionReply = v.InferOutput<typeof CompletionReply>;

/** A workspace with single sign-on. */
const SSOConfig = v.looseObject({ organizationId: v.string(), mobile_client_id: v.string(), name: Text });
export type SSOConfig = v.InferOutput<typeof SSOConfig>;
const SSOConfigs = v.looseObject({ ssoConfigs: ifValid(validItems(SSOConfig)) });

const Invitation = v.looseObject({
  /** `AuthState.registered` when the invited address already has an account. */
  auth_state: Text,
  email: Text,
  role: MaybeText,
  account: v.looseObject({ slug: v.string(), name: Text }),
  invited_by: orElse(v.looseObject({ full_name: Text }), { full_name: '' }),
});
export type Invitation = v.InferOutput<typeof Invitation>;

const UnfinishedProfile = v.looseObject({
  first_name: MaybeText,
  last_name: MaybeText,
  title: MaybeText,
  department: MaybeText,
});

export interface InvitedProfile {
  first_name: string;
  last_name: string;
  title: string;
  department: string;
}

const AreaOfInterest = v.looseObject({ id: v.string(), name: Text });
export type AreaOfInterest = v.InferOutput<typeof AreaOfInterest>;
const AreasOfInterest = v.looseObject({ items: ifValid(validItems(AreaOfInterest)) });

const SignUpStart = v.looseObject({ status: v.string() });
/** The status of a sign-up that goes on with the code sent by e-mail. */
export const CODE_WAS_SENT = 'check_code';
const AccountName = v.looseObject({ name: MaybeText });
const NewAccount = v.looseObject({ slug: Id });

const tokenHeaders = ({ accessToken, refreshToken }: TokenPair) => ({
  headers: { 'Access-Token': accessToken, 'Refresh-Token': refreshToken },
});

/** Completes sign-ins, registers users, creates workspaces and accepts invitations. */
export class RegistrationService {
  static async post(
    operation: RegistrationPath,
    body: object,
    prefix: RegistrationEndpoint = RegistrationEndpoint.signUp,
  ): Promise<unknown> {
    return (await registrationApi.post(prefix + operation, body)).data;
  }

  /** For the operations that resolve to the state of a sign-up. */
  static async signUp(operation: RegistrationPath, body: object): Promise<SignUpState> {
    return readBody(SignUpState, await RegistrationService.post(operation, body));
  }

  /** Sends a code by e-mail; any status but `CODE_WAS_SENT` means that the address already has an account. */
  static async startSignUp(email: string, captchaToken: string) {
    const body = { email, captcha_token: captchaToken };
    return readBody(SignUpStart, await RegistrationService.post(RegistrationPath.startSignUp, body));
  }

  /** Suggests a name for the signed-in person's workspace. */
  static async accountName() {
    const { account } = RegistrationEndpoint;
    return readBody(AccountName, await RegistrationService.post(RegistrationPath.accountName, {}, account));
  }

  static async getInterests() {
    const { account } = RegistrationEndpoint;
    const reply = await RegistrationService.post(RegistrationPath.areasOfInterest, {}, account);
    return readBody(AreasOfInterest, reply);
  }

  static async createAccount(body: { areas_of_interest: string[]; name: string }) {
    const { account } = RegistrationEndpoint;
    return readBody(NewAccount, await RegistrationService.post(RegistrationPath.account, body, account));
  }

  static async social({ authMethod, ...tokens }: TokenPair & { authMethod?: Social }) {
    const url = RegistrationEndpoint.login + RegistrationPath.completeSocial;
    const body = authMethod ? { auth_method: authMethod } : {};
    return readBody(CompletionReply, (await registrationApi.post(url, body, tokenHeaders(tokens))).data);
  }

  static async loginWithMFACode(code: string, tokens: TokenPair) {
    const url = RegistrationEndpoint.login + RegistrationPath.loginWithMFACode;
    const response = await registrationApi.post(url, { code }, tokenHeaders(tokens));
    return {
      tokens: getTokensFromResponse(response),
      socialComplete: readBody(CompletionReply, response.data),
    };
  }

  /** `clientId` is the client with which the session was created. */
  static async refreshToken(clientId: string, tokens: TokenPair): Promise<TokenPair> {
    const url = RegistrationEndpoint.login + RegistrationPath.refreshToken;
    return getTokensFromResponse(await registrationApi.post(url, { clientId }, tokenHeaders(tokens)));
  }

  static async getSsoMatching(email: string): Promise<SSOConfig[]> {
    try {
      const { login } = RegistrationEndpoint;
      const reply = await RegistrationService.post(RegistrationPath.getMatchingSso, { email }, login);
      return readBody(SSOConfigs, reply).ssoConfigs ?? [];
    } catch (error) {
      if (isServiceFailure(error)) throw error;
      return []; // Reported by the client; for the member, it is the same as no match.
    }
  }

  static async getInvite(token: string) {
    const { invite } = RegistrationEndpoint;
    return readBody(Invitation, await RegistrationService.post(RegistrationPath.invite, { token }, invite));
  }

  static async GetUnfinishedSignupData(token: string) {
    const { invite } = RegistrationEndpoint;
    const reply = await RegistrationService.post(RegistrationPath.unfinishedData, { token }, invite);
    return readBody(UnfinishedProfile, reply);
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
