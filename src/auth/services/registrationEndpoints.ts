export const RegistrationEndpoint = {
  signUp: 'kavroplenx.signup.Signup/',
  login: 'kavroplenx.login.Login/',
  account: 'kavroplenx.accounts.Account/',
  invite: 'kavroplenx.login.Invite/',
} as const;
export type RegistrationEndpoint = (typeof RegistrationEndpoint)[keyof typeof RegistrationEndpoint];

export const RegistrationPath = {
  startSignUp: 'StartSignup',
  validateCode: 'ValidateCode',
  updateSignUp: 'UpdateSignupState',
  createUser: 'CreateUser',
  areasOfInterest: 'GetAreasOfInterest',
  account: 'CreateAccount',
  getSignUpState: 'GetSignupState',
  completeSocial: 'Complete',
  refreshToken: 'RefreshToken',
  accountName: 'AccountNameFromEmail',
  getMatchingSso: 'GetMatchingSso',
  invite: 'GetInviteState',
  unfinishedData: 'GetUnfinishedSignupData',
  setUnfinishedData: 'SetUnfinishedSignupData',
  acceptWithPassword: 'AcceptInvitePassword',
  acceptWithSocial: 'AcceptInviteSocialAuthWithTokens',
  loginWithMFACode: 'LoginWithMfaCode',
} as const;
export type RegistrationPath = (typeof RegistrationPath)[keyof typeof RegistrationPath];

/** The sign-in providers. */
export const Social = { google: 'GOOGLE', office: 'OFFICE365', apple: 'APPLE', email: 'EMAIL' } as const;
export type Social = (typeof Social)[keyof typeof Social];

/** The provider ids that invitations use. */
export const socialById: Partial<Record<Social, number>> = { GOOGLE: 1, OFFICE365: 2, APPLE: 3 };
