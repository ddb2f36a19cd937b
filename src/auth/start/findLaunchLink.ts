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

/** Reads the tokens of the last launch into memory. */
export async function restoreSession(): Promise<void> {
  const [accessToken, refreshToken, platform] = await Promise.all([
    AccessTokenProviderImplementation.rehydrateAccessToken(),
    AccessTokenProviderImplementation.rehydrateRefreshToken(),
    AccessTokenProviderImplementation.rehydrateIdentityPlatform(),
    AccessTokenProviderImplementation.rehydrateCustomClientId(),
  ]);
  // Sessions from before the platform was noted are all of the former identity service.
  if (accessToken && refreshToken && !platform) {
    await AccessTokenProviderImplementation.setIdentityPlatform(IdentityPlatform.Auth0);
  }
}

let isFirstLaunchLink = true;

/** The system goes on naming the link that started the app; it is followed once. */
async function takeInitialLink(): Promise<string | undefined> {
  if (!isFirstLaunchLink) return undefined;
  isFirstLaunchLink = false;
  const [dynamicLink, appLink] = await Promise.all([
    getInitialDynamicLink().catch(() => null),
    getInitialAppLink().catch(() => null),
  ]);
  return appLink ?? dynamicLink?.url;
}

/** What to open: `newLink`, which came while the app ran, a notification, or the address that started the app. */
export async function findLaunchLink(newLink: string | undefined): Promise<DeepLinkParams | undefined> {
  // One that the app's end has cut off would send every request to the template's workspace.
  await endTemplatePreview();
  const link =
    newLink ||
    getDeepLinkFromPush(await PushNotificationsService.handleInitialNotification()) ||
    (await takeInitialLink());
  const segments = link ? getURLParams(link) : undefined;
  return link && segments ? parseReportURL(link, segments) : undefined;
}
