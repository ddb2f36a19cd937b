import { settings } from '@/platform/settings';

/** Addresses outside the REST API. */
export const Urls = {
  MEDIA_CDN: settings.MEDIA_CDN,
  MEDIA_CDN_STORE: settings.MEDIA_CDN_STORE,
  MEDIA_START: settings.MEDIA_START,
  /** Host only: a sample address for people to read. */
  KAVRO_PLENX_WEB_ADDRESS: new URL(settings.baseURL).host,
  /** The address of the site whose icon is wanted is appended. */
  GOOGLE_FAVICONS: settings.GOOGLE_FAVICONS,
  /** An icon's name and ".svg" are appended. */
  SINGLE_SELECT_ICONS: settings.SINGLE_SELECT_ICONS,
} as const;
