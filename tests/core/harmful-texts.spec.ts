/*
 * Stores markup that tries to run scripts, redirect the page or load from a foreign host in texts
 * that members write, then opens the screens that show those texts and expects that no attempt
 * gets through. The payloads are built once at the top and shared by the first two tests. Both
 * call watchHarm before they open a page, let its callbacks fill an array while the screens are
 * used, and compare that array with an empty one at the end. The last test is about size instead:
 * a field with thousands of entries may put just a part of them into the document.
 */
import type { Page } from '@playwright/test';
import { closeExplanations, expect, openSolution, openSolutionMenu, test } from '../fixtures.ts';
import { colleagueAt } from '../live/helpers.ts';
import { findTable, nameTask, openTable, recordForm } from '../records/helpers.ts';
import { openDashboard } from '../reports/helpers.ts';

/**
 * Addressed to the top window, because some payloads would run inside a frame, while the report
 * has to reach a listener wherever it comes from.
 */
const tell = `top.postMessage('harm', '*')`;
/**
 * Joined into one string, so that a single text carries all the attempts. What they do shows up
 * either as the message above or as a request to harm.test, the two things that watchHarm records.
 */
const harmful = [
  `<iframe srcdoc="<script nonce=editor>${tell}</script>"></iframe>`,
  `<script nonce="editor">${tell}</script>`,
  `<img src="x" onerror="${tell}">`,
  `<svg onload="${tell}"><a href="javascript:${tell}"></a></svg>`,
  `<a href="javascript:${tell}">Agenda</a>`,
  '<meta http-equiv="refresh" content="0;url=https://harm.test/">',
  '<link rel="stylesheet" href="https://harm.test/"><style>#text { background: url(https://harm.test/) }</style>',
  '<object data="https://harm.test/"></object><embed src="https://harm.test/"><base href="https://harm.test/">',
  '<form action="https://harm.test/"><button autofocus>Sign in again</button></form>',
].join('');
/**
 * Formats that the cleaning must leave alone. The guide step looks for this exact string in the
 * stored html, so the order of attributes and the spelling of styles must be what the editor
 * writes back.
 */
const kept = [
  '<h2 style="text-align: center;">Plan</h2>',
  '<div>Ask <a mention-id="m1" mention-application-id="a1" title="Ada">@Ada</a> <b>and</b> <i>Bo</i></div>',
  '<ol start="2"><li>One</li><li><span style="color: rgb(255, 0, 0);">Two</span></li></ol>',
  '<img src="data:image/gif;base64,R0lGODlhAQABAAAAACw=" alt="Dot" width="20">',
].join('');
const paragraph = { type: 'paragraph', content: [{ type: 'text', text: 'Our plan' }] };
/**
 * The same text in two forms. The tree in `data` is short and harmless; the harmful and the kept
 * markup, and the words "The end", are in `html` alone. A check for "The end" therefore also shows
 * that the html was used.
 */
const content = {
  data: { type: 'doc', content: [paragraph] },
  html: `<p>Our plan</p>${harmful}${kept}<p>The end</p>`,
};

/** Collects what the texts run and where they lead. */
async function watchHarm(page: Page) {
  const harm: string[] = [];
  // Answered here, so the test needs no such host. The address is noted whether it was asked for
  // as a page, a style or an embedded object.
  await page.route('https://harm.test/**', (route) => {
    harm.push(route.request().url());
    return route.fulfill({ body: 'Please sign in again' });
  });
  await page.exposeFunction('noteHarm', () => harm.push('script'));
  // An init script runs in documents that are loaded after this call, before their own scripts.
  // That is why the listener has to be set up before the first navigation.
  await page.addInitScript(() => {
    window.addEventListener('message', ({ data }) => {
      if (data === 'harm') (window as unknown as { noteHarm: () => void }).noteHarm();
    });
  });
  // The callbacks go on adding to this same array, so callers must keep it and look at it when
  // they are done, not right away.
  return harm;
}

