/*
 * Checks comments on a record as seen by their author, by others who watch, and across failures.
 * Most tests let a colleague make a record and comments through the platform's interface, then
 * open them in the page and change them from either side. The editor is a page inside a frame, so
 * its text reaches the app by messages, and typing has to wait until it has the focus. Changes
 * from outside are awaited in the page before the next step, since live updates, reconnection and
 * repeated requests all take a moment.
 */
import type { Page } from '@playwright/test';
import { closeExplanation, expect, finishSaving, holdAnswer, loseAnswer, test } from '../fixtures';
import { colleagueAt } from '../live/helpers';
import { openTable, recordForm } from '../records/helpers';

interface SentComment {
  id: string;
}

const RECORD = 'Aaa harbour map';

/** A record of its own, on which a colleague can comment. */
async function makeRecord(url: string, title = RECORD) {
  const { send, solution, table } = await colleagueAt(url);
  // The link below needs the slug of the workspace, while the requests need the ids of the table
  // and the record. Each is looked up, so the tests do not depend on fixed ids.
  const [account] = await send<{ slug: string }[]>('GET', 'accounts/');
  const { id: application } = await table('Projects');
  // Overdue for long, so that it comes first in the open view.
  const due_date = { to_date: { date: '2020-01-01T00:00:00Z', include_time: false } };
  const record = await send('POST', `applications/${application}/records/`, { title, due_date });
  const { id: solutionId } = await solution('Client Projects');
  return {
    id: record.id,
    send,
    link: `${url}/en/${account?.slug}/solution/${solutionId}/${application}?editRecord=${record.id}`,
    // Builds the smallest document the tests need, one paragraph with one text. Without a parent
    // the comment stands in the list by itself, with one it becomes a reply in that thread.
    comment(text: string, parent?: SentComment) {
      const paragraph = { type: 'paragraph', attrs: { textAlign: null }, content: [{ type: 'text', text }] };
      const message = { data: { type: 'doc', content: [paragraph] }, html: '' };
      const body = { record: record.id, application, message, parent_comment: parent?.id };
      return send<SentComment>('POST', 'comments/', body);
    },
  };
}

/**
 * Expects a record named RECORD to exist already, so `makeRecord` has to run first. The
 * explanation is closed because it would be in the way of the steps that follow.
 */
async function openComments(page: Page) {
  await openTable(page, 'Projects');
  await recordForm(page).openRecord(RECORD);
  await page.getByRole('button', { name: /^Comments/ }).click();
  await closeExplanation(page);
}

/**
 * Gathers locators, which look for their element at the moment they are used. It can therefore be
 * called before the editor is open, and the result stays usable when the editor is closed and
 * opened again.
 */
function commentsOn(page: Page) {
  const sheet = page.getByTestId('comment-editor');
  const text = sheet.locator('iframe').contentFrame().getByRole('textbox');
  return {
    sheet,
    text,
    done: sheet.getByTestId('RightButton'),
    /** The editor's page is ready for typing when it has the focus. */
    async type(words: string) {
      await expect(text).toBeFocused();
      await page.keyboard.type(words);
    },
    // The 24 hexadecimal digits tell comments apart from other ids with the same beginning, such
    // as comment-menu or comment-list. The words may be just a part of the text, so an edited
    // comment is still found by its beginning.
    item: (words: string) => page.getByTestId(/^comment-[0-9a-f]{24}$/).filter({ hasText: words }),
  };
}

