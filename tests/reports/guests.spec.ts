import { expect, test } from '../fixtures';
import { gridRows, openReportList } from './helpers';

test('a guest opens the groups of a report that belongs to everybody', async ({ page, signIn }) => {
  await signIn(page, 'nora.whitfield@kavroplenx.test');
  await page.getByText('Marketing & Events').first().click();
  await gridRows(page).first().waitFor();
  await openReportList(page);
  await page.getByText('Campaigns by Status').click();
  const group = page.getByTestId('grid-group').first();
  await group.waitFor();
  const before = await gridRows(page).count();
  await group.click();
  await expect(gridRows(page)).not.toHaveCount(before);
  await page.waitForLoadState('networkidle');
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
});
