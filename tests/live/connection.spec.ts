/*
 * Checks how the app keeps its data in step with the platform through outages, reconnects, slow
 * responses and a change of member on one device. Changes are made beside the page, by requests of
 * a colleague or by platform.control, while its connection is down or a response is held back, and
 * the assertions look for the outcome on screen. Where the screen cannot tell, the tests read the
 * frames that the page sends to see which channels it joins and leaves. Watchers and routes are
 * set up before the step that they observe, since earlier traffic would escape them.
 */
import type { Page } from '@playwright/test';
import { chooseTable, expect, finishLoading, homeTab, test } from '../fixtures.ts';
import { colleagueAt, onTop, signOut, watchSentFrames } from './helpers.ts';

const EMAIL = 'priya.raman@kavroplenx.test';

const row = (page: Page, title: string) => page.getByTestId('grid-row').filter({ hasText: title });

test('the app reconnects after a lost connection and loads the missed changes', async ({
  page,
  platform,
  signIn,
}) => {
  const { id: application } = await (await colleagueAt(platform.url)).table('Projects');
  // Goes through platform.control and not through a colleague's requests, because it is also used
  // while the platform is set to be offline.
  const addRecord = (title: string) =>
    platform.control('change', { email: EMAIL, application, values: { title, ...onTop } });
  await signIn(page);
  await page.getByTestId('solution-itemClient Projects').first().click();
  await expect(row(page, 'Annual report').first()).toBeVisible();

  await platform.control('offline');
  await addRecord('Aaa while away');
  // A check for absence passes at once, so the wait gives the record time to turn up if the outage
  // did not hold it back.
  await page.waitForTimeout(2500);
  await expect(row(page, 'Aaa while away')).toHaveCount(0);
  await platform.control('clear');
  await expect(row(page, 'Aaa while away').first()).toBeVisible();
  // The first record could have come from a single reload; this second one shows that changes are
  // pushed again after the reconnect.
  await addRecord('Aaa back again');
  await expect(row(page, 'Aaa back again').first()).toBeVisible();
});

test('a solution that is opened during an outage appears once it is over', async ({
  page,
  platform,
  signIn,
}) => {
  await signIn(page);
  // Everything for the home page has to be there before the outage, so that opening the solution
  // is what runs into it.
  await finishLoading(page);
  await platform.control('offline');
  await page.getByTestId('solution-itemClient Projects').first().click();
  await expect(page.getByRole('alertdialog')).toContainText('No Internet Connection');
  await platform.control('clear');
  await expect(row(page, 'Annual report').first()).toBeVisible();
  // Nothing in the test presses a button of the dialog, so it has to go away by itself once the
  // connection is back.
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
});

test('records and tables that were open during a reconnect get no more updates once they are closed', async ({
  page,
  platform,
  signIn,
}) => {
  const { frames, subscribedTo } = watchSentFrames(page);
  await signIn(page);
  await page.getByTestId('solution-itemClient Projects').first().click();
  await row(page, 'Annual report').first().getByText('Annual report').click();
  const channel = await subscribedTo('edit-record-');
  await expect(page.getByTestId('edit-record-modal').locator('[inert]')).toHaveCount(0);
  // Empties the array in place because the watcher keeps adding to this same one. What is found
  // from here on was sent after the record was first opened.
  frames.length = 0;
  await platform.control('cut-sockets');
  await subscribedTo('edit-record-');
  const { id: application } = await (await colleagueAt(platform.url)).table('Projects');
  const records = await subscribedTo(`application-${application}-record`);
  // Starts afresh once both channels are joined again, so that a "remove" found below comes from
  // closing the record or the table.
  frames.length = 0;
  await page.getByTestId('edit-record-back-icon').click();
  // The closing bracket right after the name means that the record's channel is the only one left
  // here; the table behind it stays subscribed.
  await expect.poll(() => frames.join()).toContain(`"remove":["${channel}"]`);
  await page.getByTestId('navigation-back').last().click();
  // Leaving the table may drop several channels in one frame. The pattern stays inside one array,
  // as [^\]]* cannot pass its closing bracket, so "remove":["x","y"] matches for y as well as for
  // x.
  await expect.poll(() => frames.join()).toMatch(new RegExp(`"remove":[^\\]]*"${records}"`));
});

