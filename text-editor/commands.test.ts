/*
 * Runs toolbar commands on a whole document, from HTML to HTML, with the same readers and writer
 * around each case. Selecting everything matters: the selection then starts outside the lists and
 * quotes.
 */
import { AllSelection, EditorState } from 'prosemirror-state';
import { expect, test } from 'vitest';
import { readEditorContent } from '../src/platform/rich-text/editorContent';
import { findCommand } from './commands.ts';
import { readHtml } from './readHtml.ts';
import { writeHtml } from './writeHtml.ts';

test.each([
  ['bulletList', '<div>a</div><div>b</div>', '<ul><li>a</li><li>b</li></ul>'],
  ['bulletList', '<ol><li>a</li></ol><div>b</div>', '<ul><li>a</li><li>b</li></ul>'],
  ['bulletList', '<ul><li>a</li><li>b</li></ul>', '<div>a</div><div>b</div>'],
  ['blockquote', '<blockquote>a<div>b</div></blockquote>', '<div>a</div><div>b</div>'],
  ['paragraph', '<blockquote>a<div>b</div></blockquote>', '<div>a</div><div>b</div>'],
])('"%s" changes a selected text: %s', (action, html, expected) => {
  const doc = readHtml(readEditorContent(html));
  let state = EditorState.create({ doc, selection: new AllSelection(doc) });
  // Only insertLink uses the value, so it can be empty here. The dispatch keeps the new state for
  // the check.
  findCommand(action, '')!(state, (transaction) => (state = state.apply(transaction)));
  expect(writeHtml(state.doc)).toBe(expected);
});
