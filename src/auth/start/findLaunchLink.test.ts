import { expect, test, vi } from 'vitest';
import { AccessTokenProviderImplementation } from '@/api/AccessTokenProviderImplementation';
import { AccountEntries } from '@/api/api';
import { website } from '@/api/website';
import { keyValueStore } from '@/platform/keyValueStore';
import '@/stores/stores';
import { findLaunchLink, ignoreInitialLink, restoreSession } from './findLaunchLink';

vi.mock('@/platform/device', async (load) => ({ ...(await load<object>()), isIOS: true }));
vi.mock('@/platform/openUrl', async (load) => ({
  ...(await load<object>()),
  getInitialUrl: async () => `${website}/studio/solution/s1`,
}));

async function storeTokens() {
  await AccessTokenProviderImplementation.setAccessToken('access');
  await AccessTokenProviderImplementation.setRefreshToken('refresh');
}

test('on an iPhone, the session goes on after an update, but not when the app was deleted', async () => {
  await storeTokens();
  // Versions without a mark of their own have stored the workspace.
  await keyValueStore.setItem(AccountEntries.account, 'studio');
  expect(await restoreSession()).toBe(true);
  expect(await restoreSession()).toBe(true);

  // All that is deleted with the app.
  const entries = [AccountEntries.account, 'is_installed'];
  await Promise.all(entries.map((entry) => keyValueStore.removeItem(entry)));
  expect(await restoreSession()).toBe(false);
  await storeTokens();
  expect(await restoreSession()).toBe(true);
});

test('a restart after a crash does not follow the link that started the app once more', async () => {
  await ignoreInitialLink();
  expect(await findLaunchLink(undefined)).toBeUndefined();
});
