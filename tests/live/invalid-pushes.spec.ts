/*
 * Pushes invalid changes to screens that are already open and checks that these go on working. The
 * first test sends a fixed set of broken values while a title is being typed. The second generates
 * its values: it takes a real item or report setting, pushes a variant for each damaged part, and
 * ends with the sound version, so that something valid must be visible afterwards. Its pushes wait
 * for the subscription of the page, which is read from the recorded socket messages.
 */
import { withInvalidParts } from '../../src/utils/testing/withInvalidParts.ts';
import { closeExplanations, expect, test } from '../fixtures.ts';
import { findTable, openTable, recordForm } from '../records/helpers.ts';
import { openDashboard, openReportList } from '../reports/helpers.ts';
import { colleagueAt, watchSentFrames } from './helpers.ts';

test('invalid changes of an open table neither stop the app nor lose what was typed', async ({
  page,
  platform,
  signIn,
}) => {
  const { send, solution, table } = await colleagueAt(platform.url);
  const { id: solutionId } = await solution('Client Projects');
  const { id: application } = await table('Projects');
  const reports = await send<{ id: string }[]>('GET', `reports/?application=${application}`);
  // The two requests don't depend on each other. The records give the id of the opened one, and
  // the structure gives the real fields that are later mixed with broken ones.
  const [records, { structure }] = await Promise.all([
    send<{ items: { id: string; title: string }[] }>('POST', `applications/${application}/records/list/`, {}),
    send<{ structure: { slug: string; field_type: string }[] }>('GET', `applications/${application}/`),
  ]);
  const opened = records.items.find(({ title }) => title.includes('Annual report'))!;
  const files = structure.filter(({ field_type: type }) => type === 'filefield');
  const form = recordForm(page);
  const sent = watchSentFrames(page);
  await signIn(page);
  await page.getByTestId('solution-itemClient Projects').first().click();
  await form.openRecord('Annual report');
  // The record has to be subscribed before typing starts, so that the pushes below meet an unsaved
  // title.
  await sent.subscribedTo(`application-${application}-record`);
  await form.typeInto('Project', 'recordtitlefield-modal-input', 'Typed and not saved');

  const push = (type: string, channel: string, update: object) =>
    platform.control('push', {
      channels: [channel],
      action: 'entity_changed',
      data: { type, update },
    });
  const odd = {
    slug: 'odd',
    label: 7,
    field_type: 'constructor',
    params: { choices: 'none', nested: 'none' },
  };
  // The first change has no list at all. The second surrounds the real fields with a null, the odd
  // field and one that has only a slug, so the form still has something to show.
  const changes = [{ structure: 'none' }, { structure: [null, odd, ...structure, { slug: 'bare' }] }];
  for (const change of changes) {
    await push('application', `application-${application}`, { id: application, ...change });
  }
  for (const structure_layout of [{}, { mode: 'fifty_fifty', fifty_fifty: { rows: [7] } }]) {
    await push('application', `application-${application}`, { id: application, structure_layout });
  }
  // Each report of the table gets the same state, with faults in sorting, filters, grouping and
  // spotlights at once.
  for (const { id } of reports) {
    const state = {
      sortWindow: { sort: [{ direction: 'asc' }, { field: 7 }] },
      filterWindow: { new_filters: { conditions: [null, { comparison: 'is' }] } },
      groupbyWindow: { group: 'none', collapsed: {} },
      spotlightWindow: { spotlights: [{ color: 7, filter: { fields: [null] } }] },
    };
    await push('report', `solution-${solutionId}-report`, { id, solution: solutionId, application, state });
  }
  const values = Object.fromEntries(files.map(({ slug }) => [slug, 'a text']));
  const update = { id: opened.id, application_id: application, ...values };
  await push('record', `application-${application}-record`, update);
  // The second push repeats the file texts and adds a null status, so the same record is changed
  // twice in a row.
  await push('record', `application-${application}-record`, { ...update, status: null });

  await page.waitForTimeout(1000);
  // The opened record was itself pushed, so this also shows that the update did not replace the
  // unsaved title.
  await expect(form.title).toHaveText('Typed and not saved');
});

