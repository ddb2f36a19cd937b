import axios, {
  AxiosError,
  type AxiosInstance,
  type AxiosRequestConfig,
  type AxiosResponse,
  type InternalAxiosRequestConfig,
} from 'axios';
import { userAgent } from '@/platform/device';
import { keyValueStore } from '@/platform/keyValueStore';
import { settings } from '@/platform/settings';
import { isUnderAddress } from '@/utils/isUnderAddress';
import { AccessTokenProviderImplementation } from './AccessTokenProviderImplementation';

declare module 'axios' {
  interface AxiosRequestConfig {
    /** Errors of this request are reported, but no alert is shown. */
    isSuppressErrorAlert?: boolean;
    /** Whether the request only loads something, although it is a POST. */
    isLoad?: boolean;
    /** A response with the status 404 is not an error to report: the caller handles it. */
    mayBeDeleted?: boolean;
    /** A refusal for lack of permission is reported, but the caller tells the member. */
    mayBeRefused?: boolean;
    /** The label of a field whose value the platform may refuse, for the alert. */
    getFieldLabel?: (slug: string) => string | undefined;
  }
}

export type AlertOption = Pick<AxiosRequestConfig, 'isSuppressErrorAlert' | 'mayBeDeleted'>;

/** For requests that the member has not asked for. */
export const quietly: AlertOption = { isSuppressErrorAlert: true };

/** Storage keys of the workspace sent with each request; that of a previewed template takes precedence. */
export const AccountEntries = { account: 'accountId', template: 'template-account' } as const;

type Answer = Promise<AxiosResponse<unknown>>;

/** Bodies are `unknown`, so that only the checks in this folder can give them a type. */
export interface RestClient extends Pick<AxiosInstance, 'defaults' | 'interceptors' | 'getUri'> {
  get(url: string, options?: AxiosRequestConfig): Answer;
  delete(url: string, options?: AxiosRequestConfig): Answer;
  post(url: string, body?: unknown, options?: AxiosRequestConfig): Answer;
  put(url: string, body?: unknown, options?: AxiosRequestConfig): Answer;
  patch(url: string, body?: unknown, options?: AxiosRequestConfig): Answer;
}

/**
 * The HTTP client of the REST API. Objects are sent as JSON; strings and form data unchanged, with the content type
 * set by the caller.
 */
export const api: RestClient = axios.create({
  baseURL: settings.baseURL,
  headers: { common: userAgent ? { 'User-Agent': userAgent } : {} },
});

api.interceptors.request.use(nameMemberAndWorkspace);
api.interceptors.response.use(refuseWebPage);

/** Adds the access token and workspace, but only to requests to the platform's own services. */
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

/** Proxies may answer with an HTML page (for maintenance, for example) and status 200. */
export function refuseWebPage(response: AxiosResponse): AxiosResponse {
  const { config, headers, request } = response;
  if (!String(headers['content-type']).startsWith('text/html')) return response;
  throw new AxiosError('A web page in place of an answer', 'ERR_BAD_RESPONSE', config, request, response);
}

/** Resolves to undefined when the platform does not have it any more. */
export async function getUnlessDeleted(url: string, alerts?: AlertOption): Promise<unknown> {
  return unlessDeleted(async (option) => (await api.get(url, { ...alerts, ...option })).data);
}

/** Resolves to undefined when the platform does not have any more what the request asks for. */
export async function unlessDeleted<Answer>(
  send: (option: AlertOption) => Promise<Answer>,
): Promise<Answer | undefined> {
  try {
    return await send({ mayBeDeleted: true });
  } catch (error) {
    if (isDeleted(error)) return undefined;
    throw error;
  }
}

export function isDeleted(error: unknown): boolean {
  return error instanceof AxiosError && error.response?.status === 404;
}

/** Whether the member lacks the permission for what the request asks for. */
export function isRefused(error: unknown): boolean {
  return error instanceof AxiosError && error.response?.status === 403;
}
