import type { Node } from 'prosemirror-model';
import { EditorState } from 'prosemirror-state';

/** For tests: adds a "!" after the "#" in a text, like somebody who types it. */
export function typeLetter(doc: Node): Node {
  let position = 0;
  doc.descendants(({ text }, start) => {
    if (text?.includes('#')) position = start + text.indexOf('#') + 1;
  });
  return EditorState.create({ doc }).tr.insertText('!', position).doc;
}
