import type { DeepLinkParams } from '@/api/deepLinks';
import type { ExpiryInfo } from '../services/PasswordService';

export const EditPasswordType = { change: 'change', reset: 'reset', create: 'create' } as const;
export type EditPasswordType = (typeof EditPasswordType)[keyof typeof EditPasswordType];

export interface CheckEmailParams {
  /** The address to which the e-mail was sent. */
  email: string;
  /** True for a signed-in member, who returns to the "change password" screen. */
  isAuthorized: boolean;
}

export interface SuccessResetParams {
  /** Whether to explain that the member must sign in again. */
  description?: boolean;
  buttonLabel: string;
  onDone: () => void;
}

/** From a reset link, or from a workspace in which the password has expired. */
export interface ResetPasswordParams extends Partial<ExpiryInfo> {
  token?: string;
  isAuthorized?: boolean;
  account_slug?: string;
  urlParams?: DeepLinkParams;
}
