import axios, { AxiosError, type AxiosResponse, type InternalAxiosRequestConfig } from 'axios';
import { userAgent } from '@/platform/device';
import { keyValueStore } from '@/platform/keyValueStore';
import { settings } from '@/platform/settings';
import { isUnderAddress } from '@/utils/isUnderAddress';
import { AccessTokenProviderImplementation } from './AccessTokenProviderImplementation';

declare module 'axios' {
  interface AxiosRequestConfig {
    /** A failure of this request is reported but shows no alert. */
    isSuppressErrorAlert?: boolean;
  }
}

/** The entries that name the workspace of a request; that of a previewed template wins. */
export const AccountEntries = { account: 'accountId', template: 'template-account' } as const;

/**
 * The one client of the REST API. Objects travel as JSON; a text or a form is sent as it is, with the content
 * type that the caller names.
 */
export const api = axios.create({
  baseURL: settings.baseURL,
  headers: { common: userAgent ? { 'User-Agent': userAgent } : {} },
});

api.interceptors.request.use(nameMemberAndWorkspace);
api.interceptors.response.use(refuseWebPage);

/** Only the platform's own services learn who asks: other addresses get neither token nor workspace. */
async function nameMemberAndWorkspace(
  request: InternalAxiosRequestConfig,
): Promise<InternalAxiosRequestConfig> {
  const address = api.getUri(request);
  const isOwn =
    isUnderAddress(address, settings.baseURL) ||
    isUnderAddress(address, settings.MOBILE_PUSH_NOTIFICATIONS_URL);
  if (!isOwn) return request;

  const [account, template] = await Promise.all([
    keyValueStore.getItem(AccountEntries.account),
    keyValueStore.getItem(AccountEntries.template),
  ]);
  const token = AccessTokenProviderImplementation.accessToken();
  if (token) request.headers.set('Authorization', `Bearer ${token}`);
  const workspace = template || account;
  if (workspace && !request.headers.has('account-id')) request.headers.set('account-id', workspace);
  return request;
}

/** A proxy may call its own page, about maintenance for instance, a success. */
function refuseWebPage(response: AxiosResponse): AxiosResponse {
  const { config, headers, request } = response;
  if (!String(headers['content-type']).startsWith('text/html')) return response;
  throw new AxiosError('A web page in place of an answer', 'ERR_BAD_RESPONSE', config, request, response);
}
