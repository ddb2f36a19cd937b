import { isAxiosError } from 'axios';

const SOFTWARE_TOKEN_MFA = 'SOFTWARE_TOKEN_MFA';

/** Whether the service requires a code from an authenticator app (two-factor authentication). */
export function asksForCode(error: unknown): boolean {
  return isAxiosError(error) && error.response?.data?.meta?.challengeName === SOFTWARE_TOKEN_MFA;
}
