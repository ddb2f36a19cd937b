import { AccessTokenProviderImplementation, IdentityPlatform } from '@/api/AccessTokenProviderImplementation';
import { AccountEntries } from '@/api/api';
import {
  type DeepLinkParams,
  getInitialAppLink,
  getInitialDynamicLink,
  getURLParams,
  parseReportURL,
} from '@/api/deepLinks';
import { getDeepLinkFromPush } from '@/api/getDeepLinkFromPush';
import { isSharedLink } from '@/api/isInAppLink';
import { PushNotificationsService } from '@/api/PushNotificationsService';
import { isIOS } from '@/platform/device';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { keyValueStore } from '@/platform/keyValueStore';
import { openInBrowser } from '@/platform/openUrl';
import { secureStore } from '@/platform/secureStore';
import { endTemplatePreview } from '@/stores/endTemplatePreview';
import { tokenKey } from '../services/tokenKey';

/** Storage key; deleting the app deletes the entry. */
const IS_INSTALLED = 'is_installed';

/**
 * When an app is deleted, iPhones keep its secure store: whoever installs it again, maybe on a phone that was given away,
 * must not be in the former member's workspace.
 */
async function forgetDeletedApp(): Promise<void> {
  if (!isIOS || (await keyValueStore.getItem(IS_INSTALLED))) return;
  // Versions without this entry have stored at least the workspace.
  if (!(await keyValueStore.getItem(AccountEntries.account))) {
    AccessTokenProviderImplementation.clearAll();
    await secureStore.removeItem(tokenKey);
  }
  await keyValueStore.setItem(IS_INSTALLED, 'true');
}

/** Loads the stored tokens into memory; returns whether there are any. */
export async function restoreSession(): Promise<boolean> {
  await forgetDeletedApp().catch(ErrorReportingService.captureException);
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

/** Storage key; the entry exists while the app restarts itself. */
const IS_RESTARTING = 'is_restarting';

/** Before the app restarts itself after a crash: the link that started it may lead to what crashes. */
export const ignoreInitialLink = () => keyValueStore.setItem(IS_RESTARTING, 'true');

async function hasRestarted(): Promise<boolean> {
  if (!(await keyValueStore.getItem(IS_RESTARTING))) return false;
  await keyValueStore.removeItem(IS_RESTARTING);
  return true;
}

let isFirstLaunchLink = true;

/** The system keeps returning the link that started the app, also after a restart: follow it only once. */
async function takeInitialLink(): Promise<string | undefined> {
  if (!isFirstLaunchLink) return undefined;
  isFirstLaunchLink = false;
  if (await hasRestarted().catch(() => false)) return undefined;
  const [dynamicLink, appLink] = await Promise.all([
    getInitialDynamicLink().catch(() => null),
    getInitialAppLink().catch(() => null),
  ]);
  if (appLink && isSharedLink(appLink)) {
    openInBrowser(appLink).catch(ErrorReportingService.captureException);
    return undefined;
  }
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
