/*
 * Turns stored trees into editor documents and back, so that what nobody edited is written exactly
 * as it came. Reading remembers the stored node of each node it makes, by identity, and also puts
 * a source into the node's attributes. Editor nodes are immutable: an edit replaces the changed
 * node and those around it, and all others are still found by identity. Writing goes down from the
 * document, returns the remembered nodes whole, and rebuilds the replaced ones from their source
 * and present content. What the editor does not know is locked and written back from its source.
 */
import { Mark, type Node } from 'prosemirror-model';
import { schema, sourceOf } from './schema.ts';
import {
  isObject,
  type MarkSource,
  MOST_LEVELS,
  partsOf,
  type StoredMark,
  type StoredNode,
} from './source.ts';

const { nodes, marks } = schema;

/** The stored nodes of what was not edited: they are written exactly as they came. */
const unchanged = new WeakMap<Node, StoredNode>();
/** The places of marks in the list of their text, whose order the editor changes. */
const places = new WeakMap<Mark, number>();

// Types come from outside: in an object, a node named "constructor" would be found.
const linesByType = new Map([
  ['paragraph', nodes.paragraph],
  ['heading', nodes.heading],
  ['code_block', nodes.code_block],
]);
const boxesByType = new Map([
  ['blockquote', nodes.blockquote],
  ['callout', nodes.box],
]);
const listsByType = new Map([
  ['bullet_list', nodes.bullet_list],
  ['ordered_list', nodes.ordered_list],
]);
const marksByType = new Map(
  [marks.strong, marks.em, marks.underline, marks.strikethrough, marks.code].map((mark) => [mark.name, mark]),
);
const partsOfLines = new Set(['text', 'mention', 'hard_break']);

const isLink = (href: unknown): href is string =>
  typeof href === 'string' && /^(https?|mailto|tel):/i.test(href);
const alignmentOf = ({ attrs }: StoredNode) => attrs?.textAlign ?? null;
/**
 * Gives a whole number from 1 to 6: 9 becomes 6, 2.7 becomes 2, and 0 or a word becomes 1.
 */
const levelOf = ({ attrs }: StoredNode) => Math.min(6, Math.max(1, Math.trunc(Number(attrs?.level)) || 1));
/**
 * For nodes whose content the editor does not change: the source is enough to write them back.
 */
const wholeSource = (node: StoredNode) => ({ source: { node } });
/**
 * For nodes whose content is written anew. The content is taken out here, so that an old one is
 * not kept beside the new.
 */
const ownSource = (stored: StoredNode) => ({ source: { node: { ...stored, content: undefined } } });

function readMark(stored: StoredMark): Mark {
  const source: MarkSource = { mark: stored };
  const type = marksByType.get(stored.type);
  // Marks are equal if their type and attributes are. Without a source, a stored bold equals one
  // made in the editor, so their texts join and the bold can be switched off as one.
  if (type) return type.create({ source: stored.attrs ? source : null });
  const href = stored.type === 'link' && stored.attrs?.href;
  return isLink(href) ? marks.link.create({ href, source }) : marks.other.create({ source });
}

function readMarks(stored: StoredMark[] | undefined): readonly Mark[] {
  // `addToSet` sorts marks by the schema's order, so the index is noted first. With a link at 0
  // and bold at 1, `writeMarks` puts the link first again, whichever way the editor holds them.
  return partsOf(stored).reduce((set, part, index) => {
    const mark = readMark(part);
    places.set(mark, index);
    return mark.addToSet(set);
  }, Mark.none);
}

function readInline(stored: StoredNode): Node[] {
  if (stored.type === 'text') {
    const text = typeof stored.text === 'string' ? stored.text : String(stored.text ?? '');
    // The editor has no empty texts.
    return text ? [keep(schema.text(text, readMarks(stored.marks)), stored)] : [];
  }
  const set = readMarks(stored.marks);
  const { id, title, prefix, application } = stored.attrs ?? {};
  if (stored.type === 'mention') {
    // These defaults are for the editor. An existing mention is written from its source, so they
    // do not get into the stored tree.
    const applicationId = isObject(application) ? application.id : '';
    const names = { id, applicationId, title: title ?? '', prefix: prefix ?? '@' };
    return [keep(nodes.mention.create({ ...names, ...wholeSource(stored) }, null, set), stored)];
  }
  const type = stored.type === 'hard_break' ? nodes.hard_break : nodes.locked_inline;
  return [keep(type.create(wholeSource(stored), null, set), stored)];
}

