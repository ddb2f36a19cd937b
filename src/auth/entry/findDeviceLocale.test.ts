import { expect, test } from 'vitest';
import { findDeviceLocale } from './findDeviceLocale';

const offered = ['en-US', 'en-CA', 'de-DE', 'fr-FR', 'fr-CA'].map((value) => ({ value }));

test.each([
  { device: ['de', 'DE'], locale: 'de-DE' },
  { device: ['en', 'DE'], locale: 'de-DE' },
  { device: ['de', 'AT'], locale: 'de-DE' },
  { device: ['fr', 'CA'], locale: 'fr-CA' },
  { device: ['fr', undefined], locale: 'fr-FR' },
  { device: ['fi', 'FI'], locale: undefined },
  { device: [undefined, undefined], locale: undefined },
])('a device with $device writes as in $locale', ({ device, locale }) => {
  expect(findDeviceLocale(offered, ...device)?.value).toBe(locale);
});
