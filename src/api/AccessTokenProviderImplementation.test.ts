import { expect, test, vi } from 'vitest';
import { secureStore } from '@/platform/secureStore';
import { delay } from '@/utils/delay';
import {
  AccessTokenProviderImplementation as tokens,
  StorageKeys,
} from './AccessTokenProviderImplementation';

test('a slow end of a session does not delete the next one', async () => {
  await tokens.setAccessToken('old');
  const removeItem = secureStore.removeItem.bind(secureStore);
  vi.spyOn(secureStore, 'removeItem').mockImplementation(async (key) => {
    await delay(20);
    await removeItem(key);
  });
  tokens.clearAccessToken();
  await tokens.setAccessToken('new');
  await delay(30);
  expect(await tokens.rehydrateAccessToken()).toBe('new');
});

test('the end of a session leaves the one that has begun in another tab', async () => {
  await tokens.setAccessToken('old');
  await secureStore.setItem(StorageKeys.ACCESS_TOKEN, 'of another tab');
  tokens.clearAccessToken();
  expect(tokens.accessToken()).toBe('');
  expect(await tokens.rehydrateAccessToken()).toBe('of another tab');
});

test('a renewal without a new refresh token keeps the stored one', async () => {
  await tokens.setRefreshToken('stored');
  await tokens.setRefreshToken('');
  expect(await tokens.rehydrateRefreshToken()).toBe('stored');
});
