import axios, { type AxiosError, type AxiosResponse } from 'axios';
import { i18n } from '@/i18n/i18n';
import { ownText } from '@/i18n/writing';
import { hasUnsavedWork } from '@/navigation/unsavedWork';
import { Alert, type AlertButton } from '@/platform/Alert';
import { keyValueStore } from '@/platform/keyValueStore';
import { AccessTokenProviderImplementation } from './AccessTokenProviderImplementation';
import { AccountEntries, api, isDeleted, type RestClient } from './api';
import { captureErrorRequest } from './captureErrorRequest';
import { getErrorMessage, getStatusText } from './failureTexts';
import { handleRejectedInterceptorResponse } from './handleRejectedInterceptorResponse';
import { isOfMember } from './isOfMember';
import { unlessDone } from './recoveries';

/** Stands for network errors, which have no status, among the open alerts. */
const NO_INTERNET_CONNECTION_STATUS_CODE = 499;
/** The platform's error when the workspace requires two-factor authentication and the member has not set it up. */
export const MFA_REQUIRED_ERROR = 'Mfa required to access this account';
const IP_RESTRICTION_ERROR = 'ip_restriction';
const TOO_MANY_REQUESTS = 429;

export interface ResponseStepOptions {
  /** Whether failed GET requests are retried. */
  isRetrying: boolean;
  goToSignIn(): void;
  goToWorkspaceList(): void;
  /** Signs the member out and leaves only the sign-in screen. */
  signOut(): void;
  /** Calls the listener whenever the connection is back after an outage; returns a function that ends this. */
  onReconnect(listener: () => void): () => void;
}

interface FailureAlert {
  title?: string;
  message?: string;
  buttons?: AlertButton[];
}

/** After a 401: the session has ended. */
function signInAgain({ config }: AxiosError, goToSignIn: () => void): void {
  const token = AccessTokenProviderImplementation.accessToken();
  const carried = config?.headers.get('Authorization');
  // A late response to an old request must not sign out a member who has just signed in again.
  if ((carried ?? '') !== (token && `Bearer ${token}`)) return;
  AccessTokenProviderImplementation.clearAccessToken();
  goToSignIn();
}

/**
 * The response interceptor of `api`: reports each error, then shows an alert, retries or signs out. Returns the
 * function that removes it.
 */
