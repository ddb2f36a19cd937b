/*
 * Has a colleague prepare a record and look up ids, builds addresses from them, and checks that
 * each opens what it names. The first link is opened while signed out, so it has to survive the
 * sign-in, but must not be followed again at the next one.
 */
import { expect, finishLoading, homeTab, test } from '../fixtures.ts';
import { colleagueAt } from '../live/helpers.ts';

test('links lead to the report, the record and the notifications that they name', async ({
  page,
  platform,
  logIn,
}) => {
  const colleague = await colleagueAt(platform.url);
  const [{ slug }] = await colleague.send<[{ slug: string }]>('GET', 'accounts/');
  const solution = await colleague.solution('Client Projects');
  const table = await colleague.table('Tasks');
  const reports = await colleague.send<{ id: string; label: string }[]>(
    'GET',
    `reports/?application=${table.id}`,
  );
  const report = reports.find(({ label }) => label === 'Open Tasks by Person')!;
  const record = await colleague.send('POST', `applications/${table.id}/records/`, { title: 'Linked task' });
  const link = `${platform.url}/en/${slug}/solution/${solution.id}/${table.id}`;

  // Followed after the sign-in, once.
  await page.goto(`${link}/${report.id}/grid`);
  await logIn(page, 'demo@kavroplenx.test');
  await expect(page.getByText(report.label)).toBeVisible();
  await page.getByTestId('navigation-back').last().click();
  await page.getByRole('tab', { name: 'More' }).click();
  await page.getByText('Logout').first().click();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Logout' }).click();
  await logIn(page, 'demo@kavroplenx.test');
  await homeTab(page).waitFor();
  // The check below is for something absent and would pass too early on a screen that is still
  // loading.
  await finishLoading(page);
  await expect(page.getByText(report.label)).toHaveCount(0);

  await page.goto(`${link}?editRecord=${record.id}&comment=`);
  await expect(page.getByTestId('edit-record-modal')).toContainText('Linked task');

  // This form of address has no language in it, unlike the links above.
  await page.goto(`${platform.url}/${slug}/notification/${solution.id}`);
  await expect(page.getByRole('tab', { name: 'Notifications' })).toHaveAttribute('aria-selected', 'true');
});
