import type { Node } from 'prosemirror-model';
import { align, alignmentOf } from './alignment.ts';
import { writeMarked } from './htmlMarks.ts';
import { findUnchanged } from './readHtml.ts';
import { schema, sourceOf } from './schema.ts';
import { type Tag, wordsOf } from './source.ts';
import { writeElement, writeTag, writeText } from './writeElement.ts';

const { nodes } = schema;

const tagsByType = new Map([
  [nodes.paragraph, 'div'],
  [nodes.bullet_list, 'ul'],
  [nodes.ordered_list, 'ol'],
  [nodes.list_item, 'li'],
  [nodes.blockquote, 'blockquote'],
  [nodes.box, 'div'],
  [nodes.code_block, 'pre'],
  [nodes.horizontal_rule, 'hr'],
]);

function tagOf(node: Node): Tag {
  const { element } = sourceOf(node);
  const tag = element?.tag ?? tagsByType.get(node.type) ?? `h${node.attrs.level}`;
  return { tag, attributes: element?.attributes ?? {} };
}

function writeLeaf(node: Node): string {
  const { element, node: stored } = sourceOf(node);
  if (element) return writeElement(element);
  if (node.type === nodes.hard_break) return '<br>';
  if (node.type !== nodes.mention) return writeText(stored ? wordsOf(stored) : '');
  const { id, applicationId, title, prefix } = node.attrs;
  const attributes = { 'mention-id': id, 'mention-application-id': applicationId, title };
  return writeElement({ tag: 'a', attributes, content: [`${prefix}${title}`] });
}

/** Browsers show only the first of several blanks, and none at the ends of a line. */
function keepBlanks(text: string, isStart: boolean, isEnd: boolean): string {
  return text.replaceAll(' ', (blank, index: number) => {
    const isHidden = index === 0 ? isStart : text[index - 1] === ' ';
    return isHidden || (isEnd && index === text.length - 1) ? '\u00a0' : blank;
  });
}

/** The content of an element with a single line. An empty one would have no height. */
function writeLine({ children, type }: Node): string {
  const parts = children.map((node, index) => {
    const { marks, text } = node;
    if (text === undefined) return { marks, html: writeLeaf(node) };
    const isBeside = (other: Node | undefined) => !other || other.type === nodes.hard_break;
    const [before, after] = [children[index - 1], children[index + 1]];
    const isStart = isBeside(before) || before?.text?.endsWith(' ') === true;
    const shown = type === nodes.code_block ? text : keepBlanks(text, isStart, isBeside(after));
    return { marks, html: writeText(shown) };
  });
  const isOpen = children.length === 0 || children.at(-1)?.type === nodes.hard_break;
  return writeMarked(parts) + (isOpen ? '<br>' : '');
}

/** Whether the first line of a list item is aligned by the item. The lists in it would be, too. */
const alignsLine = (item: Node) => item.childCount === 1 || alignmentOf(tagOf(item)) !== null;

function writeBlock(node: Node): string {
  const { node: stored } = sourceOf(node);
  if (node.type === nodes.locked)
    return stored ? `<div>${writeText(wordsOf(stored))}</div>` : writeLeaf(node);
  const isItem = node.type === nodes.list_item && alignsLine(node);
  const line = isItem && isLoose(node.child(0), node, 0) ? node.child(0) : node;
  const { textAlign } = line.attrs;
  const tag = textAlign === undefined ? tagOf(node) : align(tagOf(node), textAlign);
  if (node.type === nodes.horizontal_rule) return writeTag(tag);
  return `${writeTag(tag)}${node.isTextblock ? writeLine(node) : writeBlocks(node)}</${tag.tag}>`;
}

/** Whether a line needs no element, because its list item or quote is one, or because it came without. */
function isLoose(line: Node, parent: Node, index: number): boolean {
  const { element, loose } = sourceOf(line);
  if (line.type !== nodes.paragraph) return false;
  if (loose && parent.type !== nodes.doc) return true;
  // What has left its list item gets an element.
  if (loose) return loose === 'among' && line.childCount > 0;
  const isPlain = !element || (element.tag === 'div' && Object.keys(element.attributes).length === 0);
  return isPlain && index === 0 && (parent.type === nodes.list_item || parent.type === nodes.blockquote);
}

function writeBlocks(parent: Node): string {
  let isAfterLoose = false;
  return parent.children
    .map((node, index) => {
      const html = findUnchanged(node);
      const isAlignedByItem = index === 0 && parent.type === nodes.list_item && alignsLine(parent);
      const isAligned = node.attrs.textAlign && !isAlignedByItem;
      // Two of them would be one line.
      isAfterLoose = !isAfterLoose && !isAligned && isLoose(node, parent, index);
      if (isAfterLoose) return (sourceOf(node).loose && html) || writeLine(node);
      return (!sourceOf(node).loose && html) || writeBlock(node);
    })
    .join('');
}

/** Writes the text as the app stores it. */
export function writeHtml(document: Node): string {
  const { firstChild, childCount } = document;
  const isEmpty = childCount === 1 && firstChild?.type === nodes.paragraph && firstChild.childCount === 0;
  return isEmpty ? '' : writeBlocks(document);
}
