/*
 * Drives the notification list in a phone-sized window and checks it against what colleagues do
 * through the platform's API. Every test signs in, opens the Notifications tab and finds its rows
 * by their text. Tests that need a new notification have a colleague create a record assigned to
 * the member, whose id has to be read first because assignments take ids. The number on the tab
 * stands for the unread count, and the last two tests watch it while requests are refused or their
 * answers are lost.
 */
import type { Page } from '@playwright/test';
import { closeExplanation, expect, finishLoading, loseAnswer, test } from '../fixtures.ts';
import { colleagueAt } from '../live/helpers.ts';

test.use({ viewport: { width: 390, height: 844 } });

const rows = (page: Page, text: string) => page.getByTestId('notification').filter({ hasText: text });

async function openNotifications(page: Page) {
  await page.getByRole('tab', { name: 'Notifications' }).click();
  await closeExplanation(page);
}

test('a notification leads to its record and comment, and is read then', async ({ page, signIn }) => {
  await signIn(page);
  await openNotifications(page);
  // Role locators skip elements that are hidden from the accessibility tree, so includeHidden
  // keeps the badge readable if the opened record hides the tab bar.
  const badge = page.getByRole('tab', { name: /Notifications/, includeHidden: true });
  await expect(badge).toContainText('5');
  await rows(page, 'assigned you a comment').first().click();
  await expect(page.getByText('The client has approved the second route.').last()).toBeVisible();
  await expect(badge).toContainText('4');
});

test('a new notification shows names as they were typed, and does not move the list', async ({
  page,
  platform,
  signIn,
}) => {
  const demo = await colleagueAt(platform.url, 'demo@kavroplenx.test');
  const { id: me } = await demo.send('GET', 'current-member/');
  await signIn(page);
  await openNotifications(page);
  // The wheel acts on whatever lies under the pointer, so the pointer has to be over the list
  // first.
  await page.getByTestId('notification-list').hover();
  await page.mouse.wheel(0, 500);
  await page.waitForTimeout(300);
  const read = rows(page, 'Annual report');
  // The box is relative to the viewport. If it is equal before and after, the row has kept its
  // place on screen although another one was added above it.
  const place = await read.boundingBox();

  const { send, table } = await colleagueAt(platform.url);
  const records = `applications/${(await table('Tasks')).id}/records/`;
  await send('POST', records, { title: 'Budget <Draft> & plan', assigned_to: [me] });
  // The badge going from 5 to 6 proves that the notification has arrived; without this the
  // comparison below could pass before anything had happened.
  await expect(page.getByRole('tab', { name: /Notifications/ })).toContainText('6');
  await page.waitForTimeout(300);
  expect(await read.boundingBox()).toEqual(place);
  await page.mouse.wheel(0, -2000);
  // The angle brackets and the ampersand have to appear literally, which fails if the title is
  // treated as markup or escaped twice.
  await expect(rows(page, 'assigned you a record Budget <Draft> & plan in Client Projects')).toBeVisible();
});

test('the first notification of a day appears at the top of the list', async ({ page, platform, signIn }) => {
  const demo = await colleagueAt(platform.url, 'demo@kavroplenx.test');
  const { id: me } = await demo.send('GET', 'current-member/');
  const before = Date.now() - 48 * 3_600_000;
  // Leaves out what is younger than 48 hours, so the list opens without a section for today and
  // the new notification has to bring its own. The route must be set before the sign-in, or the
  // full list could be loaded first.
  await page.route(/\/notifications\/$/, async (route) => {
    const response = await route.fetch();
    const all = (await response.json()) as { datetime: string }[];
    await route.fulfill({ response, json: all.filter(({ datetime }) => Date.parse(datetime) < before) });
  });
  await signIn(page);
  await openNotifications(page);
  await expect(page.getByTestId('notification-list')).toContainText(/^(This|Last)/);
  const { send, table } = await colleagueAt(platform.url);
  const records = `applications/${(await table('Tasks')).id}/records/`;
  await send('POST', records, { title: 'Book the hall', assigned_to: [me] });
  await rows(page, 'Book the hall').waitFor();
  await page.waitForTimeout(300);
  // Being visible does not mean being on screen: waitFor also accepts a row that is scrolled out
  // of view, so this checks the position separately.
  await expect(rows(page, 'Book the hall')).toBeInViewport();
  // The list may still be loading again.
  await page.unrouteAll({ behavior: 'ignoreErrors' });
});

