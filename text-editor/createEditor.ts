import { history } from 'prosemirror-history';
import { keymap } from 'prosemirror-keymap';
import { DOMParser, Fragment, type Node, Slice } from 'prosemirror-model';
import { EditorState, Plugin, Selection, type Transaction } from 'prosemirror-state';
import { EditorView } from 'prosemirror-view';
import { keys } from './keys.ts';
import { readPasted, showTabs } from './readPasted.ts';
import { schema } from './schema.ts';

interface Options {
  content: Node;
  label?: string;
  isEditable: boolean;
  /** Otherwise it is at the start. */
  isCursorAtEnd?: boolean;
  /** Whether the text is stored as HTML only. */
  isHtml: boolean;
  /** Come before those that all editors share. */
  plugins?: Plugin[];
  /** The text, the selection or the marks at the cursor have changed. */
  onUpdate: (view: EditorView, transaction: Transaction) => void;
}

/** What is pasted has its blanks already as they show. */
class PastedParser extends DOMParser {
  override parseSlice(...[dom, options]: Parameters<DOMParser['parseSlice']>) {
    return super.parseSlice(dom, { ...options, preserveWhitespace: 'full' });
  }
}

/** Each line stays one, also an empty one. */
function readPlainText(text: string): Slice {
  const lines = text
    .split(/\r\n?|\n/)
    .map((line) => schema.node('paragraph', null, line ? schema.text(line) : []));
  return new Slice(Fragment.from(lines), 1, 1);
}

/** What is copied within a page keeps everything, also what other pages would not understand. */
function keepCopied(): Plugin {
  let slice = Slice.empty;
  let html = '';
  const noteHtml = ({ clipboardData }: ClipboardEvent) => (html = clipboardData?.getData('text/html') ?? '');
  return new Plugin({
    // The editor's own listeners, which fill the clipboard, come first.
    view({ dom }) {
      dom.addEventListener('copy', noteHtml);
      dom.addEventListener('cut', noteHtml);
      return {};
    },
    props: {
      transformCopied: (copied) => (slice = copied),
      handlePaste(view, { clipboardData }) {
        if (!html || !clipboardData?.getData('text/html').includes(html)) return false;
        view.dispatch(view.state.tr.replaceSelection(slice).scrollIntoView().setMeta('uiEvent', 'paste'));
        return true;
      },
    },
  });
}

const isEmpty = ({ childCount, firstChild }: Node) =>
  childCount === 1 && firstChild?.isTextblock === true && firstChild.childCount === 0;

/** Breaking a word of thousands of kerned letters into lines would take Chromium minutes. */
const hasEndlessWord = ({ textContent }: Node) => textContent.split(/\s/).some((word) => word.length > 500);

const styles = `
  .ProseMirror { position: relative; white-space: pre-wrap; white-space: break-spaces; overflow-wrap: anywhere; }
  .ProseMirror p { margin: 0; }
  .ProseMirror :is(p, h1, h2, h3, h4, h5, h6, pre) { unicode-bidi: plaintext; }
  .ProseMirror pre { white-space: pre-wrap; }
  .ProseMirror-hideselection *::selection { background: transparent; }
  .ProseMirror-selectednode { outline: 2px solid Highlight; }
  img.ProseMirror-separator { display: inline !important; border: 0 !important; margin: 0 !important; width: 0; }
`;

/** In a browser, the app's sheet hears the release of the key, and closes. */
function leave(): boolean {
  parent.focus();
  return false;
}

/** Edits a text in the given element, which the page has styled. */
export function createEditor(place: HTMLElement, options: Options): EditorView {
  const { content, label, isEditable, isCursorAtEnd, isHtml, plugins = [], onUpdate } = options;
  const style = document.createElement('style');
  style.textContent = styles;
  document.head.prepend(style);
  const isEndless = hasEndlessWord(content);
  const view: EditorView = new EditorView(
    { mount: place },
    {
      state: EditorState.create({
        doc: content,
        selection: isCursorAtEnd ? Selection.atEnd(content) : undefined,
        plugins: [...plugins, keepCopied(), keymap({ ...keys, Escape: leave }), history()],
      }),
      editable: () => isEditable,
      attributes: ({ doc }) => ({
        role: 'textbox',
        'aria-multiline': 'true',
        ...(label && { 'aria-label': label }),
        ...(!isEditable && { 'aria-readonly': 'true' }),
        class: isEmpty(doc) ? 'empty' : '',
        style: isEndless ? 'font-kerning: none' : '',
      }),
      transformPastedHTML: (html) => readPasted(html, { isHtml }),
      transformPastedText: (text) => (isHtml ? showTabs(text) : text),
      clipboardParser: new PastedParser(schema, DOMParser.fromSchema(schema).rules),
      clipboardTextParser: readPlainText,
      clipboardTextSerializer: ({ content }) => content.textBetween(0, content.size, '\n'),
      dispatchTransaction(transaction) {
        view.updateState(view.state.apply(transaction));
        onUpdate(view, transaction);
      },
    },
  );
  // The first letters can come before the message that the app has given the focus to this page.
  const takeFocus = () => {
    if (isEditable && document.activeElement === document.body) view.focus();
  };
  Object.assign(window, { onfocus: takeFocus, onkeydown: takeFocus });
  return view;
}

/** Puts the cursor into the text, also after another part of the app had the focus. */
export function focusEditor(view: EditorView) {
  window.focus();
  view.focus();
  // WebKit ignores this in the page of another origin until somebody has pressed there, but follows the cursor.
  if (document.activeElement !== view.dom) getSelection()?.collapse(view.dom, 0);
}

/** What a change has typed at the cursor, if it is typing at all. */
export function findTyped(transaction: Transaction): string {
  const [step, ...others] = transaction.steps;
  const isTyping =
    (transaction.getMeta('uiEvent') ?? 'input') === 'input' && !transaction.getMeta('history$');
  const { slice } = (step ?? {}) as { slice?: Slice };
  return slice && others.length === 0 && isTyping ? slice.content.textBetween(0, slice.content.size) : '';
}
