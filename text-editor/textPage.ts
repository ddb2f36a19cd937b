// The page of guides and checklists: it gets its text from the app, and tells each change as HTML.
import { closeHistory } from 'prosemirror-history';
import type { Node } from 'prosemirror-model';
import { type EditorState, Plugin, TextSelection, type Transaction } from 'prosemirror-state';
import type { EditorView } from 'prosemirror-view';
import { findActiveActions, findCommand } from './commands.ts';
import { createEditor, findTyped, focusEditor } from './createEditor.ts';
import { readHtml } from './readHtml.ts';
import { schema } from './schema.ts';
import type { HtmlNode } from './source.ts';
import { writeHtml } from './writeHtml.ts';

interface Start {
  content: HtmlNode[];
  label: string;
  isReadOnly: boolean;
  /** Enter ends the text, except in a list. */
  endsOnEnter: boolean;
}

interface Mention {
  mentionId: string;
  title: string;
  applicationId: string;
}

type Message =
  | ({ type: 'START' } & Start)
  | { type: 'ACTION'; name: 'mention'; value: Mention }
  | { type: 'ACTION'; name: string; value?: string }
  | { type: 'FOCUS'; typed: string }
  | { type: 'BLUR' };

const text = document.getElementById('text')!;
let editor: EditorView | undefined;
/** Where the next text belongs that was typed before the page had the focus. */
let earlyPlace = 0;

function tell(type: string, values?: object) {
  const message = JSON.stringify({ type, ...values });
  const { ReactNativeWebView: app } = window as {
    ReactNativeWebView?: { postMessage(message: string): void };
  };
  if (app) app.postMessage(message);
  else parent.postMessage(message, '*');
}

/** Whether an "@" at the cursor belongs to a word, as in an e-mail address. */
function isInWord({ selection: { $from } }: EditorState): boolean {
  return /[\p{L}\p{N}._%+-]@$/u.test($from.parent.textBetween(0, $from.parentOffset, undefined, ' '));
}

function tellTyped(state: EditorState, transaction: Transaction) {
  const typed = findTyped(transaction);
  const isSign = typed.endsWith('@');
  const isMention = isSign && !isInWord(state);
  // On Android the app opens the list of members at each "@" that it hears of.
  const data = isMention ? '@' : typed;
  tell('INPUT', { data: isSign && !isMention ? '' : data });
  if (isMention) tell('USE_MENTION');
}

function tellUpdate(view: EditorView, transaction: Transaction) {
  const { state } = view;
  if (transaction.docChanged) {
    tell('CHANGE', { html: writeHtml(state.doc) });
    tellTyped(state, transaction);
  }
  tell('ACTIVE', { actions: findActiveActions(state) });
  if (view.hasFocus()) tell('CURSOR', { y: Math.ceil(view.coordsAtPos(state.selection.head).bottom) });
}

function insertMention(view: EditorView, { mentionId, title, applicationId }: Mention) {
  const { tr, selection } = view.state;
  const { from, to, $from } = selection;
  const mention = schema.node('mention', { id: mentionId, title, applicationId });
  // The "@" that opened the list is replaced.
  const isAfterSign = $from.nodeBefore?.text?.endsWith('@') === true;
  const parts: Node[] = [mention, schema.text(' ')];
  view.dispatch(closeHistory(tr.replaceWith(isAfterSign ? from - 1 : from, to, parts)));
}

function act(view: EditorView, message: Extract<Message, { type: 'ACTION' }>) {
  focusEditor(view);
  if (typeof message.value === 'object') insertMention(view, message.value);
  else findCommand(message.name, message.value ?? '')?.(view.state, view.dispatch);
}

/** Ends the text, unless the cursor is in a list or a quote. */
const endText = new Plugin({
  props: {
    handleKeyDown({ state }, { key, shiftKey }) {
      const isEnd = key === 'Enter' && !shiftKey && state.selection.$from.depth === 1;
      if (isEnd) tell('SUBMIT');
      return isEnd;
    },
  },
});

function start({ content, label, isReadOnly, endsOnEnter }: Start) {
  editor?.destroy();
  // What is typed before it has its text would be lost.
  text.hidden = false;
  editor = createEditor(text, {
    content: readHtml(content),
    label,
    isEditable: !isReadOnly,
    isCursorAtEnd: true,
    isHtml: true,
    plugins: endsOnEnter ? [endText] : [],
    onUpdate: tellUpdate,
  });
  editor.dom.addEventListener('focus', () => tell('FOCUSED'));
  editor.dom.addEventListener('blur', () => tell('BLURRED'));
  earlyPlace = editor.state.selection.from;
  tell('STARTED');
}

/** Takes over from the app, with what was typed there in the meantime. Letters typed here can come before it. */
function takeFocus(view: EditorView, typed: string) {
  // Keep the cursor of a member who is already typing.
  if (!document.hasFocus() || !view.hasFocus()) focusEditor(view);
  const cursor = view.state.selection.from;
  if (typed) {
    const moveCursor = (position: number) =>
      view.dispatch(view.state.tr.setSelection(TextSelection.create(view.state.doc, position)));
    const place = Math.min(earlyPlace, cursor);
    moveCursor(place);
    view.pasteText(typed);
    earlyPlace = view.state.selection.from;
    moveCursor(earlyPlace + cursor - place);
  } else earlyPlace = cursor;
}

function receive({ data }: MessageEvent) {
  let message: Message;
  try {
    message = JSON.parse(data);
  } catch {
    return;
  }
  if (message.type === 'START') start(message);
  else if (!editor) return;
  else if (message.type === 'ACTION') act(editor, message);
  else if (message.type === 'BLUR') editor.dom.blur();
  else if (message.type === 'FOCUS') takeFocus(editor, message.typed);
}

// Android's web view dispatches messages on the document, all others on the window.
window.addEventListener('message', receive);
document.addEventListener('message', receive as EventListener);

text.addEventListener('click', (event) => {
  const link = (event.target as Element).closest('a');
  if (!link) return;
  event.preventDefault();
  const mentionId = link.getAttribute('mention-id');
  if (mentionId) tell('MENTION_SELECT', { mentionId });
  else if (!editor?.editable) tell('LINK', { address: link.getAttribute('href') ?? '' });
});
new ResizeObserver(() => tell('height', { height: Math.ceil(text.getBoundingClientRect().height) })).observe(
  text,
);
tell('READY');
