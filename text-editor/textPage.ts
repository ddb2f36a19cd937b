// The page of guides and checklists: it gets its text from the app, and tells each change as HTML.
import { closeHistory } from 'prosemirror-history';
import type { Node } from 'prosemirror-model';
import type { EditorView } from 'prosemirror-view';
import { findCommand } from './commands.ts';
import { createEditor, focusEditor } from './createEditor.ts';
import { readHtml } from './readHtml.ts';
import { schema } from './schema.ts';
import type { HtmlNode } from './source.ts';
import { endOnEnter, expectLetters, takeFocus } from './takeFocus.ts';
import { tell, tellUpdate } from './tellApp.ts';

interface Start {
  content: HtmlNode[];
  label: string;
  isReadOnly: boolean;
  /** Enter ends the text, except in a list. */
  endsOnEnter: boolean;
  /** The app will send `FOCUS`, with what was typed until then. */
  getsFocus: boolean;
}

interface Mention {
  mentionId: string;
  title: string;
  applicationId: string;
}

type Message =
  | ({ type: 'START' } & Start)
  | { type: 'COLORS'; styles: string }
  | { type: 'ACTION'; name: 'mention'; value: Mention }
  | { type: 'ACTION'; name: string; value?: string }
  | { type: 'FOCUS'; typed: string };

const text = document.getElementById('text')!;
let editor: EditorView | undefined;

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

function start({ content, label, isReadOnly, endsOnEnter, getsFocus }: Start) {
  editor?.destroy();
  // What is typed before it has its text would be lost.
  text.hidden = false;
  const view = createEditor(text, {
    content: readHtml(content),
    label,
    isEditable: !isReadOnly,
    isCursorAtEnd: true,
    isHtml: true,
    plugins: endsOnEnter ? [endOnEnter] : [],
    onUpdate: tellUpdate,
  });
  view.dom.addEventListener('blur', () => expectLetters(view, false));
  expectLetters(view, getsFocus);
  editor = view;
  tell('STARTED');
}

function receive({ data }: MessageEvent) {
  let message: Message;
  try {
    message = JSON.parse(data);
  } catch {
    return;
  }
  if (message.type === 'START') start(message);
  else if (message.type === 'COLORS') document.getElementById('colors')!.textContent = message.styles;
  else if (!editor) return;
  else if (message.type === 'ACTION') act(editor, message);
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