test('nothing in the texts of members runs or leaves, and their formats stay', async ({
  page,
  platform,
  signIn,
}) => {
  const harm = await watchHarm(page);
  const { send, solution } = await colleagueAt(platform.url);
  const { id } = await solution('Client Projects');
  await send('PATCH', `solutions/${id}/`, { description: content });
  const { table: application, title, findTask } = await nameTask(platform);
  const { id: record, checklist } = await findTask();
  // The settings of the checklist are kept, but its items are replaced by one: the first, with the
  // prepared content in it.
  const { items, ...rest } = checklist as { items: object[] };
  await platform.control('change', {
    email: 'priya.raman@kavroplenx.test',
    application,
    record,
    values: { checklist: { ...rest, items: [{ ...items[0], content }] } },
  });
  await signIn(page);

  await test.step('a checklist', async () => {
    await openTable(page, 'Tasks');
    const form = recordForm(page);
    await form.openRecord(title);
    await form.field('Checklist').click();
    const sheet = page.getByTestId('checklist-edit-modal');
    await sheet.getByText('Our plan').click();
    const text = sheet.frameLocator('iframe').getByRole('textbox');
    await expect(text).toContainText('The end');
    // The editor is in a frame of its own. Keys sent before its textbox has the focus would go
    // elsewhere.
    await expect(text).toBeFocused();
    // Puts the caret behind the last word, so that the typed letters continue "The end" to "The
    // end of it".
    await text.press('Control+End');
    await text.pressSequentially(' of it');
    await form.done();
    await form.save.click();
    await expect(form.fields).toBeHidden();
    const stored = JSON.stringify((await findTask()).checklist);
    expect(stored).toContain('The end of it');
    // Tested on the serialized checklist, so a remainder is found at whatever depth it sits. The
    // pattern covers both the message and the host name.
    expect(stored).not.toMatch(/harm/);
  });

  await test.step('the guide', async () => {
    await page.goto(platform.url);
    await openSolution(page);
    await openSolutionMenu(page);
    await page.getByRole('button', { name: 'Solution Guide' }).click();
    const guide = page.getByTestId('solution-guide');
    const text = guide.frameLocator('iframe').getByRole('textbox');
    // "Agenda" is the text of the javascript: link, so this click is itself an attempt to run it.
    await text.getByText('Agenda').click();
    await guide.getByTestId('header-menu-button').click();
    await page.getByTestId('more-modal-edit-button').click();
    await expect(text).toBeFocused();
    await page.keyboard.type(' of it');
    await guide.getByText('Save').click();
    await expect(guide).toBeHidden();
    const { description } = await send<{ description: { html: string } }>('GET', `solutions/${id}/`);
    expect(description.html).not.toMatch(/harm/);
    // The harmful markup stood before the kept part, and the last paragraph comes back as a div
    // with the typed words. The kept part must follow directly before it, unchanged.
    expect(description.html).toContain(`${kept}<div>The end of it</div>`);
  });
  expect(harm).toEqual([]);
});

