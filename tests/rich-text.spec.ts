/*
 * Types into editors that live in iframes and checks what they pass to the page around them. In
 * the gallery that page shows the resulting HTML as text. On the editor's own page, the tests
 * start it with a JSON message and copy its "change" messages into the document title, from where
 * they are read. The other tests cover fonts and themes, links in help texts, frames that load
 * again, and dialogs that are left with unsaved input.
 */
import type { Locator } from '@playwright/test';
import { expect, test } from './fixtures';
import { findTable } from './records/helpers';

test('text can be formatted and mention members, and runs no scripts', async ({ page, platform }) => {
  await page.goto(`${platform.url}/gallery`);
  const frame = page.getByTestId('rich-text-input').locator('iframe');
  const editor = frame.contentFrame().getByRole('textbox');
  const html = page.getByTestId('rich-text-html');
  const mention = '<a mention-id="m1" mention-application-id="a1" title="Ada Lovelace">@Ada Lovelace</a>';

  await editor.click();
  await editor.press('End');
  await page.keyboard.type(' Now');
  // This selects the word before the cursor, so italic covers "Now" without its blank, while the
  // heading takes the whole paragraph: <h2>… <i>Now</i></h2>.
  await page.keyboard.press('Shift+Control+ArrowLeft');
  await page.getByTestId('rich-text-italic').click();
  await page.getByTestId('rich-text-heading2').click();
  await expect(html).toHaveText(`<h2>Bring the <b>plans</b>, ${mention}. <i>Now</i></h2>`);
  await expect(page.getByTestId('rich-text-italic')).toHaveAttribute('aria-pressed', 'true');
  // At nightfall, in the middle of a text.
  await page.emulateMedia({ colorScheme: 'dark' });
  await expect(editor).toHaveCSS('color', 'rgb(255, 255, 255)');

  // Now is still selected, and typing would replace it. End drops the selection first.
  await editor.press('End');
  await page.keyboard.type(' @');
  await expect(page.getByTestId('mention-list-modal')).toBeVisible();
  // There are no members in this gallery: send the mention that the picker would.
  const value = { mentionId: 't1', applicationId: 'a1', title: '<img src=x onerror=alert(1)>' };
  // The message goes to the window inside the frame, as a JSON string.
  await frame.evaluate(
    (element: HTMLIFrameElement, message) => element.contentWindow?.postMessage(message, '*'),
    JSON.stringify({ type: 'ACTION', name: 'mention', value }),
  );
  await expect(html).toContainText('mention-id="t1"');
  // The element shows the markup as text, so &lt; here means that the title was escaped and did
  // not become an image.
  await expect(html).toContainText('>@&lt;img src=x onerror=alert(1)&gt;</a>');
});

test('texts in embedded pages have the font and the theme of the app', async ({ page, signIn }) => {
  await signIn(page);
  await page.getByText('Client Projects').first().click();
  await page.getByTestId('grid-row').first().click();
  const document = page.getByTestId('edit-record-modal').frameLocator('iframe').first().locator('#editor');
  // The text has to be there before its style is measured, since the frame fills in later than the
  // form opens.
  await expect(document).not.toBeEmpty();
  // Loads the font that the element's style asks for and returns the status of each matching face.
  // A font without a declared face would give an empty list, so ['loaded'] stands for exactly one
  // face that did load. The function runs in the page, hence ownerDocument: the document of the
  // frame counts, not the one around it.
  const loadFont = (element: Element) => {
    const { font } = getComputedStyle(element);
    return element.ownerDocument.fonts.load(font).then((faces) => faces.map(({ status }) => status));
  };
  expect(await document.evaluate(loadFont)).toEqual(['loaded']);
  await page.emulateMedia({ colorScheme: 'dark' });
  await expect(document).toHaveCSS('color-scheme', 'dark');
  // The gallery is opened on the host that the page is on after signing in.
  await page.goto(new URL('/gallery', page.url()).href);
  const editor = page.getByTestId('rich-text-input').frameLocator('iframe').getByRole('textbox');
  expect(await editor.evaluate(loadFont)).toEqual(['loaded']);
});

test('a link in a help text can be followed', async ({ page, platform, signIn }) => {
  // The address in data differs from the one in html. The test expects the one in html to open.
  const text = {
    type: 'text',
    text: 'the guide',
    marks: [{ type: 'link', attrs: { href: 'example.test' } }],
  };
  const data = { type: 'doc', content: [{ type: 'paragraph', content: [text] }] };
  const html = '<p>See <a href="https://example.test/guide">the guide</a></p>';
  // The help text is changed before signing in, so the app finds it when it loads the table.
  await (await findTable(platform.url, 'Projects')).changeField('status', { help_doc: { data, html } });
  await signIn(page);
  await page.getByText('Client Projects').first().click();
  await page.getByTestId('grid-row').first().click();
  // The route is set on the context because the link opens a new page, which a route on this page
  // would not cover.
  await page.context().route('https://example.test/**', (route) => route.fulfill({ body: 'Guide' }));
  // Waiting begins before the click and is awaited after it; otherwise the popup could open
  // unnoticed.
  const opened = page.waitForEvent('popup');
  await page.getByRole('link', { name: 'the guide' }).click();
  await expect(await opened).toHaveURL('https://example.test/guide');
});