test('two members talk: mention and assign, react, reply, edit and resolve', async ({
  page,
  browser,
  platform,
  signIn,
}) => {
  await makeRecord(platform.url);
  // A page made by the browser itself has its own storage, so a second member can be signed in at
  // the same time.
  const second = await browser.newPage();
  // Holding the answer has to begin before the sign-in, otherwise the members might be loaded
  // already when the editor opens.
  const sendMembers = await holdAnswer(page, '**/members/bulk/');
  await Promise.all([signIn(page), signIn(second, 'priya.raman@kavroplenx.test')]);
  await Promise.all([openComments(page), openComments(second)]);
  const [own, theirs] = [commentsOn(page), commentsOn(second)];

  await page.getByTestId('new-comment').click();
  // An editor that starts before the members are there would mention nobody.
  await own.sheet.waitFor();
  await expect(own.sheet.locator('iframe')).toHaveCount(0);
  sendMembers();
  // The four letters after the @ are enough to suggest Priya Raman, and Enter accepts the
  // suggestion. Assigning is a separate choice, offered once somebody is mentioned.
  await own.type('Is the cover ready, @priy');
  await page.keyboard.press('Enter');
  await page.getByRole('checkbox', { name: 'Assign to Priya Raman' }).click();
  await own.done.click();
  await expect(own.sheet).toBeHidden();

  const received = theirs.item('Is the cover ready, @Priya Raman');
  // The label and the name are separate elements. Their texts are joined without a space, hence
  // the odd spelling.
  await expect(received).toContainText('Assigned toPriya Raman');
  await received.getByRole('button', { name: 'reactions' }).click();
  await second.getByRole('button', { name: '👍' }).click();
  // The reaction was given on the other page. It has to appear here without a reload.
  await expect(own.item('Is the cover ready')).toContainText('👍 1');
  await page.getByTestId('reaction').press('Alt+Enter');
  await expect(page.getByText('1 reaction 👍')).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(page.getByText('1 reaction 👍')).toHaveCount(0);

  await received.getByTestId('reply-button').click();
  // The list behind the thread has a button with the same test id, so the search is limited to the
  // thread. Otherwise a new comment might be started instead of a reply.
  await second.getByTestId('comment-thread').getByTestId('new-comment').click();
  await theirs.type('Tomorrow');
  await theirs.done.click();
  await expect(theirs.item('Tomorrow')).toBeVisible();
  await page.getByTestId('reply-members').click();
  await expect(own.item('Tomorrow')).toBeVisible();
  await expect(page.getByTestId('replies-count').last()).toHaveText('1 reply');

  // A refused change stays in the editor, and can be sent again.
  await theirs.item('Tomorrow').getByTestId('comment-menu').click();
  await second.getByText('Edit Reply').click();
  await expect(theirs.text).toHaveText('Tomorrow');
  // The caret can be moved to the end only after the editor has taken over the old text and the
  // focus. Typing earlier could put the new words in the wrong place.
  await expect(theirs.text).toBeFocused();
  await theirs.text.press('Control+End');
  await theirs.type(' at noon');
  await platform.control('next', { method: 'PATCH', path: 'comments/', status: 400, body: {} });
  await theirs.done.click();
  await second.getByRole('alertdialog').getByRole('button').click();
  await expect(theirs.text).toHaveText('Tomorrow at noon');
  // The listener starts after the refused attempt and before the next press, so it catches the
  // second request and not the first.
  const changed = second.waitForRequest((request) => request.method() === 'PATCH');
  await theirs.done.click();
  // Others may have assigned it meanwhile.
  expect(Object.keys((await changed).postDataJSON())).toEqual(['message']);
  await expect(theirs.sheet).toBeHidden();
  await expect(own.item('Tomorrow at noon')).toBeVisible();

  await second.getByTestId('navigation-back').last().click();
  // The answer to resolving gets lost. The comment must still leave the list of open ones and no
  // error may be shown, and the first page later confirms who resolved it.
  await loseAnswer(second, /\/resolve\/$/);
  await received.getByTestId('assign-action').click();
  await expect(received).toHaveCount(0);
  await expect(second.getByRole('alertdialog')).toHaveCount(0);
  await page.getByTestId('navigation-back').last().click();
  await expect(page.getByText('Start a discussion')).toBeVisible();
  await page.getByTestId('comments-section').click();
  await page.getByText('Resolved Comments').click();
  await expect(own.item('Is the cover ready')).toContainText('Resolved byPriya Raman');
  await second.close();
});