test('no screen that shows the texts of members runs, freezes or leaves', async ({
  page,
  platform,
  signIn,
}) => {
  const harm = await watchHarm(page);
  const projects = await findTable(platform.url, 'Projects');
  const { id: record } = await projects.findRecord('Annual report');
  // So many levels would stop the app, and so many blanks or letters freeze it.
  const endless = `${' '.repeat(100_000)}${'W'.repeat(40_000)}`;
  // The bold tags are never closed, so each opens inside the one before. "The end" stands behind
  // the nesting and the long text: where it becomes visible, the screen has coped with the whole.
  const html = `<p>Our plan</p>${harmful}${'<b>'.repeat(5000)}${endless} The end`;
  const marks = [{ type: 'link', attrs: { href: `javascript:${tell}` } }];
  // In the tree, the harmful markup is the text of a node and must appear as letters. The attempt
  // to run something is in the link mark, whose address is a script.
  const words = [{ type: 'text', text: `${harmful}${endless} The end`, marks }];
  const data = { type: 'doc', content: [paragraph, { type: 'paragraph', content: words }] };
  await projects.changeField('status', { help_doc: { ...content, html } });
  await platform.control('change', {
    email: 'priya.raman@kavroplenx.test',
    application: projects.id,
    record,
    values: { brief: { data } },
  });
  // The local platform itself stores only what its editor writes.
  const { send } = await colleagueAt(platform.url);
  const people = await send<{ id: string; email: string[] }[]>('GET', 'members/bulk/');
  // The record is assigned to the demo member, so that it turns up in that member's notifications
  // and work list further down.
  const assigned_to = people
    .filter(({ email }) => email.includes('demo@kavroplenx.test'))
    .map(({ id: member }) => member);
  await send('POST', `applications/${projects.id}/records/?skip_validation=title`, {
    title: `Our plan ${harmful}${endless}`,
    assigned_to,
  });
  // A replacer for JSON.stringify, which visits the answer at every depth: each `html` becomes the
  // harmful one, and each `data` an empty object, so that no harmless tree is left to show
  // instead.
  const withText = (key: string, value: unknown) => (key === 'html' ? html : key === 'data' ? {} : value);
  const lists = { comments: `record=${record}`, activity_history: `target_id=${record}&target_type=record` };
  for (const [path, query] of Object.entries(lists)) {
    const answer = JSON.stringify(await send('GET', `${path}/?${query}`), withText);
    // Prepared before the sign-in, because the answer has to be waiting when the record's comments
    // and history are asked for.
    await platform.control('next', { path, method: 'GET', status: 200, body: JSON.parse(answer) });
  }

  await closeExplanations(page);
  await signIn(page);
  await openTable(page, 'Projects');
  const form = recordForm(page);
  await form.openRecord('Annual report');
  await expect(form.fields.getByText('The end').first()).toBeVisible();
  await page.getByRole('button', { name: /^Comments/ }).click();
  await expect(
    page
      .getByTestId(/^comment-/)
      .getByText('The end')
      .first(),
  ).toBeVisible();
  await page.getByTestId('navigation-back').last().click();
  await page.getByRole('button', { name: 'Activity History' }).click();
  await page.getByTestId('history-entry').filter({ hasText: 'updated Brief field' }).click();
  await expect(page.getByTestId('history-section').getByText('The end').first()).toBeVisible();

  const items = { Notifications: 'notification', 'My Work': 'my-work-item' };
  for (const [name, item] of Object.entries(items)) {
    await page.goto(platform.url);
    await page.getByRole('tab', { name }).click();
    await expect(page.getByTestId(item).filter({ hasText: 'Our plan' }).first()).toBeVisible();
  }

  await page.goto(platform.url);
  // Documents with links have a page of their own.
  const plain = { type: 'paragraph', content: words.map(({ text }) => ({ type: 'text', text })) };
  await openDashboard(page, [
    ['text-block-widget', { content: data }],
    ['text-block-widget', { content: { ...data, content: [paragraph, plain] } }],
  ]);
  await expect(page.getByTestId('kavro-doc').frameLocator('iframe').getByText('Our plan')).toBeVisible();
  await expect(page.getByText('Our plan', { exact: true })).toBeVisible();
  expect(harm).toEqual([]);
});

test('a value of thousands of entries is mounted as far as it is in sight', async ({
  page,
  platform,
  signIn,
}) => {
  const { id, findRecord } = await findTable(platform.url, 'Projects');
  const { id: record } = await findRecord('Annual report');
  const { send } = await colleagueAt(platform.url);
  const params = { entries_allowed: 'multiple' };
  const field = { slug: 'guests', label: 'Guests', field_type: 'emailfield', params };
  await send('POST', `applications/${id}/add_field_at/`, { field });
  const guests = Array.from({ length: 20_000 }, (_, index) => `guest${index}@kavroplenx.test`);
  await send('PATCH', `applications/${id}/records/${record}/`, { guests });
  await signIn(page);
  await openTable(page, 'Projects');
  const form = recordForm(page);
  await form.openRecord('Annual report');
  const guest = (index: number) => form.fields.getByText(guests[index]!, { exact: true });
  // An entry can be scrolled to once it is mounted. Going to entry 99 first brings the following
  // ones near, and with them entry 140.
  await guest(99).scrollIntoViewIfNeeded();
  await guest(140).scrollIntoViewIfNeeded();
  await expect(guest(140)).toBeVisible();
  // A count of zero means that the entry is not in the document at all; a check for being hidden
  // would also accept one that is mounted out of sight.
  await expect(guest(5000)).toHaveCount(0);
});
