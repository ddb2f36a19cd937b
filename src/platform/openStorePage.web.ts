import { openUrl } from './openUrl';
import { settings } from './settings';

/** No store belongs to a browser: opens the platform's web site. */
export async function openStorePage(): Promise<void> {
  await openUrl(settings.siteURL);
}