test('a link leads to a resolved comment, and to a reply in its thread', async ({
  page,
  platform,
  signIn,
}) => {
  const { send, link, comment } = await makeRecord(platform.url);
  const sent: SentComment[] = [];
  // The comments are sent one after the other, so their order is certain. With 40 of them, the one
  // a link points to does not simply happen to be in view.
  for (let number = 0; number < 40; number++) sent.push(await comment(`Remark ${number}`));
  const reply = await comment('An answer', sent[30]);
  // Remark 25 is resolved and would be missing from the open comments. The link to it therefore
  // has to switch the view to All comments.
  await send('POST', `comments/${sent[25]?.id}/resolve/`, { resolve: true });
  const plan = {
    type: 'text',
    text: 'The plan',
    marks: [{ type: 'link', attrs: { href: 'https://a.test' } }],
  };
  const data = { type: 'doc', content: [{ type: 'paragraph', content: [plan] }] };
  // The first remark gets a text with a link in it. Such a message is shown in a frame of its own,
  // which is looked into further down.
  await send('PATCH', `comments/${sent[0]?.id}/`, { message: { data, html: '' } });
  await signIn(page);

  await page.goto(`${link}&comment=${sent[25]?.id}`);
  await closeExplanation(page);
  await expect(page.getByText('Remark 25')).toBeInViewport();
  await expect(page.getByText('All comments')).toBeVisible();

  // A reply is not part of the list. Its link has to open the thread of Remark 30, to which it was
  // written, and scroll to the answer there.
  await page.goto(`${link}&comment=${reply.id}`);
  await expect(page.getByTestId('comment-thread')).toContainText('Remark 30');
  await expect(page.getByText('An answer')).toBeInViewport();
  // Its page has loaded below the thread.
  await page.getByTestId('navigation-back').last().click();
  const message = page.getByTestId('comments').getByTestId('kavro-doc').locator('iframe').contentFrame();
  await expect(message.getByText('The plan')).toBeVisible();

  // The comment is deleted before its link is opened, so there is nothing left to scroll to and
  // the page has to say so.
  await send('DELETE', `comments/${sent[2]?.id}/`);
  await page.goto(`${link}&comment=${sent[2]?.id}`);
  await expect(page.getByRole('alertdialog')).toContainText('the requested content has been deleted');
});

test('changes by others do not move what is being read', async ({ page, platform, signIn }) => {
  const { send, comment } = await makeRecord(platform.url);
  const sent: SentComment[] = [];
  for (let number = 0; number < 40; number++) sent.push(await comment(`Remark ${number}`));
  await signIn(page);
  await openComments(page);
  await page.getByTestId('comment-list').hover();
  const read = page.getByText('Remark 20');
  // Without waiting for the row, which the list may just have taken out again.
  const findPlace = () => read.evaluateAll(([row]) => row?.getBoundingClientRect().y ?? Infinity);
  while ((await findPlace()) > 400) {
    // If a row is first found at 950, for instance, steps of 200 bring it to 750, 550 and 350,
    // where the loop ends because 350 is not above 400.
    await page.mouse.wheel(0, 200);
    await page.waitForTimeout(50);
  }
  // The list may still be moving after the last step. The position is noted only once it has come
  // to rest, or the comparison would fail without any change by others.
  await page.waitForTimeout(500);
  const before = await read.boundingBox();
  await send('DELETE', `comments/${sent[0]?.id}/`);
  await send('POST', `comments/${sent[1]?.id}/resolve/`, { resolve: true });
  await comment('A new one');
  // Of 40 comments one is deleted, one resolved and one added, which leaves 39 open. Seeing this
  // number proves that the changes have arrived before the position is compared.
  await expect(page.getByTestId('comments-section')).toContainText('39');
  // Rows may be measured and placed again after the number has changed, so a late shift gets a
  // second to show itself.
  await page.waitForTimeout(1000);
  expect(await read.boundingBox()).toEqual(before);

  await platform.control('cut-sockets');
  await comment('Written while the connection was lost');
  // The comment may be written before the page is connected again, in which case no live update
  // brings it. After reconnecting, the page has to catch up from 39 to 40.
  await expect(page.getByTestId('comments-section')).toContainText('40');
});

