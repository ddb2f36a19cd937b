/*
 * Follows tasks and assignments through the My Work tab while they are made, changed, handed over,
 * finished and deleted. Some changes come from a second browser or from requests sent straight to
 * the platform, and the open page has to show them without being reloaded. Where the order of
 * arrival matters, a test holds back, refuses or replaces an answer, and sets this up before the
 * step that sends the request. Each test has its own platform, so its tasks do not meet those of
 * another.
 */
import type { Page } from '@playwright/test';
import { closeExplanation, expect, holdAnswer, test } from '../fixtures.ts';
import { colleagueAt } from '../live/helpers.ts';

// A narrow screen for these tests; the colleague's context in the first one sets a wider size for
// itself.
test.use({ viewport: { width: 390, height: 844 } });

/**
 * Works once per tab and member: it waits for the explanation, which is shown only at the first
 * opening.
 */
async function openTab(page: Page, name: string) {
  await page.getByRole('tab', { name }).click();
  await closeExplanation(page);
}

/**
 * The text may be any part of the item and its case is ignored, so a comment's item can be found
 * by the comment's words.
 */
const items = (page: Page, title: string) => page.getByTestId('my-work-item').filter({ hasText: title });
const sheet = (page: Page) => page.getByTestId('task-modal');

/**
 * "field" completes a test id, as in "task-priority". The picker must be gone before the next
 * step, which would otherwise find it still open.
 */
async function choose(page: Page, field: string, choice: string) {
  await sheet(page).getByTestId(`task-${field}`).click();
  await page.getByTestId('value-picker').getByText(choice, { exact: true }).click();
  await expect(page.getByTestId('value-picker')).toHaveCount(0);
}

test('a task is made, given to a colleague, finished by her and found among the closed ones', async ({
  page,
  browser,
  signIn,
}) => {
  // A context of its own keeps her session apart from that of the first page.
  const hers = await (await browser.newContext({ viewport: { width: 1180, height: 820 } })).newPage();
  // Set before signing in, or the members could arrive before they are held back. Her page loads
  // them as usual.
  const sendMembers = await holdAnswer(page, '**/members/bulk/');
  await Promise.all([signIn(page), signIn(hers, 'priya.raman@kavroplenx.test')]);
  await Promise.all([openTab(page, 'My Work'), openTab(hers, 'My Work')]);
  // The brackets and the ampersand would be altered or lost if the title were taken for markup on
  // its way.
  const title = 'Order <two> chairs & a desk';
  for (const member of [page, hers]) {
    // The most urgent items first.
    await member.getByTestId('my-work-sort-priority').click();
    await expect(member.getByTestId('sorted-desc')).toBeVisible();
  }

  await page.getByTestId('my-work-add').click();
  // A task without a title cannot be added.
  await expect(page.getByText('Add Task')).toBeDisabled();
  await sheet(page).getByTestId('field-title-input').fill(title);
  await choose(page, 'priority', 'Urgent');
  // Nobody knows yet whose task it would be.
  await expect(page.getByText('Add Task')).toBeDisabled();
  sendMembers();
  await sheet(page).getByTestId('task-due_date').click();
  // Confirmed without choosing a day, which makes the task due today.
  await page.getByTestId('due-date-picker').getByText('Done').click();
  // The click waits until the button is enabled, and so until the released members have arrived.
  await page.getByText('Add Task').click();
  await expect(sheet(page)).toHaveCount(0);
  await expect(page.getByTestId('my-work-add')).toBeFocused();

  await items(page, title).click();
  await choose(page, 'assigned_to', 'Priya Raman');
  await page.getByText('Save', { exact: true }).click();
  // The task is no longer assigned to its maker and leaves this list.
  await expect(items(page, title)).toHaveCount(0);

  await expect(items(hers, title)).toContainText('0'); // due today
  await items(hers, title).click();
  await choose(hers, 'status', 'Resolved');
  await hers.getByText('Save', { exact: true }).click();
  await expect(items(hers, title)).toHaveCount(0);
  await hers.getByRole('tab', { name: 'Closed Assignments' }).click();
  await items(hers, title).click();
  await expect(sheet(hers).getByText('Closed Date')).toBeVisible();
  // A closed task can be opened and read, but offers nothing to save.
  await expect(sheet(hers).getByText('Save', { exact: true })).toHaveCount(0);
});

