import { afterAll, expect, test } from 'vitest';
import { i18n } from '@/i18n/i18n';
import { getReportName } from './getReportName';

afterAll(() => i18n.changeLanguage('en'));

test('the first view of a new table has a name in each language, others keep theirs', async () => {
  expect(getReportName({ label: 'Grid View Report' })).toBe('Grid View Report');
  await i18n.changeLanguage('de');
  expect(getReportName({ label: 'Grid View Report' })).toBe('Rasteransicht');
  expect(getReportName({ label: 'All Projects' })).toBe('All Projects');
});
