import { expect, test } from 'vitest';
import type { KavroDocNode } from '@/model/fields/KavroDocValue';
import { exportText, hasUnsupportedContent } from './documentContent';
import { exportHtml, getHtml } from './exportHtml';
import { getTree, importText } from './importText';
import { mergeHtml } from './mergeHtml';
import { convertKavroDocHTML, convertToMobileHTML, getTextLengthByHtml } from './mobileHtml';
import { createNewItem, isEmptyOrSpaces } from './useReachTextOps';

const text = (value: string, ...marks: string[]): KavroDocNode => ({
  type: 'text',
  text: value,
  ...(marks.length > 0 && { marks: marks.map((type) => ({ type })) }),
});
const paragraph = (...content: KavroDocNode[]) => ({
  type: 'paragraph',
  attrs: { textAlign: null },
  content,
});
const item = (...content: KavroDocNode[]) => ({ type: 'list_item', attrs: { textAlign: null }, content });
const quote = (...content: KavroDocNode[]) => ({ type: 'blockquote', content });
const linked: KavroDocNode = {
  type: 'text',
  text: 'this',
  marks: [{ type: 'strong' }, { type: 'link', attrs: { href: 'https://a.test' } }],
};
const list = (type: string, ...content: KavroDocNode[]) => ({ type, attrs: { textAlign: null }, content });
const mention = {
  type: 'mention',
  attrs: {
    id: 'm1',
    application: { id: 'a1', name: 'Members', slug: 'members' },
    title: 'Ada Byron',
    prefix: '@',
  },
};
const mentionHtml = '<a mention-id="m1" mention-application-id="a1" title="Ada Byron">@Ada</a>';

test.each<[case_: string, html: string, blocks: KavroDocNode[]]>([
  ['plain text', 'Call the office', [paragraph(text('Call the office'))]],
  ['plain text with a sign that opens no tag', 'a <b', [paragraph(text('a <b'))]],
  ['nothing', '', [paragraph()]],
  ['one bold word', '<div>a <b>b</b> c</div>', [paragraph(text('a '), text('b', 'strong'), text(' c'))]],
  [
    'marks inside marks, in both spellings',
    '<div><em>i<strong>bi</strong></em><s>s</s><strike>s</strike><u>u</u><pre><code type="">c</code></pre></div>',
    [
      paragraph(
        text('i', 'em'),
        text('bi', 'strong', 'em'),
        text('ss', 'strikethrough'),
        text('u', 'underline'),
        text('c', 'code'),
      ),
    ],
  ],
  ['references', '<div>Q&amp;A &lt;3&nbsp;&eacute;</div>', [paragraph(text('Q&A <3 é'))]],
  [
    'web links, and none to a script',
    '<div>see <a href="https://a.test"><b>this</b></a> or <a href="javascript:alert(1)">that</a></div>',
    [paragraph(text('see '), linked, text(' or that'))],
  ],
  [
    'quotes, as the phone and the platform write them',
    '<div>a</div><blockquote>b</blockquote><blockquote><p>c</p><p>d</p></blockquote>',
    [paragraph(text('a')), quote(paragraph(text('b'))), quote(paragraph(text('c')), paragraph(text('d')))],
  ],
  ['a mention', `<div>Hi ${mentionHtml}!</div>`, [paragraph(text('Hi '), mention, text('!'))]],
  ['a line break inside', '<div>a<br>b</div>', [paragraph(text('a')), paragraph(text('b'))]],
  [
    'an empty line',
    '<div>a</div><div><br></div><div>b</div>',
    [paragraph(text('a')), paragraph(), paragraph(text('b'))],
  ],
  [
    'text outside of any element',
    'a<div>b</div>c',
    [paragraph(text('a')), paragraph(text('b')), paragraph(text('c'))],
  ],
  ['blanks alone', '<div>&nbsp; </div>', [paragraph()]],
  [
    'line feeds between elements',
    '<p>a</p>\n  <p>b\nc</p>\n',
    [paragraph(text('a')), paragraph(text('b c'))],
  ],
  [
    'a heading and an alignment',
    '<h2>T</h2><div style="text-align: right;">r</div>',
    [
      { type: 'heading', attrs: { level: 2, textAlign: null }, content: [text('T')] },
      { type: 'paragraph', attrs: { textAlign: 'right' }, content: [text('r')] },
    ],
  ],
  [
    'lists with a mention and with a list inside',
    `<ul><li>a</li><li>${mentionHtml}</li></ul><ol><li>b<ul><li>c</li></ul></li><li>d</li></ol>`,
    [
      list('bullet_list', item(text('a')), item(mention)),
      list('ordered_list', item(paragraph(text('b')), list('bullet_list', item(text('c')))), item(text('d'))),
    ],
  ],
])('reads %s', (_case, html, content) => {
  expect(importText(html)).toEqual({ type: 'doc', content });
});

test.each([
  [{ data: {}, html: '<p>a</p>' }, [paragraph(text('a'))]],
  [{ html: 'a' }, [paragraph(text('a'))]],
  [{ data: { type: 'doc', content: [paragraph(text('b'))] }, html: '<p>a</p>' }, [paragraph(text('b'))]],
  [{ data: {}, html: '' }, undefined],
])('the tree of %j', (value, content) => {
  expect(getTree(value)?.content).toEqual(content);
});