export function installResponseStep(options: ResponseStepOptions): () => void {
  /** Show only one alert per status at a time: many requests may fail at once. */
  const openAlerts = new Set<number>();

  /** Undefined when nothing but the member may close it. */
  let closeNetworkAlert: (() => void) | undefined;

  function showAlert(key: number, { title, message, buttons }: FailureAlert = {}): (() => void) | void {
    if (openAlerts.has(key)) return undefined;
    openAlerts.add(key);
    return Alert.alert(
      title ?? i18n.t('progress.error-dialog-title'),
      message ?? i18n.t('progress.error-dialog-message'),
      buttons ?? [
        {
          text: i18n.t('progress.error-dialog-cancel'),
          style: 'cancel',
          onPress: () => openAlerts.delete(key),
        },
      ],
      { cancelable: false },
    );
  }

  function tellNetworkFailure(isRead = false): void {
    const close = showAlert(NO_INTERNET_CONNECTION_STATUS_CODE, {
      title: i18n.t('common.no-network'),
      message: i18n.t('common.no-network-description'),
    });
    if (close) {
      closeNetworkAlert = () => {
        close();
        openAlerts.delete(NO_INTERNET_CONNECTION_STATUS_CODE);
      };
    }
    // What could not be loaded is loaded again. What could not be saved is not: the member has to read that.
    if (!isRead) closeNetworkAlert = undefined;
  }

  function forgetWorkspace(key: number): void {
    openAlerts.delete(key);
    void keyValueStore.removeItem(AccountEntries.account);
  }

  function signOut(): void {
    options.signOut();
    forgetWorkspace(403);
  }

  /** Signing out would drop unsaved work, to which the same member comes back after signing in again. */
  function leaveForSignIn(): void {
    if (!hasUnsavedWork()) return signOut();
    openAlerts.delete(403);
    AccessTokenProviderImplementation.clearAccessToken();
    options.goToSignIn();
  }

  function refuse({ config, response, message }: AxiosError, status: number): void {
    const title = getStatusText(status);
    const body: unknown = response?.data;
    const text = typeof body === 'string' ? body : '';
    if (status === 403 && text.includes(IP_RESTRICTION_ERROR)) {
      showAlert(status, {
        title: i18n.t('progress.ip-restriction.title'),
        message: i18n.t('progress.ip-restriction.description'),
        buttons: [
          {
            text: i18n.t('common.ok'),
            onPress: () => {
              forgetWorkspace(status);
              options.goToWorkspaceList();
            },
          },
          { text: i18n.t('solutions.more.logout-dialog-logout-btn'), onPress: signOut },
        ],
      });
    } else if (status === 403 && text.includes(MFA_REQUIRED_ERROR)) {
      showAlert(status, {
        title: i18n.t('auth.mfa.setup-error-title'),
        message: i18n.t('auth.mfa.setup-error-description'),
        buttons: [{ text: i18n.t('common.ok').toUpperCase(), onPress: leaveForSignIn }],
      });
    } else if (!(config?.mayBeRefused && status === 403)) {
      // Without a reason from the platform there is only that of the HTTP client, in English.
      const technical = message && ownText(message, 'progress.error-dialog-message');
      showAlert(status, { title, message: getErrorMessage(response) || technical || undefined });
    }
  }

  async function onFailure(failure: AxiosError): Promise<AxiosResponse> {
    // Ignore cancelled requests; errors thrown before sending are left to the caller.
    if (axios.isCancel(failure) || !axios.isAxiosError(failure)) throw failure;
    if (failure.config?.mayBeDeleted && isDeleted(failure)) throw failure;
    void captureErrorRequest({ error: failure });
    const status = failure.response?.status;
    if (failure.config?.isSuppressErrorAlert) {
      if (status === 401 && isOfMember(failure)) signInAgain(failure, options.goToSignIn);
      throw failure;
    }
    const isRead = failure.config?.isLoad || failure.config?.method?.toUpperCase() === 'GET';
    const tell = (show: () => void) => (isRead ? show() : void unlessDone(failure, show));
    if (typeof status !== 'number') {
      tell(() => tellNetworkFailure(isRead));
    } else if (status === 401) {
      signInAgain(failure, options.goToSignIn);
    } else if (status >= 400 && status < 500) {
      refuse(failure, status);
    } else if (status === 0 || (status >= 500 && status < 600)) {
      const showServerAlert = () =>
        tell(() => showAlert(status, { title: i18n.t('progress.server-error-dialog-title') }));
      if (options.isRetrying) return handleRejectedInterceptorResponse(failure, showServerAlert);
      showServerAlert();
    } else {
      showAlert(status);
    }
    throw failure;
  }

  const step = api.interceptors.response.use(undefined, onFailure);
  const stopListening = options.onReconnect(() => closeNetworkAlert?.());
  return () => {
    api.interceptors.response.eject(step);
    stopListening();
  };
}

/** Whether the request is about a link for another password, which needs no session. */
const isOfLink = ({ config }: AxiosError) => String(config?.data).includes('"token":');

/**
 * Shows one alert for each failed request of the password service, so that its callers show none. Returns the function
 * that removes the interceptor.
 *
 * @param isOfSession whether a 401 refuses the token of the session
 */
export function installPasswordStep(
  passwordApi: Pick<RestClient, 'interceptors'>,
  isOfSession: (failure: AxiosError) => boolean,
  goToSignIn: () => void,
): () => void {
  const step = passwordApi.interceptors.response.use(undefined, (failure: AxiosError) => {
    if (axios.isCancel(failure) || failure.config?.isSuppressErrorAlert) throw failure;
    // A password that was changed on another device ends the session on this one.
    if (failure.response?.status === 401 && isOfSession(failure) && !isOfLink(failure)) {
      signInAgain(failure, goToSignIn);
    } else {
      const [title, message] = describePasswordFailure(failure);
      Alert.alert(title, message, [{ text: i18n.t('common.ok').toUpperCase() }]);
    }
    throw failure;
  });
  return () => passwordApi.interceptors.response.eject(step);
}

function describePasswordFailure(failure: AxiosError): [title: string, message?: string] {
  const { config, response } = failure;
  if (!response) return [i18n.t('common.no-network'), i18n.t('common.no-network-description')];
  const { status, data } = response;
  if (status >= 500) {
    return [i18n.t('progress.server-error-dialog-title'), i18n.t('progress.error-dialog-message')];
  }
  const { code, msg } = (typeof data === 'object' && data ? data : {}) as { code?: string; msg?: string };
  const reason = code === 'invalid_argument' ? msg : undefined;
  if (reason && String(config?.data).includes('"password":'))
    return [i18n.t('response-errors.invalidPassword'), reason];
  // A link works once: it may have done so in an attempt whose answer was lost.
  if (status !== TOO_MANY_REQUESTS && isOfLink(failure)) {
    return [i18n.t('user-password.invalid-link.title'), i18n.t('user-password.invalid-link.description')];
  }
  return [getStatusText(status), reason ?? i18n.t('progress.error-dialog-message')];
}
