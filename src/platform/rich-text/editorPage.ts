import { randomUUID } from '../randomUUID';
import type { RichTextEditorProps } from './RichTextEditor.types';

/**
 * The page of the rich-text editor, the same on devices and in browsers. It shows what members wrote, so it creates the
 * elements itself (`readEditorContent`) and allows no scripts but its own.
 */
export function createEditorPage({
  colors,
  fonts,
  placeholder = '',
  minHeight,
}: Pick<RichTextEditorProps, 'colors' | 'fonts' | 'placeholder'> & { minHeight: number }): string {
  const nonce = randomUUID();
  return `<!doctype html>
<html>
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1, maximum-scale=1">
<meta http-equiv="Content-Security-Policy"
  content="default-src 'none'; img-src https: data:; font-src http: https:; style-src 'unsafe-inline';
    script-src 'nonce-${nonce}'; form-action 'none'; base-uri 'none'">
<style>
  ${fonts}
  html { color-scheme: ${colors.isLight ? 'light' : 'dark'}; }
  body { margin: 0; background: transparent; }
  #text { min-height: ${minHeight}px; padding: 12px; box-sizing: border-box; outline: none;
    font: 16px/24px Inter, -apple-system, Roboto, "Segoe UI", Arial, sans-serif; color: ${colors.text};
    overflow-wrap: anywhere; }
  #text.empty::before { content: attr(data-placeholder); position: absolute; color: ${colors.placeholder};
    pointer-events: none; }
  a { color: ${colors.link}; }
  a[mention-id] { text-decoration: none; }
  blockquote { margin: 8px 0; padding-left: 12px; border-left: 3px solid ${colors.placeholder}; }
  code { padding: 1px 4px; border-radius: 4px; background: ${colors.code}; }
  pre { margin: 0; white-space: pre-wrap; }
  ul, ol { margin: 4px 0; padding-left: 24px; }
  h1, h2, h3, h4, h5, h6 { margin: 8px 0 4px; line-height: 1.3; }
</style>
</head>
<body>
<div id="text" contenteditable="true" role="textbox" aria-multiline="true" hidden></div>
<script nonce="${nonce}">${SCRIPT}</script>
</body>
</html>`.replace('id="text"', `id="text" data-placeholder="${escapeAttribute(placeholder)}"`);
}

function escapeAttribute(text: string): string {
  return text.replaceAll('&', '&amp;').replaceAll('"', '&quot;').replaceAll('<', '&lt;');
}

