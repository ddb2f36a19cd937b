import axios, { type AxiosError, type InternalAxiosRequestConfig } from 'axios';
import { AccessTokenProviderImplementation } from '@/api/AccessTokenProviderImplementation';
import { refuseWebPage, type RestClient } from '@/api/api';
import { captureErrorRequest } from '@/api/captureErrorRequest';
import { userAgent } from '@/platform/device';
import { settings } from '@/platform/settings';
import { asksForCode } from './asksForCode';

/** Adds the stored token, unless the request has the tokens of a sign-in in progress. */
function setAuthorizationHeader(request: InternalAxiosRequestConfig): InternalAxiosRequestConfig {
  const token = AccessTokenProviderImplementation.accessToken();
  const namesMember = request.headers.has('Authorization') || request.headers.has('Refresh-Token');
  if (token && !namesMember) request.headers.set('Authorization', `Bearer ${token}`);
  return request;
}

/** Whether a 401 refuses the token of the session. One that asks for a code does not. */
export function isOfSession(failure: AxiosError): boolean {
  return Boolean(failure.config?.headers.has('Authorization')) && !asksForCode(failure);
}

/**
 * A client of the registration and login service: every operation is a POST to a service's prefix followed by
 * the operation's name. Errors are reported here; the caller decides what to show to the member.
 */
export function createLoginClient(): RestClient {
  const client: RestClient = axios.create({
    baseURL: settings.authenticationBaseURL,
    headers: { 'Content-Type': 'application/json', ...(userAgent && { 'User-Agent': userAgent }) },
  });
  client.interceptors.request.use(setAuthorizationHeader);
  client.interceptors.response.use(refuseWebPage);
  client.interceptors.response.use(undefined, (error) => {
    if (!asksForCode(error)) void captureErrorRequest({ error });
    throw error;
  });
  return client;
}
