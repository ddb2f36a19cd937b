import type { DeepLinkParams } from '@/api/deepLinks';
import type { ExpiryInfo } from '../services/PasswordService';

export const EditPasswordType = { change: 'change', reset: 'reset', create: 'create' } as const;
export type EditPasswordType = (typeof EditPasswordType)[keyof typeof EditPasswordType];

export interface CheckEmailParams {
  /** Where the e-mail went. */
  email: string;
  /** True for a signed-in member, who goes back to the change of the password. */
  isAuthorized: boolean;
}

export interface SuccessResetParams {
  /** Whether to say that a new sign-in is needed. */
  description?: boolean;
  buttonLabel: string;
  onDone: () => void;
}

/** From a reset link, or from a workspace whose password has expired. */
export interface ResetPasswordParams extends Partial<ExpiryInfo> {
  token?: string;
  isAuthorized?: boolean;
  account_slug?: string;
  urlParams?: DeepLinkParams;
}
