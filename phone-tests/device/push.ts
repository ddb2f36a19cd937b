import type { Answers, Device } from './Device.ts';

const ALLOWED = 1;
const REFUSED = 0;

/** Push messages. */
export function pushModules(device: Device): Record<string, Answers> {
  const { system } = device.options;
  const status = async () => (system.refused.has('notifications') ? REFUSED : ALLOWED);
  const app = {
    appConfig: { name: '[DEFAULT]' },
    options: { appId: 'app', apiKey: 'key', projectId: 'project', messagingSenderId: '1' },
  };
  return {
    NativeRNFBTurboApp: {
      getConstants: () => ({ NATIVE_FIREBASE_APPS: [app], FIREBASE_RAW_JSON: '{}' }),
      eventsNotifyReady() {},
      eventsAddListener() {},
      eventsRemoveListener() {},
    },
    NativeRNFBTurboMessaging: {
      getInitialNotification: async () => system.launchMessage,
      signalBackgroundMessageHandlerSet: async () => {},
      hasPermission: status,
      requestPermission: status,
      getToken: async () => `token ${system.deletedTokens}`,
      async deleteToken() {
        if (system.isPushServiceDown) throw new Error('The push service cannot be reached');
        system.deletedTokens += 1;
      },
    },
    PermissionsAndroid: {
      checkPermission: async () => !system.refused.has('notifications'),
      requestPermission: async () => (system.refused.has('notifications') ? 'denied' : 'granted'),
    },
  };
}