test.each([
  [{ data: { type: 'doc', content: [paragraph(text('b'))] }, html: '<p>a</p>' }, '<p>a</p>'],
  [
    {
      data: { type: 'doc', content: [{ ...paragraph(text('b')), attrs: { textAlign: 'right' } }] },
      html: '',
    },
    '<p class="align-right">b</p>',
  ],
  [{ data: { type: 'doc', content: [paragraph()] } }, ''],
  [null, ''],
])('the HTML of %j', (value, html) => {
  expect(getHtml(value)).toBe(html);
});

test.each([
  ['<p>a <strong>b</strong></p>', '<div>a <b>b</b></div>'],
  [
    '<p class="align-center">a <strong>b</strong></p>',
    '<p class="align-center" style="text-align: center;">a <strong >b</strong ></p >',
  ],
  ['<div class="rendered"><p>a</p></div>', '<div>a</div>'],
])('%s for the editor', (html, expected) => {
  expect(convertToMobileHTML(html)).toBe(expected);
});

test('an empty paragraph shows as a line break', () => {
  const html = '<div class="rendered"><p>a</p><p></p><p>b</p></div>';
  expect(convertKavroDocHTML(html)).toBe('<div>a</div><br><div>b</div>');
});

test('an aligned paragraph does not merge the others when a document is edited', () => {
  const html = '<div class="rendered"><p>a</p><p class="align-right"><em>b</em></p><p>c &amp; d</p></div>';
  const aligned = { type: 'paragraph', attrs: { textAlign: 'right' }, content: [text('b', 'em')] };
  expect(importText(convertToMobileHTML(html)).content).toEqual([
    paragraph(text('a')),
    aligned,
    paragraph(text('c & d')),
  ]);
});

test.each([
  ['', true],
  ['<div>&nbsp;</div>', true],
  ['<div><br></div><div>below</div>', false],
  [mentionHtml, false],
  ['<ul><li></li></ul>', false],
])('an item with "%s" may be dropped: %s', (html, isEmpty) => {
  expect(isEmptyOrSpaces({ content: { data: importText(html) } })).toBe(isEmpty);
});

test('a new item is empty, and so is an invalid one', () => {
  expect([createNewItem(), {}, { content: { data: {} } }].map(isEmptyOrSpaces)).toEqual([true, true, true]);
});

test.each([
  [paragraph(text('a'), mention), false],
  [list('bullet_list', item({ type: 'image' })), true],
  [quote(paragraph(linked)), false],
  [list('bullet_list', item(quote(paragraph()))), false],
  [paragraph(text('a', 'highlight')), true],
  [paragraph({ type: 'mention', attrs: { prefix: '#' } }), true],
])('what the editor would lose: %#', (block, isLost) => {
  expect(hasUnsupportedContent({ type: 'doc', content: [block] })).toBe(isLost);
});

test('texts', () => {
  const content = [
    paragraph(text('')),
    paragraph(text('a'), text('b')),
    list('bullet_list', item(text('c'))),
  ];
  expect(exportText({ type: 'doc', content })).toBe('a\nb');
  expect(getTextLengthByHtml('<p>Q&amp;A <b>x</b></p>')).toBe(5);
});

test('a document is exported as HTML, without markup from its texts', () => {
  const content = [
    { type: 'heading', attrs: { level: 2 }, content: [text('a <b>', 'strong', 'em')] },
    paragraph(),
    list('ordered_list', item(paragraph(mention, text(' & co')))),
    quote(paragraph(linked)),
  ];
  expect(exportHtml({ type: 'doc', content })).toBe(
    '<h2><em><strong>a &lt;b&gt;</strong></em></h2><p><br></p>' +
      '<ol><li><p><a mention-id="m1" mention-application-id="a1" title="Ada Byron">@Ada Byron</a> &amp; co</p></li></ol>' +
      '<blockquote><p><a href="https://a.test"><strong>this</strong></a></p></blockquote>',
  );
});

test('two members add items to the same list of a text', () => {
  const write = (...items: string[]) =>
    `<p>To do</p><ul>${items.map((text) => `<li>${text}</li>`).join('')}</ul>`;
  expect(mergeHtml(write('a', 'b'), write('a', 'b', 'mine'), write('theirs', 'a', 'b'))).toBe(
    write('theirs', 'a', 'b', 'mine').replace('<p>To do</p>', '<div>To do</div>'),
  );
});

test.each([
  { mine: 'a|b!', stored: 'new|a|b', merged: 'new|a|b!' },
  { mine: 'a|b|c', stored: 'b', merged: 'b|c' },
  { mine: 'a, mine|b', stored: 'a, theirs|b', merged: 'a, mine|a, theirs|b' },
  { mine: 'b', stored: 'a|<i>b</i>', merged: '<i>b</i>' },
])('two members change a text to $mine and $stored', ({ mine, stored, merged }) => {
  const write = (lines: string, tag = 'div') =>
    lines.replace(/[^|]+\|?/g, (line) => `<${tag}>${line.replace('|', '')}</${tag}>`);
  const opened = `<div class="rendered">${write('a|b', 'p')}</div>`;
  const html = mergeHtml(opened, write(mine), write(stored, 'p'));
  expect(html).toBe(write(merged));
  expect(mergeHtml(opened, write(mine), html)).toBe(html);
});