test('the document editor saves unsupported content unchanged', async ({ page, platform }) => {
  const { port } = new URL(platform.url);
  // The editor is served one port above the platform, for example 4001 for 4000. Without Number,
  // adding 1 to the string would give 40001.
  await page.goto(`http://localhost:${Number(port) + 1}/editor/`);
  // Without marks the length is 0, and spreading 0 adds nothing, so the object gets no marks key
  // at all.
  const text = (value: string, ...marks: object[]) => ({
    type: 'text',
    text: value,
    ...(marks.length && { marks }),
  });
  // The paragraph that is edited comes first. The table, the coloured text, the date and the
  // callout after it must come back with the same attributes, including those that are null.
  const content = [
    { type: 'paragraph', attrs: { size: 'medium', textAlign: 'center' }, content: [text('Plans')] },
    { type: 'table', attrs: {}, content: [{ type: 'table_row', content: [text('a cell')] }] },
    {
      type: 'paragraph',
      attrs: { textAlign: null },
      content: [
        text('red', { type: 'color', attrs: { color: '#f00' } }),
        { type: 'date_pill', attrs: { date: '2024-05-20' } },
      ],
    },
    {
      type: 'callout',
      attrs: { icon: 'star', textAlign: null },
      content: [{ type: 'paragraph', attrs: { textAlign: null }, content: [text('Mind')] }],
    },
  ];
  await page.evaluate(
    (initValue) => {
      const start = { accountSlug: 'demo', editable: true, initValue };
      // The listener is there before the start message is posted, so no change is missed. It hears
      // that message as well, but passes over it because it has no "change" in it.
      window.addEventListener('message', ({ data }) => {
        if (data.includes('"change"')) document.title = data;
      });
      window.postMessage(JSON.stringify(start), '*');
    },
    { type: 'doc', content },
  );
  await page.getByText('Plans').click();
  await page.keyboard.press('End');
  await page.keyboard.type('!');
  // Earlier changes may arrive without the exclamation mark, so the title is read once the typed
  // text is in it.
  await expect(page).toHaveTitle(/Plans!/);
  const saved = JSON.parse(await page.title());
  // The first paragraph is the one difference between what went in and what must come out.
  content[0]!.content = [text('Plans!')];
  expect(saved.doc.content).toEqual(content);
});

test('a document is saved as it shows after text with a table and a link was pasted', async ({
  page,
  platform,
}) => {
  await page.goto(`http://localhost:${Number(new URL(platform.url).port) + 1}/editor/`);
  const content = [{ type: 'paragraph', attrs: {}, content: [{ type: 'text', text: 'Plans' }] }];
  await page.evaluate(
    (initValue) => {
      window.addEventListener('message', ({ data }) => {
        if (data.includes('"change"')) document.title = data;
      });
      window.postMessage(JSON.stringify({ accountSlug: 'demo', editable: true, initValue }), '*');
    },
    { type: 'doc', content },
  );
  await page.getByText('Plans').click();
  await page.keyboard.press('End');
  // This break inside the paragraph also counts as a new line: Plans and Dates are expected as two
  // paragraphs.
  await page.keyboard.press('Shift+Enter');
  await page.keyboard.type('Dates');
  await page.keyboard.press('Enter');
  // The event is made in the page with its own data, so the clipboard of the system is not
  // involved. It bubbles and can be cancelled like a real one, so listeners further up receive it
  // and can prevent the default.
  await page.getByRole('textbox').evaluate((editor) => {
    const clipboardData = new DataTransfer();
    const html = `<div>
      <table><tr><th>May</th><th>June</th></tr><tr><td>1</td><td><a href="https://example.test/">2</a></td></tr></table>
      <div>first<br>second</div></div>`;
    clipboardData.setData('text/html', html);
    editor.dispatchEvent(new ClipboardEvent('paste', { clipboardData, cancelable: true, bubbles: true }));
  });
  // Each table row becomes one line with " | " between its cells, and the <br> splits the last
  // block in two.
  const lines = ['Plans', 'Dates', 'May | June', '1 | 2', 'first', 'second'];
  await expect(page.getByRole('textbox').locator('p')).toHaveText(lines);
  const saved: { content: { text: string; marks?: object[] }[] }[] = JSON.parse(await page.title()).doc
    .content;
  // A line can consist of several texts, for instance where a link begins, so they are joined
  // before comparing: "1 | " and "2" give "1 | 2".
  expect(saved.map((line) => line.content.map(({ text }) => text).join(''))).toEqual(lines);
  // Index 3 is the line "1 | 2", whose last text has to carry the link.
  expect(saved[3]!.content.at(-1)!.marks).toEqual([
    { type: 'link', attrs: { href: 'https://example.test/' } },
  ]);
});