test('a notification says why its record cannot be opened any more', async ({ page, platform, signIn }) => {
  const marcus = await colleagueAt(platform.url, 'marcus.okafor@kavroplenx.test');
  const { id } = await marcus.send('GET', 'current-member/');
  const { send, solution, table } = await colleagueAt(platform.url);
  const tasks = `applications/${(await table('Tasks')).id}/`;
  await send('POST', `${tasks}records/`, { title: 'Book the hall', assigned_to: [id] });
  await signIn(page, 'marcus.okafor@kavroplenx.test');
  await openNotifications(page);
  const alert = page.getByRole('alertdialog');
  // Reads the message before the button closes the dialog, then waits for a row of the list to
  // show that the member is back where the next press starts.
  const open = async () => {
    await rows(page, 'assigned you a record').first().click();
    await alert.waitFor();
    const text = await alert.textContent();
    await alert.getByRole('button').click();
    await expect(rows(page, 'your access').first()).toBeVisible();
    return text;
  };
  // Private with nobody listed, so Marcus loses the access through which he saw the record.
  const permissions = { level: 'private_to_me', owners: [], members: [], teams: [] };
  const address = `solutions/${(await solution('Client Projects')).id}/permissions/`;
  await send('PUT', address, permissions);
  await expect(rows(page, 'removed your access')).toBeVisible();
  expect(await open()).toContain('You do not have permission');

  // The list is loaded again whenever it is opened, without records that the member does not see.
  await send('PUT', address, { ...permissions, level: 'all_members' });
  await page.getByRole('tab', { name: 'Home' }).click();
  await page.getByRole('tab', { name: 'Notifications' }).click();
  await expect(rows(page, 'assigned you a record').first()).toBeVisible();
  // Deletes the whole table, and its record with it. The list on the page still has the row, so
  // pressing it has to explain what is gone.
  await send('DELETE', tasks);
  expect(await open()).toContain('Book the hall is no longer available');
});

test('the menu of a section leaves others alone, and what the platform refuses is undone', async ({
  page,
  platform,
  signIn,
}) => {
  await signIn(page);
  await openNotifications(page);
  const badge = page.getByRole('tab', { name: /Notifications/ });
  const sections = page.getByTestId('notification-list').getByRole('heading');
  await sections.nth(1).waitFor();
  await finishLoading(page); // A refused change is shown until it is undone, or until a late answer replaces it.
  const [, second] = await sections.allTextContents();
  const more = page.getByTestId('notifications-more');
  // The first of these buttons belongs to the whole list, as its entries further down show, so
  // index 1 is the menu of the first section. Once that section is deleted, the former second
  // heading comes first.
  await more.nth(1).click();
  await page.getByText('Delete notifications').click();
  await expect(sections.first()).toHaveText(second!);
  const unread = (await badge.textContent())!;

  // The delay of half a second holds the refusal back long enough to see the badge change at once;
  // after Cancel it has to return to the text read before.
  await platform.control('next', { path: 'bulk_read', status: 500, times: 2, delay: 500 });
  await more.first().click();
  await page.getByText('Mark all as read').click();
  await expect(badge).not.toHaveText(unread);
  await page.getByRole('alertdialog').getByText('Cancel').click();
  await expect(badge).toHaveText(unread);

  await platform.control('next', { path: 'bulk_delete', status: 500, delay: 500 });
  await more.first().click();
  await page.getByText('Delete all notifications').click();
  await expect(page.getByText("Relax! You're up-to-date")).toBeVisible();
  await page.getByRole('alertdialog').getByText('Cancel').click();
  await expect(sections.first()).toHaveText(second!);

  // With no refusal pending, the same two presses now empty the list, and it stays without the
  // error dialog's way back.
  await more.first().click();
  await page.getByText('Delete all notifications').click();
  await expect(page.getByTestId('notification')).toHaveCount(0);
});

test('swipes mark a notification as read and delete it', async ({ page, signIn }) => {
  await signIn(page);
  await openNotifications(page);
  const row = rows(page, 'Autumn menu campaign');
  // Drags from the middle of the row, to the right for a positive distance and to the left for a
  // negative one. The box is read anew for each swipe, and the eight steps give the page a series
  // of moves instead of a single jump.
  const swipe = async (distance: number) => {
    const box = (await row.boundingBox())!;
    const [x, y] = [box.x + box.width / 2, box.y + box.height / 2];
    await page.mouse.move(x, y);
    await page.mouse.down();
    await page.mouse.move(x + distance, y, { steps: 8 });
    await page.mouse.up();
  };
  await swipe(130);
  // Has to be in place before the press that sends the request. The badge must still go down to 4,
  // and no dialog may be left at the end.
  await loseAnswer(page, /bulk_read/);
  await page.getByTestId('notification-toggle-read').nth(1).click();
  await expect(page.getByRole('tab', { name: /Notifications/ })).toContainText('4');
  await swipe(-130);
  await loseAnswer(page, /bulk_delete/);
  await page.getByTestId('notification-clear').nth(1).click();
  await expect(row).toHaveCount(0);
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
});
