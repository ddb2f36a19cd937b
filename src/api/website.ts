import { settings } from '@/platform/settings';

/** The platform's web address, on which the links to its content are built. */
export const website = settings.baseURL.split('/api/')[0]!;