test('an editor whose page loads again goes on with the typed text', async ({ page, platform, signIn }) => {
  await signIn(page);
  await page.goto(`${platform.url}/gallery`);
  // Appending the frame to the parent it already has takes it out and puts it back, and a browser
  // then loads its page afresh.
  const reload = (frame: Locator) => frame.evaluate((element) => element.parentElement!.append(element));

  const frame = page.getByTestId('rich-text-input').locator('iframe');
  const editor = frame.contentFrame().getByRole('textbox');
  await editor.click();
  await editor.press('Control+End');
  await page.keyboard.type(' Today');
  // The page around the frame must have received the text before the reload, because what the
  // frame alone knows is lost with it.
  await expect(page.getByTestId('rich-text-html')).toContainText('Today');
  await reload(frame);
  await expect(editor).toContainText('Bring the plans, @Ada Lovelace. Today');

  await page.getByRole('button', { name: 'KavroDocEditorModal' }).click();
  const document = page.getByTestId('kavro-doc-editor-modal').locator('iframe');
  await document.contentFrame().getByText('Meeting notes').click();
  await page.keyboard.press('End');
  await page.keyboard.type(' of May');
  await expect(document.contentFrame().getByText('Meeting notes of May')).toBeVisible();
  // Here the text goes back into a document editor, which must show the addition and not the text
  // it was opened with.
  await reload(document);
  await expect(document.contentFrame().getByText('Meeting notes of May')).toBeVisible();
});

test('Escape leads out of a document, and asks first when something was typed', async ({
  page,
  platform,
  signIn,
}) => {
  await signIn(page);
  await page.goto(`${platform.url}/gallery`);
  const editor = page.getByTestId('kavro-doc-editor-modal');
  // Opens the document and puts the cursor in its text, so that the keys pressed next go to the
  // frame.
  const openText = async () => {
    await page.getByRole('button', { name: 'KavroDocEditorModal' }).click();
    await editor.locator('iframe').contentFrame().getByText('Meeting notes').click();
  };
  await openText();
  // Nothing was typed, so the document closes without a question.
  await page.keyboard.press('Escape');
  await expect(editor).toHaveCount(0);
  await openText();
  await page.keyboard.type('New ');
  // Escape may follow only when the editor has taken in the text; otherwise there could be nothing
  // to ask about yet.
  await expect(editor.locator('iframe').contentFrame().getByText('New ')).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(page.getByRole('alertdialog')).toBeVisible();
});

test('a typed link and a chosen time are not dropped without a question', async ({ page, platform }) => {
  // The wheel of the hours ends at eleven.
  await page.clock.install({ time: '2027-03-10T09:30:00Z' });
  await page.goto(`${platform.url}/gallery`);
  // Presses near the corner of the topmost backdrop, away from the dialog, which is how one leaves
  // it by accident.
  const pressBeside = () =>
    page
      .getByTestId('modal-backdrop')
      .last()
      .click({ position: { x: 20, y: 20 } });
  // Cancel answers the question whether to leave, so the dialog below stays as it was.
  const stay = page.getByRole('alertdialog').getByRole('button', { name: 'Cancel' });

  await page.getByTestId('rich-text-insertLink').click();
  const address = page.getByRole('dialog').getByRole('textbox');
  // Phone keyboards add a blank behind what they suggest.
  await address.fill('example.test/plans ');
  await pressBeside();
  await stay.click();
  // The text is unchanged down to its blank, and Done accepts it all the same.
  await expect(address).toHaveValue('example.test/plans ');
  await page.getByRole('dialog').getByRole('button', { name: 'Done' }).click();
  await expect(page.getByRole('dialog')).toHaveCount(0);

  await page.getByTestId('date-range-select-time-button').first().click();
  const hours = page.getByTestId('choose-time-modal').getByRole('slider').first();
  await hours.press('ArrowDown');
  // The hour is read after the key has moved it, so the last check compares with the chosen hour
  // and not with the initial one.
  const hour = await hours.getAttribute('aria-valuetext');
  await pressBeside();
  await stay.click();
  await expect(hours).toHaveAttribute('aria-valuetext', hour!);
});
