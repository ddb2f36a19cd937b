import { pageOrigin } from './pageOrigin';

/** The origin of the pages shown in web views: the local platform serves them on the next port. */
function embeddedPagesOrigin(): string {
  const url = new URL(pageOrigin);
  const port = Number(url.port || (url.protocol === 'https:' ? 443 : 80));
  return `${url.protocol}//${url.hostname}:${port + 1}`;
}

const pages = embeddedPagesOrigin();

/**
 * The settings of a build. Each reads its own EXPO_PUBLIC_ variable, which the bundler replaces at build time, so
 * every name must be written out in full. Defaults point to the local platform; third-party services without a key
 * are disabled.
 */
export const settings = {
  /** The REST API; ends in "/api/v1/". */
  baseURL: process.env.EXPO_PUBLIC_BASE_URL || `${pageOrigin}/api/v1/`,
  /** The registration and login service; ends in a slash. */
  authenticationBaseURL: process.env.EXPO_PUBLIC_AUTHENTICATION_BASE_URL || `${pageOrigin}/authentication/`,
  /** The push registration service; "register" or "unsubscribe" is appended without a slash. */
  MOBILE_PUSH_NOTIFICATIONS_URL: process.env.EXPO_PUBLIC_PUSH_NOTIFICATIONS_URL || `${pageOrigin}/push/`,

  /** A local replacement for AWS Cognito and Auth0; empty when the real ones are used. */
  identityURL:
    process.env.EXPO_PUBLIC_IDENTITY_URL ||
    (process.env.EXPO_PUBLIC_AWS_REGION || process.env.EXPO_PUBLIC_AUTH0_DOMAIN
      ? ''
      : `${pageOrigin}/identity/`),
  AWS_AUTH_DOMAIN: process.env.EXPO_PUBLIC_AWS_AUTH_DOMAIN || '',
  AWS_REGION: process.env.EXPO_PUBLIC_AWS_REGION || '',
  AWS_USER_POOL_WEB_CLIENT_ID: process.env.EXPO_PUBLIC_AWS_USER_POOL_WEB_CLIENT_ID || 'kavroplenx-local',
  /** The Auth0 tenant and client, for sessions created by Auth0. */
  domain: process.env.EXPO_PUBLIC_AUTH0_DOMAIN || '',
  clientId: process.env.EXPO_PUBLIC_AUTH0_CLIENT_ID || '',
  HCAPTCHA_SITE_KEY: process.env.EXPO_PUBLIC_HCAPTCHA_SITE_KEY || '',

  sentryDSN: process.env.EXPO_PUBLIC_SENTRY_DSN || '',
  SENTRY_ENVIRONMENT: process.env.EXPO_PUBLIC_SENTRY_ENVIRONMENT || 'local',
  CONFIG_CAT_SDK_KEY: process.env.EXPO_PUBLIC_CONFIG_CAT_SDK_KEY || '',
  /** Feature flags as one JSON object; used when no flag service is set. */
  featureFlags: process.env.EXPO_PUBLIC_FEATURE_FLAGS || '{}',

  /** The pages shown in web views, and the collaboration service of the document editor. */
  KAVRO_DOC_EMBED_WIDGET_URL: process.env.EXPO_PUBLIC_KAVRO_DOC_EMBED_WIDGET_URL || `${pages}/editor/`,
  CHART_EMBED_WIDGET_URL: process.env.EXPO_PUBLIC_CHART_EMBED_WIDGET_URL || `${pages}/chart/`,
  KAVRO_DOC_WEB_SOCKET_URL:
    process.env.EXPO_PUBLIC_KAVRO_DOC_WEB_SOCKET_URL || `${pages.replace(/^http/, 'ws')}/collaboration/`,
  ENV: process.env.EXPO_PUBLIC_ENV || 'local',

  fileStackApiKey: process.env.EXPO_PUBLIC_FILESTACK_API_KEY || 'local',
  /** Ends in a slash, followed by the file's handle. */
  MEDIA_CDN: process.env.EXPO_PUBLIC_MEDIA_CDN || `${pageOrigin}/files/`,
  MEDIA_CDN_STORE: process.env.EXPO_PUBLIC_MEDIA_CDN_STORE || `${pageOrigin}/files/api/store/s3`,
  MEDIA_START: process.env.EXPO_PUBLIC_MEDIA_START || `${pageOrigin}/files/multipart/start`,

  SINGLE_SELECT_ICONS: process.env.EXPO_PUBLIC_SINGLE_SELECT_ICONS || `${pageOrigin}/assets/icons/M/`,
  GOOGLE_FAVICONS: process.env.EXPO_PUBLIC_FAVICONS || `${pageOrigin}/s2/favicons?sz=64&domain=`,
  FACEBOOK_ID_LOOKUP_URL: process.env.EXPO_PUBLIC_FACEBOOK_ID_LOOKUP_URL || `${pageOrigin}/lookup`,

  /** Without it there are no maps on Android, and Apple Maps on iOS. */
  GOOGLE_MAPS_API_KEY: process.env.EXPO_PUBLIC_GOOGLE_MAPS_API_KEY || '',

  /** The points of interest on the map of browsers, which needs no key. */
  MAP_PLACES_URL: process.env.EXPO_PUBLIC_MAP_PLACES_URL || `${pageOrigin}/assets/places/`,

  /** The domain of numbered preview environments; empty when there are none. */
  PREVIEW_ENV_DOMAIN: process.env.EXPO_PUBLIC_PREVIEW_ENV_DOMAIN || '',
  /** The dynamic-link domain; empty when there is none. */
  domainURI: process.env.EXPO_PUBLIC_DYNAMIC_LINK_DOMAIN || '',
  /** The app's ID in the App Store: "id" and a number. */
  iosAppId: process.env.EXPO_PUBLIC_IOS_APP_ID || 'id0000000000',

  /** The company's web site (legal pages) and help site; both end in a slash. */
  siteURL: process.env.EXPO_PUBLIC_SITE_URL || `${pageOrigin}/site/`,
  helpURL: process.env.EXPO_PUBLIC_HELP_URL || `${pageOrigin}/help/`,
  reportEmail: process.env.EXPO_PUBLIC_REPORT_EMAIL || 'support@kavroplenx.test',
  feedbackURL: process.env.EXPO_PUBLIC_FEEDBACK_URL || `${pageOrigin}/feedback/`,
  questionsEmail: process.env.EXPO_PUBLIC_QUESTIONS_EMAIL || 'questions@kavroplenx.test',
} as const;
