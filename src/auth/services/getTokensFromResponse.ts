import type { AxiosResponse } from 'axios';
import { readCookieText } from '@/platform/cookieText';

const TokenKey = { accessToken: 'accessToken', refreshToken: 'refreshToken' } as const;

export interface TokenPair {
  accessToken: string;
  refreshToken: string;
  /** The workspace's own client after a single sign-on: only with its id can the tokens be refreshed. */
  clientId?: string;
}

type Answer = Pick<AxiosResponse, 'headers'>;

/** The cookie's value, without its attributes. */
function getTokenFromHeaders(response: Answer, cookieName: string): string {
  const text = readCookieText(response);
  const start = text.lastIndexOf(`${cookieName}=`);
  const value = start < 0 ? '' : text.slice(start + cookieName.length + 1).split(';', 1)[0]!;
  if (!value) throw new Error(`The answer sets no cookie ${cookieName}`);
  return value;
}

/** Refreshed tokens arrive in cookies; a single one of them is useless. */
export function getTokensFromResponse(response: Answer): TokenPair {
  return {
    accessToken: getTokenFromHeaders(response, TokenKey.accessToken),
    refreshToken: getTokenFromHeaders(response, TokenKey.refreshToken),
  };
}
