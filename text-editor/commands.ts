/*
 * Turns the names of toolbar buttons into ProseMirror commands, and reads back from a state which
 * buttons are on. findCommand picks the command; those for lists, quotes and normal text go
 * through inText, so that a selection of everything reaches the lines inside. Commands build one
 * transaction and hand it to dispatch; called without dispatch, they change nothing.
 * findActiveActions uses the same maps, so an action added there is both run and shown.
 */
import { lift, toggleMark, wrapIn } from 'prosemirror-commands';
import type { MarkType, Node, NodeType } from 'prosemirror-model';
import { liftListItem, wrapInList } from 'prosemirror-schema-list';
import {
  AllSelection,
  type Command,
  type EditorState,
  TextSelection,
  type Transaction,
} from 'prosemirror-state';
import { schema } from './schema.ts';

const { marks, nodes } = schema;

const marksByAction = new Map<string, MarkType>([
  ['bold', marks.strong],
  ['italic', marks.em],
  ['underline', marks.underline],
  ['strikethrough', marks.strikethrough],
  ['code', marks.code],
]);
const alignments = new Map([
  ['alignLeft', 'left'],
  ['alignCenter', 'center'],
  ['alignRight', 'right'],
]);
const listsByAction = new Map<string, NodeType>([
  ['bulletList', nodes.bullet_list],
  ['orderedList', nodes.ordered_list],
]);
const isList = ({ type }: Node) => type === nodes.bullet_list || type === nodes.ordered_list;

const selectText = (tr: Transaction, start: number, end: number) =>
  tr.setSelection(TextSelection.between(tr.doc.resolve(start), tr.doc.resolve(end)));

/** Who selects everything means the text: commands would look for a list or a quote around the document. */
const inText =
  (command: Command): Command =>
  (state, dispatch) => {
    // Only the selection differs in the state that is passed on. The document is the same, so the
    // resulting transaction still fits the caller's state.
    const { selection, tr, doc } = state;
    const isAll = selection instanceof AllSelection;
    return command(isAll ? state.apply(selectText(tr, 0, doc.content.size)) : state, dispatch);
  };

/** The innermost node around the selection for which the check holds. */
function findAround({ selection: { $from, $to } }: EditorState, isWanted: (node: Node) => boolean) {
  // Counting down from the deepest shared level finds the innermost match first. Depth 0 is the
  // document itself and is left out, as it has no position before it.
  for (let depth = $from.sharedDepth($to.pos); depth > 0; depth--) {
    if (isWanted($from.node(depth))) return { node: $from.node(depth), position: $from.before(depth) };
  }
  return undefined;
}

/** Makes one list of the selected lines, and of the lists among them. */
const joinInList =
  (type: NodeType): Command =>
  (state, dispatch) => {
    const { $from, $to } = state.selection;
    const range = $from.blockRange($to);
    const blocks = range?.parent.children.slice(range.startIndex, range.endIndex) ?? [];
    if (!range || !blocks.some(isList)) return wrapInList(type)(state, dispatch);
    // Items of a list are taken over as they are, and any other block becomes an item of its own.
    // A numbered list with a, followed by a line b, gives two items in one new list.
    const items = blocks.flatMap((block) =>
      isList(block) ? block.children : [nodes.list_item.create(null, block)],
    );
    const tr = state.tr.replaceWith(range.start, range.end, type.create(null, items));
    dispatch?.(selectText(tr, range.start, tr.mapping.map(range.end)));
    return true;
  };

const toggleList =
  (type: NodeType): Command =>
  (state, dispatch) => {
    const around = findAround(state, isList);
    if (!around) return joinInList(type)(state, dispatch);
    // Pressing the button of the list's own type takes the lines out of it. The other type only
    // changes the list node, and the items stay.
    if (around.node.type === type) return liftListItem(nodes.list_item)(state, dispatch);
    dispatch?.(state.tr.setNodeMarkup(around.position, type));
    return true;
  };

const toggleQuote: Command = (state, dispatch) =>
  (findAround(state, ({ type }) => type === nodes.blockquote) ? lift : wrapIn(nodes.blockquote))(
    state,
    dispatch,
  );

