/*
 * Signs in as a guest and checks the limits of that role in a report: groups can be opened without
 * an error, but cards on a board can be neither dragged nor added. For the board, another member
 * first switches the stored report to kanban, before the guest signs in and loads it.
 */
import { expect, test } from '../fixtures';
import { gridRows, openReportList, workOn } from './helpers';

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
  // A click may open or close the group, so the test asks for a different number of rows, not a
  // larger one.
  await expect(gridRows(page)).not.toHaveCount(before);
  // Gives a request that the platform refuses the time to come back and raise its alert.
  await page.waitForLoadState('networkidle');
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
});

test('a guest reads a board, and cannot move or add cards', async ({ page, platform, signIn }) => {
  await page.setViewportSize({ width: 1500, height: 900 });
  const colleague = await workOn(platform.url, 'Campaigns');
  await colleague.changeReport('Campaigns by Status', { view_mode: 'kanban' });
  await signIn(page, 'nora.whitfield@kavroplenx.test');
  await page.getByText('Marketing & Events').first().click();
  await gridRows(page).first().waitFor();
  await openReportList(page);
  await page.getByText('Campaigns by Status').click();
  const card = page.getByTestId('kanban-card').first();
  const box = (await card.boundingBox())!;
  await page.mouse.move(box.x + 60, box.y + 20);
  await page.mouse.down();
  // Several small moves with the button held down, as a real drag would produce.
  await page.mouse.move(box.x + 400, box.y + 100, { steps: 5 });
  await page.waitForTimeout(100);
  // Has to be checked before the button is released, while a drag would still be under way.
  await expect(page.getByTestId('dragged-card')).toHaveCount(0);
  await page.mouse.up();
  await expect(page.getByText('New', { exact: true })).toHaveCount(0);
  await expect(page.getByTestId('kanban-add-column')).toHaveCount(0);
});
