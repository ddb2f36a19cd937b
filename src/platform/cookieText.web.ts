import type { AxiosResponse } from 'axios';

/** Browsers hide `set-cookie` from scripts; the platform repeats it in a header that they may read. */
export function readCookieText({ headers }: Pick<AxiosResponse, 'headers'>): string {
  return [headers['x-set-cookie'] ?? []].flat().join(', ');
}