test('changes that are pushed while the records load are not lost to the older response', async ({
  page,
  platform,
  signIn,
}) => {
  const { send, table } = await colleagueAt(platform.url);
  const { id: application } = await table('Projects');
  const records = `applications/${application}/records/`;
  // Both records exist before the page loads, so the held response contains one under its old name
  // and one that is deleted by then.
  const { id: renamed } = await send('POST', records, { title: 'Aaa old name', ...onTop });
  const { id: deleted } = await send('POST', records, { title: 'Aab deleted', ...onTop });
  const sent = watchSentFrames(page);
  await signIn(page);
  let answer = () => {};
  // A promise runs its function at once, so answer is the real resolve by the time that the route
  // can wait for the gate. The empty function before it only gives the variable a value to start
  // with.
  const gate = new Promise<void>((resolve) => (answer = resolve));
  await page.route('**/records-for-report/', async (route) => {
    // Fetches first and waits afterwards, so the response holds the state before the changes.
    // Waiting first would fetch the new state, and nothing older could overwrite the pushed
    // changes.
    const response = await route.fetch();
    await gate;
    await route.fulfill({ response });
  });
  await page.getByTestId('solution-itemClient Projects').first().click();
  // Without the subscription the changes below would not be pushed to the page, and the test would
  // say nothing about their order.
  await sent.subscribedTo(`application-${application}-record`);
  await page.waitForTimeout(1000); // The response is on its way.

  await send('PATCH', `${records}${renamed}/`, { title: 'Aaa new name' });
  await send('DELETE', `${records}${deleted}/`);
  await send('POST', records, { title: 'Aac added', ...onTop });
  // Lets the pushed changes reach the page before the older response is released.
  await page.waitForTimeout(300);
  answer();
  await expect(row(page, 'Aaa new name').first()).toBeVisible();
  await expect(row(page, 'Aac added').first()).toBeVisible();
  await expect(row(page, 'Aab deleted')).toHaveCount(0);
});

test('tags keep their names after those of another solution were loaded', async ({
  page,
  platform,
  signIn,
}) => {
  const { send, solution, table } = await colleagueAt(platform.url);
  const { id: before } = await solution('Office & Hiring');
  const { id: application } = await table('Campaigns');
  const field = {
    slug: 'stags000001',
    label: 'Season',
    field_type: 'tagsfield',
    params: { tag_type: 'private', choices: [{ label: 'Spring', value: 'spring' }] },
  };
  await send('POST', `applications/${application}/add_field_at/`, { field });
  await send('POST', `applications/${application}/records/`, { title: 'Aaa fair', [field.slug]: ['spring'] });
  const [report] = await send<{ id: string }[]>('GET', `reports/?application=${application}`);
  // Puts the new field among the visible ones, so that the tag can be read in the grid.
  await send('PATCH', `reports/${report?.id}/`, {
    state: { fieldsWindow: { visibleFields: ['title', field.slug] } },
  });
  await signIn(page);
  let answer = () => {};
  const gate = new Promise<void>((resolve) => (answer = resolve));
  await page.route(new RegExp(`tags/.*${before}`), async (route) => {
    const response = await route.fetch();
    await gate;
    await route.fulfill({ response });
  });
  // Starts listening before the press that causes the response. It is awaited after answer(),
  // since it cannot resolve while the gate is closed.
  const late = page.waitForResponse(new RegExp(`tags/.*${before}`));
  await page.getByTestId('solution-itemOffice & Hiring').click();
  await expect(page.getByTestId('grid-row').first()).toBeVisible();
  await page.goBack();
  await page.getByTestId('solution-itemMarketing & Events').first().click();
  const tag = row(page, 'Aaa fair').getByText('# Spring');
  await expect(tag).toBeVisible();
  answer();
  await late;
  // The tag was visible before the late response, so the page needs time to apply it; otherwise
  // the check would pass on the old picture.
  await page.waitForTimeout(500);
  await expect(tag).toBeVisible();

  await page.getByRole('button', { name: 'Marketing & Events' }).click();
  await page.getByRole('button', { name: 'Duplicate Solution' }).click();
  await page.getByTestId('duplicate-solution-modal').getByText('Done').click();
  await expect(page.getByRole('button', { name: 'Marketing & Events Copy' })).toBeVisible();
  // The locator is evaluated anew at each use, so here it finds the tag in the copy and, after
  // going back, in the original.
  await expect(tag).toBeVisible();
  await page.goBack();
  // Names match as substrings by default, so without exact the button of the copy would be
  // accepted too.
  await expect(page.getByRole('button', { name: 'Marketing & Events', exact: true })).toBeVisible();
  await expect(tag).toBeVisible();
});