const SCRIPT = String.raw`
const text = document.getElementById('text');
const host = window.ReactNativeWebView || { postMessage: (message) => parent.postMessage(message, '*') };
const tell = (type, values) => host.postMessage(JSON.stringify({ type, ...values }));
const commands = {
  bold: 'bold', italic: 'italic', underline: 'underline', strikethrough: 'strikeThrough',
  alignLeft: 'justifyLeft', alignCenter: 'justifyCenter', alignRight: 'justifyRight',
  bulletList: 'insertUnorderedList', orderedList: 'insertOrderedList',
};
const blocks = {
  blockquote: 'blockquote', heading1: 'h1', heading2: 'h2', heading3: 'h3',
  heading4: 'h4', heading5: 'h5', heading6: 'h6', paragraph: 'div',
};
let range;

const selection = () => document.getSelection();
const around = (tag) => {
  const node = selection().anchorNode;
  const element = node && (node.nodeType === 1 ? node : node.parentElement);
  const found = element && element.closest(tag);
  return found && text.contains(found) ? found : null;
};

// Using the toolbar or the mention picker takes the focus from this page: their commands apply to the last selection.
const restoreSelection = () => {
  window.focus();
  text.focus({ preventScroll: true });
  if (!range) {
    selection().selectAllChildren(text);
    selection().collapseToEnd();
    return;
  }
  selection().removeAllRanges();
  selection().addRange(range);
};
const noteEmptiness = () =>
  text.classList.toggle('empty', !text.textContent && !text.querySelector('li, img, blockquote'));
const tellChange = () => {
  noteEmptiness();
  const html = text.innerHTML.replaceAll(' contenteditable="false"', '').replaceAll('\u200b', '');
  tell('CHANGE', { html });
};
const tellActive = () => {
  const active = Object.keys(commands).filter((name) => document.queryCommandState(commands[name]));
  if (around('code')) active.push('code');
  if (around('a:not([mention-id])')) active.push('insertLink');
  const block = Object.keys(blocks).find((name) => name !== 'paragraph' && around(blocks[name]));
  tell('ACTIVE', { actions: [...active, block || 'paragraph'] });
};

// The browser's own command splits a line at a mention.
const setBlock = (tag) => {
  const chosen = selection().getRangeAt(0);
  const { startContainer, startOffset, endContainer, endOffset } = chosen;
  const replaced = new Map();
  let loose;
  for (const node of [...text.childNodes]) {
    const isList = /^(UL|OL)$/.test(node.nodeName);
    if (!chosen.intersectsNode(node) || isList) {
      loose = undefined;
    } else if (/^(DIV|P|H[1-6]|BLOCKQUOTE|PRE)$/.test(node.nodeName)) {
      const block = document.createElement(tag);
      block.style.textAlign = node.style.textAlign;
      if (!block.style.length) block.removeAttribute('style');
      node.replaceWith(block);
      block.append(...node.childNodes);
      replaced.set(node, block);
      loose = undefined;
    } else {
      if (!loose) node.before((loose = document.createElement(tag)));
      loose.append(node);
    }
  }
  if (!text.firstChild) text.append(document.createElement(tag));
  const now = (node) => replaced.get(node) || node;
  selection().setBaseAndExtent(now(startContainer), startOffset, now(endContainer), endOffset);
};

const toggleCode = () => {
  const code = around('code');
  if (code) {
    code.replaceWith(...code.childNodes);
    return;
  }
  const chosen = selection().getRangeAt(0);
  const element = document.createElement('code');
  element.append(chosen.extractContents());
  if (!element.textContent) element.textContent = '\u200b';
  chosen.insertNode(element);
  selection().selectAllChildren(element);
};

const tellCursor = () => {
  const { bottom } = range.getBoundingClientRect();
  // An empty line has no bounding box, and neither has the position after the last block.
  const block = around('div, p, li, #text') || text;
  const last = block === text ? text.lastElementChild : block;
  const line = bottom || (last ? last.getBoundingClientRect().bottom : 0);
  tell('CURSOR', { y: Math.ceil(line) });
};

const insertMention = ({ mentionId, title, applicationId }) => {
  const { startContainer, startOffset } = selection().getRangeAt(0);
  // The "@" that opened the picker is replaced by the mention.
  if (startContainer.nodeType === 3 && startContainer.data[startOffset - 1] === '@') {
    startContainer.deleteData(startOffset - 1, 1);
  }
  const link = document.createElement('a');
  link.setAttribute('mention-id', mentionId);
  link.setAttribute('mention-application-id', applicationId);
  link.title = title;
  link.contentEditable = 'false';
  link.textContent = '@' + title;
  const place = selection().getRangeAt(0);
  const blank = document.createTextNode('\u00a0');
  place.insertNode(blank);
  place.insertNode(link);
  place.setStartAfter(blank);
  place.collapse(true);
  selection().removeAllRanges();
  selection().addRange(place);
};

const act = (name, value) => {
  restoreSelection();
  if (name === 'mention') insertMention(value);
  else if (name === 'code') toggleCode();
  else if (name === 'insertLink') {
    if (selection().isCollapsed) {
      document.execCommand('insertText', false, value);
      for (const _ of value) selection().modify('extend', 'backward', 'character');
    }
    document.execCommand('createLink', false, /^[a-z]+:/i.test(value) ? value : 'https://' + value);
    selection().collapseToEnd();
  } else if (commands[name]) document.execCommand(commands[name]);
  else if (blocks[name]) setBlock(blocks[name]);
  tellChange();
  tellActive();
};

const addContent = (parent, nodes) => nodes.forEach((node) => {
  if (typeof node === 'string') {
    parent.append(node);
    return;
  }
  const element = document.createElement(node.tag);
  Object.entries(node.attributes).forEach(([name, value]) => element.setAttribute(name, value));
  addContent(element, node.content);
  parent.append(element);
});

const receive = ({ data }) => {
  let message;
  try { message = JSON.parse(data); } catch { return; }
  if (message.type === 'START') {
    // What is typed before it has its text would be lost.
    text.hidden = false;
    text.replaceChildren();
    addContent(text, message.content);
    // Breaking a word of thousands of kerned letters into lines would take Chromium minutes.
    if (text.textContent.split(/\s/).some((word) => word.length > 500)) text.style.fontKerning = 'none';
    text.querySelectorAll('a[mention-id]').forEach((link) => { link.contentEditable = 'false'; });
    text.setAttribute('aria-label', message.label);
    text.contentEditable = String(!message.isReadOnly);
    noteEmptiness();
    if (message.isFocused) restoreSelection();
  } else if (message.type === 'ACTION') act(message.name, message.value);
  else if (message.type === 'FOCUS') {
    // Keep the cursor of a member who is already typing.
    if (!document.hasFocus() || document.activeElement !== text) restoreSelection();
  } else if (message.type === 'BLUR') text.blur();
};
window.addEventListener('message', receive);
document.addEventListener('message', receive);

text.addEventListener('input', (event) => {
  tellChange();
  tell('INPUT', { data: event.data || '' });
  if (event.data === '@') tell('USE_MENTION');
});
// In a browser, the app's sheet hears the release of the key, and closes.
text.addEventListener('keydown', ({ key }) => key === 'Escape' && parent.focus());
text.addEventListener('focus', () => tell('FOCUSED'));
text.addEventListener('blur', () => tell('BLURRED'));
text.addEventListener('paste', (event) => {
  event.preventDefault();
  document.execCommand('insertText', false, event.clipboardData.getData('text/plain'));
});
text.addEventListener('click', (event) => {
  const link = event.target.closest('a');
  if (!link) return;
  event.preventDefault();
  const mentionId = link.getAttribute('mention-id');
  if (mentionId) tell('MENTION_SELECT', { mentionId });
  else if (!text.isContentEditable) tell('LINK', { address: link.getAttribute('href') || '' });
});
document.addEventListener('selectionchange', () => {
  if (document.activeElement !== text || !selection().rangeCount) return;
  range = selection().getRangeAt(0).cloneRange();
  tellActive();
  tellCursor();
});
document.execCommand('styleWithCSS', false, false);
document.execCommand('defaultParagraphSeparator', false, 'div');
new ResizeObserver(() => tell('height', { height: Math.ceil(text.getBoundingClientRect().height) })).observe(text);
tell('READY');
`;
