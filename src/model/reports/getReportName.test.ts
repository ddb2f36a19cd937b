/*
 * Checks that default view names are translated in German, and that names which are not defaults
 * stay as stored.
 */
import { afterAll, expect, test } from 'vitest';
import { i18n } from '@/i18n/i18n';
import { getReportName } from './getReportName';

afterAll(() => i18n.changeLanguage('en'));

test('default names of views are read in each language, others stay as they are', async () => {
  expect(getReportName({ label: 'Grid View Report' })).toBe('Grid View Report');
  await i18n.changeLanguage('de');
  expect(getReportName({ label: 'Grid View Report' })).toBe('Rasteransicht');
  expect(getReportName({ label: 'Calendar View Report 2' })).toBe('Kalender 2');
  // "Monthly View Report" fits the pattern, but "monthly" is not a view kind.
  for (const label of ['All Projects', 'Monthly View Report']) expect(getReportName({ label })).toBe(label);
});
