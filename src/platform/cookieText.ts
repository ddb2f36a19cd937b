import type { AxiosResponse } from 'axios';

/** The cookies that a response sets, as one string. */
export function readCookieText({ headers }: Pick<AxiosResponse, 'headers'>): string {
  return [headers['set-cookie'] ?? []].flat().join(', ');
}
