import { pageFrame } from './pageFrame.ts';

/**
 * The rich-document editor: takes the start message, shows the document and tells each change.
 * Its document trees are those that the platform stores.
 */
export function editorPage() {
  return pageFrame(
    'Document',
    '<div id="editor" role="textbox" aria-multiline="true"></div><style>' + styles + '</style>',
    script,
  );
}

const styles = `
  body { background: transparent; }
  #editor { min-height: 1.5em; padding: 12px 16px; outline: none; overflow-wrap: anywhere; }
  #editor:empty::before { content: attr(data-placeholder); opacity: 0.5; }
  #editor > :first-child { margin-top: 0; }
  #editor > :last-child { margin-bottom: 0; }
  a[mention-id] { color: #3a86ff; text-decoration: none; font-weight: 600; }
`;

const script = String.raw`
const editor = document.getElementById('editor');
const blocks = { paragraph: 'p', ordered_list: 'ol', bullet_list: 'ul', list_item: 'li', blockquote: 'blockquote', code_block: 'pre', callout: 'div' };
const marks = { strong: 'strong', em: 'em', underline: 'u', strikethrough: 's', code: 'code' };
const typeOf = Object.fromEntries(Object.entries(blocks).map(([type, tag]) => [tag.toUpperCase(), type]));
const markOf = { B: 'strong', STRONG: 'strong', I: 'em', EM: 'em', U: 'underline', S: 'strikethrough', STRIKE: 'strikethrough', CODE: 'code' };
let appOrigin = '*';

function post(message) {
  const text = JSON.stringify(message);
  if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(text);
  else window.parent.postMessage(text, appOrigin);
}

function toElement(node) {
  const attrs = node.attrs || {};
  if (node.type === 'text') {
    return (node.marks || []).reduce((inner, mark) => {
      const isLink = mark.type === 'link' && /^(https?|mailto|tel):/i.test(mark.attrs?.href || '');
      if (!marks[mark.type] && !isLink) return inner;
      const element = document.createElement(isLink ? 'a' : marks[mark.type]);
      if (isLink) element.href = mark.attrs.href;
      element.append(inner);
      return element;
    }, document.createTextNode(node.text || ''));
  }
  if (node.type === 'mention') {
    const mention = document.createElement('a');
    mention.setAttribute('mention-id', attrs.id);
    mention.contentEditable = 'false';
    mention.dataset.attrs = JSON.stringify(attrs);
    mention.textContent = (attrs.prefix || '@') + (attrs.title || '');
    return mention;
  }
  const tag = node.type === 'heading' ? 'h' + Math.min(6, Math.max(1, attrs.level || 1)) : blocks[node.type] || (node.type === 'horizontal_rule' ? 'hr' : 'div');
  const element = document.createElement(tag);
  if (attrs.textAlign) element.style.textAlign = attrs.textAlign;
  element.append(...(node.content || []).map(toElement));
  if (tag === 'p' && !element.textContent) element.append(document.createElement('br'));
  return element;
}

function inline(node, active) {
  if (node.nodeType === 3) {
    if (!node.data) return [];
    const text = { type: 'text', text: node.data };
    return [active.length ? { ...text, marks: active } : text];
  }
  if (node.nodeType !== 1 || node.tagName === 'BR') return [];
  if (node.hasAttribute('mention-id')) return [{ type: 'mention', attrs: JSON.parse(node.dataset.attrs || '{}') }];
  const own = node.tagName === 'A' ? { type: 'link', attrs: { href: node.href } } : markOf[node.tagName] && { type: markOf[node.tagName] };
  return [...node.childNodes].flatMap((child) => inline(child, own ? [...active, own] : active));
}

function toNode(element) {
  if (element.nodeType === 3) return { type: 'paragraph', attrs: { textAlign: null }, content: inline(element, []) };
  const textAlign = element.style.textAlign || null;
  const level = /^H([1-6])$/.exec(element.tagName)?.[1];
  if (level) return { type: 'heading', attrs: { level: Number(level), textAlign }, content: inline(element, []) };
  if (element.tagName === 'HR') return { type: 'horizontal_rule' };
  const type = typeOf[element.tagName] === 'callout' ? 'paragraph' : typeOf[element.tagName] || 'paragraph';
  const isNested = /^(OL|UL|LI|BLOCKQUOTE)$/.test(element.tagName);
  const hasBlocks = [...element.children].some((child) => typeOf[child.tagName]);
  const content = isNested && (hasBlocks || element.tagName !== 'LI') ? [...element.children].map(toNode) : inline(element, []);
  const wrapped = element.tagName === 'LI' && !hasBlocks ? [{ type: 'paragraph', attrs: { textAlign }, content }] : content;
  return { type, attrs: { textAlign }, content: wrapped };
}

function tellHeight() {
  post({ type: 'height', height: Math.ceil(editor.getBoundingClientRect().height) });
}

function start(params) {
  document.documentElement.style.colorScheme = params.isDarkTheme ? 'dark' : 'light';
  const background = params.isDarkTheme ? params.darkModeCustomBackgroundColor : params.lightModeCustomBackgroundColor;
  document.body.style.background = background && background !== 'unset' ? background : 'transparent';
  if (params.ignoreHorizontalPadding) editor.style.paddingInline = '0';
  editor.dataset.placeholder = params.editable ? params.placeholder || params.tip || '' : '';
  editor.contentEditable = String(Boolean(params.editable));
  editor.replaceChildren(...(params.initValue?.content || []).map(toElement));
  if (params.editable) editor.focus({ preventScroll: true });
  tellHeight();
}

// Android's web view speaks to the document, the others to the window.
for (const target of [window, document]) target.addEventListener('message', (event) => {
  if (typeof event.data !== 'string') return;
  let params;
  try { params = JSON.parse(event.data); } catch { return; }
  if (!params || typeof params !== 'object' || !('accountSlug' in params)) return;
  if (event.origin && event.origin !== 'null') appOrigin = event.origin;
  start(params);
});
editor.addEventListener('input', () => {
  const content = [...editor.childNodes].map(toNode);
  post({ type: 'change', doc: { type: 'doc', content }, yjsData: '' });
  tellHeight();
});
editor.addEventListener('click', (event) => {
  const mention = event.target.closest('[mention-id]');
  if (mention) post({ type: 'mention', attrs: { id: mention.getAttribute('mention-id') } });
  // A device asks the app before it follows a link; a browser's frame would just be gone.
  const link = window.ReactNativeWebView ? null : event.target.closest('a[href]');
  if (link) {
    event.preventDefault();
    post({ type: 'link', url: link.href });
  }
});
document.execCommand('defaultParagraphSeparator', false, 'p');
`;
