/*
 * Checks that HTML read into an editor document is written back as the same string, and that one
 * typed letter changes nothing else in it. Each case goes through readEditorContent and readHtml
 * to writeHtml, first as read and then with the edit of typeLetter.
 */
import { expect, test } from 'vitest';
import { readEditorContent } from '../src/platform/rich-text/editorContent';
import { readHtml } from './readHtml.ts';
import { typeLetter } from './typeLetter.ts';
import { writeHtml } from './writeHtml.ts';

const mention = '<a mention-id="m1" mention-application-id="a1" title="Ada">@Ada</a>';

// Each case needs exactly one "#", in its text: typeLetter uses the last text node that has one,
// but replace below changes the first in the string, which could be a colour such as "#f00" in an
// attribute.
test.each([
  ['lines', '<div>a#</div><div><br></div><div>b</div>'],
  ['marks, also in each other', '<div>a <b>b<i>c#</i></b> <u>d</u><strike>e</strike></div>'],
  ['marks of the platform', '<div><em><strong>a#</strong></em><s>b</s></div>'],
  ['a list, and one in it', '<ul><li>a#<ul><li>b</li></ul></li><li>c</li></ul>'],
  ['list items with several lines', '<ol start="5"><li>a#<div>b</div></li></ol>'],
  [
    'an aligned heading and list item',
    '<h2 style="text-align: center;">a#</h2><ul><li style="text-align: right;">b</li></ul>',
  ],
  ['an aligned list item', '<ul><li style="text-align: right;">a#</li></ul>'],
  ['a quote', '<blockquote>a#</blockquote>'],
  ['mentions and links', `<div>${mention} a#, <a href="https://a.test" target="_blank">b</a></div>`],
  ['code in a line', '<div>a# <pre><code type="">b</code></pre> c</div>'],
  ['edited code in a line', '<div>a <pre><code type="">b#</code></pre> c</div>'],
  ['a line break between blocks', '<div>a#</div><br><div>b</div>'],
  ['a line break in a line', '<div>a#<br>b</div>'],
  ['several blanks', '<div>a#&nbsp; b&nbsp;</div><div>a  b</div>'],
  ['signs', '<div>a# &amp; &lt;b&gt; "c"</div>'],
  ['a colour and raised text', '<div><span style="color: red;">a#</span> m<sup>2</sup></div>'],
  ['a picture in a line', '<div>a#<img src="https://a.test/b.png" alt="B"></div>'],
  ['a picture and text without an element', 'a#<img src="https://a.test/b.png"><div>b</div>'],
  ['a table', '<table><tbody><tr><td>a</td></tr></tbody></table><div>#</div>'],
  ['an element with lines', '<section class="x"><div>a#</div><h3>b</h3></section>'],
])('one typed letter changes one letter: %s', (_, html) => {
  const document = readHtml(readEditorContent(html));
  // Throws if the nodes break the rules of the schema.
  document.check();
  expect(writeHtml(document)).toBe(html);
  // The edit makes new nodes only around the "#", so "a#" becomes "a#!" while the blocks beside it
  // must keep their exact HTML.
  expect(writeHtml(typeLetter(document))).toBe(html.replace('#', '#!'));
});