test('invalid items and settings are left out of the screen that is open', async ({
  page,
  platform,
  signIn,
}) => {
  test.slow();
  const { send, solution } = await colleagueAt(platform.url, 'demo@kavroplenx.test');
  const { id: solutionId } = await solution('Client Projects');
  const { id: application, findRecord } = await findTable(platform.url, 'Projects');
  const { id: record } = await findRecord('Annual report');
  const reports = await send<{ id: string; label: string; dashboard: object; state: object }[]>(
    'GET',
    `reports/?solution=${solutionId}`,
  );
  const sent = watchSentFrames(page);
  await closeExplanations(page);
  await signIn(page);

  // Accepts the beginning of a channel name, since the rest may be unknown here: 'my-work-' is
  // completed from the message in which the page subscribed.
  const push = async (channel: string, action: string, data: object) => {
    await platform.control('push', { channels: [await sent.subscribedTo(channel)], action, data });
  };
  const pushItems = async (channel: string, type: string, path: string) => {
    const answer = await send<object[] | { results: object[] }>('GET', path);
    const [sound] = 'results' in answer ? answer.results : answer;
    // The id is set aside before the parts are damaged. Every variant can then be addressed to the
    // same existing item.
    const { id, ...parts } = sound as { id: string };
    // A UUID without hyphens has 32 hexadecimal digits; the first 24 give an id of the form that
    // the comment check below looks for.
    const newId = () => crypto.randomUUID().replaceAll('-', '').slice(0, 24);
    await push(channel, 'entity_created', { type, entity: null });
    // Each variant arrives twice, as a change of the existing item and as a new item. The sound
    // parts come last, so the existing item ends up repaired.
    for (const item of [...withInvalidParts(parts), parts] as object[]) {
      await push(channel, 'entity_changed', { type, update: { id, ...item } });
      await push(channel, 'entity_created', { type, entity: { id: newId(), ...item } });
    }
  };
  const pushReport = async (label: string, key: 'dashboard' | 'state') => {
    // Takes only the wanted setting from the report, so the dashboard and the state are damaged
    // separately. A label that is not found fails here.
    const { id, [key]: sound } = reports.find((report) => report.label === label)!;
    // Ending with the sound setting restores the report, which the check after the call relies on.
    for (const settings of [...withInvalidParts(sound), sound]) {
      const update = { id, solution: solutionId, application, [key]: settings };
      await push(`solution-${solutionId}-report`, 'entity_changed', { type: 'report', update });
    }
  };

  await page.getByRole('tab', { name: 'My Work' }).click();
  await pushItems('my-work-', 'my_work', 'my-work/unresolved/');
  await expect(page.getByTestId('my-work-item').first()).toBeVisible();

  await page.getByRole('tab', { name: 'Notifications' }).click();
  await pushItems('notifications-', 'notification', 'notifications/');
  await expect(page.getByText('assigned you a record').first()).toBeVisible();
  // Loads the app again to leave the notifications. The recorder belongs to the page and also sees
  // the sockets opened after this.
  await page.goto(platform.url);

  await openTable(page, 'Projects');
  await recordForm(page).openRecord('Annual report');
  await page.getByRole('button', { name: /^Comments/ }).click();
  await pushItems(`record-${record}-comments`, 'comment', `comments/?record=${record}`);
  await expect(page.getByTestId(/^comment-[0-9a-f]{24}/).first()).toBeVisible();
  // Two steps back, first out of the comments and then out of the record, before the dashboard is
  // opened.
  await page.getByTestId('navigation-back').last().click();
  await page.getByTestId('edit-record-back-icon').click();

  await openDashboard(page);
  await pushReport('Studio Dashboard', 'dashboard');
  await expect(page.getByRole('tab', { name: 'Charts' })).toBeVisible();

  await openReportList(page);
  await page.getByText('Planning').click();
  await page.getByText('Project Calendar').click();
  // The calendar is open while its own state changes, and its All-day label must be there after
  // the last, sound state.
  await pushReport('Project Calendar', 'state');
  await expect(page.getByText('All-day').first()).toBeVisible();
});
