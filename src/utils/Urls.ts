import { settings } from '@/platform/settings';

/** URLs outside of the REST API. */
export const Urls = {
  MEDIA_CDN: settings.MEDIA_CDN,
  MEDIA_CDN_STORE: settings.MEDIA_CDN_STORE,
  MEDIA_START: settings.MEDIA_START,
  /** Host only: shown as an example. */
  KAVRO_PLENX_WEB_ADDRESS: new URL(settings.baseURL).host,
  /** Append the URL of the site whose favicon is wanted. */
  GOOGLE_FAVICONS: settings.GOOGLE_FAVICONS,
  /** Append an icon's name and ".svg". */
  SINGLE_SELECT_ICONS: settings.SINGLE_SELECT_ICONS,
} as const;
