import type { AxiosResponse } from 'axios';

/** The cookies that an answer sets, as one text. */
export function readCookieText({ headers }: Pick<AxiosResponse, 'headers'>): string {
  return [headers['set-cookie'] ?? []].flat().join(', ');
}
