import { isCancel } from 'axios';
import * as v from 'valibot';
import { quietly } from '@/api/api';
import { orElse, readBody } from '@/api/repairs';
import { ErrorReportingService, SentryErrorType } from '@/platform/ErrorReportingService';
import { passwordApi } from './passwordApi';

const Endpoint = { login: 'kavroplenx.login.Login/' } as const;

const Path = {
  forgotPassword: 'ForgotPassword',
  restorePassword: 'RestorePassword',
  getRestorePassword: 'GetRestorePassword',
  shouldResetPassword: 'ShouldResetPassword',
  skipResetPassword: 'SkipResetPassword',
  resetPassword: 'ResetPassword',
} as const;

/** Whether a workspace requires the member to change the password. */
export interface ExpiryInfo {
  /** The interval, set by the workspace's administrator, after which the password expires. */
  password_change_days: number;
  should_change_password: boolean;
  can_skip_change_password: boolean;
  password_allowed_skips: number;
}

export const defaultExpiryInfo: ExpiryInfo = {
  password_change_days: 0,
  should_change_password: false,
  can_skip_change_password: false,
  password_allowed_skips: 0,
};

const ExpiryReply = v.object({
  password_change_days: orElse(v.number(), defaultExpiryInfo.password_change_days),
  should_change_password: orElse(v.boolean(), defaultExpiryInfo.should_change_password),
  can_skip_change_password: orElse(v.boolean(), defaultExpiryInfo.can_skip_change_password),
  password_allowed_skips: orElse(v.number(), defaultExpiryInfo.password_allowed_skips),
});

export const SKIP_TIMEOUT = 5000;

function post(operation: string, body: object, options = {}) {
  return passwordApi.post(Endpoint.login + operation, body, options);
}

export class PasswordService {
  /** Never rejects: a slow or failing service must not lock the member out of the workspace. */
  static async shouldResetPassword(accountSlug: string): Promise<Partial<ExpiryInfo>> {
    const controller = new AbortController();
    const timer = setTimeout(() => controller.abort(), SKIP_TIMEOUT);
    try {
      const options = { ...quietly, signal: controller.signal };
      const { data } = await post(Path.shouldResetPassword, { account_slug: accountSlug }, options);
      return readBody(ExpiryReply, data);
    } catch (error) {
      if (isCancel(error)) captureSkipRequest(Path.shouldResetPassword);
      return { can_skip_change_password: true };
    } finally {
      clearTimeout(timer);
    }
  }

  static async skipResetPassword(accountSlug: string): Promise<void> {
    await post(Path.skipResetPassword, { account_slug: accountSlug });
  }

  /** Changes the signed-in member's password when a workspace requires it. */
  static async changePassword(password: string): Promise<void> {
    await post(Path.resetPassword, { password });
  }

  /** Sends the e-mail with the reset link. */
  static async resetPassword(email: string): Promise<void> {
    await post(Path.forgotPassword, { email });
  }

  /** Rejects when the token of a reset link is no longer valid. */
  static async checkRestoreToken(token: string): Promise<void> {
    await post(Path.getRestorePassword, { token }, quietly);
  }

  static async restorePassword(token: string, password: string): Promise<void> {
    await post(Path.restorePassword, { token, password });
  }
}

function captureSkipRequest(path: string): void {
  const error = new Error(`Skip request for: ${path}`);
  const tags = { errorType: SentryErrorType.skip_request, path };
  void ErrorReportingService.captureException(error, {}, tags, 'info');
}
