import { bundle, iosAppId, isIOS } from '@/platform/device';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { canOpenUrl, openUrl } from '@/platform/openUrl';
import { settings } from '@/platform/settings';

/** The external pages that the app links to. */
export const linkingType = {
  terms: 'terms',
  privacy: 'privacy',
  helpNotifications: 'helpNotifications',
  helpStarred: 'helpStarred',
  helpActivityHistory: 'helpActivityHistory',
  helpRecordComments: 'helpRecordComments',
  helpMyWork: 'helpMyWork',
  templateHelp: 'templateHelp',
  permission: 'permission',
  store: 'store',
  automationActionLimit: 'automationActionLimit',
  APIActionLimit: 'APIActionLimit',
} as const;
export type linkingType = (typeof linkingType)[keyof typeof linkingType];

const { siteURL, helpURL } = settings;

const linkingTypeLinks: Record<linkingType, string> = {
  terms: `${siteURL}terms-of-use`,
  privacy: `${siteURL}privacy-policy`,
  helpNotifications: `${helpURL}notifications`,
  helpStarred: `${helpURL}starred-items`,
  helpActivityHistory: `${helpURL}activity-history`,
  helpRecordComments: `${helpURL}record-comments`,
  helpMyWork: `${helpURL}my-work`,
  templateHelp: `${helpURL}solution-templates`,
  permission: `${helpURL}solution-permissions`,
  store: isIOS ? `itms-apps://apps.apple.com/app/${iosAppId}` : `market://details?id=${bundle}`,
  automationActionLimit: `${helpURL}automation-limits`,
  APIActionLimit: `${helpURL}api-limits`,
};

export async function redirectTo(type: linkingType): Promise<void> {
  try {
    const url = linkingTypeLinks[type];
    // Some systems only open URLs that were checked before; the result does not matter.
    await canOpenUrl(url);
    // Without an app store, open the platform's web site.
    const opened = type === 'store' ? openUrl(url).catch(() => openUrl(siteURL)) : openUrl(url);
    opened.catch(ErrorReportingService.captureException);
  } catch (error) {
    void ErrorReportingService.captureException(error);
  }
}
