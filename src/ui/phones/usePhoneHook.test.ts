import { afterEach, expect, test } from 'vitest';
import { DEFAULT_LOCALE } from '@/model/people/UserPreferencesModel';
import { stores } from '@/stores/stores';
import { runHook } from '@/stores/testing/runHook';
import { readPhoneList, usePhoneHook } from './usePhoneHook';

const { userPreferencesStore } = stores;
afterEach(() => userPreferencesStore.setSelectedLocale(DEFAULT_LOCALE));

test.each([
  ['en-GB', undefined, 'GB'],
  ['fr-ca', undefined, 'CA'],
  ['sr-Latn-RS', undefined, 'RS'],
  ['es-419', undefined, 'US'],
  ['en-GB', 'DE', 'DE'],
])('with the region format %s and the country %s, a new number is one of %s', (value, country, expected) => {
  userPreferencesStore.setSelectedLocale({ ...DEFAULT_LOCALE, value });
  const { getEmptyPhoneNumber } = runHook(() => usePhoneHook());
  expect(getEmptyPhoneNumber(country).phone_country).toBe(expected);
});

test('a number that was stored before is not judged when another one is added', async () => {
  const { checkPhoneList, getEmptyPhoneNumber } = runHook(() => usePhoneHook());
  const [old, valid, wrong] = ['555 0100', '503 555 0199', '12'].map((phone_number) => ({
    ...getEmptyPhoneNumber('US'),
    phone_number,
  }));
  const phones = [old!, valid!, wrong!];
  expect((await checkPhoneList(phones, [old!])).map(({ index }) => index)).toEqual([2]);
  expect((await checkPhoneList(phones)).map(({ index }) => index)).toEqual([0, 2]);
});

test('an edited number loses the title of the former one', async () => {
  const { getEmptyPhoneNumber } = runHook(() => usePhoneHook());
  const opened = { ...getEmptyPhoneNumber('US'), phone_number: '503 555 0199', sys_title: '503 555 0199' };
  const edited = { ...opened, phone_number: '503 555 0188' };
  expect(await readPhoneList([opened], [opened])).toEqual([opened]);
  expect((await readPhoneList([edited], [opened]))[0]).not.toHaveProperty('sys_title');
});
