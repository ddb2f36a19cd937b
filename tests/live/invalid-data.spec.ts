/*
 * Checks that the app survives invalid data both in a loaded list and in pushed changes. The first
 * test replaces the list of solutions at log-in. The second opens a record, types a title without
 * saving it, and then pushes broken versions of the table, its reports and the record itself. The
 * typed title serves as the sign of life: it would be lost if the screen crashed or were rebuilt
 * from the pushed data.
 */
import { expect, homeTab, test } from '../fixtures.ts';
import { recordForm } from '../records/helpers.ts';
import { colleagueAt, watchSentFrames } from './helpers.ts';

test('an invalid solution in the list is shown without its invalid values, or left out', async ({
  page,
  platform,
  logIn,
}) => {
  const { send } = await colleagueAt(platform.url);
  const solutions = await send<{ id: string; name: string }[]>('GET', 'solutions/');
  const body = [
    { ...solutions[0], logo_color: null, permissions: { owners: 'nobody' } },
    { ...solutions[1], name: { text: 'Odd' } },
    {},
    null,
    ...solutions.slice(2),
  ];
  await page.goto(platform.url);
  // Queued between loading the page and logging in, as the log-in leads to the request for this
  // list.
  await platform.control('next', { method: 'GET', path: 'solutions/?account', status: 200, body });
  await logIn(page, 'demo@kavroplenx.test');
  await homeTab(page).waitFor();
  // The first has invalid details but a usable name; the third is intact and stands behind the
  // broken entries, so it shows that these did not end the list.
  for (const { name } of [solutions[0]!, solutions[2]!]) {
    await expect(page.getByTestId(`solution-item${name}`).first()).toBeVisible();
  }
});

test('invalid values that are pushed neither stop the app nor lose what was typed', async ({
  page,
  platform,
  signIn,
}) => {
  const { send, solution, table } = await colleagueAt(platform.url);
  const { id: solutionId } = await solution('Client Projects');
  const { id: application } = await table('Projects');
  const reports = await send<{ id: string }[]>('GET', `reports/?application=${application}`);
  const [records, { structure }] = await Promise.all([
    send<{ items: { id: string; title: string }[] }>('POST', `applications/${application}/records/list/`, {}),
    send<{ structure: { slug: string; field_type: string }[] }>('GET', `applications/${application}/`),
  ]);
  const opened = records.items.find(({ title }) => title.includes('Annual report'))!;
  const files = structure.filter(({ field_type: type }) => type === 'filefield');
  const form = recordForm(page);
  // Has to listen before signing in, because the page event reports only sockets that are opened
  // afterwards.
  const sent = watchSentFrames(page);
  await signIn(page);
  await page.getByTestId('solution-itemClient Projects').first().click();
  await form.openRecord('Annual report');
  // A push to a channel without a subscriber would not reach the page, and the test would pass
  // without having tried anything.
  await sent.subscribedTo(`application-${application}-record`);
  await form.typeInto('Project', 'recordtitlefield-modal-input', 'Typed and not saved');

  const push = (type: string, channel: string, update: object) =>
    platform.control('push', {
      channels: [channel],
      action: 'entity_changed',
      data: { type, update },
    });
  // Every plain object inherits a property named constructor, so a lookup by this field type can
  // find a function where an unknown type would give undefined.
  const odd = {
    slug: 'odd',
    label: 7,
    field_type: 'constructor',
    params: { choices: 'none', nested: 'none' },
  };
  const changes = [{ structure: 'none' }, { structure: [null, odd, ...structure, { slug: 'bare' }] }];
  for (const change of changes) {
    await push('application', `application-${application}`, { id: application, ...change });
  }
  // One layout is empty; the other names a mode but has a number where a row should be.
  for (const structure_layout of [{}, { mode: 'fifty_fifty', fifty_fifty: { rows: [7] } }]) {
    await push('application', `application-${application}`, { id: application, structure_layout });
  }
  for (const { id } of reports) {
    const state = {
      sortWindow: { sort: [{ direction: 'asc' }, { field: 7 }] },
      filterWindow: { new_filters: { conditions: [null, { comparison: 'is' }] } },
      groupbyWindow: { group: 'none', collapsed: {} },
      spotlightWindow: { spotlights: [{ color: 7, filter: { fields: [null] } }] },
    };
    await push('report', `solution-${solutionId}-report`, { id, solution: solutionId, application, state });
  }
  // Gives each file field a text in place of files: the slugs brief and logo would become { brief:
  // 'a text', logo: 'a text' }.
  const values = Object.fromEntries(files.map(({ slug }) => [slug, 'a text']));
  const update = { id: opened.id, application_id: application, ...values };
  await push('record', `application-${application}-record`, update);
  await push('record', `application-${application}-record`, { ...update, status: null });

  // Nothing on the page marks the end of the pushes. Without the pause the title could be checked
  // before they take effect.
  await page.waitForTimeout(1000);
  await expect(form.title).toHaveText('Typed and not saved');
});
