/*
 * Drives the app while an answer is held back, refused or missing, and checks what the member sees
 * and what the platform has stored. Each test arms its fault first, with platform.control or
 * page.route, then sends the request from the page and acts in the gap before the answer. A fault
 * that is armed after the press could miss its request. Where nothing may happen, the test waits
 * until the late answer is due, because an earlier look would prove nothing.
 */
import { closeExplanation, expect, finishLoading, homeTab, pressToClose, test } from '../fixtures.ts';
import { findTable, openTable, recordForm } from '../records/helpers.ts';
import { openReportList } from '../reports/helpers.ts';
import { colleagueAt, signOut } from './helpers.ts';

// Members go on while a request is on its way.

test('whoever keeps the app open goes on when the access token has expired', async ({
  page,
  platform,
  signIn,
}) => {
  await signIn(page);
  // The wait starts before the table opens, so that the request cannot slip by. Its header holds
  // the token that the route below treats as expired.
  const request = page.waitForRequest(/records-for-report/);
  await openTable(page, 'Projects');
  const { authorization: expired } = await (await request).allHeaders();
  // Calls with the first token get a 401 and the others go through, so the save below works only
  // once the app has a new token.
  await page.route('**/api/v1/**', async (route) => {
    const { authorization } = await route.request().allHeaders();
    await (authorization === expired ? route.fulfill({ status: 401, json: {} }) : route.continue());
  });
  const renewals: string[] = [];
  page.on('request', (request) => {
    if (request.url().includes('RefreshToken') && request.method() === 'POST') renewals.push(request.url());
  });
  await platform.control('cut-sockets');
  const form = recordForm(page);
  await form.openRecord('Annual report');
  await form.typeInto('Project', 'recordtitlefield-modal-input', 'Yearly report');
  await form.save.click();
  await expect(form.fields).toBeHidden();
  // Exactly one: the save must survive the 401, and repeating it must not store the record twice.
  expect(await (await findTable(platform.url, 'Projects')).countRecords('Yearly report')).toBe(1);
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
  expect(renewals.length).toBeGreaterThan(0);
});

test('stars that are still being saved are stored before the member signs out', async ({
  page,
  platform,
  signIn,
}) => {
  const { send } = await colleagueAt(platform.url, 'demo@kavroplenx.test');
  const countStars = async () => {
    const groups = await send<{ model: string; favorites: object[] }[]>('GET', 'favorites/user-favorites/');
    return groups.flatMap(({ favorites }) => favorites).length;
  };
  await signIn(page);
  const before = await countStars();
  await platform.control('next', { path: 'user-favorites/', method: 'POST', delay: 2500, times: 3 });
  // Two of the three solutions are starred.
  for (const index of [0, 1, 2]) await page.getByTestId('add-to-stared').nth(index).click();
  await signOut(page);
  // Each press toggles a star. Two stars go and one comes, so 5 would become 4. The count is
  // polled because the delayed requests may end after the sign-out.
  await expect.poll(countStars).toBe(before - 1);
});

test('the form waits for a file that is being uploaded', async ({ page, platform, signIn }) => {
  await signIn(page);
  await openTable(page, 'Projects');
  const form = recordForm(page);
  await form.openRecord('Annual report');
  await platform.control('next', { path: 'store', method: 'POST', delay: 2000 });
  const file = { name: 'notes.txt', mimeType: 'text/plain', buffer: Buffer.from('Notes') };
  await expect(async () => {
    // On a busy machine, the form may not react to a press yet.
    const chooser = page.waitForEvent('filechooser', { timeout: 5000 });
    // Both promises start together, so the chooser cannot open before the wait for it. If none
    // opens within 5 seconds, the block throws and toPass presses again.
    await Promise.all([chooser, page.getByTestId('add-files-and-images-plus').click()]);
    await (await chooser).setFiles(file);
  }).toPass();
  await page.goBack();
  await expect(form.fields.getByText('notes.txt')).toBeVisible();
});

test('a starred view does not open once the member has left the list', async ({ page, platform, signIn }) => {
  await signIn(page);
  await page.getByRole('tab', { name: 'Starred' }).click();
  await closeExplanation(page);
  await platform.control('next', { path: 'reports/?application=', delay: 2000 });
  await page.getByTestId('stared-itemBy Status').click();
  await page.goBack();
  // Outlasts the delay of 2000 ms, so the late answer is in before the checks look for a view that
  // must not open.
  await page.waitForTimeout(2500);
  await expect(homeTab(page)).toBeVisible();
  await expect(page.getByTestId('report-header-titleBy Status')).toHaveCount(0);
});