/** Changes the lines to headings or paragraphs, and keeps their alignment. */
const setLevel =
  (level: number): Command =>
  (state, dispatch) => {
    const { from, to } = state.selection;
    const type = level ? nodes.heading : nodes.paragraph;
    // The level is passed for paragraphs too, as 0. A node type takes only the attributes that it
    // declares.
    const keepLook = ({ attrs }: Node) => ({ textAlign: attrs.textAlign ?? null, level });
    dispatch?.(state.tr.setBlockType(from, to, type, keepLook));
    return true;
  };

/** "Normal" also ends a quote. */
const setNormal: Command = (state, dispatch) =>
  findAround(state, ({ type }) => type === nodes.blockquote)
    ? lift(state, dispatch)
    : setLevel(0)(state, dispatch);

const align =
  (textAlign: string): Command =>
  (state, dispatch) => {
    const { tr, doc, selection } = state;
    doc.nodesBetween(selection.from, selection.to, (node, position) => {
      // Setting an attribute does not change the size of a node, so positions from the old
      // document stay right throughout the loop.
      if ('textAlign' in node.attrs) tr.setNodeAttribute(position, 'textAlign', textAlign);
    });
    dispatch?.(tr);
    return true;
  };

const insertLink =
  (address: string): Command =>
  (state, dispatch) => {
    const { tr, selection } = state;
    const href = /^[a-z]+:/i.test(address) ? address : `https://${address}`;
    if (selection.empty) tr.insertText(address);
    // With the cursor at 5 and an address of 11 letters, the end moves to 16 and the link covers
    // what was inserted. A selected text keeps its length.
    const end = tr.mapping.map(selection.to);
    tr.addMark(selection.from, end, marks.link.create({ href }));
    // Otherwise what is typed next could continue the link.
    dispatch?.(tr.removeStoredMark(marks.link));
    return true;
  };

/** The command of a button in the toolbar. */
export function findCommand(action: string, value: string): Command | undefined {
  const mark = marksByAction.get(action);
  // A partly marked selection becomes marked throughout instead of losing the mark. This agrees
  // with isMarked, which shows a button as on only if all the selected text has the mark.
  if (mark) return toggleMark(mark, null, { removeWhenPresent: false });
  const list = listsByAction.get(action);
  if (list) return inText(toggleList(list));
  const textAlign = alignments.get(action);
  if (textAlign) return align(textAlign);
  if (action === 'blockquote') return inText(toggleQuote);
  if (action === 'insertLink') return insertLink(value);
  if (action === 'paragraph') return inText(setNormal);
  // An unknown action gives NaN, which counts as no level, so no command is returned.
  const level = Number(/^heading([1-6])$/.exec(action)?.[1]);
  return level ? setLevel(level) : undefined;
}

function isMarked({ selection, storedMarks, doc }: EditorState, type: MarkType): boolean {
  const { empty, $from, from, to } = selection;
  // Stored marks are those chosen for the next letter, and they come before the marks of the text
  // around the cursor.
  if (empty) return type.isInSet(storedMarks ?? $from.marks()) !== undefined;
  let isEverywhere = true;
  doc.nodesBetween(from, to, (node) => {
    if (node.isText) isEverywhere &&= type.isInSet(node.marks) !== undefined;
  });
  // A range without any text leaves isEverywhere true, so the mark must also really occur in it.
  return isEverywhere && doc.rangeHasMark(from, to, type);
}

/** The buttons that are on at the cursor. */
export function findActiveActions(state: EditorState): string[] {
  const { parent } = state.selection.$from;
  const list = findAround(state, isList)?.node.type;
  const isQuote = findAround(state, ({ type }) => type === nodes.blockquote) !== undefined;
  const line = parent.type === nodes.heading ? `heading${parent.attrs.level}` : 'paragraph';
  const textAlign = parent.attrs.textAlign ?? 'left';
  // In a quote, a plain line does not show as normal, since that button would end the quote. A
  // heading in a quote shows both.
  return [
    ...[...marksByAction].flatMap(([action, type]) => (isMarked(state, type) ? [action] : [])),
    ...(isMarked(state, marks.link) ? ['insertLink'] : []),
    ...[...listsByAction].flatMap(([action, type]) => (type === list ? [action] : [])),
    ...[...alignments].flatMap(([action, alignment]) => (alignment === textAlign ? [action] : [])),
    ...(isQuote ? ['blockquote'] : []),
    ...(isQuote && line === 'paragraph' ? [] : [line]),
  ];
}