function keep(node: Node, stored: StoredNode): Node {
  unchanged.set(node, stored);
  return node;
}

const lock = (stored: StoredNode) => keep(nodes.locked.create(wholeSource(stored)), stored);

function readBlock(stored: StoredNode, level: number): Node {
  const { type } = stored;
  const parts = partsOf(stored.content);
  const line = linesByType.get(type);
  const box = boxesByType.get(type);
  const list = listsByType.get(type);
  const own = ownSource(stored);
  if (line) {
    const look = { textAlign: alignmentOf(stored), level: levelOf(stored) };
    return keep(line.create({ ...own, ...look }, parts.flatMap(readInline)), stored);
  }
  if (type === 'horizontal_rule') return keep(nodes.horizontal_rule.create(own), stored);
  // Lines and rules hold no further blocks and are read at every level. Boxes and lists at the
  // last level are locked, which ends the recursion; their content is still written back whole.
  if (level === MOST_LEVELS) return lock(stored);
  if (box) return keep(box.create(own, readBlocks(parts, level + 1)), stored);
  // An empty list, or one with anything but items in it, does not fit the editor's list and is
  // locked.
  const isList = parts.length > 0 && parts.every((part) => part.type === 'list_item');
  return list && isList
    ? keep(
        list.create(
          own,
          parts.map((item) => readItem(item, level + 1)),
        ),
        stored,
      )
    : lock(stored);
}

function readItem(stored: StoredNode, level: number): Node {
  // The paragraph made for loose texts takes the alignment of its item, and `writeBlock` gives it
  // back to the item.
  const content = readBlocks(partsOf(stored.content), level, alignmentOf(stored));
  return keep(nodes.list_item.create(ownSource(stored), content), stored);
}

/** Texts outside of a paragraph get one, for as long as they are edited. */
function readBlocks(parts: StoredNode[], level: number, textAlign: unknown = null): Node[] {
  // Beside texts, an unknown node is taken as part of their line; without any texts it becomes a
  // locked block. So text, "date_pill", list, text gives a paragraph with two parts, the list, and
  // another paragraph.
  const hasTexts = parts.some(({ type }) => partsOfLines.has(type));
  const isKnownBlock = ({ type }: StoredNode) =>
    [linesByType, boxesByType, listsByType].some((types) => types.has(type));
  const blocks: Node[] = [];
  let line: StoredNode[] = [];
  const endLine = () => {
    // `findLooseLine` needs to know whether the texts were all that their parent held. The
    // paragraph is not remembered in `unchanged`, as no stored node stands for it.
    const attrs = { textAlign, source: { loose: line.length === parts.length ? 'alone' : 'among' } };
    blocks.push(nodes.paragraph.create(attrs, line.flatMap(readInline)));
    line = [];
  };
  for (const part of parts) {
    if (partsOfLines.has(part.type) || (hasTexts && !isKnownBlock(part))) {
      line.push(part);
      continue;
    }
    // The texts so far stand before this block, so their line has to end first.
    if (line.length > 0) endLine();
    blocks.push(readBlock(part, level));
  }
  // Without any parts this still adds one empty paragraph, marked "alone", so that the cursor has
  // a place.
  if (line.length > 0 || blocks.length === 0) endLine();
  return blocks;
}

/** Reads a stored document for the editor. */
export function readDocument(stored: unknown): Node {
  const document = (isObject(stored) ? stored : {}) as unknown as StoredNode;
  const parts = partsOf(document.content);
  const content = parts.length > 0 ? readBlocks(parts, 1) : nodes.paragraph.create();
  return nodes.doc.create(ownSource(document), content);
}

