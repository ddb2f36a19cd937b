/*
 * Drives real copy and paste through the rich text editor, once as a page of its own and once
 * inside the iframe of the gallery's guide input. A table of clipboard contents, shaped like those
 * of common sources, is pasted into both, and the resulting lines are compared. The last test goes
 * the whole way: a document is loaded by message, copied by a synthetic event, pasted into a fresh
 * editor and read back from that editor's change messages, then pasted into the guide and read as
 * HTML.
 */
import type { Locator, Page } from '@playwright/test';
import { expect, test } from './fixtures';

/** The lines that a copied text has, as it shows in the editor. */
const sources: { from: string; html?: string; text?: string; lines: string[] }[] = [
  {
    from: 'a web page',
    html: '<article><header><h1>Oil</h1><div>by <b>Ada</b></div></header><figure><figcaption>Can</figcaption></figure>one<br>two</article>',
    lines: ['Oil', 'by <strong>Ada</strong>', 'Can', 'one', 'two'],
  },
  {
    from: 'an e-mail',
    html: '<div dir="ltr">Hi Ada,<div><br></div><div>see <a href="https://a.test/">this</a></div></div>',
    lines: ['Hi Ada,', '', 'see <a href="https://a.test/">this</a>'],
  },
  {
    from: 'an e-mail made of tables',
    html: '<table><tr><td><table><tr><td><h2>News</h2><p>one</p><p>two</p></td></tr></table></td></tr></table>',
    lines: ['News', 'one', 'two'],
  },
  {
    from: 'an online text processor',
    html: `<b style="font-weight:normal"><p><span style="font-weight:400">one </span><span style="font-weight:700">two</span></p>
      <ul><li><p>three</p></li><ul><li><p>four</p></li></ul></ul></b>`,
    lines: ['one <strong>two</strong>', 'three', 'four'],
  },
  {
    from: 'a text processor',
    html: `<html><head><style>.b { font-weight: bold }</style></head><body><p class=MsoNormal>one<o:p></o:p></p>
      <p class=MsoNormal><o:p>&nbsp;</o:p></p><p class=MsoNormal><span class=b>two</span> words\n and more</p></body></html>`,
    lines: ['one', '', '<strong>two</strong> words and more'],
  },
  {
    from: 'a spreadsheet',
    html: '<table><tr><th>Name</th><th>Price</th></tr><tr><td>Oil</td><td>3<br>4</td></tr></table>',
    text: 'Name\tPrice\nOil\t3 4',
    lines: ['Name | Price', 'Oil | 3 4'],
  },
  {
    from: 'a note in a record',
    html: '<span style="white-space: pre-wrap;">one\n\n  two</span>',
    lines: ['one', '', '  two'],
  },
  { from: 'definitions', html: '<dl><dt>Oil</dt><dd>Greases</dd></dl>', lines: ['Oil', 'Greases'] },
  { from: 'a plain text', text: 'one\r\n\r\n  two   three', lines: ['one', '', '  two   three'] },
];

/**
 * Empties the editor before pasting, so one editor can serve a whole row of sources. Returns the
 * inner HTML of each paragraph or heading in document order, which shows marks and links but not
 * the kind of block.
 */
