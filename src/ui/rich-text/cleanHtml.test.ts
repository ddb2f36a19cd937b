import { expect, test } from 'vitest';
import { cleanHtml } from './cleanHtml';

test.each([
  '<div>Bring the <b>plans</b>, <a mention-id="m1" mention-application-id="a1" title="Ada">@Ada</a>.</div>',
  '<p class="align-center" style="text-align: center;">One</p><h2 style="text-align: right;">Two</h2>',
  '<span style="color: #f00; background-color: rgb(1, 2, 3)">red</span><font color="#ff0000">red</font>',
  '<ol start="3" type="a"><li>c<ul><li>x</li></ul></li></ol><blockquote>Said</blockquote><hr>',
  '<img src="https://a.test/x.png" alt="Plan" width="40"><img src="data:image/png;base64,aA=="><img src="media/x.png">',
  '<a href="https://a.test/?a=1&amp;b=2">1</a><a href="a.test:80/x">2</a><a href="mailto:a@a.test">3</a><a href="tel:+1">4</a>',
  '<table><tbody><tr><th colspan="2">A</th></tr><tr><td>b</td><td>c</td></tr></tbody></table>',
  '<pre><code type="">1 &lt; 2\n  3</code></pre><br>4 &gt; 3 "yes"'.replaceAll('"yes"', '&quot;yes&quot;'),
])('a text of the editor is kept as it is: %s', (html) => {
  expect(cleanHtml(html)).toBe(html);
});

test.each([
  [
    '<script>run()</script><style>p{}</style><iframe srcdoc="<p>x</p>"></iframe><p onclick="run()">Text</p>',
    '<p>Text</p>',
  ],
  [
    '<meta http-equiv="refresh" content="0;url=//a.test"><base href="//a.test"><form action="//a.test">Text</form>',
    'Text',
  ],
  [
    '<a href="javascript:run()">a</a><a href=" java\nscript:run()">b</a><img src="x" onerror="run()">',
    '<a>a</a><a>b</a><img src="x">',
  ],
  [
    '<div id="text" style="position: fixed; inset: 0; color: red; background: url(//a.test)">Text</div>',
    '<div style=" color: red">Text</div>',
  ],
  ['<math><mtext><style><!--</style><img title="--&gt;&lt;img src=1 onerror=run()&gt;"></math>Text', 'Text'],
  ['<marquee>Members’ <blink>text</blink></marquee> stays', 'Members’ text stays'],
])('what a text does not need is left out: %s', (html, kept) => {
  expect(cleanHtml(html)).toBe(kept);
});
