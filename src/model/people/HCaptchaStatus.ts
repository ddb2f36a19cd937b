/** Why the captcha returned no token. */
export const HCaptchaStatus = {
  Cancel: 'cancel',
  Error: 'error',
  Expired: 'expired',
  InitialRef: 'initialRef',
  PromiseNotCreated: 'promiseNotCreated',
} as const;

export type HCaptchaStatus = (typeof HCaptchaStatus)[keyof typeof HCaptchaStatus];
