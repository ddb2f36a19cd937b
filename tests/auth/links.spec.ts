import type { Route } from '@playwright/test';
import { TestMember } from '../../local-platform/test-controls/TestMember.ts';
import { expect, finishLoading, homeTab, test } from '../fixtures';
import { findTable, openTable, recordForm } from '../records/helpers';

interface Named {
  id: string;
  name: string;
}

/** The URLs of an application, of one of its reports and of one of its records. */
async function findAddresses(url: string) {
  const member = await TestMember.signedIn({ url });
  const tables: (Named & { solution: string })[] = await member.get('applications/');
  const table = tables.find(({ name }) => name === 'Clients')!;
  const reports: { id: string; label: string }[] = await member.get(`reports/?application=${table.id}`);
  const { body } = await member.rest('POST', `applications/${table.id}/records/list/?offset=0&limit=0`);
  const record = body.items.find(({ title }: { title: string }) => title === 'Atlas Language School');
  const address = `${url}/northstar/solution/${table.solution}/${table.id}`;
  const report = reports.find(({ label }) => label === 'Brand Book')!;
  return {
    report: `${address}/${report.id}/card`,
    record: `${address}/${reports[0]!.id}/grid?editRecord=${record.id}`,
  };
}

test('a link opens the report or record that it names, and back leads home', async ({
  page,
  platform,
  signIn,
}) => {
  const links = await findAddresses(platform.url);
  await signIn(page);
  await page.goto(links.report);
  await expect(page.getByTestId('report-header-titleBrand Book')).toBeVisible();

  await page.goto(links.record);
  await expect(page.getByTestId('record-title')).toHaveText('Atlas Language School');
  // Browsers only go back within a page after a user interaction.
  await page.getByTestId('record-title').click();
  await page.goBack();
  await expect(page.getByTestId('record-title')).toBeHidden();
  await expect(page.getByTestId('header-title')).toHaveText('Client Projects');
  await page.getByTestId('navigation-back').last().click();
  await expect(homeTab(page)).toBeVisible();
});

test('a link that leads nowhere leaves the member with a way on', async ({ page, platform, signIn }) => {
  await signIn(page);
  await page.goto(`${platform.url}/northstar/solution/gone`);
  await page.getByRole('alertdialog').getByRole('button').click();
  await expect(homeTab(page)).toBeVisible();

  await page.goto(`${platform.url}/somebody-elses/solution/any`);
  await page.getByText('Northstar Studio').click();
  await expect(homeTab(page)).toBeVisible();

  await page.goto(`${platform.url}/authenticate/invite/broken`);
  await page.getByRole('button', { name: 'Ok', exact: true }).click();
  await expect(homeTab(page)).toBeVisible();

  await page.goto(`${platform.url}/authenticate/login`);
  await expect(page.getByTestId('email-input')).toBeVisible();
  await page.goto(platform.url);
  await expect(homeTab(page)).toBeVisible();

  await page.goto(`${platform.url}/authenticate/invite/invitation-registered`);
  await page.getByText('Accept Invite').click();
  await page.goBack();
  await expect(homeTab(page)).toBeVisible();
});

test('a link away from unsaved changes asks first, and is dropped when the member stays', async ({
  page,
  platform,
  signIn,
}) => {
  const { report } = await findAddresses(platform.url);
  const clients = await findTable(platform.url, 'Clients');
  const { id } = await clients.findRecord('Atlas Language School');
  const values = { website: [report] };
  const change = { email: 'priya.raman@kavroplenx.test', application: clients.id, record: id, values };
  await platform.control('change', change);
  await signIn(page);
  await openTable(page, 'Clients');
  const form = recordForm(page);
  await form.openRecord('Atlas Language School');
  await form.typeInto('Company', 'recordtitlefield-modal-input', 'Changed');

  await page.getByTestId('link-to-button').click();
  await page.getByRole('menuitem', { name: 'Cancel' }).click();
  await expect(form.title).toHaveText('Changed');
  page.on('dialog', (dialog) => dialog.accept());
  await page.reload();
  await expect(form.title).toHaveText('Atlas Language School');

  await form.typeInto('Company', 'recordtitlefield-modal-input', 'Changed');
  await page.getByTestId('link-to-button').click();
  await page.getByRole('menuitem', { name: 'Exit Without Saving' }).click();
  await expect(page.getByTestId('report-header-titleBrand Book')).toBeVisible();
});

test('a link that was tried again opens once, whatever is answered late', async ({
  page,
  platform,
  signIn,
}) => {
  const { report } = await findAddresses(platform.url);
  await signIn(page);
  const held: Route[] = [];
  await page.route(/\/solutions\/\w+\/\?fields/, (route) => void held.push(route), { times: 1 });
  await page.goto(report);
  await page.getByRole('button', { name: 'Try again' }).click();
  await expect(page.getByTestId('report-header-titleBrand Book')).toBeVisible();
  await finishLoading(page);

  const requests: string[] = [];
  page.on('request', (request) => requests.push(request.url()));
  const answer = page.waitForResponse(/\/solutions\/\w+\/\?fields/);
  await held[0]!.continue();
  await answer;
  await finishLoading(page);
  expect(requests).toEqual([]);
});
