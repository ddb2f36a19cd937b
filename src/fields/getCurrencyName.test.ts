import { afterEach, expect, test } from 'vitest';
import { i18n } from '@/i18n/i18n';
import { getCurrencyName } from './getCurrencyName';

afterEach(() => i18n.changeLanguage('en'));

test.each([
  ['en', 'USD', 'US Dollar'],
  ['ru', 'USD', 'Доллар США'],
  ['ja', 'USD', '米ドル'],
  ['zh-hans', 'USD', '美元'],
  ['de', 'points', 'US Dollar'], // no currency of this world
])('in "%s", %s is "%s"', async (language, code, name) => {
  await i18n.changeLanguage(language);
  expect(getCurrencyName({ code, sign: '$', name: 'US Dollar' })).toBe(name);
});
