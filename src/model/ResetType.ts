export const ResetType = {
  login: 'login',
  account: 'account',
} as const;

export type ResetType = (typeof ResetType)[keyof typeof ResetType];
