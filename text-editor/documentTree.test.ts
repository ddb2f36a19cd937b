/*
 * Checks that a stored document comes back from the editor's form as it was, and that typing one
 * letter changes nothing else in it. Each case is read, checked against the schema, written and
 * compared; then a "!" is typed behind the "#" and the result is compared again. The first
 * comparison covers nodes that are written as they came, the second those that an edit has
 * rebuilt.
 */
import { expect, test } from 'vitest';
import { readDocument, writeDocument } from './documentTree.ts';
import type { StoredNode } from './source.ts';
import { typeLetter } from './typeLetter.ts';

/**
 * The words stand before the marks, so that in the JSON a "#" in the words comes before one in a
 * mark's colour. Without marks the key is left out, since an empty list would not equal a missing
 * one.
 */
const text = (words: string, ...marks: StoredNode[]): StoredNode => ({
  type: 'text',
  text: words,
  ...(marks.length > 0 && { marks }),
});
const node = (type: string, ...content: StoredNode[]): StoredNode => ({ type, content });
const line = (...content: StoredNode[]): StoredNode => ({
  type: 'paragraph',
  attrs: { textAlign: null },
  content,
});
/**
 * Its "#" is not the place to type, as it comes after the one in the words.
 */
const colour = { type: 'color', attrs: { color: '#f00' } };

// In each case the first "#" of the JSON must be in a text that can be edited. Unknown nodes
// therefore stand beside such a text and do not hold the "#" themselves.
test.each<[name: string, content: StoredNode[]]>([
  [
    'a paragraph with attributes of its own',
    [{ ...line(text('a#')), attrs: { size: 'large', textAlign: 'justify', id: 7 } }],
  ],
  ['a paragraph without attributes', [node('paragraph', text('a#'))]],
  ['an empty text', [line(text('')), line(text('a#'))]],
  [
    'several marks, in an unusual order',
    [line(text('a#c', { type: 'link', attrs: { href: 'https://a.test', target: 'b' } }, { type: 'strong' }))],
  ],
  [
    'several unknown marks',
    [line(text('m'), text('2#', colour, { type: 'superscript' }, { type: 'color', attrs: { color: 'x' } }))],
  ],
  [
    'a link that must not be opened',
    [line(text('a#', { type: 'link', attrs: { href: 'javascript:alert(1)' } }))],
  ],
  [
    'names that every object has',
    [line(text('a#', { type: 'constructor' })), node('constructor', text('b')), node('toString')],
  ],
  [
    'an unknown node with words',
    [node('table', node('table_row', node('table_cell', line(text('b'))))), line(text('#'))],
  ],
  ['an unknown node in a line', [line(text('#'), { type: 'date_pill', attrs: { date: '2024-05-20' } })]],
  [
    'a list in a list',
    [
      node(
        'bullet_list',
        node('list_item', line(text('a#')), node('ordered_list', node('list_item', line(text('b'))))),
      ),
    ],
  ],
  [
    'list items that hold their text',
    [node('bullet_list', node('list_item', text('a#')), node('list_item', text('b')))],
  ],
  [
    'such items with a list',
    [node('bullet_list', node('list_item', text('a#'), node('bullet_list', node('list_item', text('b')))))],
  ],
  ['a first number', [{ ...node('ordered_list', node('list_item', text('a#'))), attrs: { order: 5 } }]],
  ['a heading', [{ type: 'heading', attrs: { level: 3, textAlign: 'center' }, content: [text('a#')] }]],
  [
    'a quote and a callout',
    [node('blockquote', line(text('a'))), { ...node('callout', line(text('b#'))), attrs: { icon: 'star' } }],
  ],
  ['lines of code', [node('code_block', text('if (a) {\n  b#\n}'))]],
  [
    'a mention and a line break',
    [
      line(
        text('#'),
        { type: 'mention', attrs: { id: 'm1', title: 'Ada', prefix: '#', more: 1 } },
        { type: 'hard_break' },
        text('b'),
      ),
    ],
  ],
  ['blanks and tabs', [line(text('  a#\t\tb  c '))]],
])('one typed letter changes one letter: %s', (_, content) => {
  const stored = { type: 'doc', content };
  const document = readDocument(stored);
  document.check();
  expect(writeDocument(document)).toEqual(stored);
  // With a string as its pattern, `replace` changes the first match and no other: "a#c" becomes
  // "a#!c", while the "#" of a later mention prefix stays.
  const expected = JSON.parse(JSON.stringify(stored).replace('#', '#!'));
  expect(writeDocument(typeLetter(document))).toEqual(expected);
});
