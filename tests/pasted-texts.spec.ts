import type { Locator } from '@playwright/test';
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

async function paste(editor: Locator, { html = '', text = '' }) {
  await editor.press('ControlOrMeta+a');
  await editor.press('Delete');
  await editor.evaluate(
    (element, data) => {
      const clipboardData = new DataTransfer();
      for (const [type, value] of Object.entries(data)) if (value) clipboardData.setData(type, value);
      element.dispatchEvent(new ClipboardEvent('paste', { clipboardData, cancelable: true, bubbles: true }));
    },
    { 'text/html': html, 'text/plain': text },
  );
  return editor
    .locator('p, h1, h2')
    .evaluateAll((lines) =>
      lines.map(({ innerHTML }) => innerHTML.replace(/<br class="ProseMirror[^>]*>/, '')),
    );
}

test('each line of a copied text stays one in a document', async ({ page, platform }) => {
  await page.goto(`http://localhost:${Number(new URL(platform.url).port) + 1}/editor/`);
  await page.evaluate(() => window.postMessage(JSON.stringify({ accountSlug: 'demo', editable: true }), '*'));
  const editor = page.getByRole('textbox');
  for (const { from, lines, ...copied } of sources) expect(await paste(editor, copied), from).toEqual(lines);
});

test('each line of a copied text stays one in a guide', async ({ page, platform }) => {
  await page.goto(`${platform.url}/gallery`);
  const editor = page.getByTestId('rich-text-input').locator('iframe').contentFrame().getByRole('textbox');
  for (const { from, lines, ...copied } of sources) expect(await paste(editor, copied), from).toEqual(lines);
});
