// The page that shows and edits rich documents: it gets one in a start message, and tells each change as a tree.
import type { EditorView } from 'prosemirror-view';
import { createEditor, focusEditor } from './createEditor.ts';
import { readDocument, writeDocument } from './documentTree.ts';
import { offerPeople, type Person } from './offerPeople.ts';

interface Start {
  accountSlug: string;
  initValue?: unknown;
  editable?: boolean;
  users?: Person[];
  teams?: Person[];
  fonts?: string;
  isDarkTheme?: boolean;
  darkModeCustomBackgroundColor?: string;
  lightModeCustomBackgroundColor?: string;
  ignoreHorizontalPadding?: boolean;
  placeholder?: string;
  tip?: string;
}

const text = document.getElementById('editor')!;
const people = document.getElementById('people')!;
/** The app's font, which its start message describes. */
const fonts = document.head.appendChild(document.createElement('style'));
let editor: EditorView | undefined;
let appOrigin = '*';

const findApp = () =>
  (window as { ReactNativeWebView?: { postMessage(message: string): void } }).ReactNativeWebView;

function post(message: object) {
  const app = findApp();
  if (app) app.postMessage(JSON.stringify(message));
  else parent.postMessage(JSON.stringify(message), appOrigin);
}

/**
 * Rounded up, so that no part of a pixel is cut off: 120.2 is told as 121.
 */
const tellHeight = () => post({ type: 'height', height: Math.ceil(text.getBoundingClientRect().height) });

/**
 * A later start message runs this again and replaces the editor with its document.
 */
function start(params: Start) {
  const { editable = false, isDarkTheme = false, placeholder, tip } = params;
  fonts.textContent = params.fonts ?? '';
  document.documentElement.style.colorScheme = isDarkTheme ? 'dark' : 'light';
  const background = isDarkTheme
    ? params.darkModeCustomBackgroundColor
    : params.lightModeCustomBackgroundColor;
  // "unset" counts as no colour, just like a missing or empty value.
  document.body.style.background = background && background !== 'unset' ? background : 'transparent';
  if (params.ignoreHorizontalPadding) text.style.paddingInline = '0';
  // `placeholder` goes before `tip`, and a document that cannot be edited gets neither. The empty
  // string also clears the hint of an earlier start.
  text.dataset.placeholder = (editable && (placeholder || tip)) || '';
  // Both editors get the same element, so the old one has to go first.
  editor?.destroy();
  editor = createEditor(text, {
    content: readDocument(params.initValue),
    isEditable: editable,
    isHtml: false,
    plugins: [offerPeople(people, [...(params.users ?? []), ...(params.teams ?? [])])],
    // Updates that leave the document as it is, such as a moved cursor, are not told. A change
    // sends the whole tree and then the height, which may have changed with it.
    onUpdate({ state }, { docChanged }) {
      if (!docChanged) return;
      post({ type: 'change', doc: writeDocument(state.doc), yjsData: '' });
      tellHeight();
    },
  });
  if (editable) focusEditor(editor);
  // No change has told the height yet, so the first one is told here.
  tellHeight();
}

function receive({ data, origin }: MessageEvent) {
  let params: unknown;
  try {
    params = JSON.parse(data);
  } catch {
    return;
  }
  // `typeof null` is "object" too, and `in` throws on null and on plain values such as 5, so the
  // order of these checks matters.
  if (!params || typeof params !== 'object' || !('accountSlug' in params)) return;
  // An empty origin or "null" is no valid target for `postMessage`, so the one known before stays.
  if (origin && origin !== 'null') appOrigin = origin;
  start(params as Start);
}

// Android's web view dispatches messages on the document, all others on the window.
window.addEventListener('message', receive);
document.addEventListener('message', receive as EventListener);

text.addEventListener('click', (event) => {
  const target = event.target as Element;
  const mention = target.closest('[mention-id]');
  if (mention) post({ type: 'mention', attrs: { id: mention.getAttribute('mention-id') } });
  // On devices the app decides whether to follow a link; in a browser the iframe would navigate away.
  const link = findApp() ? null : target.closest<HTMLAnchorElement>('a[href]');
  if (!link) return;
  event.preventDefault();
  post({ type: 'link', url: link.href });
});
// This comes last: the app may answer with its start message, and the listeners must be there by
// then.
post({ type: 'ready' });
