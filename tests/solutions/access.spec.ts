import { expect, test } from '../fixtures.ts';
import { colleagueAt } from '../live/helpers.ts';
import { gridRows, openSetting, openTable, workOn } from '../reports/helpers.ts';

const MEMBER = 'marcus.okafor@kavroplenx.test';

test('a solution leaves the app when access is taken away, and comes back with it', async ({
  page,
  platform,
  signIn,
}) => {
  await signIn(page, MEMBER);
  await openTable(page, 'Tasks');
  const { send, solution } = await colleagueAt(platform.url);
  const { id } = await solution('Client Projects');
  const allow = (level: string) => send('PUT', `solutions/${id}/permissions/`, { level });

  await allow('private_to_me');
  const alert = page.getByRole('alertdialog');
  await expect(alert).toContainText('Priya Raman removed your access to Client Projects');
  await alert.getByRole('button', { name: 'Exit Solution' }).click();
  await expect(page.getByTestId('solution-itemOffice & Hiring')).toBeVisible();
  const item = page.getByTestId('solution-itemClient Projects');
  await expect(item).toHaveCount(0);
  await allow('all_members');
  await expect(item.first()).toBeVisible();
});

test('a member sorts a shared view without changing it for others', async ({ page, platform, signIn }) => {
  await signIn(page, MEMBER);
  await openTable(page, 'Tasks');
  const colleague = await workOn(platform.url, 'Tasks');
  const settings = await colleague.getSettings('All Tasks');
  await openSetting(page, 'Sort');
  await page.getByRole('radio', { name: 'Latest → Earliest' }).click();
  const first = await gridRows(page).first().innerText();
  await page.getByTestId('right-button-wrapper').last().click();
  await expect(gridRows(page).first()).not.toHaveText(first);
  expect(await colleague.getSettings('All Tasks')).toEqual(settings);
});