test('a late answer neither closes nor opens a screen once the member has gone back', async ({
  page,
  platform,
  signIn,
}) => {
  await signIn(page);
  await openTable(page, 'Projects');
  const form = recordForm(page);
  await form.openRecord('Annual report');
  await page.getByTestId('edit-record-menu').click();
  await page.getByText('Delete Record').click();
  const deletion = page.waitForResponse((answer) => answer.request().method() === 'DELETE');
  await platform.control('next', { method: 'DELETE', path: '/records/', delay: 2000 });
  await page.getByText('Yes, delete this record').click();
  // The first step back closes the menu of the record and the second one the form, both while the
  // deletion is still waiting for its answer.
  await page.goBack();
  await expect(page.getByText('Record Menu')).toBeHidden();
  await page.goBack();
  await expect(form.fields).toBeHidden();
  await deletion;
  await expect(page.getByText('Annual report')).toHaveCount(0);

  await page.getByTestId('footer-application-menu').click();
  await platform.control('next', { path: 'reports/?application=', delay: 2000 });
  await page.getByTestId('application-Tasks').click();
  // Leaving the list of tables does not take back the choice: the table whose views are still
  // loading opens all the same.
  await page.goBack();
  await expect(page.getByTestId('applications-list')).toBeHidden();
  await expect(page.getByTestId('grid-report-dropdown')).toContainText('All Tasks');
  await expect(page.getByTestId('grid-row').first()).toBeVisible();

  await openReportList(page);
  await page.getByText('Create New View').click();
  const creation = page.waitForResponse((answer) => answer.url().endsWith('/reports/'));
  await platform.control('next', { path: '/reports/', delay: 2000 });
  await page.getByTestId('new-report-grid').click();
  // How many steps lead home is left open: the block goes back until the home tab shows within 300
  // ms.
  await expect(async () => {
    await page.goBack();
    await expect(homeTab(page)).toBeVisible({ timeout: 300 });
  }).toPass();
  await creation;
  await finishLoading(page);
  await expect(homeTab(page)).toBeVisible();
});

test('a record that fails to load waits for the comment that is being written above it', async ({
  page,
  signIn,
}) => {
  await signIn(page);
  await openTable(page, 'Projects');
  // The promise runs its callback at once, so fail is already the real resolver when it is called
  // below. Calling it aborts the request that the route holds.
  let fail = () => {};
  const isWritten = new Promise<void>((resolve) => (fail = resolve));
  // Once only, so that a later request for the record gets through.
  await page.route(/record_with_related/, (route) => isWritten.then(() => route.abort()), { times: 1 });
  await page.getByText('Annual report', { exact: true }).first().click();
  await page.getByRole('button', { name: /^Comments/ }).click();
  await closeExplanation(page);
  await page.getByText('Start a conversation...').click();
  fail();
  await page.getByRole('alertdialog').getByRole('button').first().click();
  await pressToClose(page.getByText('Cancel', { exact: true }));
  await page.getByText('Start a conversation...').waitFor();
  await page.goBack();
  await expect(recordForm(page).fields).toHaveCount(0);
});

test('going back while the workspace loads opens it all the same', async ({ page, platform, signIn }) => {
  await signIn(page);
  await platform.control('next', { path: 'solutions/', method: 'GET', delay: 3000 });
  await page.reload();
  await page.getByText('Loading your experience').waitFor();
  // Called inside the page, this does not wait for a navigation to finish, as page.goBack would.
  await page.evaluate(() => history.back());
  await homeTab(page).waitFor();
});

test('whoever leaves a screen whose request never gets an answer can go on', async ({ page, signIn }) => {
  // The clock is replaced before the app loads, so that the app's timers run on it and fastForward
  // can reach them.
  await page.clock.install();
  await signIn(page);
  await openTable(page, 'Projects');
  // A handler that does nothing leaves the request open for good. It serves one request, so the
  // second press further down gets its answer.
  await page.route(/\/applications\/$/, () => {}, { times: 1 });
  await page.getByTestId('add-application-icon').click();
  const busy = page.getByTestId('loading-indicator');
  await busy.waitFor();
  await page.goBack();
  await homeTab(page).waitFor();
  await page.clock.fastForward(61_000);
  await expect(busy).toBeHidden();
  await openTable(page, 'Projects');
  await page.getByTestId('add-application-icon').click();
  await expect(page.getByTestId('edit-application-name')).toBeVisible();
});