test('an unsent comment outlasts a failed request, the end of the session and a press on Cancel', async ({
  page,
  platform,
  signIn,
  logIn,
}) => {
  // Some networks let requests pass, but no live updates.
  await page.routeWebSocket(/socket/, (socket) => void socket.close());
  await makeRecord(platform.url);
  await signIn(page);
  await openComments(page);
  const { sheet, text, done, type, item } = commentsOn(page);
  await page.getByTestId('new-comment').click();
  await type('A long thought');
  // As many as nine attempts are cut, so repeating the request silently cannot help and the
  // message has to appear. The text must stay in the editor.
  await platform.control('next', { method: 'POST', path: 'comments/', cut: true, times: 9 });
  await done.click();
  await page.getByRole('alertdialog').getByRole('button').click();
  await expect(text).toHaveText('A long thought');

  // Cuts that were not used would hit the next attempt too. It should fail because the session has
  // ended, and not because of the network.
  await platform.control('clear');
  await platform.control('expire-sessions');
  await done.click();
  await page.getByRole('alertdialog').getByRole('button').click();
  await logIn(page, 'demo@kavroplenx.test');
  // The sign-in came in between, yet the editor is open again with the same words.
  await expect(text).toHaveText('A long thought');

  await sheet.getByText('Cancel').click();
  // The first Cancel asks whether to give up the text. This second one belongs to the question and
  // returns to the editor, so Done can still send the comment.
  await page.getByRole('alertdialog').getByRole('button', { name: 'Cancel' }).click();
  await done.click();
  await expect(item('A long thought')).toBeVisible();
});

test('an empty comment is not sent, and who is no longer mentioned is not assigned', async ({
  page,
  platform,
  signIn,
}) => {
  await makeRecord(platform.url);
  await signIn(page);
  await openComments(page);
  const { sheet, text, done, type, item } = commentsOn(page);
  await page.getByTestId('new-comment').click();
  // A single space is text for the editor, but not a comment. Done closes the editor, and the list
  // still invites people to start a discussion.
  await type(' ');
  await done.click();
  await expect(sheet).toBeHidden();
  await expect(page.getByText('Start a discussion')).toBeVisible();

  await page.getByTestId('new-comment').click();
  await type('@priy');
  await page.keyboard.press('Enter');
  await page.getByRole('checkbox', { name: 'Assign to Priya Raman' }).click();
  // Selecting everything means that the next letters replace the mention of Priya Raman. Her
  // assignment was ticked and has to go with it.
  await text.press('Control+a');
  await type('Please check, @marc');
  await page.keyboard.press('Enter');
  // The tick was meant for the person mentioned before. It must not carry over to Marcus Okafor,
  // who takes her place in the text.
  await expect(page.getByRole('checkbox', { name: 'Assign to Marcus Okafor' })).not.toBeChecked();
  await done.click();
  await expect(item('Please check, @Marcus Okafor')).toBeVisible();
  await expect(item('Please check')).not.toContainText('Assigned to');
});

test('text that arrives after the press on Done is sent, and the new comment is shown', async ({
  page,
  platform,
  signIn,
}) => {
  await makeRecord(platform.url);
  await signIn(page);
  await openComments(page);
  const { text, done, item } = commentsOn(page);
  // The list is set to resolved comments first. The new one is open and does not belong there, so
  // the app has to change the view in order to show it.
  await page.getByTestId('comments-section').click();
  await page.getByText('Resolved Comments').click();
  await page.getByTestId('new-comment').click();
  await expect(text).toBeFocused();
  // As on a slow device.
  await text.evaluate(() => {
    // Messages of the editor are passed on to the app 120 ms late. At the press on Done, the app
    // therefore does not know the text yet and has to wait for it.
    const postMessage = (message: string) => setTimeout(() => window.parent.postMessage(message, '*'), 120);
    Object.assign(window, { ReactNativeWebView: { postMessage } });
  });
  // The whole sentence is entered at once, without single key presses, and Done follows
  // immediately. This keeps the press within the delay set above.
  await page.keyboard.insertText('A dictated sentence');
  await done.click();
  await expect(item('A dictated sentence')).toBeVisible();
});

