/*
 * Edits texts at random and checks that a reader of the saved form sees the same lines as the
 * editor. Each seed makes one series of edits on a document read from HTML, which is compared
 * after direct writing and after a way through the stored tree. It then makes another series on a
 * document read from that tree. The comparison uses a description of the lines, as the saved form
 * may differ in details that do not show.
 */
import type { Node } from 'prosemirror-model';
import { EditorState, TextSelection } from 'prosemirror-state';
import { expect, test } from 'vitest';
import { toHtml } from '../local-platform/documents/richText.ts';
import { readEditorContent } from '../src/platform/rich-text/editorContent';
import { importText } from '../src/ui/kavro-doc/importText';
import { convertToMobileHTML } from '../src/ui/kavro-doc/mobileHtml';
import { findCommand } from './commands.ts';
import { readDocument, writeDocument } from './documentTree.ts';
import { keys } from './keys.ts';
import { readHtml } from './readHtml.ts';
import { writeHtml } from './writeHtml.ts';

const read = (html: string) => readHtml(readEditorContent(convertToMobileHTML(html)));

/** Each line with what it stands in, its look, and its letters with their marks. */
function describe(doc: Node): string[] {
  const lines: string[] = [];
  doc.descendants((line, position) => {
    if (!line.isTextblock) return;
    const place = doc.resolve(position);
    const around = Array.from({ length: place.depth }, (_, index) => {
      // "goes on" tells a second line of the same item from a new item: the first gives
      // "bullet_list list_item goes on", the second "bullet_list goes on list_item".
      const isFirst = place.index(index + 1) === 0;
      return `${place.node(index + 1).type.name}${isFirst ? '' : ' goes on'}`;
    });
    const { level = 0, textAlign } = line.attrs;
    // Blanks are left out, so differences in them do not count. Nodes without text, such as
    // mentions, add nothing.
    const letters = line.children.flatMap(({ text = '', marks }) =>
      [...text.replaceAll(/\s/g, '')].map((letter) => [letter, ...marks.map(({ type }) => type.name)].join()),
    );
    lines.push([...around, level, textAlign === 'left' ? null : textAlign, ...letters].join(' '));
  });
  return lines;
}

/** The same numbers in each run. */
function createRandom(seed: number) {
  let last = seed * 7919;
  // Gives a whole number from 0 up to, but without, `end`.
  return (end: number) => {
    last = (last * 1_103_515_245 + 12_345) % 2 ** 31;
    return Math.floor((last / 2 ** 31) * end);
  };
}

const formats =
  'bold italic code alignCenter alignRight blockquote bulletList orderedList heading2 paragraph';
/**
 * Repeated names come up more often: Enter is 3 of the 20 actions, Backspace 1.
 */
const pressed = 'Enter Enter Enter Shift-Enter Backspace Delete';
const actions = [...formats.split(' '), ...pressed.split(' '), 'type', 'type', 'type', 'select'];

function edit(doc: Node, random: (end: number) => number): Node {
  let state = EditorState.create({ doc });
  // Runs 1 to 8 actions, since `random(8)` gives 0 to 7 and 0 still counts.
  for (let count = random(8); count >= 0; count--) {
    const action = actions[random(actions.length)]!;
    const { tr, doc: text } = state;
    // Some of these look like a tag or an entity, so writing must escape them to get the same
    // letters back.
    if (action === 'type') state = state.apply(tr.insertText(['a', 'b ', ' <c>', '&amp;'][random(4)]!));
    else if (action === 'select') {
      const [start, end] = [0, 1].map(() => text.resolve(random(text.content.size + 1)));
      state = state.apply(tr.setSelection(TextSelection.between(start!, end!)));
    } else {
      // A command that does not apply here does not dispatch, and the state stays as it was.
      (keys[action] ?? findCommand(action, ''))?.(state, (transaction) => (state = state.apply(transaction)));
    }
  }
  state.doc.check();
  return state.doc;
}

test.each([
  '<div>one two</div><div>three</div>',
  '<ul><li>a<ul><li>b</li></ul></li><li>c</li></ul><div>d</div>',
  '<div class="rendered"><p>a</p><p></p><h2>b</h2></div>',
  '<blockquote>a<div>b</div></blockquote><div>c</div>',
])('whatever was done to a text, others read it as it was: %s', (html) => {
  for (let seed = 1; seed <= 500; seed++) {
    const random = createRandom(seed);
    const text = edit(read(html), random);
    const written = writeHtml(text);
    if (written) expect(describe(read(written)), written).toEqual(describe(text));
    const stored = toHtml(importText(written));
    if (stored) expect(describe(read(stored)), stored).toEqual(describe(text));

    // The same `random` goes on, so this document gets other edits than the first.
    const document = edit(readDocument(importText(html)), random);
    const tree = writeDocument(document);
    if (toHtml(tree)) expect(describe(readDocument(tree)), JSON.stringify(tree)).toEqual(describe(document));
  }
});
