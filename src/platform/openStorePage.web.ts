import { openUrl } from './openUrl';
import { settings } from './settings';

/** Browsers have no app store: opens the platform's web site. */
export async function openStorePage(): Promise<void> {
  await openUrl(settings.siteURL);
}
