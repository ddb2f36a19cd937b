import { AccessTokenProviderImplementation, IdentityPlatform } from '@/api/AccessTokenProviderImplementation';
import {
  type DeepLinkParams,
  getInitialAppLink,
  getInitialDynamicLink,
  getURLParams,
  parseReportURL,
} from '@/api/deepLinks';
import { getDeepLinkFromPush } from '@/api/getDeepLinkFromPush';
import { PushNotificationsService } from '@/api/PushNotificationsService';
import { endTemplatePreview } from '@/stores/endTemplatePreview';

/** Loads the stored tokens into memory; returns whether there are any. */
export async function restoreSession(): Promise<boolean> {
  const [accessToken, refreshToken, platform] = await Promise.all([
    AccessTokenProviderImplementation.rehydrateAccessToken(),
    AccessTokenProviderImplementation.rehydrateRefreshToken(),
    AccessTokenProviderImplementation.rehydrateIdentityPlatform(),
    AccessTokenProviderImplementation.rehydrateCustomClientId(),
  ]);
  // Sessions without a stored platform are older than that setting, and belong to the previous identity
  // service.
  const hasSession = Boolean(accessToken && refreshToken);
  if (hasSession && !platform) {
    await AccessTokenProviderImplementation.setIdentityPlatform(IdentityPlatform.Auth0);
  }
  return hasSession;
}

let isFirstLaunchLink = true;

/** The system keeps returning the link that started the app: follow it only once. */
async function takeInitialLink(): Promise<string | undefined> {
  if (!isFirstLaunchLink) return undefined;
  isFirstLaunchLink = false;
  const [dynamicLink, appLink] = await Promise.all([
    getInitialDynamicLink().catch(() => null),
    getInitialAppLink().catch(() => null),
  ]);
  return appLink ?? dynamicLink?.url;
}

/**
 * The link to open: `newLink`, which arrived while the app was running, else that of a notification, else the
 * URL that started the app.
 */
export async function findLaunchLink(newLink: string | undefined): Promise<DeepLinkParams | undefined> {
  // If the app was closed during a template preview, every request would still go to the template's
  // workspace.
  await endTemplatePreview();
  const link =
    newLink ||
    getDeepLinkFromPush(await PushNotificationsService.handleInitialNotification()) ||
    (await takeInitialLink());
  const segments = link ? getURLParams(link) : undefined;
  return link && segments ? parseReportURL(link, segments) : undefined;
}