test('after an outage, fields, reports, solutions, notifications and members catch up, also when the first try fails', async ({
  page,
  platform,
  signIn,
}) => {
  let isDown = false;
  let cut = () => {};
  // Stands between the page and the platform's sockets: while isDown is set, a new socket is
  // closed at once, otherwise it is connected and cut closes the latest one. Requests are not
  // affected, so the colleague's changes still go through. It has to be set before the page opens
  // its first socket.
  await page.routeWebSocket(/./, (socket) => {
    if (isDown) return void socket.close({ code: 4000 });
    socket.connectToServer();
    cut = () => void socket.close({ code: 4000 });
  });
  const { send, table } = await colleagueAt(platform.url);
  const { id: application } = await table('Projects');
  const { structure } = await send<{ structure: { slug: string; label: string }[] }>(
    'GET',
    `applications/${application}/`,
  );
  const reports = await send<{ id: string; label: string; state: { fieldsWindow: object } }[]>(
    'GET',
    `reports/?application=${application}`,
  );
  const report = reports.find(({ label }) => label === 'All Projects')!;
  const status = structure.find(({ label }) => label === 'Status')!;
  const demo = await colleagueAt(platform.url, 'demo@kavroplenx.test');
  const { id: demoId } = await demo.send('GET', 'current-member/');
  const sent = watchSentFrames(page);
  await signIn(page);
  const badge = page.getByRole('tab', { name: /Notifications/ });
  await expect(badge).toContainText(/\d/);
  // parseInt stops at the first character that is not a digit, so this relies on the number
  // standing at the start of the tab's text. With 5 there, the badge has to show 6 at the end.
  const before = Number.parseInt(await badge.innerText(), 10);
  await page.getByTestId('solution-itemClient Projects').first().click();
  await expect(row(page, 'Annual report').first()).toBeVisible();
  await sent.subscribedTo(`application-${application}-record`);

  // Set before the cut, or the page could reconnect at once and miss nothing.
  isDown = true;
  cut();
  await send('PUT', `applications/${application}/change_field/`, { ...status, label: 'Stage' });
  const fieldsWindow = { ...report.state.fieldsWindow, visibleFields: ['title', status.slug] };
  await send('PATCH', `reports/${report.id}/`, { state: { ...report.state, fieldsWindow } });
  // Naming the member as project lead is what raises the unread count by one and leads to the
  // notification read at the end.
  await send('POST', `applications/${application}/records/`, {
    title: 'Aaa while away',
    project_lead: [demoId],
    ...onTop,
  });
  await send('POST', 'solutions/', { name: 'Harbour works' });
  await send('PATCH', 'users/me/', { first_name: 'Renamed' });
  // Makes the next request of each kind fail. This is prepared while the sockets are still down,
  // so that it hits the attempts made after the reconnect, and the page has to try again by
  // itself.
  for (const path of ['records-for-report', 'solutions/?account', 'notifications/']) {
    await platform.control('next', { path, status: 503 });
  }
  isDown = false;

  await expect(row(page, 'Aaa while away').first()).toBeVisible({ timeout: 10_000 });
  await expect(page.getByTestId('grid-field-nameStage')).toBeVisible();
  // The report now shows the title and the former Status field. Just one header of this kind means
  // that the new choice of fields has arrived too, and not merely the new label.
  await expect(page.getByTestId(/^grid-field-name/)).toHaveCount(1);
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
  await page.getByTestId('navigation-back').last().click();
  await expect(page.getByTestId('solution-itemHarbour works').first()).toBeVisible();
  await expect(badge).toContainText(String(before + 1));
  await badge.click();
  await expect(page.getByText('Renamed Raman assigned you a record Aaa while away')).toBeVisible();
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
  // Opens the private solution, and then a table of another one, so that the page has data of this
  // member that could be left behind for the next.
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
  // Waits for the next member's own subscription first; checking the frames earlier could find
  // none simply because nothing had been sent yet.
  await sent.subscribedTo('notifications-');
  expect(sent.frames.filter((frame) => frame.includes(demoId))).toEqual([]);

  // The previous member has just opened two solutions on this device, so an empty list shows that
  // they do not carry over.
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
  await page.getByTestId('solution-itemClient Projects').first().click();
  await row(page, 'Annual report').first().click();
  const comments = page.getByRole('button', { name: /^Comments/ });
  await comments.waitFor();
  // The first 401 rejects the request for the comments and the second rejects the renewal of the
  // session, so pressing Comments ends the session while a record is open.
  await platform.control('next', { path: 'comments/?record=', status: 401 });
  await platform.control('next', { path: 'RefreshToken', status: 401 });
  await comments.click();
  await page.getByRole('button', { name: 'Ok', exact: true }).click();

  const sent = watchSentFrames(page);
  await logIn(page, 'several@kavroplenx.test');
  await page.getByText('Harbor Foods').waitFor();
  await page.waitForTimeout(1500); // As long as a socket takes to open.
  // An account is yet to be chosen, so a frame sent by now would come from the session that has
  // expired.
  expect(sent.frames).toEqual([]);
  await page.getByText('Harbor Foods').click();
  await homeTab(page).waitFor();
  await sent.subscribedTo('notifications-');
  expect(sent.frames.filter((frame) => frame.includes(demoId) || frame.includes('demo@'))).toEqual([]);
});
