import { Mark, type Node } from 'prosemirror-model';
import { alignmentOf } from './alignment.ts';
import { addMark, findCode } from './htmlMarks.ts';
import { schema } from './schema.ts';
import type { HtmlElement, HtmlNode, Source } from './source.ts';
import { writeElement, writeNodes } from './writeElement.ts';

const { nodes } = schema;

const list = (names: string) => new Set(names.split(' '));
const blockTags = list(
  'address article aside blockquote caption center colgroup dd details div dl dt figcaption figure footer h1 h2 h3 h4 ' +
    'h5 h6 header hr li main nav ol p pre section summary table tbody td tfoot th thead tr ul',
);
/** Members cannot edit tables here: their cells would not stay. */
const lockedTags = list('colgroup table tbody tfoot thead tr');
const emptyTags = list('hr img wbr');

/** The HTML of what was not edited, which is written exactly as it came. */
const unchanged = new WeakMap<Node, string>();
export const findUnchanged = (node: Node): string | undefined => unchanged.get(node);

function keep(node: Node, html: string): Node {
  unchanged.set(node, html);
  return node;
}

const isElement = (node: HtmlNode): node is HtmlElement => typeof node === 'object';
const isBlock = (node: HtmlNode): node is HtmlElement =>
  isElement(node) && blockTags.has(node.tag) && findCode(node) === undefined;
const hasBlocks = ({ content }: HtmlElement): boolean =>
  content.some((node) => isBlock(node) || (isElement(node) && hasBlocks(node)));

function readInline(node: HtmlNode, marks: readonly Mark[]): Node[] {
  if (!isElement(node)) {
    // A line feed is a blank, as in a browser. Of other blanks there are as many as somebody has typed.
    const text = node.replace(/[ \t\r\n]+/g, (blanks) => (/[\r\n]/.test(blanks) ? ' ' : blanks));
    return text ? [schema.text(text, marks)] : [];
  }
  const { tag, attributes, content } = node;
  const source = { element: node };
  if (tag === 'br') return [nodes.hard_break.create(null, null, marks)];
  if (emptyTags.has(tag)) return [nodes.locked_inline.create({ source }, null, marks)];
  const id = attributes['mention-id'];
  if (tag === 'a' && id) {
    const title = attributes.title ?? '';
    const applicationId = attributes['mention-application-id'] ?? '';
    return [nodes.mention.create({ id, applicationId, title, source }, null, marks)];
  }
  const inner = addMark(marks, node);
  return (findCode(node)?.content ?? content).flatMap((part) => readInline(part, inner));
}

/** The line feeds around a line are none of its text, and neither is the line break that ends it. */
function readLine(content: readonly HtmlNode[], marks: readonly Mark[]): Node[] {
  const last = content.length - 1;
  const line = content.flatMap((node, index) => {
    if (isElement(node)) return readInline(node, marks);
    const text = index === 0 ? node.replace(/^[ \t]*[\r\n][ \t\r\n]*/, '') : node;
    return readInline(index === last ? text.replace(/[\r\n][ \t\r\n]*$/, '') : text, marks);
  });
  return line.at(-1)?.type === nodes.hard_break ? line.slice(0, -1) : line;
}

function readBlock(element: HtmlElement, marks: readonly Mark[]): Node {
  const { tag, attributes, content } = element;
  const source = { element: { tag, attributes, content: [] } };
  const textAlign = alignmentOf(element);
  if (lockedTags.has(tag)) return nodes.locked.create({ source: { element } });
  if (tag === 'hr') return nodes.horizontal_rule.create({ source });
  if (tag === 'ul' || tag === 'ol') {
    return nodes[tag === 'ul' ? 'bullet_list' : 'ordered_list']!.create(
      { source },
      readItems(content, marks),
    );
  }
  // The first line of a quote needs an element only when it leaves the quote.
  const inside = { source: { loose: 'alone' } as const };
  if (tag === 'blockquote') return nodes.blockquote.create({ source }, readBlocks(content, marks, inside));
  if (hasBlocks(element)) return nodes.box.create({ source }, readBlocks(content, marks));
  if (tag === 'pre') return nodes.code_block.create({ source }, readCode(content, marks));
  const level = Number(/^h([1-6])$/.exec(tag)?.[1]);
  const type = level ? nodes.heading : nodes.paragraph;
  return type.create({ source, textAlign, level }, readLine(content, marks));
}

const readCode = (content: readonly HtmlNode[], marks: readonly Mark[]) =>
  content.flatMap((node) =>
    isElement(node) || !node ? readInline(node, marks) : [schema.text(node, marks)],
  );

function readItems(content: readonly HtmlNode[], marks: readonly Mark[]): Node[] {
  const items: HtmlElement[] = [];
  for (const part of content) {
    if (isElement(part) && part.tag === 'li') items.push(part);
    else if (isElement(part) || part.trim()) {
      // A list beside the items of another shows as if it were in the last of them.
      const last = items.pop() ?? { tag: 'li', attributes: {}, content: [] };
      items.push({ ...last, content: [...last.content, part] });
    }
  }
  if (items.length === 0) items.push({ tag: 'li', attributes: {}, content: [] });
  return items.map((item) => {
    const source = { element: { ...item, content: [] } };
    const lines = readBlocks(item.content, marks, {
      textAlign: alignmentOf(item),
      source: { loose: 'alone' },
    });
    return keep(nodes.list_item.create({ source }, lines), writeElement(item));
  });
}

/** Texts outside of an element become a line of their own, and a line break between two blocks an empty one. */
function readBlocks(
  content: readonly HtmlNode[],
  marks: readonly Mark[],
  loose: { textAlign?: string | null; source: Source } = { source: { loose: 'among' } },
): Node[] {
  const blocks: Node[] = [];
  let line: HtmlNode[] = [];
  const endLine = () => {
    if (line.length > 0)
      blocks.push(keep(nodes.paragraph.create(loose, readLine(line, marks)), writeNodes(line)));
    line = [];
  };
  for (const node of content) {
    if (isBlock(node)) {
      endLine();
      blocks.push(keep(readBlock(node, marks), writeElement(node)));
    } else if (isElement(node) && hasBlocks(node)) {
      endLine();
      blocks.push(...readBlocks(node.content, addMark(marks, node), loose));
    } else if (isElement(node) && node.tag === 'br' && line.length === 0) {
      blocks.push(keep(nodes.paragraph.create({ ...loose, source: null }), '<br>'));
    } else if (isElement(node) || line.length > 0 || /[^ \t\r\n]/.test(node)) line.push(node);
  }
  endLine();
  return blocks.length > 0 ? blocks : [nodes.paragraph.create(loose)];
}

/** Reads a text of the app for the editor. */
export function readHtml(content: readonly HtmlNode[]): Node {
  const isEmpty = content.length === 0;
  return nodes.doc.create(null, isEmpty ? nodes.paragraph.create() : readBlocks(content, Mark.none));
}
