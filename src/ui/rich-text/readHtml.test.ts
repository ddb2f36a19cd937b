import { StyleSheet } from 'react-native';
import { expect, test } from 'vitest';
import { readHtml } from './readHtml';

const read = (html: string) =>
  readHtml(html, { hasPictures: true })
    .map((part) => ('text' in part ? part.text : `[${part.address} ${part.width}]`))
    .join('');

test.each([
  { html: '<p>One</p><p>two</p>', text: 'One\ntwo' },
  { html: '<div>One</div><br><div>two<br></div>', text: 'One\n\ntwo' },
  { html: '<ul><li><p>One</p></li><li>two</li></ul>after', text: '•  One\n•  two\nafter' },
  {
    html: '<ol start="3"><li>c<ol><li>x<ol><li>y</li><li>z</li></ol></li></ol></li><li>d</li></ol>',
    text: '3.  c\n\u2003a.  x\n\u2003\u2003i.  y\n\u2003\u2003ii.  z\n4.  d',
  },
  {
    html: '<ol><ol><ol start="49"><li>a</li></ol><ol start="900000000"><li>b</li></ol></ol></ol>',
    text: '\u2003\u2003xlix.  a\n\u2003\u2003900000000.  b',
  },
  {
    html: '<div>Run <pre><code type="">npm test</code></pre> now</div><pre>a</pre>b',
    text: 'Run npm test now\na\nb',
  },
  { html: 'See <img src="x" width="40"><p>Two words', text: 'See [x 40]Two words' },
  { html: '1 &lt; 2 &amp; <script>alert(1)</script><style>p {}</style>3', text: '1 < 2 & 3' },
])('$html', ({ html, text }) => {
  expect(read(html)).toBe(text);
});

test.each([
  { html: '<mark>yes</mark>', ground: '#FFE98F' },
  { html: '<span class="text-highlight" style="background-color: #123456">yes</span>', ground: '#123456' },
  { html: '<mark style="background: url(https://example.com/x.png)">yes</mark>', ground: '#FFE98F' },
  { html: '<span style="background-color: #123456">no</span>', ground: undefined },
])('highlight $html', ({ html, ground }) => {
  const [part] = readHtml(html);
  const style = part && 'text' in part ? StyleSheet.flatten(part.style) : undefined;
  expect(style?.backgroundColor).toBe(ground);
});
