import { settings } from '@/platform/settings';

/** The platform's web site: the base URL of links to its content. */
export const website = settings.baseURL.split('/api/')[0]!;