function writeMark({ type, attrs }: Mark): StoredMark {
  const { mark } = (attrs.source as MarkSource | null) ?? {};
  return mark ?? { type: type.name, ...(type === marks.link && { attrs: { href: attrs.href } }) };
}

function writeMarks(node: Node): Pick<StoredNode, 'marks'> {
  const place = (mark: Mark) => places.get(mark) ?? node.marks.length;
  const list = [...node.marks].sort((a, b) => place(a) - place(b)).map(writeMark);
  return list.length > 0 ? { marks: list } : {};
}

function writeInline(node: Node): StoredNode {
  // A text has no attributes for a source, so an edited one is built anew from its words and
  // marks.
  if (node.isText) return unchanged.get(node) ?? { type: 'text', text: node.text, ...writeMarks(node) };
  const { node: stored } = sourceOf(node);
  if (stored) return stored;
  if (node.type !== nodes.mention) return { type: 'hard_break' };
  const { id, applicationId, title, prefix } = node.attrs;
  const application = { id: applicationId, name: 'Members', slug: 'members' };
  return { type: 'mention', attrs: { id, title, application, prefix }, ...writeMarks(node) };
}

/** The attributes as they came, with what was changed. */
function writeAttrs(type: string, node: Node, textAlign: unknown): StoredNode['attrs'] {
  const { node: before } = sourceOf(node);
  // The old attributes count as long as the type is the same. A heading turned into a paragraph
  // starts from its alignment alone and so loses its level.
  const attrs = before?.type === type ? before.attrs : { textAlign };
  const changes = {
    ...(alignmentOf({ type, attrs }) !== textAlign && { textAlign }),
    ...(type === 'heading' && levelOf({ type, attrs }) !== node.attrs.level && { level: node.attrs.level }),
  };
  return Object.keys(changes).length > 0 ? { ...attrs, ...changes } : attrs;
}

function writeBlock(node: Node): StoredNode {
  const stored = unchanged.get(node);
  if (stored) return stored;
  const { node: before } = sourceOf(node);
  if (before && node.type === nodes.locked) return before;
  const type = node.type === nodes.box ? (before?.type ?? 'callout') : node.type.name;
  if (node.type === nodes.horizontal_rule) return { ...before, type };
  const loose = findLooseLine(node);
  // A loose line is not stored itself, so its alignment goes to the node around it.
  const textAlign = loose
    ? loose.attrs.textAlign
    : (node.attrs.textAlign ?? alignmentOf({ type, ...before }));
  const attrs = writeAttrs(type, node, textAlign);
  const content = node.children.flatMap((child) => {
    if (child === loose) return child.children.map(writeInline);
    return child.isInline ? writeInline(child) : writeBlock(child);
  });
  // The order matters: other stored fields stay, while the present type and content replace the
  // old ones.
  return { ...before, type, ...(attrs !== undefined && { attrs }), content };
}

/** A text that came without a paragraph is stored without one, as long as there is no other paragraph beside it. */
function findLooseLine({ children, type: outer }: Node): Node | undefined {
  const [line, ...others] = children.filter(({ type }) => type === nodes.paragraph);
  // Only list items align their text.
  if (line?.attrs.textAlign && outer !== nodes.list_item) return undefined;
  const loose = line && others.length === 0 ? sourceOf(line).loose : undefined;
  // Texts that had other blocks beside them stay loose beside blocks. A text that was alone gets a
  // stored paragraph once, for example, a list is added below it.
  return loose === 'among' || (loose === 'alone' && children.length === 1) ? line : undefined;
}

/** Writes the document as it is stored. */
export function writeDocument(document: Node): StoredNode {
  const { firstChild, childCount } = document;
  // A single heading or line of code without content counts as empty too, and its look is not
  // stored.
  const isEmpty = childCount === 1 && firstChild?.isTextblock && firstChild.childCount === 0;
  // Readers know an empty document by this form.
  if (isEmpty) return { type: 'doc', content: [{ type: 'paragraph', attrs: { textAlign: null } }] };
  return { type: 'doc', ...sourceOf(document).node, content: document.children.map(writeBlock) };
}
