/*
 * Creates the HTTP client through which PasswordService sends its requests. One interceptor adds
 * the stored access token to a request, the other reports failures.
 */
import axios from 'axios';
import { AccessTokenProviderImplementation } from '@/api/AccessTokenProviderImplementation';
import { captureErrorRequest } from '@/api/captureErrorRequest';
import { userAgent } from '@/platform/device';
import { settings } from '@/platform/settings';

/** The client of the sign-in service's password operations. */
export const passwordApi = axios.create({
  baseURL: `${settings.authenticationBaseURL}kavroplenx.login.Login/`,
  headers: { 'Content-Type': 'application/json', ...(userAgent && { 'User-Agent': userAgent }) },
});

passwordApi.interceptors.request.use((request) => {
  const token = AccessTokenProviderImplementation.accessToken();
  // A request that already carries either header keeps its own identity and doesn't get the stored
  // token.
  const namesMember = request.headers.has('Authorization') || request.headers.has('Refresh-Token');
  if (token && !namesMember) request.headers.set('Authorization', `Bearer ${token}`);
  return request;
});

passwordApi.interceptors.response.use(undefined, (error) => {
  // Reporting isn't awaited, and the rethrow lets callers still handle the failure.
  void captureErrorRequest({ error });
  throw error;
});
