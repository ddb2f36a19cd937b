import { i18n } from '@/i18n/i18n';
import { getInitialUrl } from '@/platform/openUrl';

/** The kinds of in-app link, which are also words of their paths. */
export const AppLinkType = {
  solution: 'solution',
  notification: 'notification',
  profile: 'profile',
  authenticate: 'authenticate',
} as const;
export type AppLinkType = (typeof AppLinkType)[keyof typeof AppLinkType];

export const AuthenticateType = {
  forgoPassword: 'forgot-password',
  login: 'login',
  invite: 'invite',
} as const;
export type AuthenticateType = (typeof AuthenticateType)[keyof typeof AuthenticateType];

/** What a link names. */
export interface DeepLinkParams {
  appLinkType?: AppLinkType;
  accountId?: string;
  solutionId?: string;
  appId?: string;
  reportId?: string;
  reportView?: string;
  recordId?: string;
  commentId?: string;
  authenticate?: { type?: string; token?: string };
}

/** The address with which the system started the app. */
export function getInitialAppLink(): Promise<string | null> {
  return getInitialUrl();
}

/**
 * The resolved dynamic link with which the app was started. Its service has ended: links on the dynamic-link
 * domain now arrive as they are, through `getInitialAppLink`.
 */
export async function getInitialDynamicLink(): Promise<{ url: string } | null> {
  return null;
}

function rawQuery(url: string): string {
  const [address = ''] = url.split('#');
  const start = address.indexOf('?');
  return start < 0 ? '' : address.slice(start + 1);
}

/** The decoded query; a name that stands there more than once gives the list of its values. */
export function getQueryParams(url: string): Record<string, string | string[]> {
  const pairs = new URLSearchParams(rawQuery(url));
  return Object.fromEntries(
    Array.from(new Set(pairs.keys()), (name) => {
      const values = pairs.getAll(name);
      return [name, values.length > 1 ? values : values[0]!];
    }),
  );
}

/** The segments of a link's path as they stand, without the language code that it may begin with. */
export function getURLParams(url: string): string[] | undefined {
  const { languages } = i18n;
  if (languages.length === 0) return undefined;
  const path = url.replace(/[?#].*$/s, '').replace(/^[a-z][a-z\d+.-]*:\/\/[^/]*/i, '');
  const segments = path.split('/').filter(Boolean);
  return segments[0] !== undefined && languages.includes(segments[0]) ? segments.slice(1) : segments;
}

function parseAuthenticate(segments: readonly string[], kind: AppLinkType): DeepLinkParams {
  return { appLinkType: kind, authenticate: { type: segments[1], token: segments[2] } };
}

/** Reads a link from its segments (`getURLParams`). Ids are not decoded. */
export function parseReportURL(url: string, segments: readonly string[]): DeepLinkParams {
  const [accountId, kind, solutionId, appId, reportId, reportView] = segments;
  if (accountId === AppLinkType.authenticate) return parseAuthenticate(segments, AppLinkType.authenticate);
  if (kind === AppLinkType.solution) {
    const pairs = new Map(
      rawQuery(url)
        .split('&')
        .map((pair) => {
          const [name = '', value] = pair.split('=');
          return [name, value];
        }),
    );
    return {
      appLinkType: kind,
      accountId,
      solutionId,
      appId,
      reportId,
      reportView,
      recordId: pairs.get('editRecord'),
      commentId: pairs.get('comment'),
    };
  }
  if (kind === AppLinkType.notification || kind === AppLinkType.profile) {
    return { appLinkType: kind, accountId };
  }
  return accountId === undefined ? {} : { accountId };
}
