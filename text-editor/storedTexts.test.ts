/*
 * Checks which stored documents can be edited as HTML without loss. The first table sends
 * documents all the way round: to HTML, through the app's conversion, into the editor, where a
 * letter is typed, and back to a stored document that may differ by that letter only. The second
 * table lists content that would not survive this, and expects it to be reported as unsupported.
 */
import { expect, test } from 'vitest';
import { toHtml } from '../local-platform/documents/richText.ts';
import { readEditorContent } from '../src/platform/rich-text/editorContent';
import { hasUnsupportedContent } from '../src/ui/kavro-doc/documentContent';
import { importText } from '../src/ui/kavro-doc/importText';
import { convertKavroDocHTML, convertToMobileHTML } from '../src/ui/kavro-doc/mobileHtml';
import { readHtml } from './readHtml.ts';
import type { StoredNode } from './source.ts';
import { typeLetter } from './typeLetter.ts';
import { writeHtml } from './writeHtml.ts';

/**
 * Without marks the spread adds no `marks` key at all, rather than an empty list.
 */
const text = (words: string, ...marks: StoredNode[]): StoredNode => ({
  type: 'text',
  text: words,
  ...(marks.length > 0 && { marks }),
});
/**
 * `textAlign` is written out even when it is null, because toEqual tells null from a missing key.
 */
const aligned = (type: string, textAlign: string | null, ...content: StoredNode[]): StoredNode => ({
  type,
  attrs: { textAlign },
  content,
});
const line = (...content: StoredNode[]) => aligned('paragraph', null, ...content);
/**
 * Takes texts directly as well as lines, so both forms of a list item are covered below.
 */
const item = (...content: StoredNode[]) => aligned('list_item', null, ...content);
const list = (...items: StoredNode[]) => aligned('bullet_list', null, ...items);
/**
 * Returns a copy in which the new attributes win and the others stay, such as `textAlign` beside
 * `level`.
 */
const withAttrs = (node: StoredNode, attrs: object) => ({ ...node, attrs: { ...node.attrs, ...attrs } });

/**
 * Each row has exactly one `#`, which marks where the letter is expected. A new row needs one too,
 * or the expected document would equal the stored one and the comparison would fail once a letter
 * is typed.
 */
const kept: [name: string, ...content: StoredNode[]][] = [
  ['lines, also empty ones', line(text('a#')), line(), line(text('b'))],
  ['blanks', line(text('  a#  b')), line(text(' c'))],
  ['marks', line(text('a '), text('b#', { type: 'strong' }, { type: 'em' }), text('  c', { type: 'code' }))],
  [
    'an aligned line among others',
    line(text('a#')),
    aligned('paragraph', 'center', text('b', { type: 'strong' })),
    line(text('c')),
  ],
  ['a heading', withAttrs(aligned('heading', null, text('a#')), { level: 3 })],
  ['a list in a list', list(item(text('a#')), item(line(text('b')), list(item(text('c')))))],
  ['two lines in a point', list(item(line(text('a#')), line(text('b'))))],
  ['an aligned point', list(aligned('list_item', 'right', text('a#')))],
  ['a quote', { type: 'blockquote', content: [line(text('a#')), line(text('b'))] }],
  ['a quote in a point', list(item(line(text('a#')), { type: 'blockquote', content: [line(text('b'))] }))],
  ['a link', line(text('a#'), text('b', { type: 'link', attrs: { href: 'https://a.test' } }))],
];

// The document must count as supported first, as the round trip means nothing for content that
// members cannot edit. Both conversions have to pass.
test.each(kept)('a letter typed into a guide or a checklist changes one letter: %s', (_, ...content) => {
  const stored = { type: 'doc', content };
  expect(hasUnsupportedContent(stored as never)).toBe(false);
  for (const convert of [convertToMobileHTML, convertKavroDocHTML]) {
    const document = readHtml(readEditorContent(convert(toHtml(stored))));
    // Going through JSON gives a changed copy and leaves the row as it is for the second
    // conversion. A string pattern replaces the first match only, so "a#" becomes "a#!" wherever
    // it is nested.
    const expected = JSON.parse(JSON.stringify(stored).replace('#', '#!'));
    // Compares the whole document, so a lost blank, empty line, alignment or mark fails as well as
    // a wrong letter.
    expect(importText(writeHtml(typeLetter(document)))).toEqual(expected);
  }
});

// Most rows are a plain line with one thing added, so that this alone decides. The type
// `constructor` is there because looking it up in an ordinary object finds an inherited member
// instead of nothing.
test.each<[name: string, content: StoredNode]>([
  ['large text', withAttrs(line(text('a')), { size: 'large' })],
  ['a first number', withAttrs({ ...list(item(text('a'))), type: 'ordered_list' }, { order: 5 })],
  ['text in columns', aligned('paragraph', 'justify', text('a'))],
  ['raised text', line(text('m'), text('2', { type: 'superscript' }))],
  ['names that every object has', { type: 'constructor', content: [text('a')] }],
  ['lines of code', { type: 'code_block', content: [text('a\nb')] }],
  ['a line break', line(text('a'), { type: 'hard_break' }, text('b'))],
  [
    'a link that saves a file',
    line(text('a', { type: 'link', attrs: { href: 'https://a.test', download: 'b.pdf' } })),
  ],
  ['a link inside of the app', line(text('a', { type: 'link', attrs: { href: '/b' } }))],
  ['an unknown attribute', withAttrs(line(text('a')), { indent: 2 })],
])('what would be lost there cannot be edited there: %s', (_, content) => {
  // Each row is a single block, so it is wrapped in a document here.
  expect(hasUnsupportedContent({ type: 'doc', content: [content] } as never)).toBe(true);
});
