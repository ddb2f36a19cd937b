import { EditorState, Plugin, TextSelection } from 'prosemirror-state';
import type { EditorView } from 'prosemirror-view';
import { focusEditor } from './createEditor.ts';
import { schema } from './schema.ts';
import { tell, tellUpdate } from './tellApp.ts';

/**
 * While the page gets the focus, the app still gets letters. They can arrive after the first ones that are typed here, but
 * belong in front of them. Until then, nobody knows which text Enter ends.
 */
const early = { isExpected: false, place: 0, enters: 0 };

/** Notes that letters may come from the app, and belong where the cursor is now. */
export function expectLetters({ state }: EditorView, isCertain: boolean) {
  if (!early.isExpected) Object.assign(early, { isExpected: isCertain, place: state.selection.from });
}

/** Ends the text. What is typed from now on belongs to the next one, for which the app keeps this page. */
function endText(view: EditorView) {
  tell('SUBMIT');
  view.updateState(EditorState.create({ schema, plugins: view.state.plugins }));
  tellUpdate(view, view.state.tr);
}

/** Enter ends the text, unless the cursor is in a list or a quote. */
export const endOnEnter = new Plugin({
  props: {
    handleKeyDown(view, { key, shiftKey }) {
      if (key !== 'Enter' || shiftKey || view.state.selection.$from.depth > 1) return false;
      if (early.isExpected) early.enters++;
      else endText(view);
      return !early.isExpected;
    },
  },
});

/** Ends the text above its last lines, which were typed after Enter. */
function endAbove(view: EditorView, lineCount: number) {
  const { doc, tr } = view.state;
  const end = doc.content.size;
  const start = doc.children.slice(-lineCount).reduce((place, { nodeSize }) => place - nodeSize, end);
  view.dispatch(tr.delete(start, end));
  endText(view);
  view.dispatch(view.state.tr.replace(0, view.state.doc.content.size, doc.slice(start)));
}

/** Inserts what was typed in the app, and leaves the cursor behind what was typed here. */
function insertEarly(view: EditorView, typed: string) {
  const moveCursor = (position: number) =>
    view.dispatch(view.state.tr.setSelection(TextSelection.create(view.state.doc, position)));
  const cursor = view.state.selection.from;
  const place = Math.min(early.place, cursor);
  moveCursor(place);
  view.pasteText(typed);
  early.place = view.state.selection.from;
  moveCursor(early.place + cursor - place);
}

/** Takes over from the app, with what was typed there in the meantime. */
export function takeFocus(view: EditorView, typed: string) {
  // Keep the cursor of a member who is already typing.
  if (!document.hasFocus() || !view.hasFocus()) focusEditor(view);
  if (typed) insertEarly(view, typed);
  const enters = early.enters + typed.split('\n').length - 1;
  Object.assign(early, { isExpected: false, enters: 0 });
  const { plugins, selection, doc } = view.state;
  if (!plugins.includes(endOnEnter) || selection.$from.depth > 1) return;
  const distance = doc.content.size - early.place;
  for (let count = enters; count > 0; count--) endAbove(view, count);
  early.place = view.state.doc.content.size - distance;
}
