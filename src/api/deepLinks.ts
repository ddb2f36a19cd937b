import { i18n } from '@/i18n/i18n';
import { getInitialUrl } from '@/platform/openUrl';

/** The types of in-app link; the values are path segments. */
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

/** The parsed parts of a deep link. */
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

/** The deep link that launched the app. */
export function getInitialAppLink(): Promise<string | null> {
  return getInitialUrl();
}

/**
 * The dynamic link that launched the app. Always null since the dynamic-link service was shut down: such links now
 * arrive unresolved through `getInitialAppLink`.
 */
export async function getInitialDynamicLink(): Promise<{ url: string } | null> {
  return null;
}

function rawQuery(url: string): string {
  const [address = ''] = url.split('#');
  const start = address.indexOf('?');
  return start < 0 ? '' : address.slice(start + 1);
}

/** The decoded query parameters; a repeated parameter has a list of values. */
export function getQueryParams(url: string): Record<string, string | string[]> {
  const pairs = new URLSearchParams(rawQuery(url));
  return Object.fromEntries(
    Array.from(new Set(pairs.keys()), (name) => {
      const values = pairs.getAll(name);
      return [name, values.length > 1 ? values : values[0]!];
    }),
  );
}

/** The platform's own code for Chinese, whose table is called "zh". */
const PLATFORM_CHINESE = 'zh-hans';

/** These follow the workspace. */
const placesInWorkspace: readonly (string | undefined)[] = [
  AppLinkType.solution,
  AppLinkType.notification,
  AppLinkType.profile,
];

/** The path segments of a link, still encoded, without a leading language code. */
export function getURLParams(url: string): string[] {
  const languages: readonly (string | undefined)[] = [...i18n.languages, PLATFORM_CHINESE];
  const path = url.replace(/[?#].*$/s, '').replace(/^[a-z][a-z\d+.-]*:\/\/[^/]*/i, '');
  const segments = path.split('/').filter(Boolean);
  // A workspace may be called "IT".
  const isWorkspace = placesInWorkspace.includes(segments[1]);
  return languages.includes(segments[0]) && !isWorkspace ? segments.slice(1) : segments;
}

function parseAuthenticate(segments: readonly string[], kind: AppLinkType): DeepLinkParams {
  return { appLinkType: kind, authenticate: { type: segments[1], token: segments[2] } };
}

/** Parses a link from its segments (`getURLParams`). Ids are not decoded. */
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