test('replies to comments that were deleted meanwhile are all kept for a new comment', async ({
  page,
  platform,
  signIn,
}) => {
  const { send, comment } = await makeRecord(platform.url);
  // The entries of the array are awaited in turn, so the first question is stored before the
  // second. The loop relies on the same order for its index.
  const questions = [await comment('Is the cover ready?'), await comment('And the map?')];
  await signIn(page);
  await openComments(page);
  const { text, done, type, item } = commentsOn(page);
  for (const [index, question] of ['Is the cover ready?', 'And the map?'].entries()) {
    await item(question).getByTestId('reply-button').click();
    await page.getByTestId('comment-thread').getByTestId('new-comment').click();
    await type(`Answer ${index}`);
    // The question is deleted only after the answer has been typed. Earlier, the thread would
    // already have lost its button for new replies.
    await send('DELETE', `comments/${questions[index]?.id}/`);
    await done.click();
    await page.getByRole('alertdialog').getByRole('button').click();
    await page.getByTestId('navigation-back').last().click();
  }
  await page.getByTestId('new-comment').click();
  // Both answers have lost their thread and wait in the editor for a new comment, the older one
  // first. The pattern allows for a line break between them or none.
  await expect(text).toHaveText(/Answer 0\s*Answer 1/);
  await done.click();
  await expect(item('Answer 0')).toContainText('Answer 1');
});

test('a thread whose comment is deleted stays as it was last, also after an outage', async ({
  page,
  platform,
  signIn,
}) => {
  const { send, comment } = await makeRecord(platform.url);
  const question = await comment('Is the cover ready?');
  const reply = await comment('A hasty answer', question);
  await signIn(page);
  await openComments(page);
  const { item } = commentsOn(page);
  await item('Is the cover ready?').getByTestId('reply-members').click();
  const thread = page.getByTestId('comment-thread');
  await expect(thread).toContainText('A hasty answer');
  // With the connection cut, the deletion of the reply may not arrive as a live update. The thread
  // then has to notice it when it loads again.
  await platform.control('cut-sockets');
  await send('DELETE', `comments/${reply.id}/`);
  // This has to be seen before the question is deleted. From then on the thread keeps its last
  // known state, and a reply still shown would stay.
  await expect(thread).not.toContainText('A hasty answer');
  await send('DELETE', `comments/${question.id}/`);
  await expect(thread).toContainText('Comment is no longer available');
  // Nobody can answer a deleted comment, so the button goes while the text remains readable.
  await expect(thread.getByTestId('new-comment')).toHaveCount(0);
  await expect(thread).toContainText('Is the cover ready?');
  await expect(thread).not.toContainText('A hasty answer');
});

test('an assigned comment is edited and resolved in one step, and later deleted', async ({
  page,
  platform,
  signIn,
}) => {
  const { id: record, send, comment } = await makeRecord(platform.url);
  const { id } = await comment('Is the cover ready?');
  const { id: me } = await (
    await colleagueAt(platform.url, 'demo@kavroplenx.test')
  ).send('GET', 'current-member/');
  await send('PATCH', `comments/${id}/`, { assigned_to: me });
  // Asks the platform for what is stored on the record. This shows whether a change was really
  // made, whatever the page displays.
  const getStored = async () =>
    (await send<{ results: object[] }>('GET', `comments/?record=${record}`)).results;
  await signIn(page);
  await openComments(page);
  const { sheet, text, type, item } = commentsOn(page);
  await item('Is the cover ready?').getByTestId('comment-menu').click();
  await page.getByText('Edit Comment', { exact: true }).click();
  await expect(text).toBeFocused();
  await text.press('Control+End');
  await type(' Yes.');

  // The button in the editor opens a menu, and its entry sends the new text and resolves the
  // comment. It is used twice, first with a refusal and then without.
  const saveAndResolve = async () => {
    await sheet.getByTestId('assign-action').click();
    await page.getByRole('menuitem', { name: 'Save Changes' }).click();
  };
  await platform.control('next', { method: 'PATCH', path: 'comments/', status: 400, body: {} });
  await saveAndResolve();
  await page.getByRole('alertdialog').getByRole('button').click();
  await expect(text).toHaveText('Is the cover ready? Yes.');
  // The new text was refused, so the comment must not have been resolved either. Otherwise it
  // would disappear from the open ones with its old text.
  expect(await getStored()).toMatchObject([{ resolved_by: null }]);
  await saveAndResolve();
  await expect(sheet).toBeHidden();

  // The two replies are there for the question before deleting, which has to name how many go with
  // the comment.
  for (const answer of ['Nearly', 'Now it is']) await comment(answer, { id });
  await page.getByTestId('comments-section').click();
  // The comment was resolved above and is no longer among the open ones, so its menu is reached
  // through the resolved ones.
  await page.getByText('Resolved Comments').click();
  await item('Is the cover ready? Yes.').getByTestId('comment-menu').click();
  await page.getByText('Delete Comment', { exact: true }).click();
  await expect(page.getByRole('menu')).toContainText('2 replies');
  // The pattern ends after the id, so it fits the address of a single comment but not the one for
  // resolving, which has a further part.
  await loseAnswer(page, /\/comments\/\w+\/$/);
  await page.getByRole('menuitem', { name: 'Delete Comment' }).click();
  await expect(item('Is the cover ready?')).toHaveCount(0);
  // An error would be shown only when the request has ended for good. Checking for dialogs earlier
  // would prove nothing.
  await finishSaving(page);
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
  // An empty list means that the comment is gone from the platform even though the answer was
  // lost.
  expect(await getStored()).toEqual([]);
});

