import type { EditorState, Transaction } from 'prosemirror-state';
import type { EditorView } from 'prosemirror-view';
import { findActiveActions } from './commands.ts';
import { findTyped } from './createEditor.ts';
import { findMention } from './findMention.ts';
import { writeHtml } from './writeHtml.ts';

export function tell(type: string, values?: object) {
  const message = JSON.stringify({ type, ...values });
  const { ReactNativeWebView: app } = window as {
    ReactNativeWebView?: { postMessage(message: string): void };
  };
  if (app) app.postMessage(message);
  else parent.postMessage(message, '*');
}

function tellTyped({ selection: { $from } }: EditorState, transaction: Transaction) {
  const typed = findTyped(transaction);
  const isSign = typed.endsWith('@');
  const isMention =
    isSign && findMention($from.parent.textBetween(0, $from.parentOffset, undefined, ' ')) === '';
  // On Android the app opens the list of members at each "@" that it hears of.
  const data = isMention ? '@' : typed;
  tell('INPUT', { data: isSign && !isMention ? '' : data });
  if (isMention) tell('USE_MENTION');
}

/** Tells the new text, and which buttons of the toolbar are on at the cursor. */
export function tellUpdate(view: EditorView, transaction: Transaction) {
  const { state } = view;
  if (transaction.docChanged) {
    tell('CHANGE', { html: writeHtml(state.doc) });
    tellTyped(state, transaction);
  }
  tell('ACTIVE', { actions: findActiveActions(state) });
  if (view.hasFocus()) tell('CURSOR', { y: Math.ceil(view.coordsAtPos(state.selection.head).bottom) });
}