test('a refused save keeps the sheet, and only what was changed is sent', async ({
  page,
  platform,
  signIn,
}) => {
  // A task can be changed before the members have loaded, and stays in the list.
  await holdAnswer(page, '**/members/bulk/');
  await signIn(page);
  await openTab(page, 'My Work');
  await items(page, 'Prepare the quarterly review').click();
  await sheet(page).getByTestId('field-title-input').fill('Prepare the yearly review');

  // Arranged before Save is pressed, so that this attempt meets the refusal. The number is limited
  // because the same button has to succeed later.
  await platform.control('next', { path: 'my-work/task/', method: 'PATCH', status: 500, times: 2 });
  await page.getByText('Save', { exact: true }).click();
  await page.getByRole('alertdialog').getByText('Cancel').click();
  await expect(sheet(page).getByTestId('field-title-input')).toHaveValue('Prepare the yearly review');

  const request = page.waitForRequest(
    (sent) => sent.method() === 'PATCH' && sent.url().includes('my-work/task/'),
  );
  await page.getByText('Save', { exact: true }).click();
  // An exact comparison: any unchanged field in the request would fail it.
  expect((await request).postDataJSON()).toEqual({ title: 'Prepare the yearly review' });
  await expect(items(page, 'Prepare the yearly review')).toBeVisible();
});

test('an open task follows what another device changes, and a chosen day replaces a time', async ({
  page,
  platform,
  signIn,
}) => {
  // The same member, signed in a second time, plays the other device.
  const device = await colleagueAt(platform.url, 'demo@kavroplenx.test');
  // The task starts with a time of day, so that the test can see it go when a whole day is chosen.
  const due = { to_date: { date: '2030-05-14T16:30:00Z', include_time: true } };
  const { id } = await device.send('POST', 'my-work/task/', { title: 'Measure the quay', due_date: due });
  await signIn(page);
  await openTab(page, 'My Work');
  await items(page, 'Measure the quay').click();
  await sheet(page).getByTestId('task-due_date').click();
  // The id ends with the day, so this is the 15th of the month shown, the one in which the task is
  // due.
  await page.getByTestId(/^calendar-day-.*-15$/).click();
  await page.getByTestId('due-date-picker').getByText('Done').click();
  const title = sheet(page).getByTestId('field-title-input');
  await title.fill('Measure the quays');
  // One of these fields is untouched in the sheet, the other is being edited. The sheet has to
  // take over the priority and keep the typed title.
  await device.send('PATCH', `my-work/task/${id}/`, { priority: 'urgent', title: 'Paint the quay' });
  await expect(sheet(page).getByTestId('task-priority')).toContainText('Urgent');
  // What the sheet shows is what is saved.
  await title.fill('Measure the quay');
  // The title is back to what it was when the sheet opened, but the platform now holds "Paint the
  // quay". A save that compared only with the opening value would leave the title out.
  await page.getByText('Save', { exact: true }).click();
  await expect(sheet(page)).toHaveCount(0);
  const tasks = await device.send<{ id: string }[]>('GET', 'my-work/unresolved/');
  // Choosing the 15th has turned 16:30 on the 14th into midnight of the new day, without a time.
  expect(tasks.find((task) => task.id === id)).toMatchObject({
    title: 'Measure the quay',
    priority: 'urgent',
    due_date: { to_date: { date: expect.stringMatching(/^2030-05-15T00:00/), include_time: false } },
  });
});

test('an expired session keeps a new task', async ({ page, platform, signIn, logIn }) => {
  await signIn(page);
  await openTab(page, 'My Work');
  await page.getByTestId('my-work-add').click();
  await sheet(page).getByTestId('field-title-input').fill('Call the harbour office');
  await sheet(page).getByTestId('task-field_str_value').click();
  await page.getByTestId('description-input').fill('Before noon');
  await page.getByTestId('description-editor').getByText('Done').click();
  // The session ends while the sheet is filled in, so adding the task is what runs into it.
  await platform.control('expire-sessions');
  await page.getByText('Add Task').click();
  await page.getByRole('button', { name: 'Ok', exact: true }).click();
  // Only the form is filled in here: signIn would load the app anew, and the test could not show
  // that the page kept the task.
  await logIn(page, 'demo@kavroplenx.test');
  await expect(sheet(page).getByText('Before noon')).toBeVisible();
  await page.getByText('Add Task').click();
  await expect(items(page, 'Call the harbour office')).toContainText('Before noon');
});

test('the days that are left shrink overnight, and what was due later is overdue then', async ({
  page,
  signIn,
}) => {
  // The clock must be replaced before the app loads, so that its dates and timers follow the jumps
  // below.
  await page.clock.install();
  await signIn(page);
  await openTab(page, 'My Work');
  const task = items(page, 'Prepare the quarterly review');
  const dayBefore = await task.innerText();
  // 24 × 60 × 60,000 milliseconds are one day.
  await page.clock.fastForward(24 * 60 * 60_000);
  await expect(task).not.toHaveText(dayBefore, { useInnerText: true });
  await page.getByTestId('my-work-group-by').click();
  await page.getByText('Due Date', { exact: true }).last().click();
  const later = page.getByTestId('my-work-section').getByText(/^(Today|Upcoming|Later)/);
  // Without a section to begin with, the final count of zero would prove nothing.
  await expect(later.first()).toBeVisible();
  await page.clock.fastForward(200 * 24 * 60 * 60_000);
  await expect(later).toHaveCount(0);
});

