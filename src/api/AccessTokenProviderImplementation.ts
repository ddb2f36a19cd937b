import { ErrorReportingService, SentryErrorType } from '@/platform/ErrorReportingService';
import { secureStore } from '@/platform/secureStore';

/** The identity provider that issued the stored tokens. */
export const IdentityPlatform = { Auth0: 'auth0', Cognito: 'cognito' } as const;
export type IdentityPlatform = (typeof IdentityPlatform)[keyof typeof IdentityPlatform];

export const StorageKeys = {
  ACCESS_TOKEN: 'access-token',
  REFRESH_TOKEN: 'refresh-token',
  IDENTITY_PLATFORM: 'identity-platform',
  CUSTOM_CLIENT_ID: 'custom-client-id',
} as const;

const LOCKED_DEVICE_TRIES = 5;
const LOCKED_DEVICE_WAIT = 400;

/** Retries while the device is still locked: a push message may start the app in that state. */
async function retryProtectedDataUnavailable<Value>(read: () => Promise<Value>): Promise<Value> {
  for (let tries = 1; ; tries += 1) {
    try {
      return await read();
    } catch (error) {
      if (tries === LOCKED_DEVICE_TRIES || !secureStore.isTemporarilyLocked(error)) throw error;
      await new Promise((resolve) => setTimeout(resolve, LOCKED_DEVICE_WAIT * tries));
    }
  }
}

/** An entry of the secure store, cached in memory. */
class SecureValue<Value extends string> {
  copy: Value | '' = '';
  #key: string;
  #isValid: (text: string) => text is Value;
  /** Writes and deletes run one after the other, so that a slow delete cannot remove a newer value. */
  #changes: Promise<unknown> = Promise.resolve();

  constructor(key: string, isValid: (text: string) => text is Value) {
    this.#key = key;
    this.#isValid = isValid;
  }

  async rehydrate(): Promise<Value | ''> {
    try {
      await this.#changes;
      const text = await retryProtectedDataUnavailable(() => secureStore.getItem(this.#key));
      this.copy = text !== null && this.#isValid(text) ? text : '';
    } catch (error) {
      const tags = secureStore.isTemporarilyLocked(error)
        ? { errorType: SentryErrorType.protected_data_unavailable }
        : undefined;
      void ErrorReportingService.captureException(error, {}, tags);
      this.copy = '';
    }
    return this.copy;
  }

  async set(value: Value): Promise<void> {
    await this.#change(() => secureStore.setItem(this.#key, value));
    this.copy = value;
  }

  clear(copy: Value | '' = ''): void {
    this.copy = copy;
    void this.#change(() => secureStore.removeItem(this.#key));
  }

  /** Deletes the entry unless another tab has replaced it, by the session of whoever has signed in there. */
  clearOwn(): void {
    const own = this.copy;
    this.copy = '';
    this.#change(async () => {
      if ((await secureStore.getItem(this.#key)) === own) await secureStore.removeItem(this.#key);
    }).catch(ErrorReportingService.captureException);
  }

  #change(change: () => Promise<void>): Promise<void> {
    const result = this.#changes.then(change);
    this.#changes = result.catch(() => {}); // The caller of this change handles its error.
    return result;
  }
}

const isText = (text: string): text is string => text !== '';
const isPlatform = (text: string): text is IdentityPlatform =>
  text === IdentityPlatform.Auth0 || text === IdentityPlatform.Cognito;

const accessToken = new SecureValue(StorageKeys.ACCESS_TOKEN, isText);
const refreshToken = new SecureValue(StorageKeys.REFRESH_TOKEN, isText);
const identityPlatform = new SecureValue(StorageKeys.IDENTITY_PLATFORM, isPlatform);
const customClientId = new SecureValue(StorageKeys.CUSTOM_CLIENT_ID, isText);

const clearIdentityPlatform = () => identityPlatform.clear(IdentityPlatform.Auth0);
const clearCustomClientId = () => customClientId.clear();

/** The member's tokens. */
export const AccessTokenProviderImplementation = {
  rehydrateAccessToken: () => accessToken.rehydrate(),
  rehydrateRefreshToken: () => refreshToken.rehydrate(),
  rehydrateIdentityPlatform: () => identityPlatform.rehydrate(),
  rehydrateCustomClientId: () => customClientId.rehydrate(),

  accessToken: () => accessToken.copy,
  refreshToken: () => refreshToken.copy,
  identityPlatform: () => identityPlatform.copy,
  customClientId: () => customClientId.copy,

  setAccessToken: (token: string) => accessToken.set(token),
  /** Identity providers omit an unchanged refresh token: an empty string keeps the stored one. */
  setRefreshToken: async (token: string) => (token ? refreshToken.set(token) : undefined),
  setIdentityPlatform: (platform: IdentityPlatform) => identityPlatform.set(platform),
  setCustomClientId: async (id: string) => (id ? customClientId.set(id) : undefined),

  clearAccessToken: () => accessToken.clearOwn(),
  clearRefreshToken: () => refreshToken.clearOwn(),
  clearIdentityPlatform,
  clearCustomClientId,

  clearAll(): void {
    accessToken.clear();
    refreshToken.clear();
    clearIdentityPlatform();
    clearCustomClientId();
  },
};
