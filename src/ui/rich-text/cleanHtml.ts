import { type EditorNode, readEditorContent } from '@/platform/rich-text/editorContent';
import { escapeHtml } from '@/utils/escapeHtml';

const withoutEnd = new Set(['br', 'col', 'hr', 'img', 'wbr']);

function writeNode(node: EditorNode): string {
  if (typeof node === 'string') return escapeHtml(node);
  const { tag, attributes, content } = node;
  const written = Object.entries(attributes).map(([name, value]) => ` ${name}="${escapeHtml(value)}"`);
  const start = `<${tag}${written.join('')}>`;
  return withoutEnd.has(tag) ? start : `${start}${content.map(writeNode).join('')}</${tag}>`;
}

/** A stored text as HTML in which nothing runs, loads a page or covers others: see `readEditorContent`. */
export function cleanHtml(html: string): string {
  return readEditorContent(html).map(writeNode).join('');
}
