/*
 * Turns a tree of strings and elements into HTML text. writeElement and writeNodes call each other
 * down the tree; text and attribute values are escaped on the way, tag and attribute names are
 * not.
 */
import type { HtmlElement, HtmlNode, Tag } from './source.ts';

const references = new Map([
  ['&', '&amp;'],
  ['<', '&lt;'],
  ['>', '&gt;'],
  ['"', '&quot;'],
  ['\u00a0', '&nbsp;'],
]);
/**
 * One pass, so the "&" of a new "&lt;" is not escaped again.
 */
const escape = (text: string, signs: RegExp) => text.replace(signs, (sign) => references.get(sign) ?? sign);

/**
 * These get no end tag, and any content they hold is not written.
 */
const withoutEnd = new Set(['br', 'col', 'hr', 'img', 'wbr']);

export const writeText = (text: string): string => escape(text, /[&<>\u00a0]/g);

export function writeTag({ tag, attributes }: Tag): string {
  const pairs = Object.entries(attributes).map(
    ([name, value]) => ` ${name}="${escape(value, /[&<>"\u00a0]/g)}"`,
  );
  return `<${tag}${pairs.join('')}>`;
}

export function writeElement(element: HtmlElement): string {
  const start = writeTag(element);
  return withoutEnd.has(element.tag) ? start : `${start}${writeNodes(element.content)}</${element.tag}>`;
}

export function writeNodes(nodes: readonly HtmlNode[]): string {
  return nodes.map((node) => (typeof node === 'string' ? writeText(node) : writeElement(node))).join('');
}