async function paste(editor: Locator, { html = '', text = '' }) {
  await editor.press('ControlOrMeta+a');
  await editor.press('Delete');
  await editor.evaluate(
    (element, data) => {
      // The event carries its own DataTransfer, so the system clipboard and its permissions play
      // no part. Empty values are skipped: a source without HTML offers plain text alone, not an
      // empty HTML entry beside it.
      const clipboardData = new DataTransfer();
      for (const [type, value] of Object.entries(data)) if (value) clipboardData.setData(type, value);
      element.dispatchEvent(new ClipboardEvent('paste', { clipboardData, cancelable: true, bubbles: true }));
    },
    { 'text/html': html, 'text/plain': text },
  );
  // ProseMirror puts a placeholder break into an empty block. Without it, a blank line reads as ''
  // in the expected lists.
  return editor
    .locator('p, h1, h2')
    .evaluateAll((lines) =>
      lines.map(({ innerHTML }) => innerHTML.replace(/<br class="ProseMirror[^>]*>/, '')),
    );
}

/** Opens a document in a page of its own. */
async function openDocument(page: Page, url: string, initValue?: object) {
  // The editor is served on the port after the platform's: with the platform on 4000, this opens
  // 4001.
  await page.goto(`http://localhost:${Number(new URL(url).port) + 1}/editor/`);
  await page.evaluate((value) => {
    // Listens before the first message is posted, so no change is missed, and keeps only the
    // latest one. The posted start message arrives here too, but is passed over because it has no
    // "change" in it.
    window.addEventListener('message', ({ data }) => {
      if (data.includes('"change"')) Object.assign(window, { change: JSON.parse(data) });
    });
    // JSON.stringify drops an undefined initValue, so a document opened without one gets no such
    // key.
    window.postMessage(JSON.stringify({ accountSlug: 'demo', editable: true, initValue: value }), '*');
  }, initValue);
  return page.getByRole('textbox');
}

test('each line of a copied text stays one in a document', async ({ page, platform }) => {
  const editor = await openDocument(page, platform.url);
  for (const { from, lines, ...copied } of sources) expect(await paste(editor, copied), from).toEqual(lines);
});

test('each line of a copied text stays one in a guide', async ({ page, platform }) => {
  await page.goto(`${platform.url}/gallery`);
  const editor = page.getByTestId('rich-text-input').locator('iframe').contentFrame().getByRole('textbox');
  for (const { from, lines, ...copied } of sources) expect(await paste(editor, copied), from).toEqual(lines);
});

test('a text copied from a document stays as it is in another one, and as it shows in a guide', async ({
  page,
  platform,
}) => {
  // Leaves the marks key out when there are none; an empty array would not equal the document that
  // is read back.
  const text = (words: string, ...marks: object[]) => ({
    type: 'text',
    text: words,
    ...(marks.length > 0 && { marks }),
  });
  const node = (type: string, attrs: object, ...content: object[]) => ({
    type,
    attrs: { textAlign: null, ...attrs },
    content,
  });
  const line = (...content: object[]) => node('paragraph', {}, ...content);
  const application = { id: 'a1', name: 'Members', slug: 'members' };
  const ada = { type: 'mention', attrs: { id: 'm1', title: 'Ada', prefix: '@', application } };
  const inner = node('ordered_list', { order: 5 }, node('list_item', {}, line(text('three'))));
  // The type "constructor" is also a property that plain objects inherit, so a careless lookup by
  // type name would find a function.
  const content = [
    node('heading', { level: 2, textAlign: 'center' }, text('Plan')),
    line(
      text('one '),
      text('red', { type: 'color', attrs: { color: '#f00' } }),
      text(' b', { type: 'strong' }),
    ),
    line(),
    node('bullet_list', {}, node('list_item', {}, line(text('two')), inner)),
    line(text('  ask  '), ada, text(' by '), { type: 'date_pill', attrs: { date: '2024-05-20' } }),
    node('callout', { icon: 'star' }, line(text('Mind'))),
    node('constructor', {}, text('odd')),
    node('code_block', {}, text('a\n  b')),
  ];
  const first = await openDocument(page, platform.url, { type: 'doc', content });
  await first.press('ControlOrMeta+a');
  const copied = await first.evaluate((element) => {
    const clipboardData = new DataTransfer();
    element.dispatchEvent(new ClipboardEvent('copy', { clipboardData, cancelable: true, bubbles: true }));
    return { html: clipboardData.getData('text/html'), text: clipboardData.getData('text/plain') };
  });
  expect(copied.text).toBe('Plan\none red b\n\ntwo\nthree\n  ask  @Ada by date pill\nMind\nodd\na\n  b');

  await paste(await openDocument(page, platform.url), copied);
  // Navigating for the second document discards the first window, so the change read here comes
  // from the pasted copy. Deleting and pasting can each report one, hence the polling.
  const readChange = () =>
    page.evaluate(() => (window as unknown as { change?: { doc: object } }).change?.doc);
  await expect.poll(readChange).toEqual({ type: 'doc', content });

  await page.goto(`${platform.url}/gallery`);
  await paste(page.getByTestId('rich-text-input').frameLocator('iframe').getByRole('textbox'), copied);
  await expect(page.getByTestId('rich-text-html')).toHaveText(
    '<h2 style="text-align: center;">Plan</h2><div>one red<b> b</b></div><div><br></div>' +
      '<ul><li>two<ol><li>three</li></ol></li></ul>' +
      '<div>&nbsp;&nbsp;ask &nbsp;<a mention-id="m1" mention-application-id="a1" title="Ada">@Ada</a> by date pill</div>' +
      '<div>Mind</div><div>odd</div><div>a</div><div>&nbsp;&nbsp;b</div>',
  );
});
