import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { keyValueStore } from '@/platform/keyValueStore';

const DAY = 24 * 60 * 60 * 1000;

/** Simulates a restart of the app: module state is lost, device storage is kept. */
async function launch() {
  vi.resetModules();
  vi.doMock('@/platform/keyValueStore', () => ({ keyValueStore }));
  const { LocalStorageStore } = await import('./LocalStorageStore');
  return new LocalStorageStore();
}

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['Date'] });
});

afterEach(async () => {
  vi.useRealTimers();
  await keyValueStore.removeItem('History');
  await keyValueStore.removeItem('OnboardingModals');
});

test('the last opened report of each solution is kept between launches, for three days from the last change or until sign-out', async () => {
  const first = await launch();
  await Promise.all([
    first.setHistoryData('s1', 'a1', 'r1'),
    first.setHistoryData('s1', 'a2'),
    first.setSolution('s2'),
  ]);
  const second = await launch();
  await second.setHistoryData('s1', 'a1');
  expect(second.localSolutionStorage).toEqual({ s1: { applicationId: 'a1', a1: 'r1' }, s2: {} });

  vi.setSystemTime(Date.now() + 3 * DAY + 1);
  const third = await launch();
  await third.setSolution('s3');
  expect(third.localSolutionStorage).toEqual({ s3: {} });

  await third.forgetHistory();
  const next = await launch();
  await next.setSolution('s4');
  expect(next.localSolutionStorage).toEqual({ s4: {} });
});

test('a dismissed onboarding sheet stays dismissed, and two concurrent writes are both kept', async () => {
  const store = await launch();
  await store.loadOnboardingStorage('OnboardingModals');
  expect(Object.values(store.localOnboardingModalStorage)).toEqual(Array(8).fill(false));
  await Promise.all([store.onShowOnboardingModal('Premissions'), store.onShowOnboardingModal('Comments')]);

  const next = await launch();
  await next.onShowOnboardingModal('Starred');
  expect(next.localOnboardingModalStorage).toMatchObject({
    Premissions: true,
    Comments: true,
    Starred: true,
    MyWork: false,
  });
});
