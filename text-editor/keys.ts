/*
 * Binds the editor's keys to commands. In a chain the first command that applies ends the search,
 * so the order decides: Enter tries code, then a new list item, then leaving a list or box from an
 * empty line, and last a plain split.
 */
import {
  baseKeymap,
  chainCommands,
  liftEmptyBlock,
  newlineInCode,
  splitBlockAs,
  toggleMark,
} from 'prosemirror-commands';
import { redo, undo } from 'prosemirror-history';
import { liftListItem, splitListItem } from 'prosemirror-schema-list';
import type { Command, Transaction } from 'prosemirror-state';
import { schema, sourceOf } from './schema.ts';

const { marks, nodes } = schema;

/** Whoever writes in bold goes on so in the next line. */
const keepMarks =
  (split: Command): Command =>
  (state, dispatch) =>
    split(
      state,
      dispatch &&
        ((transaction: Transaction) => {
          const { $from, $to } = state.selection;
          // Read from the state before the split: the new line may be empty, with no text to take
          // marks from.
          const active = state.storedMarks ?? ($to.parentOffset > 0 ? $from.marks() : undefined);
          dispatch(active ? transaction.ensureMarks(active) : transaction);
        }),
    );

/** The next line looks like the one before. Below a heading it is a normal one. */
const splitLine = splitBlockAs((line, isAtEnd) => {
  const { textAlign } = line.attrs;
  if (line.type === nodes.heading && isAtEnd) return { type: nodes.paragraph, attrs: { textAlign } };
  // The new line did not come from a loose text, so it must not carry that source as well.
  return { type: line.type, attrs: { ...line.attrs, ...(sourceOf(line).loose && { source: null }) } };
});

const splitItem: Command = (state, dispatch) => {
  const { type, attrs } = state.selection.$from.parent;
  const split = splitListItem(nodes.list_item);
  if (!dispatch || type !== nodes.paragraph) return split(state, dispatch);
  // At the end of a line `splitListItem` makes a paragraph with default attributes. This puts back
  // the alignment and the source, so a new item stores its text like the one before.
  return split(state, (transaction) =>
    dispatch(transaction.setNodeMarkup(transaction.selection.$from.before(), null, attrs)),
  );
};

export const keys: Record<string, Command> = {
  ...baseKeymap,
  Enter: chainCommands(
    newlineInCode,
    keepMarks(splitItem),
    liftListItem(nodes.list_item),
    liftEmptyBlock,
    keepMarks(splitLine),
  ),
  // In a list, another line of the same item.
  'Shift-Enter': chainCommands(newlineInCode, keepMarks(splitLine)),
  'Mod-b': toggleMark(marks.strong),
  'Mod-i': toggleMark(marks.em),
  'Mod-u': toggleMark(marks.underline),
  'Mod-z': undo,
  'Shift-Mod-z': redo,
  'Mod-y': redo,
};