test('what a colleague assigns appears without moving the list', async ({ page, platform, signIn }) => {
  const { send, table } = await colleagueAt(platform.url);
  const demo = await colleagueAt(platform.url, 'demo@kavroplenx.test');
  // Records are assigned by member id, so the demo member's own is asked for first.
  const { id: me } = await demo.send('GET', 'current-member/');
  const records = `applications/${(await table('Tasks')).id}/records/`;
  await signIn(page);
  await page.route(
    /my-work\/unresolved/,
    async (route) => {
      // The list is read before the record is made and delivered afterwards. It therefore lacks
      // the new item, which has to reach the page in another way.
      const response = await route.fetch();
      await send('POST', records, { title: 'Assigned during the load', assigned_to: [me] });
      await route.fulfill({ response });
    },
    { times: 1 },
  );
  await openTab(page, 'My Work');
  await expect(items(page, 'Assigned during the load')).toBeVisible();
  await page.getByTestId('my-work-list').hover();
  await page.mouse.wheel(0, 700);
  // The scrolling has to come to rest before a position is measured.
  await page.waitForTimeout(300);
  const read = items(page, 'Prepare the quarterly review');
  const place = await read.boundingBox();

  const loaded = page.waitForResponse(/my-work\/unresolved/);
  await send('POST', records, { title: 'Aaa new assignment', assigned_to: [me] });
  // The new list must have arrived in full and been drawn; measured earlier, the position would be
  // unchanged in any case.
  await (await loaded).finished();
  await page.waitForTimeout(300);
  // The new item has gone in above the part in view, as scrolling back shows, yet the item being
  // read has kept its place and size.
  expect(await read.boundingBox()).toEqual(place);
  await page.mouse.wheel(0, -2000);
  await expect(items(page, 'Aaa new assignment')).toBeVisible();
});

test('what is resolved or deleted leaves the list, and its record says that it was deleted', async ({
  page,
  platform,
  signIn,
}) => {
  await signIn(page);
  await openTab(page, 'My Work');
  // The most urgent items first.
  await page.getByTestId('my-work-sort-priority').click();
  const { send, table } = await colleagueAt(platform.url);
  const demo = await colleagueAt(platform.url, 'demo@kavroplenx.test');
  const { id: me } = await demo.send('GET', 'current-member/');
  const records = `applications/${(await table('Tasks')).id}/records/`;
  // Urgent, so that the sorting chosen above brings the record to the top of the list.
  const values = { title: 'Measure the quay', assigned_to: [me], priority: 'urgent' };
  const { id: record } = await send('POST', records, values);
  const content = [{ type: 'paragraph', content: [{ type: 'text', text: 'Bring a tape' }] }];
  const message = { data: { type: 'doc', content } };
  // The record and the comment on it are both assigned to the member, which gives two separate
  // items.
  const comment = await send('POST', 'comments/', { record, message, assigned_to: me });

  await items(page, 'Bring a tape').click();
  await closeExplanation(page);
  // Resolves the comment: its item is gone below, while that of the record stays.
  await page.getByTestId('assign-action').click();
  await page.getByTestId('comments').getByTestId('navigation-back').click();
  await page.getByTestId('edit-record-back-icon').click();
  // Checked first, because it shows that the list is back; only then does a missing item mean
  // anything.
  await expect(items(page, 'Measure the quay')).toBeVisible();
  await expect(items(page, 'Bring a tape')).toHaveCount(0);
  // With "resolve" false, the same address opens the comment again.
  await send('POST', `comments/${comment.id}/resolve/`, { resolve: false });
  await expect(items(page, 'Bring a tape')).toBeVisible();

  await send('DELETE', `${records}${record}/`);
  await expect(items(page, 'Measure the quay')).toHaveCount(0);
  // Deleting the record takes the item of its comment away too.
  await expect(items(page, 'Bring a tape')).toHaveCount(0);
  await openTab(page, 'Notifications');
  // The notification outlasts its record, so opening it has to explain why there is nothing to
  // show.
  await page.getByTestId('notification').filter({ hasText: 'Measure the quay' }).last().click();
  await expect(page.getByRole('alertdialog')).toContainText('This record was deleted');
});
