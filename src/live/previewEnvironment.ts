import { settings } from '@/platform/settings';

/** The number of the preview environment in an API URL. */
function getPreviewNumber(baseURL: string, domain: string): string | undefined {
  if (!domain) return undefined;
  const [, number, rest = ''] = /\bmr-(\d+)\.(.*)$/.exec(baseURL) ?? [];
  return rest.startsWith(domain) ? number : undefined;
}

export function checkIsDynamicEnv(
  baseURL: string = settings.baseURL,
  domain = settings.PREVIEW_ENV_DOMAIN,
): boolean {
  return getPreviewNumber(baseURL, domain) !== undefined;
}

/**
 * A workspace's settings contain the WebSocket URL of the shared development server; preview environments have their
 * own.
 */
export function generateWebSocketURLForDynamicEnv(
  url: string,
  baseURL: string = settings.baseURL,
  domain = settings.PREVIEW_ENV_DOMAIN,
): string {
  const number = getPreviewNumber(baseURL, domain);
  return number === undefined ? url : url.replace('dev', `mr-${number}`);
}
