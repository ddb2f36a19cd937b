import { existsSync } from 'node:fs';
import path from 'node:path';
import type { ConfigContext, ExpoConfig } from 'expo/config';
import {
  AndroidConfig,
  withAndroidManifest,
  withInfoPlist,
  withPodfileProperties,
} from 'expo/config-plugins';
import permissionTexts from './assets/permissionTexts.json';

/** The configuration files of the Firebase project; without them there are no push messages. */
const ANDROID_SERVICES = 'google-services.json';
const IOS_SERVICES = 'GoogleService-Info.plist';

/** Defaults of notifications that `@react-native-firebase/messaging` declares too: the app's own hold. */
const REPLACED_DEFAULTS: Record<string, string> = {
  'com.google.firebase.messaging.default_notification_channel_id': 'android:value',
  'com.google.firebase.messaging.default_notification_color': 'android:resource',
};

const {
  EXPO_PUBLIC_BASE_URL: baseURL,
  EXPO_PUBLIC_DYNAMIC_LINK_DOMAIN: linkDomain,
  EXPO_PUBLIC_IOS_APP_ID: iosAppId,
  EXPO_PUBLIC_GOOGLE_MAPS_API_KEY: mapsKey,
} = process.env;

/** The hosts whose links open the app. */
function linkHosts(): string[] {
  const addresses = [baseURL, linkDomain].filter((address) => address !== undefined && address !== '');
  return addresses.map((address) => new URL(/^https?:/i.test(address) ? address : `https://${address}`).host);
}

/** Completes `app.json` with settings that depend on environment variables and optional files. */
export default function configure({ config, projectRoot }: ConfigContext): ExpoConfig {
  const hosts = linkHosts();
  const hasFirebase = [ANDROID_SERVICES, IOS_SERVICES].every((file) =>
    existsSync(path.join(projectRoot, file)),
  );
  const plugins: ExpoConfig['plugins'] = [
    ...(config.plugins ?? []),
    ['react-native-maps', { androidGoogleMapsApiKey: mapsKey, iosGoogleMapsApiKey: mapsKey }],
    ...(hasFirebase ? ['@react-native-firebase/app', '@react-native-firebase/messaging'] : []),
  ];
  const complete: ExpoConfig = {
    ...config,
    name: config.name!,
    slug: config.slug!,
    plugins,
    android: {
      ...config.android,
      googleServicesFile: hasFirebase ? `./${ANDROID_SERVICES}` : undefined,
      intentFilters: hosts.length
        ? [
            {
              action: 'VIEW',
              autoVerify: true,
              category: ['BROWSABLE', 'DEFAULT'],
              data: hosts.map((host) => ({ scheme: 'https', host })),
            },
          ]
        : undefined,
    },
    // What iPhones say when the app first asks for photos, the camera or the contacts; English is in `app.json`.
    locales: permissionTexts,
    ios: {
      ...config.ios,
      googleServicesFile: hasFirebase ? `./${IOS_SERVICES}` : undefined,
      associatedDomains: hosts.length ? hosts.map((host) => `applinks:${host}`) : undefined,
      infoPlist: {
        ...config.ios?.infoPlist,
        AppStoreID: iosAppId?.replace(/^id/, ''),
        NSAppTransportSecurity: {
          NSAllowsLocalNetworking: true,
          // The pages on dashboards may be unencrypted.
          NSAllowsArbitraryLoadsInWebContent: true,
        },
        // The Files app shows the downloads, which are in the app's documents folder.
        UIFileSharingEnabled: true,
        LSSupportsOpeningDocumentsInPlace: true,
      },
    },
  };
  return withFrameworks(withOwnScheme(withReplacedDefaults(withAskedSchemes(withKeptInput(complete)))));
}

/** Both systems only tell whether the URLs of another app can be opened if their scheme is declared. */
function withAskedSchemes(config: ExpoConfig): ExpoConfig {
  return withAndroidManifest(config, (project) => {
    const schemes: string[] = config.ios?.infoPlist?.LSApplicationQueriesSchemes ?? [];
    const intent = schemes.map((scheme) => ({
      action: [{ $: { 'android:name': 'android.intent.action.VIEW' } }],
      data: [{ $: { 'android:scheme': scheme } }],
    }));
    project.modResults.manifest.queries.push({ intent });
    return project;
  });
}

/**
 * Android starts an app anew, and drops what is being typed, after each change that the app does not declare. A keyboard
 * that is connected also changes the "navigation".
 */
function withKeptInput(config: ExpoConfig): ExpoConfig {
  return withAndroidManifest(config, (project) => {
    const { $ } = AndroidConfig.Manifest.getMainActivityOrThrow(project.modResults);
    $['android:configChanges'] += '|navigation|fontScale';
    return project;
  });
}

function withReplacedDefaults(config: ExpoConfig): ExpoConfig {
  return withAndroidManifest(config, (project) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(project.modResults);
    for (const { $ } of application['meta-data'] ?? []) {
      const attribute = REPLACED_DEFAULTS[$['android:name']];
      if (attribute) Object.assign($, { 'tools:replace': attribute });
    }
    return project;
  });
}

/** Expo adds the bundle's identifier to the schemes on iOS, but that is the app's scheme already. */
function withOwnScheme(config: ExpoConfig): ExpoConfig {
  return withInfoPlist(config, (project) => {
    for (const type of project.modResults.CFBundleURLTypes ?? []) {
      type.CFBundleURLSchemes = [...new Set(type.CFBundleURLSchemes)];
    }
    return project;
  });
}

/** The Firebase packages require dynamic frameworks, even without a Firebase project. */
function withFrameworks(config: ExpoConfig): ExpoConfig {
  return withPodfileProperties(config, (project) => {
    project.modResults['ios.useFrameworks'] = 'dynamic';
    return project;
  });
}