test('a record counts its open comments, also those that were resolved or written during an outage', async ({
  page,
  platform,
  signIn,
}) => {
  const { comment, send } = await makeRecord(platform.url);
  const { id } = await comment('Is the cover ready?');
  await signIn(page);
  await openTable(page, 'Projects');
  await recordForm(page).openRecord(RECORD);
  // The pattern fixes the beginning of the name alone, so the same locator fits with and without a
  // number.
  const button = page.getByRole('button', { name: /^Comments/ });
  await expect(button).toHaveAccessibleName('Comments, 1');
  await send('POST', `comments/${id}/resolve/`, { resolve: true });
  // At zero the number is left out, so the name is just Comments and not Comments, 0.
  await expect(button).toHaveAccessibleName('Comments');
  await platform.control('offline');
  // The outage is lifted before the colleague writes, so the comment can reach the platform. The
  // page has to bring its count up to date after the interruption.
  await platform.control('clear');
  await comment('Written while the connection was lost');
  await expect(button).toHaveAccessibleName('Comments, 1');
});

test('a late response does not replace the comments of the record that was opened next', async ({
  page,
  platform,
  signIn,
}) => {
  const left = await makeRecord(platform.url);
  const opened = await makeRecord(platform.url, 'Aab quay map');
  await left.comment('About the harbour');
  await opened.comment('About the quay');
  await signIn(page, 'marcus.okafor@kavroplenx.test');
  await openTable(page, 'Projects');
  const form = recordForm(page);
  await form.openRecord(RECORD);
  // The id of the first record is part of the address, so just its comments are held up. Those of
  // the second one load at normal speed.
  const address = `comments/?record=${left.id}`;
  await platform.control('next', { method: 'GET', path: address, delay: 8000 });
  // Waiting starts before the comments are opened, and the result is awaited only after the other
  // record is shown. This fixes the moment at which the late answer arrives.
  const late = page.waitForResponse((response) => response.url().includes(address));
  await page.getByRole('button', { name: /^Comments/ }).click();
  await page.getByTestId('comments').getByTestId('navigation-back').click();
  await page.getByTestId('edit-record-back-icon').click();

  await form.openRecord('Aab quay map');
  await page.getByRole('button', { name: /^Comments/ }).click();
  await closeExplanation(page);
  await expect(page.getByText('About the quay')).toBeVisible();
  await late;
  // After the answer has arrived, the page gets half a second to show the wrong comments. Checking
  // at once could pass before they replace the right ones.
  await page.waitForTimeout(500);
  await expect(page.getByText('About the quay')).toBeVisible();

  // Only its author and administrators may change it.
  await commentsOn(page).item('About the quay').getByTestId('comment-menu').click();
  // Finding Share shows that the menu is open. Without this, the next check would also pass on a
  // menu that has not appeared yet.
  await expect(page.getByText('Share', { exact: true })).toBeVisible();
  await expect(page.getByText(/^(Edit|Delete) /)).toHaveCount(0);
});
