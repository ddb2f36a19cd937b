import type { Page } from '@playwright/test';
import { chooseTable, expect, homeTab, test } from '../fixtures.ts';
import { colleagueAt, watchSentFrames } from './helpers.ts';

const EMAIL = 'priya.raman@kavroplenx.test';

const row = (page: Page, title: string) => page.getByTestId('grid-row').filter({ hasText: title });

async function signOut(page: Page) {
  await page.getByRole('tab', { name: 'More' }).click();
  await page.getByText('Logout').click();
  await page.getByRole('button', { name: 'Logout' }).last().click();
  await page.getByTestId('email-input').waitFor();
}

test('the app reconnects after a lost connection and loads the missed changes', async ({
  page,
  platform,
  signIn,
}) => {
  const { id: application } = await (await colleagueAt(platform.url)).table('Projects');
  const addRecord = (title: string) =>
    platform.control('change', { email: EMAIL, application, values: { title } });
  await signIn(page);
  await page.getByTestId('solution-itemClient Projects').first().click();
  await expect(row(page, 'Annual report').first()).toBeVisible();

  await platform.control('offline');
  await addRecord('Aaa while away');
  await page.waitForTimeout(2500);
  await expect(row(page, 'Aaa while away')).toHaveCount(0);
  await platform.control('clear');
  await expect(row(page, 'Aaa while away').first()).toBeVisible();
  await addRecord('Aaa back again');
  await expect(row(page, 'Aaa back again').first()).toBeVisible();
});

test('the next member on the same device sees no data of the last one', async ({
  page,
  platform,
  signIn,
  logIn,
}) => {
  const demo = await colleagueAt(platform.url, 'demo@kavroplenx.test');
  const { id: demoId } = await demo.send('GET', 'current-member/');
  await demo.send('POST', 'solutions/', { name: 'Secret plans' });
  const { id: secret } = await demo.solution('Secret plans');
  await demo.send('PUT', `solutions/${secret}/permissions/`, { level: 'private_to_me' });

  await signIn(page);
  await page.getByTestId('solution-itemSecret plans').click();
  await page.getByTestId('navigation-back').last().click();
  await page.getByTestId('solution-itemClient Projects').first().click();
  await chooseTable(page, 'Clients');
  await expect(page.getByText('All Clients')).toBeVisible();
  await page.getByTestId('navigation-back').last().click();
  await signOut(page);

  const sent = watchSentFrames(page);
  await logIn(page, 'marcus.okafor@kavroplenx.test');
  await homeTab(page).waitFor();
  await expect(page.getByTestId('solution-itemClient Projects').first()).toBeVisible();
  await expect(page.getByTestId('solution-itemSecret plans')).toHaveCount(0);
  await sent.subscribedTo('notifications-');
  expect(sent.frames.filter((frame) => frame.includes(demoId))).toEqual([]);

  await page.getByRole('tab', { name: 'Recent' }).click();
  await expect(page.getByText('You don’t have any recent solutions')).toBeVisible();
  await page.getByRole('tab', { name: 'All', exact: true }).click();
  await page.getByTestId('solution-itemClient Projects').first().click();
  await expect(row(page, 'Annual report').first()).toBeVisible();
});

test('nothing of an expired session goes on for somebody else who signs in', async ({
  page,
  platform,
  signIn,
  logIn,
}) => {
  const demo = await colleagueAt(platform.url, 'demo@kavroplenx.test');
  const { id: demoId } = await demo.send('GET', 'current-member/');
  await signIn(page);
  await platform.control('next', { path: 'applications/?solution=', status: 401 });
  await page.getByTestId('solution-itemClient Projects').first().click();
  await page.getByRole('button', { name: 'Ok' }).click();

  const sent = watchSentFrames(page);
  await logIn(page, 'several@kavroplenx.test');
  await page.getByText('Harbor Foods').waitFor();
  await page.waitForTimeout(1500); // As long as a socket takes to open.
  expect(sent.frames).toEqual([]);
  await page.getByText('Harbor Foods').click();
  await homeTab(page).waitFor();
  await sent.subscribedTo('notifications-');
  expect(sent.frames.filter((frame) => frame.includes(demoId) || frame.includes('demo@'))).toEqual([]);
});
